#pragma once

#include <string>
#include <string_view>

#include "platform/tables/Table.h"

/// A question of the examination and of the quiz. The first option is the right one.
struct QuestionRow {
  int nqid;
  std::string sdesc;
  std::string so1, so2, so3, so4;

  /// From 1; "" for any other number.
  std::string_view GetOption(std::int64_t number) const {
    const std::string* const options[]{&so1, &so2, &so3, &so4};
    return number >= 1 && number <= 4 ? std::string_view(*options[number - 1]) : "";
  }
};

class YRQuestionLibJsonModel : public Table<QuestionRow> {
 public:
  const QuestionRow* GetItemById(int id) const { return Find(id); }
};

namespace YRDefine::JSON {
inline constexpr TableName<YRQuestionLibJsonModel> questionLib{"questionLib"};
}  // namespace YRDefine::JSON
