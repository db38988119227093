/*
 * Checks how a plant follows the finger: Begin notes the grip, Move stretches and bends the plant
 * and returns true once it is out, and LetGo puts it back.
 */
#include "module/farm/CropPull.h"

#include <memory>

#include "tests/GameTest.h"

namespace {

struct PullTest : GameTest {
  std::shared_ptr<CZAVNode> plant = std::make_shared<CZAVNode>();
  Farm::CropPull pull;

  /// Its root is at 100,100, and the finger comes down so far above.
  void Grip(float above) {
    plant->SetContentSize({60, 100});
    plant->SetAnchorPoint({0.5F, 0});
    plant->SetPosition(100, 100);
    pull.Begin(*plant, 1, {100, 100 + above}, {100, 100 + above});
  }
};

TEST_F(PullTest, APlantComesOutAtFiveTimesTheGrip) {
  // The finger starts at y = 120, 20 above the root. At 160 it has gone 40 of the plant's height
  // of 100, hence the scale 1.4. At 199 it is 99 above the root, short of 5 * 20; at 206 it is
  // past that.
  Grip(20);
  EXPECT_FALSE(pull.Move({100, 124})) << "less than five points is no move";
  EXPECT_FLOAT_EQ(plant->GetScaleY(), 1);
  EXPECT_FALSE(pull.Move({100, 110})) << "towards the root it never shrinks";
  EXPECT_FLOAT_EQ(plant->GetScaleY(), 1);
  EXPECT_FALSE(pull.Move({100, 160}));
  EXPECT_FLOAT_EQ(plant->GetScaleY(), 1.4F);
  EXPECT_FLOAT_EQ(plant->GetScaleX(), 1 / 1.4F);
  EXPECT_FALSE(pull.Move({100, 199}));
  EXPECT_TRUE(pull.Move({100, 206}));
}

TEST_F(PullTest, AFingerOnTheRootItselfStretchesIt) {
  Grip(0);
  EXPECT_FALSE(pull.Move({100, 104.9F}));
  EXPECT_TRUE(pull.Move({100, 110})) << "the grip counts as one point";
}

TEST_F(PullTest, BentTooFarItSlipsOutOfTheHand) {
  Grip(50);
  // 40 across and 40 up from the root make 45 degrees. Level with the root, the next move is too
  // far, and the plant is dropped upright.
  pull.Move({140, 140});
  EXPECT_NEAR(plant->GetRotation(), 45, 0.1);
  EXPECT_TRUE(pull.IsToTheRight());
  pull.Move({150, 100});
  EXPECT_FLOAT_EQ(plant->GetRotation(), 0);
  EXPECT_FALSE(pull.Move({100, 900})) << "it is held no more";
}

TEST_F(PullTest, LetGoItSpringsBack) {
  Grip(50);
  pull.Move({120, 220});
  pull.LetGo();
  EXPECT_FLOAT_EQ(plant->GetScaleY(), 1);
  EXPECT_FLOAT_EQ(plant->GetRotation(), 0);
}

}  // namespace
