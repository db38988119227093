#pragma once

#include <functional>
#include <string_view>

#include "common/Params.h"
#include "data/cache/YRCardItemModel.h"

/// What a screen is about may go while it stands open: a card is given away, a friend ends the friendship.
namespace YRUtils {

/// The screen then closes with that notice, and what lies over it too. What was never the player's, such as a
/// card in somebody else's team, can't go. Nor can it after a new login before the server has told what there
/// is: `isTold` says so, mostly a `ToldBy`.
void CloseWhenGone(ZAVLogicExtend& screen, std::function<bool()> isTold, std::function<bool()> isThere,
                   std::string_view notice);

/// `Given` for the card that a screen works on, with which it closes.
CardPtr GivenCard(ZAVLogicExtend& screen, const ParamKey<CardPtr>& param);

}  // namespace YRUtils
