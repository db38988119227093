#include "module/windows/TwoButtonWindow.h"

#include "common/NodeEffects.h"
#include "framework/LogicManager.h"

TwoButtonWindow::TwoButtonWindow(const MessageLook& messageLook) : look(messageLook) {
  OnClick("btn_ok", &TwoButtonWindow::OnOkBtnClicked);
  OnClick("btn_cancel", [this] { Answer(false); });
}

void TwoButtonWindow::UpdateView(const Question& asked) {
  question = asked;
  content->SetText(MessageText(question.text, look, question.names));
  if (!question.okTitle.empty()) YRUtils::UpdateButtonText(*btnOk, question.okTitle);
  if (!question.cancelTitle.empty()) YRUtils::UpdateButtonText(*btnCancel, question.cancelTitle);
}

void TwoButtonWindow::Answer(bool ok) {
  answer = ok;
  ZAVLogicUtil::CloseLogic(this);
}

void TwoButtonWindow::OnDestroy() {
  if (answer) question.answer(*answer);
}
