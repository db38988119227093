#include "platform/files/FileUtil.h"

#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <system_error>

#include "engine/base/Game.h"
#include "platform/files/Folders.h"

namespace fs = std::filesystem;

namespace {

bool StaysInside(const fs::path& relative) {
  if (relative.empty() || relative.is_absolute()) return false;
  return std::find(relative.begin(), relative.end(), "..") == relative.end();
}

}  // namespace

namespace FileUtil {

std::string RelativePathToFullPath(std::string_view path) {
  if (GetLoadFromWriteablePath()) {
    std::string patched = RelativePathToFullPath(path, true);
    if (CheckFileExistWithFullPath(patched)) return patched;
  }
  return RelativePathToFullPath(path, false);
}

std::string RelativePathToFullPath(std::string_view path, bool writable) {
  const Folders& folders = The<Folders>();
  if (writable) return PathInside(folders.writable, path);
  return StaysInside(path) ? folders.resources / path : "";
}

std::string DeliveredInPlaceOf(const std::string& fullPath) {
  const fs::path relative = fs::path(fullPath).lexically_relative(The<Folders>().writable);
  std::string delivered = RelativePathToFullPath(relative.native(), false);
  return CheckFileExistWithFullPath(delivered) ? delivered : "";
}

std::string PathInside(const fs::path& folder, std::string_view relative) {
  if (!StaysInside(relative)) return "";
  std::error_code none;
  fs::path place = folder;
  for (const fs::path& part : fs::path(relative)) {
    place /= part;
    if (fs::is_symlink(fs::symlink_status(place, none))) return "";
  }
  return place;
}

bool CheckFileExistWithFullPath(std::string_view fullPath) {
  std::error_code none;
  return fs::is_regular_file(fullPath, none);
}

bool CheckFileExistWithRelativePath(std::string_view path) {
  return CheckFileExistWithFullPath(RelativePathToFullPath(path));
}

bool CheckFileExistWithRelativePath(std::string_view path, bool writable) {
  return CheckFileExistWithFullPath(RelativePathToFullPath(path, writable));
}

std::string GetFileData(std::string_view fullPath) {
  if (!CheckFileExistWithFullPath(fullPath)) return "";
  std::ifstream file(std::string(fullPath), std::ios::binary | std::ios::ate);
  std::string content(static_cast<std::size_t>(std::max<std::streamoff>(file.tellg(), 0)), '\0');
  file.seekg(0).read(content.data(), static_cast<std::streamsize>(content.size()));
  const Folders& folders = The<Folders>();
  return folders.isEncrypted && folders.decrypt ? folders.decrypt(std::move(content)) : content;
}

bool ReplaceFile(const std::string& fullPath, std::string_view content) {
  std::error_code failure;
  fs::create_directories(fs::path(fullPath).parent_path(), failure);
  const std::string unfinished = fullPath + ".new" + std::to_string(getpid());  // two games may write at once
  std::ofstream file(unfinished, std::ios::binary);
  file.write(content.data(), static_cast<std::streamsize>(content.size()));
  file.close();
  if (file) fs::rename(unfinished, fullPath, failure);
  if (file && !failure) return true;
  fs::remove(unfinished, failure);
  return false;
}

void SetLoadFromWriteablePath(bool on) { The<Folders>().patchesFirst = on; }
bool GetLoadFromWriteablePath() { return The<Folders>().patchesFirst; }
void SetUseEncryptRes(bool on) { The<Folders>().isEncrypted = on; }

}  // namespace FileUtil
