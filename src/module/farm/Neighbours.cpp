/*
 * Takes the player to friends' farms and home again. `next` is where she wants to go and `shown`
 * where she is; GoTo sets the first and asks the server, and Arrive alone turns it into the second
 * once the plots or the reply have come. Arrive then tells the model whose farm it is, changes the
 * header and, if the host is another one, calls `arrive`. The panel of friends has two flags of
 * its own, since its list may be answered after she has closed it.
 */
#include "module/farm/Neighbours.h"

#include <utility>

#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "define/Events.h"
#include "engine/actions/Actions.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "framework/LogicManager.h"
#include "framework/ReplyWait.h"
#include "module/farm/FarmAnimations.h"
#include "platform/texts/XMLManager.h"
#include "protocol/requests/Farm.h"
#include "util/people/HeadIcons.h"

namespace Farm {

Neighbours::Neighbours(ZAVUILogicExtend& farm, Calls calls) : farm(farm), calls(std::move(calls)) {
  farm.OnClick("btn_friend", [this] {
    // The parameters bear the same names as the members, so these handlers need `this->` to reach
    // the members.
    this->calls.leave();
    isPanelWanted = true;
    this->farm.Ask(YRBridge::SendFarmFriendsQuery_1399);
  });
  farm.OnClick("node_friend1", [this] { SlideOut(); });
  farm.OnClick("btn_friend_return", [this] {
    SlideOut();
    GoTo({});
  });
  // The friends that the farm knows already are shown in any case; a new connection has forgotten them.
  farm.OnReply(
      YRBridge::SendFarmFriendsQuery_1399, [this] { SlideIn(); },
      [this] { model.GetMansionFarmFriendTable().empty() ? SlideOut() : SlideIn(); });
  // Either the plots, which come as a push, or the reply lets her in. The server may leave out one of them.
  farm.OnReply(
      YRBridge::SendFarmVisit_1400,
      [this] {
        // If the model still has the very plots it had when the visit was asked for, no push has
        // replaced them and they belong to the farm she leaves. They are dropped before the new
        // host's name appears. For the same farm they may stay.
        const bool isElsewhere = next.friendName != shown.friendName;
        if (isElsewhere && model.GetMansionFarmTable() == plotsLeft) model.SetMansionFarmNum(0);
        Arrive();
      },
      [this] { isUnderWay = false; });
  farm.AtSetUp([this] {
    // 1 is what TellWhose() writes for a visit, so the header can name the host before any plots
    // have come.
    if (model.GetMansionFarmOpenType() == 1) shown = HostOfMansion();
    ShowWhose();
  });
}

// Whose farm it is.

void Neighbours::GoTo(const FarmFriend& host) {
  calls.leave();
  next = host;
  AskForPlots();
}

void Neighbours::AskForPlots() {
  // Has to be remembered before the request, for the reply handler compares against it.
  plotsLeft = model.GetMansionFarmTable();
  isUnderWay = true;
  farm.Ask(YRBridge::SendFarmVisit_1400, next.friendName);
}

void Neighbours::LookAgain() {
  // Comes first, because the model may have lost the host's name while `shown` still has it.
  TellWhose();
  // After a refusal `next` still names the farm that she didn't get into; without this line she
  // would ask for it again.
  if (!isUnderWay) next = shown;
  AskForPlots();
  if (isPanelOut) farm.AskQuietly(YRBridge::SendFarmFriendsQuery_1399);
}

void Neighbours::OnPlots() {
  // Once she has arrived and no visit is under way, a push merely renews the plots on show. The
  // very first one counts as an arrival even if nothing was asked.
  if (!isUnderWay && hasArrived) return;
  // A reply that follows belongs to no later visit.
  The<ReplyWait>().TakeAnswered(YRBridge::SendFarmVisit_1400.id);
  Arrive();
}

void Neighbours::Arrive() {
  isUnderWay = false;
  hasArrived = true;
  // Must be compared before `shown` is overwritten, or the two names would be equal.
  const bool isElsewhere = next.friendName != shown.friendName;
  shown = next;
  TellWhose();
  ShowWhose();
  if (isElsewhere) calls.arrive();
}

void Neighbours::TellWhose() {
  model.SetMansionFarmOpenType(IsVisit() ? 1 : 0);
  model.SetMansionFarmFriendName(GetHost());
}

void Neighbours::ShowWhose() { IsVisit() ? ShowHost(shown) : ShowHeader(false); }

void Neighbours::ShowHost(const FarmFriend& host) {
  CZAVNode& view = *farm.GetView();
  SetText(view, "label_friend_name", host.friendName + std::string(XMLManager::GetString("farm_tips1")));
  YRUtils::SetHeadIcon(PartOf<CZAVSprite>(view, "sprite_friend_icon").get(), host.friendInfo, host.friendSex,
                       host.friendId);
  YRMansionFarmAnimation::FriendVipWith(*PartOf<CZAVSprite>(view, "sprite_icon_hand"), host.friendVIPLevel);
  ShowHeader(true);
}

void Neighbours::ShowHeader(bool isVisit) {
  CZAVNode& view = *farm.GetView();
  PartOf(view, "node_friend_info")->SetVisibleAndRespondTouchRecur(isVisit);
  PartOf(view, "btn_farm_help")->SetVisible(!isVisit);
  for (const char* ownThing : {"btn_milu", "btn_shop", "btn_depot"})
    PartOf<CZAVBtn>(view, ownThing)->Enable(!isVisit);
}

FarmFriend Neighbours::HostOfMansion() const {
  FarmFriend host;
  host.friendName = model.GetMansionFarmFriendName();
  const auto known = YRCacheManager::GetFriendsAndEnemiesCacheModel().GetFriendsInfoByName(host.friendName);
  // For someone who isn't in the friends' cache only the name is known; the other fields keep
  // their defaults.
  if (!known) return host;
  host.friendInfo = known->head_info;
  host.friendSex = static_cast<std::uint8_t>(known->gender);
  host.friendId = static_cast<std::int32_t>(known->role_id);
  host.friendVIPLevel = static_cast<std::uint8_t>(known->vip_level);
  return host;
}

// The panel comes in from the right.

void Neighbours::SlideIn() {
  // An answer that comes after she has closed the panel is ignored, and `isPanelOut` stays false
  // then. If the panel is out already, it doesn't slide in a second time.
  if (!isPanelWanted || std::exchange(isPanelOut, true)) return;
  const auto panel = PartOf(*farm.GetView(), "node_friend");
  // A slide out may still be running, and its Hide() at the end would take away the panel that has
  // just come back.
  panel->StopAllActions();
  panel->SetPosition(520, 480);
  panel->SetVisible(true);
  panel->RunAction(SineOut(MoveTo(0.2, {320, 480})));
  if (auto* list = FindLogic<ZAVDataListLogicExtend>("YRMansionFarmFriendListLogic")) list->Reload();
}

void Neighbours::SlideOut() {
  // Cleared even if the panel isn't out yet, so that an answer still on its way can't open it.
  isPanelWanted = false;
  if (!std::exchange(isPanelOut, false)) return;
  const auto panel = PartOf(*farm.GetView(), "node_friend");
  panel->StopAllActions();
  panel->RunAction(Sequence(MoveBy(0.4, {520, 0}), Hide()));
}

}  // namespace Farm
