#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

/// Unpacks archives from the content server: resource patches and the operator's activities. An archive is
/// taken whole or not at all: one that is damaged, holds a link or would write outside the folder changes
/// nothing.
namespace CZAVZip {

/// What is taken out of an archive; the rest of it stays packed.
struct Wanted {
  std::function<bool(std::string_view name)> file;  // every one when there is none
  std::uint64_t mostBytes = std::uint64_t{1} << 30;
};

/// What all files of an archive take on the device; 0 for one that cannot be read.
std::uint64_t SizeUnpacked(const std::string& archive);

/// Files of the same name are replaced, others stay.
bool Unzip(const std::string& archive, const std::string& folder, const Wanted& wanted = {});

/// The same, told to the screens as an `MFT_UnzipEventReceived` event: the folder, or "fail".
void UnzipFileSync(std::string_view eventName, const std::string& archive, const std::string& folder,
                   const Wanted& wanted = {});

}  // namespace CZAVZip
