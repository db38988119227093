/*
 * Plays a whole battle on the stage. StartFight brings on both leaders and then repeats one round:
 * a duel, the loser's exit, the next fighter of that side and his skills, until a side has nobody
 * left. A Side carries the state between these steps: who is on the field, his card and plate, the
 * value he still has, his wins and the row of heads. ShowRoleCardAndBaseValue must come before any
 * skill or duel, since those use the card and the plate that it makes.
 */
#include "module/battle/YRFightManager.h"

#include <fmt/format.h>

#include <utility>

#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "engine/actions/Actions.h"
#include "engine/nodes/AddNode.h"
#include "engine/nodes/CZAVRenderTexture.h"

namespace {

// Places of the attacker. A card comes from the edge, squeezed and askew, as if it turned into view.
constexpr Point cardStart{-183, 680}, cardPlace{180, 680};
// The width is cut to 14 per cent and the skew is 55 at the start; the entrance brings them back
// to 1 and 0.
constexpr float squeezed = 0.14F, skewed = 55;

/// The line of heads: two who have fallen, the one on the field, and the next two.
struct HeadPlace {
  Point place;
  float scale;
};
// The index is the slot in Side::heads, so slot 2 is always the fighter on the field. The
// defender's places are these turned round by Seat::Place.
constexpr std::array<HeadPlace, 5> headPlaces{
    {{{341, 930}, 0.65F}, {{273, 910}, 0.7F}, {{190, 870}, 1}, {{107, 910}, 0.7F}, {{39, 930}, 0.65F}}};
constexpr std::size_t headOnField = 2, headsAtFirst = 3;

/// Flies out of the stage and is gone.
void FlyOut(CZAVNode& node, Point way) {
  // The fade runs beside the move and ends a frame earlier, so the node can't be seen any more
  // when it is removed.
  node.RunAction(FadeOut(Frames(6)));
  node.RunAction(Sequence(MoveBy(Frames(7), way), RemoveSelf()));
}

}  // namespace

YRFightManager::YRFightManager(const FightReport& report, CZAVNode& stage)
    : stage(stage), effects(stage), attacker(report.attacker, {true}), defender(report.defender, {false}) {}

Script YRFightManager::StartFight() {
  for (Side* side : {&attacker, &defender}) {
    InitSmallHead(*side);
    ShowRoleCardAndBaseValue(*side);
  }
  // Covers the leaders' entrance of 8 + 31 = 39 frames.
  co_await Delay(Frames(40));
  co_await ShowRebornSkill(attacker);
  co_await ShowRebornSkill(defender);
  while (true) {
    co_await FightWithEachOther();
    // Exactly one side has wins above 0 after a duel, because ShowWinStreakCount clears the
    // loser's and raises the winner's. The side without wins must send its next fighter.
    Side& next = attacker.wins > 0 ? defender : attacker;
    if (!next.HasFighter()) co_return;
    ShowRoleCardAndBaseValue(next);
    // The card takes 8 frames to arrive; the skills start from its resting place.
    co_await Delay(Frames(9));
    co_await ShowSkills(next);
  }
}

// Who comes onto the field.

std::shared_ptr<FightUtils::SmallHead> YRFightManager::AddHead(Side& side, std::size_t index, Point place) {
  auto head = std::make_shared<FightUtils::SmallHead>(side.record, side.lineUp[index]);
  // The head starts thin and askew; the callers' actions unfold it.
  head->SetScale(0.1F, 0.7F);
  head->SetSkew({0, skewed});
  return AddCentred(stage, std::move(head), place);
}

void YRFightManager::InitSmallHead(Side& side) {
  constexpr std::array<std::pair<Point, Point>, headsAtFirst> starts{
      {{{-70, 874}, {703, 94}}, {{-40, 905}, {696, 55}}, {{-40, 925}, {696, 33}}}};
  // The heads first go 20 too far towards their edge and then drift back: the attacker's leading
  // head reaches 170 and settles at 190.
  const Point outwards = side.seat.Way({-20, 0});
  // A short line-up fills fewer slots. Slots 0 and 1 stay empty, as nobody has fallen yet.
  for (std::size_t i = 0; i < std::min(headsAtFirst, side.lineUp.size()); ++i) {
    const auto head = AddHead(side, i, side.seat.Pick(starts[i].first, starts[i].second));
    const auto& [place, scale] = headPlaces[headOnField + i];
    // Each head starts 2 frames after the one before, and its drift is shorter by as much, so all
    // end together after 35 frames.
    const double wait = 2 * static_cast<double>(i);
    head->RunAction(Sequence(Delay(Frames(wait)),
                             Together(SkewTo(Frames(7), {0, 0}), ScaleTo(Frames(7), scale),
                                      MoveTo(Frames(7), side.seat.Place(place) + outwards)),
                             MoveBy(Frames(28 - wait), outwards * -1)));
    side.heads[headOnField + i] = head;
  }
  // Empty until the first card has arrived and writes its number.
  side.place = AddLabel(stage, "", 26, {}, side.seat.Place({190, 940}));
}

