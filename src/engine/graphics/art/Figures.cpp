/*
 * Draws portraits on a canvas of 120 x 160 points by stacking SVG snippets from tables: a ground
 * with scenery, a person, and finery for the robe and hair. Different bits of look choose the
 * table entries, and the Palette supplies the colours, so equal arguments give equal pictures.
 * Each drawing function first joins its snippets into one template and then fills the named
 * placeholders in a single fmt call. DrawPortrait puts the person on the ground but leaves out the
 * finery, which a caller has to lay over the figure itself. All results are bare shapes without an
 * enclosing svg element.
 */
#include "engine/graphics/art/Figures.h"

#include <fmt/format.h>

#include <iterator>

namespace {

// The gradient runs from top to bottom. Its id must differ from that of the robe's gradient,
// because DrawPortrait puts both into one picture.
constexpr std::string_view background = R"(
  <defs>
    <linearGradient id='air' x2='0%' y2='100%'><stop offset='0' stop-color='{high}'/>
      <stop offset='1' stop-color='{low}'/></linearGradient>
  </defs>
  <rect width='120' height='160' fill='url(#air)'/>)";

// What stands behind a person, before the light halo around the head.
constexpr std::string_view scenes[] = {
    // A plum branch.
    R"(<path d='M0 26 Q26 34 48 16 T92 20 L120 6 M48 16 Q54 6 50 0 M92 20 Q104 34 120 36' fill='none' stroke='{line}'
        stroke-width='2.6' stroke-linecap='round'/><g fill='{bloom}'><circle cx='22' cy='27' r='5'/><circle cx='50'
        cy='8' r='4'/><circle cx='74' cy='15' r='4.4'/><circle cx='98' cy='24' r='5'/><circle cx='112' cy='12' r='4'/>
        <circle cx='8' cy='40' r='3.4'/></g>)",
    // Bamboo.
    R"(<path d='M13 160 V0 M103 160 V0 M112 160 V20' stroke='{line}' stroke-width='4.4'/><path d='M9 46 H17 M9 92 H17
        M99 34 H107 M99 78 H107 M99 122 H107' stroke='{bloom}' stroke-width='1.6'/><path d='M13 46 Q24 40 34 46 Q24 50
        13 46 M13 40 Q20 26 32 24 Q27 36 13 40 M103 34 Q92 26 82 30 Q90 38 103 34 M103 78 Q94 70 86 76 Q94 82 103 78'
        fill='{line}'/>)",
    // The rising sun over waves.
    R"(<path d='M60 62 L-6 30 V8 Z M60 62 L18 -8 H40 Z M60 62 L80 -8 H102 Z M60 62 L126 8 V30 Z M60 62 L126 56 V82 Z
        M60 62 L-6 56 V82 Z' fill='{line}' fill-opacity='.55'/><path d='M-4 126 Q6 112 16 126 T36 126 T56 126 T76 126
        T96 126 T116 126 T136 126 V160 H-4 Z' fill='{line}' fill-opacity='.8'/>)",
    // A lattice window.
    R"(<path d='M0 20 H120 M0 52 H120 M0 84 H120 M0 116 H120 M12 0 V160 M36 0 V160 M84 0 V160 M108 0 V160'
        stroke='{line}' stroke-width='2.4'/><path d='M12 20 L36 52 M36 20 L12 52 M84 20 L108 52 M108 20 L84 52'
        stroke='{line}' stroke-width='1.4'/>)",
    // Hills and clouds.
    R"(<path d='M0 92 L24 48 L42 76 L62 40 L88 80 L104 58 L120 82 V160 H0 Z' fill='{line}' fill-opacity='.6'/>
        <path d='M4 22 H34 M10 29 H44 M80 16 H112 M74 23 H104' stroke='{bloom}' stroke-width='3.6'
        stroke-linecap='round'/>)",
    // A peony.
    R"(<g fill='{line}' fill-opacity='.8'><circle cx='100' cy='24' r='15'/><circle cx='84' cy='14' r='11'/><circle
        cx='112' cy='6' r='13'/><circle cx='14' cy='112' r='15'/><circle cx='30' cy='126' r='11'/><circle cx='4' cy='132'
        r='12'/></g><g fill='{bloom}'><circle cx='100' cy='15' r='6'/><circle cx='14' cy='123' r='6'/></g>)",
};

