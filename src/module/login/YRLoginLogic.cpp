/*
 * Takes the player from a settled game server through the web login to the game server.
 * `SelectedServer` first needs a ready server list, then fills the account's server and the line
 * that names it. The account, trial and SDK logins all end in `LoginWebServerCallback`, which
 * stores the answer and either opens the creation of a role or connects. The game login is sent
 * only once the socket reports the game connection. `isLoginEnabled` and `isLoggedIn` decide what
 * a tap does meanwhile.
 */
#include "common/AccountForm.h"
#include "common/BuildSettings.h"
#include "common/NodeEffects.h"
#include "common/Notices.h"
#include "common/Platform.h"
#include "common/ServerList.h"
#include "common/YRFileUtils.h"
#include "core/StartupSteps.h"
#include "data/cache/YRLoginAccountModel.h"
#include "data/cache/YRLoginCacheModel.h"
#include "define/Platforms.h"
#include "define/Values.h"
#include "define/Views.h"
#include "define/WebRequests.h"
#include "engine/actions/Actions.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/LogicManager.h"
#include "module/login/LoginScreen.h"
#include "module/login/ServerChoice.h"
#include "module/login/ServerListCheck.h"
#include "module/login/VersionLabels.h"
#include "module/login/Views.h"
#include "net/ZAVSocketTCP.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/proxy/ZAVProxyUtil.h"
#include "protocol/requests/Session.h"
#include "protocol/YRHttpBridge.h"
#include "util/server/Connections.h"

/// The player chooses a game server here and logs in: with an account, on trial, or through the SDK of the
/// store that the build was made for. The web server's answer leads to the choice of a role or, for players
/// who have one, into the game. The server logic handles the answer of the game server.
class YRLoginLogic final : public ServerListCheck, public LoginScreen {
  static constexpr Seconds oneTick{1.0 / 30}, twoTicks{2.0 / 30};

  // With an account.
  Child<CZAVNode> nodeAccount{*this, "node_login_app"};
  AccountForm written{*this, AccountForm::For::KnownAccount};
  Child<CZAVBtn> btnServer{*this, "btn_login_server"}, btnSavePassword{*this, "btn_save_pwd"};
  Child<CZAVLabel> lblCommunity{*this, "lbl_qq_group_number"};
  // Through the SDK.
  Child<CZAVNode> nodeSdk{*this, "node_sdk"};
  Child<CZAVSprite> sptStart{*this, "btn_login_sdk"};
  Child<CZAVLabel> lblServer{*this, "label_server_name"};
  // Both.
  Child<CZAVLabel> lblPreRelease{*this, "lbl_inner_pre_release"};
  VersionLabels versions{*this};

  // Fixed for the life of the screen; it decides which of the two node groups is shown and which
  // controls are filled.
  const bool isSdkMode = YRUtils::IsUseThirdSDKLogin();
  bool isLoginEnabled = false;  // the server line says where the login leads
  bool isLoggedIn = false;      // at the web server; the way to the game server is being made

  static YRLoginAccountModel::Account& Account() { return YRCacheManager::GetAccountInfoModel().table; }

  void RegisterCallback() override {
    OnClick("btn_login_server", &YRLoginLogic::SelectServerHandler);
    OnClick("btn_login_server_sdk", &YRLoginLogic::SelectServerHandler);
    OnClick("btn_register", &YRLoginLogic::JumpToRegister);
    OnClick("btn_login", &YRLoginLogic::LoginWebServerHandler);
    OnClick("btn_try_play", &YRLoginLogic::TryPlayGameHandler);
    OnClick("btn_node_sdk_login", &YRLoginLogic::OnNodeGameStartClicked);
    // The three ways of logging in differ only in their requests; one callback takes their
    // answers.
    for (const std::string_view reply :
         {YRDefine::ServerCode::loginWebServerMsg, YRDefine::ServerCode::tryPlayGameMsg, sdkLoginReply})
      RegisterMessageFunc(reply, MFT_HttpEventReceived, &YRLoginLogic::LoginWebServerCallback);
    OnEvent(YRDefine::ThirdSDKEvent::event_login_finish, &YRLoginLogic::OnSdkLoginFinishEvent);
    OnEvent(ZAVSocketTCP::EVENT_CONNECTED, &YRLoginLogic::OnSocketConnected);
    // A failed attempt and a lost connection both put the screen back to where a login can begin.
    OnEvent(ZAVSocketTCP::EVENT_CONNECT_FAILURE, &YRLoginLogic::OnSocketConnectFail);
    OnEvent(ZAVSocketTCP::EVENT_CLOSED, &YRLoginLogic::OnSocketConnectFail);
  }
  /// The SDK logs in at the account's web server itself.
  static constexpr std::string_view sdkLoginReply{"conn_http_login"};

