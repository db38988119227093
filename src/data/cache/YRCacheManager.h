#pragma once

#include <memory>
#include <typeindex>
#include <unordered_map>
#include <utility>

#include "engine/base/Afterlife.h"
#include "engine/base/Game.h"

/// The one registry of the client's state models. Each model's own header declares its getter, and the source
/// beside it makes the model, so that this is compiled once:
///
///     YRRoleCacheModel& YRCacheManager::GetRoleInfoModel() { return Model<YRRoleCacheModel>(); }
///
/// A model is made when it is first asked for and begins anew at the next login to the game server, so state
/// of an earlier session never survives. It stays where it is: a reference that a screen holds is good for
/// the whole run.
namespace YRCacheManager {

class Registry {
 public:
  template <class T>
  T& Get() {
    Slot& slot = slots[typeid(T)];
    if (!slot.model) {
      slot.model = std::make_shared<T>();
      slot.beginAnew = [](void* model) {
        T& known = *static_cast<T*>(model);
        // A handler further up may still be in the middle of its old state.
        The<Afterlife>().Keep(std::make_shared<T>(std::exchange(known, T{})));
      };
      if constexpr (requires { T::survivesLogin; }) slot.survives = T::survivesLogin;
    }
    return *static_cast<T*>(slot.model.get());
  }
  /// All but those that survive a login.
  void BeginAnew();

 private:
  struct Slot {
    std::shared_ptr<void> model;
    void (*beginAnew)(void* model) = nullptr;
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
