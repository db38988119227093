#pragma once

#include <initializer_list>
#include <map>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

#include "framework/Handlers.h"

/// The server's messages that no screen may be waiting for: pushes, and replies that count wherever the
/// player is. Each subject lists its own in a file of its own, `src/session/pushes/<Subject>.cpp`:
///
///     namespace YRServerBridge {
///     namespace {
///     void OnYuanbao(ZAVByteArray& pack) { ... }
///     const Pushes purse{
///         {3001, OnYuanbao},
///         {1026, OnUnreadMails, {.startupStep = true}},
///         {1651, {.startupStep = true}},  // says nothing else
///     };
///     }  // namespace
///     }  // namespace YRServerBridge
///
/// The server logic listens to all of them for the whole run. A handler takes the pack, the record that the
/// message carries, or nothing, like a screen's; several parameters are the message's fields in wire order.
/// It is called only when the server did not refuse.
namespace YRServerBridge {

/// What else the message does, refused or not; no handler does it itself.
struct PushEffects {
  bool startupStep = false;   // the main scene sends its next start-up query, once all have read this one
  bool hidesSpinner = false;  // before the handler
  std::vector<int> ends{};    // the wait for these replies, which may be late: it tells what they are about
};

struct Push {
  Push(int messageId, PushEffects also) : id(messageId), effects(also) {}
  template <class Function>
  Push(int messageId, Function function, PushEffects also = {})
      : id(messageId), handler(handlers::Bind<void>(nullptr, std::move(function))), effects(also) {}
  template <class... Args>
  Push(int messageId, void (*function)(Args...), PushEffects also = {})
      : Push(messageId, [function](Args... args) { function(std::forward<Args>(args)...); }, also) {}
  template <class First, class Second, class... More>
  Push(int messageId, void (*function)(First, Second, More...), PushEffects also = {})
      : Push(
            messageId,
            [function](ZAVByteArray& pack) {
              using Fields = std::tuple<std::remove_cvref_t<First>, std::remove_cvref_t<Second>,
                                        std::remove_cvref_t<More>...>;
              Fields fields = ReadInOrder(pack, static_cast<Fields*>(nullptr));
              if (pack.GetAvailable() > 0) TellOfUnreadBytes(pack, typeid(Fields));
              std::apply(function, std::move(fields));
            },
            also) {}

  int id;
  handlers::Handler handler;  // none for a message that only has effects
  PushEffects effects;

 private:
  template <class... Fields>
  static std::tuple<Fields...> ReadInOrder(ZAVByteArray& pack, std::tuple<Fields...>*) {
    return {wire::Read<Fields>(pack)...};  // braces keep the order
  }
};

/// One subject's part of the table. They register themselves and never change.
class Pushes {
 public:
  Pushes(std::initializer_list<Push> list);
  static const std::map<int, Push>& All();
  /// Ids that stand in two subjects' lists; only one of them would be heard.
  static const std::vector<int>& ListedTwice();
};

}  // namespace YRServerBridge
