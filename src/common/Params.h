#pragma once

#include <any>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>

#include "engine/base/Game.h"
#include "engine/base/Log.h"

/// A typed key of the parameter store, by which one screen hands a value to the next. It is declared in the
/// header of the feature that owns the type:
///
///     namespace YRDefine::Param {
///     inline constexpr ::Param<PlayerCard> interact_role_detail{"interact_role_detail"};
///     }
template <class T>
struct Param {
  std::string_view key;
};

/// What waits for the next screen, until that one takes it or the player goes back to the main scene.
struct ParamStore {
  std::unordered_map<std::string_view, std::any> values;
};

namespace YRUtils {

template <class T>
void AddParam(const Param<T>& param, T value) {
  The<ParamStore>().values[param.key] = std::move(value);
}
/// The stored value itself, or nothing. It may be changed in place.
template <class T>
T* GetParam(const Param<T>& param) {
  auto& values = The<ParamStore>().values;
  const auto found = values.find(param.key);
  if (found == values.end()) return nullptr;
  T* const value = std::any_cast<T>(&found->second);
  if (!value) WriteLog(std::string(param.key) + " is read as another type than it was stored with");
  return value;
}
/// A copy of it, or an empty value; it stays there for others.
template <class T>
T CopyParam(const Param<T>& param) {
  const T* const stored = GetParam(param);
  return stored ? *stored : T{};
}
template <class T>
void RemoveParam(const Param<T>& param) {
  The<ParamStore>().values.erase(param.key);
}
/// What the last screen has left for this one, or an empty value. It is gone then, so that the next opening
/// does not find it again.
template <class T>
T TakeParam(const Param<T>& param) {
  T* const stored = GetParam(param);
  T value = stored ? std::move(*stored) : T{};
  RemoveParam(param);
  return value;
}
inline void RemoveAllParams() { The<ParamStore>().values.clear(); }
/// What the team's screens leave for each other.
void ClearParmsAboutTeamLogic();

}  // namespace YRUtils
