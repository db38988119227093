#include "tests/Words.h"

#include <cmath>
#include <string_view>

#include "engine/base/Game.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/Fonts.h"
#include "engine/graphics/TextLayout.h"
#include "engine/nodes/CZAVClippingNode.h"
#include "engine/nodes/CZAVTextField.h"
#include "engine/nodes/Stage.h"
#include "framework/Areas.h"

namespace {

/// What is meant to be so: parts of the lines that tell of it.
constexpr std::string_view allowed[]{
    "The Most Serene Lady of the Western Gardens",  // longer than any name that the game takes
    "\"Good appetite!\"",                           // grows while it is called out
    "/chat_roll/",                                  // rolls through its frame
    "/spt_broadcast/",                              // so does this
    ": /team_slot/",  // made for a dark hall, and hung on a light wall by a test
};

constexpr float smallestLetters = 15;  // in points of the stage
constexpr float rim = 4;               // what a plate keeps free on either side
constexpr double leastContrast = 3;

/// Something that a node draws: a text if it has letters, else a ground for what comes later.
struct Drawn {
  const CZAVNode* node;
  Rect area;
  bool isPlate = false;  // made to carry words: a frame, or the picture of a button
  std::vector<Rect> letters = {};
  Colour colour = {};
  float size = 0;
  bool isCut = false;       // ends in dots
  bool isScrolled = false;  // some letters lie beyond the edge of a list
};

Point MiddleOf(const Rect& area) { return {area.x + area.width / 2, area.y + area.height / 2}; }

/// Paints nothing, and notes what each node draws.
class NotingCanvas final : public Canvas {
 public:
  std::vector<Drawn> all;

  void Visit(CZAVNode& above, const Affine& parentToStage, Colour inherited, Rect window) {
    if (!above.GetIsVisible()) return;
    const Affine toStage = above.ToParent().Then(parentToStage);
    const Colour tint = inherited * above.GetColour() * Colour{255, 255, 255, above.GetOpacity()};
    node = &above;
    view = window;
    above.Draw(*this, toStage, tint);
    if (above.ClipsTouch()) window = CommonArea(window, OpeningOf(above, toStage));
    const auto children = above.GetChildren();
    for (std::size_t i = above.FirstUncovered(); i < children.size(); ++i)
      Visit(*children[i], toStage, tint, window);
  }

  void DrawText(const TextLayout& text, const Affine& toStage, Point corner, Colour tint) override {
    constexpr int dense = 200;  // a paler one is coming or going
    constexpr float capitals = 0.7F;
    const std::string shown = node->GetShownText();
    if (shown.empty() || tint.a < dense) return;
    const TextStyle& style = text.GetStyle();
    const auto& glyphs = text.GetGlyphs();
    Drawn drawn{
        .node = node, .area = {}, .colour = tint, .size = style.size * std::hypot(toStage.c, toStage.d)};
    for (const TextLayout::Glyph& glyph : glyphs) {
      if (glyph.codepoint <= ' ') continue;
      const float width = Library<Fonts>().Advance(glyph.codepoint, style.bold) * style.size;
      const float baseline = corner.y - glyph.corner.y - Fonts::ascent * style.size;
      const Rect letter =
          AreaOnStage(toStage, {corner.x + glyph.corner.x, baseline, width, capitals * style.size});
      drawn.area = drawn.area.width > 0 ? AreaAround(drawn.area, letter) : letter;
      if (view.Contains(MiddleOf(letter)))
        drawn.letters.push_back(letter);
      else
        drawn.isScrolled = true;
    }
    // Dots that the text itself has not: a wide letter, or three narrow ones in place of one.
    const std::size_t count = glyphs.size();
    drawn.isCut = count > 3 && shown.find("…") == shown.npos &&
                  (glyphs.back().codepoint == U'…' || glyphs.back().byteIndex == glyphs[count - 3].byteIndex);
    if (!drawn.letters.empty()) all.push_back(std::move(drawn));
  }
  void DrawNineSlice(const Picture&, const Affine& toStage, const Rect& area, Rect, Colour tint) override {
    Note(toStage, area, tint, true);
  }
  void DrawPicture(const Picture&, const Affine& toStage, const Rect& area, Colour tint) override {
    Note(toStage, area, tint, !node->GetShownText().empty());
  }
  void FillRect(const Affine& toStage, const Rect& area, Colour colour) override {
    Note(toStage, area, colour, false);
  }
  void DrawPart(const Picture&, const Rect&, const Affine&, const Rect&, Colour) override {}
  void PushClip(const Affine& toStage, const Rect& area) override {
    view = CommonArea(view, AreaOnStage(toStage, area));
  }
  void PopClip() override {}
  void SetBlend(Blend) override {}
  void SetGrey(bool) override {}
  void BeginTarget(RenderTarget&) override {}
  void EndTarget() override {}

