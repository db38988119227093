#pragma once

#include "framework/ZAVUILogicExtend.h"

/// What everybody at the banquet sees of the player's appetite: food flies to her plate, empty bowls pile up
/// beside it, the hungry minister makes faces, and the other guests rise to it.
class Feast {
 public:
  explicit Feast(ZAVUILogicExtend& screen);

  /// The table before a round.
  void Lay();
  /// One more bite, from where the finger was.
  void Serve(int taps, Point finger);
  /// The guests jump, the higher the faster she eats: 1 to 3.
  void Cheer(int speed);

 private:
  Child<CZAVNode> food, bowls, plate, guests;
  Child<CZAVSprite> face;
  int mood = 0;  // of the minister; the next one is another

  void Throw(int taps, Point finger);
  void PileUp(int bowl);
  void Say(std::string_view text);
};