  void CustomInitializeAfterDataAndResLoaded() override {
    const auto* config = YRUtils::Get_GameConfigModel();
    lblPreRelease->SetVisible(config && config->GetIsPreEnvironment());
    nodeAccount->SetVisible(!isSdkMode);
    nodeSdk->SetVisible(isSdkMode);
    versions.Show();
    if (isSdkMode) {
      // Makes the start button pulse: up to 1.1 of its size and back, 0.2 seconds each way.
      sptStart->RunAction(RepeatForever(Sequence(ScaleTo(0.2, 1.1f), ScaleTo(0.2, 1))));
    } else {
      const auto& group = The<BuildSettings>().communityGroup;
      lblCommunity->SetString(std::string(XMLManager::GetString("str_qq_group_number")) +
                              (YRUtils::GetIsAndroid() ? group.onAndroid : group.elsewhere));
      FillFields();
    }
    // Deferred so that this initialisation is finished first; it may open a message box or begin
    // fetching the list.
    After(oneTick, &YRLoginLogic::SelectedServer);
  }

  /// An account written in this run comes before the one that the device remembers.
  void FillFields() {
    const std::string passport = YRFileUtils::getUserPassport(), password = YRFileUtils::getUserPassword();
    // Counts as remembered only when both parts are there; a passport alone does not tick the box.
    const bool isRemembered = !passport.empty() && !password.empty();
    // With "anna" from this run and "bert" on the device, the field shows "anna". `isGood` is set
    // by hand because filling the field here is not typing, and any text counts as good.
    const auto fill = [](AccountForm::Field& field, const std::string& known, const std::string& remembered) {
      field->SetString(known.empty() ? remembered : known);
      field.isGood = !field.Text().empty();
    };
    fill(written.passport, Account().account, passport);
    fill(written.password, Account().password, password);
    btnSavePassword->Select(isRemembered || Account().recordPwdBool);
  }

  // The game server.

  void SelectedServer() override {
    // Not a dead end: the check ends in `Accept`, which calls this method again with the list
    // ready.
    if (!IsServerListReady()) return ValidServerListHandler();
    ReportStartupStep(15);
    const YRServerListJsonModel& servers = YRUtils::GetLoginServerListModel();
    // The player gets a message, and closing it fetches the list anew, which leads back here.
    if (!servers.IsLoaded()) return ShowServerListFault("not_found_server_list_json");
    ReportStartupStep(16);
    if (isSdkMode) {
      StartSdkLoginOnce();
      // With the SDK a tap on the start button is ignored for this tenth of a second, while the
      // automatic login gets under way.
      After(0.1s, &YRLoginLogic::EnableLogin);
    } else {
      EnableLogin();
    }
    // Comes before the proposal, which reads what the device remembers.
    ForgetClosedServer(servers);
    // Must be read before `ProposeServer`, which fills the account and would make every server
    // look chosen.
    const bool isHerChoice = IsServerSettled();
    if (!isHerChoice) ProposeServer(servers);
    ShowServerLine(DescribeServer(isHerChoice));
    // An id that is not in the list gives no row and so no badge.
    ShowServerBadge(*GetView(), servers.GetServerDataById(Account().serverId));
  }

  void EnableLogin() { isLoginEnabled = true; }

  void StartSdkLoginOnce() {
    // `SelectedServer` runs again after each choice of a server; this flag lies outside the screen
    // and keeps the automatic login to one.
    if (YRUtils::GetSdkIsLoginGame()) return;
    ReportStartupStep(17);
    YRUtils::SetSdkIsLoginGame(true);
    // For the stores in this group nothing starts by itself; the player's tap on the start button
    // does it.
    if (!YRDefine::PlatformType::IsIn("StoresWithLoginByTap", YRUtils::GetPlatformIden()))
      After(twoTicks, YRUtils::OnSdkLoginGame);  // by then the server is settled
  }

  void ShowServerLine(const std::string& line) {
    if (isSdkMode) return lblServer->SetString(line);
    YRUtils::UpdateButtonText(*btnServer, line);
  }

  void SelectServerHandler() {
    // Keeps what has been typed before the server list opens over this screen. The password is
    // kept only if the box is ticked.
    if (written.passport.isGood) YRFileUtils::saveUserPassport(written.passport.Text());
    if (written.password.isGood && btnSavePassword->GetIsSelected())
      YRFileUtils::saveUserPassword(written.password.Text());
    // The list is not opened before the server line is settled, nor a second time while it is
    // open.
    if (isLoginEnabled && !LogicManager::FindLogic("YRServerListLogic"))
      After(oneTick, &YRLoginLogic::OpenServerList);
  }
  void OpenServerList() { YRUtils::OpenOver(*this, YRDefine::UIView::server_list); }

  // With an account, or on trial.

  void JumpToRegister() { SceneManager::ReplaceSceneWithNewUI(YRDefine::UIView::register_); }

  static bool HasServer() {
    // Tells the player as well as answering, so callers just return.
    if (Account().serverId.empty()) YRUtils::ShowNotice("please_select_server");
    return !Account().serverId.empty();
  }

