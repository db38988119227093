/*
 * Exchanges framed, encoded messages with the game's client over local connections. Poll reads
 * requests, decodes each with its client's key and passes it to the caller; Send frames a message
 * for the client that came last. After SetKey, messages are held back until a request arrives, so
 * none reaches a client that has not learnt the key. The client's own endpoint, if given, tells
 * how much it has read, which limits the writing and lets IsQuiet decide whether anything is still
 * under way.
 */
#include "practice/sockets/MessageServer.h"

#include <algorithm>
#include <utility>

#include "net/TcpEndpoint.h"
#include "platform/bytes/ZAVByteArray.h"

namespace Practice {
namespace {

constexpr std::size_t requestHeader = 8;  // length, id and peer
constexpr std::size_t lengthField = 4;

}  // namespace

bool MessageServer::AcceptClients() {
  bool any = false;
  while (const auto socket = listener.Accept()) {
    clients.emplace_back(*socket);
    any = true;
  }
  return any;
}

void MessageServer::Send(const Message& message) {
  // A client that has just connected may still wait at the listener, and the message may be meant
  // for it.
  AcceptClients();
  if (clients.empty()) {
    problems.push_back("message " + std::to_string(message.id) + " has no client to go to");
    return;
  }
  if (!onTheWay) return Send(clients.back(), message);
  // The hook may put none, one or several messages in the place of this one.
  for (const Message& arriving : onTheWay(message)) Send(clients.back(), arriving);
}

void MessageServer::Send(Client& client, const Message& message) {
  if (client.mayNotKnowKey) {
    client.held.push_back(message);
    return;
  }
  ZAVByteArray frame;
  // The length is known only when the body is in, so a 0 holds its place until SetPos(1) goes back
  // to fill it in.
  frame.AddInt(0)
      .AddShort(message.id)
      .AddShort(message.peer)
      .AddShort(message.errorCode)
      .AddByte(message.compressed);
  frame.WriteBuf(message.body);
  frame.SetPos(1).AddInt(static_cast<std::int64_t>(frame.GetLen()));
  frame.Encode(client.key, lengthField);
  client.connection.out += frame.GetPack();
}

void MessageServer::SendRaw(const std::string& bytes) {
  AcceptClients();
  // These bytes go out as they are, without frame or key, and are not held back either.
  if (!clients.empty()) clients.back().connection.out += bytes;
}

void MessageServer::SetKey(const std::string& sessionKey) {
  if (clients.empty()) return;
  clients.back().key = sessionKey;
  // The message that tells the client its key must be sent before this call, or it would be held
  // back itself.
  clients.back().mayNotKnowKey = true;
}

void MessageServer::Cut() {
  // One last chance for waiting bytes to leave. What is still unsent or held after that is lost
  // with the client.
  for (Client& client : clients) client.connection.Poll();
  clients.clear();
}

void MessageServer::Close() {
  Cut();
  listener.Close();
}

bool MessageServer::Poll(const TcpEndpoint* client, const std::function<void(const Message&)>& answer) {
  bool moved = AcceptClients();
  for (auto each = clients.begin(); each != clients.end();) {
    moved |= each->connection.Poll(RoomAt(client, *each));
    const bool sound = TakeRequests(*each, answer);
    moved |= each->connection.Poll(RoomAt(client, *each));  // the answers go at once
    if (!sound || each->connection.ended)
      each = clients.erase(each);
    else
      ++each;
  }
  return moved;
}

bool MessageServer::TakeRequests(Client& client, const std::function<void(const Message&)>& answer) {
  std::string& in = client.connection.in;
  while (in.size() >= requestHeader) {
    ZAVByteArray head(ZAVByteArray::Endian::Big, std::string_view(in).substr(0, lengthField));
    const auto length = static_cast<std::size_t>(head.GetInt());
    // The length counts its own four bytes and the rest of the header, so less than 8 cannot be
    // right. After a wrong length nobody knows where the next request begins, so false makes Poll
    // drop the client.
    if (length < requestHeader || length > ZAVByteArray::largestBody) {
      problems.push_back("a request says that it is " + std::to_string(length) + " bytes long");
      return false;
    }
    // The rest of the request is still on its way, so its beginning stays in the input.
    if (in.size() < length) break;
    ZAVByteArray frame(ZAVByteArray::Endian::Big,
                       std::string_view(in).substr(lengthField, length - lengthField));
    in.erase(0, length);
    frame.Decode(client.key);
    frame.SetPos(1);
    Message request;
    request.id = frame.GetShort();
    request.peer = frame.GetShort();
    request.body = frame.ReadBuf(frame.GetAvailable());

    // The request shows that the client has got as far as the key. The flag must fall first, or
    // Send would hold the messages again; they go out in their old order and before the answer.
    client.mayNotKnowKey = false;
    for (const Message& message : std::exchange(client.held, {})) Send(client, message);
    answer(request);
  }
  return true;
}

std::size_t MessageServer::RoomAt(const TcpEndpoint* other, const Client& client) const {
  if (!other || other->LocalPort() != client.connection.clientPort) return mostUnread;
  const std::uint64_t unread = client.connection.sent - other->BytesRead();
  // With 5000 bytes sent and 2000 read, 3000 are unread; if mostUnread were 4096, 1096 more could
  // go.
  return unread < mostUnread ? mostUnread - unread : 0;
}

bool MessageServer::IsQuiet(const TcpEndpoint* other) const {
  bool isServed = false;
  for (const Client& client : clients) {
    const Connection& connection = client.connection;
    if (!other || other->LocalPort() != connection.clientPort) return false;  // its end must be on its way
    isServed = true;
    // Bytes are between the two ends as long as either pair of counters differs.
    if (connection.received != other->BytesWritten() || connection.sent != other->BytesArrived())
      return false;
    // Waiting output counts only if there is room for it. Without room, nothing moves until the
    // client reads.
    if (!connection.out.empty() && RoomAt(other, client) > 0) return false;
  }
  // When no client is served, it is quiet if there is no endpoint, if that has no local port, or
  // if the end of its connection has reached it.
  return isServed || !other || other->LocalPort() == 0 || other->HasEndArrived();
}

}  // namespace Practice
