/*
 * Opens one of two views from the main scene, depending on which picture is tapped. When the
 * screen has loaded, it compares the player's level with the one that opens the raid. Below that
 * level the raid picture turns grey and takes no touches, and a label names the level needed; the
 * travel picture is left as it is.
 */
#include "common/NodeEffects.h"
#include "common/ScreenStack.h"
#include "common/Texts.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Features.h"
#include "define/Views.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/LogicManager.h"
#include "module/raid/Doors.h"
#include "util/screens/Jumps.h"
#include "util/screens/TaskIcon.h"

/// The travel building's two ways: to the raid or to the travel maps.
class YRTravelSelectLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVSprite> sptCopy{*this, "spt_copy"};
  Child<CZAVLabel> lblTip{*this, "lbl_tip"};

  void RegisterCallback() override {
    OnClick("spt_copy", [] { Go(YRDefine::UIView::raid_chapter); });
    OnClick("spt_travel", [] { Go(YRDefine::UIView::UITravel); });
  }
  static void Go(const YRDefine::View& way) {
    YRUtils::PlayClickMusicEffect();
    YRUtils::OpenFromMainScene(way);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    constexpr auto& raidLevel = YRDefine::FunctionsOpenedByLevel::YR_Raid;
    // Reaching the level exactly is enough.
    if (YRCacheManager::GetRoleInfoModel().GetCurLevel() >= raidLevel) return;
    sptCopy->SetIsGrey(true);
    sptCopy->SetIsRespondTouch(false);
    lblTip->SetString(TextWith("rank_lv_des", static_cast<int>(raidLevel)));
    lblTip->SetVisible(true);
  }
};
REGISTER_LOGIC(YRTravelSelectLogic);
