/*
 * Fills two screens about official ranks: a list of every row in the official_rank model and a
 * panel with the player's own rank and salary. Both read the player's rank from the cached role
 * info whenever they draw and build title and palace pictures with the same two helpers. On the
 * panel, a click sends the salary request with the rank of that moment, and the reply first marks
 * the salary as received in the cache and then plays the award.
 */
#include "data/config/Levels.h"
#include "module/palace/PromotionHub.h"
#include "module/tribute/Doors.h"
#include "protocol/requests/OfficialRanks.h"
#include "util/Screen.h"
#include "util/screens/Badges.h"
#include "util/things/Awards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/rows/PlayerOf.h"

namespace {

// Show compares with >=, so rank 3 itself already enables the tribute button and rank 2 does not.
constexpr int firstRankWithTribute = 3;

std::string TitlePicture(int rank) { return fmt::format("title_rank_{}.png", rank); }
std::string PalaceNamePicture(int rank) {
  return fmt::format("MIRELOT_M_RES/image/palace_name/{}.png", rank);
}

/// What a rank brings beside its salary: up to three rights, and a feature with a picture of its own or the
/// common one.
struct Rights {
  // Own puts the rank into the picture's file name, Common puts 0 there, and None hides the
  // sprite.
  enum class Feature : std::uint8_t { None, Own, Common };
  int count = 0;
  Feature feature = Feature::None;
};
// The index is the rank itself, so the order must follow the ranks and the first entry must stay
// for rank 0. A count above 3 would find no sprite, since FillCell goes through three of them.
constexpr Rights rightsByRank[]{{},  // no rank
                                {1},
                                {1, Rights::Feature::Own},
                                {1, Rights::Feature::Own},
                                {1, Rights::Feature::Common},
                                {},
                                {0, Rights::Feature::Common},
                                {1},
                                {1},
                                {},
                                {0, Rights::Feature::Common},
                                {1},
                                {1},
                                {3},
                                {0, Rights::Feature::Common},
                                {},
                                {1, Rights::Feature::Common},
                                {},
                                {1, Rights::Feature::Common},
                                {1, Rights::Feature::Common}};

// Rank 0, a negative rank or one beyond the table gives empty Rights, so a rank added to the data
// alone shows no rights instead of reading past the end.
Rights RightsOf(int rank) {
  return rank > 0 && rank < static_cast<int>(std::size(rightsByRank)) ? rightsByRank[rank] : Rights{};
}

}  // namespace

/// All official ranks, from the lowest one on.
class YRPromotionRankVerLogic final : public RowList<const OfficialRankRow*> {
  using RankPtr = const OfficialRankRow*;

  std::vector<RankPtr> Rows() override {
    std::vector<RankPtr> rows;
    // The loop takes references because the rows keep addresses: a copy here would leave pointers
    // to a dead loop variable.
    for (const OfficialRankRow& row : ModelManager::GetJsonModel(YRDefine::JSON::official_rank))
      rows.push_back(&row);
    return rows;
  }

  void FillCell(CZAVDataGrid& cell, const RankPtr& row) override {
    const auto show = [&](std::string_view sprite, const std::string& picture) {
      PartOf<CZAVSprite>(cell, sprite)->SetSpriteFilePathRelative(picture);
    };
    show("spt_title", TitlePicture(row->rank));
    show("spt_palace", PalaceNamePicture(row->rank));
    show("spt_rank", YRUtils::GetRankPicUrl(row->rank));
    SetText(cell, "lbl_salary", row->vc);
    // Passing the comparison itself selects the row of the player's rank and clears the mark on
    // the others.
    PartOf<CZAVBtn>(cell, "btn_bg")->Select(row->rank == YRCacheManager::GetRoleInfoModel().GetOfficerRank());

    const Rights rights = RightsOf(row->rank);
    PartOf(cell, "node_rights")->SetVisible(rights.count > 0);
    // The sprites count from 1 and their pictures carry rank and number: rank 13 with three rights
    // shows spt_new_right_13_1.png to spt_new_right_13_3.png. A hidden sprite gets no picture.
    for (int i = 1; i <= 3; ++i) {
      const std::string name = fmt::format("spt_right_{}", i);
      PartOf(cell, name)->SetVisible(i <= rights.count);
      if (i <= rights.count)
        show(name, fmt::format("MIRELOT_M_RES/image/misc_new/title/spt_new_right_{}_{}.png", row->rank, i));
    }
    PartOf(cell, "spt_function")->SetVisible(rights.feature != Rights::Feature::None);
    // Rank 2 has Own and shows promotion_fun_2.png, while rank 4 has Common and shows
    // promotion_fun_0.png.
    if (rights.feature != Rights::Feature::None)
      show("spt_function", fmt::format("MIRELOT_M_RES/image/misc_new/title/promotion_fun_{}.png",
                                       rights.feature == Rights::Feature::Own ? row->rank : 0));
  }

