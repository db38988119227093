#pragma once

#include <cstdint>
#include <string_view>

#include "net/Request.h"

/// The farm of the mansion. Plots are told by their number on the farm that is on show, friends by their role
/// names, "" for the player herself. What becomes of the farm comes as pushes.
namespace YRBridge {

/// The secret records; asked before they or the shop open.
inline constexpr QueryRequest<1390> SendFarmSecretsQuery_1390;
inline constexpr Request<1391, std::uint8_t, std::int16_t> SendPlotSeed_1391;
inline constexpr Request<1392, std::uint8_t, std::int16_t> SendPlotFertiliser_1392;
inline constexpr Request<1393, std::uint8_t> SendPlotHarvest_1393;
inline constexpr Request<1394, std::uint8_t> SendPlotCare_1394;
inline constexpr Request<1395, std::uint8_t> SendPlotClearing_1395;     // uproots what is not ripe
inline constexpr PaidRequest<1396, std::uint8_t> SendPlotOpening_1396;  // opens a locked plot
/// Changes a plot's kind of land.
inline constexpr PaidRequest<1397, std::uint8_t, std::uint8_t> SendPlotLand_1397;
/// Raises the level of a plot's land.
inline constexpr PaidRequest<1398, std::uint8_t> SendPlotUpgrade_1398;
inline constexpr QueryRequest<1407, std::uint8_t> SendPlotQuery_1407;

inline constexpr QueryRequest<1399> SendFarmFriendsQuery_1399;
inline constexpr QueryRequest<1400, std::string_view> SendFarmVisit_1400;
inline constexpr Request<1401, std::string_view, std::uint8_t> SendFriendPlotTheft_1401;
inline constexpr Request<1404, std::string_view, std::uint8_t> SendFriendPlotCare_1404;

inline constexpr QueryRequest<1402, std::string_view> SendFarmMessagesQuery_1402;
inline constexpr Request<1403, std::string_view, std::string_view> SendFarmMessage_1403;

}  // namespace YRBridge
