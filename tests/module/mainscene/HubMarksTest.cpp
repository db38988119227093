#include "module/mainscene/HubMarks.h"

#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "define/Features.h"
#include "engine/nodes/PartOf.h"
#include "module/mainscene/FlowerStage.h"
#include "module/mainscene/TopBar.h"
#include "protocol/requests/Payment.h"
#include "protocol/requests/Profile.h"
#include "tests/session/pushes/PushTest.h"
#include "util/Guide.h"

namespace {

struct FakeFlowers final : FlowerStage {
  CZAVNode* GetFlowerNode() override { return nullptr; }
  void SetSystemFlowerLayer(bool) override {}
};

/// A main scene with every node that the marks know, each 80 points wide.
struct HubMarksTest : PushTest {
  FakeFlowers flowers;
  HubMarks marks{*scene, *scene, flowers};
  YRRoleCacheModel& role = Role();

  HubMarksTest() {
    for (const char* name : {"node_first_recharge",
                             "node_activity",
                             "btn_activity",
                             "node_tribute",
                             "node_guanquan",
                             "node_practice",
                             "btn_practice",
                             "node_online",
                             "spt_tip_promotion",
                             "node_xuanxiu_num",
                             "node_proposal_num",
                             "node_proposal_letter",
                             "node_proposal_letter_show",
                             "node_proposal_letter_hide",
                             "btn_proposal_letter",
                             "node_marriage",
                             "node_stage_paopao",
                             "node_kitchen_paopao",
                             "datagrid_task",
                             "FlowerLayer",
                             "FireworkLayer"})
      Add<CZAVNode>(name);
    Add<CZAVBtn>("btn_first_recharge");
    Node("node_proposal_letter_show").SetPosition(500, 300);
    Node("node_proposal_letter_hide").SetPosition(700, 300);
    marks.Register();
    marks.OnLayoutLoaded();
  }
  template <class Kind>
  void Add(const char* name) {
    auto node = std::make_shared<Kind>();
    node->SetNodeName(name);
    node->SetAnchorPoint({0.5F, 0.5F});
    node->SetContentSize({80, 80});
    scene->GetView()->AddChild(node);
  }
  CZAVNode& Node(const char* name) { return *scene->GetView()->FindNode(name); }
  bool Shines(const char* name) { return Node(name).GetChildByTag(999) != nullptr; }
};

}  // namespace

TEST_F(HubMarksTest, TheExtraButtonsStandInARow) {
  namespace OpensAt = YRDefine::FunctionsOpenedByLevel;
  const struct {
    int level, rank;
    bool tribute;
    float banquet, award;
  } cases[]{{1, 0, false, 240, 60},
            {OpensAt::YR_GongWu, 2, false, 240, 110},
            {OpensAt::YR_GongWu, 3, true, 340, 110}};
  for (const auto& one : cases) {
    role.UpdateLvNum(one.level);
    role.table.attr.officer_rank = static_cast<std::int8_t>(one.rank);
    marks.ResetExtraBtnsPositionHandler();
    EXPECT_EQ(Node("node_first_recharge").GetPositionX(), 40);
    EXPECT_EQ(Node("node_activity").GetPositionX(), 140);
    EXPECT_EQ(Node("node_tribute").GetIsVisible(), one.tribute);
    EXPECT_EQ(Node("node_guanquan").GetPositionX(), one.banquet);
    EXPECT_EQ(Node("node_online").GetPositionX(), one.award);
  }
}

TEST_F(HubMarksTest, TheRechargeButtonShinesUntilItsGiftIsTaken) {
  role.table.firstChargeIden = 1;
  marks.ResetExtraBtnsPositionHandler();
  EXPECT_TRUE(Shines("node_first_recharge"));
  YRBridge::SendRecvFirstChargePackage();
  Run(200ms);
  EXPECT_FALSE(Shines("node_first_recharge"));
  EXPECT_TRUE(dynamic_cast<CZAVBtn&>(Node("btn_first_recharge")).GetIsSelected());
}

