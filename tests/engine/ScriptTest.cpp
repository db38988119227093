/*
 * Tests scripts, coroutines that wait for delays, signals, conditions and other scripts. Stageplay
 * holds a running script and a log in which each entry carries the clock's time, so a test
 * compares order and timing at once. A script runs up to its first wait as soon as it is called;
 * after that Pass or a raised signal carries it on.
 */
#include "engine/base/Script.h"

#include "tests/engine/EngineTest.h"

namespace {

/// A screen with a playback.
struct Stageplay {
  std::vector<std::string> log;
  ScriptSignal tapped;
  // Declared after the log and the signal, so it is destroyed before them and a waiting script is
  // gone before what it uses.
  Script playback;
  bool ready = false;

  void Note(std::string what) { log.push_back(what + " " + std::to_string(The<Clock>().Now())); }

  Script Inner(std::string name) {
    Note(name);
    co_await Delay(0.1);
    Note(name + " done");
  }
  Script Play() {
    Note("start");
    // Ten delays of 33 ms must end at 330 ms. If each were rounded up to the 10 ms step, it would
    // be 400.
    for (int i = 0; i < 10; ++i) co_await Delay(0.033);
    Note("danced");
    co_await Inner("bow");
    co_await tapped;
    Note("tapped");
    co_await Until([this] { return ready; });
    Note("end");
  }
  Script ReplaceItself() {
    co_await Delay(0.1);
    // This lets go of the very script that is running. It must still reach its next wait, and
    // there it ends.
    playback = Inner("other");
    Note("still whole");
    co_await Delay(0.1);
    Note("never");
  }
  Script StopFromInside() {
    co_await StopCaller();
    Note("never");
  }
  Script StopCaller() {
    // Lives in the coroutine's frame, so reading it after Stop shows that the frame outlasts the
    // step.
    const std::string kept(100, 'x');
    co_await Delay(0.1);
    playback.Stop();
    Note("stopped " + std::to_string(kept.size()));
  }
};

using ScriptTest = EngineTest;

TEST_F(ScriptTest, KeepsItsTimeOverManyStepsAndWaitsForWhatItIsTold) {
  Stageplay play;
  play.playback = play.Play();
  EXPECT_EQ(play.log, (std::vector<std::string>{"start 0"}));
  Pass(1000, 10);
  EXPECT_TRUE(play.playback.IsRunning());
  // The clock stands at 1000 and the log says "tapped 1000", so the script goes on within Raise
  // and not at the next step.
  play.tapped.Raise();
  Pass(50, 10);
  // The condition is looked at again on the next step, at 1060.
  play.ready = true;
  Pass(50, 10);
  EXPECT_EQ(play.log, (std::vector<std::string>{"start 0", "danced 330", "bow 330", "bow done 430",
                                                "tapped 1000", "end 1060"}));
  EXPECT_FALSE(play.playback.IsRunning());
}

TEST_F(ScriptTest, MayBeReplacedOrStoppedByItsOwnStep) {
  Stageplay play;
  play.playback = play.ReplaceItself();
  Pass(400, 10);
  EXPECT_EQ(play.log, (std::vector<std::string>{"other 100", "still whole 100", "other done 200"}));

  play.log.clear();
  play.playback = play.StopFromInside();
  Pass(400, 10);
  EXPECT_EQ(play.log, (std::vector<std::string>{"stopped 100 500"}));
}

// Taken by value, so the coroutine's frame holds a share of its own while it waits.
Script WaitFor(std::shared_ptr<bool> shared) {
  const auto isSo = [shared] { return *shared; };
  co_await Until(isSo);
}

TEST_F(ScriptTest, AConditionMayOwnWhatItLooksAt) {
  const auto shared = std::make_shared<bool>(false);
  Script ended = WaitFor(shared), stopped = WaitFor(shared);
  stopped.Stop();
  Pass(100);
  EXPECT_TRUE(ended.IsRunning());
  *shared = true;
  Pass(100);
  EXPECT_FALSE(ended.IsRunning());
  // The condition already holds, so the script ends without waiting for a step.
  const Script ready = WaitFor(shared);
  EXPECT_FALSE(ready.IsRunning());
  EXPECT_EQ(shared.use_count(), 1) << "each let go of it, and once";
}

TEST_F(ScriptTest, EndsWithItsScreen) {
  auto play = std::make_unique<Stageplay>();
  play->playback = play->Play();
  Pass(100);
  // The script is in the middle of its delays here. The steps after this must not wake it, since
  // its log is gone.
  play.reset();
  Pass(1000);
}

}  // namespace
