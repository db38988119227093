#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/base/Geometry.h"

/// Official ranks, VIP levels and qualities: their names, their colours, and the order of opponents.
namespace YRUtils {

// Official ranks. Rank 0 is called as rank 1.
std::string_view GetGuanXianByGuanPinLevel(int rank);
/// The title of a woman (0) or a man.
std::string_view GetGuanXianByGuanPinLevel(int rank, int gender);
/// The grade's name; for a player without a rank a word that says so.
std::string_view GetGuanPinNameByGuanPinLevel(int rank);
/// Both, "Lower Ninth Grade, Maid of Honour".
std::string GetRankAndTitle(int rank, int gender);
/// The title that the player has put together from two, by their ids joined by "_".
std::string GetGuanPinTitle(std::string_view ids);
/// Nothing for an unknown rank.
std::optional<Colour> GetGuanXianColorByGuanPinLevel(int rank);
/// "#rrggbb", for marked-up texts; "" for an unknown rank.
std::string_view GetGuanXianColorByGuanPinLevelForHtml(int rank);

// Qualities, from 1 to 6.
Colour GetColorByQuality(int quality);
int GetQualityByVipLevel(int vipLevel);

/// The values by which a list of opponents is ordered.
struct OpponentPlace {
  int level = 0;
  std::optional<int> rank = {};
};
/// Those far above the player first, those far below last; in between by rank, then by level.
///
///     const auto place = [](const Opponent& one) { return YRUtils::OpponentPlace{one.lv, one.rank}; };
///     std::ranges::stable_sort(opponents, YRUtils::PlayerListSortFunc, place);
bool PlayerListSortFunc(const OpponentPlace& a, const OpponentPlace& b);

}  // namespace YRUtils
