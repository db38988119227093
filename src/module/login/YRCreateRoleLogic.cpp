/*
 * Lets a new player choose a gender and a name and has the web server create the role. Both
 * figures keep a queue of offered names; choosing a figure or tapping the random button takes the
 * next name from the chosen queue, and an empty queue asks the server for more. The replies arrive
 * as HTTP events. When the role is created, the screen gives way to the choice of the first card.
 */
#include <fmt/format.h>

#include <deque>

#include "common/BuildSettings.h"
#include "common/Fields.h"
#include "common/Notices.h"
#include "common/Platform.h"
#include "core/StartupSteps.h"
#include "core/YRNotificationLogic.h"
#include "data/cache/YRLoginCacheModel.h"
#include "define/Views.h"
#include "define/WebRequests.h"
#include "engine/actions/Actions.h"
#include "engine/base/Clock.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/CZAVTextField.h"
#include "framework/LogicManager.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/texts/CZAVRegexHelpler.h"
#include "protocol/YRHttpBridge.h"
#include "util/payment/StorePlugin.h"

/// A new player becomes somebody: a boy or a girl, with a name of their own or one that the server offers.
class YRCreateRoleLogic final : public ZAVUILogicExtend {
  struct Figure {
    int gender;  // as the server counts
    Child<CZAVSprite> picture;
    Child<CZAVBtn> button;
    // Positive is to the right, so the girl slides in from the right and the boy from the left.
    float comesFrom;  // how far beside its place the picture starts when it is chosen
    Point home{};
    std::deque<std::string> names{};  // offered, the next one first
  };
  Figure girl{0, {*this, "spt_gender_0"}, {*this, "btn_girl"}, 30};
  Figure boy{1, {*this, "spt_gender_1"}, {*this, "btn_boy"}, -30};
  // Null only until the first pick in `CustomInitializeAfterDataAndResLoaded`; the name and role
  // methods dereference it unchecked.
  Figure* chosen = nullptr;
  Child<CZAVTextField> txfPassport{*this, "txfPassport"};

