#pragma once

#include "common/ServerTime.h"
#include "module/palace/PalaceMap.h"
#include "tests/PalaceTest.h"

/// For the screens of the great examination, which carry the residents of the highest palace.
class ExamTest : public PalaceTest {
 protected:
  static std::int64_t ServerSeconds() { return YRUtils::GetCurrServerTime() / 1000; }

  /// As the palace map opens it.
  ZAVUILogicExtend& OpenExam(const YRDefine::View& view) {
    Enter();
    ZAVUILogicExtend* const screen =
        ZAVLogicUtil::OpenLogic(view, YRUtils::GetMainLogic());
    if (!screen) throw std::runtime_error("there is no view " + std::string(view));
    PalaceMeta palace{.palace = 19, .rank = 1};
    palace.occupants.resize(1);
    palace.occupants[0].name = "Lady of the House";
    if (auto* holder = dynamic_cast<PalaceMetaHolder*>(screen)) holder->SetMetaData(palace);
    Run(200ms);
    return *screen;
  }
};
