#pragma once

#include <optional>

#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "framework/ZAVUILogicExtend.h"
#include "module/windows/MessageText.h"
#include "module/windows/Question.h"
#include "util/screens/TaskIcon.h"

/// The base of the windows that put a question with an OK and a cancel button. The asker hears the answer
/// when the window has closed, and nothing when it closed in another way.
class TwoButtonWindow : public ZAVUILogicExtend, public QuestionWindow {
 public:
  void UpdateView(const Question& asked) override;
  void OnDestroy() override;

 protected:
  explicit TwoButtonWindow(const MessageLook& messageLook);

  Question question;
  std::optional<bool> answer;

  virtual void OnOkBtnClicked() { Answer(true); }
  /// Closes the window.
  virtual void Answer(bool ok);

 private:
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVFormatLabel> content{*this, "node_content"};
  Child<CZAVBtn> btnOk{*this, "btn_ok"}, btnCancel{*this, "btn_cancel"};
  MessageLook look;
};
