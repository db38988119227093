/*
 * Loads the list of game servers from a file and picks those that the player may see. The list is
 * read on first demand and kept in one shared object, and lookups hand out pointers or references
 * to its rows instead of copies. What is on offer depends on the build and its configuration. The
 * check for an existing server and the default choice go by that selection, while the lookup by id
 * searches all rows.
 */
#include "common/ServerList.h"

#include <algorithm>

#include "common/Platform.h"
#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "platform/files/FileUtil.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/tables/TableFile.h"

namespace {

bool IsInnerBuild() {
  const CZAVGameProxy* proxy = GameProxyManager::GetGameProxy();
  return proxy && proxy->GetIsInner();
}

}  // namespace

// `loaded` takes the reader's result, so after a failure the next request for the list reads
// again.
void YRServerListJsonModel::Load() {
  const std::string inner = "MIRELOT_M_RES/configs/server_list/ServerList_inner.json";
  loaded =
      ReadTableFile(IsInnerBuild() ? FileUtil::RelativePathToFullPath(inner) : YRUtils::GetServerListPath(),
                    [this](const TableRecord& record) {
                      // The badges have two spellings, and lists carry either.
                      rows.push_back({.sid = record.Text("sid"),
                                      .sname = record.Text("sname"),
                                      .open_status = record.Text("open_status"),
                                      .isNew = record.Text("is_new") == "1" || record.Text("new") == "1",
                                      .isHot = record.Text("is_hot") == "1" || record.Text("hot") == "1"});
                    });
  WriteLog("==> Load server_list.json.");
}

// The pointers lead into `rows` and hold only until that vector changes.
std::vector<const ServerRow*> YRServerListJsonModel::GetServerListDataByOpenStatus(
    std::string_view status) const {
  std::vector<const ServerRow*> found;
  for (const ServerRow& row : rows)
    if (row.open_status == status) found.push_back(&row);
  return found;
}

const ServerRow* YRServerListJsonModel::GetServerDataById(std::string_view id) const {
  const auto found =
      std::find_if(rows.begin(), rows.end(), [id](const ServerRow& row) { return row.sid == id; });
  // The id itself is tested too, so that a row without one is never found by an empty id.
  return id.empty() || found == rows.end() ? nullptr : &*found;
}

// Both must match, so a server that kept its id under another name no longer counts.
bool YRServerListJsonModel::CheckIsExistServer(std::string_view id, std::string_view name) const {
  return std::ranges::any_of(YRUtils::GetCurServerlistData(), [&](const ServerRow* server) {
    return server->sid == id && server->sname == name;
  });
}

const ServerRow& YRServerListJsonModel::GetRecentOneServerModel() const {
  static const ServerRow none;
  const auto offered = YRUtils::GetCurServerlistData();
  return offered.empty() ? none : *offered.front();
}

namespace YRUtils {

const YRServerListJsonModel& GetLoginServerListModel() {
  auto& servers = The<YRServerListJsonModel>();
  if (!servers.IsLoaded()) servers.Load();
  return servers;
}

std::string GetServerListPath() {
  return FileUtil::RelativePathToFullPath("MIRELOT_M_RES/configs/server_list.json", true);
}

// With an inner build or `GetIsPreEnvironment` set, each row is on offer whatever its status;
// otherwise a review sees the "0" rows and players see the "1" rows.
std::vector<const ServerRow*> GetCurServerlistData() {
  const YRServerListJsonModel& servers = GetLoginServerListModel();
  const auto* config = Get_GameConfigModel();
  if (IsInnerBuild() || (config && config->GetIsPreEnvironment())) {
    std::vector<const ServerRow*> all;
    for (const ServerRow& row : servers.GetAllServerListData()) all.push_back(&row);
    return all;
  }
  return servers.GetServerListDataByOpenStatus(CheckIsInReViewStatus() ? "0" : "1");
}

}  // namespace YRUtils
