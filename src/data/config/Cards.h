#pragma once

#include <cstdint>
#include <string>
#include <utility>

#include "data/config/Selection.h"

/// One role card or equipment card. Both kinds have a table of their own with rows of this one form; the
/// columns that a kind lacks are empty.
struct CardRow {
  static constexpr bool mayLackColumns = true;

  int cid;
  int type;  // YRDefine::cardType
  int tid;   // the id that a card and its reborn forms share
  std::string cname, icon, desc;
  int quality;  // stars
  int maxlevel;
  std::int64_t iexp, gexp;  // from level L to the next: iexp + gexp x (L - 1)
  std::int64_t sexp, svc;   // experience and silver as strengthening material

  // Rebirth and advance.
  int maxturn;                  // above 0: it can be reborn
  int tprops, tcards;           // the material and the duplicates that this needs
  std::string lvshow;           // the mark of its rebirths
  std::string replacePropList;  // items that may stand in for it, joined by ","

  // Role cards.
  int group;   // camp
  int adType;  // the mark of its kind
  int turnid;  // what it becomes by rebirth, 0 for nothing
  int minatk, maxatk, mindfs, maxdfs;
  double minatkgrow, maxatkgrow, mindfsgrow, maxdfsgrow;  // a level
  std::string comb;                                       // its combination skills, joined by ","

  // Equipment cards.
  int tdid;                // what it becomes by rebirth
  std::string base, grow;  // effects at level 1 and their growth: letters and values, joined by ","
  std::string b;           // the role cards that it was made for, joined by "#"
  std::string material;    // of a treasure: its fragments
};

/// A bonus for cards that fight together.
struct CombSkillRow {
  int id;
  int type;          // 1: role cards of the team, 2: equipment at the card's place
  std::string conf;  // the origin ids that it needs, joined by ","
  std::string effect, name, desc;
};

/// One level of a card's or a costume's skill.
struct CardSkillRow {
  int id;
  std::string ext;  // all levels of one skill share it
  int level;
  int btype;   // 1 for role cards, 2 for equipment
  int type;    // its title picture in a battle
  int target;  // 2: it meets the other side
  std::string effect;
  std::string sneed;  // the price of the next level, as award codes
  std::string name, desc;
  int nquality;  // its colour, 1 to 5
};

/// A role card that can advance, and what this costs.
struct AdvanceRow {
  int ncardid;
  std::string sicon, sneedcard;
};

class YRCardDefineJsonModel : public Table<CardRow> {
 public:
  const CardRow& GetCardInfoById(const auto& id) const { return (*this)[id]; }
  /// The base forms of a camp's cards.
  Selection<CardRow> GetCanDropCardByGroupType(int group) const;
};

class YRCardEquipmentJsonModel : public Table<CardRow> {
 public:
  const CardRow& GetCardInfoById(const auto& id) const { return (*this)[id]; }
  Selection<CardRow> GetEquipCardsByGroupType(int type) const;
};

class YRAssociationSkillJsonModel : public Table<CombSkillRow> {
 public:
  /// The log names an unknown one.
  const CombSkillRow& GetCombSkillById(int id) const;
};

class YRCardSkillConfigModel : public Table<CardSkillRow> {
 public:
  const CardSkillRow& GetSkillConfigById(const auto& id) const { return (*this)[id]; }
  /// Whether the skill is at its highest level, else its next one. An unknown skill has no next level.
  std::pair<bool, const CardSkillRow*> CheckIsMaxLV(int id) const;
};

class YRCardTuJianJsonModel : public Table<AdvanceRow> {
 public:
  /// Nothing for a card that cannot advance.
  const AdvanceRow* GetCardDataById(int cardId) const { return Find(cardId); }
  const std::vector<AdvanceRow>& GetAllCards() const { return Rows(); }
};

namespace YRDefine::JSON {
inline constexpr TableName<YRCardDefineJsonModel> card_define{"card_define"};
inline constexpr TableName<YRCardEquipmentJsonModel> card_equipment_define{"card_equipment_define"};
inline constexpr TableName<YRAssociationSkillJsonModel> comb_skill{"comb_skill"};
inline constexpr TableName<YRCardSkillConfigModel> card_skill{"card_skill"};
inline constexpr TableName<YRCardTuJianJsonModel> TuJianCard{"TuJianCard"};
}  // namespace YRDefine::JSON

namespace YRUtils {
/// From the table that cards of this type stand in; nothing for an unknown card.
const CardRow* FindCardRow(std::int64_t id, std::int64_t type);
}  // namespace YRUtils
