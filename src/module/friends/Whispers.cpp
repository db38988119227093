/*
 * Looks for the open chat, opens it from the main scene if needed, and hands back its `ChatVisit`.
 */
#include "module/friends/Whispers.h"

#include "module/chat/ChatScreen.h"
#include "module/chat/Doors.h"
#include "util/Screen.h"

ChatVisit* OpenWhispers() {
  if (!LogicManager::FindLogic(YRDefine::Logic::chat))
    YRUtils::OpenFromMainScene(YRDefine::UIView::chat, YRDefine::Param::is_private_chat, true);
  return FindLogic<ChatVisit>();
}