 private:
  const CZAVNode* node = nullptr;
  Rect view;  // what the lists around the node leave of the stage

  /// Through which the children of a node are seen.
  static Rect OpeningOf(CZAVNode& node, const Affine& toStage) {
    auto* const clipping = dynamic_cast<CZAVClippingNode*>(&node);
    const CZAVNode& opening = clipping ? clipping->GetStencilNode() : node;
    const Size size = opening.GetContentSize();
    return AreaOnStage(clipping ? opening.ToParent().Then(toStage) : toStage,
                       {0, 0, size.width, size.height});
  }

  void Note(const Affine& toStage, const Rect& area, Colour tint, bool isPlate) {
    constexpr int faint = 60;
    if (tint.a < faint) return;
    const Rect place = AreaOnStage(toStage, area);
    if (place.width >= Stage::size.width && place.height >= Stage::size.height)
      all.clear();  // a backdrop, or a window's shade
    // A bar and the filled part of it count as one.
    if (!all.empty() && all.back().node == node && all.back().letters.empty())
      all.back().area = AreaAround(all.back().area, place);
    else
      all.push_back({node, place, isPlate});
  }
};

/// Whether something lies over a place of the first that was drawn after it, and before the last.
bool IsHidden(const std::vector<Drawn>& all, std::size_t first, std::size_t last, Point place) {
  for (std::size_t i = first + 1; i < last; ++i)
    if (all[i].letters.empty() && all[i].area.Contains(place)) return true;
  return false;
}

/// Where a letter of one text lies on one of the other by more than a little.
Rect WhereTheyMeet(const Drawn& text, const Drawn& other) {
  constexpr float little = 1.5F;
  if (text.node == other.node || CommonArea(text.area, other.area).height < little) return {};
  for (const Rect& a : text.letters)
    for (const Rect& b : other.letters)
      if (const Rect common = CommonArea(a, b); common.width > little && common.height > little)
        return common;
  return {};
}

double Contrast(Colour a, Colour b) {
  const auto brightness = [](Colour colour) {
    const auto part = [](std::uint8_t value) { return std::pow(value / 255.0, 2.2); };
    return 0.2126 * part(colour.r) + 0.7152 * part(colour.g) + 0.0722 * part(colour.b) + 0.05;
  };
  const double ratio = brightness(a) / brightness(b);
  return std::max(ratio, 1 / ratio);
}

/// Whether something of the same cell or window lies over a place of the text; what passes by does not count.
bool IsUnderNeighbour(const std::vector<Drawn>& all, std::size_t number, Point place) {
  return std::any_of(all.begin() + static_cast<std::ptrdiff_t>(number) + 1, all.end(),
                     [&](const Drawn& other) {
                       if (!other.letters.empty() || !other.area.Contains(place)) return false;
                       const CZAVNode* above = all[number].node;
                       while (above && above != other.node->GetParent()) above = above->GetParent();
                       return above != nullptr;
                     });
}

/// How many letters of a text the picture shows in their colour, how many of them hardly stand out, and how
/// many lie under a neighbour.
struct Look {
  std::size_t shown = 0, pale = 0, covered = 0;
};
Look LookAt(const HeadlessScreen& screen, const std::vector<Drawn>& all, std::size_t number) {
  constexpr int alike = 90;
  constexpr double ground = 0.2;  // the least part of a letter's area that is not covered by it
  const Colour own = all[number].colour;
  Look look;
  for (const Rect& letter : all[number].letters) {
    const Rect seen = CommonArea(letter, {1, 1, Stage::size.width - 2, Stage::size.height - 2});
    bool isShown = false;
    int pixels = 0, distinct = 0;
    for (float y = seen.y; y < seen.y + seen.height; ++y)
      for (float x = seen.x; x < seen.x + seen.width; ++x, ++pixels) {
        const Colour pixel = screen.ColourAt({x, y});
        const int apart = std::abs(pixel.r - own.r) + std::abs(pixel.g - own.g) + std::abs(pixel.b - own.b);
        isShown = isShown || apart < alike;
        distinct += apart >= alike && Contrast(pixel, own) >= leastContrast;
      }
    look.covered += !isShown && IsUnderNeighbour(all, number, MiddleOf(letter));
    if (IsHidden(all, number, all.size(), MiddleOf(letter))) continue;
    look.shown += isShown;
    look.pale += isShown && distinct < pixels * ground;
  }
  return look;
}

bool IsTooWide(const std::vector<Drawn>& all, std::size_t number) {
  const Drawn& text = all[number];
  for (std::size_t i = text.isScrolled ? 0 : number; i-- > 0;) {
    const Rect& plate = all[i].area;
    if (!all[i].letters.empty() || !plate.Contains(MiddleOf(text.area))) continue;
    const float left = text.area.x - plate.x, right = plate.width - left - text.area.width;
    const float below = text.area.y - plate.y, above = plate.height - below - text.area.height;
    return all[i].isPlate && (std::min(left, right) < rim || std::min(below, above) < 0);
  }
  return false;
}

std::string PlaceOf(const CZAVNode* node) {
  std::string place;
  for (; node; node = node->GetParent())
    if (!node->GetNodeName().empty()) place.insert(0, "/" + node->GetNodeName());
  return place;
}

}  // namespace

