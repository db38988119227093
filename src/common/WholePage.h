#pragma once

#include "common/ScreenStack.h"

/// A whole page over the main scene that borrows the shared bars: `BottomBarHere bar{*this};`. It takes them
/// when it is set up and again whenever it comes back to the front; they go home with it. The layout leaves
/// the room for them with bars="bottom", or "both" with the bar along the upper edge.
class BottomBarHere {
 public:
  explicit BottomBarHere(ZAVUILogicExtend& screen, bool withTop = false) : screen(screen), withTop(withTop) {
    screen.AtSetUp([this] { Take(); });
    screen.OnEvent("msg_dlg_enactive", [this](std::string_view front) {
      if (front == this->screen.GetLogicName()) Take();
    });
  }

  void Take() {
    YRUtils::AttachBottom(&screen);
    if (withTop) YRUtils::AttachTop(&screen);
  }

 private:
  ZAVUILogicExtend& screen;
  const bool withTop;
};
