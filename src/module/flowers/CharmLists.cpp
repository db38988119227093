/*
 * Fills three lists: the charm levels from the config, the conferred titles from the server, and
 * the activity titles from the config with their end times from the server. Which title is worn is
 * kept in none of them but read from the role's attributes for each cell, which is why the replies
 * to wearing one only reload the rows. In the activity list the end times must be in place before
 * the rows are shown, since the cells, the clicks and the countdown all read them.
 */
#include <algorithm>
#include <map>

#include "common/Countdown.h"
#include "common/Markup.h"
#include "data/config/Titles.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "module/flowers/SpecialTitles.h"
#include "protocol/requests/Profile.h"
#include "util/people/Ranks.h"
#include "util/Screen.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/rows/RankTitles.h"

namespace {

void MarkTitle(CZAVNode& cell, bool isWorn) {
  PartOf(cell, "stp9_selected")->SetVisible(isWorn);
  PartOf<CZAVCheckBox>(cell, "btn_check")->Select(isWorn);
}

}  // namespace

/// The levels of charm, the player's own marked.
class YRCharmLevelListLogic final : public RowList<const FlowerLevelRow*> {
  Selection<FlowerLevelRow> levels;
  const FlowerLevelRow* own = nullptr;  // nothing below the first

  std::vector<const FlowerLevelRow*> Rows() override {
    constexpr int charmLevels = 1;
    levels = ModelManager::GetJsonModel(YRDefine::JSON::dic_flower).GetAllItemsByNType(charmLevels);
    // Set here so that it is known before any cell is filled. FillCell compares addresses, which
    // works because both calls give rows of the same config table.
    own = ModelManager::GetJsonModel(YRDefine::JSON::dic_flower)
              .GetCharmLevel(YRCacheManager::GetRoleInfoModel().GetMeili());
    return levels;
  }

  void FillCell(CZAVDataGrid& cell, const FlowerLevelRow* const& level) override {
    const int gender = YRCacheManager::GetRoleInfoModel().GetRoleGender();
    const auto write = [&cell](std::string_view label, std::string_view text) { SetText(cell, label, text); };
    // The field holds two picture names, the first for gender 1 and the second for any other:
    // "a,b" gives b for gender 2.
    PartOf<CZAVSprite>(cell, "sp_logo")
        ->SetSpriteFilePathRelative(
            fmt::format("MIRELOT_M_RES/image/meili/tag/{}.png", Fields{level->e, ","}[gender == 1 ? 0 : 1]));
    write("lbl_lv", std::to_string(level->d));
    write("lbl_meili", std::to_string(level->a));
    const std::string_view bonus = Fields{level->b, ","}[0];
    // Drops the first character, so "+5,+8" is shown as 5. The minimum keeps an empty bonus from
    // throwing, as substr would with a start beyond the end.
    write("lbl_addition", bonus.substr(std::min<std::size_t>(bonus.size(), 1)));
    PartOf(cell, "stp9_selected")->SetVisible(level == own);
  }

  void OnFirstPageShown() override {
    RowList::OnFirstPageShown();
    // Levels count from 1 and rows from 0, so level 7 is at index 6. This needs the rows in order
    // of level without gaps.
    if (own) MoveToItemAtIndex(own->d - 1);
  }
};
REGISTER_LOGIC(YRCharmLevelListLogic);

/// The titles that officials have conferred on the player.
class YRCharmTitleListLogic final : public PagedList<YRBridge::NormalTitle> {
  using Title = YRBridge::NormalTitle;

  static bool IsWorn(const Title& title) {
    return title.title == YRCacheManager::GetRoleInfoModel().table.attr.title_normal;
  }

  void RegisterCallback() override {
    OnRowClick("node_click", &YRCharmTitleListLogic::OnTitle);
    OnRowClick("btn_delete", &YRCharmTitleListLogic::OnDelete);
    PagesFrom<YRBridge::Titles_1015>(YRBridge::SendTitlesQuery_1015, &YRBridge::Titles_1015::datas);
    OnMessage(YRBridge::SendTitleWear_1013, [this] { Reload(); });
    OnMessage(YRBridge::SendTitleEnd_1017, [this] { Reload(); });
  }

