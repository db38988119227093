#pragma once

class ZAVLogicExtend;

/// What the other kitchen screens call on the kitchen, "YRKitchenMainLogic".
struct KitchenScreen {
  virtual ~KitchenScreen() = default;
  virtual bool GetIsCooking() const = 0;
  virtual void SetSpriteByCookState(bool cooking) = 0;
  virtual void UpdateCurrentCookingInfo() = 0;
  /// The screen that shows the cooking, while it is open.
  virtual void SetUpLogic(ZAVLogicExtend* cooking, bool active) = 0;
};
