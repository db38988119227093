#pragma once

#include <array>
#include <string_view>

/// The ten leaderboards, in the order of their tabs.
struct Board {
  std::string_view logic;  // its list
  int type;                // as the server calls it
};

inline constexpr int coupleBoard = 1, attackBoard = 3, defenceBoard = 4, rankBoard = 5, charmBoard = 6,
                     secondFightBoard = 9;

inline constexpr std::array<Board, 10> boards{{{"YRRankLvScrollLogic", 2},
                                               {"YRRankAttackScrollLogic", attackBoard},
                                               {"YRRankDefendScrollLogic", defenceBoard},
                                               {"YRRankOfficialScrollLogic", rankBoard},
                                               {"YRRankSocietyScrollLogic", 7},
                                               {"YRRankLoverScrollLogic", coupleBoard},
                                               {"YRRankMeiliScrollLogic", charmBoard},
                                               {"YRRankGongdouScrollLogic", 8},
                                               {"YRRankGongdou2ScrollLogic", secondFightBoard},
                                               {"YRRankBodyValue", 10}}};

inline constexpr int rowsPerPage = 10;

/// What the list of a board tells the screen around it, "YRRankRootLogic".
struct Leaderboards {
  virtual ~Leaderboards() = default;
  /// The board on show has come, or another page of it.
  virtual void UpdateView() = 0;
};

/// And what the screen calls on the list. Pages count from 0.
struct BoardPages {
  virtual ~BoardPages() = default;
  virtual int GetPage() const = 0;
  virtual void TurnTo(int page) = 0;
};
