/*
 * Draws on headless screens and checks the resulting colours, from clips and nine-slices to render
 * targets, turned pictures and the atlas. Show gives a painting function to the fixture's single
 * node on the stage, marks the stage as changed and refreshes the screen. ColourAt then reads a
 * place in stage points, so the same checks hold for windows of other sizes. Other tests replace
 * files under a picture already in use, or count how often something is painted or drawn.
 */
#include <gtest/gtest.h>
#include <SDL_image.h>

#include <filesystem>
#include <fstream>
#include <functional>

#include "engine/base/Game.h"
#include "engine/graphics/art/PaintText.h"
#include "engine/graphics/art/ThemeParts.h"
#include "engine/graphics/Pictures.h"
#include "engine/graphics/Pixels.h"
#include "engine/graphics/RenderTarget.h"
#include "engine/nodes/Stage.h"
#include "engine/window/HeadlessScreen.h"

namespace {

constexpr Colour red{255, 0, 0}, green{0, 255, 0}, white{}, black{0, 0, 0};

class CanvasTest : public testing::Test {
 protected:
  struct Painting final : CZAVNode {
    std::function<void(Canvas&)> paint;
    // Ignores the transformation and colour handed down, so a test paints straight in the stage's
    // points.
    void Draw(Canvas& canvas, const Affine&, Colour) override { paint(canvas); }
  };

  Game game;
  std::shared_ptr<Painting> painting = std::make_shared<Painting>();

