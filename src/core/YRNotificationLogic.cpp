#include "core/YRNotificationLogic.h"

#include <array>
#include <optional>
#include <vector>

#include "engine/actions/Actions.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "engine/base/Scheduler.h"
#include "engine/nodes/ButtonChanges.h"
#include "engine/nodes/CZAVAutoAttachNode.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVNotificationNode.h"
#include "engine/nodes/CZAVPngAnimationNode.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/Areas.h"
#include "framework/FreePlace.h"
#include "framework/LogicManager.h"
#include "framework/PartTimer.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/proxy/ZAVProxyUtil.h"
#include "platform/texts/XMLManager.h"

/// The overlay above every scene. Its times run as actions of its nodes or on the global scheduler, which a
/// restart of the game does not stop as it stops the timers of screens: a spinner can never stay for ever.
class YRNotificationLogic final : public ZAVUILogicExtend, public NotificationOverlay {
  Child<CZAVNotificationNode> notificationNode{*this, "node_notification"};
  std::weak_ptr<CZAVNode> otherNews;
  Child<CZAVNode> node_progress{*this, "node_progress"};
  Child<CZAVNode> node_progress_1{*this, "node_progress_1"}, node_progress_2{*this, "node_progress_2"};
  Child<CZAVProgressBar> progress_1{*this, "wait_progress_1"}, progress_2{*this, "wait_progress_2"};
  Child<CZAVNode> node_tip{*this, "node_tip"};
  Child<CZAVLabel> lbl_tip{*this, "lbl_tip"};
  Child<CZAVAutoAttachNode> task_node{*this, "node_task"};
  Child<CZAVSprite> task_spt{*this, "spt_task"};
  Child<CZAVNode> node_idfa{*this, "node_idfa"};
  Point placeInPalace;
  PartTimer taskTimer{*this};
  bool bShowLoadingAnimation = false;
  bool isSpinning = false;     // to be seen, until the moment after its end
  Scheduler::Id patience = 0;  // with the spinner

  void RegisterCallback() override {
    RegisterMessageFunc("spt_task", MFT_ClickUp, &YRNotificationLogic::OnTaskTouchUp);
    RegisterMessageFunc("touch_node", MFT_ClickDown, &YRNotificationLogic::ShowRipple);
    OnEvent("event_key_back_click", &YRNotificationLogic::OnBackKey);
    OnEvent("msg_btn_click", &YRNotificationLogic::SettleTaskSoon);
    for (const char* change : {"msg_dlg_deactive", "msg_dlg_enactive"})
      OnEvent(change, [this] {
        task_node->StepAside();
        SettleTaskSoon();
      });
    auto& buttons = The<ButtonChanges>();
    buttons.tell = [this] { SettleTaskSoon(); };
    AtClose([&] { buttons.tell = nullptr; });
    OnClick("spt_idfa", &YRNotificationLogic::OpenStorePage);
    OnClick("spt_idfa_close", [this] { node_idfa->SetVisibleAndRespondTouchRecur(false); });

    auto& wait = The<ReplyWait>();
    wait.showSpinner = [this] { ShowLoadingAnimation(30); };
    wait.hideSpinner = [this] { HideLoadingAnimation(); };
    AtClose([&, this] {
      StopPatience();
      wait.showSpinner = wait.hideSpinner = nullptr;
    });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    placeInPalace = task_node->GetPosition();
    task_node->findPlace = [this](std::optional<Point> home) { return FindTaskPlace(home); };
  }

  // The toast.

  void ShowNotification(std::string_view text, double seconds) override { ShowToast(text, seconds); }
  void ShowNotificationFormat(const RichText& text, double seconds) override { ShowToast(text, seconds); }

