#pragma once

#include <concepts>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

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

/// A question to the player with two buttons.
struct Question {
  KeptText text;  // "yb" and "yl" stand for the pictures of yuanbao and silver
  /// Names written by players, one for each "%s" that the text still has. They are shown as they are.
  std::vector<std::string> names = {};
  KeptText cancelTitle = {}, okTitle = {};  // "" leaves the layout's
  KeptText note = {};                       // a second line, in the window for spending

  /// The player may switch the question off until the next login, under this key.
  KeptText doNotAskKey = {};

  AnswerHandler answer = {};
  /// Over which it opens, where that is not the screen that asks.
  ZAVLogicExtend* parent = nullptr;
};

/// The windows with two buttons as the openers call them.
struct QuestionWindow {
  virtual ~QuestionWindow() = default;
  /// Shows the question. Its answer may be called at any time: it does nothing once the asking screen is
  /// gone.
  virtual void UpdateView(const Question& question) = 0;
};