// Here {light} is an opacity that DrawGround supplies, whereas in the hair, robes and ornaments
// the same name stands for a colour of the palette. This snippet therefore works only in
// DrawGround's template, and the scenes joined with it can't use {light} as a colour.
constexpr std::string_view halo = "<circle cx='60' cy='62' r='45' fill='#fffdf6' fill-opacity='{light}'/>";

// The robe in body is filled through url(#silk), so this definition has to be in the same picture.
// DrawFigure puts it at the front of its template. The colour deepens from mid at the shoulders to
// deep at the hem.
constexpr std::string_view silk = R"(
  <defs><linearGradient id='silk' x2='0%' y2='100%'><stop offset='0' stop-color='{mid}'/>
    <stop offset='1' stop-color='{deep}'/></linearGradient></defs>)";

// Robe and neck, under the head. The left side of a robe closes over the right one.
constexpr std::string_view body = R"(
  <path d='M2 160 Q6 119 45 101 Q60 110 75 101 Q114 119 118 160 Z' fill='url(#silk)'/>
  <path d='M52 80 Q52.5 94 47 98 L59.5 119 L73 98 Q67.5 94 68 80 Z' fill='#f0ccb1'/>
  <path d='M52.4 88 Q60 96 67.6 88 Q68 95 60 97.5 Q52 95 52.4 88 Z' fill='#dba888' fill-opacity='.55'/>
  <path d='M42 103 L48 97.5 L62.5 121 L58.5 128 Z' fill='{pale}'/>
  <path d='M48 97.5 L61.5 119.5' stroke='#ffffff' stroke-width='2.4'/>
  <path d='M78 103 L72 97.5 L34.8 160 H44.5 Z' fill='{pale}'/>
  <path d='M72 97.5 L58 121' stroke='#ffffff' stroke-width='2.4'/>
  <path d='M42 103 L57.6 129 M78 103 L44.5 160' fill='none' stroke='#d9ac5e' stroke-width='1.5'/>)";

// One face serves everybody; only the thickness of the brows and the colour of the lips are left
// open. It is built around the axis x = 60, with the head from about x = 43 to 77, and hair, hats
// and ornaments are placed to fit these measures.
constexpr std::string_view face = R"(
  <circle cx='43.6' cy='69' r='3.6' fill='#f3cfb5'/><circle cx='76.4' cy='69' r='3.6' fill='#f3cfb5'/>
  <path d='M43 62 Q43 82 52 89 Q60 95 68 89 Q77 82 77 62 Q77 44 60 44 Q43 44 43 62 Z' fill='#fae0cb'/>
  <circle cx='49.5' cy='76' r='4.5' fill='#ee9a86' fill-opacity='.34'/>
  <circle cx='70.5' cy='76' r='4.5' fill='#ee9a86' fill-opacity='.34'/>
  <path d='M47.6 69.4 Q51.6 65.6 56 69 M72.4 69.4 Q68.4 65.6 64 69' fill='none' stroke='#33201b' stroke-width='1.7'
    stroke-linecap='round'/>
  <circle cx='52.2' cy='69.6' r='1.8' fill='#33201b'/><circle cx='67.8' cy='69.6' r='1.8' fill='#33201b'/>
  <path d='M47.5 62.4 Q51.5 60 55.5 61.6 M72.5 62.4 Q68.5 60 64.5 61.6' fill='none' stroke='#5a3a30'
    stroke-width='{brow}' stroke-linecap='round'/>
  <path d='M60 73 L59 77 Q60 78 61.2 77.4' fill='none' stroke='#d9a68a' stroke-width='.9' stroke-linecap='round'/>
  <path d='M56.6 83 Q58.4 81.8 60 82.6 Q61.6 81.8 63.4 83 Q60 86.6 56.6 83 Z' fill='{lips}'/>)";

// Hair: what lies behind the head, and what lies over the forehead.
struct Hair {
  // The two halves are drawn at different times, with body and face between them. Long hair in
  // behind thus disappears under the robe, while above covers the brow and may also hang in front
  // of the shoulders, as the braid does. Both may use {deep}, {mid}, {light} and {pale}, the
  // colours DrawFigure supplies.
  std::string_view behind, above;
};

