/*
 * Draws buildings as SVG text, picked by a word or a rank number in the name. DrawBuilding chooses
 * a function, which sets up a Building with the colours of its roof tiles, adds the parts in
 * painting order and takes the text out at the end. SVG paints later shapes over earlier ones, so
 * the order of the calls decides what stands in front. Storeys are stacked upwards with small
 * overlaps that close the seams. Palaces of ranks are computed from the number instead of being
 * laid out by hand.
 */
#include "engine/graphics/art/Buildings.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdlib>
#include <string>

namespace {

/// The glazed tiles of a roof, from the sunny side to the shadow.
struct Glaze {
  std::string_view light, mid, deep;
};
constexpr Glaze gold{"#f7cf6a", "#dd9f35", "#96601a"}, jade{"#8fbf95", "#4f8a68", "#2a5640"},
    azure{"#9cc0d8", "#5583a6", "#2d5271"}, rose{"#eeb0a8", "#c4615f", "#833234"},
    violet{"#c3a9d4", "#8562a2", "#503667"}, slate{"#b0bac4", "#6d7f90", "#3e4d5e"},
    teal{"#93cbc6", "#3f8a87", "#215456"};

/// Puts a building together from the ground up. Lengths are in points, y downwards.
class Building {
 public:
  // Starts the text with what the other parts need: tiles, wall and marble are the gradients that
  // Roof, Walls and Terrace name in their fills, so an id renamed here has to change there too.
  // The shadow follows and lies beneath the rest.
  explicit Building(const Glaze& glaze) : glaze(glaze) {
    Add(R"(<defs>
        <linearGradient id='tiles' x2='0%' y2='100%'><stop offset='0' stop-color='{}'/>
        <stop offset='.55' stop-color='{}'/>
        <stop offset='1' stop-color='{}'/>
        </linearGradient>
        <linearGradient id='wall' x2='0%' y2='100%'><stop offset='0' stop-color='#e3bf8a'/>
        <stop offset='.4' stop-color='#fbe6c0'/>
        <stop offset='1' stop-color='#f3d3a0'/>
        </linearGradient>
        <linearGradient id='marble' x2='0%' y2='100%'><stop offset='0' stop-color='#fffaf0'/>
        <stop offset='1' stop-color='#cfc0a6'/>
        </linearGradient></defs>
        <ellipse cx='100' cy='139' rx='96' ry='9' fill='#3a2410' fill-opacity='.22'/>)",
        glaze.light, glaze.mid, glaze.deep);
  }

  // Appends a piece, which is painted over the earlier ones. The pattern is checked only at run
  // time: a field without a value makes fmt throw, and a literal brace must be doubled, even in
  // calls that pass no values.
  template <class... Values>
  void Add(std::string_view shape, const Values&... values) {
    shapes += fmt::format(fmt::runtime(shape), values...);
  }

