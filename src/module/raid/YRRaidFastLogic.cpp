#include "common/ServerTime.h"
#include "module/raid/RaidSweep.h"
#include "util/Screen.h"
#include "util/server/Requests.h"

namespace {

RaidSweepList* Gates() { return FindLogic<RaidSweepList>(); }
void GoOnSweeping() {
  if (Gates()) Gates()->GoOn();
}
/// No gate is asked for while the server finishes the sweep. When it refuses, the sweep goes on.
void PauseSweep() {
  if (Gates()) Gates()->Pause();
  The<ReplyWait>().OnRefused(YRBridge::SendFinishFastRaid_1196.id, GoOnSweeping);
}
constexpr YRBridge::RequestAnd<std::remove_cv_t<decltype(YRBridge::SendFinishFastRaid_1196)>, PauseSweep>
    finishSweep;

}  // namespace

/// The sweep fights the gates that the player has cleared before, one after the other. She watches, stops it
/// or pays to have it finished at once.
class YRRaidFastLogic final : public ZAVUILogicExtend, public RaidSweepWindow {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> timeLeft{*this, "lbl_cd"};
  Child<CZAVBtn> stop{*this, "btn_stop"}, finish{*this, "btn_cancel"};
  bool isFinished = false;  // all gates are fought, though they are still being shown

 public:
  void SetCD(std::string_view text) override { timeLeft->SetString(text); }
  void EnableBtns(bool on) override {
    stop->Enable(on);
    finish->Enable(on);
  }

 private:
  void RegisterCallback() override {
    OnClick("btn_stop", &YRRaidFastLogic::OnStopClick);
    OnClick("btn_close_2", &YRRaidFastLogic::OnStopClick);
    OnClick("btn_cancel", &YRRaidFastLogic::OnCancelClick);
    OnReply(YRBridge::SendStartFastRaid_1194, [] {}, [this] { ZAVLogicUtil::CloseLogic(this); });
    OnReply(YRBridge::SendFinishFastRaid_1196, &YRRaidFastLogic::OnFinished);
    OnEvent("net_connection_time_out", [] { GoOnSweeping(); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    SetCD(YRUtils::GetCDTimeStr(0));
    Ask(YRBridge::SendStartFastRaid_1194);
  }

  void OnStopClick() {
    const auto isOn = [this] { return !isFinished && timeLeft->GetString() != YRUtils::GetCDTimeStr(0); };
    if (!isOn()) return ZAVLogicUtil::CloseLogic(this);
    YRUtils::OpenConfirmBuyLogic(*this, {.text = XMLManager::GetString("raid_close_fast"),
                                         .stands = isOn,
                                         .answer = [this] { ZAVLogicUtil::CloseLogic(this); }});
  }

  static int PriceToFinish() {
    constexpr int secondsOfGate = 30;
    const int left = Gates() ? Gates()->GetSecondsLeft() : 0;
    return (left + secondsOfGate / 2) / secondsOfGate + 1;
  }
  void OnCancelClick() {
    // Meanwhile it stands still, so that she pays for what she was asked about.
    if (Gates()) Gates()->Pause();
    YRUtils::OpenConfirmBuyLogic(*this, {.text = [] { return TextWith("raid_no_cd_fast", PriceToFinish()); },
                                         .answer =
                                             [this](bool ok) {
                                               GoOnSweeping();
                                               if (ok) Ask(finishSweep);
                                             }});
  }

  void OnFinished(const YRBridge::FinishFastRaid_1196& finished) {
    isFinished = true;
    EnableBtns(false);
    if (Gates()) Gates()->StartShowNextNoCD(finished.gates);
  }
};
REGISTER_LOGIC(YRRaidFastLogic);
