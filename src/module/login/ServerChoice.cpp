#include "module/login/ServerChoice.h"

#include "common/ServerList.h"
#include "common/YRFileUtils.h"
#include "data/cache/YRLoginAccountModel.h"
#include "engine/base/Strings.h"
#include "engine/nodes/PartOf.h"
#include "platform/texts/XMLManager.h"

std::string SettleServer(const YRServerListJsonModel& servers) {
  std::string id = YRFileUtils::getUserLoginServerId(), name = YRFileUtils::getUserLoginServerName();
  if (!servers.CheckIsExistServer(id, name)) {
    id.clear();
    name.clear();
    YRFileUtils::setUserLoginServerId("");
    YRFileUtils::setUserLoginServerName("");
  }
  YRLoginAccountModel::Account& account = YRCacheManager::GetAccountInfoModel().table;
  if (id.empty() && account.serverId.empty()) {
    const ServerRow& first = servers.GetRecentOneServerModel();
    id = first.sid;
    name = first.sname;
  }

  std::string_view text = "login_no_server";
  if (!account.serverName.empty() && !account.serverId.empty()) {
    text = "login_curr_server";
  } else if (!id.empty() && !name.empty()) {
    account.serverId = id;
    account.serverName = name;
    text = "login_recent_server";
  }
  std::string line(XMLManager::GetString(text));
  ReplaceAll(line, "#s#", account.serverName);
  return line;
}

void ShowServerBadge(CZAVNode& around, const ServerRow* server) {
  PartOf(around, "spt_new")->SetVisible(server && server->isNew);
  PartOf(around, "spt_hot")->SetVisible(server && server->isHot && !server->isNew);
}
