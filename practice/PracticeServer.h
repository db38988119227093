#pragma once

#include <concepts>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Services.h"
#include "practice/Answers.h"
#include "practice/Bytes.h"
#include "practice/Pages.h"
#include "practice/sockets/HttpServer.h"
#include "practice/sockets/MessageServer.h"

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

  /// Polls until neither side has anything to send or to read; the clock may move on then. `pollClient`
  /// moves the client's own web requests on and says how many are still open.
  void Settle(const std::function<int()>& pollClient = {});
  /// No message is on its way between the client's connections and this server.
  bool IsQuiet() const;

  // What a test wants answered, in place of the features' own answers. The request's fields are still
  // checked.
  template <std::same_as<Practice::Bytes>... Fields>
  void Answer(int id, const Fields&... body) {
    orders[id] = {.body = Practice::Bytes{body...}};
  }
  void Refuse(int id, std::int16_t errorCode) { orders[id] = {.errorCode = errorCode}; }
  void Ignore(int id) { orders[id] = {.silent = true}; }

  /// Sends a message that no request asked for, or the late reply to an ignored one.
  template <std::same_as<Practice::Bytes>... Fields>
  void Push(int id, const Fields&... body) {
    game.Send({.id = id, .body = Practice::Bytes{body...}.raw});
  }
  template <std::same_as<Practice::Bytes>... Fields>
  void PushChat(int id, const Fields&... body) {
    chat.Send({.id = id, .body = Practice::Bytes{body...}.raw});
  }

  // The same for web requests, by path.
  void Http(const std::string& path, std::string text) { webOrders[path] = {.text = std::move(text)}; }
  void HttpRefuse(const std::string& path, int status) { webOrders[path] = {.status = status}; }
  void HttpIgnore(const std::string& path) { webOrders[path] = {.silent = true}; }

  // What has reached the servers, in order.
  struct Received {
    int id;
    std::int16_t peer;
    Practice::Bytes body;
  };
  std::vector<Received> received;
  std::vector<Practice::WebRequest> webReceived;
  /// The last request of that id, or nothing.
  const Received* Last(int id) const;
  int Count(int id) const;

  /// Requests that no feature knows, or with other fields than it knows. They fail the test.
  std::vector<std::string> problems;

  Practice::MessageServer game, chat;
  Practice::HttpServer web;
  Services world;

 private:
  struct Order {
    Practice::Bytes body;
    std::int16_t errorCode = 0;
    bool silent = false;
  };
  struct WebOrder {
    std::string text;
    int status = 200;
    bool silent = false;
  };
  std::map<int, Order> orders;
  std::map<std::string, WebOrder> webOrders;

  void AnswerMessage(Practice::Road road, const Practice::Message& request);
  std::optional<Practice::WebReply> AnswerPage(Practice::WebRequest& request);
  void Report(std::string problem);
};
