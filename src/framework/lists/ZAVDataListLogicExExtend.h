#pragma once

#include "framework/lists/ZAVDataListLogicExtend.h"

/// A data list with tip nodes just beyond its ends, which come into view when the player pulls it there: they
/// say that more is on its way or that there is nothing more. Letting go there asks for the next part.
class ZAVDataListLogicExExtend : public ZAVDataListLogicExtend {
 public:
  virtual void TipNodeTopShowWait();
  virtual void TipNodeBottomShowWait();
  virtual void TipNodeBottomShowNoData();
  virtual void TouchEndAfterTipNodeTopShow() {}
  virtual void TouchEndAfterTipNodeBottomShow() { AskForNextPage(); }

  CZAVNode* GetTipNodeTop() const { return top.get(); }
  CZAVNode* GetTipNodeBottom() const { return bottom.get(); }

  void OnViewPlaced() override;

 protected:
  void OnPageSized() override;

 private:
  NodePtr top, bottom;
};
