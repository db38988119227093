#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "framework/Replies.h"
#include "net/Request.h"
#include "protocol/requests/Chat.h"
#include "util/Fight.h"
#include "util/Guide.h"
#include "util/things/Cards.h"

/// Requests that also change something here as they go out. The plain ones are in `src/protocol/requests`.
namespace YRBridge {

template <class Sent, void (*also)()>
struct RequestAnd : Sent {
  template <class... Values>
  void operator()(const Values&... values) const {
    Sent::operator()(values...);
    also();
  }
};

// Changes of the team. The role's values from before are kept, so that the screens can show the difference.
/// The role card, the equipment card, and whether it is put on (1) or taken off (0).
inline constexpr RequestAnd<Request<1145, std::int64_t, std::int64_t, std::uint8_t>,
                            YRUtils::AddAtkDfsValueParam>
    SendEquipChangeMessage_1145;
/// The card that comes in, and the one that leaves for it, or 0.
inline constexpr RequestAnd<Request<1146, std::int64_t, std::int64_t>, YRUtils::AddAtkDfsValueParam>
    SendTeamRoleCardChangeMessage_1146;

/// Another of the three teams becomes the current one.
inline constexpr RequestAnd<Request<1178, std::uint8_t>, YRUtils::AddAtkDfsValueParam> SendTeamChoice_1178;

/// Asks for a battle: `inline constexpr FightRequest<1182, std::string_view, std::int16_t>
/// SendTreasureFight_1182;`. The state of fighting begins with it, and ends when the server refuses or
/// nobody waits for the battle any more.
template <int messageId, class... Fields>
struct FightRequest : Request<messageId, Fields...> {
  template <class... Values>
  void operator()(const Values&... values) const {
    Request<messageId, Fields...>::operator()(values...);
    YRUtils::SetFightState(true);
    The<ReplyWait>().OnRefused(messageId, [] { YRUtils::SetFightState(false); });
  }
};
/// Fights the next gate of a raid chapter.
inline constexpr FightRequest<1192, std::int16_t> SendRaidBattle_1192;
/// Fights the next gate of a travel level, on a map that is always open (1188) or open at times (1190): the
/// map's kind, the map and the level.
inline constexpr FightRequest<1188, std::uint8_t, std::int32_t, std::int32_t> SendTravelBattle_1188;
inline constexpr FightRequest<1190, std::uint8_t, std::int32_t, std::int32_t> SendTimedTravelBattle_1190;
/// Challenges the player with that name. The session shows the battle.
inline constexpr FightRequest<1171, std::string_view> SendDuel_1171;
/// The same with a number in place of the name; no screen sends it.
inline constexpr FightRequest<1172, std::int16_t> SendNumberedDuel_1172;
/// Robs a treasure while the guide runs: the player wins. The reply is the battle, a `std::int64_t`.
inline constexpr FightRequest<1186> SendTreasureFightOfGuide_1186;
/// Challenges somebody of the arena: from the candidates (0) or the enemies (1), the role name and the rank.
inline constexpr FightRequest<1243, std::uint8_t, std::string_view, std::int32_t> SendArenaFight_1243;

/// The first line while the task to say something waits completes it.
inline void CountWorldMessage() {
  if (YRUtils::GetTalkTaskEnabled()) YRUtils::SetTalkCounts(YRUtils::GetTalkCounts() + 1);
}
/// A line to the whole world.
inline constexpr RequestAnd<ChatRequest<501, std::string_view>, CountWorldMessage> SendWorldMessage;

}  // namespace YRBridge