// Six styles, chosen by Pick. Within a string the order counts as well: the veil's cloth comes
// before the dark hair in behind, so the hair shows on top of it.
constexpr Hair ladies[] = {
    {R"(<path d='M36 60 Q30 100 38 124 Q60 112 82 124 Q90 100 84 60 Q84 34 60 34 Q36 34 36 60 Z' fill='#2e1f1b'/>
        <circle cx='60' cy='30' r='14' fill='#2e1f1b'/><path d='M50 32 Q60 24 70 32' fill='none' stroke='#5b4137'/>)",
     R"(<path d='M40 72 Q36 40 60 40 Q84 40 80 72 Q79 56 67 51 Q61 48 60 45 Q59 48 53 51 Q41 56 40 72 Z' fill='#2e1f1b'/>
        <path d='M45 40 L92 27' stroke='#e2ba70' stroke-width='2' stroke-linecap='round'/>
        <path d='M91 28 V44' stroke='#e2ba70' stroke-width='.9'/>
        <circle cx='91' cy='36' r='2' fill='{mid}'/><circle cx='91' cy='41' r='1.7' fill='#f6dca2'/>
        <circle cx='91' cy='45.5' r='2.4' fill='{mid}'/>)"},
    {R"(<path d='M37 60 Q34 88 40 104 H80 Q86 88 83 60 Q83 34 60 34 Q37 34 37 60 Z' fill='#2a1c19'/>
        <path d='M38 48 Q18 40 22 24 Q34 14 48 36 Z M82 48 Q102 40 98 24 Q86 14 72 36 Z' fill='#2a1c19'/>
        <path d='M41 42 Q28 36 29 27 M79 42 Q92 36 91 27' fill='none' stroke='#5b4137' stroke-width='1.2'/>)",
     R"(<path d='M40 74 Q35 40 60 39 Q85 40 80 74 Q80 58 74 52 Q60 56 46 52 Q40 58 40 74 Z' fill='#2a1c19'/>
        <path d='M47 37 Q60 29 73 37 L70 41 Q60 35 50 41 Z' fill='#e2ba70'/>
        <circle cx='60' cy='33' r='4' fill='{mid}'/><circle cx='60' cy='33' r='1.8' fill='#f6dca2'/>
        <circle cx='50' cy='36.5' r='1.8' fill='#fffaf0'/><circle cx='70' cy='36.5' r='1.8' fill='#fffaf0'/>)"},
    {R"(<path d='M36 62 Q28 106 34 132 Q46 122 50 108 H70 Q74 122 86 132 Q92 106 84 62 Q84 34 60 34 Q36 34 36 62 Z'
          fill='#33221d'/><path d='M42 44 Q36 17 60 17 Q84 17 78 44 Z' fill='#33221d'/>
        <path d='M46 34 Q47 23 59 22' fill='none' stroke='#644a3f' stroke-width='1.2'/>)",
     R"(<path d='M40 74 Q36 40 60 40 Q84 40 80 74 Q78 54 56 48 Q46 56 40 74 Z' fill='#33221d'/>
        <circle cx='80' cy='36' r='4.4' fill='{light}'/><circle cx='74' cy='40.5' r='4.4' fill='{light}'/>
        <circle cx='76.5' cy='47.5' r='4.4' fill='{light}'/><circle cx='84' cy='47.5' r='4.4' fill='{light}'/>
        <circle cx='86.5' cy='40.5' r='4.4' fill='{light}'/><circle cx='80.3' cy='42.6' r='3' fill='#e2ba70'/>)"},
    // A phoenix crown with tassels.
    {R"(<path d='M37 60 Q34 92 42 108 H78 Q86 92 83 60 Q83 34 60 34 Q37 34 37 60 Z' fill='#241815'/>
        <path d='M34 36 Q40 8 60 6 Q80 8 86 36 Q60 22 34 36 Z' fill='#e2ba70'/>
        <path d='M40 31 Q46 15 60 13 Q74 15 80 31 Q60 21 40 31 Z' fill='{mid}'/>)",
     R"(<path d='M40 74 Q36 40 60 40 Q84 40 80 74 Q80 56 70 50 L60 45 L50 50 Q40 56 40 74 Z' fill='#241815'/>
        <path d='M36 42 Q60 26 84 42 L82 47 Q60 34 38 47 Z' fill='#e2ba70'/><circle cx='60' cy='35' r='4.6' fill='#c9402f'
          stroke='#f6dca2'/><path d='M37 46 V72 M83 46 V72' stroke='#e2ba70' stroke-width='1.2'/>
        <g fill='{light}'><circle cx='37' cy='58' r='2.2'/><circle cx='37' cy='66' r='2.2'/><circle cx='83' cy='58' r='2.2'/>
          <circle cx='83' cy='66' r='2.2'/></g><circle cx='37' cy='74' r='3' fill='#c9402f'/><circle cx='83' cy='74' r='3'
          fill='#c9402f'/>)"},
    // A braid over the shoulder.
    {R"(<path d='M37 62 Q35 84 42 94 H78 Q86 86 83 62 Q83 35 60 35 Q37 35 37 62 Z' fill='#4a2c1c'/>
        <circle cx='78' cy='34' r='11' fill='#4a2c1c'/>)",
     R"(<path d='M40 76 Q34 41 60 40 Q86 41 80 72 Q80 56 50 47 Q44 58 40 76 Z' fill='#4a2c1c'/>
        <path d='M40 70 Q32 82 36 92 Q42 98 36 108 Q30 118 37 128 Q43 118 43 108 Q47 98 42 90 Q40 82 43 76 Z'
          fill='#4a2c1c'/><path d='M33 92 L42 96 M32 108 L42 110' stroke='#7a5138' stroke-width='1.4'/>
        <path d='M32 124 L42 124 L40 130 L46 138 L37 133 L29 139 L34 130 Z' fill='{mid}'/>
        <path d='M70 30 Q78 20 88 28' fill='none' stroke='{light}' stroke-width='3.6' stroke-linecap='round'/>)"},
    // A veil.
    {R"(<path d='M30 150 Q22 60 40 34 Q60 14 80 34 Q98 60 90 150 Z' fill='{light}' fill-opacity='.85'/>
        <path d='M38 62 Q36 84 42 92 H78 Q84 84 82 62 Q82 36 60 36 Q38 36 38 62 Z' fill='#1f1614'/>)",
     R"(<path d='M40 72 Q36 41 60 41 Q84 41 80 72 Q78 54 60 47 Q42 54 40 72 Z' fill='#1f1614'/>
        <path d='M38 52 Q40 28 60 27 Q80 28 82 52 Q76 38 60 37 Q44 38 38 52 Z' fill='{light}'/>
        <path d='M39 51 Q45 38 60 37.4 Q75 38 81 51' fill='none' stroke='#e2ba70' stroke-width='1.8'/>
        <circle cx='60' cy='36' r='3.4' fill='{mid}' stroke='#f6dca2'/>)"},
};

