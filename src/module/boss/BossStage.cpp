/*
 * Draws the boss and what happens to it: its ground, its breathing and roaring, the hits and the
 * fall. `ShowBoss` starts the endless script `Live`, kept in `life`, and `HideBoss` stops it and
 * puts the beast back to rest. Numbers and flashes are added to the screen's view instead of the
 * boss's node, and remove themselves at their end.
 */
#include "module/boss/BossStage.h"

#include <algorithm>

#include "data/config/Boss.h"
#include "data/config/Characters.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/DigitStrip.h"
#include "engine/nodes/Effects.h"

namespace {

// The size at rest. The scaling actions are multiples of it, so that each of them can end where
// the next begins.
constexpr float beastScale = 0.7F;
constexpr int effectOrder = 20, numberOrder = 30;
constexpr Colour gold{255, 206, 96}, amber{255, 150, 60}, ember{255, 96, 48};

// `Flash` is called with the names `boss_roar`, `boss_hit` and `boss_fall`, which have to agree
// with the ones here.
const Effects bossEffects{
    // What is always around it.
    {"boss_embers",
     5,
     {{.picture = "spark",
       .copies = 16,
       .size = {16, 4},
       .way = {90, 260},
       .rise = 240,
       .turn = 200,
       .colour = amber,
       .scatters = true},
      {.picture = "smoke",
       .copies = 5,
       .size = {90, 220},
       .way = {120, 240},
       .rise = 60,
       .colour = {50, 20, 40, 110},
       .adds = false,
       .scatters = true}}},
    {"boss_roar",
     1.1,
     {{.picture = "ring", .time = {0, 0.7}, .size = {120, 620}, .colour = ember},
      {.picture = "ring", .time = {0.2, 1}, .size = {80, 560}, .colour = gold},
      {.picture = "trail",
       .copies = 14,
       .time = {0, 0.8},
       .size = {120, 40},
       .way = {120, 300},
       .colour = amber,
       .scatters = true}}},
    {"boss_hit",
     0.45,
     {{.picture = "burst", .time = {0, 0.6}, .size = {40, 170}, .turn = 30, .colour = {255, 244, 214}},
      {.picture = "slash", .time = {0, 0.7}, .size = {120, 220}, .colour = {255, 230, 190}},
      {.picture = "spark",
       .copies = 8,
       .size = {24, 6},
       .way = {20, 130},
       .rise = -40,
       .turn = 160,
       .colour = gold,
       .scatters = true}}},
    {"boss_fall",
     2.4,
     {{.picture = "glow", .time = {0, 0.6}, .size = {200, 600}, .colour = gold},
      {.picture = "ring", .time = {0.05, 0.5}, .size = {80, 620}, .colour = {255, 244, 214}},
      {.picture = "beam", .copies = 1, .time = {0, 0.7}, .size = {160, 420}, .rise = 120, .colour = gold},
      {.picture = "spark",
       .copies = 40,
       .time = {0.05, 1},
       .size = {34, 8},
       .way = {40, 310},
       .rise = -160,
       .turn = 260,
       .colour = gold,
       .scatters = true},
      {.picture = "smoke",
       .copies = 7,
       .time = {0, 0.8},
       .size = {120, 280},
       .way = {40, 180},
       .rise = 60,
       .colour = {70, 40, 60, 160},
       .adds = false}}},
};

/// The name of its pictures, "" for a boss that the tables lack.
std::string_view PicturesOf(int bossId) {
  // The picture's name takes two steps: the boss's row gives `nmid`, and the monster's row under
  // that number has the icon.
  const BossRow* boss = ModelManager::GetJsonModel(YRDefine::JSON::bossModel).GetBossMonsterTab(bossId);
  return boss ? std::string_view(ModelManager::GetJsonModel(YRDefine::JSON::monster)[boss->nmid].icon) : "";
}

// The three moves add up to nothing, so the node ends where it began: for 8 they are 8, -12.8 and
// 4.8. It lasts 0.16 seconds.
Action Shake(float way) {
  return Sequence(MoveBy(0.04, {way, 0}), MoveBy(0.06, {-1.6F * way, 0}), MoveBy(0.06, {0.6F * way, 0}));
}

}  // namespace

BossStage::BossStage(ZAVUILogicExtend& screen)
    : screen(screen),
      ground(screen, "sprite_boss_bg"),
      beast(screen, "sprite_boss_show"),
      boss(screen, "node_boss"),
      embers(screen, "pngNode_boss") {}

void BossStage::ShowGround(int bossId, bool isBossThere) {
  const std::string_view icon = PicturesOf(bossId);
  if (!icon.empty())
    ground->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/boss/boss_bg_{}_{}.jpg", icon, isBossThere ? 1 : 2));
}

