/*
 * Owns the parts of the main scene and routes calls to them. Making the scene makes the parts,
 * which are given the scene itself; RegisterCallback adds the handlers that are not left to a
 * part. CustomInitializeAfterDataAndResLoaded then draws the present state, attaches the bars and
 * sets the start-up going. After that, other screens call the overrides, which mostly pass the
 * call straight on, and parts such as HubStartUp reach other parts the same way.
 */
#include "common/BuildSettings.h"
#include "common/Notices.h"
#include "common/ScreenStack.h"
#include "common/YRMusicManager.h"
#include "core/YRCommonTipsLogic.h"
#include "define/Events.h"
#include "define/Sounds.h"
#include "module/activities/ActivityLoader.h"
#include "module/mainscene/HubBanquet.h"
#include "module/mainscene/HubBuildingMarks.h"
#include "module/mainscene/HubBuildings.h"
#include "module/mainscene/HubConnectionCheck.h"
#include "module/mainscene/HubExtraButtons.h"
#include "module/mainscene/HubFareButton.h"
#include "module/mainscene/HubFlowers.h"
#include "module/mainscene/HubIdleReport.h"
#include "module/mainscene/HubMarriage.h"
#include "module/mainscene/HubNavigation.h"
#include "module/mainscene/HubOnlineAward.h"
#include "module/mainscene/HubPractice.h"
#include "module/mainscene/HubScene.h"
#include "module/mainscene/HubStartUp.h"
#include "module/mainscene/HubStates.h"
#include "module/mainscene/HubTask.h"
#include "module/mainscene/Rename.h"
#include "platform/proxy/PluginManager.h"
#include "platform/texts/XMLManager.h"
#include "protocol/requests/OnlineAward.h"
#include "protocol/requests/Profile.h"
#include "util/payment/StorePlugin.h"
#include "util/people/HeadIcons.h"

/// The hub of the game: the palace, from which the player goes everywhere. It lives from the login to the
/// restart of the game. What it does is in its parts; here is who does what.
class YRMainSceneLogic final : public HubScene, public CommonTipsOpener {
  // Members are made in the order in which they stand, so states must stay above startUp, which
  // takes a reference to it. The parts receive the scene while it is still being made: a
  // constructor may register on the base, which already exists, but must not call an override that
  // leads to a part further down.
  HubStates states{*this};
  HubStartUp startUp{*this, states};
  HubConnectionCheck connection{*this};

  HubBuildings buildings{*this};
  HubBuildingMarks buildingMarks{*this};
  HubMarriage marriage{*this};
  HubTask task{*this};
  HubNavigation navigation{*this};

  HubExtraButtons extraButtons{*this};
  HubOnlineAward onlineAward{*this};
  HubPractice practice{*this};
  HubBanquet banquet{*this};
  HubFareButton fareButton{*this};
  HubIdleReport idleReport{*this};

  HubFlowers flowers{*this};

