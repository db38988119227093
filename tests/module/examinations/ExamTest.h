#pragma once

#include "common/ServerTime.h"
#include "module/examinations/Examination.h"
#include "module/palace/PalaceMap.h"
#include "tests/PalaceTest.h"

/// For the screens of the great examination, which carry the residents of the highest palace.
class ExamTest : public PalaceTest {
 protected:
  static std::int64_t ServerSeconds() { return YRUtils::GetCurrServerTime() / 1000; }

  /// As the palace map opens it, with what the server says of that stage.
  ZAVUILogicExtend& OpenExam(const YRDefine::View& view, std::string_view told = "") {
    Enter();
    PalaceMeta palace{.palace = 19, .rank = 1};
    palace.occupants.resize(1);
    palace.occupants[0].name = "Lady of the House";
    ZAVUILogicExtend* const screen =
        YRUtils::Open(view, YRDefine::Param::palace_meta_data(palace),
                      YRDefine::Param::nonsuch_promotion_time_info(std::string(told)));
    if (!screen) throw std::runtime_error("there is no view " + std::string(view));
    Run(200ms);
    return *screen;
  }
};
