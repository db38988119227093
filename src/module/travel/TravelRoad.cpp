/*
 * Plays the scenes of a travel level as scripts that wait for their own animations. SetUp notes
 * where the layout has the traveller and the monster, and Travel, Attack, PickUp and Return
 * measure from these two points, so it has to come first. Enter brings the traveller on; at a
 * gate, Travel, Meet, Talk and Attack follow one another. PickUp only starts its animations and
 * returns at once. Return puts the figures and the landscape back, which the next stretch of road
 * needs.
 */
#include "module/travel/TravelRoad.h"

#include <fmt/format.h>

#include "data/cache/YRRoleCacheModel.h"
#include "engine/actions/Actions.h"
#include "engine/base/Game.h"
#include "engine/graphics/Pictures.h"
#include "engine/nodes/AddNode.h"
#include "engine/nodes/Effects.h"
#include "util/things/Awards.h"
#include "util/things/PicturePaths.h"

namespace {

// Describes as layers of pictures the two effects that SetUp and Attack load under these names.
const Effects travelEffects{
    {"swf_travel_enter",
     0.5,
     {{.picture = "smoke",
       .copies = 7,
       .size = {60, 170},
       .way = {10, 90},
       .colour = {255, 246, 224},
       .adds = false},
      {.picture = "theme/petal",
       .copies = 12,
       .size = {26, 14},
       .way = {20, 170},
       .rise = -50,
       .turn = 260,
       .colour = {244, 150, 160},
       .adds = false,
       .scatters = true}}},
    {"travel_clash",
     0.5,
     {{.picture = "burst", .time = {0, 0.6F}, .size = {50, 260}, .colour = {255, 224, 150}},
      {.picture = "ring", .size = {30, 220}, .colour = {255, 240, 200}},
      {.picture = "spark",
       .copies = 14,
       .size = {30, 8},
       .way = {30, 170},
       .turn = 150,
       .colour = {255, 214, 120},
       .scatters = true}}},
};

// PaintAhead and SetUp both take the path from here, so the picture painted early is the very one
// shown later.
std::string LandscapeOf(int mapId) {
  return fmt::format("MIRELOT_M_RES/image/travel/scene/{}.jpg",
                     ModelManager::GetJsonModel(YRDefine::JSON::journeyMap)[mapId].icon);
}

}  // namespace

void TravelRoad::PaintAhead(int mapId) { The<Pictures>().PaintAhead(LandscapeOf(mapId)); }

void TravelRoad::SetUp(int mapId) {
  // Read before anything moves: taken in the middle of a scene, these would be places on the way
  // and not those of the layout.
  start = traveller->GetPosition();
  gate = monster->GetPosition();
  landscape->SetSpriteFilePathFull(LandscapeOf(mapId));
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  constexpr int male = 1;
  traveller->SetSpriteFilePathRelative(role.GetRoleClothImageUrl());
  traveller->SetFlipX(role.GetRoleGender() == male);
  traveller->SetScale(0.55F);
  // Stays hidden until Enter has played its cloud.
  traveller->SetVisible(false);
  entrance->InitWithSWFRelativePath("MIRELOT_M_RES/image/travel/swf_travel_enter.swf", false);
}

Script TravelRoad::Enter() {
  entrance->SetVisible(true);
  entrance->Play();
  co_await Delay(Frames(10));
  entrance->SetVisible(false);
  entrance->End();
  traveller->SetVisible(true);
}

void TravelRoad::Return() {
  // Stops the running moves first, which would otherwise pull the two off the places set below.
  SendMonsterAway();
  traveller->SetPosition(start);
  monster->SetPosition(gate);
  landscape->SetPosition(0, landscape->GetPositionY());
}

void TravelRoad::SendMonsterAway() {
  for (CZAVSprite* node : {&*traveller, &*monster, &*wheel}) node->StopAllActions();
  monster->SetVisible(false);
  left.Rest();
  right.Rest();
}

void TravelRoad::Speaker::Rest() {
  bubble->StopAllActions();
  bubble->SetVisible(false);
}

// Between two gates.

