#pragma once

#include <any>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>

#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "framework/ZAVLogicExtend.h"

/// A parameter with its value.
struct ParamValue {
  std::string_view key;
  std::any value;
};

/// A typed key of the parameter store, by which one screen hands a value to the next. It is declared in the
/// header of the feature that owns the type:
///
///     namespace YRDefine::Param {
///     inline constexpr ::ParamKey<PlayerCard> interact_role_detail{"interact_role_detail"};
///     }
template <class T>
struct ParamKey {
  std::string_view key;
  /// With its value, for a screen that opens: `Open(UIView::strength, Param::strength_model(card))`.
  ParamValue operator()(T value) const { return {key, std::any(std::move(value))}; }
};

/// What waits for the next screen, until that one takes it or the player goes back to the main scene.
struct ParamStore {
  std::unordered_map<std::string_view, std::any> values;
};

namespace YRUtils {

template <class T>
void AddParam(const ParamKey<T>& param, T value) {
  The<ParamStore>().values[param.key] = std::move(value);
}
/// The stored value itself, or nothing. It may be changed in place.
template <class T>
T* GetParam(const ParamKey<T>& param) {
  auto& values = The<ParamStore>().values;
  const auto found = values.find(param.key);
  if (found == values.end()) return nullptr;
  T* const value = std::any_cast<T>(&found->second);
  if (!value) WriteLog(std::string(param.key) + " is read as another type than it was stored with");
  return value;
}
/// A copy of it, or an empty value; it stays there for others.
template <class T>
T CopyParam(const ParamKey<T>& param) {
  const T* const stored = GetParam(param);
  return stored ? *stored : T{};
}
template <class T>
void RemoveParam(const ParamKey<T>& param) {
  The<ParamStore>().values.erase(param.key);
}
/// What the last screen has left for this one, or an empty value. It is gone then, so that the next opening
/// does not find it again.
template <class T>
T TakeParam(const ParamKey<T>& param) {
  T* const stored = GetParam(param);
  T value = stored ? std::move(*stored) : T{};
  RemoveParam(param);
  return value;
}
/// What a screen was opened with, or an empty value, for its member: `const CardPtr card =
/// YRUtils::Given(*this, Param::strength_model);`. Its parts may ask for the same. Once the screen has set
/// itself up, the value is only theirs, so no other screen finds or removes it.
template <class T>
T Given(ZAVLogicExtend& screen, const ParamKey<T>& param) {
  screen.AtSetUp([param] { RemoveParam(param); });
  return CopyParam(param);
}
inline void RemoveAllParams() { The<ParamStore>().values.clear(); }
/// What the team's screens leave for each other.
void ClearParmsAboutTeamLogic();

}  // namespace YRUtils
