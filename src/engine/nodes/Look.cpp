/*
 * Visits a node with a canvas that draws nothing and mixes the arguments of the calls into one
 * 64-bit sum. The sum depends on the order of the calls, since what is drawn later covers what
 * came before. Each look starts from a new canvas, so two results can be compared directly.
 */
#include "engine/nodes/Look.h"

#include <bit>
#include <initializer_list>

#include "engine/graphics/Canvas.h"
#include "engine/graphics/TextLayout.h"
#include "engine/nodes/CZAVNode.h"

namespace {

/// Draws nothing, and sums up what it was asked to draw.
class LookCanvas final : public Canvas {
 public:
  // Not 0, because leading zero values would leave a sum of 0 unchanged.
  std::uint64_t sum = 14695981039346656037U;

  void DrawPicture(const Picture& picture, const Affine& toStage, const Rect& area, Colour tint) override {
    Add(&picture, toStage, area, tint);
  }
  void DrawPart(const Picture& picture, const Rect& part, const Affine& toStage, const Rect& area,
                Colour tint) override {
    Add(&picture, toStage, area, tint);
    Add(part);
  }
  void DrawNineSlice(const Picture& picture, const Affine& toStage, const Rect& area, Rect margins,
                     Colour tint) override {
    Add(&picture, toStage, area, tint);
    Add(margins);
  }
  void DrawText(const TextLayout& text, const Affine& toStage, Point corner, Colour tint) override {
    // Null stands where a picture's address would; the letter size and boldness travel in the
    // rectangle's width and height.
    Add(nullptr, toStage, {corner.x, corner.y, text.GetStyle().size, text.GetStyle().bold ? 1.0F : 0.0F},
        tint);
    for (const TextLayout::Glyph& glyph : text.GetGlyphs()) Add(glyph.codepoint);
  }
  void FillRect(const Affine& toStage, const Rect& area, Colour colour) override {
    Add(nullptr, toStage, area, colour);
  }
  void SetBlend(Blend blend) override { Add(static_cast<std::uint64_t>(blend)); }
  void SetGrey(bool grey) override { Add(std::uint64_t{grey}); }
  void PushClip(const Affine& toStage, const Rect& area) override { Add(nullptr, toStage, area, {}); }
  void PopClip() override {}
  void BeginTarget(RenderTarget&) override {}
  void EndTarget() override {}

 private:
  // Unsigned overflow just wraps around. Multiplying after each value makes the order count.
  void Add(std::uint64_t value) { sum = (sum ^ value) * 1099511628211U; }
  void Add(std::initializer_list<float> values) {
    // The exact bits count, so even a tiny difference in a float changes the sum.
    for (const float value : values) Add(std::uint64_t{std::bit_cast<std::uint32_t>(value)});
  }
  void Add(const Rect& rect) { Add({rect.x, rect.y, rect.width, rect.height}); }
  void Add(const Picture* picture, const Affine& to, const Rect& area, Colour tint) {
    // Pictures are told apart by address, not by content, so the sum means something only within
    // one run of the program.
    Add(std::uint64_t{std::bit_cast<std::uintptr_t>(picture)});
    Add({to.a, to.b, to.c, to.d, to.tx, to.ty});
    Add(area);
    Add(std::uint64_t{std::bit_cast<std::uint32_t>(tint)});
  }
};

}  // namespace

std::uint64_t LookOf(CZAVNode& node) {
  LookCanvas canvas;
  // The inverse cancels the node's own transform, so the same node elsewhere in its parent gives
  // the same number; the places of its children still count.
  node.Visit(canvas, node.ToParent().Inverse(), {});
  return canvas.sum;
}
