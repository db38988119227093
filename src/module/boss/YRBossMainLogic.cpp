/*
 * Runs the player's side of the battle against the world boss. The entry reply fills the battle
 * record in the cache model, and health, standing, bonuses and buttons are drawn from it; later
 * pushes and replies change parts of the record or lead to a new entry. The battle goes on show in
 * OnEntered alone and ends through ClearBossInfo, whether the boss falls, its time runs out or an
 * award arrives. Buttons mostly just send requests, and the screen changes with the answers.
 */
#include "common/Countdown.h"
#include "data/config/Boss.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/boss/BossFigures.h"
#include "module/boss/BossScreen.h"
#include "module/boss/BossStage.h"
#include "module/boss/Views.h"
#include "protocol/requests/Session.h"
#include "protocol/requests/WorldBoss.h"
#include "util/Fight.h"
#include "util/payment/Payment.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/things/Cards.h"

namespace {

// The record's bossAuto and the server's replies carry these same values, so they cannot be
// renumbered here alone.
constexpr int byHand = 0, byItself = 1, bySubstitute = 2;  // who attacks

YRBossCacheModel& Model() { return YRCacheManager::GetBossBattleCacheModel(); }
// A reference, so that writes through it, as in SetMode and OnOwnPlace, reach the shared record
// that the drawing methods read.
BossBattle& Battle() { return Model().GetBossInfoTable(); }

/// A caption with a value behind it.
std::string With(std::string_view caption, std::string_view value) {
  return fmt::format("{}{}", XMLManager::GetString(caption), value);
}
std::string WithTime(std::string_view caption, std::int64_t milliseconds) {
  return With(caption, YRUtils::GetCDTimeStr(milliseconds));
}
// Widened before multiplying: 1,700,000,000 seconds in milliseconds would not fit into 32 bits.
std::int64_t MomentOf(std::int32_t seconds) { return std::int64_t{seconds} * 1000; }
// Rank 0 means no place yet and is told in words.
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
      health{*this, "label_boss_hp"}, revivalPrice{*this, "label_boss_tips"},
      cheerPrice{*this, "lbl_cheer_price"}, couragePrice{*this, "lbl_courage_price"};
  Child<CZAVProgressBar> healthBar{*this, "boss_hp_progressbar"};
  Child<CZAVNode> first{*this, "datagrid_boss_role_show"}, others{*this, "node_boss_figures"},
      revivalTip{*this, "node_boss_tips"}, substitute{*this, "sprite_tips"}, quiet{*this, "node_quiet"};
  Child<CZAVBtn> attack{*this, "btn_boss_fire"}, revive{*this, "btn_boss_fuhuo"},
      attackNow{*this, "btn_boss_miao"};
  Child<CZAVCheckBox> attacksByItself{*this, "btn_select"};

  const int bossId = std::max(YRUtils::Given(*this, Param::BossId), 1);
  std::optional<bool> isThere;  // the boss, once the server has told
  Need boss{*this, isThere, YRBridge::SendBossEntry_1550, bossId};
  // Not the same as isThere, which keeps what the last entry reply said: this one also goes back
  // to false when the boss falls or an award ends the battle.
  bool isOn = false;  // it is on show
  // Outlives the clearing of the battle, since the window after the last blow still asks for it.
  // The next entry with a boss resets it.
  bool hasFallen = false;
  std::string awards;  // that she has not seen yet
  // When the time is up, the server is asked again rather than the battle ended here; OnEntered
  // then decides whether a boss is left.
  Countdown untilEnd{*this,
                     [this](std::int64_t left) { timeLabel->SetString(WithTime("boss_time_2", left)); },
                     [this] { Ask(YRBridge::SendBossEntry_1550, bossId); }};
  Countdown untilRested{*this,
                        [this](std::int64_t left) { restLabel->SetString(WithTime("boss_time_3", left)); },
                        [this] { ShowControls(); }};

