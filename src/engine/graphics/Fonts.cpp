#include "engine/graphics/Fonts.h"

#include <fmt/format.h>
#include <ft2build.h>

#include <filesystem>
#include <stdexcept>
#include <string>
#include <string_view>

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

constexpr char32_t quotationMarks[] = {0x2018, 0x2019, 0x201C, 0x201D};
constexpr char32_t missingLetter = 0x25A1;  // an empty square

}  // namespace

Fonts::Fonts() {
  FT_Init_FreeType(&library);
  FT_Bool off = false;  // thin strokes would fade at small sizes
  FT_Property_Set(library, "cff", "no-stem-darkening", &off);
  regular = Open(false);
  if (regular.face) return;
  FT_Done_FreeType(library);
  throw std::runtime_error("No Chinese font was found: please install the package fonts-noto-cjk.");
}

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
      for (int index = faceIndex; FT_New_Face(library, path.c_str(), index, &face) == 0; ++index) {
        if (index == 0)  // the faces of a file share their glyphs
          for (int i = 0; i < 4; ++i) quotes[i] = FT_Get_Char_Index(face, quotationMarks[i]);
        if (opened.face) FT_Done_Face(opened.face);
        opened.face = face;
        faceIndex = index;
        if (std::string_view(face->family_name).ends_with(" SC") || index + 1 == face->num_faces) break;
      }
      if (!opened.face) continue;
      opened.advances.assign(0x10000, -1);
      return opened;
    }
  }
  return {};
}

std::uint32_t Fonts::GlyphOf(const Face& face, char32_t letter) const {
  for (int i = 0; i < 4; ++i)
    if (letter == quotationMarks[i]) return quotes[i];
  const std::uint32_t glyph = FT_Get_Char_Index(face.face, letter);
  return glyph ? glyph : FT_Get_Char_Index(face.face, missingLetter);
}

float Fonts::Advance(char32_t letter, bool isBold) {
  Face& face = Of(isBold);
  const bool kept = letter < face.advances.size();
  if (kept && face.advances[letter] >= 0) return face.advances[letter];
  FT_Fixed units = 0;
  if (letter >= ' ') FT_Get_Advance(face.face, GlyphOf(face, letter), FT_LOAD_NO_SCALE, &units);
  const float advance = static_cast<float>(units) / face.face->units_per_EM;
  if (kept) face.advances[letter] = advance;
  return advance;
}

Fonts::Bitmap Fonts::Draw(char32_t letter, bool isBold, int pixelSize, float shift) {
  const Face& face = Of(isBold);
  FT_Set_Pixel_Sizes(face.face, 0, pixelSize);
  FT_Vector move{static_cast<FT_Pos>(shift * 64), 0};
  FT_Set_Transform(face.face, nullptr, &move);
  if (FT_Load_Glyph(face.face, GlyphOf(face, letter), FT_LOAD_TARGET_LIGHT | FT_LOAD_RENDER) != 0) return {};
  const FT_GlyphSlot slot = face.face->glyph;
  return {static_cast<int>(slot->bitmap.width),
          static_cast<int>(slot->bitmap.rows),
          slot->bitmap_left,
          slot->bitmap_top,
          slot->bitmap.pitch,
          slot->bitmap.buffer};
}
