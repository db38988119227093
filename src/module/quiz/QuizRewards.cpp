/*
 * Shows what the places of the quiz bring. The list draws all tiers of the reward table in the
 * order of their places. The root screen waits for the player's own rank, looks for the tier whose
 * range holds it and draws that tier's awards. Until then its award cells are drawn from an empty
 * text.
 */
#include <algorithm>

#include "data/config/Rewards.h"
#include "protocol/requests/Quiz.h"
#include "util/Screen.h"
#include "util/ui/AwardCells.h"

namespace {

using Tier = const RewardRow*;
constexpr std::size_t awardsShown = 5;

/// For the places "4_10", or for one alone.
bool IsFor(std::int64_t place, const RewardRow& tier) {
  // "4_10" splits into 4 and 10, so 4 and 10 themselves match too. "3" has a single field, which
  // then serves as both bounds.
  const Fields places{tier.stype, "_"};
  return place >= places.Number(0) && place <= places.Number(places.size() > 1 ? 1 : 0);
}

}  // namespace

/// What each place of the quiz brings, the first one on top.
class YRAnswerRewardVerListLogic final : public RowList<Tier> {
  std::vector<Tier> Rows() override {
    const auto& tiers = ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetAnswerRewardTb();
    std::vector<Tier> rows{tiers.begin(), tiers.end()};
    // Compares the first place as a number. As text, "11_20" would come before "4_10".
    std::ranges::stable_sort(rows, {}, [](Tier tier) { return Fields{tier->stype, "_"}.Number(0); });
    return rows;
  }
  void FillCell(CZAVDataGrid& cell, const Tier& tier) override {
    SetText(cell, "label_rank", tier->name);
    YRUIUtils::ShowAwards(cell, "datagrid_card_icon_", tier->reward, awardsShown);
  }
};
REGISTER_LOGIC(YRAnswerRewardVerListLogic);

/// The player's place in the quiz and what it brings.
class YRAnswerRewardRootLogic final : public ZAVUILogicExtend {
  static constexpr int theQuiz = 1;
  Child<CZAVLabel> ownPlace{*this, "label_rank_num"};
  std::optional<int> place;
  Need ranks{*this, place, YRBridge::SendQuizRanking_1583, theQuiz};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::GoBack(*this); });
    OnReply(YRBridge::SendQuizRanking_1583,
            [this](const YRBridge::QuizRanking_1583& ranking) { Show(*(place = ranking.rank)); });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    YRUIUtils::ShowAwards(*GetView(), "datagrid_card_icon_", "", awardsShown);
  }

  void Show(int own) {
    // A rank of 0 or below has no number to show and gets words instead.
    ownPlace->SetString(own > 0 ? std::to_string(own) : std::string(XMLManager::GetString("gongdou_tips_7")));
    const auto& tiers = ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetAnswerRewardTb();
    const auto reached = std::ranges::find_if(tiers, [=](Tier tier) { return IsFor(own, *tier); });
    // A rank of 0 may still have a tier, if the table names that place, but a negative one never
    // does. Without a match the cells stay as they are.
    if (own >= 0 && reached != tiers.end())
      YRUIUtils::ShowAwards(*GetView(), "datagrid_card_icon_", (*reached)->reward, awardsShown);
  }
};
REGISTER_LOGIC(YRAnswerRewardRootLogic);
