/*
 * Runs the arena's main screen: the player's standing, the challenges left, the rest after a fight
 * and the daily reward. The role cache is the source of the data; when it changes, ShowArena
 * redraws the standing, which also chooses the reward's state, and then UpdateCDTime draws what
 * counts down. That method repeats itself each second while the rest or the reward still has time
 * to run. Purchases take functions for price and validity, so that they are worked out from the
 * current data and not from those at the click.
 */
#include "common/Calendar.h"
#include "common/Numbers.h"
#include "common/ServerTime.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "data/config/Rewards.h"
#include "module/arena/Views.h"
#include "protocol/requests/Arena.h"
#include "util/payment/Payment.h"
#include "util/payment/Spend.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/things/Awards.h"
#include "util/things/PicturePaths.h"

/// The arena: the player's rank, what is left of today's challenges, and the daily reward for the rank. Its
/// tabs are the candidates for a challenge, the enemies, and the shop for tokens.
class YRArenaRootLogic final : public ZAVMultiplexLogicExtend {
  // ChooseReward sets the state through Offer, and ShowReward turns it into visible nodes; None
  // means that the rank in question has no reward row.
  enum class Reward : std::uint8_t { CanBeReceived, CountsDown, None };
  static constexpr int shopTab = 2;
  static constexpr int freeChallenges = 10;

  BottomBarHere bar{*this};
  Need standing{*this, YRBridge::SendArenaEntry_1237};
  Child<CZAVLabel> rank{*this, "lbl_rank"}, challengesLeft{*this, "lbl_remain_challenge"},
      tokens{*this, "lbl_wujupai"}, yuanbao{*this, "lbl_yuanbao"}, rest{*this, "lbl_cd"},
      rewardName{*this, "lbl_rank_award"}, nextRewardTitle{*this, "lbl_getaward_title"},
      nextReward{*this, "lbl_getaward_cdtime"};
  Child<CZAVNode> restStrip{*this, "node_fight_cd"}, rewardPanel{*this, "node_bag"},
      noReward{*this, "lbl_no_reward"};
  Child<CZAVSprite> rewardIcon{*this, "sprite_head"};
  Child<CZAVBtn> buy{*this, "btn_buy_plus"}, receive{*this, "btn_getreward"};

  Reward rewardState = Reward::None;
  // In milliseconds, like the server time; it is used only in the state CountsDown.
  std::int64_t nextRewardAt = YRUtils::GetArenaRewardCDTimeToday();
  int rewardedRank = 0;  // whose reward the panel shows

  static const YRRoleCacheModel& Role() { return YRCacheManager::GetRoleInfoModel(); }
  // Null for a rank without a reward, so each caller tests the result.
  static const RewardRow* RewardFor(int rank) {
    return ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetArenaRewardInfoByRank(rank);
  }
  // The cache holds the end of the rest in seconds; it is widened before the multiplication, which
  // would overflow 32 bits. The result is zero or negative once the rest is over.
  static std::int64_t RestLeft() {
    return std::int64_t{Role().GetArenaFightCD()} * 1000 - YRUtils::GetCurrServerTime();
  }

  void RegisterCallback() override {
    OnClick("btn_introduce", [this] { YRUtils::OpenOver(*this, YRDefine::UIView::UIAwarddescription); });
    OnClick("sprite_head", &YRArenaRootLogic::OnRewardClicked);
    OnClick("btn_rank", [this] {
      ZAVLogicUtil::CloseLogic(this);
      YRUtils::Open(YRDefine::UIView::UIArenaRankList);
    });
    OnClick("btn_getreward", [this] { Ask(YRBridge::SendArenaAward_1242); });
    OnClick("btn_buy_plus", &YRArenaRootLogic::OnBuyClicked);
    OnClick("btn_clearcoolant", &YRArenaRootLogic::OnEndRestClicked);
    standing.CoverOnly("node_standing");
    OnReply(YRBridge::SendArenaAward_1242, [this](const YRBridge::ArenaAward_1242& reward) {
      YRUtils::PlayAcquireAwardHandler(this, reward.rewards_get);
    });
    Follow(&YRArenaRootLogic::ShowPurse);
    Follow(&YRArenaRootLogic::ShowArena);
  }

