/*
 * Wraps the sockets of the practice server, none of which ever blocks: a listener on the local
 * machine and one connection for each client. The servers call Accept and Poll again and again,
 * take what has arrived from in and append what shall leave to out. The counters of bytes and the
 * client's port let an owner compare this end with the other.
 */
#include "practice/sockets/Connection.h"

#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <cerrno>
#include <stdexcept>
#include <utility>

namespace Practice {

Listener::Listener() {
  Bind();
  Open();
}
Listener::~Listener() { close(socket); }

void Listener::Bind() {
  socket = ::socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
  const int on = 1;
  // Without this, connections that have just closed could keep Bind from getting the same port
  // again.
  setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &on, sizeof on);
  sockaddr_in address{};
  address.sin_family = AF_INET;
  address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  address.sin_port = htons(port);  // 0 the first time: any free one
  socklen_t length = sizeof address;
  auto* generic = reinterpret_cast<sockaddr*>(&address);
  // getsockname tells which port the system chose. It is kept, so the next Bind asks for that one.
  if (bind(socket, generic, length) != 0 || getsockname(socket, generic, &length) != 0)
    throw std::runtime_error("the practice server gets no port on 127.0.0.1");
  port = ntohs(address.sin_port);
}

void Listener::Open() {
  if (listen(socket, 16) != 0) throw std::runtime_error("the practice server cannot listen on 127.0.0.1");
}

/// It keeps its port, which another program would soon have: this one's clients would call there.
void Listener::Close() {
  close(socket);
  // The new socket is bound but does not listen, so the port is taken and calls to it are refused
  // until Open.
  Bind();
}

std::optional<int> Listener::Accept() {
  const int client = accept4(socket, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
  if (client < 0) return std::nullopt;
  return client;
}

Connection::Connection(int acceptedSocket) : socket(acceptedSocket) {
  const int on = 1;
  // Small messages leave at once instead of waiting to be joined with later ones.
  setsockopt(socket, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
  sockaddr_in client{};
  socklen_t length = sizeof client;
  if (getpeername(socket, reinterpret_cast<sockaddr*>(&client), &length) == 0)
    clientPort = ntohs(client.sin_port);
}

Connection::~Connection() {
  if (socket >= 0) close(socket);
}

bool Connection::Poll(std::size_t mostToWrite) {
  bool moved = false;
  std::array<char, 64 * 1024> room;
  while (!ended) {
    const ssize_t count = recv(socket, room.data(), room.size(), 0);
    // Nothing more to read for now, or an interrupted call: the next Poll goes on from here.
    if (count < 0 && (errno == EAGAIN || errno == EINTR)) break;
    moved = true;
    // 0 means that the client has closed its end, and any other error counts as the same. What was
    // read before stays in in.
    if (count <= 0) {
      ended = true;
      break;
    }
    in.append(room.data(), static_cast<std::size_t>(count));
    received += static_cast<std::uint64_t>(count);
  }
  if (const std::size_t count = std::min(out.size(), mostToWrite); count > 0 && !ended) {
    const ssize_t taken = send(socket, out.data(), count, MSG_NOSIGNAL);
    if (taken > 0) {
      // The system may take less than offered, so only that part goes and the rest waits for the
      // next Poll.
      out.erase(0, static_cast<std::size_t>(taken));
      sent += static_cast<std::uint64_t>(taken);
      moved = true;
    }
  }
  return moved;
}

}  // namespace Practice
