#include "engine/graphics/PixelRows.h"

#include <algorithm>

#include "engine/graphics/PixelPair.h"
#include "engine/graphics/Pixels.h"

namespace {

constexpr PixelPair full{255, 255, 255, 255, 255, 255, 255, 255};
constexpr PixelPair onlyOpacity{0, 0, 0, 255, 0, 0, 0, 255}, onlyColour = full - onlyOpacity;

/// What grows beyond full brightness stays there.
PixelPair Sum(PixelPair one, PixelPair other) {
  const PixelPair sum = one + other;
  return sum > full ? full : sum;
}

template <Blend blend>
PixelPair Join(PixelPair there, PixelPair drawn) {
  const PixelPair opacity = OpacityOf(drawn);
  if constexpr (blend == Blend::Alpha)
    return Times(drawn | onlyOpacity, opacity) + Times(there, full - opacity);
  if constexpr (blend == Blend::Premultiplied) return Sum(drawn, Times(there, full - opacity));
  if constexpr (blend == Blend::Add) return Sum(there, Times(drawn & onlyColour, opacity));
  if constexpr (blend == Blend::Recolour)
    return (Times(drawn, OpacityOf(there)) & onlyColour) | (there & onlyOpacity);
  return drawn;
}

template <Blend blend>
void JoinRow(std::uint32_t* row, const std::uint32_t* pixels, int count, Colour colour) {
  const bool isTinted = ToPixel(colour) != 0xFFFFFFFF;
  if (blend == Blend::Replace && !isTinted) {
    std::copy_n(pixels, count, row);
    return;
  }
  const PixelPair tint = ReadPair(ToPixel(colour), ToPixel(colour));
  const auto join = [=](std::uint32_t* there, std::uint32_t first, std::uint32_t second) {
    WritePair(Join<blend>(ReadPair(there[0], there[1]), Times(ReadPair(first, second), tint)), there);
  };
  int i = 0;
  for (; i + 1 < count; i += 2) {
    const std::uint32_t first = pixels[i], second = pixels[i + 1];
    // Most pixels are clear or opaque, and need no reckoning.
    if ((blend == Blend::Alpha || blend == Blend::Add) && (first | second) >> 24 == 0) continue;
    if (blend == Blend::Alpha && !isTinted && (first & second) >> 24 == 255)
      std::copy_n(pixels + i, 2, row + i);
    else
      join(row + i, first, second);
  }
  if (i == count) return;
  std::uint32_t last[]{row[i], 0};
  join(last, pixels[i], 0);
  row[i] = last[0];
}

}  // namespace

void BlendRow(Blend blend, std::uint32_t* row, const std::uint32_t* pixels, int count, Colour tint) {
  switch (blend) {
    case Blend::Alpha:
      return JoinRow<Blend::Alpha>(row, pixels, count, tint);
    case Blend::Premultiplied:
      return JoinRow<Blend::Premultiplied>(row, pixels, count, tint);
    case Blend::Add:
      return JoinRow<Blend::Add>(row, pixels, count, tint);
    case Blend::Recolour:
      return JoinRow<Blend::Recolour>(row, pixels, count, tint);
    case Blend::Replace:
      return JoinRow<Blend::Replace>(row, pixels, count, tint);
  }
}
