#include "common/ServerTime.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Boss.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/boss/BossFigures.h"
#include "module/boss/BossScreen.h"
#include "module/boss/BossStage.h"
#include "protocol/requests/WorldBoss.h"
#include "protocol/YRNetFactory.h"
#include "util/Awards.h"
#include "util/Cards.h"
#include "util/Fight.h"
#include "util/Payment.h"

namespace {

constexpr int byItself = 1, bySubstitute = 2;  // who attacks, if not the player

YRBossCacheModel& Model() { return YRCacheManager::GetBossBattleCacheModel(); }
BossBattle& Battle() { return Model().GetBossInfoTable(); }
double Now() { return static_cast<double>(YRUtils::GetCurrServerTime()) / 1000; }

/// A caption with a value behind it.
std::string With(std::string_view caption, std::string_view value) {
  return fmt::format("{}{}", XMLManager::GetString(caption), value);
}
std::string WithTime(std::string_view caption, double seconds) {
  return With(caption, YRUtils::GetCDTimeStr(static_cast<std::int64_t>(seconds * 1000)));
}
std::string WithRank(int rank) {
  return With("boss_my_rank",
              rank == 0 ? std::string(XMLManager::GetString("boss_rank_2")) : std::to_string(rank));
}

/// The boss's prices; all 0 for an unknown one.
BossRow Prices(int bossId) {
  const BossRow* boss = ModelManager::GetJsonModel(YRDefine::JSON::bossModel).GetBossMonsterTab(bossId);
  return boss ? *boss : BossRow{};
}

}  // namespace

/// The battle of all players against the world boss. Everybody's hits take its health; the player attacks,
/// rests, and attacks again, as long as the boss stands and its hour lasts.
class YRBossMainLogic final : public ZAVUILogicExtend, public BossScreen {
  HiddenTaskIcon taskIcon{*this};
  BossStage stage{*this};
  Child<CZAVLabel> hours{*this, "label_time_1"}, timeLabel{*this, "label_time_2"},
      restLabel{*this, "label_time3"}, rank{*this, "label_rank"}, damage{*this, "label_hurt"},
      strength{*this, "label_attack"}, familyBonus{*this, "label_hurt_1"}, ownBonus{*this, "label_hurt_2"},
      health{*this, "label_boss_hp"}, revivalPrice{*this, "label_boss_tips"};
  Child<CZAVProgressBar> healthBar{*this, "boss_hp_progressbar"};
  Child<CZAVNode> first{*this, "datagrid_boss_role_show"}, others{*this, "node_boss_figures"},
      revivalTip{*this, "node_boss_tips"}, substitute{*this, "sprite_tips"}, quiet{*this, "node_quiet"};
  Child<CZAVBtn> attack{*this, "btn_boss_fire"}, revive{*this, "btn_boss_fuhuo"},
      attackNow{*this, "btn_boss_miao"};
  Child<CZAVCheckBox> attacksByItself{*this, "btn_select"};

  int bossId = 1;
  double timeLeft = 0;  // seconds of the battle
  double rest = 0;      // and until the player's next attack
  bool attacksOnceRevived = false, isLeft = false;
  int ticksToAttack = 0, ticksToPoll = 0;

