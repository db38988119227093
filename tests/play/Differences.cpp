#include "tests/play/Differences.h"

#include <algorithm>
#include <iterator>

namespace {

/// What the server tells of others stays as it was when she asked.
bool IsOfOthers(std::string_view node) {
  constexpr std::string_view nodes[]{"lbl_data",    "lbl_my_rank_vals", "node_my_rank", "label_roleAss",
                                     "lbl_force",   "lbl_recovery",     "label_red",    "lbl_office_or_meili",
                                     "lbl_winners", "lbl_msg_1",        "label_green",  "lbl_league",
                                     "lbl_status",  "lbl_holders",      "lbl_time_4",   "btn_election"};
  return std::ranges::count(nodes, node) > 0;
}

std::string_view NodeOf(std::string_view text) { return text.substr(0, text.find(": ")); }

}  // namespace

std::vector<NamedView> QuietViews() {
  constexpr std::string_view others[]{
      // Everybody fights on, answers on, buys on.
      "UIBoss", "UIWenJu", "UINonsuchPromotionWujuRoot", "UIPromotionWenjuExamCountdown",
      "UIAnswerQuestionActivity", "UICollage", "UIPriceSpikeMall", "UIStrangers", "UIChat", "UIFriendsRecord",
      "UIPracticeroot",
      // Rivals and rankings stay as they were when she asked.
      "rank", "UIPalaceFight",
      // They tell of something that is over, and close by themselves.
      "levelup", "achievement_notification", "fight_lose", "fight_lose_2", "fight_upgrade", "UIJinJieResult",
      "UIPromtionSucc", "UITipAcquireExtrAward", "UITipCompleteAllTask", "UIStopServiceNotice",
      "UIPrinceHuntFightScene", "UILeaderVote", "UILeaderVoteResult",
      // They open from the window of activities, which has fetched them.
      "UIRotorActivity", "UIScratchCardActivity", "UIChristmasActivity", "UISlotActivity",
      // And this one from the palace, which has asked for her fortunes.
      "UIWealAndWoe",
      // It sends her back to the login.
      "login_remote_check",
      // It opens only while there is no prince.
      "UIBedroom"};
  return ViewsBut(others);
}

Differences DifferencesOf(const std::vector<Seen>& open, const std::vector<Seen>& anew) {
  Differences differences;
  for (const Seen& old : open) {
    const auto fresh = std::ranges::find(anew, old.where, &Seen::where);
    if (fresh == anew.end()) continue;
    Seen::Texts only;
    std::ranges::set_symmetric_difference(old.texts, fresh->texts, std::back_inserter(only));
    std::erase_if(only, [](const std::string& text) { return IsOfOthers(NodeOf(text)); });
    if (!only.empty()) differences[old.where] = std::move(only);
  }
  return differences;
}

void ExpectNone(Differences found, const std::function<Differences()>& whenNothingHappens) {
  if (found.empty()) return;
  const Differences byItself = whenNothingHappens();
  for (auto& [place, texts] : found) {
    if (const auto same = byItself.find(place); same != byItself.end())
      std::erase_if(texts, [&](const std::string& text) {
        return std::ranges::count(same->second, NodeOf(text), NodeOf) > 0;
      });
    EXPECT_THAT(texts, testing::IsEmpty()) << place;
  }
}
