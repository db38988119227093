#pragma once

#include <memory>

#include "framework/ZAVMultiplexLogicExtend.h"

/// What "btn_select_all" and "btn_delete" do with a list.
struct TickedRows {
  virtual ~TickedRows() = default;
  virtual bool AreAllTicked() const = 0;
  virtual void TickAll(bool tick) = 0;
  virtual void DeleteTicked() = 0;
};

/// A screen whose tabs are lists of rows to tick, such as letters. Its buttons are for the list on show.
class TickedTabs : public ZAVMultiplexLogicExtend {
 public:
  TickedTabs() {
    RegisterMessageFunc("btn_select_all", MFT_ClickDown, [this] {
      if (TickedRows* const list = ListOnShow()) list->TickAll(selectAll->GetIsSelected());
    });
    OnClick("btn_delete", [this] {
      if (TickedRows* const list = ListOnShow()) list->DeleteTicked();
    });
    Follow(&TickedTabs::ShowWhetherAll);
  }
  void OnPageChanged(int /*before*/, int /*after*/) override { ShowWhetherAll(); }

 private:
  Child<CZAVBtn> selectAll{*this, "btn_select_all"};

  /// Rows that have come since are not ticked.
  void ShowWhetherAll() {
    const TickedRows* const list = ListOnShow();
    selectAll->Select(list && list->AreAllTicked());
  }
  TickedRows* ListOnShow() const {
    for (const auto& part : GetSubLogics())
      if (auto* const list = dynamic_cast<TickedRows*>(part.get()))
        if (dynamic_cast<const ZAVUILogicExtend&>(*part).IsShown()) return list;
    return nullptr;
  }
};
