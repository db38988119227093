#include "framework/lists/PageDataContainer.h"

#include <unordered_map>

bool PageDataContainer::ReplacePage(int page, Page models) {
  const Page& before = GetPageDataAtPageIndex(page);
  const auto isKnown = [](const ModelPtr& model) {
    return !std::holds_alternative<std::monostate>(model->key);
  };
  const auto keep = [](ModelPtr& model, const ModelPtr& old) {
    old->table = std::move(model->table);
    model = old;
  };
  // Most rows stand where they stood; only the others are looked up.
  std::vector<std::size_t> others;
  for (std::size_t i = 0; i < models.size(); ++i)
    if (i < before.size() && isKnown(models[i]) && models[i]->key == before[i]->key)
      keep(models[i], before[i]);
    else
      others.push_back(i);
  if (!others.empty()) {
    std::unordered_multimap<RowKey, ModelPtr> moved;
    for (std::size_t i = 0; i < before.size(); ++i)
      if (isKnown(before[i]) && (i >= models.size() || models[i] != before[i]))
        moved.emplace(before[i]->key, before[i]);
    for (const std::size_t i : others)
      if (const auto old = moved.find(models[i]->key); old != moved.end()) {
        keep(models[i], old->second);
        moved.erase(old);
      }
  }
  if (models == before) return false;
  pages[page] = std::move(models);
  return true;
}
