/*
 * Joins each practice of the config table with what the role cache knows of it, and sends the
 * requests that its button stands for. The list keeps no copy of the server's state: titles, times
 * and taps are worked out from the cache whenever they are needed. The answers to start, stop and
 * collect arrive in YRPracticeRootLogic, which sets the learning flag where it changes and queries
 * the state anew. Between such updates a countdown rewrites the times alone.
 */
#include <algorithm>

#include "common/Countdown.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "data/config/Practice.h"
#include "protocol/requests/Practice.h"
#include "util/Screen.h"
#include "util/ui/cards/QualityFrames.h"

namespace {

// The numbers are shared with column `a` of the config, with PracticeInfo::type and with the
// requests, so they must stay as they are.
enum PracticeKind : std::uint8_t { Alone = 1, WithTutor, WithMaster };

/// The item that a practice of that kind costs.
constexpr int LessonFor(int kind) { return kind == WithTutor ? 1201 : 1200; }

const std::string& NameOfLesson(int kind) {
  return ModelManager::GetJsonModel(YRDefine::JSON::item_define)[LessonFor(kind)].name;
}
// Practising alone would count item 1200 here too, so callers rule that kind out first.
int HeldLessons(int kind) { return YRCacheManager::GetItemBagDataModel().GetItemCount(LessonFor(kind)); }

bool IsLearning() { return YRCacheManager::GetRoleInfoModel().table.practice_islearning; }

/// Nothing before the server has told of that kind.
const PracticeInfo* StateOf(int kind) {
  const auto& all = YRCacheManager::GetRoleInfoModel().table.practice_table;
  const auto found = std::ranges::find(all, kind, &PracticeInfo::type);
  // Points into the cached table, so use it at once and don't keep it across an update.
  return found == all.end() ? nullptr : &*found;
}

/// 0 for none. What the server has not told of yet is the one that she has begun.
int RunningKind() {
  const auto& role = YRCacheManager::GetRoleInfoModel().table;
  if (!role.practice_islearning) return 0;
  // State 1 means running. The flag above has the last word, so an entry that still says 1 after a
  // stop does not count.
  const auto running = std::ranges::find(role.practice_table, 1, &PracticeInfo::state);
  return running == role.practice_table.end() ? role.practice_curLearnType : running->type;
}
// State 2 means finished. With no experience left to collect, the row counts as idle again.
bool HasExpToCollect(const PracticeInfo& practice) { return practice.state == 2 && practice.exp > 0; }

}  // namespace

/// The kinds of practice. Only one runs at a time; what a finished one has earned waits to be collected.
class YRPracticeDataListLogic final : public RowList<const PracticeRow*> {
  using RowPtr = const PracticeRow*;
  Countdown untilOver{*this, [this](std::int64_t) { ShowTimes(); }};
  // The first function tells whether the cache has the state yet, the second one fetches it.
  Need lessons{*this, [] { return YRCacheManager::GetRoleInfoModel().table.practice_isgetData; },
               [this] { Ask(YRBridge::SendPracticeQuery_1225); }};

  void RegisterCallback() override {
    OnRowClick("btn_learn_", &YRPracticeDataListLogic::OnLearnClicked);
    Follow(&YRPracticeDataListLogic::CountDown);
  }

  // The lesson that runs.

  /// When the lesson is over; 0 while it does not run, or the server has not told.
  static std::int64_t EndOf(int kind) {
    const PracticeInfo* practice = StateOf(kind);
    const bool isKnown = practice && practice->state == 1 && kind == RunningKind();
    // Seconds become milliseconds, widened before the multiplication: 1700000000 turns into
    // 1700000000000, which 32 bits can't hold.
    return isKnown ? std::int64_t{practice->finaltime} * 1000 : 0;
  }
  void CountDown() {
    const std::int64_t end = EndOf(RunningKind());
    // An end of 0 means that nothing runs or the end is unknown, so there is nothing to count
    // towards.
    end > 0 ? untilOver.To(end) : untilOver.Stop();
  }
  void ShowTimes() {
    ForEachCell([](CZAVDataGrid& cell, const RowPtr& kind) { SetText(cell, "lbl_time", TimeOf(*kind)); });
  }
  /// How long it takes, or what is left of that.
  static std::string TimeOf(const PracticeRow& kind) {
    // For a row that doesn't run, the end is 0 and the difference far below zero, so the full
    // length is shown. With an end at 5000 and the clock at 2000, 3000 ms are left.
    const std::int64_t left = EndOf(kind.a) - YRUtils::GetExactServerTime();
    return left >= 0 ? TextWith("practice_left", YRUtils::GetCDTimeStr(left))
                     : fmt::format("{}{}", kind.e, XMLManager::GetString("practice_minute"));
  }

  std::vector<RowPtr> Rows() override {
    std::vector<RowPtr> kinds;
    // Must be taken by reference: the rows keep these addresses, and the address of a loop copy
    // would dangle.
    for (const PracticeRow& kind : ModelManager::GetJsonModel(YRDefine::JSON::dic_practice))
      kinds.push_back(&kind);
    return kinds;
  }

  // A row.

