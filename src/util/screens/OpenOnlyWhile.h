#pragma once

#include <functional>
#include <string_view>
#include <utility>

#include "common/Notices.h"
#include "framework/LogicManager.h"
#include "framework/ZAVLogicExtend.h"

/// A window that is of no use once something has ended, such as the hour to vote: it closes then, and says
/// why.
///
///     OpenOnlyWhile hours{*this, [] { return War().IsInWindow(); }, "family_report_tishi_3"};
class OpenOnlyWhile {
 public:
  OpenOnlyWhile(ZAVLogicExtend& window, std::function<bool()> isOn, std::string_view notice) {
    window.Follow([&window, isOn = std::move(isOn), notice] {
      if (window.IsLeaving() || isOn()) return;
      YRUtils::ShowNotice(notice);
      ZAVLogicUtil::CloseLogic(&window);
    });
  }
};
