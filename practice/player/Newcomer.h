#pragma once

#include "engine/base/Services.h"

/// The practice palace begins with a lady who has seen a few things. Somebody who has just made a role has
/// neither met nor lost anybody. A feature lists its own:
///
///     const Newcomer noFriendsYet{[](Services& world) { world.Get<Friends>().all.clear(); }};
namespace Practice {

class Newcomer {
 public:
  explicit Newcomer(void (*begin)(Services& world));
  static void Begin(Services& world);
};

}  // namespace Practice
