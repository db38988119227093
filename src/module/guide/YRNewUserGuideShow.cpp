/*
 * Runs one step of the guide, from its first report to the server until it hands over to the
 * manager. Starting a step closes the touch gate and lists the nodes that can still be tapped;
 * finishing it undoes both. In between, each change of the front window is checked against the
 * screen where the step happens.
 */
#include "module/guide/YRNewUserGuideShow.h"

#include "define/Logics.h"
#include "framework/LogicManager.h"
#include "module/guide/GuideScreens.h"
#include "module/guide/GuideSteps.h"
#include "module/guide/YRNewUserGuideManager.h"
#include "platform/proxy/ClickManager.h"
#include "protocol/requests/Role.h"

namespace {

CSingleT_CZAVClickManager_& Gate() { return The<CSingleT_CZAVClickManager_>(); }
enum GateState : std::uint8_t { Open, Closed };

// Weak, so that a step does not keep a closed screen alive. With no screen in front it is empty,
// and OnNewFront treats that like a place that has closed.
std::weak_ptr<ZAVLogicExtend> FrontScreen() {
  ZAVUILogicExtend* const front = The<LiveLogics>().Front();
  return front ? front->weak_from_this() : std::weak_ptr<ZAVLogicExtend>();
}

}  // namespace

void YRNewUserGuideShow::StartShowGuideStep() {
  constexpr int isShown = 0;
  YRBridge::SendUserGuideStep_1092(step.id, isShown);
  place = FrontScreen();
  Gate().SetClickStrategyType(Closed);
  AddBasicClickNode();
}

// The gate is cleaned before the hand-over, because ShowNextStep may start the next step at once,
// and clearing afterwards would wipe the nodes which that step has just listed.
void YRNewUserGuideShow::FinishShowGuideStep() {
  Gate().SetClickStrategyType(Open);
  Gate().ClearClickInfos();
  YRNewUserGuideManager::ShowNextStep();
}

/// These can be tapped during any step.
void YRNewUserGuideShow::AddBasicClickNode() {
  AddOtherClickNode(YRDefine::Logic::new_user_guide, "guide_node_touch");
  AddOtherClickNode(YRDefine::Logic::YRWatchActingMaskLogic, "RootView");
  AddOtherClickNode(YRDefine::Logic::new_user_guide, "btn_quit_guide");
  AddOtherClickNode("YRFightLogic", "btn_pass");
}

void YRNewUserGuideShow::AddOtherClickNode(std::string_view logicName, std::string_view nodeName) {
  Gate().AddClickInfos(logicName, nodeName);
}

void YRNewUserGuideShow::HappensIn(ZAVLogicExtend& logic) {
  place = logic.weak_from_this();
  OnNewFront();
}

void YRNewUserGuideShow::OpenGate() { Gate().SetClickStrategyType(Open); }

/// A window that nobody has foreseen, a refusal or a new level, must not wait behind the gate for a tap that
/// cannot reach it.
void YRNewUserGuideShow::OnNewFront() {
  const auto logic = place.lock();
  if (!logic || logic->GetWaitForDestroy()) {
    OpenGate();
    return OnPlaceClosed();
  }
  ZAVUILogicExtend* const front = The<LiveLogics>().Front();
  // The place may be only a part of a window, so its root is compared with the front.
  const bool isCovered = front && front != logic->GetRootLogic();
  Gate().SetClickStrategyType(isCovered ? Open : Closed);
  if (GuidePointer* pointer = overlay.GetInstructionLogic()) pointer->Withdraw(isCovered);
}

std::shared_ptr<YRNewUserGuideShow> CreateGuideShowObjByStepModel(const GuideStepRow& step,
                                                                  GuideOverlay& overlay) {
  // The first maker that returns a show wins; the plain step is the fallback, so the result is not
  // null.
  for (const auto make : {MakePointingStep, MakeWaitingStep, MakeMovingStep})
    if (auto show = make(step, overlay)) return show;
  return std::make_shared<YRNewUserGuideShow>(step, overlay);
}
