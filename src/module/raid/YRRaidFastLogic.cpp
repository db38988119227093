#include "common/ServerTime.h"
#include "module/raid/RaidSweep.h"
#include "util/Screen.h"

/// The sweep fights the gates that the player has cleared before, one after the other. She watches, stops it
/// or pays to have it finished at once.
class YRRaidFastLogic final : public ZAVUILogicExtend, public RaidSweepWindow {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> timeLeft{*this, "lbl_cd"};
  Child<CZAVBtn> stop{*this, "btn_stop"}, finish{*this, "btn_cancel"};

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
    OnMessage(1196, &YRRaidFastLogic::OnReceiveServerMsg_1196);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    SetCD(YRUtils::GetCDTimeStr(0));
    Ask(YRBridge::SendStartFastRaid_1194);
  }

  static RaidSweepList* Gates() { return FindLogic<RaidSweepList>(); }

  void OnStopClick() {
    if (timeLeft->GetString() == YRUtils::GetCDTimeStr(0)) return ZAVLogicUtil::CloseLogic(this);
    YRUtils::OpenConfirmBuyLogic(*this, {.text = XMLManager::GetString("raid_close_fast"),
                                         .answer = [this] { ZAVLogicUtil::CloseLogic(this); }});
  }

  void OnCancelClick() {
    constexpr int secondsOfGate = 30;
    const int left = Gates() ? Gates()->GetCD() : 0;
    const int cost = (left + secondsOfGate / 2) / secondsOfGate + 1;
    YRUtils::OpenConfirmBuyLogic(*this,
                                 {.text = TextWith("raid_no_cd_fast", cost), .answer = [this] { Finish(); }});
  }

  void Finish() {
    if (Gates()) Gates()->Pause();
    Ask(YRBridge::SendFinishFastRaid_1196);
  }
  void OnReceiveServerMsg_1196(ZAVByteArray& pack) {
    const auto* finished = ReplyOf<YRBridge::FinishFastRaid_1196>(pack);
    finish->Enable(!finished);
    if (!Gates()) return;
    finished ? Gates()->StartShowNextNoCD(finished->gates) : Gates()->GoOn();
  }
};
REGISTER_LOGIC(YRRaidFastLogic);
