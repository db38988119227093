/*
 * Plays the table's part in an eating round on nodes of the banquet screen. Serve is called with
 * the running tap count and sends one bite through Throw, PileUp and Say; the count alone picks
 * the food, its landing spot and the bowl, and only the minister's face is left to chance. Cheer
 * runs apart from it, when the screen answers her speed, and Lay clears the table between rounds.
 * The effects have the names and lengths (1.61, 1.2 and 0.9 seconds) that the screen uses for its
 * three speeds, so change both together.
 */
#include "module/banquet/Feast.h"

#include <fmt/format.h>

#include "engine/actions/Actions.h"
#include "engine/base/Dice.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/AddNode.h"
#include "engine/nodes/Effects.h"
#include "platform/texts/XMLManager.h"

namespace {

constexpr Colour gold{255, 206, 96}, cream{255, 246, 222}, amber{255, 150, 60};
constexpr std::string_view dumpling = "MIRELOT_M_RES/image/banquet/food_2.png",
                           bun = "MIRELOT_M_RES/image/banquet/food_1.png",
                           peach = "MIRELOT_M_RES/image/banquet/food_3.png";

/// What flies off the plate, the more the faster she eats.
const Effects banquetEffects{
    {"effect_lunch_1",
     1.61,
     {{.picture = "smoke",
       .copies = 3,
       .size = {40, 120},
       .way = {10, 50},
       .rise = 120,
       .colour = cream,
       .adds = false,
       .scatters = true},
      {.picture = bun,
       .copies = 3,
       .time = {0, 0.6F},
       .size = {30, 44},
       .way = {20, 120},
       .rise = 60,
       .turn = 120,
       .adds = false,
       .scatters = true}}},
    {"effect_lunch_2",
     1.2,
     {{.picture = "ring", .time = {0, 0.5F}, .size = {80, 340}, .colour = gold},
      {.picture = dumpling,
       .copies = 6,
       .time = {0, 0.9F},
       .size = {30, 50},
       .way = {30, 190},
       .rise = 70,
       .turn = 220,
       .adds = false,
       .scatters = true},
      {.picture = "spark",
       .copies = 10,
       .size = {26, 8},
       .way = {30, 220},
       .turn = 90,
       .colour = gold,
       .scatters = true}}},
    {"effect_lunch_3",
     0.9,
     {{.picture = "glow", .time = {0, 0.6F}, .size = {200, 460}, .colour = amber},
      {.picture = "burst", .time = {0, 0.5F}, .size = {80, 380}, .turn = 40, .colour = gold},
      {.picture = peach,
       .copies = 10,
       .size = {34, 56},
       .way = {40, 270},
       .rise = 40,
       .turn = 360,
       .adds = false,
       .scatters = true},
      {.picture = "trail",
       .copies = 14,
       .time = {0, 0.7F},
       .size = {110, 30},
       .way = {60, 300},
       .colour = gold,
       .scatters = true}}},
};

// Foods and faces are pictures numbered from 1, so a higher count here needs a picture for each
// new number.
constexpr int bitesPerBowl = 6, kindsOfFood = 6, moods = 6;

/// What the guests call out, at how many bites.
struct GuestCall {
  int taps;
  std::string_view text;
};
// Matched by equality, so each call is heard once a round as long as the count rises by one.
constexpr GuestCall calls[]{
    {21, "banquet_call_1"}, {51, "banquet_call_2"}, {81, "banquet_call_3"}, {121, "banquet_call_4"}};

/// Starts anew, wherever it was.
void Bounce(CZAVNode& node, float scale) {
  // Without the stop, a quick second tap would leave two scalings pulling at the node at once.
  node.StopAllActions();
  node.SetScale(scale);
  node.RunAction(ScaleTo(0.14, 1));
}

}  // namespace

Feast::Feast(ZAVUILogicExtend& screen)
    : food(screen, "node_food"),
      bowls(screen, "node_bowls"),
      plate(screen, "spt_plate"),
      guests(screen, "node_guests"),
      face(screen, "sp_face") {}

