/*
 * Compares the player's points with the lines of the reward table and shows the next two rewards,
 * claimed from left to right, beside a count of finished achievements for each of four categories.
 * Refresh redraws the rewards from the role model; a press goes through Claim to the server, and
 * OnAwardTaken stores the claimed line before it refreshes again. The counts take their own way:
 * AskSummary requests them, OnAchievements keeps them and ShowCounts writes them. A category's
 * button leads to its list.
 */
#include <array>
#include <optional>

#include "data/config/Achievements.h"
#include "data/config/Rewards.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/achievement/AchievementPage.h"
#include "module/achievement/Views.h"
#include "protocol/requests/Achievements.h"
#include "protocol/requests/Session.h"
#include "util/Screen.h"
#include "util/things/Awards.h"

namespace {

/// The buttons of the categories and the labels that count what is finished, from category 1 on.
constexpr std::array<std::pair<std::string_view, const char*>, 4> categories{
    {{"spt_personal", "atlas_achievement_ratio_personal"},
     {"spt_hero", "atlas_achievement_ratio_hero"},
     {"spt_experience", "atlas_achievement_ratio_experience"},
     {"spt_handbook", "atlas_achievement_ratio_handbook"}}};

/// The next points with a reward above these, if there are any.
std::optional<int> NextLine(int points) {
  return ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetAchievementHighByPoint(points);
}

/// How full the bar is that begins one step below the next line and ends one step beyond the line after it.
double Progress(int points, int claimed, int next, std::optional<int> afterNext) {
  // The bar spans three steps, from next - step to next + 2 * step. With next 200 and afterNext
  // 300 the step is 100, so 150 points give (150 - 100) / 300 * 100, about 17, and 200 points give
  // about 33. For the last line the distance from the claimed one serves as the step.
  const double step = afterNext ? *afterNext - next : next - claimed;
  // A step of zero would divide by zero and a negative one would turn the bar round, so both give
  // an empty bar.
  return step > 0 ? (points - (next - step)) / (3 * step) * 100 : 0;
}

}  // namespace

