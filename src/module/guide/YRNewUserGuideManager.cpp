#include "module/guide/YRNewUserGuideManager.h"

#include <memory>

#include "common/Notices.h"
#include "common/ScreenStack.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Guide.h"
#include "define/Logics.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/guide/CurrentShow.h"
#include "module/guide/GuideScreens.h"
#include "module/guide/Views.h"
#include "module/intrigues/Doors.h"
#include "module/kitchen/Doors.h"
#include "module/mainscene/MainScene.h"
#include "platform/proxy/ClickManager.h"
#include "protocol/requests/Role.h"
#include "util/Guide.h"

namespace YRNewUserGuideManager {
namespace {

constexpr int lastOfTheOpening = 49, firstBesideTheStart = 100;
constexpr int isOver = 1;  // the guide's state, as the login tells it

/// Of the run, beside `Progress`.
struct Guide {
  std::shared_ptr<YRNewUserGuideShow> current;
  bool bException = false;
  int firstStep = 0;
  bool isStarting = false;  // who starts it goes on by itself when it ends at once
};

GuideOverlay* Overlay() { return FindLogic<GuideOverlay>(); }

/// Where the steps live that a player may come back to in the middle.
void OpenSpecificLogicBeforeGuide(int step) {
  auto* const scene = FindLogic<MainScene>();
  if (!scene) return;
  const auto isWithin = [step](int first, int last) { return step >= first && step <= last; };
  using namespace YRDefine;
  if (isWithin(8, 17) || step == 35) scene->OnSptStageClick();
  if (isWithin(112, 115)) scene->OnSptScrambleClick();
  if (isWithin(205, 299) || step == 305) scene->OnSptPromotioClick();
  if (step == 228) YRUtils::Open(UIView::UIPalaceFight);
  if (isWithin(804, 809)) YRUtils::Open(UIView::UIMansion);
  if (isWithin(810, 821)) YRUtils::Open(UIView::UIKitchenMain);
}

bool OpenOverlay() {
  ZAVLogicExtend* const notification = LogicManager::FindLogic(YRDefine::Logic::notification);
  if (!notification) return false;
  if (!Overlay()) ZAVLogicUtil::OpenLogic(YRDefine::UIView::new_user_guide, notification);
  const auto* const overlay = FindLogic<ZAVUILogicExtend>(YRDefine::Logic::new_user_guide);
  if (!overlay || !overlay->GetView()) return false;
  constexpr int aboveAllPopups = 11000;
  overlay->GetView()->SetZOrder(aboveAllPopups);
  return true;
}

/// Removes the current step with everything that keeps the player from playing on.
void Close() {
  The<Progress>().isInGuide = false;
  The<Guide>().current.reset();
  auto& gate = The<CSingleT_CZAVClickManager_>();
  gate.SetClickStrategyType(0);
  gate.ClearClickInfos();
  ZAVLogicUtil::CloseLogicNow(LogicManager::FindLogic(YRDefine::Logic::new_user_guide));
  YRCacheManager::GetRoleInfoModel().SetNewUserGuideState(isOver);  // until the next login offers it again
}

/// Ends the guide and starts everything that has waited for it.
void End() {
  YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  const bool wasOfferedAtLogin = role.GetNewUserGuideState() != isOver;
  const Guide& guide = The<Guide>();
  const int step = GetCurStep();
  Close();
  if (guide.isStarting) return;
  // The main scene has held back its start for the guide that the login has offered.
  auto* const scene = FindLogic<MainScene>();
  if (guide.firstStep < firstBesideTheStart && wasOfferedAtLogin && scene) scene->StartReceivedMessage();
  if (step < firstBesideTheStart && (step == lastOfTheOpening || guide.bException)) return;
  YRUtils::CheckNewFuncionEnabled(role.GetCurLevel());
}

void ShowStep() {
  auto& [isInGuide, number, type, show, end] = The<Progress>();
  const GuideStepRow* const step = ModelManager::GetJsonModel(YRDefine::JSON::new_user_guide).Find(number);
  GuideOverlay* const overlay = Overlay();
  if (!step || !overlay) return End();
  overlay->BeginStep();
  const auto shown = CreateGuideShowObjByStepModel(*step, *overlay);
  The<Guide>().current = shown;
  isInGuide = true;
  type = step->guide_type;
  shown->StartShowGuideStep();
  // It may have failed or ended already.
  if (The<Guide>().current == shown && step->ndelay > 0) overlay->OfferWayOutAfter(step->ndelay);
}

void Start() {
  if (GetIsInUserGuideState()) return;
  Guide& guide = The<Guide>();
  guide.bException = false;
  guide.firstStep = GetCurStep();
  guide.isStarting = true;
  OpenSpecificLogicBeforeGuide(GetCurStep());
  OpenOverlay() ? ShowStep() : End();
  guide.isStarting = false;
}

}  // namespace

void Prepare() {
  The<Progress>().show = Start;
  The<Progress>().end = Close;
}

std::shared_ptr<YRNewUserGuideShow> GetCurrentShow() {
  return GetIsInUserGuideState() ? The<Guide>().current : nullptr;
}

void ShowNextStep() {
  const auto shown = GetCurrentShow();
  if (!shown || shown->step.rollback == GuideStepRow::complete) return End();
  ++The<Progress>().step;
  ShowStep();
}

void ExitWithException() {
  constexpr int hasFailed = 1;
  YRBridge::SendUserGuideStep_1092(GetCurStep(), hasFailed);
  The<Guide>().bException = true;
  End();
}

}  // namespace YRNewUserGuideManager
