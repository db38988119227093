#pragma once

#include <string>
#include <string_view>

#include "common/Params.h"
#include "module/friends/PlayerCard.h"
#include "protocol/requests/OfficialPowers.h"

namespace YRDefine::Param {
/// The player on whom every power goes, when the way led from her card. It also holds her name, which had a
/// key of its own.
inline constexpr ::Param<PlayerCard> guanquan_roleinfo{"guanquan_roleinfo"};
/// The group of powers that the player has chosen.
inline constexpr ::Param<int> guanquan_type{"guanquan_type"};
/// Who gets a title.
inline constexpr ::Param<YRBridge::PowerTarget> cefeng_role_info{"cefeng_role_info"};
}  // namespace YRDefine::Param

/// "YRGuanquanRootLogic", the frame of the list of powers.
struct PowersFrame {
  virtual ~PowersFrame() = default;
  virtual void SetTitle(int group) = 0;
};
/// "YRGuanquanDataListLogic", the list of powers.
struct PowerList {
  virtual ~PowerList() = default;
  /// The power whose button was pressed last, by its id; 0 for none.
  virtual int GetSelectedPower() const = 0;
  /// Counts down anew.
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
  virtual void SetCurrentName(std::string_view buttonTitle) = 0;
  virtual const YRBridge::PowerTarget* GetSelectData() const = 0;
};
/// "YRGuanquanTitleLogic": the name and the title that the player has put together, "3_7".
struct TitleGrant {
  virtual ~TitleGrant() = default;
  virtual std::string GetCurrentTitle() const = 0;
};
/// "YRGuanquanEffectLogic": what a use has brought.
struct PowerEffect {
  virtual ~PowerEffect() = default;
  virtual void updateUI(int power, const YRBridge::Message_1275& result) = 0;
};
