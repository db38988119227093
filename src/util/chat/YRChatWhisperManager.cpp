/*
 * Keeps private chat by partner name and tells whichever chat screens are open about new lines. A
 * packet from the server becomes a line, is filed under the other person's name, and then updates
 * the open list, the chat screen's icon or, without that screen, a remembered flag. Conversations
 * and the flag live in one shared object, while the open partner is held separately with a stamp
 * that makes it lapse. Unread counts rise on filing and are summed on request.
 */
#include "util/chat/YRChatWhisperManager.h"

#include <algorithm>

#include "common/Notices.h"
#include "common/ScreenStack.h"
#include "common/Texts.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Logics.h"
#include "framework/LogicManager.h"
#include "module/chat/ChatParts.h"
#include "module/chat/ChatRoll.h"
#include "module/chat/ChatScreen.h"
#include "platform/bytes/Wire.h"

namespace YRChatWhisperManager {
namespace {

struct PrivateChat {
  Conversations conversations;
  bool showNewWhisperMsgIcon = false;
};

struct OpenConversation {
  std::string partner;
  int waysHome = 0;  // when it was opened
};

bool IsOwnLine(const YRChatModel& line) {
  return line.roleName == YRCacheManager::GetRoleInfoModel().GetRoleName();
}

// Takes the side of the line that is not the player, so the conversation describes the partner
// even when the player wrote first.
WhisperConversation StartConversation(const YRChatModel& line) {
  if (IsOwnLine(line))
    return {.name = line.roleNameReceiver,
            .sex = line.sex_receiver,
            .roleid = line.roleId_receiver,
            .headinfo = line.headReceiver,
            .camp_id = line.campId_receiver,
            .vip_level = line.vipLevel_receiver};
  return {.name = line.roleName,
          .sex = line.sex,
          .roleid = line.roleId,
          .headinfo = line.iconID,
          .camp_id = line.campId,
          .vip_level = line.vipLevel};
}

void AddLine(const ChatPtr& line) {
  const std::string& partner = IsOwnLine(*line) ? line->roleNameReceiver : line->roleName;
  WhisperConversation* talk = GetWhisperDataByRoleName(partner);
  // The first line with a partner creates the entry; later lines leave its name, level and picture
  // as they were.
  if (!talk) talk = &(The<PrivateChat>().conversations[partner] = StartConversation(*line));
  YRChatManager::AddModelToTable(talk->chatlist, line);
  // The unread count is held to the lines actually kept: with 3 kept and 3 unread, one more line
  // gives min(4, 3) = 3.
  talk->count = std::min(talk->count + 1, static_cast<int>(talk->chatlist.size()));

  auto* list = FindLogic<WhisperChatList>();
  if (!list || GetOpenPartner() != partner) return;
  const auto* screen = FindLogic<ChatScreen>();
  // The open partner outlasts a change of tab, so the line counts as read only while the whisper
  // tab is in front.
  if (screen && screen->GetCurChatListType() == YRDefine::ChatListType::whisper) talk->count = 0;
  list->AddMessage(line);
}

void ShowThatSomethingCame(ChatScreen& screen) {
  screen.ShowNewMsgIcon(YRDefine::ChatListType::whisper);
  const bool showsPartners =
      screen.GetCurChatListType() == YRDefine::ChatListType::whisper && GetOpenPartner().empty();
  auto* partners = showsPartners ? FindLogic<WhisperPartners>() : nullptr;
  if (partners) partners->ShowAll();
}

}  // namespace

void ctor() { The<PrivateChat>() = {}; }

void CreateAndPushNewWhisperChatModel(ZAVByteArray& pack) {
  const auto line = std::make_shared<YRChatModel>();
  line->type = YRDefine::ChatType::whisper;
  static_cast<ChatSender&>(*line) = pack.Get<ChatSender>();
  static_cast<ChatReceiver&>(*line) = pack.Get<ChatReceiver>();
  line->content = pack.GetUtf8();
  // Filing comes first because the partner list and the unread number refreshed below are built
  // from the stored conversations.
  AddLine(line);

  if (auto* screen = FindLogic<ChatScreen>()) {
    ShowThatSomethingCame(*screen);
  } else {
    SetShowNewWhisperMsgIcon(true);
    if (!IsOwnLine(*line)) YRUtils::ShowStringTip(TextWith("new_chat", line->roleName));
  }
  if (auto* roll = FindLogic<ChatRoll>()) roll->UpdateNotReadWhisperNum();
}

int GetWhisperCount() { return static_cast<int>(GetWhisperDataList().size()); }
const Conversations& GetWhisperDataList() { return The<PrivateChat>().conversations; }

// The pointer leads into the map: adding other partners leaves it valid, but erasing this one or
// calling ctor() does not.
WhisperConversation* GetWhisperDataByRoleName(std::string_view name) {
  Conversations& conversations = The<PrivateChat>().conversations;
  const auto found = conversations.find(name);
  return found == conversations.end() ? nullptr : &found->second;
}

void CleanChatDataByRoleName(std::string_view name) {
  Conversations& conversations = The<PrivateChat>().conversations;
  const auto found = conversations.find(name);
  if (found != conversations.end()) conversations.erase(found);
}

int GetNotReadedWhisperChatNum() {
  int unread = 0;
  for (const auto& [name, talk] : GetWhisperDataList()) unread += talk.count;
  return unread;
}

// A changed stamp empties the name on the next read. A partner opened at 3 is gone once
// GetWaysHome() gives 4.
const std::string& GetOpenPartner() {
  auto& open = The<OpenConversation>();
  if (open.waysHome != YRUtils::GetWaysHome()) open.partner.clear();
  return open.partner;
}
void SetOpenPartner(std::string_view name) {
  The<OpenConversation>() = {std::string(name), YRUtils::GetWaysHome()};
}

void SetShowNewWhisperMsgIcon(bool show) { The<PrivateChat>().showNewWhisperMsgIcon = show; }
bool GetShowNewWhisperMsgIcon() { return The<PrivateChat>().showNewWhisperMsgIcon; }

}  // namespace YRChatWhisperManager
