/*
 * Sends a typed gift code to the server and, when the reply comes, empties the field and plays the
 * rewards it brought.
 */
#include "engine/nodes/CZAVTextField.h"
#include "protocol/requests/Items.h"
#include "util/Screen.h"
#include "util/things/Awards.h"

/// Gift codes: the player types one, and the server knows what it is worth.
class YRCDKeyExchangeLogic final : public ZAVUILogicExtend {
  Child<CZAVTextField> field{*this, "txf_key"};

  void RegisterCallback() override {
    OnClick("btn_exchange", &YRCDKeyExchangeLogic::OnExchangeHandler);
    OnReply(YRBridge::SendPropCardAwards_1051, [this](const YRBridge::PropCardAwards_1051& gift) {
      field->SetString("");
      YRUtils::PlayAcquireAwardHandler(this, gift.rewards_get);
    });
  }

  void OnExchangeHandler() {
    // Trimmed first, so a code of nothing but spaces counts as empty and is not sent. The field
    // keeps its text until a reply arrives.
    const std::string code(YRUtils::Trimmed(field->GetString()));
    if (code.empty()) return YRUtils::ShowNotice("cd_key_empty");
    Ask(YRBridge::SendPropCardAwards_1051, code);
  }
};
REGISTER_LOGIC(YRCDKeyExchangeLogic);
