/*
 * Drives the screen framework through small probe logics and checks what a player would notice:
 * which handler a tap reaches, what a closing screen lets go of, how lists, pages and tabs load,
 * and how the layout makes room. The probes do nothing but write words into one shared list in the
 * order things happen. The fixture registers the layouts and row styles under the name Probe, a
 * test opens one of those views, taps or lets time run, and then compares the words. Reading the
 * words empties the list, so an expectation covers what was heard since the previous reading.
 */
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/RowList.h"
#include "framework/lists/ZAVScrollLogicExtend.h"
#include "framework/TouchDispatcher.h"
#include "framework/ZAVMultiplexLogicExtend.h"
#include "framework/ZAVTipLogicExtend.h"
#include "platform/layout/Layouts.h"
#include "tests/GameTest.h"

namespace {

using testing::Contains;
using testing::ElementsAre;

/// What the screens below have been told, in order.
struct Heard {
  std::vector<std::string> words;
};
void Note(std::string word) { The<Heard>().words.push_back(std::move(word)); }

// The three click names overlap on purpose. A name ending in an underscore stands for all names
// that begin with it, while btn_buy answers to that exact name alone, so btn_buyer falls through
// to btn_. OnDestroy leaves a word too, which lets tests see when closing takes place relative to
// the handlers.
class ProbeScreen : public ZAVUILogicExtend {
  void RegisterCallback() override {
    OnClick("btn_", [](CZAVNode& node) { Note("any:" + node.GetNodeName()); });
    OnClick("btn_buy_", [](CZAVNode& node) { Note("buy:" + node.GetNodeName()); });
    OnClick("btn_buy", [] { Note("exact"); });
    OnClick("btn_leave", [this] {
      ZAVLogicUtil::CloseLogicNow(this);
      Note(GetLogicName());  // its memory outlives its own handler
    });
    OnEvent("msg_dlg_enactive", [](std::string_view name) { Note("front:" + std::string(name)); });
    // Sent an empty pack, the handler has no long to read and must end at GetLong, so the second
    // word may never be heard.
    OnMessage(7, [](ZAVByteArray& pack) {
      Note("first");
      pack.GetLong();
      Note("unreachable");
    });
    // Ten ticks a second make a leftover timer audible: a test that runs for a second after the
    // close would hear it.
    Every(0.1s, &ProbeScreen::Tick);
  }
  void Tick() { Note("tick"); }
  void OnDestroy() override { Note("destroyed"); }
};
REGISTER_LOGIC(ProbeScreen);

/// Closes before it is set up.
class ProbePasser : public ZAVUILogicExtend {
  // Draw is handed over before the close and must still not be called afterwards.
  void RegisterCallback() override { Follow(&ProbePasser::Draw); }
  void CustomInitializeAfterDataAndResLoaded() override { ZAVLogicUtil::CloseLogicNow(this); }
  void Draw() { Note("drawn"); }
};
REGISTER_LOGIC(ProbePasser);

// Row i holds the value i, so the text of a cell and the word of a pick both tell the index.
// Loading the rows and filling a cell leave different words, which lets a test count them apart.
class ProbeList : public RowList<int> {
  std::vector<int> Rows() override {
    Note("rows");
    std::vector<int> rows(300);
    for (int i = 0; i < 300; ++i) rows[static_cast<std::size_t>(i)] = i;
    return rows;
  }
  void FillCell(CZAVDataGrid& cell, const int& row) override {
    Note("cell");
    PartOf<CZAVLabel>(cell, "lbl")->SetString("row " + std::to_string(row));
  }
  void RegisterCallback() override { OnRowClick("btn_pick", &ProbeList::OnPick); }
  void OnPick(const int& row) { Note("picked " + std::to_string(row)); }
};
REGISTER_LOGIC(ProbeList);

// Notes the request for a page but does not answer it. The test plays the server and hands over
// rows through ShowPage, which is made public for that.
class ProbePages : public PagedList<int> {
 public:
  using PagedList<int>::ShowPage;

