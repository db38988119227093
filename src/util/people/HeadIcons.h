#pragma once

#include <cstdint>
#include <set>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>

#include "util/people/HeadReader.h"

class CZAVNode;
class CZAVSprite;

/// The head pictures of players. One may be the picture of a role card or one that the player has uploaded:
/// such a picture is downloaded when it is first to be seen, and the sprites that wait for it get it then.
namespace YRUtils {

/// Shows a player's head. An uploaded picture appears when it is there.
void SetHeadIcon(CZAVSprite* sprite, std::string_view head, int gender, std::int64_t roleId);

// An uploaded picture, "u_" and digits: where it comes from, and where it lies on this device.
std::string GetServerHeadIconUrl(std::string_view iconName, std::int64_t roleId);
std::string GetLocalHeadIconUrl(std::string_view iconName);

}  // namespace YRUtils

/// The uploaded head pictures on their way from the web server. Reached as `The<YRHeadIconManager>()`.
class YRHeadIconManager {
 public:
  YRHeadIconManager();
  ~YRHeadIconManager();

  /// "exist", "downloading", or "" when it is to be downloaded.
  std::string CheckHeadIconExist(std::string_view iconName) const;
  void SetHeadIconExist(std::string_view iconName, std::string_view status);

  void DownloadHeadIcon(std::int64_t roleId, std::string_view iconName);
  /// The main scene hands over what the download's event says: the path of the saved file, or "fail".
  void OnDownloadEnded(std::string_view savedPath);

  /// A file that is there is read before its first picture can be shown.
  void Read(std::string_view iconName) { reader.Read(YRUtils::GetLocalHeadIconUrl(iconName)); }
  bool IsRead(std::string_view iconName) const { return readIcons.contains(iconName); }

  /// The sprite waits for the picture, and for no other.
  void Add(CZAVSprite& sprite, std::string_view iconName, std::int64_t roleId);
  void Remove(const CZAVNode* sprite);

 private:
  struct Waiting {
    CZAVSprite* sprite;
    std::string icon_name;
    std::int64_t roleId;
    std::string shownMeanwhile;  // another picture since then means that the sprite shows somebody else
  };
  std::unordered_map<const CZAVNode*, Waiting> table;
  std::set<std::string, std::less<>> mark_tb;  // the downloads of this run
  std::set<std::string, std::less<>> readIcons;
  HeadReader reader{[this](const std::string& file, Surface pixels) { OnRead(file, std::move(pixels)); }};

  /// Those that nobody has seen for a month, each with its line in the settings.
  static void DropForgotten();
  void OnRead(const std::string& file, Surface pixels);
  void DownloadAgain(std::string_view iconName);
  void IconDownLoaded(std::string_view iconName);
};
