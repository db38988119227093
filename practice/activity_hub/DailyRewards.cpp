/*
 * Keeps a list with an entry for each day of the current round, which says how many of that day's
 * VIP rewards are taken. SignInToday begins the list and raises its last entry, nextDayToSign adds
 * a day when the date has changed, and both send the list through TellSignIn.
 */
#include <array>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "data/config/Rewards.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/player/Limits.h"
#include "practice/World.h"

/// The sign-in: seven days, each with a reward for four VIP levels. After the last one it begins anew.
namespace Practice {
namespace {

constexpr int signInLimit = 6, daysToSign = 7;
constexpr std::array vipLevelsToSign{0, 1, 4, 7};

struct SignIn {
  std::vector<std::size_t> taken;  // of each day's rewards
  std::string date;                // of the last day
};

std::string DateToSign() { return YRUtils::FormatDate(The<Clock>().DateSeconds(), "%Y-%m-%d"); }

// Each day is its number and the VIP levels taken, or -1 for none: entries 2 and 0 give
// "1_0_1,2_-1".
void TellSignIn(Reply& reply) {
  std::string text;
  int day = 0;
  for (const std::size_t taken : reply.World<SignIn>().taken) {
    text += (text.empty() ? "" : ",") + std::to_string(++day);
    if (taken == 0) text += "_-1";
    for (std::size_t i = 0; i < taken; ++i) text += "_" + std::to_string(vipLevelsToSign[i]);
  }
  Note(reply, signInLimit, text);
}

/// The next day opens by itself.
const Consequence nextDayToSign{[](Reply& reply) {
  auto& signIn = reply.World<SignIn>();
  // The list stays empty until the first sign-in, and the date lets one day open per date, however
  // often this runs.
  if (signIn.taken.empty() || signIn.date == DateToSign()) return;
  // Cleared before the new day is added, so the list never grows beyond seven.
  if (signIn.taken.size() == daysToSign) signIn.taken.clear();
  signIn.taken.push_back(0);
  signIn.date = DateToSign();
  TellSignIn(reply);
}};

void SignInToday(Reply& reply) {
  auto& signIn = reply.World<SignIn>();
  if (signIn.taken.empty()) signIn = {{0}, DateToSign()};
  const auto& rewards = ModelManager::GetJsonModel(YRDefine::JSON::reward_template);
  std::string awards;
  std::size_t& taken = signIn.taken.back();
  // Goes on from what is taken, so a higher VIP level brings the rest on the same day. With VIP 1
  // she gets the rewards for 0 and 1; on reaching 4, just the third.
  for (; taken < vipLevelsToSign.size() && reply.World<Player>().vipLevel >= vipLevelsToSign[taken];
       ++taken) {
    // Day 1 has type 20 and day 7 type 26. A level without a row still counts as taken.
    const RewardRow* reward =
        rewards.GetSingleSignRewardByType(19 + static_cast<int>(signIn.taken.size()), vipLevelsToSign[taken]);
    if (reward) awards += (awards.empty() ? "" : ",") + reward->reward;
  }
  if (awards.empty()) return reply.Refuse(enoughForToday);
  TellSignIn(reply);
  reply.Add(Given(reply, awards));
}

const Answers dailyRewards{{1236, SignInToday}};

}  // namespace
}  // namespace Practice
