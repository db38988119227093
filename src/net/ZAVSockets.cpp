/*
 * Keeps the game and chat connections and decides whether a game request goes out now, waits for
 * the login or is reported as unanswered. ReplyWait makes the AskedRequest, Send gives the pack to
 * the socket and the request back to ReplyWait, and repeats come through `sendAgain` into the same
 * Send. The gate is `isLoggedIn`: ConnectGameServer shuts it, SetKey opens it.
 */
#include "net/ZAVSockets.h"

#include <utility>

#include "framework/EventDelivery.h"
#include "framework/LogicManager.h"
#include "framework/NamedReplies.h"
#include "net/ZAVNetLogic.h"

namespace {

constexpr std::int16_t loginId = 1000;

void ReplaceConnection(std::unique_ptr<ZAVSocketTCP>& socket, std::unique_ptr<ZAVSocketTCP> next) {
  // Close is called by hand because the destructor posts no EVENT_CLOSE.
  if (socket) socket->Close();
  socket = std::move(next);
  if (socket) socket->Connect();
}

bool IsUp(const std::unique_ptr<ZAVSocketTCP>& socket) { return socket && socket->IsConnected(); }

}  // namespace

ZAVSockets::ZAVSockets() {
  const auto logic = std::make_shared<ZAVNetLogic>();
  logic->SetLogicName("ZAVNetLogic");
  logic->RegisterCallback();
  LogicManager::AddLogic(logic);
  The<ReplyWait>().sendAgain = [this](AskedRequest request) {
    // Rebuilt from the plain bytes, header included, so that the socket can write the length and
    // encode with the key it has now.
    ZAVByteArray pack(ZAVByteArray::Endian::Big, request.bytes);
    Send(std::move(request), std::move(pack));
  };
}

void ZAVSockets::ConnectGameServer(std::string_view name, std::string_view host, std::string_view port,
                                   bool retry) {
  isLoggedIn = false;
  ReplaceConnection(gameSocket, std::make_unique<ZAVSocketTCP>(name, host, port, retry));
}

void ZAVSockets::ConnectChatServer(std::string_view name, std::string_view host, std::string_view port,
                                   bool retry) {
  ReplaceConnection(chatSocket, std::make_unique<ZAVSocketTCP>(name, host, port, retry));
}

void ZAVSockets::CloseGameServerSocket() { ReplaceConnection(gameSocket, nullptr); }
void ZAVSockets::CloseChatServerSocket() { ReplaceConnection(chatSocket, nullptr); }

bool ZAVSockets::CheckIsGameSocketConnected() const { return IsUp(gameSocket); }
bool ZAVSockets::CheckIsChatSocketConnected() const { return IsUp(chatSocket); }

void ZAVSockets::SendToGameServer(ZAVByteArray pack, bool isQuery) {
  const std::int16_t id = pack.SetPos(1 + ZAVPacketBuffer::FLAG_LEN).GetShort();
  Send(The<ReplyWait>().NewRequest(id, isQuery), std::move(pack));
}

void ZAVSockets::Send(AskedRequest request, ZAVByteArray pack) {
  // Screens keep asking while a broken session is taken up again. The server would misread anything sent
  // without the session's key.
  ReplyWait& wait = The<ReplyWait>();
  const int id = request.messageId;
  const bool isLogin = id == loginId;
  hasLogin |= isLogin && gameSocket;
  // Until a login has been tried, everything may go; after that, only a login may while
  // `isLoggedIn` is false. `hasLogin` is never reset, so a new connection keeps to this rule.
  const bool mayGo = gameSocket && (isLogin || isLoggedIn || !hasLogin);
  if (isLogin) wait.OnConnectionLost();
  request.name = NamedReplies::NameIn(id, pack.GetPack().substr(ZAVPacketBuffer::HEAD_LEN_SEND));
  const bool isBroken = hasLogin && !isLogin && !(isLoggedIn && CheckIsGameSocketConnected());
  // Copied before the socket takes the pack and encodes it, since a repeat may go out under
  // another key.
  if (request.isQuery || isBroken) request.bytes = pack.GetPack();
  if (mayGo && gameSocket->Send(std::move(pack))) return wait.OnSent(std::move(request));
  // A request with a `paidGood` that did not go out loses its bytes, so no copy is kept for later.
  // One that was sent has returned above.
  if (std::exchange(request.paidGood, {})) request.bytes.clear();
  if (isBroken) return wait.WaitForLogin(std::move(request));
  // It has never gone out, and nobody need wait for it.
  if (request.asker.hasScreen && !request.isRepeat)
    The<EventQueue>().Post([request = std::move(request)] { EventDelivery::TellUnanswered(request); });
}

void ZAVSockets::SendToChatServer(ZAVByteArray pack) {
  AskedRequest request =
      The<ReplyWait>().NewRequest(pack.SetPos(1 + ZAVPacketBuffer::FLAG_LEN).Read<std::int16_t>(), false);
  const bool isSent = chatSocket && chatSocket->Send(std::move(pack));
  if (isSent && request.hasSpinner) The<ReplyWait>().OnSent(std::move(request));
}

void ZAVSockets::SetKey(std::string_view key) {
  isLoggedIn = true;
  if (gameSocket) gameSocket->SetKey(key);
}
