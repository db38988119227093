/*
 * Hangs one tip above and one below the rows on the scrolled page and ties them to the pull
 * callbacks. A pull past the bottom picks its tip's words by `IsComplete`, and letting go there
 * asks for the next page; what the top side does is left to subclasses.
 */
#include "framework/lists/ZAVDataListLogicExExtend.h"

#include "framework/lists/ListTip.h"
#include "platform/texts/XMLManager.h"

void ZAVDataListLogicExExtend::OnViewPlaced() {
  ZAVDataListLogicExtend::OnViewPlaced();
  const float width = GetView()->GetContentSize().width;
  for (const auto& [tip, name] :
       {std::pair<NodePtr*, const char*>{&top, "TipNodeTop"}, {&bottom, "TipNodeBottom"}}) {
    *tip = ListTip::Make(name, width, IsOnPicture());
    ListTip::SetText(**tip, XMLManager::GetString("list_no_more"));
    scroll->GetPage().AddChild(*tip);
  }
  // The tip is made ready before the pull brings it into view.
  scroll->onPullStart = [this](float) { TipNodeTopShowWait(); };
  scroll->onPullEnd = [this](float) { IsComplete() ? TipNodeBottomShowNoData() : TipNodeBottomShowWait(); };
  scroll->onReleaseStart = [this](float) { TouchEndAfterTipNodeTopShow(); };
  scroll->onReleaseEnd = [this](float) { TouchEndAfterTipNodeBottomShow(); };
}

void ZAVDataListLogicExExtend::OnPageSized() {
  ZAVDataListLogicExtend::OnPageSized();
  const Size page = scroll->GetPage().GetContentSize();
  // The base's `OnViewPlaced` already gets here before the tips are made, hence the null checks.
  // On a page 600 high they stand at 640 and -40.
  if (top) top->SetPosition(page.width / 2, page.height + 40);
  if (bottom) bottom->SetPosition(page.width / 2, -40);
}

void ZAVDataListLogicExExtend::TipNodeTopShowWait() {}
void ZAVDataListLogicExExtend::TipNodeBottomShowWait() { ListTip::ShowWait(bottom.get()); }
void ZAVDataListLogicExExtend::TipNodeBottomShowNoData() { ListTip::ShowNoData(bottom.get()); }
