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
///     YRUtils::OpenConfirmBuyLogic(*this, {
///         .text = [this] { return TextWith("marriage_msg_hudong", YuanbaoPrice()); },
///         .stands = [this] { return partner.IsHere(); },
///         .answer = [this] { SendGift(); }});
///
/// They open over the screen that asks, which hears the answer unless it has closed meanwhile. While a
/// question stands, its price may change and its reason may go: what is given as a function follows. OK
/// counts for what is true then, and for nothing else: when that has changed since she has read it, the
/// window shows it and waits.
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

/// Offers an item that the player lacks; the function is called once it is bought, or bought and used. The
/// offer ends when it no longer `stands`, as a `Question` does.
void OpenConfirmBuyAndUseLogic(ZAVLogicExtend& asker, int itemId, std::function<void()> bought,
                               std::function<bool()> stands = {});
/// Asks how many of the held ones to use; the function gets the number once the window has closed.
void OpenCommonUseLogic(ZAVLogicExtend& asker, const ItemRow& item, std::function<void(int count)> use);
/// Sells some of an item.
void OpenCommonSaleLogic(ZAVLogicExtend* parent, const ItemPtr& item);

}  // namespace YRUtils
