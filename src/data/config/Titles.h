#pragma once

#include <string>
#include <vector>

#include "data/config/Selection.h"

/// A part of the title that a rank confers.
struct TitleRow {
  int ntid;
  int ngender;  // 0 female, 1 male
  int ntype;    // 1 name, 2 title
  std::string sname;
};

class YRTitleJsonModel : public Table<TitleRow> {
 public:
  /// Of the ids joined by ",", in their order.
  Selection<TitleRow> GetPloyTitleInfoByIdAndGender(std::string_view ids, int gender, int type) const;
};

/// A title that the operator's activities give for a time.
struct PloyTitleRow {
  int ntid;
  std::string sname, sextend, sdesc;
};

using YRPloyTitleJsonModel = Table<PloyTitleRow>;

/// A level of charm, or of a prince's favour, from its threshold on.
struct FlowerLevelRow {
  int ntype;      // 1 charm, 2 favour
  int a;          // the threshold; rows rise in it
  std::string b;  // bonus codes
  std::string c;  // name
  int d;          // level
  std::string e;  // pictures of the title of charm, male and female
};

class YRFlowerJsonModel : public Table<FlowerLevelRow> {
 public:
  Selection<FlowerLevelRow> GetAllItemsByNType(int ntype) const;
  /// The one that so much charm has reached; nothing below the first.
  const FlowerLevelRow* GetCharmLevel(int charm) const;
  int GetGoodFeelingLevel(int favour) const;
  /// Where the highest level of favour begins.
  int GetMostGoodFeeling() const;
};

namespace YRDefine::JSON {
inline constexpr TableName<YRTitleJsonModel> title{"title"};
inline constexpr TableName<YRPloyTitleJsonModel> ployTitle{"ployTitle"};
inline constexpr TableName<YRFlowerJsonModel> dic_flower{"dic_flower"};
}  // namespace YRDefine::JSON
