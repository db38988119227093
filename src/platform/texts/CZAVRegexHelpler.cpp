/*
 * Accepts a text only when each three bytes of it form one character from U+4E00 to U+9FFF and
 * their count lies within both limits, which are included.
 */
#include "platform/texts/CZAVRegexHelpler.h"

namespace CZAVRegexHelpler {

bool CheckStringIsChinese(std::string_view text, int least, int most) {
  const auto byteAt = [text](std::size_t place) { return static_cast<unsigned char>(text[place]); };
  if (text.size() % 3 != 0) return false;  // the common characters take three bytes each
  for (std::size_t place = 0; place < text.size(); place += 3) {
    const int first = byteAt(place), second = byteAt(place + 1), third = byteAt(place + 2);
    // The bytes E4 B8 AD give 4, 38 and 2D without their marker bits, together 4E2D, which is in
    // the range.
    const int character = (first & 0x0F) << 12 | (second & 0x3F) << 6 | (third & 0x3F);
    const bool isWhole = (first & 0xF0) == 0xE0 && (second & 0xC0) == 0x80 && (third & 0xC0) == 0x80;
    if (!isWhole || character < 0x4E00 || character > 0x9FFF) return false;
  }
  const int count = static_cast<int>(text.size() / 3);
  return count >= least && count <= most;
}

}  // namespace CZAVRegexHelpler
