/*
 * Shows a small list whose store the tests replace while it is open, and checks what stays with a
 * row when rows move, leave or come back. Change swaps the store, tells StateChanges and lets 100
 * ms pass, after which the list has taken up the new rows. The expectations read ticks, marks and
 * names from the cells themselves and not from the store. Other tests cover the reuse of cells,
 * taps soon after a change, and the scroll position.
 */
#include "engine/nodes/CZAVCheckBox.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/ChosenRows.h"
#include "framework/StateChanges.h"
#include "platform/layout/Layouts.h"
#include "tests/PalaceTest.h"
#include "util/ui/MarkedRow.h"

namespace {

using testing::ElementsAre;

/// People of a store that changes while they are on show.
class Guests final : public RowList<std::string> {
 public:
  std::vector<std::string> store{"Wen", "Mei", "Lan"};
  ChosenRows<std::string> ticked{*this, "btn_check"};
  MarkedRow marked{*this, "mark"};

  // Opens StayAtEnd to the tests. It is a choice made for one list, so a test calls it before
  // filling the store.
  void GrowAtEnd() { StayAtEnd(); }
  /// From the first to the last, "+" for a tick and "!" for the mark.
  std::vector<std::string> Shown() {
    // Reading the cells catches a tick or mark drawn on the wrong row, which the store could not
    // tell.
    std::vector<std::string> names;
    ForEachCell([&](CZAVDataGrid& cell, const std::string&) {
      const bool isTicked = PartOf<CZAVCheckBox>(cell, "btn_check")->GetIsSelected();
      names.push_back(PartOf<CZAVLabel>(cell, "lbl")->GetShownText() + (isTicked ? "+" : "") +
                      (PartOf(cell, "mark")->GetIsVisible() ? "!" : ""));
    });
    return names;
  }

 private:
  void RegisterCallback() override { OnRowClick("mark_it", &Guests::Mark); }
  std::vector<std::string> Rows() override { return store; }
  void FillCell(CZAVDataGrid& cell, const std::string& name) override {
    SetText(cell, "lbl", name);
    // Tick and mark are set anew whenever a cell is filled, because they belong to the row and not
    // to the cell.
    ticked.Show(cell);
    marked.Show(cell);
  }
  void Mark(const std::string& /*name*/, CZAVDataGrid& cell) { marked.Mark(cell); }
};
REGISTER_LOGIC(Guests);

struct ListTest : PalaceTest {
  Guests* list = nullptr;

  ListTest() {
    // View and row style have to be read before Open, which looks up "Guests" by name.
    Library<Layouts>().Read("Guests", R"(<layouts>
      <view name="Guests" logic="ZAVUILogicExtend" as="screen"><list logic="Guests" row="guest_row" grow="yes"/></view>
    </layouts>)");
    Library<Layouts>().ReadStyles(R"(<styles>
      <row name="guest_row" width="500" height="80"><label name="lbl"/><check name="btn_check"/>
        <button name="mark_it" text="ok"/><label name="mark" text="ok"/></row>
    </styles>)");
    list = dynamic_cast<Guests*>(Open({"Guests", "Guests"}).GetSubLogicByIndex(0));
  }
  void Change(std::vector<std::string> store) {
    list->store = std::move(store);
    The<StateChanges>().Tell();
    Run(100ms);
  }
};

TEST_F(ListTest, WhatTheListKnowsOfARowGoesWithIt) {
  // Tap counts from one: 2 is the button of "Mei" and 3 that of "Lan".
  Tap("btn_check", 2);
  Run(500ms);
  Tap("mark_it", 3);
  Run(500ms);
  EXPECT_THAT(list->Shown(), ElementsAre("Wen", "Mei+", "Lan!"));
  Change({"Lan", "Yu", "Wen", "Mei"});
  EXPECT_THAT(list->Shown(), ElementsAre("Lan!", "Yu", "Wen", "Mei+"));
  Change({"Lan", "Wen"});
  // Get leaves out a ticked row that is not in the list, but the tick is remembered: "Mei" comes
  // back below with her "+".
  EXPECT_THAT(list->ticked.Get(), ElementsAre()) << "she has gone";
  Change({"Mei", "Lan", "Wen"});
  EXPECT_THAT(list->Shown(), ElementsAre("Mei+", "Lan!", "Wen"));
  list->ticked.SetAll(true);
  EXPECT_THAT(list->Shown(), ElementsAre("Mei+", "Lan+!", "Wen+"));
}

TEST_F(ListTest, AMovedRowKeepsItsCell) {
  const CZAVDataGrid* const cell = list->GetDataGridByIndex(0);
  Change({"Yu", "Mei", "Wen"});
  // The cell of "Wen" goes with her from index 0 to index 2 instead of being filled with another
  // name.
  EXPECT_EQ(list->GetDataGridByIndex(2), cell);
}

TEST_F(ListTest, ATapMeansTheRowThatStoodThereWhenSheAimed) {
  // Just 100 ms pass after this change, so a tap still counts for the old order. Place 2 showed
  // "Mei" and now shows "Wen", so the tap does nothing; place 4 was empty, so that tap counts at
  // once. After another 600 ms place 2 means "Wen".
  Change({"Yu", "Wen", "Mei", "Lan"});
  Tap("mark_it", 2);
  EXPECT_THAT(list->Shown(), ElementsAre("Yu", "Wen", "Mei", "Lan")) << "she has seen Mei there";
  Tap("mark_it", 4);
  EXPECT_THAT(list->Shown(), ElementsAre("Yu", "Wen", "Mei", "Lan!")) << "nobody has stood there";
  Run(600ms);
  Tap("mark_it", 2);
  EXPECT_THAT(list->Shown(), ElementsAre("Yu", "Wen!", "Mei", "Lan"));
}

TEST_F(ListTest, WhoReadsKeepsHerPlaceAndWhoIsAtTheEndSeesWhatComes) {
  std::vector<std::string> lines;
  for (int i = 10; i < 60; ++i) lines.push_back("line " + std::to_string(i));
  list->GrowAtEnd();
  Change(lines);
  Run(1s);
  EXPECT_TRUE(Sees("line 59"));
  lines.emplace_back("line 60");
  Change(lines);
  Run(1s);
  EXPECT_TRUE(Sees("line 60")) << "she was at the end";

  list->MoveToItemAtIndex(20);
  Run(100ms);
  EXPECT_TRUE(Sees("line 30"));
  lines.erase(lines.begin(), lines.begin() + 15);
  lines.emplace_back("line 61");
  Change(lines);
  Run(1s);
  EXPECT_TRUE(Sees("line 30")) << "though older lines have gone";
  EXPECT_FALSE(Sees("line 61"));
  Change({});
  EXPECT_FALSE(Sees("line 30")) << "the store has been emptied";
}

}  // namespace
