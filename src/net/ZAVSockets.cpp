#include "net/ZAVSockets.h"

#include <algorithm>
#include <utility>

#include "framework/EventDelivery.h"
#include "framework/LogicManager.h"
#include "framework/NamedReplies.h"
#include "framework/Payments.h"
#include "net/ZAVNetLogic.h"

namespace {

constexpr std::int16_t loginId = 1000;

void ReplaceConnection(std::unique_ptr<ZAVSocketTCP>& socket, std::unique_ptr<ZAVSocketTCP> next) {
  if (socket) socket->Close();
  socket = std::move(next);
  if (socket) socket->Connect();
}

/// The screen may have closed meanwhile.
bool IsAnybodyWaiting(int asker) {
  return asker == 0 || The<LiveLogics>().FindIf([asker](const ZAVLogicExtend& logic) {
    return !logic.GetWaitForDestroy() && logic.HasAsked(asker);
  });
}

bool IsUp(const std::unique_ptr<ZAVSocketTCP>& socket) { return socket && socket->IsConnected(); }

}  // namespace

ZAVSockets::ZAVSockets() {
  const auto logic = std::make_shared<ZAVNetLogic>();
  logic->SetLogicName("ZAVNetLogic");
  logic->RegisterCallback();
  LogicManager::AddLogic(logic);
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
  // Screens keep asking while a broken session is taken up again. The server would misread anything sent
  // without the session's key.
  const std::int16_t id = pack.SetPos(1 + ZAVPacketBuffer::FLAG_LEN).GetShort();
  const bool isLogin = id == loginId;
  hasLogin |= isLogin && gameSocket;
  const bool mayGo = gameSocket && (isLogin || isLoggedIn || !hasLogin);
  if (isLogin) {
    std::vector<ReplyWait::Asked> lost = The<ReplyWait>().TakeUnanswered();
    waiting.insert(waiting.begin(), std::move_iterator(lost.begin()), std::move_iterator(lost.end()));
    The<NamedReplies>().Forget();
  }
  std::string name(NamedReplies::NameIn(id, pack.GetPack().substr(ZAVPacketBuffer::HEAD_LEN_SEND)));
  const bool isBroken = hasLogin && !isLogin && !(isLoggedIn && CheckIsGameSocketConnected());
  ReplyWait::Asked asked{id, The<ReplyWait>().GetAsker(), "", isQuery};
  if (isQuery || isBroken) asked.bytes = pack.GetPack();
  if (mayGo && gameSocket->Send(std::move(pack))) {
    The<ReplyWait>().OnSent(std::move(asked));
    The<NamedReplies>().OnSent(id, std::move(name));
    return;
  }
  if (The<Payments>().Settle(id)) asked.bytes.clear();
  if (isBroken && std::ranges::find(waiting, asked) == waiting.end()) waiting.push_back(std::move(asked));
}

void ZAVSockets::CatchUp() {
  for (ReplyWait::Asked& one : std::exchange(waiting, {}))
    if (one.bytes.empty())
      EventDelivery::TellUnanswered(one.messageId, one.asker);
    else if (IsAnybodyWaiting(one.asker) && !The<ReplyWait>().IsAsked(one))
      The<ReplyWait>().SendFor(
          one.asker, [&] { SendToGameServer({ZAVByteArray::Endian::Big, one.bytes}, one.isQuery); });
}

void ZAVSockets::SendToChatServer(ZAVByteArray pack) {
  if (chatSocket) chatSocket->Send(std::move(pack));
}

void ZAVSockets::SetKey(std::string_view key) {
  isLoggedIn = true;
  if (gameSocket) gameSocket->SetKey(key);
}
