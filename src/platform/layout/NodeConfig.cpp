/*
 * Keeps a node's attributes as text and turns them into numbers, flags, points and colours only
 * when asked. The getters share Find, so a key that is not there gives the caller's fallback. Text
 * that does not parse is not reported either; the fallback, or the part of it that was not read,
 * stands in.
 */
#include "platform/layout/NodeConfig.h"

#include <algorithm>
#include <array>
#include <charconv>

#include "engine/graphics/DarkTheme.h"
#include "engine/graphics/Theme.h"

namespace {
constexpr std::array<std::pair<std::string_view, Colour>, 11> themeColours{
    {{"ink", Theme::ink},
     {"faded", Theme::fadedInk},
     {"red", Theme::red},
     {"success", Theme::success},
     {"link", Theme::link},
     {"gold", Theme::gold},
     {"pale", Theme::paleGold},
     {"white", Colour{}},
     {"bright-green", Theme::brightGreen},
     {"bright-red", Theme::brightRed},
     {"bright-yellow", Theme::brightYellow}}};
}  // namespace

const std::string* NodeAttributes::Find(std::string_view key) const {
  const auto found =
      std::find_if(values.begin(), values.end(), [key](const auto& pair) { return pair.first == key; });
  return found == values.end() ? nullptr : &found->second;
}

std::string_view NodeAttributes::Get(std::string_view key) const {
  // The view points into the stored string, so it must not be kept across a Set of this node.
  const std::string* value = Find(key);
  return value ? std::string_view(*value) : std::string_view();
}

std::string_view NodeAttributes::Get(std::string_view key, std::string_view fallback) const {
  const std::string* value = Find(key);
  return value ? std::string_view(*value) : fallback;
}

float NodeAttributes::Number(std::string_view key, float fallback) const {
  return Pair(key, {fallback, 0}).x;
}

bool NodeAttributes::Flag(std::string_view key, bool fallback) const {
  const std::string* value = Find(key);
  // Whatever is not exactly "no" counts as yes, the empty text included.
  return value ? *value != "no" : fallback;
}

Point NodeAttributes::Pair(std::string_view key, Point fallback) const {
  const std::string* value = Find(key);
  if (!value) return fallback;
  // from_chars leaves its target alone when it fails, so the fallback serves as the result.
  // "322x200" stops at the x, skips that one character whatever it is, and reads 200; "120"
  // reaches the end and keeps the fallback's y.
  const char* const end = value->data() + value->size();
  const auto first = std::from_chars(value->data(), end, fallback.x);
  if (first.ptr < end) std::from_chars(first.ptr + 1, end, fallback.y);
  return fallback;
}

void NodeAttributes::Set(std::string_view key, std::string_view value) {
  if (const std::string* known = Find(key))
    *const_cast<std::string*>(known) = value;
  else
    values.emplace_back(key, value);
}

Colour ParseColour(std::string_view text, Colour fallback) {
  if (text.empty()) return fallback;
  if (text.front() != '#') {
    const auto named = std::find_if(themeColours.begin(), themeColours.end(),
                                    [text](const auto& colour) { return colour.first == text; });
    return named == themeColours.end() ? fallback : named->second;
  }
  std::uint32_t bits = 0;
  const auto result = std::from_chars(text.data() + 1, text.data() + text.size(), bits, 16);
  // The lengths count the '#'. The pointer check turns away text with a character that is no hex
  // digit, such as "#12g456".
  if (result.ptr != text.data() + text.size() || (text.size() != 7 && text.size() != 9)) return fallback;
  // Six digits get a full alpha: "#ff8000" becomes 0xff8000ff, and part(24) is then the red 0xff.
  if (text.size() == 7) bits = bits << 8 | 0xff;
  const auto part = [bits](int shift) { return static_cast<std::uint8_t>(bits >> shift & 0xff); };
  return {part(24), part(16), part(8), part(0)};
}
