#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <optional>
#include <vector>

#include "engine/graphics/Surface.h"

struct FT_FaceRec_;
struct FT_LibraryRec_;

/// The letters of the game, read from the system's Chinese fonts: how wide each one is and what it looks
/// like at a size. What these lack comes from other fonts, since players write in all languages. Shared by
/// all games of a process: `Library<Fonts>()`.
class Fonts {
 public:
  /// Throws with one clear line when the system has no Chinese font.
  Fonts();
  ~Fonts();

  /// How far a letter moves the pen, as a part of the text's size.
  float Advance(char32_t letter, bool bold);

  /// The baseline below the top of a letter's cell, as a part of the text's size.
  static constexpr float ascent = 0.88f;

  /// How much of each pixel a letter covers.
  struct Bitmap {
    int width = 0, height = 0;
    int left = 0, top = 0;  // its upper left corner from the pen on the baseline, `top` upwards
    int pitch = 0;          // bytes to a row
    const std::uint8_t* rows = nullptr;
  };
  /// `shift` moves the letter to the right by a part of a pixel. Good until the next call.
  Bitmap Draw(char32_t letter, bool bold, int pixelSize, float shift);

  /// A letter that is a picture in its own colours; `Draw` gives nothing for it, and this for no other.
  struct Emoji {
    Surface pixels;
    int top = 0;  // of its upper edge above the baseline
  };
  Emoji DrawEmoji(char32_t letter, int pixelSize);

 private:
  struct Face {
    FT_FaceRec_* face = nullptr;
    std::vector<float> advances;  // of the letters below 0x10000; less than 0: not asked for yet
  };
  struct Glyph {
    FT_FaceRec_* face;
    std::uint32_t index;
  };
  FT_LibraryRec_* library = nullptr;
  Face regular, bold;
  std::array<std::optional<std::vector<FT_FaceRec_*>>, 2> standIns;  // regular and bold
  FT_FaceRec_* emoji = nullptr;                                      // one of them, for both
  int faceIndex = 0;  // of the letters' region in the font files

  // “English” quotation marks are as wide as a Chinese letter in the faces for Chinese; these are the narrow
  // ones.
  std::array<std::uint32_t, 4> quotes{};

  Face& Of(bool isBold);
  Face Open(bool isBold);
  Glyph GlyphOf(char32_t letter, bool isBold);
  /// Opened when a text first needs them.
  const std::vector<FT_FaceRec_*>& StandIns(bool isBold);
};
