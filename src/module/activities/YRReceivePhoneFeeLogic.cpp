/*
 * Takes a phone number for a credit, sends it to the server and afterwards shows where the credit
 * went. The caller hands over the amount, the ids and the callbacks in a PhoneCredit. Once the
 * server has accepted, the form closes itself and passes the number to the caller's callback.
 */
#include "module/activities/PhoneCredit.h"
#include "protocol/requests/Activities.h"
#include "util/Screen.h"
#include "util/screens/Subject.h"
#include "util/ui/PhoneNumber.h"

/// The form for the phone that gets the credit. Its number is typed twice.
class YRReceivePhoneFeeLogic final : public ZAVUILogicExtend {
  const PhoneCredit credit = YRUtils::Given(*this, Param::phone_credit);
  Child<CZAVLabel> text{*this, "lbl_tip"};
  PhoneNumber number{*this, "txf_phone_num", "txf_phone_confirm"};
  // The reply is handled without data, so the number is kept here from the moment of sending.
  std::string sentTo;

  void RegisterCallback() override {
    // The condition is optional; without one the form is not watched.
    if (credit.stands) YRUtils::StayOpenWhile(*this, credit.stands, "money_fare_Receive_award_over");
    OnClick("btn_sure", &YRReceivePhoneFeeLogic::OnSureClickHandler);
    OnReply(YRBridge::SendPhoneCredit_1155, [this] {
      // Copied out first, because closing may destroy this object together with its credit and
      // sentTo. The callback runs after the form has closed.
      const auto then = credit.sent;
      const std::string phone = sentTo;
      ZAVLogicUtil::CloseLogicNow(this);
      if (then) then(phone);
    });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    using XMLManager::GetString;
    text->SetString(fmt::format("{}{}{}", TextWith("phone_fee_form", credit.amount),
                                GetString(credit.isOnlyOne ? "sign_pause" : "sign_end"),
                                credit.isOnlyOne ? GetString("phone_fee_form_only_one") : ""));
  }

  void OnSureClickHandler() {
    const std::optional<std::string> phone = number.Take();
    // Without a usable number nothing is sent and the form stays open.
    if (!phone) return;
    sentTo = *phone;
    // The request takes the number twice, and Take() has already made one number of the two
    // fields.
    Ask(YRBridge::SendPhoneCredit_1155, credit.activity, credit.entry, sentTo, sentTo);
  }
};
REGISTER_LOGIC(YRReceivePhoneFeeLogic);

/// Says what went where.
class YRReceivePhoneFeeResultLogic final : public ZAVUILogicExtend {
  const PhoneCredit credit = YRUtils::Given(*this, Param::phone_credit);
  // The number comes from whoever opens this screen, as the form is closed by then.
  const std::string phone = YRUtils::Given(*this, Param::receive_fee_phone_num);
  Child<CZAVLabel> text{*this, "lbl_tip"};

  void CustomInitializeAfterDataAndResLoaded() override {
    text->SetString(TextWith("phone_fee_sent", credit.amount, phone));
  }
};
REGISTER_LOGIC(YRReceivePhoneFeeResultLogic);
