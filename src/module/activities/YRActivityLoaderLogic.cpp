/*
 * Brings the activities from the content server into the activity model, one step starting the
 * next. The menu is downloaded and parsed, then the archive is downloaded and unpacked, and
 * finally the file of each menu entry is parsed and openActivityWin is sent. The steps are joined
 * by events, whose handlers get "fail" in place of a path when something went wrong and then end
 * in GiveUp. With loadLocalPloy set, saved files are read and both downloads are skipped.
 */
#include <fmt/format.h>

#include <memory>

#include "common/Notices.h"
#include "data/cache/YRActivityCacheModel.h"
#include "data/cache/YRLoginCacheModel.h"
#include "define/Activities.h"
#include "define/Events.h"
#include "framework/ZAVLogicExtend.h"
#include "module/activities/ActivityLoader.h"
#include "module/activities/Events.h"
#include "platform/files/CZAVZip.h"
#include "platform/files/FileUtil.h"
#include "platform/http/CZAVHttpHelpler.h"
#include "util/Guide.h"
#include "util/server/ThisServer.h"

using YRCacheManager::GetActivityModel;

class YRActivityLoaderLogic final : public ZAVLogicExtend, public ActivityLoader {
  // 32 << 20 is 33,554,432 bytes, or 32 MiB; the unzip call gets it together with the name filter.
  static constexpr std::uint64_t mostBytesOfActivities = 32 << 20;
  // The version announced when the menu was requested, to be compared when it arrives.
  std::string menuVersion;

  void RegisterCallback() override {
    using Self = YRActivityLoaderLogic;
    RegisterMessageFunc(YRDefine::Event::loadPloyMenu, MFT_HttpEventReceived,
                        &Self::OnReceivedPloyMenuHandler);
    RegisterMessageFunc(YRDefine::Event::load_ploy_zip_complete_event, MFT_HttpEventReceived,
                        &Self::LoadPloyZipCompleteHandler);
    RegisterMessageFunc(YRDefine::Event::unzip_ploy_complete_event, MFT_UnzipEventReceived,
                        &Self::UnZipPloyCompleteHandler);
  }

  void LoadPloyMenuHandler() override {
    menuVersion = CurrentVersion();
    if (YRDefine::loadLocalPloy) return OnReceivedPloyMenuHandler(Saved("ployMenu.xml"));
    YRUtils::ShowLoadingAnimation(TimeOut_Http);
    CZAVHttpHelpler::GetFileAsync(YRDefine::Event::loadPloyMenu, YRUtils::GetPloyMenuUrl(),
                                  Saved("ployMenu.xml"));
  }

  void OnReceivedPloyMenuHandler(std::string_view path) {
    // Comes before the checks, so that a failure does not leave the animation running.
    YRUtils::HideLoadingAnimation();
    if (path == "fail") return GiveUp("load_activity_xml_fail");
    const auto menu = XmlObjects::Load(std::string(path));
    if (!menu) return GiveUp("parse_activity_xml_fail");
    // The version changed while the menu was on its way, so this menu is dropped and the current
    // one fetched before anything reaches the model.
    if (menuVersion != CurrentVersion()) return LoadPloyMenuHandler();
    GetActivityModel().ParsePloyMenuHandler(*menu);
    YRDefine::loadLocalPloy ? UnZipPloyCompleteHandler("") : LoadPloyZipHandler();
  }

  void LoadPloyZipHandler() override {
    // The archive gets twice the usual time, and the animation the same limit as the transfer.
    constexpr int timeOut = 2 * static_cast<int>(TimeOut_Http);
    YRUtils::ShowLoadingAnimation(timeOut);
    CZAVHttpHelpler::SetCurlTimeout(timeOut);
    CZAVHttpHelpler::GetFileAsync(YRDefine::Event::load_ploy_zip_complete_event, YRUtils::GetPloyZipUrl(),
                                  Saved("ployMenu.zip"));
  }

  void LoadPloyZipCompleteHandler(std::string_view path) {
    YRUtils::HideLoadingAnimation();
    if (path == "fail") return GiveUp("load_zip_ploy_fail");
    // Unpacks into the resource folder itself, so "ploy/31.xml" lands where Saved looks for it
    // later.
    CZAVZip::UnzipFileSync(YRDefine::Event::unzip_ploy_complete_event, std::string(path),
                           FileUtil::RelativePathToFullPath(FileUtil::GetResPath(), true),
                           {IsActivityFile, mostBytesOfActivities});
  }

  void UnZipPloyCompleteHandler(std::string_view folder) {
    if (folder == "fail") return GiveUp("unzip_ploy_fail");
    YRActivityCacheModel& model = GetActivityModel();
    // The server has announced other activities while the archive was on its way.
    if (!model.HasMenu()) return LoadPloyMenuHandler();
    // An entry whose file is absent or cannot be parsed is skipped; the others still load and the
    // event is still sent.
    for (const ActivityMenuEntry& entry : *model.GetMenuData())
      if (const auto activity = XmlObjects::Load(Saved(fmt::format("ploy/{}.xml", entry.ployId))))
        model.ParsePloyItemHandler(entry.ployId, *activity);
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::openActivityWin);
  }

  // Ends the loading without openActivityWin; the reason is the key of the notice shown to the
  // player.
  static void GiveUp(std::string_view reason) {
    GetActivityModel().ForgetRetries();
    YRUtils::ShowNotice(reason);
    YRUtils::PostNewGuideJustWatchDoneEvent();
  }

  static std::string Saved(std::string_view name) {
    return FileUtil::RelativePathToFullPath(fmt::format("{}/{}", FileUtil::GetResPath(), name), true);
  }
  static const std::string& CurrentVersion() { return YRCacheManager::GetLoginInfoModel().GetPloyVersion(); }

  /// "ploy/31.xml". Nothing else may come out of the archive, into a folder full of the game's resources.
  static bool IsActivityFile(std::string_view name) {
    constexpr std::string_view folder = "ploy/", kind = ".xml";
    // "ploy/.xml" is 9 characters long, no more than folder and kind together, and is refused for
    // want of a number. From "ploy/31.xml" the digits "31" remain, while "ploy/a/3.xml" leaves
    // "a/3" and fails the last test.
    if (name.size() <= folder.size() + kind.size() || !name.starts_with(folder) || !name.ends_with(kind))
      return false;
    name.remove_prefix(folder.size());
    name.remove_suffix(kind.size());
    return name.find_first_not_of("0123456789") == name.npos;
  }
};

// Adds a new loader at each call. It is held as its base type because RegisterCallback is private
// in the class itself, and it gets its name and handlers before it joins the scene.
void AddActivityLoader(ZAVLogicExtend& scene) {
  const std::shared_ptr<ZAVLogicExtend> loader = std::make_shared<YRActivityLoaderLogic>();
  loader->SetLogicName(ActivityLoader::name);
  loader->RegisterCallback();
  scene.AddSubLogic(loader);
}
