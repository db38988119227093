#pragma once

#include <string>
#include <string_view>

#include "data/cache/YRRoleCacheModel.h"
#include "define/Logics.h"
#include "framework/LogicManager.h"
#include "platform/layout/Layouts.h"

/// A main scene that has nothing but the shared bars and the menu.
inline ZAVUILogicExtend* OpenSceneWithBars() {
  Library<Layouts>().Read("Bars", R"(<layouts><view name="Bars" logic="ZAVUILogicExtend" flow="none">
    <sprite picture="theme/backdrop" at="0,0" size="640x960"/>
    <part style="main_menu" at="44,200"/><part style="common_top"/><part style="common_bottom"/>
    </view></layouts>)");
  ZAVUILogicExtend* scene = ZAVLogicUtil::OpenLogic("Bars", "Bars", nullptr);
  scene->SetLogicName(YRDefine::Logic::main);
  return scene;
}

/// Puts an empty screen in the place of one that a button leads to.
inline void FakeView(std::string_view view, std::string_view configuration) {
  Library<Layouts>().Read(configuration, "<layouts><view name=\"" + std::string(view) +
                                             "\" logic=\"ZAVUILogicExtend\"/></layouts>");
}
/// The view of the screen in front.
inline std::string FrontView() { return The<LiveLogics>().Front()->GetView()->GetNodeName(); }
