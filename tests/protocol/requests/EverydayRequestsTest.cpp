/*
 * Drives the cards, items, friends, mail and raid requests against a practice server and checks
 * that both sides agree on the layout of every message. The table pairs a reply's id with the call
 * that provokes it and the reader that must use it up, and TryAll walks it from top to bottom in
 * one world, so earlier rows change what later rows find. The other request tests look at the
 * bytes that leave the client, or at requests that must not leave at all. The last tests need no
 * server: they feed hand-built replies to the handlers and look at the resulting mail page, bag
 * and team.
 */
#include "data/cache/FightReport.h"
#include "data/cache/FriendRecords.h"
#include "data/cache/YRChatModel.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "framework/ReplyWait.h"
#include "module/friends/PlayerCard.h"
#include "practice/player/Meters.h"
#include "practice/World.h"
#include "protocol/requests/BattleReports.h"
#include "protocol/requests/Cards.h"
#include "protocol/requests/DailyRewards.h"
#include "protocol/requests/Friends.h"
#include "protocol/requests/Items.h"
#include "protocol/requests/Mail.h"
#include "protocol/requests/Mall.h"
#include "protocol/requests/Payment.h"
#include "protocol/requests/Players.h"
#include "protocol/requests/Raid.h"
#include "protocol/requests/Servants.h"
#include "tests/data/StateTest.h"
#include "tests/protocol/requests/Exchange.h"
#include "util/server/Requests.h"

