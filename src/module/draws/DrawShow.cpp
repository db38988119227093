/*
 * Plays the scene between a draw and its card as a coroutine that waits between its steps. Play
 * stops a scene that is still running, keeps the callback and starts Run with the number of stars.
 * Run builds everything under the stage node, and its last step, a missing gate and a tap all lead
 * to End. The stored callback also marks that a scene is on: End takes it out before anything
 * else, so it is called once for each scene that ends.
 */
#include "module/draws/DrawShow.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "common/Fields.h"
#include "common/YRMusicManager.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "define/Sounds.h"
#include "define/Values.h"
#include "engine/actions/Actions.h"
#include "engine/nodes/AddNode.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/Effects.h"
#include "engine/nodes/PartOf.h"
#include "util/ui/StyledNodes.h"

namespace {

// Half the width of the 640 by 960 screen and 20 above half its height; the door, the light and
// the stars are placed from here.
constexpr Point middle{320, 500};
constexpr Colour gold{255, 206, 96}, white{255, 246, 220};

/// The light behind the door, by the number of stars that have appeared.
constexpr std::array<Colour, 7> lights{{{220, 200, 170},
                                        {220, 200, 170},
                                        {120, 230, 150},
                                        {110, 180, 255},
                                        {200, 130, 255},
                                        {255, 190, 70},
                                        {255, 90, 80}}};

// Run asks for "draw_star" and "draw_open" by these names.
const Effects drawEffects{
    // A door that may be opened for nothing.
    {"door_free",
     2.4,
     {{.picture = "glow", .size = {150, 190}, .rise = 10, .colour = {255, 190, 90, 120}},
      {.picture = "spark",
       .copies = 9,
       .size = {22, 6},
       .way = {20, 70},
       .rise = 110,
       .turn = 120,
       .colour = gold,
       .scatters = true}}},
    // One more star.
    {"draw_star",
     0.5,
     {{.picture = "ring", .size = {20, 130}, .colour = gold},
      {.picture = "spark", .copies = 8, .size = {26, 6}, .way = {14, 76}, .turn = 120, .colour = white}}},
    // The door flies open.
    {"draw_open",
     1.3,
     {{.picture = "burst", .time = {0, 0.5}, .size = {120, 620}, .turn = 40, .colour = white},
      {.picture = "ring", .time = {0, 0.6}, .size = {80, 620}, .colour = gold},
      {.picture = "trail",
       .copies = 18,
       .time = {0, 0.7},
       .size = {150, 30},
       .way = {70, 420},
       .colour = gold,
       .scatters = true},
      {.picture = "MIRELOT_M_RES/image/figth_ani/petal.png",
       .copies = 26,
       .time = {0.05, 1},
       .size = {26, 18},
       .way = {60, 420},
       .rise = -160,
       .turn = 300,
       .adds = false,
       .scatters = true}}},
};

/// By the award's stars.
int StarsOf(const std::string& award) {
  // The first field tells the kind: for a prop the second is the key of the item, otherwise the
  // second and third find the card. A card that is not found counts as one star.
  const Fields fields{award, "_"};
  if (fields[0] == YRDefine::awardType::Prop)
    return ModelManager::GetJsonModel(YRDefine::JSON::item_define)[fields[1]].quality;
  const CardRow* const card = YRUtils::FindCardRow(fields.Number(1), fields.Number(2));
  return card ? card->quality : 1;
}

void AddEffect(CZAVNode& parent, std::string_view name, Point place, float size) {
  const auto effect = std::make_shared<CZAVSWFNode>();
  effect->SetSize(size, size);
  effect->SetRemovedAtEnd(true);
  effect->InitWithSWFRelativePath(fmt::format("MIRELOT_M_RES/image/selection/swf/{}.swf", name), false);
  AddCentred(parent, effect, place, 10);
  effect->Play();
}

/// Over the door, in a low bow.
Point PlaceOfStar(int star, int count) {
  // Counts from the centre of the row: three stars get x = -1, 0, 1 and stand at (236, 791), (320,
  // 800) and (404, 791).
  const float x = static_cast<float>(star) - static_cast<float>(count - 1) / 2;
  return {middle.x + x * 84, middle.y + 300 - x * x * 9};
}

}  // namespace

void ShowGate(CZAVNode& gate, int door) {
  const auto picture = [door](std::string_view part) {
    return fmt::format("MIRELOT_M_RES/image/selection/{}_{}.png", part, door);
  };
  PartOf<CZAVSprite>(gate, "spt_frame")->SetSpriteFilePathRelative(picture("door"));
  PartOf<CZAVSprite>(gate, "spt_left")->SetSpriteFilePathRelative(picture("leaf"));
  // One picture serves both leaves; the right one is its mirror image.
  const auto right = PartOf<CZAVSprite>(gate, "spt_right");
  right->SetSpriteFilePathRelative(picture("leaf"));
  right->SetFlipX(true);
}

DrawShow::DrawShow(ZAVUILogicExtend& screen) : screen(screen), stage(screen, "node_show") {
  // Registered once for all plays. It captures this, so the object must stay in place as long as
  // the screen can report a tap.
  screen.OnClick("node_show", [this] { End(); });
}

void DrawShow::Play(int door, const std::string& award, std::function<void()> shown) {
  // Before the callback is replaced, or the old scene could run on and end the new one early. The
  // callback of a scene cut off here is dropped without a call.
  playback.Stop();
  then = std::move(shown);
  stage->RemoveAllChildren();
  stage->SetVisible(true);
  // The bounds are 1 and 6: a quality of 0 plays as one star and 9 as six, which keeps the index
  // into the lights within its seven entries.
  playback = Run(door, std::clamp(StarsOf(award), 1, static_cast<int>(lights.size()) - 1));
}

