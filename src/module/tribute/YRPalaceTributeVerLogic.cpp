/*
 * Draws nine task cells as a single page and decides what a tap on one of them does. The reply to
 * the tribute query replaces the task map; every cell is drawn from that map, and a cell with no
 * entry counts as open. A tap opens the window for accepting, opens the window for an accepted
 * task, or asks to turn a card. Pushed completion and a turned card change single entries in
 * place, while the refresh event asks for the whole board again.
 */
#include "engine/graphics/Theme.h"
#include "module/tribute/Events.h"
#include "module/tribute/PalaceTribute.h"
#include "module/tribute/TributeAwards.h"
#include "module/tribute/TributeCells.h"
#include "module/tribute/Views.h"
#include "protocol/requests/Pushes.h"
#include "protocol/requests/Tribute.h"
#include "util/Screen.h"

namespace {

constexpr int cellCount = 9;
constexpr double halfTurn = 0.5;  // seconds
// The order matters: both Delivered and Turned pass the tests with ">= Delivered". The value plus
// one is also the number of the state's picture, so Accepted (1) shows "task_state_2.png".
enum State : std::uint8_t { Open, Accepted, Delivered, Turned };

std::string CardPicture(int card) { return fmt::format("task_card_{}.png", card); }

}  // namespace

/// The board of nine cells. Each is a task that is accepted when the one before it was delivered; then its
/// card can be turned.
class YRPalaceTributeVerLogic final : public PagedList<int>, public TributeCells {
  std::map<int, TributeTask> tasks;  // by cell
  int turning = 0;                   // the cell whose card is being turned
  TouchLock touch{*this};

  void RegisterCallback() override {
    OnClick("node_container_", [this](CZAVNode& node) {
      // FillCell puts the cell number into the node's name; "node_container_4" splits at "_" and
      // field 2 gives cell 4.
      OnCellClicked(static_cast<int>(Fields{node.GetNodeName(), "_"}.Number(2)));
    });
    OnMessage(YRBridge::SendTributeQuery_1326, &YRPalaceTributeVerLogic::OnTasks);
    OnReply(YRBridge::SendTributeCard_1324, &YRPalaceTributeVerLogic::OnCardTurned);
    OnEvent(YRDefine::Event::refresh_daily_task_event, [this] { Reload(); });
    OnMessage(YRBridge::Push::tribute, &YRPalaceTributeVerLogic::FollowDay);
  }

  bool AreKnown() const override { return GetRowsCount() > 0; }
  bool AreAllDone() const override {
    // The size has to be tested too, because all_of is true for an empty map and for a board on
    // which only the first few cells were accepted and delivered.
    return tasks.size() == cellCount &&
           std::ranges::all_of(tasks, [](const auto& task) { return task.second.taskStatus >= Delivered; });
  }

  // The board.

  /// Midnight takes its tasks away, and what is open over them would still hand them out.
  void FollowDay() {
    const auto& today = YRCacheManager::GetRoleInfoModel().GetTributeData();
    // The task id is compared as well as the cell, so the completion of a new task is not copied
    // to an older one that is still held for the same cell.
    for (const auto& [cell, now] : today)
      if (const auto task = tasks.find(cell); task != tasks.end() && task->second.taskId == now.taskId)
        task->second.isComplete = now.isComplete;
    // The board stays when each cell held here is still among today's, which is also true of an
    // empty map. With cells 1 to 3 held and no data for today, the windows close and the board is
    // asked for again.
    if (std::ranges::all_of(tasks, [&](const auto& task) { return today.contains(task.first); })) return;
    for (const std::string_view window : {"YRTipAcceptTaskLogic", "YRTipShowTaskLogic"})
      ZAVLogicUtil::CloseIfOpen(window);
    ReloadFromStart();
  }

  void AskPage(int /*page*/) override { Ask(YRBridge::SendTributeQuery_1326); }
  void OnTasks(ZAVByteArray& pack) {
    const auto* reply = ReplyOf<YRBridge::TributeState_1326>(pack);
    if (!reply) return;
    tasks = YRBridge::TributeTasks(reply->entries);
    std::vector<int> cells;
    // Cells count from 1, so the row of a cell is its number less one; OnCardTurned relies on
    // this.
    for (int cell = 1; cell <= cellCount; ++cell) cells.push_back(cell);
    SetKnownPages(1);
    ShowPage(0, std::move(cells));
  }

  const TributeTask* TaskIn(int cell) const {
    const auto found = tasks.find(cell);
    return found == tasks.end() ? nullptr : &found->second;
  }

