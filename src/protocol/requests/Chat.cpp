/*
 * Sends the player's profile to the chat server, turns typed text into a whisper and prepares the
 * chat line that opens a conversation. The profile is gathered from the role, family and VIP
 * caches, which have to be filled before the chat login.
 */
#include "protocol/requests/Chat.h"

#include "data/cache/YRChatModel.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"

namespace YRBridge {

void SendLoginToChatServerMessage_500() {
  using Text = std::string_view;
  using std::uint8_t, std::int16_t, std::int32_t;
  // The types fix the order and width of the fields on the wire, so they and the arguments below
  // have to be changed together.
  constexpr ChatRequest<500, Text, uint8_t, uint8_t, uint8_t, Text, int32_t, int32_t, uint8_t, int32_t,
                        uint8_t, Text, Text, int16_t, uint8_t>
      send;
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  const YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();
  send(role.GetRoleName(), role.GetRoleGender(), YRCacheManager::GetVipCacheModel().GetVIPLevel(),
       role.GetOfficerRank(), role.GetHeadInfo(), role.GetRoleID(), family.GetLeagueId(), family.GetCampId(),
       role.GetMeili(), role.GetRoleType(), role.table.attr.title_normal, role.table.attr.title_special,
       role.GetBubbleId(), 1);
}

void SendWhisperMessage(std::string_view text) {
  // The first colon ends the name: "@Bo:at 10:30" goes to "Bo" with the text "at 10:30". Without
  // the "@" or a colon nothing is sent.
  const std::size_t colon = text.find(':');
  if (!text.starts_with('@') || colon == std::string_view::npos) return;
  SendWhisper_502(text.substr(1, colon - 1), text.substr(colon + 1));
}

std::shared_ptr<const YRChatModel> MakeFirstWhisper(const WhisperPartner_505& partner) {
  // A fresh line that holds the partner as receiver; no message text is set here. Callers get it
  // as const.
  auto line = std::make_shared<YRChatModel>();
  line->type = YRDefine::ChatType::whisper;
  line->sex = partner.sex;
  line->iconID = partner.iconID;
  line->vipLevel = partner.vipLevel;
  line->rank = partner.rank;
  line->roleNameReceiver = partner.roleNameReceiver;
  line->roleId_receiver = partner.roleId_receiver;
  line->campId_receiver = partner.campId_receiver;
  line->meili_receiver = partner.meili_receiver;
  line->roleType_receiver = partner.roleType_receiver;
  line->bubble_id = partner.bubble_id;
  return line;
}

}  // namespace YRBridge
