/*
 * Chooses a head in the role_retinue window and enters the game from there, with the network
 * present, missing, cut or the login refused. The fixture takes the retinue away from the practice
 * player and stores the session and game address, so the window can connect without a login screen
 * before it. The clock is set first, as the head chosen at the start goes with it.
 */
#include "engine/nodes/CZAVSprite.h"
#include "platform/texts/XMLManager.h"
#include "practice/World.h"
#include "tests/session/SessionTest.h"

using Practice::I32, Practice::Text;

namespace {

struct FirstRetinueTest : SessionTest {
  FirstRetinueTest() {
    server.world.Get<Practice::Player>().hasRetinue = false;
    YRCacheManager::GetLoginInfoModel().UpdateData(
        {{"conn_gs", server.world.Get<Practice::Addresses>().game}, {"g_session", "session of wen"}});
  }
  void OpenAtSecond(int second) {  // the clock stands at a number of seconds that 5 divides
    // The date counts in milliseconds, so 2 seconds move it by 2000. Two seconds past a multiple
    // of five, the third head is expected to be chosen.
    The<Clock>().SetDate(The<Clock>().Date() + second * 1000);
    ZAVLogicUtil::OpenLogic(YRDefine::View("role_retinue"), nullptr);
  }
  bool IsChosen(int position) {
    // The choice is read from the head's picture, which changes at once, and not from the marker,
    // which takes time to arrive.
    const auto& head = Find<CZAVSprite>("spt_head_" + std::to_string(position));
    return head.GetPicturePath().find("selected") != std::string::npos;
  }
  static constexpr std::string_view window = "YRChoseRetinueLogicNew";
};

TEST_F(FirstRetinueTest, TheMarkerFollowsTheChoice) {
  OpenAtSecond(2);
  EXPECT_TRUE(IsChosen(3));
  CZAVNode& marker = Find("png_node_selected");
  const auto away = [&](int position) {
    return marker.GetPosition() - Find("spt_head_" + std::to_string(position)).GetPosition();
  };
  EXPECT_EQ(away(3), (Point{7.5F, 9.5F}));
  Tap("spt_head_5");
  EXPECT_TRUE(IsChosen(5) && !IsChosen(3));
  // No time has passed since the tap, so the marker still stands at the third head although the
  // fifth already has the chosen picture.
  EXPECT_EQ(away(3), (Point{7.5F, 9.5F}));
  Run(220ms);
  EXPECT_EQ(away(5), (Point{7.5F, 9.5F}));
  EXPECT_TRUE(Find("particle_node_4017").GetIsVisible());
}

TEST_F(FirstRetinueTest, ThePlayerEntersTheGameWithTheCard) {
  OpenAtSecond(0);
  Tap("spt_head_4");
  The<Device>().hasNetwork = false;
  Tap("btn_enter_game");
  Run(100ms);
  EXPECT_TRUE(Sees(XMLManager::GetString("network_exception")));
  EXPECT_FALSE(YRUtils::CheckMainConnectionValid());

  The<Device>().hasNetwork = true;
  Tap("btn_enter_game");
  Run(500ms);
  EXPECT_EQ(server.Last(1000)->body, (Practice::Bytes{Text("session of wen"), I32(4007)}));
  EXPECT_EQ(server.Count(1003), 1);
  EXPECT_FALSE(IsOpen(window));
}

TEST_F(FirstRetinueTest, ACutConnectionAndARefusalLeaveTheChoiceOpen) {
  OpenAtSecond(0);
  server.Ignore(1000);
  Tap("btn_enter_game");
  Run(300ms);
  EXPECT_TRUE(YRUtils::IsShowLoadingAnimation());
  // The login is still unanswered here, so the loss of the connection itself has to take the
  // loading animation away.
  server.game.Cut();
  Run(100ms);
  EXPECT_TRUE(Sees(XMLManager::GetString("socket_open_fail")));
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());

  server.Refuse(1000, 5711);
  Tap("btn_enter_game");
  Run(300ms);
  EXPECT_TRUE(Sees(YRNetFactory::GetErrorText(5711)));
  EXPECT_TRUE(IsOpen(window));
  server.TakeOrder("allow 1000");
  Tap("btn_enter_game");
  Run(500ms);
  EXPECT_FALSE(IsOpen(window));
}

}  // namespace
