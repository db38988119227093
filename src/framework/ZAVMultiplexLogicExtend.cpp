/*
 * Switches between the pages of a set of tabs. The index of the open page decides which page is
 * visible, which button is selected and which embedded screens take touches, so it must be set
 * before ShowOnly runs. Each tab also remembers whether it has loaded: its content is asked for on
 * first opening, and again after a refresh.
 */
#include "framework/ZAVMultiplexLogicExtend.h"

#include <utility>

#include "framework/lists/ZAVDataListLogicExtend.h"

const Tab* ZAVMultiplexLogicExtend::FindTab(int page) const {
  return page >= 0 && page < GetPagesCount() ? &tabs[static_cast<std::size_t>(page)] : nullptr;
}

void ZAVMultiplexLogicExtend::OnTabsMade(std::vector<Tab> newTabs, int firstPage) {
  tabs = std::move(newTabs);
  for (int i = 0; i < GetPagesCount(); ++i)
    OnClick(FindTab(i)->button->GetNodeName(), [this, i] { ChangePageByPageIndex(i); });
  current = FindTab(firstPage) ? firstPage : 0;
  ShowOnly(current);
}

/// What stands on the page and has a class of its own.
std::vector<ZAVUILogicExtend*> ZAVMultiplexLogicExtend::ScreensOn(int page) const {
  std::vector<ZAVUILogicExtend*> screens;
  const CZAVNode* const sheet = GetPageByIndex(page);
  for (const auto& logic : GetSubLogics()) {
    auto* screen = dynamic_cast<ZAVUILogicExtend*>(logic.get());
    // Climbs from the screen's view through its ancestors; the screen belongs to the page whose
    // node is met on the way.
    for (const CZAVNode* above = screen ? screen->GetView() : nullptr; above; above = above->GetParent())
      if (above == sheet) screens.push_back(screen);
  }
  return screens;
}

/// So a reply that all tabs hear is handled by the one on show.
void ZAVMultiplexLogicExtend::TellWhoTakesTouches(bool isShown) {
  for (int i = 0; i < GetPagesCount(); ++i)
    for (ZAVUILogicExtend* screen : ScreensOn(i)) {
      screen->GetView()->SetIsRespondTouch(isShown && i == current);
      // Nested tabs on a hidden page are switched off whole; on the open page their own current
      // tab stays on.
      if (auto* deeper = dynamic_cast<ZAVMultiplexLogicExtend*>(screen))
        deeper->TellWhoTakesTouches(isShown && i == current);
    }
}

void ZAVMultiplexLogicExtend::ShowOnly(int page) {
  TellWhoTakesTouches(true);
  for (int i = 0; i < GetPagesCount(); ++i) {
    FindTab(i)->page->SetVisible(i == page);
    GetTabBtnByIndex(i)->Select(i == page);
  }
}

void ZAVMultiplexLogicExtend::TellPageShown() {
  // Marked before the call, so that a hook which leads back here does not load the page twice.
  if (FindTab(current) && !std::exchange(tabs[static_cast<std::size_t>(current)].loaded, true))
    OnPageLoaded(current);
}

void ZAVMultiplexLogicExtend::ChangePageByPageIndex(int page) {
  if (!FindTab(page)) return;
  // From tab 0 to 2, OnPageLoaded(2) comes first if it is due, then OnPageChanged(0, 2); a tap on
  // tab 2 again skips both.
  const int before = std::exchange(current, page);
  if (page != before) ShowOnly(page);
  // On the tab that is open already it asks again for what was refused.
  for (ZAVUILogicExtend* screen : ScreensOn(page)) screen->TellShown();
  if (page != before) {
    TellPageShown();
    OnPageChanged(before, page);
  }
  ZAVAppUtil::CreateAndSendUserDefinedEvent("msg_tab_change", GetLogicName());
}

void ZAVMultiplexLogicExtend::RefreshPageByPageIndex(int page) {
  if (!FindTab(page)) return;
  // A hidden page only loses its mark and loads when next opened, while its lists reload at once.
  tabs[static_cast<std::size_t>(page)].loaded = false;
  if (page == current) TellPageShown();
  for (ZAVUILogicExtend* screen : ScreensOn(page))
    if (auto* list = dynamic_cast<ZAVDataListLogicExtend*>(screen)) list->Reload();
}

CZAVBtn* ZAVMultiplexLogicExtend::GetTabBtnByIndex(int index) const {
  const Tab* tab = FindTab(index);
  return tab ? static_cast<CZAVBtn*>(tab->button.get()) : nullptr;
}

CZAVNode* ZAVMultiplexLogicExtend::GetPageByIndex(int index) const {
  const Tab* tab = FindTab(index);
  return tab ? tab->page.get() : nullptr;
}
