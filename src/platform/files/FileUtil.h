#pragma once

#include <filesystem>
#include <string>
#include <string_view>

/// The game's files by relative path, such as "MIRELOT_M_RES/image/rank/3.jpg". They lie in the resource
/// folder delivered with the program or in the player's writable folder. A path that would leave its folder
/// ("..", an absolute path, a link) has no full path: it gives "", and no file exists there.
namespace FileUtil {

/// Where the game reads the file: the patched one where there is one and patches are in use.
std::string RelativePathToFullPath(std::string_view path);
/// In the writable folder, or as delivered.
std::string RelativePathToFullPath(std::string_view path, bool writable);

/// The delivered file in whose place a patched one stands, for when that turns out to be damaged; "" when
/// there is none.
std::string DeliveredInPlaceOf(const std::string& fullPath);

/// In any folder whose content comes from outside. Links are refused: neither archives nor downloads bring
/// them.
std::string PathInside(const std::filesystem::path& folder, std::string_view relative);

bool CheckFileExistWithFullPath(std::string_view fullPath);
bool CheckFileExistWithRelativePath(std::string_view path);
bool CheckFileExistWithRelativePath(std::string_view path, bool writable);

/// The whole file, "" when there is none.
std::string GetFileData(std::string_view fullPath);
/// Writes the whole file or, when that fails, leaves the old one as it was.
bool ReplaceFile(const std::string& fullPath, std::string_view content);

void SetLoadFromWriteablePath(bool on);
bool GetLoadFromWriteablePath();
void SetUseEncryptRes(bool on);

/// The folder of the game's resources, relative like every path.
constexpr std::string_view GetResPath() { return "MIRELOT_M_RES"; }
constexpr std::string_view GetPngSuffix() { return "png"; }
constexpr std::string_view GetJpgSuffix() { return "jpg"; }

}  // namespace FileUtil
