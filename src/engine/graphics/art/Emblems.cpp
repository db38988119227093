/*
 * Keeps small SVG drawings, with coordinates between 0 and 64, and gives them their colours.
 * FindEmblem looks for a known word in a name and returns the drawing as a pattern; AnyEmblem
 * picks one of a few common things by number, for names without such a word; DrawEmblem turns a
 * pattern into finished shapes. Patterns may hold the fields {deep}, {mid}, {light} and {pale},
 * which stay in the text until DrawEmblem puts the colours of a Palette there, so a pattern that
 * skips this step is no usable SVG.
 */
#include "engine/graphics/art/Emblems.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <initializer_list>

namespace {

// Stands apart because two tables use it: the entry for equip_type_02 and the common things, so an
// edit shows in both. Five petals of radius 6.5 lie about 9.6 points around the middle at 45.5,
// 19.5. That leaves a hole of some 3 points in radius, which the disc of radius 5 covers, and so
// the disc has to come after them. The pin is painted first and runs beneath the flower. Its metal
// has a fixed colour, while petals, disc and pendant take the dye.
constexpr std::string_view hairpin =
    R"(<path d='M10 54 L48 16' stroke='#d9ac5e' stroke-width='4.4' stroke-linecap='round'/>
       <circle cx='44' cy='10' r='6.5' fill='{light}'/><circle cx='54' cy='15' r='6.5' fill='{light}'/>
       <circle cx='52' cy='26' r='6.5' fill='{light}'/><circle cx='41' cy='28' r='6.5' fill='{light}'/>
       <circle cx='36' cy='18' r='6.5' fill='{light}'/><circle cx='45.5' cy='19.5' r='5' fill='{deep}'/>
       <path d='M30 34 V46' stroke='#d9ac5e' stroke-width='1.4'/><circle cx='30' cy='47' r='3.2' fill='{mid}'/>)";

// A drawing with the words that call for it. Neither member owns its text: the shapes view a
// literal, and the list refers to an array that lives as long as the object it was written for.
// For the table at namespace scope that is the whole run. A copy of an Emblem shares the array
// instead of getting its own, so one that is built inside a function must not be returned or
// stored beyond it.
struct Emblem {
  std::initializer_list<std::string_view> words;
  std::string_view shapes;
};

// Also shared by two tables, as the drawing for bag and as one of the common things. It uses all
// four tones of the dye, so a pattern like this one needs a complete Palette. The body and the
// neck meet at y = 20, and the cord, 4.4 wide, is painted over that line from 17.8 to 22.2 to hide
// the seam. The pale disc with its cross comes last and lies on the body. Moving the cord ahead of
// the other two would bring the seam out.
constexpr std::string_view pouch =
    R"(<path d='M22 20 H42 Q58 30 52 48 Q49 57 32 57 Q15 57 12 48 Q6 30 22 20 Z' fill='{mid}'/>
       <path d='M22 20 L17 8 Q24 12 32 8 Q40 12 47 8 L42 20 Z' fill='{light}'/>
       <path d='M20 20 H44' stroke='#e2ba70' stroke-width='4.4' stroke-linecap='round'/>
       <circle cx='32' cy='39' r='9' fill='{pale}'/><path d='M27 39 H37 M32 34 V44' stroke='{deep}' stroke-width='2'/>)";

