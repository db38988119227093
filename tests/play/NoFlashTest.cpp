#include "platform/texts/XMLManager.h"
#include "tests/play/EveryView.h"

/// What a screen stands on may be pushed a moment after the reply to its question. No paper says in between
/// that it has not come.

namespace {

struct NoFlashTest : EveryView {};

TEST_F(NoFlashTest, NoPaperLiesOnAScreenWhoseNewsAreOnTheirWay) {
  server.TakeOrder("pushes late");
  const std::string_view notCome = XMLManager::GetString("answer_missing");
  for (const NamedView& view : ViewsBut({})) {
    GoHome();
    const std::size_t sent = server.received.size();
    ZAVLogicUtil::OpenLogic({view.name, view.layout}, YRUtils::GetMainLogic());
    for (int frame = 0; frame < 40; ++frame) {
      Run(20ms);
      // Some views ask for a player whom nobody has named here.
      const bool isRefused = std::ranges::any_of(server.received.begin() + static_cast<std::ptrdiff_t>(sent),
                                                 server.received.end(), &PracticeServer::Received::refusal);
      if (isRefused || !Sees(notCome)) continue;
      ADD_FAILURE() << view.name << " after " << frame * 20 << " ms";
      break;
    }
  }
}

}  // namespace
