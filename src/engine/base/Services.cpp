/*
 * Numbers each type's slot on first request and destroys the kept objects in the reverse of the
 * order in which they were finished.
 */
#include "engine/base/Services.h"

#include <atomic>
#include <utility>

std::size_t Services::NextId() {
  static std::atomic<std::size_t> next{0};
  return next++;
}

void Services::Clear() {
  while (!order.empty()) {
    const std::size_t id = order.back();
    order.pop_back();
    slots[id].reset();
  }
}

void Services::Keep(std::size_t id, Slot made) {
  while (slots.size() <= id) slots.emplace_back(nullptr, [](void*) {});
  slots[id] = std::move(made);
  order.push_back(id);
}
