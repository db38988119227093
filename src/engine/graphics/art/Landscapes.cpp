/*
 * Composes two tinted landscapes, a tall one and a wide one, as SVG markup with the shades of a
 * dye put in. The text holds shapes without an svg root, so whoever paints it supplies the frame
 * and its size. Later shapes cover earlier ones, which makes the order from sky to foreground part
 * of the picture. Gradient ids count for a whole SVG document and both functions define 'hill'
 * differently, so their results must not share one.
 */
#include "engine/graphics/art/Landscapes.h"

#include <fmt/format.h>

#include "engine/graphics/art/Emblems.h"

// The remainders keep everything inside the 640 points of width: the sun's centre lies between 130
// and 509, and the hall, 200 wide, starts between 60 and 379. A look of 1000000 puts the sun at
// 130 + 220 = 350 and the hall at 60 + 244 = 304; the shift takes other bits, so that the two do
// not move in step. The front hill is painted twice because its gradient fades to nothing: the
// solid shape below it hides what lies behind.
std::string DrawLandscape(std::uint32_t look, const Palette& dye) {
  return fmt::format(R"(
  <defs>
    <linearGradient id='sky' x2='0%' y2='100%'><stop offset='0' stop-color='{pale}'/>
      <stop offset='.5' stop-color='#fdf6e6'/><stop offset='1' stop-color='#f3e3c2'/></linearGradient>
    <linearGradient id='hill' x2='0%' y2='100%'><stop offset='0' stop-color='{light}' stop-opacity='.6'/>
      <stop offset='1' stop-color='{light}' stop-opacity='0'/></linearGradient>
  </defs>
  <rect width='640' height='960' fill='url(#sky)'/>
  <circle cx='{sun}' cy='190' r='74' fill='#fffdf6' fill-opacity='.9'/>
  <path d='M0 452 C40 400 80 372 118 392 C160 414 170 338 222 330 C280 322 300 420 352 408 C400 396 410 350 458 356
    C510 362 520 420 560 404 C590 392 612 380 640 396 V820 H0 Z' fill='url(#hill)'/>
  <path d='M0 610 C80 540 170 530 250 580 C330 630 400 610 470 566 C530 530 590 540 640 580 V940 H0 Z' fill='url(#hill)'/>
  <g transform='translate({hall} 566)'>
    <path d='M26 66 H174 V128 H26 Z' fill='#fdf3dd'/><path d='M58 -2 H142 V20 H58 Z' fill='#fdf3dd'/>
    <path d='M36 68 H42 V128 H36 Z M74 68 H80 V128 H74 Z M120 68 H126 V128 H120 Z M158 68 H164 V128 H158 Z
      M66 -2 H71 V20 H66 Z M129 -2 H134 V20 H129 Z' fill='{mid}' fill-opacity='.55'/>
    <path d='M0 60 Q46 52 62 18 H138 Q154 52 200 60 L192 69 H8 Z M34 -2 Q66 -8 76 -32 H124 Q134 -8 166 -2 L160 5 H40 Z'
      fill='{light}'/>
    <path d='M62 18 H138 M76 -32 H124' stroke='{mid}' stroke-opacity='.6' stroke-width='4' stroke-linecap='round'/>
    <rect x='14' y='126' width='172' height='9' fill='{light}'/>
  </g>
  <path d='M0 752 C110 684 220 684 330 726 C440 768 540 742 640 690 V960 H0 Z' fill='{pale}'/>
  <path d='M0 752 C110 684 220 684 330 726 C440 768 540 742 640 690 V960 H0 Z' fill='url(#hill)'/>
  <g fill='none' stroke='#ffffff' stroke-opacity='.75' stroke-width='5' stroke-linecap='round'>
    <path d='M60 300 H190 M100 316 H240 M430 250 H560 M400 266 H500'/></g>)",
                     fmt::arg("sun", 130 + look % 380), fmt::arg("hall", 60 + (look >> 12) % 320),
                     fmt::arg("mid", dye.mid), fmt::arg("light", dye.light), fmt::arg("pale", dye.pale));
}

// The lantern is drawn once and placed three times, at different scales. Emblems go in as
// arguments, so braces in their markup would not be read as placeholders. The last hill comes
// after the hall and covers its foot.
std::string DrawBanner(const Palette& dye) {
  return fmt::format(R"(
  <defs>
    <linearGradient id='dusk' x2='0%' y2='100%'><stop offset='0' stop-color='{pale}'/>
      <stop offset='1' stop-color='#fdf0d6'/></linearGradient>
    <linearGradient id='hill' x2='0%' y2='100%'><stop offset='0' stop-color='{light}'/>
      <stop offset='1' stop-color='{light}' stop-opacity='.35'/></linearGradient>
  </defs>
  <rect width='420' height='150' fill='url(#dusk)'/><circle cx='296' cy='50' r='29' fill='#fffbee'/>
  <path d='M0 104 C50 64 84 62 124 86 C164 108 186 74 226 72 C274 70 296 112 344 98 C376 88 396 78 420 82 V150 H0 Z'
    fill='url(#hill)'/>
  <g transform='translate(166 52) scale(1.4)'>{hall}</g>
  <path d='M0 134 C80 112 160 118 226 130 C296 142 360 132 420 116 V150 H0 Z' fill='{light}'/>
  <g transform='translate(26 -2)'>{lantern}</g><g transform='translate(84 -14) scale(.8)'>{lantern}</g>
  <g transform='translate(340 -6) scale(.9)'>{lantern}</g>)",
                     fmt::arg("light", dye.light), fmt::arg("pale", dye.pale),
                     fmt::arg("hall", DrawEmblem(FindEmblem("palace"), dye)),
                     fmt::arg("lantern", DrawEmblem(FindEmblem("lantern"), dye)));
}