void YRFightManager::ShowRoleCardAndBaseValue(Side& side) {
  const Fighter& fighter = side.OnField();
  const bool isLeader = fighter.kind == Fighter::Kind::Leader;
  const Point start = side.seat.Place(cardStart), place = side.seat.Place(cardPlace);
  side.card = AddCentred(stage, FightUtils::CreateFighterCard(side.record, fighter), start,
                         side.seat.Pick(FightStage::attackerOrder, FightStage::defenderOrder));
  // The shadows are taken before the card is squeezed and skewed; each of them then gets the same
  // distortion of its own.
  for (const double delay : {2, 4}) AddRoleCardShadow(side, *side.card, delay);
  side.card->SetScale(squeezed, 1);
  side.card->SetSkew({0, side.seat.Pick(skewed, -skewed)});
  // A leader drifts on for a while.
  const Point arrival = isLeader ? start + side.seat.Way({332, 0}) : place;
  // A leader gets from -183 to 149 in 8 frames and drifts on to 180 in 31; the others reach 180 at
  // once. On arrival the label shows the place, such as "1/8". That step refers to the side
  // itself, so the manager has to outlive the action.
  side.card->RunAction(Sequence(
      Together(MoveTo(Frames(8), arrival), SkewTo(Frames(8), {0, 0}), ScaleTo(Frames(8), 1)),
      [&side] { side.place->SetString(fmt::format("{}/{}", side.index + 1, side.lineUp.size())); },
      MoveTo(Frames(isLeader ? 31 : 0), place)));

  // The plate starts at the base value, while side.value below already holds the value for the
  // duel. The skills only bring the plate up to date.
  side.plate = std::make_shared<FightUtils::ValuePlate>(fighter.baseValue, side.seat);
  side.plate->SetPosition(side.seat.Pick<Point>({-328, 522}, {652, 444}));
  stage.AddChild(side.plate, FightStage::valueOrder);
  side.plate->RunAction(
      Sequence(MoveBy(Frames(8), side.seat.Way({330, 0})), MoveBy(Frames(31), side.seat.Way({20, 0}))));
  side.value = fighter.value;
  if (fighter.kind == Fighter::Kind::Partner)
    effects.ShowSwfEffect(FightEffects::Partner, FightStage::middle);
}

void YRFightManager::AddRoleCardShadow(const Side& side, CZAVNode& card, double delay) {
  const NodePtr shadow = AddCentred(stage, CZAVRenderTexture::Snapshot(card), card.GetPosition());
  shadow->SetOpacity(74);
  shadow->SetScale(squeezed, 1);
  shadow->SetSkew({0, side.seat.Pick(skewed, -skewed)});
  // The delays of 2 and 4 frames and the slower flight of 10 let the shadows trail behind the
  // card.
  shadow->RunAction(Sequence(Delay(Frames(delay)),
                             Together(MoveBy(Frames(10), side.seat.Way({334, 0})), SkewTo(Frames(10), {0, 0}),
                                      ScaleTo(Frames(10), 1), FadeTo(Frames(10), 23)),
                             RemoveSelf()));
}

// A duel.

Script YRFightManager::FightWithEachOther() {
  FightAction(attacker);
  FightAction(defender);
  // The cards need 6 frames to strike, so the collision begins just before they meet.
  co_await Delay(Frames(5));
  effects.ShowSwfEffect(FightEffects::Collision, FightStage::middle);
  YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_024_Flight);
  co_await Delay(Frames(10));

  // A tie goes to the defender, who stays with 0.
  const bool attackerWins = attacker.value > defender.value;
  Side& winner = attackerWins ? attacker : defender;
  Side& loser = attackerWins ? defender : attacker;
  // The winner carries only the rest into his next duel: 1350 against 1270 leaves 80.
  winner.value -= loser.value;
  winner.plate->Update(winner.value);
  loser.plate->Update(0);
  ShowTitle(winner, "MIRELOT_M_RES/image/figth_ani/title_win.png");
  ShowTitle(loser, "MIRELOT_M_RES/image/figth_ani/title_lose.png");
  co_await Delay(Frames(12));
  // Has to run before the script ends, because StartFight tells the loser by the wins.
  ShowWinStreakCount(winner, loser);
  co_await Delay(Frames(1));
  LeaveField(loser);
  co_await Delay(Frames(30));
  ShowNextCardSmallHeadNode(loser);
  co_await Delay(Frames(2));
}

