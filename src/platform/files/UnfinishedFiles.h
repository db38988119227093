#pragma once

#include <filesystem>

/// Where files grow until they are whole and move to their place. Each running game has a folder of its own
/// among the player's data, so that two games at once don't write into the same file. What a game that was
/// killed has left there goes when the next one takes the folder over.
class UnfinishedFiles {
 public:
  UnfinishedFiles() = default;
  ~UnfinishedFiles();
  UnfinishedFiles(const UnfinishedFiles&) = delete;
  UnfinishedFiles& operator=(const UnfinishedFiles&) = delete;

  /// For a file or a folder; empty when nothing can be written on this device.
  std::filesystem::path NextPath();

  static bool IsFolder(const std::filesystem::path& path);

 private:
  std::filesystem::path folder;
  int lock = -1;  // on the folder; it ends with the program, however that ends
  int last = 0;

  void TakeFolder();
};
