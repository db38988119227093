#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "data/cache/YRLeagueCacheModel.h"
#include "net/Request.h"

/// What members do for their family each day, and what they hear of each other's work.
namespace YRBridge {

/// Begins to sweep the yard. The rest that the server pushes tells how long it takes, and what it brings.
inline constexpr Request<1381> SendYardSweep_1381;
/// Collects what the sweeping has brought.
inline constexpr Request<1382> SendYardAward_1382;
struct YardAward_1382 {
  std::int32_t league_power, league_money;
  std::int32_t contribution_remain, contribution_total;
};
void Receive(ZAVByteArray& pack, YardAward_1382& reply);

// The study quiz. Each reply brings the whole series of the day, which goes into `YRLeagueCacheModel`.
inline constexpr Request<1383> SendStudyQuestion_1383;
/// Answers it: option 1 or 2.
inline constexpr Request<1384, std::uint8_t> SendStudyAnswer_1384;
inline constexpr QueryRequest<1385> SendStudyQuery_1385;
struct StudySeries : CollageSeries {};
void Receive(ZAVByteArray& pack, StudySeries& reply);

/// What has happened lately: kinds of news joined by ",".
inline constexpr QueryRequest<1416, std::string_view> SendFamilyNewsQuery_1416;
struct FamilyNews_1416 {
  Counted<std::uint8_t, std::string> lines;  // each a system message and its values, joined by "#"
};

}  // namespace YRBridge
