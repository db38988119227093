#pragma once

#include <cstdint>
#include <functional>
#include <list>
#include <string>

#include "practice/sockets/Connection.h"

class TcpEndpoint;

namespace Practice {

struct Message {
  int id = 0;
  std::int16_t peer = 0;
  std::int16_t errorCode = 0;  // of messages to the client
  bool compressed = false;
  std::string body;
};

/// The game server's or the chat server's end of the wire: frames, the session key, and the faults of a
/// connection that a test asks for.
class MessageServer {
 public:
  std::string Address() const { return "127.0.0.1:" + std::to_string(listener.Port()); }

  /// To the client that connected last.
  void Send(const Message& message);
  /// Bytes that need not be a message.
  void SendRaw(const std::string& bytes);
  /// The session key of the last client's connection, from the next message on.
  void SetKey(std::string sessionKey);

  /// Cuts all connections. New ones are accepted.
  void Cut();
  /// Cuts all connections and refuses new ones until `Open`.
  void Close();
  void Open() { listener.Open(); }
  /// How many bytes the client may have before it that it has not read. A small number splits messages.
  std::size_t mostUnread = 48 * 1024;

  bool Poll(const std::function<void(const Message&)>& answer);
  /// Nothing is on its way between the client's connection and this server.
  bool IsQuiet() const;

 private:
  struct Client {
    Connection connection;
    std::string key;
  };
  Listener listener;
  std::list<Client> clients;
};

}  // namespace Practice
