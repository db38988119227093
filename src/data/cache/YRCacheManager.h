#pragma once

#include <memory>
#include <typeindex>
#include <unordered_map>

#include "engine/base/Game.h"

/// The one registry of the client's state models. Each model's own header declares its getter beside it:
///
///     namespace YRCacheManager {
///     inline YRRoleCacheModel& GetRoleInfoModel() { return Model<YRRoleCacheModel>(); }
///     }
///
/// A model is made when it is first asked for and dropped at the next login to the game server, so state of
/// an earlier session never survives. Ask the getter each time; don't keep the reference.
namespace YRCacheManager {

class Registry {
 public:
  template <class T>
  T& Get() {
    Slot& slot = slots[typeid(T)];
    if (!slot.model) {
      slot.model = std::make_shared<T>();
      if constexpr (requires { T::survivesLogin; }) slot.survives = T::survivesLogin;
    }
    return *static_cast<T*>(slot.model.get());
  }
  void Drop();

 private:
  struct Slot {
    std::shared_ptr<void> model;
    bool survives = false;
  };
  std::unordered_map<std::type_index, Slot> slots;
};

template <class T>
T& Model() {
  return The<Registry>().Get<T>();
}

/// Drops every model but those that say `static constexpr bool survivesLogin = true`.
void InitData();
/// The first step of every successful login to the game server.
void ResetCacheWhenReConnectedServer();

}  // namespace YRCacheManager
