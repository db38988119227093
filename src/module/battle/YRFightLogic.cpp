#include <memory>

#include "common/YRMusicManager.h"
#include "data/cache/YRFightCacheModel.h"
#include "define/Sounds.h"
#include "engine/graphics/Pictures.h"
#include "module/battle/FightIntro.h"
#include "module/battle/FightScreens.h"
#include "module/battle/LineUp.h"
#include "module/battle/Views.h"
#include "module/battle/YRFightManager.h"
#include "protocol/requests/BattleReports.h"
#include "util/Fight.h"
#include "util/Screen.h"

/// The screen on which every battle is shown: it asks for the report, presents both sides, plays the duels
/// and opens the result. The player can skip all of it at any time. Whatever goes wrong, the feature that has
/// begun the battle goes on.
class YRFightLogic final : public ZAVUILogicExtend {
  /// One report on the stage.
  struct Battle {
    Battle(FightReport fought, CZAVNode& ground) : report(std::move(fought)) {
      scene->SetContentSize(FightStage::size);
      ground.AddChild(scene);
    }
    ~Battle() { scene->RemoveFromParent(); }

    const FightReport report;  // its own, since the next one may come at any time
    const NodePtr scene = std::make_shared<CZAVNode>();
    FightIntro intro{report, *scene};
    YRFightManager playback{report, *scene};
  };

  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> root{*this, "node_root"}, waiting{*this, "node_waiting"};
  const std::int64_t battleId = YRUtils::Given(*this, Param::battle_id);
  const std::weak_ptr<ZAVLogicExtend> upstream = YRUtils::Given(*this, Param::upstreamLogicOfFightLogic);
  const std::vector<ParamValue> forResult = YRUtils::Given(*this, Param::battle_result_values);
  std::unique_ptr<Battle> battle;
  Need report{*this, [this] { return battle || hasEnded; }, [this] { AskForReport(); }};
  Script script;
  bool isSkipped = false, hasEnded = false, resultFollows = false;

  void RegisterCallback() override {
    OnEvent(YRDefine::Event::BattleInfoUpdated, &YRFightLogic::BeginShowBattleAni);
    OnClick("btn_pass", &YRFightLogic::OnPassBtnClicked);
    OnReply(YRBridge::SendFightIdMessage_1173, [] {}, &YRFightLogic::OnReportRefused);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    GetView()->SetCoversStage(true);
    YRCacheManager::GetFightCacheModel().Clear();  // whatever it holds is an earlier battle's
    YRMusicManager::PlayMusic(YRDefine::MusicType::fight_bgm);
    if (battleId != 0) return;
    WriteLog("battle_id not passed!");
    EndFight();
  }

  void AskForReport() {
    if (!battle && !hasEnded) Ask(YRBridge::SendFightIdMessage_1173, battleId);
  }
  void OnReportRefused(int code) {
    if (The<Refusals>().IsReason(code)) return EndFight();
    waiting->SetVisible(true);
  }

  void OnDestroy() override {
    script.Stop();
    if (!hasEnded) ResumeCaller();  // others have closed it, as a lost connection does
    ZAVAppUtil::DispatchEventNow();
    YRMusicManager::StopMusic();  // a result chooses what follows it
    if (!resultFollows) YRMusicManager::PlayMusic(MusicOfPlace());
  }

  /// A second report begins anew.
  void BeginShowBattleAni() {
    if (hasEnded) return;
    const YRFightCacheModel& model = YRCacheManager::GetFightCacheModel();
    if (isSkipped || !model.IsUpdated()) return EndFight();  // without an update it was damaged
    script.Stop();
    waiting->SetVisible(false);
    battle = std::make_unique<Battle>(model.GetReport(), *root);
    script = ShowBattle(*battle);
    The<Pictures>().PaintAhead(model.GetIsWon() ? "MIRELOT_M_RES/image/fight_result/win_ground.png"
                                                : "MIRELOT_M_RES/image/fight_result/lose_ground.png");
  }

  Script ShowBattle(Battle& shown) {
    shown.intro.CreateRole();
    co_await Delay(Frames(7));
    shown.intro.CreateTeamBgFrame();
    co_await Delay(Frames(10));
    if (!HasAllCards(shown.report.attacker) || !HasAllCards(shown.report.defender)) {
      YRUtils::ShowNotice("fight_data_abnormal");
      EndFight();
      co_return;
    }
    shown.intro.FlyInTeamFellow();
    co_await Delay(Frames(9));
    shown.intro.ShowVs();
    co_await Delay(Frames(8));
    shown.intro.ShowPlayerName();
    co_await Delay(Frames(17));
    shown.intro.AddVs();
    co_await Delay(Frames(58));
    co_await shown.playback.StartFight();
    EndFight();
  }

  // The end.

  /// Who skips a battle before its report has come still wants to see how it ended. A second tap does
  /// without.
  void OnPassBtnClicked() {
    if (battle || std::exchange(isSkipped, true)) EndFight();
  }

  void EndFight() {
    if (std::exchange(hasEnded, true)) return;
    script.Stop();
    ZAVLogicUtil::CloseLogic(this);
    resultFollows = OpenResult();
    if (!resultFollows) ResumeCaller();
  }

  /// False when there is nothing to tell.
  bool OpenResult() const {
    const YRFightCacheModel& model = YRCacheManager::GetFightCacheModel();
    if (!model.IsUpdated()) return false;
    if (model.GetIsBossFight()) {
      YRUtils::OpenBossFightResutlView();
      return LogicManager::FindLogic("YRBossMainLogic") != nullptr;  // over which it opens
    }

    using namespace YRDefine;
    const bool isExamination = model.GetFightType() == 'N', isWon = model.GetIsWon();
    if (auto* open = isWon && !isExamination ? FindLogic<FightWin>() : nullptr)
      return open->RefreshView(), true;
    const auto caller = upstream.lock();
    return YRUtils::OpenScreen(caller ? caller.get() : YRUtils::GetMainLogic(),
                               isWon ? (isExamination ? UIView::fight_win_2 : UIView::fight_win)
                                     : (isExamination ? UIView::fight_lose_2 : UIView::fight_lose),
                               forResult);
  }

  // What a result screen would do as it closes.

  static std::string_view MusicOfPlace() {
    if (LogicManager::FindLogic(YRDefine::Logic::YRPalaceFightMultiplexLogic))
      return YRDefine::MusicType::promotion_bgm;
    return LogicManager::FindLogic("YRTravelDetailLogic") ? YRDefine::MusicType::travel_bgm
                                                          : YRDefine::MusicType::main_scene;
  }
  static void ResumeCaller() {
    YRUtils::SetFightState(false);
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::BattleAniShowFinished);
  }
};
REGISTER_LOGIC(YRFightLogic);
