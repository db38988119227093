/*
 * Checks a typed line and hands it to the request that belongs to the tab. Both checks stand
 * before the sending, so a false result means that nothing has gone out.
 */
#include "module/chat/ChatChannel.h"

#include <cstdint>
#include <limits>

#include "common/Notices.h"
#include "define/Values.h"
#include "util/chat/YRChatWhisperManager.h"
#include "util/server/Connections.h"
#include "util/server/Requests.h"

namespace ChatChannel {

bool Say(int tab, std::string_view line) {
  // The limit of 32767 counts bytes, not characters: at three bytes each, 10922 characters still
  // fit.
  constexpr std::size_t longest =
      std::numeric_limits<std::int16_t>::max();  // bytes, as a message counts them
  if (line.size() > longest) {
    YRUtils::ShowNotice("chat_too_long");
    return false;
  }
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
