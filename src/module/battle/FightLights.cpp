/*
 * Lays short-lived white lights over cards, pictures and plates, and marks cards whose strength
 * goes up or down. A light is a silhouette, made either from a sprite's file or from a snapshot of
 * a whole node, which grows or fades and then removes itself. Lights placed in the parent stay
 * where the node stood when they were made, while those placed in the node move with it. A node
 * lit through its parent must already have been added to one.
 */
#include "module/battle/FightLights.h"

#include "engine/actions/Actions.h"
#include "engine/nodes/AddNode.h"
#include "engine/nodes/CZAVRenderTexture.h"
#include "module/battle/FightStage.h"

namespace {

constexpr int markOrder = 10;

/// A silhouette of a picture as its file has it, whatever the sprite does with it, over the sprite.
NodePtr AddPictureLight(const CZAVSprite& picture) {
  CZAVSprite plain(picture.GetPicturePath());
  return AddCentred(*picture.GetParent(), FightUtils::CreateSilhouette(plain), picture.GetPosition(),
                    picture.GetZOrder() + 1);
}

/// A round badge that stays, and an arrow that shows the way twice.
struct Mark {
  std::string_view circle, arrow;
  Point circlePlace, arrowPlace;
  float way;  // up or down
};

// The arrow comes at once and the badge 3 frames later. The arrow moves 20 points, blinks, drifts
// 10 more and is gone after 14 frames: for the plus, from y 19 to 49. The badge has no RemoveSelf,
// so a second call would lay another over it.
void ShowMark(CZAVNode& card, const Mark& mark) {
  const auto circle = AddSprite(card, mark.circle, mark.circlePlace, markOrder);
  circle->SetVisible(false);
  circle->SetOpacity(178);
  circle->SetScale(1.97F);
  circle->RunAction(Sequence(Delay(Frames(3)), Show(),
                             Together(FadeTo(Frames(4), 255), ScaleTo(Frames(4), 1)),
                             ScaleTo(Frames(3), 1.13F), ScaleTo(Frames(3), 1)));
  const auto arrow = AddSprite(card, mark.arrow, mark.arrowPlace, markOrder);
  arrow->SetOpacity(0);
  arrow->RunAction(Sequence(
      Together(FadeIn(Frames(3)), MoveBy(Frames(3), {0, mark.way * 20})), FadeOut(Frames(1)),
      FadeIn(Frames(2)), Together(FadeOut(Frames(8)), MoveBy(Frames(8), {0, mark.way * 10})), RemoveSelf()));
}

}  // namespace

namespace FightUtils {

// The snapshot takes the node with its children as they are now; later changes to the node do not
// reach it.
NodePtr CreateSilhouette(CZAVNode& node) {
  auto picture = CZAVRenderTexture::Snapshot(node);
  picture->MakeSilhouette();
  return picture;
}

// The light begins at scale 1, whatever the sprite's own scale is at that moment.
void AddWhiteLight(const CZAVSprite& picture, std::uint8_t opacity, float scale, double seconds) {
  const NodePtr light = AddPictureLight(picture);
  light->SetOpacity(opacity);
  light->RunAction(Sequence(Together(ScaleTo(seconds, scale), FadeTo(seconds, 0)), RemoveSelf()));
}

// A card is built of many parts, so its light comes from a snapshot and not from one picture file.
void CreateComboSkillWhiteLightEffect(CZAVNode& card) {
  const NodePtr light =
      AddCentred(*card.GetParent(), CreateSilhouette(card), card.GetPosition(), FightStage::lightOrder);
  light->SetOpacity(0);
  light->RunAction(Sequence(FadeTo(Frames(2), 229),
                            Together(FadeTo(Frames(2), 255), ScaleTo(Frames(2), 1.22F)),
                            Together(FadeTo(Frames(2), 87), ScaleTo(Frames(2), 1.28F)),
                            Together(FadeTo(Frames(2), 0), ScaleTo(Frames(2), 1.25F)), RemoveSelf()));
}

// The light is a child of the plate, so it is centred in the plate's own size and not at its
// position. The snapshot is taken before the light is added and does not contain it.
void EffectiveComboSkillNode(CZAVNode& plate) {
  const Size size = plate.GetContentSize();
  const NodePtr light =
      AddCentred(plate, CreateSilhouette(plate), {size.width / 2, size.height / 2}, FightStage::lightOrder);
  light->SetOpacity(0);
  light->RunAction(Sequence(FadeIn(Frames(3)), FadeOut(Frames(3)), RemoveSelf()));
}

void AddRebornSkillTitleWhiteLightPng(const CZAVSprite& title) {
  const NodePtr light = AddPictureLight(title);
  light->SetScale(1.5F);
  light->RunAction(Sequence(Together(ScaleTo(Frames(3), 2.8F), FadeTo(Frames(3), 178)),
                            Together(ScaleTo(Frames(3), 3.9F), FadeTo(Frames(4), 0)), RemoveSelf()));
}

void ShowPlusEffect(CZAVNode& card) {
  ShowMark(card, {.circle = "MIRELOT_M_RES/image/figth_ani/circle_plus.png",
                  .arrow = "MIRELOT_M_RES/image/figth_ani/arrow_up.png",
                  .circlePlace = {-22, 34},
                  .arrowPlace = {41, 19},
                  .way = 1});
}

// Mirrors the plus to the card's right side, so both marks can be seen at once: on a card 216 wide
// the badge is at x 238 and the arrow at 175.
void ShowMinusEffect(CZAVNode& card) {
  const float width = card.GetContentSize().width;
  ShowMark(card, {.circle = "MIRELOT_M_RES/image/figth_ani/circle_minus.png",
                  .arrow = "MIRELOT_M_RES/image/figth_ani/arrow_down.png",
                  .circlePlace = {width + 22, 34},
                  .arrowPlace = {width - 41, 37},
                  .way = -1});
}

}  // namespace FightUtils
