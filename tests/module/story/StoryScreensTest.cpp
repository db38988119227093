#include "define/Events.h"
#include "module/story/ChapterToPlay.h"
#include "tests/PalaceTest.h"

namespace {

struct StoryScreensTest : PalaceTest {
  /// Opens the story at the chapter that the player is in.
  void OpenStory() {
    Enter();
    Raise(YRDefine::Event::enterWatchActingEvent);
    Run(500ms);
  }
};

TEST_F(StoryScreensTest, Look) {
  auto& player = server.world.Get<Practice::Player>();
  player.level = 1;
  player.exp = 0;
  OpenStory();
  Picture("story-1-begin");
  Tap("btn_watch");
  Run(100ms);
  Run(400ms);
  Picture("story-2-line");
  Tap("RootView");
  Run(300ms);
  Tap("RootView");
  Run(300ms);
  Picture("story-3-lines");
  Tap("RootView");
  Run(1100ms);
  Picture("story-4-gains");
  Run(600ms);
  Picture("story-5-gains");
  Run(5s);
  Picture("story-6-next");
  Tap("btn_target");
  Run(500ms);
  Picture("story-7-target");
  Tap("btn_return");
  Run(300ms);
  Tap("btn_return");
  Run(500ms);
  Picture("story-8-chapters");
}

}  // namespace
