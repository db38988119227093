/*
 * Lists the phone credit that recharging earns and leads the player through claiming it. Each
 * answer to the query rebuilds all rows from the configured items, the sum recharged and the
 * entries already received. A click opens a window for the phone number over the list; once that
 * reports the number, a second window shows the result. Closing the second window reloads the
 * list, so that the rows follow the server again.
 */
#include <algorithm>

#include "common/NodeEffects.h"
#include "common/WhileOpen.h"
#include "module/activities/ActivityList.h"
#include "module/activities/PhoneCredit.h"
#include "module/activities/Views.h"
#include "protocol/requests/Activities.h"
#include "util/ui/AwardCells.h"

namespace {

struct CreditToEarn {
  int id;
  std::int64_t needed;  // recharged in all
  int amount;           // of credit
  bool isReceived;
  // Says only that she has earned it and not yet received it. Whether the activity still gives
  // rewards is asked in FillCell, since that can change without a new answer.
  bool canReceive;
};

}  // namespace

/// Phone credit for what the player has recharged.
class YRReturnPhoneFeeActivityLogic final : public ActivityList<CreditToEarn> {
  using Self = YRReturnPhoneFeeActivityLogic;

  /// Whether she gets only one of all.
  const bool isOnlyOne = std::ranges::any_of(activity.contents.ployItemList,
                                             [](const XmlObject& item) { return item["b"] == "0"; });

  void RegisterCallback() override {
    OnRowClick("btn_receive", &Self::OnReceiveClickHandler);
    OnReply(YRBridge::SendPhoneCreditQuery_1156, &Self::OnCredit);
  }
  void AskPage(int /*page*/) override { Ask(YRBridge::SendPhoneCreditQuery_1156, activity.menu.ployId); }

  void OnCredit(const YRBridge::PhoneCreditState_1156& reply) {
    std::vector<std::string_view> received;
    const Fields fields{reply.received, "_"};
    // Every second field is an id: "3_1_5_1" gives 3 and 5. A text of fewer than two fields gives
    // none. The entries are views, to be used only while the reply and its fields live.
    for (std::size_t i = 0; fields.size() > 1 && i < fields.size(); i += 2) received.push_back(fields[i]);
    std::vector<CreditToEarn> credits;
    for (const XmlObject& item : activity.contents.ployItemList) {
      // The configured number is a tenth of what reply.amount counts, so 50 in the item needs 500
      // recharged. The row shows the multiplied number too.
      const std::int64_t needed = YRUtils::ToNumber(item["c"]) * 10;
      const bool isReceived = std::ranges::find(received, item["a"]) != received.end();
      // When only one may be had, a single received entry closes all the other rows, whatever she
      // has recharged.
      credits.push_back(
          {.id = static_cast<int>(YRUtils::ToNumber(item["a"])),
           .needed = needed,
           .amount = static_cast<int>(YRUtils::ToNumber(item["r"])),
           .isReceived = isReceived,
           .canReceive = !isReceived && reply.amount >= needed && (!isOnlyOne || received.empty())});
    }
    ShowTip(TextWith("multiple_recharge_tip", reply.amount) +
            std::string(isOnlyOne ? XMLManager::GetString("phone_fee_only_one") : ""));
    ShowRows(std::move(credits));
  }

  RowKey KeyOf(const CreditToEarn& credit) const override { return credit.id; }
  void FillCell(CZAVDataGrid& cell, const CreditToEarn& credit) override {
    SetText(cell, "lbl_condition", TextWith("phone_fee_condition", credit.needed, credit.amount));
    // The picture is named after the amount, so a new amount in the configuration needs its own
    // file: 30 needs 30.jpg.
    YRUIUtils::Set_ActityGridInfoHandler(
        *PartOf(cell, "datagrid_award_1"),
        fmt::format("MIRELOT_M_RES/image/activity/phone_fee/{}.jpg", credit.amount),
        TextWith("phone_fee_des", credit.amount));
    const auto button = PartOf<CZAVBtn>(cell, "btn_receive");
    YRUtils::UpdateButtonText(*button,
                              XMLManager::GetString(credit.isReceived ? "already_received" : "receive_str"));
    button->Enable(credit.canReceive && activity.GivesRewards());
  }

  // Hands the window all it needs to go on without the row. The amount is copied for the later
  // callback, because a reload may replace the row meanwhile. The window gets stands as a
  // function, not a value, because the activity may end while she types.
  void OnReceiveClickHandler(const CreditToEarn& credit) {
    YRUtils::OpenOver(
        *this, UIView::UIReceivePhoneFee,
        Param::phone_credit({.activity = activity.menu.ployId,
                             .entry = credit.id,
                             .amount = credit.amount,
                             .isOnlyOne = isOnlyOne,
                             .stands = [this] { return activity.GivesRewards(); },
                             .sent = [this, amount = credit.amount](
                                         const std::string& number) { Confirm(amount, number); }}));
  }

  void Confirm(int amount, const std::string& phoneNumber) {
    ZAVLogicExtend* const window =
        YRUtils::OpenOver(*this, UIView::UIReceivePhoneFeeResult, Param::phone_credit({.amount = amount}),
                          Param::receive_fee_phone_num(phoneNumber));
    // Without a result window there is no closing to wait for, and the list is not reloaded from
    // here.
    if (window) window->AtClose(WhileOpen(*this, std::function<void()>([this] { Reload(); })));
  }
};
REGISTER_LOGIC(YRReturnPhoneFeeActivityLogic);
