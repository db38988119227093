#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "engine/base/Seconds.h"

class CZAVNode;
using NodePtr = std::shared_ptr<CZAVNode>;
struct GuideStepRow;

/// Says something to the player until the box is tapped, "YRDialogLogic".
struct GuideDialog {
  virtual ~GuideDialog() = default;
  virtual void ShowDialogInfo(const GuideStepRow& step) = 0;
  virtual void EndShowDialog() = 0;
};

/// An arrow beside something, and light on it, "YRInstructionLogic". The direction is that of the arrow: "l",
/// "r", "u" or "d"; it stands on the other side, so that it covers nothing.
struct GuidePointer {
  virtual ~GuidePointer() = default;
  /// The light has the shape of the node, or of others.
  virtual void ShowInstructionTips(CZAVNode& node, std::string_view direction,
                                   const std::vector<NodePtr>& lit = {}) = 0;
  /// The light is a rectangle: for cells and tabs.
  virtual void ShowInstructionTipsOfList(CZAVNode& node, std::string_view direction) = 0;
  /// The arrow alone.
  virtual void ShowInstructionTipsWithOutMask(CZAVNode& node, std::string_view direction) = 0;
  virtual void EndShowTips() = 0;
  /// Whether what it points at has gone from the stage, such as the cell of a row that has got a new one.
  virtual bool HasLostTarget() const = 0;
  /// Steps back while something else lies over what it points at.
  virtual void Withdraw(bool withdraws) = 0;
};

/// Lies over all screens while the guide runs, `YRDefine::Logic::new_user_guide`.
struct GuideOverlay {
  virtual ~GuideOverlay() = default;
  virtual GuideDialog* GetDialogLogic() const = 0;
  virtual GuidePointer* GetInstructionLogic() const = 0;

  /// Forgets what the step before has left: its tries, its timers, the way out.
  virtual void BeginStep() = 0;
  /// After that time the player may leave the guide.
  virtual void OfferWayOutAfter(Seconds delay) = 0;
  /// The step looks for its target again in a moment. After some tries the guide gives up.
  virtual void TryAgain() = 0;

  // A picture over the whole stage, which a tap takes away.
  virtual void ShowImage(const GuideStepRow& step) = 0;
  virtual void FadeOutImage() = 0;
  virtual void FinishImageShowGuide() = 0;
};
