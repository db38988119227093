/*
 * Plays back the results of a sweep as a growing list, one row per run. RefreshViewHandler
 * receives all runs at once, resets the counter, shows the opening row and starts a three-second
 * timer. ShowNext, driven by that timer, appends the next run; once none is left it stops the
 * timer, informs the window and adds the closing row. FillCell turns a run's comma-separated text
 * into costs, silver, experience and award icons.
 */
#include <algorithm>

#include "module/travel/TravelSweep.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/AwardCells.h"

/// A line of the sweep's tale.
struct TravelSweepRow {
  enum class Kind : std::uint8_t { Start, Run, End } kind;
  std::string text;  // what a run has brought, or the last word
  int number = 0;    // of the run
};

/// What the runs of a sweep have brought. They come one by one, as if the player were on her way.
class YRTravelSweepVerLogic final : public RowList<TravelSweepRow>, public TravelSweepList {
  using Kind = TravelSweepRow::Kind;

  std::vector<std::string> runs;
  std::size_t told = 0;
  bool hasArrived = false, hasSetOut = false;

  void RefreshViewHandler(std::vector<std::string> all, bool arrived) override {
    runs = std::move(all);
    told = 0;
    hasArrived = arrived;
    // Must be set before Rows is called below, which returns no row at all while it is false.
    hasSetOut = true;
    TakeRows(Rows());
    Every(3s, &YRTravelSweepVerLogic::ShowNext);
  }

  void ShowNext() {
    // told is both the count of runs already shown and the index of the next, so runs[0] gets
    // number 1. With no runs the first call goes straight to the end row.
    if (told < runs.size()) {
      Append({{Kind::Run, runs[told], static_cast<int>(told) + 1}});
      ++told;
    } else {
      StopTimer(&YRTravelSweepVerLogic::ShowNext);
      if (auto* window = dynamic_cast<TravelSweepWindow*>(GetRootLogic()))
        window->PlayRoundCompleteCallback();
      Append({{Kind::End, std::string(XMLManager::GetString(hasArrived ? "travel_sweep_end"
                                                                       : "travel_sweep_poor_jingli"))}});
    }
    MovePageToBottom(true);
  }

  // Rows.

  std::vector<TravelSweepRow> Rows() override {
    return hasSetOut ? std::vector<TravelSweepRow>{{Kind::Start, ""}} : std::vector<TravelSweepRow>();
  }

  RowKey KeyOf(const TravelSweepRow& row) const override { return row.number; }
  std::string_view StyleOf(const TravelSweepRow& row) const override {
    return row.kind == Kind::Start ? "datagrid_travel_sweep_item_start"
           : row.kind == Kind::Run ? "datagrid_travel_sweep_item"
                                   : "datagrid_travel_sweep_item_end";
  }

  void FillCell(CZAVDataGrid& cell, const TravelSweepRow& row) override {
    if (row.kind == Kind::End) SetText(cell, "lbl_end", row.text);
    if (row.kind == Kind::Run) ShowRun(cell, row);
  }

  static void ShowRun(CZAVDataGrid& cell, const TravelSweepRow& row) {
    const std::string_view title = XMLManager::GetString(fmt::format("num_str_{}", row.number));
    SetText(cell, "lbl_round", title.empty() ? std::to_string(row.number) : title);

    std::vector<std::string_view> fields = YRUtils::split(row.text, ",");
    // The two numbers stand at the end of the text and are taken from the back, so what is left
    // comes off before what was spent. "A_300,B_50,D_7_1,6,94" gives left 94 and spent 6, and
    // three awards stay in fields.
    const std::int64_t left = TakeNumber(fields), spent = TakeNumber(fields);
    SetText(cell, "node_05",
            fmt::format("{}{}{}", XMLManager::GetString("health_cost_this_round"), spent,
                        TextWith("remain_life_val_str", left)));

    std::int64_t silver = 0, exp = 0;
    // Silver and exp have labels of their own, so they are noted and removed in one pass, and the
    // icons get the rest. "A_300" sets silver to 300.
    std::erase_if(fields, [&](std::string_view award) {
      const bool isSilver = award.starts_with('A'), isExp = award.starts_with('B');
      if (isSilver || isExp) (isSilver ? silver : exp) = Fields{award, "_"}.Number(1);
      return isSilver || isExp;
    });
    SetText(cell, "lbl_exp", fmt::format("*{}", exp));
    SetText(cell, "lbl_money", fmt::format("*{}", silver));
    YRUIUtils::ShowAwards(cell, "datagrid_card_icon_", BestFirst(fields), 8);
  }

  static std::int64_t TakeNumber(std::vector<std::string_view>& fields) {
    // A text with too few fields shows 0 instead of reading from an empty vector.
    if (fields.empty()) return 0;
    const std::int64_t number = YRUtils::ToNumber(fields.back());
    fields.pop_back();
    return number;
  }

  /// Those that can be shown, joined again.
  static std::string BestFirst(const std::vector<std::string_view>& awards) {
    std::vector<std::pair<std::string, std::string_view>>
        shown;  // by their frame, whose name ends in the quality
    for (const std::string_view award : awards)
      if (AwardDisplay display = YRUtils::Get_Award_By_Config(award); !display.picture.empty())
        shown.emplace_back(std::move(display.frame), award);
    // Descending by frame name; being stable, the sort keeps awards with the same frame in the
    // order in which they came.
    std::ranges::stable_sort(shown, std::greater(), &std::pair<std::string, std::string_view>::first);
    std::string joined;
    for (const auto& [frame, award] : shown) joined.append(joined.empty() ? "" : ",").append(award);
    return joined;
  }
};
REGISTER_LOGIC(YRTravelSweepVerLogic);
