#pragma once

#include <string>
#include <string_view>

/// Unpacks archives from the content server: resource patches and the operator's activities. An archive is
/// taken whole or not at all: one that is damaged, holds a link or would write outside the folder changes
/// nothing.
namespace CZAVZip {

/// Files of the same name are replaced, others stay.
bool Unzip(const std::string& archive, const std::string& folder);

/// The same, told to the screens as an `MFT_UnzipEventReceived` event: the folder, or "fail".
void UnzipFileSync(std::string_view eventName, const std::string& archive, const std::string& folder);

}  // namespace CZAVZip
