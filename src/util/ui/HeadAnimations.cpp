/*
 * Plays one of seven endless animations on a small card, either on its head or on a sign.
 * `ActionInSmallCardNode` picks it by the face's digit, ends what ran before and starts the new
 * one under a common tag. The functions that move a node work out absolute places from its
 * position at the call, so `EndFace` must have put it back by then.
 */
#include "util/ui/HeadAnimations.h"

#include <fmt/format.h>

#include "define/Values.h"
#include "engine/actions/Actions.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"

namespace {

constexpr int faceTag = 1;

/// Ends what an earlier face does to the node, and puts it back to where the first one found it.
void EndFace(CZAVNode& node) {
  node.StopActionByTag(faceTag);
  // Without a `Point` in the user data, the present position is stored as the resting place; later
  // calls restore it. An animation can be stopped halfway, and each new face would otherwise start
  // from a shifted place.
  if (const auto* place = std::any_cast<Point>(&node.GetUserData()))
    node.SetPosition(*place);
  else
    node.SetUserData(node.GetPosition());
  // The earlier face may have been stopped while the node was swollen or shrunk.
  node.SetScale(1);
}

}  // namespace

namespace YRUIUtils {

void ActionInSmallCardNode(CZAVNode& smallCard, std::string_view face) {
  struct Face {
    Action (*animate)(const CZAVNode&);
    bool movesHead;
  };
  // In the order of the digits: "1" is `faces[0]`, "7" is `faces[6]`.
  static constexpr Face faces[]{{FaceDrifts, false}, {FaceSwells, true}, {FaceNods, true},
                                {FaceSinks, false},  {FaceStays, false}, {FaceTrembles, true},
                                {FaceThrobs, false}};

  // Must come before the lookup, which turns the first character into an index without a check of
  // its own.
  if (!YRDefine::faceType::Has(face)) return;
  const auto [animate, movesHead] = faces[face.front() - '1'];
  const auto head = PartOf(smallCard, "node_head_container");
  const auto sign = PartOf<CZAVSprite>(smallCard, "spt_ani");
  // Both are reset, since the face before may have run on the other node.
  EndFace(*head);
  EndFace(*sign);
  sign->SetVisible(!movesHead);
  if (!movesHead) sign->SetSpriteNameUsingBatch(fmt::format("face_icon_{}.png", face));
  CZAVNode& moving = movesHead ? *head : *sign;
  moving.RunAction(animate(moving)).WithTag(faceTag);
}

/// Drifts upwards and away.
Action FaceDrifts(const CZAVNode& sign) {
  const Point start = sign.GetPosition() + Point{-20, 5};
  // `Place` takes the sign back at the start of each round, which ends 64 higher than it began.
  return RepeatForever(Sequence(Place(start), FadeIn(Frames(5)), MoveTo(Frames(13), start + Point{-13, 2}),
                                MoveTo(Frames(6), start + Point{3, 11}),
                                MoveTo(Frames(8), start + Point{17, 34}),
                                MoveTo(Frames(6), start + Point{2, 46}),
                                MoveTo(Frames(8), start + Point{0, 64}), FadeOut(Frames(8)), Delay(0.5)));
}

/// Swells twice, and twice again.
Action FaceSwells(const CZAVNode&) {
  constexpr float large = 1.34F;
  return RepeatForever(Sequence(ScaleTo(Frames(2), large), ScaleTo(Frames(2), 1), ScaleTo(Frames(2), large),
                                Delay(Frames(4)), ScaleTo(Frames(2), 1), ScaleTo(Frames(2), large),
                                ScaleTo(Frames(2), 1), Delay(Frames(20))));
}

/// Nods.
Action FaceNods(const CZAVNode& head) {
  const Point place = head.GetPosition(), up = place + Point{0, 39}, down = place - Point{0, 39};
  // The last move returns to the starting place, so that the pause is spent at rest.
  return RepeatForever(Sequence(MoveTo(0.1, up), MoveTo(0.1, down), MoveTo(0.1, up), MoveTo(0.1, down),
                                MoveTo(0.1, place), Delay(Frames(14))));
}

/// Appears and sinks.
Action FaceSinks(const CZAVNode& sign) {
  const Point start = sign.GetPosition() + Point{-25, 35};
  // A round ends at full size and 62 lower, so place and scale are set anew each time.
  return RepeatForever(Sequence(Place(start), ScaleTo(0, 0.6691F),
                                Together(FadeIn(0.3), ScaleTo(0.3, 1), MoveTo(0.3, start + Point{-3, -34})),
                                MoveTo(Frames(14), start + Point{-3, -46}),
                                Together(FadeOut(0.3), MoveTo(0.3, start + Point{-3, -62})), Delay(0.5)));
}

/// Appears and stays for a while.
Action FaceStays(const CZAVNode& sign) {
  const Point start = sign.GetPosition() + Point{-25, 20};
  // `FadeOut(0)` lets the first round fade in from nothing too; later ones already begin hidden.
  return RepeatForever(Sequence(
      ScaleTo(0, 0.93F), Place(start), FadeOut(0), Together(FadeIn(0.5), MoveTo(0.5, start + Point{0, -7})),
      MoveTo(Frames(7), start + Point{0, -9}), Delay(0.7), FadeOut(0.2), Delay(0.5)));
}

/// Trembles.
Action FaceTrembles(const CZAVNode& head) {
  const Point place = head.GetPosition();
  return RepeatForever(Sequence(MoveTo(0.05, place + Point{2, 0}), MoveTo(0.05, place - Point{2, 0})));
}

/// Throbs twice and is gone.
Action FaceThrobs(const CZAVNode& sign) {
  constexpr float small = 0.54F, large = 0.896F;
  // Seen for 24 frames, 5 + 7 + 5 + 7, then hidden for 47.
  return RepeatForever(Sequence(FadeIn(0), ScaleTo(0, small), Place(sign.GetPosition() + Point{35, 30}),
                                ScaleTo(Frames(5), large), ScaleTo(Frames(7), small),
                                ScaleTo(Frames(5), large), ScaleTo(Frames(7), small), FadeOut(0),
                                Delay(Frames(47))));
}

}  // namespace YRUIUtils
