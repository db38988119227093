/*
 * Brings in both sides before the first duel: leaders, team grounds with their counts, followers,
 * the VS and the names. Each public step starts its motions on the stage and returns at once, so
 * steps overlap and the caller sets the pauses between them. The private versions do the work for
 * one seat, taking the attacker for the upper and the defender for the lower, with start points
 * outside opposite edges. Times are counted in frames, and each node ends its sequence by removing
 * itself, so nothing has to be cleared up.
 */
#include "module/battle/FightIntro.h"

#include <algorithm>

#include "common/Texts.h"
#include "common/YRMusicManager.h"
#include "data/config/Characters.h"
#include "define/Sounds.h"
#include "define/Values.h"
#include "engine/actions/Actions.h"
#include "engine/graphics/DarkTheme.h"
#include "engine/nodes/AddNode.h"
#include "module/battle/FightCards.h"
#include "module/battle/FightLights.h"
#include "module/battle/FightPlates.h"
#include "util/people/Ranks.h"
#include "util/things/PicturePaths.h"

namespace {

// In seat.Pick the first value is for the upper seat and the second for the lower.
constexpr Seat upperSeat{true}, lowerSeat{false};

/// A leader who is neither a player nor a monster is a character of the story.
std::string LeaderPicture(const FightSide& side) {
  // A player is drawn by the dress worn; only the others are looked up as monster or character.
  if (side.IsPlayer()) return YRUtils::GetRoleClothImageUrlWithID(std::to_string(side.dress), 0);
  return FightUtils::IsMonster(side)
             ? YRUtils::GetMonsterFashionPicUrl(side.id)
             : YRUtils::GetCardPicUrlByTypeAndId(side.head, YRDefine::cardPicType::whole);
}

}  // namespace

void FightIntro::CreateRole() {
  CreateRole(upperSeat);
  CreateRole(lowerSeat);
}
void FightIntro::CreateTeamBgFrame() {
  CreateTeamBgFrame(upperSeat);
  CreateTeamBgFrame(lowerSeat);
}
void FightIntro::FlyInTeamFellow() {
  ShowFollowers(lowerSeat);
  ShowFollowers(upperSeat);
}
void FightIntro::ShowPlayerName() {
  ShowPlayerName(upperSeat);
  ShowPlayerName(lowerSeat);
}

// The figure rushes in, slows down, drifts, flares twice and rushes out. The upper one starts at x
// 1012 and goes 708 + 108 + 7 + 18 = 841 points to 171, then 442 more and out of sight; the lower
// one mirrors this from -367 to 474.
void FightIntro::CreateRole(Seat seat) {
  constexpr float height = 247;
  const FightSide& side = SideOf(seat);
  const auto picture = AddSprite(stage, LeaderPicture(side), seat.Pick<Point>({1012, 752}, {-367, 270}));
  // Figures come in different sizes; this makes each of them 247 high.
  picture->SetScale(height / picture->GetContentSize().height);
  const auto comeIn = [seat](float points, int frames) {
    return MoveBy(Frames(frames), seat.Way({-points, 0}));
  };
  const auto flareUp = [sprite = picture.get()] {
    FightUtils::AddWhiteLight(*sprite, 150, 1.25F, Frames(10));
  };
  // The upper figure waits 19 frames before leaving and the lower 18, so they are gone after 95
  // and 94 frames.
  picture->RunAction(Sequence(comeIn(708, 8), comeIn(108, 5), comeIn(7, 7), comeIn(18, 44), flareUp,
                              Delay(Frames(1)), flareUp, Delay(Frames(seat.Pick(19, 18))), comeIn(442, 11),
                              RemoveSelf()));
}

// The ground slides in from above or below to the height of the leader's figure: 1080 - 328 = 752
// for the upper seat, -120 + 390 = 270 for the lower.
void FightIntro::CreateTeamBgFrame(Seat seat) {
  const auto panel = AddSprite(stage, "MIRELOT_M_RES/image/figth_ani/team_bg.png",
                               seat.Pick<Point>({457, 1080}, {183, -120}));
  panel->SetOpacity(0);
  panel->RunAction(
      Sequence(Together(FadeIn(Frames(9)), MoveBy(Frames(9), seat.Pick<Point>({0, -328}, {0, 390}))),
               Delay(Frames(71)),
               Together(MoveBy(Frames(9), seat.Way({692, 0})), ScaleTo(Frames(9), 1.2F, 1)), RemoveSelf()));

  constexpr Colour lightBlue{102, 204, 255}, red = Theme::brightRed;
  const auto count =
      AddCentred(stage,
                 FightUtils::CreateTextLayer("MIRELOT_M_RES/image/figth_ani/text_bg.png",
                                             TextWith("fight_team_count", SideOf(seat).team.count),
                                             seat.Pick(lightBlue, red)),
                 seat.Pick<Point>({457, 622}, {183, 140}));
  count->SetOpacity(0);
  // Two actions run side by side on the count: this fade, and the wait and exit below, whose 80
  // frames include the fade's 9. That equals the ground's 9 + 71, so both leave together.
  count->RunAction(FadeIn(Frames(9)));
  count->RunAction(Sequence(Delay(Frames(80)), MoveBy(Frames(9), seat.Way({683, 0})), RemoveSelf()));
}

