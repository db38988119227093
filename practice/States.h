#pragma once

#include <functional>
#include <initializer_list>
#include <map>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/base/Services.h"
#include "practice/Bytes.h"

/// What the server tells the client of the player's state, by push id, made from the world as it is at that
/// moment: of one of its structs, or of several. A feature lists its own beside its answers:
///
///     const States purse{StatesFor::Login, {
///         {3001, [](Player& player) { return I32(player.yuanbao); }},
///     }};
///
/// and after a change an answer says `reply.PushState(3001)`.
namespace Practice {

class State {
 public:
  template <class Handler>
  State(int push, Handler handler) : id(push) {
    SetHandler(std::move(handler), &Handler::operator());
  }
  template <class... Known>
  State(int push, Bytes (*handler)(Known&...)) : id(push) {
    SetHandler<Known...>(handler);
  }

  int id;
  std::function<Bytes(Services& world)> body;

 private:
  template <class Handler, class... Known>
  void SetHandler(Handler handler, Bytes (Handler::*)(Known&...) const) {
    SetHandler<Known...>(std::move(handler));
  }
  template <class... Known, class Handler>
  void SetHandler(Handler handler) {
    body = [handler](Services& world) { return handler(world.Get<std::remove_const_t<Known>>()...); };
  }
};

/// Those for the login are pushed whenever the player enters the game, the others when the client asks.
enum class StatesFor : bool { Login, Request };

class States {
 public:
  States(StatesFor when, std::initializer_list<State> list);

  static const std::map<int, State>& All(StatesFor when);
  /// Nothing when no feature knows it.
  static const State* Find(int id);
  /// Ids that two features list; the client is told of one of them only.
  static const std::vector<int>& ListedTwice();
};

}  // namespace Practice
