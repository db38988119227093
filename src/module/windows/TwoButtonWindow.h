#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "framework/ZAVUILogicExtend.h"
#include "module/windows/MessageText.h"
#include "module/windows/Question.h"
#include "module/windows/Reason.h"
#include "util/screens/TaskIcon.h"

/// What a question says at some moment.
struct QuestionWords {
  std::string text, note;
  std::vector<std::string> names;
  bool operator==(const QuestionWords&) const = default;
};

/// The base of the windows that put a question with an OK and a cancel button. The asker hears the answer
/// when the window has closed, and nothing when it closed in another way.
class TwoButtonWindow : public ZAVUILogicExtend, public QuestionWindow {
 public:
  void UpdateView(ZAVLogicExtend& asker, Question asked) override;
  void OnDestroy() override;

 protected:
  explicit TwoButtonWindow(const MessageLook& messageLook);

  Question question;

  virtual void Show(const QuestionWords& said);
  /// She has agreed to what is true.
  virtual void OnAgreed() { Answer(true); }
  /// Closes the window.
  virtual void Answer(bool ok);

 private:
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVFormatLabel> content{*this, "node_content"};
  Child<CZAVBtn> btnOk{*this, "btn_ok"}, btnCancel{*this, "btn_cancel"};
  MessageLook look;
  Reason reason;
  std::optional<QuestionWords> shown;
  std::optional<bool> answer;

  QuestionWords Reckon() const { return {question.text(), question.note(), question.names()}; }
  void Draw();
  void OnOk();
};
