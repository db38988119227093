/*
 * Chooses the picture for a player's head and brings uploaded ones from the server to the sprite.
 * SetHeadIcon shows a default first and enters the sprite in the manager's table. The file then
 * goes through DownloadHeadIcon, OnDownloadEnded and the reader to OnRead, or straight to the
 * reader if it is already on the device. OnRead hands on the pixels, and IconDownLoaded gives the
 * picture to the sprites that still wait. The settings keep a status for each picture across runs,
 * while mark_tb and readIcons count for this run alone.
 */
#include "util/people/HeadIcons.h"

#include <fmt/format.h>

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <system_error>
#include <utility>

#include "common/Fields.h"
#include "data/cache/YRLoginCacheModel.h"
#include "data/config/Cards.h"
#include "define/Events.h"
#include "define/Values.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/graphics/Pictures.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/WatchedNodes.h"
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

/// What the file shows; "" for any other file.
std::string_view IconIn(std::string_view file) {
  constexpr std::string_view ending = ".jpg";
  // Without a slash rfind gives npos, and adding 1 makes that 0, so the whole text is taken:
  // "fail" ends as "". "/tmp/u_12.jpg" gives "u_12", a view into the caller's string, which must
  // outlive it.
  std::string_view name = file.substr(file.rfind('/') + 1);
  if (!name.ends_with(ending)) return "";
  name.remove_suffix(ending.size());
  return IsUploadedIcon(name) ? name : "";
}

/// As a file's own date, which tells when it was last shown.
std::filesystem::file_time_type DaysAgo(int days) {
  const std::chrono::milliseconds now(The<Clock>().Date());
  return std::chrono::file_clock::from_sys(std::chrono::sys_time(now - std::chrono::days(days)));
}

void ShowUploadedIcon(CZAVSprite& sprite, std::string_view iconName) {
  constexpr float limit = 82;
  sprite.SetSpriteFilePathFull(YRUtils::GetLocalHeadIconUrl(iconName));
  const Size size = sprite.GetContentSize();
  // A picture of 100 by 60 becomes 82 by 82; one of 60 by 60 keeps its size.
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
  if (status == iconExists && icons.IsRead(head)) return ShowUploadedIcon(*sprite, head);
  // The default must be set before Add, which notes the sprite's present picture. IconDownLoaded
  // passes over a sprite that shows another one by then.
  showDefault();
  icons.Add(*sprite, head, roleId);
  if (status == iconExists) icons.Read(head);
  if (status.empty()) icons.DownloadHeadIcon(roleId, head);
}

std::string GetServerHeadIconUrl(std::string_view iconName, std::int64_t roleId) {
  // The server spreads the players over three levels of folders.
  constexpr std::int64_t base = 500;
  // Role 1234567 lies in 0/4/469/1234567: divided by 250000 it gives 4, and divided by 500 it
  // gives 2469, of which the remainder by 500 is 469.
  return fmt::format("{}/GameConfig/dynData/user/{}/{}/{}/{}/{}/{}.jpg", YRHttpBridge::GetGameWebServerUrl(),
                     YRCacheManager::GetLoginInfoModel().GetServerId(), roleId / (base * base * base),
                     roleId / (base * base) % base, roleId / base % base, roleId, iconName);
}

std::string GetLocalHeadIconUrl(std::string_view iconName) {
  return FileUtil::RelativePathToFullPath(fmt::format("{}.jpg", iconName), true);
}

}  // namespace YRUtils

YRHeadIconManager::YRHeadIconManager() {
  // The table holds bare pointers, so a sprite that is destroyed must leave it at once.
  The<WatchedNodes>().onDestroyed = [this](const CZAVNode* sprite) { Remove(sprite); };
  DropForgotten();
}
YRHeadIconManager::~YRHeadIconManager() { The<WatchedNodes>().onDestroyed = nullptr; }

// What is on the device.

std::string YRHeadIconManager::CheckHeadIconExist(std::string_view iconName) const {
  const std::string status = The<Settings>().GetString(iconName);
  // A download left over from an earlier run is not in mark_tb, and the empty answer lets it be
  // started anew.
  if (status == iconDownloading) return mark_tb.contains(iconName) ? status : "";
  if (status == iconExists && !FileUtil::CheckFileExistWithFullPath(YRUtils::GetLocalHeadIconUrl(iconName)))
    return "";
  return status;
}

