#pragma once

struct ClothRow;

/// The trying on as other screens call it, "YRRoleClothLogic". Ids are those of costumes.
struct ClothTryOn {
  virtual ~ClothTryOn() = default;
  /// Back to the wardrobe's first page.
  virtual void Leave() = 0;
  /// Shows it on the figure.
  virtual void SetCurClothInfo(int id) = 0;
  virtual void OnSaveCloth(int id) = 0;
  virtual void OnBuyCloth(int id) = 0;
};
/// The purchase, "YRClothSelectLogic", and the panel about a costume, "YRClothAttributeLogic", as their
/// openers call them.
struct ClothPurchase {
  virtual ~ClothPurchase() = default;
  virtual void SetCurClothInfo(const ClothRow& costume) = 0;
};
