#pragma once

#include "engine/base/Script.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "module/lotteries/LotteryActivity.h"

/// The sixteen prizes of the drawers and of the wishing tree, the light that runs round them, and the bar
/// that tells how lucky the player is.
class PrizeBoard {
 public:
  static constexpr int cells = 16;

  PrizeBoard(ZAVUILogicExtend& page, const LotteryActivity& activity);

  std::int64_t GetCost() const { return cost; }  // of one draw
  /// A board without a maximum is never full.
  bool IsFull(std::int64_t luck) const { return fullLuck > 0 && luck >= fullLuck; }
  void ShowLuck(std::int64_t luck);

  static bool Has(int cell) { return cell >= 1 && cell <= cells; }
  /// The light comes to rest on that cell, which then bursts into flames.
  Script RunTo(int cell);
  void EndFlames();

 private:
  ZAVUILogicExtend& page;
  Child<CZAVProgressBar> luckBar;
  Child<CZAVLabel> luckText;
  Child<CZAVSprite> star;
  Child<CZAVSWFNode> shine, fire, border;
  Child<CZAVNode> flames;
  std::int64_t cost = 0, fullLuck = 0;

  CZAVNode& Cell(int cell) const;
  CZAVNode& Light(int cell) const;
  void ShowPrizes(const std::vector<XmlObject>& items);
  void Flash(int cell, double seconds, bool isLast);
};
