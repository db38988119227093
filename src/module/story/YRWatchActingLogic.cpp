/*
 * Plays the story on one screen, a step at a time. The watch button asks the server, the reply
 * lands in `OnStepPlayed`, and `PlayStep` then runs as a script through lines, battle, treasure
 * box, gains and level-up. Between these it waits for signals from the mask or for `isResumed`,
 * which the events of other windows set. `result` is set exactly while a step is played back, and
 * it holds back the meters and `CatchUp`. A won step ends in `UpdateChapterHandler`, which moves
 * `current` on; a lost battle ends in `EndLostBattle`, which leaves it where it is.
 */
#include <algorithm>
#include <array>
#include <deque>
#include <optional>

#include "common/YRMusicManager.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/manager/YRTaskDialogDataManager.h"
#include "data/manager/YRTaskStepDataManager.h"
#include "define/Sounds.h"
#include "engine/base/Script.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "module/guide/GuideAfterStory.h"
#include "module/mainscene/MainScene.h"
#include "module/story/ChapterToPlay.h"
#include "module/story/Events.h"
#include "module/story/PlotBrowser.h"
#include "module/story/SkipOption.h"
#include "module/story/StepDisplay.h"
#include "module/story/StepGains.h"
#include "module/story/StoryWindows.h"
#include "module/story/TaskComplete.h"
#include "module/story/TreasureBox.h"
#include "module/story/Views.h"
#include "module/story/WatchActing.h"
#include "module/windows/Events.h"
#include "protocol/requests/Story.h"
#include "util/Fight.h"
#include "util/Guide.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/things/Awards.h"

namespace {

constexpr int tooWeak = 3031;  // the error code
constexpr double moment = 0.1;

// `PlayStep` compares this place with `current`: if they are equal, the step has not been won.
ChapterProgress PlaceAfter(const YRBridge::StoryStep_1091& step) {
  return {step.nextChapterId, step.nextTaskId, step.nextStepId, step.isComplete, step.nextDifficulty};
}

/// Also when the battle could not be shown: then no result tells that it is over.
bool IsInBattle() {
  // The windows are asked as well as the flag, so the playback still waits while a win or lose
  // window is open after the flag has been cleared.
  constexpr std::array screens{"YRFightLogic", "YRFightWinLogic", "YRFightLoseLogic"};
  return YRUtils::GetFightState() || std::ranges::any_of(screens, LogicManager::FindLogic);
}

}  // namespace