  // The query takes no page number, so the same question goes out for any page.
  void AskPage(int /*page*/) override { Ask(YRBridge::SendTitlesQuery_1015); }

  void TakePage(int page, bool hasData, bool wasAsked) override {
    // Read before the base takes the page, because afterwards the rows are no longer missing. The
    // list moves to the worn title only when it was empty, so later answers leave the player's
    // place alone.
    const bool isNew = GetRowsCount() == 0;
    PagedList::TakePage(page, hasData, wasAsked);
    if (!isNew) return;
    const auto& rows = GetPageDataContainer().GetPageDataAtPageIndex(0);
    const auto worn = std::ranges::find_if(rows, [](const ModelPtr& row) { return IsWorn(RowOf(*row)); });
    if (worn != rows.end()) MoveToItemAtIndex(static_cast<int>(worn - rows.begin()));
  }

  RowKey KeyOf(const Title& title) const override { return title.title; }
  void FillCell(CZAVDataGrid& cell, const Title& title) override {
    MarkTitle(cell, IsWorn(title));
    PartOf(cell, "btn_delete")->SetVisible(true);
    PartOf(cell, "sp_logo")->SetVisible(false);
    const auto place = PartOf(cell, "node_title");
    AddCentred(*place, YRUIUtils::CreateGuanpinTitleNode(title.title),
               {place->GetContentSize().width / 2, place->GetContentSize().height / 2})
        ->SetScale(1.5F);
    PartOf<CZAVFormatLabel>(cell, "fb_content")
        ->SetText(
            YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(WhoConferred(title), 470, 28, 20, {47, 0, 0}));
  }

  // The name is escaped because the result is parsed as HTML; the rank is not, for it may carry a
  // font tag of its own. A rank without a colour stays plain.
  static std::string WhoConferred(const Title& title) {
    std::string rank = fmt::format("【{}】", YRUtils::GetGuanXianByGuanPinLevel(title.guanpin));
    const std::string_view colour = YRUtils::GetGuanXianColorByGuanPinLevelForHtml(title.guanpin);
    if (!colour.empty()) rank = fmt::format("<font color=\"{}\">{}</font>", colour, rank);
    return TextWith("str_cefeng_title", rank, YRHtmlUtils::Escape(title.name));
  }

  // A click on the worn title sends an empty name, one on another title sends that title's name.
  void OnTitle(const Title& title) { Ask(YRBridge::SendTitleWear_1013, IsWorn(title) ? "" : title.title); }

  void OnDelete(const Title& title) {
    // Both callbacks keep the title's text and not the row, which may be replaced while the
    // question is open. The first tells whether the row is still in the list.
    YRUtils::OpenWormTipsLogic(
        *this, {.text = XMLManager::GetString("confirm_del_normal_title"),
                .stands = [this, title = title.title] { return HasRow(*this, title); },
                .answer = [this, title = title.title] { Ask(YRBridge::SendTitleEnd_1017, title); }});
  }
};
REGISTER_LOGIC(YRCharmTitleListLogic);

/// The titles that activities give for a time: all that there are, the player's own lit.
class YRCharmSpecialTitleListLogic final : public PagedList<const PloyTitleRow*>, public SpecialTitles {
  using Title = const PloyTitleRow*;

  // Being in here is what counts as owning a title, for the look of a cell as well as for a click.
  // Only OnTitles writes it.
  std::map<int, std::int64_t> ends;  // of her own, in milliseconds of the server's clock
  Countdown untilNextEnd{*this, [this](std::int64_t) { ShowTimesLeft(); }, [this] { Reload(); }};

  void RegisterCallback() override {
    OnRowClick("node_click", &YRCharmSpecialTitleListLogic::OnTitle);
    OnMessage(YRBridge::SendSpecialTitlesQuery_1016, &YRCharmSpecialTitleListLogic::OnTitles);
    OnReply(YRBridge::SendSpecialTitleWear_1014, [this] { Reload(); });
  }

  void AskPage(int /*page*/) override { Ask(YRBridge::SendSpecialTitlesQuery_1016); }

