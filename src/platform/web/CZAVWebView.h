#pragma once

#include <string>

#include "engine/nodes/CZAVBtn.h"

/// A web page inside a screen. This build brings no browser of its own: the node offers the page, and a tap
/// opens it in the player's.
class CZAVWebView : public CZAVBtn {
 public:
  CZAVWebView();

  void CreateIfNotCreatedAndJumpToUrl(std::string_view address);
  const std::string& GetAddress() const { return address; }

  void OnTouchUp(const Touch& touch, bool inside) override;

 private:
  std::string address;
};
