#include <utility>

#include "common/Notices.h"
#include "common/ScreenStack.h"
#include "common/Texts.h"
#include "define/Logics.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/friends/PlayerCard.h"
#include "module/team/PlayerTeam.h"
#include "session/Pushes.h"
#include "util/Jumps.h"

/// Other players whom the player looks up, or who want something from her.
namespace YRServerBridge {
namespace {

void ReceivedSocketMsg_1071(ZAVByteArray& pack) {
  if (pack.GetExt() != 0) return;  // who asks with a tag reads it herself
  YRUtils::AddParam(YRDefine::Param::interact_role_detail, pack.Get<PlayerCard>());
  const auto* stored = YRUtils::GetParam(YRDefine::Param::interactUpstreamLogic);
  const auto asker = stored ? stored->lock() : nullptr;
  YRUtils::RemoveParam(YRDefine::Param::interactUpstreamLogic);
  if (asker && !asker->GetWaitForDestroy())
    ZAVLogicUtil::OpenLogic(YRDefine::UIView::interact, asker.get(), {}, OLT_Common, true);
}

PlayerTeam ReadTeam(ZAVByteArray& pack) {
  PlayerTeam team{.roleName = pack.GetUtf8(), .roleCardCount = pack.GetByte()};
  for (int count = team.roleCardCount; count > 0; --count) {
    PlayerTeam::RoleCard card{.pos = pack.GetByte(),
                              .type = pack.GetByte(),
                              .id = pack.GetInt(),
                              .level = pack.GetShort(),
                              .skill = pack.GetShort(),
                              .awaken_skill = pack.GetShort(),
                              .attackLow = pack.GetInt(),
                              .attackHigh = pack.GetInt()};
    for (const auto& equipment : pack.Get<Counted<std::uint8_t, PlayerTeam::EquipCard>>())
      card.equipCardTable[equipment.type] = equipment;
    team.roleCardTable[card.pos] = std::move(card);
  }
  return team;
}

void ReceivedSocketMsg_1072(ZAVByteArray& pack) {
  auto team = std::make_shared<const PlayerTeam>(ReadTeam(pack));
  YRUtils::SetAllLogicsRespondTouch(false);  // the team screen undoes it
  if (!YRUtils::OpenScreen(LogicManager::FindLogic(YRDefine::Logic::notification), YRDefine::UIView::lineup,
                           {YRDefine::Param::lineup_detail(std::move(team))}))
    YRUtils::SetAllLogicsRespondTouch(true);
}

void ReceivedSocketMsg_1135(const std::string& asker) {
  YRUtils::ShowNotificationNormal(TextWith("ask_to_add_friend", asker));
}

const Pushes playerPushes{
    {1071, ReceivedSocketMsg_1071, {.hidesSpinner = true}},
    {1072, ReceivedSocketMsg_1072, {.hidesSpinner = true}},
    {1135, ReceivedSocketMsg_1135},
};

}  // namespace
}  // namespace YRServerBridge
