#pragma once

#include <cstddef>
#include <vector>

#include "engine/nodes/CZAVBtn.h"
#include "framework/ZAVUILogicExtend.h"

/// A screen with tabs: its layout has a group `<tabs>` with a button and a page for each. All pages are built
/// when the screen opens; one loads what it shows when it is first opened.
class ZAVMultiplexLogicExtend : public ZAVUILogicExtend {
 public:
  virtual void OnPageChanged(int /*before*/, int /*after*/) {}
  /// When a page is shown for the first time.
  virtual void OnPageLoaded(int /*page*/) {}

  int GetCurPageIndex() const { return current; }
  /// Switches as a tap on the tab's button does; raises "msg_tab_change", also for the tab on show.
  void ChangePageByPageIndex(int page);
  /// Loads the page anew, its lists included, without opening it.
  void RefreshPageByPageIndex(int page);
  /// From 0; nothing when there is no such tab.
  CZAVBtn* GetTabBtnByIndex(int index) const;
  CZAVNode* GetPageByIndex(int index) const;
  int GetPagesCount() const { return static_cast<int>(tabs.size()); }

  void OnTabsMade(std::vector<Tab> newTabs, int firstPage) override;
  void OnFirstPageShown() override { TellPageShown(); }

 private:
  std::vector<Tab> tabs;
  int current = 0;

  std::vector<ZAVUILogicExtend*> ScreensOn(int page) const;
  void TellWhoTakesTouches(bool isShown);
  void ShowOnly(int page);
  void TellPageShown();
  const Tab* FindTab(int page) const;
};
