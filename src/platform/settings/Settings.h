#pragma once

#include <functional>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>

/// What the game remembers on this device between two runs: the last server, the music switch, the guides
/// already seen. Writes reach the disk with `Flush`, each value that this game has changed and no other: a
/// second game of the same player keeps its own. Passwords never go here, see `Credentials`.
class Settings {
 public:
  Settings();

  /// "" for a key that was never set.
  std::string GetString(std::string_view key) const;
  bool GetBool(std::string_view key, bool otherwise = false) const;
  void SetString(std::string_view key, std::string_view value);
  /// Forgets the keys that it says so of; false when there are none.
  bool Drop(const std::function<bool(std::string_view key)>& isOver);
  void SetBool(std::string_view key, bool value) { SetString(key, value ? "true" : "false"); }

  /// False when the device does not take them; the game goes on with what it has in memory.
  bool Flush();

 private:
  using Values = std::map<std::string, std::string, std::less<>>;
  Values values;
  std::set<std::string> changed;  // keys that were set or dropped since the last flush

  static std::optional<Values> Read();
};
