/*
 * Plays the story screens from the first line of a step to the palace behind the last chapter. A
 * step runs through the helpers in a fixed order: Resolve lays down the answer to 1091, Watch
 * sends the request, TapThroughLines reads until the lines are gone, and Run lets the gains pass
 * until IsReady holds. Resolve has to come before Watch, which already waits for the answer.
 * Timing matters throughout, as many checks look for something that is only on the screen for a
 * moment.
 */
#include "common/Params.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/config/Story.h"
#include "data/manager/YRTaskStepDataManager.h"
#include "define/Events.h"
#include "framework/Areas.h"
#include "module/story/ChapterToPlay.h"
#include "module/story/Doors.h"
#include "module/story/Views.h"
#include "platform/texts/XMLManager.h"
#include "practice/player/Meters.h"
#include "tests/PalaceTest.h"
#include "util/screens/Jumps.h"

namespace {

// The first task has four steps, so standing at its first, third or last step means that 0, 50 or
// 75 per cent of it are done.
constexpr ChapterProgress firstStep{1, 100001, 10101, 0, 1}, thirdStep{1, 100001, 10103, 0, 1},
    lastStepOfTask{1, 100001, 10104, 0, 1};

struct StoryScreensTest : PalaceTest {
  void OpenStory(const ChapterProgress& place) {
    Enter();
    YRUtils::Open(YRDefine::UIView::watch_acting, YRDefine::Param::watch_acting_data(place));
    Run(300ms);
  }
  /// The server resolves the next step so: where it leads, and all that it brings.
  void Resolve(const ChapterProgress& next, int box = 0, std::string_view award = "A_50_0,B_6_0",
               int battle = 0, int strength = 2) {
    // Battle 0 is a step without a fight. The strength is what the step costs, by default the "-2"
    // that rises on the screen.
    server.Answer(1091, I32(next.chapterId), U8(next.difficulty), I32(next.taskId), I32(next.stepId),
                  U8(next.status), U8(box), Text(award), U8(0), I64(battle), I32(strength));
  }
  void Watch() {
    Tap("btn_watch");
    Run(500ms);
  }
  // Returns at once if no lines are open, as when the talk is skipped. RootView may be missing for
  // a moment between lines; then only time passes.
  void TapThroughLines() {
    while (IsOpen("YRWatchActingMaskLogic")) {
      if (player.Find("RootView")) Tap("RootView");
      Run(400ms);
    }
  }
  /// The first of them that is in front and can be tapped.
  bool TapOneOf(std::initializer_list<std::string_view> buttons) {
    // The order of the names is their priority. The 300 ms run even if none of them can be tapped,
    // so a loop around this call still moves on in time.
    const auto tappable = player.Tappable();
    const auto button = std::ranges::find_if(buttons, [&](std::string_view name) {
      return std::ranges::count(tappable, name, &CZAVNode::GetNodeName) > 0;
    });
    if (button != buttons.end()) Tap(*button);
    Run(300ms);
    return button != buttons.end();
  }
  // The button alone is not enough: while a step plays it may be there but deaf, or all touches
  // may be locked.
  bool IsReady() {
    const auto watch = player.Find("btn_watch");
    return watch && watch->GetIsRespondTouch() && YRUtils::GetTouchLockDepth() == 0;
  }
};

TEST_F(StoryScreensTest, AStepIsReadTapByTap) {
  OpenStory(firstStep);
  EXPECT_TRUE(Sees("A Letter with a Red Seal") && Sees("Chapter 1") && Sees("The curtain is about to rise"));
  Picture("story-1-begin");
  Resolve({1, 100001, 10102, 0, 1});
  Watch();
  EXPECT_EQ(Sent(1091), I32(1));
  EXPECT_FALSE(IsReady() || Sees("Chapter 1")) << "no way out while it plays";
  Tap("RootView");
  Run(400ms);
  Picture("story-2-lines");
  TapThroughLines();
  Picture("story-3-gains");
  // The gains rise one after another, so each is looked for at its own moment: the progress first,
  // the 6 after 700 ms, and the strength 600 ms later.
  EXPECT_TRUE(Sees("+25%"));
  Run(700ms);
  EXPECT_TRUE(Sees("+6"));
  Run(600ms);
  EXPECT_TRUE(Sees("-2"));
  Run(2s);
  EXPECT_TRUE(IsReady() && Sees("25%"));
}

TEST_F(StoryScreensTest, AllThatAStepBringsCanBeRead) {
  OpenStory(firstStep);
  // Numbers of three digits make the plates wide, which puts the check against the stage's width
  // of 640 to the test.
  Resolve({1, 100001, 10102, 0, 1}, 0, "A_228_228,B_159_159");
  Watch();
  TapThroughLines();
  for (const std::string_view gain : {"node_award_2", "node_award_3", "node_award_4"}) {
    while (!player.Find(gain)) Run(20ms);
    Run(200ms);  // it has grown, and does not rise yet
    const Rect plate = AreaOnStage(Find(gain)), chat = AreaOnStage(Find("chat_roll"));
    // A plate must lie fully within the width of the stage and below the chat line, which would
    // otherwise cover it.
    EXPECT_TRUE(plate.x >= 0 && plate.x + plate.width <= 640 && plate.y >= chat.y + chat.height) << gain;
    Picture(fmt::format("story-3-{}", gain));
  }
}

TEST_F(StoryScreensTest, WithoutTapsTheLinesFollowOneAnother) {
  OpenStory(firstStep);
  Resolve({1, 100001, 10102, 0, 1});
  Watch();
  // A second answer arrives while the lines of the first are still running. It may move the place
  // on to the third step, hence 50%, but must not play anything or send another request.
  server.Push(1091, I32(1), U8(1), I32(100001), I32(10103), U8(0), U8(0), Text(""), U8(0), I64(0), I32(0));
  Run(60s);
  EXPECT_TRUE(IsReady() && Sees("50%")) << "said twice, it only leads elsewhere";
  EXPECT_EQ(server.Count(1091), 1);
}

TEST_F(StoryScreensTest, ALostBattleCostsStrengthAndNothingElse) {
  OpenStory(lastStepOfTask);
  // The place stays the same, which is how a lost battle is told: no award, 7 strength gone, and
  // the progress still at 75%.
  Resolve(lastStepOfTask, 0, "", 501, 7);
  Watch();
  TapThroughLines();
  Run(700ms);
  Picture("story-4-battle");
  // The battle is skipped and its result closed as soon as either button can be tapped; the limit
  // of 100 taps ends the loop if "-7" never shows.
  for (int taps = 0; taps < 100 && !Sees("-7"); ++taps) TapOneOf({"btn_pass", "btn_close_fight"});
  EXPECT_TRUE(Sees("-7"));
  Run(2s);
  EXPECT_TRUE(IsReady() && Sees("75%"));
}

TEST_F(StoryScreensTest, TooLittleStrengthOpensTheRecovery) {
  OpenStory(firstStep);
  server.Refuse(1091, 3031);
  Watch();
  EXPECT_TRUE(IsOpen("YRCommonRepairAttributeLogic"));
  Tap("btn_close");
  Run(200ms);
  // The first refusal came from the server. With the client's own count at 0 the second try must
  // not reach it, so 1091 stays at one request.
  YRCacheManager::GetStrengthAndEnergyCacheModel().SetCurStrength(0);
  Watch();
  EXPECT_EQ(server.Count(1091), 1) << "the screen knows the cost itself";
  EXPECT_TRUE(IsOpen("YRCommonRepairAttributeLogic"));
}

TEST_F(StoryScreensTest, StrengthIsTrueBetweenTheSteps) {
  OpenStory(firstStep);
  // The strength is spent outside the story, and the open screen has to follow without a step
  // being played.
  server.Do([](Practice::Reply& reply) { Practice::Spend(reply, Practice::Meter::Strength, 30); });
  Run(100ms);
  const int left = YRCacheManager::GetStrengthAndEnergyCacheModel().GetCurStrength();
  EXPECT_TRUE(Sees(fmt::format("{}/", left)));
}

TEST_F(StoryScreensTest, AFinishedTaskIsToldBeforeTheNextOne) {
  OpenStory(lastStepOfTask);
  // The next step belongs to another task, 100002, and that is what brings up the window for the
  // finished one.
  Resolve({1, 100002, 10201, 0, 1});
  Watch();
  TapThroughLines();
  Run(4s);
  EXPECT_TRUE(Sees("Go on"));
  Picture("story-5-task-complete");
  Tap("btn_return");
  Run(500ms);
  EXPECT_TRUE(IsReady() && Sees("The Goose at the Gate"));

  // The same kind of window opened by hand: closing it must not move the story on.
  Tap("btn_target");
  Run(200ms);
  Picture("story-6-target");
  Tap("btn_return");
  Run(500ms);
  EXPECT_TRUE(IsReady() && Sees("The Goose at the Gate")) << "who only looks stays where she is";
}

TEST_F(StoryScreensTest, ABoxShowsWhatIsInIt) {
  constexpr std::array names{"exp", "silver", "card", "empty"};
  OpenStory(firstStep);
  for (int box = 1; box <= 4; ++box) {
    // X_1 is of no known kind and stands between two entries that are. Skipping it must not lose
    // the item behind it, which is shown first although it is written last.
    Resolve(thirdStep, box, "A_50_10,X_1,D_1004_2");
    Watch();
    TapThroughLines();
    Run(1600ms);
    Picture(fmt::format("story-7-box-{}", names[static_cast<std::size_t>(box - 1)]));
    Run(3s);
    EXPECT_TRUE(Sees("Lotus Dew")) << "the item comes first";
    Tap("RootView");
    Run(5s);
    EXPECT_TRUE(IsReady()) << "an award that nobody knows stops nothing";
  }
}

TEST_F(StoryScreensTest, SomePlayersMaySkipTheTalk) {
  auto& lady = server.world.Get<Practice::Player>();
  // Set before OpenStory, so that the player enters the game without the privilege. Later the
  // level of 50 is enough by itself, with VIP still at 0.
  lady.vipLevel = 0;
  OpenStory(firstStep);
  Tap("node_skip_plot");
  Run(200ms);
  EXPECT_TRUE(Sees("VIP 1 or level 50 lets you skip the talk"));
  Tap("btn_cancel");
  lady.level = 50;
  server.PushState(3012);
  Run(200ms);
  Tap("node_skip_plot");
  Resolve(thirdStep);
  Watch();
  EXPECT_FALSE(IsOpen("YRWatchActingMaskLogic"));
  Run(4s);
  EXPECT_TRUE(IsReady());
}

TEST_F(StoryScreensTest, PullingTheLinesLeafsThroughTheChapter) {
  OpenStory({1, 100002, 10201, 0, 1});
  EXPECT_TRUE(Sees("The loser pours")) << "what was played last";
  // A pull with a negative way leads back to earlier lines, a positive one towards the latest.
  const auto pull = [this](float way) {
    player.Slide("plot_list", {0, way});
    Run(500ms);
  };
  pull(-400);
  EXPECT_TRUE(Sees("Behind the gate somebody honks") && Sees("A Letter with a Red Seal"));
  Picture("story-8-leafed");
  for (int i = 0; i < 5; ++i) pull(-400);
  EXPECT_TRUE(Sees("Do you have a letter")) << "the chapter's beginning";
  // Nine pulls against the six before: the list must stop at the line played last and not run on
  // into a step still to come.
  for (int i = 0; i < 9; ++i) pull(400);
  EXPECT_TRUE(Sees("The loser pours")) << "the next step is still to be played";
}

TEST_F(StoryScreensTest, ANewPlayerLivesThroughPrologueAndFirstChapter) {
  // This hides the fixture's player, who taps; the helpers such as TapOneOf go on using that one.
  auto& player = server.world.Get<Practice::Player>();
  player.level = 1;
  player.exp = 0;
  Enter();
  Raise(YRDefine::Event::enterWatchActingEvent);
  const auto chapter = [] {
    const ChapterProgress* place = YRCacheManager::GetStageTaskCacheModel().GetMaxChapterInfo();
    // Without any progress there is no place to point to, and 0 is neither the prologue nor a
    // chapter awaited here.
    return place ? place->chapterId : 0;
  };
  EXPECT_EQ(chapter(), 9999);
  // Whatever is in front; food where there is too little strength.
  for (int taps = 0; taps < 2000 && chapter() != 2; ++taps)
    TapOneOf({"btn_close_levelup", "btn_use", "btn_buy_and_use", "RootView", "btn_watch", "btn_return",
              "btn_pass", "btn_close_fight", "btn_close", "btn_quit_guide"});
  // The loop above also ends after 2000 taps, so a story that gets stuck fails here instead of
  // running for ever.
  EXPECT_EQ(chapter(), 2);
}

TEST_F(StoryScreensTest, BehindTheWholeStoryWaitsThePalace) {
  OpenStory(firstStep);
  const auto& tasks = ModelManager::GetJsonModel(YRDefine::JSON::task_list);
  std::vector<Bytes> passed;
  for (const ChapterRow& chapter : ModelManager::GetJsonModel(YRDefine::JSON::task_chapter)) {
    // Each chapter is reported as passed up to the last step of its last task, both taken from the
    // tables, so the test holds when the story grows.
    const int task = tasks.GetChapterLastTaskId(chapter.cid);
    passed.push_back({I32(chapter.cid), I32(task),
                      I32(YRTaskStepDataManager::GetLastStepByTaskId(chapter.cid, task)), U8(1),
                      U8(chapter.difficulty)});
  }
  // Pushed while the screen stands at the first step; only the next answer lets it find out that
  // no chapter is left.
  server.Push(3015, List8(passed));
  Resolve(thirdStep);
  Watch();
  TapThroughLines();
  Run(4s);
  EXPECT_FALSE(IsOpen("YRWatchActingLogic"));
  EXPECT_TRUE(Sees(XMLManager::GetString("pass_all_chapters")));
  // A touch lock left over from the closed screen would make the palace deaf to taps.
  EXPECT_EQ(YRUtils::GetTouchLockDepth(), 0);
}

TEST_F(StoryScreensTest, ChaptersOpenOneAfterTheOther) {
  Open(YRDefine::UIView::chapter_contents);
  Picture("story-9-chapters");
  Tap("node_container", 1);
  Run(100ms);
  EXPECT_TRUE(Sees("You have lived through this chapter already"));
  // Lets the message disappear before the next tap brings another one.
  Run(3s);
  Tap("node_container", 3);
  Run(100ms);
  EXPECT_TRUE(Sees("First finish the chapter before this one"));
  Run(3s);
  Tap("node_container", 2);
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRChapterContentsLogic"));
  EXPECT_TRUE(Sees("New Neighbours"));
  Tap("btn_return");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRChapterContentsLogic"));
}

/// "Tap to read on" lies over the bar.
TEST_F(StoryScreensTest, WhoTapsOnAfterATalkStaysInTheStory) {
  OpenStory(firstStep);
  Resolve(thirdStep);
  Watch();
  TapThroughLines();
  const auto canTap = [this](std::string_view button) {
    return std::ranges::count(player.Tappable(), button, &CZAVNode::GetNodeName) > 0;
  };
  // Waits up to 20 s, in steps of 50 ms, to catch the moment at which btn_watch comes back.
  for (int i = 0; i < 400 && !canTap("btn_watch"); ++i) Run(50ms);
  // The bar below stays closed a little longer than btn_watch, so that one tap too many on the
  // lines does not open the bag.
  EXPECT_FALSE(canTap("btn_bag"));
  Run(600ms);
  EXPECT_TRUE(canTap("btn_bag"));
}

}  // namespace
