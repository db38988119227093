/*
 * Asks for a phone number twice and hands it to the callback given by whoever opened the window.
 * Each field is checked when it loses focus, and saving checks both again and compares them. Only
 * when they agree does the window close and the number go out through send.
 */
#include <algorithm>

#include "engine/nodes/CZAVTextField.h"
#include "module/activity_hub/FareRequests.h"
#include "util/Screen.h"
#include "util/screens/Subject.h"

namespace {

/// Tells the player what is wrong with it.
bool CheckPhoneNum(std::string_view text) {
  constexpr std::size_t digits = 11;
  // The length alone is not enough: 11 characters with a space or a plus sign among them fail as
  // well.
  const bool isNumber =
      text.size() == digits && std::ranges::all_of(text, [](char one) { return one >= '0' && one <= '9'; });
  if (!isNumber)
    YRUtils::ShowNotice(text.empty() ? "receive_fare_activity_add_phone_no"
                                     : "receive_fare_activity_add_phone_err");
  return isNumber;
}

}  // namespace

/// Where shall the credit go? The number stays a text, since it may begin with a 0.
class YRReceiveFareActivityAddPhoneNumTipsLogic final : public ZAVUILogicExtend {
  using Self = YRReceiveFareActivityAddPhoneNumTipsLogic;

  HiddenTaskIcon taskIcon{*this};
  const FareCredit credit = YRUtils::Given(*this, Param::fare_phone_num);
  Child<CZAVTextField> number{*this, "txf_phone_num"}, again{*this, "txf_phone_num_again"};

  void RegisterCallback() override {
    if (credit.stands) YRUtils::StayOpenWhile(*this, credit.stands, "money_fare_Receive_award_over");
    OnClick("btn_save", &Self::OnBtn_SaveClick);
    for (const char* field : {"txf_phone_num", "txf_phone_num_again"})
      RegisterMessageFunc(field, MFT_UnFocus, [](CZAVTextField& left) { CheckPhoneNum(left.GetString()); });
  }
  void OnBtn_SaveClick() {
    const std::string phone(number->GetString()), repeated(again->GetString());
    // Stops at the first bad number, so that one press brings up one notice and not two.
    if (!CheckPhoneNum(phone) || !CheckPhoneNum(repeated)) return;
    if (phone != repeated) return YRUtils::ShowNotice("receive_fare_activity_add_phone");
    // Copied out first, because closing may destroy this logic together with credit. After the
    // close only the local copies are used.
    const auto send = credit.send;
    ZAVLogicUtil::CloseLogicNow(this);
    if (send) send(phone);
  }
};
REGISTER_LOGIC(YRReceiveFareActivityAddPhoneNumTipsLogic);
