#include "common/NodeEffects.h"
#include "common/ServerList.h"
#include "common/YRFileUtils.h"
#include "data/cache/YRLoginAccountModel.h"
#include "engine/base/Strings.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/RowList.h"
#include "framework/LogicManager.h"
#include "module/login/LoginScreen.h"
#include "module/login/ServerChoice.h"
#include "platform/texts/XMLManager.h"

/// All game servers, opened by the login screen, with the one that the player last played on below them.
class YRServerListLogic final : public ZAVUILogicExtend {
  Child<CZAVNode> nodeLast{*this, "node_last"};
  Child<CZAVBtn> btnLast{*this, "btn_curr_server"};

 public:
  void JumpToLogin() {
    ZAVLogicUtil::CloseLogic(this);
    if (auto* login = FindLogic<LoginScreen>()) login->SelectedServer();
  }

 private:
  void RegisterCallback() override {
    OnClick("btn_curr_server", &YRServerListLogic::JumpToLogin);
    OnClick("btn_return", &YRServerListLogic::JumpToLogin);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const std::string id = YRFileUtils::getUserLoginServerId(), name = YRFileUtils::getUserLoginServerName();
    const bool hasPlayed = !id.empty() && !name.empty();
    nodeLast->SetVisible(hasPlayed);
    if (!hasPlayed) return;
    YRUtils::UpdateButtonText(*btnLast, name);
    ShowServerBadge(*nodeLast, YRUtils::GetLoginServerListModel().GetServerDataById(id));
  }
};
REGISTER_LOGIC(YRServerListLogic);

class YRAllServerListLogic final : public RowList<ServerRow> {
  void RegisterCallback() override { OnRowClick("btn_server", &YRAllServerListLogic::SelectServerCallback); }

  std::vector<ServerRow> Rows() override {
    std::vector<ServerRow> rows;
    for (const ServerRow* server : YRUtils::GetCurServerlistData()) rows.push_back(*server);
    return rows;
  }

  void FillCell(CZAVDataGrid& cell, const ServerRow& server) override {
    std::string title(XMLManager::GetString("server_name"));
    ReplaceAll(title, "#s#", server.sname);
    PartOf<CZAVBtn>(cell, "btn_server")->SetNormalTitle(title);
    ShowServerBadge(cell, &server);
  }

  void SelectServerCallback(const ServerRow& server) {
    auto& account = YRCacheManager::GetAccountInfoModel().table;
    account.serverId = server.sid;
    account.serverName = server.sname;
    static_cast<YRServerListLogic&>(*GetRootLogic()).JumpToLogin();
  }
};
REGISTER_LOGIC(YRAllServerListLogic);
