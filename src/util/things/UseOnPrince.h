#pragma once

#include <cstdint>
#include <functional>

class ZAVLogicExtend;
class ZAVUILogicExtend;

/// Items that are used on one of the player's princes.
namespace YRUtils {

/// After the buy-quantity window, which it closes: uses what the player holds, or buys it in the mall and
/// uses it at once. The screen hears the reply: 1031, or 1166 and 1167.
void UsePropByPrince(ZAVUILogicExtend& screen, int itemId, int count, std::int64_t princeId, bool use);

/// Lets the player choose the prince who gets what is in the box.
void OpenUseItemFashionClothboxs(int itemId, ZAVLogicExtend& asker,
                                 std::function<void(std::int64_t princeId, int itemId)> chosen);

}  // namespace YRUtils
