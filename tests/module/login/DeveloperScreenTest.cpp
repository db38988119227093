/*
 * Logs in through the UIWelcome screen with an address and user taken from the settings, then
 * checks what the practice server received and that the log shows the role but not the key.
 */
#include "common/BuildSettings.h"
#include "practice/World.h"
#include "tests/session/SessionTest.h"

using Practice::I16, Practice::I32, Practice::Text, Practice::U8;

namespace {

using DeveloperScreenTest = SessionTest;

TEST_F(DeveloperScreenTest, LogsInWithoutWritingDownTheKey) {
  const ServerAddress address(server.world.Get<Practice::Addresses>().game);
  auto& development = The<BuildSettings>().development;
  development = {address.host, std::to_string(address.port), "test"};
  ZAVLogicUtil::OpenLogic(YRDefine::View("UIWelcome"), nullptr);
  Tap("lbl_Start");
  Run(100ms);
  // The first text is the key that must stay out of the log, while 77 is the role number the log
  // is expected to show.
  server.Answer(1000, Text("secret key"), I32(77), U8(0), Text("Wen"), Text("a"), I16(1), Text("7"), I32(1),
                Text("0"));
  Tap("lbl_Send1000");
  Run(100ms);
  EXPECT_EQ(server.Last(1000)->body, Practice::Bytes{Text("test")});
  EXPECT_EQ(server.Last(1000)->peer, 123);
  EXPECT_THAT(log, testing::Contains(testing::HasSubstr("role 77")));
  EXPECT_THAT(log, testing::Not(testing::Contains(testing::HasSubstr("secret key"))));
  server.problems.clear();  // a login without a card is none to the practice server
}

}  // namespace
