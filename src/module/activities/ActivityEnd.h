#pragma once

#include <cstdint>
#include <string_view>

#include "common/Countdown.h"
#include "common/Texts.h"
#include "engine/nodes/CZAVLabel.h"
#include "framework/ZAVUILogicExtend.h"
#include "platform/texts/XMLManager.h"

/// The line "lbl_time" of an activity's page: how long it lasts, and once it is over a text that says so.
class ActivityEnd {
 public:
  static constexpr std::string_view hasEnded{"money_fare_Receive_award_over"};

  explicit ActivityEnd(ZAVUILogicExtend& page)
      : time(page, "lbl_time"),
        untilEnd(
            page,
            [this](std::int64_t left) {
              time->SetString(std::string(XMLManager::GetString("activity_end_time_des")) +
                              YRUtils::GetCDTimeStr(left, YRUtils::CountdownForm::Words));
            },
            [this] { time->SetString(atEnd.empty() ? "" : XMLManager::GetString(atEnd)); }) {}

  /// `textAtEnd` is a key, or "" for an empty line.
  void Show(std::int64_t end, std::string_view textAtEnd = hasEnded) {
    atEnd = textAtEnd;
    untilEnd.To(end);
  }

 private:
  Child<CZAVLabel> time;
  std::string_view atEnd;
  Countdown untilEnd;
};
