#pragma once

#include <cstdint>
#include <string>

#include "practice/Answers.h"

/// Every battle of the palace is fought here, whichever hall it belongs to: the two teams meet as the lists
/// show them, with a little luck in every blow, and the stronger one wins.
///
///     const Fought fight = Fight(reply, {.opponent = "Lady Wen", .ifWon = "A_300,G_40"});
///     reply.Add(U8(fight.won), I64(fight.report));
///
/// What the battle brings is hers at once; the client asks for the report to show it. Her partner and her son
/// fight with the player when she has them. A report that nobody has announced tells of a battle with
/// somebody at court that is fought at that moment.
namespace Practice {

struct Battle {
  std::string opponent = {};  // at court
  int card = 0;               // or of the story, whose face this is. She is always a little weaker.
  int monster = 0;            // or one that waits on the way, as weak
  char type = 'A';            // 'M': with the world boss, 'N': in the palace examination
  bool playerWasAttacked = false;
  bool isFooled = false;  // an intrigue before the fight takes a fifth of the opponent's strength
  std::string ifWon = "A_200,B_20", ifLost = "A_200,B_20";  // a lost one takes the silver
};

struct Fought {
  bool won;
  std::int64_t report;
};
Fought Fight(Reply& reply, const Battle& battle);

}  // namespace Practice
