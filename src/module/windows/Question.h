#pragma once

#include <concepts>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "common/Reckoned.h"
#include "framework/ZAVLogicExtend.h"

/// What the player's answer leads to: a function of the answer, or one that is only called for OK.
class AnswerHandler {
 public:
  AnswerHandler() = default;
  template <std::invocable<bool> Function>
  AnswerHandler(Function function) : call(std::move(function)) {}  // NOLINT: a lambda is given as it is
  template <std::invocable Function>
  AnswerHandler(Function function)  // NOLINT
      : call([function = std::move(function)](bool ok) {
          if (ok) function();
        }) {}

  void operator()(bool ok) const {
    if (call) call(ok);
  }

 private:
  std::function<void(bool ok)> call;
};

/// Keeps a text that may be given as a view, such as one of the string table.
struct KeptText : std::string {
  KeptText() = default;
  template <std::convertible_to<std::string_view> Text>
  KeptText(const Text& given) : std::string(std::string_view(given)) {}  // NOLINT
};

/// A question to the player with two buttons. What may change while it stands, above all a price, is given as
/// a function: the window draws it again with everything else, and OK counts only for words that are still
/// true.
struct Question {
  Reckoned<std::string> text;  // "yb" and "yl" stand for the pictures of yuanbao and silver
  /// Names written by players, one for each "%s" that the text still has. They are shown as they are.
  Reckoned<std::vector<std::string>> names = {};
  KeptText cancelTitle = {}, okTitle = {};  // "" leaves the layout's
  Reckoned<std::string> note = {};          // a second line, in the window for spending

  /// The player may switch the question off until the next login, under this key.
  KeptText doNotAskKey = {};

  /// Whether there is still a reason to ask. Once there is none the window closes with a notice, and nothing
  /// is answered.
  std::function<bool()> stands = {};
  KeptText overNotice = {};  // its key; "" says that this is no longer needed
  /// Looks into the purse, before the question and again on OK, and tells her when it holds too little.
  std::function<bool()> canPay = {};

  AnswerHandler answer = {};
  /// Over which it opens, where that is not the screen that asks.
  ZAVLogicExtend* parent = nullptr;
};

/// The windows with two buttons as the openers call them.
struct QuestionWindow {
  virtual ~QuestionWindow() = default;
  /// Shows the question for as long as the asking screen is open.
  virtual void UpdateView(ZAVLogicExtend& asker, Question question) = 0;
};
