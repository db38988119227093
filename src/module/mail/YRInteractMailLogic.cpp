/*
 * Takes a letter from the text field to the server: a tap on the button checks it, filters its
 * words and asks for it to be sent to the receiver named by the opener. The reply, not the tap,
 * closes the screen, so the typed text stays in view while the request is under way.
 */
#include "engine/nodes/CZAVTextField.h"
#include "module/mail/MailToRead.h"
#include "platform/texts/WordFilter.h"
#include "protocol/requests/Mail.h"
#include "util/Screen.h"

/// A letter to another player, whose name the opener has stored in `write_mail`.
class YRInteractMailLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVTextField> content{*this, "txt_content"};
  const std::string receiver = YRUtils::Given(*this, YRDefine::Param::write_mail);

  void RegisterCallback() override {
    OnClick("btn_send", &YRInteractMailLogic::OnSend);
    OnReply(YRBridge::SendWriteMailMessage_1024, &YRInteractMailLogic::OnSent);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    Child<CZAVLabel>(*this, "lbl_sender")->SetString(YRCacheManager::GetRoleInfoModel().GetRoleName());
    Child<CZAVLabel>(*this, "lbl_receiver")->SetString(receiver);
  }

  void OnSend() {
    // Stops before the request, so an empty letter leaves the screen open for typing.
    if (content->GetString().empty()) return YRUtils::ShowNotice("mail_empty");
    Ask(YRBridge::SendWriteMailMessage_1024, receiver,
        ZAVWorldFilter::CheckPartialValid(YRDefine::filterName::filter, content->GetString()));
  }

  void OnSent() {
    YRUtils::ShowNotice("success_to_send_mail");
    ZAVLogicUtil::CloseLogic(this);
  }
};
REGISTER_LOGIC(YRInteractMailLogic);
