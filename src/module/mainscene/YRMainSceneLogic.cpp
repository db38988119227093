#include "common/BuildSettings.h"
#include "common/Platform.h"
#include "common/ScreenStack.h"
#include "common/ServerTime.h"
#include "core/YRCommonTipsLogic.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "framework/ScheduleManager.h"
#include "module/activities/ActivityLoader.h"
#include "module/mainscene/HubBanquet.h"
#include "module/mainscene/HubBuildings.h"
#include "module/mainscene/HubConnectionCheck.h"
#include "module/mainscene/HubFareButton.h"
#include "module/mainscene/HubIdleReport.h"
#include "module/mainscene/HubMarks.h"
#include "module/mainscene/HubNavigation.h"
#include "module/mainscene/HubOnlineAward.h"
#include "module/mainscene/HubPractice.h"
#include "module/mainscene/HubProposalLetter.h"
#include "module/mainscene/HubScene.h"
#include "module/mainscene/HubStartUp.h"
#include "platform/proxy/PluginManager.h"
#include "protocol/requests/OnlineAward.h"
#include "util/StorePlugin.h"

/// The hub of the game: the palace, from which the player goes everywhere. It lives from the login to the
/// restart of the game. What it does is in its parts; here is who does what.
class YRMainSceneLogic final : public HubScene, public CommonTipsOpener {
  HubMarks marks{*this};
  HubStartUp startUp{*this, marks};
  HubConnectionCheck connection{*this};

  HubBuildings buildings{*this};
  HubNavigation navigation{*this};
  HubProposalLetter letter{*this, marks};

  HubOnlineAward onlineAward{*this};
  HubPractice practice{*this};
  HubBanquet banquet{*this};
  HubFareButton fareButton{*this};
  HubIdleReport idleReport{*this};

  void RegisterCallback() override {
    HubScene::RegisterCallback();
    marks.Register();
    OnEvent("msg_dlg_enactive", &YRMainSceneLogic::OnDlgEnactive);
    OnEvent(The<BuildSettings>().storeLogoutEvent, [] { YRUtils::OnStorePluginLogout(); });
  }

  void OnEnterCreateNodeByConfig(std::string_view node, NodeAttributes& config) override {
    // Android has it as a compressed texture.
    if (node == "sprite_main_bg" && YRUtils::GetIsAndroid())
      config.Set("picture", "MIRELOT_M_RES/image/misc_new/pkm/misc/main_scene_bg.pkm");
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    ScheduleManager::Schedule(YRUtils::ScheduleUpdateOneSec, 1);
    PluginManager::InitAppstoreIAPPluginIfPlatformIsAppStore();
    AddActivityLoader(*this);
    marks.OnLayoutLoaded();
    buildings.RefreshBuildings();
    fareButton.ReceiveFare_Activity_Event_Change();
    YRCacheManager::GetStrengthAndEnergyCacheModel().UpdateCurStrength();  // its bubble may speak
    AttachBars();
    startUp.Begin();
  }

  void AttachBars() {
    YRUtils::AttachTop(this);
    YRUtils::AttachBottom(this);
  }

  void OnDlgEnactive(std::string_view name) {
    if (name != GetLogicName()) return;
    AttachBars();
    marks.OnTributeUpdateHandler();
    marks.UpdatePromotionStatus();
  }

  // The session.
  bool OnCommonTipsLoigcClosed(std::string_view key) override {
    startUp.OnNoticeClosed(key);
    return false;
  }
  void PostMsg_1003() override { startUp.PostMsg_1003(); }
  void OnReceiveMessage_1003(ZAVByteArray&) override { startUp.OnReceiveMessage_1003(); }
  void StartReceivedMessage() override { startUp.StartReceivedMessage(); }
  void PostSocketLiner() override { startUp.PostSocketLiner(); }
  void BeginHeartbeatScheduler() override { connection.Begin(); }
  void EndHearbeatScheduler() override { connection.End(); }
  void SendMessage_1597() override { YRBridge::SendMessage_1597(); }

  // Ways to other screens.
  void OnSptHaremClick() override { navigation.OnSptHaremClick(); }
  void OnSptMarriageClick() override { buildings.OnSptMarriageClick(); }
  void OnGoMansionClick() override { buildings.OnGoMansionClick(); }
  void OnSptContestClick() override { buildings.OnSptContestClick(); }
  void OnSptStageClick() override { buildings.EnterWatchActingHandler(); }
  void EnterWatchActingHandler() override { buildings.EnterWatchActingHandler(); }
  void OnSptScrambleClick() override { buildings.OnSptScrambleClick(); }
  void OnSptPromotioClick() override { buildings.OnSptPromotioClick(); }
  void OnRaidClick() override { buildings.OnRaidClick(); }
  void DelayOpenTaskWin(std::string_view view, std::string_view configuration) override {
    navigation.DelayOpenTaskWin(view, configuration);
  }
  void LevelUp() override { navigation.LevelUp(); }

  // Marks and badges.
  void ResetExtraBtnsPositionHandler() override { marks.ResetExtraBtnsPositionHandler(); }
  void SetXuanXiuNum(int count) override { marks.SetXuanXiuNum(count); }
  void SetDuobaoNum(int count) override { marks.SetDuobaoNum(count); }
  void UpdateExcitingActivityStatus() override { marks.UpdateExcitingActivityStatus(); }
  void RefreshMainTaskStatus() override { marks.RefreshMainTaskStatus(); }
  CZAVNode* GetTaskBtn() override { return marks.GetTaskBtn(); }
  void ShowWatchactingTip(bool on) override { marks.ShowWatchactingTip(on); }
  void RefreshCooking(bool isCooking) override { marks.RefreshCooking(isCooking); }

  // Timed buttons.
  void SetPracticeBtnState() override { practice.SetPracticeBtnState(); }
  void startPractice(int /*type*/, std::int64_t time) override { practice.startPractice(time); }
  void ShowGuanquan(bool show) override { banquet.Show(show); }
  void SetGuanquanTimeStamp(std::int64_t secondsLeft) override { banquet.SetTimeStamp(secondsLeft); }
  void StartGuanquanTick() override { banquet.StartGuanquanTick(); }

  // Effects.
  CZAVNode* GetFlowerNode() override { return marks.GetFlowerNode(); }
  void SetSystemFlowerLayer(bool show) override { marks.SetSystemFlowerLayer(show); }
  void ClearEffectHandler() override { marks.ClearEffectHandler(); }
  void HideBlackMask() override {
    if (const NodePtr mask = FindNode("spt_black_mask")) mask->SetVisibleRecur(false);
  }
};
REGISTER_LOGIC(YRMainSceneLogic);
