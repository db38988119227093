#pragma once

/// The opponent whom a new player meets wherever the guide lets her challenge somebody.
struct LadyThistle {
  static constexpr const char *name = "Lady Thistle", *head = "s_1001";
  static constexpr int camp = 2, minAttack = 60, maxAttack = 90;
};