  /// White marble with a balustrade and stairs in the middle.
  void Terrace(float middle, float halfWidth, float top, float height) {
    const float left = middle - halfWidth, width = 2 * halfWidth;
    Add(R"(<rect x='{}' y='{}' width='{}' height='{}' fill='url(#marble)'/>)", left, top, width, height);
    Add(R"(<rect x='{}' y='{}' width='{}' height='4' rx='1.5' fill='#fffdf6' stroke='#b9a584'
          stroke-width='.8'/>)",
        left - 3, top - 1, width + 6);
    for (float x = left + 5; x < left + width - 2; x += 9)
      Add(R"(<path d='M{0} {1} V{2}' stroke='#b9a584' stroke-opacity='.7' stroke-width='1.6'/>)", x, top + 5,
          top + height - 2);
    const float steps = 15;
    Add(R"(<path d='M{0} {1} H{2} L{3} {4} H{5} Z' fill='#f6ecd8' stroke='#b9a584' stroke-width='.8'/>)",
        middle - steps, top, middle + steps, middle + steps + 5, top + height + 2, middle - steps - 5);
    for (float y = top + 4; y < top + height; y += 4)
      Add(R"(<path d='M{} {} H{}' stroke='#b9a584' stroke-width='1'/>)", middle - steps - 2, y,
          middle + steps + 2);
  }

  /// Between red columns, with a carved door in the middle.
  void Walls(float middle, float halfWidth, float top, float bottom, int bays) {
    const float left = middle - halfWidth, width = 2 * halfWidth, height = bottom - top;
    Add(R"(<rect x='{}' y='{}' width='{}' height='{}' fill='url(#wall)'/>)", left, top, width, height);
    const float bay = width / static_cast<float>(bays);
    for (int i = 0; i < bays; ++i) {
      // The opening takes 52 percent of its bay and leaves 24 on either side. With walls from 50
      // to 150 in five bays of 20, the first window runs from 54.8 to 65.2.
      const float x = left + bay * static_cast<float>(i) + bay * 0.24F, inner = bay * 0.52F;
      // Only an odd number of bays has a middle one: with 5 it is index 2, while an even number
      // gives windows and no door.
      const bool isDoor = i == bays / 2 && bays % 2 == 1;
      // Both begin 34 percent down. The door's 66 percent takes it to the floor; the window's 42
      // ends at 76, where the line down its middle stops as well.
      Add(R"(<rect x='{0}' y='{1}' width='{2}' height='{3}' fill='{4}' stroke='#7a2a1c' stroke-width='1'/>)",
          x, top + height * 0.34F, inner, height * (isDoor ? 0.66F : 0.42F), isDoor ? "#6e2118" : "#ffd98a");
      Add(R"(<path d='M{0} {1} V{2}' stroke='#7a2a1c' stroke-width='1'/>)", x + inner / 2,
          top + height * 0.34F, top + height * (isDoor ? 1.0F : 0.76F));
    }
    for (int i = 0; i <= bays; ++i)
      Add(R"(<rect x='{}' y='{}' width='5' height='{}' fill='#b5382a'/>)",
          left + bay * static_cast<float>(i) - 2.5F, top, height);
    Add(R"(<rect x='{}' y='{}' width='{}' height='5' fill='#2f7370'/>)", left - 3, top + 3, width + 6);
    Add(R"(<path d='M{} {} H{}' stroke='#e9c57f' stroke-width='1.4' stroke-dasharray='3 3'/>)", left - 2,
        top + 5.5F, left + width + 2);
  }

  /// Curved, with eaves that turn up. The eaves are as wide as told, the ridge is narrower.
  void Roof(float middle, float halfWidth, float eaves, float ridge, float halfRidge) {
    // The eaves must be the larger number, as y grows downwards. Knee and bend place the control
    // point that makes the slope sag: eaves 84, ridge 54 and half widths 96 and 58 give a rise of
    // 30, a bend at 77.4 and a knee 71.68 from the middle.
    const float rise = eaves - ridge, bend = eaves - rise * 0.22F,
                knee = halfRidge + (halfWidth - halfRidge) * 0.36F;
    // Runs from the left tip up to the ridge, across and down to the right tip. The tips lie 3
    // points above the eaves, the lower edge 5 below them and 8 further in, which turns the
    // corners up.
    Add(R"(<path d='M{0} {1} Q{2} {3} {4} {5} H{6} Q{7} {3} {8} {1} L{9} {10} H{11} Z' fill='url(#tiles)'/>)",
        middle - halfWidth, eaves - 3, middle - knee, bend, middle - halfRidge, ridge, middle + halfRidge,
        middle + knee, middle + halfWidth, middle + halfWidth - 8, eaves + 5, middle - halfWidth + 8);
    for (int i = -6; i <= 6; ++i) {
      // Dividing by 7 while i ends at 6 keeps the thirteen ribs off the outer edges. They reuse
      // the 0.36 and the bend of the outline, so a change to one curve has to be made in both.
      const float part = static_cast<float>(i) / 7, top = middle + halfRidge * part,
                  low = middle + (halfWidth - 9) * part;
      Add(R"(<path d='M{0} {1} Q{2} {3} {4} {5}' fill='none' stroke='{6}' stroke-opacity='.42'
            stroke-width='1.2'/>)",
          top, ridge + 2, top + (low - top) * 0.36F, bend, low, eaves + 4, glaze.deep);
    }
    Add(R"(<path d='M{0} {1} L{2} {3} H{4} L{5} {1}' fill='none' stroke='{6}' stroke-width='2.2'
          stroke-linejoin='round' stroke-linecap='round'/>)",
        middle - halfWidth, eaves - 3, middle - halfWidth + 8, eaves + 5, middle + halfWidth - 8,
        middle + halfWidth, glaze.light);
    Add(R"(<path d='M{0} {1} Q{2} {3} {2} {3} H{4} Q{4} {3} {5} {1}' fill='none' stroke='#f3d596'
          stroke-width='3.6' stroke-linecap='round'/>)",
        middle - halfRidge - 2, ridge - 4, middle - halfRidge + 2, ridge, middle + halfRidge - 2,
        middle + halfRidge + 2);
  }

  // The cord begins 6 points above y, so a lantern under a beam that ends at 82 takes a y of 88.
  void Lantern(float x, float y) {
    Add(R"(<path d='M{0} {1} V{2}' stroke='#8c6239' stroke-width='1.2'/>
        <ellipse cx='{0}' cy='{3}' rx='5.4' ry='5.8' fill='#d8402f'/>
        <ellipse cx='{0}' cy='{3}' rx='2' ry='5.8' fill='#f6907a'/>
        <path d='M{4} {5} H{6} M{4} {7} H{6}' stroke='#f0c35d' stroke-width='1.6'/>)",
        x, y - 6, y + 18, y + 5, x - 3, y - 1, x + 3, y + 11);
  }

  void Tree(float x, float y, std::string_view leaves, std::string_view lit) {
    Add(R"(<path d='M{0} {1} Q{2} {3} {0} {4}' fill='none' stroke='#7a5230' stroke-width='3.4'
          stroke-linecap='round'/>)",
        x, y, x + 4, y - 12, y - 24);
    Add(R"(<circle cx='{0}' cy='{1}' r='13' fill='{4}'/>
        <circle cx='{2}' cy='{3}' r='10' fill='{4}'/>
        <circle cx='{5}' cy='{3}' r='10' fill='{4}'/>
        <circle cx='{6}' cy='{7}' r='7' fill='{8}'/>
        <circle cx='{5}' cy='{1}' r='5' fill='{8}'/>)",
        x, y - 34, x - 11, y - 25, leaves, x + 10, x - 4, y - 38, lit);
  }

  // The point given is the top of the pole, which is 34 long. The cloth reaches 22 points to the
  // right: a flag at 170 ends at 192, inside the width of 200.
  void Flag(float x, float y, std::string_view colour) {
    Add(R"(<path d='M{0} {1} V{2}' stroke='#8c6239' stroke-width='2'/>
        <circle cx='{0}' cy='{1}' r='2' fill='#f0c35d'/>
        <path d='M{3} {4} H{5} L{6} {7} L{5} {8} H{3} Z' fill='{9}'/>)",
        x, y, y + 34, x + 1, y + 3, x + 22, x + 17, y + 10, y + 17, colour);
  }

  // Moves the text out instead of copying it, so this has to be the last call on a building.
  std::string Take() { return std::move(shapes); }

 private:
  // Not owned: the glaze has to outlive the building, as Roof still reads it after the constructor
  // is done.
  const Glaze& glaze;
  std::string shapes;
};

