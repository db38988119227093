#pragma once

#include <functional>
#include <string_view>

#include "common/Params.h"
#include "core/YRCommonTipsLogic.h"
#include "data/cache/YRItemDefineModel.h"
#include "module/windows/Question.h"

namespace YRDefine::Param {
inline constexpr ::ParamKey<ItemPtr> item_for_sale{"item_for_sale"};
}  // namespace YRDefine::Param

/// The windows in which the player answers a question of any screen:
///
///     YRUtils::OpenConfirmBuyLogic(*this, {.text = TextWith("marriage_msg_hudong", price),
///                                          .answer = [this] { SendGift(); }});
///
/// They open over the screen that asks, which hears the answer unless it has closed meanwhile.
namespace YRUtils {

/// For spending: numbers are highlighted. A question that may be switched off by its key is answered with OK
/// at once when it was.
void OpenConfirmBuyLogic(ZAVLogicExtend& asker, Question question);
// For everything else. These are answered when they have closed.
void OpenWormTipsLogic(ZAVLogicExtend& asker, Question question);
/// A wider one.
void OpenLargeWormTipsLogic(ZAVLogicExtend& asker, Question question);
/// With a field for the role's new name, which it sends itself.
void OpenChangeNameTipsLogic(ZAVLogicExtend& asker, Question question);

/// Only an OK button; the opener is a `CommonTipsOpener` if it wants to hear of it.
inline void OpenCommonTipsLogic(ZAVLogicExtend* parent, ZAVLogicExtend* opener, std::string_view text,
                                std::string_view key) {
  ShowMessageBox(parent, opener, text, key);
}

/// Offers an item that the player lacks; the function is called once it is bought, or bought and used.
void OpenConfirmBuyAndUseLogic(ZAVLogicExtend& asker, int itemId, std::function<void()> bought);
/// Asks how many of the held ones to use; the function gets the number once the window has closed.
void OpenCommonUseLogic(ZAVLogicExtend& asker, const ItemRow& item, int held,
                        std::function<void(int count)> use);
/// Sells some of an item.
void OpenCommonSaleLogic(ZAVLogicExtend* parent, const ItemPtr& item);

}  // namespace YRUtils
