#include "platform/bytes/ZAVByteArray.h"

#include <fmt/format.h>

#include <limits>

#include "engine/base/Log.h"
#include "platform/bytes/MessageCodec.h"

std::string_view ZAVByteArray::GetPack(std::size_t first, std::size_t last) const {
  if (first < 1 || first > last || first > bytes.size()) return {};
  return std::string_view(bytes).substr(first - 1, last - first + 1);
}

ZAVByteArray& ZAVByteArray::WriteBuf(std::string_view raw) {
  const std::size_t start = position - 1;
  if (bytes.size() < start + raw.size()) bytes.resize(start + raw.size(), '\0');
  bytes.replace(start, raw.size(), raw);
  position += raw.size();
  return *this;
}

ZAVByteArray& ZAVByteArray::AddUtf8(std::string_view text) {
  if (text.size() > static_cast<std::size_t>(std::numeric_limits<std::int16_t>::max())) {
    bad = true;
    return *this;
  }
  Write(static_cast<std::int16_t>(text.size()));
  return WriteBuf(text);
}

void ZAVByteArray::FailToRead(std::size_t count) const {
  WriteLog(fmt::format("==> ZAVByteArray:GetBytes is error! offset : {}, length : {}, bufLen : {}", position,
                       position + count - 1, bytes.size()));
  throw ReadPastEnd();
}

void ZAVByteArray::Encode(std::string_view key, std::size_t offset) {
  if (offset < bytes.size()) MessageCodec::Encode(std::span(bytes).subspan(offset), key);
  position = bytes.size() + 1;
}

void ZAVByteArray::Decode(std::string_view key, std::size_t offset) {
  if (offset < bytes.size()) MessageCodec::Decode(std::span(bytes).subspan(offset), key);
  position = bytes.size() + 1;
}

ZAVByteArray& ZAVByteArray::AddData(std::string_view data) {
  MessageCodec::Append(bytes, data);
  position = bytes.size() + 1;
  return *this;
}

ZAVByteArray ZAVByteArray::Uncompress(std::size_t firstByte) const {
  const std::size_t headerLength = firstByte + 6;
  auto body = headerLength < bytes.size()
                  ? MessageCodec::Uncompress(std::string_view(bytes).substr(headerLength), largestBody)
                  : std::nullopt;
  if (!body) {
    WriteLog("==> ZAVByteArray:Uncompress is error! message : " + id);
    throw ReadPastEnd();
  }
  ZAVByteArray unpacked(endian);
  unpacked.bytes = std::move(*body);
  unpacked.bodyStart = 1;
  unpacked.id = id;
  unpacked.peer = peer;
  unpacked.errorCode = errorCode;
  unpacked.asker = asker;
  unpacked.bodyLen = static_cast<std::int32_t>(unpacked.bytes.size());
  unpacked.packetLen = packetLen;
  return unpacked;
}
