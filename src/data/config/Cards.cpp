/*
 * Answers queries on the card and skill tables: cards by camp or type, combination skills by id,
 * and the level that follows a given one. FindCardRow chooses between the role and equipment
 * tables.
 */
#include "data/config/Cards.h"

#include <fmt/format.h>

#include "define/Values.h"
#include "engine/base/Log.h"
#include "platform/tables/TableReader.h"

template struct TableName<YRCardDefineJsonModel>;
template struct TableName<YRCardEquipmentJsonModel>;
template struct TableName<YRAssociationSkillJsonModel>;
template struct TableName<YRCardSkillConfigModel>;
template struct TableName<YRCardTuJianJsonModel>;

Selection<CardRow> YRCardDefineJsonModel::GetCanDropCardByGroupType(int group) const {
  // A base form has its own id as tid: cid 10 with tid 10 is taken, its reborn form 11 with tid 10
  // is not.
  return Select(*this, [group](const CardRow& card) { return card.group == group && card.tid == card.cid; });
}

Selection<CardRow> YRCardEquipmentJsonModel::GetEquipCardsByGroupType(int type) const {
  return Select(*this, [type](const CardRow& card) { return card.type == type; });
}

const CombSkillRow& YRAssociationSkillJsonModel::GetCombSkillById(int id) const {
  const CombSkillRow* skill = Find(id);
  if (!skill) WriteLog(fmt::format("[Error] comb skill : {} not found!", id));
  return skill ? *skill : Empty();
}

std::pair<bool, const CardSkillRow*> YRCardSkillConfigModel::CheckIsMaxLV(int id) const {
  const CardSkillRow* skill = Find(id);
  if (!skill) return {true, nullptr};
  // Levels of a skill are linked by ext, not by neighbouring ids. From level 3 this looks for
  // level 4 with the same ext; if there is none, the skill counts as being at its highest.
  for (const CardSkillRow& other : *this)
    if (other.ext == skill->ext && other.level == skill->level + 1) return {false, &other};
  return {true, nullptr};
}

const CardRow* YRUtils::FindCardRow(std::int64_t id, std::int64_t type) {
  // Every type other than role is looked up among the equipment.
  return type == YRDefine::cardType::role
             ? ModelManager::GetJsonModel(YRDefine::JSON::card_define).Find(id)
             : ModelManager::GetJsonModel(YRDefine::JSON::card_equipment_define).Find(id);
}
