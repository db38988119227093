#include "core/YRUpdateLogic.h"
#include "framework/LogicManager.h"

/// What the operator has to say before the game begins; its text is in the layout. Start-up waits until it
/// has been read.
class YRAnnouncementLogic final : public ZAVUILogicExtend {
  void RegisterCallback() override {
    OnClick("btn_close_", [this] { ZAVLogicUtil::CloseLogic(this); });
  }
  void OnDestroy() override {
    if (auto* screen = FindLogic<UpdateScreen>()) screen->StartCheckCurPlatform();
  }
};
REGISTER_LOGIC(YRAnnouncementLogic);
