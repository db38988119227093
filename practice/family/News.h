#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "practice/Answers.h"

/// What the members have done for their family, as its houses tell it.
namespace Practice {

struct House;

enum class NewsOf : int { Treasury = 14, Sweeping = 18, Study = 21, WishTree = 19, Wheel = 20 };

struct FamilyNews {
  struct Line {
    NewsOf kind;
    std::string text;  // the id of a system message and its values, joined by "#"
  };
  std::vector<Line> lines;  // the latest first

  /// Each of the first members has done something.
  explicit FamilyNews(const House& house);
};

/// The player has done something: the message's id and the values behind her name.
void TellNews(Reply& reply, NewsOf kind, int messageId, std::string_view value = "");

}  // namespace Practice