// Callouts hang on the food node too, so a late one goes with the food. The minister keeps his
// last face.
void Feast::Lay() {
  food->RemoveAllChildren();
  bowls->RemoveAllChildren();
}

void Feast::Serve(int taps, Point finger) {
  Throw(taps, finger);
  // Bite 6 brings bowl 0 and bite 12 bowl 1. Counting must start at 1, since 0 would ask for bowl
  // -1.
  if (taps % bitesPerBowl == 0) PileUp(taps / bitesPerBowl - 1);
  for (const GuestCall& call : calls)
    if (call.taps == taps) Say(XMLManager::GetString(call.text));

  // With a throw of 0 to 4 the step is 1 to 5, which modulo 6 can't lead back to the same face:
  // from 4, a throw of 2 gives 1.
  mood = (mood + 1 + The<Dice>().Below(moods - 1)) % moods;
  face->SetSpriteFilePathRelative(
      fmt::format("MIRELOT_M_RES/image/misc_new/spt/spt_guanquan_lunch_face_{}.png", mood + 1));
  Bounce(*face, 1.07F);
  Bounce(*plate, 1.1F);
}

void Feast::Throw(int taps, Point finger) {
  // Scatters the bites from 60 left to 59 right of the plate's middle without dice: taps 1, 2 and
  // 3 land at -23, 14 and 51.
  const Point landing = plate->GetPosition() + Point{static_cast<float>(taps * 37 % 120 - 60), 22};
  const auto bite = AddSprite(
      *food, fmt::format("MIRELOT_M_RES/image/banquet/food_{}.png", taps % kindsOfFood + 1), finger);
  // The top of the arc lies midway, 150 above the higher end, and serves as both control points of
  // the curve.
  const Point above{(finger.x + landing.x) / 2, std::max(finger.y, landing.y) + 150};
  // Flight, squash, rest and fading take 0.68 seconds; removing the sprite at the end keeps fast
  // tapping from filling the table.
  bite->RunAction(Sequence(Together(BezierTo(0.3, above, above, landing), RotateBy(0.3, 360)),
                           ScaleTo(0.06, 1.25F, 0.7F), ScaleTo(0.08, 1), Delay(0.12),
                           Together(ScaleTo(0.12, 0.2F), FadeOut(0.12)), RemoveSelf()));
}

/// To the left and to the right of the plate in turn.
void Feast::PileUp(int bowl) {
  constexpr int mostInPile = 14;
  // Even bowls go left, odd ones right. Bowl 5 is third in the right pile, at x 584 and y 422;
  // bowl 28 starts a second pile on the left, at x 116.
  const int side = bowl % 2, inRow = bowl / 2 % mostInPile, row = bowl / 2 / mostInPile;
  const float away = 56 + static_cast<float>(row) * 60;
  const Point place{side == 0 ? away : 640 - away, 392 + static_cast<float>(inRow) * 15};
  const auto empty = AddSprite(*bowls, "MIRELOT_M_RES/image/banquet/bowl.png", place + Point{0, 260}, bowl);
  empty->RunAction(BounceOut(MoveTo(0.35, place)));
}

void Feast::Cheer(int speed) {
  const auto jump = static_cast<float>(8 + 14 * speed);
  double wait = 0;
  for (const NodePtr& guest : guests->GetChildren()) {
    // A guest in mid-jump is left alone: the position read below would be taken for the seat, and
    // the guest would come down too high.
    if (guest->GetRunningActions() > 0) continue;
    const Point seat = guest->GetPosition();
    guest->RunAction(
        Sequence(Delay(wait), EaseOut(MoveTo(0.12, seat + Point{0, jump}), 2), BounceOut(MoveTo(0.3, seat))));
    // Guests who do jump start 0.04 seconds apart, which makes a wave.
    wait += 0.04;
  }
}

void Feast::Say(std::string_view text) {
  const auto call = AddLabel(*food, text, 40, Theme::paleGold, {320, 660}, 1);
  call->SetScale(0.2F);
  call->RunAction(Sequence(BackOut(ScaleTo(0.25, 1)), Delay(0.9),
                           Together(MoveBy(0.3, {0, 60}), FadeOut(0.3)), RemoveSelf()));
}
