#pragma once

/// What the form and the tip ask the page of phone credit, `YRDefine::Logic::YRReturnPhoneFeeActivityLogic`.
struct PhoneFeePage {
  virtual ~PhoneFeePage() = default;
  virtual int GetCurrPloyItemId() const = 0;
  virtual int GetPhoneFeeNumHandler() const = 0;
  virtual bool GetIsSingleExchangeTypeHandler() const = 0;
  virtual void ResetLogicRespondTouchHandler() = 0;
  virtual void RefreshViewCallback() = 0;
};
