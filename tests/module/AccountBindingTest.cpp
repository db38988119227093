/*
 * Plays a guest who is reminded to bind an account, and follows both ways out: a new account or an
 * existing one. The tests type into the forms, tap, and then look at three places: the screens
 * that are open, the request that reached the practice server, and the login data kept in files
 * and caches. Input errors must be caught before anything is sent.
 */
#include "common/YRFileUtils.h"
#include "data/cache/YRLoginAccountModel.h"
#include "engine/nodes/CZAVTextField.h"
#include "platform/texts/XMLManager.h"
#include "tests/session/SessionTest.h"

namespace {

struct AccountBindingTest : SessionTest {
  // Opened before the constructor's body runs, because the reminder there needs it as its parent.
  std::shared_ptr<FakeMainScene> scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);

  AccountBindingTest() {
    YRUtils::SetLoginByIden();
    Role().UpdateLvNum(30);
    YRCacheManager::GetAccountInfoModel().table.serverId = "7";
    SetTask(1);
    ZAVLogicUtil::OpenLogic({"UIAccBindTip", "login"}, scene.get());
  }
  // Looks first and lets three seconds pass afterwards, so that a message has time to go before
  // the next one is looked for.
  bool Says(std::string_view key) {
    const bool says = Sees(XMLManager::GetString(key));
    Run(3s);
    return says;
  }
};

TEST_F(AccountBindingTest, WhoLeavesWithoutBindingIsRemindedAgain) {
  EXPECT_FALSE(player.Find("btn_close"));
  // Both ways behave alike: the binding screen replaces the reminder, one touch lock stays on the
  // main scene, and going back brings the reminder up again.
  for (const auto& [button, screen] :
       {std::pair("btn_bind_new", "YRBindNewAccLogic"), {"btn_bind_old", "YRBindOldAccLogic"}}) {
    Tap(button);
    EXPECT_TRUE(IsOpen(screen) && !IsOpen("YRAccBindTipLogic"));
    EXPECT_EQ(scene->GetTouchLocks(), 1);
    EXPECT_FALSE(player.Find("spt_task")) << "it lies over " << screen;
    Tap("btn_return");
    EXPECT_TRUE(!IsOpen(screen) && IsOpen("YRAccBindTipLogic"));
  }
  ZAVLogicUtil::OpenLogic({"UIAccBindTip", "login"}, scene.get());  // the main scene reminds too
  Tap("btn_bind_old");
  EXPECT_FALSE(IsOpen("YRAccBindTipLogic"));
  // During a restart, closing the binding screen must not bring the reminder back as it did in the
  // loop above.
  YRUtils::RestartGame();
  ZAVLogicUtil::CloseLogicNow(LogicManager::FindLogic("YRBindOldAccLogic"));
  EXPECT_FALSE(IsOpen("YRAccBindTipLogic"));
}

TEST_F(AccountBindingTest, ANewAccountTakesTheProgressOver) {
  Tap("btn_bind_new");
  Type("txfPassword", "moon99");
  Type("txfPassport", "moon99");  // typed after the password
  Tap("btn_register");            // ends the input
  EXPECT_TRUE(Says("password_equal_passport"));
  Type("txfPassword", "moon88");
  Type("txfConfirmPwd", "moon88");
  Type("txfEmail", "wen@palace");
  // The repetition typed earlier belonged to the former password and no longer counts.
  Type("txfPassword", "moon77");
  Tap("btn_register");
  EXPECT_TRUE(Says("confirm_pwd_err"));  // a new password asks for the repetition anew
  Type("txfConfirmPwd", "moon77");
  Tap("btn_register");
  EXPECT_TRUE(Says("email_format_err"));
  Type("txfEmail", "wen@palace.example");
  // The three refusals so far were decided on the client.
  EXPECT_EQ(server.webReceived.size(), 0);

  Tap("btn_register");
  Run(200ms);
  ASSERT_EQ(server.webReceived.size(), 1);
  auto& form = server.webReceived.back().fields;
  EXPECT_EQ(form["m"], "triesRegAndBind");
  // Joined in one string, the four fields are compared at once, and the password has to be the
  // last one typed.
  EXPECT_EQ(form["pPort"] + form["pWord"] + form["pWordRe"] + form["pEmail"],
            "moon99moon77moon77wen@palace.example");
  EXPECT_EQ(form["pSID"], "7");
  EXPECT_EQ(form["pPortTry"], ZAVPlatformUtil::GetDeviceMac());

  EXPECT_FALSE(IsOpen("YRBindNewAccLogic") || IsOpen("YRAccBindTipLogic"));
  EXPECT_EQ(scene->GetTouchLocks(), 0);
  // The task sign is looked for a second after the screens have closed and the lock is released.
  Run(1s);
  EXPECT_TRUE(player.Find("spt_task"));
  EXPECT_TRUE(YRUtils::GetLoginIsAcc());
  EXPECT_EQ(YRFileUtils::getUserPassport(), "moon99");
  EXPECT_EQ(YRFileUtils::getUserPassword(), "moon77");
  EXPECT_EQ(YRCacheManager::GetAccountInfoModel().table.account, "moon99");
  EXPECT_EQ(YRCacheManager::GetLoginInfoModel().GetPassport(), "moon99");
}

TEST_F(AccountBindingTest, ARefusalLeavesTheFormForAnotherTry) {
  Tap("btn_bind_old");
  Tap("btn_bind");
  EXPECT_TRUE(Says("passport_is_empty"));
  Type("txfPassport", "wenwen");
  Type("txfPassword", "moon99");
  // The server turns the binding down with its own message, which has to be shown as it came.
  server.Http("/rest/mirelot/pc/trialBind.do", R"({"code":"3","msg":"Wrong password"})");
  Tap("btn_bind");
  EXPECT_TRUE(YRUtils::IsShowLoadingAnimation());
  Run(200ms);
  EXPECT_TRUE(Sees("Wrong password"));
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation() || YRUtils::GetLoginIsAcc());

  server.TakeOrder("allow /rest/mirelot/pc/trialBind.do");
  // Nothing is typed again: the second try relies on the form having kept its fields after the
  // refusal.
  Tap("btn_bind");
  Run(200ms);
  EXPECT_TRUE(YRUtils::GetLoginIsAcc());
  EXPECT_EQ(YRFileUtils::getUserPassword(), "moon99");
  EXPECT_EQ(YRCacheManager::GetAccountInfoModel().table.account, "");
  EXPECT_FALSE(IsOpen("YRAccBindTipLogic"));
}

}  // namespace
