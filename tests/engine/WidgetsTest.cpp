/*
 * Tests the ready-made widgets: labels, rich text, check box, progress bar, animation and
 * snapshot. Most checks need no window, as they compare sizes, states or the flag in StageChanges
 * that tells whether the stage must be drawn again. Time moves through Pass of the engine's
 * fixture. The silhouette alone is drawn on a headless screen, saved as a PNG and read back pixel
 * by pixel.
 */
#include <SDL_image.h>

#include <filesystem>

#include "engine/graphics/Pixels.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/CZAVRenderTexture.h"
#include "engine/nodes/CZAVSprite9.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/FitText.h"
#include "engine/nodes/NodeEvents.h"
#include "engine/nodes/Stage.h"
#include "engine/window/HeadlessScreen.h"
#include "tests/engine/EngineTest.h"

namespace {

using WidgetsTest = EngineTest;

TEST_F(WidgetsTest, ALabelIsAsLargeAsItsTextOrKeepsTheTextInItsBox) {
  CZAVLabel label("Lady Wen");
  const Size own = label.GetContentSize();
  EXPECT_GT(own.width, 50);
  label.SetString("Lady Wen of the Western Palace");
  EXPECT_GT(label.GetContentSize().width, own.width);
  // A width sets the box in which the text wraps; the height of 0 leaves the label to grow as high
  // as its lines need, here at least two.
  label.SetContentSize({120, 0});
  EXPECT_EQ(label.GetContentSize().width, 120);
  EXPECT_GT(label.GetContentSize().height, 2 * own.height - 1);
}

TEST_F(WidgetsTest, ACheckBoxTurnsOverWithTheTouchAndBackWhenTheFingerLeaves) {
  CZAVCheckBox box("Remember me");
  box.OnTouchDown({});
  EXPECT_TRUE(box.GetIsSelected());
  box.OnTouchUp({}, true);
  EXPECT_TRUE(box.GetIsSelected());
  // The second touch turns the box off at once. As the finger leaves it before letting go, the box
  // goes back to being on.
  box.OnTouchDown({});
  box.OnTouchUp({}, false);
  EXPECT_TRUE(box.GetIsSelected());
}

TEST_F(WidgetsTest, RichTextKeepsToItsLineWidth) {
  const auto size = [](std::string text, float lineWidth, bool neverChangeLine = false) {
    const RichText rich{
        .runs = {{.text = "You have "}, {.text = std::move(text), .size = 30}, {.text = " left"}},
        .lineWidth = lineWidth,
        .lineHeight = 40,
        .neverChangeLine = neverChangeLine};
    return CZAVFormatLabel(rich).GetContentSize();
  };
  // One text breaks at spaces, one has none but may break between its letters, and one is a single
  // word too long for the line, which must be broken all the same. Three lines of 40 make the 120.
  for (const std::string text : {"five letters to write and seal", "皇后娘娘吉祥万福金安皇后娘娘吉祥万福金安",
                                 "Averylongwordthatisnotbrokenanywhereandgoeson"}) {
    EXPECT_LE(size(text, 200).width, 200) << text;
    EXPECT_GE(size(text, 200).height, 120) << text;
    EXPECT_EQ(size(text, 200, true).height, 40) << text;
  }
  // Many narrow letters share a line here, so a small error in the width of each would add up.
  EXPECT_LE(size(std::string(500, 'i'), 1500).width, 1500);
  // A line width of 0 sets no limit, so only the two line breaks count and make three lines of 40.
  // With neverChangeLine even these are passed over.
  EXPECT_EQ(size("\n\n", 0).height, 120);
  EXPECT_EQ(size("\n\n", 0, true).height, 40);
}

TEST_F(WidgetsTest, NoTextLeavesItsBox) {
  // However long the text is, it has to shrink or be cut to fit; half a point is left for
  // rounding.
  for (const int letters : {10, 200, 5000})
    EXPECT_LE(FitText(std::string(letters, 'W'), {}, {200, 60}).GetSize().height, 60.5F) << letters;
}

TEST_F(WidgetsTest, ABarMovesToItsValueAndFillsForEver) {
  const auto bar = std::make_shared<CZAVProgressBar>();
  bar->MoveTo(50, 0.2);
  Pass(100, 10);
  // Half of the 0.2 seconds has passed, so the bar is halfway to 50.
  EXPECT_NEAR(bar->GetPercent(), 25, 1);
  // Takes the place of the unfinished movement to 50. After 2.25 seconds the bar is a quarter
  // through its third round.
  bar->RepeatMoveFromEmptyToFull(1);
  Pass(2250, 10);
  EXPECT_NEAR(bar->GetPercent(), 25, 1);
  // A value that is no number counts as empty. It also ends the repetition, or the bar would have
  // moved on by the next check.
  bar->ChangeTo(NAN);
  Pass(500);
  EXPECT_EQ(bar->GetPercent(), 0);
}

TEST_F(WidgetsTest, WhatMovesOutOfSightDrawsNothing) {
  CZAVNode& stage = The<Stage>().Windows();
  const NodePtr tab = std::make_shared<CZAVNode>(), bar = std::make_shared<CZAVProgressBar>();
  stage.AddChild(tab);
  tab->AddChild(bar);
  // Clears the flag first, so the answer belongs to this one change.
  const auto changes = [](auto&& change) {
    The<StageChanges>().any = false;
    change();
    return The<StageChanges>().any;
  };
  EXPECT_TRUE(changes([&] { bar->SetPosition(1, 1); }));
  EXPECT_TRUE(changes([&] { tab->SetVisible(false); }));
  // The bar itself is still visible, but its parent is not, so moving it changes nothing on the
  // screen.
  EXPECT_FALSE(changes([&] { bar->SetPosition(2, 2); }));
  EXPECT_TRUE(changes([&] { tab->SetVisible(true); }));

  const NodePtr screen = std::make_shared<CZAVNode>();
  screen->SetCoversStage(true);
  // Appearing is a change; from then on, what lies under the covering node can move without a new
  // drawing.
  EXPECT_TRUE(changes([&] { stage.AddChild(screen); }));
  EXPECT_FALSE(changes([&] { bar->SetPosition(3, 3); }));
  EXPECT_TRUE(changes([&] { screen->RemoveFromParent(); }));
  EXPECT_TRUE(changes([&] { bar->SetPosition(4, 4); }));
}

TEST_F(WidgetsTest, AnAnimationReportsItsEndOnceUnlessItRepeats) {
  int stopped = 0;
  The<NodeEvents>().report = [&](NodeEvent event, CZAVNode&) {
    // The comparison counts as 1 or 0, so other events add nothing.
    stopped += event == NodeEvent::AnimationStopped;
  };
  const auto once = std::make_shared<CZAVSWFNode>(), ever = std::make_shared<CZAVSWFNode>();
  once->InitWithSWFRelativePath("effect.swf", false);
  ever->InitWithSWFRelativePath("ring.swf", true);
  // The other animation gets no such call and still plays after five seconds, so the single report
  // is that of this one.
  once->Play();
  Pass(5000);
  EXPECT_EQ(stopped, 1);
  EXPECT_FALSE(once->IsPlaying());
  EXPECT_TRUE(ever->IsPlaying());
}

TEST_F(WidgetsTest, ASilhouetteIsWhiteExactlyWhereTheNodeWas) {
  HeadlessScreen screen({640, 960});
  const NodePtr node = std::make_shared<CZAVNode>(), part = std::make_shared<CZAVSprite9>("theme/button");
  node->SetContentSize({200, 100});
  part->SetContentSize({100, 100});
  // The part fills the right half of the node. At half scale that is 50 to 100 across in the
  // picture, while 0 to 50 stays empty.
  part->SetPosition(100, 0);
  node->AddChild(part);
  node->SetPosition(300, 600);
  node->SetScale(0.5F);
  const auto picture = CZAVRenderTexture::Snapshot(*node);
  picture->MakeSilhouette();
  EXPECT_EQ(picture->GetContentSize(), (Size{100, 50}));
  node->SetVisible(false);  // what comes after does not matter
  The<Stage>().Windows().AddChild(picture);
  screen.Refresh();

  const std::string file = std::filesystem::temp_directory_path() / "palace_silhouette.png";
  ASSERT_TRUE(screen.SavePng(file));
  const Surface loaded = ToPixelFormat(Surface(IMG_Load(file.c_str())));
  // Rows in the file count from the top, but the stage counts from the bottom, so y = 25 is row
  // 934. The mask drops the alpha.
  const auto pixel = [&](int x, int y) { return RowOf(*loaded, 959 - y)[x] & 0xFFFFFF; };
  EXPECT_EQ(pixel(75, 25), 0xFFFFFFU);
  EXPECT_EQ(pixel(25, 25), pixel(200, 25)) << "nothing was drawn there";
  std::filesystem::remove(file);
}

}  // namespace
