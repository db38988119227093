#pragma once

#include <string>
#include <string_view>
#include <vector>

/// One game server that the player can choose.
struct ServerRow {
  std::string sid, sname;
  std::string open_status;            // "1": open; "0": only while the store reviews the build
  bool isNew = false, isHot = false;  // its badge; a new server is not shown as hot
};

/// The game servers, as downloaded at login or delivered with an inner build. Read once a run, by
/// `YRUtils::GetLoginServerListModel`.
class YRServerListJsonModel {
 public:
  /// False while there is no readable list; a list without any server is one.
  bool IsLoaded() const { return loaded; }
  void Load();

  const std::vector<ServerRow>& GetAllServerListData() const { return rows; }
  std::vector<const ServerRow*> GetServerListDataByOpenStatus(std::string_view status) const;
  /// Nothing for "" and an unknown id.
  const ServerRow* GetServerDataById(std::string_view id) const;
  /// Whether it is still on offer: a server that only the reviewers of a build used stays in the file.
  bool CheckIsExistServer(std::string_view id, std::string_view name) const;
  /// The first server on offer; an empty row when there is none.
  const ServerRow& GetRecentOneServerModel() const;

 private:
  std::vector<ServerRow> rows;
  bool loaded = false;
};

namespace YRUtils {

/// Reads the file until there is a good one: the login screen may fetch it anew.
const YRServerListJsonModel& GetLoginServerListModel();
/// The servers on offer: all in an inner build, else those under review or those open to players.
std::vector<const ServerRow*> GetCurServerlistData();
/// Where the downloaded list lies.
std::string GetServerListPath();

}  // namespace YRUtils
