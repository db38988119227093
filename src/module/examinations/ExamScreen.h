#pragma once

#include <concepts>
#include <optional>
#include <string>
#include <utility>

#include "common/ServerTime.h"
#include "module/examinations/Doors.h"
#include "module/examinations/Examination.h"
#include "module/palace/PalaceMap.h"
#include "protocol/requests/OfficialRanks.h"
#include "util/Screen.h"

/// A whole page of the great examination. One leads to the next, and the return button of each back to the
/// palace map, whose residents they all carry.
class ExamScreen : public ZAVUILogicExtend {
 protected:
  ExamScreen() { OnClick("btn_return", &ExamScreen::ReturnToPalace); }

  /// The server's text about this stage.
  const std::string told = YRUtils::Given(*this, YRDefine::Param::nonsuch_promotion_time_info);

  /// Takes part in a stage: tells the server when the screen has set itself up, and again after each new
  /// connection, with which it knows nobody here. By then the stage may be over, and nothing more comes of
  /// it.
  template <class Entry>
  void TakePart(const Entry& entry) {
    stage.emplace(
        *this, [this] { return GetEnd() != 0; },
        [this, entry] {
          const std::int64_t end = GetEnd();
          const bool isOver = end != 0 && end < YRUtils::GetExactServerTime();
          isOver ? Ask(YRBridge::SendExamQuery_1600) : Ask(entry);
        });
    OnReply(YRBridge::SendExamQuery_1600, [this](const YRBridge::ExamState_1600& now) { GoToStage(now); });
  }
  virtual void GoToStage(const YRBridge::ExamState_1600& now) {
    if (now.stage < std::size(UIView::examStages))
      GoOn(UIView::examStages[now.stage], Param::nonsuch_promotion_time_info(now.text));
  }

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
  std::optional<Need> stage;
  const PalaceMeta residents = YRUtils::Given(*this, YRDefine::Param::palace_meta_data);

  /// Of the stage in which the player takes part, in milliseconds; 0 before it is known.
  virtual std::int64_t GetEnd() const { return 0; }
  /// When the map is there again.
  virtual void OnReturned() {}
};
