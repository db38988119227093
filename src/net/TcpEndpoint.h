#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>

/// One non-blocking TCP connection to a server, as the operating system gives it. Nothing here waits: a name
/// is looked up by a thread of its own, and everything else says at once how far it has come.
class TcpEndpoint {
 public:
  TcpEndpoint(std::string_view host, std::string_view port);
  ~TcpEndpoint();
  TcpEndpoint(const TcpEndpoint&) = delete;
  TcpEndpoint& operator=(const TcpEndpoint&) = delete;

  /// Starts to connect, or looks how far that is; true once the server has accepted.
  bool Connect();
  /// Takes what has arrived, as much as there is room for; 0 when there is nothing, or no more to come.
  std::size_t Read(std::span<char> room);
  /// Gives as many of the bytes as the system takes now.
  std::size_t Write(std::string_view bytes);
  /// The server or the network ended the connection; `Read` and `Write` notice it.
  bool IsLost() const { return lost; }

  // For a server in the same process, which must know what is still on its way.
  std::uint16_t LocalPort() const { return localPort; }
  std::uint64_t BytesWritten() const { return written; }
  std::uint64_t BytesRead() const { return read; }
  /// Bytes read, and those that only wait to be read.
  std::uint64_t BytesArrived() const;
  /// The server's end of the stream is here, read or not.
  bool HasEndArrived() const;

 private:
  struct Lookup;
  std::shared_ptr<Lookup> lookup;  // the thread may outlive this object
  std::size_t nextAddress = 0;
  std::int64_t triedSince = 0;
  int socket = -1;
  bool connected = false;
  bool lost = false;
  std::uint16_t localPort = 0;
  std::uint64_t written = 0, read = 0;

  void StartOnNextAddress();
  void CloseSocket();
};