// At most six heads are shown, in columns of two. The leader must stand at index 0 of the line,
// since CreateRole shows the leader already and the loop starts at 1.
void FightIntro::ShowFollowers(Seat seat) {
  constexpr std::size_t most = 6;
  constexpr float columnWidth = 98, rowHeight = 96;
  const FightSide& side = SideOf(seat);
  const std::vector<Fighter> fighters = LineUp(side);
  for (std::size_t k = 1; k <= std::min(fighters.size() - 1, most); ++k) {  // all but the leader
    const auto head = std::make_shared<FightUtils::SmallHead>(side, fighters[k]);
    // SmallHead sets no quality for a partner, so the frame is chosen here by her level.
    if (fighters[k].kind == Fighter::Kind::Partner)
      head->SetQuality(YRUtils::GetQualityByVipLevel(side.vip_wife_level));
    // With k = 1, 2, 3 the places (column, row) are (0, 0), (0, 1), (1, 0). Further columns lie to
    // the right for the upper seat and to the left for the lower.
    const auto column = static_cast<float>((k - 1) / 2), row = static_cast<float>((k - 1) % 2);
    AddCentred(stage, head,
               seat.Pick<Point>({736, 786}, {-158, 168}) +
                   Point{seat.Pick(column, -column) * columnWidth, row * rowHeight});
    head->SetScale(0.22F, 1);
    head->SetSkew({0, seat.Pick(55.F, -55.F)});
    // A plain pointer is enough, as the head itself runs this action; a shared one would make the
    // head's own action hold the head.
    const auto flash = [picture = head.get()] { picture->Flash(); };
    // Each head sets out 2 frames after the one before, so the sixth starts 10 frames behind the
    // first. All then take the same 76 frames and leave in the same order.
    head->RunAction(Sequence(Delay(Frames(2 * static_cast<double>(k - 1))),
                             Together(MoveBy(Frames(6), seat.Pick<Point>({-361, -75}, {422, 52})),
                                      ScaleTo(Frames(6), 1), SkewTo(Frames(6), {0, 0})),
                             MoveBy(Frames(8), seat.Pick<Point>({-12, 0}, {16, 0})), Delay(Frames(33)), flash,
                             Delay(Frames(2)), flash, Delay(Frames(2)), flash, Delay(Frames(14)),
                             Together(MoveBy(Frames(11), seat.Way({680, 0})), ScaleTo(Frames(11), 0.29F, 1),
                                      SkewTo(Frames(11), {0, -45})),
                             RemoveSelf()));
  }
}

// The ground shrinks from a wide stretched shape to its true size and is gone after 4 + 58 + 6 =
// 68 frames.
void FightIntro::ShowVs() {
  const auto ground = AddSprite(stage, "MIRELOT_M_RES/image/figth_ani/vs_bg.png", FightStage::middle);
  ground->SetScale(4.08F, 1.81F);
  ground->SetOpacity(0);
  ground->RunAction(Sequence(Together(FadeIn(Frames(4)), ScaleTo(Frames(4), 1)), Delay(Frames(58)),
                             FadeOut(Frames(6)), RemoveSelf()));
}

// The letters slam down from 2.5 to 1 with a slight rebound. The light flares after 4 frames and
// the sound comes after 10, when they have settled; then they grow past the screen and fade, 43
// frames in all.
void FightIntro::AddVs() {
  const auto letters = AddSprite(stage, "MIRELOT_M_RES/image/figth_ani/VS.png", FightStage::middle);
  letters->SetScale(2.5F);
  letters->SetOpacity(0);
  letters->RunAction(Sequence(
      Together(FadeIn(Frames(3)), ScaleTo(Frames(3), 1.75F)), ScaleTo(Frames(1), 1.375F),
      [sprite = letters.get()] { FightUtils::AddWhiteLight(*sprite, 255, 1.35F, Frames(6)); },
      ScaleTo(Frames(1), 1), ScaleTo(Frames(2), 1.06F), ScaleTo(Frames(3), 1),
      [] { YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_021_Light); }, Delay(Frames(21)),
      ScaleTo(Frames(5), 2.31F), Together(ScaleTo(Frames(7), 6.92F), FadeOut(Frames(7))), RemoveSelf()));
}

// The upper plate goes from x 457 to 177, waits 41 frames and leaves to the left; the lower goes
// from 183 to 463 and leaves to the right.
void FightIntro::ShowPlayerName(Seat seat) {
  const auto plate =
      AddCentred(stage,
                 FightUtils::CreateTextLayer(seat.Pick("MIRELOT_M_RES/image/figth_ani/frame_atk_name.png",
                                                       "MIRELOT_M_RES/image/figth_ani/frame_dfs_name.png"),
                                             SideOf(seat).name, {}, seat.Pick(0.5F, 0.43F)),
                 seat.Pick<Point>({457, 566}, {183, 420}));
  plate->SetOpacity(0);
  plate->RunAction(Sequence(Together(FadeIn(Frames(5)), MoveBy(Frames(5), seat.Way({-280, 0}))),
                            Delay(Frames(41)), MoveBy(Frames(6), seat.Way({-534, 0})), RemoveSelf()));
}
