/*
 * Cuts marked-up text into runs of one font each, and pictures between them. The reader eats the
 * text from the front: a tag, an emoticon code or else one byte at a time. Letters gather in `run`
 * until a font change, a picture or the end of the text closes it, and a stack of fonts remembers
 * what a closing tag returns to.
 */
#include "platform/texts/CZAVHtmlHelpler.h"

#include <cctype>
#include <charconv>
#include <cstdint>
#include <string>
#include <vector>

#include "engine/base/Game.h"
#include "platform/layout/NodeConfig.h"

namespace {

/// One pass over the text, from the left, with the fonts that are open.
class MarkupReader {
 public:
  MarkupReader(std::string_view markup, float fontSize, Colour colour) : rest(markup) {
    fonts.push_back({colour, fontSize, false});
  }

  RichText Read() {
    // `ReadTag` and `ReadEmoticon` leave `rest` untouched when they return false, so the same byte
    // is then taken as a letter. Each turn takes at least one byte, which ends the loop.
    while (!rest.empty())
      if (!(rest.front() == '<' && ReadTag()) && !(rest.front() == '!' && ReadEmoticon())) TakeLetter();
    EndRun();
    return std::move(result);
  }

 private:
  struct Font {
    Colour colour;
    float size;
    bool bold;
  };
  std::string_view rest;
  std::vector<Font> fonts;
  std::string run;
  RichText result;

  void TakeLetter() {
    run += rest.front();
    rest.remove_prefix(1);
  }

  // Gives the gathered letters the font on top of the stack, so it must come before a change of
  // `fonts`, or they would get the wrong one. It does nothing for an empty run.
  void EndRun() {
    if (run.empty()) return;
    const Font& font = fonts.back();
    result.runs.push_back({std::move(run), {}, font.colour, font.size, font.bold});
    run.clear();
  }

  void AddPicture(std::string path) {
    EndRun();
    result.runs.push_back({{}, std::move(path), {}, fonts.back().size, false});
  }

  /// The value of an attribute, with or without quotes.
  static std::string_view Attribute(std::string_view tag, std::string_view name) {
    const std::size_t at = tag.find(name);
    if (at == std::string_view::npos) return {};
    std::string_view value = tag.substr(at + name.size());
    if (value.empty() || value.front() != '=') return {};
    value.remove_prefix(1);
    const char quote = value.empty() ? '\0' : value.front();
    if (quote != '"' && quote != '\'') return value.substr(0, value.find(' '));
    value.remove_prefix(1);
    return value.substr(0, value.find(quote));
  }

  // `size` stays 0 when the text begins with no number, so a missing attribute, "abc", "-5" and
  // "500" all give the fallback, while "28px" gives 28.
  static float ParseSize(std::string_view text, float fallback) {
    constexpr float largest = 200;
    float size = 0;
    std::from_chars(text.data(), text.data() + text.size(), size);
    return size > 0 && size <= largest ? size : fallback;
  }

  /// False for a "<" that begins no tag this reader knows.
  bool ReadTag() {
    // A second "<" before the ">" makes the first one plain text: in "a < b<br>" the first is
    // shown and the break still works.
    const std::size_t end = rest.find_first_of("<>", 1);
    if (end == std::string_view::npos || rest[end] == '<') return false;
    const std::string_view tag = rest.substr(1, end - 1);
    // The search begins at 1 so that the slash of "/font" stays in the name, while "br/" is cut to
    // "br".
    const std::string_view name = tag.substr(0, tag.find_first_of(" /", 1));
    if (name == "font" || name == "b") {
      EndRun();
      // A copy of the open font, so that a tag changes only what it names and inherits the rest.
      Font font = fonts.back();
      if (name == "b") font.bold = true;
      font.colour = ParseColour(Attribute(tag, "color"), font.colour);
      font.size = ParseSize(Attribute(tag, "size"), font.size);
      fonts.push_back(font);
    } else if (tag == "/font" || tag == "/b") {
      EndRun();
      // The font from the constructor stays at the bottom, since `fonts.back()` needs one: a
      // closing tag too many changes nothing.
      if (fonts.size() > 1) fonts.pop_back();
    } else if (name == "br") {
      run += '\n';
    } else if (name == "img") {
      AddPicture(std::string(Attribute(tag, "src")));
    } else if (tag != "/img") {
      return false;
    }
    rest.remove_prefix(end + 1);
    return true;
  }

  bool ReadEmoticon() {
    const EmoticonRule& rule = The<EmoticonRule>();
    int number = 0;
    // Reads two digits at most, and the bound also holds for a "!" at the very end of the text.
    const auto digits =
        std::from_chars(rest.data() + 1, rest.data() + std::min<std::size_t>(rest.size(), 3), number);
    if (!rule.on || number < 1) return false;
    std::size_t length = static_cast<std::size_t>(digits.ptr - rest.data());
    if (number > 40) {  // "!57" is the emoticon 5 and a 7
      number /= 10;
      --length;
    }
    // "!07" would otherwise pass as 7.
    if (rest[1] == '0') return false;
    AddPicture(std::to_string(number) + std::string(rule.picturePostfix) + ".png");
    rest.remove_prefix(length);
    return true;
  }
};

}  // namespace

RichText CZAVHtmlHelpler::ParseHtmlString(std::string_view markup) const {
  return MarkupReader(markup, fontSize, colour).Read();
}
