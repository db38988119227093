#pragma once

#include <string>

/// What kind of build runs: its version, and the store or publisher that it was made for. The program's
/// options and tests change it before the first screen opens.
struct Build {
  std::string appVersion = "1.3.0";
  std::string productCode = "mirelot";
  std::string productId = "1";
  std::string operatorId = "pc";
  bool isInner = false;

  /// The content server to ask first, before those that were delivered with the build.
  std::string contentServer;
};
