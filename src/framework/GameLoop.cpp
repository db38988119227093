#include "framework/GameLoop.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/actions/Action.h"
#include "engine/base/Afterlife.h"
#include "engine/base/Game.h"
#include "engine/base/Scheduler.h"
#include "engine/graphics/Pictures.h"
#include "engine/nodes/NodeEvents.h"
#include "framework/LogicManager.h"
#include "framework/NodeMessages.h"
#include "framework/StateChanges.h"
#include "platform/Events.h"
#include "platform/files/FileUtil.h"
#include "platform/files/Folders.h"
#include "platform/http/HttpClient.h"
#include "platform/layout/Flow.h"
#include "platform/texts/XMLManager.h"

namespace {

/// The word on a picture that is not there: the text "picture_<file name>", where the game has one. A file
/// that is only numbered goes with its two folders: "picture_travel/title/3".
std::string CaptionOf(std::string_view path) {
  const std::size_t folderEnd = path.rfind('/');
  const std::string_view file = path.substr(folderEnd + 1), name = file.substr(0, file.find('.'));
  std::string key = "picture_";
  if (folderEnd != path.npos && name.find_first_not_of("0123456789") == name.npos) {
    const std::size_t above = path.rfind('/', folderEnd - 1);
    const std::size_t start = above == path.npos || above == 0 ? path.npos : path.rfind('/', above - 1);
    key.append(path.substr(start + 1, folderEnd - start));
  }
  return std::string(XMLManager::GetString(key.append(name)));
}

/// Movements get no more than this of a long sleep: everything that ends has ended by then, and endless ones
/// need not make up for hours.
constexpr Clock::Milliseconds longestMove = 60'000;

}  // namespace

GameLoop::GameLoop() {
  The<LiveLogics>();
  The<NodeEvents>().report = [](NodeEvent happened, CZAVNode& node) {
    The<EventQueue>().Push(NodeMessages::Make(happened, node));
  };
  The<Pictures>().locate = [](std::string_view path) {
    if (path.starts_with('/')) return std::string(path);  // a downloaded picture comes with its full path
    const bool isFrame = path.find('/') == path.npos;     // of a sheet, known by its name alone
    return FileUtil::RelativePathToFullPath(isFrame ? fmt::format("MIRELOT_M_RES/frames/{}", path)
                                                    : std::string(path));
  };
  The<Pictures>().discard = [](const std::string& file) {
    std::error_code none;
    return file.starts_with(The<Folders>().writable.native() + '/') && std::filesystem::remove(file, none);
  };
  The<Pictures>().caption = CaptionOf;
}

void GameLoop::Step(Clock::Milliseconds milliseconds) {
  The<Afterlife>().Free();
  The<Clock>().Advance(milliseconds);
  The<HttpClient>().Poll();
  The<GlobalScheduler>().Run();
  The<EventQueue>().Dispatch();
  The<ScreenTimers>().Run();
  The<EventQueue>().Dispatch();
  The<RunningActions>().Advance(static_cast<double>(std::min(milliseconds, longestMove)) / 1000);
  The<EventQueue>().Dispatch();
  if (The<StateChanges>().Take())
    The<LiveLogics>().ForEach([](const auto& logic) {
      if (!logic->GetWaitForDestroy()) logic->DrawAgain();
    });
  Flow::Settle();
}

void GameLoop::Run(Clock::Milliseconds milliseconds) {
  for (Clock::Milliseconds left = milliseconds; left > 0; left -= frame) {
    if (settle) settle();
    Step(std::min(left, frame));
  }
}
