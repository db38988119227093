#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>

class ZAVLogicExtend;

/// Why a window asks the player something: for a screen that is open, and for as long as its function says
/// so.
class Reason {
 public:
  Reason() = default;
  Reason(ZAVLogicExtend& asker, std::function<bool()> stands, std::string_view overNotice = "");

  bool IsAskerOpen() const;
  bool Stands() const { return IsAskerOpen() && (!stands || stands()); }
  /// Closes the window, with a word if she has not closed the screen herself.
  void End(ZAVLogicExtend& window) const;

 private:
  std::weak_ptr<ZAVLogicExtend> asker;
  std::function<bool()> stands;
  std::string overNotice;  // its key
};
