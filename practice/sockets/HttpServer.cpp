/*
 * Serves HTTP requests from local clients without blocking. Poll accepts clients, reads from each,
 * cuts whole requests out of its input, gets a reply from the caller's function and writes it, all
 * on one thread of control. While a client has a request without a reply, or a slow reply still on
 * its way, its further requests wait in the input. A slow reply is portioned by the game's clock,
 * so it moves on only as that clock does.
 */
#include "practice/sockets/HttpServer.h"

#include <algorithm>
#include <charconv>
#include <string_view>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

namespace Practice {
namespace {

std::string Decoded(std::string_view text) {
  std::string result;
  for (std::size_t i = 0; i < text.size(); ++i) {
    int code = 0;
    // Both characters after the percent sign must be there and be read as a number; otherwise the
    // sign stays as it is. So %41+b becomes "A b", and %4G stays %4G.
    if (text[i] == '%' && i + 2 < text.size() &&
        std::from_chars(text.data() + i + 1, text.data() + i + 3, code, 16).ptr == text.data() + i + 3) {
      result += static_cast<char>(code);
      i += 2;
    } else {
      result += text[i] == '+' ? ' ' : text[i];
    }
  }
  return result;
}

void TakeFields(WebRequest& request, std::string_view form) {
  while (!form.empty()) {
    const std::string_view pair = form.substr(0, form.find('&'));
    form.remove_prefix(std::min(pair.size() + 1, form.size()));
    const std::size_t middle = std::min(pair.find('='), pair.size());
    // The text is split before it is decoded, so an encoded & or = stays part of its value. From
    // a=1&b come a with "1" and b with "", and a repeated name keeps its last value.
    request.fields[Decoded(pair.substr(0, middle))] = Decoded(pair.substr(std::min(middle + 1, pair.size())));
  }
}

/// The value of a header, "" without it. Names are written in any case.
std::string_view Header(std::string_view head, std::string_view name) {
  while (!head.empty()) {
    const std::string_view line = head.substr(0, head.find("\r\n"));
    head.remove_prefix(std::min(line.size() + 2, head.size()));
    // The colon must follow right after the name, so a longer header with the same beginning does
    // not match. The length is checked first to keep the index inside the line.
    const bool found = line.size() > name.size() && line[name.size()] == ':' &&
                       std::equal(name.begin(), name.end(), line.begin(),
                                  [](char a, char b) { return std::tolower(a) == std::tolower(b); });
    if (!found) continue;
    std::string_view value = line.substr(name.size() + 1);
    value.remove_prefix(std::min(value.find_first_not_of(' '), value.size()));
    return value;
  }
  return {};
}

}  // namespace

std::size_t HttpServer::Client::MayWrite() const {
  if (!IsSlow()) return connection.out.size();
  // At 2000 bytes per second, 3000 are due after 1500 milliseconds; if 1000 of them have gone,
  // 2000 may follow. The clock must not run backwards during a reply, or the unsigned difference
  // would wrap round.
  const std::int64_t due = (The<Clock>().Now() - slowSince) * bytesPerSecond / 1000;
  return static_cast<std::size_t>(due) - (connection.sent - sentBefore);
}

bool HttpServer::Poll(const Answer& answer) {
  bool moved = false;
  while (const auto socket = listener.Accept()) {
    clients.emplace_back(*socket);
    moved = true;
  }
  for (auto client = clients.begin(); client != clients.end();) {
    moved |= client->connection.Poll(client->MayWrite());
    while (!client->unanswered && !client->IsSlow() && TakeRequest(*client, answer)) moved = true;
    client->connection.Poll(client->MayWrite());  // the answers go at once
    // The client is dropped only after its last requests have been read and answered. erase gives
    // the next one, so the loop must not step on by itself.
    if (client->connection.ended)
      client = clients.erase(client);
    else
      ++client;
  }
  return moved;
}

int HttpServer::UnansweredRequests() const {
  return static_cast<int>(std::count_if(clients.begin(), clients.end(), [](const Client& client) {
    return client.unanswered || client.IsSlow();
  }));
}

bool HttpServer::TakeRequest(Client& client, const Answer& answer) {
  std::string& in = client.connection.in;
  const std::size_t headLength = in.find("\r\n\r\n");
  // The head is not complete yet. It stays in the input, and the next Poll tries again.
  if (headLength == std::string::npos) return false;
  const std::string_view head = std::string_view(in).substr(0, headLength);

  // Stays 0 without a Content-Length, as with a plain GET.
  std::size_t bodyLength = 0;
  const std::string_view announced = Header(head, "Content-Length");
  std::from_chars(announced.data(), announced.data() + announced.size(), bodyLength);
  if (in.size() < headLength + 4 + bodyLength) return false;

  WebRequest request;
  const std::string_view line = head.substr(0, head.find("\r\n"));
  const std::size_t afterMethod = std::min(line.find(' '), line.size());
  request.method = line.substr(0, afterMethod);
  std::string_view address = line.substr(std::min(afterMethod + 1, line.size()));
  address = address.substr(0, address.find(' '));
  const std::size_t pathLength = std::min(address.find('?'), address.size());
  request.path = Decoded(address.substr(0, pathLength));
  TakeFields(request, address.substr(std::min(pathLength + 1, address.size())));
  // The body comes after the address, so its fields win over those of the same name there.
  TakeFields(request, std::string_view(in).substr(headLength + 4, bodyLength));
  // The head and all views of it point into this string, so it is cut only when the request has
  // its own copies.
  in.erase(0, headLength + 4 + bodyLength);

  const auto reply = answer(request);
  // Nothing sets this back while it is true, because Poll then takes no further request: the
  // client stays open until it ends the connection.
  client.unanswered = !reply;
  client.bytesPerSecond = reply ? reply->bytesPerSecond : 0;
  if (client.bytesPerSecond > 0) {
    // The speed counts from here, and what the connection has sent before does not count against
    // it.
    client.slowSince = The<Clock>().Now();
    client.sentBefore = client.connection.sent;
  }
  if (reply)
    client.connection.out += "HTTP/1.1 " + std::to_string(reply->status) +
                             " -\r\nContent-Length: " + std::to_string(reply->body.size()) + "\r\n\r\n" +
                             reply->body;
  return true;
}

}  // namespace Practice
