#pragma once

#include <filesystem>
#include <functional>
#include <string>

/// Where the files of this run lie. A test or a step file points all three at folders of its own.
struct Folders {
  Folders();

  std::filesystem::path resources;  // delivered with the program, never written
  std::filesystem::path writable;   // downloads and resource patches, among the player's data
  std::filesystem::path settings;   // what the game remembers, among the player's configuration

  /// Patched files come before the delivered ones.
  bool patchesFirst = false;
  /// How a build that delivers encrypted resources reads a file; others come back as they are.
  std::function<std::string(std::string)> decrypt;
  bool isEncrypted = false;
};
