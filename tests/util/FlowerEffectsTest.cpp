/*
 * Plays flowers, fireworks and the message board over a fake main scene and checks what is on its
 * layers as time passes. The effects find the scene through its FlowerStage interface and put
 * their nodes on the two layers, so the tests count children to see what is playing. While flowers
 * play, the scene's own petals are switched off.
 */
#include "util/people/FlowerEffects.h"

#include "define/Logics.h"
#include "module/mainscene/FlowerStage.h"
#include "tests/FakeScreens.h"
#include "tests/GameTest.h"

namespace {

/// A main scene with nothing but its garden.
struct FakeGarden final : ZAVUILogicExtend, FlowerStage {
  NodePtr board = std::make_shared<CZAVNode>();
  bool petalsFall = true;
  CZAVNode* GetFlowerNode() override { return board.get(); }
  void SetSystemFlowerLayer(bool show) override { petalsFall = show; }
};

class FlowerEffectsTest : public GameTest {
 protected:
  std::shared_ptr<FakeGarden> garden = OpenFake<FakeGarden>(YRDefine::Logic::main);
  // Must stay below garden: members are initialised in order, and AddLayer already needs the
  // scene's view.
  NodePtr flowers = AddLayer("FlowerLayer"), fireworks = AddLayer("FireworkLayer");

  FlowerEffectsTest() {
    garden->GetView()->AddChild(garden->board);
    garden->board->AddChild(std::make_shared<CZAVNode>());  // its own
    garden->board->SetVisible(false);
  }
  NodePtr AddLayer(std::string_view name) const {
    const auto layer = std::make_shared<CZAVNode>();
    // The layers are handed to nobody, so the name is all the effects have to find them by.
    layer->SetNodeName(name);
    garden->GetView()->AddChild(layer);
    return layer;
  }
};

}  // namespace

TEST_F(FlowerEffectsTest, FlowersFallForAsLongAsTheirTableSays) {
  YRUtils::PlayFlowerEffectWithId(1004);  // no flower
  EXPECT_TRUE(garden->petalsFall);
  YRUtils::PlayFlowerEffectWithId(1028);  // for 5 seconds
  Run(2s);
  EXPECT_FALSE(garden->petalsFall);
  EXPECT_TRUE(garden->isFlowerPlaying);
  EXPECT_EQ(flowers->GetChildren().size(), 1u);
  // 2 s and 3.1 s pass the 5 s of the table, so the layer is empty and the scene's petals are
  // back.
  Run(3100ms);
  EXPECT_TRUE(garden->petalsFall);
  EXPECT_FALSE(garden->isFlowerPlaying);
  EXPECT_TRUE(flowers->GetChildren().empty());
}

TEST_F(FlowerEffectsTest, FireworksTakeThePlaceOfFlowers) {
  YRUtils::PlayFlowerEffectWithId(1028);
  YRUtils::PlayFireworkEffects(2);
  // The flowers go at once, without waiting for their own 5 seconds.
  EXPECT_TRUE(flowers->GetChildren().empty());
  EXPECT_EQ(fireworks->GetChildren().size(), 1u);
  Run(15s);
  EXPECT_TRUE(fireworks->GetChildren().empty());
  YRUtils::PlayFireworkEffects(99);  // unknown
  EXPECT_TRUE(fireworks->GetChildren().empty());
}

TEST_F(FlowerEffectsTest, TheBoardShowsTheLatestMessage) {
  YRUtils::ShowFlowerBoardWithInfo(std::vector<std::string>{"Lady Wen"}, 9009);
  Run(10s);
  // The second message comes at 10 s. A message is gone within 15 s, so the first one's time is up
  // before the look at 20 s and must not take the newer message down with it.
  YRUtils::ShowFlowerBoardWithInfo(std::vector<std::string>{"Lan Yue"}, 9009);
  Run(10s);
  EXPECT_TRUE(Sees("Petals fall for Lan Yue"));
  EXPECT_FALSE(Sees("Lady Wen"));
  Run(5s);
  EXPECT_FALSE(Sees("Lan Yue"));
}
