#pragma once

#include "engine/nodes/CZAVCheckBox.h"
#include "framework/ZAVUILogicExtend.h"

/// The check box that skips the talk, one choice for the whole device. Players of some level may use it.
class SkipOption {
 public:
  explicit SkipOption(ZAVUILogicExtend& screen);

  bool IsOn() const { return isOn; }

 private:
  ZAVUILogicExtend& screen;
  Child<CZAVCheckBox> box;
  bool isOn = false;

  void CheckSkipPlotHandler();
  void ToggleSkipPlotBtnHandler(bool on);
};
