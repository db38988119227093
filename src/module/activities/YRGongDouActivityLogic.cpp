/*
 * Shows the rewards of two palace fights with one class, registered once for each of them. The
 * state from the server, with rank, points and what was already taken, is combined with the reward
 * table into rows: the player's own place first, then the steps. A flag set at registration picks
 * the requests, the table and the texts. Taking a reward sends its step, or -1 for the place, and
 * the reply refreshes the buttons without building the rows again.
 */
#include <algorithm>

#include "common/NodeEffects.h"
#include "data/config/Rewards.h"
#include "module/activities/ActivityList.h"
#include "protocol/requests/PalaceStruggle.h"
#include "util/Guide.h"
#include "util/ui/AwardCells.h"

namespace {

/// The first row is the player's own place, then come the steps.
struct FightReward {
  // Borrowed from the reward table and not owned by the row.
  const RewardRow* reward;  // the empty row where her place brings nothing
  int position;             // from 1

  bool IsOwnPlace() const { return position == 1; }
  bool Brings() const { return !reward->reward.empty(); }
};

}  // namespace

/// What the palace fights bring: a reward for the player's place, then either the steps of her points, or all
/// places of the second ranking.
class YRGongDouActivityLogic : public ActivityList<FightReward> {
  using Self = YRGongDouActivityLogic;

 protected:
  explicit YRGongDouActivityLogic(bool isSecond) : isSecond(isSecond) {}

 private:
  // Fixed by the registration at the end, and the only difference between the two screens.
  const bool isSecond;
  YRBridge::StruggleState state{};
  // The two fights use different request objects. Hiding them behind these functions keeps the
  // choice in RegisterCallback, which must run before AskPage, as calling an empty function
  // throws.
  std::function<void()> askState;
  std::function<void(int step)> askReward;  // -1 for the place

  void RegisterCallback() override {
    if (isSecond)
      Listen(YRBridge::SendSecondStruggleQuery_1522, YRBridge::SendSecondStruggleAward_1523);
    else
      Listen(YRBridge::SendStruggleQuery_1520, YRBridge::SendStruggleAward_1521);
    OnRowClick("btn_receive", &Self::OnReceiveClickHandler);
  }
  // Works for both fights because their replies have the same types: StruggleState for the query
  // and StruggleReward for a taken reward.
  template <class StateRequest, class RewardRequest>
  void Listen(const StateRequest& stateRequest, const RewardRequest& rewardRequest) {
    askState = [this, stateRequest] { Ask(stateRequest); };
    askReward = [this, rewardRequest](int step) { Ask(rewardRequest, step); };
    OnReply(
        stateRequest,
        [this](const YRBridge::StruggleState& now) {
          // Stored before Rewards() is called, which reads the rank from it.
          state = now;
          ShowRows(Rewards());
          YRUtils::PostNewGuideJustWatchDoneEvent();
        },
        &YRUtils::PostNewGuideJustWatchDoneEvent);  // there is nothing more to watch
    OnReply(rewardRequest, [this](const YRBridge::StruggleReward& taken) {
      // The reply carries the whole list of what was taken, so it replaces the old one. Rank and
      // points stay as they were, and redrawing the buttons is enough.
      state.rewarded = taken.rewarded;
      YRUtils::ShowNotificationNormal(YRUtils::GetAwardStringByAward(taken.rewards_get));
      ForEachCell([this](CZAVDataGrid& cell, const FightReward& row) { ShowButton(cell, row); });
    });
  }
  void AskPage(int /*page*/) override { askState(); }

  std::vector<FightReward> Rewards() const {
    const auto& table = ModelManager::GetJsonModel(YRDefine::JSON::reward_template);
    // Row 1 exists for whatever rank the player has, so the list is never empty.
    std::vector<FightReward> rows{{&(isSecond ? table.GetGongdou2PaimingRewardInfo(state.rank)
                                              : table.GetGongdouPaimingRewardInfo(state.rank)),
                                   1}};
    Selection<RewardRow> steps = isSecond ? table.GetGongdou2RewardInfo() : table.GetGongdouRewardInfo();
    SortBy(steps, &RewardRow::b);
    // The count of rows gives the position: with the own place already in, the first step gets 1 +
    // 1 = 2.
    for (const RewardRow* step : steps) rows.push_back({step, static_cast<int>(rows.size()) + 1});
    return rows;
  }

