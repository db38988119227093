#pragma once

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
  void RemoveModelAtPageIndex(int page, std::size_t position) {
    const auto found = pages.find(page);
    if (found != pages.end() && position < found->second.size())
      found->second.erase(found->second.begin() + static_cast<std::ptrdiff_t>(position));
  }
  void RemovePageAtPageIndex(int page) { pages.erase(page); }
  void ClearPagesAfterPageIndex(int page) { pages.erase(pages.upper_bound(page), pages.end()); }
  void ClearPages() { pages.clear(); }
  const std::map<int, Page>& Pages() const { return pages; }

 private:
  std::map<int, Page> pages;
};
