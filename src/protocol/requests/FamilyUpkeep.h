#pragma once

#include <cstdint>

#include "data/cache/LeagueRecords.h"
#include "net/Request.h"
#include "protocol/requests/IdList.h"

/// What keeps a family going: its level, its members' gifts, blessings, skills and assignments. The replies
/// go into `YRLeagueCacheModel`.
namespace YRBridge {

inline constexpr Request<1359> SendFamilyUpgrade_1359;
struct FamilyUpgrade_1359 {
  std::int32_t league_upgrade_time;  // the end of the cooldown, in server seconds
  std::int32_t league_money;
};
void Receive(ZAVByteArray& pack, FamilyUpgrade_1359& reply);

/// Gives the family an item, and how many of it.
inline constexpr Request<1360, std::int16_t, std::int32_t> SendFamilyDonation_1360;
struct FamilyDonation_1360 {
  std::int32_t role_current_donation;
  std::int32_t role_history_donation;
};
void Receive(ZAVByteArray& pack, FamilyDonation_1360& reply);

/// Calls the blessing of a building, for silver.
inline constexpr PaidRequest<1372, std::uint8_t> SendFamilyBlessing_1372;
struct FamilyBlessing_1372 : LeagueBuff {};
void Receive(ZAVByteArray& pack, FamilyBlessing_1372& reply);

inline constexpr Request<1373, std::uint8_t> SendFamilySkill_1373;
struct FamilySkill_1373 : LeaguePractice {};
void Receive(ZAVByteArray& pack, FamilySkill_1373& reply);

inline constexpr QueryRequest<1374> SendAssignmentsQuery_1374;
struct Assignments_1374 : Counted<std::int32_t, LeagueAssignment> {};
void Receive(ZAVByteArray& pack, Assignments_1374& reply);

/// Completes an assignment, perhaps by handing in cards.
inline constexpr Request<1376, std::int32_t, IdList<>> SendAssignment_1376;
/// The same where it asks for silver or yuanbao.
inline constexpr PaidRequest<1376, std::int32_t, IdList<>> SendPaidAssignment_1376;
struct Assignment_1376 {
  std::int32_t task_id;
};
void Receive(ZAVByteArray& pack, Assignment_1376& reply);

}  // namespace YRBridge
