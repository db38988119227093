#include "engine/graphics/PictureFile.h"

#include <SDL_image.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <system_error>
#include <utility>

#include "engine/graphics/Pixels.h"

namespace {

constexpr std::size_t mostBytes = 64 << 20;

std::uint32_t BigEndian(std::string_view bytes) {
  std::uint32_t number = 0;
  for (const char byte : bytes) number = number << 8 | static_cast<std::uint8_t>(byte);
  return number;
}

bool IsGoodSize(std::uint32_t width, std::uint32_t height, std::uint32_t longestSide) {
  return width > 0 && height > 0 && width <= longestSide && height <= longestSide;
}

/// The file without the chunks that no pixel depends on: packed remarks of a few kilobytes unpack to
/// gigabytes. "" for a file that is not to be decoded.
std::string PixelsOfPng(std::string_view file, std::uint32_t longestSide) {
  constexpr std::size_t start = 8, frame = 12;  // of a chunk: length, type and checksum
  std::string kept(file.substr(0, start));
  for (std::size_t at = start; at + frame <= file.size();) {
    const std::size_t length = BigEndian(file.substr(at, 4));
    if (length > file.size() - at - frame) break;
    const std::string_view type = file.substr(at + 4, 4), content = file.substr(at + 8, length);
    if (at == start &&
        (type != "IHDR" || length < 8 ||
         !IsGoodSize(BigEndian(content.substr(0, 4)), BigEndian(content.substr(4, 4)), longestSide)))
      break;
    const bool isNeeded = type[0] >= 'A' && type[0] <= 'Z';
    if (isNeeded || type == "tRNS") kept += file.substr(at, length + frame);
    if (type == "IEND") return kept;
    at += length + frame;
  }
  return "";
}

/// Each scan goes over the whole picture, and an empty one takes 35 bytes: a small file could hold the game
/// up for minutes. What is missing of a picture that was cut short, the decoder would make up.
bool IsWholeInFewScans(std::string_view frame, std::uint64_t mostScans) {
  std::size_t last = 0, scans = 0;
  for (std::size_t at = 0; (at = frame.find("\xFF\xDA", at)) != frame.npos; at += 2) {
    last = at;
    if (++scans > mostScans) return false;
  }
  return frame.find("\xFF\xD9", last) != frame.npos;
}

bool IsGoodJpeg(std::string_view file, std::uint32_t longestSide) {
  constexpr std::size_t frameHeader = 9;  // up to its width: marker, length, depth, height, width
  for (std::size_t at = 2; at + frameHeader <= file.size() && file[at] == '\xFF';) {
    const int marker = static_cast<std::uint8_t>(file[at + 1]);
    const bool isTable = marker == 0xC4 || marker == 0xCC || (marker >= 0xDB && marker < 0xFF);
    if (marker >= 0xC0 && marker <= 0xCF && marker != 0xC8 && !isTable) {
      const std::uint32_t height = BigEndian(file.substr(at + 5, 2)),
                          width = BigEndian(file.substr(at + 7, 2));
      if (!IsGoodSize(width, height, longestSide)) return false;
      // Cameras and drawing programs write up to a dozen.
      constexpr std::uint64_t mostScans = 100, mostOfLargest = 16;
      return IsWholeInFewScans(
          file.substr(at), std::min(mostScans, mostOfLargest * longestSide * longestSide / (width * height)));
    }
    if (!isTable) return false;  // the decoder would read on elsewhere
    at += 2 + BigEndian(file.substr(at + 2, 2));
  }
  return false;
}

Surface Decode(std::string_view file, SDL_Surface* (*decode)(SDL_RWops*)) {
  SDL_RWops* source = SDL_RWFromConstMem(file.data(), static_cast<int>(file.size()));
  Surface pixels(decode(source));
  SDL_RWclose(source);
  return pixels;
}

/// In a JPEG made for print each pixel says how much light cyan, magenta, yellow and black ink leave. The
/// decoder hands these four over as if they were blue, green, red and opacity.
void MixInks(const SDL_Surface& pixels) {
  for (int y = 0; y < pixels.h; ++y) {
    std::uint32_t* const row = RowOf(pixels, y);
    for (int x = 0; x < pixels.w; ++x) {
      const std::uint32_t inks = row[x], afterBlack = inks >> 24;
      const auto light = [=](int shift) { return (inks >> shift & 255) * afterBlack / 255; };
      row[x] = 0xFF000000 | light(0) << 16 | light(8) << 8 | light(16);
    }
  }
}

Surface DecodeJpeg(std::string_view file) {
  Surface pixels = Decode(file, IMG_LoadJPG_RW);
  const bool isInInks = pixels && pixels->format->Amask != 0;  // no other JPEG has a fourth part
  pixels = ToPixelFormat(std::move(pixels));
  if (isInInks && pixels) MixInks(*pixels);
  return pixels;
}

}  // namespace

Surface DecodePicture(std::string_view bytes, std::uint32_t longestSide) {
  if (bytes.size() > mostBytes) return nullptr;
  if (bytes.starts_with("\x89PNG\r\n\x1A\n")) {
    const std::string png = PixelsOfPng(bytes, longestSide);
    return png.empty() ? nullptr : ToPixelFormat(Decode(png, IMG_LoadPNG_RW));
  }
  return bytes.starts_with("\xFF\xD8") && IsGoodJpeg(bytes, longestSide) ? DecodeJpeg(bytes) : nullptr;
}

Surface ReadPictureFile(const std::string& file, std::uint32_t longestSide) {
  std::error_code failure;
  const std::uintmax_t size = std::filesystem::file_size(file, failure);
  if (failure || size > mostBytes) return nullptr;
  std::string bytes(size, '\0');
  std::ifstream(file, std::ios::binary).read(bytes.data(), static_cast<std::streamsize>(size));
  return DecodePicture(bytes, longestSide);
}

Surface ReadFaceFile(const std::string& file) {
  constexpr std::uint32_t longestUploaded = 1024;
  constexpr int longestShown = 256;
  return Shrink(ReadPictureFile(file, longestUploaded), longestShown);
}
