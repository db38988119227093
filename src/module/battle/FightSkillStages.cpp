/*
 * Plays the skills of the fighter on the field as scripts that wait for each other. ShowSkills
 * runs the combination skills, then the title skill, then the gain and the loss, and returns to
 * StartFight when the last wait is over. All of them work on side.card and side.plate, so
 * ShowRoleCardAndBaseValue must have run for this fighter. Only the display changes here: the
 * value that decides the duel is already in side.value.
 */
#include <fmt/format.h>

#include <cstdlib>

#include "common/Fields.h"
#include "common/YRMusicManager.h"
#include "data/config/Cards.h"
#include "define/Sounds.h"
#include "engine/actions/Actions.h"
#include "engine/nodes/AddNode.h"
#include "module/battle/FightLights.h"
#include "module/battle/YRFightManager.h"

/// How the value of a card that has come onto the field is made: by its combination skills, its own skills
/// and those of the other side. The plate counts from each sum to the next, and ends at the report's value.
namespace {

// Absent skills count as 0, which the callers take as nothing to show.
std::int64_t ValueOf(const std::optional<FightSkills>& skills) { return skills ? skills->value : 0; }

}  // namespace

Script YRFightManager::ShowSkills(Side& side) {
  // Null for a leader and a partner, who get only their title.
  const FightCard* const card = side.OnField().card;
  if (card) co_await ShowComboSkills(side);
  co_await ShowRebornSkill(side);
  if (!card) co_return;

  // Starts where ShowComboSkills has left the plate. With a base of 1000, a combination gain of
  // 200 and an own gain of 150, the plate now counts from 1200 to 1350.
  std::int64_t value = card->base_value + ValueOf(card->combo);
  if (const std::int64_t gain = ValueOf(card->own); gain != 0) {
    FightUtils::ShowPlusEffect(*side.card);
    ShowPlusOrMinusValue(side, gain);
    side.plate->Count(value, value + gain);
    value += gain;
    co_await Delay(Frames(28));
  }
  // The loss is stored as a positive number and shown with a minus. The plate ends at card->value,
  // the number that LineUp has also handed on for the duel.
  if (const std::int64_t loss = ValueOf(card->opposing); loss != 0) {
    FightUtils::ShowMinusEffect(*side.card);
    ShowPlusOrMinusValue(side, -loss);
    side.plate->Count(value, card->value);
    co_await Delay(Frames(35));
  }
}

Script YRFightManager::ShowComboSkills(Side& side) {
  const FightCard& card = *side.OnField().card;
  const int count = card.combo ? static_cast<int>(card.combo->ids.size()) : 0;
  for (int i = 0; i < count; ++i) {
    const std::string& id = card.combo->ids[static_cast<std::size_t>(i)];
    // Each plate lies 54 below the one before: the attacker's third starts at a height of 806 -
    // 108 = 698.
    const auto plate = AddCentred(
        stage, FightUtils::CreateComboSkillNodeBySkillId(static_cast<int>(YRUtils::ToNumber(id)), side.seat),
        side.seat.Pick<Point>({782, 806}, {-119, 366}) - Point{0, 54 * static_cast<float>(i)});
    // Kept, since the plates stay beside the card until LeaveField sends them off.
    side.comboSkills.push_back(plate);
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_022_Skill);
    // They make a bow on the attacker's side and steps on the other.
    const int way = side.seat.Pick(-280 - 48 * (2 - std::abs(2 - i)), i % 2 == 0 ? 259 : 327);
    plate->RunAction(Sequence(
        MoveBy(Frames(4), {static_cast<float>(way), 0}), Delay(Frames(2)),
        [node = plate.get()] { FightUtils::EffectiveComboSkillNode(*node); }, ScaleTo(Frames(3), 1.25F),
        ScaleTo(Frames(4), 1)));
    // Shorter than the 13 frames of a plate's own motion, so the plates overlap.
    co_await Delay(Frames(6));
  }
  co_await Delay(Frames(8));
  const std::int64_t gain = ValueOf(card.combo);
  // Also reached by a card without combination skills, which thus still waits 26 frames in all.
  if (gain == 0) {
    co_await Delay(Frames(18));
    co_return;
  }
  side.card->RunAction(Sequence(ScaleTo(Frames(3), 1.27F), ScaleTo(Frames(3), 1)));
  effects.ShowSwfEffect(FightEffects::ComboSkill, side.card->GetPosition());
  FightUtils::CreateComboSkillWhiteLightEffect(*side.card);
  co_await Delay(Frames(6));
  ShowPlusOrMinusValue(side, gain);
  side.plate->Count(card.base_value, card.base_value + gain);
  co_await Delay(Frames(28));
}

Script YRFightManager::ShowRebornSkill(Side& side) {
  const CardSkillRow* const skill =
      ModelManager::GetJsonModel(YRDefine::JSON::card_skill).Find(side.OnField().skill);
  // Without a row in the table there is no title, only a short pause.
  if (!skill) {
    co_await Delay(Frames(5));
    co_return;
  }
  const auto title =
      AddSprite(stage, fmt::format("MIRELOT_M_RES/image/figth_ani/reborn_skill_{}.png", skill->type),
                side.card->GetPosition(), FightStage::titleOrder);
  title->SetScale(3.75F);
  // The title takes 21 frames and then removes itself. The two waits below, 10 and 11 frames, add
  // up to the same, so the script ends with it.
  title->RunAction(Sequence(
      Together(ScaleTo(Frames(8), 1.65F), RotateBy(Frames(8), 360)), Delay(Frames(4)),
      [sprite = title.get()] { FightUtils::AddRebornSkillTitleWhiteLightPng(*sprite); }, Delay(Frames(1)),
      ScaleTo(Frames(3), 1.5F), FadeOut(Frames(5)), RemoveSelf()));
  co_await Delay(Frames(10));
  constexpr int otherSide = 2;
  effects.ShowSwfEffect(skill->target == otherSide ? FightEffects::SkillDown : FightEffects::SkillUp,
                        side.card->GetPosition());
  YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_023_Skill2);
  co_await Delay(Frames(11));
}

// Takes a signed value: 200 is written as "+200" and -80 as "-80". The number is gone after 17
// frames, so nobody has to keep it.
void YRFightManager::ShowPlusOrMinusValue(const Side& side, std::int64_t value) {
  YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_023_Skill2);
  const auto number = AddCentred(stage, FightUtils::CreateAtlasLabel(fmt::format("{:+}", value), side.seat),
                                 side.seat.Pick<Point>({190, 492}, {510, 492}), FightStage::numberOrder);
  number->SetScale(2.6F);
  number->RunAction(Sequence(ScaleTo(Frames(4), 1), ScaleTo(Frames(3), 1.16F), ScaleTo(Frames(3), 1),
                             FadeOut(Frames(7)), RemoveSelf()));
}
