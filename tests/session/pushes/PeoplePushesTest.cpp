/*
 * Sends pushes about other people (friends, enemies, servants, teams, mail and chat) and checks
 * the caches and windows they reach. Small functions write the rows in the order in which the
 * client reads them, so moving a field shifts all that follow. Most values in a row differ, which
 * lets a check tell which field was read. Cases within one test share the same caches and rely on
 * what earlier cases left there.
 */
#include "common/Notices.h"
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "module/team/PlayerTeam.h"
#include "platform/texts/XMLManager.h"
#include "tests/session/pushes/PushTest.h"
#include "util/chat/YRChatManager.h"
#include "util/chat/YRChatWhisperManager.h"

using YRCacheManager::GetFriendsAndEnemiesCacheModel;

namespace {

using PeoplePushesTest = PushTest;

// The last number, 6, is the one expected as praiseNum, so it also shows that every field before
// it was read with the right width.
Bytes Friend(std::string_view name, int id) {
  return {Text(name), I16(20), U8(0), I32(1),   I32(2), I32(3), I32(4),   I32(5), Text(""), U8(1),
          I32(id),    I32(30), U8(1), Text(""), U8(1),  U8(4),  Text(""), U8(0),  I32(6)};
}
Bytes Enemy(std::string_view name, int id) {
  return {Text(name), I16(20), U8(0),    I32(1), I32(2),  I32(3),
          I32(4),     I32(5),  Text(""), U8(1),  I32(id), U8(2)};
}
// The closing 8 is expected as dayInteractTime; a wrong width anywhere earlier in the row would
// spoil it.
Bytes Servant(std::string_view name) {
  return {Text(name), I32(1), Text(""), U8(0), U8(0),  I16(9), U8(1),
          U8(2),      I32(3), I32(4),   U8(5), I32(6), I32(7), I32(8)};
}

TEST_F(PeoplePushesTest, FriendsAndEnemiesComeChangeAndGo) {
  // The cache is reached through a global accessor, so it is emptied first. The later total of 0
  // enemies then depends on these pushes alone.
  GetFriendsAndEnemiesCacheModel().RemoveAll();
  GetFriendsAndEnemiesCacheModel().SetHasQueryData(false);
  const auto ofFriend = [](std::string_view name) {
    return GetFriendsAndEnemiesCacheModel().GetFriendsInfoByName(name);
  };
  // Pushes 3084 and 3086 find a friend by id, here 21 for Mei, while 3053 goes by name. The first
  // byte of 3053 chooses the list: 1 removes a friend and 0 an enemy, while 7 removes nobody, so
  // Rong stays.
  Expect({
      {3027, List8({Friend("Mei", 21), Friend("Rong", 22)}), "",
       [&] { EXPECT_EQ(ofFriend("Rong")->praiseNum, 6); }},
      {3028, List8({Enemy("Hua", 31)}), "",
       [] { EXPECT_EQ(GetFriendsAndEnemiesCacheModel().GetEnemiesInfoByName("Hua")->camp_id, 2); }},
      {3084, {U8(0), I32(21)}, "", [&] { EXPECT_EQ(ofFriend("Mei")->online, 0); }},
      {3086, {U8(4), I32(21), Text("Snow")}, "", [&] { EXPECT_EQ(ofFriend("Mei")->sign, "Snow"); }},
      {3053, {U8(1), Text("Mei")}, "", [&] { EXPECT_FALSE(ofFriend("Mei")); }},
      {3053,
       {U8(0), Text("Hua")},
       "",
       [] { EXPECT_EQ(GetFriendsAndEnemiesCacheModel().GetEnemiesTotalNum(), 0); }},
      {3053, {U8(7), Text("Rong")}, "", [&] { EXPECT_TRUE(ofFriend("Rong")); }},
  });
}

TEST_F(PeoplePushesTest, ServantsAreCounted) {
  const auto servants = [] { return GetFriendsAndEnemiesCacheModel().GetRoleTradeInfoTab().roleSlaveNum; };
  const Bytes standing{Text("Lan Yue"), I32(1), Text(""), U8(0), U8(1), I16(30), U8(0),
                       I32(2),          I32(3), Text(""), U8(4), U8(5), U8(1)};
  // The count first comes from the standing itself, whose last byte but one is 5. A servant list
  // then replaces it with its own length, so two servants give 2 and an empty list gives 0 and
  // clears the table.
  Expect({
      {3091, standing, "RoleTradeInfoChanged", [&] { EXPECT_EQ(servants(), 5); }},
      {3092, List16({Servant("An"), Servant("Bo")}), "RoleTradeSlaveInfoChanged",
       [&] {
         EXPECT_EQ(servants(), 2);
         EXPECT_EQ(GetFriendsAndEnemiesCacheModel().GetRoleNameByTab("Bo")->dayInteractTime, 8);
       }},
      {3092, List16({}), "RoleTradeSlaveInfoChanged",
       [&] {
         EXPECT_EQ(servants(), 0);
         EXPECT_TRUE(GetFriendsAndEnemiesCacheModel().GetSlaveTab().empty());
       }},
  });
}

TEST_F(PeoplePushesTest, TheTeamOfAPlayer) {
  const auto card = [](int place, const std::vector<Bytes>& equipment) {
    return Bytes{U8(place), U8(1), I32(5001), I16(9), I16(0), I16(0), I32(7), I32(8), List8(equipment)};
  };
  const auto worn = [](int type) { return Bytes{U8(type), I32(24001), I16(type), I16(0)}; };
  // One card wears three pieces and the other none, so an empty equipment list is read as well.
  Push({Text("Mei"), List8({card(1, {worn(2), worn(3), worn(4)}), card(3, {})})}, 1072);
  // This is an assertion that stops the test, because the window found here is closed two steps
  // later.
  ASSERT_TRUE(LogicManager::FindLogic("YRLineUpLogic"));
  EXPECT_FALSE(scene->PassesTouch()) << "nothing else takes touches while it is looked at";
  // The window is closed at once, without running frames, so the scene must take touches again
  // right away.
  ZAVLogicUtil::CloseLogicNow(LogicManager::FindLogic("YRLineUpLogic"));
  EXPECT_TRUE(scene->PassesTouch());
}

TEST_F(PeoplePushesTest, MailIsCounted) {
  // Push 3005 carries no count; the 4 comes from this answer to 1026, which must be ready before
  // the push. Each 1022 then takes one off, 4 to 3, but after 1026 has set 0 the count stays at 0
  // and does not turn negative.
  server.Answer(1026, I32(4));
  Expect({
      {3005, U8(0), "PostSocketLiner", [&] { EXPECT_EQ(Role().GetMailCountNotReaded(), 4); }},
      {1022, {}, "", [] { EXPECT_EQ(Role().GetMailCountNotReaded(), 3); }},
      {1026, I32(0), "PostSocketLiner", {}},
      {1022, {}, "", [] { EXPECT_EQ(Role().GetMailCountNotReaded(), 0); }},
  });
  EXPECT_TRUE(Sees(XMLManager::GetString("you_got_a_new_message")));
  Push(Text("Mei"), 1135);
  EXPECT_TRUE(Sees("Mei would like to be your friend."));
}

TEST_F(PeoplePushesTest, LinesReachTheChat) {
  const auto person = [](std::string_view name) {
    return Bytes{U8(0), Text(""), U8(1), U8(2),    Text(name), I32(9),
                 U8(1), I32(3),   U8(0), Text(""), Text(""),   I16(1001)};
  };
  // The player's own entry is laid out differently from another person's: the id stands where the
  // name would be, and the name comes last.
  const Bytes me{U8(0),  Text(""), U8(1),    U8(2),    I32(10001), U8(1),
                 I32(3), U8(0),    Text(""), Text(""), I16(1),     Text("Lan Yue")};
  // The four lines are sent without running the client in between, so it has to handle them
  // together.
  server.Push(501, I32(100), person("Mei"), Text("Hello"));
  server.Push(503, I32(100), person("Mei"), Text("Family"));
  server.Push(502, I32(100), person("Mei"), me, Text("Psst"));
  server.Push(305, U8(0), Text("#All"));
  Run(200ms);
  // Of the four lines two end up in the general list. The family line is looked up in the league
  // list and the whisper under the name of its sender.
  EXPECT_EQ(YRChatManager::GetAllChatList().size(), 2u);
  EXPECT_EQ(YRChatManager::GetLeagueChatList().back()->content, "Family");
  EXPECT_EQ(YRChatWhisperManager::GetWhisperDataByRoleName("Mei")->count, 1);
}

}  // namespace
