#pragma once

#include <memory>
#include <string_view>
#include <type_traits>
#include <utility>

#include "common/Params.h"
#include "common/ScreenStack.h"
#include "framework/LogicManager.h"

class ZAVLogicExtend;

/// Ways from any screen to another part of the game.
namespace YRDefine::Param {
/// The screen over which the answer of the server opens another player's card.
inline constexpr ::Param<std::weak_ptr<ZAVLogicExtend>> interactUpstreamLogic{"interactUpstreamLogic"};
}  // namespace YRDefine::Param

namespace YRUtils {

/// Back to the main scene, then the screen over it.
void OpenFromMainScene(std::string_view view, std::string_view configuration);
/// The same with a parameter for it; what was stored before is forgotten on the way.
template <class T>
void OpenFromMainScene(std::string_view view, std::string_view configuration, const Param<T>& param,
                       std::type_identity_t<T> value) {
  BackToMainLogic();
  ZAVAppUtil::DispatchEventNow();
  AddParam<T>(param, std::move(value));
  ZAVLogicUtil::OpenLogic(view, configuration, GetMainLogic());
}
/// Another screen over the main scene, in the place of this one.
void OpenInstead(ZAVLogicExtend& screen, std::string_view view, std::string_view configuration);
/// Pages count from 0 to 5.
void JumpToMallLogicAtPageIndex(int page);
/// The card of another player, or the player's own profile.
void OpenInteractLogic(std::string_view roleName, ZAVLogicExtend* parent = nullptr);
void OpenPromotionHandler(ZAVLogicExtend* parent = nullptr);

bool CheckIsInLeagueRelatedPage();

}  // namespace YRUtils
