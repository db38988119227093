#pragma once

#include <string>
#include <string_view>

#include "engine/graphics/Surface.h"

/// The one way into the game for pictures made elsewhere: by other players, by the operator's patches, or by
/// a network that answers every download with a page of its own. Whatever the file is named, only a JPEG or
/// PNG of at most 4096 pixels a side is decoded, in the pixel format of the drawing side. Nothing for any
/// other.
Surface DecodePicture(std::string_view bytes);
Surface ReadPictureFile(const std::string& file);