  void LoginWebServerHandler() {
    if (!written.IsReady()) return;
    YRUtils::SetLoginByAcc();
    if (!HasServer()) return;
    Form form = written.ToForm();
    // The form holds only what was written; the chosen server has to be added, or the web server
    // would not learn it.
    form["pSID"] = Account().serverId;
    YRHttpBridge::loginGameServerHandler(std::move(form));
  }

  void TryPlayGameHandler() {
    if (!HasServer()) return;
    YRUtils::ShowLoadingAnimation();  // who only looks around does not wait as long as others
    YRUtils::LogInOnTrial();
  }

  // Through the SDK.

  void OnNodeGameStartClicked() {
    // Three cases: before the server is settled a tap does nothing; without a login it starts the
    // SDK's; with one it only clears a login that is no longer waiting, and not while the loading
    // animation shows.
    if (!isLoginEnabled) return;
    if (!isLoggedIn) return YRUtils::OnSdkLoginGame();
    if (!YRUtils::IsShowLoadingAnimation()) isLoggedIn = false;  // the next tap begins anew
  }

  void OnSdkLoginFinishEvent() override { ReportStartupStep(18); }

  // The web server's answer, whichever way was taken.

  void LoginWebServerCallback(std::string_view reply) {
    YRUtils::HideLoadingAnimation();
    const auto login = YRHttpBridge::checkMsgCode(reply);
    if (!login || !login->is_object()) {
      // Shown only for an answer that passed the check but is no object.
      if (login) YRUtils::ShowNotice("socket_open_fail");
      // Lets the next tap on the start button begin a login instead of being taken for one under
      // way.
      isLoggedIn = false;
      YRUtils::ReLoginGame();
      return;
    }
    ReportStartupStep(19);
    isLoggedIn = true;
    Remember();
    // Refers to the same model that the next line updates, so its values may be read only after
    // that.
    const YRLoginCacheModel& answer = YRCacheManager::GetLoginInfoModel();
    YRCacheManager::GetLoginInfoModel().UpdateData(*login);
    TellProxies(answer);
    // Without a role there is nothing to enter the game with: the player creates one first, and
    // the connection is made from a later screen.
    if (answer.GetRoleFlag()) {
      ReportStartupStep(22);
      ConnectGame();
    } else {
      ReportStartupStep(20);
      SceneManager::ReplaceSceneWithNewUI(YRDefine::UIView::create_role);
    }
  }

  void Remember() {
    YRLoginAccountModel::Account& account = Account();
    // With the SDK the fields are hidden and empty; storing them would wipe the account that the
    // device remembers.
    if (!isSdkMode) {
      account.account = written.passport.Text();
      account.password = written.password.Text();
      account.recordPwdBool = btnSavePassword->GetIsSelected();
      YRFileUtils::saveUserPassport(account.account);
      // An unticked box stores an empty password, which also removes one saved earlier.
      YRFileUtils::saveUserPassword(account.recordPwdBool ? account.password : "");
    }
    // This is what `ProposeServer` finds at the next start. It is stored only after a successful
    // web login.
    YRFileUtils::setUserLoginServerId(account.serverId);
    YRFileUtils::setUserLoginServerName(account.serverName);
  }

  static void TellProxies(const YRLoginCacheModel& answer) {
    ZAVProxyUtil::SetNotifyUrl(answer.GetNotifyUrl());
    if (YRDefine::PlatformType::IsIn("StoresWithZones", YRUtils::GetPlatformIden()))
      ZAVProxyUtil::SetQzoneID(answer.GetQzoneID());
    if (CZAVGameProxy* proxy = GameProxyManager::GetGameProxy()) proxy->SetSID(Account().serverId);
  }

  // The game server.

  void ConnectGame() {
    // Offline the login counts as not done, so the next tap starts over instead of waiting for a
    // connection that was never begun.
    isLoggedIn = ZAVPlatformUtil::GetIsNetworkAvailable();
    if (!isLoggedIn) return YRUtils::ShowNotice("network_exception");
    YRUtils::ShowLoadingAnimation();
    YRUtils::CreateMainThread();
  }

  void OnSocketConnected(std::string_view connection) {
    // Other sockets raise the same event; a login may go only to the game's.
    if (connection != YRUtils::gameConnection) return;
    YRUtils::ShowLoadingAnimation();
    // The login follows a tenth of a second after the connection, not from within the socket's
    // event.
    After(0.1s, &YRLoginLogic::LoginGameServer);
  }
  void LoginGameServer() {
    // The second argument is the first card of a new player. Here the role exists already, so it
    // is 0; the screen that chooses the card passes its number.
    YRBridge::SendLogin_1000(YRCacheManager::GetLoginInfoModel().GetLoginSession(), 0);
  }

  void OnSocketConnectFail(std::string_view connection) {
    if (connection.empty()) return;
    YRUtils::HideLoadingAnimation();
    // The failure of another connection ends the loading animation but leaves the login state
    // alone.
    if (connection != YRUtils::gameConnection) return;
    YRUtils::ShowNotice("socket_open_fail");
    isLoggedIn = false;
  }
};
REGISTER_LOGIC(YRLoginLogic);
