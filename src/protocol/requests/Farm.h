#pragma once

#include <cstdint>
#include <string_view>

#include "net/Request.h"

/// The farm of the mansion. Plots are told by their number on the farm that is on show, friends by their role
/// names, "" for the player herself. What becomes of the farm comes as pushes.
namespace YRBridge {

/// The secret records; asked before they or the shop open.
inline constexpr Request<1390> SendMessage_1390;
/// Plants a seed in a plot.
inline constexpr Request<1391, std::uint8_t, std::int16_t> SendMessage_1391;
/// Fertilises a plot with an item.
inline constexpr Request<1392, std::uint8_t, std::int16_t> SendMessage_1392;
inline constexpr Request<1393, std::uint8_t> SendMessage_1393;  // harvests
inline constexpr Request<1394, std::uint8_t> SendMessage_1394;  // tends
inline constexpr Request<1395, std::uint8_t> SendMessage_1395;  // uproots what is not ripe
inline constexpr Request<1396, std::uint8_t> SendMessage_1396;  // opens a locked plot
/// Changes a plot's kind of land.
inline constexpr Request<1397, std::uint8_t, std::uint8_t> SendMessage_1397;
/// Raises the level of a plot's land.
inline constexpr Request<1398, std::uint8_t> SendMessage_1398;
/// How a planted plot stands.
inline constexpr Request<1407, std::uint8_t> SendMessage_1407;

/// The friends with farms.
inline constexpr Request<1399> SendMessage_1399;
/// Visits a farm.
inline constexpr Request<1400, std::string_view> SendMessage_1400;
/// Steals a friend's ripe crop.
inline constexpr Request<1401, std::string_view, std::uint8_t> SendMessage_1401;
/// Tends a friend's plot.
inline constexpr Request<1404, std::string_view, std::uint8_t> SendMessage_1404;

// Reads a message board, and writes on a friend's.
inline constexpr Request<1402, std::string_view> SendMessage_1402;
inline constexpr Request<1403, std::string_view, std::string_view> SendMessage_1403;

}  // namespace YRBridge
