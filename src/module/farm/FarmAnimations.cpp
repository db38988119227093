/*
 * Moves the farm's nodes by sequences of timed actions: plants that sway or are thrown, coins, a
 * crop on its way to the barn, a butterfly. The functions keep no state of their own; what is
 * running lives on the node as actions or, for the money tree, as a child with a tag. Endless
 * actions go on until they are stopped, so a node should be stopped before it gets a new one.
 * Short scenes remove their nodes, hide them or put them back at the end.
 */
#include "module/farm/FarmAnimations.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/actions/Actions.h"
#include "engine/nodes/AddNode.h"
#include "engine/nodes/CZAVPngAnimationNode.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/Effects.h"
#include "util/people/Ranks.h"
#include "util/ui/cards/QualityFrames.h"

namespace {

constexpr double frame = 1.0 / 30;
constexpr int moneyTree = 20;  // tag

const Effects farmEffects{
    {"money_shu",
     2.4,
     {{.picture = "spark",
       .copies = 5,
       .size = {16, 4},
       .way = {14, 40},
       .rise = 26,
       .colour = {255, 214, 92},
       .scatters = true}}},
    {"farm_pulled",
     0.5,
     {{.picture = "smoke",
       .copies = 7,
       .size = {26, 46},
       .way = {8, 56},
       .rise = 18,
       .colour = {150, 104, 70},
       .adds = false},
      {.picture = "spark",
       .copies = 8,
       .size = {16, 6},
       .way = {10, 80},
       .rise = 40,
       .colour = {255, 226, 120}}}},
    {"farm_stored",
     0.6,
     {{.picture = "ring", .size = {30, 130}, .colour = {255, 232, 150}},
      {.picture = "spark", .copies = 10, .size = {18, 6}, .way = {14, 74}, .colour = {255, 220, 110}}}},
    {"farm_good_soil",
     2,
     {{.picture = "spark",
       .copies = 16,
       .size = {20, 6},
       .way = {30, 120},
       .rise = 60,
       .colour = {255, 232, 120},
       .scatters = true}}},
    {"farm_record",
     1.8,
     {{.picture = "burst", .time = {0, 0.4}, .size = {120, 420}, .colour = {255, 226, 150}},
      {.picture = "spark",
       .copies = 24,
       .size = {26, 8},
       .way = {60, 260},
       .rise = -40,
       .colour = {255, 214, 92},
       .scatters = true}}},
};

Action Lean(double time, float scaleX, float scaleY, float degrees) {
  return Together(ScaleTo(time, scaleX, scaleY), RotateTo(time, degrees));
}

// Each way takes two seconds and ends at an angle of 0, so the loop repeats without a jump. Any
// number but 1 and 2 gets the third way.
std::vector<Action> SwayOf(int way) {
  if (way == 1)
    return {Lean(0.5, 0.999F, 0.95F, -7.3F), Lean(0.5, 1, 1, -15), Lean(0.5, 0.99F, 1.05F, -7.8F),
            Lean(0.5, 1, 1, 0)};
  if (way == 2) return {RotateTo(1, -10), RotateTo(1, 0)};
  return {Lean(0.5, 1.05F, 1.05F, -2.5F), Lean(0.5, 1, 1, -5), Lean(0.5, 0.96F, 0.96F, -2.3F),
          Lean(0.5, 1, 1, 0)};
}

}  // namespace

