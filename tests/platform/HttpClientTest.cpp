/*
 * Checks requests and downloads against a small web server inside the test. A call only starts the
 * work; its result becomes an event that waits in the queue until Settle lets the server finish
 * and then dispatches. A failure of whatever kind arrives as the text "fail", a post as its reply
 * and a download as the path of its file.
 */
#include "platform/http/HttpClient.h"

#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "platform/Events.h"
#include "platform/files/UnfinishedFiles.h"
#include "platform/http/CZAVHttpHelpler.h"
#include "platform/http/Form.h"
#include "TemporaryFolders.h"
#include "WebServer.h"

namespace {

class HttpClientTest : public testing::Test {
 protected:
  Game game;
  TemporaryFolders folders;
  WebServer server;
  std::vector<std::string> events;  // "name: result"

  HttpClientTest() {
    The<EventQueue>().deliver = [this](Event& event) { events.push_back(event.name + ": " + event.text); };
  }
  void Settle() {
    // The order matters: results have to be in the queue before it is dispatched.
    server.Settle();
    ZAVAppUtil::DispatchEventNow();
  }
};

TEST_F(HttpClientTest, APostReachesTheServerAsOneFormAndItsReplyTheScreens) {
  server.answers["/login.do"] = {"{\"code\":\"0\"}"};
  CZAVHttpHelpler::PostStringAsync("login", server.address + "/login.do",
                                   EncodeForm({{"pWord", "a&b=ü"}, {"pPort", "wen"}}));
  // The server has no answer for this path.
  CZAVHttpHelpler::PostStringAsync("lost", server.address + "/nothing.do", "");
  EXPECT_TRUE(events.empty());
  Settle();
  // Both requests are under way together, so either may end first.
  EXPECT_THAT(events, testing::UnorderedElementsAre("login: {\"code\":\"0\"}", "lost: fail"));
  // The fields arrive ordered by name, not as they were given, and ü is escaped as its two UTF-8
  // bytes.
  EXPECT_THAT(server.requests, testing::Contains("/login.do pPort=wen&pWord=a%26b%3D%C3%BC"));
  EXPECT_TRUE(The<HttpClient>().IsIdle());
}

TEST_F(HttpClientTest, ADownloadReplacesAFileOnlyWhenItIsWhole) {
  const std::string path = folders.Write("writable/head.jpg", "old picture");
  // The connection ends before the whole body has come. The part received must not reach the old
  // picture.
  server.answers["/head.jpg"] = {.body = std::string(100'000, 'x'), .isCut = true};
  CZAVHttpHelpler::GetFileAsync("head", server.address + "/head.jpg", path);
  Settle();
  EXPECT_EQ(folders.Read("writable/head.jpg"), "old picture");

  server.answers["/head.jpg"] = {"new picture"};
  CZAVHttpHelpler::GetFileAsync("head", server.address + "/head.jpg", path);
  // Without a path there is nowhere to put the file, so this fails although the server answers.
  CZAVHttpHelpler::GetFileAsync("nowhere", server.address + "/head.jpg", "");
  Settle();
  EXPECT_EQ(folders.Read("writable/head.jpg"), "new picture");
  EXPECT_THAT(events, testing::UnorderedElementsAre("head: fail", "head: " + path, "nowhere: fail"));
  // Neither the cut download nor the finished one leaves a file behind.
  EXPECT_TRUE(std::filesystem::is_empty(The<UnfinishedFiles>().NextPath().parent_path()));

  server.answers["/head.jpg"] = {std::string(1001, 'x')};
  // The body is one byte over the limit of 1000.
  CZAVHttpHelpler::GetFileAsync("large", server.address + "/head.jpg", path, 1000);
  Settle();
  EXPECT_EQ(folders.Read("writable/head.jpg"), "new picture");
  EXPECT_EQ(events.back(), "large: fail");
}

TEST_F(HttpClientTest, ARequestWithoutAnswerFailsWhenTheGamesClockSaysSo) {
  server.answers["/slow.do"] = {.isSilent = true};
  CZAVHttpHelpler::SetCurlTimeout(30);
  CZAVHttpHelpler::PostStringAsync("slow", server.address + "/slow.do", "");
  // The limit of 30 seconds runs on the game's clock: 29,900 ms are not enough, 100 more reach it
  // exactly.
  The<Clock>().Advance(29'900);
  Settle();
  EXPECT_TRUE(events.empty());
  The<Clock>().Advance(100);
  Settle();
  EXPECT_THAT(events, testing::ElementsAre("slow: fail"));
}

TEST_F(HttpClientTest, AWaitingRequestLetsAServerInTheSameProcessAnswer) {
  server.answers["/order.do"] = {"order 7"};
  // The next call does not return before its reply is there. Without this turn for the server, no
  // reply would ever come.
  The<HttpClient>().whileWaiting = [this] { server.Poll(); };
  EXPECT_EQ(CZAVHttpHelpler::PostStringSync(server.address + "/order.do", "a=1"), "order 7");
}

}  // namespace
