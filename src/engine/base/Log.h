#pragma once

#include <functional>
#include <string>
#include <string_view>

/// The engine's log: one line a call, to the console by default. Tests listen to it.
class Log {
 public:
  std::function<void(std::string_view line)> sink;
  void Write(std::string_view line);
};

/// Writes one line; every "%" becomes "-".
void WriteLog(std::string_view text);
void WriteLog(long long number);
