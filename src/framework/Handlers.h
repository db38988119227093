#pragma once

#include <any>
#include <cstddef>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

#include "framework/Replies.h"
#include "platform/Events.h"

/// A handler takes what it needs: nothing, the node (as any node class), the touch, the pack, the reply's
/// text, an event's payload, or the record that a message carries. Of a message that the server refused only
/// those hear that take the pack or the event; the others are spared it, and the player has read why.

/// A message: the answer to a request, or the one with that number.
struct MessageId {
  constexpr MessageId(int id) : number(id) {}  // NOLINT: named as it is
  template <class Request>
    requires requires { Request::id; }
  constexpr MessageId(const Request&) : number(Request::id) {}  // NOLINT

  int number;
};

namespace handlers {

template <class Function>
struct Signature : Signature<decltype(&Function::operator())> {};
template <class Self, class Result, class... Args>
struct Signature<Result (Self::*)(Args...)> {
  using Arguments = std::tuple<Args...>;
};
template <class Self, class Result, class... Args>
struct Signature<Result (Self::*)(Args...) const> {
  using Arguments = std::tuple<Args...>;
};

template <class T>
using Plain = std::remove_cvref_t<T>;

/// Whether the event can give the handler what it asks for; a refused message gives no record.
template <class Wanted>
struct Argument {
  using Value = Plain<Wanted>;
  Event& event;
  NodePtr node;

  bool IsThere() {
    if constexpr (std::is_base_of_v<CZAVNode, Value>) {
      node = event.node.lock();
      return dynamic_cast<Value*>(node.get()) != nullptr;
    } else if constexpr (std::is_same_v<Value, Touch> || std::is_same_v<Value, Event>) {
      return true;
    } else if constexpr (std::is_same_v<Value, std::string_view>) {
      return !event.pack || ReplyOf<std::string>(*event.pack) != nullptr;
    } else if constexpr (std::is_same_v<Value, ZAVByteArray>) {
      if (event.pack) event.pack->Reset();
      return event.pack != nullptr;
    } else {
      return (event.pack ? ReplyOf<Value>(*event.pack) : std::any_cast<Value>(&event.payload)) != nullptr;
    }
  }

  decltype(auto) Get() {
    if constexpr (std::is_base_of_v<CZAVNode, Value>)
      return static_cast<Value&>(*node);
    else if constexpr (std::is_same_v<Value, Touch>)
      return static_cast<const Touch&>(event.touch);
    else if constexpr (std::is_same_v<Value, Event>)
      return static_cast<Event&>(event);
    else if constexpr (std::is_same_v<Value, std::string_view>)
      return Text();
    else if constexpr (std::is_same_v<Value, ZAVByteArray>)
      return static_cast<ZAVByteArray&>(*event.pack);
    else
      return static_cast<const Value&>(event.pack ? *ReplyOf<Value>(*event.pack)
                                                  : *std::any_cast<Value>(&event.payload));
  }

 private:
  std::string_view Text() const {
    if (event.pack) return *ReplyOf<std::string>(*event.pack);
    if (const auto* text = std::any_cast<std::string>(&event.payload)) return *text;
    return event.text;
  }
};

template <class Call, class... Wanted>
void CallWith(Call& call, Event& event, std::tuple<Wanted...>*) {
  constexpr bool hearsRefusals =
      (... || (std::is_same_v<Plain<Wanted>, ZAVByteArray> || std::is_same_v<Plain<Wanted>, Event>));
  if (!hearsRefusals && event.pack && event.pack->GetErrCode() != 0) return Refusals::Tell(*event.pack);
  std::tuple<Argument<Wanted>...> arguments{Argument<Wanted>{event, nullptr}...};
  const bool complete = std::apply([](auto&... argument) { return (argument.IsThere() && ...); }, arguments);
  if (complete) std::apply([&](auto&... argument) { call(argument.Get()...); }, arguments);
}

using Handler = std::function<void(Event&)>;

/// A handler from a method of the screen or from a lambda.
template <class Self, class Function>
Handler Bind(Self* self, Function function) {
  using Arguments = typename Signature<Function>::Arguments;
  if constexpr (std::is_member_function_pointer_v<Function>) {
    return [self, function](Event& event) {
      auto call = [&](auto&&... given) { (self->*function)(std::forward<decltype(given)>(given)...); };
      CallWith(call, event, static_cast<Arguments*>(nullptr));
    };
  } else {
    return [function](Event& event) mutable { CallWith(function, event, static_cast<Arguments*>(nullptr)); };
  }
}

/// What a screen does when the server refuses. It may take the error code, and answers true when the player
/// needs no other notice.
template <class Self, class Function>
std::function<bool(int)> BindRefusal(Self* self, Function function) {
  if constexpr (std::is_same_v<Function, std::nullptr_t>) {
    return [](int) { return false; };
  } else {
    return [self, function](int code) mutable {
      const auto call = [&] {
        if constexpr (std::is_invocable_v<Function, Self*, int>)
          return std::invoke(function, self, code);
        else if constexpr (std::is_invocable_v<Function, Self*>)
          return std::invoke(function, self);
        else if constexpr (std::is_invocable_v<Function, int>)
          return function(code);
        else
          return function();
      };
      if constexpr (std::is_same_v<decltype(call()), bool>) return call();
      return call(), false;
    };
  }
}

}  // namespace handlers

/// The handlers that one screen has registered, by kind and name.
class HandlerTable {
 public:
  using Handler = handlers::Handler;
  /// Shared, so that a handler that replaces itself still ends its own run.
  using HandlerPtr = std::shared_ptr<Handler>;

  /// A second handler under the same kind and name takes the place of the first.
  void Set(MessageKind kind, std::string_view name, Handler handler);
  /// The handler of exactly this name.
  HandlerPtr Find(MessageKind kind, std::string_view name) const;
  /// The handler of this name, else of its longest start that ends in "_": "btn_buy_" hears "btn_buy_3".
  HandlerPtr FindByStart(MessageKind kind, std::string_view name) const;
  /// All names registered with that kind.
  std::vector<std::string> Names(MessageKind kind) const;

 private:
  using Key = std::pair<MessageKind, std::string>;
  using View = std::pair<MessageKind, std::string_view>;
  struct Less {
    using is_transparent = void;
    template <class A, class B>
    bool operator()(const A& a, const B& b) const {
      return View(a.first, a.second) < View(b.first, b.second);
    }
  };
  std::map<Key, HandlerPtr, Less> table;
};
