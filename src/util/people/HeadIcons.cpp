#include "util/people/HeadIcons.h"

#include <fmt/format.h>

#include "common/Fields.h"
#include "data/cache/YRLoginCacheModel.h"
#include "data/config/Cards.h"
#include "define/Events.h"
#include "define/Values.h"
#include "engine/base/Log.h"
#include "engine/graphics/Pictures.h"
#include "engine/nodes/CZAVSprite.h"
#include "module/observer/YRNodeObserver.h"
#include "platform/files/FileUtil.h"
#include "platform/http/CZAVHttpHelpler.h"
#include "platform/settings/Settings.h"
#include "protocol/YRHttpBridge.h"
#include "util/things/PicturePaths.h"

namespace {

constexpr std::string_view iconExists = "exist", iconDownloading = "downloading";

/// The only form in which the server names uploaded pictures. The name becomes a path and a settings key, so
/// no other is let through.
bool IsUploadedIcon(std::string_view name) {
  return name.starts_with("u_") && name.size() > 2 &&
         name.find_first_not_of("0123456789", 2) == std::string_view::npos;
}

/// A file that turns out to be no picture is gone by now.
bool HasGoodFile(std::string_view iconName) {
  return The<Pictures>().FindFace(YRUtils::GetLocalHeadIconUrl(iconName)) != nullptr;
}

void ShowUploadedIcon(CZAVSprite& sprite, std::string_view iconName) {
  constexpr float limit = 82;
  sprite.SetSpriteFilePathFull(YRUtils::GetLocalHeadIconUrl(iconName));
  const Size size = sprite.GetContentSize();
  if (size.width > limit || size.height > limit) sprite.SetContentSize({limit, limit});
}

}  // namespace

namespace YRUtils {

void SetHeadIcon(CZAVSprite* sprite, std::string_view head, int gender, std::int64_t roleId) {
  if (!sprite) return;
  YRHeadIconManager& icons = The<YRHeadIconManager>();
  // A picture that it still waits for is that of somebody else.
  icons.Remove(sprite);
  const auto showDefault = [&] { sprite->SetSpriteFilePathRelative(GetHeadIconUrlByGender(gender)); };

  if (head.empty() || head == "0") return showDefault();
  if (head.starts_with('s')) {
    const CardRow* card = ModelManager::GetJsonModel(YRDefine::JSON::card_define).Find(Fields{head, "_"}[1]);
    return card ? SetRoleCardPic(*sprite, *card, YRDefine::cardPicType::head) : showDefault();
  }
  if (!head.starts_with('u')) return;
  if (!IsUploadedIcon(head)) return showDefault();

  const std::string status = icons.CheckHeadIconExist(head);
  if (status == iconExists && HasGoodFile(head)) return ShowUploadedIcon(*sprite, head);
  showDefault();
  if (status == iconDownloading)
    icons.Add(*sprite, head);
  else
    icons.DownloadHeadIcon(*sprite, roleId, head);
}

std::string GetServerHeadIconUrl(std::string_view iconName, std::int64_t roleId) {
  // The server spreads the players over three levels of folders.
  constexpr std::int64_t base = 500;
  return fmt::format("{}/GameConfig/dynData/user/{}/{}/{}/{}/{}/{}.jpg", YRHttpBridge::GetGameWebServerUrl(),
                     YRCacheManager::GetLoginInfoModel().GetServerId(), roleId / (base * base * base),
                     roleId / (base * base) % base, roleId / base % base, roleId, iconName);
}

std::string GetLocalHeadIconUrl(std::string_view iconName) {
  return FileUtil::RelativePathToFullPath(fmt::format("{}.jpg", iconName), true);
}

}  // namespace YRUtils

YRHeadIconManager::YRHeadIconManager() {
  The<YRNodeObserver>().forget = [this](const CZAVNode* sprite) { Remove(sprite); };
}
YRHeadIconManager::~YRHeadIconManager() { The<YRNodeObserver>().forget = nullptr; }

// What is on the device.

std::string YRHeadIconManager::CheckHeadIconExist(std::string_view iconName) const {
  const std::string status = The<Settings>().GetString(iconName);
  if (status == iconDownloading) return mark_tb.contains(iconName) ? status : "";
  if (status == iconExists && !FileUtil::CheckFileExistWithFullPath(YRUtils::GetLocalHeadIconUrl(iconName)))
    return "";
  return status;
}

void YRHeadIconManager::SetHeadIconExist(std::string_view iconName, std::string_view status) {
  The<Settings>().SetString(iconName, status);
  The<Settings>().Flush();
}

// Downloads.

void YRHeadIconManager::DownloadHeadIcon(CZAVSprite& sprite, std::int64_t roleId, std::string_view iconName) {
  constexpr std::int64_t mostBytes = 4 << 20;
  mark_tb.emplace(iconName);
  Add(sprite, iconName);
  CZAVHttpHelpler::GetFileAsync(YRDefine::Event::GetRoleHeadIconFromWebServer,
                                YRUtils::GetServerHeadIconUrl(iconName, roleId),
                                YRUtils::GetLocalHeadIconUrl(iconName), mostBytes);
  The<Settings>().SetString(iconName, iconDownloading);
}

void YRHeadIconManager::OnDownloadEnded(std::string_view savedPath) {
  constexpr std::string_view ending = ".jpg";
  std::string_view name = savedPath.substr(savedPath.rfind('/') + 1);
  const bool isPicture = name.ends_with(ending);
  if (isPicture) name.remove_suffix(ending.size());
  if (isPicture && IsUploadedIcon(name))
    IconDownLoaded(name);
  else
    WriteLog(fmt::format("a head icon was not downloaded: {}", savedPath));
}

void YRHeadIconManager::IconDownLoaded(std::string_view iconName) {
  The<Pictures>().OnFilesArrived();
  if (!HasGoodFile(iconName)) return WriteLog(fmt::format("the head icon {} is no picture", iconName));
  SetHeadIconExist(iconName, iconExists);
  for (const auto& [node, waiting] : table) {
    if (waiting.icon_name != iconName) continue;
    if (waiting.sprite->GetPicturePath() == waiting.shownMeanwhile)
      ShowUploadedIcon(*waiting.sprite, iconName);
  }
  std::erase_if(table, [&](const auto& entry) { return entry.second.icon_name == iconName; });
}

// Sprites.

void YRHeadIconManager::Add(CZAVSprite& sprite, std::string_view iconName) {
  table.insert_or_assign(&sprite, Waiting{&sprite, std::string(iconName), sprite.GetPicturePath()});
  YRNodeObserver::Proxy().Attach(sprite);
}
void YRHeadIconManager::Remove(const CZAVNode* sprite) { table.erase(sprite); }
