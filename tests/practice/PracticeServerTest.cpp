/*
 * Tries the practice server from the client's end: the order of pushes and replies, complaints
 * about wrong requests, answers set by a test, the player's state, and the web. Game requests go
 * out through `sockets` and are answered while Run is at work; then `events`, `packs` and
 * `server.problems` tell what happened. Web requests go through Post, which settles the server
 * itself.
 */
#include "practice/PracticeServer.h"

#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "platform/http/HttpClient.h"
#include "practice/World.h"
#include "tests/practice/OnTheWire.h"

using Practice::I16, Practice::I32, Practice::Raw, Practice::Text, Practice::U8;
using testing::ElementsAre, testing::HasSubstr, testing::StartsWith;

namespace {

// Ids of no real message.
const Practice::Answers probes{
    {9001,
     [](Practice::Reply& reply, std::string_view name, std::uint8_t) {
       // The push is made before the reply is filled, yet that doesn't fix their order on the
       // wire: TakeOrder does. The parameters tell which fields a request must have, here a text
       // and a byte.
       reply.Push(9101, Text(name));
       reply.Add(I32(7));
     }},
    {9002, [](Practice::Reply& reply, std::uint8_t kind,
              ZAVByteArray& rest) { reply.Add(Raw(rest.ReadBuf(kind))); }},
};

class PracticeServerTest : public OnTheWire {
 protected:
  // This only begins to connect. The event of it comes with the first Run, which is why it heads
  // the first list of events below.
  PracticeServerTest() { Connect(); }

  static ZAVByteArray Request(int id, std::int16_t tag = 0) {
    return ZAVPacketBuffer::CreatePacket(static_cast<std::int16_t>(id), tag);
  }