// Two storeys. The lower walls go one point into the terrace, 117 against 116, and the upper walls
// reach down to 57 over a ridge at 54, so no gap shows. A roof follows its own walls and covers
// their upper edge.
std::string GreatHall() {
  Building hall(gold);
  hall.Terrace(100, 92, 116, 24);
  hall.Walls(100, 72, 84, 117, 7);
  hall.Roof(100, 96, 84, 54, 58);
  hall.Walls(100, 44, 40, 57, 5);
  hall.Roof(100, 66, 42, 12, 34);
  return hall.Take();
}

std::string TreasureTower() {
  Building tower(teal);
  tower.Tree(28, 136, "#6f9a58", "#94bf68");
  tower.Tree(174, 137, "#6f9a58", "#94bf68");
  tower.Terrace(100, 56, 122, 18);
  tower.Walls(100, 40, 98, 123, 3);
  tower.Roof(100, 62, 98, 78, 36);
  tower.Walls(100, 32, 64, 82, 3);
  tower.Roof(100, 52, 65, 46, 28);
  tower.Walls(100, 24, 34, 50, 3);
  tower.Roof(100, 42, 35, 13, 7);
  tower.Add(R"(<path d='M100 14 V3' stroke='#f0c35d' stroke-width='3' stroke-linecap='round'/>
      <circle cx='100' cy='6' r='4' fill='#f7cf62'/>)");
  return tower.Take();
}

