/*
 * Turns ranks, VIP levels and qualities into names and colours, and compares opponents for
 * sorting. Names come from the rank and title tables, rank colours from the small table below,
 * which both colour functions search through FindRankColour. PlayerListSortFunc reads the player's
 * own level through BandOf at each comparison, so that level must not change during a sort.
 */
#include "util/people/Ranks.h"

#include <algorithm>
#include <array>
#include <tuple>

#include "common/Fields.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Levels.h"
#include "data/config/Titles.h"
#include "engine/graphics/DarkTheme.h"
#include "platform/texts/XMLManager.h"

using ModelManager::GetJsonModel;

namespace {

struct RankColour {
  int lastRank;
  Colour colour;
  std::string_view html;
};
// Must stay in ascending order of lastRank, since lower_bound searches by halves. Rank 5 finds the
// row of 8, the first that is not below it; 21 and -1 find none.
constexpr std::array rankColours{
    RankColour{0, {255, 255, 255}, "#484848"}, RankColour{4, {0, 0, 0}, "#484848"},
    RankColour{8, {13, 134, 0}, "#32910c"},    RankColour{12, {0, 39, 62}, "#0069aa"},
    RankColour{16, {104, 0, 153}, "#9148be"},  RankColour{20, {226, 80, 4}, "#e10404"}};

const RankColour* FindRankColour(int rank) {
  const auto* found = std::ranges::lower_bound(rankColours, rank, {}, &RankColour::lastRank);
  return rank < 0 || found == rankColours.end() ? nullptr : found;
}

const OfficialRankRow& RankRow(int rank) {
  return GetJsonModel(YRDefine::JSON::official_rank)[rank == 0 ? 1 : rank];
}

/// 0 for those far above the player, 2 for those far below.
int BandOf(int level) {
  constexpr int far = 20;
  // For a player of level 50, 71 gives 0, 30 to 70 give 1, and 29 gives 2.
  const int above = level - YRCacheManager::GetRoleInfoModel().GetRoleLv();
  return above > far ? 0 : above < -far ? 2 : 1;
}

}  // namespace

namespace YRUtils {

std::string_view GetGuanXianByGuanPinLevel(int rank) { return RankRow(rank).name; }
std::string_view GetGuanXianByGuanPinLevel(int rank, int gender) {
  return Fields{RankRow(rank).rankName, "#"}[gender == 0 ? 0 : 1];
}

std::string_view GetGuanPinNameByGuanPinLevel(int rank) {
  const OfficialRankRow* row = GetJsonModel(YRDefine::JSON::official_rank).Find(rank);
  return row ? row->name : XMLManager::GetString("s_0006");
}

std::string GetRankAndTitle(int rank, int gender) {
  const auto& ranks = GetJsonModel(YRDefine::JSON::official_rank);
  std::string both(GetGuanPinNameByGuanPinLevel(rank));
  if (const std::string_view title = ranks.GetRankNameByRankAndGender(rank, gender); !title.empty())
    both.append(XMLManager::GetString("space")).append(title);
  return both;
}

std::string GetGuanPinTitle(std::string_view text) {
  const Fields ids{text, "_"};
  if (ids.size() != 2) return "";
  const YRTitleJsonModel& titles = GetJsonModel(YRDefine::JSON::title);
  return titles[ids[0]].sname + " " + titles[ids[1]].sname;
}

std::optional<Colour> GetGuanXianColorByGuanPinLevel(int rank) {
  const RankColour* found = FindRankColour(rank);
  return found ? std::optional(found->colour) : std::nullopt;
}
std::string_view GetGuanXianColorByGuanPinLevelForHtml(int rank) {
  const RankColour* found = FindRankColour(rank);
  return found ? found->html : "";
}

Colour GetColorByQuality(int quality) {
  constexpr std::array<Colour, 6> colours{{{226, 214, 196},
                                           Theme::brightGreen,
                                           {150, 230, 255},
                                           {222, 180, 255},
                                           {255, 230, 162},
                                           Theme::brightRed}};
  // Qualities out of range take the nearest colour: 0 the first, 9 the sixth.
  return colours[static_cast<std::size_t>(std::clamp(quality, 1, 6) - 1)];
}

// Integer division raises the quality every three levels: 0 gives 1, 1 to 3 give 2, 4 gives 3, and
// from 13 on it stays at 6.
int GetQualityByVipLevel(int vipLevel) { return std::clamp((vipLevel + 2) / 3 + 1, 1, 6); }

bool PlayerListSortFunc(const OpponentPlace& a, const OpponentPlace& b) {
  const auto order = [](const OpponentPlace& one) {
    // false sorts before true, so within a band those with a rank precede those without. After
    // that the lower rank number and then the lower level come first.
    return std::tuple(BandOf(one.level), !one.rank.has_value(), one.rank.value_or(0), one.level);
  };
  return order(a) < order(b);
}

}  // namespace YRUtils