void BossStage::ShowBoss(int bossId) {
  const std::string_view icon = PicturesOf(bossId);
  if (!icon.empty())
    beast->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/boss/boss_show/{}.png", icon));
  boss->SetVisible(true);
  embers->Play();
  // Ends the script of an earlier `ShowBoss`, so that two of them never move the beast at once.
  life.Stop();
  life = Live();
}

void BossStage::HideBoss() {
  // The script goes first, as it would otherwise start new actions. Scale and position are then
  // set by hand, because the beast may have been stopped in the middle of a breath or a shake.
  life.Stop();
  beast->StopAllActions();
  beast->SetScale(beastScale);
  beast->SetPosition(0, 0);
  embers->End();
  boss->SetVisible(false);
}

/// It breathes, and every now and then it roars.
Script BossStage::Live() {
  constexpr int breaths = 3;
  for (;;) {
    beast->StopAllActions();
    beast->SetScale(beastScale);
    beast->RunAction(RepeatForever(Sequence(ScaleTo(1.1, beastScale * 1.01F, beastScale * 1.035F),
                                            ScaleTo(1.1, beastScale, beastScale))));
    // A breath takes twice 1.1 seconds, so three take 6.6 and the roar begins with the beast back
    // at its resting size.
    co_await Delay(2.2 * breaths);
    beast->StopAllActions();
    beast->RunAction(Sequence(ScaleTo(0.35, beastScale * 0.94F), BackOut(ScaleTo(0.2, beastScale * 1.12F))));
    co_await Delay(0.5);
    Flash("boss_roar", boss->GetPosition());
    // Shaking and shrinking take 0.72 seconds and fit into the wait of 1, after which the
    // breathing starts again from the resting size.
    beast->RunAction(Sequence(Shake(8), Shake(6), ScaleTo(0.4, beastScale)));
    co_await Delay(1);
  }
}

void BossStage::ShowHit(std::string_view damage) {
  // They rise from its brow, side by side, so that it sees who hits it. Where hundreds hit it at a time,
  // nobody could read more than these.
  constexpr Size digit{22, 27};
  constexpr float brow = 752, firstPlace = 256, width = 126;
  // A place is free if it was never used, if its number has removed itself, or if that has risen
  // by more than 32.4. At 70 in two seconds this takes a little over 0.9 seconds.
  const auto free = std::ranges::find_if(numbers, [&](const NodePtr& last) {
    return !last || !last->GetParent() || last->GetPositionY() > brow + digit.height * 1.2F;
  });
  // With no place free the whole hit is left out, the wound and the shake too.
  if (free == numbers.end()) return;
  const auto number = std::make_shared<DigitStrip>(
      fmt::format("-{}", damage), "MIRELOT_M_RES/image/misc_new/num/new_number_seq_5.png", digit, '-');
  number->SetAnchorPoint({0, 0.5F});
  number->SetPosition(firstPlace + width * static_cast<float>(free - numbers.begin()), brow);
  screen.GetView()->AddChild(number, numberOrder);
  number->RunAction(Sequence(Together(MoveBy(2, {0, 70}), ScaleTo(2, 1.2F), FadeOut(2)), RemoveSelf()));
  *free = number;

  constexpr std::array<Point, 5> wounds{{{-90, -60}, {40, 70}, {-30, 20}, {80, -30}, {-70, 90}}};
  // The wounds are taken in turn, so the sixth hit lands where the first did.
  Flash("boss_hit", boss->GetPosition() + wounds[static_cast<std::size_t>(hits++) % wounds.size()]);
  // Hits that come close together share one shake. It moves the outer node, so it doesn't disturb
  // the actions that `Live` runs on the beast.
  if (boss->GetRunningActions() == 0) boss->RunAction(Shake(6));
}

void BossStage::Fall() {
  // The fall is played by a copy with the beast's picture, just below the effects, so it goes on
  // even if `HideBoss` resets the beast meanwhile.
  const auto fallen =
      AddSprite(*screen.GetView(), beast->GetPicturePath(), boss->GetPosition(), effectOrder - 1);
  fallen->SetScale(beastScale);
  fallen->RunAction(Sequence(
      Shake(12), Shake(12), Shake(8),
      Together(MoveBy(1.2, {0, -120}), ScaleTo(1.2, beastScale * 1.1F, beastScale * 0.3F), FadeOut(1.2)),
      RemoveSelf()));
  Flash("boss_fall", boss->GetPosition());
  fall = Lie();
}

void BossStage::Flash(std::string_view animation, Point place) {
  auto flash = std::make_shared<CZAVSWFNode>();
  // An animation that can't be loaded is left out, and the battle goes on without it.
  if (!flash->InitWithSWFRelativePath(animation, false)) return;
  flash->SetRemovedAtEnd(true);
  AddCentred(*screen.GetView(), flash, place, effectOrder)->Play();
}