  void RegisterCallback() override {
    OnClick("btn_return", &YRBossMainLogic::OnReturnClick);
    OnClick("btn_boss_1", [this] { OpenWithRanks(YRDefine::UIView::UIBossHurt); });
    OnClick("btn_boss_2", [this] { OpenWithRanks(YRDefine::UIView::UIBossReward); });
    OnClick("btn_boss_3", &YRBossMainLogic::OnBtnBossTishenClick);
    OnClick("btn_boss_fire", &YRBossMainLogic::OnBtnBossFireClick);
    OnClick("btn_boss_yl", &YRBossMainLogic::OnBtnBossYlClick);
    OnClick("btn_boss_yb", &YRBossMainLogic::OnBtnBossYbClick);
    OnClick("btn_boss_fuhuo", &YRBossMainLogic::OnBtnBossFuhuo);
    OnClick("btn_select", &YRBossMainLogic::OnBtnSelectZDClick);
    OnClick("btn_boss_miao", &YRBossMainLogic::OnBtnBossMiaoClick);
    OnEvent(YRDefine::Event::bossBattleStartEvent, [this] { YRBridge::SendMessage_1550(bossId); });
    OnEvent(YRDefine::Event::bossBattleInfoEvent, &YRBossMainLogic::OnBossBattleInfoEvent);
    OnEvent(YRDefine::Event::bossHPChangeEvent, &YRBossMainLogic::OnBossHPChangeEvent);
    OnEvent(YRDefine::Event::bossBattleAwardEvent, &YRBossMainLogic::OnBossBattleAwardEvent);
    OnMessage(1550, &YRBossMainLogic::OnReceiveServerMsg_1550);
    OnReply(YRBridge::SendMessage_1551, &YRBossMainLogic::OnReceiveServerMsg_1551);
    OnMessage(1553, &YRBossMainLogic::OnReceiveServerMsg_1553);
    for (const int inspiration : {1554, 1555}) OnMessage(inspiration, [] {});  // its effect comes as a push
    OnReply(YRBridge::SendMessage_1556, &YRBossMainLogic::OnReceiveServerMsg_1556);
    OnMessage(1557, &YRBossMainLogic::OnReceiveServerMsg_1557);
    OnMessage(1558, &YRBossMainLogic::OnReceiveServerMsg_1558);
    OnMessage(1559, [this](ZAVByteArray& pack) {
      YRNetFactory::CheckMsgCode(pack);  // tells of a refusal; the mode is asked for in any case
      EndSubstituteChoice();
    });
    OnMessage(1560, [this](const YRBridge::BossAttackMode& reply) { ShowMode(reply.mode); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    GetView()->SetCoversStage(true);
    if (const int* chosen = YRUtils::GetParam(YRDefine::Param::BossId)) bossId = *chosen;
    ClearBossInfo();
    const YRBossTimerModel& times = ModelManager::GetJsonModel(YRDefine::JSON::bossTimer);
    const BossTimeRow* next = times.GetBossTimerInfo(bossId);
    if (!next) next = times.GetBossTimerModel(bossId);
    hours->SetString(With("boss_time_1", next ? next->stime : ""));
    Ask(YRBridge::SendMessage_1550, bossId);
  }

  void OnDestroy() override {
    YRUtils::RemoveParam(YRDefine::Param::BossId);
    Model().SetBossInfoTable({});
    ZAVAppUtil::DispatchEventNow();
    if (isLeft)
      YRUtils::Open(YRDefine::UIView::UIExcitingActivity);
  }
  void OnReturnClick() {
    YRBridge::SendMessage_1552(bossId);
    isLeft = true;
    ZAVLogicUtil::CloseLogic(this);
  }

  // The battle as a whole.

  void OnReceiveServerMsg_1550(ZAVByteArray& pack) {
    const auto* reply = ReplyOf<YRBridge::Message_1550>(pack);
    if (!reply) {
      ClearBossInfo();
      return YRBridge::SendMessage_1560(bossId);
    }
    Model().SetBossInfoTable(reply->battle);
    timeLeft = reply->battle.endTimer - Now();
    if (timeLeft <= 1 || reply->battle.isBoss != 1) return ClearBossInfo();

    Every(1s, &YRBossMainLogic::UpdateCDTimeHandler);
    timeLabel->SetString(WithTime("boss_time_2", timeLeft));
    first->SetVisible(true);
    others->SetVisible(true);
    SetViewNodeVisible(true);
    attacksByItself->Select(reply->battle.bossAuto == byItself);
    ShowMode(reply->battle.bossAuto);
    stage.ShowGround(bossId, true);
    stage.ShowBoss(reply->battle.bossId);
    UpdateShowRoleInfo(reply->participants);
    UpdateBattle();
  }
  void UpdateBattle() {
    UpdateBossHp();
    if (Battle().isBoss != 1) return;  // it has just fallen
    UpdateViewInfo();
    UpdateAddInfo();
  }

  /// Nobody is there to fight.
  void ClearBossInfo() {
    StopTimer(&YRBossMainLogic::UpdateCDTimeHandler);
    timeLeft = rest = 0;
    stage.HideBoss();
    stage.ShowGround(bossId, false);
    SetViewNodeVisible(false);
    for (CZAVNode* node :
         {&*first, &*others, &*substitute, &*revivalTip, static_cast<CZAVNode*>(&*restLabel)})
      node->SetVisible(false);
    revive->SetVisible(false);
    attackNow->SetVisible(false);
    timeLabel->SetString(WithTime("boss_time_2", 0));
    rank->SetString(WithRank(0));
    damage->SetString(With("boss_my_hurt", XMLManager::GetString("boss_mian_3")));
    strength->SetString(With("boss_my_hattack", "0"));
    familyBonus->SetString(fmt::format("0%{}", XMLManager::GetString("boss_mian_2")));
    ownBonus->SetString(fmt::format("0%{}", XMLManager::GetString("boss_mian_1")));
    Model().SetBossInfoTable({});
    Model().SetRoleShowTable({});  // whoever comes next is new to the list
  }

  void SetViewNodeVisible(bool on) {
    for (const std::string_view name : {"node_1", "node_2", "sprite_1", "sprite_2", "node_select"})
      if (const NodePtr node = FindNode(name)) node->SetVisible(on);
    for (const std::string_view name : {"btn_boss_fire", "btn_boss_yl", "btn_boss_yb", "btn_select"})
      if (const NodePtr button = FindNode(name)) button->SetVisibleAndRespondTouchRecur(on);
    quiet->SetVisible(!on);
  }

  void OnBossBattleInfoEvent() {
    if (Battle().isBoss != 1) return ClearBossInfo();
    UpdateBattle();
  }
  void OnBossBattleAwardEvent() {
    ClearBossInfo();
    After(stage.TimeToFall(), &YRBossMainLogic::ShowAward);
  }
  /// Who has struck the last blow sees her battle first.
  void ShowAward() {
    if (IsBattleShown())
      After(1s, &YRBossMainLogic::ShowAward);
    else
      YRUtils::PlayAcquireAwardHandler(this, Model().GetBossAward());
  }
  static bool IsBattleShown() {
    return LogicManager::FindLogic("YRFightLogic") || LogicManager::FindLogic("YRBossBattleEndLogic");
  }

  /// Once a second.
  void UpdateCDTimeHandler() {
    if (timeLeft > 1) {
      timeLabel->SetString(WithTime("boss_time_2", --timeLeft));
    } else {
      timeLabel->SetString(WithTime("boss_time_2", 0));
      Ask(YRBridge::SendMessage_1550, bossId);
    }
    if (rest > 1) {
      restLabel->SetString(WithTime("boss_time_3", --rest));
    } else if (rest > 0) {
      rest = 0;
      ShowReadiness();
    }

    constexpr int interval = 5;
    if (ticksToAttack == interval) {
      ticksToAttack = 0;
      if (IsBattleShown()) return;
      if (auto* figures = FindLogic<BossFigures>()) figures->LetOneAttack();
    }
    ++ticksToAttack;
    if (ticksToPoll == interval) {
      ticksToPoll = 0;
      YRBridge::SendMessage_1557(bossId);
    }
    ++ticksToPoll;
  }

  // The boss's health.

  void OnBossHPChangeEvent() {
    if (!Battle().bossTakeHp.empty()) stage.ShowHit(Battle().bossTakeHp);
    UpdateBossHp();
  }
  void UpdateBossHp() {
    const BossBattle& battle = Battle();
    if (battle.bossTotalHp == 0) return;
    const std::int64_t left = std::int64_t{battle.bossTotalHp} - battle.bossReduceHp;
    const double percent = 100.0 * static_cast<double>(left) / battle.bossTotalHp;
    health->SetString(fmt::format("{}%", static_cast<int>(percent)));
    healthBar->MoveTo(static_cast<float>(percent), 0.2);
    if (left > 0) return;
    stage.Fall();
    ClearBossInfo();
  }

  // Who fights.

  void UpdateShowRoleInfo(const YRBridge::BossParticipants& participants) {
    if (participants.empty()) return;
    ShowBossFigure(*first, participants.front());
    first->SetVisible(Battle().isBoss == 1);  // the last blow is told before its reply
    std::vector<BossFigure> figures;
    for (std::size_t i = 1; i < participants.size(); ++i)
      figures.push_back({participants[i], static_cast<int>(i + 1)});
    // Nobody who is just running at the boss is called back for nothing.
    if (figures == Model().GetRoleShowTable()) return;
    Model().SetRoleShowTable(std::move(figures));
    if (auto* list = FindLogic<BossFigures>()) list->ShowFigures();
  }

  void OnReceiveServerMsg_1557(const YRBridge::Message_1557& own) {
    Battle().roleRank = own.rank;
    Battle().roleHurt = own.damage;
    rank->SetString(WithRank(own.rank));
    damage->SetString(With("boss_my_hurt", std::to_string(own.damage)));
    UpdateShowRoleInfo(own.participants);
  }

  void OnReceiveServerMsg_1556(const YRBridge::Message_1556& ranks) {
    YRBossCacheModel& model = Model();
    model.SetBossHpRatio(ranks.healthPercent);
    model.SetMyHurtNum(ranks.ownDamage);
    model.SetPersonalInfoTable(ranks.players);
    model.SetFamilyInfoTable(ranks.families);
    model.SetRoleHurtRank(ranks.ownRank);
    model.SetRoleFamilyRank(ranks.familyRank);
    if (auto* screen = FindLogic<BossRanking>()) screen->UpdateViewInfo();
    if (auto* screen = FindLogic<ZAVMultiplexLogicExtend>("YRBossRewardLogic")) screen->OnPageChanged(0, 0);
    if (auto* list = FindLogic<ZAVDataListLogicExtend>("YRBossHurtPersonalListLogic"))
      list->RefreshWithClearInnerData(0);
  }
  void OpenWithRanks(const YRDefine::View& view) {
    ZAVLogicUtil::OpenLogic(view, this);
    Ask(YRBridge::SendMessage_1556, bossId);
  }

  // The player.

  void UpdateViewInfo() {
    const BossBattle& battle = Battle();
    rank->SetString(WithRank(battle.roleRank));
    damage->SetString(With("boss_my_hurt", std::to_string(battle.roleHurt)));
    constexpr double longestRest = 30;
    rest = std::min(battle.endBattleTime - Now(), longestRest);
    if (std::exchange(attacksOnceRevived, false)) OnBtnBossFireClick();
    if (battle.bossAuto != bySubstitute) ShowReadiness();
  }

  /// Whether she can attack, or how long she still has to rest and what it costs to get up at once.
  void ShowReadiness() {
    if (Battle().isBoss != 1) return;  // it has fallen before the reply came
    const bool isByHand = !attacksByItself->GetIsSelected(), rests = rest > 1;
    if (!rests) rest = 0;
    revivalTip->SetVisible(rests || !isByHand);
    revivalPrice->SetString(std::to_string(GetBossLijifuhuoYB()));
    restLabel->SetVisible(rests && isByHand);
    restLabel->SetString(WithTime("boss_time_3", rest));
    revive->SetVisibleAndRespondTouchRecur(rests && isByHand);
    if (isByHand) attack->SetVisibleAndRespondTouchRecur(!rests);
  }

  void UpdateAddInfo() {
    const BossBattle& battle = Battle();
    const int byFamily = 2 * battle.familyZQNum, byOwn = 5 * battle.roleYBNum;  // per cent
    familyBonus->SetString(fmt::format("{}%{}", byFamily, XMLManager::GetString("boss_mian_2")));
    ownBonus->SetString(fmt::format("{}%{}", byOwn, XMLManager::GetString("boss_mian_1")));
    const bool defends = battle.isBossBattle == 1;
    const ValueRange range = defends ? YRUtils::GetDfsRange() : YRUtils::GetAtkRange();
    const auto raised = [&](double value) {
      return static_cast<std::int64_t>(value * (100 + byFamily + byOwn) / 100);
    };
    strength->SetString(With(defends ? "boss_my_defense" : "boss_my_hattack",
                             fmt::format("{}-{}", raised(range.low), raised(range.high))));
  }

  // What she can do. Most of it needs a boss, and nobody who fights in her place.

  bool CanAct() {
    if (Battle().isBoss != 1) return YRUtils::ShowNotice("boss_mian_5"), false;
    if (Battle().bossAuto == bySubstitute) return YRUtils::ShowNotice("boss_auto_4"), false;
    return true;
  }

  void OnBtnBossFireClick() {
    if (CanAct()) Ask(YRBridge::SendMessage_1551, bossId);
  }
  void OnReceiveServerMsg_1551(const YRBridge::Message_1551& battle) {
    Model().SetInHurt(battle.damage);
    if (!attacksByItself->GetIsSelected()) YRUtils::PlayFight(battle.battleId, this);
    UpdateShowRoleInfo(battle.participants);
  }

  void OnBtnBossYlClick() {
    if (CanAct())
      Confirm("boss_yl_zq", Prices(Battle().bossId).nvc, "boss_yl_zq1",
              [this] { Ask(YRBridge::SendMessage_1554, bossId); });
  }
  void OnBtnBossYbClick() {
    if (CanAct())
      Confirm("boss_yb_zq", Prices(Battle().bossId).nmoney * (Battle().roleYBNum + 1), "boss_yb_zq1",
              [this] { Ask(YRBridge::SendMessage_1555, bossId); });
  }
  void Confirm(std::string_view text, int price, std::string_view more, AnswerHandler answer) {
    YRUtils::OpenConfirmBuyLogic(
        *this, {.text = fmt::format("{}{}", TextWith(text, price), XMLManager::GetString(more)),
                .doNotAskKey = more,
                .answer = std::move(answer)});
  }

  // Getting up again.

  static int GetBossLijifuhuoYB() {
    return Prices(Battle().bossId).ncdcoefficient * (Battle().roleReliveNum + 1);
  }
  void OnBtnBossFuhuo() {
    if (!CanAct()) return;
    YRUtils::OpenConfirmBuyLogic(*this, {.text = TextWith("boss_fuhuo", GetBossLijifuhuoYB()),
                                         .doNotAskKey = "lijifuhuo",
                                         .answer = [this](bool ok) {
                                           attacksOnceRevived = ok;
                                           if (ok) Ask(YRBridge::SendMessage_1553, bossId);
                                         }});
  }
  void OnReceiveServerMsg_1553(ZAVByteArray& pack) {
    // The push that says she is up may have come before, and made use of it.
    if (!YRNetFactory::CheckMsgCode(pack)) return void(attacksOnceRevived = false);
    rest = 0;
    ShowReadiness();
  }

  // Attacks by themselves.

  void OnBtnSelectZDClick() {
    constexpr int neededVip = 4;
    const bool isOn = attacksByItself->GetIsSelected();
    if (YRCacheManager::GetVipCacheModel().GetVIPLevel() < neededVip) {
      attacksByItself->Select(false);
      return ShowMessageBox(forAutomaticAttacks);
    }
    if (CanAct())
      Ask(YRBridge::SendMessage_1558, bossId, isOn ? 1 : 0);
    else
      attacksByItself->Select(false);
  }
  void OnReceiveServerMsg_1558(ZAVByteArray& pack) {
    const auto* reply = ReplyOf<YRBridge::BossAttackMode>(pack);
    if (reply) Battle().bossAuto = reply->mode;
    const bool isOn = Battle().bossAuto == byItself;
    attacksByItself->Select(isOn);
    if (!reply || Battle().isBoss != 1) return;
    attackNow->SetVisibleAndRespondTouchRecur(isOn);
    if (isOn) {
      rest = 30;
      attack->SetVisible(false);
      YRUtils::ShowNotice("mall_use_succeed");
    }
    ShowReadiness();
  }
  void OnBtnBossMiaoClick() {
    if (GetBossLijifuhuoYB() > YRCacheManager::GetRoleInfoModel().GetYuanbaoNum())
      return YRUtils::ShowNotice("boss_auto_6");
    YRBridge::SendMessage_1553(bossId);
    OnBtnBossFireClick();
  }

  // A substitute.

  void OnBtnBossTishenClick() {
    if (Battle().bossAuto == bySubstitute) return YRUtils::ShowNotice("boss_auto_2");
    if (Battle().isBoss == 1) return YRUtils::ShowNotice("boss_auto_3");
    YRUtils::OpenOver(*this, YRDefine::UIView::UIBossTips);
  }
  void ShowMode(int mode) {
    Battle().bossAuto = static_cast<std::uint8_t>(mode);
    const bool isThere = mode == bySubstitute;
    substitute->StopAllActions();
    substitute->SetVisible(isThere);
    if (isThere)
      substitute->RunAction(RepeatForever(
          Sequence(ScaleTo(0.2, 0.9F), ScaleTo(0.2, 1), ScaleTo(0.2, 0.9F), ScaleTo(0.2, 1), Delay(1))));
  }
  void EndSubstituteChoice() {
    YRBridge::SendMessage_1560(bossId);
    if (ZAVLogicExtend* choice = LogicManager::FindLogic("YRBossTipsLogic")) ZAVLogicUtil::CloseLogic(choice);
  }

  // Both are for VIPs.
  static constexpr int forAutomaticAttacks = 4, forSubstitutes = 5;

  void ShowMessageBox(int kind) override {
    const bool isSubstitute = kind == forSubstitutes;
    YRUtils::OpenWormTipsLogic(
        *this, {.text = XMLManager::GetString(isSubstitute ? "boss_auto_vip2" : "boss_auto_vip"),
                .answer = [this, isSubstitute](bool ok) {
                  if (ok) return YRUtils::OpenChargeWinHandler();
                  if (isSubstitute) EndSubstituteChoice();
                }});
  }
};
REGISTER_LOGIC(YRBossMainLogic);
