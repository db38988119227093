#pragma once

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <string>
#include <string_view>

#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "platform/files/Folders.h"

/// A game with configuration tables of the test's own.
class OwnTables : public testing::Test {
 protected:
  OwnTables() {
    The<Log>().sink = [](std::string_view) {};  // the rows lack what the test does not look at
    The<Folders>().writable = folder;
    The<Folders>().patchesFirst = true;
    std::filesystem::create_directories(folder / "tables");
  }
  ~OwnTables() override { std::filesystem::remove_all(folder); }

  /// Before its first use.
  void Write(std::string_view table, std::string_view records) {
    std::ofstream(folder / "tables" / (std::string(table) + ".json")) << records;
  }

 private:
  Game game;
  std::filesystem::path folder =
      std::filesystem::temp_directory_path() / ("palace-tables-" + std::to_string(getpid()));
};
