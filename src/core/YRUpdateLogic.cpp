/*
 * Runs start-up as a chain of steps on one screen: configuration request, optional announcement,
 * channel SDK, version check, patches, settings test, change of scene. Each step starts the next
 * itself or stops and waits for a reply, another screen or a message box. Failures go through Say
 * with a key, and OnCommonTipsLoigcClosed turns that key into the step to repeat or the way out.
 * The game proxy installed by the constructor carries the channel, the domain in use and the
 * configuration from step to step, so it must exist before the rest runs.
 */
#include "core/YRUpdateLogic.h"

#include <fmt/format.h>

#include "core/AppVersion.h"
#include "core/BulletinDate.h"
#include "core/ChannelSdkStart.h"
#include "core/HandOver.h"
#include "core/StartupSteps.h"
#include "core/StartupTips.h"
#include "core/YRCommonTipsLogic.h"
#include "core/YRNotificationLogic.h"
#include "engine/audio/Audio.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/graphics/Pictures.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/Stage.h"
#include "framework/LayoutBuilder.h"
#include "framework/LogicManager.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/files/FileUtil.h"
#include "platform/http/CZAVHttpHelpler.h"
#include "platform/layout/Layouts.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/proxy/ZAVProxyUtil.h"
#include "platform/settings/Settings.h"
#include "platform/texts/XMLManager.h"
#include "platform/update/CZAVUpdateDelegate.h"
#include "platform/update/CZAVUpdateManager.h"

using XMLManager::GetString;

struct YRGameProxy final : ZAVGameProxyExtend {
  std::string GetCDNConfigFileRelativePath() const override { return "core/domainList.json"; }
};

