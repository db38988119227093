#pragma once

#include <string_view>
#include <utility>
#include <vector>

#include "module/activities/ActivityPage.h"
#include "util/Screen.h"
#include "util/things/Awards.h"

/// The list of a page of the activity window: what the activity offers, with what the server knows of each.
/// `AskPage` asks for that, and the reply ends in `ShowRows`.
template <class Row>
class ActivityList : public PagedList<Row> {
 public:
  ActivityList() {
    this->OnEvent(YRDefine::Event::ChargeCompleteEvent, [this] { this->Reload(); });
  }

 protected:
  const ShownActivity activity = GetShownActivity();

  void ShowRows(std::vector<Row> rows) {
    this->SetKnownPages(1);
    this->ShowPage(0, std::move(rows));
  }
  /// What the player has got; the rows come anew when she has seen it.
  void ShowTaken(std::string_view awards) {
    YRUtils::PlayAcquireAwardHandler(this, awards, [this] { this->Reload(); });
  }
  void ShowTip(std::string_view text) {
    if (auto* page = dynamic_cast<ActivityPage*>(this->GetRootLogic())) page->ShowTip(text);
  }
};
