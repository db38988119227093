#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

#include "common/Params.h"
#include "util/server/Requests.h"

/// Whom the player robs, and of what.
struct SnatchRival {
  std::string roleName;
  int roleLv = 0;
  std::int64_t vc = 0;  // silver
  int win_count = 0, lose_count = 0;
  int propId = 0;  // the fragment; as an award it is "D_<propId>_1"
};
/// What the window after a snatch offers to fight again. No screen opens it.
struct SnatchAgain {
  std::string preview_type;  // of `YRDefine::battlePreViewType`
  std::string roleName;
  int propId = 0;
};

namespace YRDefine::Param {
/// For the window before the battle, and for its result, which offers her again.
inline constexpr ::ParamKey<SnatchRival> vs_preview_info{"vs_preview_info"};
/// For the result, 1: the fragment was taken, 2: the battle was won without it.
inline constexpr ::ParamKey<int> rob_treasure_result_iden{"rob_treasure_result_iden"};
inline constexpr ::ParamKey<SnatchAgain> rob_treasure_result_preview{"rob_treasure_result_preview"};
/// The item that the player wants from others.
inline constexpr ::ParamKey<int> fragment_prop_id{"fragment_prop_id"};
/// The chosen treasure's place in the strip, from 1, on the way to the others and back.
inline constexpr ::ParamKey<int> selected_treasure_idx{"selected_treasure_idx"};
}  // namespace YRDefine::Param

namespace YRBridge {
/// Robs that player of that fragment. Preview, win screen and mail reader send it.
inline constexpr FightRequest<1182, std::string_view, std::int16_t> SendTreasureFight_1182;
struct TreasureFight_1182 {
  std::uint8_t result;  // see `rob_treasure_result_iden`
  std::int64_t battleId;
};
}  // namespace YRBridge

/// An attack ends the player's own truce, which she may have paid for. She is asked before.
void SnatchDespiteTruce(ZAVLogicExtend& asker, std::function<void()> attack);

/// Shows the battle over the list of those who have the fragment.
void PlaySnatch(std::int64_t battleId, int result, const SnatchRival& rival);

/// The list of those who have a fragment as other screens call it,
/// `YRDefine::Logic::rob_treasure_player_list`.
struct RobTreasureHolders {
  virtual ~RobTreasureHolders() = default;
  /// Back to the treasures.
  virtual void OnReturnHandler() = 0;
};
