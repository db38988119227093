#include "common/NodeEffects.h"
#include "common/ScreenStack.h"
#include "common/Texts.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Features.h"
#include "define/Views.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/LogicManager.h"
#include "util/TaskIcon.h"

/// The travel building's two ways: to the raid or to the travel maps. The one that the player takes opens
/// when this window has gone.
class YRTravelSelectLogic final : public ZAVUILogicExtend {
  enum class Choice : std::uint8_t { None, Raid, Travel };

  HiddenTaskIcon taskIcon{*this};
  Child<CZAVSprite> sptCopy{*this, "spt_copy"};
  Child<CZAVLabel> lblTip{*this, "lbl_tip"};
  Choice choice = Choice::None;

  void RegisterCallback() override {
    OnClick("spt_copy", [this] { Choose(Choice::Raid); });
    OnClick("spt_travel", [this] { Choose(Choice::Travel); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    constexpr auto& raidLevel = YRDefine::FunctionsOpenedByLevel::YR_Raid;
    if (YRCacheManager::GetRoleInfoModel().GetCurLevel() >= raidLevel) return;
    sptCopy->SetIsGrey(true);
    sptCopy->SetIsRespondTouch(false);
    lblTip->SetString(TextWith("rank_lv_des", static_cast<int>(raidLevel)));
    lblTip->SetVisible(true);
  }

  void Choose(Choice way) {
    choice = way;
    YRUtils::PlayClickMusicEffect();
    YRUtils::BackToMainLogic();
  }

  void OnDestroy() override {
    ZAVAppUtil::DispatchEventNow();
    ZAVLogicExtend* scene = YRUtils::GetMainLogic();
    if (choice == Choice::Raid)
      ZAVLogicUtil::OpenLogic(YRDefine::UIView::raid_chapter, scene);
    if (choice == Choice::Travel)
      ZAVLogicUtil::OpenLogic(YRDefine::UIView::UITravel, scene);
  }
};
REGISTER_LOGIC(YRTravelSelectLogic);
