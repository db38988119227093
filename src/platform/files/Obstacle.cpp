#include "platform/files/Obstacle.h"

#include <unistd.h>

#include <system_error>

namespace fs = std::filesystem;

Obstacle FindObstacle(const fs::path& folder, std::uint64_t bytes) {
  std::error_code failure;
  fs::create_directories(folder, failure);
  if (access(folder.c_str(), W_OK | X_OK) != 0) return Obstacle::NoRights;
  const fs::space_info space = fs::space(folder, failure);
  const bool isKnown = !failure && space.capacity > 0;  // some network drives count nothing
  return isKnown && space.available < bytes ? Obstacle::NoRoom : Obstacle::None;
}
