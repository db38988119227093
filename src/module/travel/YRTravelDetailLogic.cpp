/*
 * Plays one level of the travel maps: a tap asks the server for a battle, a script walks the road
 * to the gate and shows the fight, and the result leads to the next gate or back to the map.
 * OnChallenge sends the request, OnFought stores the answer in battle and starts Run, and
 * OnBattleSeen uses that answer up. The flag isUnderWay spans this path and keeps the old energy
 * on the label meanwhile. Touch is locked when the answer comes and unlocked in OnBattleSeen.
 */
#include <fmt/format.h>

#include <optional>

#include "common/YRMusicManager.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRFightCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "define/Sounds.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/travel/TravelMap.h"
#include "module/travel/TravelRoad.h"
#include "module/travel/TravelScene.h"
#include "protocol/requests/TravelBattles.h"
#include "util/Fight.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/server/Requests.h"

namespace {

constexpr int tooTired = 5902;  // the error code
constexpr int openAtTimes = 2;  // the kind of map

const auto& Maps() { return ModelManager::GetJsonModel(YRDefine::JSON::journeyMap); }
const auto& Levels() { return ModelManager::GetJsonModel(YRDefine::JSON::journeyLevel); }
const auto& Gates() { return ModelManager::GetJsonModel(YRDefine::JSON::journeyGate); }
const auto& Lines() { return ModelManager::GetJsonModel(YRDefine::JSON::journeyDialog); }

}  // namespace

/// A level of the travel maps, played gate by gate. With each tap the player travels to the next gate, meets
/// who waits there and fights; behind the last gate lies the map again.
class YRTravelDetailLogic final : public ZAVUILogicExtend, public TravelScene {
  BottomBarHere bar{*this};
  TouchLock touch{*this};
  Child<CZAVNode> challenge{*this, "btn_travel"}, mask{*this, "node_mask"};
  Child<CZAVSprite> arrow{*this, "spt_arrow"};
  Child<CZAVLabel> name{*this, "lbl_name"}, progress{*this, "lbl_progress"}, energy{*this, "lbl_energy"};
  Child<CZAVProgressBar> progressBar{*this, "progress_travel"};
  TravelRoad road{*this};
  Script entrance, run;

  const TravelPlace place = YRUtils::Given(*this, YRDefine::Param::curr_challenge_travel_info);
  const TravelGateRow* gate = nullptr;  // where she fights next
  Point arrowStart;
  // Emptied by OnBattleSeen, so a second signal for the same battle merely draws the level again.
  std::optional<YRBridge::TravelBattle> battle;  // the last one, until its result has been seen
  bool isTouchable = true;
  bool isUnderWay = false;  // from the server's answer until the road is shown from its beginning again
  bool isFirstJourney = false, wasPassedBefore = false, isReturning = false;

 public:
  void ToggleLogicHandler(bool on) override {
    isTouchable = on;
    on ? touch.Unlock() : touch.Lock();
    challenge->SetVisibleAndRespondTouchRecur(on);
    YRUtils::ShowTask(on);
  }
  bool GetViewTouchAble() const override { return isTouchable; }

 private:
  void RegisterCallback() override {
    OnClick("btn_travel", &YRTravelDetailLogic::OnChallenge);
    OnClick("btn_return", &YRTravelDetailLogic::ReturnToMap);
    OnClick("btn_health", [this] {
      YRUtils::OpenCommonTipsLogic(this, this, XMLManager::GetString("tips_of_health"), "");
    });
    OnMessage(YRBridge::SendTravelBattle_1188, &YRTravelDetailLogic::OnFought);
    OnMessage(YRBridge::SendTimedTravelBattle_1190, &YRTravelDetailLogic::OnFought);
    OnEvent(YRDefine::Event::BattleAniShowFinished, &YRTravelDetailLogic::OnBattleSeen);
    Follow([this] {
      if (!isUnderWay) ShowEnergy();
    });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    if (place.levelId == 0) return ZAVLogicUtil::CloseLogic(this);
    // ShowLevel places the arrow relative to this point, so it is taken before the first call.
    arrowStart = arrow->GetPosition();
    road.SetUp(place.mapId);
    // Kept from the opening: by the time Run needs it, the cached progress may already count the
    // battle that is being shown.
    wasPassedBefore = GetProgress().isPass == 1;
    isFirstJourney = !wasPassedBefore && place.mapId == Maps().GetFirstMapId() &&
                     place.levelId == Levels().GetFirstLevelByMapId(place.mapId);
    MarkGates();
    ShowLevel();
    entrance = road.Enter();
    YRMusicManager::PlayMusic(YRDefine::MusicType::travel_bgm);
  }

