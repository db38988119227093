/*
 * Compares what Refresh has left on a headless screen after four frames with what Renew makes of
 * it at the same moment, for the screen after Enter and for three views, while open and once
 * closed, at two sizes.
 */
#include "engine/graphics/Pixels.h"
#include "engine/window/HeadlessScreen.h"
#include "module/bag/Doors.h"
#include "module/battle/Views.h"
#include "module/draws/Doors.h"
#include "tests/PalaceTest.h"

namespace {

/// Without graphics hardware only what has changed is drawn. It must look as if all had been.
struct RedrawTest : PalaceTest {
  std::vector<std::uint32_t> Pixels(const HeadlessScreen& screen) {
    const SDL_Surface& surface = screen.GetPixels();
    std::vector<std::uint32_t> pixels;
    // The top byte of a pixel does not count: 0xFF102030 equals 0x00102030.
    for (int y = 0; y < surface.h; ++y)
      for (int x = 0; x < surface.w; ++x) pixels.push_back(RowOf(surface, y)[x] & 0xFFFFFF);
    return pixels;
  }

  void Look(HeadlessScreen& screen, int times = 2) {
    for (int i = 0; i < times; ++i) {
      for (int frame = 0; frame < 4; ++frame) {
        Run(40ms);
        screen.Refresh();
      }
      const auto seen = Pixels(screen);
      // No Run may come between the two pictures, or whatever moves would differ.
      screen.Renew();
      EXPECT_TRUE(seen == Pixels(screen)) << testing::PrintToString(player.Screens());
    }
  }
};

TEST_F(RedrawTest, AFrameLooksAsIfAllOfItHadBeenDrawn) {
  using namespace YRDefine::UIView;
  Enter();
  for (const Size size : {Size{640, 960}, Size{700, 900}}) {
    HeadlessScreen screen(size);
    Look(screen, 4);  // petals, sparks, breathing buttons
    for (const YRDefine::View& view : {bag, fight_win, xuanxiu}) {
      ZAVUILogicExtend& opened = Open(view);
      Look(screen);
      ZAVLogicUtil::CloseLogic(&opened);
      // What the view had covered must come back.
      Look(screen, 1);
    }
  }
}

}  // namespace
