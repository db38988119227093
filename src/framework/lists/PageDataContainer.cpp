/*
 * Swaps in a page's new rows while known rows keep their old model objects, matched by key, so
 * whatever hangs on a model survives a reload.
 */
#include "framework/lists/PageDataContainer.h"

#include <unordered_map>

bool PageDataContainer::ReplacePage(int page, Page models) {
  const auto keep = [](ModelPtr& model, const ModelPtr& old) {
    old->table = std::move(model->table);
    model = old;
  };
  // Most rows stand where they stood; only the others are looked up.
  const Page& before = GetPageDataAtPageIndex(page);
  // Points into `models`, which must not change size until the end. For a repeated key only the
  // first row is entered.
  std::unordered_map<RowKey, ModelPtr*> others;
  Page left;
  for (std::size_t i = 0; i < std::max(models.size(), before.size()); ++i) {
    const bool isKnown = i < models.size() && models[i]->key != RowKey();
    if (isKnown && i < before.size() && models[i]->key == before[i]->key) {
      keep(models[i], before[i]);
      continue;
    }
    // From A B C to A C D: A matches in place, C and D wait here, B and C are left; C then gets
    // its old model back.
    if (isKnown) others.emplace(models[i]->key, &models[i]);
    if (i < before.size()) left.push_back(before[i]);
  }
  const auto hasMoved = [&](const ModelPtr& row) {
    const auto place = others.find(row->key);
    if (place == others.end()) return false;
    keep(*place->second, row);
    others.erase(place);
    return true;
  };
  std::ranges::for_each(left, hasMoved);
  // A row stands once: it leaves the page on which it was.
  for (auto& [number, rows] : pages)
    if (number != page && !others.empty()) std::erase_if(rows, hasMoved);
  // Compares pointers, not tables.
  if (models == before) return false;
  pages[page] = std::move(models);
  return true;
}