  /// What the server has last told of the level.
  TravelLevel GetProgress() const {
    const auto& levels = YRCacheManager::GetRoleInfoModel().GetTravelInfo().gateInfo;
    const auto known = levels.find(place.levelId);
    return known == levels.end() ? TravelLevel{} : known->second;
  }

  void MarkGates() {
    const Size bar = progressBar->GetContentSize();
    // With a bar 320 wide and 5 gates, GetWayOver(2) is 300 * 2 / 5 = 120 and the mark stands at
    // 130. The last one stands at 310, 10 short of the right edge.
    for (int number = 1; number <= GetGateCount(); ++number)
      AddSprite(*progressBar, "MIRELOT_M_RES/image/travel/gate_mark.png",
                {10 + GetWayOver(number), bar.height / 2 + 6})
          ->SetScale(0.8F);
  }

  // Before a gate.

  void ShowLevel() {
    const int cleared = GetProgress().currGatelId;
    gate = Gates().GetNextGateInfoByLevelIdAndGateId(place.levelId, cleared);
    if (!gate) return ReturnToMap();
    road.Return();
    name->SetString(Levels().GetLevelNameById(place.levelId));
    const int behind = Gates().GetPreGateIdxByLevelIdAndGateId(place.levelId, cleared) - 1;
    progress->SetString(TextWith("rate", behind, GetGateCount()));
    // With 2 of 5 gates behind her the bar goes to 40, and the arrow stands two fifths along its
    // way. The casts keep the fraction, which whole numbers would cut off.
    progressBar->MoveTo(100 * static_cast<float>(behind) / static_cast<float>(GetGateCount()));
    // The arrow may still be on its way to the gate; an old movement would push it on from the new
    // position.
    arrow->StopAllActions();
    arrow->SetPosition(arrowStart + Point{GetWayOver(behind), 0});
    isUnderWay = false;
    ShowEnergy();
  }
  int GetGateCount() const { return static_cast<int>(Gates().GetAllGatesByLevelId(place.levelId).size()); }
  /// The position along the bar after that many gates.
  float GetWayOver(int gates) {
    constexpr float edges = 20;
    return (progressBar->GetContentSize().width - edges) * static_cast<float>(gates) /
           static_cast<float>(GetGateCount());
  }

  void ShowEnergy() {
    energy->SetString(fmt::format("{}/{}", YRCacheManager::GetStrengthAndEnergyCacheModel().GetCurJingli(),
                                  YRCacheManager::GetRoleInfoModel().GetMaxJingliValue()));
  }

  void OnChallenge() {
    if (YRCacheManager::GetStrengthAndEnergyCacheModel().GetCurJingli() < 1)
      return YRUtils::ShowJingliPoorHandler(this);
    if (isUnderWay) ShowLevel();  // the guide has left it as it was after the battle
    if (!gate) return;
    const int kind = Maps().GetMapTypeByMapId(place.mapId);
    if (kind == openAtTimes)
      Ask(YRBridge::SendTimedTravelBattle_1190, kind, place.mapId, place.levelId);
    else
      Ask(YRBridge::SendTravelBattle_1188, kind, place.mapId, place.levelId);
  }

