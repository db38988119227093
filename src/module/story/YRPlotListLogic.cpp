/*
 * Shows the lines of a step as a list that grows at its lower end, and turns a pull past either
 * end into an event. It is fed through PlotList, with Clear before the lines of another step and
 * AddMessage for each line. Shown translates a config row into a StoryLine, from which both the
 * style and the content of a cell are taken, so the two agree. The list never fetches another step
 * itself; it only asks StoryLines whether there is one, to choose the tip.
 */
#include "common/YRMusicManager.h"
#include "data/manager/YRTaskDialogDataManager.h"
#include "define/Sounds.h"
#include "framework/lists/ListTip.h"
#include "framework/lists/ZAVDataListLogicExExtend.h"
#include "module/story/Events.h"
#include "module/story/StoryWindows.h"
#include "util/Screen.h"
#include "util/ui/rows/StoryRows.h"

namespace {

constexpr int told = 2, fromTheRight = 2;

StoryLine Shown(const TaskDialogRow& line) {
  return {.text = line.content,
          .isTold = line.type == told,
          .side = line.pos == fromTheRight ? SpeakerSide::Right : SpeakerSide::Left,
          .speakerIcon = line.iconId,
          .face = line.face};
}

}  // namespace

/// The lines of one step of the story. Pulled past its ends, it asks for those of the step before or after.
class YRPlotListLogic final : public TypedList<const TaskDialogRow*, ZAVDataListLogicExExtend>,
                              public PlotList {
 public:
  void AddMessage(const TaskDialogRow& line, bool animated, bool toBottom, bool sound) override {
    // Only the address of the line is kept, so the row has to live for as long as it is listed.
    AddRows(0, {&line});
    ShowRows();
    // The new line is the last row. It may have no cell, and then there is nothing to fade in.
    if (CZAVDataGrid* cell = GetDataGridByIndex(GetRowsCount() - 1); cell && animated)
      cell->RunFadeInAction(0.3);
    toBottom ? MovePageToBottom(animated) : MovePageToTop();
    if (sound) YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_013_Message);
  }
  void MoveToTop() override { MovePageToTop(); }
  void Clear() override { TakeRows({}); }

 private:
  // There is nothing to fetch, as rows come only through AddMessage; the request is answered at
  // once.
  void LoadOnePageData(int page) override { OnNotifyOnePageDataLoaded(page, IsLoaded(page)); }

  std::string_view StyleOf(const TaskDialogRow* const& line) const override {
    return YRUIUtils::StyleOfStoryLine(Shown(*line));
  }
  void FillCell(CZAVDataGrid& cell, const TaskDialogRow* const& line) override {
    YRUIUtils::ShowStoryLine(cell, Shown(*line));
  }

  // The ends.

  static void ShowTip(CZAVNode* tip, bool (StoryLines::*hasMore)() const) {
    const auto* story = FindLogic<StoryLines>();
    // Without a story screen to ask, the tip says that there is no more.
    story && (story->*hasMore)() ? ListTip::ShowWait(tip) : ListTip::ShowNoData(tip);
  }
  void TipNodeTopShowWait() override { ShowTip(GetTipNodeTop(), &StoryLines::CheckHasPreStepHandler); }
  void TipNodeBottomShowWait() override { ShowTip(GetTipNodeBottom(), &StoryLines::CheckHasNextStepHandler); }
  /// The list itself has all its rows; there may be another step.
  void TipNodeBottomShowNoData() override { TipNodeBottomShowWait(); }

  void TouchEndAfterTipNodeTopShow() override {
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::showPreStepDialogEvent);
  }
  void TouchEndAfterTipNodeBottomShow() override {
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::showNextStepDialogEvent);
  }
};
REGISTER_LOGIC(YRPlotListLogic);
