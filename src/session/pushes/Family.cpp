/*
 * Keeps the cached state of the player's family in step with the server and reacts when her
 * membership changes. Most handlers only copy values into the family's model. A membership change
 * also shows a tip, and losing the family runs through LeaveFamily, which clears what is cached
 * and may move the player to another screen.
 */
#include "common/Notices.h"
#include "common/ScreenStack.h"
#include "data/cache/PublicChat.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Events.h"
#include "define/Logics.h"
#include "framework/LogicManager.h"
#include "framework/NamedReplies.h"
#include "module/mainscene/BottomBar.h"
#include "platform/texts/XMLManager.h"
#include "session/Pushes.h"
#include "util/Fight.h"
#include "util/screens/Jumps.h"

/// The player's family, and her place in it.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetLeagueCacheModel;
using ZAVAppUtil::CreateAndSendUserDefinedEvent;

// Both numbers are held twice, in the family's model and in the role's. They have to be written
// together, or screens that read different models would disagree, and before the event that
// announces them.
void OnContribution(std::int32_t total, std::int32_t remaining) {
  GetLeagueCacheModel().SetContributionTotal(total);
  GetLeagueCacheModel().SetContributionRemain(remaining);
  YRCacheManager::GetRoleInfoModel().SetLeagueAllDonation(total);
  YRCacheManager::GetRoleInfoModel().SetLeagueCurrDonation(remaining);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleDonationInfoEvent);
}

void OnFamilySkills(const Counted<std::uint8_t, LeaguePractice>& skills) {
  GetLeagueCacheModel().UpdatePracticeData(skills);
}

void OnFamily(std::int32_t id, std::string_view name, std::uint8_t level, std::string_view announcement,
              std::uint8_t post, std::int32_t power, std::int32_t funds, std::string_view password,
              std::uint8_t delegateState) {
  auto& family = GetLeagueCacheModel();
  family.SetLeagueId(id);
  family.SetLeagueName(name);
  family.SetLeagueLevel(level);
  family.SetLeaguePost(post);
  family.SetLeagueAnnouncement(announcement);
  family.SetLeaguePower(power);
  family.SetLeagueMoney(funds);
  family.SetLEaguePassword(password);
  family.SetDelegateState(delegateState);
}

void OnFamilyBlessings(const Counted<std::uint8_t, LeagueBuff>& buffs) {
  GetLeagueCacheModel().UpdateBufsData(buffs);
}

/// A player who has just lost her family is led to the choice of another one.
void LeaveFamily() {
  // Asked before anything is changed, since the id and the open screens, on which the answer may
  // depend, do not survive the lines below.
  const bool isInFamilyScreen = YRUtils::CheckIsInLeagueRelatedPage();
  // An id of 0 stands for having no family. The id and the family's chat lines go wherever the
  // player is, even if she stays on her present screen.
  GetLeagueCacheModel().SetLeagueId(0);
  The<PublicChat>().league.clear();
  if (!isInFamilyScreen) return;
  YRUtils::BackToMainLogic();
  ZAVAppUtil::DispatchEventNow();  // the family's screens are gone before another opens
  YRUtils::SetFightState(false);   // and so is a battle over them
  // The bar is looked up only now, after the screens have changed, and may be missing; then the
  // player just stays on the main screen.
  if (auto* bar = FindLogic<BottomBar>()) bar->OnBtnLeagueClicked();
}

// The handler below uses only kind and post, and post only when the kind is a new post.
struct MembershipChange {
  std::uint8_t kind;
  std::uint8_t post;
  std::int32_t unusedNumber;
  std::string unusedText;
};

void OnMembershipChanged(const MembershipChange& change) {
  constexpr int joined = 1, left = 2, newPost = 3, expelled = 4;
  const auto tell = [](std::string_view key) { YRUtils::ShowStringTip(XMLManager::GetString(key)); };
  switch (change.kind) {
    // Joining only shows the tip. The family's own data is written by OnFamily, from a message of
    // its own.
    case joined:
      tell("K_league_leagueinfo");
      break;
    case left:
      // The screens change first and the tip follows, here and after an expulsion.
      LeaveFamily();
      tell("K_league_leagueinfo2");
      break;
    case newPost:
      tell("K_league_leagueinfo3");
      GetLeagueCacheModel().SetLeaguePost(change.post);
      break;
    case expelled:
      LeaveFamily();
      tell("K_league_leagueinfo4");
      break;
    // A kind that is not listed above changes nothing and shows nothing.
    default:
      break;
  }
}

// This handler and the three after it each pass a single number to the family's model and send no
// event themselves.
void OnFamilyApplicants(std::int32_t applications) { GetLeagueCacheModel().UpdateApplyNumber(applications); }

void OnElectionVote(std::uint8_t voteStatus) { GetLeagueCacheModel().SetVoteStatus(voteStatus); }

void OnDelegates(std::int32_t delegates) { GetLeagueCacheModel().SetLeagueDelegateCount(delegates); }

void OnFamilyWarValue(std::int32_t warValue) { GetLeagueCacheModel().SetLeagueWarValue(warValue); }

/// Other officials answer applicants too.
const NamedReplies::Messages applicants{{1354, sizeof(std::uint8_t)}};  // behind yes or no

const Pushes familyPushes{
    {3033, OnContribution},    {3039, OnFamilySkills},      {3040, OnFamily},
    {3043, OnFamilyBlessings}, {3044, OnMembershipChanged}, {3050, OnFamilyApplicants},
    {3085, OnElectionVote},    {3090, OnDelegates},         {3213, OnFamilyWarValue},
    {1354, PushEffects{}},  // the list of applications reads it
};

}  // namespace
}  // namespace YRServerBridge