// The trees come last here and stand in front of the ends of the terrace. The flower has to be
// added after the roof, which would cover it otherwise.
std::string FlowerHall() {
  Building hall(violet);
  hall.Terrace(100, 76, 118, 20);
  hall.Walls(100, 60, 82, 119, 5);
  hall.Roof(100, 86, 82, 44, 46);
  hall.Add(R"(<circle cx='100' cy='64' r='9' fill='#fff3dc' stroke='#f0c35d' stroke-width='2'/>
      <g fill='#df7f95'><circle cx='100' cy='59.5' r='3'/>
      <circle cx='104.4' cy='62.8' r='3'/>
      <circle cx='102.7' cy='68' r='3'/>
      <circle cx='97.3' cy='68' r='3'/>
      <circle cx='95.6' cy='62.8' r='3'/>
      </g>
      <circle cx='100' cy='64' r='2' fill='#f7cf62'/>)");
  hall.Tree(20, 139, "#e79aab", "#f8cdd4");
  hall.Tree(181, 139, "#e79aab", "#f8cdd4");
  return hall.Take();
}

std::string LoversPavilion() {
  Building pavilion(rose);
  pavilion.Tree(24, 138, "#7fa35f", "#a5c97c");
  pavilion.Terrace(104, 70, 118, 20);
  pavilion.Add(R"(<path d='M56 118 V78 M80 118 V78 M128 118 V78 M152 118 V78' stroke='#b5382a'
        stroke-width='6'/>
      <rect x='50' y='74' width='108' height='8' fill='#2f7370'/>
      <path d='M58 108 H78 M130 108 H150' stroke='#d9ac5e' stroke-width='3'/>
      <path d='M83 82 Q92 104 82 117 H88 Q100 100 92 82 Z M125 82 Q116 104 126 117 H120 Q108 100 116 82 Z'
        fill='#f2a7a0'/>)");
  pavilion.Roof(104, 80, 76, 44, 30);
  pavilion.Roof(104, 44, 46, 18, 8);
  pavilion.Add(R"(<path d='M104 24 Q92 14 93 8 Q94 2 99.5 3 Q103 4 104 7 Q105 4 108.5 3 Q114 2 115 8 Q116 14
        104 24 Z' fill='#d8402f'/>)");
  pavilion.Lantern(66, 88);
  pavilion.Lantern(142, 88);
  return pavilion.Take();
}

std::string Theatre() {
  Building theatre(jade);
  theatre.Add(R"(<rect x='26' y='112' width='148' height='28' fill='#8c4a2c'/>
      <rect x='22' y='108' width='156' height='7' rx='2' fill='#c98a52'/>
      <path d='M40 116 V139 M64 116 V139 M88 116 V139 M112 116 V139 M136 116 V139 M160 116 V139'
        stroke='#6b3319' stroke-width='2'/>
      <rect x='36' y='62' width='128' height='47' fill='#4a1d1a'/>
      <circle cx='100' cy='84' r='17' fill='#f6dca2'/>
      <path d='M84 92 Q92 82 100 88 Q108 94 116 86 L114 94 Q100 104 86 94 Z' fill='#7f9db0'/>
      <path d='M36 62 H72 Q70 92 46 108 H36 Z M164 62 H128 Q130 92 154 108 H164 Z' fill='#c8382b'/>
      <path d='M46 62 Q46 88 39 106 M57 62 Q56 88 44 107 M154 62 Q154 88 161 106 M143 62 Q144 88 156 107'
        fill='none' stroke='#8e1f1a' stroke-width='2'/>
      <path d='M36 62 H164 V70 Q148 78 132 70 Q116 78 100 70 Q84 78 68 70 Q52 78 36 70 Z' fill='#e2ba70'/>
      <path d='M33 109 V58 M167 109 V58' stroke='#b5382a' stroke-width='7'/>)");
  theatre.Roof(100, 92, 60, 22, 52);
  theatre.Lantern(18, 72);
  theatre.Lantern(182, 72);
  return theatre.Take();
}

// From back to front: tree, two halls, garden wall, gate roof. The halls can end at 98 and 100
// because the coping from 92 to 100 hides their feet.
std::string Mansion() {
  Building mansion(slate);
  mansion.Tree(102, 100, "#6f9a58", "#94bf68");
  mansion.Walls(58, 34, 72, 98, 3);
  mansion.Roof(58, 50, 72, 44, 28);
  mansion.Walls(146, 32, 74, 100, 3);
  mansion.Roof(146, 47, 74, 48, 26);
  mansion.Add(R"(<rect x='10' y='100' width='180' height='38' fill='#fbf1dc' stroke='#cdb38a'/>
      <path d='M6 100 H194 L188 92 H12 Z' fill='#5c6e80'/>
      <path d='M12 92 H188' stroke='#b0bac4' stroke-width='2.4'/>
      <circle cx='40' cy='119' r='10' fill='#cfe0d2' stroke='#8aa08c' stroke-width='2'/>
      <circle cx='160' cy='119' r='10' fill='#cfe0d2' stroke='#8aa08c' stroke-width='2'/>
      <path d='M40 109 V129 M30 119 H50 M160 109 V129 M150 119 H170' stroke='#8aa08c' stroke-width='1.6'/>
      <rect x='82' y='104' width='36' height='35' fill='#8e241c' stroke='#5a1210' stroke-width='2'/>
      <path d='M100 104 V139' stroke='#5a1210' stroke-width='2'/>
      <circle cx='95' cy='122' r='2' fill='#f0c35d'/>
      <circle cx='105' cy='122' r='2' fill='#f0c35d'/>)");
  mansion.Roof(100, 34, 103, 86, 20);
  return mansion.Take();
}

std::string Market() {
  Building market(azure);
  market.Walls(100, 50, 62, 100, 5);
  market.Roof(100, 66, 63, 30, 36);
  // One drawing placed twice. Its awning runs from -4 to 82, so the offsets give 10 to 96 and 104
  // to 190, with a gap of 8 points between the stalls.
  for (const float x : {14.0F, 108.0F}) {
    market.Add(R"(<g transform='translate({} 0)'><path d='M6 138 V92 M72 138 V92' stroke='#8c6239'
          stroke-width='3.4'/>
        <rect x='2' y='114' width='74' height='24' fill='#b98552'/>
        <rect x='0' y='110' width='78' height='6' rx='2' fill='#dcae74'/>
        <circle cx='14' cy='107' r='5' fill='#e8873c'/>
        <circle cx='23' cy='107' r='5' fill='#e8873c'/>
        <circle cx='18.5' cy='100' r='5' fill='#f2a04e'/>
        <rect x='34' y='98' width='9' height='12' rx='3' fill='#5583a6'/>
        <rect x='46' y='101' width='9' height='9' rx='3' fill='#7fb08a'/>
        <path d='M60 110 Q58 100 65 100 Q72 100 70 110 Z' fill='#c4615f'/>
        <path d='M2 78 H76 L82 94 H-4 Z' fill='#fff6e0'/>
        <path d='M2 78 H14 L10.5 94 H-4 Z M26.5 78 H39 V94 H24.5 Z M51.5 78 H64 L67.5 94 H53.5 Z'
          fill='#d8402f'/>
        <path d='M-4 94 H82 V96 Q76 102 67.5 96 Q60 102 53.5 96 Q46 102 39 96 Q32 102 24.5 96 Q18 102 10.5
          96 Q3 102 -4 96 Z' fill='#e9c57f'/>
        </g>)",
               x);
  }
  market.Flag(100, 2, "#d8402f");
  return market.Take();
}

