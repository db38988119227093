#pragma once

#include <algorithm>
#include <functional>
#include <string>
#include <utility>

#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "framework/ZAVUILogicExtend.h"

/// The arrows that turn the pages of a ranking, over the part "pager". Pages count from 0 here and from 1 for
/// the player.
///
///     Pager pager{*this, [this](int page) { ShowPage(page); }};
///     pager.SetCount(reply.pageCount);
class Pager {
 public:
  Pager(ZAVUILogicExtend& screen, std::function<void(int page)> turned)
      : back(screen, "btn_arrow_left"),
        on(screen, "btn_arrow_right"),
        at(screen, "lbl_page_at"),
        all(screen, "lbl_page_count"),
        turned(std::move(turned)) {
    screen.OnClick("btn_arrow_left", [this] { Turn(page - 1); });
    screen.OnClick("btn_arrow_right", [this] { Turn(page + 1); });
  }

  int GetPage() const { return page; }
  void SetCount(int pages) {
    count = std::max(pages, 1);
    SetPage(page);
  }
  /// Without telling anybody.
  void SetPage(int shown) {
    page = std::clamp(shown, 0, count - 1);
    back->Enable(page > 0);
    on->Enable(page < count - 1);
    at->SetString(std::to_string(page + 1));
    all->SetString(std::to_string(count));
  }

 private:
  Child<CZAVBtn> back, on;
  Child<CZAVLabel> at, all;
  std::function<void(int)> turned;
  int page = 0, count = 1;

  void Turn(int to) {
    SetPage(to);
    turned(page);
  }
};
