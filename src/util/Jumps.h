#pragma once

#include <memory>
#include <string_view>

#include "common/Params.h"

class ZAVLogicExtend;

/// Ways from any screen to another part of the game.
namespace YRDefine::Param {
/// The screen over which the answer of the server opens another player's card.
inline constexpr ::Param<std::weak_ptr<ZAVLogicExtend>> interactUpstreamLogic{"interactUpstreamLogic"};
}  // namespace YRDefine::Param

namespace YRUtils {

/// Back to the main scene, then the screen over it.
void OpenFromMainScene(std::string_view view, std::string_view configuration);
/// Pages count from 0 to 5.
void JumpToMallLogicAtPageIndex(int page);
/// The card of another player, or the player's own profile.
void OpenInteractLogic(std::string_view roleName, ZAVLogicExtend* parent = nullptr);
void OpenPromotionHandler(ZAVLogicExtend* parent = nullptr);

bool CheckIsInLeagueRelatedPage();

}  // namespace YRUtils