// Four styles, as many as there are robes. Since Pick uses the same bits for both tables, a man
// with the first style always gets the first robe, the second the second, and so on; a different
// number of entries in either table would break up these pairs.
constexpr Hair gentlemen[] = {
    {R"(<path d='M41 60 Q41 70 43.5 76 H76.5 Q79 70 79 60 Z' fill='#2a1c19'/>)",
     R"(<path d='M41 63 Q41 50 43 46 H77 Q79 50 79 63 Q74 53 60 53 Q46 53 41 63 Z' fill='#2a1c19'/>
        <path d='M42 46 Q45 25 60 22 Q75 25 78 46 Z' fill='{mid}'/>
        <path d='M60 22 Q73 27 74 41' fill='none' stroke='#c9402f' stroke-width='3' stroke-linecap='round'/>
        <circle cx='60' cy='21' r='3.2' fill='#e2ba70'/>
        <path d='M30 49 Q32 41 60 41 Q88 41 90 49 Q76 54 60 54 Q44 54 30 49 Z' fill='{deep}'/>
        <path d='M33 49 Q60 55 87 49' fill='none' stroke='#e2ba70' stroke-width='1.2'/>)"},
    {R"(<path d='M41 60 Q41 68 43.5 71 H76.5 Q79 68 79 60 Z' fill='#2a1c19'/>
        <path d='M8 47 Q24 38 42 44 V50 Q24 48 8 53 Z M112 47 Q96 38 78 44 V50 Q96 48 112 53 Z' fill='#32241f'/>)",
     R"(<path d='M41 57 Q41 50 43 46 H77 Q79 50 79 57 Q60 50 41 57 Z' fill='#241815'/>
        <path d='M42 48 Q42 24 60 24 Q78 24 78 48 Q60 42 42 48 Z' fill='#3a2a25'/>
        <path d='M41.5 50 Q60 43.5 78.5 50' fill='none' stroke='#e2ba70' stroke-width='1.8'/>
        <circle cx='60' cy='42' r='3' fill='{light}' stroke='#e2ba70'/>)"},
    {R"(<path d='M41 60 Q41 68 43.5 71 H76.5 Q79 68 79 60 Z' fill='#2a1c19'/>)",
     R"(<path d='M41 62 Q41 50 43 46 H77 Q79 50 79 62 Q74 53 60 53 Q46 53 41 62 Z' fill='#2a1c19'/>
        <path d='M42 50 L40 24 Q60 17 80 24 L78 50 Q60 44 42 50 Z' fill='{deep}'/>
        <path d='M45.5 48.8 L44.5 33 Q60 27.5 75.5 33 L74.5 48.8' fill='none' stroke='#e2ba70' stroke-width='1.4'/>)"},
    {R"(<path d='M40 62 Q40 70 43 74 H77 Q80 70 80 62 Q81 38 60 38 Q39 38 40 62 Z' fill='#2a1c19'/>
        <circle cx='60' cy='28' r='9.5' fill='#2a1c19'/>)",
     R"(<path d='M41 66 Q39 41 60 41 Q81 41 79 66 Q77 52 68 49 H52 Q43 52 41 66 Z' fill='#2a1c19'/>
        <path d='M50 38 L52 26 Q60 21 68 26 L70 38 Z' fill='#e2ba70'/>
        <path d='M45 31.5 H75' stroke='#c08f45' stroke-width='2.2' stroke-linecap='round'/>
        <circle cx='60' cy='30' r='2.6' fill='{mid}'/>)"},
};

