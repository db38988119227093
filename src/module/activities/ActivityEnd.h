/*
 * Writes the time left of an activity into its page and puts a closing text there once the period
 * is over. Show sets the period and starts the countdown; the countdown's end and the page's
 * Follow callback both lead to ShowEnd. These callbacks hold this, so the object must stay at its
 * address.
 */
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <utility>

#include "common/Countdown.h"
#include "common/Period.h"
#include "common/Reckoned.h"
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
            [this] { ShowEnd(); }) {
    page.Follow([this] { ShowEnd(); });
  }

  void Show(const Period& shown, Reckoned<std::string> textAtEnd = XMLManager::GetString(hasEnded)) {
    hours = shown;
    atEnd = std::move(textAtEnd);
    // Without an end nothing is counted down, and the label stays as it is.
    if (hours.end != Period::never) untilEnd.To(hours.end);
  }

 private:
  Child<CZAVLabel> time;
  Period hours;
  Reckoned<std::string> atEnd;
  // Declared last, so it is destroyed before the label, period and text that its callbacks use.
  Countdown untilEnd;

  void ShowEnd() {
    if (hours.IsOver()) time->SetString(atEnd());
  }
};
