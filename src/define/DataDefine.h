#pragma once

#include <string_view>

/// Defines whose values belong to the release and not to the program: opening levels, guide steps, sound
/// files. They stand in `resources/defines.json` and are used like the number or the text that they are.
struct NumberDefine {
  std::string_view table, key;
  /// 0 for a missing one; the log says so.
  operator int() const;  // NOLINT: that is what it is for
};
struct TextDefine {
  std::string_view table, key;
  operator std::string_view() const;  // NOLINT
};
