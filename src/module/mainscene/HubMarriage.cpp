/*
 * Keeps the proposal badge, the letter and the heart in line with the cached role, marriage and
 * VIP data. The proposal count drives badge and letter together, so whatever ends the proposals
 * sets that count to zero and runs the same handler. A click on the letter either asks the server
 * for the proposals, whose reply opens the book, or leads to the marriage hub when several wait.
 */
#include "module/mainscene/HubMarriage.h"

#include <algorithm>

#include "common/NodeEffects.h"
#include "common/Notices.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "define/Events.h"
#include "define/Features.h"
#include "define/Views.h"
#include "engine/actions/Action.h"
#include "framework/LogicManager.h"
#include "framework/ZAVMultiplexLogicExtend.h"
#include "module/mainscene/HubScene.h"
#include "module/marriage/Doors.h"
#include "module/marriage/MarriageHub.h"
#include "protocol/requests/Marriage.h"
#include "util/screens/Jumps.h"

namespace {

constexpr std::string_view marriageHub = "YRMarriageRootLogic";

/// The first one that waits for the player's answer.
std::optional<ProposalRow> FindUnanswered(const std::vector<ProposalRow>& proposals) {
  constexpr int sentByPlayer = 1, waits = 0;
  // Both conditions must hold: of rows with initiative and record_state (1, 0), (2, 1) and (2, 0),
  // the third is returned. An empty list gives nullopt.
  const auto found = std::ranges::find_if(proposals, [](const ProposalRow& row) {
    return row.initiative != sentByPlayer && row.record_state == waits;
  });
  if (found == proposals.end()) return std::nullopt;
  return *found;
}

}  // namespace

HubMarriage::HubMarriage(HubScene& scene)
    : scene(scene),
      badge(scene, "node_proposal_num"),
      letter(scene, "node_proposal_letter"),
      letterShown(scene, "node_proposal_letter_show"),
      letterHidden(scene, "node_proposal_letter_hide"),
      letterButton(scene, "btn_proposal_letter"),
      heartHolder(scene, "node_marriage") {
  scene.OnEvent(YRDefine::Event::update_proposal_num_event, [this] { OnProposalNumUpdateEventHandler(); });
  scene.OnEvent(YRDefine::Event::updateMarriageInfoEvent, [this] {
    // Whoever is no longer single has no use for open proposals, so their badge and letter go too.
    if (!YRCacheManager::GetMarriageCacheModel().IsSingle()) ForgetProposals();
  });
  scene.Follow([this] { ShowHeart(); });
  scene.OnClick("btn_proposal_letter", [this] { OnBtnProposalLetterClicked(); });
  scene.OnMessage(YRBridge::SendQueryProposalList_1270, [this](const ProposalPage& page) {
    if (LogicManager::FindLogic(marriageHub)) return;  // its list has asked
    OpenLetter(FindUnanswered(page.people_tbl));
  });
}

// Proposals.

void HubMarriage::OnProposalNumUpdateEventHandler() {
  const bool waits = YRCacheManager::GetRoleInfoModel().GetMarriageProposalCount() > 0 &&
                     YRCacheManager::GetMarriageCacheModel().IsSingle();
  YRUtils::ShowTipIcon(&*badge, waits);
  ShowProposalLetter(waits);
}

void HubMarriage::ShowProposalLetter(bool show) {
  // The two marker nodes are never moved here; they only hold the places between which the letter
  // changes.
  letter->SetPosition(show ? letterShown->GetPosition() : letterHidden->GetPosition());
  // Ends the hop of an earlier call, so that two never run on the button at once, and none goes on
  // in a hidden letter.
  letterButton->StopAllActions();
  if (show) letterButton->RunAction(YRUtils::Hop({}));  // it fills its node
}

void HubMarriage::OnBtnProposalLetterClicked() {
  constexpr int firstPage = 1, allRows = 30000;
  ShowProposalLetter(false);
  // One proposal can be opened straight from the reply. With two or more the player has to choose,
  // so the hub's proposal page is opened instead.
  if (YRCacheManager::GetRoleInfoModel().GetMarriageProposalCount() <= 1)
    return YRBridge::SendQueryProposalList_1270(firstPage, allRows);
  scene.OnSptMarriageClick();
  // Looked up only after the click has been handled, and skipped if no hub is open by then.
  if (auto* hub = FindLogic<ZAVMultiplexLogicExtend>(marriageHub))
    hub->ChangePageByPageIndex(MarriagePage::proposal);
}

void HubMarriage::OpenLetter(const std::optional<ProposalRow>& proposal) {
  // The cached count may lag behind the server: the reply can hold no unanswered proposal although
  // the letter was there.
  if (!proposal) {
    ForgetProposals();
    return YRUtils::ShowNotice("proposal_gone");
  }
  YRUtils::OpenOver(scene, YRDefine::UIView::marriage_proposal_book,
                    YRDefine::Param::proposal_book_param({proposal, "receive"}));
}

void HubMarriage::ForgetProposals() {
  // The count has to be zero before the handler runs, because the handler reads it from the cache.
  YRCacheManager::GetRoleInfoModel().SetMarriageProposalCount(0);
  OnProposalNumUpdateEventHandler();
}

// The marriage.

void HubMarriage::ShowHeart() {
  constexpr int interactionsForAll = 3;
  const YRMarriageCacheModel& marriage = YRCacheManager::GetMarriageCacheModel();
  // With a dear of 2 the limit is 5: the heart shows at 4 interactions and is gone at 5.
  const int allowed = YRCacheManager::GetVipCacheModel().GetCurVipLevelConfigData().dear + interactionsForAll;
  const bool isShown =
      YRCacheManager::GetRoleInfoModel().GetRoleLv() >= YRDefine::FunctionsOpenedByLevel::YR_Marriage &&
      !marriage.IsSingle() && marriage.GetMarriageInfo().interaction_num < allowed;
  // The pointer itself is the record of whether the heart is shown, so a call without a change
  // neither adds a second heart nor removes a missing one.
  if (isShown == (heart != nullptr)) return;
  if (isShown) {
    heart = CZAVParticleNode::CreateFromPlistRelativePath("MIRELOT_M_RES/image/partile/xin.plist");
    heart->SetRepeats(true);
    heart->Play();
    heart->SetPosition(-50, 10);
    heartHolder->AddChild(heart);
  } else {
    heart->RemoveFromParent();
    // Must be reset along with the removal, or the next showing would take the heart for present
    // and return above.
    heart = nullptr;
  }
}
