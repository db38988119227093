#include "engine/graphics/art/StandIn.h"
#include "engine/graphics/art/Svg.h"
#include "engine/graphics/art/ThemeParts.h"
Size SizeOfStandIn(std::string_view path) { auto p=FindThemePart(path); return p?p->size:Size{64, 64}; }
Surface PaintStandIn(std::string_view path, std::string_view, float s) { auto p=FindThemePart(path); return p?PaintSvg(p->shapes, p->size, s):nullptr; }
Surface PaintDigits(const DigitCells&, std::string_view, float) { return nullptr; }
