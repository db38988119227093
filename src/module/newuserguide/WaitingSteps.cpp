#include <algorithm>

#include "framework/LogicManager.h"
#include "module/newuserguide/GuideScreens.h"
#include "module/newuserguide/GuideSteps.h"
#include "module/newuserguide/YRNewUserGuideManager.h"

namespace {

/// Somebody speaks.
struct YRNewUserGuideShow02 final : YRNewUserGuideShow {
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
struct YRNewUserGuideShow03 final : YRNewUserGuideShow {
  using YRNewUserGuideShow::YRNewUserGuideShow;
  void OnJustWatchFinished() override { FinishShowGuideStep(); }
};

/// A picture. "done" ends a series of them; until then the curtain behind them stays.
struct YRNewUserGuideShow04 final : YRNewUserGuideShow {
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
struct YRNewUserGuideShow06 final : YRNewUserGuideShow {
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
struct YRNewUserGuideShow09 final : YRNewUserGuideShow {
  using YRNewUserGuideShow::YRNewUserGuideShow;

  void StartShowGuideStep() override {
    YRNewUserGuideShow::StartShowGuideStep();
    for (std::size_t i = 1; i < ext.size(); ++i) AddOtherClickNode(ext[0], ext[i]);
    // Another screen may have come in its place, that of a lost battle for one.
    if (ZAVLogicExtend* screen = LogicManager::FindLogic(ext[0]))
      HappensIn(*screen);
    else
      OpenGate();
  }
  void OnBtnClicked(std::string_view nodeName) override {
    if (std::find(ext.begin() + 1, ext.end(), nodeName) != ext.end()) FinishShowGuideStep();
  }
};

/// Until the result of a battle can be closed.
struct YRNewUserGuideShow10 final : YRNewUserGuideShow {
  using YRNewUserGuideShow::YRNewUserGuideShow;
  void OnFightAniFinished() override { FinishShowGuideStep(); }
};

}  // namespace

std::shared_ptr<YRNewUserGuideShow> MakeWaitingStep(const GuideStepRow& step, GuideOverlay& overlay) {
  switch (step.guide_type) {
    case 2:
      return std::make_shared<YRNewUserGuideShow02>(step, overlay);
    case 3:
      return std::make_shared<YRNewUserGuideShow03>(step, overlay);
    case 4:
      return std::make_shared<YRNewUserGuideShow04>(step, overlay);
    case 6:
      return std::make_shared<YRNewUserGuideShow06>(step, overlay);
    case 9:
      return std::make_shared<YRNewUserGuideShow09>(step, overlay);
    case 10:
      return std::make_shared<YRNewUserGuideShow10>(step, overlay);
    default:
      return nullptr;
  }
}
