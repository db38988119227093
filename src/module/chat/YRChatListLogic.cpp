/*
 * Gives the public channels their lists: one class, told its tab and the function that yields the
 * stored lines, is bound to the whole court, the family and the news. Filling, scrolling and
 * dropping old lines are left to ChatLineList. What is added is the memory of a missed line, which
 * the chat screen asks for when its tab is opened again.
 */
#include <utility>

#include "engine/nodes/CZAVSWFNode.h"
#include "module/chat/ChatLineList.h"
#include "module/chat/ChatScreen.h"
#include "util/chat/YRChatManager.h"

/// The lines of one public channel, on its tab of the chat.
class YRChatListLogic : public ChatLineList, public ChatLines {
 public:
  // The result is stored and returned in one step. A later line that is not missed, such as the
  // player's own, therefore clears the flag too.
  bool AddMessage(const ChatPtr& line) override { return needsTip = AddLine(line); }
  bool GetNeedShowNewChatTip() const override { return needsTip; }
  void ForgetNewChatTip() override { needsTip = false; }
  ChatPtr GetLastChatModel() const override { return GetLastSpoken(); }

  /// Titles that move stood still while another tab was open.
  void ResumeSwfNode() override {
    for (int i = 0; i < GetRowsCount(); ++i) {
      const CZAVDataGrid* cell = GetDataGridByIndex(i);
      if (!cell) continue;
      // Only some cells carry a moving title; given a pointer, any_cast answers null for the
      // others instead of throwing.
      if (const auto* title = std::any_cast<std::shared_ptr<CZAVSWFNode>>(&cell->GetUserData())) {
        (*title)->End();
        (*title)->Play();
      }
    }
  }

 protected:
  YRChatListLogic(int tab, const ChatList& (*lines)()) : tab(tab), lines(lines) {}

 private:
  const int tab;
  // A function and not a list, so that Stored reads what the manager holds at that moment.
  const ChatList& (*const lines)();
  bool needsTip = false;

  std::vector<ChatPtr> Stored() override { return {lines().begin(), lines().end()}; }
  bool IsInFront() const override {
    const auto* chat = FindLogic<ChatScreen>();
    // Lists of other tabs can exist at the same time, so a tap on a head counts only for the tab
    // that is open.
    return chat && chat->GetCurChatListType() == tab;
  }
};

struct YRLeagueChatListLogic final : YRChatListLogic {
  YRLeagueChatListLogic()
      : YRChatListLogic(YRDefine::ChatListType::league, YRChatManager::GetLeagueChatList) {}
};
struct YRSystemChatListLogic final : YRChatListLogic {
  YRSystemChatListLogic()
      : YRChatListLogic(YRDefine::ChatListType::system, YRChatManager::GetSystemChatList) {}
};
REGISTER_LOGIC_AS(YRChatListLogic, YRAllChatListLogic, YRDefine::ChatListType::all,
                  YRChatManager::GetAllChatList);
REGISTER_LOGIC(YRLeagueChatListLogic);
REGISTER_LOGIC(YRSystemChatListLogic);