// Things of metal and fruit keep their own colour; silk, porcelain and paper take the picture's dye.
const Emblem emblems[] = {
    {{"yuanbao", "gold", "ingot", "recharge"}, R"(
      <ellipse cx='32' cy='31' rx='15' ry='13' fill='#f7cf62'/><ellipse cx='29' cy='25' rx='7' ry='4.5' fill='#fdeaa6'/>
      <path d='M4 24 Q16 34 32 34 Q48 34 60 24 Q58 46 44 51 H20 Q6 46 4 24 Z' fill='#e3a32e'/>
      <path d='M4 24 Q16 34 32 34 Q48 34 60 24 Q59 31 57 35 Q45 42 32 42 Q19 42 7 35 Q5 31 4 24 Z' fill='#f4c24d'/>
      <path d='M10 32 Q20 38 32 38' fill='none' stroke='#fdeaa6' stroke-width='2' stroke-linecap='round'/>)"},
    {{"money", "silver", "coin", "yinliang"}, R"(
      <ellipse cx='32' cy='32' rx='13' ry='11' fill='#dfe4ea'/><ellipse cx='29' cy='27' rx='6' ry='4' fill='#ffffff'/>
      <path d='M4 25 Q16 35 32 35 Q48 35 60 25 Q58 46 44 51 H20 Q6 46 4 25 Z' fill='#9aa5b2'/>
      <path d='M4 25 Q16 35 32 35 Q48 35 60 25 Q59 32 57 36 Q45 43 32 43 Q19 43 7 36 Q5 32 4 25 Z' fill='#c6ced8'/>
      <path d='M10 33 Q20 39 32 39' fill='none' stroke='#ffffff' stroke-width='2' stroke-linecap='round'/>)"},
    {{"star", "exp", "lv", "level"}, R"(
      <path d='M32 4 L40.5 22.5 L60.5 25 L45.5 38.8 L49.5 58.5 L32 48.6 L14.5 58.5 L18.5 38.8 L3.5 25 L23.5 22.5 Z'
        fill='#e7a52f' stroke='#b97b1d' stroke-width='1.5' stroke-linejoin='round'/>
      <path d='M32 9 L39 24.5 L32 46 L17.5 54 L21.3 37.8 L8 27 L25 25 Z' fill='#f9d573'/>)"},
    {{"heart", "love", "feeling", "haogandu", "meili", "charm", "marriage"}, R"(
      <path d='M32 56 Q6 38 6 22 Q7 8 20 8 Q29 9 32 18 Q35 9 44 8 Q57 8 58 22 Q58 38 32 56 Z' fill='#cf3f3a'/>
      <path d='M13 23 Q13 15 20 14' fill='none' stroke='#ffc9bd' stroke-width='3.4' stroke-linecap='round'/>)"},
    {{"team"}, R"(
      <g stroke='#fffaf0' stroke-width='2'>
        <rect x='9' y='15' width='24' height='37' rx='4' fill='{deep}' transform='rotate(-14 21 33)'/>
        <rect x='31' y='15' width='24' height='37' rx='4' fill='{deep}' transform='rotate(14 43 33)'/>
        <rect x='18' y='9' width='28' height='45' rx='4' fill='{light}'/></g>
      <path d='M22 50 Q22 35 32 35 Q42 35 42 50 Z' fill='{mid}'/><circle cx='32' cy='27' r='8' fill='#fbe0c4'/>
      <path d='M23.5 27 Q23 17 32 17 Q41 17 40.5 27 Q37 21 32 22 Q27 21 23.5 27 Z' fill='#3a2018'/><circle cx='32' cy='16' r='3.6' fill='#3a2018'/>)"},
    {{"friends"}, R"(
      <path d='M28 52 Q28 36 43 36 Q58 36 59 52 Z' fill='{light}'/><circle cx='43' cy='25' r='10' fill='#fbe0c4'/>
      <path d='M32.5 25 Q32 12 43 12 Q54 12 53.5 25 Q49 18 43 19 Q37 18 32.5 25 Z' fill='#5a3424'/>
      <path d='M4 56 Q4 38 21 38 Q38 38 38 56 Z' fill='{mid}' stroke='#fffaf0' stroke-width='1.6'/>
      <circle cx='21' cy='27' r='10.5' fill='#fbe0c4'/>
      <path d='M10 27 Q9.5 13.5 21 13.5 Q32.5 13.5 32 27 Q27.5 20 21 21 Q14.5 20 10 27 Z' fill='#3a2018'/><circle cx='21' cy='12' r='4.4' fill='#3a2018'/>)"},
    {{"shop"}, R"(
      <rect x='10' y='28' width='44' height='28' fill='#f3dcb2'/><rect x='16' y='37' width='13' height='12' fill='{light}' stroke='#8c6239'
        stroke-width='2'/><rect x='35' y='37' width='13' height='19' fill='#8c6239'/>
      <path d='M9 10 H55 L61 27 H3 Z' fill='#fff6e0'/>
      <path d='M9 10 H18.2 L14.6 27 H3 Z M27.4 10 H36.6 L37.8 27 H26.2 Z M45.8 10 H55 L61 27 H49.4 Z' fill='#c23b2b'/>
      <path d='M3 27 H14.6 Q14 35 8.8 35 Q3.6 35 3 27 Z M26.2 27 H37.8 Q37 35 32 35 Q27 35 26.2 27 Z M49.4 27 H61 Q60.4 35 55.2 35 Q50 35 49.4 27 Z'
        fill='#a8332a'/>
      <path d='M14.6 27 H26.2 Q25.4 35 20.4 35 Q15.4 35 14.6 27 Z M37.8 27 H49.4 Q48.6 35 43.6 35 Q38.6 35 37.8 27 Z' fill='#ecd9ae'/>)"},
    {{"clan"}, R"(
      <path d='M13 8 V59' stroke='#8c6239' stroke-width='4.4' stroke-linecap='round'/><circle cx='13' cy='7' r='4.6' fill='#e2ba70'/>
      <path d='M15 12 H59 L49 27 L59 42 H15 Z' fill='{mid}'/><path d='M15 12 H59 L57 15 H15 Z M15 39 H57 L59 42 H15 Z' fill='#e2ba70'/>
      <circle cx='33' cy='27' r='8.5' fill='{pale}'/><circle cx='33' cy='27' r='4.4' fill='{deep}'/>)"},
    {{"settings"}, R"(
      <g fill='#b99258'><rect x='26.5' y='4' width='11' height='56' rx='4'/><rect x='26.5' y='4' width='11' height='56' rx='4'
        transform='rotate(45 32 32)'/><rect x='26.5' y='4' width='11' height='56' rx='4' transform='rotate(90 32 32)'/>
        <rect x='26.5' y='4' width='11' height='56' rx='4' transform='rotate(135 32 32)'/></g>
      <circle cx='32' cy='32' r='20' fill='#d9ac5e'/><circle cx='32' cy='32' r='14.5' fill='#e9c57f'/><circle cx='32' cy='32' r='8' fill='#7a4d1a'/>)"},
    {{"strength", "tilizhi"}, R"(
      <path d='M30 3 Q36 17 46 24 Q56 33 52 46 Q47 60 32 60 Q16 60 12 46 Q9 34 19 25 Q19 32 24 34 Q21 17 30 3 Z' fill='#dd6a2c'/>
      <path d='M32 28 Q36 36 41 40 Q45 56 32 57 Q19 56 22 43 Q27 44 27 39 Q28 33 32 28 Z' fill='#f9cf62'/>)"},
    {{"bag"}, pouch},
    {{"sword", "atk", "attack", "aggress", "fight", "gongdouzhi", "battle", "challange", "pk"}, R"(
      <path d='M52 6 L58 12 L26 46 L18 38 Z' fill='#dfe4ea'/><path d='M52 6 L55 9 L22 42 L18 38 Z' fill='#aeb8c4'/>
      <path d='M13 34 L30 51' stroke='#d9ac5e' stroke-width='5' stroke-linecap='round'/>
      <path d='M18 46 L9 55' stroke='{deep}' stroke-width='6' stroke-linecap='round'/>
      <circle cx='7.5' cy='56.5' r='4' fill='#d9ac5e'/>)"},
    {{"shield", "dfs", "defend", "defense", "hu.", "kang"}, R"(
      <path d='M32 5 L56 13 Q57 43 32 59 Q7 43 8 13 Z' fill='#d9ac5e'/>
      <path d='M32 10 L51.5 16.5 Q52 40 32 53.5 Q12 40 12.5 16.5 Z' fill='{mid}'/>
      <path d='M32 10 V53.5 Q12 40 12.5 16.5 Z' fill='{deep}'/><circle cx='32' cy='30' r='7' fill='#f6dca2'/>)"},
    {{"mail", "letter", "msg", "chat"}, R"(
      <rect x='6' y='14' width='52' height='37' rx='4' fill='#fffaf0' stroke='{mid}' stroke-width='2'/>
      <path d='M7 16 L32 37 L57 16' fill='none' stroke='{mid}' stroke-width='2' stroke-linejoin='round'/>
      <circle cx='32' cy='38' r='6.5' fill='#b8372a'/><circle cx='32' cy='38' r='3' fill='#e9a08f'/>)"},
    {{"scroll", "book", "task", "practice", "course", "study", "note", "chapter"}, R"(
      <rect x='13' y='13' width='38' height='38' fill='#fff6e0'/>
      <path d='M20 23 H44 M20 30 H44 M20 37 H36' stroke='{mid}' stroke-width='2.2' stroke-linecap='round'/>
      <rect x='7' y='8' width='50' height='8' rx='4' fill='{deep}'/><rect x='7' y='48' width='50' height='8' rx='4' fill='{deep}'/>
      <path d='M7 12 H10 M54 12 H57 M7 52 H10 M54 52 H57' stroke='#e2ba70' stroke-width='6' stroke-linecap='round'/>)"},
    {{"equip_type_02"}, hairpin},
    {{"gem", "jewel", "diamond", "treasure", "stone"}, R"(
      <path d='M18 12 H46 L58 27 L32 56 L6 27 Z' fill='{mid}'/><path d='M18 12 L24 27 L32 56 L6 27 Z' fill='{deep}'/>
      <path d='M18 12 H46 L40 27 H24 Z' fill='{pale}'/><path d='M24 27 H40 L32 56 Z' fill='{light}'/>)"},
    {{"cook", "kitchen", "food", "bun", "lunch", "dish"}, R"(
      <path d='M24 14 Q20 9 24 4 M34 14 Q30 9 34 4 M44 14 Q40 9 44 4' fill='none' stroke='{mid}' stroke-width='2.4'
        stroke-linecap='round' stroke-opacity='.6'/>
      <path d='M12 31 Q14 18 32 18 Q50 18 52 31 Z' fill='#fffaf0'/><circle cx='32' cy='20' r='3' fill='#cf5a48'/>
      <path d='M6 30 H58 Q56 50 42 53 H22 Q8 50 6 30 Z' fill='{mid}'/>
      <path d='M8 36 H56' stroke='{pale}' stroke-width='2.4'/><rect x='23' y='53' width='18' height='5' rx='2' fill='{deep}'/>)"},
    {{"candle", "lantern", "light", "festival"}, R"(
      <path d='M32 4 V12 M32 50 V60' stroke='#c08f45' stroke-width='2.4'/>
      <rect x='22' y='9' width='20' height='5' rx='2' fill='#d9ac5e'/>
      <ellipse cx='32' cy='31' rx='21' ry='18' fill='#c23b2b'/><ellipse cx='32' cy='31' rx='12' ry='18' fill='#e0604a'/>
      <ellipse cx='32' cy='31' rx='4' ry='18' fill='#f2917a'/><rect x='22' y='47' width='20' height='5' rx='2' fill='#d9ac5e'/>
      <path d='M28 52 V59 M36 52 V59' stroke='#d9ac5e' stroke-width='1.8'/>)"},
    {{"moon", "night", "sleep"},
     R"(<path d='M40 6 Q14 8 12 33 Q14 58 40 58 Q50 57 56 49 Q34 50 31 31 Q30 14 40 6 Z'
        fill='#f4cf73' stroke='#d9a643' stroke-width='1.4'/>)"},
    {{"farm", "crop", "seed", "plant", "land", "leaf"}, R"(
      <path d='M32 58 V26' stroke='#5b7d43' stroke-width='4' stroke-linecap='round'/>
      <path d='M32 36 Q10 36 8 14 Q30 14 32 36 Z' fill='#7fa95a'/><path d='M32 30 Q34 8 56 8 Q56 30 32 30 Z' fill='#94bf68'/>
      <path d='M14 58 Q32 48 50 58 Z' fill='#8c6239'/>)"},
    {{"gift", "award", "reward", "box", "pack", "jiang", "bao.", "prop_group"}, R"(
      <rect x='9' y='26' width='46' height='30' rx='3' fill='#b8372a'/><rect x='6' y='17' width='52' height='12' rx='3' fill='#d2503e'/>
      <rect x='27' y='17' width='10' height='39' fill='#f0c35d'/>
      <path d='M32 17 Q14 14 18 7 Q25 3 32 17 Q39 3 46 7 Q50 14 32 17 Z' fill='#f0c35d' stroke='#c8932f' stroke-width='1.2'/>)"},
    {{"lock", "unopen"}, R"(
      <path d='M20 30 V20 Q20 8 32 8 Q44 8 44 20 V30' fill='none' stroke='#a88145' stroke-width='6'/>
      <rect x='11' y='28' width='42' height='29' rx='6' fill='#d9ac5e'/><rect x='14' y='31' width='36' height='23' rx='4' fill='#e9c57f'/>
      <circle cx='32' cy='40' r='4.4' fill='#6b4a20'/><path d='M32 41 V49' stroke='#6b4a20' stroke-width='4' stroke-linecap='round'/>)"},
    {{"cloth", "dress", "fashion", "suit", "equip_type_03"}, R"(
      <path d='M22 8 L6 20 L12 34 L19 30 V56 H45 V30 L52 34 L58 20 L42 8 L32 20 Z' fill='{mid}'/>
      <path d='M22 8 L32 24 L42 8' fill='none' stroke='{pale}' stroke-width='4.6' stroke-linejoin='round'/>
      <path d='M19 38 H45' stroke='#e2ba70' stroke-width='4'/><path d='M32 24 V36 M32 42 V56' stroke='{deep}' stroke-width='1.6'/>)"},
    {{"pet", "cat", "equip_type_04"}, R"(
      <path d='M12 30 L13 9 L26 18 H38 L51 9 L52 30 Q54 54 32 55 Q10 54 12 30 Z' fill='{light}'/>
      <path d='M16 21 L16.5 15 L22 19 Z M48 21 L47.5 15 L42 19 Z' fill='#ee9a86'/>
      <circle cx='23' cy='34' r='3.2' fill='#33201b'/><circle cx='41' cy='34' r='3.2' fill='#33201b'/>
      <path d='M29.5 40 H34.5 L32 43 Z' fill='#c2413a'/><path d='M32 43 Q28 48 24.5 45 M32 43 Q36 48 39.5 45' fill='none'
        stroke='#33201b' stroke-width='1.6' stroke-linecap='round'/>)"},
    {{"dir_up"},  // red is the colour of luck: how a place in a ranking has changed
     R"(<path d='M32 7 L55 32 H42 V56 H22 V32 H9 Z' fill='#b8372a'/>)"},
    {{"dir_down"}, R"(<path d='M32 57 L55 32 H42 V8 H22 V32 H9 Z' fill='#4f8550'/>)"},
    {{"up.", "rise", "join", "go."},
     R"(<path d='M32 7 L55 32 H42 V56 H22 V32 H9 Z' fill='#5d9a5a' stroke='#fffaf0'
        stroke-width='2.4' stroke-linejoin='round'/>)"},
    {{"down", "fall"},
     R"(<path d='M32 57 L55 32 H42 V8 H22 V32 H9 Z' fill='#c2473a' stroke='#fffaf0' stroke-width='2.4'
        stroke-linejoin='round'/>)"},
    {{"balance"}, R"(
      <path d='M32 9 V53 M19 55 H45 M9 17 H55' stroke='#b97b1d' stroke-width='5' stroke-linecap='round'/>
      <path d='M3 37 L11 18 L19 37 M45 37 L53 18 L61 37' fill='none' stroke='#d9ac5e' stroke-width='2.2'/>
      <path d='M1 36 H21 Q20 47 11 47 Q2 47 1 36 Z M43 36 H63 Q62 47 53 47 Q44 47 43 36 Z' fill='{mid}'/>
      <circle cx='32' cy='9' r='5' fill='#e2ba70'/>)"},
    {{"equal", "_eq"},
     R"(<path d='M12 24 H52 M12 41 H52' stroke='#b99258' stroke-width='8' stroke-linecap='round'/>)"},
    {{"add", "plus"}, R"(<circle cx='32' cy='32' r='25' fill='#5d9a5a' stroke='#fffaf0' stroke-width='2.4'/>
      <path d='M32 19 V45 M19 32 H45' stroke='#fffaf0' stroke-width='6.5' stroke-linecap='round'/>)"},
    {{"close", "quit"},
     R"(<circle cx='32' cy='32' r='26' fill='#a3301f' stroke='#e2ba70' stroke-width='3.4'/>
      <path d='M23 23 L41 41 M41 23 L23 41' stroke='#ffecbe' stroke-width='5.4' stroke-linecap='round'/>)"},
    {{"vip", "rank", "crown", "king", "prestige"}, R"(
      <path d='M8 20 L20 32 L32 10 L44 32 L56 20 L51 50 H13 Z' fill='#eab344' stroke='#b97b1d' stroke-width='1.6'
        stroke-linejoin='round'/><rect x='13' y='46' width='38' height='8' rx='2' fill='#c98d28'/>
      <circle cx='32' cy='9' r='4' fill='#cf3f3a'/><circle cx='7.5' cy='18' r='3.4' fill='#cf3f3a'/>
      <circle cx='56.5' cy='18' r='3.4' fill='#cf3f3a'/><circle cx='32' cy='39' r='4.5' fill='#cf3f3a'/>)"},
    {{"flower", "blossom", "lotus", "reborn"}, R"(
      <path d='M32 52 Q8 52 6 32 Q20 30 32 52 Q44 30 58 32 Q56 52 32 52 Z' fill='{mid}'/>
      <path d='M32 52 Q12 40 16 18 Q32 26 32 52 Q32 26 48 18 Q52 40 32 52 Z' fill='{light}'/>
      <path d='M32 52 Q20 30 32 9 Q44 30 32 52 Z' fill='{pale}'/>)"},
    {{"palace", "mansion", "house", "building", "camp", "league", "family"}, R"(
      <rect x='14' y='32' width='36' height='20' fill='#f3dcb2'/>
      <path d='M18 32 V52 M28 32 V52 M36 32 V52 M46 32 V52' stroke='#a8332a' stroke-width='3.4'/>
      <path d='M2 32 Q16 29 21 16 H43 Q48 29 62 32 L59 36 H5 Z' fill='{deep}'/>
      <path d='M18 16 H46' stroke='#e2ba70' stroke-width='3.4' stroke-linecap='round'/><rect x='9' y='51' width='46' height='5' fill='#c7aa78'/>)"},
};

