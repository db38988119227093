#pragma once

#include <functional>
#include <string_view>

#include "common/Params.h"
#include "data/cache/YRCardItemModel.h"

/// What a screen is about may go or end while it stands open: a card is given away, the hour to vote is over.
namespace YRUtils {

/// After that the screen closes with this notice, and what lies over it too:
///
///     YRUtils::StayOpenWhile(*this, [this] { return Costume(costumeId).CanBeWorn(); }, "cloth_run_out");
///
/// A new login makes the client forget what there is: until the server has told it again, nothing is gone.
/// `isTold` says so, mostly a `ToldBy`.
void StayOpenWhile(
    ZAVLogicExtend& screen, std::function<bool()> isThere, std::string_view notice,
    std::function<bool()> isTold = [] { return true; });

/// `Given` for the card that a screen works on, with which it closes. One that was never the player's, such
/// as that of somebody else's team, can't go.
CardPtr GivenCard(ZAVLogicExtend& screen, const ParamKey<CardPtr>& param);

}  // namespace YRUtils
