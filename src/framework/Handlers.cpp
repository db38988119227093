/*
 * Keeps a screen's handlers in a sorted map under kind and name, and looks them up through string
 * views, so a search copies no text.
 */
#include "framework/Handlers.h"

void HandlerTable::Set(MessageKind kind, std::string_view name, Handler handler) {
  table.insert_or_assign(Key(kind, name), std::make_shared<Handler>(std::move(handler)));
}

HandlerTable::HandlerPtr HandlerTable::Find(MessageKind kind, std::string_view name) const {
  const auto found = table.find(View(kind, name));
  return found == table.end() ? nullptr : found->second;
}

HandlerTable::HandlerPtr HandlerTable::FindByStart(MessageKind kind, std::string_view name) const {
  HandlerPtr handler = Find(kind, name);
  // With "btn_buy_3", "btn_buy_" is tried, then "btn_"; "btn_buy" is skipped for want of the
  // underscore.
  while (!handler && !name.empty()) {
    name.remove_suffix(1);
    if (name.ends_with('_')) handler = Find(kind, name);
  }
  return handler;
}

std::vector<std::string> HandlerTable::Names(MessageKind kind) const {
  std::vector<std::string> names;
  for (const auto& [key, handler] : table)
    if (key.first == kind) names.push_back(key.second);
  return names;
}
