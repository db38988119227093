#pragma once

#include <string>

#include "platform/tables/Table.h"

/// A step of the guide that leads new players. Steps with numbers that follow each other make a sequence.
struct GuideStepRow {
  static constexpr int complete = 9999;

  int id;
  int guide_type;       // what it shows, and what ends it: 1 to 12
  std::string ext;      // what that needs, joined by "&"
  std::string content;  // what is said, or the picture
  double ndelay;        // seconds until the player is offered a way out; 0 is never
  int rollback;         // `complete` ends the sequence; else the server resumes there after a break
};

namespace YRDefine::JSON {
inline constexpr TableName<Table<GuideStepRow>> new_user_guide{"new_user_guide"};
}  // namespace YRDefine::JSON
