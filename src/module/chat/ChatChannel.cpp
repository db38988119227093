#include "module/chat/ChatChannel.h"

#include "common/Notices.h"
#include "define/Values.h"
#include "module/chat/ChatScreen.h"
#include "util/Connections.h"
#include "util/Requests.h"

namespace ChatChannel {

bool Say(int tab, std::string_view line) {
  if (!YRUtils::CheckChatConnectionValid()) {
    YRUtils::ShowNotice("socket_send_fail");
    return false;
  }
  if (const std::string* partner = YRUtils::GetParam(YRDefine::Param::whisper_rolename))
    YRBridge::SendMessage_502(*partner, line);
  else if (tab == YRDefine::ChatListType::all)
    YRBridge::SendWorldMessage(line);
  else if (tab == YRDefine::ChatListType::league)
    YRBridge::SendMessage_503(line);
  return true;
}

}  // namespace ChatChannel
