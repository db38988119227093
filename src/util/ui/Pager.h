#pragma once

#include <algorithm>
#include <functional>
#include <string>
#include <utility>

#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "framework/ZAVUILogicExtend.h"

/// The arrows that turn the pages of a ranking, over the part "pager". Pages count from 0 here and from 1 for
/// the player. A tap only says which page is wanted: the server may refuse it, so the number follows the page
/// when that is there.
///
///     Pager pager{*this, [this](int wanted) { Ask(YRBridge::SendRanking, wanted + 1); }};
///     pager.Show(reply.page - 1, reply.pageCount);
class Pager {
 public:
  Pager(ZAVUILogicExtend& screen, std::function<void(int wanted)> turn)
      : back(screen, "btn_arrow_left"),
        on(screen, "btn_arrow_right"),
        at(screen, "lbl_page_at"),
        all(screen, "lbl_page_count"),
        turn(std::move(turn)) {
    screen.OnClick("btn_arrow_left", [this] { this->turn(page - 1); });
    screen.OnClick("btn_arrow_right", [this] { this->turn(page + 1); });
  }

  int GetPage() const { return page; }
  void Show(int shown, int pages) {
    count = std::max(pages, 1);
    page = std::clamp(shown, 0, count - 1);
    back->Enable(page > 0);
    on->Enable(page < count - 1);
    at->SetString(std::to_string(page + 1));
    all->SetString(std::to_string(count));
  }

 private:
  Child<CZAVBtn> back, on;
  Child<CZAVLabel> at, all;
  std::function<void(int)> turn;
  int page = 0, count = 1;
};