  std::string Post(const std::string& path, std::string_view form) {
    // Stays "open" as long as no answer has come, which tells an ignored request from a refused
    // one, "fail".
    std::string result = "open";
    The<HttpClient>().Post(server.Domain() + path, form, [&](const std::string& text) { result = text; });
    server.Settle();
    return result;
  }
};

TEST_F(PracticeServerTest, PushesThatARequestCausesComeBeforeItsReplyOrAfterIt) {
  const auto ask = [this] {
    packs.clear();
    events.clear();
    sockets.SendToGameServer(Request(9001).AddUtf8("Lady Wen").AddByte(1));
    Run(100);
  };
  ASSERT_TRUE(server.TakeOrder("pushes first"));  // whatever this run of tests says
  ask();
  EXPECT_THAT(events, ElementsAre("SOCKET_TCP_CONNECTED", "9101", "9001"));
  // The connection's event has no message, so the pushed 9101 is packs[0] and the reply with its 7
  // is packs[1].
  EXPECT_EQ(packs[1]->GetInt(), 7);
  server.TakeOrder("pushes last");
  ask();
  EXPECT_THAT(events, ElementsAre("9001", "9101"));
  // The first 100 ms bring the reply alone; the push must follow within the next 200.
  server.TakeOrder("pushes late");
  ask();
  EXPECT_THAT(events, ElementsAre("9001"));
  Run(200);
  EXPECT_THAT(events, ElementsAre("9001", "9101"));
  EXPECT_FALSE(server.TakeOrder("pushes never"));
  EXPECT_THAT(server.problems, ElementsAre());
}

TEST_F(PracticeServerTest, EveryWrongRequestIsAProblem) {
  sockets.SendToGameServer(Request(9001));  // without its fields
  sockets.SendToGameServer(Request(1003).AddByte(1));
  sockets.SendToGameServer(Request(9009));
  // An answer set by hand doesn't spare a request the check of its fields: 9002 lacks its byte and
  // is reported all the same.
  server.Answer(9002);
  sockets.SendToGameServer(Request(9002));
  sockets.SendToGameServer(Request(1004, 3));
  Run(100);
  EXPECT_THAT(server.problems,
              ElementsAre(HasSubstr("9001 of 0 bytes is too short"), HasSubstr("1003 has 1 bytes too many"),
                          HasSubstr("no feature answers request 9009"), HasSubstr("9002 of 0 bytes"),
                          HasSubstr("1004 has a tag, 3")));
}

TEST_F(PracticeServerTest, ATestDecidesWhatIsAnswered) {
  server.Answer(1003, U8(5), Text("by hand"));
  server.Refuse(1004, 1234);
  server.Ignore(9002);
  sockets.SendToGameServer(Request(1003));
  sockets.SendToGameServer(Request(1004));
  sockets.SendToGameServer(Request(9002).AddByte(2).AddData("ab"));
  Run(100);
  // Three were sent, but the ignored one gets no reply. Its body is kept nevertheless, as Last
  // shows.
  ASSERT_EQ(packs.size(), 2u);
  EXPECT_EQ(packs[0]->GetByte(), 5);
  EXPECT_EQ(packs[0]->GetUtf8(), "by hand");
  EXPECT_EQ(packs[1]->GetErrCode(), 1234);
  EXPECT_EQ(server.Last(9002)->body, (Practice::Bytes{U8(2), Raw("ab")}));
  EXPECT_TRUE(server.problems.empty());
}

TEST_F(PracticeServerTest, ThePlayersStateComesWithHerEntryAndWhenAsked) {
  auto& player = server.world.Get<Practice::Player>();
  player.yuanbao = 77;
  sockets.SendToGameServer(Request(1003));
  Run(100);
  ASSERT_GT(packs.size(), 5u);
  // Her state is pushed ahead of the reply to her entry, so 3001 is first and 1003 last.
  EXPECT_EQ(packs.front()->GetID(), "3001");
  EXPECT_EQ(packs.front()->GetInt(), 77);
  EXPECT_EQ(packs.back()->GetID(), "1003");

  packs.clear();
  sockets.SendToGameServer(Request(1006).AddShort(3023));
  player.silver = 5;
  // The request above waits for Run, so this push overtakes it. The silver is set before, or the
  // push would show the old sum.
  server.PushState(3014);
  Run(100);
  ASSERT_EQ(packs.size(), 3u);
  EXPECT_EQ(packs[0]->GetID(), "3014");
  EXPECT_EQ(packs[0]->GetInt(), 5);
  EXPECT_EQ(packs[1]->GetID(), "3023");
}

TEST_F(PracticeServerTest, HerCardsAndItemsAreInTheGamesTables) {
  using namespace YRDefine::JSON;
  for (const auto& card : server.world.Get<Practice::Cards>().all) {
    // The cast gives both branches one type, the table of card rows, so that a single Find serves
    // either kind of card.
    const auto& table = card.type == 1
                            ? static_cast<const Table<CardRow>&>(ModelManager::GetJsonModel(card_define))
                            : ModelManager::GetJsonModel(card_equipment_define);
    EXPECT_NE(table.Find(card.id), nullptr) << card.id;
  }
  for (const auto& item : server.world.Get<Practice::Items>().all)
    EXPECT_NE(ModelManager::GetJsonModel(item_define).Find(item.id), nullptr) << item.id;
}

TEST_F(PracticeServerTest, MessagesCanComeInPieces) {
  // The text is longer than 4 bytes, so it can't go out at once. After half a second the client
  // has only a part and must not report a message yet.
  server.game.mostUnread = 4;
  server.Push(3001, Text("attributes"));
  Run(500);
  EXPECT_EQ(packs.size(), 0u);
  Run(500);
  EXPECT_EQ(packs.size(), 1u);
}

TEST_F(PracticeServerTest, TheAccountServerTellsWhereTheGameServerIs) {
  const std::string reply =
      Post("/rest/mirelot/pc/login.do",
           "pPort=lan%26yue&pWord=x&pOPR=1&pSID=7&pDevice=d&pMac=m&pModel=&pVer=&pChannel=&pExt=");
  EXPECT_THAT(reply, StartsWith(R"({"code":"0")"));
  EXPECT_THAT(reply, HasSubstr(server.game.Address()));
  EXPECT_THAT(reply, HasSubstr("lan&yue"));
  EXPECT_THAT(server.problems, ElementsAre());

  // One field is missing and one is unknown; both are reported for the same request.
  Post("/clientConfig.do", "platform=pc&operator=pc&channel=pc&product=1&colour=red");
  Post("/nowhere", "");
  EXPECT_THAT(server.problems,
              ElementsAre(HasSubstr("lacks the field version"), HasSubstr("does not know the field colour"),
                          HasSubstr("no feature answers /nowhere")));
}

TEST_F(PracticeServerTest, ATestDecidesHowTheWebAnswers) {
  const std::string large(5'000'000, 'x');
  server.Http("/a/patches.json", large);
  // Compared outside the macro: EXPECT_EQ would print both texts of five million letters on a
  // failure.
  EXPECT_TRUE(Post("/a/patches.json", "") == large);
  server.HttpRefuse("/a/patches.json", 500);
  EXPECT_EQ(Post("/a/patches.json", ""), "fail");
  server.HttpIgnore("/a/patches.json");
  EXPECT_EQ(Post("/a/patches.json", ""), "open");
  // A request that is still open must not hold up the next one.
  EXPECT_THAT(Post("/b/patches.json", ""), StartsWith("["));  // beside the open one
}

}  // namespace
