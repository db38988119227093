#pragma once

#include <cstddef>
#include <cstdint>
#include <limits>
#include <optional>
#include <string>

namespace Practice {

/// A port of 127.0.0.1 on which clients are awaited.
class Listener {
 public:
  Listener();
  ~Listener();
  Listener(const Listener&) = delete;
  Listener& operator=(const Listener&) = delete;

  std::uint16_t Port() const { return port; }
  /// From now on clients are refused, until it opens again on the same port.
  void Close();
  void Open();
  /// The socket of a new client, if there is one.
  std::optional<int> Accept();

 private:
  int socket = -1;
  std::uint16_t port = 0;

  void Bind();
};

/// The server's end of one client's connection.
class Connection {
 public:
  explicit Connection(int acceptedSocket);
  ~Connection();
  Connection(const Connection&) = delete;
  Connection& operator=(const Connection&) = delete;

  /// Reads all that has arrived and writes what may go now. True when something moved.
  bool Poll(std::size_t mostToWrite = std::numeric_limits<std::size_t>::max());

  std::string in, out;
  std::uint64_t received = 0, sent = 0;
  std::uint16_t clientPort = 0;
  bool ended = false;  // by the client

 private:
  int socket;
};

}  // namespace Practice
