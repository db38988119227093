#pragma once

#include <functional>
#include <string>

#include "engine/base/Script.h"
#include "framework/ZAVUILogicExtend.h"

/// Puts the pictures of one of the three doors into a "selection_gate" of the layouts.
void ShowGate(CZAVNode& gate, int door);

/// What a player sees between her wish and the card. The door comes near and trembles; a star after the other
/// lights up over it, as many as the card has, and the light behind it changes its colour with each; then it
/// opens, and the card flies out. A tap goes on to the card at once.
class DrawShow {
 public:
  /// The screen has an empty node "node_show" over all else.
  explicit DrawShow(ZAVUILogicExtend& screen);

  /// `then` is called when the card is to be shown.
  void Play(int door, const std::string& award, std::function<void()> then);

 private:
  ZAVUILogicExtend& screen;
  Child<CZAVNode> stage;
  std::function<void()> then;
  Script playback;

  Script Run(int door, int stars);
  void End();
};
