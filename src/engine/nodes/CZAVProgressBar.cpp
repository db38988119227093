/*
 * Keeps one percentage and draws it as a bar or as a turned ring. A new value goes through Show,
 * which clamps it and redraws, whether it comes at once or from a tween. Both kinds of movement
 * share one tag, so starting either, or calling ChangeTo, first ends the one under way.
 */
#include "engine/nodes/CZAVProgressBar.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/actions/Actions.h"
#include "engine/base/Game.h"
#include "engine/graphics/Pictures.h"
#include "engine/graphics/Theme.h"

namespace {
constexpr int barMovementTag = -20;
}

CZAVProgressBar::CZAVProgressBar(Look look) : look(look) {
  SetContentSize(look == Look::Ring ? Size{72, 72} : Size{240, 26});
}

void CZAVProgressBar::Show(float newPercent) {
  // A value that could not be worked out shows as nothing.
  newPercent = std::isfinite(newPercent) ? std::clamp(newPercent, 0.0F, 100.0F) : 0;
  if (newPercent == percent) return;
  percent = newPercent;
  Redraw();
}

void CZAVProgressBar::Stop() { StopActionByTag(barMovementTag); }

void CZAVProgressBar::ChangeTo(float newPercent) {
  Stop();
  Show(newPercent);
}

void CZAVProgressBar::MoveTo(float newPercent, Seconds time) {
  if (time <= 0) return ChangeTo(newPercent);
  Stop();
  RunAction(Tween(time, [this, newPercent](CZAVNode&) {
    // percent is read when the tween asks for this inner function, so the movement sets out from
    // what the bar shows then: from 20 to 60, half way gives 40.
    return [this, newPercent, from = percent](float part) { Show(std::lerp(from, newPercent, part)); };
  })).WithTag(barMovementTag);
}

void CZAVProgressBar::RepeatMoveFromEmptyToFull(Seconds time) {
  Stop();
  RunAction(RepeatForever(Tween(time, [this](CZAVNode&) {
    return [this](float part) { Show(100 * part); };
  }))).WithTag(barMovementTag);
}

void CZAVProgressBar::SetBackSprite(std::string_view path) {
  back = &The<Pictures>().Find(path);
  Redraw();
}

void CZAVProgressBar::SetFillSprite(std::string_view path) {
  fill = &The<Pictures>().Find(path);
  Redraw();
}

void CZAVProgressBar::Draw(Canvas& canvas, const Affine& toStage, Colour tint) {
  if (look == Look::Ring)
    DrawRing(canvas, toStage, tint);
  else
    DrawBar(canvas, toStage, tint);
}

void CZAVProgressBar::DrawRing(Canvas& canvas, const Affine& toStage, Colour tint) {
  const Picture& ring = fill ? *fill : The<Pictures>().Find("theme/spinner");
  const Size size = GetContentSize();
  // 100 per cent is one whole turn, so 25 gives a quarter. An endless run from 0 to 100 therefore
  // turns without a jump.
  const float angle = percent / 50 * std::numbers::pi_v<float>;
  const float sine = std::sin(angle), cosine = std::cos(angle);
  const Affine turned{cosine, -sine, sine, cosine, size.width / 2, size.height / 2};
  canvas.DrawPicture(ring, turned.Then(toStage), {-size.width / 2, -size.height / 2, size.width, size.height},
                     tint);
}

void CZAVProgressBar::DrawBar(Canvas& canvas, const Affine& toStage, Colour tint) {
  const Size size = GetContentSize();
  const Rect whole{0, 0, size.width, size.height};
  if (back)
    canvas.DrawPicture(*back, toStage, whole, tint);
  else
    canvas.DrawNineSlice(The<Pictures>().Find("theme/bar_back"), toStage, whole, Theme::margins, tint);

  const Rect full{0, 0, size.width * percent / 100, size.height};
  if (full.width <= 0) return;
  if (fill) {
    // The picture is cut in the same share as the bar, so it is uncovered and not squeezed: at 25
    // per cent a picture 400 wide gives 100, drawn over 60 of 240.
    const Rect part{0, 0, fill->size.width * percent / 100, fill->size.height};
    canvas.DrawPart(*fill, part, toStage, full, tint);
  } else {
    // The rounded ends need some length; of less than that only the beginning shows.
    const Rect shape{0, 0, std::max(full.width, size.height), size.height};
    // At 5 per cent a bar of 240 by 26 is 12 long: the shape is drawn 26 long and clipped to 12.
    if (shape.width > full.width) canvas.PushClip(toStage, full);
    canvas.DrawNineSlice(The<Pictures>().Find("theme/bar_fill"), toStage, shape, Theme::margins, tint);
    if (shape.width > full.width) canvas.PopClip();
  }
}
