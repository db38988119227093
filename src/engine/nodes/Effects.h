#pragma once

#include <initializer_list>
#include <string_view>
#include <vector>

#include "engine/base/Geometry.h"

class Canvas;

/// From its first moment to its last.
struct Span {
  float first = 0, last = 0;
  constexpr Span(float both) : first(both), last(both) {}
  constexpr Span(float first, float last) : first(first), last(last) {}
  float At(float part) const { return first + (last - first) * part; }
};

/// Copies of one picture that fly apart, grow and fade.
struct EffectPart {
  /// Of "image/effects": glow, ring, burst, trail, spark, beam, smoke, slash; or a path.
  std::string_view picture;
  int copies = 1;
  Span time{0, 1};        // when it is seen, as parts of the whole
  Span size = 100;        // points
  Span way = 0;           // from the middle outwards; the copies spread evenly over a circle
  float rise = 0;         // points upwards at the end
  float turn = 0;         // degrees at the end
  Colour colour{};        // of a white picture
  bool adds = true;       // adds its light to what lies below
  bool scatters = false;  // the copies start one after the other and fly differently far
};

struct Effect {
  std::string_view name;  // part of the animation's path
  double seconds;
  std::vector<EffectPart> parts;
};

/// What animations look like whose files are not delivered. Each feature lists its own beside its screens:
///
///     const Effects battleEffects{
///         {"fight_hit", 0.6, {{.picture = "burst", .size = {60, 320}}, {.picture = "spark", .copies = 12,
///         .way = {20, 180}}}},
///     };
///
/// An animation that nobody lists is a shower of golden sparks.
class Effects {
 public:
  Effects(std::initializer_list<Effect> list);
  /// Of the longest name that the path contains.
  static const Effect* Find(std::string_view path);
  /// A moment of it, from 0 to 1, about the given centre.
  static void Draw(const Effect& effect, Canvas& canvas, const Affine& toStage, Point centre, Colour tint,
                   float moment);
};
