#pragma once

#include <functional>
#include <string_view>

class ZAVUILogicExtend;

/// Items of the bag and of the shop whose use is more than a request.
namespace YRUtils {

/// Opens what comes first: a question, another screen, or the reason why not. `use` sends the request once
/// nothing stands in its way. False for an item that is used at once.
bool UseSpecialItem(ZAVUILogicExtend& screen, int itemId, std::function<void()> use);

/// The letter of parting was used, and this was the partner.
inline constexpr int letterOfParting = 1008;
void TellOfParting(std::string_view partner, ZAVUILogicExtend& screen);

}  // namespace YRUtils
