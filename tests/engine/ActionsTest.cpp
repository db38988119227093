/*
 * Runs actions on nodes against a clock that the tests move by hand. Actions take their times in
 * seconds, while Pass takes milliseconds and the length of a frame. After it, a test looks at the
 * node, at the number of actions left, or at Rest, which tells how long the loop may sleep.
 */
#include "engine/actions/Actions.h"

#include "engine/nodes/Stage.h"
#include "tests/engine/EngineTest.h"

namespace {

class ActionsTest : public EngineTest {
 protected:
  NodePtr node = std::make_shared<CZAVNode>();
};

TEST_F(ActionsTest, EndExactlyAndOnTimeHoweverLongTheFrames) {
  for (const int step : {1, 7, 16, 250, 5000}) {
    const NodePtr walker = std::make_shared<CZAVNode>();
    std::int64_t end = 0;
    const std::int64_t start = The<Clock>().Now();
    // Ten rounds of 0.03 + 0.07 take 1 second and the longest of the three together 0.25, so the
    // callback is due at 1250. Even a single frame of 5000 must show it that time, not the end of
    // the frame.
    walker->RunAction(Sequence(Repeat(10, Sequence(MoveBy(0.03, {1, 0}), MoveBy(0.07, {0, 1}))),
                               Together(ScaleTo(0.1, 3), BounceOut(RotateBy(0.25, 360)), FadeTo(0.2, 90)),
                               [&] { end = The<Clock>().Now() - start; }));
    Pass(1250, step);
    EXPECT_EQ(walker->GetPosition(), (Point{10, 10})) << "in steps of " << step;
    EXPECT_EQ(walker->GetScale(), 3);
    EXPECT_EQ(walker->GetRotation(), 360);
    EXPECT_EQ(walker->GetOpacity(), 90);
    EXPECT_EQ(end, 1250);
    EXPECT_EQ(walker->GetRunningActions(), 0);
  }
  EXPECT_TRUE(The<RunningActions>().IsIdle());
}

TEST_F(ActionsTest, AnEndlessLoopThatTakesNoTimeGoesRoundOnceAFrame) {
  int rounds = 0;
  node->RunAction(RepeatForever(Sequence(Delay(0), [&] { ++rounds; })));
  Pass(160, 16);
  // 160 in frames of 16 are ten frames. Without the limit of one round each, a loop of no length
  // would never leave its first frame.
  EXPECT_EQ(rounds, 10);
}

TEST_F(ActionsTest, OneActionValueServesManyNodes) {
  const Action step = MoveBy(0.1, {10, 0});
  const NodePtr other = std::make_shared<CZAVNode>();
  node->RunAction(step);
  Pass(50);
  // Starts 50 later from the same value: progress has to be kept for each run, not in the action.
  other->RunAction(step);
  Pass(100);
  EXPECT_EQ(node->GetPositionX(), 10);
  EXPECT_EQ(other->GetPositionX(), 10);
}

TEST_F(ActionsTest, MovesAddUpWhenTheyRunTogether) {
  node->RunAction(MoveBy(0.2, {100, 0}));
  // Goes up and down by 8 twice within the same 200. If moves set the position instead of adding
  // to it, one of the two would be lost.
  node->RunAction(Repeat(2, Sequence(MoveBy(0.05, {0, 8}), MoveBy(0.05, {0, -8}))));
  Pass(200, 10);
  EXPECT_FLOAT_EQ(node->GetPositionX(), 100);
  EXPECT_NEAR(node->GetPositionY(), 0, 0.001);
}

TEST_F(ActionsTest, AStepThatStopsItsOwnActionIsTheLast) {
  bool went = false;
  int others = 0;
  node->RunAction(RepeatForever(Sequence(Delay(0.01), [&] { ++others; })));
  // Both callbacks are due at the same moment, and the inner sequence must still notice the stop
  // between them.
  node->RunAction(Sequence(Delay(0.05), Sequence([&] { node->StopActionByTag(7); }, [&] { went = true; })))
      .WithTag(7);
  Pass(200, 10);
  EXPECT_FALSE(went);
  EXPECT_EQ(others, 20);
  EXPECT_EQ(node->GetRunningActions(), 1);
}

TEST_F(ActionsTest, ActionsDieWithTheirNode) {
  int calls = 0;
  node->RunAction(RepeatForever(Sequence(
      [&] {
        ++calls;
        // Drops the last pointer to the node while its own action is running; the action has to
        // survive this call and then end.
        node.reset();
      },
      Delay(0.1))));
  Pass(500);
  EXPECT_EQ(calls, 1);
  EXPECT_TRUE(The<RunningActions>().IsIdle());
}

TEST_F(ActionsTest, DecorationRestsBehindAWindow) {
  CZAVNode& stage = The<Stage>().Windows();
  const NodePtr scene = std::make_shared<CZAVNode>(), window = std::make_shared<CZAVNode>();
  stage.AddChild(scene);
  scene->AddChild(node);
  node->RunAction(RepeatForever(MoveBy(0.1, {10, 0})));
  Pass(100, 10);
  window->SetShadesStage(true);
  stage.AddChild(window);
  node->RunAction(MoveBy(0.1, {0, 10}));
  Pass(100, 10);
  // The endless move stands still at 10 behind the window, while the finite one runs to its end.
  EXPECT_EQ(node->GetPosition(), (Point{10, 10}));
  EXPECT_EQ(The<RunningActions>().Rest(5), 5);
  window->RemoveFromParent();
  Pass(100, 10);
  // The endless move goes on from where it stopped and does not make up for the time behind the
  // window.
  EXPECT_NEAR(node->GetPositionX(), 20, 0.01);
}

TEST_F(ActionsTest, NobodyWakesBeforeThereIsSomethingToDo) {
  const auto rest = [] { return The<RunningActions>().Rest(5); };
  EXPECT_EQ(rest(), 5);
  node->RunAction(RepeatForever(Sequence(Delay(1), MoveBy(0.5, {10, 0}))));
  Pass(200, 10);
  // 0.2 of the delay of 1 second has passed, so the loop may sleep for the other 0.8.
  EXPECT_NEAR(rest(), 0.8, 0.001);
  Pass(1000, 10);
  // The endless move has begun and is drawn with short sleeps between frames; a finite action, as
  // below, allows none.
  EXPECT_LT(rest(), 0.04);
  node->RunAction(MoveBy(0.5, {0, 10}));
  EXPECT_EQ(rest(), 0);
}

TEST_F(ActionsTest, ACardTurnsEdgeOnAndBack) {
  node->SetContentSize({100, 100});
  // The second turn starts at 90, not at -90 where the first one ends, so that the card comes back
  // unmirrored. Edge-on, its width of 100 shrinks to 0.
  node->RunAction(Sequence(TurnBy(0.5, 0, -90), TurnBy(0.5, 90, -90)));
  Pass(500, 10);
  EXPECT_NEAR(node->ToParent().Apply({100, 0}).x, 0, 0.01);
  Pass(500, 10);
  EXPECT_FLOAT_EQ(node->ToParent().Apply({100, 0}).x, 100);
}

}  // namespace