void YRFightManager::FightAction(Side& side) {
  const Seat seat = side.seat;
  const auto shake = [seat](float x, float y, int frames) {
    return MoveBy(Frames(frames), seat.Way({x, y}));
  };
  // The four shakes cancel out, and the moves before and after them go to fixed places, so a card
  // that wins again and again doesn't wander off.
  side.card->RunAction(
      Sequence(Together(ScaleTo(Frames(4), 1.32F), MoveBy(Frames(4), seat.Way({-28, 24}))),
               MoveTo(Frames(2), seat.Place({310, 557})), shake(-3, 0, 2), shake(3, 0, 2), shake(2, 1, 1),
               shake(-2, -1, 1), MoveTo(Frames(2), seat.Place({195, 657})),
               Together(ScaleTo(Frames(4), 1), MoveTo(Frames(4), seat.Pick<Point>({180, 690}, {440, 270})))));
}

void YRFightManager::ShowTitle(const Side& side, std::string_view picture) {
  const auto title = AddSprite(stage, picture, side.seat.Place({473, 675}), FightStage::titleOrder);
  // Starts unseen, flares up, settles, and removes itself after 20 frames.
  title->SetOpacity(0);
  title->RunAction(Sequence(Together(FadeIn(Frames(2)), ScaleTo(Frames(2), 1.63F)), ScaleTo(Frames(3), 1),
                            ScaleTo(Frames(3), 1.15F), ScaleTo(Frames(3), 1), Delay(Frames(3)),
                            Together(FadeOut(Frames(6)), MoveBy(Frames(6), side.seat.Way({170, 0}))),
                            RemoveSelf()));
}

void YRFightManager::ShowWinStreakCount(Side& winner, Side& loser) {
  loser.wins = 0;
  if (loser.streak) loser.streak->SetVisible(false);
  // Made at a side's first win and kept for later runs; a defeat only hides it.
  if (!winner.streak) {
    winner.streak = std::make_shared<FightUtils::WinStreak>();
    stage.AddChild(winner.streak, FightStage::defenderOrder);
  }
  winner.streak->SetCount(++winner.wins);
  // Within a run only the number changes. A new run must set the position again, since the last
  // one has moved the node: the attacker's goes from 663 to 359, the defender's from -265 to 45.
  if (winner.wins > 1) return;
  winner.streak->SetVisible(true);
  winner.streak->SetPosition(winner.seat.Pick<Point>({663, 850}, {-265, 420}));
  winner.streak->RunAction(Sequence(MoveBy(Frames(2), winner.seat.Way({-180, 0})),
                                    MoveBy(Frames(2), winner.seat.Pick<Point>({-124, 0}, {130, 0}))));
}

void YRFightManager::LeaveField(Side& loser) {
  effects.ShowSwfEffect(FightEffects::Death, loser.card->GetPosition());
  loser.card->RunAction(Sequence(FadeOut(Frames(4)), RemoveSelf()));
  // The list is emptied as it is read, so the next fighter starts without the plates of the fallen
  // one.
  for (const NodePtr& skill : std::exchange(loser.comboSkills, {})) FlyOut(*skill, loser.seat.Way({400, 0}));
  FlyOut(*loser.plate, loser.seat.Way({-400, 0}));
}

void YRFightManager::ShowNextCardSmallHeadNode(Side& side) {
  auto& heads = side.heads;
  const auto fallen = heads[headOnField];
  // After the last fighter the row stays where it is and only his head is greyed. The index now
  // equals the size of the line-up.
  if (++side.index == side.lineUp.size()) return fallen->SetGreyAndAddDeadIcon();

  // The oldest fallen head leaves the stage before the shift below overwrites its slot.
  if (heads.front()) heads.front()->RemoveFromParent();
  std::move(heads.begin() + 1, heads.end(), heads.begin());
  // The last slot belongs to the fighter two after the one on the field. When index 1 comes on in
  // a line-up of five, index 3 gets a head; from index 3 on there is none, and the slot stays
  // null.
  const std::size_t last = side.index + 2;
  heads.back() = last < side.lineUp.size() ? AddHead(side, last, side.seat.Place({-56, 925})) : nullptr;
  // Either end of the row may be empty, hence the check.
  for (std::size_t i = 0; i < heads.size(); ++i)
    if (heads[i])
      heads[i]->RunAction(Together(MoveTo(Frames(7), side.seat.Place(headPlaces[i].place)),
                                   ScaleTo(Frames(7), headPlaces[i].scale), SkewTo(Frames(7), {0, 0})));
  fallen->RunAction(Sequence(Delay(Frames(7)), [head = fallen.get()] { head->SetGreyAndAddDeadIcon(); }));
  // The shift has put the next fighter into this slot, and the return above makes sure that there
  // is one. His head swells once the 7 frames of sliding are over.
  heads[headOnField]->RunAction(Sequence(Delay(Frames(7)), ScaleTo(Frames(4), 1.29F), ScaleTo(Frames(5), 1)));
}