  void OnFirstPageShown() override {
    RowList::OnFirstPageShown();
    // Ranks count from 1 and rows from 0, so rank 5 moves to index 4. Without the max, rank 0
    // would ask for index -1. This relies on the rows standing in order of rank without gaps.
    MoveToItemAtIndex(std::max(YRCacheManager::GetRoleInfoModel().GetOfficerRank(), 1) - 1);
  }
};
REGISTER_LOGIC(YRPromotionRankVerLogic);

/// What the player is at court, and the salary that she draws once a day.
class YRPromotionRankLogic final : public ZAVUILogicExtend {
  Child<CZAVNode> card{*this, "node_role_info"}, standing{*this, "node_rank_container"},
      noRank{*this, "lbl_no_rank"};
  Child<CZAVSprite> title{*this, "spt_rank"}, palace{*this, "spt_palace"};
  Child<CZAVLabel> salary{*this, "lbl_vc"};
  Child<CZAVBtn> receive{*this, "btn_receive"}, tribute{*this, "btn_daily_task"};

  static const YRRoleCacheModel& Role() { return YRCacheManager::GetRoleInfoModel(); }
  static const OfficialRankRow& Rank() {
    return ModelManager::GetJsonModel(YRDefine::JSON::official_rank)[Role().GetOfficerRank()];
  }

  void RegisterCallback() override {
    OnClick("btn_receive", [this] { Ask(YRBridge::SendSalary_1208, Role().GetOfficerRank()); });
    OnClick("btn_daily_task", [] { YRUtils::OpenFromMainScene(YRDefine::UIView::UIPalaceTribute); });
    OnReply(YRBridge::SendSalary_1208, &YRPromotionRankLogic::OnSalary);
    Follow(&YRPromotionRankLogic::Show);
  }

  // Sets each visibility and button state for both outcomes, so it can run again after any change
  // of rank or salary.
  void Show() {
    const YRRoleCacheModel& role = Role();
    const int rank = role.GetOfficerRank();
    const bool hasRank = rank > 0;
    YRUIUtils::ShowPlayer(*card, YRUIUtils::OwnPlayer());
    standing->SetVisible(hasRank);
    noRank->SetVisible(!hasRank);
    // Without a rank the container of both pictures is hidden, so they are left alone and no
    // picture for rank 0 is asked for.
    if (hasRank) {
      title->SetSpriteNameUsingBatch(TitlePicture(rank));
      palace->SetSpriteFilePathRelative(PalaceNamePicture(rank));
    }
    salary->SetString(std::to_string(Rank().vc));
    receive->Enable(hasRank && !role.IsReceivedSalary());
    tribute->Enable(rank >= firstRankWithTribute);
  }

  // The amount comes from the rank's row in the local data, not from the reply: a vc of 500 is
  // played as "A_500".
  void OnSalary() {
    YRCacheManager::GetRoleInfoModel().UpdateReceivedSalaryStatus(1);
    YRUtils::PlayAcquireAwardHandler(GetRootLogic(), fmt::format("A_{}", Rank().vc));
  }
};
REGISTER_LOGIC(YRPromotionRankLogic);