std::string CityGate() {
  Building gate(jade);
  gate.Add(R"(<path d='M18 140 L24 82 H176 L182 140 Z' fill='#c7ab86'/>
      <path d='M24 82 H176 L177 92 H23 Z' fill='#a98a63'/>
      <path d='M22 102 H178 M21 114 H179 M20 126 H180' stroke='#a98a63' stroke-opacity='.75'
        stroke-width='1.4'/>
      <path d='M44 92 V102 M76 92 V102 M124 92 V102 M156 92 V102 M58 102 V114 M142 102 V114 M36 114 V126
        M164 114 V126' stroke='#a98a63' stroke-opacity='.75' stroke-width='1.4'/>
      <path d='M18 82 V74 H30 V82 H42 V74 H54 V82 H146 V74 H158 V82 H170 V74 H182 V82 Z' fill='#c7ab86'/>
      <path d='M78 140 V116 Q78 96 100 96 Q122 96 122 116 V140 Z' fill='#7d5f3f'/>
      <path d='M83 140 V117 Q83 101 100 101 Q117 101 117 117 V140 Z' fill='#f9e3b4'/>
      <path d='M83 140 Q96 128 100 118 Q104 128 117 140 Z' fill='#e3bf8a'/>)");
  gate.Walls(100, 46, 54, 80, 5);
  gate.Roof(100, 66, 54, 24, 38);
  gate.Flag(30, 42, "#d8402f");
  gate.Flag(164, 42, "#dd9f35");
  return gate.Take();
}

