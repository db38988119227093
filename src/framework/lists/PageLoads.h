#pragma once

#include <memory>
#include <set>
#include <string_view>

#include "framework/lists/PageDataContainer.h"

/// How lists and side-scrolling pages come by their rows. A page that was asked for is missing until its rows
/// have come, or the list begins anew: whatever becomes of the question, it is asked again.
class PageLoads {
 public:
  virtual ~PageLoads() = default;

  /// Whoever loads a page fills the page store and reports, at once or when the server has answered.
  virtual void LoadOnePageData(int page) { OnNotifyOnePageDataLoaded(page, false); }
  void OnNotifyOnePageDataLoaded(int page, bool hasData) {
    const bool wasAsked = missing.erase(page) > 0;
    TakePage(page, hasData, wasAsked);
  }
  /// The cell for a row; nothing when none can be made, and no row is shown for it.
  virtual std::shared_ptr<CZAVDataGrid> CreateDataGrid(const ModelPtr& model) = 0;

  bool IsAwaiting() const { return !missing.empty(); }

  PageDataContainer& GetPageDataContainer() { return pages; }
  const PageDataContainer& GetPageDataContainer() const { return pages; }

 protected:
  /// Shows a page that has arrived, or that there is none.
  virtual void TakePage(int page, bool hasData, bool wasAsked) = 0;

  void AskForPage(int page) {
    missing.insert(page);
    LoadOnePageData(page);
  }
  void AskForMissing() {
    const std::set<int> asked = missing;
    for (const int page : asked)
      if (missing.contains(page)) LoadOnePageData(page);
  }

  std::set<int> missing;

 private:
  PageDataContainer pages;
};
