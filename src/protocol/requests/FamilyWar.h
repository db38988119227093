#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "data/cache/YRFamilyBattleCacheModel.h"
#include "net/Request.h"

/// The weekly war of the families for three strongholds, which are told by their number.
namespace YRBridge {

/// How does the player's family stand in this week's war?
inline constexpr QueryRequest<1428> SendFamilyWarQuery_1428;
/// Reading the reply fills `YRFamilyBattleCacheModel`, where the screens find it.
struct FamilyWarState_1428 {};
void Receive(ZAVByteArray& pack, FamilyWarState_1428& reply);

/// Which family holds which stronghold?
inline constexpr QueryRequest<1427> SendStrongholdsQuery_1427;
struct Strongholds_1427 : std::map<int, StrongholdHolder> {};  // by stronghold
void Receive(ZAVByteArray& pack, Strongholds_1427& reply);

/// The families that have signed up for a stronghold, their names joined by ",". Two screens ask, each with
/// its own tag.
inline constexpr QueryRequest<1422, std::uint8_t> SendStrongholdFamiliesQuery_1422;

/// The player's choice for the battle: the stronghold or 0, the way of attack and that of recovery, 1 to 3.
/// The first one signs up her family.
inline constexpr Request<1425, std::uint8_t, std::uint8_t, std::uint8_t> SendFamilyWarChoice_1425;

/// Takes the award of the stronghold that the family holds.
inline constexpr Request<1426> SendStrongholdAward_1426;
struct StrongholdAward_1426 {
  std::string awards;
  std::int32_t taken;  // how often by now
};

inline constexpr QueryRequest<1424> SendBattleOrderQuery_1424;
/// The model's own, so that the player can move them.
struct BattleOrderState_1424 {
  std::vector<FamilyFighterPtr> fighters;
};
void Receive(ZAVByteArray& pack, BattleOrderState_1424& reply);

/// Saves it: the role ids in their new order. 0 is a success.
inline constexpr Request<1423, Counted<std::int32_t, std::int32_t>> SendBattleOrder_1423;

/// How did the last war go? The reply is a `FamilyWarResults`.
inline constexpr QueryRequest<1421> SendFamilyWarResultQuery_1421;

}  // namespace YRBridge
