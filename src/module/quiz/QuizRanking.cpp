/*
 * Shows the quiz's ranking, ten players to a page. The root screen receives the whole ranking,
 * keeps it sorted by points and cuts out the slice for the page on which the pager stands. The row
 * list knows nothing of pages and draws whatever LoadData hands it. The root looks the list up at
 * each use and skips the step when there is none.
 */
#include <algorithm>

#include "protocol/requests/Quiz.h"
#include "util/Screen.h"
#include "util/ui/Pager.h"
#include "util/ui/rows/PlayerOf.h"
#include "util/ui/rows/RankPlace.h"

/// One page of the quiz's ranking.
class YRAnswerRankVerListLogic final : public RowList<YRBridge::QuizRanking_1583::Player> {
  using Player = YRBridge::QuizRanking_1583::Player;

 public:
  void LoadData(std::vector<Player> rows) {
    players = std::move(rows);
    Reload();
  }

 private:
  std::vector<Player> players;

  std::vector<Player> Rows() override { return players; }
  RowKey KeyOf(const YRBridge::QuizRanking_1583::Player& player) const override { return player.role_name; }
  void FillCell(CZAVDataGrid& cell, const Player& player) override {
    YRUIUtils::ShowRankPlace(cell, player.rank);
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), PlayerOf(player));
    SetText(cell, "lbl_score", player.points);
    // A total of 0 would divide by zero, so it gets a fixed text. 7 right of 9 gives 77.78%.
    SetText(
        cell, "lbl_correct_rate",
        player.num_total == 0 ? "0%" : fmt::format("{:.2f}%", 100.0 * player.num_right / player.num_total));
  }
};
REGISTER_LOGIC(YRAnswerRankVerListLogic);

/// Who has the most points in the quiz.
class YRAnswerRankRootLogic final : public ZAVUILogicExtend {
  static constexpr int theQuiz = 1, countsPerPage = 10;

  BottomBarHere bar{*this};
  Child<CZAVLabel> ownPoints{*this, "lbl_score"}, ownPlace{*this, "lbl_rank"};
  Pager pager{*this, [this](int page) {
                ShowPage(page);
                if (auto* list = FindLogic<YRAnswerRankVerListLogic>()) list->MovePageToTop();
              }};
  std::vector<YRBridge::QuizRanking_1583::Player> players;  // the best first
  std::optional<int> place;
  Need ranks{*this, place, YRBridge::SendQuizRanking_1583, theQuiz};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::GoBack(*this); });
    OnReply(YRBridge::SendQuizRanking_1583, &YRAnswerRankRootLogic::OnRanking);
  }
  // Starts on page 0 of 1, as the number of pages is known only once the ranking has come.
  void CustomInitializeAfterDataAndResLoaded() override { pager.Show(0, 1); }

  void OnRanking(const YRBridge::QuizRanking_1583& ranking) {
    ownPoints->SetString(std::to_string(ranking.points_total));
    place = ranking.rank;
    ownPlace->SetString(YRUIUtils::PlaceInWords(*place));
    players.assign(ranking.datas.begin(), ranking.datas.end());
    // Stable, so players with equal points keep the order in which the server sent them.
    std::ranges::stable_sort(players, std::greater{}, &YRBridge::QuizRanking_1583::Player::points);
    // Keeps the page that is open, so a late reply does not throw the player back to the top.
    ShowPage(pager.GetPage());
  }

  void ShowPage(int page) {
    const auto count = static_cast<int>(players.size());
    // Rounds up: 23 players make 3 pages, 20 make 2 and none make 0.
    pager.Show(page, (count + countsPerPage - 1) / countsPerPage);
    // Uses the page that the pager reports after Show and relies on it to lie within the count.
    // With 23 players, page 2 covers the rows 20 to 22, as the end is cut at 23.
    const int first = pager.GetPage() * countsPerPage, end = std::min(first + countsPerPage, count);
    if (auto* list = FindLogic<YRAnswerRankVerListLogic>())
      list->LoadData({players.begin() + first, players.begin() + end});
  }
};
REGISTER_LOGIC(YRAnswerRankRootLogic);
