/*
 * Builds the repeating and one-time motions of nodes, and a few helpers for their size, titles and
 * sound. `ShowTipIcon` pulses by way of `RunForeverScaleAction`, which clears the node's actions
 * before `ShowShakeAni` starts the new one.
 */
#include "common/NodeEffects.h"

#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "engine/actions/Actions.h"

namespace YRUtils {

Action Pulse(float scale, float otherScale) {
  const Action there = ScaleTo(0.15, otherScale), back = ScaleTo(0.15, scale);
  // Four moves of 0.15 seconds and the rest make a round of 2.1 seconds.
  return RepeatForever(Sequence(there, back, there, back, Delay(1.5)));
}

Action Hop(Point place) {
  const Action up = MoveTo(0.14, place + Point{0, 8}), back = MoveTo(0.14, place);
  // `Place` opens each round, so the node starts from the exact spot every time.
  return RepeatForever(Sequence(Place(place), up, back, up, back, Delay(2)));
}

void ShowShakeAni(CZAVNode& node, float scale, float otherScale) {
  node.SetScale(scale);
  node.RunAction(Pulse(scale, otherScale));
}

void ShowTipIcon(CZAVNode* badge, bool show) {
  // Any running action counts as the pulse here, so a badge that is moving otherwise is left as it
  // is.
  if (!badge || (show && badge->GetRunningActions() > 0)) return;
  badge->SetVisibleRecur(show);
  if (show) return YRUIUtils::RunForeverScaleAction(*badge);
  badge->StopAllActions();
  // The pulse may have been stopped at any size between 1 and 1.2.
  badge->SetScale(1);
}

void PopIn(CZAVNode& node, std::function<void()> then) {
  node.SetScale(0.1F);
  node.RunAction(Sequence(BounceOut(ScaleTo(0.6, 1)), Delay(0.1), [then = std::move(then)] {
    if (then) then();
  }));
}

void ShrinkInto(CZAVNode& node, float room) {
  // A width of 125 in a room of 100 gives the scale 0.8.
  if (const float width = node.GetContentSize().width; width > room) node.SetScale(room / width);
}

void UpdateButtonText(CZAVBtn& button, std::string_view text) {
  button.SetNormalTitle(text);
  button.SetSelectedTitle(text);
  button.SetDisabledTitle(text);
}

void PlayClickMusicEffect() { YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_001_Button); }

}  // namespace YRUtils

void YRUIUtils::RunForeverScaleAction(CZAVNode& node) {
  // Without this, a second call would set two pulses to work on the same scale.
  node.StopAllActions();
  YRUtils::ShowShakeAni(node, 1, 1.2F);
}
