/*
 * Points at the empty equipment slot that the running task asks for, with the arrow of the new
 * players' guide but without its veil. Each of the four calls compares its own task with the
 * current one, so those that do not fit leave the arrow alone; the one that fits points while the
 * slot is empty and stops once it is filled.
 */
#include "module/guide/YRIntelligentGuideManager.h"

#include <string_view>

#include "common/Notices.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRTaskCacheModel.h"
#include "define/Logics.h"
#include "framework/LogicManager.h"
#include "module/guide/GuideScreens.h"
#include "module/guide/Views.h"

namespace {

/// A task that asks for a piece of equipment, and the slot of the team screen that takes it.
struct SlotTask {
  int id;
  std::string_view slot;
};
constexpr SlotTask dress{1002, "data_grid_dress"}, jewel{1015, "data_grid_jew"},
    treasure{1017, "data_grid_treasure"}, pet{1030, "data_grid_pet"};

// Shared by all calls, so that repeated ones do not start the arrow again. It can still be true
// after the overlay has been closed elsewhere, which is why PointTo also looks whether that is
// open.
struct TaskPointer {
  bool isPointing = false;
};

/// The guide of new players has the same overlay, and comes first.
bool IsGuideRunning() { return YRNewUserGuideManager::GetIsInUserGuideState(); }

GuideOverlay* OverlayForTask() {
  ZAVLogicExtend* const notification = LogicManager::FindLogic(YRDefine::Logic::notification);
  if (!notification) return nullptr;
  if (!LogicManager::FindLogic(YRDefine::Logic::new_user_guide))
    ZAVLogicUtil::OpenLogic(YRDefine::UIView::new_user_guide, notification);
  return FindLogic<GuideOverlay>();
}

void PointTo(std::string_view slotName) {
  const bool isOpen =
      LogicManager::FindLogic(YRDefine::Logic::new_user_guide);  // the guide may have closed it
  if ((The<TaskPointer>().isPointing && isOpen) || IsGuideRunning()) return;
  const auto* const team = FindLogic<ZAVUILogicExtend>("YRLineUpLogic");
  const NodePtr slot = team ? team->FindNode(slotName) : nullptr;
  GuideOverlay* const overlay = slot ? OverlayForTask() : nullptr;
  GuidePointer* const pointer = overlay ? overlay->GetInstructionLogic() : nullptr;
  if (!pointer) return;
  pointer->ShowInstructionTipsWithOutMask(*slot, "r");
  The<TaskPointer>().isPointing = true;
}

void Guide(const SlotTask& wanted, bool slotEmpty) {
  const TaskRecord* const task = YRCacheManager::GetTaskCacheModel().GetTaskData();
  if (!task || task->task_id != wanted.id || task->task_state != TaskRecord::Running) return;
  slotEmpty ? PointTo(wanted.slot) : YRIntelligentGuideManager::StopGuide();
}

}  // namespace

namespace YRIntelligentGuideManager {

void GuideToDress(bool slotEmpty) { Guide(dress, slotEmpty); }
void GuideToJew(bool slotEmpty) { Guide(jewel, slotEmpty); }
void GuideToTreasure(bool slotEmpty) { Guide(treasure, slotEmpty); }
void GuideToPet(bool slotEmpty) { Guide(pet, slotEmpty); }

void StopGuide() {
  // The flag is cleared in any case, but the overlay is closed only if it was in use for a task
  // and no guide is running, which would need it.
  if (std::exchange(The<TaskPointer>().isPointing, false) && !IsGuideRunning())
    ZAVLogicUtil::CloseIfOpen(YRDefine::Logic::new_user_guide);
}

}  // namespace YRIntelligentGuideManager
