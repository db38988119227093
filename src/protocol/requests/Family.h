#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "data/cache/LeagueRecords.h"
#include "net/Request.h"

/// The player's family: founded and dissolved, joined and left. Members are told by their role names, posts
/// are those of `YRFamilyUitls::FamilyPost`. The lists are in `FamilyLists.h`.
namespace YRBridge {

/// Founds a family: its name, its password and a description.
inline constexpr Request<1351, std::string_view, std::string_view, std::string_view> SendFamilyFounding_1351;
/// The player leads it.
struct FamilyFounding_1351 {
  std::int32_t league_id;
  std::string league_name;
};
void Receive(ZAVByteArray& pack, FamilyFounding_1351& reply);

/// Dissolves the family; its password proves the leader.
inline constexpr Request<1355, std::string_view> SendFamilyDissolution_1355;
/// The player is told, and has no family any more.
struct FamilyDissolution_1355 {};
void Receive(ZAVByteArray& pack, FamilyDissolution_1355& reply);

inline constexpr Request<1352, std::int32_t> SendFamilyApplication_1352;
struct FamilyApplication_1352 {
  std::int32_t league_id;
  std::string league_name;
};
inline constexpr Request<1353, std::int32_t> SendFamilyApplicationEnd_1353;
struct FamilyApplicationEnd_1353 {
  std::int32_t league_id;
};

/// Accepts (1) or refuses (2) an applicant.
inline constexpr Request<1354, std::uint8_t, std::string_view> SendFamilyApplicantAnswer_1354;
struct FamilyApplicantAnswer_1354 {
  std::uint8_t agree_type;
  std::string role_name;
};
/// Accepts what a mail offers: a number and a text from its content.
inline constexpr Request<1380, std::int32_t, std::string_view> SendFamilyOfferAnswer_1380;
struct FamilyOfferAnswer_1380 {
  std::uint8_t league_post;
  std::string league_leader;
};

/// The deputy gives up the post.
inline constexpr Request<1356> SendFamilyPostEnd_1356;
/// The player is an ordinary member, and the family's card is asked for again.
struct FamilyPostEnd_1356 {};
void Receive(ZAVByteArray& pack, FamilyPostEnd_1356& reply);

inline constexpr Request<1357> SendFamilyExit_1357;
struct FamilyExit_1357 {};
void Receive(ZAVByteArray& pack, FamilyExit_1357& reply);

inline constexpr Request<1358, std::string_view> SendFamilyExpulsion_1358;

inline constexpr Request<1371, std::uint8_t, std::string_view> SendFamilyPost_1371;
struct FamilyPost_1371 {
  std::uint8_t goal_position;
  std::string goal_name;
};

/// Tells the world that the family looks for members.
inline constexpr Request<1377> SendFamilyAdvert_1377;
struct FamilyAdvert_1377 {
  std::int32_t time;  // of this notice, in server seconds
};
void Receive(ZAVByteArray& pack, FamilyAdvert_1377& reply);

inline constexpr Request<1367, std::string_view> SendFamilyAnnouncement_1367;
struct FamilyAnnouncement_1367 {
  std::string league_announcement;
};

/// Gives the family another name, and the item that it costs.
inline constexpr Request<1368, std::string_view, std::int16_t> SendFamilyName_1368;
struct FamilyName_1368 {
  std::string league_name;
};
void Receive(ZAVByteArray& pack, FamilyName_1368& reply);

/// The new password and the old one, "" for the first. It must not be logged.
inline constexpr Request<1389, std::string_view, std::string_view> SendFamilyPassword_1389;
struct FamilyPassword_1389 {
  std::string password;
};
void Receive(ZAVByteArray& pack, FamilyPassword_1389& reply);

/// Pays to shorten the wait for the next upgrade by that many hours.
inline constexpr PaidRequest<1379, std::int32_t> SendFamilyUpgradeHaste_1379;
struct FamilyUpgradeHaste_1379 {
  std::uint8_t league_level;
  std::int32_t league_upgrade_time;  // the end of the cooldown, in server seconds
};
void Receive(ZAVByteArray& pack, FamilyUpgradeHaste_1379& reply);

/// The card of the player's own family. Its password must not be logged.
inline constexpr QueryRequest<1361> SendOwnFamilyQuery_1361;
struct OwnFamily_1361 : LeagueInfo {
  std::string league_password;
};
void Receive(ZAVByteArray& pack, OwnFamily_1361& reply);

inline constexpr QueryRequest<1362, std::int32_t> SendFamilyQuery_1362;
using FamilyCard_1362 = LeagueInfo;

}  // namespace YRBridge
