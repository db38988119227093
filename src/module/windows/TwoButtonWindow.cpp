/*
 * Shows a question, keeps its words current and hands the answer over once the window is gone.
 * `UpdateView` has to come first, since `Draw` does nothing until words have been shown. `Answer`
 * only stores the choice and closes; `OnDestroy` checks an OK once more and then calls the
 * handler.
 */
#include "module/windows/TwoButtonWindow.h"

#include "common/NodeEffects.h"
#include "common/Notices.h"
#include "framework/LogicManager.h"

TwoButtonWindow::TwoButtonWindow(const MessageLook& messageLook) : look(messageLook) {
  OnClick("btn_ok", &TwoButtonWindow::OnOk);
  OnClick("btn_cancel", [this] { Answer(false); });
  Follow(&TwoButtonWindow::Draw);
}

void TwoButtonWindow::UpdateView(ZAVLogicExtend& asker, Question asked) {
  question = std::move(asked);
  reason = Reason(asker, question.stands, question.overNotice);
  if (!question.okTitle.empty()) YRUtils::UpdateButtonText(*btnOk, question.okTitle);
  if (!question.cancelTitle.empty()) YRUtils::UpdateButtonText(*btnCancel, question.cancelTitle);
  Show(shown.emplace(Reckon()));
}

void TwoButtonWindow::Draw() {
  if (!shown || IsLeaving()) return;
  if (!reason.Stands()) return reason.End(*this);
  if (QuestionWords now = Reckon(); now != *shown) Show(*shown = std::move(now));
}

void TwoButtonWindow::Show(const QuestionWords& said) {
  content->SetText(MessageText(said.text, look, said.names));
}

void TwoButtonWindow::OnOk() {
  // A copy of what she has read, since `Draw` may replace `shown`. If it did, her OK was for other
  // words and she has to tap again.
  const auto read = shown;
  Draw();
  if (IsLeaving()) return;
  if (shown != read) return YRUtils::ShowNotice("question_changed");
  if (!question.canPay || question.canPay()) OnAgreed();
}

void TwoButtonWindow::Answer(bool ok) {
  answer = ok;
  ZAVLogicUtil::CloseLogic(this);
}

void TwoButtonWindow::OnDestroy() {
  if (!answer || !reason.IsAskerOpen()) return;
  // The closing has waited among the events, and one of them may have changed it.
  if (*answer && (!reason.Stands() || Reckon() != shown)) return YRUtils::ShowNotice("question_changed");
  question.answer(*answer);
}
