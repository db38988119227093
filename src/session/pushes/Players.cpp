#include <utility>

#include "common/Notices.h"
#include "common/ScreenStack.h"
#include "common/Texts.h"
#include "define/Logics.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "framework/NamedReplies.h"
#include "module/team/PlayerTeam.h"
#include "session/Pushes.h"
#include "util/screens/Jumps.h"

/// Other players whose team the player looks at, or who want something from her.
namespace YRServerBridge {
namespace {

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

void OnTeam(ZAVByteArray& pack) {
  auto team = std::make_shared<const PlayerTeam>(ReadTeam(pack));
  YRUtils::SetAllLogicsRespondTouch(false);  // the team screen undoes it
  if (!YRUtils::OpenScreen(LogicManager::FindLogic(YRDefine::Logic::notification), YRDefine::UIView::lineup,
                           {YRDefine::Param::lineup_detail(std::move(team))}))
    YRUtils::SetAllLogicsRespondTouch(true);
}

/// Somebody asks for the player's friendship. The answer to her own request comes with the same number.
const NamedReplies::Messages friendship{{1135, 0}};
void OnFriendRequest(ZAVByteArray& pack) {
  if (pack.asker == 0) YRUtils::ShowNotice("ask_to_add_friend", pack.GetUtf8());
}

const Pushes playerPushes{
    {1072, OnTeam, {.hidesSpinner = true}},
    {1135, OnFriendRequest},
};

}  // namespace
}  // namespace YRServerBridge
