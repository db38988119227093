#pragma once

#include "tests/PalaceTest.h"

/// For what is shown after a battle: the player's three cards, one of them a prince, have met Lady Wen's one.
struct FoughtBattle : PalaceTest {
  void Fought(std::string_view awards) {
    Enter();
    server.Push(3025, I16('A'), U8(1),
                Side("Lan Yue", 2450,
                     {Card(1, 5001, 150, true), Card(2, 4005, 0), Card(3, 0, 35, false, "Little Bao#1#")}),
                Side("Lady Wen", 900, {Card(1, 3002, 0)}), Text(awards));
    Run(200ms);
  }

 private:
  static Bytes Card(int place, int id, int rate, bool restrains = false, std::string_view prince = "") {
    return {I64(prince.empty() ? place : 0),
            I32(0),
            U8(place),
            I32(id),
            I32(900),
            I16(rate),
            I16(0),
            U8(restrains),
            U8(restrains),
            I32(800),
            Text(""),
            Text(""),
            Text(""),
            Text(prince)};
  }
  static Bytes Side(std::string_view name, int value, const std::vector<Bytes>& cards) {
    const Bytes noPartner{Text(""), I32(0), U8(0), Text(""), U8(0), Text(""), I32(0)};
    return {I32(0),   U8(1),    Text(name), I32(7),    U8(0),      Text(""),    U8(2),
            Text(""), Text(""), I32(300),   noPartner, I32(value), List8(cards)};
  }
};
