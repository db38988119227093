/*
 * Paints the same rounded square, 64 by 64 before scaling, whatever the strings say, and returns
 * no surface for digits.
 */
#include "engine/graphics/StandIn.h"
#include "engine/graphics/Svg.h"
Size SizeOfStandIn(std::string_view) { return {64, 64}; }
Surface PaintStandIn(std::string_view, std::string_view, float s) {
  return PaintSvg(
      R"(<rect x="1" y="1" width="62" height="62" rx="12" fill="#92201a" stroke="#c89a4a" stroke-width="2"/>)",
      {64, 64}, s);
}
Surface PaintDigits(const DigitCells&, std::string_view, float) { return nullptr; }
