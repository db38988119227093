/*
 * Brings one TCP connection up and moves bytes over it. The constructor fills the shared Lookup,
 * at once for a numeric host, else from a detached thread. Connect is then called again and again,
 * and takes up where the last call stopped: wait for the lookup, start on an address, ask how the
 * attempt fares. Read and Write do nothing until Connect has set `connected`, and Read sets `lost`
 * when the stream ends.
 */
#include "net/TcpEndpoint.h"

#include <netdb.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/ioctl.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <cerrno>
#include <cstring>
#include <thread>
#include <vector>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

namespace {
/// Half the time that a connection has: one address that never answers leaves some for the next.
constexpr Clock::Milliseconds patienceWithAnAddress = 1500;
/// In real milliseconds. A network that has gone without a word would else be noticed after a quarter of an
/// hour.
constexpr unsigned patienceWithSilence = 30'000;
}  // namespace

struct TcpEndpoint::Lookup {
  struct Address {
    sockaddr_storage bytes{};
    socklen_t length = 0;
    int family = AF_INET;
  };
  std::vector<Address> addresses;
  // Set after the list is complete and never cleared, so whoever sees it true may read `addresses`
  // without a lock. A failed lookup leaves it false, and Connect goes on answering false.
  std::atomic<bool> done = false;

  /// False when the host is a name and only numbers were asked for.
  bool Find(const std::string& host, const std::string& port, int flags) {
    addrinfo wanted{};
    wanted.ai_socktype = SOCK_STREAM;
    wanted.ai_flags = AI_NUMERICSERV | flags;
    addrinfo* found = nullptr;
    if (getaddrinfo(host.c_str(), port.c_str(), &wanted, &found) != 0) return false;
    for (const addrinfo* each = found; each; each = each->ai_next) {
      Address& address = addresses.emplace_back();
      std::memcpy(&address.bytes, each->ai_addr, each->ai_addrlen);
      address.length = each->ai_addrlen;
      address.family = each->ai_family;
    }
    freeaddrinfo(found);
    done = true;
    return true;
  }
};

TcpEndpoint::TcpEndpoint(std::string_view host, std::string_view port) : lookup(std::make_shared<Lookup>()) {
  std::string hostName(host), portNumber(port);
  if (lookup->Find(hostName, portNumber, AI_NUMERICHOST)) return;
  // The strings are captured by copy, because the views given to the constructor may be gone
  // before the thread runs.
  std::thread([search = lookup, hostName, portNumber] {
    search->Find(hostName, portNumber, AI_ADDRCONFIG);
  }).detach();
}

TcpEndpoint::~TcpEndpoint() { CloseSocket(); }

bool TcpEndpoint::Connect() {
  if (connected) return true;
  if (!lookup->done) return false;
  if (socket < 0) StartOnNextAddress();
  if (socket < 0) return false;

  // The socket turns writable when the attempt ends, well or badly, so SO_ERROR below has to tell
  // which.
  pollfd state{socket, POLLOUT, 0};
  if (poll(&state, 1, 0) <= 0) {
    const bool isSilent = The<Clock>().Now() - triedSince >= patienceWithAnAddress;
    // With a single address a new start would only repeat the same attempt. With two, a first that
    // is silent for 1500 ms is closed here and the next call starts on the second.
    if (isSilent && lookup->addresses.size() > 1) CloseSocket();
    return false;
  }
  int error = 0;
  socklen_t length = sizeof error;
  getsockopt(socket, SOL_SOCKET, SO_ERROR, &error, &length);
  if (error != 0) {
    CloseSocket();  // the next call tries the host's next address
    return false;
  }
  connected = true;
  return true;
}

void TcpEndpoint::StartOnNextAddress() {
  if (lookup->addresses.empty()) return;
  triedSince = The<Clock>().Now();
  // With three addresses the index goes 0, 1, 2 and then 0 again.
  const Lookup::Address& address = lookup->addresses[nextAddress++ % lookup->addresses.size()];
  socket = ::socket(address.family, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
  if (socket < 0) return;
  const int on = 1;  // a request is small and waits for nothing
  setsockopt(socket, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
  setsockopt(socket, IPPROTO_TCP, TCP_USER_TIMEOUT, &patienceWithSilence, sizeof patienceWithSilence);
  const auto* target = reinterpret_cast<const sockaddr*>(&address.bytes);
  // EINPROGRESS is the usual answer of a non-blocking socket.
  if (connect(socket, target, address.length) != 0 && errno != EINPROGRESS) {
    CloseSocket();
    return;
  }
  sockaddr_storage own{};
  socklen_t length = sizeof own;
  getsockname(socket, reinterpret_cast<sockaddr*>(&own), &length);
  localPort = ntohs(own.ss_family == AF_INET6 ? reinterpret_cast<sockaddr_in6&>(own).sin6_port
                                              : reinterpret_cast<sockaddr_in&>(own).sin_port);
}

std::size_t TcpEndpoint::Read(std::span<char> room) {
  if (lost || !connected) return 0;
  const ssize_t count = recv(socket, room.data(), room.size(), 0);
  if (count > 0) {
    read += static_cast<std::uint64_t>(count);
    return static_cast<std::size_t>(count);
  }
  // Zero from recv is the orderly end of the stream, so `room` must not be empty, which would also
  // give zero. EAGAIN and EINTR only mean nothing now.
  lost = count == 0 || (errno != EAGAIN && errno != EINTR);
  return 0;
}

std::size_t TcpEndpoint::Write(std::string_view bytes) {
  if (lost || !connected) return 0;
  const ssize_t count = send(socket, bytes.data(), bytes.size(), MSG_NOSIGNAL);
  if (count < 0)
    return 0;  // if the connection is gone, the next read says so, after what came before the end
  written += static_cast<std::uint64_t>(count);
  return static_cast<std::size_t>(count);
}

std::uint64_t TcpEndpoint::BytesArrived() const {
  int waiting = 0;
  if (socket >= 0) ioctl(socket, FIONREAD, &waiting);
  return read + static_cast<std::uint64_t>(waiting);
}

bool TcpEndpoint::HasEndArrived() const {
  pollfd state{socket, POLLRDHUP, 0};
  return socket < 0 || lost ||
         (poll(&state, 1, 0) > 0 && (state.revents & (POLLRDHUP | POLLHUP | POLLERR)) != 0);
}

// The -1 lets a second close do nothing, and tells Connect to start on the next address.
void TcpEndpoint::CloseSocket() {
  if (socket >= 0) close(socket);
  socket = -1;
}
