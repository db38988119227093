/*
 * Compares two version texts by cutting one number after another off the front of both.
 */
#include "core/AppVersion.h"

#include <algorithm>
#include <charconv>
#include <cstdint>

namespace {

std::int64_t TakeVersionPart(std::string_view& version) {
  const std::string_view part = version.substr(0, version.find('.'));
  // The last part has no dot after it; the minimum keeps the cut within the text.
  version.remove_prefix(std::min(version.size(), part.size() + 1));
  std::int64_t number = 0;
  const char* const end = part.data() + part.size();
  const auto read = std::from_chars(part.data(), end, number);
  return read.ec == std::errc() && read.ptr == end ? number : 0;
}

}  // namespace

bool IsOlderVersion(std::string_view version, std::string_view other) {
  // Runs until both are used up: "1.2" equals "1.2.0", and against "1.2.1" the third round finds 0
  // < 1.
  while (!version.empty() || !other.empty()) {
    const std::int64_t own = TakeVersionPart(version), theirs = TakeVersionPart(other);
    if (own != theirs) return own < theirs;
  }
  return false;
}
