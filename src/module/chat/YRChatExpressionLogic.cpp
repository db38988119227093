/*
 * Offers the small emoticons and writes the tapped one into the chat's input. A row is nothing but
 * a number, from which the picture's name, the VIP mark and the written code are all made. A tap
 * on a reserved emoticon ends in an offer; otherwise the code goes to the input and the number
 * among the recently used.
 */
#include <numeric>

#include "data/cache/YRVipCacheModel.h"
#include "module/chat/ChatParts.h"
#include "util/chat/RecentEmoticons.h"
#include "util/payment/Payment.h"
#include "util/Screen.h"

namespace {

// 39 emoticons at 27 to a page fill one page and leave 12 for the second.
constexpr int emoticons = 39, onAPage = 27;
constexpr int lastForVips = 5;

}  // namespace

/// The small emoticons, which stand among the words of a line as "!" and their number.
class YRChatExpressionLogic final : public RowPages<int> {
 public:
  YRChatExpressionLogic() : RowPages(onAPage) {}

 private:
  void RegisterCallback() override {
    OnRowClick("datagrid_expression", &YRChatExpressionLogic::OnExpressionClicked);
  }

  std::vector<int> Rows() override {
    std::vector<int> numbers(emoticons);
    // Numbering starts at 1, as the VIP limit, the picture names and the codes expect: the first
    // cell stands for "1_b.png" and "!1".
    std::iota(numbers.begin(), numbers.end(), 1);
    return numbers;
  }
  void FillCell(CZAVDataGrid& cell, const int& number) override {
    PartOf<CZAVSprite>(cell, "sprite_expression")->SetSpriteNameUsingBatch(fmt::format("{}_b.png", number));
    PartOf(cell, "sprite_vip")->SetVisible(number <= lastForVips);
  }

  void OnExpressionClicked(const int& number) {
    // At VIP level 0, number 5 leads to the offer and number 6 is written.
    if (number <= lastForVips && !IsVip()) return OfferVip();
    if (auto* chat = FindLogic<ChatInput>()) chat->AppendText(fmt::format("!{}", number));
    YRFileUtils::setRecentlyExpression(std::to_string(number));
  }
  static bool IsVip() { return YRCacheManager::GetVipCacheModel().GetVIPLevel() > 0; }
  void OfferVip() {
    // The answer comes later and closes the whole chat, so it holds the chat's logic and not this
    // list.
    ZAVLogicExtend* const chat = GetRootLogic();
    YRUtils::OpenWormTipsLogic(*chat, {.text = XMLManager::GetString("vip_expression_tip"),
                                       .stands = [] { return !IsVip(); },
                                       .answer =
                                           [chat] {
                                             ZAVLogicUtil::CloseLogic(chat);
                                             YRUtils::OpenChargeWinHandler();
                                           }});
  }
};
REGISTER_LOGIC(YRChatExpressionLogic);
