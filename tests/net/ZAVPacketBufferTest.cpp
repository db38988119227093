/*
 * Checks how a byte stream from the server turns into messages and how a new request begins. Bytes
 * go through ParsePackets, finished messages wait in the EventQueue, and Dispatch hands them to
 * the fixture, which notes each as id and body. The cases cover cuts at every place, encoded
 * frames, oversized frames and lengths that make no sense.
 */
#include "net/ZAVPacketBuffer.h"

#include <gtest/gtest.h>

#include "engine/base/Game.h"
#include "platform/Events.h"
#include "practice/Bytes.h"

using Practice::Bytes, Practice::I16, Practice::I32, Practice::Raw, Practice::Text, Practice::U8;

namespace {

class ZAVPacketBufferTest : public testing::Test {
 protected:
  Game game;
  ZAVPacketBuffer buffer;
  std::vector<std::string> messages;  // id, ":" and the body

  ZAVPacketBufferTest() {
    // Reset puts the read position back, so that GetAvailable covers the whole body.
    The<EventQueue>().deliver = [this](const Event& event) {
      event.pack->Reset();
      messages.push_back(event.name + ":" + std::string(event.pack->ReadBuf(event.pack->GetAvailable())));
    };
  }

  static std::string Frame(int id, const std::string& body) {
    // The length counts the entire frame, its own four bytes included: 4 + 2 + 2 + 2 + 1 = 11, so
    // the body "attributes" gives 21.
    return Bytes{I32(static_cast<int>(body.size()) + 11), I16(id), I16(2), I16(0), U8(0), Raw(body)}.raw;
  }
  std::vector<std::string> Parsed(std::initializer_list<std::string_view> reads) {
    // Clears only what was delivered earlier. Messages parsed but not yet dispatched still turn up
    // in this result.
    messages.clear();
    for (const std::string_view bytes : reads) EXPECT_TRUE(buffer.ParsePackets(bytes));
    The<EventQueue>().Dispatch();
    return messages;
  }
};

TEST_F(ZAVPacketBufferTest, ARequestBeginsWithItsHeader) {
  using namespace std::string_literals;
  // 1143 is 4 * 256 + 0x77, high byte first. The four bytes before it are still zero at this
  // point.
  EXPECT_EQ(ZAVPacketBuffer::CreatePacket(1143).GetPack(), "\0\0\0\0\4\x77\0\0"s);
  EXPECT_EQ(ZAVPacketBuffer::CreatePacket(1422, 2).GetPack(), "\0\0\0\0\5\x8E\0\2"s);
  // Eight bytes are written and the position is 9, so positions count from one.
  EXPECT_EQ(ZAVPacketBuffer::CreatePacket(1143).GetPos(), 9u);
}

TEST_F(ZAVPacketBufferTest, MessagesComeWholeHoweverTheStreamIsCut) {
  const std::string stream = Frame(1361, "") + Frame(3001, "attributes") + Frame(3000, "x");
  const std::vector<std::string> whole{"1361:", "3001:attributes", "3000:x"};
  const std::string_view all = stream;
  // Equal cuts and cuts at either end add empty reads. The same buffer serves all rounds, so a
  // byte left over from one would spoil the next.
  for (std::size_t first = 0; first <= all.size(); ++first)
    for (std::size_t second = first; second <= all.size(); ++second)
      ASSERT_EQ(Parsed({all.substr(0, first), all.substr(first, second - first), all.substr(second)}), whole)
          << "cut at " << first << " and " << second;
}

TEST_F(ZAVPacketBufferTest, NothingIsPostedBeforeTheLastByte) {
  const std::string frame = Frame(3001, "attributes");
  EXPECT_TRUE(Parsed({std::string_view(frame).substr(0, frame.size() - 3)}).empty());
  EXPECT_EQ(Parsed({std::string_view(frame).substr(frame.size() - 3)}).size(), 1u);
}

TEST_F(ZAVPacketBufferTest, TheHeaderIsReadAfterTheKeyWasTakenOff) {
  ZAVByteArray frame(ZAVByteArray::Endian::Big, Frame(1071, "Lady Wen"));
  // The id only comes out as 1071 if the buffer decodes before it reads the header.
  frame.Encode("session key", ZAVPacketBuffer::FLAG_LEN);
  buffer.SetKey("session key");
  EXPECT_EQ(Parsed({frame.GetPack()}), std::vector<std::string>{"1071:Lady Wen"});
}

TEST_F(ZAVPacketBufferTest, ATooLargeMessageIsSkippedAsItArrives) {
  constexpr int length = ZAVPacketBuffer::PACKET_MAX_LEN + 12;
  const std::string head = I32(length).raw;
  const std::string piece(1'000'000, 'x');
  // "before" is only queued here; the call of Parsed at the end delivers it.
  EXPECT_TRUE(buffer.ParsePackets(Frame(1, "before") + head));
  // The four length bytes have already been passed in.
  int left = length - 4;
  for (; left > static_cast<int>(piece.size()); left -= static_cast<int>(piece.size()))
    ASSERT_TRUE(buffer.ParsePackets(piece));
  // The last skipped bytes and the next frame share one read, so skipping has to stop at exactly
  // the right byte.
  EXPECT_EQ(Parsed({piece.substr(0, static_cast<std::size_t>(left)) + Frame(2, "after")}),
            (std::vector<std::string>{"1:before", "2:after"}));
}

TEST_F(ZAVPacketBufferTest, ALengthThatCannotHoldAHeaderEndsTheStream) {
  // 10 is one less than the smallest frame, a header without a body. Each length gets a fresh
  // buffer.
  for (const int length : {10, 0, -1})
    EXPECT_FALSE(ZAVPacketBuffer().ParsePackets(I32(length).raw + std::string(20, 'x'))) << length;
}

}  // namespace
