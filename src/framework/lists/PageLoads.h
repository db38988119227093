#pragma once

#include <memory>
#include <set>
#include <string_view>
#include <utility>

#include "framework/lists/PageDataContainer.h"

/// How lists and side-scrolling pages come by their rows. A page is asked for with `LoadOnePageData`; whoever
/// loads it fills the page store and reports with `OnNotifyOnePageDataLoaded`, exactly once, or with
/// `OnPageRefused`. An answer that a hidden tab may have passed over is asked for again when the tab opens.
class PageLoads {
 public:
  virtual ~PageLoads() = default;

  virtual void LoadOnePageData(int page) { OnNotifyOnePageDataLoaded(page, false); }
  /// Ends every page load.
  void OnNotifyOnePageDataLoaded(int page, bool hasData) {
    const bool wasAsked = awaited.erase(page) > 0;
    TakePage(page, hasData, wasAsked);
  }
  /// The server has refused: nobody knows what the page holds. What stands there stays, and when the player
  /// comes back to it, it is asked for again.
  void OnPageRefused() {
    if (!awaited.empty()) refusedPages.insert(awaited.extract(awaited.begin()));
    TakeRefusal();
  }
  /// The answer has come after all.
  void AwaitRefused() { awaited.merge(std::exchange(refusedPages, {})); }
  /// The cell for a row; nothing when none can be made, and no row is shown for it.
  virtual std::shared_ptr<CZAVDataGrid> CreateDataGrid(const ModelPtr& model) = 0;

  bool IsAwaiting() const { return !awaited.empty(); }

  PageDataContainer& GetPageDataContainer() { return pages; }
  const PageDataContainer& GetPageDataContainer() const { return pages; }

 protected:
  /// Shows a page that has arrived, or that there is none.
  virtual void TakePage(int page, bool hasData, bool wasAsked) = 0;
  virtual void TakeRefusal() {}

  void Await(int page) { awaited.insert(page); }
  void AskForPage(int page) {
    Await(page);
    LoadOnePageData(page);
  }
  void AskAgain() {
    const std::set<int> unanswered = awaited;
    for (const int page : unanswered) AskForPage(page);
  }
  /// After a time-out no answer comes any more; the player can ask again.
  void ForgetAwaited() { awaited.clear(); }
  void ForgetPages() {
    pages.ClearPages();
    awaited.clear();
    refusedPages.clear();
  }
  const std::set<int>& Awaited() const { return awaited; }

 private:
  PageDataContainer pages;
  std::set<int> awaited;  // pages that were asked for and not yet reported
  std::set<int> refusedPages;
};
