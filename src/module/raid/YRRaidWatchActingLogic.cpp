/*
 * Plays the dialogue of one raid gate line by line into a separate story list, then unlocks the
 * buttons so that the player can send the battle request or leave. The gate and its chapter come
 * in as screen parameters, and the methods test both for null. The reply to the request starts the
 * fight, and the event for the end of the battle animation leads on through Return. FollowGate
 * takes the same way out when the cached raid model already counts the gate as won.
 */
#include "data/cache/YRRaidCacheModel.h"
#include "data/config/Exchanges.h"
#include "engine/base/Script.h"
#include "module/raid/Doors.h"
#include "module/raid/RaidGate.h"
#include "module/raid/RaidPurse.h"
#include "module/raid/Views.h"
#include "protocol/requests/Raid.h"
#include "util/Fight.h"
#include "util/Guide.h"
#include "util/Screen.h"
#include "util/server/Requests.h"
#include "util/ui/rows/StoryRows.h"

namespace {

StoryLine Shown(const RaidLineRow& line) {
  constexpr int told = 2, atTheRight = 2;
  return {.text = line.content,
          .isTold = line.type == told,
          .side = line.pos == atTheRight ? SpeakerSide::Right : SpeakerSide::Left,
          .speakerIcon = line.iconId,
          .face = line.face};
}

// With plot durations switched off, a line waits 0.1 s even if it has a time of its own. Otherwise
// the time is in milliseconds: "1500" gives 1.5 s, since the cast to double keeps the fraction,
// and an empty one gives 0.5 s.
Seconds TimeAfter(const RaidLineRow& line) {
  constexpr Seconds usual = 0.5s, moment = 0.1s;
  if (!YRUtils::GetIsOpenPlayPlotDuration()) return moment;
  return line.time.empty() ? usual : Seconds(static_cast<double>(YRUtils::ToNumber(line.time)) / 1000);
}

}  // namespace

/// Before a gate of the raid: what is said there, what a victory brings, and the fight once all is said.
class YRRaidWatchActingLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVBtn> fight{*this, "btn_fight"}, cancel{*this, "btn_cancle"};
  const RaidGateRow* const gateData = YRUtils::Given(*this, Param::raid_watch);
  const RaidChapterRow* const raidData = YRUtils::Given(*this, Param::raid_raid);
  Script playback;

  void RegisterCallback() override {
    OnClick("btn_fight", &YRRaidWatchActingLogic::OnFightClick);
    OnClick("btn_cancle", &YRRaidWatchActingLogic::Return);
    OnClick("btn_return", &YRRaidWatchActingLogic::Return);
    OnEvent(YRDefine::Event::BattleAniShowFinished, &YRRaidWatchActingLogic::Return);
    Follow([this] { ShowRaidPurse(*this); });
    Follow(&YRRaidWatchActingLogic::FollowGate);
    OnMessage(YRBridge::SendRaidBattle_1192,
              [this](const YRBridge::RaidBattle_1192& battle) { YRUtils::PlayFight(battle.battleID, this); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // This comes before the null checks, so the two buttons are locked even without gate data.
    // PlayLines unlocks them after the last line; "btn_return" is not among them.
    EnableButtons(false);
    if (raidData) Write("lbl_raid_name", raidData->name);
    if (!gateData) return;
    Write("lbl_gate_name", gateData->name);
    Write("lbl_exp", std::to_string(gateData->exp));
    Write("lbl_yl", std::to_string(gateData->vc));
    Write("lbl_desc", gateData->desc);
    Write("lbl_drop", ModelManager::GetJsonModel(YRDefine::JSON::drop).GetDropItemById(gateData->drop).sname);
  }
  void Write(std::string_view label, std::string_view text) { SetText(*GetView(), label, text); }
  void EnableButtons(bool on) {
    fight->Enable(on);
    cancel->Enable(on);
  }

  void OnFirstPageShown() override { playback = PlayLines(); }

  Script PlayLines() {
    const auto& lines = ModelManager::GetJsonModel(YRDefine::JSON::copy_dialog)
                            .GetAllDialogByGateId(gateData ? gateData->id : 0);
    for (const RaidLineRow* line : lines) {
      // The list is looked up anew for each line, because the coroutine is suspended in between.
      // Without a list the line is dropped, but its delay still runs.
      if (auto* list = FindLogic<RowList<StoryLine>>(YRDefine::Logic::raid_watch_list))
        list->Append({Shown(*line)});
      co_await Delay(TimeAfter(*line));
    }
    EnableButtons(true);
    YRUtils::PostNewGuideJustWatchDoneEvent();
  }

  void OnFightClick() {
    // Only the chapter goes out, narrowed to 16 bits, so its id must not exceed 32767.
    if (raidData) Ask(YRBridge::SendRaidBattle_1192, static_cast<std::int16_t>(raidData->cid));
  }

  /// The answer to a fight may have got lost: then the next login tells that it was won. After a battle that
  /// she has seen, its end leads on.
  void FollowGate() {
    if (!gateData || !raidData || YRUtils::GetFightState()) return;
    const int state = YRCacheManager::GetRaidModel().GetGateState(raidData->cid, gateData->id);
    if (state == YRDefine::raidState::success) After(0.1s, &YRRaidWatchActingLogic::LeaveWonGate);
  }
  void LeaveWonGate() {
    if (GetView()->IsBehindScreen()) return;  // its result is still on show
    YRUtils::ShowNotice("raid_figthed");
    Return();
  }

  /// To the gate that comes next, or to the chapters when this one is cleared.
  void Return() {
    // Without chapter data the first test fails, and the way leads to the chapters too.
    if (raidData &&
        YRCacheManager::GetRaidModel().GetRaidState(raidData->cid) != YRDefine::raidState::success)
      YRUtils::LeaveFor(*this, UIView::raid_enemy, Param::raid_raid(raidData));
    else
      YRUtils::LeaveFor(*this, UIView::raid_chapter);
  }
};
REGISTER_LOGIC(YRRaidWatchActingLogic);
