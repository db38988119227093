#pragma once

#include <string>

#include "data/config/Groups.h"

/// Who tests the officials of a rank, and what beating her brings.
struct ExaminerRow {
  int eid;
  std::string name;
  int prestige;  // renown
  int vc, exp;   // silver and experience
  int drop;      // what else it may bring, 0 for nothing
};

class YROfficialExaminerJsonModel : public Table<ExaminerRow> {
 public:
};

/// A line of what is said before she fights.
struct ExaminerLineRow {
  int eid;
  int type;  // 2: told by nobody
  std::string content;
  int pos;  // 2: the speaker stands at the right
  std::string face;
  int iconId;  // the speaker's card, 0 for none
  int time;    // milliseconds until the next line, 0 for the usual
};

class YROfficialDialogJsonModel : public Table<ExaminerLineRow> {
 public:
  void Index() { byExaminer.Fill(*this, &ExaminerLineRow::eid); }
  /// In file order; empty for an examiner who says nothing.
  const Selection<ExaminerLineRow>& GetDialogListByExaminerId(int eid) const { return byExaminer[eid]; }

 private:
  Groups<ExaminerLineRow> byExaminer;
};

namespace YRDefine::JSON {
inline constexpr TableName<YROfficialExaminerJsonModel> officialExaminer{"officialExaminer"};
inline constexpr TableName<YROfficialDialogJsonModel> officialDialog{"officialDialog"};
}  // namespace YRDefine::JSON
