#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

struct FT_FaceRec_;
struct FT_LibraryRec_;

/// The letters of the game, read from the system's Chinese fonts: how wide each one is and what it looks
/// like at a size. Shared by all games of a process: `Library<Fonts>()`.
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

 private:
  struct Face {
    FT_FaceRec_* face = nullptr;
    std::vector<float> advances;  // of the letters below 0x10000; less than 0: not asked for yet
  };
  FT_LibraryRec_* library = nullptr;
  Face regular, bold;
  int faceIndex = 0;  // of the letters' region in the font files

  // “English” quotation marks are as wide as a Chinese letter in the faces for Chinese; these are the narrow
  // ones.
  std::array<std::uint32_t, 4> quotes{};

  Face& Of(bool isBold);
  Face Open(bool isBold);
  std::uint32_t GlyphOf(const Face& face, char32_t letter) const;
};
