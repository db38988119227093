#include "engine/graphics/Fonts.h"

#include <fmt/format.h>
#include <ft2build.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <filesystem>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>

#include "engine/graphics/Pixels.h"

#include FT_FREETYPE_H
#include FT_ADVANCES_H
#include FT_MODULE_H

namespace {

// Where systems keep the fonts, best first. Each file holds a face for every region that writes with Chinese
// letters.
constexpr const char* fontFolders[] = {
    "/usr/share/fonts/opentype/noto",  // Debian
    "/usr/share/fonts/noto-cjk",
    "/usr/share/fonts/google-noto-serif-cjk-fonts",
    "/usr/share/fonts/google-noto-sans-cjk-fonts",
    "/system/fonts",
};
constexpr const char* fontFamilies[] = {"NotoSerifCJK", "NotoSansCJK"};

// Those that stand in for them: the first for more of Europe, the second also for Hebrew and Arabic. Phones
// have others.
struct StandIn {
  const char *regular, *bold;
};
constexpr StandIn standInFonts[] = {
    {"DejaVuSerif.ttf", "DejaVuSerif-Bold.ttf"},
    {"DejaVuSans.ttf", "DejaVuSans-Bold.ttf"},
    {"NotoSerif-Regular.ttf", "NotoSerif-Bold.ttf"},
    {"NotoNaskhArabic-Regular.ttf", "NotoNaskhArabic-Bold.ttf"},
    {"NotoSansHebrew-Regular.ttf", "NotoSansHebrew-Bold.ttf"},
};
constexpr const char* emojiFont = "NotoColorEmoji.ttf";
constexpr const char* standInFolders[] = {
    "/usr/share/fonts/truetype/dejavu",  // Debian
    "/usr/share/fonts/truetype/noto",    // Debian
    "/usr/share/fonts/dejavu-serif-fonts",
    "/usr/share/fonts/dejavu-sans-fonts",
    "/usr/share/fonts/google-noto-color-emoji-fonts",
    "/usr/share/fonts/TTF",
    "/usr/share/fonts/noto",
    "/system/fonts",
};

// As parts of the text's size.
constexpr float emojiWidth = 1.15f, emojiTop = 0.92f;
constexpr char32_t firstEmoji = 0x1F000;

constexpr char32_t quotationMarks[] = {0x2018, 0x2019, 0x201C, 0x201D};
constexpr char32_t missingLetter = 0x25A1;  // an empty square

/// Signs that say how the letters around them are to be read.
bool IsUnseen(char32_t letter) {
  return letter < ' ' || (letter >= 0x200B && letter <= 0x200F) || (letter >= 0x202A && letter <= 0x202E) ||
         (letter >= 0x2060 && letter <= 0x206F) || (letter >= 0xFE00 && letter <= 0xFE0F) || letter == 0xFEFF;
}

/// The system's pictures keep their colours weighted by their opacity, the game's don't.
void TakeWeightOff(SDL_Surface& pixels) {
  for (int y = 0; y < pixels.h; ++y) {
    std::uint32_t* const row = RowOf(pixels, y);
    for (int x = 0; x < pixels.w; ++x) {
      const std::uint32_t pixel = row[x], opacity = pixel >> 24;
      // Clear pixels would divide by zero, and opaque ones stay as they are.
      if (opacity == 0 || opacity == 255) continue;
      const auto whole = [&](int shift) {
        // A part of 64 at opacity 128 becomes 127. The limit keeps a part above its opacity from
        // spilling into the next one.
        return std::min((pixel >> shift & 255) * 255 / opacity, 255U) << shift;
      };
      row[x] = opacity << 24 | whole(16) | whole(8) | whole(0);
    }
  }
}

}  // namespace

Fonts::Fonts() {
  FT_Init_FreeType(&library);
  FT_Bool off = false;  // thin strokes would fade at small sizes
  FT_Property_Set(library, "cff", "no-stem-darkening", &off);
  regular = Open(false);
  if (regular.face) return;
  // The destructor doesn't run when the constructor throws, so the library is closed here.
  FT_Done_FreeType(library);
  throw std::runtime_error("No Chinese font was found: please install the package fonts-noto-cjk.");
}

// Closes the faces that are still open with it.
Fonts::~Fonts() { FT_Done_FreeType(library); }

Fonts::Face& Fonts::Of(bool isBold) {
  if (!isBold) return regular;
  if (!bold.face) bold = Open(true);
  return bold.face ? bold : regular;
}

Fonts::Face Fonts::Open(bool isBold) {
  for (const char* family : fontFamilies) {
    for (const char* folder : fontFolders) {
      const std::string path = fmt::format("{}/{}-{}.ttc", folder, family, isBold ? "Bold" : "Regular");
      if (!std::filesystem::exists(path)) continue;
      Face opened;
      FT_Face face = nullptr;
      // Walks the faces up to the one whose name ends in " SC", or to the last. The one before
      // stays open until the next has opened, so a failure leaves something to use. faceIndex
      // remembers the choice, and the bold file is searched from there on.
      for (int index = faceIndex; FT_New_Face(library, path.c_str(), index, &face) == 0; ++index) {
        if (index == 0)  // the faces of a file share their glyphs
          for (int i = 0; i < 4; ++i) quotes[i] = FT_Get_Char_Index(face, quotationMarks[i]);
        if (opened.face) FT_Done_Face(opened.face);
        opened.face = face;
        faceIndex = index;
        if (std::string_view(face->family_name).ends_with(" SC") || index + 1 == face->num_faces) break;
      }
      if (!opened.face) continue;
      // -1 means not measured yet; Advance fills it in.
      opened.advances.assign(0x10000, -1);
      return opened;
    }
  }
  return {};
}