TEST_F(HubMarksTest, TheProposalLetterBobsInItsPlace) {
  role.SetMarriageProposalCount(1);
  for (int time = 0; time < 2; ++time) marks.OnProposalNumUpdateEventHandler(), Run(100ms);
  EXPECT_EQ(Node("node_proposal_letter").GetPositionX(), 500);
  EXPECT_GT(Node("btn_proposal_letter").GetPositionY(), 0);
  marks.ShowProposalLetter(false);
  EXPECT_EQ(Node("node_proposal_letter").GetPositionX(), 700);
  EXPECT_EQ(Node("btn_proposal_letter").GetPositionY(), 0);
}

TEST_F(HubMarksTest, AHeartAsksForTodaysKindness) {
  const auto married = [&](int done) {
    YRCacheManager::GetMarriageCacheModel().UpdateMarriageInfo(
        {.husband_role_name = "Bo",
         .wife_role_name = "Wen",
         .interaction_num = static_cast<std::uint8_t>(done)});
    Run(20ms);
    return !Node("node_marriage").GetChildren().empty();
  };
  role.UpdateLvNum(YRDefine::FunctionsOpenedByLevel::YR_Marriage);
  YRCacheManager::GetVipCacheModel().table.level = 0;
  role.SetMarriageProposalCount(2);
  marks.OnProposalNumUpdateEventHandler();
  EXPECT_TRUE(married(2));  // three are allowed without VIP
  EXPECT_EQ(Node("node_proposal_letter").GetPositionX(), 700) << "who is married gets no proposals";
  EXPECT_FALSE(married(3));
  EXPECT_TRUE(married(0));
  YRCacheManager::GetMarriageCacheModel().UpdateMarriageInfo({});
  Run(20ms);
  EXPECT_TRUE(Node("node_marriage").GetChildren().empty());
}

TEST_F(HubMarksTest, BubblesComeAndGo) {
  marks.RefreshCooking(false);
  marks.RefreshCooking(false);
  EXPECT_TRUE(Node("node_kitchen_paopao").GetIsVisible());
  EXPECT_EQ(Node("node_kitchen_paopao").GetRunningActions(), 1);
  Run(5s);
  EXPECT_FALSE(Node("node_kitchen_paopao").GetIsVisible());
  Run(6s);
  EXPECT_TRUE(Node("node_kitchen_paopao").GetIsVisible());
  marks.RefreshCooking(true);
  EXPECT_FALSE(Node("node_kitchen_paopao").GetIsVisible());
}

TEST_F(HubMarksTest, ANewNameIsKnownEverywhere) {
  struct FakeTop final : ZAVUILogicExtend, TopBar {
    std::string name;
    void OnRoleAttrInfoChangedCallback() override { name = Role().GetRoleName(); }
  };
  const auto bar = OpenFake<FakeTop>(YRDefine::Logic::common_top);
  YRBridge::SendMessage_1012("Lan Yu", 1108);
  Run(200ms);
  EXPECT_EQ(bar->name, "Lan Yu");
}

TEST_F(HubMarksTest, TheMainTaskIsShownWhileItRuns) {
  const auto task = [&](int id, int state) { Push(List32({{I32(id), Text(""), U8(state)}}), 3052); };
  task(1020, 1);
  marks.RefreshMainTaskStatus();
  EXPECT_TRUE(Node("datagrid_task").GetIsVisible());
  EXPECT_TRUE(YRUtils::GetTalkTaskEnabled());
  task(1020, 2);
  marks.RefreshMainTaskStatus();
  Run(500ms);
  EXPECT_TRUE(Sees("Task done"));
  Push(List32({}), 3052);
  marks.RefreshMainTaskStatus();
  EXPECT_FALSE(Node("datagrid_task").GetIsVisible());
}
