#pragma once

#include <string>
#include <vector>

#include "engine/base/Geometry.h"

/// A text of several colours, sizes and inline pictures, ready to be laid out. A parser of marked-up text
/// fills it, or a screen that puts it together itself.
struct RichText {
  struct Run {
    std::string text;     // "\n" ends a line
    std::string picture;  // instead of a text: the path or frame name
    Colour colour{58, 32, 22};
    float size = 22;  // of the letters; a picture higher than the line is made as high as the line
    bool bold = false;
  };
  std::vector<Run> runs;
  float lineWidth = 0;           // 0: lines end only at line breaks
  float lineHeight = 0;          // 0: as high as what stands on the line
  bool neverChangeLine = false;  // not even at line breaks
  bool centred = false;
};
