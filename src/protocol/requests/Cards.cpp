/*
 * Decodes the replies about cards and carries each change into the bag or the team. The handlers
 * look cards up by unique id and leave the card alone when it is not found. A changed card is then
 * written back with UpdateCardCacheTable, after all its new values are set.
 */
#include "protocol/requests/Cards.h"

#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "framework/Replies.h"

namespace YRBridge {

using YRCacheManager::GetBagDataModel, YRCacheManager::GetTeamCacheModel;

void Receive(ZAVByteArray& pack, StrengthMessage_1143& reply) {
  reply = pack.Get<StrengthMessage_1143>();
  // The material goes before the raised card is looked up, so it leaves the bag even if that card
  // is not found.
  GetBagDataModel().RemoveCardByUUIDTable(reply.ids);
  const CardPtr card = GetBagDataModel().GetCardItemByCardUId(reply.targetID);
  if (!card) return;
  card->SetCardExp(reply.expGain);
  card->SetCardLevel(reply.level);
  GetBagDataModel().UpdateCardCacheTable(*card);
}

void Receive(ZAVByteArray& pack, CardReborn_1144& reply) {
  reply = pack.Get<CardReborn_1144>();
  const CardPtr card = GetBagDataModel().GetCardItemByCardUId(reply.UUIDBeforeReborn);
  if (!card) return;
  // With another kind of payment `ext` names no duplicates, so nothing may be removed by it.
  if (reply.rebornType == RebornType::duplicates)
    GetBagDataModel().RemoveCardByTypeAndUUIDTable(card->GetCardType(), reply.ext);
  card->SetCardID(reply.CardIDAfterReborn);
  // The refresh is given no id, so the new one has to be set on the card first.
  card->RefreshCardConfig();
  card->SetRebornSkillID(reply.rebornSkillID);
  card->SetCardLevel(reply.level);
  GetBagDataModel().UpdateCardCacheTable(*card);
}

void Receive(ZAVByteArray& pack, EquipChangeMessage_1145& reply) {
  reply = pack.Get<EquipChangeMessage_1145>();
  const CardPtr wearer = GetBagDataModel().GetCardItemByCardUId(reply.target_role_card_uid);
  const CardPtr equipment = GetBagDataModel().GetCardItemByCardUId(reply.cur_equip_card_uid);
  if (!wearer || !equipment) return;
  if (reply.change_type == 0) return GetTeamCacheModel().RemoveCardModel(equipment);
  // A wearer without a position counts as slot 0, and then the team is left as it is. Only slots
  // from 1 up take the equipment.
  const int slot = wearer->GetCardPos().value_or(0);
  if (slot > 0) GetTeamCacheModel().UpdateCardModelInTeamPos(slot, equipment);
}

void Receive(ZAVByteArray& pack, CardAdvance_1179& reply) {
  reply = pack.Get<CardAdvance_1179>();
  GetBagDataModel().RemoveCardByUUIDTable(reply.consume_card_str);
  const CardPtr card = GetBagDataModel().GetCardItemByCardUId(reply.card_uuid);
  if (!card) return;
  card->SetCardID(reply.awaken_card_id);
  card->RefreshCardConfig();
  card->SetCardAwakenSkillId(reply.awaken_skill_id);
  // The reply brings a level but no experience, so the card starts its new level at 0.
  card->SetCardExp(0);
  card->SetCardLevel(reply.awaken_card_lv);
  GetBagDataModel().UpdateCardCacheTable(*card);
}

// 1149 has the same layout as 1144 and is read by the same function, as its type is an alias.
const ReadOnArrival cardReplies{On<StrengthMessage_1143>(1143), On<CardReborn_1144>(1144),
                                On<EquipmentReborn_1149>(1149), On<EquipChangeMessage_1145>(1145),
                                On<CardAdvance_1179>(1179)};

}  // namespace YRBridge