namespace {

using namespace YRBridge;
using namespace Practice;
using testing::IsEmpty;
using Ids = std::vector<std::int64_t>;

/// Cards, chat, items, gifts, friends, mail and raids.
struct EverydayRequestsTest : ExchangesTest {
  // The base class has already connected to the game server, so this only puts the world into the
  // state that the table expects.
  EverydayRequestsTest() {
    YRCacheManager::GetRoleInfoModel().table.accountInfo.roleName = "Lan Yue";
    // Two cards that can be reborn, and what pays for it.
    auto& cards = server.world.Get<Practice::Cards>().all;
    // Cards 5 and 9 are the ones that rows 1144 and 1149 send in for rebirth. They get levels 40
    // and 50 here, before the first request.
    for (Practice::Card& card : cards)
      if (card.uuid == 5 || card.uuid == 9) card.level = card.uuid == 5 ? 40 : 50;
    cards.push_back({.uuid = 30, .id = 3005});
    server.world.Get<Practice::Items>().all.push_back({30, 1112, 16});
    // Chat runs over a socket of its own, on a port that has to be asked from the server. Without
    // this connection, and the time to complete it, rows 500 to 505 would get no reply.
    sockets.ConnectChatServer("chat_server", "127.0.0.1", PortOf(server.chat), false);
    Run(100);
  }
};

// Reply 502 names the receiver as well as the sender, while 501 and 503 are read as Line, without
// one. Using the wrong one of the two would misplace the bytes that follow the sender.
struct WhisperLine {
  ChatSender sender;
  ChatReceiver receiver;
  std::string content;
};
struct Line {
  ChatSender sender;
  std::string content;
};

// The number is the id of the awaited reply, which is not always that of the request: 3025 answers
// request 1173, and 3027 and 3028 both answer 1136, which therefore is sent three times. Nothing
// as reader demands an empty body, whereas ByItsScreen only demands that a reply arrives. Keep the
// order, since the world is not reset between rows: Gao is added by 1132 before 1133 deletes him,
// and mail 1 is read and its award taken before 1025 deletes mails 1 and 3.
const Exchange everydayExchanges[] = {
    {1143, [] { SendStrengthMessage_1143(1, 5, Ids{7, 8}); }, As<StrengthMessage_1143>},
    {1144, [] { SendCardReborn_1144(1, 5, 1105); }, As<CardReborn_1144>},
    {1149, [] { SendEquipmentReborn_1149(2, 9, 0); }, As<EquipmentReborn_1149>},
    {1145, [] { SendEquipChangeMessage_1145(1, 9, 1); }, As<EquipChangeMessage_1145>},
    {1146, [] { SendTeamRoleCardChangeMessage_1146(5, 1); }, As<TeamRoleCardChangeMessage_1146>},
    {1178, [] { SendTeamChoice_1178(2); }, As<std::uint8_t>},
    {1147, [] { SendExchangeFragmentMessage_1147(7); }, As<ExchangeFragmentMessage_1147>},
    {1172, [] { SendPVEMessage_1172(); }, As<std::int64_t>},
    {3025, [] { SendFightIdMessage_1173(42); }, As<FightReport>},

    {500, [] { SendLoginToChatServerMessage_500(); }, ByItsScreen},
    {501, [] { SendWorldMessage("Good evening"); }, As<Line>},
    {502, [] { SendWhisper_502("Lady Wen", "Tea?"); }, As<WhisperLine>},
    {503, [] { SendFamilyMessage_503("Good evening"); }, As<Line>},
    {505, [] { SendWhisperPartnerQuery_505("Lady Wen"); }, As<WhisperPartner_505>},

    {1031, [] { SendPropUse_1031(4, 2); }, As<PropUseMessage_1031>},
    {1051, [] { SendPropCardAwards_1051("GOOSE"); }, As<PropCardAwards_1051>},
    {1161, [] { SendMallYuanbaoBuy_1161(2015, 1); }, As<MallYuanbaoBuyMessage_1161>},
    {1162, [] { SendMallYinliangBuy_1162(3101, 2); }, As<MallYinliangBuyMessage_1162>},
    {1164, [] { SendMallLimitsQuery_1164(); }, As<Counted<std::int32_t, MallLimitItem>>},
    {1165, [] { SendRebateQuery_1165(); }, As<Counted<std::int32_t, MallRebate>>},
    {1050, [] { SendRecvFirstChargePackage(); }, As<RecvFirstChargePackage>},
    {1231, [] { SendRecvVipPackage(1301); }, As<RecvVipPackage>},
    {1232, [] { SendRecvDailyVipPackage(); }, Nothing},
    {1052, [] { SendLoginAward_1052(2); }, As<LoginAward_1052>},
    {1236, [] { SendSignIn_1236(); }, As<SignIn_1236>},

    {1071, [] { SendQueryPlayerInfoMessage_1071("Lady Wen"); }, As<PlayerCard>},
    {1072, [] { SendTeamQuery_1072("Lady Wen"); }, ByItsScreen},
    {1074, [] { SendFriendLike_1074("Lady Wen"); }, ByItsScreen},
    {1075, [] { SendFriendTurn_1075("Lady Wen"); }, ByItsScreen},
    {1076, [] { SendSignatureQuery_1076("Lady Wen"); }, ByItsScreen},
    {1077, [] { SendMansionVisit_1077("Lady Wen"); }, ByItsScreen},
    {1131, [] { SendConfirmAddFriendMessage_1131("Mei"); }, As<ConfirmAddFriendMessage_1131>},
    {1132, [] { SendAddDislikeMessage_1132("Gao"); }, As<AddDislikeMessage_1132>},
    {1133, [] { SendDeleteOtherMessage_1133(0, "Gao"); }, As<DeleteOtherMessage_1133>},
    {1134, [] { SendRandomAddFriends_1134(); }, As<RandomAddFriends_1134>},
    {1135, [] { SendAskToAddFriendMessage_1135("Mei"); }, As<AskToAddFriendMessage_1135>},
    {1136, [] { SendQueryFriendsAndEnemiesMessage_1136(); }, Nothing},
    {3027, [] { SendQueryFriendsAndEnemiesMessage_1136(); }, As<Counted<std::uint8_t, FriendInfo>>},
    {3028, [] { SendQueryFriendsAndEnemiesMessage_1136(); }, As<Counted<std::uint8_t, EnemyRecord>>},
    {1137, [] { SendRefuseAddFriendMessage_1137("Mei"); }, As<RefuseAddFriendMessage_1137>},

    {3091, [] { SendServantsQuery_1078(); }, As<RoleTradeInfo>},
    {3092, [] { SendServantsQuery_1078(); }, As<Counted<std::int16_t, SlaveInfo>>},
    {1079, [] { SendServantMarketQuery_1079(1, 5); }, ByItsScreen},
    {1080, [] { SendServantPurchase_1080("Lady Wen"); }, ByItsScreen},
    {1081, [] { SendServantRelease_1081("Mei"); }, ByItsScreen},
    {1082, [] { SendFreedomPurchase_1082(); }, ByItsScreen},
    {1083, [] { SendServantJob_1083(2, "Mei"); }, ByItsScreen},
    {1084, [] { SendServantNewsQuery_1084(); }, ByItsScreen},
    {1085, [] { SendPlayerServantsQuery_1085("Lady Wen"); }, ByItsScreen},
    {1086, [] { SendServantAward_1086(2, ""); }, ByItsScreen},

    {1021, [] { SendGetMailListMessage_1021(1, 0, 1, 2); }, As<GetMailListMessage_1021>},
    {1021, [] { SendGetMailListMessage_1021(1, 0, 2, 2); }, As<GetMailListMessage_1021>},
    {1022, [] { SendReadMailMessage_1022(1); }, Nothing},
    {1023, [] { SendGetMailAwardMessage_1023(1); }, As<GetMailAwardMessage_1023>},
    {1024, [] { SendWriteMailMessage_1024("Lady Wen", "Tea?"); }, Nothing},
    {1025, [] { DeleteMailMessage_1025(Ids{1, 3}); }, Nothing},
    {1026, [] { SendUnreadMailsQuery_1026(); }, As<std::int32_t>},

    {1191, [] { SendQueryRaidProgress_1191(); }, ByItsScreen},
    {1192, [] { SendRaidBattle_1192(1002); }, As<RaidBattle_1192>},
    {1193, [] { SendResetRaid_1193(0); }, Nothing},
    {1194, [] { SendStartFastRaid_1194(); }, As<StartFastRaid_1194>},
    {1195, [] { SendExecuteSingleFastRaid_1195(1001, 100'101); }, As<ExecuteSingleFastRaid_1195>},
    {1196, [] { SendFinishFastRaid_1196(); }, As<FinishFastRaid_1196>},
};

TEST_F(EverydayRequestsTest, BothSidesAgreeOnEveryByte) {
  // This has to happen before the table runs, because row 1031 uses item 4 and its reply is
  // checked like the others.
  server.Do(
      [](Practice::Reply& reply) { Spend(reply, Practice::Meter::Strength, 50); });  // so that she can eat
  TryAll(everydayExchanges);
}

// Several values can share one text field, and a value that the caller leaves out still takes up
// its field. The expected bodies are spelled out here so that a change of separator or filler
// shows.
TEST_F(EverydayRequestsTest, WhatIsWrittenInOneText) {
  // A request that never arrived yields the text "nothing", so the comparison fails with a
  // readable difference instead of following a null pointer.
  const auto sent = [this](int id) { return server.Last(id) ? server.Last(id)->body : Text("nothing"); };
  // The caller gives an item and a number, yet the body has a third field, which the client fills
  // with "nil".
  SendPropUse_1031(4, 2);
  // A single id goes out as the plain text "3", without a separator, in the field that otherwise
  // holds a list.
  DeleteMailMessage_1025(3);
  // The list form joins the ids with commas, so 7 and 8 become "7,8".
  SendExchangeFragmentMessage_1147(Ids{7, 8});
  // A whisper has to start with "@" and needs a colon after the name. This line lacks the first
  // and the next one lacks the second, so neither may produce a 502.
  SendWhisperMessage("Lady Wen: no name");
  SendWhisperMessage("@nobody");
  Run(100);
  EXPECT_EQ(sent(1031), (Bytes{I16(4), I16(2), Text("nil")}));
  EXPECT_EQ(sent(1025), Text("3"));
  EXPECT_EQ(sent(1147), Text("7,8"));
  EXPECT_EQ(server.Count(502), 0);
  // Only the first colon ends the name. The rest is content and keeps its own colon: "Lady Wen"
  // and "At ten: tea".
  SendWhisperMessage("@Lady Wen:At ten: tea");
  Run(100);
  EXPECT_EQ(sent(502), (Bytes{Text("Lady Wen"), Text("At ten: tea")}));
}

// A request that its sender drops gets no reply, so a spinner shown for it would never be taken
// away by one. Each sender here has a reason to drop its request, and the wait must notice that.
TEST_F(EverydayRequestsTest, NobodyWaitsForWhatWasNotAsked) {
  // Mirrors the spinner: true from the moment it is shown until it is hidden, so it tells after
  // each call whether the player would be left waiting.
  bool waits = false;
  auto& wait = The<ReplyWait>();
  wait.showSpinner = [&] { waits = true; };
  wait.hideSpinner = [&] { waits = false; };
  // This is what makes the whisper partner query unsendable; the other four calls fail because of
  // their own arguments.
  sockets.CloseChatServerSocket();
  // The unary plus turns each lambda into a plain function pointer. Without it every lambda would
  // have its own type and the braced list could not be formed.
  for (void (*send)() :
       {+[] { SendPropUse_1031(std::nullopt, 1); }, +[] { SendPropUse_1031(4, 0); },
        +[] { SendLoginAward_1052(0); },
        +[] { SendPropCardAwards_1051(std::string(40'000, 'x')); },  // more than a text can hold
        +[] { SendWhisperPartnerQuery_505("Lady Wen"); }}) {
    wait.Send({.hasSpinner = true}, send);
    EXPECT_FALSE(waits);
  }
  Run(100);
  // Counts cannot be negative, so a sum of zero proves that none of the four kinds reached the
  // server.
  EXPECT_EQ(server.Count(1031) + server.Count(1052) + server.Count(1051) + server.Count(505), 0);
}

// The reply does not say how many mails follow. The reader has to work it out from page, pages and
// total, and a wrong result would read past the end or leave mails behind.
TEST(MailPages, AllAreFullButTheLast) {
  Game game;
  struct Case {
    int page, pages, total;
    std::size_t mails;
  };
  // One mail with empty texts. Its field order must match what the reader takes for each mail,
  // otherwise the second mail of a page would start at the wrong byte.
  const Bytes mail{I64(1), U8(0), I32(0), Text(""), Text(""), U8(1), U8(0), U8(0), Text("")};
  // Twelve mails at five a page make three pages: page 1 holds 5, page 3 holds 12 - 2 * 5 = 2, and
  // page 4 lies past the end and holds none. An empty mailbox may report one page or zero, and
  // both must give no mails.
  for (const auto& [page, pages, total, mails] :
       {Case{1, 3, 12, 5}, {3, 3, 12, 2}, {4, 3, 12, 0}, {1, 1, 0, 0}, {1, 0, 0, 0}}) {
    // The 5 is the size of a full page and stays the same on the short last page, so it cannot be
    // taken as the number of mails that follow.
    Bytes body{U8(0), U8(0), I16(5), I32(page), I32(pages), I32(total)};
    for (std::size_t i = 0; i < mails; ++i) body = {body, mail};
    ZAVByteArray pack(ZAVByteArray::Endian::Big, body.raw);
    GetMailListMessage_1021 reply;
    Receive(pack, reply);
    EXPECT_EQ(reply.mails.size(), mails) << page << " of " << pages;
    // Pages count from 1 on the wire and from 0 in the reply, even for a page past the end: 4
    // becomes 3.
    EXPECT_EQ(reply.pageIndex, page - 1);
  }
}

/// What the replies change among the player's cards.
struct CardRepliesTest : StateTest {
  YRBagCacheModel& bag = YRCacheManager::GetBagDataModel();
  YRTeamCacheModel& team = YRCacheManager::GetTeamCacheModel();

  // Card 1 stands at place 2 of the team. Cards 2 and 3 are spares outside it, to be used up as
  // material, and card 9 is the equipment; "0,0,0" means no place.
  CardRepliesTest() {
    Own({.card_uuid = 1, .card_type = 1, .card_pos = "2,0,0"}, {});
    for (const std::int64_t spare : {2, 3})
      Own({.card_uuid = spare, .card_type = 1, .card_pos = "0,0,0"}, {});
    Own({.card_uuid = 9, .card_type = 3, .card_pos = "0,0,0"}, {});
  }
  template <class Reply>
  static void Read(const Bytes& body) {
    ZAVByteArray pack = Body(body);
    Reply reply;
    Receive(pack, reply);
  }
};

// The server does not report used-up cards separately, so the handlers must remove them from the
// bag by the ids that the reply repeats.
TEST_F(CardRepliesTest, MaterialLeavesTheBag) {
  // The text "2" names the card given as material, and the second field is the card that is
  // reborn.
  const auto reborn = [](int payment, std::int64_t card) {
    return Bytes{U8(payment), I64(card), I32(1), Text("2"), I16(0), I16(1)};
  };
  // Payment by item must not touch the cards, even though the reply still names card 2.
  Read<CardReborn_1144>(reborn(RebornType::materialItem, 1));
  // With an unknown card the reply is ignored as a whole, so its material stays too. The check
  // below covers both replies.
  Read<CardReborn_1144>(reborn(RebornType::duplicates, 77));  // not in the bag
  EXPECT_NE(bag.GetCardItemByCardUId(2), nullptr);
  Read<CardReborn_1144>(reborn(RebornType::duplicates, 1));
  EXPECT_EQ(bag.GetCardItemByCardUId(2), nullptr);
  // Here card 1 is strengthened and card 3 is the material. Only the material may go.
  Read<StrengthMessage_1143>({I32(1), U8(0), I16(1), I64(1), Text("3")});
  EXPECT_EQ(bag.GetCardItemByCardUId(3), nullptr);
  EXPECT_NE(bag.GetCardItemByCardUId(1), nullptr);
}

// Equipment has no place of its own: it takes over the one of its wearer, so putting it on works
// only if both cards are known and the wearer is in the team.
TEST_F(CardRepliesTest, EquipmentGoesWhereItsWearerStands) {
  const auto change = [](std::int64_t wearer, std::int64_t equipment, bool puts) {
    Read<EquipChangeMessage_1145>({I64(wearer), I64(equipment), U8(puts), I64(0)});
  };
  // These three replies must each leave the team without equipment, which a single check
  // afterwards confirms.
  change(77, 9, true);  // no such wearer
  change(1, 77, true);  // no such equipment
  change(2, 9, true);   // not in the team
  EXPECT_THAT(team.GetCurTeamCardUidListByType(3), IsEmpty());
  change(1, 9, true);
  // The wearer stands at 2, so card 9 is now found at place 2 among cards of type 3. The pointers
  // are compared, so the team must show the bag's own card and not a copy.
  EXPECT_EQ(team.GetCardModelByCardTypeAndPos(3, 2), bag.GetCardItemByCardUId(9));
  change(1, 9, false);
  EXPECT_EQ(team.GetCardModelByCardTypeAndPos(3, 2), nullptr);
}

}  // namespace
