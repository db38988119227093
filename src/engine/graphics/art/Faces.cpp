/*
 * Builds a round yellow emoticon from parts: a fixed disk, one entry each from tables of eyes,
 * mouths and extras, and a cap when the path contains "official". DrawFace turns the path into an
 * index, finds a Face there, which holds three table positions, and joins the matching SVG
 * snippets. Outline snippets carry the mark {l}, which WithPen swaps for shared stroke attributes
 * first. The result is bare shapes without an enclosing svg element, and it depends on the
 * arguments alone.
 */
#include "engine/graphics/art/Faces.h"

#include <fmt/format.h>

#include <cstdlib>

namespace {

// The values are positions in the table below, so both must keep the same order and length. The
// three enums are unscoped and share one scope, so a name can occur in only one of them.
enum Eyes : std::uint8_t { Dots, Happy, Shut, Squeezed, Bored, Wink, Wide, Hearts, Angry, Sad, Aside, Dazed };
// DrawFace puts these into a group filled with dark brown. Shapes without a fill of their own,
// such as the pupils of Wide, take their colour from it.
constexpr std::string_view eyes[]{
    "<circle cx='22' cy='28' r='3.6'/><circle cx='42' cy='28' r='3.6'/>",
    "<g {l}><path d='M16 30 Q22 21 28 30 M36 30 Q42 21 48 30'/></g>",
    "<g {l}><path d='M16 27 Q22 33 28 27 M36 27 Q42 33 48 27'/></g>",
    "<g {l}><path d='M17 23 L27 28 L17 33 M47 23 L37 28 L47 33'/></g>",
    "<g {l}><path d='M15 25 H28 M36 25 H49'/></g><circle cx='23' cy='29' r='3'/><circle cx='43' cy='29' "
    "r='3'/>",
    "<circle cx='22' cy='28' r='3.6'/><g {l}><path d='M36 29 Q42 22 49 29'/></g>",
    "<circle cx='22' cy='27' r='7' fill='#fff'/><circle cx='42' cy='27' r='7' fill='#fff'/><circle cx='22' "
    "cy='27' "
    "r='2.8'/><circle cx='42' cy='27' r='2.8'/>",
    "<g fill='#c8322c'><path d='M22 35 C12 28 13 20 18 20 Q21 20 22 23 Q23 20 26 20 C31 20 32 28 22 35 "
    "Z'/><path "
    "d='M42 35 C32 28 33 20 38 20 Q41 20 42 23 Q43 20 46 20 C51 20 52 28 42 35 Z'/></g>",
    "<g {l}><path d='M15 20 L27 25 M49 20 L37 25'/></g><circle cx='22' cy='30' r='3.4'/><circle cx='42' "
    "cy='30' "
    "r='3.4'/>",
    "<g {l}><path d='M15 25 L26 20 M49 25 L38 20'/></g><circle cx='22' cy='30' r='3.4'/><circle cx='42' "
    "cy='30' "
    "r='3.4'/>",
    "<circle cx='22' cy='28' r='6' fill='#fff'/><circle cx='42' cy='28' r='6' fill='#fff'/><circle cx='25' "
    "cy='28' "
    "r='2.8'/><circle cx='45' cy='28' r='2.8'/>",
    "<g {l}><path d='M17 23 L27 33 M27 23 L17 33 M37 23 L47 33 M47 23 L37 33'/></g>",
};

enum Mouth : std::uint8_t { Smile, Laugh, Frown, Oh, Flat, Wavy, Tongue, Kiss, Grin, Yawn };
// Unlike the eyes, mouths stand outside the brown group, so each shape needs its own fill or the
// pen. SVG would otherwise paint it black.
constexpr std::string_view mouths[]{
    "<g {l}><path d='M20 40 Q32 52 44 40'/></g>",
    "<path d='M19 38 H45 Q43 53 32 53 Q21 53 19 38 Z' fill='#a82f26'/><path d='M25 49 Q32 44 39 49 Q36 53 32 "
    "53 Q28 53 "
    "25 49 Z' fill='#f08a78'/>",
    "<g {l}><path d='M22 48 Q32 37 42 48'/></g>",
    "<circle cx='32' cy='45' r='5' fill='#a82f26'/>",
    "<g {l}><path d='M23 44 H41'/></g>",
    "<g {l}><path d='M20 45 Q24 40 28 45 Q32 50 36 45 Q40 40 44 45'/></g>",
    "<g {l}><path d='M20 40 Q32 48 44 40'/></g><path d='M32 44 H42 V48 Q42 54 37 54 Q32 54 32 48 Z' "
    "fill='#ee6f62'/>",
    "<path d='M30 39 Q38 41 32 44 Q38 47 30 50' fill='none' stroke='#a82f26' stroke-width='3' "
    "stroke-linecap='round'/>",
    "<path d='M18 39 H46 Q45 51 32 51 Q19 51 18 39 Z' fill='#fff' stroke='#4a2c14' stroke-width='2'/><path "
    "d='M18.500 44 "
    "H45.500 M26 39 V50 M32 39 V51 M38 39 V50' stroke='#4a2c14' stroke-width='1.200' fill='none'/>",
    "<path d='M22 46 Q22 37 32 37 Q42 37 42 46 Q42 56 32 56 Q22 56 22 46 Z' fill='#8f251e'/>",
};

enum Extra : std::uint8_t {
  None,
  Blush,
  Tears,
  Sweat,
  Flower,
  Sleep,
  Vein,
  Tea,
  Fan,
  Finger,
  Crown,
  Star,
  Stream
};
// These are inserted as they are, without WithPen, so a {l} in here would end up in the picture as
// text.
constexpr std::string_view extras[]{
    "",
    "<g fill='#ee6a50' fill-opacity='.55'><circle cx='13' cy='38' r='6'/><circle cx='51' cy='38' r='6'/></g>",
    "<path d='M50 32 Q57 42 50 45 Q43 42 50 32 Z' fill='#62b4e6' stroke='#2f7fb4'/>",
    "<path d='M53 8 Q60 19 53 21 Q46 19 53 8 Z' fill='#8ccdf0' stroke='#2f7fb4'/>",
    "<g fill='#e8637c'><circle cx='52' cy='9' r='4'/><circle cx='58' cy='14' r='4'/><circle cx='55.500' "
    "cy='20' "
    "r='4'/><circle cx='48.500' cy='20' r='4'/><circle cx='46' cy='14' r='4'/></g><circle cx='52' cy='15' "
    "r='3.4' "
    "fill='#ffd45e'/>",
    "<g fill='none' stroke='#3c6fa0' stroke-width='3' stroke-linejoin='round'><path d='M42 12 H51 L42 21 H51 "
    "M53 2 H60 "
    "L53 9 H60'/></g>",
    "<g fill='none' stroke='#c8322c' stroke-width='3' stroke-linecap='round'><path d='M46 8 Q51 12 47 17 M56 "
    "8 Q51 12 55 "
    "17 M46 15 Q51 13 56 17'/></g>",
    "<path d='M36 46 H58 Q57 61 47 61 Q37 61 36 46 Z' fill='#f4fbf4' stroke='#3a7d5c' "
    "stroke-width='2'/><path d='M43 42 "
    "Q40 38 43 34 M50 42 Q47 38 50 34' fill='none' stroke='#ffffff' stroke-width='2.400'/>",
    "<path d='M60 62 L30 52 Q32 36 48 32 Q62 34 64 46 Z' fill='#f7d9e0' stroke='#b0344a' "
    "stroke-width='2'/><path d='M60 "
    "62 L38 42 M60 62 L49 33 M60 62 L60 38' fill='none' stroke='#b0344a' stroke-width='1.500'/>",
    "<path d='M29 63 V42 Q29 38 32 38 Q35 38 35 42 V63 Z' fill='#f7cf62' stroke='#b57a20' stroke-width='2'/>",
    "<path d='M15 14 L13 1 L23 8 L32 0 L41 8 L51 1 L49 14 Z' fill='#ffe07a' stroke='#b5761c' "
    "stroke-width='2'/><circle "
    "cx='32' cy='9' r='2.6' fill='#c8322c'/>",
    "<path d='M53 4 L56 12 L64 12 L58 17 L60 25 L53 20 L46 25 L48 17 L42 12 L50 12 Z' fill='#ffe58a' "
    "stroke='#c98a22'/>",
    "<path d='M17 33 H26 V58 Q21 60 17 56 Z M38 33 H47 V56 Q43 60 38 58 Z' fill='#7cc4ee' "
    "fill-opacity='.85'/>",
};

struct Face {
  Eyes eyes;
  Mouth mouth;
  Extra extra;
};

// The position is what a file number selects: 1 is the first entry and 40 the last, while 41 wraps
// round to the first. Inserting or moving an entry changes the face of existing files.
constexpr Face small[]{
    {Happy, Laugh, Crown}, {Hearts, Smile, Star},    {Wink, Kiss, Flower},    {Squeezed, Laugh, Star},
    {Happy, Grin, Crown},  {Dots, Smile, None},      {Happy, Laugh, None},    {Wink, Smile, None},
    {Happy, Smile, Blush}, {Hearts, Laugh, None},    {Dots, Tongue, None},    {Squeezed, Laugh, Tears},
    {Shut, Smile, Blush},  {Wink, Tongue, None},     {Dots, Grin, None},      {Wide, Oh, None},
    {Wide, Wavy, Sweat},   {Bored, Flat, None},      {Bored, Frown, None},    {Aside, Flat, None},
    {Aside, Smile, None},  {Sad, Frown, None},       {Sad, Frown, Tears},     {Shut, Laugh, Stream},
    {Angry, Frown, None},  {Angry, Flat, Vein},      {Squeezed, Wavy, Sweat}, {Shut, Oh, Sleep},
    {Shut, Yawn, None},    {Dazed, Wavy, None},      {Dazed, Oh, Star},       {Wide, Grin, None},
    {Dots, Kiss, Blush},   {Happy, Smile, Flower},   {Happy, Smile, Tea},     {Aside, Flat, Finger},
    {Sad, Wavy, Blush},    {Squeezed, Tongue, None}, {Wide, Yawn, Sweat},     {Happy, Tongue, Flower},
};
// Numbered like the table above but with 16 entries, so 17 wraps to the first. None uses Crown,
// which would lie where the cap is.
constexpr Face ofTheCourt[]{
    {Shut, Smile, None},  {Happy, Smile, Tea},   {Squeezed, Laugh, Blush}, {Wink, Smile, Fan},
    {Angry, Flat, Blush}, {Happy, Laugh, Star},  {Dazed, Wavy, None},      {Wide, Oh, Sweat},
    {Hearts, Smile, Tea}, {Angry, Flat, Finger}, {Happy, Grin, None},      {Aside, Frown, None},
    {Shut, Oh, Sleep},    {Angry, Yawn, Vein},   {Shut, Yawn, None},       {Hearts, Laugh, Flower},
};

// Its lowest point is at y = 18, just above the highest eye strokes, which start at y = 20 for
// Angry.
constexpr std::string_view cap =
    "<path d='M2 12 Q10 6 22 11 V15 Q10 12 3 17 Z M62 12 Q54 6 42 11 V15 Q54 12 61 17 Z' "
    "fill='#3a2320'/><path d='M13 18 "
    "Q14 1 32 1 Q50 1 51 18 Q32 11 13 18 Z' fill='#4b2c28' stroke='#2a1614'/><circle cx='32' cy='9' r='3.2' "
    "fill='#4ba27a' stroke='#e2ba70'/>";

/// Strokes share their pen.
std::string WithPen(std::string_view shapes) {
  constexpr std::string_view mark = "{l}";
  std::string text(shapes);
  // Only the first mark is replaced, so a snippet may hold one {l} at most; several strokes have
  // to share one group or path. A snippet without the mark comes back unchanged.
  if (const std::size_t at = text.find(mark); at != text.npos)
    text.replace(
        at, mark.size(),
        "fill='none' stroke='#4a2c14' stroke-width='3.2' stroke-linecap='round' stroke-linejoin='round'");
  return text;
}

}  // namespace

