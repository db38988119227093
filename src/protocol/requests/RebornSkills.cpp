/*
 * Handles the four replies that change a card's reborn skill. Each overload of Receive passes its
 * own notice and event to one shared helper, which reads the reply, tells the player, updates the
 * card in the bag and then sends the event.
 */
#include "protocol/requests/RebornSkills.h"

#include "common/Notices.h"
#include "data/cache/YRBagCacheModel.h"
#include "define/Events.h"
#include "framework/Replies.h"
#include "platform/Events.h"

namespace YRBridge {

static void TakeOverSkill(ZAVByteArray& pack, RebornSkill& reply, std::string_view notice,
                          std::string_view event) {
  // Fills only the base part, which is enough while the derived replies add no fields of their
  // own.
  reply = pack.Get<RebornSkill>();
  YRUtils::ShowNotice(notice);
  const CardPtr card = YRCacheManager::GetBagDataModel().GetCardItemByCardUId(reply.card_uuid);
  // A card that is not in the bag gets no new skill and no event, though the notice has been shown
  // by then.
  if (!card) return;
  card->SetRebornSkillID(reply.rebornskill_id);
  // Sent after the card has its new skill, so listeners that look at the card find the new number.
  ZAVAppUtil::CreateAndSendUserDefinedEvent(event);
}

void Receive(ZAVByteArray& pack, RoleCardSkill_1138& reply) {
  TakeOverSkill(pack, reply, "skill_reset_succeed", YRDefine::Event::rolecard_rebornskill_changed);
}
void Receive(ZAVByteArray& pack, RoleCardSkillUpgrade_1139& reply) {
  TakeOverSkill(pack, reply, "skill_upgrade_succeed", YRDefine::Event::rolecard_rebornskill_changed);
}
void Receive(ZAVByteArray& pack, EquipmentSkill_1169& reply) {
  TakeOverSkill(pack, reply, "skill_reset_succeed", YRDefine::Event::equipcard_rebornskill_changed);
}
void Receive(ZAVByteArray& pack, EquipmentSkillUpgrade_1170& reply) {
  TakeOverSkill(pack, reply, "skill_upgrade_succeed", YRDefine::Event::equipcard_rebornskill_changed);
}

const ReadOnArrival rebornSkillReplies{On<RoleCardSkill_1138>(1138), On<RoleCardSkillUpgrade_1139>(1139),
                                       On<EquipmentSkill_1169>(1169), On<EquipmentSkillUpgrade_1170>(1170)};

}  // namespace YRBridge
