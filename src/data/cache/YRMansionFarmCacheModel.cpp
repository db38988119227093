/*
 * Holds the plots, secret records and messages of the farm on show. A change to a few plots takes
 * two steps: `SetMansionOneFarmTable` stores them, then `SetMansionRefreshFarmTable` puts them
 * into the full table. Searches by id run backwards, so of two entries with one id the later
 * counts.
 */
#include "data/cache/YRMansionFarmCacheModel.h"

#include <algorithm>
#include <ranges>

YRMansionFarmCacheModel& YRCacheManager::GetMansionFarmCacheModel() {
  return Model<YRMansionFarmCacheModel>();
}

namespace {

std::vector<FarmPlotPtr> MakeFarmPlots(const std::vector<FarmPlot>& records) {
  std::vector<FarmPlotPtr> plots;
  for (const FarmPlot& record : records) plots.push_back(std::make_shared<FarmPlot>(record));
  return plots;
}

}  // namespace

void YRMansionFarmCacheModel::SetMansionFarmTable(const std::vector<FarmPlot>& plots) {
  farmTable = MakeFarmPlots(plots);
  // Stable, so plots with the same number keep the order in which they came.
  std::ranges::stable_sort(farmTable, {}, [](const FarmPlotPtr& plot) { return plot->farmId; });
}

FarmPlotPtr YRMansionFarmCacheModel::GetMansionFarmTableByID(int farmId) const {
  for (const FarmPlotPtr& plot : farmTable | std::views::reverse)
    if (plot->farmId == farmId) return plot;
  return nullptr;
}

void YRMansionFarmCacheModel::SetMansionOneFarmTable(const std::vector<FarmPlot>& changed) {
  farmOneTable = MakeFarmPlots(changed);
}

void YRMansionFarmCacheModel::SetMansionRefreshFarmTable() {
  for (const FarmPlotPtr& changed : farmOneTable) {
    const auto known = std::ranges::find(farmTable, changed->farmId, &FarmPlot::farmId);
    // Swaps the pointer, not the contents: whoever still holds the old plot keeps seeing its old
    // values.
    if (known != farmTable.end()) *known = changed;
  }
}

const FarmSecretState* YRMansionFarmCacheModel::GetMansionFarmMiluTableByID(int miluId) const {
  for (const FarmSecretState& state : miluTable | std::views::reverse)
    if (state.miluId == miluId) return &state;
  return nullptr;
}

void YRMansionFarmCacheModel::SetMansionFarmMessageTable(std::vector<FarmMessage> messages) {
  messageTable = std::move(messages);
  // Messages of the same second stay in the order received.
  std::ranges::stable_sort(messageTable, {}, &FarmMessage::time);
}
