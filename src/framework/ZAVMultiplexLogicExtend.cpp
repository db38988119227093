#include "framework/ZAVMultiplexLogicExtend.h"

#include <utility>

const Tab* ZAVMultiplexLogicExtend::FindTab(int page) const {
  return page >= 0 && page < GetPagesCount() ? &tabs[static_cast<std::size_t>(page)] : nullptr;
}

void ZAVMultiplexLogicExtend::OnTabsMade(const NodePtr& tabsView, std::vector<Tab> newTabs, int firstPage) {
  view = tabsView;
  tabs = std::move(newTabs);
  for (int i = 0; i < GetPagesCount(); ++i)
    OnClick(FindTab(i)->button->GetNodeName(), [this, i] { ChangePageByPageIndex(i); });
  current = FindTab(firstPage) ? firstPage : 0;
  ShowOnly(current);
}

void ZAVMultiplexLogicExtend::ShowOnly(int page) {
  for (int i = 0; i < GetPagesCount(); ++i) {
    FindTab(i)->page->SetVisible(i == page);
    GetTabBtnByIndex(i)->Select(i == page);
  }
}

void ZAVMultiplexLogicExtend::TellPageShown() {
  if (FindTab(current) && !std::exchange(tabs[static_cast<std::size_t>(current)].loaded, true))
    OnPageLoaded(current);
}

void ZAVMultiplexLogicExtend::ChangePageByPageIndex(int page) {
  if (!FindTab(page) || page == current) return;
  const int before = std::exchange(current, page);
  ShowOnly(page);
  const CZAVNode* const opened = GetPageByIndex(page);
  const auto embedded = GetSubLogics();
  for (const auto& logic : embedded) {
    auto* screen = dynamic_cast<ZAVUILogicExtend*>(logic.get());
    for (const CZAVNode* above = screen ? screen->GetView() : nullptr; above; above = above->GetParent())
      if (above == opened) screen->TellShown();
  }
  TellPageShown();
  OnPageChanged(before, page);
  ZAVAppUtil::CreateAndSendUserDefinedEvent("msg_tab_change", GetLogicName());
}

void ZAVMultiplexLogicExtend::RefreshPageByPageIndex(int page) {
  if (!FindTab(page)) return;
  tabs[static_cast<std::size_t>(page)].loaded = false;
  if (page == current)
    TellPageShown();
  else
    ChangePageByPageIndex(page);
}

CZAVBtn* ZAVMultiplexLogicExtend::GetTabBtnByIndex(int index) const {
  const Tab* tab = FindTab(index);
  return tab ? static_cast<CZAVBtn*>(tab->button.get()) : nullptr;
}

CZAVNode* ZAVMultiplexLogicExtend::GetPageByIndex(int index) const {
  const Tab* tab = FindTab(index);
  return tab ? tab->page.get() : nullptr;
}
