#pragma once

#include <set>
#include <string>
#include <string_view>
#include <utility>

/// The gate that the new-user guide sets before all touches: while it is closed, a touch reaches only the
/// nodes that the guide has named.
class CSingleT_CZAVClickManager_ {
 public:
  /// 1 closes the gate, 0 opens it.
  void SetClickStrategyType(int type) { isClosed = type == 1; }
  void AddClickInfos(std::string_view logicName, std::string_view nodeName) {
    allowed.emplace(logicName, nodeName);
  }
  void ClearClickInfos() { allowed.clear(); }

  /// Asked for each touch.
  bool Allows(std::string_view logicName, std::string_view nodeName) const {
    return !isClosed || allowed.contains({std::string(logicName), std::string(nodeName)});
  }

 private:
  std::set<std::pair<std::string, std::string>> allowed;
  bool isClosed = false;
};
