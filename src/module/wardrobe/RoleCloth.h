#pragma once

/// The wardrobe as other screens call it, found as "YRRoleClothLogic".
struct RoleCloth {
  virtual ~RoleCloth() = default;
  /// Shows by how much another dress has changed attack and defence.
  virtual void ReFreshAtkDfsValueChanges() = 0;
};