/// What the player has achieved: her points, the next two rewards that they bring, and the way to the lists
/// of the four categories.
class YRAchievementLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVBtn> claimLeft{*this, "btn_get_rewards_left"}, claimRight{*this, "btn_get_rewards_right"};
  std::optional<std::vector<YRBridge::AchievementMessage_1221::Category>> finished;  // once it is known
  UntilKnown counts{*this, [this] { return finished.has_value(); }, [this] { AskSummary(); }};
  std::optional<int> rewardsLine;  // the points whose reward a press claims
  // Set at the press and read in OnAwardTaken, where it decides isLeftClaimed.
  bool pressedLeft = false;        // by the claim under way
  bool isLeftClaimed = false;      // the pair on show stays until its right reward is claimed too

  static YRRoleCacheModel& Role() { return YRCacheManager::GetRoleInfoModel(); }

  void RegisterCallback() override {
    OnClick("btn_return", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("btn_get_rewards_left", [this] { Claim(true); });
    OnClick("btn_get_rewards_right", [this] { Claim(false); });
    for (std::size_t i = 0; i < categories.size(); ++i)
      OnClick(categories[i].first, [this, i] { OpenList(static_cast<int>(i)); });
    OnMessage(YRBridge::SendQueryAchievementMessage_1221, &YRAchievementLogic::OnAchievements);
    OnReply(YRBridge::SendAchievementPrizeMessage_1222, &YRAchievementLogic::OnAwardTaken);
    Follow(&YRAchievementLogic::Refresh);
    AtLogin([this] { AskSummary(); });
    OnMessage(YRBridge::Push::achievementsFinished, &YRAchievementLogic::AskSummary);
  }

  void CustomInitializeAfterDataAndResLoaded() override { AskSummary(); }

  void AskSummary() {
    constexpr int summary = 0;
    AskQuietly(YRBridge::SendQueryAchievementMessage_1221, summary);
  }

  void Write(const char* label, std::string_view text) { Child<CZAVLabel>(*this, label)->SetString(text); }
  // A node that the layout lacks is passed over.
  void Show(std::string_view node, bool show) const {
    if (const auto found = FindNode(node)) found->SetVisible(show);
  }

  // The rewards.

  void Refresh() {
    const int points = Role().GetAchieve(), claimed = Role().GetReceivedAchieveNum();
    Write("lbl_cur_point", std::to_string(points));
    ShowCounts();
    // Hints and buttons are all put out first, so OfferRight and ShowPair switch on just what
    // applies.
    for (const char* hint : {"lbl_point_poor_left", "lbl_point_poor_right", "lbl_point_get_prev_tip"})
      Show(hint, false);
    claimLeft->Enable(false);
    claimRight->Enable(false);
    // Has to be set before ShowPair, which reads it, and stays in force for the next Claim. It is
    // empty once no reward lies above the claimed line.
    rewardsLine = NextLine(claimed);
    // With lines at 100 and 200 and 250 points, claiming 100 on the left makes 200 the next line.
    // It does not move to the left: OfferRight enables the right button and leaves labels and bar
    // as they are. Claiming 200 then clears isLeftClaimed, and ShowPair goes on to the following
    // two lines.
    if (isLeftClaimed && rewardsLine) return OfferRight(*rewardsLine <= points);
    isLeftClaimed = false;
    ShowPair(points, claimed);
  }

  void OfferRight(bool isReached) {
    claimLeft->SetVisible(true);
    claimRight->SetVisible(isReached);
    claimRight->Enable(isReached);
    Show("lbl_point_poor_right", !isReached);
  }

  void ShowPair(int points, int claimed) {
    const std::optional<int> next = rewardsLine, afterNext = next ? NextLine(*next) : std::nullopt;
    const auto progress = FindNode<CZAVProgressBar>("progress_complete_ratio");
    // Without a next line everything is claimed and the bar is full.
    progress->ChangeTo(next ? static_cast<float>(Progress(points, claimed, *next, afterNext)) : 100);
    Show("node_left", next.has_value());
    Show("node_right", afterNext.has_value());
    Show("lbl_all_claimed", !next);
    Show("lbl_a_point", next.has_value());
    Show("lbl_b_point", afterNext.has_value());
    if (next) ShowLine(*next, "lbl_a_point", "lbl_a_point_desc", "lbl_yl_num_left", "lbl_yb_num_left");
    if (afterNext)
      ShowLine(*afterNext, "lbl_b_point", "lbl_b_point_desc", "lbl_yl_num_right", "lbl_yb_num_right");

    const bool isReached = next && *next <= points;
    claimLeft->SetVisible(isReached);
    claimLeft->Enable(isReached);
    // A claim is for rewardsLine, which is the left reward of a fresh pair, so the right one has
    // to wait. One of two hints is shown for it, depending on whether its line is already reached.
    claimRight->SetVisible(false);
    Show("lbl_point_poor_left", next && !isReached);
    if (afterNext) Show(*afterNext <= points ? "lbl_point_get_prev_tip" : "lbl_point_poor_right", true);
  }

  void ShowLine(int line, const char* points, const char* inWords, const char* silver, const char* yuanbao) {
    const AwardAmounts reward = YRUtils::ParseAwards(
        ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetAchievementRewardByStype(line));
    Write(points, std::to_string(line));
    Write(inWords, fmt::format("{}{}", line, XMLManager::GetString("achievement_point_bag_txt")));
    Write(silver, std::to_string(reward.money_base + reward.money_buf));
    Write(yuanbao, std::to_string(reward.yuanbao_count));
  }

  void Claim(bool left) {
    if (!rewardsLine) return;
    pressedLeft = left;
    Ask(YRBridge::SendAchievementPrizeMessage_1222, *rewardsLine);
  }

  void OnAwardTaken(const YRBridge::AchievementPrizeMessage_1222& claimed) {
    // Refresh reads this flag and the claimed number, so both are updated before it runs.
    isLeftClaimed = pressedLeft;
    Role().UpdateReceivedAchieveNum(claimed.rewards_get_point);
    YRUtils::ShowNotificationNormal(fmt::format("{}{}", XMLManager::GetString("achievement_get_rewards_tip"),
                                                ModelManager::GetJsonModel(YRDefine::JSON::reward_template)
                                                    .GetAchievementDescByStype(claimed.rewards_get_point)));
    Refresh();
  }

  // The categories.

  void OnAchievements(const YRBridge::AchievementMessage_1221& summary) {
    // Replies for the category lists come as the same message with their own type; 0 marks the
    // summary that AskSummary requested.
    if (summary.type != 0) return;
    finished = summary.type_list;
  }

  void ShowCounts() {
    const auto& achievements = ModelManager::GetJsonModel(YRDefine::JSON::achieve_events);
    // Categories count from 1 and the array from 0, hence type - 1 below. Until the summary is
    // there, a "?" stands for the finished ones.
    for (int type = 1; type <= static_cast<int>(categories.size()); ++type)
      Write(categories[static_cast<std::size_t>(type - 1)].second,
            fmt::format("{}/{}", finished ? std::to_string(FinishedOf(type)) : "?",
                        achievements.GetCountByType(type)));
  }
  // Needs finished to hold a value, which ShowCounts checks first. A category that the summary
  // leaves out counts as 0.
  int FinishedOf(int type) const {
    const auto known =
        std::ranges::find(*finished, type, &YRBridge::AchievementMessage_1221::Category::achievement_type);
    return known == finished->end() ? 0 : known->achievement_finished;
  }

  // The page is the index in categories, so category 1 opens page 0.
  void OpenList(int page) {
    YRUtils::LeaveFor(*this, UIView::achievement_detail, Param::achievement_detail(page));
  }
};
REGISTER_LOGIC(YRAchievementLogic);