  // The strip with the rest depends on the tab, so it is set again here without waiting for the
  // next second.
  void OnPageChanged(int /*before*/, int /*tab*/) override { ShowRest(); }

  void ShowPurse() {
    tokens->SetString(std::to_string(Role().GetWujupai()));
    yuanbao->SetString(std::to_string(Role().GetYuanbaoNum()));
  }

  void ShowArena() {
    ShowStanding();
    UpdateCDTime();
  }

  void ShowStanding() {
    const auto& arena = Role().GetWujuInfo();
    rank->SetString(arena.rank == 0 ? std::string(XMLManager::GetString("arena_no_place"))
                                    : std::to_string(arena.rank));
    const int left = GetRemainChallengeNumHandler();
    challengesLeft->SetString(std::to_string(left));
    // The button for more challenges is there only when none are left; the count can also fall
    // below 0.
    buy->SetVisibleAndRespondTouchRecur(left <= 0);
    // Must come before ShowReward, which reads the state and the rank chosen here.
    ChooseReward();
    ShowReward();
    // ShowStanding runs again and again, while the pulse repeats for ever; without this test a
    // further pulse would be laid on the running one. One round takes 4 * 0.15 + 1.5 = 2.1
    // seconds.
    if (buy->GetRunningActions() > 0) return;
    buy->RunAction(RepeatForever(
        Sequence(ScaleTo(0.15, 1.2F), ScaleTo(0.15, 1), ScaleTo(0.15, 1.2F), ScaleTo(0.15, 1), Delay(1.5))));
  }

  // The reward, once a day.

  void ChooseReward() {
    const auto& arena = Role().GetWujuInfo();
    const std::int64_t today = YRUtils::GetArenaRewardCDTimeToday(), now = YRUtils::GetCurrServerTime(),
                       taken = std::int64_t{arena.last_rewards_get_time} * 1000;
    // Suppose today's moment is 20:00. At 19:00 a reward last taken before yesterday's 20:00 is
    // still open, while one taken yesterday at 20:05 makes the player wait. At 20:30 that player
    // can receive again, because the last time lies before today's moment.
    if (taken < YRUtils::DaysLater(today, -1) || (today <= now && taken < today)) {
      // What can be received belongs to last_rank; the countdown below shows the reward for the
      // present rank instead.
      Offer(Reward::CanBeReceived, arena.last_rank);
    } else if (now < today || today < taken) {
      // Before today's moment the wait ends at that moment; after a reward taken later than it,
      // the wait ends one day on.
      nextRewardAt = now < today ? today : YRUtils::DaysLater(today, 1);
      Offer(Reward::CountsDown, arena.rank);
    }
  }
  void Offer(Reward state, int ofRank) {
    rewardedRank = ofRank;
    const RewardRow* reward = RewardFor(ofRank);
    // A rank without a reward row overrides the wanted state, so neither button nor countdown
    // appears for it.
    rewardState = reward ? state : Reward::None;
    if (reward) rewardIcon->SetSpriteFilePathRelative(YRUtils::GetIconUrlByConfig(reward->icon));
  }

  void ShowReward() {
    rewardPanel->SetVisible(rewardState != Reward::None);
    // With rank 0 this label stays hidden, as the rank's own label already says that there is no
    // place.
    noReward->SetVisible(rewardState == Reward::None && Role().GetWujuInfo().rank != 0);
    receive->SetVisible(rewardState == Reward::CanBeReceived);
    nextRewardTitle->SetVisible(rewardState == Reward::CountsDown);
    nextReward->SetVisible(rewardState == Reward::CountsDown);
    // The name follows rewardedRank and not the present rank, since the two differ when a reward
    // for last_rank is waiting.
    if (const RewardRow* reward = RewardFor(rewardedRank)) rewardName->SetString(reward->name);
  }