void DrawShow::End() {
  // No callback means no scene, so a late tap does nothing.
  if (!then) return;
  // Emptied before the call at the end, so that the callback may itself start another Play without
  // losing what that stores.
  const auto show = std::exchange(then, nullptr);
  playback.Stop();
  stage->SetVisible(false);
  // Run switches this on, and what lies below must be drawn again before the card is shown.
  stage->SetCoversStage(false);
  stage->RemoveAllChildren();
  show();
}

// Apart from loading, the waits add up to 2.7 seconds plus 0.26 for each star and 0.35 more for
// the fifth and the sixth: about 3.5 for three stars and 5 for six.
Script DrawShow::Run(int door, int stars) {
  namespace Sound = YRDefine::MusicEffectType;
  // The same hall by night. Once it is dark, nothing below needs to be drawn.
  const auto night = AddSprite(*stage, "MIRELOT_M_RES/image/selection/hall.png", {320, 480});
  night->SetColour({84, 66, 92});
  night->SetOpacity(0);
  // Only after the fade, when the night is opaque; earlier, the screen below would vanish while it
  // still shows through.
  night->RunAction(Sequence(FadeTo(0.3, 255), [this] { stage->SetCoversStage(true); }));
  const auto light = AddSprite(*stage, "theme/rays", middle);
  light->SetContentSize({640, 640});
  light->SetColour(lights[0]);
  light->SetOpacity(0);
  light->RunAction(RepeatForever(RotateBy(14, 360)));
  const auto gate = YRUIUtils::CreateNodeByNode("selection_gate", *stage, screen);
  // Without the layout the player goes straight on to the card.
  if (!gate) co_return End();
  ShowGate(*gate, door);
  gate->SetAnchorPoint({0.5F, 0.5F});
  gate->SetPosition(middle - Point{0, 120});
  gate->SetScale(0.8F);
  gate->RunAction(Together(EaseOut(MoveTo(0.45, middle), 2), EaseOut(ScaleTo(0.45, 1.75F), 2)));
  co_await Delay(0.5);

  // Somebody is behind it.
  YRMusicManager::PlayEffect(Sound::Mirelot_SE_012_Shake);
  light->RunAction(FadeTo(0.3, 110));
  // Each shake moves 7, -14 and 7, so the door ends where it began; four of them take 0.64 seconds
  // and fit into the wait of 0.75.
  gate->RunAction(Repeat(4, Sequence(MoveBy(0.04, {7, 0}), MoveBy(0.08, {-14, 0}), MoveBy(0.04, {7, 0}))));
  co_await Delay(0.75);

  for (int star = 0; star < stars; ++star) {
    // Counted from 0, so this holds for the fifth and sixth star.
    const bool isGreat = star >= 4;  // worth holding one's breath
    if (isGreat) co_await Delay(0.35);
    const Point place = PlaceOfStar(star, stars);
    const auto sprite = AddSprite(*stage, "star.png", place, 5);
    sprite->SetContentSize({66, 66});
    sprite->SetScale(2.6F);
    sprite->RunAction(BackOut(ScaleTo(0.2, 1)));
    AddEffect(*stage, "draw_star", place, 160);
    YRMusicManager::PlayEffect(Sound::Mirelot_SE_013_Message);
    // Entry 0 is the light before any star, hence the one added; the sixth star takes the last
    // entry, 6.
    light->RunAction(TintTo(0.2, lights[static_cast<std::size_t>(star) + 1]));
    light->RunAction(FadeTo(0.2, static_cast<std::uint8_t>(130 + 20 * star)));
    co_await Delay(0.26);
  }
  co_await Delay(0.25);

  YRMusicManager::PlayEffect(Sound::Mirelot_SE_021_Light);
  // The leaves shrink to 0.12 of their width at full height, which looks like swinging open.
  for (const char* leaf : {"spt_left", "spt_right"})
    PartOf(*gate, leaf)->RunAction(EaseOut(ScaleTo(0.45, 0.12F, 1), 2));
  light->RunAction(ScaleTo(0.5, 1.05F));
  // Shorter than the 0.45 seconds of the leaves, so the burst comes while they still move.
  co_await Delay(0.2);
  AddEffect(*stage, "draw_open", middle, 900);
  const auto card =
      AddSprite(*stage, "MIRELOT_M_RES/image/selection/card_back.png", middle - Point{0, 20}, 8);
  card->SetScale(0.15F);
  card->RunAction(EaseOut(ScaleTo(0.7, 1.35F), 2));
  card->RunAction(TurnBy(0.8, 0, 720));
  gate->RunAction(Sequence(Delay(0.3), FadeOut(0.4)));
  // Lasts as long as the card's turn, the longest of the three; its growth and the door's fade
  // (0.3 + 0.4) are over after 0.7.
  co_await Delay(0.8);

  const auto flash = AddSprite(*stage, "white_screen", {320, 480}, 20);
  flash->SetContentSize({640, 960});
  flash->SetColour(white);
  flash->SetOpacity(0);
  flash->RunAction(FadeTo(0.15, 235));
  // The flash is at its brightest after 0.15 seconds, so the change to the card happens behind it.
  co_await Delay(0.2);
  End();
}
