/*
 * Plays the steps of the celebration on four parts of the screen. Set-up hides "spt_go" and pushes
 * the text's window aside, which `WipeIn` and `ShowGo` later undo.
 */
#include "util/ui/cards/CardSuccess.h"

#include "engine/actions/Actions.h"
#include "engine/nodes/CZAVClippingNode.h"

CardSuccess::CardSuccess(ZAVUILogicExtend& screen)
    : light(screen, "spt_light"),
      stamp(screen, "spt_success"),
      text(screen, "node_clip"),
      go(screen, "spt_go") {
  screen.AtSetUp([this] {
    go->SetVisible(false);
    // Moved left by its own full width, the window starts beside its resting place at 0, where
    // `WipeIn` brings it.
    if (CZAVNode* const window = Window()) window->SetPosition(-window->GetContentSize().width, 0);
  });
}

void CardSuccess::TurnLight(Seconds aTurn) {
  light->SetVisible(true);
  light->RunAction(RepeatForever(RotateBy(aTurn, 360)));
}

void CardSuccess::DropStamp(Seconds time) {
  stamp->SetVisible(true);
  stamp->SetScale(3);
  stamp->SetOpacity(0);
  stamp->RunAction(Together(BounceOut(ScaleTo(time, 1)), FadeTo(time, 255)));
}

void CardSuccess::WipeIn(Seconds time) {
  text->SetVisible(true);
  if (CZAVNode* const window = Window()) window->RunAction(MoveTo(time, {0, 0}));
}

void CardSuccess::ShowGo() {
  go->SetVisible(true);
  // Stops an earlier pulse first, so that a second call does not run two at once.
  go->StopAllActions();
  go->RunAction(RepeatForever(Sequence(ScaleTo(0.2, 1.2F), ScaleTo(0.2, 1))));
}

/// The part of the text that can be seen.
CZAVNode* CardSuccess::Window() {
  auto* const clip = dynamic_cast<CZAVClippingNode*>(&*text);
  return clip ? &clip->GetStencilNode() : nullptr;
}