  void OnRewardClicked(CZAVNode& icon, const Touch& touch) {
    if (&icon != &*rewardIcon) return;  // the opponents' heads have the same name
    if (const RewardRow* reward = RewardFor(rewardedRank))
      YRUtils::ShowUniversalTip({.icon_ = reward->icon, .name_ = reward->name, .desc_ = reward->desc}, touch,
                                this);
  }

  // Rest after a challenge, and what counts down.

  bool ShowRest() {
    const std::int64_t left = RestLeft();
    // Only the strip depends on the tab. The text and the result do not, so the clock goes on
    // behind the shop and the strip is right when the player comes back.
    restStrip->SetVisible(left > 0 && GetCurPageIndex() != shopTab);
    if (left > 0) rest->SetString(YRUtils::GetCDTimeStr(left));
    return left > 0;
  }

  void UpdateCDTime() {
    bool goesOn = ShowRest();
    if (rewardState == Reward::CountsDown) {
      const std::int64_t left = nextRewardAt - YRUtils::GetCurrServerTime();
      if (left > 0)
        nextReward->SetString(YRUtils::GetCDTimeStr(left));
      else
        ShowStanding();  // the next reward, where the rank has one; else it is looked for again
      // The state is read again because ShowStanding may have changed it: a reward that can now be
      // received needs no clock.
      goesOn = goesOn || rewardState == Reward::CountsDown;
    }
    // The clock stops when neither the rest nor the reward counts down; ShowArena calls this
    // method again and so restarts it.
    if (goesOn)
      After(1s, &YRArenaRootLogic::UpdateCDTime);
    else
      StopTimer(&YRArenaRootLogic::UpdateCDTime);
  }

  void OnEndRestClicked() {
    if (!ShowRest()) return;  // it has just ended, or with a new connection is not known yet
    // The window gets functions because the rest runs on while it is open: the price falls with
    // the minutes, and the offer lapses when nothing is left.
    YRUtils::OpenConfirmBuyLogic(
        *this,
        {.text =
             [] { return TextWith(CanEndRest() ? "str_arena_clearcd" : "yuanbao_poor_2", GetRestPrice()); },
         .stands = [] { return RestLeft() > 0; },
         .overNotice = "arena_rested",
         .answer =
             [this] {
               // The same test as for the text: where the text says that the yuanbao do not
               // suffice, the answer leads to the charge window.
               if (!CanEndRest()) return YRUtils::OpenChargeWinHandler(this);
               Ask(YRBridge::SendArenaRestFinish_1245);
             }});
  }
  /// For each minute that has begun.
  static std::int64_t GetRestPrice() { return (RestLeft() + 59'999) / 60'000; }
  // The price falls with the rest: 61'000 ms give (61'000 + 59'999) / 60'000 = 2 yuanbao, and a
  // single millisecond still gives 1.
  static bool CanEndRest() { return Role().GetYuanbaoNum() >= GetRestPrice(); }

  // Challenges.

  static int GetRemainChallengeNumHandler() {
    const auto& arena = Role().GetWujuInfo();
    // The sum is made in 64 bits and narrowed at the end. With 2 from the VIP level, 1 bought and
    // 12 used, 10 + 2 + 1 - 12 leaves 1.
    return YRUtils::ToInt(std::int64_t{freeChallenges} +
                          YRCacheManager::GetVipCacheModel().GetCurVipLevelConfigData().arena +
                          arena.battle_num_has_buy - arena.battle_num_has_use);
  }

  void OnBuyClicked() {
    if (GetRemainChallengeNumHandler() > 0)
      return ShowStanding();  // what she has bought may not be known yet
    // Each challenge bought today raises the next price by 5: with none bought it is 10, with one
    // 15, with two 20. The offer stands only while no challenge is left.
    YRUtils::Spend(
        *this,
        {.price = [] { return 5 + 5 * (std::int64_t{Role().GetWujuInfo().battle_num_has_buy} + 1); },
         .text = "str_arena_buyplus",
         .stands = [] { return GetRemainChallengeNumHandler() <= 0; }},
        YRBridge::SendArenaFightPurchase_1246, 1);
  }
};
REGISTER_LOGIC(YRArenaRootLogic);