/// Here the player plays the story, a step at a time. The server resolves each step; the screen then plays
/// what has happened: what was said, the battle, what it brought.
class YRWatchActingLogic final : public ZAVUILogicExtend,
                                 public WatchActing,
                                 public StoryAfterLevelUp,
                                 public StoryLines {
  BottomBarHere bar{*this};
  TouchLock touch{*this};
  Child<CZAVNode> watch{*this, "btn_watch"}, back{*this, "btn_back"}, contents{*this, "btn_return"};
  Child<CZAVSprite> watchPicture{*this, "spt_watch"}, watchWord{*this, "spt_watch_lbl"},
      battleBanner{*this, "spt_miss"};
  Child<CZAVSWFNode> lightRing{*this, "swf_light_ring"};

  /// The step that is played next.
  ChapterProgress current = YRUtils::Given(*this, YRDefine::Param::watch_acting_data);
  StepDisplay display{*this};
  // Members are built in the order in which they are declared, so `display` and `current` have to
  // stay above the browser, which is given both.
  PlotBrowser browser{*this, display, current};
  SkipOption skipping{*this};
  TreasureBox box{*this};
  GainLabels gains{*this};

  std::optional<YRBridge::StoryStep_1091> result;  // of the step that is being played back
  // Unset and empty differ: unset means that no lines are playing, and `GetDialogLength` then
  // gives -1; empty means that the last line is on show, and it gives 0.
  std::optional<std::deque<const TaskDialogRow*>> lines;
  // Kept as members so that they can be stopped: `opening` when the player taps early, `playback`
  // when the step is cut short.
  Script opening, playback;
  ScriptSignal lineIsDue, maskIsGone;
  bool isResumed = false;  // the window that the playback waits for has told that it is done
  bool isWatchEnabled = true, isBarDeaf = false, isLeaving = false, hasPassedAll = false,
       hasLightRing = false, mayHaveMissed = false;

 public:
  // What the windows of the story call.
  int GetCurrDifficulty() const override { return current.difficulty; }
  bool CheckHasPreStepHandler() const override { return browser.CheckHasPreStepHandler(); }
  bool CheckHasNextStepHandler() const override { return browser.CheckHasNextStepHandler(); }
  int GetDialogLength() const override { return lines ? static_cast<int>(lines->size()) : -1; }
  // Raised from three sides: by the mask once it has slid in, by a tap on it, and by the timer of
  // the line.
  void PlaySingleDialogHandler() override { lineIsDue.Raise(); }
  void HideMaskHandler() override { maskIsGone.Raise(); }

  // What others call.
  void ResetLogicStatusHandler() override { UpdateChapterHandler(true); }
  void PlayLvUpCompleteCallback() override { isResumed = true; }
  bool GetWatchBtnEnabled() const override { return isWatchEnabled; }
  // Called with false when a playback starts and with true when it ends. The light ring must have
  // been loaded by then, which `WatchActingHandler` sees to.
  void ToggleViewBtnsStatus(bool enabled) override {
    watchPicture->SetIsGrey(!enabled);
    watchWord->SetIsGrey(!enabled);
    watch->SetIsRespondTouch(enabled);
    lightRing->SetVisible(enabled);
    enabled ? lightRing->Play() : lightRing->End();
    back->SetVisible(enabled);
    contents->SetVisible(enabled);
    if (enabled) YRUtils::PostNewGuideJustWatchDoneEvent();
    // Only the change from disabled to enabled deafens the bar, so this has to be asked before
    // `isWatchEnabled` takes the new value.
    if (enabled && !isWatchEnabled) DeafenBar();
    isWatchEnabled = enabled;
    enabled ? touch.Unlock() : touch.Lock();
  }

 private:
  void RegisterCallback() override {
    OnClick("btn_return", &YRWatchActingLogic::JumpToChapterHandler);
    OnClick("btn_watch", &YRWatchActingLogic::WatchActingHandler);
    OnClick("btn_back", &YRWatchActingLogic::OnBackToMainLogicHandler);
    OnClick("btn_target", [this] { ShowChapterTaskCompleteHandler(true); });
    OnMessage(YRBridge::SendStoryStep_1091, &YRWatchActingLogic::OnStepPlayed);
    Follow(&YRWatchActingLogic::ShowMeters);
    Follow(&YRWatchActingLogic::CatchUp);
    AtLogin([this] { mayHaveMissed = true; });
    using namespace YRDefine::Event;
    // All these events set the same flag, whichever window they come from. That works because the
    // script waits for one window at a time and clears the flag before each wait.
    for (const std::string_view done : {playAcquireCardCompleteEvent, playAcquirePropCompleteEvent,
                                        BattleAniShowFinished, showChapterRoundCompleteEvent})
      OnEvent(done, [this] { isResumed = true; });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // Chapter 0 means that there is no place to play from, so the screen closes before it draws
    // anything.
    if (current.chapterId == 0) return ZAVLogicUtil::CloseLogic(this);
    display.RunTargetAnimationHandler();
    display.UpdateChapterBGHandler(current.chapterId);
    ShowStep();
    opening = Open();
  }

  /// This can wait until the screen is seen.
  Script Open() {
    co_await Delay(Frames(5));
    browser.InitPlotHandler();
    co_await Delay(Frames(5));
    LoadLightRing();
  }

  void LoadLightRing() {
    // Both `Open` and `WatchActingHandler` call this, whichever comes first; the exchange lets
    // only the first call load the file.
    if (!std::exchange(hasLightRing, true))
      lightRing->InitWithSWFRelativePath("MIRELOT_M_RES/image/watch_acting/light_ring.swf", true);
  }

  void ShowStep() {
    display.InitView(current);
    display.UpdateCompleteProgressHandler(current);
    ShowMeters();
  }

  /// What a step costs and brings is told when it is played back, not before.
  void ShowMeters() {
    display.UpdateRoleAttrInfoHandler();
    // While `result` is set, the playback updates strength and experience itself, next to the
    // label that tells the gain. Whoever ends a playback must therefore reset `result` before
    // calling this.
    if (result) return;
    display.UpdateRoleExp();
    display.UpdateRoleStrengthHandler();
    display.UpdateYingliangHandler();
  }

  /// "Tap to read on" lies over the bar: who taps quickly would land in the bag.
  void DeafenBar() {
    // The flag pairs the locks: however often this runs before the bar hears again, one lock is
    // added and `LetBarHear` takes one back.
    if (!std::exchange(isBarDeaf, true)) LockBar(1);
    After(0.5, &YRWatchActingLogic::LetBarHear);
  }
  void LetBarHear() {
    if (std::exchange(isBarDeaf, false)) LockBar(-1);
  }
  // Changes the bar's count by one instead of setting it, so that locks held by others stay. The
  // count is kept from falling below 0, should the bar have lost the lock meanwhile.
  static void LockBar(int locks) {
    if (auto* shared = LogicManager::FindLogic(YRDefine::Logic::common_bottom))
      shared->SetTouchLocksRecur(std::max(shared->GetTouchLocks() + locks, 0));
  }

  void OnDestroy() override {
    // The screen may go within the half second, and then the bar would keep the lock.
    LetBarHear();
    ZAVAppUtil::DispatchEventNow();
    if (hasPassedAll) ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::passAllChapters);
  }

  // Ways out.

  void OnBackToMainLogicHandler() {
    // A reply can still arrive after this; `OnStepPlayed` sees the flag and starts no playback on
    // a screen that is closing.
    isLeaving = true;
    ZAVLogicUtil::CloseLogic(this);
  }

  void JumpToChapterHandler() {
    OnBackToMainLogicHandler();
    YRUtils::Open(YRDefine::UIView::chapter_contents);
  }

  // One step.

  void WatchActingHandler() {
    if (isLeaving) return;
    const TaskStepRow* step = YRTaskStepDataManager::GetTaskStepDataById(current.chapterId, current.stepId);
    // The server knows the cost of a step that the tables lack.
    if (step && YRCacheManager::GetStrengthAndEnergyCacheModel().GetCurStrength() < step->strength)
      return YRUtils::ShowStengthPoorHandler(this);
    // The tap may come within the first frames. The opening must not refill the plot list while
    // lines play, but the ring it would have loaded is needed, so that is loaded here.
    opening.Stop();
    LoadLightRing();
    Ask(YRBridge::SendStoryStep_1091, current.chapterId);
  }

  // Takes the raw pack because the error code has to be read before the reply. The first reply
  // starts the playback; a further one during it only corrects the next place, and the battle and
  // award being shown stay those of the first.
  void OnStepPlayed(ZAVByteArray& pack) {
    if (pack.GetErrCode() == tooWeak) return YRUtils::ShowStengthPoorHandler(this);
    const auto* reply = ReplyOf<YRBridge::StoryStep_1091>(pack);
    if (!reply || isLeaving) return;
    if (!result) {
      // Has to be set before `PlayStep` is called, since the script reads it throughout.
      result = *reply;
      playback = PlayStep();
      return;
    }
    // Said again while it is played back.
    result->nextChapterId = reply->nextChapterId;
    result->nextTaskId = reply->nextTaskId;
    result->nextStepId = reply->nextStepId;
    result->nextDifficulty = reply->nextDifficulty;
    result->isComplete = reply->isComplete;
  }

  // The order matters: a battle decides whether there is anything to gain, so the gains come after
  // it. Each part is awaited, so no two overlap.
  Script PlayStep() {
    ToggleViewBtnsStatus(false);
    co_await PlayLines();
    if (result->battleId != 0) {
      co_await PlayBattle();
      constexpr int leadsOnItself = 1;
      // In this kind of guide the next step follows straight after the battle, with neither the
      // gains nor the lost ending shown.
      if (YRNewUserGuideManager::GetCurGuideType() == leadsOnItself) co_return UpdateChapterHandler(true);
      if (PlaceAfter(*result) == current) co_return co_await EndLostBattle();
      co_await Delay(moment);
    }
    // The number comes from the server. Outside this range it is no `TreasureBox::Content`, and no
    // box is shown.
    if (result->randomAward >= TreasureBox::Exp && result->randomAward <= TreasureBox::Nothing)
      co_await box.Play(static_cast<TreasureBox::Content>(result->randomAward));
    for (const std::string& gain : GetGainsToShow(result->award)) co_await ShowGain(gain);
    if (result->isLvUp == 1) co_await ShowLevelUp();
    co_await EndStep();
  }

  /// Everything about the step has been shown.
  Script EndStep() {
    if (YRCacheManager::GetStageTaskCacheModel().GetAllChapterIsOver()) {
      ToggleViewBtnsStatus(true);
      hasPassedAll = true;
      // `current` does not move on here, as there is no next step. `OnDestroy` tells the others
      // once the screen goes.
      co_return OnBackToMainLogicHandler();
    }
    // If task 3 was played and the reply names task 4, task 3 is complete. Its window reads
    // `current`, so it has to be shown before `UpdateChapterHandler` replaces that.
    const bool isNewTask = result->nextChapterId != current.chapterId || result->nextTaskId != current.taskId;
    if (isNewTask && !YRNewUserGuideManager::GetIsInUserGuideState()) {
      ShowChapterTaskCompleteHandler(false);
      co_await DoneIn("YRChapterTaskCompleteLogic");
      co_await Delay(moment);
    }
    UpdateChapterHandler(false);
  }

  /// Makes the next step the current one.
  void UpdateChapterHandler(bool isSkip) {
    // Without a result there is no next place, so a call from outside between two steps changes
    // nothing.
    if (!result) return;
    // For a call from outside this ends the script, which would otherwise go on reading `result`
    // after the reset below.
    playback.Stop();
    // Copied out first, because the reset destroys its source; the reset in turn must come before
    // `MoveTo`, whose `ShowMeters` shows strength and experience only without a result.
    const ChapterProgress next = PlaceAfter(*result);
    result.reset();
    lines.reset();
    MoveTo(next);
    ToggleViewBtnsStatus(true);
    // The guide step that waits for the end of a story step; 0 means none. The exchange takes it,
    // so it starts once. After a skip it is left waiting.
    int& waiting = The<GuideAfterStory>().step;
    if (isSkip || waiting == 0) return;
    YRNewUserGuideManager::SetCurStep(std::exchange(waiting, 0));
    YRNewUserGuideManager::StartGuide();
  }

  void MoveTo(const ChapterProgress& next) {
    // `current` changes before anything is drawn, since `ShowStep` reads it; the old place is kept
    // to see whether background and target have to change.
    const ChapterProgress played = std::exchange(current, next);
    browser.RestAt({played.taskId, played.stepId});
    if (played.chapterId != current.chapterId) display.UpdateChapterBGHandler(current.chapterId);
    if (played.taskId != current.taskId) display.RunTargetAnimationHandler();
    ShowStep();
  }

  /// A step whose answer got lost has been played all the same.
  void CatchUp() {
    const auto& story = YRCacheManager::GetStageTaskCacheModel();
    const ChapterProgress* place = story.GetChapterDataById(current.chapterId);
    // Acts only after a login. During a playback the flag stays set, so a later call can still
    // catch up.
    if (!mayHaveMissed || result || !place) return;
    mayHaveMissed = false;
    // A chapter that is passed has no step left to play, so the place is taken from the furthest
    // chapter.
    if (story.CheckChapterIsAllPass(current.chapterId)) place = story.GetMaxChapterInfo();
    if (!place || *place == current) return;
    MoveTo(*place);
    browser.InitPlotHandler();
  }

  // What was said.

  Script PlayLines() {
    const auto& said = YRTaskDialogDataManager::GetAllDialogByStepId(current.chapterId, current.stepId);
    lines.emplace(said.begin(), said.end());
    auto* plot = FindLogic<PlotList>();
    if (plot) plot->Clear();
    // Waits only if the mask has really opened, for nothing else would raise the signal here: no
    // line has a timer yet.
    if (!skipping.IsOn() && YRUtils::OpenOver(*this, YRDefine::UIView::UIWatchActingMask))
      co_await lineIsDue;  // it has slid in
    while (plot && !lines->empty()) {
      const TaskDialogRow& line = *lines->front();
      lines->pop_front();
      plot->AddMessage(line);
      After(GetTimeOf(line), &YRWatchActingLogic::PlaySingleDialogHandler);  // unless a tap comes before
      co_await lineIsDue;
    }
    // A tap may have ended the last line early. Its timer would then raise `lineIsDue` later, when
    // nobody waits for it.
    StopTimer(&YRWatchActingLogic::PlaySingleDialogHandler);
    lines.reset();
    auto* mask = FindLogic<StoryMask>();
    if (!mask) co_return;
    mask->HideMask();
    // The mask tells this when it has slid out; closing it earlier would cut its movement off.
    co_await maskIsGone;
    ZAVLogicUtil::CloseIfOpen(YRDefine::Logic::YRWatchActingMaskLogic);
  }

  Seconds GetTimeOf(const TaskDialogRow& line) const {
    // `line.time` is in milliseconds: 2500 gives 2.5 seconds. A line with no time gets half a
    // second, and one that is skipped, or played with the duration switched off, a tenth.
    if (skipping.IsOn() || !YRUtils::GetIsOpenPlayPlotDuration()) return moment;
    return line.time > 0 ? line.time / 1000.0 : 0.5;
  }

  // The battle.

  Script PlayBattle() {
    co_await ShowBattleBanner();
    // The flag is cleared and the fight state set before the fight starts. Otherwise the wait
    // could end at once, on an old event or because no fight window is there yet.
    isResumed = false;
    YRUtils::SetFightState(true);
    YRUtils::PlayFight(result->battleId, this);
    co_await Until([this] { return isResumed || !IsInBattle(); });
  }

  Script ShowBattleBanner() {
    const TaskStepRow* step = YRTaskStepDataManager::GetTaskStepDataById(current.chapterId, current.stepId);
    const std::string_view judge = step ? std::string_view(step->judge) : "";
    // The end of `judge` picks the banner: "_2" is a boss, with a sound, "_1" an enemy. With any
    // other ending, or no row, the picture stays as it is.
    if (judge.ends_with("_2")) {
      battleBanner->SetSpriteNameUsingBatch("miss_boss.png");
      YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_007_Boss);
    } else if (judge.ends_with("_1")) {
      battleBanner->SetSpriteNameUsingBatch("miss_enemy.png");
    }
    battleBanner->SetScale(3);
    battleBanner->SetVisible(true);
    battleBanner->RunAction(Sequence(BounceOut(ScaleTo(0.3, 1)), Blink(0.3, 2)));
    // Shrinking and blinking take 0.3 seconds each, so the banner stands still for about one
    // second more.
    co_await Delay(1.6);
    battleBanner->SetVisible(false);
  }

  /// The strength is spent, and the step is still to be won.
  Script EndLostBattle() {
    display.ShowStrengthText(false);
    // Reads `result`, so it has to come before the reset. `current` is not touched, and the next
    // tap plays the same step again.
    ShowSpentStrength();
    co_await Delay(GainLabels::time);
    display.ShowStrengthText(true);
    result.reset();
    ShowMeters();
    ToggleViewBtnsStatus(true);
    browser.InitPlotHandler();
  }

  // What it brought.

  void ShowSpentStrength() {
    display.UpdateRoleStrengthHandler(true);
    gains.Show(GainLabels::Strength, fmt::format("-{}", result->strengthVal));
  }

  // The first letter tells the kind of gain. Cards and items open a window and wait for it; the
  // others float a label for `GainLabels::time`. An unknown letter takes no time at all.
  Script ShowGain(std::string gain) {
    switch (gain[0]) {
      case 'M':
        display.UpdateCompleteProgressHandler(current, true);
        gains.Show(GainLabels::Task, fmt::format("+{}%", StepDisplay::GetPartOfTask(current)));
        break;
      case 'N':
        ShowSpentStrength();
        break;
      case 'A':
        gains.ShowAmount(GainLabels::Silver, gain);
        break;
      case 'B':
        display.UpdateRoleExp();
        gains.ShowAmount(GainLabels::Exp, gain);
        break;
      case 'C':
      case 'D':
        YRUtils::PlayAcquireCardHandler(gain, this);
        co_return co_await DoneIn("YRAcquireCardLogic");
      default:
        co_return;  // paid all the same
    }
    co_await Delay(GainLabels::time);
  }

  Script ShowLevelUp() {
    if (auto* scene = FindLogic<MainScene>()) scene->LevelUp();
    co_await DoneIn("YRLevelUpLogic");
    co_await Delay(moment);
  }

  // Shows the task of `current`. `isLook` is true when the player asks for it herself and false
  // when the task has just been completed.
  void ShowChapterTaskCompleteHandler(bool isLook) {
    YRUtils::OpenOver(*this, YRDefine::UIView::chapter_task_complete,
                      YRDefine::Param::chapter_task_complete_data(
                          {current.chapterId, current.taskId, current.stepId, isLook}));
  }

  /// Until the window that has just been opened tells that it is done, or is gone without a word.
  Until DoneIn(std::string_view window) {
    // Call this after opening the window: if none is there, the wait ends at once instead of
    // hanging. The condition keeps only a view of the name, so pass a literal or something that
    // outlives the wait.
    isResumed = false;
    return Until([this, window] { return isResumed || !LogicManager::FindLogic(window); });
  }
};
REGISTER_LOGIC(YRWatchActingLogic);