  // To the gate, and into the battle.

  void OnFought(ZAVByteArray& pack) {
    // Checked ahead of ReplyOf, so that tiredness leads to the energy dialog and leaves battle and
    // the touch lock as they were.
    if (pack.GetErrCode() == tooTired) return YRUtils::ShowJingliPoorHandler(this);
    const auto* reply = ReplyOf<YRBridge::TravelBattle>(pack);
    if (!reply) return;
    // Run goes on after this handler has returned, so it works with a copy of the reply.
    battle = *reply;
    isUnderWay = true;
    ToggleLogicHandler(false);
    run = Run();
  }

  Script Run() {
    // Not awaited, so the arrow moves while the road is travelled. It covers one gate's share, 60
    // on a bar 320 wide with 5 gates.
    arrow->RunAction(MoveBy(TravelRoad::wayTime, {GetWayOver(1), 0}));
    co_await road.Travel();
    co_await road.Meet(gate->bid);
    if (battle->isWon && !wasPassedBefore) co_await road.Talk(Lines().GetDialogListByGateId(gate->gid));
    co_await road.Attack();
    mask->SetVisible(true);
    YRUtils::PlayFight(battle->battleId, this);
    mask->SetVisible(false);
    // When the fight is shown, BattleAniShowFinished brings OnBattleSeen later. Without this call
    // a battle that is not shown would leave the touch locked.
    if (!YRUtils::GetFightState()) OnBattleSeen();  // it cannot be shown
  }

  // After it.

  void OnBattleSeen() {
    run.Stop();  // should it be the end of another battle
    ToggleLogicHandler(true);
    if (!battle) return ShowLevel();
    const bool isWon = std::exchange(battle, {})->isWon;
    const TravelLevel level = GetProgress();
    // On a level passed before, isPass is 1 from the first gate on, so the current gate must be
    // back at 0 as well.
    const bool isCompleted = isWon && level.currGatelId == 0 && level.isPass == 1;
    // When the guide takes over, ShowLevel is skipped and isUnderWay stays set; the next tap in
    // OnChallenge then draws the level.
    if (isFirstJourney && isWon && LeadsOn(level, isCompleted)) return;
    if (isCompleted) return ReturnToMap();
    ShowLevel();
    if (isWon) road.PickUp(YRCacheManager::GetFightCacheModel().GetAwardsTypeCAndTypeD());
  }

  /// The guide takes over on the first level of all.
  bool LeadsOn(const TravelLevel& level, bool isCompleted) {
    constexpr std::size_t third = 2;
    const auto& gates = Gates().GetAllGatesByLevelId(place.levelId);
    // The third gate has index 2, and currGatelId names the gate cleared last. The size comes
    // first because a level may have fewer gates.
    const bool isAtThird = gates.size() > third && gates[third]->gid == level.currGatelId;
    if (!isCompleted && !isAtThird) return false;
    // It stays true after the third gate, so that the end of the level can start the guide once
    // more.
    isFirstJourney = !isCompleted;
    constexpr int afterThirdGate = 901, afterLevel = 1001;
    YRNewUserGuideManager::SetCurStep(isCompleted ? afterLevel : afterThirdGate);
    YRNewUserGuideManager::StartGuide();
    return true;
  }

  void ReturnToMap() {
    isReturning = true;
    ZAVLogicUtil::CloseLogic(this);
  }

  void OnDestroy() override {
    YRUtils::SetFightState(false);  // who leaves on the way to a battle won't see its result
    ZAVAppUtil::DispatchEventNow();
    // The map starts its own music when it opens, so the tune of the main scene is set for the
    // other ways out.
    if (isReturning)
      YRUtils::Open(YRDefine::UIView::UITravel);
    else
      YRMusicManager::PlayMusic(YRDefine::MusicType::main_scene);
  }
};
REGISTER_LOGIC(YRTravelDetailLogic);