  void RegisterCallback() override {
    OnEvent("msg_dlg_enactive", &YRMainSceneLogic::OnDlgEnactive);
    OnEvent(The<BuildSettings>().storeLogoutEvent, [] { YRUtils::OnStorePluginLogout(); });
    OnMessage(YRBridge::SendRoleName_1012,
              [](const YRBridge::RoleName_1012& reply) { TakeNewRoleName(reply.name); });
    // The path of a downloaded head picture arrives as an HTTP event and not as a game message,
    // hence the registration with its own type.
    RegisterMessageFunc(
        YRDefine::Event::GetRoleHeadIconFromWebServer, MFT_HttpEventReceived,
        [](std::string_view savedPath) { The<YRHeadIconManager>().OnDownloadEnded(savedPath); });
    OnEvent(YRDefine::Event::update_achievement_notify_rewards_event,
            [] { YRUtils::ShowStringTip(XMLManager::GetString("achievement_point_rewards_can_receive")); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    YRMusicManager::PlayMusic(YRDefine::MusicType::main_scene);
    PluginManager::InitAppstoreIAPPluginIfPlatformIsAppStore();
    AddActivityLoader(*this);
    // This call and those after it draw the present state once, without waiting for an event to do
    // so.
    marriage.OnProposalNumUpdateEventHandler();
    flowers.PlaySystemFlowerHandle();
    task.RefreshMainTaskStatus();
    fareButton.ReceiveFare_Activity_Event_Change();
    AttachBars();
    // Comes last, since Begin may open a notice or the guide at once, and the bars and buttons
    // should be in place beneath it.
    startUp.Begin();
  }

  // Runs at the start and again when this scene is named by msg_dlg_enactive, because the bars are
  // shared and another screen may have taken them meanwhile.
  void AttachBars() {
    YRUtils::AttachTop(this);
    YRUtils::AttachBottom(this);
  }

  void OnDlgEnactive(std::string_view name) {
    // The event may name another screen; without the comparison the bars would be pulled back here
    // from it.
    if (name == GetLogicName()) AttachBars();
  }

  // The session.
  bool OnCommonTipsLoigcClosed(std::string_view key) override {
    // Passed on whatever the key is, since startUp itself ignores all but its own notice.
    startUp.OnNoticeClosed(key);
    return false;
  }
  void EnterGame() override { startUp.EnterGame(); }
  // The pack is left unread: startUp syncs the clock and has the state loaded by requests of its
  // own.
  void OnGameEntered(ZAVByteArray&) override { startUp.OnGameEntered(); }
  void StartReceivedMessage() override { startUp.StartReceivedMessage(); }
  // Replies of the start-up queue come in here; states decides whether to send a query, end the
  // run or just log.
  void PostSocketLiner() override { states.PostSocketLiner(); }
  // HubStartUp calls this through the scene, and so starts the heartbeat without knowing the part
  // that keeps it.
  void BeginHeartbeatScheduler() override { connection.Begin(); }
  void EndHearbeatScheduler() override { connection.End(); }
  // No part stands between: HubStates calls this at the end of its queue, and the request goes
  // straight out.
  void SendOnlineAwardQuery_1597() override { YRBridge::SendOnlineAwardQuery_1597(); }

  // Ways to other screens.
  void OnSptHaremClick() override { navigation.OnSptHaremClick(); }
  void OnSptMarriageClick() override { buildings.OnSptMarriageClick(); }
  void OnGoMansionClick() override { buildings.OnGoMansionClick(); }
  void OnSptContestClick() override { buildings.OnSptContestClick(); }
  // The story has two entrances in the interface. Both lead to the same method, so a change there
  // affects both.
  void OnSptStageClick() override { buildings.EnterWatchActingHandler(); }
  void EnterWatchActingHandler() override { buildings.EnterWatchActingHandler(); }
  void OnSptScrambleClick() override { buildings.OnSptScrambleClick(); }
  void OnSptPromotioClick() override { buildings.OnSptPromotioClick(); }
  void OnRaidClick() override { buildings.OnRaidClick(); }
  void DelayOpenTaskWin(const YRDefine::View& view) override { navigation.DelayOpenTaskWin(view); }
  void LevelUp() override { navigation.LevelUp(); }

  // Marks and badges.
  void SetXuanXiuNum(int count) override { buildingMarks.SetXuanXiuNum(count); }
  void SetDuobaoNum(int count) override { buildingMarks.SetDuobaoNum(count); }
  void RefreshMainTaskStatus() override { task.RefreshMainTaskStatus(); }
  CZAVNode* GetTaskBtn() override { return task.GetTaskBtn(); }

  // Timed buttons.
  void startPractice(int /*type*/, std::int64_t time) override { practice.startPractice(time); }
  void OnGuanquanStateChanged(int eventId, std::int64_t endTime) override {
    banquet.OnStateChanged(eventId, endTime);
  }

  // Effects.
  CZAVNode* GetFlowerNode() override { return flowers.GetFlowerNode(); }
  void SetSystemFlowerLayer(bool show) override { flowers.SetSystemFlowerLayer(show); }
  void ClearEffectHandler() override { flowers.ClearEffectHandler(); }
  void HideBlackMask() override {
    // Looked up by name at each call, so a scene without this node is simply left as it is.
    if (const NodePtr mask = FindNode("spt_black_mask")) mask->SetVisibleRecur(false);
  }
};
REGISTER_LOGIC(YRMainSceneLogic);
