/*
 * Finds what can be read by letting the layers draw themselves on a canvas that only records
 * rectangles. Each drawing call is brought to stage coordinates, cut to the current clip, and
 * noted if it is small and opaque enough. Layers are visited from the lowest upwards, and a
 * picture that fills the stage drops all that was noted before it, so the result depends on that
 * order.
 */
#include "framework/ReadableThings.h"

#include <utility>

#include "engine/base/Game.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/TextLayout.h"
#include "engine/nodes/Stage.h"
#include "framework/Areas.h"

namespace {

/// Paints nothing, and notes where the screens would draw.
class NotingCanvas final : public Canvas {
 public:
  std::vector<Rect> things;

  void DrawPicture(const Picture&, const Affine& toStage, const Rect& area, Colour tint) override {
    const Rect place = PlaceOf(toStage, area);
    if (IsWholeStage(place)) things.clear();  // a backdrop, or a window's shade
    if (place.height <= highestRow) Note(place, tint);
  }
  void DrawPart(const Picture& picture, const Rect&, const Affine& toStage, const Rect& area,
                Colour tint) override {
    DrawPicture(picture, toStage, area, tint);
  }
  void DrawNineSlice(const Picture&, const Affine& toStage, const Rect& area, Rect, Colour tint) override {
    const Rect place = PlaceOf(toStage, area);
    if (place.height <= highestRow) Note(place, tint);
  }
  void DrawText(const TextLayout& text, const Affine& toStage, Point corner, Colour tint) override {
    constexpr float title = 32;  // its letters say where the player is, which she knows
    if (text.GetStyle().size >= title) return;
    const Size size = text.GetSize();
    // The corner has the greater y of the text's box and a `Rect` starts at the lesser, so the
    // height is subtracted.
    Note(PlaceOf(toStage, {corner.x, corner.y - size.height, size.width, size.height}), tint);
  }
  void FillRect(const Affine&, const Rect&, Colour) override {}
  void SetBlend(Blend) override {}
  void SetGrey(bool) override {}
  void PushClip(const Affine& toStage, const Rect& area) override { clips.push_back(PlaceOf(toStage, area)); }
  void PopClip() override { clips.pop_back(); }
  // Nothing is noted while a target is open; a count instead of a flag lets targets nest.
  void BeginTarget(RenderTarget&) override { ++targets; }
  void EndTarget() override { --targets; }

 private:
  static constexpr float highestRow = 240;  // a higher one is a panel or scenery; what lies on it counts
  // The whole stage is the first clip, so `clips.back()` exists outside of any `PushClip` too.
  std::vector<Rect> clips{{0, 0, Stage::size.width, Stage::size.height}};
  int targets = 0;

  static bool IsWholeStage(const Rect& place) {
    return place.width >= Stage::size.width && place.height >= Stage::size.height;
  }
  Rect PlaceOf(const Affine& toStage, const Rect& area) const {
    // `PushClip` comes through here as well, so the last clip is already cut by those around it.
    return CommonArea(clips.back(), AreaOnStage(toStage, area));
  }
  void Note(const Rect& place, Colour tint) {
    constexpr int faint = 60;
    // An alpha of 60 is dropped and 61 is kept; a thing that its clip hides entirely has no width
    // or height left.
    if (targets == 0 && tint.a > faint && place.width > 0 && place.height > 0) things.push_back(place);
  }
};

}  // namespace

std::vector<Rect> FindReadableThings() {
  NotingCanvas canvas;
  auto& stage = The<Stage>();
  const std::size_t lowest = stage.Root().FirstUncovered();
  const auto& layers = stage.Root().GetChildren();
  for (std::size_t i = lowest; i < layers.size(); ++i)
    if (layers[i].get() != &stage.Overlay()) layers[i]->Visit(canvas, {}, {});
  // A member is not moved by a plain return; without the move the list would be copied.
  return std::move(canvas.things);
}
