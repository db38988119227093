#include <algorithm>

#include "framework/LogicManager.h"
#include "module/guide/GuideScreens.h"
#include "module/guide/GuideSteps.h"
#include "module/guide/YRNewUserGuideManager.h"
#include "platform/layout/Flow.h"

namespace {

/// Somebody speaks.
struct LetSomebodySpeak final : YRNewUserGuideShow {
  using YRNewUserGuideShow::YRNewUserGuideShow;
  static constexpr std::string_view box = "node_dialog";

  void StartShowGuideStep() override {
    YRNewUserGuideShow::StartShowGuideStep();
    GuideDialog* const dialog = overlay.GetDialogLogic();
    if (!dialog) return YRNewUserGuideManager::ExitWithException();
    AddOtherClickNode("YRDialogLogic", box);
    dialog->ShowDialogInfo(step);
  }
  void OnStartCurStep() override { StartShowGuideStep(); }
  void OnBtnClicked(std::string_view nodeName) override {
    if (nodeName != box) return;
    if (GuideDialog* dialog = overlay.GetDialogLogic()) dialog->EndShowDialog();
    FinishShowGuideStep();
  }
};

/// Until an animation has ended, or the buttons of a screen can be used.
struct WaitForAnimation final : YRNewUserGuideShow {
  using YRNewUserGuideShow::YRNewUserGuideShow;
  void OnJustWatchFinished() override { FinishShowGuideStep(); }
};

/// A picture. "done" ends a series of them; until then the curtain behind them stays.
struct ShowPicture final : YRNewUserGuideShow {
  using YRNewUserGuideShow::YRNewUserGuideShow;

  void StartShowGuideStep() override {
    YRNewUserGuideShow::StartShowGuideStep();
    overlay.ShowImage(step);
  }
  void OnImageTouched() override { overlay.FadeOutImage(); }
  void OnImageFadeOutFinished() override {
    if (step.ext == "done") overlay.FinishImageShowGuide();
    FinishShowGuideStep();
  }
};

/// "logic&node": a tap that needs no arrow.
struct WaitForTap final : YRNewUserGuideShow {
  using YRNewUserGuideShow::YRNewUserGuideShow;

  void StartShowGuideStep() override {
    YRNewUserGuideShow::StartShowGuideStep();
    ZAVLogicExtend* const screen = LogicManager::FindLogic(ext[0]);
    if (!screen) return overlay.TryAgain();
    AddOtherClickNode(ext[0], ext[1]);
    HappensIn(*screen);
  }
  void OnStartCurStep() override { StartShowGuideStep(); }
  void OnPlaceClosed() override { StartShowGuideStep(); }
  void OnBtnClicked(std::string_view nodeName) override {
    if (nodeName == ext[1]) FinishShowGuideStep();
  }
};

/// "logic&node&node...": a tap on one of them.
struct WaitForOneOfTaps final : YRNewUserGuideShow {
  using YRNewUserGuideShow::YRNewUserGuideShow;

  void StartShowGuideStep() override {
    YRNewUserGuideShow::StartShowGuideStep();
    for (std::size_t i = 1; i < ext.size(); ++i) AddOtherClickNode(ext[0], ext[i]);
    // Another screen may have come in its place, that of a lost battle for one.
    auto* const screen = FindLogic<ZAVUILogicExtend>(ext[0]);
    if (!screen) return OpenGate();
    HappensIn(*screen);
    PointToOnlyNode(*screen);
  }
  void OnBtnClicked(std::string_view nodeName) override {
    if (std::find(ext.begin() + 1, ext.end(), nodeName) != ext.end()) FinishShowGuideStep();
  }

  /// The buttons beside it look alike, but do nothing until it is tapped.
  void PointToOnlyNode(ZAVUILogicExtend& screen) const {
    GuidePointer* const pointer = overlay.GetInstructionLogic();
    const NodePtr node = ext.size() == 2 ? screen.FindNode(ext[1]) : nullptr;
    if (!pointer || !node) return;
    Flow::Settle();  // the screen has just opened
    pointer->ShowInstructionTipsWithOutMask(*node, "d");
  }
};

/// Until the result of a battle can be closed.
struct WaitForBattleResult final : YRNewUserGuideShow {
  using YRNewUserGuideShow::YRNewUserGuideShow;
  void OnFightAniFinished() override { FinishShowGuideStep(); }
};

}  // namespace

std::shared_ptr<YRNewUserGuideShow> MakeWaitingStep(const GuideStepRow& step, GuideOverlay& overlay) {
  switch (step.guide_type) {
    case 2:
      return std::make_shared<LetSomebodySpeak>(step, overlay);
    case 3:
      return std::make_shared<WaitForAnimation>(step, overlay);
    case 4:
      return std::make_shared<ShowPicture>(step, overlay);
    case 6:
      return std::make_shared<WaitForTap>(step, overlay);
    case 9:
      return std::make_shared<WaitForOneOfTaps>(step, overlay);
    case 10:
      return std::make_shared<WaitForBattleResult>(step, overlay);
    default:
      return nullptr;
  }
}
