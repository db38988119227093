#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "practice/Answers.h"

/// The player's marriage.
namespace Practice {

struct Wedding {
  std::string partner;  // "" while she is single
  std::int32_t intimacy = 0;
  int doneToday = 0;
  std::string day;  // that of `doneToday`
  int place = 0;    // among all couples
};

/// A gift brings them closer from the start.
void Marry(Reply& reply, std::string_view partner, int gift = 0);
/// What ends with single life: her own contest and those of others, an intrigue, and letters without an
/// answer.
void LeaveContests(Reply& reply, std::string_view partner);
void LeaveIntrigue(Reply& reply);
void ForgetLetters(Reply& reply);
/// Tells of one change in it, by the protocol's number.
void TellChange(Reply& reply, int kind, std::string_view value = "");
/// All couples of the palace, the closest first. The player is in hers as "".
struct Marriage {
  std::string husband, wife;
  std::int32_t intimacy;
};
std::vector<Marriage> Marriages(Reply& reply);
/// Where her own stands among them, 0 while she is single.
int PlaceOfHerMarriage(Reply& reply);
/// The partner of somebody of the palace, "" for none.
std::string PartnerOf(Reply& reply, std::string_view name);

/// Somebody asks for the player's hand.
void Propose(Reply& reply, std::string_view suitor, std::string_view words);

}  // namespace Practice
