/*
 * Searches the character table, in which one nnid may have several rows that differ in level. Most
 * lookups walk the rows in table order and stop at the first match; the one for the highest level
 * has to see them all.
 */
#include "data/config/Characters.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRRoleClothJsonModel>;
template struct TableName<YRMonsterJsonModel>;
template struct TableName<YRNPCInfoJsonModel>;

Selection<NpcRow> YRNPCInfoJsonModel::GetAllNpcData() const {
  Selection<NpcRow> characters;
  for (const NpcRow& row : *this)
    if (characters.empty() || characters.back()->nnid != row.nnid) characters.push_back(&row);
  return characters;
}

// The base finds the last row of an id; here the first one counts, and each level has its own.

const std::string& YRNPCInfoJsonModel::GetNPCNameByNNid(int nnid) const { return FirstOf(nnid).sname; }

const NpcRow& YRNPCInfoJsonModel::FirstOf(int nnid) const {
  for (const NpcRow& row : *this)
    if (row.nnid == nnid) return row;
  return Empty();
}

int YRNPCInfoJsonModel::GetNpcNeedByIdAndLv(int nnid, int level) const {
  const NpcRow* row = GetNpcModel(nnid, level);
  // An unknown character or level needs 1, not 0.
  return row ? row->nneed : 1;
}

const NpcRow* YRNPCInfoJsonModel::GetNpcModel(int nnid, int level) const {
  for (const NpcRow& row : *this)
    if (row.nnid == nnid && row.nlv == level) return &row;
  return nullptr;
}

const NpcRow* YRNPCInfoJsonModel::GetMaxLvNpcById(int nnid) const {
  const NpcRow* highest = nullptr;
  for (const NpcRow& row : *this)
    if (row.nnid == nnid && (!highest || row.nlv > highest->nlv)) highest = &row;
  return highest;
}
