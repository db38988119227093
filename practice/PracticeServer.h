#pragma once

#include <concepts>
#include <functional>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/base/Clock.h"
#include "engine/base/Services.h"
#include "practice/Answers.h"
#include "practice/Bytes.h"
#include "practice/Pages.h"
#include "practice/sockets/HttpServer.h"
#include "practice/sockets/MessageServer.h"
#include "practice/States.h"

/// All the servers of the game in this process: account and content over HTTP, game and chat over TCP, on
/// free ports of 127.0.0.1. `./play` without a real server plays against it, and it is the other end of every
/// test. It runs in the client's own thread, whenever it is polled.
class PracticeServer {
 public:
  PracticeServer();

  /// Where a client starts: the domain of the content server.
  std::string Domain() const { return "http://" + web.Address(); }

  /// Reads, answers and sends what can be done without waiting; the main loop calls it once a frame.
  /// True when something moved.
  bool Poll();

  /// Polls both sides, web requests included, until neither has anything to send or to read; the clock may
  /// move on then. What a game waits for because a test ignores it does not count.
  void Settle();
  /// No message is on its way between the client's connections and this server.
  bool IsQuiet() const;

  // What a test wants answered, in place of a feature's own answer. The request's fields are still checked.
  template <std::same_as<Practice::Bytes>... Fields>
  void Answer(int id, const Fields&... body) {
    orders[id] = {Practice::Bytes{body...}, 0, false};
  }
  void Refuse(int id, std::int16_t errorCode) { orders[id] = {{}, errorCode, false}; }
  void Ignore(int id) { orders[id] = {{}, 0, true}; }

  /// Sends a message that no request asked for, or the late reply to an ignored one.
  template <std::same_as<Practice::Bytes>... Fields>
  void Push(int id, const Fields&... body) {
    game.Send({id, 0, Practice::Bytes{body...}.raw});
  }
  /// Tells the client what a test has changed in the world: `server.PushState(3014)`.
  void PushState(int id) { Push(id, Practice::States::Find(id)->body(world)); }
  /// Does something to the world as an answer would, and tells the client:
  /// `server.Do([](Practice::Reply& reply) { Given(reply, "D_1004_2"); })`.
  void Do(const std::function<void(Practice::Reply&)>& change);
  template <std::same_as<Practice::Bytes>... Fields>
  void PushChat(int id, const Fields&... body) {
    chat.Send({id, 0, Practice::Bytes{body...}.raw});
  }

  // The same for web requests, by path.
  void Http(const std::string& path, const std::string& text) { webOrders[path] = {200, text}; }
  void HttpRefuse(const std::string& path, int status) { webOrders[path] = {status, {}}; }
  void HttpIgnore(const std::string& path) { webOrders[path] = std::nullopt; }

  /// The same as a line of a step file, for a web path or a message id: "refuse /clientConfig.do 500",
  /// "answer PATH TEXT", "answer 1026 32:3" with these fields, "ignore 1132", and "allow 1132" to have it
  /// answered as ever. "push 3052" sends the player's state of that kind, "push 3035 16:305 8:1 text:A_1" a
  /// message of these fields. "cut game" breaks the connections to the game server, "close game" also refuses
  /// new ones until "open game"; the same with "chat". "give C_4305_1,D_1004_80" is a gift for the player,
  /// "raise 12 80" takes her card of that uuid to a level, "count A 7" counts something for her main task as
  /// if she had done it seven times. "pushes last" sends what a request causes after its reply, see
  /// `practice/PushOrder.h`. False when it is none.
  bool TakeOrder(std::string_view line);

  // What has reached the servers, in order.
  struct Received {
    int id;
    std::int16_t peer;
    Practice::Bytes body;
    std::int16_t refusal = 0;  // the error code that it got
  };
  std::vector<Received> received;
  std::vector<Practice::WebRequest> webReceived;
  /// The last request of that id, or nothing.
  const Received* Last(int id) const;
  int Count(int id) const;

  /// It does what is asked, but the connection takes all that it says along.
  bool losesAnswers = false;
  /// Requests that are refused the first time.
  std::set<int> refusesOnce;
  /// Requests that are done, but never answered.
  std::set<int> unanswered;

  /// Requests that no feature knows, or with other fields than it knows. They fail the test.
  std::vector<std::string> problems;

  Practice::MessageServer game, chat;
  Practice::HttpServer web;
  /// What the answers remember; a test may change it too: `server.world.Get<Practice::Player>().level = 5`.
  Services world;

 private:
  struct Order {
    Practice::Bytes body;
    std::int16_t errorCode;
    bool silent;
  };
  std::map<int, Order> orders;
  std::map<std::string, std::optional<Practice::WebReply>> webOrders;  // no reply: ignored

  struct Plan {
    Clock::Milliseconds due;
    Practice::Road road;
    std::function<void(Practice::Reply&)> deed;
  };
  std::vector<Plan> plans;

  Practice::MessageServer& ServerOf(Practice::Road road) {
    return road == Practice::Road::Game ? game : chat;
  }
  void Remember(Practice::Reply& reply, Practice::Road road);
  bool DoWhatIsDue();
  void SendPushes(const Practice::Reply& reply, Practice::MessageServer& server);
  bool PollMessages(Practice::MessageServer& server, Practice::Road road);
  void TakeRequest(Practice::MessageServer& server, Practice::Road road, const Practice::Message& request);
  std::optional<Practice::WebReply> TakeWebRequest(Practice::WebRequest& request);
  void Report(const std::string& problem);
};
