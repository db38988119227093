#pragma once

#include "data/cache/YRPrinceInfoCacheModel.h"
#include "practice/princes/Children.h"
#include "tests/PalaceTest.h"

/// A player with her children. She begins with one, Little Jun.
struct PrinceTest : PalaceTest {
  Practice::Children& children = server.world.Get<Practice::Children>();
  Practice::RoyalChild& jun = children.all.front();

  /// By somebody whom she has known for a while.
  void Marry(int intimacy = 300) {
    Enter();
    server.Push(3041, Text("Lord He"), Text("Lan Yue"), I32(intimacy), U8(0), I16(3), U8(0), Text(""), U8(2),
                Text(""), U8(3), I32(10'006), I32(10'001));
    Run(50ms);
  }
  /// The client hears of what the test has changed.
  void TellChildren() {
    server.PushState(3208);
    Run(50ms);
  }
  static YRPrinceInfoCacheModel& Princes() { return YRCacheManager::GetPrinceInfoCacheModel(); }
  std::string Label(std::string_view name) { return Find(name).GetShownText(); }
};
