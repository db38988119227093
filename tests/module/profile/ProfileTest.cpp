/*
 * Checks the profile of the player: her words, the values that change while it is open, a picture
 * of her own and the countdown of her meters. OpenProfile comes first in the tests, and Shown
 * reads a label by its name.
 */
#include "common/ServerTime.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "module/profile/Doors.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "tests/PalaceTest.h"

namespace {

using namespace YRDefine;

struct ProfileTest : PalaceTest {
  void OpenProfile() { Open(UIView::roleinfo); }
  std::string Shown(std::string_view label) { return Find<CZAVLabel>(label).GetString(); }
};

TEST_F(ProfileTest, HerWordsAreCleanedAndKept) {
  OpenProfile();
  Picture("profile-2");
  auto* profile = LogicManager::FindLogic("YRRoleInfoLogic");
  ZAVLogicUtil::OpenLogic(UIView::rolesignaturepop, profile);
  Run(200ms);
  Type("txf_msg", "Plum blossom");
  Picture("profile-3-words");
  // A refusal has to keep the window open, so that she can send her words again without typing
  // them anew.
  server.Refuse(1010, 101);
  Tap("MessageBtn1");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRRoleSignaturePopLogic"));
  server.TakeOrder("allow 1010");
  Tap("MessageBtn1");
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRRoleSignaturePopLogic"));
  EXPECT_EQ(Shown("lbl_signature"), "Plum blossom");
}

TEST_F(ProfileTest, WhatChangesIsReadAtOnce) {
  OpenProfile();
  constexpr int charm = 11;
  server.Push(3029, U8(charm), Text("5000"));
  Run(100ms);
  EXPECT_EQ(Shown("lbl_meili"), "5000");
  server.Push(1012, Text("Plum"));
  Run(100ms);
  EXPECT_EQ(PartOf<CZAVLabel>(Find("datagrid_card_small"), "label_name")->GetString(), "Plum");
}

TEST_F(ProfileTest, APictureOfHerOwnMayBeThoughtBetterOf) {
  // The chooser holds this by reference, so filling it in the second round changes what is handed
  // over. Empty means that she took no picture, and then 1009 must not be sent.
  std::string picture;
  The<Device>().choosePicture = [&](const auto& chosen) { chosen(picture); };
  server.Answer(1009, U8(2), Text(""));
  OpenProfile();
  for (const bool takesOne : {false, true}) {
    if (takesOne) picture = "bytes";
    Tap("btn_change");
    Run(100ms);
    Tap("btn_cus");
    Run(300ms);
    EXPECT_FALSE(IsOpen("YRImageSelectLogic"));
    EXPECT_EQ(server.Last(1009) != nullptr, takesOne);
  }
}

TEST_F(ProfileTest, CountsDownToAFullMeter) {
  OpenProfile();
  auto& meters = YRCacheManager::GetStrengthAndEnergyCacheModel();
  const auto now = static_cast<std::int32_t>(YRUtils::GetCurrServerTime() / 1000);
  // The meter is full in 1000 seconds, which is 00:16:40. Four points take 942 of them, so the
  // next one is due in 58. About two seconds less is expected, with two values allowed, since a
  // second may turn while the window opens.
  meters.table.stregth = {now - 300, now + 1000};
  Tap("btn_details");
  Run(600ms);
  EXPECT_THAT(Shown("lbl_strength_recv_total"), testing::AnyOf("00:16:38", "00:16:39"));
  EXPECT_THAT(Shown("lbl_strength_recv_next"), testing::AnyOf("00:00:56", "00:00:57"))
      << "a point takes 235.5 seconds";
  EXPECT_EQ(Shown("lbl_energy_recv_total"), "00:00:00");
  Picture("profile-4-details");
  Tap("btn_close_roleinfo");
  Run(100ms);
  EXPECT_FALSE(IsOpen("YRRoleInfoDetailsLogic"));
}

}  // namespace
