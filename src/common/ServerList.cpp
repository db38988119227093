#include "common/ServerList.h"

#include <algorithm>

#include "common/Platform.h"
#include "engine/base/Log.h"
#include "platform/files/FileUtil.h"
#include "platform/proxy/CZAVGameProxy.h"

namespace {

bool IsInnerBuild() {
  const CZAVGameProxy* proxy = GameProxyManager::GetGameProxy();
  return proxy && proxy->GetIsInner();
}

}  // namespace

YRServerListJsonModel::YRServerListJsonModel() {
  const std::string inner = "MIRELOT_M_RES/configs/server_list/ServerList_inner.json";
  const std::string downloaded = "MIRELOT_M_RES/configs/server_list.json";
  rows.Load(IsInnerBuild() ? FileUtil::RelativePathToFullPath(inner)
                           : FileUtil::RelativePathToFullPath(downloaded, true));
  WriteLog("==> Load server_list.json.");
}

std::vector<const ServerRow*> YRServerListJsonModel::GetServerListDataByOpenStatus(
    std::string_view status) const {
  std::vector<const ServerRow*> found;
  for (const ServerRow& row : rows)
    if (row.open_status == status) found.push_back(&row);
  return found;
}

const ServerRow* YRServerListJsonModel::GetServerDataById(std::string_view id) const {
  return id.empty() ? nullptr : rows.Find(id);
}

bool YRServerListJsonModel::CheckIsExistServer(std::string_view id, std::string_view name) const {
  return std::any_of(rows.begin(), rows.end(),
                     [&](const ServerRow& row) { return row.sid == id && row.sname == name; });
}

const ServerRow& YRServerListJsonModel::GetRecentOneServerModel() const {
  const auto offered = YRUtils::GetCurServerlistData();
  return offered.empty() ? Table<ServerRow>::Empty() : *offered.front();
}

namespace YRUtils {

const YRServerListJsonModel& GetLoginServerListModel() { return The<YRServerListJsonModel>(); }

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
