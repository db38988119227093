/*
 * Supplies one fixed garden scene as SVG shapes, with its colours written in rather than taken
 * from a dye. The scene is built from back to front: sky and hills, lawn, paved roads, ponds,
 * bushes, and clouds at the very end. Each layer overlaps the one before and hides its lower edge,
 * so moving a group within the text changes what is seen. Nothing is computed, and every call
 * gives the same text.
 */
#include "engine/graphics/art/Landscapes.h"

// The view points at a string literal, which lives as long as the program, so callers may keep it.
// The text is not a format string: a placeholder in braces would stay in it as written. Attributes
// must keep their single quotes, since a double quote straight after url(#sky) would close the raw
// string in the middle of the picture.
std::string_view DrawPalaceGrounds() {
  // The lawn starts at 284, above the ends of the sky at 330 and the hills at 340, so no gap shows
  // at the horizon; 284 + 676 reaches the lower edge at 960. The middle road widens from 76 points
  // at the top to 112 at the bottom, and the cross roads grow from 34 to 38 in height, which gives
  // depth. They run from -4 to 644 to keep their outlined ends out of sight. The three patches
  // without a stroke are a little larger than the crossings, to cover the outlines that would cut
  // through them.
  return R"(
  <defs>
  <linearGradient id='sky' x2='0%' y2='100%'><stop offset='0' stop-color='#f7c9a0'/><stop offset='.5'
    stop-color='#fce6c4'/>
  <stop offset='1' stop-color='#fdf3dd'/></linearGradient>
  <linearGradient id='far' x2='0%' y2='100%'><stop offset='0' stop-color='#c79fa5'/><stop offset='1'
    stop-color='#f3d9c0'/></linearGradient>
  <linearGradient id='near' x2='0%' y2='100%'><stop offset='0' stop-color='#8fae8c'/><stop offset='1'
    stop-color='#cfd9a8'/></linearGradient>
  <linearGradient id='lawn' x2='0%' y2='100%'><stop offset='0' stop-color='#cddca2'/><stop offset='.6'
    stop-color='#b3cb88'/>
  <stop offset='1' stop-color='#8fb070'/></linearGradient>
  <linearGradient id='stone' x2='0%' y2='100%'><stop offset='0' stop-color='#f7e8c6'/><stop offset='1'
    stop-color='#e6cd9c'/></linearGradient>
  <linearGradient id='water' x2='0%' y2='100%'><stop offset='0' stop-color='#a9d6d3'/><stop offset='1'
    stop-color='#6fb0b4'/></linearGradient>
  </defs>
  <rect width='640' height='330' fill='url(#sky)'/><circle cx='470' cy='150' r='46' fill='#fff8e4'/>
  <path d='M0 250 C50 190 90 176 136 202 C180 226 206 150 262 152 C322 154 336 226 392 212 C440 200 462 158
    512 164 C568 172 590 214 640 190 V330 H0 Z' fill='url(#far)'/>
  <path d='M0 288 C80 236 150 240 220 262 C300 286 372 236 448 246 C520 256 580 276 640 250 V340 H0 Z'
    fill='url(#near)'/>
  <rect y='284' width='640' height='676' fill='url(#lawn)'/>

  <g fill='url(#stone)' stroke='#cfae76' stroke-width='2'>
  <path d='M282 284 H358 L376 960 H264 Z'/>
  <path d='M-4 304 H644 V338 H-4 Z'/><path d='M-4 452 H644 V488 H-4 Z'/><path d='M-4 602 H644 V640 H-4
    Z'/></g>
  <g fill='url(#stone)'><path d='M284 300 H357 V342 H283 Z'/><path d='M280 448 H361 V492 H279 Z'/><path
    d='M276 598 H365 V644 H275 Z'/></g>
  <path d='M320 286 V960' stroke='#fff6df' stroke-width='16' stroke-opacity='.8'/>
  <g stroke='#d9bd88' stroke-width='1.4' stroke-opacity='.8'><path d='M282 376 H358 M280 412 H360 M277 524
    H363 M276 562 H364 M272 680 H368 M271 716 H369 M269 756 H371'/>
  <path d='M60 304 V338 M130 304 V338 M200 304 V338 M440 304 V338 M510 304 V338 M580 304 V338 M60 452 V488
    M130 452 V488 M200 452 V488 M440 452 V488
  M510 452 V488 M580 452 V488 M60 602 V640 M130 602 V640 M200 602 V640 M440 602 V640 M510 602 V640 M580 602
    V640'/></g>

  <path d='M0 660 C70 640 150 650 196 676 C236 700 226 742 160 756 C100 768 50 760 0 772 Z'
    fill='url(#water)' stroke='#e9dcae' stroke-width='5'/>
  <path d='M640 656 C560 644 480 656 446 684 C418 710 450 744 510 752 C560 760 600 752 640 764 Z'
    fill='url(#water)' stroke='#e9dcae' stroke-width='5'/>
  <g fill='none' stroke='#e6f6f2' stroke-width='2.4' stroke-linecap='round' stroke-opacity='.8'>
  <path d='M30 690 H84 M110 712 H160 M46 736 H92 M500 690 H556 M540 716 H604 M470 716 H500'/></g>
  <g fill='#5f9a62'><ellipse cx='120' cy='690' rx='13' ry='6'/><ellipse cx='146' cy='698' rx='10'
    ry='5'/><ellipse cx='590' cy='690' rx='13' ry='6'/>
  <ellipse cx='480' cy='736' rx='11' ry='5'/><ellipse cx='24' cy='712' rx='11' ry='5'/></g>
  <g fill='#f29bb0'><circle cx='120' cy='685' r='5'/><circle cx='590' cy='685' r='5'/><circle cx='24'
    cy='708' r='4.4'/></g>

  <g fill='#7fa35f'><circle cx='20' cy='392' r='20'/><circle cx='6' cy='410' r='17'/><circle cx='622'
    cy='388' r='20'/><circle cx='636' cy='408' r='18'/>
  <circle cx='8' cy='548' r='18'/><circle cx='632' cy='546' r='18'/><circle cx='252' cy='378'
    r='11'/><circle cx='388' cy='378' r='11'/>
  <circle cx='250' cy='532' r='11'/><circle cx='390' cy='532' r='11'/><circle cx='240' cy='790'
    r='15'/><circle cx='402' cy='790' r='15'/></g>
  <g fill='#a5c97c'><circle cx='15' cy='385' r='9'/><circle cx='617' cy='381' r='9'/><circle cx='5' cy='541'
    r='8'/><circle cx='629' cy='539' r='8'/>
  <circle cx='249' cy='374' r='5'/><circle cx='385' cy='374' r='5'/><circle cx='247' cy='528' r='5'/><circle
    cx='387' cy='528' r='5'/></g>
  <g fill='#ee9fb0'><circle cx='30' cy='800' r='20'/><circle cx='56' cy='808' r='16'/><circle cx='610'
    cy='800' r='20'/><circle cx='584' cy='808' r='16'/></g>
  <g fill='#fbd3d9'><circle cx='24' cy='793' r='8'/><circle cx='52' cy='802' r='6'/><circle cx='604'
    cy='793' r='8'/><circle cx='580' cy='802' r='6'/></g>

  <g fill='#fffaf0' fill-opacity='.82'><path d='M-10 236 Q10 214 40 224 Q60 204 90 220 Q120 212 130 236 Q140
    250 112 250 H4 Q-16 250 -10 236 Z'/>
  <path d='M500 226 Q520 206 548 216 Q570 198 598 214 Q630 206 650 228 V242 H512 Q494 242 500 226 Z'/></g>)";
}
