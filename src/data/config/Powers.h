#pragma once

#include <string>

#include "data/config/Selection.h"

/// What an official may do to others.
struct PowerRow {
  int npid;
  int nmtype;  // the group that lists it
  std::string sname;
  std::string sdesc;        // the rank that it needs, what it does, and in more words, joined by "#"
  std::string salluse;      // "A_5": its uses; a "B" rests when they are spent
  std::string sresetpower;  // "A_0": spent uses can't be bought back
  std::string nresetacc;    // the price for that
  std::string nforceacc;    // and for insisting after a refusal
  std::string sspecial;     // for titles: the lowest and the highest rank that may get one, "1_19"
};
using YRGuanquanJsonModel = Table<PowerRow>;

/// How grand a banquet is.
struct BanquetGradeRow {
  int nfid;
  std::string sneed;  // its price, "E_300"
};

class YRGuanquanExJsonModel : public Table<BanquetGradeRow> {
 public:
  const std::string& GetCashById(int grade) const { return (*this)[grade].sneed; }
};

namespace YRDefine::JSON {
inline constexpr TableName<YRGuanquanJsonModel> dic_guanquan{"dic_guanquan"};
inline constexpr TableName<YRGuanquanExJsonModel> guanquanEx{"guanquanEx"};
}  // namespace YRDefine::JSON
