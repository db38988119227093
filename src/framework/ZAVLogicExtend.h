#pragma once

#include <cstdint>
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
#include "framework/ReplyWait.h"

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
  /// True from the moment its closing is settled, which may still wait among the events.
  bool IsLeaving() const { return isLeaving || waitForDestroy; }
  void SetLeaving() { isLeaving = true; }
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
  /// A push, or the answer to a request, whoever has sent it:
  ///
  ///     OnMessage(YRBridge::Push::dishes, &Self::ShowFire);
  ///     OnMessage(YRBridge::SendBossEntry_1550, &Self::OnEntered);
  template <class Function>
  void OnMessage(MessageId message, Function function) {
    RegisterMessageFunc(std::to_string(message.number), MFT_SocketEventReceived, function);
  }
  template <class Function>
  void OnEvent(std::string_view eventName, Function function) {
    RegisterMessageFunc(eventName, MFT_UserDefined, function);
  }

  /// The reply to a request that this screen, or a part of it, sends with `Ask`. It never hears those of
  /// others. Of a refusal the player is told by itself; `refused` undoes what the request has begun, may take
  /// the error code (see `Refusals`), and returns true when it has told her in its own way:
  ///
  ///     OnReply(YRBridge::SendTributeTaskDone_1323, &Self::OnDelivered, &Self::OnRefused);
  template <class Request, class Done, class Refused = std::nullptr_t>
    requires(Request::isAnsweredInOrder)
  void OnReply(const Request&, Done done, Refused refused = nullptr) {
    OnOwnReply(Request::id, [hear = handlers::Bind(SelfFor<Done>(), done),
                             refuse = handlers::BindRefusal(SelfFor<Refused>(), refused)](Event& event) {
      const int code = event.pack->GetErrCode();
      if (code != 0 && refuse(code)) event.pack->refusalShown = true;
      hear(event);
    });
  }
  /// For bases that know a request by its id alone.
  void OnOwnReply(int messageId, handlers::Handler hear) {
    handlerTable.Set(MFT_OwnReply, std::to_string(messageId), std::move(hear));
  }
  /// As whom this screen asks: 0 when neither it nor one around it waits for its own replies.
  int AskerFor(int messageId);
  /// Whether a reply to that asker belongs to this screen or to a part of it.
  bool HasAsked(int asker) const;

  /// Draws with the method when the screen has set itself up, and again whenever something may have changed
  /// the state that it shows, see `StateChanges`. It is called often, so it writes what is true and begins
  /// nothing.
  template <class Self>
  void Follow(void (Self::*draw)()) {
    Follow([self = static_cast<Self*>(this), draw] { (self->*draw)(); });
  }
  /// The same for what is held as a member.
  void Follow(const std::function<void()>& draw) {
    AtSetUp(draw);
    draws.push_back(draw);
  }
  /// Brings what it shows up to date.
  virtual void DrawAgain();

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
  void StopTimer(Function method) {
    StopTimerOf(KeyOf(method));
  }
  void StopTimer(Scheduler::Id id);

  /// Does something when the screen has set itself up; for what is held as its member.
  void AtSetUp(std::function<void()> call) { callsAtSetUp.push_back(std::move(call)); }
  void TellSetUp() {
    for (const auto& call : std::exchange(callsAtSetUp, {}))
      if (!waitForDestroy) call();  // the one before may have closed it
  }
  /// Does something after each new login, with which the game begins to know everything anew, and when a new
  /// day gives back what a day holds.
  void AtLogin(std::function<void()> call) { callsAtLogin.push_back(std::move(call)); }
  void TellLogin();
  /// Undoes something when the screen closes, before its own `OnDestroy`.
  void AtClose(std::function<void()> undo) { undoAtClose.push_back(std::move(undo)); }

 private:
  std::string logicName, className;
  HandlerTable handlerTable;
  ZAVLogicExtend* parentLogic = nullptr;
  std::vector<std::shared_ptr<ZAVLogicExtend>> subLogics;
  std::vector<std::function<void()>> callsAtSetUp, callsAtLogin, undoAtClose, draws;
  std::unordered_map<std::string, Scheduler::Id> timersByMethod;
  std::vector<Scheduler::Id> otherTimers;
  int askerNumber = 0;  // once it has asked for a reply of its own
  int touchLocks = 0;
  bool respondsToTouch = true;
  bool isLeaving = false, waitForDestroy = false;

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
