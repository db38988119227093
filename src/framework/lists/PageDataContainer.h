#pragma once

#include <algorithm>
#include <cstddef>
#include <map>
#include <utility>
#include <vector>

#include "framework/lists/CZAVDataGrid.h"

/// The rows of a list by page, from 0. What stands here is what the list shows; a page without rows counts
/// as not loaded.
class PageDataContainer {
 public:
  using Page = std::vector<ModelPtr>;

  std::size_t GetPageDataModelsCountAtPageIndex(int page) const {
    return GetPageDataAtPageIndex(page).size();
  }
  const Page& GetPageDataAtPageIndex(int page) const {
    static const Page none;
    const auto found = pages.find(page);
    return found == pages.end() ? none : found->second;
  }
  void AddModelAtPageIndex(int page, ModelPtr model) { pages[page].push_back(std::move(model)); }
  /// A row that was on the page before keeps its model, known by its key. False when all is where it was.
  bool ReplacePage(int page, Page models);
  template <class IsGone>
  void RemoveRows(IsGone isGone) {
    for (auto& [number, rows] : pages) std::erase_if(rows, isGone);
  }
  void RemovePageAtPageIndex(int page) { pages.erase(page); }
  void ClearPagesAfterPageIndex(int page) { pages.erase(pages.upper_bound(page), pages.end()); }
  void ClearPages() { pages.clear(); }
  const std::map<int, Page>& Pages() const { return pages; }

 private:
  std::map<int, Page> pages;
};
