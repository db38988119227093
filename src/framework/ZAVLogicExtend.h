#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/base/Scheduler.h"
#include "engine/base/Seconds.h"
#include "framework/Handlers.h"

using std::chrono_literals::operator""s;

/// The root of everything that hears events: the screens, and the logics that are never seen (the server
/// logic). A logic registers what it wants to hear in `RegisterCallback` and fills itself in
/// `CustomInitializeAfterDataAndResLoaded`. What it holds ends with it: handlers, timers, and whatever was
/// given to `AtClose`.
class ZAVLogicExtend : public std::enable_shared_from_this<ZAVLogicExtend> {
 public:
  ZAVLogicExtend() = default;
  virtual ~ZAVLogicExtend();
  ZAVLogicExtend(const ZAVLogicExtend&) = delete;
  ZAVLogicExtend& operator=(const ZAVLogicExtend&) = delete;

  /// The name under which it is found; that of its class unless set.
  const std::string& GetLogicName() const { return logicName; }
  void SetLogicName(std::string_view name) { logicName = name; }
  /// The name that it was made by.
  const std::string& GetClassName() const { return className; }
  void SetClassName(std::string_view name);

  // The framework calls these, in this order. They are the screen's own: a base, or a part of the screen with
  // a class of its own, registers what it wants to hear in its constructor.
  virtual void RegisterCallback() {}
  virtual void CustomInitializeBeforeDataAndResLoaded() {}
  virtual void CustomInitializeAfterDataAndResLoaded() {}
  virtual void OnDestroy() {}

  // Embedded logics: lists, tabs, and the bars that a screen borrows.
  ZAVLogicExtend* GetParentLogic() const { return parentLogic; }
  ZAVLogicExtend* GetRootLogic();
  const std::vector<std::shared_ptr<ZAVLogicExtend>>& GetSubLogics() const { return subLogics; }
  ZAVLogicExtend* GetSubLogicByIndex(std::size_t index) const;
  /// Takes the logic over from whoever held it.
  void AddSubLogic(std::shared_ptr<ZAVLogicExtend> logic);
  void RemoveSubLogic(ZAVLogicExtend& logic);
  /// The logic of that name among the embedded ones, at any depth.
  ZAVLogicExtend* FindSubLogicObject(std::string_view name) const;

  /// True from the moment it closes; it hears nothing more.
  bool GetWaitForDestroy() const { return waitForDestroy; }
  /// Ends all that it holds, then calls `OnDestroy`, the embedded logics' first.
  void Destroy();

  // Touch. The logic's own switch and the locks are two things; touches pass when it is on and no lock is
  // left.
  virtual bool GetIsRespondTouch() const { return respondsToTouch; }
  virtual void SetIsRespondTouch(bool respond) { respondsToTouch = respond; }
  int GetTouchLocks() const { return touchLocks; }
  void SetTouchLocks(int locks) { touchLocks = locks > 0 ? locks : 0; }
  void SetTouchLocksRecur(int locks);

  HandlerTable& GetHandlers() { return handlerTable; }
  const HandlerTable& GetHandlers() const { return handlerTable; }

  // Registering. A handler is a method or a lambda and takes what it needs.
  template <class Function>
  void RegisterMessageFunc(std::string_view name, MessageKind kind, Function function) {
    handlerTable.Set(kind, name, handlers::Bind(SelfFor<Function>(), function));
  }
  template <class Function>
  void OnClick(std::string_view nodeName, Function function) {
    RegisterMessageFunc(nodeName, MFT_Click, function);
  }
  template <class Function>
  void OnMessage(int messageId, Function function) {
    RegisterMessageFunc(std::to_string(messageId), MFT_SocketEventReceived, function);
  }
  template <class Function>
  void OnEvent(std::string_view eventName, Function function) {
    RegisterMessageFunc(eventName, MFT_UserDefined, function);
  }

  // Timers. A method has one timer: starting it again replaces it.
  template <class Function>
  Scheduler::Id Every(Seconds interval, Function function) {
    return StartTimer(interval, KeyOf(function), TimerCall(function), false);
  }
  template <class Function>
  Scheduler::Id After(Seconds delay, Function function) {
    return StartTimer(delay, KeyOf(function), TimerCall(function), true);
  }
  template <class Function>
  requires std::is_member_function_pointer_v<Function>
  void StopTimer(Function method) { StopTimerOf(KeyOf(method)); }
  void StopTimer(Scheduler::Id id);

  /// Does something when the screen has set itself up; for what is held as its member.
  void AtSetUp(std::function<void()> call) { callsAtSetUp.push_back(std::move(call)); }
  void TellSetUp() {
    for (const auto& call : std::exchange(callsAtSetUp, {})) call();
  }
  /// Undoes something when the screen closes, before its own `OnDestroy`.
  void AtClose(std::function<void()> undo) { undoAtClose.push_back(std::move(undo)); }

 private:
  std::string logicName, className;
  HandlerTable handlerTable;
  ZAVLogicExtend* parentLogic = nullptr;
  std::vector<std::shared_ptr<ZAVLogicExtend>> subLogics;
  std::vector<std::function<void()>> callsAtSetUp, undoAtClose;
  std::unordered_map<std::string, Scheduler::Id> timersByMethod;
  std::vector<Scheduler::Id> otherTimers;
  int touchLocks = 0;
  bool respondsToTouch = true;
  bool waitForDestroy = false;

  template <class Function>
  struct Owner {
    using Type = ZAVLogicExtend;
  };
  template <class Member, class Self>
  struct Owner<Member Self::*> {
    using Type = Self;
  };
  template <class Function>
  auto* SelfFor() {
    return static_cast<typename Owner<Function>::Type*>(this);
  }

  template <class Function>
  std::function<void()> TimerCall(Function function) {
    if constexpr (std::is_member_function_pointer_v<Function>)
      return [self = SelfFor<Function>(), function] { (self->*function)(); };
    else
      return function;
  }
  template <class Function>
  static std::string KeyOf(const Function& function) {
    if constexpr (std::is_member_function_pointer_v<Function>)
      return {reinterpret_cast<const char*>(&function), sizeof function};
    else
      return {};
  }
  Scheduler::Id StartTimer(Seconds interval, std::string key, std::function<void()> call, bool once);
  void StopTimerOf(const std::string& key);
  void StopAllTimers();
};

/// The native framework's name for the same thing.
using CZAVLogic = ZAVLogicExtend;
