/*
 * Turns events of the game into calls on the step on show, and gives that step its retries, its
 * pictures and the way out. A step that cannot start yet calls TryAgain, whose timer leads to
 * OnStartCurStep; PointAgain looks whether the arrow has lost its target. A picture goes from
 * ShowImage through the fading in, a touch and FadeOutImage to OnImageFadeOutFinished, where the
 * step may end.
 */
#include <fmt/format.h>

#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Guide.h"
#include "module/guide/CurrentShow.h"
#include "module/guide/GuideScreens.h"
#include "module/guide/YRNewUserGuideManager.h"
#include "util/Screen.h"

namespace {

constexpr double frame = 1.0 / 60;
constexpr int tries = 10;

/// Tells the step on show, which stays alive until it has heard it.
template <class... Values>
void Tell(void (YRNewUserGuideShow::*hears)(Values...), std::type_identity_t<Values>... values) {
  // The values are kept out of the deduction, so the method alone fixes their types and an
  // argument may convert to them. With no step on show nothing happens.
  if (const auto show = YRNewUserGuideManager::GetCurrentShow()) ((*show).*hears)(values...);
}

}  // namespace

/// Lies over every other screen while the guide runs, and lets the touches through that it has no use for. It
/// shows pictures, offers a way out after a while and tells the step what happens in the game.
class YRNewUserGuideLogic final : public ZAVUILogicExtend, public GuideOverlay {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> touchArea{*this, "guide_node_touch"}, wayOut{*this, "node_end_guide"};
  Child<CZAVSprite> backdrop{*this, "spt_touch_bg"};
  std::shared_ptr<CZAVSprite> picture, goOn;
  int triesOfStep = 0;
  // True only from the end of the fading in to the touch. So a second touch cannot start another
  // fading out, and goOn exists whenever FadeOutImage is reached by a touch.
  bool isClickable = false;

  void RegisterCallback() override {
    OnEvent(YRDefine::Event::userguide_justwatch_finished,
            [] { Tell(&YRNewUserGuideShow::OnJustWatchFinished); });
    OnEvent(YRDefine::Event::Fight_Ani_Finished, [] { Tell(&YRNewUserGuideShow::OnFightAniFinished); });
    OnEvent("msg_btn_click", [](std::string_view node) { Tell(&YRNewUserGuideShow::OnBtnClicked, node); });
    OnEvent("msg_tab_change",
            [](std::string_view screen) { Tell(&YRNewUserGuideShow::OnTabChanged, screen); });
    for (const std::string_view change : {"msg_dlg_deactive", "msg_dlg_enactive"})
      OnEvent(change, [](std::string_view) { Tell(&YRNewUserGuideShow::OnNewFront); });
    OnClick("guide_node_touch", [this] {
      if (isClickable) Tell(&YRNewUserGuideShow::OnImageTouched);
    });
    OnClick("btn_quit_guide", &YRNewUserGuideLogic::OnQuitGuideBtnClicked);
    Follow([this] { After(0s, &YRNewUserGuideLogic::PointAgain); });  // when every screen has drawn
  }

  // The sub-logics are told apart by their index, 0 for the dialog and 1 for the pointer. A cast
  // that does not fit gives null, so callers have to check.
  GuideDialog* GetDialogLogic() const override { return dynamic_cast<GuideDialog*>(GetSubLogicByIndex(0)); }
  GuidePointer* GetInstructionLogic() const override {
    return dynamic_cast<GuidePointer*>(GetSubLogicByIndex(1));
  }

  void BeginStep() override {
    triesOfStep = 0;
    // Timers of the step before would otherwise start the new one a second time or offer the way
    // out too early.
    StopTimer(&YRNewUserGuideLogic::ScheduleStartCurStep);
    StopTimer(&YRNewUserGuideLogic::ElapsedTooLongTime);
    wayOut->StopAllActions();
    wayOut->SetVisibleAndRespondTouchRecur(false);
    if (GuidePointer* pointer = GetInstructionLogic()) pointer->EndShowTips();  // of a task
  }

  // Another try.

