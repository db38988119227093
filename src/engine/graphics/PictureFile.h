#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "engine/graphics/Surface.h"

/// The one way into the game for pictures made elsewhere: by other players, by the operator's patches, or by
/// a network that answers every download with a page of its own. Whatever the file is named, only a whole
/// JPEG or PNG no longer than that on either side is decoded, in the pixel format of the drawing side.
/// Nothing for any other.
Surface DecodePicture(std::string_view bytes, std::uint32_t longestSide = 4096);
Surface ReadPictureFile(const std::string& file, std::uint32_t longestSide = 4096);
/// A player's own picture, no larger than faces are ever shown. One of more than 1024 pixels a side is none.
Surface ReadFaceFile(const std::string& file);
