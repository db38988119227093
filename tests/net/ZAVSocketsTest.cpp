/*
 * Drives the game's connection against a practice server and compares the events it raises, in
 * their order. Run lets a number of milliseconds pass, during which connecting, sending, receiving
 * and reporting go on. The cases follow a connection from the first attempt through the session
 * key to its loss and renewal.
 */
#include "net/ZAVSockets.h"

#include <chrono>
#include <thread>

#include "platform/device/ZAVPlatformUtil.h"
#include "tests/practice/OnTheWire.h"

using Practice::I32, Practice::Text, Practice::U8;
using testing::ElementsAre;

namespace {

class ZAVSocketsTest : public OnTheWire {};

ZAVByteArray ClockRequest() { return ZAVPacketBuffer::CreatePacket(1004); }

TEST_F(ZAVSocketsTest, AReachableServerIsConnectedAtOnce) {
  Connect();
  // True before any Run, while the event is only seen after one.
  EXPECT_TRUE(sockets.CheckIsGameSocketConnected());
  EXPECT_FALSE(sockets.CheckIsChatSocketConnected());
  Run(100);
  EXPECT_THAT(events, ElementsAre("SOCKET_TCP_CONNECTED"));
}

TEST_F(ZAVSocketsTest, AServerThatIsDownIsReportedOnceAfterThreeSeconds) {
  server.game.Close();
  Connect();
  Run(2900);
  EXPECT_TRUE(events.empty());
  // Much longer than the limit, so that a second report would show up as well.
  Run(20'000);
  EXPECT_THAT(events, ElementsAre("SOCKET_TCP_CLOSE", "SOCKET_TCP_CONNECT_FAILURE"));
}

TEST_F(ZAVSocketsTest, AServerThatComesUpInTimeIsStillConnected) {
  server.game.Close();
  Connect();
  // One second is within the three that an attempt may take, so the socket must still be trying
  // when the server opens.
  Run(1000);
  server.game.Open();
  Run(200);
  EXPECT_TRUE(sockets.CheckIsGameSocketConnected());
}

TEST_F(ZAVSocketsTest, NamesAreLookedUpWithoutStoppingTheGame) {
  sockets.ConnectGameServer("game_server", "localhost", PortOf(server.game), false);
  // At most 25 rounds of 100 ms make 2.5 seconds of game time, which stays below the three seconds
  // after which connecting fails. Each round also leaves the look-up 20 ms of real time.
  for (int tick = 0; tick < 25 && !sockets.CheckIsGameSocketConnected(); ++tick) {
    std::this_thread::sleep_for(std::chrono::milliseconds(20));  // the look-up runs in real time
    Run(100);
  }
  EXPECT_TRUE(sockets.CheckIsGameSocketConnected());
}

TEST_F(ZAVSocketsTest, WhatWasSentBeforeTheEndIsDeliveredFirst) {
  Connect();
  Run(100);
  server.Push(3001, Text("attributes"));
  server.Push(3000);
  // The messages and the end of the connection are all waiting before the next Run, so reading has
  // to empty the stream before it reports the loss.
  server.game.Cut();
  Run(100);
  EXPECT_THAT(events,
              ElementsAre("SOCKET_TCP_CONNECTED", "3001", "3000", "SOCKET_TCP_CLOSE", "SOCKET_TCP_CLOSED"));
  EXPECT_FALSE(sockets.CheckIsGameSocketConnected());
  // Sending without a connection only has to return.
  sockets.SendToGameServer(ClockRequest());
}

TEST_F(ZAVSocketsTest, ANonsensicalLengthCountsAsALostConnection) {
  Connect();
  Run(100);
  // The first four zero bytes give a length of 0, less than a header needs. The events are the
  // same as after a cut.
  server.game.SendRaw(std::string(20, '\0'));
  Run(100);
  EXPECT_THAT(events, ElementsAre("SOCKET_TCP_CONNECTED", "SOCKET_TCP_CLOSE", "SOCKET_TCP_CLOSED"));
}

TEST_F(ZAVSocketsTest, AnotherConnectReplacesTheConnectionAndForgetsItsKey) {
  Connect();
  sockets.SetKey("old key");
  Connect();
  // The new connection starts without a key. With the old one still in use, the server could not
  // read this request and "1004" would not come back.
  sockets.SendToGameServer(ClockRequest());
  Run(100);
  EXPECT_THAT(events,
              ElementsAre("SOCKET_TCP_CONNECTED", "SOCKET_TCP_CLOSE", "SOCKET_TCP_CONNECTED", "1004"));
}

TEST_F(ZAVSocketsTest, ALostConnectionIsMadeAgainWhenAsked) {
  Connect(true);
  Run(100);
  server.game.Cut();
  // Asking again takes a little over five seconds: not yet connected after 5000 ms, connected by
  // 5200.
  Run(5000);
  EXPECT_FALSE(sockets.CheckIsGameSocketConnected());
  Run(200);
  EXPECT_TRUE(sockets.CheckIsGameSocketConnected());
}

TEST_F(ZAVSocketsTest, AfterTheLoginBothSidesUseTheSessionKey) {
  Connect();
  ZAVByteArray login = ZAVPacketBuffer::CreatePacket(1000);
  login.AddUtf8("session").AddInt(0);
  sockets.SendToGameServer(std::move(login));
  Run(100);
  ASSERT_EQ(packs.size(), 1u);
  // The reply to the login begins with the session key. It has to be rewound before the key can be
  // read, and the key must be set before anything further is exchanged.
  packs[0]->Reset();
  sockets.SetKey(packs[0]->GetUtf8());

  server.Push(3001, Text("attributes"));  // must not overtake the key
  sockets.SendToGameServer(ClockRequest());
  Run(100);
  EXPECT_THAT(events, ElementsAre("SOCKET_TCP_CONNECTED", "1000", "3001", "1004"));
}

TEST_F(ZAVSocketsTest, AMessageThatTheSystemTakesInPartsArrivesWhole) {
  Connect();
  const std::string picture(12'000'000, 'p');
  ZAVByteArray request = ZAVPacketBuffer::CreatePacket(1004);
  request.AddData(picture);
  sockets.SendToGameServer(std::move(request));
  // Has to wait until the last byte of the picture is out, or it would land in the middle of it.
  sockets.SendToGameServer(ClockRequest());
  Run(3000);
  ASSERT_EQ(server.received.size(), 2u);
  // Comparing inside EXPECT_TRUE keeps a failure from printing twelve million characters.
  EXPECT_TRUE(server.received[0].body.raw == picture);
  EXPECT_EQ(server.received[1].body.raw, "");
}

TEST_F(ZAVSocketsTest, WhatCannotBeSentIsDropped) {
  Connect();
  ZAVByteArray receipt = ZAVPacketBuffer::CreatePacket(1301);
  // The text is too long to be sent. The request disappears without an event and the connection
  // stays up.
  receipt.AddUtf8(std::string(40'000, 'r')).AddInt(7);
  sockets.SendToGameServer(std::move(receipt));
  Run(100);

  The<Device>().hasNetwork = false;
  sockets.SendToGameServer(ClockRequest());
  Run(100);
  // Only the missing network is announced.
  EXPECT_THAT(events, ElementsAre("SOCKET_TCP_CONNECTED", "EVENT_NO_NET_WORK"));
  EXPECT_TRUE(server.received.empty());
}

}  // namespace
