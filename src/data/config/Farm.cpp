/*
 * Instantiates the farm's table names and filters its rows by level and kind, in file order.
 */
#include "data/config/Farm.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRMansionFieldJsonModel>;
template struct TableName<YRMansionFieldVJsonModel>;
template struct TableName<YRMansionSecretJsonModel>;
template struct TableName<YRMansionSeedJsonModel>;

// If several rows share level and kind, the last one counts; without a match the caller gets the
// empty row, not null.
const FarmLandRow& YRMansionFieldVJsonModel::GetModelTypeByLevel(int level, int type) const {
  const auto rows = Select(*this, [=](const FarmLandRow& land) { return land.b == level && land.a == type; });
  return rows.empty() ? Empty() : *rows.back();
}

Selection<FarmLandRow> YRMansionFieldVJsonModel::GetModelNotTypeByLevel(int level, int type) const {
  return Select(*this, [=](const FarmLandRow& land) { return land.b == level && land.a != type; });
}

Selection<FarmSecretRow> YRMansionSecretJsonModel::GetListByType(int kind) const {
  return Select(*this, [kind](const FarmSecretRow& secret) { return secret.b == kind; });
}
