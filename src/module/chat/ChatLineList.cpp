#include "module/chat/ChatLineList.h"

#include "util/ui/ListSteps.h"
#include "util/ui/rows/ChatRows.h"

namespace {

/// Older lines are dropped, or a chat left open all day would grow without end.
constexpr int mostLines = 200;

bool IsSaidByPalace(const YRChatModel& line) { return line.roleName.empty(); }

}  // namespace

ChatLineList::ChatLineList() {
  OnRowClick("datagrid_small_card_left", &ChatLineList::OnIconClicked);
  OnRowClick("datagrid_small_card_right", &ChatLineList::OnIconClicked);
}

void ChatLineList::OnFirstPageShown() {
  RowList::OnFirstPageShown();
  MovePageToBottom();
}

/// The row to write in comes and goes with the tabs: the newest line stays in view above it.
void ChatLineList::OnResized() {
  const bool wasAtEnd = YRUIUtils::CheckLastItemVisibleInDataGridPage(this);
  RowList::OnResized();
  if (wasAtEnd) MovePageToBottom();
}

void ChatLineList::AdjustViewHeightHandler() {
  MovePageToBottom();
  if (auto* chat = FindLogic<ChatInput>()) chat->ShowNewChatTips(nullptr);
}

bool ChatLineList::AddLine(const ChatPtr& line) {
  if (!isFilled) return false;
  const bool isMissed =
      !YRUIUtils::CheckLastItemVisibleInDataGridPage(this) && !YRUIUtils::IsOwnChatLine(*line);
  Remember(line);
  Append({line}, mostLines);
  if (!isMissed) MovePageToBottom(IsShown());
  return isMissed;
}

void ChatLineList::Remember(const ChatPtr& line) {
  if (!IsSaidByPalace(*line)) lastSpoken = line;
}

std::vector<ChatPtr> ChatLineList::Rows() {
  isFilled = true;
  std::vector<ChatPtr> lines = Stored();
  for (const ChatPtr& line : lines) Remember(line);
  return lines;
}

/// Lines only come, until somebody forgets them all: the player has left her family.
void ChatLineList::RenewRows() {
  if (GetRowsCount() > 0 && Stored().empty()) TakeRows({});
}

std::string_view ChatLineList::StyleOf(const ChatPtr& line) const {
  return YRUIUtils::StyleOfChatLine(*line);
}

void ChatLineList::FillCell(CZAVDataGrid& cell, const ChatPtr& line) { YRUIUtils::ShowChatLine(cell, *line); }

void ChatLineList::OnIconClicked(const ChatPtr& line) {
  auto* const chat = FindLogic<ZAVLogicExtend>(YRDefine::Logic::chat);
  if (chat && IsInFront() && !YRUIUtils::IsOwnChatLine(*line))
    YRUtils::OpenInteractLogic(line->roleName, chat);
}
