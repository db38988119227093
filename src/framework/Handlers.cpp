#include "framework/Handlers.h"

void HandlerTable::Set(MessageKind kind, std::string_view name, Handler handler) {
  table.insert_or_assign(Key(kind, name), std::make_shared<Handler>(std::move(handler)));
}

HandlerTable::HandlerPtr HandlerTable::Find(MessageKind kind, std::string_view name) const {
  const auto found = table.find(View(kind, name));
  return found == table.end() ? nullptr : found->second;
}

HandlerTable::HandlerPtr HandlerTable::FindByStart(MessageKind kind, std::string_view name) const {
  // The registered start nearest below the name in order shares the most of it; shorter starts lie further
  // down, at the part that both have in common.
  auto next = table.upper_bound(View(kind, name));
  while (next != table.begin()) {
    --next;
    const auto& [key, handler] = *next;
    if (key.first != kind) return nullptr;
    if (name.starts_with(key.second)) return handler;
    std::size_t common = 0;
    while (common < name.size() && common < key.second.size() && name[common] == key.second[common]) ++common;
    next = table.upper_bound(View(kind, name.substr(0, common)));
  }
  return nullptr;
}

std::vector<std::string> HandlerTable::Names(MessageKind kind) const {
  std::vector<std::string> names;
  for (const auto& [key, handler] : table)
    if (key.first == kind) names.push_back(key.second);
  return names;
}