std::vector<std::string> FindHardWords(const HeadlessScreen& screen) {
  NotingCanvas canvas;
  canvas.Visit(The<Stage>().Root(), {}, {}, {0, 0, Stage::size.width, Stage::size.height});
  const std::vector<Drawn>& all = canvas.all;
  std::vector<std::string> found;
  for (std::size_t i = 0; i < all.size(); ++i) {
    const Drawn& text = all[i];
    if (text.letters.empty()) continue;
    const Look look = LookAt(screen, all, i);
    if (look.shown * 2 < text.letters.size()) continue;  // something lies over it
    const auto report = [&](std::string_view fault) {
      std::string line = fmt::format("\"{}\" {}: {}", text.node->GetShownText(), fault, PlaceOf(text.node));
      if (std::ranges::none_of(allowed, [&](std::string_view part) { return line.find(part) != line.npos; }))
        found.push_back(std::move(line));
    };

    if (text.isCut) report("is cut off");
    if (look.covered > 0) report("reaches under a picture");
    if (text.size < smallestLetters && !dynamic_cast<const CZAVTextField*>(text.node))
      report(fmt::format("has letters of {:.1f} points", text.size));
    if (IsTooWide(all, i)) report("is too wide for its plate");
    if (look.pale * 2 > look.shown) report("hardly stands out");
    for (std::size_t j = i + 1; j < all.size(); ++j)
      if (const Rect both = WhereTheyMeet(text, all[j]);
          both.width > 0 && !IsHidden(all, i, j, MiddleOf(both)))
        report(fmt::format("lies under \"{}\"", all[j].node->GetShownText()));
  }
  return found;
}
