/*
 * Paints a replacement picture from nothing but a path, a caption and a scale. A path known to the
 * theme is painted from the theme's own shapes; for others the path in small letters yields a
 * kind, a size and a letter size, and a short-lived painter turns these into SVG and then pixels.
 * A hash of the path settles dye and emblem, so the same path looks the same each time. Captions
 * are written into the pixels afterwards, not as SVG text. Asking for the size and painting go
 * through the same lookups, and must keep doing so to agree.
 */
#include "engine/graphics/art/StandIn.h"

#include <fmt/format.h>

#include <algorithm>
#include <cctype>
#include <string>

#include "engine/graphics/art/Banner.h"
#include "engine/graphics/art/Emblems.h"
#include "engine/graphics/art/Faces.h"
#include "engine/graphics/art/PaintText.h"
#include "engine/graphics/art/Palette.h"
#include "engine/graphics/art/StandInKind.h"
#include "engine/graphics/art/Svg.h"
#include "engine/graphics/art/ThemeParts.h"
#include "engine/graphics/Pixels.h"
#include "engine/graphics/Theme.h"

namespace {

/// What decides how a picture looks: its path, and for equipment and items the number in their names, so that
/// one thing looks the same in each size.
std::string_view Identity(std::string_view path) {
  // Other paths count whole, so two sizes of such a picture may differ in dye.
  if (path.find("card/equip/") == path.npos && path.find("card/prop/") == path.npos) return path;
  const std::string_view name = path.substr(path.rfind('/') + 1);
  // For card/prop/prop_305_small.png the last digit ends at 8, the text before that is prop_305,
  // and what follows its last character that is no digit is 305. Without a digit npos + 1 wraps to
  // 0 and the whole path counts.
  const std::size_t end = name.find_last_of("0123456789") + 1;  // 0 without a number
  return end == 0 ? path : name.substr(0, end).substr(name.find_last_not_of("0123456789", end - 1) + 1);
}

/// One stand-in while it is being painted.
class StandIn {
 public:
  // Path and caption are only viewed, so both texts must outlive this object. The path is expected
  // in small letters, as the searches in it tell capitals apart. Within the initialisers look is
  // the parameter; the member of that name is the hash.
  StandIn(std::string_view path, std::string_view caption, const StandInLook& look, float pixelsPerPoint)
      : path(path),
        caption(caption),
        size(look.size),
        letters(look.letters),
        scale(pixelsPerPoint),
        look(HashOf(Identity(path))) {}

  Surface Paint(StandInKind kind) const {
    switch (kind) {
      case StandInKind::White:
        return Plain(0xFFFFFFFF);
      case StandInKind::Black:
        return Plain(0xFF000000);
      case StandInKind::Thing:
        return Thing();
      case StandInKind::Emblem:
        return Emblem();
      case StandInKind::Scene:
        return Scene();
      case StandInKind::Banner:
        return Banner();
      case StandInKind::Board:
        return Board();
      case StandInKind::Plaque:
        return Plaque();
      case StandInKind::Title:
        return Title();
      case StandInKind::Stamp:
        return Stamp();
      case StandInKind::Frame:
        return Frame();
      case StandInKind::Button:
        return Button();
      case StandInKind::Face:
        return Face();
      case StandInKind::Bubble:
        return Bubble();
    }
    return nullptr;
  }

 private:
  std::string_view path, caption;
  Size size;
  float letters, scale;
  std::uint32_t look;
  // Must stay declared after look, since members are initialised in that order. A look of 13 gives
  // 13 % 8 = 5, malachite.
  const Palette& dye = palettes[look % palettes.size()];

  bool Has(std::string_view word) const { return path.find(word) != path.npos; }

