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

/// For a screen that is opened by other means than `Open`.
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
/// What a screen was opened with, or an empty value, for its member: `const CardPtr card =
/// YRUtils::Given(*this, Param::strength_model);`. Its parts may ask for the same. Once the screen has set
/// itself up, the value is only theirs, so the next opening does not find it again.
template <class T>
T Given(ZAVLogicExtend& screen, const ParamKey<T>& param) {
  screen.AtSetUp([key = param.key] { The<ParamStore>().values.erase(key); });
  const T* const stored = GetParam(param);
  return stored ? *stored : T{};
}
inline void RemoveAllParams() { The<ParamStore>().values.clear(); }

}  // namespace YRUtils
