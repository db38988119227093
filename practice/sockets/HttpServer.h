#pragma once

#include <functional>
#include <list>
#include <optional>
#include <string>

#include "practice/Pages.h"
#include "practice/sockets/Connection.h"

namespace Practice {

struct WebReply {
  int status = 200;
  std::string body;
  int bytesPerSecond = 0;  // on the game's clock; 0: all at once
};

/// As much of HTTP/1.1 as the game's own requests need: GET, form POST, keep-alive, content length.
class HttpServer {
 public:
  std::string Address() const { return "127.0.0.1:" + std::to_string(listener.Port()); }

  /// A request without a reply stays open until the client gives up. Replies of a certain speed need a
  /// running game.
  using Answer = std::function<std::optional<WebReply>(WebRequest&)>;
  bool Poll(const Answer& answer);
  /// Requests that wait for time to pass: ignored ones, or those with a slow reply.
  int UnansweredRequests() const;

 private:
  struct Client {
    explicit Client(int socket) : connection(socket) {}
    Connection connection;
    bool unanswered = false;
    int bytesPerSecond = 0;
    std::int64_t slowSince = 0;
    std::uint64_t sentBefore = 0;

    bool IsSlow() const { return bytesPerSecond > 0 && !connection.out.empty(); }
    std::size_t MayWrite() const;
  };
  Listener listener;
  std::list<Client> clients;

  static bool TakeRequest(Client& client, const Answer& answer);
};

}  // namespace Practice
