#pragma once

#include <string>

#include "data/config/Selection.h"

/// A costume of the player.
struct ClothRow {
  int a;
  std::string b;  // name
  std::string c;  // picture
  std::string e;  // bonus, "A360,B270"
  std::string f;  // description
  int g;          // 0 female, 1 male, else both
  int h;          // the role level that it needs
  std::string i;  // three offers, joined by ",": days#price#reduced price
  int nsuit;      // clothes of one suit count as one
};

class YRRoleClothJsonModel : public Table<ClothRow> {
 public:
};

/// Whom the player fights where no other player stands.
struct MonsterRow {
  int mid;
  std::string icon, fashion;
  int type;  // 0 defends, 1 attacks
  int attack, defense;
};

class YRMonsterJsonModel : public Table<MonsterRow> {
 public:
};

/// A character of the story who takes flowers, at one level of friendship. The rows of one follow each other.
struct NpcRow {
  int nnid, nlv;
  std::string sname, sicon, sdesc;
  int nneed;  // the liking that the level needs
  std::string ntwelve;
  int nrank;
  int ngroup;         // 1 east, 2 west palace
  std::string slike;  // the items that it likes
  int nsendlimit;
  std::string srewarddesc;
};

class YRNPCInfoJsonModel : public Table<NpcRow> {
 public:
  /// The first row of each.
  Selection<NpcRow> GetAllNpcData() const;
  const std::string& GetNPCNameByNNid(int nnid) const;
  /// 1 for an unknown level.
  int GetNpcNeedByIdAndLv(int nnid, int level) const;
  const NpcRow* GetNpcModel(int nnid, int level) const;
  const NpcRow* GetMaxLvNpcById(int nnid) const;

 private:
  const NpcRow& FirstOf(int nnid) const;
};

namespace YRDefine::JSON {
inline constexpr TableName<YRRoleClothJsonModel> dic_cloth{"dic_cloth"};
inline constexpr TableName<YRMonsterJsonModel> monster{"monster"};
inline constexpr TableName<YRNPCInfoJsonModel> npc_info{"npc_info"};
}  // namespace YRDefine::JSON
