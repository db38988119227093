/*
 * Keeps the tree of embedded logics, their closing and their timers. A parent shares ownership of
 * its sub-logics while each of them holds a plain pointer back, so both sides are changed
 * together. Destroy raises its flag first, then stops the timers, runs the undo calls, closes the
 * sub-logics and calls OnDestroy last; the loops that draw again and tell of a login stop once
 * that flag is up.
 */
#include "framework/ZAVLogicExtend.h"

#include <algorithm>
#include <utility>

#include "engine/base/Game.h"

ZAVLogicExtend::~ZAVLogicExtend() {
  // Others may still share a sub-logic, and its plain pointer back must not outlive the parent.
  for (const auto& logic : subLogics) logic->parentLogic = nullptr;
  StopAllTimers();
}

void ZAVLogicExtend::SetClassName(std::string_view name) {
  className = name;
  if (logicName.empty()) logicName = name;
}

// Embedded logics.

ZAVLogicExtend* ZAVLogicExtend::GetRootLogic() {
  ZAVLogicExtend* root = this;
  while (root->parentLogic) root = root->parentLogic;
  return root;
}

ZAVLogicExtend* ZAVLogicExtend::GetSubLogicByIndex(std::size_t index) const {
  return index < subLogics.size() ? subLogics[index].get() : nullptr;
}

void ZAVLogicExtend::AddSubLogic(std::shared_ptr<ZAVLogicExtend> logic) {
  if (!logic || logic.get() == this) return;
  // Leaves the former parent first, so that a logic has one parent at a time; the shared pointer
  // held here keeps it alive meanwhile.
  if (logic->parentLogic) logic->parentLogic->RemoveSubLogic(*logic);
  logic->parentLogic = this;
  subLogics.push_back(std::move(logic));
}

void ZAVLogicExtend::RemoveSubLogic(ZAVLogicExtend& logic) {
  if (logic.parentLogic != this) return;
  logic.parentLogic = nullptr;
  std::erase_if(subLogics, [&](const auto& held) { return held.get() == &logic; });
}

ZAVLogicExtend* ZAVLogicExtend::FindSubLogicObject(std::string_view name) const {
  for (const auto& logic : subLogics) {
    if (logic->logicName == name) return logic.get();
    // Goes depth first: what lies inside one sub-logic is found before the next sibling of the
    // same name.
    if (ZAVLogicExtend* deeper = logic->FindSubLogicObject(name)) return deeper;
  }
  return nullptr;
}

// The end.

void ZAVLogicExtend::Destroy() {
  if (std::exchange(waitForDestroy, true)) return;
  StopAllTimers();
  for (const auto& undo : std::exchange(undoAtClose, {})) undo();
  // A logic that gives its borrowed bars back takes them out of this list.
  const auto embedded = subLogics;
  // Walks a copy; a logic that an earlier call gave to another parent fails the test and stays
  // open.
  for (const auto& logic : embedded)
    if (logic->parentLogic == this) logic->Destroy();
  OnDestroy();
}

void ZAVLogicExtend::SetTouchLocksRecur(int locks) {
  SetTouchLocks(locks);
  for (const auto& logic : subLogics) logic->SetTouchLocksRecur(locks);
}

void ZAVLogicExtend::DrawAgain() {
  for (std::size_t i = 0; i < draws.size() && !waitForDestroy; ++i) draws[i]();  // one may end the screen
}

void ZAVLogicExtend::TellLogin() {
  for (std::size_t i = 0; i < callsAtLogin.size() && !waitForDestroy; ++i) callsAtLogin[i]();
}

// Replies of its own.

int ZAVLogicExtend::AskerFor(int messageId) {
  for (const ZAVLogicExtend* logic = this; logic; logic = logic->parentLogic) {
    if (!logic->handlerTable.Find(MFT_OwnReply, std::to_string(messageId))) continue;
    // The number is that of the asking logic, though the handler may be an ancestor's; the
    // ancestor recognises the reply through HasAsked, which searches downwards.
    if (askerNumber == 0) askerNumber = The<ReplyWait>().NewAsker();
    return askerNumber;
  }
  return 0;
}

bool ZAVLogicExtend::HasAsked(int asker) const {
  return asker != 0 && (askerNumber == asker || std::ranges::any_of(subLogics, [asker](const auto& logic) {
                          return logic->HasAsked(asker);
                        }));
}

// Timers.

Scheduler::Id ZAVLogicExtend::StartTimer(Seconds interval, std::string key, std::function<void()> call,
                                         bool once) {
  // A method's key replaces its earlier timer; a lambda has an empty key, so its timers run side
  // by side.
  if (!key.empty()) StopTimerOf(key);
  const auto guarded = [this, call = std::move(call)] {
    const auto keep = weak_from_this().lock();  // a timer may close its own screen
    call();
  };
  Scheduler& timers = The<ScreenTimers>();
  const Scheduler::Id id =
      once ? timers.Once(interval, guarded) : timers.Repeat(interval, [guarded](double) { guarded(); });
  if (key.empty()) {
    // Timers that have run out are dropped here, or the list would grow with each lambda.
    std::erase_if(otherTimers, [&](Scheduler::Id other) { return !timers.IsScheduled(other); });
    otherTimers.push_back(id);
  } else {
    timersByMethod[key] = id;
  }
  return id;
}

void ZAVLogicExtend::StopTimer(Scheduler::Id id) { The<ScreenTimers>().Cancel(id); }

void ZAVLogicExtend::StopTimerOf(const std::string& key) {
  const auto found = timersByMethod.find(key);
  if (found == timersByMethod.end()) return;
  The<ScreenTimers>().Cancel(found->second);
  timersByMethod.erase(found);
}

void ZAVLogicExtend::StopAllTimers() {
  if (timersByMethod.empty() && otherTimers.empty()) return;
  Scheduler& timers = The<ScreenTimers>();
  for (const auto& [method, id] : timersByMethod) timers.Cancel(id);
  for (const Scheduler::Id id : otherTimers) timers.Cancel(id);
  timersByMethod.clear();
  otherTimers.clear();
}
