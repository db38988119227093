#pragma once

#include <string_view>
#include <vector>

#include "common/Params.h"
#include "module/friends/PlayerCard.h"
#include "protocol/requests/OfficialPowers.h"

class ZAVLogicExtend;

/// What a use has brought, for the window that tells it.
struct UsedPower {
  int power = 0;
  YRBridge::PowerEffect_1275 result{};
  bool leadsHome = false;  // the way came from the card of the player on whom it went
};

namespace YRDefine::Param {
/// The player on whom every power goes, when the way led from her card.
inline constexpr ::ParamKey<PlayerCard> guanquan_roleinfo{"guanquan_roleinfo"};
/// The group of powers that the player has chosen.
inline constexpr ::ParamKey<int> guanquan_type{"guanquan_type"};
/// Who gets a title.
inline constexpr ::ParamKey<YRBridge::PowerTarget> cefeng_role_info{"cefeng_role_info"};
inline constexpr ::ParamKey<UsedPower> used_power{"used_power"};
}  // namespace YRDefine::Param

/// "YRGuanquanDataListLogic", the list of powers. All uses go through it.
struct PowerList {
  virtual ~PowerList() = default;
  /// Uses the chosen power on somebody. A title has to be put together first, in a window over that screen.
  virtual void UseOn(const YRBridge::PowerTarget& target, ZAVLogicExtend* over) = 0;
  /// Asks the server. For a title with its two parts, "3_7", for a banquet with its size.
  virtual void Send(std::string_view target, std::string_view extra, bool force = false) = 0;
  /// Shows what is left of each power now.
  virtual void refresh() = 0;
};
/// "YRGuanquanPropLogic", where the player picks on whom: its title shows the power.
struct PowerTargetFrame {
  virtual ~PowerTargetFrame() = default;
  virtual void setFrameTitle(int power) = 0;
};
/// "YRGuanquanRecieverListLogic", the players to pick from.
struct PowerTargetList {
  virtual ~PowerTargetList() = default;
  /// Asks for those on whom the power can go.
  virtual void SetCurrentId(int power, bool friendsOnly = false) = 0;
  virtual int GetCurrentId() const = 0;
  virtual void SetCurrentName(std::string_view buttonTitle) = 0;
  virtual void SetPageTable(std::vector<YRBridge::PowerTarget> targets) = 0;
};
