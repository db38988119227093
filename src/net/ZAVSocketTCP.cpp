/*
 * Drives a connection through its life by timers. Connect makes a fresh TcpEndpoint, PollConnect
 * asks it every tenth of a second until it is up or the time is over, and PollReceive then sends
 * what was left over and reads what has come. Failure and loss both go through Close, after which
 * Reconnect sets a timer for another Connect if retrying is wanted. The timers call into this
 * object, so the destructor stops them.
 */
#include "net/ZAVSocketTCP.h"

#include <fmt/format.h>

#include <array>
#include <cmath>

#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/Events.h"

namespace {

// In seconds.
constexpr double tick = 0.1, reconnect = 5, connectFail = 3;

}  // namespace

ZAVSocketTCP::ZAVSocketTCP(std::string_view connectionName, std::string_view serverHost,
                           std::string_view serverPort, bool retry)
    : name(connectionName), host(serverHost), port(serverPort), isRetryConnect(retry) {}

ZAVSocketTCP::~ZAVSocketTCP() { StopPolls(); }

void ZAVSocketTCP::Connect() {
  WriteLog(fmt::format("{}.Connect({}, {})", name, host, port));
  StopPolls();
  isConnected = false;
  // Drops half a message of the old stream, and the session key with it: SetKey has to come after
  // Connect, not before.
  buf = {};
  unsent.clear();
  tcp = std::make_unique<TcpEndpoint>(host, port);
  if (tcp->Connect()) {
    OnConnected();
    return;
  }
  connectTicks = 0;
  connectTimeTickScheduler = The<GlobalScheduler>().Repeat(tick, [this](double) { PollConnect(); });
}

void ZAVSocketTCP::PollConnect() {
  // 3 s in steps of 0.1 s make 30, so the thirtieth poll gives up without another try.
  if (++connectTicks >= std::lround(connectFail / tick)) {
    Close();
    WriteLog(name + "._connectFailure");
    Post(EVENT_CONNECT_FAILURE);
    // Must follow Close, whose StopPolls would cancel the timer set here.
    Reconnect();
  } else if (tcp->Connect()) {
    OnConnected();
  }
}

void ZAVSocketTCP::OnConnected() {
  WriteLog(name + "._OnConnectd");
  isConnected = true;
  Post(EVENT_CONNECTED);
  StopPolls();
  tickScheduler = The<GlobalScheduler>().Repeat(tick, [this](double) { PollReceive(); });
}

void ZAVSocketTCP::PollReceive() {
  if (!unsent.empty()) unsent.erase(0, tcp->Write(unsent));

  std::array<char, 64 * 1024> room;
  bool isSound = true;
  // Reads until nothing is left, so messages that came before the end are queued ahead of
  // EVENT_CLOSED.
  while (const std::size_t count = isSound ? tcp->Read(room) : 0)
    isSound = buf.ParsePackets({room.data(), count});
  if (!isSound || tcp->IsLost()) OnLost();
}

void ZAVSocketTCP::OnLost() {
  Close();
  WriteLog(name + "._OnDisConnect");
  Post(EVENT_CLOSED);
  Reconnect();
}

void ZAVSocketTCP::Reconnect() {
  if (!isRetryConnect) return;
  WriteLog(name + "._reconnect");
  The<GlobalScheduler>().Cancel(reconnectScheduler);
  reconnectScheduler = The<GlobalScheduler>().Once(reconnect, [this] { Connect(); });
}

bool ZAVSocketTCP::Send(ZAVByteArray pack) {
  const auto id = pack.SetPos(ZAVPacketBuffer::FLAG_LEN + 1).Read<std::int16_t>();
  if (pack.IsBad()) {
    WriteLog(fmt::format("msg({}): a text is too long to be sent, the message is dropped", id));
    return false;
  }
  if (!ZAVPlatformUtil::GetIsNetworkAvailable()) {
    WriteLog(fmt::format("msg({}): spot no network when trying to send package", id));
    ZAVAppUtil::PushCustomEvent(EVENT_NO_NET_WORK, std::to_string(id));
    return false;
  }
  if (!isConnected) return false;
  pack.SetPos(1).Write(static_cast<std::int32_t>(pack.GetLen()));
  pack.Encode(buf.GetKey(), ZAVPacketBuffer::FLAG_LEN);

  std::string_view bytes = pack.GetPack();
  // Writing past a waiting rest would mix two messages in the stream. If 60 of 100 bytes are taken
  // here, the other 40 wait for PollReceive.
  if (unsent.empty()) bytes.remove_prefix(tcp->Write(bytes));
  unsent += bytes;
  return true;
}

void ZAVSocketTCP::Close() {
  isConnected = false;
  tcp.reset();
  StopPolls();
  Post(EVENT_CLOSE);
}

void ZAVSocketTCP::StopPolls() {
  // The game may be ending, and the scheduler with it.
  auto* scheduler = Game::Current().services.Peek<GlobalScheduler>();
  for (Scheduler::Id* poll : {&connectTimeTickScheduler, &tickScheduler, &reconnectScheduler}) {
    if (scheduler) scheduler->Cancel(*poll);
    *poll = 0;
  }
}

void ZAVSocketTCP::Post(std::string_view event) const { ZAVAppUtil::PushCustomEvent(event, name); }
