#pragma once

/// Every screen that only a member of a family may see: who loses her family while one is open is led out of
/// it.
struct FamilyScreen {
  virtual ~FamilyScreen() = default;
};