  RowKey KeyOf(const FightReward& row) const override { return row.position; }
  void FillCell(CZAVDataGrid& cell, const FightReward& row) override {
    constexpr std::string_view heads = "MIRELOT_M_RES/image/activity/spt_activity_";
    const auto head = PartOf<CZAVSprite>(cell, "sprite_type");
    // Row 1 heads the own place and row 2 heads the steps. Further rows belong to the second group
    // and show no head.
    head->SetVisible(row.position <= 2);
    head->SetSpriteFilePathRelative(fmt::format("{}{}.png", heads,
                                                row.IsOwnPlace() ? "paiming_award"
                                                : isSecond       ? "paiming_zonlan"
                                                                 : "jifen_award"));
    const std::string first = FirstLine(row);
    SetText(cell, "lbl_first", first);
    // Only row 1, and row 2 of the first fight, have a first line; elsewhere the label is hidden.
    PartOf(cell, "lbl_first")->SetVisible(!first.empty());
    SetText(cell, "lbl_second", SecondLine(row));

    const auto slot = PartOf(cell, "datagrid_award_1");
    // Only the first award of the list is pictured. A row without a reward shows the unknown card
    // instead.
    if (row.Brings())
      YRUIUtils::Set_ActityGridInfoByAward(*slot, Fields{row.reward->reward, ","}[0]);
    else
      PartOf<CZAVSprite>(*slot, "spt_icon")->SetSpriteNameUsingBatch("spt_new_unknown_card_icon.jpg");
    ShowButton(cell, row);
  }

  std::string FirstLine(const FightReward& row) const {
    using XMLManager::GetString;
    constexpr int lastListed = 1000;
    if (row.IsOwnPlace()) {
      // Ranks 1 to 1000 appear as numbers. With 0 or 1001 the text gongdou_tips_7 takes their
      // place.
      const std::string rank = state.rank >= 1 && state.rank <= lastListed
                                   ? std::to_string(state.rank)
                                   : std::string(GetString("gongdou_tips_7"));
      return isSecond ? fmt::format("{}{}", GetString("gongdou_tips_9"), rank)
                      : fmt::format("{}{}{}", GetString("gongdou_tips_1"), rank, GetString("gongdou_tips_5"));
    }
    return row.position == 2 && !isSecond ? fmt::format("{}{}", GetString("gongdou_tips_2"), state.points)
                                          : "";
  }
  std::string SecondLine(const FightReward& row) const {
    using XMLManager::GetString;
    if (row.IsOwnPlace()) return std::string(GetString("gongdou_tips_4"));
    if (!isSecond)
      return fmt::format("{}{}{}", GetString("gongdou_tips_3"), row.reward->stype,
                         GetString("gongdou_tips_3_1"));
    // In the second fight stype is a range of places: "4_10" gives 4, the joining text and 10,
    // while a lone "1" is shown without the joining text.
    const Fields places{row.reward->stype, "_"};
    return fmt::format("{}{}{}{}{}", GetString("gongdou_tips_10"), places[0],
                       places.size() > 1 ? GetString("gongdou_tips_12") : "", places[1],
                       GetString("gongdou_tips_11"));
  }

  bool IsRewarded(const FightReward& row) const {
    // The server lists taken rewards by stype and the own place as -1. With "-1,200" the place and
    // the step of 200 are taken. The comparison is by text, so the spelling must match the table.
    const Fields rewarded{state.rewarded, ","};
    return std::ranges::find(rewarded, row.IsOwnPlace() ? "-1" : row.reward->stype) != rewarded.end();
  }
  void ShowButton(CZAVDataGrid& cell, const FightReward& row) const {
    const auto button = PartOf<CZAVBtn>(cell, "btn_receive");
    // The lower rows of the second fight only tell what other places bring, so there is nothing to
    // receive.
    button->SetVisible(row.IsOwnPlace() || !isSecond);
    // In the first fight a row that brings nothing does not count as taken, whatever the server
    // lists; in the second one it can.
    const bool isTaken = (row.Brings() || isSecond) && IsRewarded(row);
    // For steps of the first fight stype is the number of points needed: 200 is reached with 350
    // points, and also with exactly 200.
    const bool isReached = row.IsOwnPlace() || YRUtils::ToNumber(row.reward->stype) <= state.points;
    // Asks GivesRewards() and not IsOn(), since rewards may still be handed out after the activity
    // has ended.
    button->Enable(row.Brings() && isReached && !isTaken && activity.GivesRewards());
    if (isTaken)
      YRUtils::UpdateButtonText(*button, XMLManager::GetString("mall_charge_fund_today_rewards_has_get"));
  }

  void OnReceiveClickHandler(const FightReward& row) {
    // The same numbering as in the list of taken rewards, so that IsRewarded finds the row after
    // the reply.
    askReward(row.IsOwnPlace() ? -1 : static_cast<int>(YRUtils::ToNumber(row.reward->stype)));
  }
};
REGISTER_LOGIC_AS(YRGongDouActivityLogic, YRGongDouActivityLogic, false);
// The last argument reaches the constructor as isSecond.
REGISTER_LOGIC_AS(YRGongDouActivityLogic, YRGongDou2ActivityLogic, true);
