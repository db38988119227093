#pragma once

#include <cstddef>
#include <memory>
#include <string>
#include <string_view>

#include "engine/base/Log.h"
#include "framework/LiveLogics.h"
#include "framework/View.h"
#include "framework/ZAVMusicDelegateExtend.h"

/// The names by which the game reaches the live logics.
namespace LogicManager {

/// The live logic of that name, or nothing.
ZAVLogicExtend* FindLogic(std::string_view name);
std::size_t GetLogicsCount();
/// By opening order, from 0; the last one is the topmost.
ZAVLogicExtend* GetLogicByIndex(std::size_t index);
void AddLogic(std::shared_ptr<ZAVLogicExtend> logic);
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
/// there is no such view, or when the parent has closed meanwhile.
ZAVUILogicExtend* OpenLogic(const YRDefine::View& view, ZAVLogicExtend* parent);
/// Lets a screen that has just opened grow out of the middle; nothing when there is none.
void GrowIn(ZAVUILogicExtend* screen);
/// Closes it in its turn among the events.
void CloseLogic(ZAVLogicExtend* logic);
/// The same for the screen of that class, if there is one.
void CloseIfOpen(std::string_view name);
void CloseLogicNow(ZAVLogicExtend* logic);
/// Builds a view without opening it; the caller gives its logic a place.
std::shared_ptr<ZAVUILogicExtend> CreateUIByUIAndConfigName(const YRDefine::View& view);

void SetMusicDelegate(std::unique_ptr<ZAVMusicDelegateExtend> delegate);

}  // namespace ZAVLogicUtil

namespace SceneManager {
/// Replaces the running scene by a new one that opens the view; what belongs to no screen stays.
void ReplaceSceneWithNewUI(const YRDefine::View& view);
}  // namespace SceneManager