/// The palaces of the nineteen official ranks: each a little grander than the one before it, with a further
/// storey from time to time.
std::string RankPalace(int rank) {
  constexpr const Glaze* glazes[]{&slate, &jade, &teal, &azure, &violet, &rose, &gold};
  // Ranks 1 to 6 have one storey, 7 to 13 two, and from 14 on three. The value of first is then 0,
  // 7 or 14, from which growth within the group is measured.
  const int storeys = 1 + (rank >= 7) + (rank >= 14), first = 7 * (storeys - 1);
  // Starts over when a storey is added: rank 7 gives 0, rank 12 gives 5/6 and rank 13 gives 1.
  const float grandeur = static_cast<float>(rank - first) / 6;  // within its storeys
  // A glaze serves three ranks: 1 to 3 take slate, 12 takes azure by 11 / 3 = 3, and 19 takes
  // gold. The clamp keeps the index inside the table for numbers beyond the ranks.
  Building palace(*glazes[std::clamp((rank - 1) / 3, 0, 6)]);
  if (storeys < 3) {
    const bool blooms = rank % 2 == 0;
    palace.Tree(20, 139, blooms ? "#e79aab" : "#6f9a58", blooms ? "#f8cdd4" : "#94bf68");
    if (rank > 2) palace.Tree(182, 139, "#6f9a58", "#94bf68");
  }
  const float terrace = 8 + static_cast<float>(rank) * 0.8F;
  // For rank 12 the terrace is 17.6 high, so the ground lies at 138 - 17.6 = 120.4, and the half
  // width is 64 + 24 * 5/6 = 84.
  float halfWidth = (storeys == 1 ? 50.0F : 64.0F) + 24 * grandeur, ground = 138 - terrace;
  palace.Terrace(100, halfWidth + 4, ground, terrace);
  const float wall = 40 - 6 * static_cast<float>(storeys), rise = 32 - 5 * static_cast<float>(storeys);
  for (int storey = 0; storey < storeys; ++storey) {
    const float top = ground - wall;
    palace.Walls(100, halfWidth * 0.78F, top, ground + 1, storey == 0 ? 5 + 2 * (storeys - 1) : 5);
    palace.Roof(100, halfWidth, top + 1, top - rise, halfWidth * (storey + 1 == storeys ? 0.42F : 0.6F));
    // Only 92 percent of the rise is climbed, so the next walls overlap this roof: for rank 12 the
    // ridge is at 70.4 and the new ground at 72.16. Those walls take 0.68 * 0.78 = 0.53 of the
    // present half width and so fit on a ridge of 0.6.
    ground = top - rise * 0.92F;
    halfWidth *= 0.68F;
  }
  if (rank >= 10) {
    palace.Flag(14, 92, "#d8402f");
    palace.Flag(170, 92, "#dd9f35");
  }
  return palace.Take();
}

}  // namespace

std::string DrawBuilding(std::string_view name) {
  constexpr std::string_view ofRanks = "/palace/";  // "palace/12.png"
  // The match includes the slash in front of the word. The rest is copied to a string because atoi
  // reads up to a null, which a view need not have. It stops at the first character that is no
  // digit, so 12.png gives 12, and text without a number gives 0.
  if (const std::size_t at = name.find(ofRanks); at != name.npos)
    return RankPalace(std::atoi(std::string(name.substr(at + ofRanks.size())).c_str()));
  struct Named {
    std::string_view word;
    std::string (*draw)();
  };
  // The first word found wins, so the order counts when a name holds two: mansion_gate is drawn as
  // the mansion.
  constexpr Named buildings[] = {
      {"treasure", TreasureTower}, {"consort", FlowerHall}, {"marriage", LoversPavilion},
      {"story", Theatre},          {"mansion", Mansion},    {"market", Market},
      {"gate", CityGate}};
  for (const Named& building : buildings)
    if (name.find(building.word) != name.npos) return building.draw();
  return GreatHall();
}
