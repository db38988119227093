#include "platform/files/Folders.h"

#include <cstdlib>
#include <string_view>
#include <system_error>

namespace fs = std::filesystem;

namespace {

fs::path ResourcesOfThisProgram() {
  std::error_code none;
  const fs::path delivered = fs::read_symlink("/proc/self/exe", none).parent_path() / "resources";
  return fs::is_directory(delivered, none) ? delivered : fs::path(PALACE_SOURCE "/resources");
}

fs::path PlayersFolder(const char* variable, std::string_view belowHome) {
  const char* named = std::getenv(variable);
  if (named && fs::path(named).is_absolute()) return fs::path(named) / "palace";
  const char* home = std::getenv("HOME");
  return (home ? fs::path(home) : fs::temp_directory_path()) / belowHome / "palace";
}

}  // namespace

Folders::Folders()
    : resources(ResourcesOfThisProgram()),
      writable(PlayersFolder("XDG_DATA_HOME", ".local/share")),
      settings(PlayersFolder("XDG_CONFIG_HOME", ".config")) {}
