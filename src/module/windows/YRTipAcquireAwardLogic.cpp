/*
 * Turns an award string from the opener into a picture and a name, and sends an event when the
 * window is destroyed.
 */
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/ZAVUILogicExtend.h"
#include "module/windows/Events.h"
#include "util/things/Awards.h"

/// Shows one award; whoever waits for it to be seen hears of its end.
class YRTipAcquireAwardLogic final : public ZAVUILogicExtend {
  const std::string award = YRUtils::Given(*this, YRDefine::Param::acquire_award_info);
  Child<CZAVSprite> sptRes{*this, "spt_res"};
  Child<CZAVLabel> lblDes{*this, "lbl_des"};

  void CustomInitializeAfterDataAndResLoaded() override {
    const AwardDisplay shown = YRUtils::Get_Award_By_Config(award);
    sptRes->SetSpriteFilePathRelative(shown.picture);
    lblDes->SetString(shown.name);
  }

  // Tied to the destruction, not to a button, so the event goes out whichever way the window is
  // closed.
  void OnDestroy() override {
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::play_acquire_award_complte_event);
  }
};
REGISTER_LOGIC(YRTipAcquireAwardLogic);
