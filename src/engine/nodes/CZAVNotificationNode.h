#pragma once

#include "engine/base/Seconds.h"
#include "engine/nodes/CZAVNode.h"
#include "engine/nodes/RichText.h"

class CZAVFormatLabel;

/// The toast: a short text on a dark lacquer plate, as large as the text.
class CZAVNotificationNode : public CZAVNode {
 public:
  CZAVNotificationNode();

  void SetNotification(std::string_view text);
  void SetNotification(const RichText& text);
  void RunFadeOutAction(Seconds time);
  /// Fully visible again.
  void StopFadeAction();

  void Draw(Canvas& canvas, const Affine& toStage, Colour tint) override;

 private:
  std::shared_ptr<CZAVFormatLabel> label;
};