 private:
  void AskPage(int page) override { Note("ask " + std::to_string(page)); }
  void FillCell(CZAVDataGrid&, const int&) override {}
};
REGISTER_LOGIC(ProbePages);

/// Its rows are at hand, five on each page.
class ProbeShelves : public PagedList<int> {
  // Answers within the request itself. Page 0 brings 0 to 4, page 3 brings 15 to 19, so no row
  // appears on two pages.
  void AskPage(int page) override {
    const int first = page * 5;
    ShowPage(page, {first, first + 1, first + 2, first + 3, first + 4});
  }
  void FillCell(CZAVDataGrid&, const int&) override {}
};
REGISTER_LOGIC(ProbeShelves);

// Has four pages and never delivers one, so a page that was asked for stays on its way for the
// whole test.
class ProbeAlbum : public ZAVDataScrollLogicExtend {
  void SetPagesCount() override {
    SetMaxPagesCount(4);
    OnNotifyPagesCountSetted();
  }
  void LoadOnePageData(int page) override { Note("ask " + std::to_string(page)); }
};
REGISTER_LOGIC(ProbeAlbum);

// Writes the change as before>after: going from the first tab to the second gives 0>1.
class ProbeTabs : public ZAVMultiplexLogicExtend {
  void OnPageChanged(int before, int after) override {
    Note(std::to_string(before) + ">" + std::to_string(after));
  }
};
REGISTER_LOGIC(ProbeTabs);

class ScreenTest : public GameTest {
 protected:
  // The layouts must be in the library before a test opens a view, since Open looks them up under
  // Probe. A part fills the $label and $tint of its style from its own attributes, and the style
  // probe_part is marked open while probe_row is not, which decides whether the names inside can
  // be found from the screen.
  ScreenTest() {
    Library<Layouts>().Read("Probe", R"(<layouts>
      <view name="Plain" logic="ProbeScreen" as="screen">
        <button name="btn_buy"/><button name="btn_buy_3"/><button name="btn_buyer"/><button name="btn_other"/><button name="btn_leave"/>
        <node name="box" size="40x40" folds="yes"/><label name="lbl_below"/>
      </view>
      <view name="Passing" logic="ProbePasser" as="screen"><list logic="ProbeList" row="probe_row" grow="yes"/></view>
      <view name="Popup" logic="ProbeScreen" as="popup"><button name="btn_popup"/></view>
      <view name="List" logic="ProbeScreen" as="screen"><list logic="ProbeList" row="probe_row" grow="yes"/></view>
      <view name="Pages" logic="ProbeScreen" as="screen">
        <label name="lbl_head"/><list logic="ProbePages" row="probe_row" grow="yes"/>
      </view>
      <view name="Shelves" logic="ProbeScreen" as="screen"><list logic="ProbeShelves" row="probe_row" size="500x300"/></view>
      <view name="Album" logic="ProbeScreen" as="screen"><pages logic="ProbeAlbum" row="probe_row" size="500x300"/></view>
      <view name="Small" logic="ProbeScreen" flow="none">
        <button name="btn_buy" at="300,500" size="30x30"/><button name="btn_buyer" at="336,500" size="30x30"/>
        <button name="btn_other" at="340,620" size="30x30"/><frame picture="theme/popup" at="300,580" size="200x100" shield="yes"/>
      </view>
      <view name="Tip" logic="ZAVTipLogicExtend" as="tip"><node name="tip_content" size="200x120"/></view>
      <view name="Tabs" logic="ProbeTabs" as="screen">
        <tabs grow="yes">
          <tab name="tab_a"><node size="10x10"/></tab>
          <tab name="tab_b"><list logic="ProbeList" row="probe_row" grow="yes"/></tab>
        </tabs>
      </view>
      <view name="Parts" logic="ProbeScreen">
        <part name="one" style="probe_part" label="lbl_one" tint="#010203"><label name="lbl_on_top"/></part>
        <part name="two" style="probe_part" label="lbl_two"/>
        <part name="closed" style="probe_row"/>
      </view>
    </layouts>)");
    Library<Layouts>().ReadStyles(R"(<styles>
      <row name="probe_row" width="500" height="80"><label name="lbl"/><button name="btn_pick"/></row>
      <row name="probe_part" open="yes"><label name="$label" colour="$tint"/></row>
    </styles>)");
  }
  // Hands over the words and leaves an empty list behind, so calling it without using the result
  // simply forgets what came before.
  std::vector<std::string> Heard_() { return std::exchange(The<Heard>().words, {}); }
  ZAVUILogicExtend* Open(const char* view) { return ZAVLogicUtil::OpenLogic({view, "Probe"}, nullptr); }
};

// The tint #010203 must arrive as the colour 1, 2, 3. The second part gives no tint and keeps the
// colour of a fresh label. A node written inside the part becomes a child of that part.
TEST_F(ScreenTest, APartGivesItsValuesToItsStyle) {
  ZAVUILogicExtend& screen = *Open("Parts");
  EXPECT_EQ(screen.FindNode("lbl_one")->GetColour(), (Colour{1, 2, 3}));
  EXPECT_EQ(screen.FindNode("lbl_two")->GetColour(), CZAVLabel().GetColour()) << "it names none";
  EXPECT_EQ(screen.FindNode("lbl_on_top")->GetParent(), screen.FindNode("one").get());
  EXPECT_EQ(screen.FindNode("btn_pick"), nullptr) << "a closed part keeps its names";
}

TEST_F(ScreenTest, ATapReachesTheHandlerWithTheLongestRegisteredStart) {
  Open("Plain");
  for (const char* name : {"btn_buy", "btn_buy_3", "btn_buyer", "btn_other"}) Tap(name);
  EXPECT_THAT(Heard_(), ElementsAre("exact", "buy:btn_buy_3", "any:btn_buyer", "any:btn_other"));
}

TEST_F(ScreenTest, ATapMeetsTheTopmostNodeBeforeTheFirstFrame) {
  ZAVUILogicExtend& screen = *Open("Small");
  const NodePtr above = screen.FindNode("btn_buy"), below = screen.FindNode("btn_buyer");
  // Both buttons now share one place, so the z order alone has to decide. No Run follows before
  // the tap: the new order must count at once, not after the next frame.
  below->SetPosition(above->GetPosition());
  above->SetZOrder(1);
  Tap("btn_buy");
  EXPECT_THAT(Heard_(), ElementsAre("exact"));
}

TEST_F(ScreenTest, ADisabledButtonTakesNoTapThoughAScreenListensForIt) {
  Open("Plain");
  // The handler for btn_buy stays registered, so the refusal has to come from the button's own
  // state.
  Find<CZAVBtn>("btn_buy").Enable(false);
  EXPECT_THROW(Tap("btn_buy"), CannotDo);
}

TEST_F(ScreenTest, WhatAScreenHoldsEndsWithIt) {
  // Both views use the same logic class, so they are renamed to be told apart by name.
  Open("Plain")->SetLogicName("below");
  Open("Popup")->SetLogicName("above");
  EXPECT_THROW(Tap("btn_buy"), CannotDo);  // only the screen in front hears touches
  Tap("btn_close");                        // a pop-up without a way out has got one
  EXPECT_THAT(Heard_(), ElementsAre("any:btn_close"));
  // This close takes effect by the time a frame has run. The upper screen is destroyed first, and
  // then the one below learns that it is in front again.
  ZAVLogicUtil::CloseLogic(FindLogic<ZAVUILogicExtend>("above"));
  Run(20ms);
  EXPECT_THAT(Heard_(), ElementsAre("destroyed", "front:below"));
  // The handler closes its own screen and notes the name afterwards, so destroyed has to come
  // first.
  Tap("btn_leave");
  EXPECT_THAT(Heard_(), ElementsAre("destroyed", "below"));
  // One second would hold ten ticks of the timer. Silence shows that it ended with its screen.
  Run(1s);
  EXPECT_THAT(Heard_(), ElementsAre());
}

TEST_F(ScreenTest, WhoeverClosesWhileItIsSetUpIsSetUpNoFurther) {
  Open("Passing");
  Run(100ms);
  // Silence covers two things: Draw was not called, and the list inside the view did not load its
  // rows, which would have left the word rows.
  EXPECT_THAT(Heard_(), ElementsAre());
}

TEST_F(ScreenTest, NothingOpensOverAScreenThatHasClosed) {
  ZAVUILogicExtend& closed = *Open("Plain");
  ZAVLogicUtil::CloseLogicNow(&closed);
  // The closed screen is passed as the parent. The answer must be null, and no button of the
  // pop-up may be left behind for the player.
  EXPECT_EQ(ZAVLogicUtil::OpenLogic({"Popup", "Probe"}, &closed), nullptr);
  EXPECT_FALSE(player.Find("btn_popup"));
}

TEST_F(ScreenTest, AMessageThatEndsEarlyHarmsOnlyItsReader) {
  Open("Plain");
  // Both events wait in the same dispatch. The handler of the first breaks off at the empty pack,
  // and the second must still be delivered.
  ZAVAppUtil::PushSocketEvent("7", std::make_shared<ZAVByteArray>());
  ZAVAppUtil::CreateAndSendUserDefinedEvent("msg_dlg_enactive", std::string("next"));
  ZAVAppUtil::DispatchEventNow();
  EXPECT_THAT(Heard_(), ElementsAre("first", "front:next"));
}

// Of 300 rows fewer than 40 may get a cell, while the rows themselves are fetched once. Moving to
// row 250 has to build the cells there on demand.
TEST_F(ScreenTest, AListBuildsOnlyTheCellsNearTheView) {
  Open("List");
  const auto built = Heard_();
  EXPECT_EQ(std::count(built.begin(), built.end(), "rows"), 1);
  EXPECT_LT(std::count(built.begin(), built.end(), "cell"), 40);
  EXPECT_TRUE(Sees("row 3"));
  EXPECT_FALSE(Sees("row 250"));
  FindLogic<ZAVListLogicExtend>("ProbeList")->MoveToItemAtIndex(250);
  EXPECT_TRUE(Sees("row 250"));
  // Drops the words of the cells filled by the move. After that the pick must be the one word
  // heard, so the tap on the first row may not fill cells again.
  Heard_();
  Tap("btn_pick", 1);
  EXPECT_THAT(Heard_(), ElementsAre(testing::Eq("picked 0")));
}

TEST_F(ScreenTest, AListAsksForEveryPageUntilItsViewIsFull) {
  Open("Pages");
  auto& list = *FindLogic<ProbePages>("ProbePages");
  // Two rows do not fill the view, so the list asks for page 1 by itself. The reload then has to
  // ask for both pages again.
  list.ShowPage(0, {1, 2});
  EXPECT_THAT(Heard_(), ElementsAre("ask 0", "ask 1"));
  list.Reload();
  EXPECT_THAT(Heard_(), ElementsAre("ask 0", "ask 1"));
  list.ShowPage(0, {1});
  list.ShowPage(1, {1, 3});  // which has moved there meanwhile
  // The pages bring one and two rows, but the value 1 stands on both and counts once: 1 + 2 - 1 =
  // 2.
  EXPECT_EQ(list.GetRowsCount(), 2);
  // An empty page 0 ends the list there, so the rows of page 1 have to go as well.
  list.ShowPage(0, {});
  EXPECT_EQ(list.GetRowsCount(), 0) << "there is nothing after an empty page";
}

TEST_F(ScreenTest, RowsStandInOrderWhenAShorterListHasLoadedMore) {
  Open("Shelves");
  auto& list = *FindLogic<ZAVDataListLogicExtend>("ProbeShelves");
  // Five rows of 80 come to 400, more than the view's 300, so the first page is enough to fill it.
  // The further pages have to come from moving to the bottom.
  for (int times = 0; times < 3; ++times) list.MovePageToBottom();
  list.ReloadFromStart();
  const CZAVDataGrid& first = *list.GetDataGridByIndex(0);
  // Heights count upwards, so the first row stands at the top when its upper edge equals the
  // height of the whole content. A height left over from the longer list would break this.
  EXPECT_EQ(first.GetPositionY() + first.GetContentSize().height,
            list.GetMoveView().GetPage().GetContentSize().height);
}

TEST_F(ScreenTest, APageOnItsWayIsNotAskedForAgain) {
  Open("Album");
  auto& album = *FindLogic<ZAVDataScrollLogicExtend>("ProbeAlbum");
  // Page 1 has the neighbours 0 and 2. Three pages are wanted in all, and each is asked for once
  // although none has arrived; page 3 is not needed yet.
  album.SelectPage(1);
  EXPECT_THAT(Heard_(), ElementsAre("ask 0", "ask 1", "ask 2"));
}

TEST_F(ScreenTest, AThumbBesideASmallButtonMeansIt) {
  Open("Small");
  const auto nameAt = [](Point place) {
    const CZAVNode* const node = TouchDispatcher::TargetAt(place);
    return node ? node->GetNodeName() : "";
  };
  // The button reaches from 300 to 330 across. A touch 10 to its left still means it, one 20 to
  // its left means nothing.
  EXPECT_EQ(nameAt({290, 500}), "btn_buy");
  EXPECT_EQ(nameAt({280, 500}), "");
  EXPECT_EQ(nameAt({333, 515}), "btn_buyer") << "the nearer one";
  EXPECT_EQ(nameAt({328, 515}), "btn_buy") << "what lies there comes first";
  EXPECT_EQ(nameAt({350, 600}), "") << "a panel covers it";

  TouchDispatcher touches;
  // The same spot again, now as a real touch through the dispatcher, so that finding the target
  // and clicking it agree.
  touches.TouchDown({290, 500});
  touches.TouchUp({290, 500});
  Run(20ms);
  EXPECT_THAT(Heard_(), Contains("exact"));
}

TEST_F(ScreenTest, AFlickTurnsThePageHoweverOftenTheMouseTellsOfIt) {
  Open("Album");
  auto& album = *FindLogic<ZAVDataScrollLogicExtend>("ProbeAlbum");
  // The finger covers 32 in each of four frames, 128 in all, either in one move of 32 or in 16
  // moves of 2. The page is 500 wide and has to turn both times, so speed must not be judged by a
  // single move.
  for (const int movesOfAFrame : {1, 16}) {
    album.SelectPage(0);
    TouchDispatcher touches;
    Point finger = album.GetScrollView().ConvertToWorldSpace({300, 100});
    touches.TouchDown(finger);
    for (int frame = 0; frame < 4; ++frame) {
      Run(16ms);
      for (int move = 0; move < movesOfAFrame; ++move)
        touches.TouchMove(finger = finger - Point{32.0F / static_cast<float>(movesOfAFrame), 0});
    }
    touches.TouchUp(finger);
    Run(1s);
    EXPECT_EQ(album.GetCurPageIndex(), 1) << movesOfAFrame;
  }
}

TEST_F(ScreenTest, AListKeepsToTheRoomThatTheTextsAroundItLeave) {
  Open("Pages");
  auto& list = *FindLogic<ProbePages>("ProbePages");
  const float before = list.GetView()->GetContentSize().height;
  // Three lines make the label taller, and the list, which grows into what is left, has to become
  // lower. Showing rows afterwards must not bring the old height back, and the moving view inside
  // must match the outer one.
  Find<CZAVLabel>("lbl_head").SetString("one\ntwo\nthree");
  Run(20ms);
  list.ShowPage(0, std::vector<int>(50));
  EXPECT_LT(list.GetView()->GetContentSize().height, before);
  EXPECT_EQ(list.GetMoveView().GetContentSize().height, list.GetView()->GetContentSize().height);
}

TEST_F(ScreenTest, WhatCodeHasMadeLargerStaysSo) {
  Open("Plain");
  auto& label = Find<CZAVLabel>("lbl_below");
  label.SetString("one");
  Run(20ms);
  const float before = label.GetPositionY();
  // The layout gave the box a height of 40. Code makes it 90, so the label below has to sink by
  // 50. Changing the text twice forces the layout to be worked out again, which must not reset the
  // box to 40.
  Find("box").SetContentSize({40, 90});
  for (const char* text : {"one\ntwo", "one"}) {
    label.SetString(text);
    Run(20ms);
  }
  EXPECT_EQ(Find("box").GetContentSize().height, 90);
  EXPECT_FLOAT_EQ(label.GetPositionY(), before - 50);
}

TEST_F(ScreenTest, AHiddenNodeThatFoldsLeavesItsRoom) {
  Open("Plain");
  auto& label = Find<CZAVLabel>("lbl_below");
  label.SetString("one");
  Run(20ms);
  CZAVNode& box = Find("box");
  const float before = label.GetPositionY();
  box.SetVisible(false);
  Run(20ms);
  // The box was 40 high, so the label has to rise by about that much. Once the box is visible
  // again the label must return to its exact place.
  EXPECT_GT(label.GetPositionY(), before + 39);
  box.SetVisible(true);
  Run(20ms);
  EXPECT_FLOAT_EQ(label.GetPositionY(), before);
}

TEST_F(ScreenTest, ATipStaysOnTheStageAndClosesWithTheNextTap) {
  // The two touches lie close to opposite corners of the 640 by 960 stage, where a tip placed
  // without correction would stick out.
  for (const Point touch : {Point{2, 955}, Point{638, 3}}) {
    dynamic_cast<ZAVTipLogicExtend&>(*ZAVLogicUtil::OpenLogic({"Tip", "Probe"}, nullptr)).PlaceAt(touch);
    const CZAVNode& frame = Find("tip_frame");
    const Size size = frame.GetContentSize();
    const Point low = frame.ConvertToWorldSpace({0, 0}),
                high = frame.ConvertToWorldSpace({size.width, size.height});
    EXPECT_TRUE(low.x >= 0 && low.y >= 0 && high.x <= 640 && high.y <= 960);
    Tap("tip_ground");
    EXPECT_FALSE(player.Find("tip_frame"));
  }
}

TEST_F(ScreenTest, AHiddenTabLoadsItsRowsWhenItIsFirstShown) {
  Open("Tabs");
  // The list sits in the second tab, so opening the view may neither load rows nor report a change
  // of page.
  EXPECT_THAT(Heard_(), ElementsAre());
  Tap("tab_b");
  const auto heard = Heard_();
  EXPECT_EQ(heard.front(), "rows");
  // The change is reported last, so whoever hears of it finds the rows already loaded.
  EXPECT_EQ(heard.back(), "0>1");
}

TEST_F(ScreenTest, ATabIsLoadedAnewWithoutBeingOpened) {
  auto* tabs = static_cast<ZAVMultiplexLogicExtend*>(Open("Tabs"));
  Tap("tab_b");
  Tap("tab_a");
  Heard_();
  // Refreshes the tab in the background: the page shown must stay 0. The words are read after the
  // tab is opened again, so the rows may load at either moment, as long as they load anew.
  tabs->RefreshPageByPageIndex(1);
  Run(100ms);
  EXPECT_EQ(tabs->GetCurPageIndex(), 0);
  Tap("tab_b");
  EXPECT_THAT(Heard_(), Contains("rows"));
}

}  // namespace
