#include "engine/graphics/PictureFile.h"

#include <SDL_image.h>

#include <cstdint>
#include <filesystem>
#include <fstream>
#include <system_error>

#include "engine/graphics/Pixels.h"

namespace {

constexpr std::uint32_t longestSide = 4096;  // of the textures that every device knows
constexpr std::size_t mostBytes = 4 * longestSide * longestSide;

std::uint32_t BigEndian(std::string_view bytes) {
  std::uint32_t number = 0;
  for (const char byte : bytes) number = number << 8 | static_cast<std::uint8_t>(byte);
  return number;
}

bool IsGoodSize(std::uint32_t width, std::uint32_t height) {
  return width > 0 && height > 0 && width <= longestSide && height <= longestSide;
}

/// The file without the chunks that no pixel depends on: packed remarks of a few kilobytes unpack to
/// gigabytes. "" for a file that is not to be decoded.
std::string PixelsOfPng(std::string_view file) {
  constexpr std::size_t start = 8, frame = 12;  // of a chunk: length, type and checksum
  std::string kept(file.substr(0, start));
  for (std::size_t at = start; at + frame <= file.size();) {
    const std::size_t length = BigEndian(file.substr(at, 4));
    if (length > file.size() - at - frame) break;
    const std::string_view type = file.substr(at + 4, 4), content = file.substr(at + 8, length);
    if (at == start && (type != "IHDR" || length < 8 ||
                        !IsGoodSize(BigEndian(content.substr(0, 4)), BigEndian(content.substr(4, 4)))))
      break;
    const bool isNeeded = type[0] >= 'A' && type[0] <= 'Z';
    if (isNeeded || type == "tRNS") kept += file.substr(at, length + frame);
    if (type == "IEND") return kept;
    at += length + frame;
  }
  return "";
}

/// Each scan goes over the whole picture, and an empty one takes 35 bytes: a small file could hold the game
/// up for minutes.
bool HasFewScans(std::string_view file) {
  constexpr int mostScans = 100;  // cameras and drawing programs write up to a dozen
  int scans = 0;
  for (std::size_t at = 0; (at = file.find("\xFF\xDA", at)) != file.npos; at += 2)
    if (++scans > mostScans) return false;
  return true;
}

bool IsGoodJpeg(std::string_view file) {
  constexpr std::size_t frameHeader = 9;  // up to its width: marker, length, depth, height, width
  for (std::size_t at = 2; at + frameHeader <= file.size() && file[at] == '\xFF';) {
    const int marker = static_cast<std::uint8_t>(file[at + 1]);
    const bool isTable = marker == 0xC4 || marker == 0xCC || (marker >= 0xDB && marker < 0xFF);
    if (marker >= 0xC0 && marker <= 0xCF && marker != 0xC8 && !isTable)
      return IsGoodSize(BigEndian(file.substr(at + 7, 2)), BigEndian(file.substr(at + 5, 2))) &&
             HasFewScans(file);
    if (!isTable) return false;  // the decoder would read on elsewhere
    at += 2 + BigEndian(file.substr(at + 2, 2));
  }
  return false;
}

Surface Decode(std::string_view file, SDL_Surface* (*decode)(SDL_RWops*)) {
  SDL_RWops* source = SDL_RWFromConstMem(file.data(), static_cast<int>(file.size()));
  Surface pixels(decode(source));
  SDL_RWclose(source);
  return ToPixelFormat(std::move(pixels));
}

}  // namespace

Surface DecodePicture(std::string_view bytes) {
  if (bytes.size() > mostBytes) return nullptr;
  if (bytes.starts_with("\x89PNG\r\n\x1A\n")) {
    const std::string png = PixelsOfPng(bytes);
    return png.empty() ? nullptr : Decode(png, IMG_LoadPNG_RW);
  }
  const bool isJpeg = bytes.starts_with("\xFF\xD8") && IsGoodJpeg(bytes);
  return isJpeg ? Decode(bytes, IMG_LoadJPG_RW) : nullptr;
}

Surface ReadPictureFile(const std::string& file) {
  std::error_code failure;
  const std::uintmax_t size = std::filesystem::file_size(file, failure);
  if (failure || size > mostBytes) return nullptr;
  std::string bytes(size, '\0');
  std::ifstream(file, std::ios::binary).read(bytes.data(), static_cast<std::streamsize>(size));
  return DecodePicture(bytes);
}
