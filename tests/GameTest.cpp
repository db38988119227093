#include "tests/GameTest.h"

#include <unistd.h>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "platform/files/Folders.h"
#include "platform/http/HttpClient.h"
#include "platform/proxy/Build.h"

namespace {

/// Tables, layouts and fonts are read once for all tests of a process.
std::shared_ptr<Services> SharedLibrary() {
  static const auto library = std::make_shared<Services>();
  return library;
}

/// Log lines of names that lead nowhere, and of files that cannot be read.
constexpr std::string_view faults[]{" has no column ",    " has no key ",        " has no node ",
                                    "there is no text ",  " as another type ",   " lacks the interface ",
                                    "no class is named ", " names the unknown ", " at byte ",
                                    "not a text table",   " hears a tap on ",    " bytes more than ",
                                    " found no place in "};

}  // namespace

GameTest::GameTest()
    : game(SharedLibrary()),
      folder(std::filesystem::temp_directory_path() / ("palace-test-" + std::to_string(getpid()))) {
  The<Log>().sink = [this](std::string_view line) { log.emplace_back(line); };
  The<Clock>().SetDate(1'893'499'200'000);  // the first of January 2030, a Tuesday, at noon in UTC
  The<Folders>().writable = folder / "writable";
  The<Folders>().settings = folder / "settings";
  The<Build>().contentServer = server.Domain();
  loop.settle = [this] { server.Settle(); };
  The<HttpClient>().whileWaiting = [this] { server.Poll(); };
}

GameTest::~GameTest() {
  EXPECT_THAT(server.problems, testing::IsEmpty());
  for (const std::string& line : log)
    for (const std::string_view fault : faults)
      if (line.find(fault) != std::string::npos) ADD_FAILURE() << line;
  The<Log>().sink = [](std::string_view) {};  // the lines kept here end before the game does
  std::error_code ignored;
  std::filesystem::remove_all(folder, ignored);
}