Fonts::Glyph Fonts::GlyphOf(char32_t letter, bool isBold) {
  FT_Face const own = Of(isBold).face;
  for (int i = 0; i < 4; ++i)
    if (letter == quotationMarks[i]) return {own, quotes[i]};
  if (const std::uint32_t glyph = FT_Get_Char_Index(own, letter)) return {own, glyph};

  // Comes before the test of emoji, which StandIns opens.
  const auto& others = StandIns(isBold);
  if (emoji && letter >= firstEmoji)  // the others have some of them without their colours
    if (const std::uint32_t glyph = FT_Get_Char_Index(emoji, letter)) return {emoji, glyph};
  for (FT_Face const face : others)
    if (const std::uint32_t glyph = FT_Get_Char_Index(face, letter)) return {face, glyph};
  return {own, FT_Get_Char_Index(own, missingLetter)};
}

const std::vector<FT_FaceRec_*>& Fonts::StandIns(bool isBold) {
  auto& opened = standIns[isBold];
  if (opened) return *opened;
  // Set before the search, so that fonts that aren't there are looked for only once per weight.
  opened.emplace();
  const auto open = [this](const char* file) {
    FT_Face face = nullptr;
    for (const char* folder : standInFolders)
      if (FT_New_Face(library, fmt::format("{}/{}", folder, file).c_str(), 0, &face) == 0) return face;
    return FT_Face{};
  };
  for (const StandIn& font : standInFonts)
    if (FT_Face const face = open(isBold ? font.bold : font.regular)) opened->push_back(face);
  if (!emoji) emoji = open(emojiFont);
  // Last, for letters below firstEmoji that no other font has.
  if (emoji) opened->push_back(emoji);
  return *opened;
}

float Fonts::Advance(char32_t letter, bool isBold) {
  Face& face = Of(isBold);
  // Letters from 0x10000 on have no place in the table and are measured each time.
  const bool kept = letter < face.advances.size();
  if (kept && face.advances[letter] >= 0) return face.advances[letter];
  float advance = 0;
  if (!IsUnseen(letter)) {
    const Glyph glyph = GlyphOf(letter, isBold);
    FT_Fixed units = 0;
    // Unscaled, so the result is a part of the text's size: 500 units of 1000 give 0.5.
    FT_Get_Advance(glyph.face, glyph.index, FT_LOAD_NO_SCALE, &units);
    advance = glyph.face == emoji ? emojiWidth : static_cast<float>(units) / glyph.face->units_per_EM;
  }
  if (kept) face.advances[letter] = advance;
  return advance;
}

Fonts::Bitmap Fonts::Draw(char32_t letter, bool isBold, int pixelSize, float shift) {
  if (IsUnseen(letter)) return {};
  const auto [face, index] = GlyphOf(letter, isBold);
  if (face == emoji) return {};
  FT_Set_Pixel_Sizes(face, 0, pixelSize);
  // FreeType counts in 64ths of a pixel: a shift of 0.25 becomes 16. It stays with the face, so
  // each call sets it anew.
  FT_Vector move{static_cast<FT_Pos>(shift * 64), 0};
  FT_Set_Transform(face, nullptr, &move);
  if (FT_Load_Glyph(face, index, FT_LOAD_TARGET_LIGHT | FT_LOAD_RENDER) != 0) return {};
  const FT_GlyphSlot slot = face->glyph;
  return {static_cast<int>(slot->bitmap.width),
          static_cast<int>(slot->bitmap.rows),
          slot->bitmap_left,
          slot->bitmap_top,
          slot->bitmap.pitch,
          slot->bitmap.buffer};
}

Fonts::Emoji Fonts::DrawEmoji(char32_t letter, int pixelSize) {
  if (IsUnseen(letter)) return {};
  // The emoji face is the same for both weights, so asking for the regular one will do.
  const auto [face, index] = GlyphOf(letter, false);
  // The emoji font holds pictures of fixed sizes; the first size is taken and shrunk below.
  if (face != emoji || FT_Select_Size(emoji, 0) != 0 || FT_Load_Glyph(emoji, index, FT_LOAD_COLOR) != 0)
    return {};
  const FT_Bitmap& drawn = emoji->glyph->bitmap;
  if (drawn.pixel_mode != FT_PIXEL_MODE_BGRA) return {};
  Surface pixels = MakeSurface(static_cast<int>(drawn.width), static_cast<int>(drawn.rows));
  for (int y = 0; y < pixels->h; ++y)
    std::memcpy(RowOf(*pixels, y), drawn.buffer + y * drawn.pitch, drawn.width * sizeof(std::uint32_t));
  const float size = static_cast<float>(pixelSize);
  // A size of 20 gives 23, the same share of it that Advance returns, so the picture fills its
  // place in the line.
  pixels = Shrink(std::move(pixels), std::max(1, static_cast<int>(std::lround(size * emojiWidth))));
  TakeWeightOff(*pixels);
  return {std::move(pixels), static_cast<int>(std::lround(size * emojiTop))};
}
