#pragma once

struct TravelMapRow;

/// Some travel maps are there for a season only, and then for some hours of each day. Dates and hours are
/// those of the device's time zone; both ends belong to them.
namespace TravelSeasons {

bool IsSeasonal(const TravelMapRow& map);
/// Whether the player sees the map at all.
bool IsListed(const TravelMapRow& map);
/// Whether its levels can be played now.
bool IsOpen(const TravelMapRow& map);

}  // namespace TravelSeasons
