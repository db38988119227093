/*
 * Handles a click on the proposal letter. With at most one proposal it asks the server for the
 * list, and the reply opens the proposal book; with more it leads to the proposal page of the
 * marriage hub. The letter itself is drawn by HubMarks, which is told to hide it at the click.
 */
#include "module/mainscene/HubProposalLetter.h"

#include <algorithm>

#include "data/cache/YRRoleCacheModel.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "framework/ZAVMultiplexLogicExtend.h"
#include "module/mainscene/HubMarks.h"
#include "module/mainscene/HubScene.h"
#include "module/marriage/MarriageHub.h"
#include "protocol/requests/Marriage.h"

namespace {

constexpr std::string_view marriageHub = "YRMarriageRootLogic";

/// The first one that waits for the player's answer.
std::optional<ProposalRow> FindUnanswered(const std::vector<ProposalRow>& proposals) {
  constexpr int sentByPlayer = 1, waits = 0;
  // Rows with initiative 1 are the player's own proposals and are passed over, as are those whose
  // record_state is not 0.
  const auto found = std::ranges::find_if(proposals, [](const ProposalRow& row) {
    return row.initiative != sentByPlayer && row.record_state == waits;
  });
  if (found == proposals.end()) return std::nullopt;
  return *found;
}

}  // namespace

HubProposalLetter::HubProposalLetter(HubScene& scene, HubMarks& marks) : scene(scene), marks(marks) {
  scene.OnClick("btn_proposal_letter", [this] { OnBtnProposalLetterClicked(); });
  scene.OnMessage(1270, [&scene](const YRBridge::QueryProposalList_1270& page) {
    if (LogicManager::FindLogic(marriageHub)) return;  // its list has asked
    // Set before the book is opened, so that the parameter is there when the book starts.
    YRUtils::AddParam(YRDefine::Param::proposal_book_param, {FindUnanswered(page.people_tbl), "receive"});
    ZAVLogicUtil::OpenLogic(YRDefine::UIView::marriage_proposal_book,
                            YRDefine::UIConfig::marriage_proposal_book, &scene);
  });
}

void HubProposalLetter::OnBtnProposalLetterClicked() {
  constexpr int firstPage = 1, allRows = 30000;
  marks.ShowProposalLetter(false);
  if (YRCacheManager::GetRoleInfoModel().GetMarriageProposalCount() <= 1)
    return YRBridge::SendQueryProposalList_1270(firstPage, allRows);
  scene.OnSptMarriageClick();
  // The hub is looked up after the click handler has run, and the page is left alone if none is
  // open.
  if (auto* hub = FindLogic<ZAVMultiplexLogicExtend>(marriageHub))
    hub->ChangePageByPageIndex(MarriagePage::proposal);
}
