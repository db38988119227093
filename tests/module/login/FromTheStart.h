#pragma once

#include "platform/device/ZAVPlatformUtil.h"
#include "practice/content/Content.h"
#include "practice/World.h"
#include "tests/GameTest.h"

/// A client that has gone the way from its first frame, with nothing new to download.
class FromTheStart : public GameTest {
 protected:
  FromTheStart() {
    auto& content = server.world.Get<Practice::Content>();
    content.bulletinDate.clear();
    content.patches.clear();
    The<Device>().hasNetwork = true;
  }

  /// To the login screen, unless something is in the way.
  void Start() {
    ZAVLogicUtil::OpenLogic({"UIUpdate", "UIUpdate"}, nullptr);
    Run(2s);
  }
  void TapAndWait(std::string_view node, std::chrono::milliseconds time = 1s) {
    Tap(node);
    Run(time);
  }
  void LogIn() {
    Type("txfPassport", "wenling");
    Type("txfPassword", "moon88");
    TapAndWait("btn_login");
  }

  bool IsInGame() const { return !IsOpen("YRLoginLogic") && server.Count(1003) > 0; }
};
