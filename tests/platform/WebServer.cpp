/*
 * Serves prepared answers over real loopback sockets without a thread of its own. Settle takes
 * turns between the game's HttpClient and Poll, which accepts connections and has Receive gather
 * each one's bytes in clients. Once a request is whole, it goes into requests, and Reply sends
 * what answers holds for its path. No socket blocks, so a turn with nothing to do ends at once.
 */
#include "WebServer.h"

#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include "engine/base/Game.h"
#include "platform/http/HttpClient.h"

WebServer::WebServer() : listener(socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK, 0)) {
  // The port is left at 0, so the system picks a free one; getsockname then reads it back for the
  // address.
  sockaddr_in place{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
  socklen_t size = sizeof place;
  bind(listener, reinterpret_cast<sockaddr*>(&place), size);
  listen(listener, 16);
  getsockname(listener, reinterpret_cast<sockaddr*>(&place), &size);
  address = "http://127.0.0.1:" + std::to_string(ntohs(place.sin_port));
}

WebServer::~WebServer() {
  for (const auto& [client, text] : clients) close(client);
  close(listener);
}

void WebServer::Settle() {
  HttpClient& http = The<HttpClient>();
  // Ten turns always run; after that, silent requests may stay open, as unanswered counts them.
  // The upper bound ends a wait that would never finish.
  for (int turn = 0; turn < 100'000 && (turn < 10 || http.GetOpenRequests() > unanswered); ++turn) {
    http.Poll();
    Poll();
  }
}

void WebServer::Poll() {
  for (int client; (client = accept4(listener, nullptr, nullptr, SOCK_NONBLOCK)) >= 0;) clients[client];
  // The iterator moves on before the call, because a cut answer erases its client from the map.
  for (auto client = clients.begin(); client != clients.end();) Receive((client++)->first);
}

void WebServer::Receive(int client) {
  std::string& text = clients[client];
  char bytes[4096];
  for (ssize_t count; (count = recv(client, bytes, sizeof bytes, 0)) > 0;)
    text.append(bytes, static_cast<std::size_t>(count));

  const std::size_t body = text.find("\r\n\r\n");
  if (body == text.npos) return;
  const std::size_t length = text.find("Content-Length: ");
  // Without the header, length is npos and the request counts as whole. The 16 skips
  // "Content-Length: " itself.
  if (length < body && text.size() - body - 4 < std::stoul(text.substr(length + 16))) return;

  const std::size_t path = text.find(' ') + 1;
  const std::string name = text.substr(path, text.find(' ', path) - path);
  requests.push_back(name + ' ' + text.substr(body + 4));
  text.clear();
  const auto answer = answers.find(name);
  Reply(client, answer == answers.end() ? Answer{"not here", 404} : answer->second);
}

void WebServer::Reply(int client, const Answer& answer) {
  if (answer.isSilent) {
    ++unanswered;
    return;
  }
  const std::string text = "HTTP/1.1 " + std::to_string(answer.status) +
                           " Answer\r\nContent-Length: " + std::to_string(answer.body.size()) + "\r\n\r\n" +
                           answer.body;
  // The header still promises the full size: of a body of 10 bytes, 5 are sent before the
  // connection closes.
  send(client, text.data(), text.size() - (answer.isCut ? answer.body.size() / 2 : 0), MSG_NOSIGNAL);
  if (!answer.isCut) return;
  close(client);
  clients.erase(client);
}