// Common things of a palace, for items whose name says nothing.
constexpr std::array<std::string_view, 8> things{
    R"(<path d='M32 54 L5 27 Q18 8 32 8 Q46 8 59 27 Z' fill='{mid}'/>
       <path d='M32 54 L14 18 M32 54 L23 11 M32 54 L32 8 M32 54 L41 11 M32 54 L50 18' stroke='{pale}' stroke-width='1.6'/>
       <path d='M22 40 Q25 35 32 35 Q39 35 42 40 L32 54 Z' fill='#d9ac5e'/>
       <path d='M32 54 V61' stroke='#c2413a' stroke-width='2.6' stroke-linecap='round'/>)",
    R"(<path d='M25 6 H39 L37 16 Q52 24 50 40 Q48 54 40 58 H24 Q16 54 14 40 Q12 24 27 16 Z' fill='{light}'/>
       <path d='M15 34 Q32 42 49 34 V43 Q32 50 15 43 Z' fill='{mid}'/><path d='M25 6 H39 L38.4 10 H25.6 Z' fill='{deep}'/>
       <path d='M21 28 Q22 22 27 20' fill='none' stroke='#ffffff' stroke-width='3' stroke-linecap='round' stroke-opacity='.8'/>)",
    R"(<circle cx='32' cy='28' r='17' fill='none' stroke='{light}' stroke-width='11'/>
       <circle cx='32' cy='28' r='22' fill='none' stroke='{mid}' stroke-width='1.6'/>
       <circle cx='32' cy='28' r='11.5' fill='none' stroke='{mid}' stroke-width='1.6'/>
       <path d='M32 50 V60 M28 52 V59 M36 52 V59' stroke='#c2413a' stroke-width='2' stroke-linecap='round'/>
       <path d='M18 24 Q21 15 30 13' fill='none' stroke='#ffffff' stroke-width='3' stroke-linecap='round' stroke-opacity='.8'/>)",
    hairpin,
    R"(<path d='M8 24 H46 Q46 50 27 50 Q8 50 8 24 Z' fill='{light}'/><path d='M8 24 H46 Q46 31 44 36 H10 Q8 31 8 24 Z' fill='{mid}'/>
       <path d='M46 28 Q58 27 56 36 Q54 43 43 42' fill='none' stroke='{mid}' stroke-width='4'/>
       <ellipse cx='27' cy='53' rx='22' ry='4' fill='{deep}'/>
       <path d='M20 18 Q16 13 20 8 M31 18 Q27 13 31 8' fill='none' stroke='{mid}' stroke-width='2.4' stroke-linecap='round'/>)",
    R"(<path d='M32 56 Q10 50 10 30 Q12 14 28 16 Q32 18 32 22 Q32 18 36 16 Q52 14 54 30 Q54 50 32 56 Z' fill='#f2a28f'/>
       <path d='M32 22 Q26 38 32 56' fill='none' stroke='#d77563' stroke-width='2'/>
       <path d='M32 20 Q34 8 50 7 Q48 18 32 20 Z' fill='#7fa95a'/><path d='M17 32 Q17 24 24 22' fill='none' stroke='#ffe2d6'
         stroke-width='3' stroke-linecap='round'/>)",
    pouch,
    R"(<path d='M6 42 Q6 32 16 32 Q17 20 30 20 Q40 20 43 29 Q58 28 58 42 Q54 50 46 46 Q40 52 32 47 Q22 52 17 46 Q9 49 6 42 Z'
         fill='{pale}' stroke='{mid}' stroke-width='2.4' stroke-linejoin='round'/>
       <path d='M23 38 Q23 30 30 30 Q36 31 35 36 Q33 39 30 37 M42 40 Q43 35 48 36' fill='none' stroke='{mid}' stroke-width='2.2'
         stroke-linecap='round'/>)",
};

}  // namespace

