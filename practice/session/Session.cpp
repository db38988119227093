/*
 * Answers the login to the game server, the entry into the game, and requests for the time and for
 * single states. LogIn compares the session with what the world knows, makes sure that the player
 * has a retinue and hands out a new key, which a later login may name.
 */
#include "practice/session/Session.h"

#include <fmt/format.h>

#include <utility>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/States.h"
#include "practice/World.h"

/// Login to the game server, and the server's clock.
namespace Practice {
namespace {

constexpr std::int16_t noRetinueYet = 3029;

void LogIn(Reply& reply, std::string_view session, std::int32_t card) {
  auto& known = reply.World<Session>();
  // Either the bare id fits or id and last key joined by a hash sign, as in id#key.
  const bool isKnown = session == known.id || session == known.id + "#" + known.key;
  if (!known.id.empty() && !isKnown) reply.Problem("this is no session of the web login");
  auto& player = reply.World<Player>();
  // Only a login with a card sets hasRetinue, and only the first such login adds the card. Without
  // one, the player is refused below until she logs in with a card.
  if (card != 0 && !std::exchange(player.hasRetinue, true))
    reply.World<Cards>().all.push_back({.uuid = 1, .id = card, .places = "1,0,0"});
  if (!player.hasRetinue) {
    reply.Refuse(noRetinueYet);
    return;
  }
  // The counter goes up with each login, so the key differs from the one before.
  known.key = fmt::format("key {} of {}", ++known.logins, player.name);
  reply.Add(Text(known.key), I32(player.roleId), U8(player.gender), Text(player.name), Text("account-1"),
            I16(1), Text("1"), I32(The<Clock>().DateSeconds()), Text("0"));
  reply.SetKey(known.key);
}

void EnterGame(Reply& reply) {
  for (const auto& [id, state] : States::All(StatesFor::Login)) reply.PushState(id);
}

const Answers sessionAnswers{
    {1000, LogIn},
    {1003, EnterGame},
    {1004, [](Reply& reply) { reply.Add(I64(The<Clock>().Date())); }},
    {1006, [](Reply& reply, std::int16_t state) { reply.PushState(state); }},
};

}  // namespace
}  // namespace Practice
