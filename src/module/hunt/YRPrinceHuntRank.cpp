/*
 * Shows the ranking of the hunters and, on request, one of them with his parents. The list asks
 * the server for the ranking, fills its rows from the reply and writes the player's own place into
 * the window around it. A click on a row's button passes that prince's ID to the detail view under
 * a parameter key of its own. The detail view queries the prince by this ID and fills itself when
 * the reply comes.
 */
#include "module/hunt/PrinceHunt.h"
#include "module/hunt/Views.h"
#include "protocol/requests/Hunt.h"
#include "util/Screen.h"
#include "util/ui/cards/PrinceFigure.h"
#include "util/ui/rows/PlayerOf.h"
#include "util/ui/rows/RankPlace.h"

namespace YRDefine::Param {
/// The one whom the player looks at.
inline constexpr ::ParamKey<std::int64_t> prince_hunt_ranked{"prince_hunt_ranked"};
}  // namespace YRDefine::Param

struct RankedPrince {
  std::int32_t prince_rank = 0;
  std::int64_t princeID = 0;
  std::string princeName;
  std::uint8_t princeGender = 0;  // 0 girl
  std::int16_t princeLv = 0, prince_kill_num = 0;
};

/// The best hunters among the princes of the court.
class YRPrinceHuntRankVerList final : public PagedList<RankedPrince> {
  struct HuntRanking_1670 {
    std::int32_t my_rank = 0;
    std::int16_t my_kill_num = 0;
    Counted<std::int32_t, RankedPrince> princes;
  };

  void RegisterCallback() override {
    OnRowClick("btn_look", &YRPrinceHuntRankVerList::OnLook);
    // The member pointer tells the list where its rows are in the reply. The callback gets the
    // whole reply, since the player's own place and kills stand outside the rows.
    PagesFrom<HuntRanking_1670>(YRBridge::SendHuntRanking_1670, &HuntRanking_1670::princes,
                                [this](const HuntRanking_1670& ranking) { ShowOwnPlace(ranking); });
  }
  // The request has no argument for a page, so the number goes unused.
  void AskPage(int /*page*/) override { Ask(YRBridge::SendHuntRanking_1670); }

  void ShowOwnPlace(const HuntRanking_1670& ranking) {
    // These labels belong to the window that holds the list, not to the list. The cast checks
    // nothing, so the list must stay under a root logic of this type.
    CZAVNode& window = *static_cast<ZAVUILogicExtend*>(GetRootLogic())->GetView();
    SetText(window, "lbl_kills", ranking.my_kill_num);
    SetText(window, "lbl_place", YRUIUtils::PlaceInWords(ranking.my_rank));
  }

  // The ID and not the rank is the key, so a prince keeps his key when his place changes.
  RowKey KeyOf(const RankedPrince& prince) const override { return prince.princeID; }
  void FillCell(CZAVDataGrid& cell, const RankedPrince& prince) override {
    YRUIUtils::ShowRankPlace(cell, prince.prince_rank);
    // The name is left empty because the row has a label for it. Any gender other than 0 is passed
    // on as 1.
    YRUIUtils::ShowPrince(*PartOf(cell, "datagrid_card_small"),
                          {"", prince.princeGender == 0 ? 0 : 1, prince.princeLv});
    SetText(cell, "lbl_name", prince.princeName);
    SetText(cell, "lbl_kills", prince.prince_kill_num);
  }

  void OnLook(const RankedPrince& prince) {
    YRUtils::OpenOver(*this, UIView::UIPrinceScanPrinceInfo, Param::prince_hunt_ranked(prince.princeID));
  }
};
REGISTER_LOGIC(YRPrinceHuntRankVerList);

// Only the frame of the ranking: the rows and the player's own place are filled in by
// YRPrinceHuntRankVerList.
struct YRPrinceHuntRank final : ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
};
REGISTER_LOGIC(YRPrinceHuntRank);

/// One of them, with his parents.
class YRPrinceHuntScanPrinceInfo final : public ZAVUILogicExtend {
  struct Parent {
    std::int32_t role_id = 0;
    std::uint8_t gender = 0;
    std::string name, head;
    std::uint8_t vip = 0;
    std::int16_t lv = 0;
    std::uint8_t camp_id = 0;
    std::int32_t Attack_Ceil = 0, Attack_Floor = 0;
  };
  struct Hunter_1671 {
    std::string princeName;
    std::uint8_t princeGender = 0;  // 0 girl
    std::int16_t princeLv = 0;
    std::int32_t prince_attack_ceil = 0, prince_attack_floor = 0;
    std::int32_t prince_defence_ceil = 0, prince_defence_floor = 0;
    std::int16_t prince_kill_num = 0;
    Counted<std::uint8_t, Parent> parents;  // two at most
  };
  HiddenTaskIcon taskIcon{*this};
  const std::int64_t prince = YRUtils::Given(*this, Param::prince_hunt_ranked);
  std::optional<int> kills;
  // Must stay below prince and kills, because members are initialised in the order of their
  // declaration and this one takes both.
  Need hunter{*this, kills, YRBridge::SendHunterQuery_1671, prince};

  void RegisterCallback() override {
    OnReply(YRBridge::SendHunterQuery_1671, &YRPrinceHuntScanPrinceInfo::Show);
  }

  void Show(const Hunter_1671& info) {
    kills = info.prince_kill_num;
    CZAVNode& view = *GetView();
    YRUIUtils::ShowPrince(*FindNode("datagrid_prince"),
                          {info.princeName, info.princeGender == 0 ? 0 : 1, info.princeLv});
    SetText(view, "lbl_kills", *kills);
    // The reply names the upper bound first, but the label starts with the lower one: a floor of
    // 80 and a ceiling of 120 read "80-120".
    SetText(view, "lbl_attack", fmt::format("{}-{}", info.prince_attack_floor, info.prince_attack_ceil));
    SetText(view, "lbl_defence", fmt::format("{}-{}", info.prince_defence_floor, info.prince_defence_ceil));
    SetText(view, "lbl_parents",
            info.princeName + std::string(XMLManager::GetString("prince_hunt_parent_info")));

    // With no parents both nodes are hidden. A single parent takes the father's node, whatever the
    // gender, and has the tag changed to fit. With two, the first goes to the father's node and
    // the second to the mother's, and the tags stay as they are.
    const bool isAlone = info.parents.size() == 1;
    ShowParent("node_father", info.parents.empty() ? nullptr : &info.parents[0], isAlone);
    ShowParent("node_mother", info.parents.size() < 2 ? nullptr : &info.parents[1], false);
  }

  /// A lone parent may be either of them.
  void ShowParent(std::string_view name, const Parent* parent, bool isAlone) {
    const auto node = FindNode(name);
    node->SetVisible(parent != nullptr);
    if (!parent) return;
    YRUIUtils::ShowPlayer(*PartOf(*node, "datagrid_card_small"), PlayerOf(*parent));
    SetText(*node, "lbl_attack", fmt::format("{}-{}", parent->Attack_Floor, parent->Attack_Ceil));
    // Gender 0 gets the mother's tag, any other the father's. Without this a lone mother would
    // appear under the tag of the node she borrows.
    if (isAlone)
      PartOf<CZAVSprite>(*node, "spt_tag")
          ->SetSpriteFilePathRelative(parent->gender == 0
                                          ? "MIRELOT_M_RES/image/misc_new/spt/spt_prince_mother.png"
                                          : "MIRELOT_M_RES/image/misc_new/spt/spt_prince_father.png");
  }
};
REGISTER_LOGIC(YRPrinceHuntScanPrinceInfo);
