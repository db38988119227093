/*
 * Runs the two windows that stand over the tribute board: one offers a cell's task, the other
 * shows an accepted task and lets the player deliver it, swap it or go to it. Each gets its cell
 * or task as a parameter from its opener. A reply moves the player on to the next window, updates
 * the present one or closes it, and the board is then told by an event to ask for its tasks again.
 */
#include "data/config/TributeTasks.h"
#include "module/tribute/Events.h"
#include "module/tribute/PalaceTribute.h"
#include "module/tribute/TributeAwards.h"
#include "module/tribute/Views.h"
#include "protocol/requests/Tribute.h"
#include "util/Screen.h"

namespace {

/// The window gives way to another one over the board.
template <class... Values>
void GoOnWith(ZAVLogicExtend& window, const YRDefine::View& next, Values... values) {
  // The next window is opened over the board and not over this one, and only if the departure
  // holds and the board is found. The values are taken as copies, so they do not depend on members
  // of the window that is leaving.
  const YRUtils::Departure left{window};
  ZAVLogicExtend* const board = LogicManager::FindLogic(YRDefine::Logic::YRPalaceTributeLogic);
  if (left && board) YRUtils::OpenOver(*board, next, std::move(values)...);
}
constexpr int taskExpired = 5711;  // an error code

// The board listens for this event and reloads, so the windows need no pointer to it.
void RefreshBoard() { ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::refresh_daily_task_event); }

void ShowAwardOfTask(const ZAVUILogicExtend& window, int cell) {
  const TributeAwards::OfTask award(cell);
  SetText(*window.GetView(), "lbl_yl", award.silver);
  SetText(*window.GetView(), "lbl_honour", award.renown);
}

}  // namespace

/// Offers the task of a cell.
class YRTipAcceptTaskLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  // Read once and constant, so the award shown and the request sent concern the same cell.
  const int cell = YRUtils::Given(*this, Param::accept_task_idx);

  void RegisterCallback() override {
    OnClick("btn_accept", [this] { Ask(YRBridge::SendTributeTask_1322, cell); });
    OnReply(
        YRBridge::SendTributeTask_1322,
        [this](const YRBridge::TributeTaskGiven& task) {
          // Only the cell and the task id are set from the reply; the other fields of the task
          // keep their defaults.
          GoOnWith(*this, UIView::UITipShowTask,
                   Param::deliver_task_info({.idx = task.cell, .taskId = task.taskId}));
          // Uses no member, so it can follow the call that makes this window give way.
          RefreshBoard();
        },
        [this](int code) {
          // After another error the window stays open and the player can try again.
          if (code != taskExpired) return;
          ZAVLogicUtil::CloseLogic(this);
          RefreshBoard();
        });
  }
  void CustomInitializeAfterDataAndResLoaded() override { ShowAwardOfTask(*this, cell); }
};
REGISTER_LOGIC(YRTipAcceptTaskLogic);

/// An accepted task: where to do it, another one in its place, and its delivery.
class YRTipShowTaskLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> about{*this, "lbl_task_des"}, status{*this, "lbl_status"};
  Child<CZAVNode> submit{*this, "btn_submit"}, go{*this, "btn_goto"};
  Child<CZAVBtn> swap{*this, "btn_reset"};
  // An own copy, because OnReset puts another task in its place.
  TributeTask task = YRUtils::Given(*this, Param::deliver_task_info);

  const TributeTaskRow& Row() const {
    return ModelManager::GetJsonModel(YRDefine::JSON::dailyTask)[task.taskId];
  }
  /// She may have done it since the board was asked for.
  bool IsComplete() const {
    // Either source is enough: the flag that came with the task or today's data. The id is
    // compared so that a completed task does not count for the one that has replaced it in the
    // same cell.
    const auto& today = YRCacheManager::GetRoleInfoModel().GetTributeData();
    const auto known = today.find(task.idx);
    return task.isComplete ||
           (known != today.end() && known->second.taskId == task.taskId && known->second.isComplete);
  }

  void RegisterCallback() override {
    OnClick("btn_submit", [this] { Ask(YRBridge::SendTributeTaskDone_1323, task.idx); });
    OnClick("btn_reset", &YRTipShowTaskLogic::OnResetClicked);
    OnClick("btn_goto", &YRTipShowTaskLogic::OnGotoClicked);
    OnReply(YRBridge::SendTributeTaskDone_1323, &YRTipShowTaskLogic::OnDelivered,
            &YRTipShowTaskLogic::OnRefused);
    OnReply(YRBridge::SendTributeTaskChange_1325, &YRTipShowTaskLogic::OnReset,
            &YRTipShowTaskLogic::OnRefused);
    // Show reads everything anew and keeps nothing, so it can run any number of times; OnReset
    // calls it directly too.
    Follow(&YRTipShowTaskLogic::Show);
  }

  void Show() {
    about->SetString(Row().tip);
    ShowAwardOfTask(*this, task.idx);
    status->SetString(XMLManager::GetString(IsComplete() ? "already_complete" : "just_exec"));
    // Delivering and going there exclude each other, so one of the two buttons is seen at a time.
    // A completed task can no longer be swapped.
    submit->SetVisible(IsComplete());
    go->SetVisible(!IsComplete());
    swap->Enable(!IsComplete());
  }

  void OnDelivered(const YRBridge::TributeTaskDone_1323& reply) {
    YRUtils::ShowNotice("task_complete_remind");
    // After the last delivery the window for the whole board takes this one's place; otherwise it
    // just closes. The board is refreshed in both cases.
    if (reply.allDone == 1)
      GoOnWith(*this, UIView::UITipCompleteAllTask);
    else
      ZAVLogicUtil::CloseLogic(this);
    RefreshBoard();
  }
  void OnRefused(int code) {
    if (code != taskExpired) return;
    ZAVLogicUtil::CloseLogic(this);
    RefreshBoard();
  }

  void OnResetClicked() {
    // The row can be null; the question is then asked without a value from it.
    const auto* row = ModelManager::GetJsonModel(YRDefine::JSON::dailyTask).GetDialyTaskById(task.taskId);
    // The task id is kept as it was when the question was opened. The question stands only while
    // that task is still shown and not complete; the request itself is sent from the answer.
    YRUtils::OpenConfirmBuyLogic(
        *this, {.text = row ? TextWith("confirm_reset_task", row->vc)
                            : std::string(XMLManager::GetString("confirm_reset_task")),
                .stands = [this, id = task.taskId] { return task.taskId == id && !IsComplete(); },
                .answer = [this] { Ask(YRBridge::SendTributeTaskChange_1325, task.idx); }});
  }
  void OnReset(const YRBridge::TributeTaskGiven& given) {
    // Builds a fresh task, so no completion is carried over from the old one.
    task = {.idx = given.cell, .taskId = given.taskId};
    Show();
    RefreshBoard();
  }

  void OnGotoClicked() {
    // Nothing happens when no board is found.
    if (auto* board = FindLogic<TributeBoard>()) board->TaskJumpHandler(Row().condition);
  }
};
REGISTER_LOGIC(YRTipShowTaskLogic);
