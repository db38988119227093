/*
 * Registers an account and checks what is refused on the device, what the web server refuses and
 * what the login screen holds afterwards. The fixture's constructor already goes to the
 * registration screen, so each test begins there and only fills in fields and taps.
 */
#include "common/YRFileUtils.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVTextField.h"
#include "tests/module/login/FromTheStart.h"

namespace {

struct RegisterTest : FromTheStart {
  RegisterTest() {
    Start();
    TapAndWait("btn_register");
  }
  void Fill(std::string_view password, std::string_view repeat) {
    Type("txfPassport", "wenling");
    Type("txfPassword", password);
    Type("txfConfirmPwd", repeat);
    Type("txfEmail", "wen@pond.example");
  }
  // Looks at the latest request alone, and needs at least one to exist; the start has fetched the
  // server list by then.
  bool IsSent() const { return server.webReceived.back().path.ends_with("register.do"); }
};

TEST_F(RegisterTest, ANewAccountIsFilledInAtTheLogin) {
  Fill("moon88", "moon88");
  server.Http("/rest/mirelot/pc/register.do", R"({"code":"3","msg":"This name is taken"})");
  TapAndWait("btn_register");
  EXPECT_TRUE(Sees("This name is taken"));
  server.TakeOrder("allow /rest/mirelot/pc/register.do");
  TapAndWait("btn_register");
  EXPECT_TRUE(Sees("Your account is ready"));
  EXPECT_EQ(Find<CZAVTextField>("txfPassport").GetString(), "wenling");
  EXPECT_TRUE(Find<CZAVBtn>("btn_save_pwd").GetIsSelected());
  EXPECT_EQ(YRFileUtils::getUserPassword(), "moon88");
  TapAndWait("btn_login");
  EXPECT_TRUE(IsOpen("YRCreateRoleLogic"));
}

TEST_F(RegisterTest, EachFieldIsLookedAtAgainWhenAnotherChanges) {
  Fill("moon88", "moon88");
  // The repeated password was right until now, so it is the change to the first field that has to
  // bring out the difference.
  Type("txfPassword", "moon99");
  TapAndWait("btn_register");
  EXPECT_TRUE(Sees("two passwords differ"));
  Type("txfConfirmPwd", "moon99");
  Type("txfPassport", "moon99");
  TapAndWait("btn_register");
  EXPECT_TRUE(Sees("must differ from the account name"));
  EXPECT_FALSE(IsSent());
  Type("txfPassport", "wenling");
  TapAndWait("btn_register");  // only looks at the password again
  EXPECT_FALSE(IsSent());
  TapAndWait("btn_register");
  EXPECT_FALSE(IsOpen("YRRegisterLogic"));
}

TEST_F(RegisterTest, CanBeLeft) {
  TapAndWait("btn_return");
  EXPECT_TRUE(IsOpen("YRLoginLogic"));
}

}  // namespace