  void RegisterCallback() override {
    OnClick("btn_return", &YRBossMainLogic::OnReturnClick);
    OnClick("btn_boss_1", [this] { YRUtils::OpenOver(*this, UIView::UIBossHurt, Param::BossId(bossId)); });
    OnClick("btn_boss_2", [this] { YRUtils::OpenOver(*this, UIView::UIBossReward, Param::BossId(bossId)); });
    OnClick("btn_boss_3", &YRBossMainLogic::OnBtnBossTishenClick);
    OnClick("btn_boss_fire", &YRBossMainLogic::OnBtnBossFireClick);
    OnClick("btn_boss_yl", &YRBossMainLogic::OnBtnBossYlClick);
    OnClick("btn_boss_yb", &YRBossMainLogic::OnBtnBossYbClick);
    OnClick("btn_boss_fuhuo", &YRBossMainLogic::OnBtnBossFuhuo);
    OnClick("btn_select", &YRBossMainLogic::OnBtnSelectZDClick);
    OnClick("btn_boss_miao", &YRBossMainLogic::OnBtnBossMiaoClick);
    OnEvent(YRDefine::Event::bossBattleStartEvent,
            [this] { AskQuietly(YRBridge::SendBossEntry_1550, bossId); });
    OnEvent(YRDefine::Event::bossBattleInfoEvent, &YRBossMainLogic::OnBossBattleInfoEvent);
    OnEvent(YRDefine::Event::bossHPChangeEvent, &YRBossMainLogic::OnBossHPChangeEvent);
    OnEvent(YRDefine::Event::bossBattleAwardEvent, &YRBossMainLogic::OnBossBattleAwardEvent);
    OnMessage(YRBridge::SendBossEntry_1550, &YRBossMainLogic::OnEntered);
    OnReply(YRBridge::SendBossFight_1551, &YRBossMainLogic::OnFought);
    OnReply(YRBridge::SendBossRestFinish_1553, &YRBossMainLogic::OnRestFinished);
    OnMessage(YRBridge::SendBossPlaceQuery_1557, &YRBossMainLogic::OnOwnPlace);
    OnReply(YRBridge::SendBossAutoFight_1558, &YRBossMainLogic::OnAutoFight);
    OnMessage(YRBridge::SendBossModeQuery_1560,
              [this](const YRBridge::BossAttackMode& reply) { SetMode(reply.mode); });
    boss.CoverOnly("node_quiet");  // a substitute can be chosen all the same
    Follow(&YRBossMainLogic::ShowHours);
  }

  // The screen starts in the state without a boss, until the entry reply fills it.
  void CustomInitializeAfterDataAndResLoaded() override {
    GetView()->SetCoversStage(true);
    ClearBossInfo();
  }
  void ShowHours() {
    const YRBossTimerModel& times = ModelManager::GetJsonModel(YRDefine::JSON::bossTimer);
    const BossTimeRow* next = times.GetBossTimerInfo(bossId);
    // With neither entry the caption stands without a time.
    if (!next) next = times.GetBossTimerModel(bossId);
    hours->SetString(With("boss_time_1", next ? next->stime : ""));
  }

  // The model lives on after this screen, so the battle is taken out of it.
  void OnDestroy() override { Model().SetBossInfoTable({}); }
  void OnReturnClick() {
    YRBridge::SendBossExit_1552(bossId);
    YRUtils::LeaveFor(*this, UIView::UIExcitingActivity);
  }

  // The battle as a whole.

  void OnEntered(ZAVByteArray& pack) {
    const auto* reply = ReplyOf<YRBridge::BossEntry_1550>(pack);
    if (!reply) return WaitForBoss();
    // A boss with a second or less left counts as gone, so that no countdown starts only to run
    // out at once and ask again. With the end at 100,000 ms it is there at 98,999 and no longer at
    // 99,000.
    isThere =
        reply->battle.isBoss == 1 && MomentOf(reply->battle.endTimer) > YRUtils::GetExactServerTime() + 1000;
    if (!*isThere) return WaitForBoss();
    // Only the step from no battle to a battle closes the substitute's window; further entry
    // replies during the same battle pass it by.
    if (!std::exchange(isOn, true)) EndChoice();
    hasFallen = false;
    // Must come before UpdateBattle, which reads the record and not the reply.
    Model().SetBossInfoTable(reply->battle);
    untilEnd.To(MomentOf(reply->battle.endTimer));
    Every(5s, &YRBossMainLogic::LetOthersFight);
    stage.ShowGround(bossId, true);
    stage.ShowBoss(reply->battle.bossId);
    UpdateShowRoleInfo(reply->participants);
    UpdateBattle();
  }
  // Health comes first because it can end the battle: UpdateBossHp then empties the record, and
  // the lines after it would draw that emptiness over the cleared screen.
  void UpdateBattle() {
    UpdateBossHp();
    if (!isOn) return;  // it has just fallen
    ShowStanding();
    UpdateAddInfo();
    RestUntil(MomentOf(Battle().endBattleTime));
  }

