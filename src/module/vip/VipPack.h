#pragma once

#include <functional>
#include <string>

class ZAVUILogicExtend;

/// The pack of a VIP level, which can be bought once: on the shop's page for VIPs and beside the recharges.
class VipPack {
 public:
  explicit VipPack(ZAVUILogicExtend& screen);

  /// Asks first.
  void Buy(int level);

 private:
  ZAVUILogicExtend& screen;
  int asked = -1;  // the level whose answer is awaited

  void OnBought(const std::string& awards);
};
