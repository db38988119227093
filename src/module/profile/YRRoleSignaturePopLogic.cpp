/*
 * Lets the player edit a short text and send it. SetCurrentText fills the field, the first button
 * sends its contents and the second closes the window. Sending alone closes nothing: the window
 * goes away when the reply to the request runs the same Leave as the second button.
 */
#include "define/Values.h"
#include "engine/nodes/CZAVTextField.h"
#include "module/profile/SignatureEditor.h"
#include "platform/texts/WordFilter.h"
#include "protocol/requests/Profile.h"
#include "util/Screen.h"

/// The player writes the words that others read on her card.
class YRRoleSignaturePopLogic final : public ZAVUILogicExtend, public SignatureEditor {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVTextField> words{*this, "txf_msg"};

 public:
  void SetCurrentText(std::string_view signature) override { words->SetString(signature); }

 private:
  void RegisterCallback() override {
    OnClick("MessageBtn1", &YRRoleSignaturePopLogic::Save);
    OnClick("MessageBtn2", &YRRoleSignaturePopLogic::Leave);
    OnReply(YRBridge::SendSignature_1010, &YRRoleSignaturePopLogic::Leave);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    After(0.1, [this] { words->OnFocus(); });
  }

  void Save() {
    // What goes out is the result of the word filter, not the raw contents of the field.
    Ask(YRBridge::SendSignature_1010,
        ZAVWorldFilter::CheckPartialValid(YRDefine::filterName::filter, words->GetString()));
    words->OnUnFocus();
  }

  void Leave() {
    words->OnUnFocus();
    ZAVLogicUtil::CloseLogic(this);
  }
};
REGISTER_LOGIC(YRRoleSignaturePopLogic);
