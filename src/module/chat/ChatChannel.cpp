#include "module/chat/ChatChannel.h"

#include "common/Notices.h"
#include "define/Values.h"
#include "util/chat/YRChatWhisperManager.h"
#include "util/server/Connections.h"
#include "util/server/Requests.h"

namespace ChatChannel {

bool Say(int tab, std::string_view line) {
  if (!YRUtils::CheckChatConnectionValid()) {
    YRUtils::ShowNotice("socket_send_fail");
    return false;
  }
  const std::string& partner = YRChatWhisperManager::GetOpenPartner();
  if (tab == YRDefine::ChatListType::whisper && !partner.empty()) YRBridge::SendWhisper_502(partner, line);
  if (tab == YRDefine::ChatListType::all) YRBridge::SendWorldMessage(line);
  if (tab == YRDefine::ChatListType::league) YRBridge::SendFamilyMessage_503(line);
  return true;
}

}  // namespace ChatChannel
