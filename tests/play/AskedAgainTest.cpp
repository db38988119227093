#include "module/activity_hub/Doors.h"
#include "module/activity_hub/Views.h"
#include "module/family_war/Views.h"
#include "module/mail/Doors.h"
#include "tests/PalaceTest.h"

namespace {

using namespace YRDefine::UIView;

struct AskedAgainTest : PalaceTest {};

/// These tell of what may happen at court, but not in the practice palace, while a phone sleeps.
TEST_F(AskedAgainTest, ANewConnectionBringsTheNewsOfAnOpenScreen) {
  const struct {
    YRDefine::View view;
    int query;
  } cases[]{{mail, 1021},
            {UITravel, 1187},
            {UILeagueWarExchange, 1427},
            {UITimeLimitMall, 1591},
            {UIPriceSpikeMall, 1593},
            {UIRechargeReceiveFareActivity, 1598}};
  for (const auto& [view, query] : cases) {
    YRUtils::BackToMainLogic();
    Open(view);
    const int asked = server.Count(query);
    SleepWithoutConnection();
    EXPECT_GT(server.Count(query), asked) << std::string_view(view);
  }
}

}  // namespace
