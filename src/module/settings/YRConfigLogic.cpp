/*
 * Reads the stored settings for music and sounds, shows them on two buttons, and saves each change
 * at once. The switches act when the button is pressed, while ShowSwitches sets their look on
 * release from the two flags. The rest of the screen leads elsewhere: to a new login, to the
 * store's user centre where there is one, and to the agreement's page.
 */
#include "common/BuildSettings.h"
#include "common/NodeEffects.h"
#include "common/Platform.h"
#include "common/WholePage.h"
#include "common/YRFileUtils.h"
#include "common/YRMusicManager.h"
#include "define/Platforms.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/proxy/ZAVProxyUtil.h"
#include "platform/texts/XMLManager.h"
#include "util/server/Connections.h"

/// The settings, from the main menu: music and sounds, another account, the store's user centre and the user
/// agreement.
class YRConfigLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVBtn> btnMusic{*this, "btn_music"}, btnEffect{*this, "btn_effect"};
  Child<CZAVBtn> btnUserCenter{*this, "btn_user_center"};
  // Placeholders until the stored values are read, which has to happen before ShowSwitches is
  // called.
  bool music_on = true, effect_on = true;

  void RegisterCallback() override {
    RegisterMessageFunc("btn_music", MFT_ClickDown, &YRConfigLogic::OnBtnMusicClicked);
    RegisterMessageFunc("btn_effect", MFT_ClickDown, &YRConfigLogic::OnBtnEffectClicked);
    // A finger that slides off turns the button's look back, but not the switch.
    RegisterMessageFunc("btn_music", MFT_ClickUp, &YRConfigLogic::ShowSwitches);
    RegisterMessageFunc("btn_effect", MFT_ClickUp, &YRConfigLogic::ShowSwitches);
    OnClick("btn_change_account", [] { YRUtils::ReLoginGame(); });
    OnClick("btn_user_center", &YRConfigLogic::EnterUserCenterHandler);
    OnClick("btn_privacy_policy", &YRConfigLogic::OpenPrivacyPolicyHandler);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    music_on = YRFileUtils::getMusicOn();
    effect_on = YRFileUtils::getMusicEffectOn();
    ShowSwitches();
    ShowUserCenter();
  }

  // Sound.

  void ShowSwitches() {
    btnMusic->Select(music_on);
    btnEffect->Select(effect_on);
  }

  // Saves the new value before the music starts or stops. The button's look is not set here but at
  // the release.
  void OnBtnMusicClicked() {
    music_on = !music_on;
    YRFileUtils::setMusicOn(music_on);
    music_on ? YRMusicManager::PlayLastMusic() : YRMusicManager::StopMusic();
  }

  void OnBtnEffectClicked() {
    effect_on = !effect_on;
    YRFileUtils::setMusicEffectOn(effect_on);
    // Silences effects that are still playing; switching them on again starts none.
    if (!effect_on) YRMusicManager::StopAllEffects();
  }

  // The account.

  static bool HasUserCenter() {
    // Asked both when the button is shown and when it is clicked, so the two agree.
    return YRDefine::PlatformType::IsIn("StoresWithUserCentre", YRUtils::GetPlatformIden());
  }

  void ShowUserCenter() {
    const bool isShown = HasUserCenter();
    // Hides the button and stops its touches together, as an invisible button could otherwise
    // still be hit.
    btnUserCenter->SetVisibleAndRespondTouchRecur(isShown);
    if (!isShown) return;
    // The carrier's store has its own wording on the button, though the click sends the same
    // event.
    const bool isCarrier =
        YRUtils::GetPlatformIden() == YRDefine::PlatformType::GetId(The<BuildSettings>().carrierStore);
    YRUtils::UpdateButtonText(*btnUserCenter,
                              XMLManager::GetString(isCarrier ? "user_center_carrier" : "user_center"));
  }

  void EnterUserCenterHandler() {
    if (HasUserCenter()) ZAVProxyUtil::OnGameToProxyEvent("event_show_user_center");
  }

  void OpenPrivacyPolicyHandler() {
    // The address is put together from the download server in the build settings and a fixed path.
    ZAVPlatformUtil::JumpToDownloadSetupPackUrl(The<BuildSettings>().downloadServer +
                                                "/mobile/comm/xieyi.html");
  }
};
REGISTER_LOGIC(YRConfigLogic);
