#pragma once

#include <functional>

#include "util/Screen.h"

/// The emoticons below the row to write in, on three pages: those used last, the small ones, the large ones.
class EmoticonPanel {
 public:
  /// The lists above it are told when their room has changed.
  EmoticonPanel(ZAVUILogicExtend& chat, std::function<void()> whenResized);

  void Close();

 private:
  ZAVUILogicExtend& chat;
  std::function<void()> whenResized;
  Child<CZAVNode> panel{chat, "node_bottom"};

  void OnExpressionClicked();
  void OpenPage(int page);
};
