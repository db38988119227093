#include <fuzzer/FuzzedDataProvider.h>

#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "framework/GameLoop.h"
#include "framework/LogicManager.h"
#include "net/ZAVPacketBuffer.h"
#include "net/ZAVSockets.h"
#include "PictureFuzz.h"
#include "session/YRServerLogic.h"

/// The road of a server's bytes: from the stream through its frames to every handler that a running client
/// has registered. Half of the inputs are bytes as they might come; the other half are put into proper
/// frames of ids that someone listens to, so that the handlers themselves are reached.
namespace {

/// What listens to the server in a running game: the server logic hears every push.
void StartListeners() {
  The<ZAVSockets>();
  YRServerLogic::Start();
}

std::vector<std::string> IdsWithAHandler() {
  std::vector<std::string> ids;
  for (const auto& logic : The<LiveLogics>().All())
    for (std::string& id : logic->GetHandlers().Names(MFT_SocketEventReceived)) ids.push_back(std::move(id));
  return ids;
}

std::string FramedMessages(FuzzedDataProvider& data) {
  const std::vector<std::string> ids = IdsWithAHandler();
  std::string stream;
  while (data.remaining_bytes() > 0) {
    const int anyId = data.ConsumeIntegral<std::int16_t>();
    const int id =
        ids.empty() ? anyId : std::stoi(ids[static_cast<std::size_t>(anyId & 0xFFFF) % ids.size()]);
    const std::uint8_t kind = data.ConsumeIntegral<std::uint8_t>();
    const std::string body = data.ConsumeRandomLengthString();
    ZAVByteArray frame;
    frame.AddInt(static_cast<std::int64_t>(body.size() + ZAVPacketBuffer::HEAD_LEN_RECEIVE)).AddShort(id);
    frame.AddShort(kind & 2).AddShort(kind == 255 ? 1 : 0).AddByte(kind & 1).AddGBK(body);
    stream += frame.GetPack();
  }
  return stream;
}

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* bytes, std::size_t size) {
  static const auto library = std::make_shared<Services>();
  FuzzedDataProvider data(bytes, size);
  if (data.ConsumeBool()) {
    FuzzPicture(data);
    return 0;
  }
  Game game(library);
  The<Log>().sink = [](std::string_view) {};
  GameLoop loop;
  StartListeners();

  const bool isFramed = data.ConsumeBool();
  const std::size_t pieceLength = data.ConsumeIntegralInRange<std::size_t>(1, 4096);
  const std::string stream = isFramed ? FramedMessages(data) : data.ConsumeRemainingBytesAsString();
  ZAVPacketBuffer buffer;
  for (std::size_t at = 0; at < stream.size(); at += pieceLength)
    if (!buffer.ParsePackets(std::string_view(stream).substr(at, pieceLength))) break;
  loop.Step(GameLoop::frame);
  return 0;
}