  /// While there is no boss, a substitute can be made ready for the next one.
  void WaitForBoss() {
    // Clearing also wipes who attacks, so the mode is asked for afterwards; SetMode puts the
    // answer into the fresh record.
    ClearBossInfo();
    AskQuietly(YRBridge::SendBossModeQuery_1560, bossId);
  }
  // Brings the screen back to no battle, from whatever state. The flag, the countdowns and the
  // record are reset before ShowControls at the end, which reads all three.
  void ClearBossInfo() {
    isOn = false;
    untilEnd.Stop();
    untilRested.Stop();
    StopTimer(&YRBossMainLogic::LetOthersFight);
    stage.HideBoss();
    stage.ShowGround(bossId, false);
    first->SetVisible(false);
    Model().SetBossInfoTable({});
    Model().SetRoleShowTable({});  // whoever comes next is new to the list
    timeLabel->SetString("");
    rank->SetString(WithRank(0));
    damage->SetString(With("boss_my_hurt", XMLManager::GetString("boss_mian_3")));
    strength->SetString(With("boss_my_hattack", "0"));
    familyBonus->SetString(fmt::format("0%{}", XMLManager::GetString("boss_mian_2")));
    ownBonus->SetString(fmt::format("0%{}", XMLManager::GetString("boss_mian_1")));
    ShowControls();
  }

  void OnBossBattleInfoEvent() {
    const bool hasCome = Battle().isBoss == 1;
    // A boss that has come is entered anew, one that has gone is cleared away. If nothing has
    // changed, a running battle is redrawn and a quiet screen left as it is.
    if (isOn != hasCome) return hasCome ? AskQuietly(YRBridge::SendBossEntry_1550, bossId) : WaitForBoss();
    if (isOn) UpdateBattle();
  }
  // An award also means that the battle is over, even if no health of 0 was seen. Awards that
  // arrive before the first is shown are joined by commas: "a" and then "b" become "a,b".
  void OnBossBattleAwardEvent(std::string_view given) {
    if (isOn) WaitForBoss();
    awards += fmt::format("{}{}", awards.empty() ? "" : ",", given);
    After(stage.TimeToFall(), &YRBossMainLogic::ShowAward);
  }
  /// The player who struck the last blow sees her battle first.
  void ShowAward() {
    // Looks again every second until neither the fight nor its closing window is open. The
    // exchange empties the text, so that nothing is shown twice.
    if (IsBattleShown())
      After(1s, &YRBossMainLogic::ShowAward);
    else
      YRUtils::PlayAcquireAwardHandler(this, std::exchange(awards, ""));
  }
  // The windows are found by their registered names; renaming YRBossBattleEndLogic without this
  // text would let the award cover it.
  static bool IsBattleShown() {
    return LogicManager::FindLogic("YRFightLogic") || LogicManager::FindLogic("YRBossBattleEndLogic");
  }

  // What she can do.