/// The first thing that a player sees: asks the content server for the client configuration, shows the
/// announcement, brings the game's files up to date and hands over to the loading screen. Every question and
/// every problem is a message box, and the key of its answer says how the start goes on.
class YRUpdateLogic final : public ZAVUILogicExtend,
                            public UpdateScreen,
                            public CommonTipsOpener,
                            CZAVUpdateDelegate {
  // A follow-up begins when the box or the reply that caused it is done with.
  static constexpr Seconds oneTick{1.0 / 30}, twoTicks{2.0 / 30};
  // In seconds, for both the HTTP request and the loading animation, so that the two give up
  // together.
  static constexpr int requestTimeout = 20;

  Child<CZAVLabel> lblContent{*this, "lbl_content"};
  Child<CZAVProgressBar> progress_update{*this, "progress_update"};
  Child<CZAVLabel> app_version{*this, "lbl_app_version"}, lbl_app_res{*this, "lbl_app_res"};
  Child<CZAVLabel> lbl_inner_pre_release{*this, "lbl_inner_pre_release"};
  StartupTips tips{*this};
  CZAVUpdateManager updateManager;
  std::string configurationReply;
  // Tick of the first request, -1 before it. Retries keep it, so the logged time also covers
  // failed domains and open message boxes.
  std::int64_t requestStarted = -1;
  // Set once a usable configuration has reached the version check. It keeps a repeated call from
  // extending the cache URL again or starting the patches twice.
  bool isVersionChecked = false;

 public:
  YRUpdateLogic() {
    FileUtil::SetLoadFromWriteablePath(false);  // until the patches are known to be those of this app
    auto proxy = std::make_unique<YRGameProxy>();
    proxy->SetPC(ZAVProxyUtil::GetOperator());
    proxy->SetOPR(ZAVProxyUtil::GetOperator());
    proxy->SetPluginListString(ZAVProxyUtil::GetPlugins());
    GameProxyManager::SetGameProxy(std::move(proxy));
    updateManager.SetUpdateDelegate(this);
  }

 private:
  static CZAVGameProxy& Proxy() { return *GameProxyManager::GetGameProxy(); }

  void RegisterCallback() override {
    RegisterMessageFunc("proxy_w001", MFT_HttpEventReceived, &YRUpdateLogic::OnConfigurationReply);
    OnEvent("net_connection_time_out", [] { WriteLog("the client configuration is late"); });
  }

  // The order matters: the overlay comes before the first request, which shows its loading
  // animation there, and the channel is set on the proxy before the request is sent.
  void CustomInitializeAfterDataAndResLoaded() override {
    InstallOverlay();
    ReportStartupStep(1);
    ReadChannel();
    PlayUpdateMusic();
    tips.StartShowRandomTips();
    StartUpdate();
  }

  static void InstallOverlay() {
    const auto overlay = ZAVLogicUtil::CreateUIByUIAndConfigName({"UINotification", "UINotification"});
    // Start-up goes on without an overlay, which is why callers of FindOverlay test for null.
    if (!overlay) return;
    The<Stage>().Overlay().AddChild(overlay->GetViewPtr(), 10000);
    LogicManager::AddLogic(overlay);
    LayoutBuilder::Initialize(*overlay);
  }

  static void ReadChannel() {
    const bool isAndroid = ZAVPlatformUtil::GetDeviceType() == "android";
    const std::string file =
        FileUtil::RelativePathToFullPath(isAndroid ? "channel.txt" : "core/ChannelDefine.txt");
    const std::string channel = FileUtil::GetFileData(file);
    // A missing or empty channel file leaves the operator's name as the channel.
    Proxy().SetChannelId(channel.empty() ? Proxy().GetOPR() : channel);
  }

  static void PlayUpdateMusic() {
    constexpr std::string_view music = "core/update.ogg";
    std::string path = FileUtil::RelativePathToFullPath(music);
    // If the file is not where the current load setting looks, the opposite setting is tried. With
    // neither, the path is emptied. Any value of the setting but the text "false" counts as music
    // on.
    if (!FileUtil::CheckFileExistWithFullPath(path))
      path = FileUtil::RelativePathToFullPath(music, !FileUtil::GetLoadFromWriteablePath());
    if (!FileUtil::CheckFileExistWithFullPath(path)) path.clear();
    if (The<Settings>().GetString("YR_MUSIC_ON") != "false") The<Audio>().PlayMusic(path);
  }

  // The client configuration.

  void StartUpdate() {
    if (!ZAVPlatformUtil::GetIsNetworkAvailable()) return Say("no_network", "key_netinvalid_before_msg001");
    ReportStartupStep(2);
    if (requestStarted < 0) requestStarted = ZAVAppUtil::GetTick();
    RequestConfiguration("start_request_client_conf");
  }

  void RequestConfiguration(std::string_view status) {
    if (auto* overlay = FindOverlay()) overlay->ShowLoadingAnimation(requestTimeout);
    lblContent->SetString(GetString(status));
    CZAVHttpHelpler::SetCurlTimeout(requestTimeout);
    Proxy().SendW001Message();
  }

  void OnConfigurationReply(std::string_view reply) {
    if (auto* overlay = FindOverlay()) overlay->HideLoadingAnimation();
    // The reply is a view and is read one tick later, so its text is copied into the member first.
    configurationReply = reply;
    After(oneTick, &YRUpdateLogic::ReadConfiguration);
  }

  // The text "fail" and a configuration that cannot be parsed are treated alike: both move on to
  // the next domain. Nothing is taken from the configuration until both tests have passed.
  void ReadConfiguration() {
    if (configurationReply == "fail") return AskNextDomain();
    Proxy().ReceiveW001Message(configurationReply);
    const CZAVGameConfigModel& config = *Proxy().GetGameConfigModel();
    if (config.GetJsonIsError()) return AskNextDomain();

    WriteLog(fmt::format("client configuration after {} ms", ZAVAppUtil::GetTick() - requestStarted));
    if (auto* overlay = FindOverlay()) overlay->InitIdfa();
    lbl_inner_pre_release->SetVisible(config.GetIsPreEnvironment());
    ReportStartupStep(3);
    // With an announcement due the chain pauses here. It goes on when that screen, which is given
    // this object, calls StartCheckCurPlatform.
    if (!IsAnnouncedNow(config.GetBulletinDate(), The<Clock>().DateSeconds())) return CheckCurPlatform();
    ReportStartupStep(4);
    ZAVLogicUtil::OpenLogic(YRDefine::View("UIAnnouncement"), this);
  }

  // Tries one domain after another, one per failed reply, until UpdateCDNDomain returns an empty
  // text. Then the player is asked, and the answer to "w001_fail" begins again at StartUpdate.
  void AskNextDomain() {
    if (Proxy().UpdateCDNDomain().empty()) return Say("req_cdn_fail", "w001_fail");
    RequestConfiguration("request_client_conf_fail");
  }

  // The channel SDK and the version of the app.

  void StartCheckCurPlatform() override { After(0.1s, &YRUpdateLogic::CheckCurPlatform); }

  void CheckCurPlatform() {
    ReportStartupStep(5);
    // False means that there is no SDK to wait for. Otherwise CheckIsNeedUpdate is called from
    // outside once the SDK is ready.
    if (!InitSDKProxy()) CheckIsNeedUpdate();
  }

  void CheckIsNeedUpdate() override {
    if (isVersionChecked) return;
    ReportStartupStep(6);
    CZAVGameConfigModel* config = Proxy().GetGameConfigModel();
    if (!config || config->GetJsonIsError()) return Say("req_cdn_fail", "w001_fail");
    // Set after the test of the configuration, not before: a failure must leave the check open for
    // the retry that follows "w001_fail".
    isVersionChecked = true;

    const std::string& running = Proxy().GetAPPVersion();
    const std::string& released = config->GetAppVersion().VersionToString();
    // Changes the shared configuration in place, so it may run once per configuration: "res/" with
    // version 1.2 becomes "res/1.2", and a second pass would make it "res/1.21.2".
    config->SetResCacheUrl(config->GetResCacheUrl() + running);
    // An older app is stopped here only if the update type is "1"; with another type it goes on to
    // the patches. Behind the box no patches are started.
    if (config->GetUpdateType() == "1" && IsOlderVersion(running, released))
      return ShowMessageBox(this, this, std::string(GetString("need_update_client_ver")) + released,
                            "force_update");
    ReportStartupStep(7);
    StartPatches();
  }

  void StartPatches() { updateManager.StartUpdateAsync(); }
  void GoOnWithPatches() { updateManager.WifiNotifyShown(false); }

  // What the update manager tells.

  void UpdateContent(std::string_view text) override { lblContent->SetString(text); }
  void UpdateProgress(int percent) override { progress_update->ChangeTo(static_cast<float>(percent)); }
  void UpdateLocalResVersion(int version) override {
    The<ResourceVersions>().current = version;
    lbl_app_res->SetString(VersionLine("cur_res_version", version));
  }
  void UpdateLocalMaxResVersion(int version) override {
    The<ResourceVersions>().latest = version;
    app_version->SetString(VersionLine("max_res_version", version));
  }
  // With app version 1.4 and resource version 27 the line ends in "1.4.27".
  static std::string VersionLine(std::string_view text, int version) {
    return fmt::format("{}{}.{}", GetString(text), Proxy().GetAPPVersion(), version);
  }

  void OnShowWifi(std::int64_t sizeInKB) override {
    const std::string text = std::string(GetString("update_on_update_show_wifi")) + SizeText(sizeInKB);
    ShowMessageBox(this, this, text, "wifi");
  }
  void OnShowCheckPatchesError() override { Say("update_on_update_check_patches_error", "check_patch"); }
  // The network state selects the text alone; both cases share the key "download", whose answer
  // starts the patches again.
  void OnShowDownloadError() override {
    const bool online = ZAVPlatformUtil::GetIsNetworkAvailable();
    Say(online ? "update_on_update_download_error" : "update_on_network_disabled", "download");
  }
  void OnShowUnzipError() override { Say("update_on_update_unzip_error", "unzip"); }
  void OnShowObstacle(Obstacle obstacle) override {
    Say(obstacle == Obstacle::NoRoom ? "update_device_full" : "update_device_locked", "download");
  }

  // Below 1024 the size stays in KB. Above, it is rounded to hundredths of a MB, where adding 512,
  // half the divisor, rounds to the nearest: 1234 KB gives 123912 / 1024 = 121, shown as 1.21MB.
  static std::string SizeText(std::int64_t sizeInKB) {
    if (sizeInKB < 1024) return fmt::format("{}KB", sizeInKB);
    const std::int64_t hundredths = (sizeInKB * 100 + 512) / 1024;
    return fmt::format("{}MB", static_cast<double>(hundredths) / 100);
  }

  // Handing over to the game.

  void OnUpdateRouteResult(bool) override {
    // Pictures and layouts are told of the new files before anything else is shown or looked up.
    // The result passed in is ignored, so a route that ended either way continues here.
    The<Pictures>().OnFilesArrived();
    Library<Layouts>().OnFilesArrived();
    progress_update->ChangeTo(100);
    lblContent->SetString(GetString("update_finish"));
    ReportStartupStep(8);
    if (CanSettingsBeSaved()) return StartLoadResources();
    // Text and bar are hidden while the box is open; StartLoadResources shows them again.
    ShowStatus(false);
    Say("userdefault_file_err", "start_load_resources");
  }

  // Writes a value, flushes it and reads it back. A failure of either step brings up a warning,
  // after whose answer the game is loaded all the same.
  static bool CanSettingsBeSaved() {
    constexpr std::string_view key = "valid_userdefault_status_key";
    The<Settings>().SetBool(key, true);
    return The<Settings>().Flush() && The<Settings>().GetBool(key);
  }

  void ShowStatus(bool show) {
    lblContent->SetVisible(show);
    if (CZAVNode* frame = progress_update->GetParent()) frame->SetVisible(show);
  }

  void StartLoadResources() {
    ReportStartupStep(9);
    ShowStatus(true);
    progress_update->ChangeTo(100);
    lblContent->SetString(GetString("prepare_load_res"));
    AtHandOver::Run();
    // The view is looked up before the scene is replaced, as there would be nothing to change to
    // without it. In that case the patches are forgotten and the answer to the box ends the game.
    if (!Library<Layouts>().FindView("UILoading", "UILoading")) {
      CZAVUpdateManager::ForgetPatches();
      return Say("client_file_exception", "exit_game");
    }
    ReportStartupStep(10);
    SceneManager::ReplaceSceneWithNewUI({"UILoading", "UILoading"});
  }

  // Message boxes and their answers.

  void Say(std::string_view text, std::string_view key) { ShowMessageBox(this, this, GetString(text), key); }

  // Follow-ups are delayed by a tick or two, so a step that opens a new box does not do so while
  // this one is still closing. The forced update and the exit act at once. A key without a branch
  // here does nothing.
  bool OnCommonTipsLoigcClosed(std::string_view key) override {
    if (key == "key_netinvalid_before_msg001") After(oneTick, &YRUpdateLogic::StartUpdate);
    if (key == "w001_fail") After(oneTick, &YRUpdateLogic::RetryAfterFailure);
    if (key == "force_update") return GetNewApp();
    if (key == "wifi") After(twoTicks, &YRUpdateLogic::GoOnWithPatches);
    if (key == "check_patch" || key == "download" || key == "unzip")
      After(twoTicks, &YRUpdateLogic::StartPatches);
    if (key == "start_load_resources") After(oneTick, &YRUpdateLogic::StartLoadResources);
    if (key == "exit_game") ZAVPlatformUtil::ExitGame();
    return false;
  }

  // Without a network it asks again under the same key, so the player returns here until there is
  // one.
  void RetryAfterFailure() {
    ZAVPlatformUtil::GetIsNetworkAvailable() ? StartUpdate() : Say("no_network", "w001_fail");
  }

  // The configuration needs no null test, as "force_update" is asked after CheckIsNeedUpdate has
  // verified it. On Android the app keeps running and the result is true; elsewhere it exits.
  static bool GetNewApp() {
    ZAVPlatformUtil::JumpToDownloadSetupPackUrl(Proxy().GetGameConfigModel()->GetAppDownloadUrl());
    const bool isAndroid = ZAVPlatformUtil::GetDeviceType() == "android";
    if (!isAndroid) ZAVPlatformUtil::ExitGame();
    return isAndroid;
  }

  static NotificationOverlay* FindOverlay() { return FindLogic<NotificationOverlay>(); }
};
REGISTER_LOGIC(YRUpdateLogic);
