#pragma once

#include <memory>
#include <unordered_map>
#include <vector>

#include "framework/LogicManager.h"

/// Over which screen each live one was opened. It closes with that one, unless it has come to stand alone.
class OpenedOver {
 public:
  void Add(const ZAVLogicExtend& screen, const ZAVLogicExtend& parent) { parents[&screen] = &parent; }
  void StandAlone(const ZAVLogicExtend& screen) { parents.erase(&screen); }

  std::vector<std::shared_ptr<ZAVLogicExtend>> Above(const ZAVLogicExtend& parent) const {
    std::vector<std::shared_ptr<ZAVLogicExtend>> above;
    for (const auto& logic : The<LiveLogics>().All())
      if (const auto own = parents.find(logic.get()); own != parents.end() && own->second == &parent)
        above.push_back(logic);
    return above;
  }
  void Forget(const ZAVLogicExtend& gone) {
    std::erase_if(parents, [&](const auto& pair) { return pair.first == &gone || pair.second == &gone; });
  }

 private:
  std::unordered_map<const ZAVLogicExtend*, const ZAVLogicExtend*> parents;
};
