/*
 * Shows who has done the most damage to the world boss, players on one tab and families on the
 * other. One list template serves both: whether a row has a family name decides at compile time
 * what its cell shows. The rows come from the boss cache model, and the screen around the lists
 * adds the player's own line, which changes with the tab.
 */
#include "data/cache/YRBossCacheModel.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "module/boss/BossRanks.h"
#include "module/boss/BossScreen.h"
#include "protocol/requests/Family.h"
#include "util/Screen.h"
#include "util/things/FamilyCards.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/rows/RankPlace.h"

namespace {

const YRBossCacheModel& Ranks() { return YRCacheManager::GetBossBattleCacheModel(); }

}  // namespace

/// The players, or the families, by the damage that they have done to the world boss.
template <class Rank>
class BossHurtList : public RowList<Rank> {
 protected:
  // Families too are keyed by the player whose card the row shows; the family's id serves only for
  // the query.
  RowKey KeyOf(const Rank& row) const override { return row.role_id; }
  void FillCell(CZAVDataGrid& cell, const Rank& row) override {
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), {.name = row.role_name,
                                                                 .headInfo = row.role_hand_info,
                                                                 .gender = row.role_sex,
                                                                 .roleId = row.role_id,
                                                                 .vipLevel = row.role_vip_level,
                                                                 .campId = row.role_camp,
                                                                 .level = row.role_level});
    ShowPlace(cell, row.hurt_rank);
    // Known when the template is compiled. A family_name added to the personal rank would turn its
    // rows into family rows.
    constexpr bool isFamily = requires { row.family_name; };
    PartOf(cell, "node_hurt_num1")->SetVisible(!isFamily);
    PartOf(cell, "node_hurt_num2")->SetVisible(isFamily);
    PartOf(cell, "btn_new_look")->SetVisibleAndRespondTouchRecur(isFamily);
    // The branch not taken is never instantiated, so each may name fields that the other kind of
    // row lacks.
    if constexpr (isFamily) {
      SetText(cell, "label_family_name", row.family_name);
      SetText(cell, "label_hurt_num2", row.family_hurt);
    } else {
      SetText(cell, "label_hurt_num1", row.role_hurt);
    }
  }

 private:
  // Places up to 20 have a picture, those after it a number: 20 shows boss_num_20.png, 21 the
  // figure 21. Places are expected to start at 1.
  static void ShowPlace(CZAVNode& cell, int place) {
    constexpr int medals = 20;
    const bool hasMedal = place <= medals;
    const auto medal = PartOf<CZAVSprite>(cell, "sprite_num");
    medal->SetVisible(hasMedal);
    if (hasMedal)
      medal->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/boss/boss_num_{}.png", place));
    YRUIUtils::ShowRankPlace(cell, place);
    // Set after ShowRankPlace, so that this line decides whether the number is seen.
    PartOf(cell, "atlas_label_rank_nums")->SetVisible(!hasMedal);
  }
};

class YRBossHurtPersonalListLogic final : public BossHurtList<BossPersonalRank> {
  std::vector<BossPersonalRank> Rows() override { return Ranks().GetPersonalInfoTable(); }
};
REGISTER_LOGIC(YRBossHurtPersonalListLogic);

class YRBossHurtFamilyListLogic final : public BossHurtList<BossFamilyRank> {
  void RegisterCallback() override {
    OnRowClick("btn_new_look", &YRBossHurtFamilyListLogic::OnLookClicked);
    OnReply(YRBridge::SendFamilyQuery_1362, [this](const YRBridge::FamilyCard_1362& family) {
      // The reply may come after the player has left this list; the card is then not opened.
      if (IsShown()) YRUtils::OpenFamilyCard(family, GetRootLogic());
    });
  }
  std::vector<BossFamilyRank> Rows() override { return Ranks().GetFamilyInfoTable(); }
  void OnLookClicked(const BossFamilyRank& row) { Ask(YRBridge::SendFamilyQuery_1362, row.family_id); }
};
REGISTER_LOGIC(YRBossHurtFamilyListLogic);

/// The screen around them, with what the player or her family has done.
class YRBossHurtLogic final : public ZAVMultiplexLogicExtend {
  BottomBarHere bar{*this};
  // Anything below 1 becomes boss 1. It is declared before the ranks, which are built with it.
  const int bossId = std::max(YRUtils::Given(*this, Param::BossId), 1);
  BossRanks ranks{*this, bossId};
  Child<CZAVLabel> own{*this, "label_family_name"}, caption{*this, "label_1"}, place{*this, "label_rank"};

  void RegisterCallback() override { Follow(&YRBossHurtLogic::ShowOwn); }
  void OnPageChanged(int /*before*/, int /*tab*/) override { ShowOwn(); }

  void ShowOwn() {
    // Page 1 is the families' list; any other counts as the players'.
    const bool isFamily = GetCurPageIndex() == 1;
    caption->SetString(XMLManager::GetString(isFamily ? "boss_rank_4" : "boss_rank_3"));
    const YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();
    const int damage = Ranks().GetMyHurtNum();
    // A family is shown by its name, a player by her damage. League id 0 means no family, and
    // damage 0 none yet; both give an empty text, which OrWords replaces.
    own->SetString(isFamily ? OrWords(family.GetLeagueId() != 0 ? family.GetLeagueName() : "", "boss_rank_1")
                            : OrWords(damage > 0 ? std::to_string(damage) : "", "boss_mian_3"));
    const int rank = isFamily ? Ranks().GetRoleFamilyRank() : Ranks().GetRoleHurtRank();
    place->SetString(OrWords(rank > 0 ? std::to_string(rank) : "", "boss_rank_2"));
  }
  static std::string OrWords(const std::string& value, std::string_view words) {
    return value.empty() ? std::string(XMLManager::GetString(words)) : value;
  }
};
REGISTER_LOGIC(YRBossHurtLogic);
