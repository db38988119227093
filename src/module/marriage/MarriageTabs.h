#pragma once

#include <cstdint>
#include <string_view>

/// What stands around the tab on show, as that tab wants it. Texts are keys; "" hides a button.
struct MarriageControls {
  std::string_view title;        // of the tab itself, "" leaves the layout's
  std::string_view left, right;  // the buttons below
  bool hasPages = false;
  int page = 0, pages = 0;     // from 1; both 0 while there is none
  std::int64_t restUntil = 0;  // no fight before that, in server seconds
  bool canSearch = false;
  bool isEmpty = false;  // the server knows of nobody
};

/// What the marriage screen asks and tells its tabs.
struct MarriagePages {
  virtual ~MarriagePages() = default;
  virtual MarriageControls GetControls() const = 0;
  virtual void TurnTo(int /*page*/) {}
  /// No name: what a search has left out comes back.
  virtual void Search(std::string_view /*name*/) {}
  virtual void OnLeft() {}
  virtual void OnRight() {}
  /// Back from one of its entries to the whole list.
  virtual void ShowAll() {}
};

/// What a tab calls when its answer has changed.
struct MarriageScreen {
  virtual ~MarriageScreen() = default;
  virtual void UpdateControls() = 0;
};
