#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"
#include "protocol/requests/IdList.h"

/// What becomes of the player's cards. Changes of the team are in `util/server/Requests.h`.
namespace YRBridge {

/// Raises a card, by its type and id, with others as material.
inline constexpr Request<1143, std::uint8_t, std::int64_t, IdList<>> SendStrengthMessage_1143;

/// The material leaves the bag, and the card has its new level.
struct StrengthMessage_1143 {
  std::int32_t expGain;  // what the card has gathered within its new level
  bool isUpgrade;
  std::int16_t level;
  std::int64_t targetID;
  IdList<> ids;  // the material
};
void Receive(ZAVByteArray& pack, StrengthMessage_1143& reply);

/// What a rebirth is paid with.
namespace RebornType {
inline constexpr int duplicates = 1, materialItem = 2;
}

/// The rebirth of a role card and of an equipment card: what pays for it, the card, and the item that keeps
/// its level or 0.
inline constexpr Request<1144, std::uint8_t, std::int64_t, std::int16_t> SendCardReborn_1144;
inline constexpr Request<1149, std::uint8_t, std::int64_t, std::int16_t> SendEquipmentReborn_1149;

/// The duplicates that paid for it leave the bag, and the card becomes the new one.
struct CardReborn_1144 {
  std::uint8_t rebornType;
  std::int64_t UUIDBeforeReborn;
  std::int32_t CardIDAfterReborn;
  IdList<> ext;  // the duplicates; without meaning when an item paid
  std::int16_t rebornSkillID;
  std::int16_t level;
};
void Receive(ZAVByteArray& pack, CardReborn_1144& reply);
using EquipmentReborn_1149 = CardReborn_1144;

/// An equipment card was put on or taken off.
struct EquipChangeMessage_1145 {
  std::int64_t target_role_card_uid;
  std::int64_t cur_equip_card_uid;
  std::uint8_t change_type;  // 1 put on, 0 taken off
  std::int64_t pre_equip_card_uid;
};
void Receive(ZAVByteArray& pack, EquipChangeMessage_1145& reply);

struct TeamRoleCardChangeMessage_1146 {
  std::int64_t rolecard_out_id;  // who left the team
};

/// Takes cards apart into fragments.
inline constexpr Request<1147, IdList<','>> SendExchangeFragmentMessage_1147;

struct ExchangeFragmentMessage_1147 {
  IdList<','> cards_decomposed;
  std::string rewards_get;  // awards
};

/// The advance of a role card: the cards given for it, and the items that stand in for others, each as
/// "<origin id>_<card type>_<item id>".
inline constexpr Request<1179, std::int64_t, IdList<','>, std::string_view> SendCardAdvance_1179;

/// The card is what it has become, and the material has left the bag.
struct CardAdvance_1179 {
  std::int64_t card_uuid;
  std::int32_t awaken_card_id;
  IdList<','> consume_card_str;
  std::int16_t awaken_skill_id;
  std::int16_t awaken_card_lv;
};
void Receive(ZAVByteArray& pack, CardAdvance_1179& reply);

}  // namespace YRBridge