// With two styles against four robes, the first child style meets only the first and third robe,
// and the second only the second and fourth.
constexpr Hair children[] = {
    {R"(<path d='M38 62 Q36 82 42 90 H78 Q84 82 82 62 Q82 38 60 38 Q38 38 38 62 Z' fill='#33221d'/>
        <circle cx='41' cy='36' r='10' fill='#33221d'/><circle cx='79' cy='36' r='10' fill='#33221d'/>)",
     R"(<path d='M41 66 Q39 41 60 41 Q81 41 79 66 Q78 56 72 53 Q60 57 48 53 Q42 56 41 66 Z' fill='#33221d'/>
        <path d='M34 44 Q41 48 47 42 M73 42 Q79 48 86 44' fill='none' stroke='{mid}' stroke-width='3.4'
          stroke-linecap='round'/>)"},
    {R"(<path d='M37 62 Q34 96 42 108 H78 Q86 96 83 62 Q82 38 60 38 Q38 38 37 62 Z' fill='#3d2419'/>)",
     R"(<path d='M41 68 Q38 41 60 41 Q82 41 79 68 Q79 55 72 52 H48 Q41 55 41 68 Z' fill='#3d2419'/>
        <path d='M40 50 Q60 33 80 50' fill='none' stroke='#5d9076' stroke-width='3.4'/>
        <g fill='{light}' stroke='{mid}' stroke-width='.8'><circle cx='44' cy='45' r='4.2'/><circle cx='54' cy='40.5'
          r='4.2'/><circle cx='66' cy='40.5' r='4.2'/><circle cx='76' cy='45' r='4.2'/></g>)"},
};