  // Values fill {0}, {1} and so on, while the dye's shades go by name. The shapes are known only
  // at run time here, so a wrong placeholder is not caught by the compiler but throws while
  // painting, and a literal brace must be doubled.
  template <class... Values>
  Surface Svg(std::string_view shapes, const Values&... values) const {
    return PaintSvg(
        fmt::format(fmt::runtime(shapes), values..., fmt::arg("w", size.width), fmt::arg("h", size.height),
                    fmt::arg("deep", dye.deep), fmt::arg("mid", dye.mid), fmt::arg("light", dye.light),
                    fmt::arg("pale", dye.pale)),
        size, scale);
  }

  // Eight pixels square whatever size was asked for: one flat colour has no detail to lose.
  static Surface Plain(std::uint32_t colour) {
    Surface surface = MakeSurface(8, 8);
    SDL_FillRect(surface.get(), nullptr, colour);
    return surface;
  }

  /// A golden rim around the whole picture and its caption along the lower edge.
  Surface Finish(std::string shapes) const {
    // The radius is 9 for a width of 100 and stays 10 from about 112 on. The caption's band is 24
    // high in a picture of 80 and stays 30 from 100 on; without a caption it is 0 and neither band
    // nor text is drawn.
    const float radius = std::min(10.0f, size.width * 0.09f);
    const float band = caption.empty() ? 0 : std::min(size.height * 0.3f, 30.0f);
    if (band > 0)
      shapes += fmt::format("<rect y='{}' width='{}' height='{}' fill='#5c1611' fill-opacity='.86'/>",
                            size.height - band, size.width, band);
    // A stroke lies half on each side of its line, so the golden one, 2 wide and 1 in from the
    // edge, touches the edge exactly. Each radius shrinks by its inset to keep the curves
    // parallel.
    shapes += fmt::format(
        "<rect x='1' y='1' width='{}' height='{}' rx='{}' fill='none' stroke='#c99a4c' stroke-width='2'/>"
        "<rect x='2.6' y='2.6' width='{}' height='{}' rx='{}' fill='none' stroke='#fff3d2' "
        "stroke-opacity='.55'/>",
        size.width - 2, size.height - 2, radius - 1, size.width - 5.2f, size.height - 5.2f, radius - 2.6f);
    // The shapes fill the corners too, so these are cut off only once everything is painted. The
    // radius is then in pixels, hence the scale.
    Surface picture = PaintSvg(shapes, size, scale);
    RoundCorners(*picture, radius * scale);
    if (band > 0)
      PaintTextIn(*picture, caption, {.size = std::min(18.0f, band * 0.66f), .bold = true},
                  {5, size.height - band, size.width - 10, band - 2}, scale, Theme::paleGold);
    return picture;
  }

  std::string EmblemIn(const Rect& area) const {
    // For card/prop/305.png name is 10 and folder 5, so the second search gets "prop/" with its
    // slash. The test for less than 2 keeps name - 2 from wrapping around when no folder comes
    // before the name.
    const std::size_t name = path.rfind('/') + 1, folder = name < 2 ? 0 : path.rfind('/', name - 2) + 1;
    // Equipment is numbered by its type: a robe is to look like one.
    std::string_view shapes = path.find("/equip/") == path.npos
                                  ? FindEmblem(path.substr(name))
                                  : FindEmblem(fmt::format("equip_type_0{}", path.substr(name, 1)));
    if (shapes.empty()) shapes = FindEmblem(path.substr(folder, name - folder));
    // The last resort, after the file's name and its folder. The shift leaves out the low bits
    // that chose the dye, so that one dye does not always come with the same emblems.
    if (shapes.empty()) shapes = AnyEmblem(look >> 8);
    // Emblems are 64 units square. In an area of 128 x 96 k is 1.5, the emblem 96 wide, and 16
    // points stay free at either side.
    const float k = std::min(area.width, area.height) / 64;
    return fmt::format("<g transform='translate({} {}) scale({})'>{}</g>", area.x + (area.width - 64 * k) / 2,
                       area.y + (area.height - 64 * k) / 2, k, DrawEmblem(shapes, dye));
  }