  bool FightsHerself() const { return isOn && Battle().bossAuto != bySubstitute; }
  // Rest counts only for attacks by hand. In the automatic mode the countdown may run as well, but
  // the player is not held to be resting.
  bool IsResting() const {
    return isOn && Battle().bossAuto == byHand && untilRested.GetMoment() > YRUtils::GetExactServerTime();
  }
  /// All of it follows from three things: whether the boss is there, who attacks it, and whether the player
  /// still rests.
  void ShowControls() {
    // Has to be called after each change of the three, as SetMode, RestUntil and ClearBossInfo do.
    const int mode = Battle().bossAuto;
    const bool isAutomatic = isOn && mode == byItself, rests = IsResting();
    for (const std::string_view name : {"node_1", "node_2", "sprite_1", "sprite_2", "node_select"})
      FindNode(name)->SetVisible(isOn);
    for (const std::string_view name : {"btn_boss_yl", "btn_boss_yb", "btn_select"})
      FindNode(name)->SetVisibleAndRespondTouchRecur(isOn);
    others->SetVisible(isOn);
    quiet->SetVisible(!isOn);
    attacksByItself->Select(isAutomatic);
    // By hand the player sees the attack button, or the revival button while she rests; in the
    // automatic mode the one for attacking at once. With a substitute the attack button stays, and
    // CanAct explains why it does nothing.
    attack->SetVisibleAndRespondTouchRecur(isOn && !isAutomatic && !rests);
    attackNow->SetVisibleAndRespondTouchRecur(isAutomatic);
    revive->SetVisibleAndRespondTouchRecur(rests);
    restLabel->SetVisible(rests);
    revivalTip->SetVisible(rests || isAutomatic);
    if (isOn) ShowPrices();
    ShowSubstitute(mode == bySubstitute);
  }
  void ShowPrices() {
    revivalPrice->SetString(std::to_string(GetBossLijifuhuoYB()));
    cheerPrice->SetString(std::to_string(GetCheerPrice()));
    couragePrice->SetString(std::to_string(GetCouragePrice()));
  }
  void ShowSubstitute(bool isThere) {
    // ShowControls runs often; without this check the pulse would start over each time.
    if (substitute->GetIsVisible() == isThere) return;
    substitute->SetVisible(isThere);
    substitute->StopAllActions();
    // One round takes 1.8 seconds: two pulses of 0.4 and a pause of 1.
    if (isThere)
      substitute->RunAction(RepeatForever(
          Sequence(ScaleTo(0.2, 0.9F), ScaleTo(0.2, 1), ScaleTo(0.2, 0.9F), ScaleTo(0.2, 1), Delay(1))));
  }

  void SetMode(int mode) {
    Battle().bossAuto = static_cast<std::uint8_t>(mode);
    ShowControls();
  }
  // No rest is taken as longer than 30 seconds: a moment 45 seconds ahead is cut to 30. A past
  // moment, or 0, passes unchanged and means that she is rested.
  void RestUntil(std::int64_t moment) {
    constexpr std::int64_t longest = 30'000;
    untilRested.To(std::min(moment, YRUtils::GetExactServerTime() + longest));
    ShowControls();
  }

  // The boss's health.

  void OnBossHPChangeEvent() {
    if (!isOn) return;
    // The loss comes as text; when it is empty there is no blow to show, but the health is still
    // brought up to date.
    if (!Battle().bossTakeHp.empty()) stage.ShowHit(Battle().bossTakeHp);
    UpdateBossHp();
  }
  void UpdateBossHp() {
    const BossBattle& battle = Battle();
    // Without a total there is nothing to divide by, and the health shown stays.
    if (battle.bossTotalHp == 0) return;
    const std::int64_t left = std::int64_t{battle.bossTotalHp} - battle.bossReduceHp;
    // With 3000 in all and 1000 lost, the label says 66% and the bar goes to 66.7. The label is
    // cut, not rounded, so a boss with 1 of 1000 left shows 0% and still stands; the fall depends
    // on the health itself.
    const double percent = 100.0 * static_cast<double>(left) / battle.bossTotalHp;
    health->SetString(fmt::format("{}%", static_cast<int>(percent)));
    healthBar->MoveTo(static_cast<float>(percent), 0.2);
    if (left > 0) return;
    // The fall is noted and started before WaitForBoss clears the battle. An award that follows
    // finds the battle ended and waits for TimeToFall.
    hasFallen = true;
    stage.Fall();
    WaitForBoss();
  }
  bool HasFallen() const override { return hasFallen; }

  // Who fights.

  void LetOthersFight() {
    if (IsBattleShown()) return;
    if (auto* figures = FindLogic<BossFigures>()) figures->LetOneAttack();
    YRBridge::SendBossPlaceQuery_1557(bossId);
  }
  void UpdateShowRoleInfo(const YRBridge::BossParticipants& participants) {
    if (participants.empty() || !isOn) return;  // the last blow is told before its reply
    // The first participant has a cell of her own. The others go into the list with their places,
    // counted from 2: participants[1] gets place 2.
    ShowBossFigure(*first, participants.front());
    first->SetVisible(true);
    std::vector<BossFigure> figures;
    for (std::size_t i = 1; i < participants.size(); ++i)
      figures.push_back({participants[i], static_cast<int>(i + 1)});
    // The list is left alone when nothing has changed: drawing it anew would stop those who run at the boss.
    if (figures == Model().GetRoleShowTable()) return;
    // Stored first, because ShowFigures is not handed the figures.
    Model().SetRoleShowTable(std::move(figures));
    if (auto* list = FindLogic<BossFigures>()) list->ShowFigures();
  }

