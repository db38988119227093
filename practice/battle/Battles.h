#pragma once

#include <cstdint>
#include <string>

#include "practice/Answers.h"

/// A battle that the server has just fought. The id goes to the client, which asks for the report with it:
///
///     reply.Add(U8(0), I64(NewBattle(reply, {.won = false})));
///
/// It is fought against other people each time unless it names the opponent. Her partner and her son fight
/// with the player when she has them. An id that nobody has made stands for a battle that the player has won.
/// The ids below 20 have always the same report, one of each kind: see `BattleReports.cpp`.
namespace Practice {

struct Battle {
  bool won = true;
  char type = 'A';                    // 'M': with the world boss, 'N': in the palace examination
  std::string awards = "A_200,B_20";  // given with the report; a lost one takes the silver
  bool playerWasAttacked = false;
  std::string opponent = {};
  int card = 0;  // of an opponent who is no player but somebody of the story
};

std::int64_t NewBattle(Reply& reply, const Battle& battle = {});

}  // namespace Practice
