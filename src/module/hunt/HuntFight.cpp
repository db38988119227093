/*
 * Works out the health to show for both fighters and dresses a view with their pictures. The
 * loser's percentage is given, the winner's follows from the two strengths, and the kind of
 * monster decides who carries which sign.
 */
#include "module/hunt/HuntFight.h"

#include <algorithm>

#include "data/cache/YRPrinceInfoCacheModel.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/PrinceFigure.h"

HuntFight::Percents HuntFight::GetLeft(int loser) const {
  const std::int64_t winnerHas = IsWon() ? strength : GetMonsterStrength(),
                     loserHas = IsWon() ? GetMonsterStrength() : strength;
  // The winner pays for what the loser has lost, scaled by their strengths: with 300 against 100
  // and the loser at 40, (30000 - 60 * 100) / 300 leaves 80. A winner without strength gets 0
  // instead of a division by zero.
  const std::int64_t left = winnerHas > 0 ? (winnerHas * 100 - (100 - loser) * loserHas) / winnerHas : 0;
  // A loser stronger than the winner would push this below 0.
  const int winner = static_cast<int>(std::clamp<std::int64_t>(left, 0, 100));
  return IsWon() ? Percents{winner, loser} : Percents{loser, winner};
}

void ShowFighters(CZAVNode& view, std::int64_t prince, const HuntFight& fight) {
  const auto& princes = YRCacheManager::GetPrinceInfoCacheModel();
  const int sex = princes.GetPrinceSexById(prince).value_or(0);
  const auto figure = PartOf(view, "datagrid_practice_show");
  YRUIUtils::UpdateCardDataGrid_SetPracticeShow(*figure, princes.GetPrinceClothDataById(prince), sex);
  for (const char* layer : {"sprite_show", "sprite_place_1_1", "sprite_place_1_2", "sprite_place_2",
                            "sprite_place_3", "sprite_place_4"})
    PartOf<CZAVSprite>(*figure, layer)->SetFlipX(sex == 1);  // what hangs on him stays on its side

  if (fight.monster.mid != 0)
    PartOf<CZAVSprite>(view, "spt_monster")
        ->SetSpriteFilePathRelative(YRUtils::GetMonsterFashionPicUrl(fight.monster.mid));
  const bool isPrinceAttacking = !fight.IsAttackedByMonster();
  const auto show = [&view](std::string_view sign, bool attacks) {
    PartOf<CZAVSprite>(view, sign)
        ->SetSpriteNameUsingBatch(attacks ? "icon_aggressivity.png" : "icon_defend.png");
  };
  show("spt_prince_sign", isPrinceAttacking);
  show("spt_monster_sign", !isPrinceAttacking);
}