  void FillCell(CZAVDataGrid& grid, const int& cell) override {
    grid.SetNodeName(fmt::format("datagrid_{}", cell));
    PartOf(grid, "node_container")->SetNodeName(fmt::format("node_container_{}", cell));
    SetText(grid, "lbl_idx", cell);
    const TributeTask* task = TaskIn(cell);
    // Without a task the state is Open, so the picture id below is read only where there is a
    // task.
    const int state = task ? task->taskStatus : Open;
    PartOf<CZAVSprite>(grid, "spt_state")
        ->SetSpriteNameUsingBatch(state == Turned ? CardPicture(task->picId)
                                                  : fmt::format("task_state_{}.png", state + 1));
    PartOf(grid, "lbl_idx")->SetVisible(state != Turned);
    PartOf(grid, "node_award")->SetVisible(state == Open);
    const TributeAwards::OfTask award(cell);
    SetText(grid, "lbl_yl", award.silver);
    SetText(grid, "lbl_honour", award.renown);

    const bool isComplete = task && task->isComplete;
    const auto status = PartOf<CZAVLabel>(grid, "lbl_status");
    // Two cases show this label: an accepted task that is complete, with the words for delivering,
    // and a delivered one, with the words for turning the card. In other states the text is set
    // but hidden.
    status->SetVisible((state == Accepted && isComplete) || state == Delivered);
    status->SetString(XMLManager::GetString(state == Accepted ? "task_deliver" : "turn_over_card"));
    const auto progress = PartOf<CZAVLabel>(grid, "lbl_complete_state");
    progress->SetVisible(state == Accepted);
    progress->SetString(XMLManager::GetString(isComplete ? "already_complete" : "task_working"));
    progress->SetColour(isComplete ? Theme::success : Theme::red);
  }

  // A tap on a cell.

  void OnCellClicked(int cell) {
    if (const TributeTask* task = TaskIn(cell)) return OnTaskClicked(*task);
    const TributeTask* before = TaskIn(cell - 1);
    // On an empty board only cell 1 can be accepted; otherwise the cell before must be delivered.
    // With cells 1 and 2 delivered, a tap on 3 opens the offer, while a tap on 5 finds no cell 4
    // and ends in a notice.
    if (tasks.empty() ? cell == 1 : before && before->taskStatus >= Delivered) return Accept(cell);
    if (tasks.empty()) return YRUtils::ShowNotice("tip_accept_task");
    // Finds the end of the unbroken run of cells from 1. If it is 2 and delivered, the notice
    // names cell 3 as the one to accept; if 2 is still under way, it names 2 as the one to
    // complete.
    int last = 1;
    while (TaskIn(last + 1)) ++last;
    const TributeTask* latest = TaskIn(last);
    const bool isDelivered = latest && latest->taskStatus >= Delivered;
    YRUtils::ShowNotificationNormal(isDelivered ? TextWith("need_accept_task", last + 1)
                                                : TextWith("need_complete_curr_task", last));
  }

  void OnTaskClicked(const TributeTask& task) {
    switch (task.taskStatus) {
      case Open:
        return Accept(task.idx);
      case Accepted:
        return void(YRUtils::OpenOver(*this, UIView::UITipShowTask, Param::deliver_task_info(task)));
      case Delivered:
        // OnCardTurned takes the cell from here and not from the reply, so it is set before the
        // request goes out.
        turning = task.idx;
        return Ask(YRBridge::SendTributeCard_1324, task.idx);
      default:
        return;
    }
  }
  void Accept(int cell) { YRUtils::OpenOver(*this, UIView::UITipAcceptTask, Param::accept_task_idx(cell)); }

  // Turning a card.

  /// Until it has turned, its cell shows the back: a cell is built anew when its row would look different.
  void OnCardTurned(const YRBridge::TributeCard_1324& reply) {
    // Grids count from 0 and cells from 1. Without a grid only the animation is left out; the task
    // is still updated below.
    if (CZAVDataGrid* grid = GetDataGridByIndex(turning - 1)) TurnCard(*grid, reply.picture);
    touch.Lock();
    // Waits for both halves, 2 * 0.5 = 1 second. The reply is captured by value because the
    // callback runs after this method has returned.
    After(2 * halfTurn, [this, reply] {
      touch.Unlock();
      // Looked up only now, since a new query reply may have replaced the map while the card was
      // turning.
      if (const auto task = tasks.find(turning); task != tasks.end()) {
        task->second.taskStatus = Turned;
        task->second.picId = reply.picture;
      }
      DrawRows();
      if (reply.hasExtraAward == 1) ShowExtraAward(reply.levelUp == 1);
    });
  }

  static void TurnCard(CZAVDataGrid& grid, int picture) {
    // The action runs on the sprite alone, so the labels of the cell are hidden before it starts.
    for (const char* words : {"lbl_idx", "lbl_status"}) PartOf(grid, words)->SetVisible(false);
    const auto card = PartOf<CZAVSprite>(grid, "spt_state");
    const auto showFace = [picture](CZAVNode& node) {
      static_cast<CZAVSprite&>(node).SetSpriteNameUsingBatch(CardPicture(picture));
    };
    // The face is put on between the two turns, once the first has gone through its 90 degrees, so
    // that the change of picture falls into the middle of the movement.
    card->RunAction(Sequence(TurnBy(halfTurn, 0, 90), showFace, TurnBy(halfTurn, 90, -90)));
  }

  /// A level that was reached with it waits until the player has seen it.
  void ShowExtraAward(bool hasLevelUp) {
    auto* const window = YRUtils::OpenOver(*this, UIView::UITipAcquireExtrAward);
    if (window && hasLevelUp)
      window->AtClose([] { ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::PlayLvUpEvent); });
  }
};
REGISTER_LOGIC(YRPalaceTributeVerLogic);