// What makes one dress differ from another: on the robe, and in the hair or at the hat.
constexpr std::string_view robes[] = {
    // A cape of clouds around the shoulders.
    R"(<path d='M20 120 Q30 103 45 101 L51 108 Q56 117 60 121 Q64 117 69 108 L75 101 Q90 103 100 120 Q92 128 84 122 Q80 134
        70 128 Q66 139 60 132 Q54 139 50 128 Q40 134 36 122 Q28 128 20 120 Z' fill='{light}' stroke='#e2ba70'
        stroke-width='1.6'/><g fill='#c9402f'><circle cx='36' cy='114' r='2.2'/><circle cx='84' cy='114' r='2.2'/>
        <circle cx='60' cy='127' r='2.4'/></g>)",
    // Blossoms.
    R"(<g fill='{pale}'><circle cx='22' cy='142' r='4'/><circle cx='29' cy='145' r='4'/><circle cx='24' cy='149' r='4'/>
        <circle cx='94' cy='134' r='4'/><circle cx='101' cy='138' r='4'/><circle cx='95' cy='142' r='4'/><circle cx='84'
        cy='152' r='3.4'/><circle cx='90' cy='156' r='3.4'/></g><g fill='#e2ba70'><circle cx='25' cy='145.5' r='2'/>
        <circle cx='97' cy='138' r='2'/><circle cx='87' cy='154' r='1.6'/></g>)",
    // Golden medallions and a sash.
    R"(<g fill='none' stroke='#f0cd84' stroke-width='1.8'><circle cx='25' cy='136' r='8'/><circle cx='95' cy='136' r='8'/>
        <path d='M25 131 V141 M20 136 H30 M95 131 V141 M90 136 H100'/></g><path d='M8 150 Q60 142 112 150 V160 H6 Z'
        fill='#c9402f'/><path d='M8 150 Q60 142 112 150' fill='none' stroke='#f0cd84' stroke-width='1.6'/>)",
    // Waves along the hem.
    R"(<path d='M5 146 Q12 138 19 146 T33 146 T47 146 T61 146 T75 146 T89 146 T103 146 T116 146 V160 H4 Z' fill='{light}'/>
        <path d='M5 152 Q12 144 19 152 T33 152 T47 152 T61 152 T75 152 T89 152 T103 152 T117 152' fill='none'
        stroke='#fffdf6' stroke-width='1.6'/>)",
};
// Chosen by other bits than the hair, so each of these can meet any of the six ladies' styles and
// has to sit well on all of them. DrawFinery supplies {mid}, {light} and {pale} but not {deep}; an
// unknown name makes fmt throw when the picture is drawn.
constexpr std::string_view ladysOrnaments[] = {
    R"(<g fill='{light}' stroke='{mid}' stroke-width='.8'><circle cx='34' cy='47' r='5'/><circle cx='42' cy='42' r='5'/>
        <circle cx='40' cy='51' r='5'/></g><circle cx='39' cy='46.6' r='2.6' fill='#e2ba70'/>)",
    R"(<path d='M41 40 Q60 22 79 40' fill='none' stroke='#e2ba70' stroke-width='3'/><g fill='#c9402f'><circle cx='47' cy='34'
        r='2.6'/><circle cx='60' cy='30' r='3.4'/><circle cx='73' cy='34' r='2.6'/></g><path d='M39 46 V78 M81 46 V78'
        stroke='#e2ba70' stroke-width='1.4'/><circle cx='39' cy='80' r='3' fill='{light}'/><circle cx='81' cy='80' r='3'
        fill='{light}'/>)",
    R"(<path d='M76 40 Q96 44 100 66 Q103 86 95 104 Q92 84 90 70 Q86 52 76 40 Z M44 40 Q24 44 20 66 Q17 86 25 104 Q28 84 30
        70 Q34 52 44 40 Z' fill='{light}' fill-opacity='.8'/><circle cx='44' cy='41' r='3.4' fill='#e2ba70'/><circle cx='76'
        cy='41' r='3.4' fill='#e2ba70'/>)",
};

/// With these bits the officials whom a new player can choose as a companion all look different.
template <class Style, std::size_t Count>
const Style& Pick(const Style (&styles)[Count], std::uint32_t look) {
  // The lowest five bits are dropped, so looks 0 to 31 give the same style. For look = 20000 the
  // shift gives 625: entry 1 of the six ladies' styles (625 % 6) and entry 1 of the four robes
  // (625 % 4). Adding an entry changes the remainder and thereby the appearance of existing
  // people. The result refers to the constant table itself, so it stays valid.
  return styles[(look >> 5) % Count];
}

}  // namespace

