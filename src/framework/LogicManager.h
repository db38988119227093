#pragma once

#include <cstddef>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Log.h"
#include "framework/ZAVMusicDelegateExtend.h"
#include "framework/View.h"
#include "framework/ZAVUILogicExtend.h"

/// How a screen comes in: at once, or growing out of the middle.
enum OpenLogicType { OLT_Common, OLT_Scale };

/// Every live logic in opening order, the last on top, and the events' way to them.
class LiveLogics {
 public:
  LiveLogics();

  const std::vector<std::shared_ptr<ZAVLogicExtend>>& All() const { return logics; }
  void Add(std::shared_ptr<ZAVLogicExtend> logic);
  void Remove(ZAVLogicExtend& logic);
  /// The last opened logic of that name, embedded ones too.
  ZAVLogicExtend* Find(std::string_view name) const;
  ZAVLogicExtend* FindIf(const std::function<bool(ZAVLogicExtend&)>& fits) const;

  ZAVUILogicExtend* Open(std::string_view view, std::string_view configuration, ZAVLogicExtend* parent,
                         OpenLogicType type);
  /// Ends the logic now; `ZAVLogicUtil::CloseLogic` does so in its turn among the events.
  void Close(ZAVLogicExtend& logic);
  void ReplaceScene(std::string_view view, std::string_view configuration);

  /// The topmost screen that takes touches for itself alone.
  ZAVUILogicExtend* Front() const;

 private:
  std::vector<std::shared_ptr<ZAVLogicExtend>> logics;
  std::weak_ptr<ZAVLogicExtend> lastFront;

  void Deliver(Event& event);
  void DeliverNodeEvent(Event& event, CZAVNode& node);
  static void ReadAtOnce(Event& event);
  bool IsHeard(const Event& event) const;
  void DeliverTo(const std::shared_ptr<ZAVLogicExtend>& logic, Event& event);
  void TellNewFront(bool closed);
};

/// The names by which the game reaches the live logics.
namespace LogicManager {

/// The live logic of that name, or nothing.
ZAVLogicExtend* FindLogic(std::string_view name);
std::size_t GetLogicsCount();
/// By opening order, from 0; the last one is the topmost.
ZAVLogicExtend* GetLogicByIndex(std::size_t index);
void AddLogic(std::shared_ptr<ZAVLogicExtend> logic);
void RemoveLogic(ZAVLogicExtend& logic);
/// Off adds a lock to every live logic, on takes one away.
void SetAllLogicsRespondTouch(bool respond);

}  // namespace LogicManager

/// The live logic of that name as the class or interface that the caller needs, or nothing.
template <class Wanted>
Wanted* FindLogic(std::string_view name) {
  ZAVLogicExtend* const logic = LogicManager::FindLogic(name);
  Wanted* const wanted = dynamic_cast<Wanted*>(logic);
  if (logic && !wanted) WriteLog(std::string(name) + " lacks the interface that it is asked for");
  return wanted;
}

/// The last opened live logic with that interface, or nothing: `if (auto* bag = FindLogic<BagRoot>())`. Where
/// several have it at a time, such as the lists of tabs, a name has to say which.
template <class Interface>
Interface* FindLogic() {
  static_assert(!std::is_base_of_v<ZAVLogicExtend, Interface> || std::is_final_v<Interface>,
                "many screens are that: ask for an interface of its own");
  return dynamic_cast<Interface*>(The<LiveLogics>().FindIf(
      [](ZAVLogicExtend& logic) { return dynamic_cast<Interface*>(&logic) != nullptr; }));
}

namespace ZAVLogicUtil {

/// Opens a view of a layout file over a parent, with which it closes, and gives the live screen; nothing when
/// there is no such view.
ZAVUILogicExtend* OpenLogic(const YRDefine::View& view, ZAVLogicExtend* parent,
                            OpenLogicType type = OLT_Common);
/// Closes it in its turn among the events.
void CloseLogic(ZAVLogicExtend* logic);
void CloseLogicNow(ZAVLogicExtend* logic);
/// Builds a view without opening it; the caller gives its logic a place.
std::shared_ptr<ZAVUILogicExtend> CreateUIByUIAndConfigName(const YRDefine::View& view);

void SetMusicDelegate(std::unique_ptr<ZAVMusicDelegateExtend> delegate);

}  // namespace ZAVLogicUtil

namespace SceneManager {
/// Replaces the running scene by a new one that opens the view; what belongs to no screen stays.
void ReplaceSceneWithNewUI(const YRDefine::View& view);
}  // namespace SceneManager