// Works on the patterns of both tables and on others with the same fields. The text is known only
// at run time, so fmt cannot check it while compiling: a misspelt field such as {dark} throws
// fmt::format_error when that emblem is first drawn, and a brace that is meant literally, as in a
// style sheet, has to be doubled. An empty pattern gives an empty string. The result is a piece of
// SVG without a root element, ready to be set into a group, as the banner does with its hall and
// lanterns.
std::string DrawEmblem(std::string_view shapes, const Palette& dye) {
  // All four tones are passed whatever the pattern holds, since fmt ignores arguments that are not
  // used. Names instead of positions let a pattern repeat a tone or leave one out: the hairpin
  // asks for light five times and has no pale at all. A fifth tone would have to be added here
  // before a pattern could name it.
  return fmt::format(fmt::runtime(shapes), fmt::arg("deep", dye.deep), fmt::arg("mid", dye.mid),
                     fmt::arg("light", dye.light), fmt::arg("pale", dye.pale));
}

// Returns the drawing of the first entry with a word that occurs anywhere in the name, not only as
// a whole word, and capitals count as different letters. A short word therefore catches a lot:
// star also matches start. Some words end in a dot to tie them to the end of a file's stem, so
// that up. is found in up.png but not in upper.png. An empty word in the table would match
// whatever name is asked for and hide the entries below it.
std::string_view FindEmblem(std::string_view name) {
  // The order of the table settles names that hold several words: gold_box gives the ingot, as
  // gold stands in the first entry, and palace_flower gives the flower, whose entry precedes the
  // palace. For the same reason dir_up and dir_down have to stay ahead of up. and down. The name
  // dir_down.png contains both dir_down and down, and would get the other arrow, with its
  // different colour and its rim, if the two entries changed places. A new entry with a narrow
  // word belongs above those with broader ones.
  for (const Emblem& emblem : emblems)
    for (const std::string_view word : emblem.words)
      if (name.find(word) != name.npos) return emblem.shapes;
  // No word was found, which is also the outcome for an empty name. The view is empty, so a caller
  // can tell by empty() and turn to AnyEmblem. Handing it on to DrawEmblem does no harm but draws
  // nothing.
  return {};
}

// The remainder keeps the index inside the table, and as the number is unsigned it cannot be
// negative: 13 % 8 = 5 gives the fruit, while 3 and 11 both give the hairpin. The same number
// leads to the same drawing as long as the table stays as it is; adding or moving an entry changes
// the picture for numbers already in use. The array's length is written out, so it has to grow
// with the list. Too many entries fail to compile, but too few leave empty patterns at the end.
std::string_view AnyEmblem(std::uint32_t look) { return things[look % things.size()]; }