  // At 100 x 150 without a caption room is 126 and margin 17, which leaves the emblem 66 x 92
  // points. With a caption the circle ends at 0.92 * 0.76, or 0.699 of the height at most, just
  // above the band that Finish draws from 0.7 of the height or lower.
  Surface Thing() const {
    // Below there is room for the caption, or for what a card writes over a tall picture.
    const float room = size.height * (!caption.empty()           ? 0.76f
                                      : size.height > size.width ? 0.84f
                                                                 : 1),
                margin = std::min(size.width, room) * 0.17f;
    std::string shapes = fmt::format(
        "<defs><linearGradient id='tile' x2='0%' y2='100%'><stop offset='0' stop-color='#fffaf0'/>"
        "<stop offset='1' stop-color='{2}'/></linearGradient></defs>"
        "<rect width='{0}' height='{1}' fill='url(#tile)'/><circle cx='{3}' cy='{4}' r='{5}' fill='{2}'/>",
        size.width, size.height, dye.pale, size.width / 2, room / 2, std::min(size.width, room) * 0.42f);
    return Finish(shapes + EmblemIn({margin, margin, size.width - 2 * margin, room - 2 * margin}));
  }

  // No tile and no rim, so the ground stays clear and the caption needs a light outline to be read
  // on anything. Below 40 points of width the caption is dropped and the emblem gets the full
  // height.
  Surface Emblem() const {
    const bool written = !caption.empty() && size.width >= 40;
    const float text = written ? size.height * 0.36f : 0;
    Surface picture = PaintSvg(EmblemIn({0, 0, size.width, size.height - text}), size, scale);
    if (written)
      PaintTextIn(*picture, caption, {.size = text * 0.85f, .bold = true},
                  {0, size.height - text, size.width, text}, scale, Theme::lacquer, {255, 250, 240, 220});
    return picture;
  }

  Surface Scene() const { return PaintSvg(FindThemePart("theme/backdrop")->shapes, size, scale); }

  // The two scales are independent: at 210 x 150 they are 0.5 and 1, and the scene is squeezed
  // rather than cropped.
  Surface Banner() const {
    return Finish(fmt::format("<g transform='scale({} {})'>{}</g>", size.width / 420, size.height / 150,
                              DrawBanner(dye)));
  }

  Surface Board() const {
    return Labelled(Svg(R"(
      <defs><linearGradient id='face' x2='0%' y2='100%'><stop offset='0' stop-color='#fffaef'/>
        <stop offset='1' stop-color='{pale}'/></linearGradient></defs>
      <rect x='1' y='1' width='{0}' height='{1}' rx='11' fill='#cfa866'/>
      <rect x='2.4' y='2.4' width='{2}' height='{3}' rx='9.6' fill='url(#face)'/>
      <rect x='7' y='7' width='{4}' height='{5}' rx='6' fill='none' stroke='{light}'/>)",
                        size.width - 2, size.height - 2, size.width - 4.8f, size.height - 4.8f,
                        size.width - 14, size.height - 14),
                    24, Theme::ink);
  }