  void RegisterCallback() override {
    // The buttons react to the press itself, the pictures below to a click; both end in `Select`.
    RegisterMessageFunc("btn_boy", MFT_ClickDown, &YRCreateRoleLogic::SelectBoyHandler);
    RegisterMessageFunc("btn_girl", MFT_ClickDown, &YRCreateRoleLogic::SelectGirlHandler);
    OnClick("spt_gender_", &YRCreateRoleLogic::OnChangeGenderHandler);
    OnClick("btn_enter_game", &YRCreateRoleLogic::EnterGameHandler);
    OnClick("btn_random", &YRCreateRoleLogic::ChangeRoleNameHandler);
    RegisterMessageFunc(YRDefine::ServerCode::getRandomRoleNameMsg, MFT_HttpEventReceived,
                        &YRCreateRoleLogic::GetRandomNameListCallback);
    RegisterMessageFunc(YRDefine::ServerCode::createGameRoleMsg, MFT_HttpEventReceived,
                        &YRCreateRoleLogic::CreateRoleCallback);
    OnEvent(The<BuildSettings>().storeLogoutEvent, [] { YRUtils::OnStorePluginLogout(); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // Must precede the first `Select`: `SlideIn` moves a picture away from its place and needs
    // `home` to bring it back.
    for (Figure* figure : {&girl, &boy}) figure->home = figure->picture->GetPosition();
    // The clock decides as a coin would: an even second starts with the boy, an odd one with the
    // girl.
    The<Clock>().DateSeconds() % 2 == 0 ? SelectBoyHandler() : SelectGirlHandler();
    ReportStartupStep(21);
    HideLastNotice();
  }

  /// That her account is ready, she has read; it would lie over both faces.
  static void HideLastNotice() {
    auto* const overlay = YRUtils::GetNotificationLogic();
    if (overlay && overlay->IsNotificationShown()) overlay->HideNotification();
  }

  // Gender.

  void SelectBoyHandler() { Select(boy, girl); }
  void SelectGirlHandler() { Select(girl, boy); }
  void OnChangeGenderHandler(CZAVNode& picture) {
    // "spt_gender_1" has "1" as field 2, the same number as `boy.gender`; anything else counts as
    // the girl.
    Fields(picture.GetNodeName(), "_")[2] == "1" ? SelectBoyHandler() : SelectGirlHandler();
  }

  void Select(Figure& figure, Figure& other) {
    // Tapping the chosen figure again neither repeats the slide nor uses up a name.
    if (chosen == &figure) return;
    chosen = &figure;
    Show(other, "normal");
    Show(figure, "selected");
    // On the first pick no names have come yet, so the figure stands in place at once; later
    // choices slide once either queue holds a name.
    if (!girl.names.empty() || !boy.names.empty()) SlideIn(figure);
    // Gives the field a name that fits the new gender, replacing what was there.
    ChangeRoleNameHandler();
  }

  static void Show(Figure& figure, std::string_view state) {
    figure.button->Select(state == "selected");
    // The boy, chosen, gets "spt_gender_selected_1.png".
    figure.picture->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/create_role/spt_gender_{}_{}.png", state, figure.gender));
  }

  static void SlideIn(Figure& figure) {
    // An unfinished slide has to stop before the picture is set beside its place, or it would go
    // on moving it.
    figure.picture->StopAllActions();
    figure.picture->SetPosition(figure.home + Point{figure.comesFrom, 0});
    figure.picture->RunAction(Together(FadeIn(0.2), MoveTo(0.2, figure.home)));
  }

  // The name.

  void ChangeRoleNameHandler() {
    // The name does not change at once here; the reply fills the queues and offers the first one.
    if (chosen->names.empty())
      YRHttpBridge::getRandomRoleNameHandler({{"m", "findName"}, {"srt", "2"}, {"encret", Session()}});
    else
      OfferNextName();
  }

  void OfferNextName() {
    // Taken off the queue once shown, so a name comes back only if the server sends it again.
    txfPassport->SetString(chosen->names.front());
    chosen->names.pop_front();
  }

  /// The first ten names are for boys.
  void GetRandomNameListCallback(std::string_view reply) {
    const auto result = YRHttpBridge::checkMsgCode(reply);
    if (!result) return;
    // A reply that passed the check but is not a string cannot be split into names.
    if (!result->is_string()) return YRUtils::ShowNotice("socket_open_fail");
    int count = 0;
    // The names come in one string, parted by "#". Of twelve names the first ten go to the boy and
    // the last two to the girl. They are added behind those still waiting.
    for (const std::string_view name : Fields(result->get_ref<const std::string&>(), "#"))
      (++count <= 10 ? boy : girl).names.emplace_back(name);
    // When none suits the chosen gender, the player's next tap asks again. A name that is being typed stays.
    if (!chosen->names.empty() && !txfPassport->HasFocus()) OfferNextName();
  }

  // Into the game.

  void EnterGameHandler() {
    const std::string& name = txfPassport->GetString();
    if (name.empty())
      YRUtils::ShowNotice("roleName_is_empty");
    else if (CZAVRegexHelpler::CheckStringIsChinese(name, 2, 5))
      CreateRole(name);
    else
      YRUtils::ShowNotice("roleName_format_err");
  }

  void CreateRole(const std::string& name) const {
    // Covers the wait for the reply; `CreateRoleCallback` takes it away before it looks at the
    // result, so it also goes when the role is refused.
    YRUtils::ShowLoadingAnimation(TimeOut_Http);
    YRHttpBridge::createGameRoleHandler({{"m", "create"},
                                         {"srt", "2"},
                                         {"encret", Session()},
                                         {"roleName", name},
                                         {"gender", std::to_string(chosen->gender)},
                                         {"device", ZAVPlatformUtil::GetDeviceID()},
                                         {"mac", ZAVPlatformUtil::GetDeviceMac()},
                                         {"model", YRUtils::GetDeviceModelParamHandler()},
                                         {"source", YRUtils::GetChannelIden()},
                                         {"cpaId", std::string(ZAVPlatformUtil::GetCpaID())}});
  }

  void CreateRoleCallback(std::string_view reply) {
    YRUtils::HideLoadingAnimation();
    // On a refusal the screen stays as it is, and the player can try another name.
    if (!YRHttpBridge::checkMsgCode(reply)) return;
    ReportStartupStep(23);
    SceneManager::ReplaceSceneWithNewUI(YRDefine::UIView::role_retinue);
  }

  static const std::string& Session() { return YRCacheManager::GetLoginInfoModel().GetLoginSession(); }
};
REGISTER_LOGIC(YRCreateRoleLogic);
