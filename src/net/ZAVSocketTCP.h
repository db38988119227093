#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

#include "engine/base/Scheduler.h"
#include "net/TcpEndpoint.h"
#include "net/ZAVPacketBuffer.h"

/// One of the two connections that a session lives on. Timers connect it and look for what has arrived;
/// whatever happens to it is an event whose payload is the connection's name, a `std::string`.
class ZAVSocketTCP {
 public:
  static constexpr std::string_view EVENT_CONNECTED = "SOCKET_TCP_CONNECTED";
  static constexpr std::string_view EVENT_CONNECT_FAILURE = "SOCKET_TCP_CONNECT_FAILURE";
  static constexpr std::string_view EVENT_CLOSE = "SOCKET_TCP_CLOSE";    // closed by this side
  static constexpr std::string_view EVENT_CLOSED = "SOCKET_TCP_CLOSED";  // lost
  static constexpr std::string_view EVENT_DATA = "SOCKET_TCP_DATA";      // messages have events of their own
  /// A message was not sent; the payload is its id as text.
  static constexpr std::string_view EVENT_NO_NET_WORK = "EVENT_NO_NET_WORK";

  ZAVSocketTCP(std::string_view name, std::string_view host, std::string_view port, bool retry);
  ~ZAVSocketTCP();
  ZAVSocketTCP(const ZAVSocketTCP&) = delete;
  ZAVSocketTCP& operator=(const ZAVSocketTCP&) = delete;

  void Connect();
  /// False when it has not gone out.
  bool Send(ZAVByteArray pack);
  void Close();

  void SetKey(std::string_view key) { buf.SetKey(key); }
  bool IsConnected() const { return isConnected; }
  const TcpEndpoint* GetEndpoint() const { return tcp.get(); }

 private:
  std::string name, host, port;
  bool isRetryConnect;
  bool isConnected = false;
  std::unique_ptr<TcpEndpoint> tcp;
  ZAVPacketBuffer buf;
  std::string unsent;  // what the system has not taken yet; later messages queue behind it
  int connectTicks = 0;
  Scheduler::Id connectTimeTickScheduler = 0, tickScheduler = 0, reconnectScheduler = 0;

  void PollConnect();
  void OnConnected();
  void PollReceive();
  void OnLost();
  void Reconnect();
  void StopPolls();
  void Post(std::string_view event) const;
};
