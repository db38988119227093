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
  void Choose(std::string_view id, std::string_view name) {
    auto& account = YRCacheManager::GetAccountInfoModel().table;
    account.serverId = id;
    account.serverName = name;
    JumpToLogin();
  }

 private:
  const struct {
    std::string id = YRFileUtils::getUserLoginServerId(), name = YRFileUtils::getUserLoginServerName();
  } last;

  void JumpToLogin() {
    ZAVLogicUtil::CloseLogic(this);
    if (auto* login = FindLogic<LoginScreen>()) login->SelectedServer();
  }

  void RegisterCallback() override {
    OnClick("btn_curr_server", [this] { Choose(last.id, last.name); });
    OnClick("btn_return", &YRServerListLogic::JumpToLogin);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const bool hasPlayed = !last.id.empty() && !last.name.empty();
    nodeLast->SetVisible(hasPlayed);
    if (!hasPlayed) return;
    YRUtils::UpdateButtonText(*btnLast, last.name);
    ShowServerBadge(*nodeLast, YRUtils::GetLoginServerListModel().GetServerDataById(last.id));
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

  RowKey KeyOf(const ServerRow& server) const override { return server.sid; }
  void FillCell(CZAVDataGrid& cell, const ServerRow& server) override {
    std::string title(XMLManager::GetString("server_name"));
    ReplaceAll(title, "#s#", server.sname);
    PartOf<CZAVBtn>(cell, "btn_server")->SetNormalTitle(title);
    ShowServerBadge(cell, &server);
  }

  void SelectServerCallback(const ServerRow& server) {
    static_cast<YRServerListLogic&>(*GetRootLogic()).Choose(server.sid, server.sname);
  }
};
REGISTER_LOGIC(YRAllServerListLogic);
