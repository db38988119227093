#pragma once

#include <string_view>

class ZAVLogicExtend;

/// The message box as other screens call it.
struct CommonTips {
  virtual ~CommonTips() = default;
  /// Shows the text and remembers who asked, under which key.
  virtual void UpdateView(ZAVLogicExtend* opener, std::string_view text, std::string_view unused,
                          std::string_view key) = 0;
};

/// Whoever opens a message box and wants to know that it was confirmed.
struct CommonTipsOpener {
  virtual ~CommonTipsOpener() = default;
  /// True keeps the box open.
  virtual bool OnCommonTipsLoigcClosed(std::string_view key) = 0;
};

/// Opens the box over its parent. The opener hears the key when the player has confirmed.
void ShowMessageBox(ZAVLogicExtend* parent, ZAVLogicExtend* opener, std::string_view text,
                    std::string_view key);
