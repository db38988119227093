/*
 * Settles which game server the login leads to. The device remembers one in `YRFileUtils`, while
 * the login itself uses the account table in the cache. `ForgetClosedServer` has to run before
 * `ProposeServer`, or a server that is gone would be proposed again.
 */
#include "module/login/ServerChoice.h"

#include <utility>

#include "common/ServerList.h"
#include "common/YRFileUtils.h"
#include "data/cache/YRLoginAccountModel.h"
#include "engine/base/Strings.h"
#include "engine/nodes/PartOf.h"
#include "platform/texts/XMLManager.h"

namespace {

YRLoginAccountModel::Account& Account() { return YRCacheManager::GetAccountInfoModel().table; }

}  // namespace

void ForgetClosedServer(const YRServerListJsonModel& servers) {
  // Id and name are checked as a pair and cleared as a pair.
  if (servers.CheckIsExistServer(YRFileUtils::getUserLoginServerId(), YRFileUtils::getUserLoginServerName()))
    return;
  YRFileUtils::setUserLoginServerId("");
  YRFileUtils::setUserLoginServerName("");
}

bool IsServerSettled() { return !Account().serverId.empty() && !Account().serverName.empty(); }

void ProposeServer(const YRServerListJsonModel& servers) {
  std::string id = YRFileUtils::getUserLoginServerId(), name = YRFileUtils::getUserLoginServerName();
  // An empty id decides alone; the name is then replaced with it, so both come from the same row.
  if (id.empty()) {
    const ServerRow& first = servers.GetRecentOneServerModel();
    id = first.sid;
    name = first.sname;
  }
  Account().serverId = std::move(id);
  Account().serverName = std::move(name);
}

std::string DescribeServer(bool isHerChoice) {
  // The missing server is tested first, so `isHerChoice` does not matter then.
  std::string line(XMLManager::GetString(!IsServerSettled() ? "login_no_server"
                                         : isHerChoice      ? "login_curr_server"
                                                            : "login_recent_server"));
  ReplaceAll(line, "#s#", Account().serverName);
  return line;
}

void ShowServerBadge(CZAVNode& around, const ServerRow* server) {
  PartOf(around, "spt_new")->SetVisible(server && server->isNew);
  // New wins: a server that is both new and hot shows only `spt_new`.
  PartOf(around, "spt_hot")->SetVisible(server && server->isHot && !server->isNew);
}
