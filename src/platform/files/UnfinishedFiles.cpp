#include "platform/files/UnfinishedFiles.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <string>
#include <system_error>

#include "engine/base/Game.h"
#include "platform/files/Folders.h"

namespace fs = std::filesystem;

namespace {
constexpr std::string_view folderName = ".unfinished";
}

UnfinishedFiles::~UnfinishedFiles() {
  if (lock >= 0) close(lock);
}

fs::path UnfinishedFiles::NextPath() {
  if (lock < 0) TakeFolder();
  return lock < 0 ? fs::path() : folder / std::to_string(++last);
}

void UnfinishedFiles::TakeFolder() {
  std::error_code none;
  for (int game = 1;; ++game) {
    folder = The<Folders>().writable / (std::string(folderName) + std::to_string(game));
    fs::create_directories(folder, none);
    lock = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (lock < 0) return;
    if (flock(lock, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) break;
    close(lock);
  }
  for (const auto& left : fs::directory_iterator(folder, none)) fs::remove_all(left.path(), none);
}

bool UnfinishedFiles::IsFolder(const fs::path& path) {
  return path.filename().native().starts_with(folderName);
}
