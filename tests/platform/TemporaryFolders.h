#pragma once

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <string>
#include <string_view>

#include "engine/base/Game.h"
#include "platform/files/Folders.h"

/// Gives the running game folders of its own, gone at the end of the test.
class TemporaryFolders {
 public:
  explicit TemporaryFolders(bool withRealResources = false) {
    std::string name = std::filesystem::temp_directory_path() / "palace-test-XXXXXX";
    root = mkdtemp(name.data());
    Use(withRealResources);
  }
  ~TemporaryFolders() { std::filesystem::remove_all(root); }
  TemporaryFolders(const TemporaryFolders&) = delete;
  TemporaryFolders& operator=(const TemporaryFolders&) = delete;

  /// For a further game that finds what the one before it left.
  void Use(bool withRealResources = false) const {
    Folders& folders = The<Folders>();
    if (!withRealResources) folders.resources = root / "resources";
    folders.writable = root / "writable";
    folders.settings = root / "settings";
  }

  std::string Write(std::string_view path, std::string_view content) const {
    const std::filesystem::path file = root / path;
    std::filesystem::create_directories(file.parent_path());
    std::ofstream(file, std::ios::binary) << content;
    return file;
  }
  std::string Read(std::string_view path) const {
    std::ifstream file(root / path, std::ios::binary);
    return {std::istreambuf_iterator<char>(file), {}};
  }

  std::filesystem::path root;
};
