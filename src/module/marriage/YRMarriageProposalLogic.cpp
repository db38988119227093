/*
 * Lets the player write a proposal and pick one of two gifts for it. A gift button notes the
 * choice and asks for confirmation, a yes sends the words, and the reply opens the finished letter
 * over the marriage screen and closes this window. The chosen gift and the text field have to keep
 * their values from the click until that reply, as both are read again to build the letter.
 */
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/config/Items.h"
#include "engine/nodes/CZAVTextField.h"
#include "module/marriage/Doors.h"
#include "module/marriage/MarriageHub.h"
#include "platform/texts/WordFilter.h"
#include "protocol/requests/Marriage.h"
#include "util/Screen.h"
#include "util/ui/Prices.h"
#include "util/ui/rows/PlayerOf.h"
#include "util/ui/Things.h"

/// Will you marry me? The words, and one of two gifts to go with them.
class YRMarriageProposalLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const PlayerCard target = YRUtils::Given(*this, Param::proposal_target);
  Child<CZAVLabel> title{*this, "lbl_title"};
  Child<CZAVNode> left{*this, "datagrid_card_small_left"}, right{*this, "datagrid_card_small_right"};
  Child<CZAVTextField> words{*this, "tfd_content"};
  // 0 until a gift button is pressed; Send and OnSent read it later.
  int chosen = 0;  // of the gifts

  void RegisterCallback() override {
    OnClick("btn_change", [this] { words->OnFocus(); });
    OnClick("btn_do1", [this] { AskWith(ProposalItem::sweets); });
    OnClick("btn_do2", [this] { AskWith(ProposalItem::lanterns); });
    OnReply(YRBridge::SendProposal_1269, &YRMarriageProposalLogic::OnSent);
    Follow(&YRMarriageProposalLogic::ShowGifts);
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    ShownPlayer own = YRUIUtils::OwnPlayer(), partner = PlayerOf(target);
    partner.level = target.level;
    own.campId = partner.campId = 0;  // the side of the palace does not matter here
    YRUIUtils::ShowPlayer(*left, own);
    YRUIUtils::ShowPlayer(*right, partner);
    title->SetString(TextWith("proposal_title_prepare_format", target.roleName));
  }
  void ShowGifts() {
    ShowGift(ProposalItem::sweets, "1");
    ShowGift(ProposalItem::lanterns, "2");
  }
  // The place is the ending of the node names: "1" fills spt_icon1, lbl_name1, lbl_price1 and so
  // on. The id is looked up in the item table here and in the mall table by PriceOf, so a gift
  // needs a row in both.
  void ShowGift(int id, const std::string& place) {
    const ItemRow& item = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[id];
    YRUIUtils::ShowThing(
        *GetView(), YRUIUtils::ShownItem(item),
        {.picture = "spt_icon" + place, .frame = "spt_border" + place, .name = "lbl_name" + place});
    SetText(*GetView(), "lbl_desc" + place, item.desc);
    SetText(*GetView(), "lbl_qinmidu" + place, item.base);
    SetText(*GetView(), "lbl_price" + place, PriceOf(id));
  }
  static std::int64_t PriceOf(int gift) {
    return YRUIUtils::PriceOf(ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define)[gift]).ToPay();
  }

  void AskWith(int gift) {
    // Stored before the question opens, since the answer calls Send without naming the gift.
    chosen = gift;
    // Text and condition are passed as functions, so they can be worked out when the question
    // needs them; a player who is no longer single fails the condition.
    YRUtils::OpenWormTipsLogic(*this,
                               {.text = [gift] { return QuestionFor(gift); },
                                .stands = [] { return YRCacheManager::GetMarriageCacheModel().IsSingle(); },
                                .answer = [this] { Send(); }});
  }
  /// One that she has in her bag is not bought.
  static std::string QuestionFor(int gift) {
    const bool isHeld = YRCacheManager::GetItemBagDataModel().GetItemCount(gift) > 0;
    // A gift in the bag gets a question without a price; otherwise the price to pay is named.
    return isHeld ? TextWith("proposal_ask_buyuse_tip") : TextWith("proposal_ask_to_buy", PriceOf(gift));
  }
  void Send() {
    // Without a name there is nobody to address, and no request is made.
    if (target.roleName.empty()) return;
    constexpr int always = 1;
    // The filtered words go to the server while the field keeps the original, which OnSent shows
    // to the writer.
    Ask(YRBridge::SendProposal_1269, target.roleName, chosen, always,
        ZAVWorldFilter::CheckPartialValid(YRDefine::filterName::filter, words->GetString()));
  }
  /// She sees her letter as she wrote it.
  void OnSent() {
    // Holds what the book reads for a sent letter; the record id is needed only for answering,
    // which is not offered there. The cast is required because braces do not allow narrowing from
    // int.
    const ProposalRow letter{.prop_id = static_cast<std::int16_t>(chosen),
                             .express_content = words->GetString(),
                             .role_name = target.roleName};
    // Opened over the marriage screen and not over this window, which closes a few lines below. If
    // that screen is not there, the letter is skipped and the notice still appears.
    if (ZAVLogicExtend* const screen = LogicManager::FindLogic("YRMarriageRootLogic"))
      YRUtils::OpenOver(*screen, UIView::marriage_proposal_book,
                        Param::proposal_book_param({letter, "send"}));
    YRUtils::ShowNotice("proposal_send_success");
    ZAVLogicUtil::CloseLogic(this);
  }
};
REGISTER_LOGIC(YRMarriageProposalLogic);
