#pragma once

#include "engine/base/Seconds.h"
#include "engine/graphics/Canvas.h"
#include "engine/nodes/CZAVNode.h"

/// How much of something is there, from 0 to 100 per cent: a bar, or a turning ring for waiting.
class CZAVProgressBar : public CZAVNode {
 public:
  enum class Look : std::uint8_t { Bar, Ring };
  explicit CZAVProgressBar(Look look = Look::Bar);

  float GetPercent() const { return percent; }
  /// At once.
  void ChangeTo(float newPercent);
  void MoveTo(float newPercent, Seconds time = 0.3);
  /// Over and over until `Stop` or a new value.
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
  bool ownBack = false, ownFill = false;

  void Show(float newPercent);
};
