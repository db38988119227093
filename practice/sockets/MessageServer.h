#pragma once

#include <cstdint>
#include <functional>
#include <list>
#include <string>
#include <utility>
#include <vector>

#include "practice/sockets/Connection.h"

class TcpEndpoint;

namespace Practice {

struct Message {
  int id = 0;
  std::int16_t peer = 0;
  std::string body;
  std::int16_t errorCode = 0;  // of messages to the client, as the next one
  bool compressed = false;
};

/// The game server's or the chat server's end of the wire: frames, the session key, and the faults of a
/// connection that a test asks for.
class MessageServer {
 public:
  std::string Address() const { return "127.0.0.1:" + std::to_string(listener.Port()); }

  bool HasClient() const { return !clients.empty(); }
  /// To the client that connected last.
  void Send(const Message& message);
  /// Bytes that need not be a message.
  void SendRaw(const std::string& bytes);
  /// The session key of the last client's connection, from the next message on.
  void SetKey(const std::string& sessionKey);

  /// Ends all connections, after what was sent. New ones are accepted.
  void Cut();
  /// Ends all connections and refuses new ones until `Open`.
  void Close();
  void Open() { listener.Open(); }
  /// What becomes of a message to the client on its way, for tests of a bad server: none, one, or several.
  std::function<std::vector<Message>(Message)> onTheWay;
  /// How many bytes the client may have before it that it has not read. A small number splits messages.
  std::size_t mostUnread = 48 * 1024;

  /// `client` is the other end in this process, if there is one.
  bool Poll(const TcpEndpoint* client, const std::function<void(const Message&)>& answer);
  /// Nothing is on its way between that client and this server.
  bool IsQuiet(const TcpEndpoint* client) const;
  /// Requests that were no proper frames, and messages without a client, since the last call.
  std::vector<std::string> TakeProblems() { return std::exchange(problems, {}); }

 private:
  struct Client {
    explicit Client(int socket) : connection(socket) {}
    Connection connection;
    std::string key;
    // The client uses a new key only when it has read the reply that brings it; what is sent before its next
    // request would not be understood.
    bool mayNotKnowKey = false;
    std::vector<Message> held;
  };
  Listener listener;
  std::list<Client> clients;
  std::vector<std::string> problems;

  bool AcceptClients();
  bool TakeRequests(Client& client, const std::function<void(const Message&)>& answer);
  std::size_t RoomAt(const TcpEndpoint* other, const Client& client) const;
  static void Send(Client& client, const Message& message);
};

}  // namespace Practice
