#include "common/ServerTime.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "define/Events.h"
#include "define/Features.h"
#include "engine/nodes/CZAVBtn.h"
#include "module/mainscene/HubScene.h"
#include "protocol/requests/Payment.h"
#include "protocol/requests/Profile.h"
#include "tests/session/SessionTest.h"
#include "util/Guide.h"

using Practice::I16, Practice::I32, Practice::List32, Practice::List8, Practice::Text, Practice::U8;

namespace {

struct HubMarksTest : EntryTest {
  HubScene* scene = nullptr;

  HubMarksTest() {
    LogIn();
    scene = FindLogic<HubScene>(YRDefine::Logic::main);
    Run(1s);
    Tap("btn_close_");  // the news; marks rest behind a window
    Run(100ms);
  }
  CZAVNode& Node(const char* name) { return *scene->FindNode(name); }
  bool Shines(const char* name) { return Node(name).GetChildByTag(999) != nullptr; }
};

}  // namespace

TEST_F(HubMarksTest, TheExtraButtonsStandInARow) {
  namespace OpensAt = YRDefine::FunctionsOpenedByLevel;
  const float besidePractice = Node("node_practice").GetContentSize().width + 30;
  const float alone = Node("node_online").GetContentSize().width / 2 + 20;
  const struct {
    int level, rank;
    bool tribute;
    float banquet, award;
  } cases[]{{1, 0, false, 200, alone},
            {OpensAt::YR_GongWu, 2, false, 200, besidePractice},
            {OpensAt::YR_GongWu, 3, true, 300, besidePractice}};
  for (const auto& one : cases) {
    Role().UpdateLvNum(one.level);
    Role().table.attr.officer_rank = static_cast<std::int8_t>(one.rank);
    Raise(YRDefine::Event::roleLevelChanged);
    EXPECT_EQ(Node("node_tribute").GetIsVisible(), one.tribute);
    EXPECT_EQ(Node("node_guanquan").GetPositionX(), one.banquet);
    EXPECT_EQ(Node("node_online").GetPositionX(), one.award);
  }
}

TEST_F(HubMarksTest, TheRechargeButtonShinesUntilItsGiftIsTaken) {
  const auto& button = dynamic_cast<CZAVBtn&>(Node("btn_first_recharge"));
  EXPECT_TRUE(Shines("node_first_recharge"));
  YRBridge::SendRecvFirstChargePackage();
  Run(200ms);
  EXPECT_FALSE(Shines("node_first_recharge"));
  EXPECT_TRUE(button.GetIsSelected());
  Role().UpdateFirstChargeIden(0);
  Raise(YRDefine::Event::updateRoleAttrInfoEvent);
  EXPECT_FALSE(button.GetIsSelected());
}

TEST_F(HubMarksTest, TheProposalLetterBobsInItsPlace) {
  const CZAVNode &letter = Node("node_proposal_letter"), &button = Node("btn_proposal_letter");
  const float rest = button.GetPositionY();
  Role().SetMarriageProposalCount(1);
  for (int time = 0; time < 2; ++time) {
    Raise(YRDefine::Event::update_proposal_num_event);
    Run(100ms);
  }
  EXPECT_EQ(letter.GetPosition(), Node("node_proposal_letter_show").GetPosition());
  EXPECT_GT(button.GetPositionY(), rest);
  Role().SetMarriageProposalCount(0);
  Raise(YRDefine::Event::update_proposal_num_event);
  EXPECT_EQ(letter.GetPosition(), Node("node_proposal_letter_hide").GetPosition());
}

TEST_F(HubMarksTest, AHeartAsksForTodaysKindness) {
  const auto heartAfter = [&](const MarriageRecord& marriage) {
    YRCacheManager::GetMarriageCacheModel().UpdateMarriageInfo(marriage);
    Run(20ms);
    return !Node("node_marriage").GetChildren().empty();
  };
  const auto married = [](std::uint8_t done) {
    return MarriageRecord{.husband_role_name = "Bo", .wife_role_name = "Wen", .interaction_num = done};
  };
  Role().UpdateLvNum(YRDefine::FunctionsOpenedByLevel::YR_Marriage);
  YRCacheManager::GetVipCacheModel().table.level = 0;  // three a day
  Role().SetMarriageProposalCount(2);
  EXPECT_TRUE(heartAfter(married(2)));
  EXPECT_EQ(Role().GetMarriageProposalCount(), 0);
  EXPECT_FALSE(heartAfter(married(3)));
  EXPECT_TRUE(heartAfter(married(0)));
  EXPECT_FALSE(heartAfter({}));
}

TEST_F(HubMarksTest, ABubbleComesAndGoes) {
  const CZAVNode& bubble = Node("node_kitchen_paopao");
  const auto now = static_cast<int>(YRUtils::GetExactServerTime() / 1000);
  server.Push(3093, List8({{I16(7), U8(1), I32(now + 9)}}));
  Run(7s);
  EXPECT_FALSE(bubble.GetIsVisible());
  Run(4s);
  EXPECT_TRUE(bubble.GetIsVisible()) << "the dish is done, and nobody tells";
  EXPECT_EQ(bubble.GetRunningActions(), 1);
  Run(5s);
  EXPECT_FALSE(bubble.GetIsVisible());
  Run(6s);
  EXPECT_TRUE(bubble.GetIsVisible());
}

TEST_F(HubMarksTest, ANewNameIsKnownEverywhere) {
  YRBridge::SendRoleName_1012("Lan Yu", 1108);
  Run(200ms);
  EXPECT_EQ(Role().GetRoleName(), "Lan Yu");
  EXPECT_TRUE(Sees("Lan Yu"));
}

TEST_F(HubMarksTest, TheMainTaskIsShownUntilItsEnd) {
  const auto push = [&](const Practice::Bytes& tasks) {
    server.Push(3052, tasks);
    Run(500ms);
  };
  const CZAVNode& button = Node("datagrid_task");
  push(List32({{I32(1020), Text(""), U8(1)}}));
  EXPECT_TRUE(button.GetIsVisible());
  EXPECT_TRUE(YRUtils::GetTalkTaskEnabled());
  push(List32({{I32(1020), Text(""), U8(2)}}));
  EXPECT_TRUE(Sees("Task done"));
  push(List32({}));
  EXPECT_FALSE(button.GetIsVisible());
}