std::string DrawFace(std::string_view path, std::uint32_t look) {
  // Without a slash rfind gives npos, and adding 1 wraps to 0, so the whole path is the name. The
  // copy supplies the terminating zero that atoi needs.
  const std::string name(path.substr(path.rfind('/') + 1));
  // atoi reads leading digits only: "12.png" gives 12, but "face12.png" gives 0 and so counts as
  // having no number.
  const int number = std::atoi(name.c_str());
  // File numbers start at 1 and the tables at 0, so 12 leads to index 11, in the small table
  // Squeezed, Laugh, Tears.
  const auto index = number > 0 ? static_cast<std::uint32_t>(number - 1) : look;
  const bool isOfTheCourt = path.find("official") != path.npos;
  const Face& face =
      isOfTheCourt ? ofTheCourt[index % std::size(ofTheCourt)] : small[index % std::size(small)];
  // Later shapes cover earlier ones: the cap lies over the disk, and the extra comes last so that
  // a cup or a finger can hide part of the mouth.
  return fmt::format(
      "<circle cx='32' cy='34' r='28' fill='#f9d267' stroke='#d9962f' stroke-width='2.4'/><path d='M10 26 "
      "Q16 10 32 "
      "9.500 Q48 10 54 26 Q46 14 32 14 Q18 14 10 26 Z' fill='#fff3c4' fill-opacity='.7'/>{}<g "
      "fill='#4a2c14'>{}</g>{}{}",
      isOfTheCourt ? cap : "", WithPen(eyes[face.eyes]), WithPen(mouths[face.mouth]), extras[face.extra]);
}