Script TravelRoad::Travel() {
  SendMonsterAway();
  const auto bob = [](float way) { return MoveBy(0.1, {0, way}); };
  // The steps add up to zero (5 - 5 - 5 + 5), so repeating them makes no drift.
  traveller->RunAction(RepeatForever(Sequence(bob(5), bob(-5), bob(-5), bob(5))));
  wheel->RunAction(RepeatForever(RotateBy(0.5, 360)));
  // A landscape 2000 wide in a view of 750 has 1250 to roll and ends at x = -1250.
  const float way = landscape->GetContentSize().width - screen.GetView()->GetContentSize().width;
  // The target is a fixed place and not a distance, so the road rolls again only after Return has
  // set x back to 0.
  landscape->RunAction(MoveTo(wayTime, {-way, landscape->GetPositionY()}));
  co_await Delay(wayTime);
  traveller->StopAllActions();
  // One round of bobbing takes 0.4 s, so 1.5 s end within the fourth round, 5 away from where it
  // began; this sets it right.
  traveller->SetPosition(start);
  wheel->StopAllActions();
}

Script TravelRoad::Meet(int monsterId) {
  constexpr Seconds appears = 0.3, isLookedAt = 0.5;
  monster->SetSpriteFilePathRelative(YRUtils::GetMonsterFashionPicUrl(monsterId));
  monster->SetVisible(true);
  // Transparent before the fade starts, or there would be nothing to fade in.
  monster->SetOpacity(0);
  monster->RunAction(FadeTo(appears, 255));
  co_await Delay(appears + isLookedAt);
}

// The lines are held by reference across the waits, so the caller must keep them alive until the
// script is over.
Script TravelRoad::Talk(const Selection<TravelLineRow>& lines) {
  constexpr Seconds grows = 0.2;
  for (const TravelLineRow* line : lines) {
    Speaker& speaker = line->pos == 0 ? left : right;
    speaker.words->SetString(line->cont);
    // The same speaker may have the next line too, so the old bubble is reset before it grows
    // again. The other one's bubble stays open until Attack closes both.
    speaker.Rest();
    speaker.bubble->SetVisible(true);
    speaker.bubble->SetScale(0.1F);
    speaker.bubble->RunAction(ScaleTo(grows, 1));
    // The time of a line counts from the full-grown bubble: a t of 2 waits 2.2 s.
    co_await Delay(grows + line->t);
  }
}

Script TravelRoad::Attack() {
  constexpr Seconds dash = 0.1;
  const auto at = [this](float way) { return Point{gate.x + way, gate.y}; };
  // Stops one monster's width before the gate: with the gate at 500 and a width of 120, at 380.
  traveller->RunAction(MoveTo(dash, {gate.x - monster->GetContentSize().width, start.y}));
  // Waits out the dash, so the monster jolts only when it is hit. The last step puts it back
  // exactly at the gate.
  monster->RunAction(Sequence(Delay(dash), Place(at(-15)), Delay(Frames(2)), Place(at(2)),
                              MoveTo(Frames(4), at(-15)), Delay(Frames(2)), Place(at(0))));
  co_await Delay(dash);
  left.Rest();
  right.Rest();
  const Size size = monster->GetContentSize();
  const auto clash = AddCentred(*monster, std::make_shared<CZAVSWFNode>(), {0, size.height / 2}, 1);
  clash->InitWithSWFRelativePath("travel_clash", false);
  // Nothing here keeps the node beyond this script, so it has to remove itself.
  clash->SetRemovedAtEnd(true);
  clash->Play();
  // As long as the jolt above: 2 + 4 + 2 frames.
  co_await Delay(Frames(8));
}

void TravelRoad::PickUp(const std::vector<std::string_view>& awards) {
  constexpr float size = 72;
  const Point cart{start.x, start.y + 20};
  Seconds wait = 0;
  for (const std::string_view award : awards) {
    const std::string picture = YRUtils::Get_Award_By_Config(award).picture;
    const auto thing = AddSprite(*screen.GetView(), picture, {gate.x, gate.y + 110}, 1);
    thing->SetContentSize({size, size});
    thing->SetScale(0);
    thing->RunAction(
        Sequence(Delay(wait), BackOut(ScaleTo(0.3, 1)), Delay(0.2),
                 Together(BezierTo(0.6, {gate.x - 60, gate.y + 300}, {cart.x + 60, cart.y + 320}, cart),
                          RotateBy(0.6, -360), Sequence(Delay(0.4), ScaleTo(0.2, 0.4F))),
                 RemoveSelf()));
    // Each find sets out 0.2 s after the one before, so the third starts at 0.4 s and, after 1.1 s
    // of its own, is gone at 1.5 s.
    wait = wait + 0.2;
  }
}
