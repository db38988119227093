#pragma once

#include <cstdint>
#include <string>
#include <vector>

/// The family's study, which asks each member twenty questions a day.
namespace Practice {

struct Study {
  struct Asked {
    int question;
    int verdict = 2;  // 0 wrong, 1 right, 2 not answered in time
  };
  std::vector<Asked> asked;
  std::int64_t deadline = 0;  // of the last question, in server seconds
  std::string day;

  int RightAnswers() const;
};

}  // namespace Practice
