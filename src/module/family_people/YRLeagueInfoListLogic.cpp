/*
 * Shows a paged list of family events, newest first. The base class asks for a page, the reply's
 * rows fill the cells, and a click on a row may open the interaction window for the player it
 * happened to.
 */
#include <algorithm>

#include "util/Screen.h"
#include "util/ui/rows/FamilyRows.h"

/// What has happened in the family, the latest first.
class YRLeagueInfoListLogic final : public PagedList<YRBridge::FamilyEvent> {
  void RegisterCallback() override {
    using Reply = YRBridge::FamilyEvents_1364;
    PagesFrom<Reply>(YRBridge::SendFamilyEventsQuery_1364, &Reply::event_datas, &Reply::page_index,
                     &Reply::total_pages);
    OnRowClick("node_role_info", &YRLeagueInfoListLogic::OnPlayerClicked);
  }

  void AskPage(int page) override {
    constexpr int rowsPerPage = 5;
    // Pages count from 0 here but from 1 in the query, so page 0 asks for page 1.
    Ask(YRBridge::SendFamilyEventsQuery_1364, page + 1, rowsPerPage);
  }

  RowKey KeyOf(const YRBridge::FamilyEvent& /*happened*/) const override { return {}; }
  void FillCell(CZAVDataGrid& cell, const YRBridge::FamilyEvent& happened) override {
    YRUIUtils::SetLeagueEventInfoNode(cell, happened);
  }

  /// Only where the row shows whom it happened to, and never the player herself.
  void OnPlayerClicked(const YRBridge::FamilyEvent& happened) {
    constexpr std::array happenedToOthers{2, 3, 5};
    const std::string& own = YRCacheManager::GetRoleInfoModel().GetRoleName();
    // Her own name on either side ends it, whatever the event type.
    if (own == happened.event_rolename_from || own == happened.event_rolename_to) return;
    if (std::ranges::count(happenedToOthers, happened.event_type) > 0)
      YRUtils::OpenInteractLogic(happened.event_rolename_to, GetRootLogic());
  }
};
REGISTER_LOGIC(YRLeagueInfoListLogic);
