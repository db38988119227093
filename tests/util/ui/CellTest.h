#pragma once

#include <string>
#include <string_view>

#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "tests/GalleryTest.h"

/// What a filler has written into a cell of the real layouts.
class CellTest : public GalleryTest {
 protected:
  static std::string TextOf(CZAVNode& cell, std::string_view label) {
    return PartOf(cell, label)->GetShownText();
  }
  /// The last part of its path.
  static std::string PictureOf(CZAVNode& cell, std::string_view sprite) {
    const std::string path = PartOf<CZAVSprite>(cell, sprite)->GetPicturePath();
    return path.substr(path.rfind('/') + 1);
  }
  static bool Shows(CZAVNode& cell, std::string_view node) { return PartOf(cell, node)->GetIsVisible(); }
};
