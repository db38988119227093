#include <algorithm>
#include <deque>
#include <optional>
#include <set>

#include "common/Markup.h"
#include "common/ServerTime.h"
#include "data/cache/YRRaidCacheModel.h"
#include "module/raid/RaidSweep.h"
#include "module/raid/SweepTexts.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"

/// The swept gates, and the pace at which the next ones are asked for: the server says when. One that gets no
/// answer is asked for again. After a new login the server tells which are left.
class YRRaidFastListLogic final : public RowList<RaidSweepList::Gate>, public RaidSweepList {
  static constexpr int secondsOfGate = 30;

  std::int64_t time = 0;  // in server seconds, of the next gate
  std::deque<int> gates;
  int cd = secondsOfGate;
  std::int64_t end = 0;  // of the countdown, in server seconds
  std::set<int> answered;
  std::optional<int> asked;
  bool hasReadOfRefusal = false;
  std::deque<Gate> finished;
  enum class Pace : std::uint8_t { ByServer, Paused, Finishing } pace = Pace::ByServer;

 public:
  /// It stands still while a gate is awaited, and no gate passes without being asked for.
  int GetSecondsLeft() const override {
    const std::int64_t behindNext = secondsOfGate * (std::ssize(gates) - 1);
    return asked ? cd : static_cast<int>(std::max<std::int64_t>({end - ServerSeconds(), behindNext, 0}));
  }
  void Pause() override {
    pace = Pace::Paused;
    StopAsking();
  }
  void GoOn() override {
    if (pace != Pace::Paused) return;
    pace = Pace::ByServer;
    asked ? Every(15s, &YRRaidFastListLogic::EndWaitting) : Every(1s, &YRRaidFastListLogic::ShowNext);
  }
  void StartShowNextNoCD(std::vector<Gate> all) override {
    pace = Pace::Finishing;
    StopAsking();
    asked.reset();
    gates.clear();
    cd = static_cast<int>(all.size());
    finished = {std::make_move_iterator(all.begin()), std::make_move_iterator(all.end())};
    Every(1s, &YRRaidFastListLogic::ShowNextNoCD);
  }

 private:
  void RegisterCallback() override {
    OnMessage(YRBridge::SendStartFastRaid_1194, &YRRaidFastListLogic::OnStarted);
    OnReply(YRBridge::SendExecuteSingleFastRaid_1195, &YRRaidFastListLogic::OnGateSwept,
            &YRRaidFastListLogic::OnGateRefused);
    AtLogin([this] {
      if (asked || !gates.empty()) Ask(YRBridge::SendStartFastRaid_1194);
    });
  }

  // Rows.

  std::vector<Gate> Rows() override { return {}; }
  RowKey KeyOf(const Gate& gate) const override { return gate.id; }
  void FillCell(CZAVDataGrid& cell, const Gate& gate) override {
    static constexpr Colour paleGold{255, 247, 153};
    const auto write = [&cell](std::string_view label, std::string_view text, float fontSize) {
      PartOf<CZAVFormatLabel>(cell, label)
          ->SetText(YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(text, 500, 28, fontSize, paleGold));
    };
    write("fb_gate", ConvertMon2Format(gate.id), 27);
    write("fb_award", ConvertAwards2Format(gate.award), 26);
  }

  // The countdown.

  static std::int64_t ServerSeconds() { return YRUtils::GetCurrServerTime() / 1000; }
  static RaidSweepWindow* Window() { return FindLogic<RaidSweepWindow>(); }
  void SetCD(int seconds) {
    cd = std::max(seconds, 0);
    if (Window()) Window()->SetCD(YRUtils::GetCDTimeStr(std::int64_t{cd} * 1000));
  }
  void CountGatesLeft() {
    SetCD(secondsOfGate * static_cast<int>(gates.size()));
    end = ServerSeconds() + cd;
  }

  // Gate by gate.

  void OnStarted(const YRBridge::StartFastRaid_1194& plan) {
    if (asked) gates.push_front(*asked);
    asked.reset();
    std::vector<Gate> sweptInSilence;  // what they have brought nobody has told her
    for (const int gate : gates)
      if (std::ranges::count(plan.gates, gate) == 0) sweptInSilence.push_back({gate, ""});
    Append(std::move(sweptInSilence));
    time = plan.time;
    gates = {plan.gates.begin(), plan.gates.end()};
    CountGatesLeft();
    StopAsking();
    if (pace == Pace::ByServer) Every(1s, &YRRaidFastListLogic::ShowNext);
  }

  void ShowNext() {
    if (cd == 0 && Window()) Window()->EnableBtns(false);
    SetCD(cd - 1);
    if (time * 1000 > YRUtils::GetCurrServerTime()) return;
    StopTimer(&YRRaidFastListLogic::ShowNext);
    if (gates.empty()) return;
    asked = gates.front();
    gates.pop_front();
    Every(15s, &YRRaidFastListLogic::EndWaitting);
    AskForGate();
  }

  void EndWaitting() { AskForGate(); }
  void AskForGate() {
    Ask(YRBridge::SendExecuteSingleFastRaid_1195,
        static_cast<std::int16_t>(YRRaidCacheModel::GetGateRaidID(*asked)), *asked);
  }
  void StopAsking() {
    StopTimer(&YRRaidFastListLogic::ShowNext);
    StopTimer(&YRRaidFastListLogic::EndWaitting);
  }

  void OnGateSwept(const YRBridge::ExecuteSingleFastRaid_1195& swept) {
    if (pace == Pace::Finishing || swept.curGateID == 0) return;
    if (!answered.insert(swept.curGateID).second) return;  // asked for twice
    asked.reset();
    std::erase(gates, swept.curGateID);  // a plan that came meanwhile still names it
    hasReadOfRefusal = false;
    time = swept.time;
    CountGatesLeft();
    Append({{swept.curGateID, swept.curAward}});
    StopAsking();
    if (pace == Pace::ByServer) Every(1s, &YRRaidFastListLogic::ShowNext);
  }

  /// She reads of it once, however often the gate is asked for. Without strength the sweep is over.
  bool OnGateRefused(int code) {
    constexpr int tooWeak = 3031;
    if (code != tooWeak) return std::exchange(hasReadOfRefusal, true);
    asked.reset();
    gates.clear();
    StopAsking();
    SetCD(0);
    if (Window()) Window()->EnableBtns(false);
    YRUtils::ShowStengthPoorHandler(this);
    return true;
  }

  // All at once.

  void ShowNextNoCD() {
    SetCD(cd - 1);
    if (finished.empty()) return StopTimer(&YRRaidFastListLogic::ShowNextNoCD);
    Append({std::move(finished.front())});
    finished.pop_front();
  }
};
REGISTER_LOGIC(YRRaidFastListLogic);
