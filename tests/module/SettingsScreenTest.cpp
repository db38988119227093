/*
 * Drives the settings window by taps and compares what its switches show with what YRFileUtils
 * reports of music and effects, and what the channel's SDK is told. Each test opens the window
 * itself and leaves it through btn_return, so a second opening shows whether a choice was kept.
 */
#include "common/YRFileUtils.h"
#include "engine/audio/Audio.h"
#include "engine/nodes/CZAVBtn.h"
#include "platform/proxy/ZAVProxyUtil.h"
#include "platform/texts/XMLManager.h"
#include "tests/session/SessionTest.h"

namespace {

struct SettingsScreenTest : SessionTest {
  void Open() { ZAVLogicUtil::OpenLogic(YRDefine::View("config"), nullptr); }
};

TEST_F(SettingsScreenTest, TheSwitchesShowWhatIsHeard) {
  Open();
  auto& music = Find<CZAVBtn>("btn_music");
  EXPECT_TRUE(music.GetIsSelected() && Find<CZAVBtn>("btn_effect").GetIsSelected());
  Tap("btn_music");
  EXPECT_FALSE(YRFileUtils::getMusicOn() || music.GetIsSelected());
  Tap("btn_effect");
  EXPECT_FALSE(YRFileUtils::getMusicEffectOn());

  // A finger that slides off has turned the switch all the same.
  TouchDispatcher touches;
  touches.TouchDown(music.ConvertToWorldSpace({10, 10}));
  touches.TouchUp({2, 2});
  // The check compares the switch with the setting and not with a fixed value, so it fails as soon
  // as one of them turns without the other.
  Run(20ms);
  EXPECT_EQ(music.GetIsSelected(), YRFileUtils::getMusicOn());

  Tap("btn_return");
  Open();
  EXPECT_FALSE(Find<CZAVBtn>("btn_effect").GetIsSelected());
}

TEST_F(SettingsScreenTest, OnlySomeStoresHaveAUserCentre) {
  std::vector<std::string> toldSdk;
  The<ChannelSdk>().onGameEvent = [&](std::string_view event, auto&) { toldSdk.emplace_back(event); };
  for (const auto& [platform, title] : {std::pair("qdn_android_jade", "user_center"),
                                        {"qdn_android_silkroad", "user_center_carrier"},
                                        {"qdn_android_koi", ""}}) {
    GameProxyManager::GetGameProxy()->SetPC(platform);
    Open();
    const auto button = std::dynamic_pointer_cast<CZAVBtn>(player.Find("btn_user_center"));
    // A missing button counts as an empty title, so one comparison covers stores with and without
    // a user centre.
    EXPECT_EQ(button ? button->GetTitle() : "", XMLManager::GetString(title)) << platform;
    if (button) Tap("btn_user_center");
    Tap("btn_return");
  }
  // Three platforms but two events: the last one shows no button, so there is nothing to tap.
  EXPECT_THAT(toldSdk, testing::ElementsAre("event_show_user_center", "event_show_user_center"));
}

}  // namespace
