#pragma once

struct ClothRow;

/// The wardrobe's first screen as other screens call it, "YRClothMainLogic".
struct ClothMain {
  virtual ~ClothMain() = default;
  virtual void RefreshUI() = 0;
};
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
/// The list of costumes as other screens call it, "YRClothListLogic".
struct ClothList {
  virtual ~ClothList() = default;
  virtual void RefreshUI() = 0;
};
/// The purchase, "YRClothSelectLogic", and the panel about a costume, "YRClothAttributeLogic", as their
/// openers call them.
struct ClothPurchase {
  virtual ~ClothPurchase() = default;
  virtual void SetCurClothInfo(const ClothRow& costume) = 0;
};
