#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "practice/Answers.h"

/// What the members have done for their family, as its houses tell it.
namespace Practice {

enum class NewsOf : int { Treasury = 14, Sweeping = 18, Study = 21, WishTree = 19, Wheel = 20 };

struct FamilyNews {
  struct Line {
    NewsOf kind;
    std::string text;  // the id of a system message and its values, joined by "#"
  };
  std::vector<Line> lines{{NewsOf::Wheel, "2004#Plum Rain#D_1004_2"},
                          {NewsOf::Treasury, "2003#Lady Wen#D_1115_12"},
                          {NewsOf::WishTree, "2005#Su Min"},
                          {NewsOf::Sweeping, "2008#Mei"},
                          {NewsOf::Study, "2006#Master Pepper#19"}};  // the latest first
};

/// The player has done something: the message's id and the values behind her name.
void TellNews(Reply& reply, NewsOf kind, int messageId, std::string_view value = "");

}  // namespace Practice
