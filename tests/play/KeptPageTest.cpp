#include "tests/play/EveryView.h"

/// Who has turned the pages of a ranking reads on there when the phone wakes: the screens ask for everything
/// anew then.

namespace {

struct KeptPageTest : EveryView {
  std::string PageOnShow() const {
    const NodePtr page = player.Find("lbl_page_at");
    return page ? page->GetShownText() : "";
  }
  bool TurnsPage() {
    return player.Find("btn_arrow_right") && Take({"btn_arrow_right"}, 600ms);  // else there is only one
  }
};

TEST_F(KeptPageTest, ANewLoginLeavesHerOnThePageThatSheReads) {
  int turned = 0;
  for (const NamedView& view : ViewsBut({})) {
    Show(view);
    if (!TurnsPage()) continue;
    ++turned;
    const std::string before = PageOnShow();
    SleepWithoutConnection();
    EXPECT_EQ(PageOnShow(), before) << view.name;
  }
  EXPECT_GT(turned, 0);
}

}  // namespace
