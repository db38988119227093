/*
 * Slides a curtain in over the story screen and passes taps on to it through `StoryLines`. When
 * the curtain has arrived, it asks for the first line itself, which the screen is waiting for;
 * `HideMask` slides it out and reports back, and the screen then closes the window.
 */
#include "module/story/StoryWindows.h"
#include "util/Screen.h"

/// While the lines of a step play, a curtain covers the bars and every tap brings the next line.
class YRWatchActingMaskLogic final : public ZAVUILogicExtend, public StoryMask {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> curtain{*this, "node_bottom_mask"};
  bool isShown = false, isHiding = false;

  static constexpr Point way{0, 160};
  static constexpr double time = 0.3;

  static StoryLines* Story() { return FindLogic<StoryLines>(); }

  void RegisterCallback() override { OnClick("RootView", &YRWatchActingMaskLogic::PlayNextDialogHandler); }

  void CustomInitializeAfterDataAndResLoaded() override {
    curtain->RunAction(Sequence(MoveBy(time, way), [this] {
      isShown = true;
      PlayNextDialogHandler();
    }));
  }

  void PlayNextDialogHandler() {
    StoryLines* story = Story();
    // Taps during either slide are dropped, and so are those that find no story screen.
    if (!isShown || isHiding || !story) return;
    if (story->GetDialogLength() < 0) isHiding = true;
    story->PlaySingleDialogHandler();
  }

  void HideMask() override {
    if (std::exchange(isHiding, true)) return;
    curtain->StopAllActions();
    curtain->RunAction(Sequence(MoveBy(time, Point{} - way), [] {
      if (StoryLines* story = Story()) story->HideMaskHandler();
    }));
  }
};
REGISTER_LOGIC(YRWatchActingMaskLogic);
