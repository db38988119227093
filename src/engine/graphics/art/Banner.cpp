/*
 * Paints an evening scene from back to front: sky, bright disc, far hills, a hall, a nearer hill
 * and three lanterns, later shapes covering earlier ones.
 */
#include "engine/graphics/art/Banner.h"

#include <fmt/format.h>

#include "engine/graphics/art/Emblems.h"

std::string DrawBanner(const Palette& dye) {
  // Both emblems get their colours through DrawEmblem before they are inserted, because fmt does
  // not look for fields inside the values it puts in. The lantern is made once and placed three
  // times, at scales 1, 0.8 and 0.9.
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
