#include "engine/graphics/TextLetters.h"

#include <fribidi/fribidi.h>
#include <glib.h>

#include <algorithm>
#include <utility>

namespace {

constexpr char32_t firstAccent = 0x0300, firstPictograph = 0x2600;

// As wide as a Chinese letter, and what stands in their place between the words of other languages.
constexpr std::u32string_view wideSigns = U"（【《「，、。：；！？）】》」", narrowSigns = U"([““,,.:;!?)]””";
constexpr std::size_t openingSigns = 4;
// In what players write they stand for the signs that begin and end markup.
constexpr std::u32string_view wideBrackets = U"＜＞", narrowBrackets = U"<>";

bool IsHan(char32_t letter) { return g_unichar_get_script(letter) == G_UNICODE_SCRIPT_HAN; }

/// The tones of skin that follow an emoji; the font has each of them as a picture of its own.
bool IsSkin(char32_t letter) { return letter >= 0x1F3FB && letter <= 0x1F3FF; }

}  // namespace

/// Nearly every text can do without, and its first bytes tell: those of accents, of everything written to the
/// left, of wide signs, and of emoji.
bool TextLetters::NeedsCare() const {
  return std::ranges::any_of(text, [](char byte) {
    const auto lead = static_cast<unsigned char>(byte);
    return lead >= 0xCC && (lead <= 0xCD || (lead >= 0xD6 && lead <= 0xE1) || lead == 0xE3 || lead >= 0xEF);
  });
}

void TextLetters::Prepare() {
  isPrepared = true;
  prepared.reserve(text.size());
  for (std::size_t next = 0; next < text.size();) {
    const auto byteIndex = static_cast<std::uint32_t>(next);
    const char32_t letter = NextLetter(text, next);
    if (!prepared.empty() && letter >= firstAccent) {
      char32_t& before = prepared.back().shown;
      gunichar joined = 0;
      if (g_unichar_compose(before, letter, &joined)) before = joined;
      if (joined != 0 || (IsSkin(letter) && before >= firstPictograph)) continue;
    }
    prepared.push_back({letter, byteIndex});
  }
  if (std::ranges::none_of(prepared, IsHan, &Letter::shown)) NarrowSigns();
  const auto isBreak = [](const Letter& letter) { return letter.shown == '\n'; };
  for (auto from = prepared.begin(); from != prepared.end();) {
    const auto to = std::find_if(from, prepared.end(), isBreak);
    PrepareLine(from - prepared.begin(), to - prepared.begin());
    from = to == prepared.end() ? to : to + 1;
  }
}

/// They bring no room of their own, so blanks part them from the words around.
void TextLetters::NarrowSigns() {
  std::vector<Letter> narrowed;
  narrowed.reserve(prepared.size());
  for (std::size_t i = 0; i < prepared.size(); ++i) {
    const auto& [letter, byteIndex, level] = prepared[i];
    if (const std::size_t bracket = wideBrackets.find(letter); bracket != wideBrackets.npos) {
      narrowed.push_back({narrowBrackets[bracket], byteIndex});
      continue;
    }
    const std::size_t sign = wideSigns.find(letter);
    if (sign == wideSigns.npos) {
      narrowed.push_back(prepared[i]);
      continue;
    }
    const char32_t before = i > 0 ? prepared[i - 1].shown : ' ',
                   after = i + 1 < prepared.size() ? prepared[i + 1].shown : ' ';
    const bool isOpening = sign < openingSigns,
               isTime = g_unichar_isdigit(before) && g_unichar_isdigit(after);
    if (isOpening && g_unichar_isalnum(before)) narrowed.push_back({' ', byteIndex});
    narrowed.push_back({narrowSigns[sign], byteIndex});
    const bool beginsWords = g_unichar_isalnum(after) || wideSigns.find(after) < openingSigns;
    if (!isOpening && !isTime && beginsWords) narrowed.push_back({' ', byteIndex});
  }
  prepared = std::move(narrowed);
}

void TextLetters::PrepareLine(std::size_t from, std::size_t to) {
  const auto count = static_cast<FriBidiStrIndex>(to - from);
  std::vector<FriBidiChar> letters;
  for (std::size_t i = from; i < to; ++i) letters.push_back(prepared[i].shown);
  std::vector<FriBidiCharType> types(letters.size());
  fribidi_get_bidi_types(letters.data(), count, types.data());
  if (std::ranges::none_of(types, [](FriBidiCharType type) { return FRIBIDI_IS_RTL(type); })) return;

  // A name from elsewhere does not turn the English sentence around it.
  const bool hasEnglish = std::ranges::find(types, FRIBIDI_TYPE_LTR) != types.end();
  FriBidiParType direction = hasEnglish ? FRIBIDI_PAR_LTR : FRIBIDI_PAR_RTL;
  std::vector<FriBidiBracketType> brackets(letters.size());
  fribidi_get_bracket_types(letters.data(), count, types.data(), brackets.data());
  std::vector<FriBidiLevel> levels(letters.size());
  if (fribidi_get_par_embedding_levels_ex(types.data(), brackets.data(), count, &direction, levels.data()) ==
      0)
    return;

  std::vector<FriBidiArabicProp> joins(letters.size());
  fribidi_get_joining_types(letters.data(), count, joins.data());
  fribidi_join_arabic(types.data(), count, levels.data(), joins.data());
  fribidi_shape(FRIBIDI_FLAGS_DEFAULT | FRIBIDI_FLAGS_ARABIC, levels.data(), count, joins.data(),
                letters.data());
  for (std::size_t i = from; i < to; ++i) {
    prepared[i].shown = letters[i - from];
    prepared[i].level = static_cast<std::uint8_t>(levels[i - from]);
  }
  runsLeft = true;
}
