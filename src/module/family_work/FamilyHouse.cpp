/*
 * Gives the houses of the family their shared parts: a short list of news, the contribution left
 * and the way out. News is asked for at set-up, after a login and when the given event comes, and
 * the reply fills up to four places.
 */
#include "module/family_work/FamilyHouse.h"

#include <algorithm>

#include "data/cache/YRLeagueCacheModel.h"
#include "module/mainscene/BottomBar.h"
#include "util/ui/TextLabels.h"

FamilyHouse::FamilyHouse(std::string_view newsKinds, std::string_view hasNews) : newsKinds(newsKinds) {
  const auto ask = [this] {
    // Lowered before asking, so that the news counts as unknown until ShowNews has a reply.
    areNewsShown = false;
    AskForNews();
  };
  AtSetUp(ask);
  AtLogin(ask);
  OnEvent(hasNews, ask);
  OnMessage(YRBridge::SendFamilyNewsQuery_1416, &FamilyHouse::ShowNews);
  OnClick("btn_close_", [] {
    if (auto* bar = FindLogic<BottomBar>()) bar->OnBtnLeagueClicked();
  });
  Follow(&FamilyHouse::ShowContribution);
}

/// All lines are as small as the longest one has to be.
void FamilyHouse::ShowNews(const YRBridge::FamilyNews_1416& told) {
  areNewsShown = true;
  constexpr std::size_t places = 4;
  std::vector<NodePtr> lines;
  float scale = 1;
  for (std::size_t i = 0; i < std::min(told.lines.size(), places); ++i) {
    const NodePtr place = FindNode(fmt::format("node_0{}", i + 1));
    if (!place) continue;
    YRUIUtils::CreateOneLineSystemMsgInNode(*place, told.lines[i]);
    for (const NodePtr& line : place->GetChildren()) {
      lines.push_back(line);
      // Starting from 1, this only ever shrinks: lines scaled 1, 0.8 and 0.9 all end at 0.8.
      scale = std::min(scale, line->GetScaleX());
    }
  }
  for (const NodePtr& line : lines) line->SetScale(scale);
}

void FamilyHouse::ShowContribution() {
  contribution->SetString(fmt::format("{}{}", XMLManager::GetString("remain_league_contribution"),
                                      YRCacheManager::GetLeagueCacheModel().GetContributionRemain()));
}
