#include "platform/bytes/ZAVByteArray.h"

#include <fmt/format.h>

#include <limits>

#include "engine/base/Log.h"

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

std::string_view ZAVByteArray::ReadBuf(std::size_t count) {
  if (count > GetAvailable()) {
    WriteLog(fmt::format("==> ZAVByteArray:GetBytes is error! offset : {}, length : {}, bufLen : {}", position,
                         position + count - 1, bytes.size()));
    throw ReadPastEnd();
  }
  const std::string_view result = std::string_view(bytes).substr(position - 1, count);
  position += count;
  return result;
}

std::string_view ZAVByteArray::GetUtf8View() {
  const std::int16_t count = GetShort();
  if (count < 0) throw ReadPastEnd();
  return ReadBuf(static_cast<std::size_t>(count));
}
