/*
 * Draws a drifting effect from the moment alone, with no stored particles: the place, turn, size
 * and glow of each piece are worked out from its number. CreateFromPlistRelativePath picks a row
 * of drifts by the path, gives its duration to the animation and plays it. A path that fits no row
 * leaves drift null, and TimedAnimation draws instead.
 */
#include "engine/nodes/CZAVParticleNode.h"

#include <cmath>
#include <numbers>

#include "engine/base/Game.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/Pictures.h"

/// Small things that drift away from where the effect stands.
struct Drift {
  std::string_view path;  // of the effects that it stands in for
  std::string_view picture;
  int pieces;
  double seconds;
  float width;  // of the line from which they set out
  Point way;
  float scale = 1;
};

namespace {

// The first row found in the path wins, so "flower/effects" must stand before "flower", which fits
// the same paths.
constexpr Drift drifts[]{{"flower/effects", "theme/petal", 80, 9, 680, {80, -980}, 1.5F},
                         {"flower", "theme/petal", 18, 14, 680, {60, -980}},
                         {"partile/xin", "theme/heart", 4, 3, 60, {0, 90}}};

const Drift* DriftOf(std::string_view path) {
  for (const Drift& drift : drifts)
    if (path.find(drift.path) != path.npos) return &drift;
  return nullptr;
}

}  // namespace

CZAVParticleNode::CZAVParticleNode(double seconds) : TimedAnimation(seconds, {240, 240}) {
  SetAnchorPoint({0.5F, 0.5F});
}

std::shared_ptr<CZAVParticleNode> CZAVParticleNode::CreateFromPlistRelativePath(std::string_view path) {
  const Drift* drift = DriftOf(path);
  auto particles =
      drift ? std::make_shared<CZAVParticleNode>(drift->seconds) : std::make_shared<CZAVParticleNode>();
  particles->drift = drift;
  particles->SetPath(path);
  particles->Play();
  return particles;
}

void CZAVParticleNode::DrawMoment(Canvas& canvas, const Affine& toStage, Colour tint, float moment) {
  if (!drift) return TimedAnimation::DrawMoment(canvas, toStage, tint, moment);
  constexpr float circle = 2 * std::numbers::pi_v<float>, sway = 12;
  const Picture& picture = The<Pictures>().Find(drift->picture);
  const Size size = picture.size;
  for (int i = 0; i < drift->pieces; ++i) {
    // Each has its own place and its own moment to set out.
    const float number = static_cast<float>(i);
    // Steps of 0.618 spread the ages over the whole run: at moment 0.5 piece 1 has age 0.118 and
    // piece 2 has 0.736.
    const float age = std::fmod(moment + number * 0.618F, 1.0F);
    const float across = std::fmod(number * 0.755F, 1.0F) - 0.5F;
    const float turn = std::sin(circle * (age * 2 + across));
    const float scale = drift->scale * (0.7F + 0.3F * std::fmod(number * 0.7F, 1.0F));
    const Affine place{scale * std::cos(turn),
                       scale * std::sin(turn),
                       -scale * std::sin(turn),
                       scale * std::cos(turn),
                       GetContentSize().width / 2 + across * drift->width + drift->way.x * age + sway * turn,
                       GetContentSize().height / 2 + drift->way.y * age};
    // A piece fades in over the first quarter of its age and out over the last: age 0.1 gives 0.4.
    // An effect that plays once also fades as a whole, since some pieces are still under way when
    // it ends.
    const float glow = std::min(1.0F, 4 * std::min(age, 1 - age)) * (Repeats() ? 1 : 1 - moment);
    const Colour faded{255, 255, 255, static_cast<std::uint8_t>(255 * glow)};
    canvas.DrawPicture(picture, place.Then(toStage),
                       {-size.width / 2, -size.height / 2, size.width, size.height}, faded * tint);
  }
}
