#pragma once

#include <map>

/// What its pages call on the mall, "YRMallRootLogic". Bought so far is kept by item id.
struct MallPages {
  virtual ~MallPages() = default;
  virtual const std::map<int, int>& GetLimitInfo() const = 0;
  /// Only the page on show takes touches.
  virtual void EnableSelectSubLogic() = 0;
};
/// And what it calls on the page on show.
struct MallPage {
  virtual ~MallPage() = default;
  virtual void RefreshAllLimitItems() = 0;
  virtual void RefreshAllItems() = 0;
};
