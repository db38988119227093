#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "platform/tables/Table.h"

/// One game server that the player can choose. All fields are texts, "1" means yes.
struct ServerRow {
  static constexpr bool mayLackColumns = true;

  std::string sid, sname;
  std::string open_status;     // "0": only while the store reviews the build
  std::string is_new, is_hot;  // the badges of the server list
  std::string new_, hot;       // and those of the login screen
};

/// The game servers, as downloaded at login or delivered with an inner build. Read once a run, by
/// `YRUtils::GetLoginServerListModel`.
class YRServerListJsonModel {
 public:
  YRServerListJsonModel();

  const std::vector<ServerRow>& GetAllServerListData() const { return rows.Rows(); }
  std::vector<const ServerRow*> GetServerListDataByOpenStatus(std::string_view status) const;
  /// Nothing for "" and an unknown id.
  const ServerRow* GetServerDataById(std::string_view id) const;
  bool CheckIsExistServer(std::string_view id, std::string_view name) const;
  /// The first server on offer; an empty row when there is none.
  const ServerRow& GetRecentOneServerModel() const;

 private:
  Table<ServerRow> rows;
};

namespace YRUtils {

const YRServerListJsonModel& GetLoginServerListModel();
/// The servers on offer: all in an inner build, else those under review or those open to players.
std::vector<const ServerRow*> GetCurServerlistData();

}  // namespace YRUtils
