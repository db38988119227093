#include "engine/nodes/FitText.h"

#include <algorithm>

TextLayout FitText(std::string_view text, TextStyle style, Size box) {
  constexpr float smallest = 0.5F, step = 0.92F;
  const float full = style.size;
  for (;;) {
    TextLayout layout(text, style);
    const Size size = layout.GetSize();
    const bool fits = size.width <= box.width + 0.5F && (box.height <= 0 || size.height <= box.height + 0.5F);
    if (fits || style.size <= full * smallest) return layout;
    // One line shrinks in proportion; several lines may need fewer breaks, so they go step by step.
    const float factor = style.wrapWidth > 0 ? step : std::min(step, box.width / size.width);
    style.size = std::max(style.size * factor, full * smallest);
    if (style.lineHeight > 0) style.lineHeight *= factor;
  }
}
