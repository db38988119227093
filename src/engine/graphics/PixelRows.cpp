/*
 * Blends one row of pixels over another, two pixels at a time. `BlendRow` picks the blend once for
 * the whole row, `JoinRow` leaves out a white tint and sorts out pairs that need no reckoning, and
 * `Join` works out the rest. Parts are 16 bits wide in between and must be back within 255 before
 * `WritePair` cuts them to bytes.
 */
#include "engine/graphics/PixelRows.h"

#include <algorithm>
#include <cstring>

#include "engine/graphics/PixelPair.h"
#include "engine/graphics/Pixels.h"

namespace {

constexpr PixelPair full{255, 255, 255, 255, 255, 255, 255, 255};
constexpr PixelPair onlyOpacity{0, 0, 0, 255, 0, 0, 0, 255}, onlyColour = full - onlyOpacity;

/// What grows beyond full brightness stays there.
PixelPair Sum(PixelPair one, PixelPair other) {
  // 200 + 100 gives 300, which is held at 255; cut to a byte it would turn into 44.
  const PixelPair sum = one + other;
  return sum > full ? full : sum;
}

template <Blend blend>
PixelPair Join(PixelPair there, PixelPair drawn) {
  // For Alpha the two weights add up to 255, so the result stays in range without `Sum`. With
  // opacity 128 over an opaque pixel, the new opacity is 128 + 127 = 255.
  const PixelPair opacity = OpacityOf(drawn);
  if constexpr (blend == Blend::Alpha)
    return Times(drawn | onlyOpacity, opacity) + Times(there, full - opacity);
  if constexpr (blend == Blend::Premultiplied) return Sum(drawn, Times(there, full - opacity));
  if constexpr (blend == Blend::Add) return Sum(there, Times(drawn & onlyColour, opacity));
  // Only colour comes from what is drawn; its opacity is not used, and that of the row stays.
  if constexpr (blend == Blend::Recolour)
    return (Times(drawn, OpacityOf(there)) & onlyColour) | (there & onlyOpacity);
  return drawn;
}

template <Blend blend, bool isTinted>
void JoinRow(std::uint32_t* row, const std::uint32_t* pixels, int count, PixelPair tint) {
  if (blend == Blend::Replace && !isTinted) {
    std::copy_n(pixels, count, row);
    return;
  }
  const auto join = [=](std::uint32_t* there, std::uint32_t first, std::uint32_t second) {
    const PixelPair drawn = ReadPair(first, second);
    WritePair(Join<blend>(ReadPair(there[0], there[1]), isTinted ? Times(drawn, tint) : drawn), there);
  };
  int i = 0;
  for (; i + 1 < count; i += 2) {
    constexpr std::uint64_t opacities = 0xFF000000FF000000;
    std::uint64_t both;
    std::memcpy(&both, pixels + i, sizeof both);
    // Most pixels are clear or opaque, and need no reckoning.
    if ((blend == Blend::Alpha || blend == Blend::Add) && (both & opacities) == 0) continue;
    if (blend == Blend::Alpha && !isTinted && (both & opacities) == opacities)
      std::memcpy(row + i, &both, sizeof both);
    else
      join(row + i, pixels[i], pixels[i + 1]);
  }
  if (i == count) return;
  // An odd last pixel is paired with an empty one in a copy, because `WritePair` writes two and
  // would go beyond the row.
  std::uint32_t last[]{row[i], 0};
  join(last, pixels[i], 0);
  row[i] = last[0];
}

template <Blend blend>
void JoinRow(std::uint32_t* row, const std::uint32_t* pixels, int count, Colour colour) {
  const std::uint32_t tint = ToPixel(colour);
  const auto join = tint == 0xFFFFFFFF ? JoinRow<blend, false> : JoinRow<blend, true>;
  join(row, pixels, count, ReadPair(tint, tint));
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
