#pragma once

#include <string_view>

#include "module/team/ReturnTarget.h"

/// The bag, open to pick a card for the team.
struct BagErrand {
  int cardType = 1;
  std::string_view button;  // what each card offers: "btn_replace", "btn_equip" or "btn_battle"
  CardPtr leaves;           // for the picked card; nothing for an empty place
  ReturnTarget back;        // where the bag leads then
};

/// Opens it over the main scene, without the cards that the team has already.
void PickInBag(BagErrand errand);