  void ShowStanding() {
    rank->SetString(WithRank(Battle().roleRank));
    damage->SetString(With("boss_my_hurt", std::to_string(Battle().roleHurt)));
  }
  void OnOwnPlace(const YRBridge::BossPlace_1557& own) {
    // An answer that comes after the end would otherwise write into the cleared record.
    if (!isOn) return;
    Battle().roleRank = own.rank;
    Battle().roleHurt = own.damage;
    ShowStanding();
    UpdateShowRoleInfo(own.participants);
  }

  void UpdateAddInfo() {
    const BossBattle& battle = Battle();
    // Each family purchase adds 2 per cent and each of her own 5: with 3 and 4 of them that is 6
    // and 20.
    const std::int64_t byFamily = std::int64_t{2} * battle.familyZQNum,
                       byOwn = std::int64_t{5} * battle.roleYBNum;  // per cent
    familyBonus->SetString(fmt::format("{}%{}", byFamily, XMLManager::GetString("boss_mian_2")));
    ownBonus->SetString(fmt::format("{}%{}", byOwn, XMLManager::GetString("boss_mian_1")));
    ShowPrices();
    const bool defends = battle.isBossBattle == 1;
    const ValueRange range = defends ? YRUtils::GetDfsRange() : YRUtils::GetAtkRange();
    // The two bonuses are added, not multiplied: with 6 and 20 per cent, 1000 becomes 1260.
    // Fractions are cut off.
    const auto raised = [&](double value) {
      return static_cast<std::int64_t>(value * static_cast<double>(100 + byFamily + byOwn) / 100);
    };
    strength->SetString(With(defends ? "boss_my_defense" : "boss_my_hattack",
                             fmt::format("{}-{}", raised(range.low), raised(range.high))));
  }

  // Attacks. Most needs a boss, and nobody who fights in her place.

  static bool CanAct() {
    // The notice is shown here, so callers just return on false. The comma yields false after the
    // notice.
    if (Battle().isBoss != 1) return YRUtils::ShowNotice("boss_mian_5"), false;
    if (Battle().bossAuto == bySubstitute) return YRUtils::ShowNotice("boss_auto_4"), false;
    return true;
  }

  void OnBtnBossFireClick() {
    if (CanAct()) Ask(YRBridge::SendBossFight_1551, bossId);
  }
  void OnFought(const YRBridge::BossFight_1551& battle) {
    Model().SetInHurt(battle.damage);
    // Automatic attacks only report their damage; playing each as a fight would keep covering the
    // screen.
    if (Battle().bossAuto != byItself) YRUtils::PlayFight(battle.battleId, this);
    UpdateShowRoleInfo(battle.participants);
  }

  // Help for the fight: silver for the family's, yuanbao for her own, which costs more each time.

  static std::int64_t GetCheerPrice() { return Prices(Battle().bossId).nvc; }
  static std::int64_t GetCouragePrice() {
    // Grows by the base price with each purchase: at a base of 10 it is 10, then 20, then 30.
    return Prices(Battle().bossId).nmoney * (std::int64_t{Battle().roleYBNum} + 1);
  }
  void OnBtnBossYlClick() {
    if (CanAct())
      Confirm("boss_yl_zq", &GetCheerPrice, "boss_yl_zq1",
              [this] { Ask(YRBridge::SendBossDamageForSilver_1554, bossId); });
  }
  void OnBtnBossYbClick() {
    if (CanAct())
      Confirm("boss_yb_zq", &GetCouragePrice, "boss_yb_zq1",
              [this] { Ask(YRBridge::SendBossDamageForYuanbao_1555, bossId); });
  }
  /// The reply only says that it is paid; the new values come as a push.
  void Confirm(std::string_view text, std::int64_t (*price)(), std::string_view more, AnswerHandler answer) {
    // The price is passed as a function and worked out when the text is made, so it follows the
    // record. The lambda keeps only views of the texts, which must therefore outlive this call, as
    // the literals of the callers do.
    YRUtils::OpenConfirmBuyLogic(
        *this,
        {.text = [=] { return fmt::format("{}{}", TextWith(text, price()), XMLManager::GetString(more)); },
         .doNotAskKey = more,
         .stands = [this] { return FightsHerself(); },
         .answer = std::move(answer)});
  }

  // Getting up again, to attack at once.

