#pragma once

namespace YRBridge::Push {
/// She has joined, has left, or has got another post.
inline constexpr int membership = 3044;
}  // namespace YRBridge::Push

/// Every screen that only a member of a family may see: who loses her family while one is open is led out of
/// it.
struct FamilyScreen {
  virtual ~FamilyScreen() = default;
};