void YRHeadIconManager::SetHeadIconExist(std::string_view iconName, std::string_view status) {
  The<Settings>().SetString(iconName, status);
  The<Settings>().Flush();
}

void YRHeadIconManager::DropForgotten() {
  const auto isForgotten = [monthAgo = DaysAgo(30)](std::string_view key) {
    if (!IsUploadedIcon(key)) return false;
    const std::string file = YRUtils::GetLocalHeadIconUrl(key);
    std::error_code none;
    // For a missing file last_write_time gives the earliest date instead of throwing, so its line
    // in the settings goes too. OnRead renews the date: a picture last read 29 days ago stays, one
    // last read 31 days ago goes.
    if (std::filesystem::last_write_time(file, none) > monthAgo) return false;
    std::filesystem::remove(file, none);
    return true;
  };
  if (The<Settings>().Drop(isForgotten)) The<Settings>().Flush();
}

// Downloads.

void YRHeadIconManager::DownloadHeadIcon(std::int64_t roleId, std::string_view iconName) {
  constexpr std::int64_t mostBytes = 4 << 20;
  mark_tb.emplace(iconName);
  CZAVHttpHelpler::GetFileAsync(YRDefine::Event::GetRoleHeadIconFromWebServer,
                                YRUtils::GetServerHeadIconUrl(iconName, roleId),
                                YRUtils::GetLocalHeadIconUrl(iconName), mostBytes);
  // This needs no flush: in a later run, which starts with an empty mark_tb, the status counts as
  // none.
  The<Settings>().SetString(iconName, iconDownloading);
}

void YRHeadIconManager::OnDownloadEnded(std::string_view savedPath) {
  if (IconIn(savedPath).empty())
    return WriteLog(fmt::format("a head icon was not downloaded: {}", savedPath));
  reader.Read(savedPath);
}

void YRHeadIconManager::OnRead(const std::string& file, Surface pixels) {
  const std::string_view iconName = IconIn(file);
  std::error_code ignored;
  if (!pixels) {
    WriteLog(fmt::format("the head icon {} is no picture", iconName));
    std::filesystem::remove(file, ignored);
    return DownloadAgain(iconName);
  }
  // The pixels must be in place before IconDownLoaded sets sprites to the picture.
  The<Pictures>().AddFace(file, std::move(pixels));
  std::filesystem::last_write_time(file, DaysAgo(0), ignored);
  readIcons.emplace(iconName);
  IconDownLoaded(iconName);
}

/// What an earlier run took for a picture.
void YRHeadIconManager::DownloadAgain(std::string_view iconName) {
  const auto waits = [=](const auto& entry) { return entry.second.icon_name == iconName; };
  const auto waiting = std::find_if(table.begin(), table.end(), waits);
  // Without the test of mark_tb a file that is broken on the server would be fetched and thrown
  // away without end. The waiting sprite's entry supplies the roleId that the address needs.
  if (!mark_tb.contains(iconName) && waiting != table.end())
    DownloadHeadIcon(waiting->second.roleId, iconName);
}

void YRHeadIconManager::IconDownLoaded(std::string_view iconName) {
  if (CheckHeadIconExist(iconName) != iconExists) SetHeadIconExist(iconName, iconExists);
  for (const auto& [node, waiting] : table) {
    if (waiting.icon_name != iconName) continue;
    if (waiting.sprite->GetPicturePath() == waiting.shownMeanwhile)
      ShowUploadedIcon(*waiting.sprite, iconName);
  }
  // Erased after the loop, as erasing inside it would invalidate its iterator. Sprites that were
  // passed over go too. iconName must not be a view of an entry's own icon_name, which dies here.
  std::erase_if(table, [&](const auto& entry) { return entry.second.icon_name == iconName; });
}

// Sprites.

void YRHeadIconManager::Add(CZAVSprite& sprite, std::string_view iconName, std::int64_t roleId) {
  table.insert_or_assign(&sprite, Waiting{&sprite, std::string(iconName), roleId, sprite.GetPicturePath()});
  sprite.SetWatched();
}
void YRHeadIconManager::Remove(const CZAVNode* sprite) { table.erase(sprite); }
