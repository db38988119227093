#pragma once

#include <cstddef>
#include <cstdint>
#include <memory>
#include <unordered_map>
#include <utility>

#include "engine/base/Game.h"

/// Open screens hold cards and items. What the server tells anew about one, after another login too, goes
/// into the object that is held, so that no screen acts on what was.
template <class Thing>
class SameObjects {
 public:
  /// The object for this id, with these values.
  std::shared_ptr<Thing> Update(std::int64_t id, Thing told) {
    ForgetTheGone();
    std::weak_ptr<Thing>& known = byId[id];
    if (auto held = known.lock()) {
      *held = std::move(told);
      return held;
    }
    auto fresh = std::make_shared<Thing>(std::move(told));
    known = fresh;
    return fresh;
  }

 private:
  std::unordered_map<std::int64_t, std::weak_ptr<Thing>> byId;
  std::size_t heldBefore = 0;

  void ForgetTheGone() {
    constexpr std::size_t few = 1000;
    if (byId.size() < 2 * heldBefore + few) return;
    std::erase_if(byId, [](const auto& entry) { return entry.second.expired(); });
    heldBefore = byId.size();
  }
};
