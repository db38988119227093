#pragma once

#include <concepts>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "common/Params.h"
#include "common/ScreenStack.h"
#include "define/Views.h"
#include "framework/LogicManager.h"

class ZAVLogicExtend;

/// Ways from any screen to another part of the game.
namespace YRUtils {

// Opening. The values are for the members that the screen fills with `Given`.
ZAVUILogicExtend* OpenScreen(ZAVLogicExtend* parent, const YRDefine::View& view,
                             std::vector<ParamValue> values);

/// Opens a screen over the main scene and gives it, or nothing when there is no such view:
///
///     Open(UIView::strength, Param::strength_model(card));
///     if (auto* window = Open<FlowerGiving>(UIView::flower_given)) window->Show(flower);
template <class Screen = ZAVUILogicExtend, std::same_as<ParamValue>... Values>
Screen* Open(const YRDefine::View& view, Values... values) {
  return dynamic_cast<Screen*>(OpenScreen(GetMainLogic(), view, {std::move(values)...}));
}
/// The same over another screen, with which it closes.
template <class Screen = ZAVUILogicExtend, std::same_as<ParamValue>... Values>
Screen* OpenOver(ZAVLogicExtend& screen, const YRDefine::View& view, Values... values) {
  return dynamic_cast<Screen*>(OpenScreen(screen.GetRootLogic(), view, {std::move(values)...}));
}

// Leaving for another screen.

/// Closes a screen at once, for another one to come in its place. It is false when none may come: all screens
/// close, since the player goes home, has lost the connection, her family or her session.
///
///     if (const YRUtils::Departure left{*this}) YRUtils::ShowCardInfo(true, card);
class Departure {
 public:
  explicit Departure(ZAVLogicExtend& screen);
  ~Departure();
  Departure(const Departure&) = delete;
  Departure& operator=(const Departure&) = delete;
  explicit operator bool() const { return mayOpen; }

 private:
  bool mayOpen = false;
};

/// Closes this screen, then opens another over the main scene, which `GoBack` can leave for this one.
template <class Screen = ZAVUILogicExtend, std::same_as<ParamValue>... Values>
Screen* LeaveFor(ZAVLogicExtend& screen, const YRDefine::View& view, Values... values) {
  const Departure left{screen};
  return left ? Open<Screen>(view, std::move(values)...) : nullptr;
}
/// Closes this screen, then opens the one that was left for it, with the values that it had and these.
/// Nothing opens where there was none.
void GoBackWith(ZAVLogicExtend& screen, std::vector<ParamValue> values);
template <std::same_as<ParamValue>... Values>
void GoBack(ZAVLogicExtend& screen, Values... values) {
  GoBackWith(screen, {std::move(values)...});
}

/// Back to the main scene, then the screen over it.
void OpenFromMainScene(const YRDefine::View& view);
/// The same with a parameter for it; what was stored before is forgotten on the way.
template <class T>
void OpenFromMainScene(const YRDefine::View& view, const ParamKey<T>& param, std::type_identity_t<T> value) {
  BackToMainLogic();
  ZAVAppUtil::DispatchEventNow();
  AddParam<T>(param, std::move(value));
  ZAVLogicUtil::OpenLogic(view, GetMainLogic());
}
/// Pages count from 0 to 5.
void JumpToMallLogicAtPageIndex(int page);
/// The card of another player, or the player's own profile.
void OpenInteractLogic(std::string_view roleName, ZAVLogicExtend* parent = nullptr);
void OpenPromotionHandler(ZAVLogicExtend* parent = nullptr);

bool CheckIsInLeagueRelatedPage();

}  // namespace YRUtils