  void TryAgain() override {
    // The tenth call gives up, so a step gets at most nine timed retries, each two frames or 1/30
    // of a second after the call. Only BeginStep sets the count back; a try that succeeds does
    // not.
    if (++triesOfStep == tries) return YRNewUserGuideManager::ExitWithException();
    After(2 * frame, &YRNewUserGuideLogic::ScheduleStartCurStep);
  }
  void PointAgain() {
    const GuidePointer* const pointer = GetInstructionLogic();
    if (pointer && pointer->HasLostTarget()) Tell(&YRNewUserGuideShow::OnTargetGone);
  }
  void ScheduleStartCurStep() { Tell(&YRNewUserGuideShow::OnStartCurStep); }

  // The way out.

  void OfferWayOutAfter(Seconds delay) override { After(delay, &YRNewUserGuideLogic::ElapsedTooLongTime); }

  /// Slides in from the upper edge.
  void ElapsedTooLongTime() {
    const Size stage = GetView()->GetContentSize();
    const float half = wayOut->GetContentSize().height / 2;
    wayOut->SetVisibleAndRespondTouchRecur(true);
    // On a stage 640 high, a way out 80 high moves its position from 680 to 600, from just above
    // the edge to just below it.
    wayOut->RunAction(Sequence(Place({stage.width / 2, stage.height + half}),
                               MoveTo(0.2, {stage.width / 2, stage.height - half})));
  }

  void OnQuitGuideBtnClicked() {
    // Comes before the exit, since it needs the number of the step that is still current.
    TakeFlowerOfTravel();
    YRNewUserGuideManager::ExitWithException();
  }

  /// The guide through the first journey gives one away, which its server has counted by then.
  static void TakeFlowerOfTravel() {
    constexpr int first = 901, last = 910, flower = 1025;
    const int step = YRNewUserGuideManager::GetCurStep();
    if (step < first || step > last) return;
    YRItemBagCacheModel& bag = YRCacheManager::GetItemBagDataModel();
    const std::optional<int> index = bag.GetItemIndexById(flower);
    if (!index) return;
    // The second value is the new count and not the difference: with 3 in the bag it is 2.
    bag.UpdatePropItemInfoBySub(*index, bag.GetItemCount(flower) - 1);
    YRUtils::BackToMainLogic();
  }

  // A picture.

  void ShowImage(const GuideStepRow& step) override {
    const Fields content{step.content, "&"};
    touchArea->SetVisibleRecur(true);
    // A second field, whatever it says, makes the backdrop transparent: "a.png" has it opaque,
    // "a.png&x" does not.
    backdrop->SetOpacity(content.size() > 1 ? 0 : 255);
    const Size stage = GetView()->GetContentSize();
    picture = AddSprite(*touchArea, PathOf(content[0]), {stage.width / 2, stage.height / 2}, 1);
    picture->SetOpacity(10);
    picture->RunAction(Sequence(FadeTo(fadeTime, 255), [this] { FadeInFinished(); }));
  }
  void FadeInFinished() {
    isClickable = true;
    const Size stage = GetView()->GetContentSize();
    goOn = AddSprite(*touchArea, "go.png", {stage.width * 0.5F, stage.height * 0.1F}, 2);
    goOn->RunAction(RepeatForever(Sequence(ScaleTo(0.2, 1.2F), ScaleTo(0.2, 1))));
  }
  void FadeOutImage() override {
    isClickable = false;
    goOn->RemoveFromParent();
    // The picture leaves the touch area before the step hears of it, because the next step may at
    // once put another one there.
    picture->RunAction(Sequence(FadeOut(fadeTime), [](CZAVNode& gone) {
      gone.RemoveFromParent();
      Tell(&YRNewUserGuideShow::OnImageFadeOutFinished);
    }));
  }
  void FinishImageShowGuide() override { touchArea->SetVisibleRecur(false); }

  static constexpr double fadeTime = 0.3;
  static std::string PathOf(std::string_view file) {
    return fmt::format("MIRELOT_M_RES/image/new_user_guide/{}", file);
  }
};
REGISTER_LOGIC(YRNewUserGuideLogic);
