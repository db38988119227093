#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "common/Period.h"
#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"
#include "platform/files/XmlObjects.h"

/// An activity as the operator's menu lists it. Dates are milliseconds of the server's clock.
struct ActivityMenuEntry {
  int ployId = 0;
  int menuType = 0;      // which page shows it
  std::string menuIden;  // which of the type's icons it has
  std::string menuName;
  Period hours;   // it is on; the page counts down to their end
  Period listed;  // in the menu, which may be for longer: what she has earned can still be claimed
  std::int64_t newIconDate = 0;  // marked as new from here on, 0 for never
  std::int64_t ver = 0;          // the highest comes first
};

/// What an activity's own file says. Each page knows the fields of its items.
struct ActivityContents {
  std::string ployTitle, ployDes;
  std::vector<XmlObject> ployItemList;
};

/// When phone credit can be recharged, in server seconds; all 0 while it can't. In wire order.
struct ActivityReceiveInfo {
  std::int32_t activity_ID = 0;
  std::int32_t activity_begin_time = 0, activity_over_time = 0;
};

/// The activities that the operator runs for a time, as the menu and the archive of the content server tell
/// them. Both are fetched when a screen first asks; the activity window then opens by itself.
class YRActivityCacheModel : public ZAVModelBase {
 public:
  static constexpr bool survivesLogin = true;  // as far as `BeginAnew` keeps it
  void BeginAnew();

  /// Nothing while it is not loaded; asking begins to load it. Some may not have begun yet, or be over.
  const std::vector<ActivityMenuEntry>* GetMenuData();
  /// Those that the menu lists now.
  std::vector<ActivityMenuEntry> GetListed() const;
  /// Nothing when the archive lacks its file. The first to ask has the archive fetched again, which opens the
  /// window anew; after that the player is told.
  const ActivityContents* GetPlayItemDataById(int ployId);
  /// Nothing when the menu does not know it.
  const ActivityMenuEntry* GetActivityDataById(int ployId) const;

  /// The activity whose page the window shows, -1 for none.
  int GetSelectedPloyId() const { return selectedPloyId; }
  void SetSelectedPloyId(int ployId) { selectedPloyId = ployId; }

  const ActivityReceiveInfo& GetActivityReceiveInfoTable() const { return Activity_Receive_table; }
  void SetActivityReceiveInfoTable(const ActivityReceiveInfo& record) { Activity_Receive_table = record; }

  // For whoever loads them.
  bool HasMenu() const { return ployMenuData.has_value(); }
  void ParsePloyMenuHandler(const XmlObjects& menu);
  void ParsePloyItemHandler(int ployId, const XmlObjects& activity);
  /// The archive has not come, so that asking for it again is worth while.
  void ForgetRetries() { fetchedAgainFor.clear(); }
  /// Forgets all but the phone credit, so that the next screen that asks loads it anew.
  void ClearMenuData();
  /// The operator may have changed the activities. An open window keeps its menu until it closes.
  void MenuMayHaveChanged();

 private:
  std::optional<std::vector<ActivityMenuEntry>> ployMenuData;
  std::map<int, ActivityContents> ployContentData;
  std::set<int> fetchedAgainFor;  // activities whose file was missing
  int selectedPloyId = -1;
  ActivityReceiveInfo Activity_Receive_table;
};

namespace YRCacheManager {
YRActivityCacheModel& GetActivityModel();
}  // namespace YRCacheManager
