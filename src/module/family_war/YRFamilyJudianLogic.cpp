/*
 * Shows the three strongholds with their holders and with the actions open to the player's family:
 * signing up, plundering, taking the award and seeing who has signed up. The war cache decides
 * which buttons show, and each of those three actions is checked again on the click. Stronghold
 * numbers run from 1 to 3, travel as button tags and end the names of the nodes. When the
 * countdown to the end of sign-up runs out, the page asks for the war and the strongholds again.
 */
#include "common/Countdown.h"
#include "common/ServerTime.h"
#include "module/family_war/FamilyWar.h"
#include "module/family_war/Views.h"
#include "protocol/requests/FamilyWar.h"
#include "util/Screen.h"
#include "util/things/Awards.h"

/// The three strongholds: who holds them, and what the player's family can do about it.
class YRFamilyJudianLogic final : public ZAVUILogicExtend {
  using Self = YRFamilyJudianLogic;
  static constexpr int strongholds = 3;
  // Other windows send the same query with tags 1 and 3, and the tag tells whose answer has come.
  static constexpr std::int16_t tag = 2;  // of its question who has signed up
  // The reply is read as names alone, so the number is kept here until the result window opens.
  int lookedAt = 0;                       // whose families she has asked for

  Need holders{*this, YRBridge::SendStrongholdsQuery_1427};
  // The moment it reaches is reportEndTime, after which the cached state is out of date.
  Countdown untilBattle{*this, [](std::int64_t) {},
                        [this] {
                          AskQuietly(YRBridge::SendFamilyWarQuery_1428);
                          AskQuietly(YRBridge::SendStrongholdsQuery_1427);
                        }};

  static YRFamilyBattleCacheModel& War() { return YRCacheManager::GetFamilyBattleCacheModel(); }
  static bool IsHeld(int stronghold) { return War().GetjudianZhanlingList().contains(stronghold); }

  void RegisterCallback() override {
    // A button bears the number of its stronghold.
    OnClick("build_", [this](CZAVNode& button) {
      lookedAt = button.GetTag();
      AskTagged(tag, YRBridge::SendStrongholdFamiliesQuery_1422, button.GetTag());
    });
    OnClick("get_report_", [this](CZAVNode& button) { OnSignUpClicked(button.GetTag()); });
    OnClick("get_award_", [this](CZAVNode& button) { OnAwardClicked(button.GetTag()); });
    OnClick("battle_", [this](CZAVNode& button) { OnPlunderClicked(button.GetTag()); });
    OnClick("exchange_btn", [] { YRUtils::OpenFromMainScene(UIView::UILeagueWarExchange); });
    OnClick("battle_info_btn", [this] { YRUtils::OpenOver(*this, UIView::UIFamilyBattleResult); });
    OnClick("btn_info", [this] { YRUtils::OpenOver(*this, UIView::UIJudianTips); });

    OnReply(YRBridge::SendStrongholdAward_1426, [this](const YRBridge::StrongholdAward_1426& award) {
      // A count other than 0 keeps OnAwardClicked from asking for the award again.
      War().getAwardNum = award.taken;
      YRUtils::PlayAcquireAwardHandler(this, award.awards);
    });
    OnMessage(YRBridge::SendStrongholdFamiliesQuery_1422, &Self::OnSignedUpFamilies);
    OnMessage(YRBridge::SendFamilyWarQuery_1428, [this] {
      // Set anew with each war reply, and only inside the window. reportEndTime is in seconds,
      // while the countdown wants milliseconds.
      if (War().IsInWindow()) untilBattle.To(YRUtils::InMilliseconds(War().reportEndTime));
    });
    Follow(&Self::ShowHolders);
    Follow(&Self::ShowButtons);
  }

  void Show(std::string_view name, int stronghold, bool isOffered) {
    PartOf(*GetView(), fmt::format("{}{}", name, stronghold))->SetVisibleAndRespondTouchRecur(isOffered);
  }

  void ShowHolders() {
    // Until the holders are known, an empty list would make each stronghold look free.
    if (!holders.IsMet()) return;
    const auto& held = War().GetjudianZhanlingList();
    for (int stronghold = 1; stronghold <= strongholds; ++stronghold) {
      const auto holder = held.find(stronghold);
      const bool isHeld = holder != held.end();
      Show("spt_flag_", stronghold, isHeld);
      SetText(*GetView(), fmt::format("label_name_{}", stronghold),
              isHeld ? holder->second.LeagueName : XMLManager::GetString("family_war_free"));
    }
  }

