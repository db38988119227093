/*
 * Shows the first of the finished achievements for about five seconds and leaves the others to a
 * new notice. The texts are filled in while the body is hidden; Appear then shows it at once or,
 * if the overlay has a notice up, tries again on notificationFaded. After that the timer or a
 * press closes the screen, and OnDestroy opens the next one.
 */
#include <array>

#include "core/YRNotificationLogic.h"
#include "data/config/Achievements.h"
#include "framework/FreePlace.h"
#include "module/achievement/CompletedAchievements.h"
#include "util/Screen.h"

/// A few words over every screen when an achievement is finished. Of several the next notice opens when this
/// one closes.
class YRAchievementNotificationLogic final : public ZAVUILogicExtend {
  Child<CZAVNode> body{*this, "node_achievement_item_notification"};
  std::vector<int> finished = YRUtils::Given(*this, Param::achievement_complete_param);

  void RegisterCallback() override {
    OnClick("spt_rect_achievement_bg", &YRAchievementNotificationLogic::OnSptAchievementBgClicked);
    OnClick("node_close", &YRAchievementNotificationLogic::OnSptAchievementBgClicked);
    for (const char* anotherScreenInFront : {"msg_dlg_deactive", "msg_dlg_enactive"})
      OnEvent(anotherScreenInFront, &YRAchievementNotificationLogic::KeepOffTheButtons);
    OnEvent(NotificationOverlay::notificationFaded, &YRAchievementNotificationLogic::Appear);
  }
  void OnSptAchievementBgClicked() { ZAVLogicUtil::CloseLogic(this); }

  void CustomInitializeAfterDataAndResLoaded() override {
    const AchievementRow& achievement =
        ModelManager::GetJsonModel(YRDefine::JSON::achieve_events)[finished.empty() ? 0 : finished[0]];
    Child<CZAVLabel>(*this, "atlas_label_achievement_point_nums")
        ->SetString(std::to_string(achievement.point));
    Child<CZAVLabel>(*this, "lbl_desc")->SetString(achievement.tip);
    body->SetVisible(false);
    Appear();
  }

  /// After the notice that the player is reading.
  void Appear() {
    // A second run while the body is visible would start another fade and another timer.
    if (body->GetIsVisible() || IsNoticeShown()) return;
    constexpr Seconds fading = 0.5, staying = 4;
    body->SetVisible(true);
    TellOverlay(body->shared_from_this());
    KeepOffTheButtons();
    body->RunFadeInAction(fading);
    // Runs beside the fade-in: 0.5 s of fading in and 4 s in full view make a delay of 4.5 s, then
    // 0.5 s of fading out, so the screen closes after 5 s.
    body->RunAction(
        Sequence(Delay(fading + staying), FadeOut(fading), [this] { ZAVLogicUtil::CloseLogic(this); }));
  }

  static bool IsNoticeShown() {
    auto* overlay = YRUtils::GetNotificationLogic();
    return overlay && overlay->IsNotificationShown();
  }
  static void TellOverlay(const NodePtr& news) {
    if (auto* overlay = YRUtils::GetNotificationLogic()) overlay->SetOtherNews(news);
  }

  void KeepOffTheButtons() {
    const Point now = body->ConvertToWorldSpace({0, 0});
    body->SetPosition(FindFreePlace(*body, KeepOff::Buttons, now, std::array{now.x}).position);
  }

  void OnDestroy() override {
    TellOverlay(nullptr);
    ZAVLogicExtend* const overlay = LogicManager::FindLogic(YRDefine::Logic::notification);
    // From {7, 8, 9} the next notice gets {8, 9}. It opens over the overlay because this screen is
    // going away; without an overlay the other ids are dropped.
    if (finished.size() < 2 || !overlay) return;
    finished.erase(finished.begin());
    YRUtils::OpenOver(*overlay, UIView::achievement_notification,
                      Param::achievement_complete_param(finished));
  }
};
REGISTER_LOGIC(YRAchievementNotificationLogic);