// Joins the layers from back to front and then colours them all at once. The background stays
// empty, so the figure can be placed on any ground.
std::string DrawFigure(Person person, std::uint32_t look, const Palette& dye) {
  // Whoever is neither Lady nor Gentleman falls through to the children's styles. All three
  // branches yield references, so no Hair is copied.
  const Hair& hair = person == Person::Lady        ? Pick(ladies, look)
                     : person == Person::Gentleman ? Pick(gentlemen, look)
                                                   : Pick(children, look);
  // This affects only brows and lips, so children share the ladies' thin brows and red lips.
  const bool isMan = person == Person::Gentleman;
  std::string shapes(silk);
  // The order is the stacking order: the robe hides the ends of long hair, the face covers the
  // neck, and fringe or hat comes over the forehead.
  shapes.append(hair.behind).append(body).append(face).append(hair.above);
  // The red mark on the forehead is added after the hair, or a low fringe would cover it.
  if (person == Person::Lady) shapes += "<path d='M60 52 Q63 56 60 59 Q57 56 60 52 Z' fill='#c9402f'/>";
  // The template is known only at run time, hence fmt::runtime, and mistakes in a snippet show up
  // only when it is drawn. Arguments that a style doesn't use are ignored. A literal brace in any
  // snippet would have to be doubled.
  return fmt::format(fmt::runtime(shapes), fmt::arg("deep", dye.deep), fmt::arg("mid", dye.mid),
                     fmt::arg("light", dye.light), fmt::arg("pale", dye.pale),
                     fmt::arg("brow", isMan ? 1.9 : 1.1), fmt::arg("lips", isMan ? "#bd7a66" : "#c2413a"));
}

// Uses the coordinates of DrawFigure and must be drawn after it, since the robe would otherwise
// cover the pattern. Given the same person and look as the figure, it adds the matching dress.
std::string DrawFinery(Person person, std::uint32_t look, const Palette& dye) {
  std::string shapes(Pick(robes, look));
  // Bits from 9 upwards choose the ornament: 20000 >> 9 is 39, and 39 % 3 gives the first one. Men
  // and children get only the robe's pattern.
  if (person == Person::Lady) shapes += ladysOrnaments[(look >> 9) % std::size(ladysOrnaments)];
  return fmt::format(fmt::runtime(shapes), fmt::arg("mid", dye.mid), fmt::arg("light", dye.light),
                     fmt::arg("pale", dye.pale));
}

// Doesn't depend on the person. Looks below 2048 all give the dark plum branch, because both
// shifts leave 0; variety needs looks whose higher bits differ.
std::string DrawGround(std::uint32_t look, const Palette& dye) {
  // About one look in three is dark: 20000 >> 11 is 9, which 3 divides, so this one is.
  const bool isDark = (look >> 11) % 3 == 0;
  std::string shapes(background);
  // For 20000 the shift leaves 2, the rising sun. The halo follows the scene so that it softens
  // the lines behind the head.
  shapes.append(scenes[(look >> 13) % std::size(scenes)]).append(halo);
  // On a dark ground the palette is used the other way round, with deep and mid for the air and
  // light for the blossoms. In both cases {line} equals {low}, so solid scenery stands out at the
  // top and melts into the air towards the bottom. The halo is a little weaker on dark, .5 instead
  // of .62.
  return fmt::format(fmt::runtime(shapes), fmt::arg("high", isDark ? dye.deep : dye.pale),
                     fmt::arg("low", isDark ? dye.mid : dye.light),
                     fmt::arg("line", isDark ? dye.mid : dye.light),
                     fmt::arg("bloom", isDark ? dye.light : dye.mid), fmt::arg("light", isDark ? .5 : .62));
}

std::string DrawPortrait(Person person, std::uint32_t look, const Palette& dye) {
  // The ground has to come first, because its rectangle fills the whole canvas and would hide the
  // person.
  return DrawGround(look, dye) + DrawFigure(person, look, dye);
}
