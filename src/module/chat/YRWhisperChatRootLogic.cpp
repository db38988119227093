#include "module/chat/ChatLineList.h"
#include "module/chat/ChatRoll.h"
#include "module/chat/ChatScreen.h"
#include "util/chat/YRChatWhisperManager.h"

/// What the player and the partner have whispered to each other.
class YRWhisperChatListLogic final : public ChatLineList, public WhisperChatList {
 public:
  void AddMessage(const ChatPtr& line) override {
    const bool isMissed = AddLine(line);
    if (auto* chat = FindLogic<ChatInput>(); chat && IsShown())
      chat->ShowNewChatTips(isMissed ? line : nullptr);
  }
  /// The conversation that is open now, which counts as read; no lines when there is none.
  void InitCurrentMessages() {
    if (auto* const talk = OpenTalk()) talk->count = 0;
    Reload();
    TakeRows(Stored());  // a list that has grown keeps its rows when it is loaded
    MovePageToBottom();
    if (auto* roll = FindLogic<ChatRoll>()) roll->UpdateNotReadWhisperNum();
  }

 private:
  static WhisperConversation* OpenTalk() {
    return YRChatWhisperManager::GetWhisperDataByRoleName(YRChatWhisperManager::GetOpenPartner());
  }
  std::vector<ChatPtr> Stored() override {
    const auto* talk = OpenTalk();
    if (!talk) return {};
    return {talk->chatlist.begin(), talk->chatlist.end()};
  }
  bool IsInFront() const override { return true; }
};
REGISTER_LOGIC(YRWhisperChatListLogic);

/// A private conversation in the chat: the partner's name over the lines.
class YRWhisperChatRootLogic final : public ZAVUILogicExtend, public WhisperPanel {
  Child<CZAVLabel> partnerName{*this, "lbl_role_name"};

  static YRWhisperChatListLogic* Lines() { return FindLogic<YRWhisperChatListLogic>(); }

  void RegisterCallback() override { OnClick("btn_hide", &YRWhisperChatRootLogic::OnCloseBtnClicked); }

  void RefreshMessage() override {
    partnerName->SetString(YRChatWhisperManager::GetOpenPartner());
    if (auto* chat = FindLogic<ChatInput>()) {
      chat->ShowWhisperChatLogic(true);
      chat->ShowInput(true);
    }
    if (auto* lines = Lines()) lines->InitCurrentMessages();
  }

  void OnCloseBtnClicked() {
    YRChatWhisperManager::SetOpenPartner("");
    if (auto* chat = FindLogic<ChatInput>()) {
      chat->ShowWhisperChatLogic(false);
      chat->ShowInput(false);
      chat->HideExpression();
      chat->ShowNewChatTips(nullptr);
    }
    if (auto* lines = Lines()) lines->InitCurrentMessages();
    if (auto* partners = FindLogic<WhisperPartners>()) partners->ShowAll();
  }
};
REGISTER_LOGIC(YRWhisperChatRootLogic);