  template <class Text>
  void ShowToast(const Text& text, double seconds) {
    notificationNode->StopAllActions();
    notificationNode->SetNotification(text);
    PlaceToast();
    notificationNode->SetVisible(true);
    // The screen that says it often closes, or opens another, in the same moment.
    notificationNode->RunAction(
        Sequence(Delay(0), [this] { PlaceToast(); }, Delay(seconds), [this] { HideNotification(); }));
  }
  /// Above what the player is reading, where it covers least.
  void PlaceToast() {
    const Size stage = GetView()->GetContentSize(), size = notificationNode->GetContentSize();
    const float middle = stage.width / 2;
    notificationNode->SetPosition(middle, stage.height / 2);
    const Point highest{middle - size.width / 2, stage.height - size.height};
    std::vector<Rect> news;
    if (const NodePtr other = GetOtherNews()) news.push_back(AreaOnStage(*other));
    if (node_tip->GetIsVisible()) news.push_back(AreaOfTip());
    const FreePlace place = FindFreePlace(*notificationNode, KeepOff::Everything, highest,
                                          std::array{highest.x}, stage.height / 2, news);
    notificationNode->SetPosition(place.position);
  }
  void HideNotification() override {
    constexpr double fading = 0.5;
    notificationNode->RunFadeOutAction(fading);
    notificationNode->RunAction(Sequence(Delay(fading), TellFaded));
  }
  static void TellFaded() { ZAVAppUtil::CreateAndSendUserDefinedEvent(notificationFaded); }
  bool IsToastShown() { return notificationNode->GetIsVisible() && notificationNode->GetOpacity() > 0; }
  bool IsNotificationShown() override { return IsToastShown() || node_tip->GetIsVisible(); }
  void SetOtherNews(const NodePtr& news) override { otherNews = news; }
  NodePtr GetOtherNews() const {
    const NodePtr news = otherNews.lock();
    return news && news->GetIsVisible() ? news : nullptr;
  }

  // The spinner.

  void ShowLoadingAnimation(double seconds) override {
    if (std::exchange(bShowLoadingAnimation, true)) return;
    BePatientFor(seconds);
    LogicManager::SetAllLogicsRespondTouch(false);
    if (std::exchange(isSpinning, true)) return;             // one answer has led to the next question
    const bool first = The<Clock>().DateSeconds() % 2 == 0;  // two looks take turns
    CZAVNode& look = first ? *node_progress_1 : *node_progress_2;
    look.SetVisible(true);
    look.SetOpacity(0);
    look.RunAction(Sequence(Delay(0.25), FadeTo(0.15, 255)));  // a quick reply makes no flicker
    (first ? progress_1 : progress_2)->RepeatMoveFromEmptyToFull(1);
  }
  /// Counted by the timer's turns: a device that sleeps gives it one, however long that lasts.
  void BePatientFor(double seconds) {
    constexpr double turn = 0.5;
    patience = The<GlobalScheduler>().Repeat(turn, [this, left = seconds](double) mutable {
      left -= turn;
      if (left <= 0) OnLoadingTimeOut();
    });
  }
  void StopPatience() {
    if (auto* timers = Game::Current().services.Peek<GlobalScheduler>()) timers->Cancel(patience);
  }
  void HideLoadingAnimation() override {
    The<ReplyWait>().Forget();  // else a reply that never came would hold the next spinner
    if (!std::exchange(bShowLoadingAnimation, false)) return;
    StopPatience();
    LogicManager::SetAllLogicsRespondTouch(true);
    SettleTaskSoon();
    The<EventQueue>().Post([this, overlay = weak_from_this()] {
      if (overlay.lock() && !bShowLoadingAnimation) StopSpinning();
    });
  }
  void StopSpinning() {
    isSpinning = false;
    for (auto* bar : {&progress_1, &progress_2}) (*bar)->ChangeTo(100);
    for (auto* look : {&node_progress_1, &node_progress_2}) {
      (*look)->StopAllActions();
      (*look)->SetVisible(false);
    }
  }
  bool IsShowLoadingAnimation() const override { return bShowLoadingAnimation; }

  void OnLoadingTimeOut() {
    HideLoadingAnimation();
    ZAVAppUtil::CreateAndSendUserDefinedEvent("net_connection_time_out");
  }

  // The tip at the top edge.

  void ShowTip(std::string_view text) override {
    lbl_tip->SetString(text);
    node_tip->SetVisible(true);
    node_tip->StopAllActions();
    const Size size = GetView()->GetContentSize();
    const float half = node_tip->GetContentSize().height / 2;
    const Point above{size.width / 2, size.height + half}, inside{size.width / 2, size.height - half};
    node_tip->RunAction(
        Sequence(Place(above), MoveTo(0.2, inside), Delay(4), MoveTo(0.2, above), Hide(), TellFaded));
    if (const NodePtr news = GetOtherNews()) {
      const Point corner = news->ConvertToWorldSpace({0, 0});
      news->SetPosition(
          FindFreePlace(*news, KeepOff::Buttons, corner, std::array{corner.x}, 0, std::array{AreaOfTip()})
              .position);
    }
    if (IsToastShown()) PlaceToast();
  }
  /// Once it has slid in.
  Rect AreaOfTip() {
    const Size tip = node_tip->GetContentSize();
    return {0, GetView()->GetContentSize().height - tip.height, tip.width, tip.height};
  }
  void HideTip() override { node_tip->SetVisible(false); }

