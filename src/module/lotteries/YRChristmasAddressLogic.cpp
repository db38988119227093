/*
 * Takes the player's address, name, phone and messenger number and sends them to the server. One
 * table of rules drives the checks, both when a field loses focus and when the save button is
 * pressed. The first answer about what is already stored fills the fields; later ones only update
 * the copy that saving compares with. An unchanged form closes without a request.
 */
#include <array>

#include "engine/nodes/CZAVTextField.h"
#include "module/activities/ActivityStrip.h"
#include "protocol/requests/PrizeAddress.h"
#include "util/Screen.h"

namespace {

/// What a field must hold, and what the player is told when it doesn't.
struct AddressRule {
  // Names the node, both for its unfocus message and for looking it up.
  std::string_view field;
  std::string_view ifEmpty, ifNoNumber = {};  // the second one for numbers only
  std::size_t digits = 0;                     // 0 for any
};
constexpr std::array<AddressRule, 4> addressRules{
    {{"txfAddr", "christmas_addr_empty"},
     {"txfName", "christmas_name_empty"},
     {"txfPhone", "christmas_phone_empty", "christmas_phone_format_err", 11},
     {"txfQQ", "christmas_qq_empty", "christmas_qq_format_err"}}};

}  // namespace

/// Where the wishing tree's prizes are sent. What the player writes here is never logged.
class YRChristmasAddressLogic final : public ZAVUILogicExtend {
  const int activity = YRUtils::Given(*this, Param::curr_selected_ploy_id);
  Child<CZAVTextField> address{*this, "txfAddr"}, name{*this, "txfName"}, phone{*this, "txfPhone"},
      messenger{*this, "txfQQ"};
  // Empty until the server answers. It marks whether the fields have been filled and serves as the
  // copy to compare with.
  std::optional<YRBridge::PrizeAddressState_1704> saved;
  Need form{*this, saved, YRBridge::SendPrizeAddressQuery_1704, activity};

  void RegisterCallback() override {
    // Capturing the rule by reference is fine since the table lives as long as the program. The
    // result is dropped: leaving a bad field shows a notice but holds nobody back.
    for (const AddressRule& rule : addressRules)
      RegisterMessageFunc(rule.field, MFT_UnFocus, [this, &rule] { IsFilled(rule); });
    OnClick("btn_save", &YRChristmasAddressLogic::OnBtnSaveClick);
    OnReply(YRBridge::SendPrizeAddressQuery_1704, &YRChristmasAddressLogic::OnKnown);
    OnReply(YRBridge::SendPrizeAddress_1700, [this] {
      YRUtils::ShowNotice("prince_tips_3");
      ZAVLogicUtil::CloseLogic(this);
    });
  }

  void OnKnown(const YRBridge::PrizeAddressState_1704& known) {
    // The exchange stores the new answer and returns the old one, so only the first answer gets
    // past this line.
    if (std::exchange(saved, known)) return;  // she may be writing another
    address->SetString(known.strAddr);
    name->SetString(known.strName);
    phone->SetString(known.strPhone);
    messenger->SetString(known.strQQ);
  }

  /// Tells the player when not.
  bool IsFilled(const AddressRule& rule) {
    const auto field = FindNode<CZAVTextField>(rule.field);
    // A field that isn't in the view counts as not filled and stops the saving without a notice.
    if (!field) return false;
    const std::string& text = field->GetString();
    // For the phone, "12345678901" passes, while "1234-567890" has 11 characters too but fails on
    // the dash. Empty text has no wrong character either, which is why it is tested separately and
    // first.
    const bool isNumber = text.find_first_not_of("0123456789") == std::string::npos &&
                          (rule.digits == 0 || text.size() == rule.digits);
    if (text.empty())
      YRUtils::ShowNotice(rule.ifEmpty);
    else if (!rule.ifNoNumber.empty() && !isNumber)
      YRUtils::ShowNotice(rule.ifNoNumber);
    else
      return true;
    return false;
  }

  void OnBtnSaveClick() {
    // This stops at the first rule that fails, so one press gives one notice, in the table's
    // order.
    if (!std::ranges::all_of(addressRules, [this](const AddressRule& rule) { return IsFilled(rule); }))
      return;
    // Without a stored copy there is nothing to compare, and the form is sent.
    if (saved && saved->strAddr == address->GetString() && saved->strName == name->GetString() &&
        saved->strPhone == phone->GetString() && saved->strQQ == messenger->GetString())
      return ZAVLogicUtil::CloseLogic(this);
    // The request takes the name before the address, unlike the table and the fields.
    Ask(YRBridge::SendPrizeAddress_1700, activity, name->GetString(), address->GetString(),
        phone->GetString(), messenger->GetString());
  }
};
REGISTER_LOGIC(YRChristmasAddressLogic);
