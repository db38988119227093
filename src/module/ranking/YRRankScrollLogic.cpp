/*
 * Serves all ten leaderboard lists with one class, which finds its board type by the name it was
 * registered under. AskPage requests the board, OnRanking stores the reply in the cached rank
 * model, and LoadData cuts the wanted page from there, shows it and tells the root screen. Turning
 * a page reads the cache again without a new request. FillCell chooses a Fill overload by the kind
 * of entry in the row, and some overloads then look at the board type.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRRankCacheModel.h"
#include "data/config/Effects.h"
#include "data/config/Family.h"
#include "data/config/Marriage.h"
#include "data/config/Titles.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/ranking/Boards.h"
#include "module/servants/Doors.h"
#include "module/servants/ServantTrade.h"
#include "protocol/requests/Family.h"
#include "protocol/requests/Leaderboards.h"
#include "util/people/Ranks.h"
#include "util/Screen.h"
#include "util/things/FamilyCards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/CardFaceParts.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/Meters.h"
#include "util/ui/rows/PlayerOf.h"
#include "util/ui/rows/PlayerRows.h"
#include "util/ui/rows/RankPlace.h"

namespace {

struct RankRow {
  int place = 0;  // from 1
  RankEntry entry;
};

/// By whom a row is known: the player, the head of the family, the husband.
const std::string& NameOf(const RankEntry& entry) {
  // The choice is made at compile time for each kind of entry, so a new kind needs role_name or
  // husband_role_name to compile. The reference points into the entry and must not outlive it.
  return std::visit(
      [](const auto& one) -> const std::string& {
        if constexpr (requires { one.role_name; })
          return one.role_name;
        else
          return one.husband_role_name;
      },
      entry);
}

bool IsPlayer(std::string_view name) { return name == YRCacheManager::GetRoleInfoModel().GetRoleName(); }

void Write(CZAVNode& cell, std::string_view label, std::string_view text) { SetText(cell, label, text); }

}  // namespace

/// One leaderboard. Which one it is says the name by which its tab has made it. The whole board comes at once
/// and is then shown by the page.
class YRRankScrollLogic final : public PagedList<RankRow>, public BoardPages {
  const Board* board = nullptr;
  MarkedRow marked{*this, "btn_rect_bg"};
  int page = 0;

  void RegisterCallback() override {
    // The names registered at the end must match those in boards letter for letter, since the
    // other methods use board without a check.
    board = std::ranges::find(boards, GetClassName(), &Board::logic);
    OnRowClick("btn_right", &YRRankScrollLogic::OpenCard);
    OnRowClick("node_card_small", &YRRankScrollLogic::OpenCard);
    OnRowClick("node_card_small_league", &YRRankScrollLogic::OpenCard);
    OnRowClick("datagrid_card_small_husband", &YRRankScrollLogic::OpenCard);
    OnRowClick("datagrid_card_small_wife", &YRRankScrollLogic::OpenWifesCard);
    OnRowClick("btn_right_toScanSlave", &YRRankScrollLogic::OnLookAtServants);
    OnRowClick("btn_right_league", &YRRankScrollLogic::OnLookAtFamily);
    OnClick("btn_rect_bg_shadow", &YRRankScrollLogic::OnRowTapped);
    // Several lists of this class may hear the same reply, so only the one on show opens the card.
    OnReply(YRBridge::SendFamilyQuery_1362, [this](const YRBridge::FamilyCard_1362& family) {
      if (IsShown()) YRUtils::OpenFamilyCard(family, GetRootLogic());
    });
    OnMessage(YRBridge::SendQueryRankMessage_1321, &YRRankScrollLogic::OnRanking);
  }

  // Pages.

  int GetPage() const override { return page; }
  void TurnTo(int to) override {
    // Stored as it comes; LoadData brings it into range once the number of pages is known.
    page = to;
    marked.Forget();
    if (IsAwaiting()) return;  // it shows the page that is wanted then
    LoadData();
    MovePageToTop();
  }

  void AskPage(int /*all of them*/) override { Ask(YRBridge::SendQueryRankMessage_1321, board->type); }
  void OnRanking(ZAVByteArray& pack) {
    if (!IsAwaiting()) return;  // another list has asked
    const auto* reply = ReplyOf<YRBridge::RankInfoMessage_1321>(pack);
    if (!reply) return;
    // The reply names its board, and one for another type is dropped before it touches the model
    // or the rows.
    if (reply->type != board->type) return;
    YRRankCacheModel& model = YRCacheManager::GetRankCachemodel();
    // Both parts are stored before LoadData, which reads the rows from the model and, through
    // UpdateView, makes the root screen read the player's own place there.
    model.SetMyselfDataByType(board->type, reply->myself);
    model.SetDataByType(board->type, reply->playerlist);
    LoadData();
  }
  void LoadData() {
    const int pages = YRCacheManager::GetRankCachemodel().GetPageCountByType(board->type, rowsPerPage);
    // With 3 pages, a wanted page 5 becomes 2. With none, the inner max keeps the upper bound at
    // 0, because clamp needs a lower bound that is not above the upper one.
    page = std::clamp(page, 0, std::max(pages - 1, 0));
    std::vector<RankRow> rows;
    // Page 2 starts the count at 20, and the increment before use makes its first row place 21.
    int place = page * rowsPerPage;
    for (RankEntry& entry : YRCacheManager::GetRankCachemodel().GetDataByTypeAndPageIndex(
             board->type, static_cast<std::size_t>(page), rowsPerPage))
      rows.push_back({++place, std::move(entry)});
    // The base list knows a single page, number 0, whichever page of the board it holds. Paging
    // happens through the page field alone.
    SetKnownPages(1);
    ShowPage(0, std::move(rows));
    // This comes last, so that GetPage already returns the clamped page when the pager asks for
    // it.
    if (auto* screen = dynamic_cast<Leaderboards*>(GetRootLogic())) screen->UpdateView();
  }

  // Rows.

  RowKey KeyOf(const RankRow& row) const override { return NameOf(row.entry); }
  void FillCell(CZAVDataGrid& cell, const RankRow& row) override {
    YRUIUtils::ShowRankPlace(cell, row.place);
    marked.Show(cell);
    std::visit([&](const auto& entry) { Fill(cell, entry); }, row.entry);
  }

  // The field low changes its meaning with the board: the lower end of a range for attack or
  // defence, the renown on the rank board, the charm count on the charm board. A board of these
  // entries that is none of the charm, rank and defence boards shows the attack part.
  void Fill(CZAVNode& cell, const RankedPlayer& player) const {
    if (board->type == charmBoard) return FillCharm(cell, player);
    FillPlayer(cell, player);
    Write(cell, "lbl_guanxian",
          player.title_normal.empty()
              ? std::string(YRUtils::GetGuanXianByGuanPinLevel(player.offical_rank, player.role_gender))
              : YRUtils::GetGuanPinTitle(player.title_normal));
    const ValueRange range{static_cast<double>(player.low), static_cast<double>(player.high)};
    if (board->type == rankBoard)
      YRUIUtils::SetRenown(*ShowPart(cell, "datagrid_renown"), player.offical_rank, player.low);
    else
      YRUIUtils::SetDataLabelInAttrNode(
          *ShowPart(cell, board->type == defenceBoard ? "datagrid_defense_show" : "datagrid_attack_show"),
          range);
  }
  void Fill(CZAVNode& cell, const RankedFighter& fighter) const {
    FillPlayer(cell, fighter);
    Write(cell, "lbl_guanxian", "");  // this board doesn't tell the titles
    const NodePtr points = ShowPart(cell, "datagrid_gongdou_show");
    Write(*points, "lbl_tips",
          XMLManager::GetString(board->type == secondFightBoard ? "gondouTips_2" : "gondouTips_1"));
    Write(*points, "lbl_data", std::to_string(fighter.role_gongdou));
  }
  // Nothing here hides a part again. That works because the board type is fixed for a list, so its
  // rows of one kind want the same part.
  static NodePtr ShowPart(CZAVNode& cell, std::string_view name) {
    NodePtr part = PartOf(cell, name);
    part->SetVisible(true);
    return part;
  }
  // Shared by players and fighters: an entry needs role_name, role_gender and offical_rank, and
  // PlayerOf must accept it. The button is set both ways, so a cell that showed the player's own
  // row gets it back for somebody else.
  template <class Entry>
  static void FillPlayer(CZAVNode& cell, const Entry& entry) {
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), PlayerOf(entry));
    YRUIUtils::UpdateDataGrid_SetGender(cell, entry.role_gender);
    Write(cell, "lbl_guanpin", YRUtils::GetGuanPinNameByGuanPinLevel(entry.offical_rank));
    PartOf(cell, "btn_right")->SetVisible(!IsPlayer(entry.role_name));
  }

  static void FillCharm(CZAVNode& cell, const RankedPlayer& player) {
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), PlayerOf(player));
    YRUIUtils::UpdateDataGrid_SetGender(cell, player.role_gender);
    // Null if no level is found for this count; the text then says 0 and the badge is hidden.
    const auto* level = ModelManager::GetJsonModel(YRDefine::JSON::dic_flower).GetCharmLevel(player.low);
    Write(cell, "lbl_meili_level",
          fmt::format("{}{}", XMLManager::GetString("name_meili_level"), level ? level->d : 0));
    Write(cell, "lbl_meili_count",
          fmt::format("{}{}", XMLManager::GetString("name_meili_count"), player.low));
    const auto badge = PartOf<CZAVSprite>(cell, "sp_meili_logo");
    const YRUtils::CharmTag tag = YRUtils::GetMeiliTitleImageUrl(player.low, player.role_gender);
    badge->SetVisible(level);
    badge->SetSpriteFilePathRelative(tag.picture, tag.isBelowFirst);
    badge->SetScale(0.6F);
  }

  static void Fill(CZAVNode& cell, const RankedCouple& couple) {
    const auto [husband, wife] = CoupleOf(couple);
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small_husband"), husband);
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small_wife"), wife);
    const IntimacyProgress love =
        ModelManager::GetJsonModel(YRDefine::JSON::marriage_intimacy).GetProgressInfo(couple.intimate_val);
    PartOf<CZAVProgressBar>(cell, "progress_intimacy")->ChangeTo(love.GetPercent());
    Write(cell, "lbl_extent", love.name);
    // The effects are separated by commas, and only the first two have a label: of "a,b,c" the
    // last is not shown.
    const Fields effects{love.buff, ","};
    Write(cell, "lbl_addition1", YRUtils::ParseSkillBufferEffectToString(effects[0]));
    Write(cell, "lbl_addition2", YRUtils::ParseSkillBufferEffectToString(effects[1]));
  }

  static void Fill(CZAVNode& cell, const RankedFamily& family) {
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), PlayerOf(family));
    Write(cell, "lbl_league_name", fmt::format("{}(Lv{})", family.league_name, family.league_level));
    Write(cell, "lbl_league_leader", TextWith("league_info_1", family.role_name));
    // The member limit that the configuration gives for this family level, shown beside the
    // present number.
    const int room = ModelManager::GetJsonModel(YRDefine::JSON::league_level)[family.league_level].member;
    Write(cell, "lbl_member", TextWith("league_info_8", family.league_member, room));
  }

  static void Fill(CZAVNode& cell, const RankedServant& servant) {
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), PlayerOf(servant));
    Write(cell, "lbl_bodyValue", std::to_string(servant.body_value));
    Write(cell, "lbl_hostName",
          servant.employer_name.empty() ? XMLManager::GetString("s_0005")
                                        : std::string_view(servant.employer_name));
    // Hidden only on the player's own row. For somebody without servants it stays, and
    // OnLookAtServants answers the tap with a notice.
    PartOf(cell, "btn_right_toScanSlave")->SetVisible(!IsPlayer(servant.role_name));
  }

  // Taps.

  void OnRowTapped(CZAVNode& ground) {
    // The handler gets the tapped node and not the row, so the cell is found from the node;
    // without one the tap does nothing.
    if (CZAVDataGrid* cell = CZAVDataGrid::Around(ground)) marked.Mark(*cell);
  }

  void OpenCard(const RankRow& row) { OpenCardOf(NameOf(row.entry)); }
  // std::get throws for any other kind of entry, so the nodes wired to this handler,
  // OnLookAtFamily and OnLookAtServants may occur only in cells of the matching board.
  void OpenWifesCard(const RankRow& row) { OpenCardOf(std::get<RankedCouple>(row.entry).wife_role_name); }
  void OpenCardOf(std::string_view name) {
    // A tap on the player's own card does nothing.
    if (!IsPlayer(name)) YRUtils::OpenInteractLogic(name, GetRootLogic());
  }

  void OnLookAtFamily(const RankRow& row) {
    // The card opens later, in the reply handler set up in RegisterCallback.
    Ask(YRBridge::SendFamilyQuery_1362, std::get<RankedFamily>(row.entry).league_id);
  }

  void OnLookAtServants(const RankRow& row) {
    const auto& player = std::get<RankedServant>(row.entry);
    if (IsPlayer(player.role_name) || player.employee_number <= 0) return YRUtils::ShowNotice("str_tips_27");
    YRUtils::OpenOver(*this, UIView::UIScanSlave, YRDefine::Param::YRRankScrollLogictoScanSlave(player));
  }
};
// A new board needs a line here and an entry in boards with the same name, whose array size has to
// grow with it.
REGISTER_LOGIC_AS(YRRankScrollLogic, YRRankLvScrollLogic);
REGISTER_LOGIC_AS(YRRankScrollLogic, YRRankAttackScrollLogic);
REGISTER_LOGIC_AS(YRRankScrollLogic, YRRankDefendScrollLogic);
REGISTER_LOGIC_AS(YRRankScrollLogic, YRRankOfficialScrollLogic);
REGISTER_LOGIC_AS(YRRankScrollLogic, YRRankSocietyScrollLogic);
REGISTER_LOGIC_AS(YRRankScrollLogic, YRRankLoverScrollLogic);
REGISTER_LOGIC_AS(YRRankScrollLogic, YRRankMeiliScrollLogic);
REGISTER_LOGIC_AS(YRRankScrollLogic, YRRankGongdouScrollLogic);
REGISTER_LOGIC_AS(YRRankScrollLogic, YRRankGongdou2ScrollLogic);
REGISTER_LOGIC_AS(YRRankScrollLogic, YRRankBodyValue);
