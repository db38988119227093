/*
 * Keeps one book of named effects and draws any moment of them from a few pictures. Objects of the
 * class only add their lists to the book while they are constructed; finding and drawing are
 * static. A caller finds an effect by an animation's path, then draws it with a moment from 0 to
 * 1. Nothing is remembered between moments, so the same moment gives the same image again.
 */
#include "engine/nodes/Effects.h"

#include <cmath>
#include <numbers>

#include "engine/base/Game.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/Pictures.h"

namespace {

// A static inside the function exists from the first call on, so lists in other source files can
// fill it in whatever order they are constructed.
std::vector<Effect>& EffectBook() {  // filled before the program starts
  static std::vector<Effect> book;
  return book;
}

const Picture& PictureOf(const EffectPart& part) {
  if (part.picture.find('/') != part.picture.npos) return The<Pictures>().Find(part.picture);
  std::string path = "MIRELOT_M_RES/image/effects/";
  path.append(part.picture).append(".png");
  return The<Pictures>().Find(path);
}

void DrawPart(const EffectPart& part, Canvas& canvas, const Affine& toStage, Point centre, Colour tint,
              float moment) {
  constexpr float circle = 2 * std::numbers::pi_v<float>;
  const float length = part.time.last - part.time.first;
  const Picture& picture = PictureOf(part);
  const float shape = picture.size.width > 0 ? picture.size.height / picture.size.width : 1;
  for (int i = 0; i < part.copies; ++i) {
    // The copies 0, 1, 2, 3 get 0, 0.618, 0.236, 0.854: scattered, yet the same in each frame.
    const float own = std::fmod(static_cast<float>(i) * 0.618F, 1.0F);  // evenly spread, whatever the number
    const float late = part.scatters ? own * 0.5F : 0;
    // Copy 1 of a scattering part has late = 0.309: it starts after 31% of the part's time and
    // runs faster, so that all copies end together.
    const float age = ((moment - part.time.first) / length - late) / (1 - late);
    if (age < 0 || age > 1) continue;
    // Fast at first, then slower: at age 0.5 a copy has done 0.75 of its way and growth.
    const float eased = 1 - (1 - age) * (1 - age);
    const float angle = circle * static_cast<float>(i) / static_cast<float>(part.copies);
    const float distance = part.way.At(eased) * (part.scatters ? 0.5F + own : 1);
    const float turned = -part.turn * age * std::numbers::pi_v<float> / 180 + (part.copies > 1 ? angle : 0);
    const float width = part.size.At(eased);
    const Affine place{std::cos(turned),
                       std::sin(turned),
                       -std::sin(turned),
                       std::cos(turned),
                       centre.x + distance * std::cos(angle),
                       centre.y + distance * std::sin(angle) + part.rise * eased};
    // Full light is reached after a sixth of the age and fades over the last half: 0.1 gives 0.6,
    // and 0.75 gives 0.5.
    const float glow = std::min(1.0F, std::min(age * 6, (1 - age) * 2));
    Colour shown = part.colour * tint;
    shown.a = static_cast<std::uint8_t>(static_cast<float>(shown.a) * glow);
    canvas.DrawPicture(picture, place.Then(toStage), {-width / 2, -width * shape / 2, width, width * shape},
                       shown);
  }
}

}  // namespace

Effects::Effects(std::initializer_list<Effect> list) {
  EffectBook().insert(EffectBook().end(), list.begin(), list.end());
}

// Null when no name matches; of names equally long the first listed wins. The pointer leads into
// the book's vector, so it holds only until another list is added.
const Effect* Effects::Find(std::string_view path) {
  const Effect* longest = nullptr;
  for (const Effect& effect : EffectBook())
    if (path.find(effect.name) != path.npos && (!longest || effect.name.size() > longest->name.size()))
      longest = &effect;
  return longest;
}

void Effects::Draw(const Effect& effect, Canvas& canvas, const Affine& toStage, Point centre, Colour tint,
                   float moment) {
  for (const EffectPart& part : effect.parts) {
    if (moment < part.time.first || moment > part.time.last) continue;
    canvas.SetBlend(part.adds ? Blend::Add : Blend::Alpha);
    DrawPart(part, canvas, toStage, centre, tint, moment);
  }
  canvas.SetBlend(Blend::Alpha);
}