  // Sign-up belongs to a war day before reportEndTime, plunder to the other days inside the
  // window. So the two never show together. Plunder also needs a stronghold that somebody holds
  // and a family that holds none: with zhanlingID 2 and getAwardNum 0, stronghold 2 offers the
  // award and none offers plunder.
  void ShowButtons() {
    const YRFamilyBattleCacheModel& war = War();
    const bool canDecide = war.CommandsWar() && war.isReport != 1;
    // Server time comes in milliseconds and is brought down to seconds to compare.
    const bool isBeforeEnd = YRUtils::GetCurrServerTime() / 1000 < war.reportEndTime;
    for (int stronghold = 1; stronghold <= strongholds; ++stronghold) {
      Show("get_award_", stronghold, war.zhanlingID == stronghold && war.getAwardNum == 0);
      Show("get_report_", stronghold, canDecide && war.IsWarDay() && isBeforeEnd);
      Show("battle_", stronghold,
           canDecide && IsHeld(stronghold) && war.zhanlingID == 0 && !war.IsWarDay() && war.IsInWindow());
    }
  }

  void OnSignUpClicked(int stronghold) {
    // The cache may have changed since the buttons were drawn, so the conditions are tested once
    // more. Lack of power is told before a wrong time.
    if (IsHindered({{!War().CommandsWar(), "str_low_power"},
                    {!War().IsWarDay() || !War().IsInWindow(), "family_report_tishi_3"},
                    {War().isReport == 1, "family_report_tishi_2"}}))
      return;
    YRUtils::OpenOver(*this, UIView::UIFamilyReport, Param::judianID(stronghold));
  }

  void OnAwardClicked(int stronghold) {
    if (!IsHindered({{War().zhanlingID != stronghold, "family_getAward_1"},
                     {War().getAwardNum != 0, "family_getAward_2"}}))
      Ask(YRBridge::SendStrongholdAward_1426);
  }

  // Gives the notice of the first obstacle, or "" when she may plunder. It shows nothing itself,
  // because it serves both the click and the stands condition of the open question.
  static std::string_view WhyNotPlunder(int stronghold) {
    return FirstOf({{!War().CommandsWar(), "str_low_power"},
                    {!IsHeld(stronghold), "family_lueduo_tishi3"},
                    {War().zhanlingID > 0, "family_lueduo_tishi5"},
                    {War().isReport == 1, "family_report_tishi_5"},
                    {War().IsWarDay() || !War().IsInWindow(), "family_lueduo_tishi4"}});
  }
  void OnPlunderClicked(int stronghold) {
    if (const auto whyNot = WhyNotPlunder(stronghold); !whyNot.empty()) return YRUtils::ShowNotice(whyNot);
    const StrongholdRow& row = ModelManager::GetJsonModel(YRDefine::JSON::judianTpl)[stronghold];
    YRUtils::OpenConfirmBuyLogic(*this, {.text = TextWith("family_lueduo_tishi", row.sname, row.nrobacc),
                                         .note = XMLManager::GetString("family_lueduo_tishi2"),
                                         .stands = [stronghold] { return WhyNotPlunder(stronghold).empty(); },
                                         .answer =
                                             [this, stronghold] {
                                               YRUtils::OpenOver(*this, UIView::UIFamilySet,
                                                                 Param::judianID(stronghold));
                                             }});
  }

  void OnSignedUpFamilies(ZAVByteArray& pack) {
    // Answers to the other windows' questions arrive here too and are left to them.
    if (pack.GetExt() != tag) return;
    const auto* const names = ReplyOf<std::string>(pack);
    if (!names) return;
    const Fields families{*names, ","};
    if (families.empty()) return YRUtils::ShowNotice("family_report_info3");
    // Must be filled before the window opens, because its list copies these names when it is
    // created.
    War().currentJudianReportList.assign(families.begin(), families.end());
    YRUtils::OpenOver(*this, UIView::UIFamilyReportResult, Param::judianID(lookedAt));
  }
};
REGISTER_LOGIC(YRFamilyJudianLogic);
