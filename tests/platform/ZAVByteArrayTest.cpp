/*
 * Pins down the byte layout of ZAVByteArray, MessageCodec and the record reader of Wire.h by
 * comparing them with messages written out by hand. Packs are either built with the Add methods
 * and read back, or made by Received from big-endian bytes as if they had come from the server.
 * Reading beyond the end, a bad count and a broken archive must all end in ReadPastEnd.
 */
#include "platform/bytes/ZAVByteArray.h"

#include <gtest/gtest.h>

#include "platform/bytes/MessageCodec.h"
#include "platform/bytes/Wire.h"

using namespace std::string_literals;

namespace {

ZAVByteArray Received(std::string_view bytes) { return ZAVByteArray(ZAVByteArray::Endian::Big, bytes); }

TEST(ZAVByteArrayTest, WritesEachFieldAsTheServerReadsIt) {
  ZAVByteArray pack;
  pack.AddByte(200).AddShort(-1).AddInt(258).AddLongLong(1).AddUtf8("").AddUtf8(12).AddGBK("ab");
  // In order: 200 as C8, -1 as FF FF, 258 as 0 0 1 2, eight bytes for 1, the count 0 0 of the
  // empty text, then 0 2 and "12", and "ab" with no count. The literal is split because \2
  // followed by 12 would be read as one octal escape.
  EXPECT_EQ(pack.GetPack(),
            "\xC8\xFF\xFF\0\0\1\2\0\0\0\0\0\0\0\1\0\0\0\2"
            "12ab"s);

  // Positions count from 1, so this goes back to the first byte.
  pack.SetPos(1);
  EXPECT_EQ(pack.GetByte(), 200);
  EXPECT_EQ(pack.GetShort(), -1);
  EXPECT_EQ(pack.GetInt(), 258);
  EXPECT_EQ(pack.GetLong(), 1);
  EXPECT_EQ(pack.GetUtf8(), "");
  EXPECT_EQ(pack.GetUtf8(), "12");
  EXPECT_EQ(pack.GetAvailable(), 2u);
}

TEST(ZAVByteArrayTest, AWriteBehindTheEndFillsTheGap) {
  ZAVByteArray pack;
  // Position 10 is the tenth byte, so nine zeros come before it.
  pack.SetPos(10).AddByte(1);
  EXPECT_EQ(pack.GetPack(), "\0\0\0\0\0\0\0\0\0\1"s);
}

TEST(ZAVByteArrayTest, NothingBehindTheEndIsRead) {
  EXPECT_THROW(Received("\0\0\0"s).GetInt(), ReadPastEnd);
  EXPECT_THROW(Received("\0\3ab"s).GetUtf8(), ReadPastEnd);
  EXPECT_THROW(Received("\xFF\xFF"
                        "ab")
                   .GetUtf8(),
               ReadPastEnd);  // a negative count
  EXPECT_THROW(Received("ab").SetPos(40).GetByte(), ReadPastEnd);
}

TEST(ZAVByteArrayTest, ATextTooLongForItsCountMakesThePackUnfitToSend) {
  ZAVByteArray pack;
  // The count is a signed short, so 32767 is the longest text that fits; one character more marks
  // the pack as bad.
  pack.AddUtf8(std::string(32767, 'x'));
  EXPECT_FALSE(pack.IsBad());
  pack.AddUtf8(std::string(32768, 'x'));
  EXPECT_TRUE(pack.IsBad());
}

TEST(ZAVByteArrayTest, TheSessionKeyChangesAllButTheFirstBytes) {
  ZAVByteArray pack;
  pack.AddInt(12).AddUtf8("Lan Yue");
  const std::string plain(pack.GetPack());
  pack.Encode("secret", 4);
  // The offset 4 spares just the int that was added first.
  EXPECT_EQ(pack.GetPack(1, 4), std::string_view(plain).substr(0, 4));
  EXPECT_NE(pack.GetPack(), plain);
  EXPECT_EQ(pack.GetLen(), plain.size());
  pack.Decode("secret", 4);
  EXPECT_EQ(pack.GetPack(), plain);
  pack.Encode("", 4);
  EXPECT_EQ(pack.GetPack(), plain);
}

TEST(ZAVByteArrayTest, ACompressedBodyIsReadLikeAnyOther) {
  const std::string body = "\0\7card"s + std::string(9000, '\0');
  const std::string header = "\xC\xCF\0\0\0\0\1"s;
  const ZAVByteArray pack = Received(header + MessageCodec::Compress(body));
  ZAVByteArray unpacked = pack.Uncompress(1);
  EXPECT_EQ(unpacked.GetShort(), 7);
  // The short has already been read; after Reset the same one is read again.
  unpacked.Reset();
  EXPECT_EQ(unpacked.GetPack(), body);
  EXPECT_EQ(unpacked.GetShort(), 7);

  const std::string packed = MessageCodec::Compress(body);
  EXPECT_THROW(Received(header + packed.substr(0, packed.size() - 5)).Uncompress(), ReadPastEnd);
  EXPECT_THROW(Received(header + "no archive").Uncompress(), ReadPastEnd);
  EXPECT_THROW(Received(header).Uncompress(), ReadPastEnd);
  EXPECT_TRUE(MessageCodec::Uncompress(packed, body.size()));
  // The second argument is an upper limit on the unpacked size: the exact size passes, one byte
  // less fails.
  EXPECT_FALSE(MessageCodec::Uncompress(packed, body.size() - 1));
  const std::string gzipped =
      "\037\213\010\000\000\000\000\000\002\003\013\111\115\124\110\054\121\310\313\314"
      "\113\005\000\054\243\252\000\013\000\000\000"s;
  EXPECT_EQ(MessageCodec::Uncompress(gzipped, 100), "Tea at nine");
}

// Fields are read in the order of their declaration, here one byte and then four.
struct Price {
  std::uint8_t kind;
  std::int32_t amount;
  bool operator==(const Price&) const = default;
};
struct Good {
  bool isNew;
  Price price;
  std::string name;
  Counted<std::uint8_t, std::int16_t> places;
  // Takes whatever is left of the message, so it has to be the last field.
  ToEnd<Price> rebates;
};

TEST(WireTest, ARecordsFieldsAreTheMessage) {
  // The last two bytes are too few for one more rebate.
  ZAVByteArray pack = Received("\x80\1\0\0\1\0\0\3Tea\2\0\5\0\6\2\0\0\0\x9\3\0"s);
  // 80 is true, 1 and 0 0 1 0 are the price {1, 256}, 0 3 leads in "Tea", 2 counts the places 5
  // and 6, and 2 with 0 0 0 9 is the one rebate.
  const auto good = pack.Get<Good>();
  EXPECT_TRUE(good.isNew);
  EXPECT_EQ(good.price, (Price{1, 256}));
  EXPECT_EQ(good.name, "Tea");
  EXPECT_EQ(good.places, (Counted<std::uint8_t, std::int16_t>{5, 6}));
  EXPECT_EQ(good.rebates, (ToEnd<Price>{{2, 9}}));

  EXPECT_THROW(Received("\1\0\0\0"s).Get<Price>(), ReadPastEnd);

  ZAVByteArray written;
  wire::Write(written, good);
  // The first byte is left out, since 80 was read as a mere true. The written pack has 21 bytes
  // against 23, as the two left over at the end belong to no field.
  EXPECT_EQ(written.GetPack().substr(1), pack.GetPack().substr(1, written.GetLen() - 1));
}

}  // namespace
