/*
 * Takes a name from the text field and finds the partner for a whisper. The checks run from cheap
 * to costly: an empty name, the player's own, a known conversation, and only then a question to
 * the chat server. Both a known partner and one from the server's reply end in ShowAlone, which
 * makes the list show that single row.
 */
#include "engine/nodes/CZAVTextField.h"
#include "module/chat/ChatParts.h"
#include "protocol/requests/Chat.h"
#include "util/chat/YRChatWhisperManager.h"
#include "util/Screen.h"
#include "util/server/Connections.h"

/// Looks for somebody to whisper to, by name: among the partners first, then at the chat server.
class YRWhisperRootLogic final : public ZAVUILogicExtend, public WhisperSearch {
  Child<CZAVTextField> name{*this, "tfd_player_name"};

  void RegisterCallback() override {
    OnClick("btn_query", &YRWhisperRootLogic::OnQueryBtnClicked);
    OnMessage(YRBridge::SendWhisperPartnerQuery_505, &YRWhisperRootLogic::OnPartnerFound);
  }

  void FocusTextField(bool focus) override {
    if (focus) return name->OnFocus();
    name->OnUnFocus();
    name->SetString("");
  }

  void OnQueryBtnClicked() {
    const std::string& wanted = name->GetString();
    if (wanted.empty()) return YRUtils::ShowNotice("roleName_is_empty");
    if (wanted == YRCacheManager::GetRoleInfoModel().GetRoleName())
      return YRUtils::ShowNotice("whisper_chat_warning");
    // Known partners are found without a connection, so this stands before the check of it.
    if (const auto* known = YRChatWhisperManager::GetWhisperDataByRoleName(wanted)) return ShowAlone(*known);
    if (!YRUtils::CheckChatConnectionValid()) return YRUtils::ShowNotice("socket_send_fail");
    Ask(YRBridge::SendWhisperPartnerQuery_505, wanted);
  }

  void OnPartnerFound(const YRBridge::WhisperPartner_505& partner) {
    // The new conversation starts with one line and is only handed to the list; nothing here
    // stores it in the manager.
    ShowAlone({.name = partner.roleNameReceiver,
               .sex = partner.sex,
               .roleid = partner.roleId_receiver,
               .headinfo = partner.iconID,
               .camp_id = partner.campId_receiver,
               .vip_level = partner.vipLevel,
               .chatlist = {YRBridge::MakeFirstWhisper(partner)}});
  }

  static void ShowAlone(const WhisperConversation& partner) {
    if (auto* partners = FindLogic<WhisperPartners>()) partners->RefreshByData(partner);
  }
};
REGISTER_LOGIC(YRWhisperRootLogic);
