#pragma once

#include <concepts>
#include <string>
#include <utility>

#include "module/examinations/Examination.h"
#include "module/palace/PalaceMap.h"
#include "util/Screen.h"

/// A whole page of the great examination. One leads to the next, and the return button of each back to the
/// palace map, whose residents they all carry.
class ExamScreen : public ZAVUILogicExtend {
 protected:
  ExamScreen() { OnClick("btn_return", &ExamScreen::ReturnToPalace); }

  /// The server's text about this stage.
  const std::string told = YRUtils::Given(*this, YRDefine::Param::nonsuch_promotion_time_info);

  void ReturnToPalace() {
    const YRUtils::Departure left{*this};
    if (!left || residents.palace == 0) return;
    OpenPalaceMap(residents);
    OnReturned();
  }
  /// Leaves for the next stage.
  template <std::same_as<ParamValue>... Values>
  void GoOn(const YRDefine::View& stage, Values... values) {
    YRUtils::LeaveFor(*this, stage, YRDefine::Param::palace_meta_data(residents), std::move(values)...);
  }

 private:
  BottomBarHere bar{*this};
  const PalaceMeta residents = YRUtils::Given(*this, YRDefine::Param::palace_meta_data);

  /// When the map is there again.
  virtual void OnReturned() {}
};
