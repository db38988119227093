/*
 * Shows the current main-line task with its progress and award. `InitView` draws all of it anew
 * from the cache, at the start, whenever followed data changes and after a claim. The button
 * either leads to the goal through `GoToGoal` or claims the award, and `OnAwardTaken` then shows
 * what was won and goes on to the next task or closes.
 */
#include "common/NodeEffects.h"
#include "data/cache/YRTaskCacheModel.h"
#include "data/config/Tasks.h"
#include "module/mainscene/MainScene.h"
#include "module/task/TaskGoals.h"
#include "module/task/YRTaskProgressData.h"
#include "protocol/requests/Tasks.h"
#include "util/things/Awards.h"
#include "util/ui/AwardCells.h"
#include "util/ui/rows/TaskNode.h"
#include "util/ui/TextLabels.h"

/// The player's current task of the main line. Its button leads to where the goal is reached and later claims
/// the award.
class YRMainTaskTipLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVSprite> title{*this, "spt_title"};
  Child<CZAVLabel> name{*this, "lbl_name"}, description{*this, "lbl_desc"}, progress{*this, "lbl_plan"};
  Child<CZAVNode> award{*this, "datagrid_award"};
  Child<CZAVBtn> go{*this, "btn_go"};
  // Kept as a member because the callback in `OnAwardTaken` reads it later, when the award has
  // been shown; 0 means that no task follows.
  std::optional<int> nextTask;  // since the last claim

  void RegisterCallback() override {
    OnClick("btn_go", &YRMainTaskTipLogic::OnGoBtnClicked);
    OnClick("btn_close_task", &YRMainTaskTipLogic::Close);
    OnReply(YRBridge::SendTaskAward_1093, &YRMainTaskTipLogic::OnAwardTaken);
    // There is no further task after the last one; its award comes with the reply.
    Follow([this] {
      if (Definition()) InitView();
    });
  }
  void CustomInitializeAfterDataAndResLoaded() override { InitView(); }
  void Close() { ZAVLogicUtil::CloseLogic(this); }

  static const TaskRecord* Task() { return YRCacheManager::GetTaskCacheModel().GetTaskData(); }
  static const TaskDefineRow* Definition() {
    const TaskRecord* const task = Task();
    return task ? ModelManager::GetJsonModel(YRDefine::JSON::taskdefine).GetTaskInfoById(task->task_id)
                : nullptr;
  }

  void InitView() {
    const TaskDefineRow* const definition = Definition();
    if (!definition) return Close();  // the icon outlasts the last task
    // There is a definition only if there is a task, so the pointer can be followed here.
    const TaskRecord& task = *Task();
    name->SetString(fmt::format("{}{}", XMLManager::GetString("mainline"), definition->name));
    description->SetString(definition->desc);
    constexpr float room = 460;
    // The last task's text may have been shrunk, so the scale is reset before this one is
    // measured.
    description->SetScale(1);
    YRUtils::ShrinkInto(*description, room);
    ShowProgress(task);
    YRUtils::UpdateButtonText(*go, XMLManager::GetString(fmt::format("task_btn_{}", task.task_state)));
    YRUIUtils::SetAwardDataGridByAward(*award, definition->award);
  }

  void ShowProgress(const TaskRecord& task) {
    const TaskProgress is = YRTaskProgressData::GetTaskProgress(task);
    // The running state adds a line as a child. Without this, each redraw would lay another one
    // over it.
    progress->RemoveAllChildren();
    switch (task.task_state) {
      case TaskRecord::Running: {
        title->SetSpriteNameUsingBatch("title_new_task.png");
        // The label's own text is blanked, since the child line, centred in it, shows the numbers.
        progress->SetString(" ");
        const auto text = YRUIUtils::AddOneLine(*progress, fmt::format("ο{}β/{}", is.done, is.target), 500,
                                                24, 24, {255, 255, 255});
        text->SetAnchorPoint({0.5F, 0.5F});
        const Size size = progress->GetContentSize();
        return text->SetPosition(size.width / 2, size.height / 2);
      }
      case TaskRecord::Done:
        title->SetSpriteNameUsingBatch("title_task_finished.png");
        return progress->SetString(fmt::format(" {}/{}", is.value, is.target));
      default:
        title->SetSpriteNameUsingBatch("");
    }
  }

  void OnGoBtnClicked() {
    const TaskDefineRow* const definition = Definition();
    if (!definition) return Close();
    if (Task()->task_state == TaskRecord::Done) Ask(YRBridge::SendTaskAward_1093, Task()->task_id);
    // If the goal's screen was open already, this window only lies over it and closes. Otherwise
    // `GoToGoal` has led the player away.
    if (Task()->task_state == TaskRecord::Running && GoToGoal(definition->jump) == GoalIs::Open) Close();
  }

  void OnAwardTaken(const YRBridge::TaskAward_1093& claimed) {
    nextTask = claimed.nextTask;
    if (claimed.nextTask == 0) {
      // The cache and the icon in the main scene are cleared here, as no next task will replace
      // the old one.
      YRCacheManager::GetTaskCacheModel().SetHasTask(false);
      if (auto* scene = FindLogic<MainScene>(); scene && scene->GetTaskBtn())
        YRUIUtils::SetTaskNodeByTaskInfo(*scene->GetTaskBtn(), nullptr);
    }
    // An award of this kind gets a short notice and no window, so there is nothing to wait for and
    // this closes at once, even if a task follows.
    if (claimed.award.starts_with("B_")) {
      YRUtils::ShowNotificationNormal(YRUtils::ParserAwardDescByAwardConfig(claimed.award));
      return Close();
    }
    YRUtils::PlayAcquireAwardHandler(this, claimed.award, [this] {
      if (nextTask == 0) Close();
    });
    if (claimed.nextTask != 0) InitView();
  }
};
REGISTER_LOGIC(YRMainTaskTipLogic);
