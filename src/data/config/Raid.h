#pragma once

#include <string>

#include "data/config/Groups.h"

/// A chapter of the raid. Its five gates have the ids 100 * `cid` + 1 to 5, the last one being the boss.
struct RaidChapterRow {
  int cid;
  std::string name, icon;
  int money;  // price of the first reset
};
using YRCopyDefineModel = Table<RaidChapterRow>;

struct RaidGateRow {
  int id;
  std::string name;
  std::string icon;  // the enemy's card icon
  int f;             // 1 marks its name in lists
  int vc, exp;       // silver and experience that it gives
  std::string desc;
  int drop;
};

class YRCopyLevelModel : public Table<RaidGateRow> {
 public:
  const RaidGateRow* GetInfoByGateID(int gateId) const { return Find(gateId); }
};

/// What is said before the fight at a gate.
struct RaidLineRow {
  int dialogId;
  int lid;   // the gate
  int type;  // 2 is told, any other is spoken
  std::string content;
  int pos;             // 2 right, else left
  std::string face;    // YRDefine::faceType
  std::string iconId;  // the speaker's card icon, "" for none
  std::string time;    // milliseconds until the next line, "" for half a second
};

class YRCopyDialogModel : public Table<RaidLineRow> {
 public:
  const Selection<RaidLineRow>& GetAllDialogByGateId(int gateId) const { return batchTable[gateId]; }

  void Index() { batchTable.Fill(*this, &RaidLineRow::lid); }

 private:
  Groups<RaidLineRow> batchTable;
};

namespace YRDefine::JSON {
inline constexpr TableName<YRCopyDefineModel> copy_define{"copy_define"};
inline constexpr TableName<YRCopyLevelModel> copy_level{"copy_level"};
inline constexpr TableName<YRCopyDialogModel> copy_dialog{"copy_dialog"};
}  // namespace YRDefine::JSON
