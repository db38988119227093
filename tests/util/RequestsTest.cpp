/*
 * Checks what the helpers for items, players and the talk task send to the game server, down to
 * the bytes. Each test logs in first, calls a helper, runs a moment for the message to arrive and
 * then reads the last body with that id.
 */
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "tests/session/SessionTest.h"
#include "util/Guide.h"
#include "util/screens/Jumps.h"
#include "util/server/Requests.h"
#include "util/things/UseOnPrince.h"

using Practice::I16, Practice::I32, Practice::Text;

/// What the shared helpers send to the game server.
class UtilRequestsTest : public SessionTest {
 protected:
  UtilRequestsTest() { LogIn(); }
  // A request that was not sent reads as "nothing", so a failed comparison says so.
  std::string Sent(int id) const { return server.Last(id) ? server.Last(id)->body.raw : "nothing"; }
};

TEST_F(UtilRequestsTest, ItemsForAPrince) {
  YRCacheManager::GetItemBagDataModel().UpdatePropItemInfoByAdd(6, 1301, 2);
  const auto screen = std::make_shared<ZAVUILogicExtend>();
  constexpr int forYuanbao = 1006, forSilver = 1008, notInTheBag = 1304;
  // The prince's number does not fit into 32 bits and therefore travels as text. The first field
  // is the item's number in the bag, 6, and not its type, 1301.
  YRUtils::UsePropByPrince(*screen, 1301, 2, 5'000'000'000, true);
  // The last argument is false for items to be paid for: they go out by type with a wider count,
  // 1166 for yuanbao and 1167 for silver.
  YRUtils::UsePropByPrince(*screen, forYuanbao, 3, 7, false);
  YRUtils::UsePropByPrince(*screen, forSilver, 1, 7, false);
  YRUtils::UsePropByPrince(*screen, notInTheBag, 1, 7, true);
  Run(50ms);
  EXPECT_EQ(Sent(1031), (Practice::Bytes{I16(6), I16(2), Text("5000000000")}.raw));
  EXPECT_EQ(Sent(1166), (Practice::Bytes{I16(1006), I32(3), Text("7")}.raw));
  EXPECT_EQ(Sent(1167), (Practice::Bytes{I16(1008), I32(1), Text("7")}.raw));
  // The item that is not in the bag sent no second request.
  EXPECT_EQ(server.Count(1031), 1);
}

TEST_F(UtilRequestsTest, NobodyAsksTheServerWhoHeIs) {
  YRUtils::OpenInteractLogic(Role().GetRoleName());
  Run(50ms);
  EXPECT_EQ(server.Count(1071), 0);
}

TEST_F(UtilRequestsTest, TheFirstLineInTheWorldChatCompletesItsTask) {
  YRUtils::SetTalkTaskEnabled(true);
  // The first line uses up the flag, so the second sends no 1094.
  for (const char* line : {"Good evening", "Tea?"}) YRBridge::SendWorldMessage(line);
  Run(50ms);
  EXPECT_EQ(server.Count(1094), 1);
  EXPECT_EQ(Sent(1094), I32(1020).raw);
}
