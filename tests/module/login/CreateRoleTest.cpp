/*
 * Checks the window in which a new player chooses gender and name: the names offered, the rules
 * for a typed one, the form that creates the role and a logout in the store. The constructor gives
 * the login model the web address and the session that the requests need. A reply set by
 * server.Http must be there before the tap or the opening that asks for it, and webReceived keeps
 * the requests to be counted or read afterwards.
 */
#include "common/Platform.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/CZAVTextField.h"
#include "platform/proxy/PluginManager.h"
#include "platform/texts/XMLManager.h"
#include "practice/World.h"
#include "tests/session/SessionTest.h"

using testing::Pair, testing::UnorderedElementsAre;

namespace {

constexpr const char* rolePage = "/game/interface/role.do";

struct CreateRoleTest : SessionTest {
  CreateRoleTest() {
    YRCacheManager::GetLoginInfoModel().UpdateData(
        {{"conn_web", server.world.Get<Practice::Addresses>().web}, {"g_session", "session of wen"}});
  }
  void Open() {  // at an even second, so that the boy is chosen
    ZAVLogicUtil::OpenLogic(YRDefine::View("create_role"), nullptr);
    Run(100ms);
  }
  std::string Name() { return Find<CZAVTextField>("txfPassport").GetString(); }
  // Creating a role goes to the same page, so the requests are told apart by their field m.
  std::size_t AskedForNames() {
    return std::ranges::count_if(server.webReceived,
                                 [](auto& request) { return request.fields["m"] == "findName"; });
  }
};

TEST_F(CreateRoleTest, TheServerOffersNamesForBothGenders) {
  std::string names = "n1";
  // The first ten names are for boys and the rest for girls, so twelve leave her n11 and n12.
  // Choosing the girl shows n11, the first btn_random takes n12 without a request, and the second
  // finds none left and asks the server again.
  for (int i = 2; i <= 12; ++i) names += "#n" + std::to_string(i);
  server.Http(rolePage, R"({"code":"0","obj":")" + names + "\"}");
  Open();
  EXPECT_EQ(Name(), "n1");
  EXPECT_EQ(Find("spt_gender_1").GetRunningActions(), 0);

  Tap("spt_gender_0");
  Run(20ms);
  EXPECT_EQ(Name(), "n11");
  EXPECT_GT(Find("spt_gender_0").GetRunningActions(), 0);
  EXPECT_THAT(Find<CZAVSprite>("spt_gender_0").GetPicturePath(), testing::HasSubstr("selected_0"));
  EXPECT_THAT(Find<CZAVSprite>("spt_gender_1").GetPicturePath(), testing::HasSubstr("normal_1"));
  // Choosing the same gender again must not use up a name.
  Tap("btn_girl");  // she is already
  EXPECT_EQ(Name(), "n11");
  Tap("btn_random");
  EXPECT_EQ(AskedForNames(), 1);
  Tap("btn_random");  // used up
  Run(100ms);
  EXPECT_EQ(AskedForNames(), 2);
}

TEST_F(CreateRoleTest, AReplyWithoutANameForTheGenderWaitsForTheNextTap) {
  // A single name does not reach the girls' part of the list.
  server.Http(rolePage, R"({"code":"0","obj":"n1"})");
  Open();
  Tap("btn_girl");
  Run(2s);
  // One request came from the opening, one from choosing the girl. The second reply has no name
  // for her either, and asking again at once would go on without end, so the count stays until she
  // taps.
  EXPECT_EQ(AskedForNames(), 2);
  Tap("btn_random");
  Run(2s);
  EXPECT_EQ(AskedForNames(), 3);
}

TEST_F(CreateRoleTest, OnlyAProperNameIsSent) {
  Open();
  const std::size_t before = server.webReceived.size();
  // One character is too short, six are too many, and a Latin letter is not accepted; an empty
  // name has a message of its own.
  for (const auto& [name, key] : {std::pair("", "roleName_is_empty"),
                                  {"明", "roleName_format_err"},
                                  {"明珠素音白莲", "roleName_format_err"},
                                  {"明珠A", "roleName_format_err"}}) {
    Type("txfPassport", name);
    Tap("btn_enter_game");
    EXPECT_TRUE(Sees(XMLManager::GetString(key))) << name;
    // Gives the message time to go. Three cases share one text, and a later case could otherwise
    // pass on the message of the one before.
    Run(3s);
  }
  EXPECT_EQ(server.webReceived.size(), before);
}

TEST_F(CreateRoleTest, ANewRoleLeadsToItsFirstCompanion) {
  Open();
  Type("txfPassport", "明珠");
  server.Http(rolePage, R"({"code":"7","msg":"That name is taken."})");
  Tap("btn_enter_game");
  EXPECT_TRUE(YRUtils::IsShowLoadingAnimation());
  Run(100ms);
  EXPECT_TRUE(Sees("That name is taken."));
  // The animation has to end with the refusal, so that she can try another name.
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());

  // Takes back the refusal set above, so that the practice server handles the page itself.
  server.TakeOrder(std::string("allow ") + rolePage);
  Tap("btn_enter_game");
  Run(100ms);
  EXPECT_TRUE(LogicManager::FindLogic("YRChoseRetinueLogicNew"));
  EXPECT_FALSE(LogicManager::FindLogic("YRCreateRoleLogic"));
  // Searched from the end, because the refused attempt has left a request to the same page.
  auto form = std::ranges::find_if(server.webReceived.rbegin(), server.webReceived.rend(), [](auto& request) {
                return request.path == rolePage;
              })->fields;
  // The bridge adds these four to the form. They are taken out because the comparison below
  // accepts no further fields.
  for (const char* ofBridge : {"pModel", "pVer", "pChannel", "pExt"}) form.erase(ofBridge);
  // The gender 1 is the boy, who was chosen when the window opened.
  EXPECT_THAT(form, UnorderedElementsAre(Pair("m", "create"), Pair("srt", "2"),
                                         Pair("encret", "session of wen"), Pair("roleName", "明珠"),
                                         Pair("gender", "1"), Pair("device", ZAVPlatformUtil::GetDeviceID()),
                                         Pair("mac", ZAVPlatformUtil::GetDeviceMac()),
                                         Pair("model", YRUtils::GetDeviceModelParamHandler()),
                                         Pair("source", YRUtils::GetChannelIden()), Pair("cpaId", "")));
}

TEST_F(CreateRoleTest, ALogoutInTheStoreRestartsTheGame) {
  struct Store final : CZAVPluginTN {
    // Points to a variable of the test, which can so see the logout after the manager has taken
    // over the plugin.
    bool* isLoggedIn;
    explicit Store(bool* on) : isLoggedIn(on) {}
    bool IsLogin() const override { return *isLoggedIn; }
    void LogoutAndGotoLogin() override { *isLoggedIn = false; }
  };
  bool isLoggedIn = true;
  The<CSingleT_CZAVPluginManager_>().plugins.emplace("PT_TN", std::make_unique<Store>(&isLoggedIn));
  Open();
  // The event has to do both: log out of the store through the plugin and mark the game for a
  // restart.
  ZAVAppUtil::CreateAndSendUserDefinedEvent("event_tn_logout");
  Run(20ms);
  EXPECT_FALSE(isLoggedIn);
  EXPECT_TRUE(YRUtils::GetIsRestart());
}

}  // namespace