  void Show(HeadlessScreen& screen, std::function<void(Canvas&)> paint) {
    // Copied into the node, because a later Refresh may call it after Show has returned.
    painting->paint = [=](Canvas& canvas) {
      // Gives each test a known ground: where nothing else is drawn, the stage is black.
      canvas.FillRect({}, {0, 0, 640, 960}, black);
      paint(canvas);
    };
    // A test may call Show more than once, but the node can have just one place on the stage.
    if (!painting->GetParent()) The<Stage>().Windows().AddChild(painting);
    // The stage cannot see that the function was exchanged, and Refresh draws nothing on an
    // unchanged stage.
    The<StageChanges>().any = true;
    screen.Refresh();
  }
};

TEST_F(CanvasTest, ClipsNestAndEnd) {
  for (const Size size : {Size{640, 960}, Size{960, 960}, Size{1280, 1920}}) {
    HeadlessScreen screen(size);
    Show(screen, [](Canvas& canvas) {
      canvas.PushClip({}, {100, 100, 200, 200});
      // Shifted by 100, this clip covers 200 to 500 across and 150 to 250 upwards. Within the
      // first, which ends at 300, that leaves 200 to 300 across. Each black check below lies just
      // outside one of these edges.
      canvas.PushClip({1, 0, 0, 1, 100, 0}, {100, 150, 300, 100});
      canvas.FillRect({}, {0, 0, 640, 960}, red);
      canvas.PopClip();
      canvas.PopClip();
      canvas.FillRect({}, {600, 900, 20, 20}, green);
    });
    EXPECT_EQ(screen.ColourAt({250, 200}), red);
    EXPECT_EQ(screen.ColourAt({190, 200}), black);
    EXPECT_EQ(screen.ColourAt({250, 140}), black);
    EXPECT_EQ(screen.ColourAt({310, 200}), black);
    EXPECT_EQ(screen.ColourAt({610, 910}), green);
  }
}

TEST_F(CanvasTest, AWindowMayBeSmallerThanTheSmallestStage) {
  HeadlessScreen screen({20, 20});  // as some desktops make it, whatever the window asks for
  Show(screen, [](Canvas& canvas) { canvas.FillRect({}, {0, 0, 640, 960}, red); });
  EXPECT_EQ(screen.ColourAt({320, 480}), red);
}

TEST_F(CanvasTest, ADarkenedScreenHidesWhatStandsOutOfTheStage) {
  // Sizes at which the stage's edge can fall inside a pixel: fitted to a width of 333, its 960
  // points are 499.5 pixels high.
  for (const Size size : {Size{453, 680}, Size{452, 678}, Size{701, 1000}, Size{333, 999}}) {
    HeadlessScreen screen(size);
    Show(screen, [](Canvas& canvas) {
      // Reaches 20 points beyond the stage on each side. The red then covers the stage itself, so
      // any pure green left would come from outside it.
      canvas.FillRect({}, {-20, -20, 680, 1000}, green);
      canvas.FillRect({}, {0, 0, 640, 960}, red);
    });
    const SDL_Surface& pixels = screen.GetPixels();
    for (int y = 0; y < pixels.h; ++y)
      for (int x = 0; x < pixels.w; ++x)
        ASSERT_NE(RowOf(pixels, y)[x] & 0xFFFFFF, 0x00FF00) << size.width << " wide, at " << x << ", " << y;
  }
}

TEST_F(CanvasTest, AFrameSmallerThanItsMarginsShowsNothingElse) {
  struct Tile final : Picture {
    std::uint32_t colour;
    explicit Tile(std::uint32_t colour) : Picture({10, 10}), colour(colour) {}
    Surface Paint(float) const override {
      Surface pixels = MakeSurface(10, 10);
      SDL_FillRect(pixels.get(), nullptr, colour);
      return pixels;
    }
  };
  // The red tiles are drawn before and after the green one so that they can lie beside it in the
  // atlas. Reading past its edge would then show red.
  const Tile other(0xFFFF0000), frame(0xFF00FF00), third(0xFFFF0000);
  HeadlessScreen screen;
  Show(screen, [&](Canvas& canvas) {
    for (const Tile* tile : {&other, &frame, &third}) canvas.DrawPicture(*tile, {}, {0, 0, 10, 10}, {});
    // Margins of 16 on both sides need 32 pixels, but the picture has 10. The slices must be kept
    // within it.
    canvas.DrawNineSlice(frame, {}, {100, 100, 200, 100}, {16, 16, 16, 16}, {});
  });
  for (float x = 100; x < 300; ++x)
    for (float y = 101; y < 200; ++y) ASSERT_EQ(screen.ColourAt({x, y}), green) << x << ", " << y;
}

TEST_F(CanvasTest, ATargetKeepsItsOpacityAndBecomesAWhiteSilhouette) {
  HeadlessScreen screen;
  RenderTarget target({100, 100});
  const auto paint = [&](bool silhouette) {
    // The flag is copied, since the parameter is gone when the returned function runs.
    return [&, silhouette](Canvas& canvas) {
      canvas.BeginTarget(target);
      canvas.FillRect({}, {0, 0, 50, 50}, {255, 0, 0, 128});
      // Recolour changes the colour and keeps the opacity already in the target, so white appears
      // only where something was drawn before.
      canvas.SetBlend(Blend::Recolour);
      if (silhouette) canvas.FillRect({}, {0, 0, 100, 100}, white);
      canvas.SetBlend(Blend::Alpha);
      canvas.EndTarget();
      canvas.DrawPicture(target, {}, {0, 0, 100, 100}, {});
      canvas.DrawPicture(target, {}, {200, 100, 100, -100}, {});  // upside down
    };
  };
  Show(screen, paint(false));
  // Red at opacity 128 over black gives 128. If the opacity were applied twice, on the way into
  // the target and out of it, about 64 would be left.
  EXPECT_NEAR(screen.ColourAt({25, 25}).r, 128, 2);
  EXPECT_EQ(screen.ColourAt({75, 75}), black);
  EXPECT_EQ(screen.ColourAt({225, 25}), black);
  // The negative height turns the picture over, so what was at 25 from the bottom is now at 100 -
  // 25 = 75.
  EXPECT_NEAR(screen.ColourAt({225, 75}).r, 128, 2);
  Show(screen, paint(true));
  EXPECT_NEAR(screen.ColourAt({25, 25}).g, 128, 2);
  EXPECT_EQ(screen.ColourAt({75, 75}), black);
}

TEST_F(CanvasTest, ALargePictureCanBeTurned) {
  struct Red final : Picture {
    Red() : Picture({600, 900}) {}
    Surface Paint(float) const override {
      // Two pixels for each point, which matches the window of 1280 by 1920 used below.
      Surface pixels = MakeSurface(1200, 1800);
      SDL_FillRect(pixels.get(), nullptr, 0xFFFF0000);
      return pixels;
    }
  } picture;
  HeadlessScreen screen({1280, 1920});
  Show(screen, [&](Canvas& canvas) {
    // A turn without stretching, since 0.8 squared and 0.6 squared make 1. At half opacity a place
    // covered twice would show about 192 and a gap 0, so joints between pieces cannot hide.
    canvas.DrawPicture(picture, {0.8f, 0.6f, -0.6f, 0.8f, 320, 40}, {0, 0, 600, 900}, {255, 255, 255, 128});
  });
  for (float way = 20; way < 500; way += 0.5f)  // evenly, wherever one looks
    ASSERT_NEAR(screen.ColourAt({320 - way * 0.3f, 60 + way}).r, 128, 2) << way;

  // Its edges are no steps: between inside and outside there are values of their own.
  int between = 0;
  // The edge starts at (320, 40) and rises 0.75 for each point across, from 47.5 at x = 330 to 145
  // at x = 460, so this field holds it throughout.
  for (float x = 330; x < 460; ++x)
    for (float y = 20; y < 200; y += 0.5f) {
      // Clearly more than the black outside and clearly less than the 128 inside.
      const int red = screen.ColourAt({x, y}).r;
      between += red > 10 && red < 118;
    }
  EXPECT_GT(between, 100);
}

TEST_F(CanvasTest, LettersDrawnSmallerHaveNoDarkRim) {
  struct Word final : Picture {
    Word() : Picture({60, 30}) {}
    Surface Paint(float) const override {
      Surface pixels = MakeSurface(60, 30);
      // White letters on a transparent ground, so the pixels around them have no colour of their
      // own to show.
      PaintTextIn(*pixels, "Tea", {.size = 24, .bold = true}, {0, 0, 60, 30}, 1, white);
      return pixels;
    }
  } word;
  HeadlessScreen screen;
  Show(screen, [&](Canvas& canvas) {
    canvas.FillRect({}, {0, 0, 60, 30}, white);
    // Smaller than painted and off the pixel grid, so letters and transparent surroundings are
    // mixed in each sample. If the surroundings counted as black, grey would appear on the white
    // ground.
    canvas.DrawPicture(word, {}, {5.3f, 5.3f, 43, 21}, {});
  });
  for (float x = 1; x < 59; ++x)
    for (float y = 1; y < 29; ++y) ASSERT_GT(screen.ColourAt({x, y}).g, 250) << x << ", " << y;
}

TEST_F(CanvasTest, AFileThatArrivesTakesThePlaceOfItsStandIn) {
  const std::string path = testing::TempDir() + "palace_arriving.png";
  std::filesystem::remove(path);
  HeadlessScreen screen;
  const Picture& picture = The<Pictures>().Find(path);
  const auto paint = [&](Canvas& canvas) {
    canvas.DrawPicture(picture, {}, {0, 0, 50, 50}, {});
    canvas.SetGrey(true);
    // The grey version is drawn before the file arrives too, so it also has to be renewed
    // afterwards.
    canvas.DrawPicture(picture, {}, {100, 0, 50, 50}, {});
  };
  Show(screen, paint);
  EXPECT_NE(screen.ColourAt({25, 25}), green);

  const Surface file = MakeSurface(30, 20);
  SDL_FillRect(file.get(), nullptr, 0xFF00FF00);
  IMG_SavePNG(file.get(), path.c_str());
  The<Pictures>().OnFilesArrived();
  // Others keep references to the picture, so the arriving file must fill the same object and not
  // make a new one.
  EXPECT_EQ(&The<Pictures>().Find(path), &picture);
  EXPECT_EQ(picture.size, (Size{30, 20}));
  Show(screen, paint);
  EXPECT_EQ(screen.ColourAt({25, 25}), green);
  const Colour grey = screen.ColourAt({125, 25});
  EXPECT_EQ(grey.r, grey.g);

  // An update brings another one, which is found first from now on.
  const std::string patched = testing::TempDir() + "palace_patched.png";
  SDL_FillRect(file.get(), nullptr, 0xFFFF0000);
  IMG_SavePNG(file.get(), patched.c_str());
  The<Pictures>().locate = [&](std::string_view) { return patched; };
  The<Pictures>().OnFilesArrived();
  // The result is not needed: the reference from the beginning still names this picture and is
  // what paint draws.
  The<Pictures>().Find(path);
  Show(screen, paint);
  EXPECT_EQ(screen.ColourAt({25, 25}), red);
  std::filesystem::remove(path);
  std::filesystem::remove(patched);
}

TEST_F(CanvasTest, ADrawingPaintedAheadIsSharpInAnyWindow) {
  const std::string path = testing::TempDir() + "palace_ahead";
  // The stream is a temporary, so the file is closed and complete before the next line looks for
  // it. It is asked for as a PNG, and the drawing of the same name takes its place.
  std::ofstream(path + ".svg") << "<svg viewBox='0 0 50 50'><rect width='50' height='50' fill='#f00'/></svg>";
  const Picture& picture = The<Pictures>().Find(path + ".png");
  The<Pictures>().PaintAhead(path + ".png");
  // The window's scale is not known when the drawing is painted ahead. It must have 100 by 100
  // pixels in the first window and 50 by 50 in the second, not keep the larger ones.
  for (const float scale : {2.0f, 1.0f}) {
    HeadlessScreen screen({640 * scale, 960 * scale});
    Show(screen, [&](Canvas& canvas) { canvas.DrawPicture(picture, {}, {0, 0, 50, 50}, {}); });
    EXPECT_EQ(screen.ColourAt({25, 25}), red);
    EXPECT_EQ(picture.inColour.pixels, (Size{50 * scale, 50 * scale}));
  }
  std::filesystem::remove(path + ".svg");
}

TEST_F(CanvasTest, PicturesSurviveTheWindowTheyWereFirstDrawnIn) {
  const Picture& solid = The<Pictures>().Find("white_screen.png");
  const auto paint = [&](Canvas& canvas) { canvas.DrawPicture(solid, {}, {0, 0, 50, 50}, red); };
  // A screen ends with each round, but the picture lives on. The second round has the same scale
  // as the first, so the size alone cannot tell that the pixels belonged to a window that is gone.
  for (const float scale : {1.0f, 1.0f, 2.0f}) {
    HeadlessScreen screen({640 * scale, 960 * scale});
    Show(screen, paint);
    EXPECT_EQ(screen.ColourAt({25, 25}), red);
  }
}

TEST_F(CanvasTest, WhatIsSeenIsNotPaintedAnewWhenTheAtlasIsFull) {
  struct Tile final : Picture {
    // Mutable because Paint is const.
    mutable int painted = 0;
    Tile() : Picture({500, 500}) {}
    Surface Paint(float /*pixelsPerPoint*/) const override {
      ++painted;
      Surface pixels = MakeSurface(500, 500);
      SDL_FillRect(pixels.get(), nullptr, 0xFFFF0000);
      return pixels;
    }
  };
  const std::vector<Tile> tiles(30);
  HeadlessScreen screen;
  // Thirty tiles of 500 by 500 pixels crowd the atlas. Then just the first is seen, and making
  // room must keep its pixels and not ask for them again.
  for (const std::size_t seen : {30u, 1u, 1u})
    Show(screen, [&](Canvas& canvas) {
      for (std::size_t i = 0; i < seen; ++i) canvas.DrawPicture(tiles[i], {}, {0, 0, 50, 50}, {});
    });
  EXPECT_EQ(tiles[0].painted, 1);
  EXPECT_EQ(screen.ColourAt({25, 25}), red);
  // A corner too, so that no other picture has been written over part of the tile.
  EXPECT_EQ(screen.ColourAt({49, 1}), red);
}

TEST_F(CanvasTest, AWindowShadesWhatLiesAroundTheStageToo) {
  HeadlessScreen screen({640, 1400});
  const auto lightAround = [&] {
    int sum = 0;
    // The stage ends at 960, so these 80 places lie 40 points above it. Their sum does not depend
    // on what pattern is there.
    for (float x = 0; x < 640; x += 8) sum += screen.ColourAt({x, 1000}).g;
    return sum;
  };
  Show(screen, [](Canvas&) {});
  const int before = lightAround();
  const NodePtr window = std::make_shared<CZAVNode>();
  window->SetShadesStage(true);
  The<Stage>().Popups().AddChild(window);
  // Refresh is enough here, since adding the window marks the change by itself.
  screen.Refresh();
  EXPECT_LT(lightAround() * 2, before);
  window->RemoveFromParent();
  screen.Refresh();
  EXPECT_EQ(lightAround(), before);
}

TEST_F(CanvasTest, AnUnchangedStageIsNotDrawnAgain) {
  HeadlessScreen screen;
  int drawn = 0;
  Show(screen, [&](Canvas&) { ++drawn; });
  EXPECT_FALSE(screen.Refresh());
  // Moving the node marks the stage as changed, though this painting ignores its position.
  painting->SetPosition(1, 1);
  EXPECT_TRUE(screen.Refresh());
  EXPECT_EQ(drawn, 2);
}

TEST_F(CanvasTest, TheThemeHasEveryPartThatWidgetsAskFor) {
  for (const char* name : {"button",       "button_pressed", "button_disabled", "button_round", "tab",
                           "tab_selected", "panel",          "popup",           "row",          "field",
                           "field_focus",  "bar_back",       "bar_fill",        "check_off",    "check_on",
                           "dot",          "dot_on",         "shade",           "spinner",      "backdrop"})
    EXPECT_TRUE(FindThemePart(std::string("theme/") + name)) << name;
}

}  // namespace