  Surface Plaque() const {
    return Labelled(Svg(R"(
      <rect x='1' y='1' width='{0}' height='{1}' rx='10' fill='#2c110c' fill-opacity='.82' stroke='#c99a4c'/>)",
                        size.width - 2, size.height - 2),
                    24, Theme::paleGold);
  }

  Surface Title() const {
    // With a caption, empty shapes give a clear picture of the right size to write on. Without one
    // an ornament fills the space: at a width of 200 its lines run from 12 to 70 and from 130 to
    // 188, with the dots at 80 and 120.
    if (!caption.empty()) {
      Surface words = Svg("");
      PaintTextIn(*words, caption, {.size = letters, .bold = true}, {2, 1, size.width - 4, size.height - 2},
                  scale, Theme::red, {255, 250, 240, 230});
      return words;
    }
    return Svg(R"(
      <path d='M12 {0} H{1} M{2} {0} H{3}' stroke='#c99a4c' stroke-width='2' stroke-linecap='round'/>
      <g transform='translate({4} {0})'><path d='M0 -11 L11 0 L0 11 L-11 0 Z' fill='#b8372a' stroke='#e2ba70' stroke-width='2'/>
        <circle cx='-20' r='3' fill='#c99a4c'/><circle cx='20' r='3' fill='#c99a4c'/></g>)",
               size.height / 2, size.width / 2 - 30, size.width / 2 + 30, size.width - 12, size.width / 2);
  }

  Surface Stamp() const {
    // The tick replaces a missing caption. Its points are fixed, x from 14 + 18 = 32 to 57 and y
    // from 14 to 32, and do not follow the size as the two borders do.
    Surface seal = Svg(R"(
      <rect x='2' y='2' width='{0}' height='{1}' rx='7' fill='#fffaf0' fill-opacity='.86' stroke='#b8372a' stroke-width='3'/>
      <rect x='6' y='6' width='{2}' height='{3}' rx='4' fill='none' stroke='#b8372a' stroke-opacity='.6'/>{4})",
                       size.width - 4, size.height - 4, size.width - 12, size.height - 12,
                       caption.empty()
                           ? "<path d='M32 23 L41 32 L57 14' fill='none' stroke='#b8372a' stroke-width='5.5' "
                             "stroke-linecap='round' stroke-linejoin='round'/>"
                           : "");
    return Labelled(std::move(seal), 20, Theme::red);
  }

  /// The number at the end of the name is the quality.
  Surface Frame() const {
    constexpr std::string_view qualities[] = {"#b99258", "#9a958a", "#5f9d58", "#4b86c0",
                                              "#9159b5", "#e59a2c", "#cf3f3a"};
    // Only the last digit counts, wherever in the path it stands: a name ending in 12 gives 2. No
    // digit gives 0, and 7 to 9 are held to the last colour, 6.
    const std::size_t digit = path.find_last_of("0123456789");
    const std::size_t quality = digit == path.npos ? 0 : path[digit] - '0';
    // A width of 96 gets the least line, 5, and one of 240 gets 10. The rectangle is set in by
    // half the line, so the stroke's outer side meets the picture's edge.
    const float line = std::max(5.0f, size.width / 24);
    return Svg(R"(
      <rect x='{7}' y='{7}' width='{0}' height='{1}' rx='9' fill='none' stroke='{2}' stroke-width='{8}'/>
      <rect x='1' y='1' width='{3}' height='{4}' rx='10.5' fill='none' stroke='#3a1d10' stroke-opacity='.35'/>
      <rect x='3.4' y='3.4' width='{5}' height='{6}' rx='8' fill='none' stroke='#ffffff' stroke-opacity='.5' stroke-width='1.2'/>)",
               size.width - line, size.height - line, qualities[std::min(quality, std::size(qualities) - 1)],
               size.width - 2, size.height - 2, size.width - 6.8f, size.height - 6.8f, line / 2, line);
  }

  Surface Button() const {
    // The heights give up one point more than the widths, so the button ends 2 points above the
    // lower edge but 1 from the others.
    return Labelled(Svg(R"(
      <defs>
        <linearGradient id='rim' x2='0%' y2='100%'><stop offset='0' stop-color='#f6dca2'/>
          <stop offset='1' stop-color='#a8762f'/></linearGradient>
        <linearGradient id='face' x2='0%' y2='100%'><stop offset='0' stop-color='#bd4432'/>
          <stop offset='1' stop-color='#7c1b16'/></linearGradient>
      </defs>
      <rect x='1' y='1' width='{0}' height='{1}' rx='14' fill='url(#rim)'/>
      <rect x='3' y='3' width='{2}' height='{3}' rx='12' fill='url(#face)'/>
      <rect x='6.5' y='6.5' width='{4}' height='{5}' rx='8.5' fill='none' stroke='#f6dca2' stroke-opacity='.38'/>)",
                        size.width - 2, size.height - 3, size.width - 6, size.height - 7, size.width - 13,
                        size.height - 14),
                    24, Theme::paleGold);
  }

  Surface Face() const {
    // One factor, taken from the width, serves both directions and keeps the face in proportion.
    return PaintSvg(fmt::format("<g transform='scale({})'>{}</g>", size.width / 64, DrawFace(path, look)),
                    size, scale);
  }

  /// Its tail points down to whoever speaks. Bubbles come in pairs; the second one stands at the right.
  Surface Bubble() const {
    // The mirror maps x to 96 - x: the tail's tip moves from 4 to 92. The dots in the searched
    // words tie them to the end of the name, before the extension.
    const bool isRight = Has("_2.") || Has("bubble3.") || Has("bubble5.");
    return Svg(R"(
      <g transform='{0}'><path fill='{pale}' stroke='{light}' stroke-width='2' stroke-linejoin='round'
        d='M29 1.5 H82 Q94.5 1.5 94.5 14 V44 Q94.5 56.5 82 56.5 H30 Q22 69 4 73 Q14 63 16.5 50 V14 Q16.5 1.5 29 1.5 Z'/></g>)",
               isRight ? "translate(96) scale(-1 1)" : "");
  }

  Surface Labelled(Surface picture, float textSize, Colour colour) const {
    // The box is 2 points down and 5 shorter than the picture, so the text's middle sits half a
    // point above the picture's.
    if (!caption.empty())
      PaintTextIn(*picture, caption, {.size = textSize, .bold = true},
                  {8, 2, size.width - 16, size.height - 5}, scale, colour);
    return picture;
  }
};

