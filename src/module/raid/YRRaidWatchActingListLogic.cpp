#include "util/Screen.h"
#include "util/ui/rows/StoryRows.h"

/// What has been said so far before the fight at a gate; the screen adds each line when its time has come.
class YRRaidWatchActingListLogic final : public RowList<StoryLine> {
  std::vector<StoryLine> Rows() override { return {}; }
  RowKey KeyOf(const StoryLine& line) const override { return std::string(line.text); }
  std::string_view StyleOf(const StoryLine& line) const override { return YRUIUtils::StyleOfStoryLine(line); }
  void FillCell(CZAVDataGrid& cell, const StoryLine& line) override { YRUIUtils::ShowStoryLine(cell, line); }
};
REGISTER_LOGIC(YRRaidWatchActingListLogic);
