#pragma once

#include "engine/base/Seconds.h"
#include "engine/graphics/Canvas.h"
#include "engine/nodes/CZAVNode.h"

/// How much of something is there, from 0 to 100 per cent: a bar that fills from the left, or a ring that
/// turns while the player waits.
class CZAVProgressBar : public CZAVNode {
 public:
  enum class Look : std::uint8_t { Bar, Ring };
  explicit CZAVProgressBar(Look look = Look::Bar);

  float GetPercent() const { return percent; }
  /// At once.
  void ChangeTo(float newPercent);
  void MoveTo(float newPercent, Seconds time = 0.3);
  /// Over and over, until `Stop` or a new value.
  void RepeatMoveFromEmptyToFull(Seconds time);
  void Stop();

  /// Instead of the theme's.
  void SetBackSprite(std::string_view path);
  void SetFillSprite(std::string_view path);

  void Draw(Canvas& canvas, const Affine& toStage, Colour tint) override;

 private:
  const Picture *back = nullptr, *fill = nullptr;
  float percent = 0;
  Look look;

  void Show(float newPercent);
  void DrawBar(Canvas& canvas, const Affine& toStage, Colour tint);
  void DrawRing(Canvas& canvas, const Affine& toStage, Colour tint);
};
