#include "tests/play/EveryView.h"

namespace {

/// Hears how often the screens are drawn again.
struct Onlooker : ZAVLogicExtend {
  int count = 0;
  void DrawAgain() override { ++count; }
};

/// A view that is looked at asks for nothing and draws nothing. One that did so while it is drawn again would
/// never come to rest.
struct StillViewsTest : PalaceTest {};

TEST_F(StillViewsTest, ComeToRest) {
  constexpr int most = 8;  // the clock's answer, a new minute, what others say
  Enter();
  const auto onlooker = std::make_shared<Onlooker>();
  LogicManager::AddLogic(onlooker);
  for (const NamedView& view : ViewsBut({})) {
    YRUtils::BackToMainLogic();
    Run(100ms);
    Open({view.name, view.layout});
    Run(3s);
    onlooker->count = 0;
    Run(5s);
    EXPECT_LE(onlooker->count, most) << view.name;
  }
}

}  // namespace
