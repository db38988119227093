/*
 * Holds the artwork of the theme as SVG text in a table built at compile time, and looks entries
 * up by their exact path. An entry joins a path, the size of its coordinate space and the shapes
 * drawn in that space, without an outer svg element. Nothing is painted here: the caller gets a
 * pointer to the entry and renders the shapes at the scale it needs. The table is constant and
 * shared, so lookups need no preparation and may come from several threads at once.
 */
#include "engine/graphics/art/ThemeParts.h"

#include <algorithm>
#include <iterator>

namespace {

// With corners of 16 points, 64 - 2 * 16 leaves a middle of 32 that is stretched in a nine-slice
// drawing. Whatever must keep its form has to stay within the corners: the rim of "theme/button"
// starts at 1 and has a radius of 14, so its curve ends at 15, and the ornaments of "theme/panel"
// stop at 14 and begin again at 49 or 50. "theme/button_round" shares the size only; its cross
// lies in the middle, from 25 to 39, so CZAVBtn draws it whole.
constexpr Size nineSlice{64, 64};  // corners of 16 points

// Attributes stand in single quotes for a reason: a double quote right after url(#face) would end
// the raw string. Ids such as 'face' and 'rim' return in many entries, so each entry has to become
// a document of its own, as PaintSvg makes of the shapes it gets. Shapes cover those before them,
// hence shadow, rim, face and inner line in that order. For even rims the radius shrinks with the
// inset: in "theme/button" the edge moves from 1 to 2.8 and the radius from 14 to 12.2. CZAVBtn
// names several of these paths, so a renamed entry must be renamed there too.
constexpr ThemePart themeParts[] = {
    {"theme/button", nineSlice, R"(
      <defs>
        <linearGradient id='rim' x2='0%' y2='100%'>
          <stop offset='0' stop-color='#f6dca2'/><stop offset='1' stop-color='#a8762f'/></linearGradient>
        <linearGradient id='face' x2='0%' y2='100%'>
          <stop offset='0' stop-color='#bd4432'/><stop offset='.45' stop-color='#9c2a20'/>
          <stop offset='1' stop-color='#7c1b16'/></linearGradient>
      </defs>
      <rect x='1' y='4' width='62' height='60' rx='14' fill='#3a1208' fill-opacity='.25'/>
      <rect x='1' y='1' width='62' height='60' rx='14' fill='url(#rim)'/>
      <rect x='2.8' y='2.8' width='58.4' height='56.4' rx='12.2' fill='#5a1210'/>
      <rect x='3.8' y='3.8' width='56.4' height='54.4' rx='11.2' fill='url(#face)'/>
      <rect x='6.5' y='6.5' width='51' height='49' rx='8.5' fill='none' stroke='#f6dca2' stroke-opacity='.38'/>)"},

    {"theme/button_pressed", nineSlice, R"(
      <defs>
        <linearGradient id='rim' x2='0%' y2='100%'>
          <stop offset='0' stop-color='#c9984c'/><stop offset='1' stop-color='#e7c384'/></linearGradient>
        <linearGradient id='face' x2='0%' y2='100%'>
          <stop offset='0' stop-color='#681411'/><stop offset='1' stop-color='#8e241c'/></linearGradient>
      </defs>
      <rect x='1' y='2' width='62' height='60' rx='14' fill='url(#rim)'/>
      <rect x='2.8' y='3.8' width='58.4' height='56.4' rx='12.2' fill='#4a0e0d'/>
      <rect x='3.8' y='5.2' width='56.4' height='54' rx='11.2' fill='url(#face)'/>
      <rect x='6.5' y='7.5' width='51' height='49' rx='8.5' fill='none' stroke='#f6dca2' stroke-opacity='.28'/>)"},

    {"theme/button_disabled", nineSlice, R"(
      <defs><linearGradient id='face' x2='0%' y2='100%'>
        <stop offset='0' stop-color='#84765f'/><stop offset='1' stop-color='#6c5f4c'/></linearGradient></defs>
      <rect x='1' y='1' width='62' height='60' rx='14' fill='#cdbb9c'/>
      <rect x='2.8' y='2.8' width='58.4' height='56.4' rx='12.2' fill='url(#face)'/>
      <rect x='6.5' y='6.5' width='51' height='49' rx='8.5' fill='none' stroke='#f7ebd2' stroke-opacity='.25'/>)"},

    {"theme/button_round", nineSlice, R"(
      <defs>
        <linearGradient id='rim' x2='0%' y2='100%'>
          <stop offset='0' stop-color='#f6dca2'/><stop offset='1' stop-color='#a8762f'/></linearGradient>
        <linearGradient id='face' x2='0%' y2='100%'>
          <stop offset='0' stop-color='#bd4432'/><stop offset='1' stop-color='#7c1b16'/></linearGradient>
      </defs>
      <circle cx='32' cy='34.5' r='23' fill='#3a1208' fill-opacity='.25'/>
      <circle cx='32' cy='32' r='23' fill='url(#rim)'/>
      <circle cx='32' cy='32' r='21' fill='#5a1210'/>
      <circle cx='32' cy='32' r='20' fill='url(#face)'/>
      <path d='M25 25 L39 39 M39 25 L25 39' fill='none' stroke='#ffecbe' stroke-width='3.6' stroke-linecap='round'/>)"},

    {"theme/tab", nineSlice, R"(
      <defs><linearGradient id='face' x2='0%' y2='100%'>
        <stop offset='0' stop-color='#f1deb6'/><stop offset='1' stop-color='#dcc08c'/></linearGradient></defs>
      <rect x='1' y='3' width='62' height='60' rx='12' fill='#b38a4c'/>
      <rect x='2.2' y='4.2' width='59.6' height='57.6' rx='10.8' fill='url(#face)'/>
      <rect x='4.5' y='6.5' width='55' height='53' rx='8.5' fill='none' stroke='#fffaf0' stroke-opacity='.55'/>)"},

    {"theme/tab_selected", nineSlice, R"(
      <defs><linearGradient id='face' x2='0%' y2='100%'>
        <stop offset='0' stop-color='#b03a2b'/><stop offset='1' stop-color='#84201a'/></linearGradient></defs>
      <rect x='1' y='1' width='62' height='62' rx='12' fill='#d9ac5e'/>
      <rect x='2.8' y='2.8' width='58.4' height='58.4' rx='10.2' fill='url(#face)'/>
      <rect x='5.5' y='5.5' width='53' height='53' rx='7.5' fill='none' stroke='#f6dca2' stroke-opacity='.38'/>)"},

    {"theme/panel", nineSlice, R"(
      <defs><linearGradient id='face' x2='0%' y2='100%'>
        <stop offset='0' stop-color='#fffaef'/><stop offset='1' stop-color='#faf0da'/></linearGradient></defs>
      <rect x='1' y='2.5' width='62' height='61' rx='10' fill='#6e4a20' fill-opacity='.16'/>
      <rect x='1' y='1' width='62' height='61' rx='10' fill='#cfa866'/>
      <rect x='2.2' y='2.2' width='59.6' height='58.6' rx='8.8' fill='url(#face)'/>
      <path d='M6 14 V10 Q6 6 10 6 H14 M50 6 H54 Q58 6 58 10 V14 M58 49 V53 Q58 57 54 57 H50 M14 57 H10 Q6 57 6 53 V49'
        fill='none' stroke='#cfa866' stroke-width='1.2' stroke-linecap='round'/>)"},

    {"theme/popup", nineSlice, R"(
      <defs>
        <linearGradient id='frame' x2='0%' y2='100%'>
          <stop offset='0' stop-color='#a8332600'/><stop offset='0' stop-color='#a83326'/>
          <stop offset='1' stop-color='#7a1b16'/></linearGradient>
      </defs>
      <rect x='0' y='2' width='64' height='62' rx='15' fill='#1e0805' fill-opacity='.16'/>
      <rect x='1' y='3' width='62' height='60' rx='14' fill='#1e0805' fill-opacity='.22'/>
      <rect x='1' y='1' width='62' height='61' rx='14' fill='#e2ba70'/>
      <rect x='2.6' y='2.6' width='58.8' height='57.8' rx='12.4' fill='url(#frame)'/>
      <rect x='8' y='8' width='48' height='47' rx='7' fill='#e2ba70'/>
      <rect x='9.4' y='9.4' width='45.2' height='44.2' rx='5.6' fill='#f8ecd3'/>
      <circle cx='8.2' cy='8.2' r='2.1' fill='#f3d596'/><circle cx='55.8' cy='8.2' r='2.1' fill='#f3d596'/>
      <circle cx='8.2' cy='54.8' r='2.1' fill='#f3d596'/><circle cx='55.8' cy='54.8' r='2.1' fill='#f3d596'/>)"},

    {"theme/toast", nineSlice, R"(
      <defs><linearGradient id='face' x2='0%' y2='100%'>
        <stop offset='0' stop-color='#5c1613'/><stop offset='1' stop-color='#35090a'/></linearGradient></defs>
      <rect x='0' y='2' width='64' height='62' rx='16' fill='#1e0805' fill-opacity='.25'/>
      <rect x='1' y='1' width='62' height='61' rx='15' fill='#c8984c'/>
      <rect x='2.4' y='2.4' width='59.2' height='58.2' rx='13.6' fill='url(#face)'/>
      <rect x='5.5' y='5.5' width='53' height='52' rx='10.5' fill='none' stroke='#f6dca2' stroke-opacity='.22'/>)"},

    {"theme/row", nineSlice, R"(
      <defs><linearGradient id='face' x2='0%' y2='100%'>
        <stop offset='0' stop-color='#fffaf0'/><stop offset='1' stop-color='#f5e6c8'/></linearGradient></defs>
      <rect x='1' y='2' width='62' height='61' rx='9' fill='#7a5426' fill-opacity='.14'/>
      <rect x='1' y='1' width='62' height='61' rx='9' fill='#dcbf8a'/>
      <rect x='2' y='2' width='60' height='59' rx='8' fill='url(#face)'/>)"},

    // Below a "theme/row", which it makes a speech bubble.
    {"theme/speech_tail", {24, 16}, R"(
      <path d='M1 2 L5 15 L22 2' fill='#f5e6c8' stroke='#dcbf8a' stroke-width='1.4' stroke-linejoin='round'/>)"},

    {"theme/field", nineSlice, R"(
      <rect x='1' y='1' width='62' height='62' rx='9' fill='#b99258'/>
      <rect x='2.2' y='2.2' width='59.6' height='59.6' rx='7.8' fill='#ead7b0'/>
      <rect x='2.6' y='4' width='58.8' height='57.6' rx='7.4' fill='#fffaf0'/>)"},

    {"theme/field_focus", nineSlice, R"(
      <rect x='0' y='0' width='64' height='64' rx='10' fill='#e9b755' fill-opacity='.45'/>
      <rect x='1' y='1' width='62' height='62' rx='9' fill='#b0392b'/>
      <rect x='2.8' y='2.8' width='58.4' height='58.4' rx='7.2' fill='#fffdf7'/>)"},

    {"theme/bar_back", nineSlice, R"(
      <rect x='1' y='1' width='62' height='62' rx='15' fill='#b99258'/>
      <rect x='2.5' y='2.5' width='59' height='59' rx='13.5' fill='#5c4026'/>
      <rect x='2.5' y='6' width='59' height='55.5' rx='13.5' fill='#7b5a38'/>)"},

    // Numbers stand on it, so that it shines only above them.
    {"theme/bar_fill", nineSlice, R"(
      <defs><linearGradient id='face' x2='0%' y2='100%'><stop offset='0' stop-color='#c8452f'/>
        <stop offset='1' stop-color='#8e2018'/></linearGradient></defs>
      <rect x='1' y='1' width='62' height='62' rx='15' fill='#7c1b16'/>
      <rect x='3' y='3' width='58' height='58' rx='13' fill='url(#face)'/>
      <rect x='12' y='5' width='40' height='3' rx='1.5' fill='#ffe9c8' fill-opacity='.45'/>)"},

    {"theme/check_off", {40, 40}, R"(
      <rect x='3' y='3' width='34' height='34' rx='8' fill='#b99258'/>
      <rect x='4.5' y='4.5' width='31' height='31' rx='6.5' fill='#ead7b0'/>
      <rect x='5' y='6' width='30' height='29.4' rx='6' fill='#fffaf0'/>)"},

    {"theme/check_on", {40, 40}, R"(
      <rect x='3' y='3' width='34' height='34' rx='8' fill='#d9ac5e'/>
      <rect x='4.8' y='4.8' width='30.4' height='30.4' rx='6.2' fill='#a2301f'/>
      <path d='M12 20.5 L18 26.5 L28.5 14' fill='none' stroke='#ffecbe' stroke-width='4' stroke-linecap='round'
        stroke-linejoin='round'/>)"},

    {"theme/dot", {20, 20}, R"(<circle cx='10' cy='10' r='5' fill='#b38a4c' fill-opacity='.55'/>)"},

    {"theme/dot_on", {20, 20}, R"(
      <circle cx='10' cy='10' r='7' fill='#e2ba70'/><circle cx='10' cy='10' r='5.2' fill='#a83326'/>)"},

    // Under a picture that is a button by itself.
    {"theme/medallion", {64, 64}, R"(
      <defs>
        <linearGradient id='rim' x2='0%' y2='100%'>
          <stop offset='0' stop-color='#f6dca2'/><stop offset='1' stop-color='#a8762f'/></linearGradient>
        <linearGradient id='face' x2='0%' y2='100%'>
          <stop offset='0' stop-color='#fffaf0'/><stop offset='1' stop-color='#f0d7a6'/></linearGradient>
      </defs>
      <circle cx='32' cy='34' r='29.5' fill='#3a1208' fill-opacity='.28'/>
      <circle cx='32' cy='31.5' r='29.5' fill='url(#rim)'/><circle cx='32' cy='31.5' r='27' fill='#8e241c'/>
      <circle cx='32' cy='31.5' r='24.6' fill='url(#face)'/>)"},

    // "Look here", on buttons and buildings.
    {"theme/alert", {32, 32}, R"(
      <circle cx='16' cy='17' r='14' fill='#3a1208' fill-opacity='.3'/><circle cx='16' cy='15.5' r='14' fill='#fff3d2'/>
      <circle cx='16' cy='15.5' r='11.8' fill='#d0302a'/>
      <path d='M16 8.5 V17' stroke='#ffffff' stroke-width='3.6' stroke-linecap='round'/><circle cx='16' cy='22' r='2' fill='#ffffff'/>)"},

    // What drifts through the air.
    {"theme/petal", {22, 16}, R"(
      <path d='M1 9 Q4 1 13 1.5 Q20 2 21 6 L18 8 L21 10.5 Q17 15.5 10 15 Q3 14.5 1 9 Z' fill='#f3a9b4' stroke='#d9788a'
        stroke-width='.8'/><path d='M4 9 Q10 6 17 8' fill='none' stroke='#fde3e4' stroke-width='1.2' stroke-linecap='round'/>)"},
    {"theme/heart", {22, 20}, R"(
      <path d='M11 19 Q1 12 1 6.5 Q1.5 1 6 1 Q9.5 1 11 5 Q12.5 1 16 1 Q20.5 1 21 6.5 Q21 12 11 19 Z' fill='#d8384a'
        stroke='#fff3d2' stroke-width='1'/><path d='M4.5 6.5 Q4.5 4 7 4' fill='none' stroke='#ffc9bd' stroke-width='1.6'
        stroke-linecap='round'/>)"},

    // As large as the stage: without graphics hardware copying takes half the time of stretching.
    {"theme/shade", {640, 960}, R"(<rect width='640' height='960' fill='#1a0805' fill-opacity='.66'/>)"},

    {"theme/spinner", {64, 64}, R"(
      <circle cx='32' cy='32' r='25' fill='none' stroke='#e2ba70' stroke-opacity='.22' stroke-width='5'/>
      <path d='M32 7 A25 25 0 0 1 57 32' fill='none' stroke='#e2ba70' stroke-width='5' stroke-linecap='round'/>
      <path d='M57 32 A25 25 0 0 1 44.5 53.65' fill='none' stroke='#e2ba70' stroke-opacity='.6' stroke-width='5'/>
      <circle cx='32' cy='7' r='4.2' fill='#f6dca2'/>)"},

    // Turns behind what the player has won.
    {"theme/rays", {420, 420}, R"(
      <defs><radialGradient id='glow'>
        <stop offset='0' stop-color='#fff3d2'/><stop offset='.62' stop-color='#f6dca2' stop-opacity='.62'/>
        <stop offset='1' stop-color='#e2ba70' stop-opacity='0'/></radialGradient></defs>
      <circle cx='210' cy='210' r='150' fill='url(#glow)' fill-opacity='.6'/>
      <path fill='url(#glow)' d='M210 210 L182 2 H238 Z M210 210 L238 418 H182 Z M210 210 L2 182 V238 Z
        M210 210 L418 238 V182 Z M210 210 L43 82 L82 43 Z M210 210 L377 338 L338 377 Z M210 210 L338 43 L377 82 Z
        M210 210 L82 377 L43 338 Z'/>)"},

    // The program's own, on the desktop.
    {"theme/icon", {128, 128}, R"(
      <defs><linearGradient id='face' x2='0%' y2='100%'>
        <stop offset='0' stop-color='#bd4432'/><stop offset='1' stop-color='#7c1b16'/></linearGradient></defs>
      <rect x='2' y='2' width='124' height='124' rx='28' fill='#e2ba70'/>
      <rect x='6' y='6' width='116' height='116' rx='24' fill='url(#face)'/>
      <circle cx='64' cy='60' r='43' fill='#f8ecd3'/>
      <path d='M38 64 H90 V96 H38 Z' fill='#f3dcb2'/>
      <path d='M42 64 V96 M55 64 V96 M73 64 V96 M86 64 V96' stroke='#a83326' stroke-width='5'/>
      <path d='M16 64 Q42 58 48 36 H80 Q86 58 112 64 L107 71 H21 Z' fill='#5a1210'/>
      <path d='M44 36 H84' stroke='#e2ba70' stroke-width='6' stroke-linecap='round'/>
      <rect x='30' y='95' width='68' height='8' rx='2' fill='#e2ba70'/>)"},

    // A wall of the hall: a moon gate, hills far away, a branch of plum blossom. Pale, since texts stand on
    // it.
    {"theme/backdrop", {640, 960}, R"(
      <defs>
        <linearGradient id='wall' x2='0%' y2='100%'>
          <stop offset='0' stop-color='#fcf5e4'/><stop offset='1' stop-color='#f1e0bc'/></linearGradient>
        <linearGradient id='near' x2='0%' y2='100%'>
          <stop offset='0' stop-color='#dfc692' stop-opacity='.75'/>
          <stop offset='1' stop-color='#dfc692' stop-opacity='0'/></linearGradient>
        <linearGradient id='far' x2='0%' y2='100%'>
          <stop offset='0' stop-color='#e6d1a4' stop-opacity='.7'/>
          <stop offset='1' stop-color='#e6d1a4' stop-opacity='0'/></linearGradient>
        <linearGradient id='beam' x2='0%' y2='100%'>
          <stop offset='0' stop-color='#7a1b16'/><stop offset='1' stop-color='#a3301f'/></linearGradient>
      </defs>
      <rect width='640' height='960' fill='url(#wall)'/>
      <circle cx='320' cy='430' r='252' fill='#fffaf0' fill-opacity='.55' stroke='#e4cd9b' stroke-width='2'/>
      <circle cx='320' cy='430' r='262' fill='none' stroke='#e4cd9b' stroke-opacity='.6' stroke-width='1'/>
      <path d='M0 744 C50 706 92 694 132 712 C176 732 186 654 240 652 C300 650 312 734 372 720 C430 706 440 640 494 642
        C550 644 566 712 640 684 V900 H0 Z' fill='url(#far)'/>
      <path d='M0 826 C70 776 130 776 196 806 C262 836 300 826 362 796 C430 764 490 770 548 806 C590 832 616 826 640 812 V950 H0 Z'
        fill='url(#near)'/>
      <g fill='none' stroke='#a98a5c' stroke-opacity='.34' stroke-linecap='round'>
        <path d='M640 120 Q575 138 540 178 Q512 208 466 214' stroke-width='6'/>
        <path d='M556 160 Q520 150 492 120' stroke-width='3.5'/>
        <path d='M520 196 Q500 226 502 258' stroke-width='3'/>
        <path d='M604 128 Q590 100 596 70' stroke-width='3'/>
      </g>
      <g fill='#cf6a5a' fill-opacity='.34'>
        <circle cx='492' cy='112' r='7'/><circle cx='482' cy='120' r='7'/><circle cx='486' cy='131' r='7'/>
        <circle cx='498' cy='131' r='7'/><circle cx='502' cy='120' r='7'/>
        <circle cx='598' cy='56' r='6'/><circle cx='589' cy='63' r='6'/><circle cx='592' cy='73' r='6'/>
        <circle cx='603' cy='73' r='6'/><circle cx='607' cy='63' r='6'/>
        <circle cx='464' cy='206' r='7'/><circle cx='454' cy='214' r='7'/><circle cx='458' cy='225' r='7'/>
        <circle cx='470' cy='225' r='7'/><circle cx='474' cy='214' r='7'/>
        <circle cx='502' cy='264' r='5'/><circle cx='540' cy='170' r='5'/><circle cx='566' cy='146' r='4.5'/>
        <circle cx='420' cy='300' r='3.5'/><circle cx='520' cy='350' r='3'/>
      </g>
      <rect width='640' height='9' fill='url(#beam)'/><rect y='9' width='640' height='2' fill='#e2ba70'/>
      <rect y='951' width='640' height='9' fill='url(#beam)'/><rect y='949' width='640' height='2' fill='#e2ba70'/>)"},
};

}  // namespace

// Compares whole paths, unlike LookOfStandIn, which looks for parts of them: "theme/tab" never
// yields "theme/tab_selected", and "theme/tab.png" yields nothing. The pointer leads into the
// static table, so it stays valid while the program runs and must not be deleted. The views in the
// entry refer to string literals and last as long.
const ThemePart* FindThemePart(std::string_view path) {
  // Spares other paths the walk through the table. It also binds the table: an entry whose path
  // didn't begin with "theme/" could never be found. An empty path ends here as well.
  if (!path.starts_with("theme/")) return nullptr;
  // Takes the first entry with that path. The paths are all different, so the order of the table
  // doesn't matter to the search; a second entry with the same path would never be reached.
  const ThemePart* found = std::find_if(std::begin(themeParts), std::end(themeParts),
                                        [=](const ThemePart& part) { return part.path == path; });
  // The end of the table is no entry and must not be read, so it becomes a null pointer that
  // callers can test. "theme/" alone passes the check of the prefix and ends up here too.
  return found == std::end(themeParts) ? nullptr : found;
}