std::string InSmallLetters(std::string_view path) {
  std::string small(path);
  // Taking each letter as unsigned matters: tolower is undefined for the negative values that
  // bytes above 127 may have as plain char.
  std::transform(small.begin(), small.end(), small.begin(),
                 [](unsigned char letter) { return std::tolower(letter); });
  return small;
}

StandInLook LookOf(std::string_view pathInSmallLetters, std::string_view caption) {
  StandInLook look = LookOfStandIn(pathInSmallLetters);
  // A width of 0 means as wide as the words. Letters of 20 and words of 90 give 96, and a short or
  // empty caption still gets at least a square. The measure is bold like the text that Title
  // writes, and the extra 0.3 of a letter makes up for the 4 points Title keeps free, from letters
  // of about 13.4 on.
  if (look.size.width == 0) {
    const float words = TextLayout(caption, {.size = look.letters, .bold = true}).GetSize().width;
    look.size.width = std::max(look.size.height, words + look.letters * 0.3f);
  }
  return look;
}

}  // namespace

// Theme parts come first and are looked up by the path as given, before it is put in small
// letters, just as in PaintStandIn.
Size SizeOfStandIn(std::string_view path, std::string_view caption) {
  const ThemePart* part = FindThemePart(path);
  return part ? part->size : LookOf(InSmallLetters(path), caption).size;
}

Surface PaintStandIn(std::string_view path, std::string_view caption, float pixelsPerPoint) {
  // A background behind a whole screen is soft and large: one pixel for each point is enough.
  const auto fineness = [=](Size size) {
    // At 3 pixels per point a width of 639 is painted at 3 and one of 640 at 1; a scale already
    // below 1 is kept.
    return size.width < 640 ? pixelsPerPoint : std::min(pixelsPerPoint, 1.0f);
  };
  if (const ThemePart* part = FindThemePart(path))
    return PaintSvg(part->shapes, part->size, fineness(part->size));
  // Kept in a variable of its own because the painter below holds only a view of it.
  const std::string name = InSmallLetters(path);
  const StandInLook look = LookOf(name, caption);
  return StandIn(name, caption, look, fineness(look.size)).Paint(look.kind);
}