  void FillCell(CZAVDataGrid& cell, const RowPtr& kind) override {
    const auto write = [&cell](std::string_view label, std::string_view text) { SetText(cell, label, text); };
    const PracticeInfo* practice = StateOf(kind->a);
    const auto head = PartOf<CZAVSprite>(cell, "sprite_head");
    head->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/practice/{}.jpg", kind->h));
    YRUIUtils::AddFrameOfQuality(*head, 3, false);
    write("lbl_name", kind->g);
    write("lbl_time", TimeOf(*kind));
    PartOf(cell, "lbl_learncount")->SetVisible(kind->a != Alone);
    write("lbl_learncount", TextWith("practice_count", practice ? practice->pcount : 0, kind->f));
    if (practice) write("lbl_get_exp", std::to_string(practice->exp));
    ShowCost(cell, kind->a);
    const bool isDone = practice && HasExpToCollect(*practice);
    ShowButton(*PartOf<CZAVBtn>(cell, "btn_learn"), cell.GetIndex() + 1, isDone, kind->a == RunningKind());
  }

  static void ShowCost(CZAVNode& cell, int kind) {
    // Both panels use the same label names, so everything below is written through the chosen one.
    const auto info =
        PartOf(cell, kind == Alone ? "datagrid_practice_item_info1" : "datagrid_practice_item_info2");
    const auto write = [&info](std::string_view label, std::string_view text) {
      SetText(*info, label, text);
    };
    info->SetVisible(true);
    if (kind != Alone) {
      write("lbl_cost", "1");
      write("lbl_cost_type", NameOfLesson(kind));
      write("lbl_bag_count_tag", XMLManager::GetString("practice_item_count"));
    }
    const auto gains = ModelManager::GetJsonModel(YRDefine::JSON::level_exp)
                           .getTrainDataWithLevel(YRCacheManager::GetRoleInfoModel().GetCurLevel());
    // Without gains for her level, the experience, the lessons held and the honour cost all stay
    // unwritten.
    if (!gains) return;
    // The third kind earns a percentage: a t3 of 5 reads "5%", while a t1 of 5 reads "5".
    write("lbl_exp", kind == Alone       ? std::to_string(gains->t1)
                     : kind == WithTutor ? std::to_string(gains->t2)
                                         : fmt::format("{}%", gains->t3));
    if (kind != Alone) return write("lbl_bagcount", std::to_string(HeldLessons(kind)));
    const LevelRow& level = ModelManager::GetJsonModel(
        YRDefine::JSON::level_exp)[YRCacheManager::GetRoleInfoModel().GetCurLevel()];
    write("lbl_cost_type", TextWith("practice_cost_rongyu", level.train1Honor));
  }

  static void ShowButton(CZAVBtn& button, int number, bool isDone, bool runs) {
    // Row 0 gets "btn_learn_1"; the click handler is registered under the part before the number.
    button.SetNodeName(fmt::format("btn_learn_{}", number));
    // While one practice runs, the other rows are locked unless they have something to collect.
    button.Enable(runs || isDone || !IsLearning());
    if (!runs && !isDone) return;
    // Collecting goes before stopping, in the same order as OnLearnClicked decides; change both
    // together, or a title promises something else than the tap does.
    const std::string_view title = XMLManager::GetString(isDone ? "practice_getexp" : "practice_stop");
    button.SetNormalTitle(title);
    button.SetSelectedTitle(title);
    button.SetDisabledTitle(title);
    button.Select(true);
  }

  // Its button.

  void OnLearnClicked(const RowPtr& row) {
    const auto kind = static_cast<std::uint8_t>(row->a);
    const PracticeInfo* practice = StateOf(kind);
    if (practice && HasExpToCollect(*practice)) return Ask(YRBridge::SendPracticeAward_1229, kind);
    // ShowButton locks the idle rows while a practice runs, so a tap that gets here belongs to the
    // running one.
    if (IsLearning()) return Stop(kind);
    // Checked before the request, so that a start without the needed item leads to the offer
    // instead of the server.
    if (kind != Alone && HeldLessons(kind) == 0) return OfferLessons(kind);
    Ask(YRBridge::SendPracticeStart_1226, kind);
  }

  /// A second tap on "Begin" finds "Stop" there, and would cost her the lesson that she has just paid for.
  void Stop(std::uint8_t kind) {
    // The question is tied to this kind still running, and the request names the kind that was
    // asked about.
    YRUtils::OpenWormTipsLogic(*this,
                               {.text = XMLManager::GetString("practice_ask_stop"),
                                .stands = [kind] { return RunningKind() == kind; },
                                .answer = [this, kind] { Ask(YRBridge::SendPracticeStop_1227, kind); }});
  }

  void OfferLessons(int kind) {
    constexpr int pageOfItems = 2;
    // During the beginners' guide a tap without the item does nothing, since the offer would lead
    // her away to the mall.
    if (YRNewUserGuideManager::GetIsInUserGuideState()) return;
    YRUtils::OpenWormTipsLogic(*this, {.text = TextWith("practice_no_item", NameOfLesson(kind)),
                                       .stands = [kind] { return HeldLessons(kind) == 0; },
                                       .answer =
                                           [] {
                                             // Nothing of this window is captured here, because
                                             // going back to the main scene may take it away
                                             // before the jump.
                                             YRUtils::BackToMainLogic();
                                             YRUtils::JumpToMallLogicAtPageIndex(pageOfItems);
                                           }});
  }
};
REGISTER_LOGIC(YRPracticeDataListLogic);
