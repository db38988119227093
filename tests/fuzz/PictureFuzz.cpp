/*
 * Turns fuzzer input into picture files and decodes them. Two leading bits choose between raw
 * bytes and a built PNG or JPEG, whose lengths and checksums are correct while order and content
 * stay arbitrary. The builders take from the same input until it is used up.
 */
#include "PictureFuzz.h"

#include <fuzzer/FuzzedDataProvider.h>
#include <zlib.h>

#include <cstdlib>
#include <string>

#include "engine/graphics/PictureFile.h"
#include "engine/graphics/Pixels.h"

namespace {

// Writes the highest byte first: 0x0102 in two bytes gives 01, then 02.
std::string BigEndian(std::uint32_t number, int bytes) {
  std::string text;
  while (bytes-- > 0) text += static_cast<char>(number >> 8 * bytes);
  return text;
}

// The checksum covers type and content but not the length, and the length counts the content
// alone, as PNG demands.
std::string Chunk(const std::string& type, const std::string& content) {
  const std::string summed = type + content;
  const auto sum = crc32(0, reinterpret_cast<const Bytef*>(summed.data()), static_cast<uInt>(summed.size()));
  return BigEndian(static_cast<std::uint32_t>(content.size()), 4) + summed +
         BigEndian(static_cast<std::uint32_t>(sum), 4);
}

std::string Packed(const std::string& text) {
  // The bound is the room needed at worst; compress writes the true size back, and the string is
  // cut to it.
  uLongf size = compressBound(text.size());
  std::string packed(size, '\0');
  compress(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(text.data()),
           text.size());
  packed.resize(size);
  return packed;
}

std::string Png(FuzzedDataProvider& data) {
  std::string file = "\x89PNG\r\n\x1A\n";
  // One byte each keeps width and height within 255.
  file +=
      Chunk("IHDR", BigEndian(data.ConsumeIntegral<std::uint8_t>(), 4) +
                        BigEndian(data.ConsumeIntegral<std::uint8_t>(), 4) + data.ConsumeBytesAsString(5));
  while (data.remaining_bytes() > 0) {
    const std::string type = data.PickValueInArray({"PLTE", "tRNS", "IDAT", "IHDR", "gAMA"});
    const std::string content = data.ConsumeRandomLengthString();
    file += Chunk(type, type == "IDAT" ? Packed(content) : content);
  }
  return file + Chunk("IEND", "");
}

std::string Jpeg(FuzzedDataProvider& data) {
  std::string file = "\xFF\xD8";
  while (data.remaining_bytes() > 0) {
    const int marker = data.PickValueInArray({0xC0, 0xC2, 0xC4, 0xDA, 0xDB, 0xDD, 0xE0, 0xEE});
    // The length field counts its own two bytes: 0xFFFD + 2 = 0xFFFF, the most that fits.
    const std::string content = data.ConsumeRandomLengthString(0xFFFD);
    file += '\xFF' + BigEndian(static_cast<std::uint32_t>(marker), 1) +
            BigEndian(static_cast<std::uint32_t>(content.size() + 2), 2) + content;
    if (marker == 0xDA) file += data.ConsumeRandomLengthString();  // the scan itself
  }
  return file + "\xFF\xD9";
}

}  // namespace

void FuzzPicture(FuzzedDataProvider& data) {
  const bool isPng = data.ConsumeBool(), isFramed = data.ConsumeBool();
  const std::string file = !isFramed ? data.ConsumeRemainingBytesAsString() : isPng ? Png(data) : Jpeg(data);
  const Surface pixels = DecodePicture(file);
  // No picture is a fair answer to broken bytes. One beyond 4096 on a side ends the run as a
  // finding.
  if (pixels && (pixels->w > 4096 || pixels->h > 4096)) std::abort();
}
