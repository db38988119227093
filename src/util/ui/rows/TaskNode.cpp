/*
 * Shows the current task on its button, sized to the task's name, with a pulsing icon for its
 * state.
 */
#include "util/ui/rows/TaskNode.h"

#include <algorithm>

#include "common/NodeEffects.h"
#include "data/cache/YRTaskCacheModel.h"
#include "data/config/Tasks.h"
#include "engine/actions/Action.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"

void YRUIUtils::SetTaskNodeByTaskInfo(CZAVNode& taskNode, const TaskRecord* task) {
  const bool isShown = task && task->IsShown();
  taskNode.SetVisibleAndRespondTouchRecur(isShown);
  if (!isShown) return;

  constexpr float room = 206, rim = 18;
  const auto name = PartOf<CZAVLabel>(taskNode, "lbl_task_name");
  name->SetString(ModelManager::GetJsonModel(YRDefine::JSON::taskdefine)[task->task_id].name);
  // The scale left by an earlier, longer name is undone before the new one is fitted.
  name->SetScale(1);
  YRUtils::ShrinkInto(*name, room);
  // The name counts for at most 206: one that starts at x 50 and measures 300 gives 50 + 206 + 18
  // = 274.
  const float width = name->GetPositionX() + std::min(name->GetContentSize().width, room) + rim;
  for (CZAVNode* part : {&taskNode, PartOf(taskNode, "spt_task_plate").get()})
    part->SetContentSize({width, part->GetContentSize().height});

  const auto icon = PartOf<CZAVSprite>(taskNode, "spt_task_new");
  if (task->task_state == TaskRecord::Running) icon->SetSpriteNameUsingBatch("new_task.png");
  if (task->task_state == TaskRecord::Done) icon->SetSpriteNameUsingBatch("task_done.png");
  // The button is filled again and again; without this the pulses would pile up.
  icon->StopAllActions();
  icon->RunAction(YRUtils::Pulse(1, 1.2f));
}
