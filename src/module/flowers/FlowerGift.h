#pragma once

#include <string>
#include <string_view>

#include "common/Params.h"

struct ItemRow;
struct NpcRow;

namespace YRDefine::Param {
/// The flower that the player is about to give.
inline constexpr ::ParamKey<const ItemRow*> flower_buy_param{"flower_buy_param"};
/// To whom, when that is settled.
inline constexpr ::ParamKey<std::string> flower_current_role{"flower_current_role"};
}  // namespace YRDefine::Param

/// The giving as the choice of a recipient calls it, "YRFlowerGivenLogic". The id is a story character's,
/// with the liking that is missing to the highest level.
struct FlowerGiving {
  virtual ~FlowerGiving() = default;
  /// Else for the characters of the story.
  virtual bool IsForPlayers() const = 0;
  virtual void setGivenName(std::string_view name, int npcId = 0, int missing = 0) = 0;
};
/// That choice as the giving calls it, "YRFlowerFriendsRootLogic": 0 players, 1 characters of the story.
struct FlowerRecipients {
  virtual ~FlowerRecipients() = default;
  virtual void SetTitle(int kind) = 0;
};
/// The portrait of a character as openers call it, "YRFlowerNpcDetailLogic".
struct FlowerNpcDetail {
  virtual ~FlowerNpcDetail() = default;
  virtual void SetNpcData(const NpcRow& npc) = 0;
};
