#pragma once

#include <string_view>

#include "engine/nodes/RichText.h"

/// Reads marked-up text: `<font color="#a4261e" size="28">`, `<b>`, `<br>`, `<img src="money.png">` and, once
/// they are switched on, emoticon codes from "!1" to "!40". It never fails: what it doesn't know is shown as
/// the text that it is.
class CZAVHtmlHelpler {
 public:
  CZAVHtmlHelpler(float fontSize, Colour colour) : fontSize(fontSize), colour(colour) {}

  /// The runs of the text; the line's width and height are the caller's.
  RichText ParseHtmlString(std::string_view markup) const;

 private:
  float fontSize;
  Colour colour;
};

/// How a code in a text becomes the picture of an emoticon; the loading screen sets it once.
struct EmoticonRule {
  bool on = false;
  std::string_view picturePostfix = "_s";
};
