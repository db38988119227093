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
  ZAVUILogicExtend* scene = ZAVLogicUtil::OpenLogic(YRDefine::View("Bars"), nullptr);
  scene->SetLogicName(YRDefine::Logic::main);
  return scene;
}

/// Puts empty screens in the place of those of one layout that buttons lead to.
inline void FakeViews(std::initializer_list<YRDefine::View> views) {
  std::string layout = "<layouts>";
  for (const YRDefine::View& view : views)
    layout += "<view name=\"" + std::string(view) + "\" logic=\"ZAVUILogicExtend\"/>";
  Library<Layouts>().Read(views.begin()->layout, layout + "</layouts>");
}
inline void FakeView(const YRDefine::View& view) { FakeViews({view}); }
/// The view of the screen in front.
inline std::string FrontView() { return The<LiveLogics>().Front()->GetView()->GetNodeName(); }