  static std::int64_t GetBossLijifuhuoYB() {
    return Prices(Battle().bossId).ncdcoefficient * (std::int64_t{Battle().roleReliveNum} + 1);
  }
  void OnBtnBossFuhuo() {
    if (!CanAct()) return;
    // The rest may have run out just before the click; then there is nothing to pay for and the
    // buttons are only redrawn.
    if (!IsResting()) return ShowControls();
    YRUtils::OpenConfirmBuyLogic(*this,
                                 {.text = [] { return TextWith("boss_fuhuo", GetBossLijifuhuoYB()); },
                                  .doNotAskKey = "lijifuhuo",
                                  .stands = [this] { return IsResting(); },
                                  .overNotice = "boss_rested",
                                  .answer = [this] { Ask(YRBridge::SendBossRestFinish_1553, bossId); }});
  }
  void OnBtnBossMiaoClick() {
    if (!CanAct()) return;
    // This way has no confirmation, so the yuanbao are checked here. Having exactly the price is
    // enough.
    if (GetBossLijifuhuoYB() > YRCacheManager::GetRoleInfoModel().GetYuanbaoNum())
      return YRUtils::ShowNotice("boss_auto_6");
    Ask(YRBridge::SendBossRestFinish_1553, bossId);
  }
  void OnRestFinished() {
    // The rest is ended first, so that the buttons no longer show it when the attack is asked for.
    RestUntil(0);
    OnBtnBossFireClick();
  }

  // Attacks by themselves, and a substitute. Both are for VIPs.

  void OnBtnSelectZDClick() {
    // Read before ShowControls, which sets the box back to the mode in force and would lose what
    // the click asked for.
    const bool isWanted = attacksByItself->GetIsSelected();
    ShowControls();  // the box shows what is, and changes with the reply
    if (!HasPrivilege(Privilege::AutomaticAttacks)) return OfferVip(Privilege::AutomaticAttacks);
    if (CanAct()) Ask(YRBridge::SendBossAutoFight_1558, bossId, isWanted ? 1 : 0);
  }
  void OnAutoFight(const YRBridge::BossAttackMode& reply) {
    if (!isOn) return;
    SetMode(reply.mode);
    // Turning it off leaves the countdown alone: switched on and then off 10 seconds later, about
    // 20 seconds of rest remain, now counted as hers.
    if (reply.mode != byItself) return;
    constexpr std::int64_t rest = 30'000;
    RestUntil(YRUtils::GetExactServerTime() + rest);
    YRUtils::ShowNotice("mall_use_succeed");
  }

  void OnBtnBossTishenClick() {
    // A substitute is chosen only between battles, and only once; having one already is told
    // first, whether or not a battle is on.
    if (Battle().bossAuto == bySubstitute) return YRUtils::ShowNotice("boss_auto_2");
    if (isOn) return YRUtils::ShowNotice("boss_auto_3");
    YRUtils::OpenOver(*this, UIView::UIBossTips, Param::BossId(bossId));
  }
  /// It has begun without one.
  static void EndChoice() {
    // Without an open window there was no choice to break off, and the notice would make no sense.
    if (!LogicManager::FindLogic("YRBossTipsLogic")) return;
    ZAVLogicUtil::CloseIfOpen("YRBossTipsLogic");
    YRUtils::ShowNotice("boss_auto_3");
  }
  void EndSubstituteChoice() override {
    // The answer brings the mode that the server holds, and with it the substitute's sign.
    AskQuietly(YRBridge::SendBossModeQuery_1560, bossId);
    ZAVLogicUtil::CloseIfOpen("YRBossTipsLogic");
  }

  // The offer stands as long as she lacks the privilege. Declining it also ends the choice of a
  // substitute, while for automatic attacks nothing more happens.
  void OfferVip(Privilege wanted) override {
    const bool isSubstitute = wanted == Privilege::Substitute;
    YRUtils::OpenWormTipsLogic(
        *this, {.text = XMLManager::GetString(isSubstitute ? "boss_auto_vip2" : "boss_auto_vip"),
                .stands = [wanted] { return !HasPrivilege(wanted); },
                .answer =
                    [this, isSubstitute](bool ok) {
                      if (ok) return YRUtils::OpenChargeWinHandler();
                      if (isSubstitute) EndSubstituteChoice();
                    }});
  }
};
REGISTER_LOGIC(YRBossMainLogic);
