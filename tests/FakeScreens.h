#pragma once

#include <fmt/format.h>

#include <memory>
#include <string>
#include <vector>

#include "engine/nodes/Stage.h"
#include "framework/LayoutBuilder.h"
#include "framework/LogicManager.h"
#include "module/mainscene/MainScene.h"

/// A screen without a layout, for tests of what other layers do with it.
template <class Screen = ZAVUILogicExtend>
std::shared_ptr<Screen> OpenFake(std::string_view name) {
  // The name and the view are set before the screen is registered, so whoever finds it in the
  // LogicManager gets a complete one. The view is empty but as large as the stage.
  auto screen = std::make_shared<Screen>();
  screen->SetClassName(name);
  screen->SetView(std::make_shared<CZAVNode>());
  screen->GetView()->SetContentSize(Stage::size);
  The<Stage>().Windows().AddChild(screen->GetViewPtr());
  screen->RegisterCallback();
  LogicManager::AddLogic(screen);
  return screen;
}

/// What lies over all scenes: notices, the spinner, the task icon.
inline std::shared_ptr<ZAVUILogicExtend> OpenOverlay() {
  // Unlike a fake screen, this one is made from its real layout, and its view goes into the
  // overlay layer instead of among the windows. It is initialized last, when it is on the stage
  // and registered.
  const auto overlay = ZAVLogicUtil::CreateUIByUIAndConfigName({"UINotification", "UINotification"});
  The<Stage>().Overlay().AddChild(overlay->GetViewPtr());
  LogicManager::AddLogic(overlay);
  LayoutBuilder::Initialize(*overlay);
  return overlay;
}

/// Remembers what it was asked for: "SetXuanXiuNum 3".
struct FakeMainScene final : ZAVUILogicExtend, MainScene {
  // Grows with the calls and is not cleared here; a test that cares only about later calls has to
  // clear it itself.
  std::vector<std::string> calls;
  NodePtr taskButton = std::make_shared<CZAVNode>();

  // Puts a space before each value: Note("startPractice", 2, 60) stores "startPractice 2 60", and
  // a call without values stores its bare name. The values must be types that fmt can format.
  template <class... Values>
  void Note(std::string_view call, Values... values) {
    std::string text(call);
    (text.append(fmt::format(" {}", values)), ...);
    calls.push_back(std::move(text));
  }

  void EnterGame() override { Note("EnterGame"); }
  // The bytes are neither read nor noted.
  void OnGameEntered(ZAVByteArray&) override { Note("OnGameEntered"); }
  void StartReceivedMessage() override { Note("StartReceivedMessage"); }
  void BeginHeartbeatScheduler() override { Note("BeginHeartbeatScheduler"); }
  void EndHearbeatScheduler() override { Note("EndHearbeatScheduler"); }
  void PostSocketLiner() override { Note("PostSocketLiner"); }
  void SendOnlineAwardQuery_1597() override { Note("SendOnlineAwardQuery_1597"); }
  void OnSptHaremClick() override { Note("OnSptHaremClick"); }
  void OnSptMarriageClick() override { Note("OnSptMarriageClick"); }
  void OnGoMansionClick() override { Note("OnGoMansionClick"); }
  void OnSptContestClick() override { Note("OnSptContestClick"); }
  void OnSptStageClick() override { Note("OnSptStageClick"); }
  void EnterWatchActingHandler() override { Note("EnterWatchActingHandler"); }
  void OnSptScrambleClick() override { Note("OnSptScrambleClick"); }
  void OnSptPromotioClick() override { Note("OnSptPromotioClick"); }
  void OnRaidClick() override { Note("OnRaidClick"); }
  void DelayOpenTaskWin(const YRDefine::View& view) override { Note("DelayOpenTaskWin", view); }
  void LevelUp() override { Note("LevelUp"); }
  void SetXuanXiuNum(int count) override { Note("SetXuanXiuNum", count); }
  void SetDuobaoNum(int count) override { Note("SetDuobaoNum", count); }
  void startPractice(int type, std::int64_t time) override { Note("startPractice", type, time); }
  void RefreshMainTaskStatus() override { Note("RefreshMainTaskStatus"); }
  // Not noted, as it only asks. The fake keeps ownership, so the pointer is good as long as the
  // fake lives.
  CZAVNode* GetTaskBtn() override { return taskButton.get(); }
  void OnGuanquanStateChanged(int eventId, std::int64_t endTime) override {
    Note("OnGuanquanStateChanged", eventId, endTime);
  }
  void HideBlackMask() override { Note("HideBlackMask"); }
  void ClearEffectHandler() override { Note("ClearEffectHandler"); }
};