  void OnTitles(ZAVByteArray& pack) {
    const auto* owned = ReplyOf<YRBridge::SpecialTitles_1016>(pack);
    // Without a usable reply the earlier end times and rows stay as they are.
    if (!owned) return;
    ends.clear();
    const std::int64_t now = YRUtils::GetExactServerTime();
    // Titles that have already ended are left out and so appear as not owned. The factor is 64
    // bits wide because present-day seconds times 1000 do not fit into 32.
    for (const auto& [id, seconds] : owned->datas)
      if (seconds * std::int64_t{1000} > now) ends[id] = seconds * std::int64_t{1000};
    Selection<PloyTitleRow> titles;
    for (const PloyTitleRow& title : ModelManager::GetJsonModel(YRDefine::JSON::ployTitle))
      titles.push_back(&title);
    // The single page has to be known before it is shown, and the end times above must be filled
    // by then. All titles of the config go in, owned or not.
    SetKnownPages(1);
    ShowPage(0, std::move(titles));
    CountDown();
  }

  static bool IsWorn(const PloyTitleRow& title) {
    // The attribute is an id, with an end in seconds behind it if there is one. "12_1700000000"
    // means title 12 until that second; from then on nothing counts as worn, even while the
    // attribute still names it. A plain "12" has no end to check.
    const Fields worn{YRCacheManager::GetRoleInfoModel().table.attr.title_special, "_"};
    if (worn.size() > 1 && YRUtils::InMilliseconds(worn.Number(1)) <= YRUtils::GetExactServerTime())
      return false;
    return worn[0] == std::to_string(title.ntid);
  }

  void FillCell(CZAVDataGrid& cell, const Title& title) override {
    const bool isOwn = ends.contains(title->ntid);
    MarkTitle(cell, IsWorn(*title));
    SetText(cell, "lbl_desc", title->sdesc);
    const auto picture = PartOf<CZAVSprite>(cell, "sp_logo");
    picture->SetSpriteFilePathRelative(YRUIUtils::GetSpecialTitlePicture(*title), !isOwn);
    const auto sparkling = isOwn ? YRUIUtils::CreateSparklingTitle(*title) : nullptr;
    if (sparkling) {
      constexpr int aboveAll = 10;
      // The still picture is hidden but lends the moving one its parent and its place. If no
      // moving one is made, the picture stays visible.
      picture->SetVisible(false);
      AddCentred(*picture->GetParent(), sparkling, picture->GetPosition(), aboveAll);
    }
    ShowTimeLeft(cell, title);
  }

  void OnTitle(const Title& title) {
    if (!ends.contains(title->ntid)) return YRUtils::ShowNotice("str_special_title_not_enabled");
    // Id 0 goes out when the worn title is clicked, otherwise the id of the clicked one.
    Ask(YRBridge::SendSpecialTitleWear_1014, IsWorn(*title) ? 0 : title->ntid);
  }

  // How long they last.

  void CountDown() {
    // One countdown serves all titles by running to the earliest end: with ends at 5000 and 2000
    // it goes to 2000. With no titles owned it stops.
    const auto next = std::ranges::min_element(ends, {}, &std::pair<const int, std::int64_t>::second);
    next == ends.end() ? untilNextEnd.Stop() : untilNextEnd.To(next->second);
  }
  void RemoveSchedule() override { untilNextEnd.Stop(); }
  void OnShownAgain() override {
    PagedList::OnShownAgain();
    // Hiding the list stopped the countdown. Since the ends are points in time and not durations,
    // it can be set again from them with nothing to make up for.
    CountDown();
  }

  void ShowTimesLeft() {
    // Each tick rewrites only the time labels, so the pictures and moving titles are not built
    // again.
    ForEachCell([this](CZAVDataGrid& cell, Title title) { ShowTimeLeft(cell, title); });
  }
  void ShowTimeLeft(CZAVDataGrid& cell, Title title) const {
    const auto end = ends.find(title->ntid);
    SetText(cell, "lbl_time",
            end == ends.end() ? "" : YRUtils::GetCDTimeStr(end->second - YRUtils::GetExactServerTime()));
  }
};
REGISTER_LOGIC(YRCharmSpecialTitleListLogic);