namespace YRMansionFarmAnimation {

void FarmSaplingAction(CZAVNode& plant, int way, int plot) {
  std::vector<Action> steps = SwayOf(way);
  // Lets neighbours start at different steps so that they don't sway together: with four steps,
  // plots 1, 2, 3 and 4 begin at steps 3, 2, 1 and 0. The steps form a circle, so none is lost.
  std::ranges::rotate(steps, steps.begin() + plot * 7 % std::ssize(steps));
  plant.RunAction(RepeatForever(SequenceOf(std::move(steps))));
}

void StopFarmSaplingAction(CZAVNode& plant) { plant.StopAllActions(); }

bool IsMoneySeed(int seed) { return seed >= 9100 && seed <= 9102; }
bool IsMoneyItem(int item) { return item >= 7020 && item <= 7022; }

// True if the seed is a money tree, whose own nodes then stand in for `plant`. Seed 9101 gives
// money_shu_1_2 at stage 2 but money_shu_2_3 at stage 3, from 9101 - 9099.
bool FarmMoneyAnimation(CZAVNode& plot, const CZAVNode& plant, int seed, int stage) {
  // Goes before the test, so that a money tree disappears when an ordinary seed follows it, and a
  // redraw doesn't put a second one on top of the first.
  CleanupMoneySWFNode(plot);
  if (!IsMoneySeed(seed)) return false;
  // They look alike until they bear their copper, silver or gold.
  const std::string path =
      fmt::format("MIRELOT_M_RES/image/mansion/farm/money_shu_{}_{}", stage == 3 ? seed - 9099 : 1, stage);
  const auto tree = std::make_shared<CZAVSWFNode>();
  tree->InitWithSWFRelativePath(path + ".swf", true);
  const auto picture = std::make_shared<CZAVSprite>(path + ".png");
  picture->SetAnchorPoint({0.5F, 0});
  const Size size = picture->GetContentSize();
  tree->SetContentSize(size);
  tree->SetAnchorPoint({0.5F, 0});
  tree->SetPosition(plant.GetPosition());
  picture->SetPosition(size.width / 2, 0);
  picture->RunAction(RepeatForever(Sequence(RotateTo(1.2, -2), RotateTo(1.2, 2))));
  tree->AddChild(picture);
  plot.AddChild(tree, 30, moneyTree);
  return true;
}

void CleanupMoneySWFNode(CZAVNode& plot) { plot.RemoveChildByTag(moneyTree); }

void DropCoins(CZAVNode& farm, int item, Point root) {
  constexpr int coins = 9;
  for (int i = 0; i < coins; ++i) {
    const float aside = 13 * static_cast<float>(i - coins / 2), up = 12 * static_cast<float>(i * 5 % 4);
    const auto coin =
        AddSprite(farm, fmt::format("MIRELOT_M_RES/image/mansion/farm/coin_{}.png", item - 7019),
                  root + Point{aside, 70 + up}, 96);
    // 4 and 9 have no common factor, so i * 4 % 9 gives each coin a delay of its own in a mixed
    // order: coins 0 to 3 wait 0, 0.12, 0.24 and 0.09 seconds.
    coin->RunAction(Sequence(Delay(0.03 * (i * 4 % coins)),
                             BounceOut(MoveTo(0.45, root + Point{aside * 1.3F, up / 2})), FadeOut(0.2),
                             RemoveSelf()));
  }
}

void FarmSelectAction(CZAVNode& marker, Point home) {
  marker.SetPosition(home);
  marker.RunAction(RepeatForever(Sequence(MoveTo(0.5, home - Point{0, 10}), MoveTo(0.5, home))));
}

void Throw(CZAVNode& plant, bool toTheRight, std::function<void()> landed) {
  const float side = toTheRight ? 1 : -1;
  // The flight is made of relative moves, so the start is remembered here and restored at the end.
  // `landed` runs last and finds the plant upright, opaque and back in its place, ready to be
  // shown again.
  const Point home = plant.GetPosition();
  plant.RunAction(Sequence(
      Together(MoveBy(3 * frame, {54 * side, 162}), ScaleTo(3 * frame, 1, 0.77F)),
      Together(FadeOut(6 * frame), MoveBy(6 * frame, {60 * side, -44}), RotateBy(6 * frame, 50 * side)),
      [home, landed = std::move(landed)](CZAVNode& thrown) {
        thrown.SetPosition(home);
        thrown.SetScale(1);
        thrown.SetRotation(0);
        thrown.SetOpacity(255);
        landed();
      }));
}

void FlyIntoBarn(CZAVNode& farm, int crop, const CZAVNode& plant, std::function<void()> arrived) {
  const auto picture = std::make_shared<CZAVSprite>(
      fmt::format("MIRELOT_M_RES/image/mansion/farm/farmCrop/farm_{}.png", crop));
  const Size size = picture->GetContentSize();
  if (size.height <= 0) return;
  const Size plantSize = plant.GetContentSize();
  const Point root = farm.ConvertToNodeSpace(plant.ConvertToWorldSpace({plantSize.width / 2, 0}));
  constexpr Point barn{422, 792};
  picture->SetAnchorPoint({0.5F, 0});
  picture->SetPosition(root.x, root.y - size.height);
  picture->SetOpacity(0);
  farm.AddChild(picture, 100);
  // The crop starts one height below the root, rises to half a height above it and settles on it.
  // In the last flight the shrinking and fading take 10 + 7 + 4 = 21 frames, just as long as the
  // curve, so `arrived` comes when the crop has faded out, after 47 frames in all.
  picture->RunAction(
      Sequence(Together(MoveBy(4 * frame, {0, 1.5F * size.height}), FadeTo(4 * frame, 255),
                        ScaleTo(4 * frame, 1.3F, 1.46F)),
               Together(MoveTo(6 * frame, root), ScaleTo(6 * frame, 1, 0.9F)), ScaleTo(4 * frame, 1),
               Delay(12 * frame),
               Together(BezierTo(21 * frame, root, {root.x, barn.y}, barn),
                        Sequence(Delay(10 * frame), ScaleTo(7 * frame, 0.6F), FadeOut(4 * frame))),
               std::move(arrived), RemoveSelf()));
}

void Flutter(CZAVNode& butterfly, const std::vector<Point>& flowers) {
  butterfly.StopAllActions();
  butterfly.SetVisible(!flowers.empty());
  if (flowers.empty()) return;
  butterfly.SetPosition(flowers.front());
  std::vector<Action> way;
  // Counting up to the size and wrapping round closes the circle: three flowers are visited as 1,
  // 2, 0. A single flower is left and found again.
  for (std::size_t i = 1; i <= flowers.size(); ++i) {
    const Point next = flowers[i % flowers.size()];
    way.push_back(MoveBy(1.2, {18, 26}));
    way.push_back(BezierTo(2.4, next + Point{-60, 70}, next + Point{40, 60}, next));
    way.push_back(Delay(1.5));
  }
  butterfly.RunAction(RepeatForever(SequenceOf(std::move(way))));
  butterfly.RunAction(RepeatForever(Sequence(ScaleTo(0.12, 0.25F, 1), ScaleTo(0.12, 1, 1))));
}

void MiluAnimationAward(CZAVNode& record, std::function<void()> shown) {
  // A show that was cut off halfway leaves the record faded or too large, so everything is set
  // anew. `shown` runs after 0.6 seconds, once the size has settled at 1, and the record stays for
  // another 1.25 before it fades.
  record.StopAllActions();
  record.SetOpacity(255);
  record.SetScale(3);
  record.SetVisible(true);
  record.RunAction(Sequence(ScaleTo(0.1, 2.2F), ScaleTo(0.1, 1), ScaleTo(0.1, 1.2F), ScaleTo(0.1, 1),
                            ScaleTo(0.1, 1.1F), ScaleTo(0.1, 1), std::move(shown), Delay(1.25),
                            ScaleTo(0.1, 1.62F), Together(ScaleTo(0.4, 2.09F), FadeOut(0.4)), Hide()));
}

void Burst(CZAVNode& farm, std::string_view effect, Point place) {
  const auto burst = CZAVPngAnimationNode::CreateFromPngAnimationConfigName(effect);
  // The node goes away by itself when the effect is over, so no caller has to keep hold of it.
  burst->SetRemovedAtEnd(true);
  AddCentred(farm, burst, place, 90);
  burst->Play();
}

void FriendVipWith(CZAVSprite& frameAround, int vipLevel) {
  YRUIUtils::SetSptFrameWithQuality(frameAround, YRUtils::GetQualityByVipLevel(vipLevel), true);
}

}  // namespace YRMansionFarmAnimation
