#pragma once

#include <cstdint>
#include <string>
#include <string_view>

/// An emoticon of the chat, as SVG shapes of 64 x 64 points. The number in its file name says which face it
/// makes; those of the court wear an official's cap. A name without a number gets any face.
std::string DrawFace(std::string_view path, std::uint32_t look);