  // The task icon.

  void ShowTask(bool show) override {
    show = show && LogicManager::FindLogic("YRMainSceneLogic");
    task_node->SetVisibleAndRespondTouchRecur(show);
    task_spt->StopAllActions();
    if (!show) return;
    Pulse();
    SettleTaskSoon();
  }
  void SetTaskDone(bool done) override {
    task_spt->SetSpriteFilePathRelative(done ? "core/task_done.png" : "core/new_task.png");
    task_spt->SetAnchorPoint({0.5F, 0});
    task_spt->SetPosition(task_node->GetContentSize().width / 2, 0);
    if (task_node->GetIsVisible()) Pulse();
  }
  void Pulse() {
    task_spt->StopAllActions();
    task_spt->SetScale(1);
    const Action beat = Sequence(ScaleTo(0.15, 1.2F), ScaleTo(0.15, 1));
    task_spt->RunAction(RepeatForever(Sequence(beat, beat, Delay(1.5))));
  }
  /// Once the screen below has changed and stands still.
  void SettleTaskSoon() {
    if (task_node->GetIsVisible()) taskTimer.After(0.4, [this] { task_node->Settle(); });
  }
  /// At the left or the right edge, where it covers nothing: beside the title, unless the player has dragged
  /// it elsewhere. A page that is full to both edges does without it; in the palace it always has a place.
  std::optional<Point> FindTaskPlace(std::optional<Point> home) {
    const Size stage = GetView()->GetContentSize(), size = task_node->GetContentSize();
    const auto* front = The<LiveLogics>().Front();
    const bool isPalace = front && front->GetLogicName() == "YRMainSceneLogic";
    const Point besideTitle{0, stage.height - size.height};
    const FreePlace place =
        FindFreePlace(*task_node, KeepOff::Everything, home.value_or(isPalace ? placeInPalace : besideTitle),
                      std::array{0.0F, stage.width - size.width});
    return place.isFree || isPalace ? std::optional(place.position) : std::nullopt;
  }
  void OnTaskTouchUp(const Touch& touch) {
    constexpr float trembling = 10;  // of a tap; a longer way drags the icon
    if (Distance(touch.start, touch.position) <= trembling)
      ZAVAppUtil::CreateAndSendUserDefinedEvent("TaskNodeClicked");
  }

  void ShowRipple(const Touch& touch) {
    constexpr int rippleTag = 101;
    GetView()->RemoveChildByTag(rippleTag);
    const auto ripple = CZAVPngAnimationNode::CreateFromPngAnimationConfigName("touch");
    ripple->SetIsRespondTouch(false);
    ripple->SetRemovedAtEnd(true);
    ripple->SetAnchorPoint({0.5F, 0.5F});
    ripple->SetPosition(GetView()->ConvertToNodeSpace(touch.position));
    GetView()->AddChild(ripple, 9999, rippleTag);
    ripple->Play();
  }

  // The store banner.

  void InitIdfa() override {
    CZAVGameProxy* proxy = GameProxyManager::GetGameProxy();
    const CZAVGameConfigModel* config = proxy ? proxy->GetGameConfigModel() : nullptr;
    // Compared as texts, as the test for a build under review does.
    const bool show = config && config->GetAppVersion().VersionToString() < proxy->GetAPPVersion() &&
                      config->GetIsInReview() && proxy->GetPC() == "appstore";
    node_idfa->SetVisibleAndRespondTouchRecur(show);
  }
  void OpenStorePage() { ZAVPlatformUtil::JumpToDownloadSetupPackUrl(XMLManager::GetString("store_page")); }

  /// What it means is up to the channel SDK.
  void OnBackKey() {
    if (ZAVPlatformUtil::GetDeviceType() == "android")
      ZAVProxyUtil::OnGameToProxyEvent("event_key_back_clicked");
  }
};
REGISTER_LOGIC(YRNotificationLogic);
