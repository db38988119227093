#pragma once

struct ClothRow;

/// The calls of other screens to the wardrobe's first screen, "YRClothMainLogic".
struct ClothMain {
  virtual ~ClothMain() = default;
  virtual void RefreshUI() = 0;
};
/// The calls of other screens to the trying on, "YRRoleClothLogic". Ids are those of costumes.
struct ClothTryOn {
  virtual ~ClothTryOn() = default;
  /// Back to the wardrobe's first page.
  virtual void Leave() = 0;
  /// Shows it on the figure.
  virtual void SetCurClothInfo(int id) = 0;
  /// It is the worn one now.
  virtual void SetEquipClothID(int id) = 0;
  virtual void OnSaveCloth(int id) = 0;
  virtual void OnBuyCloth(int id) = 0;
};
/// The calls of other screens to the list of costumes, "YRClothListLogic".
struct ClothList {
  virtual ~ClothList() = default;
  virtual void RefreshUI() = 0;
};
/// The calls of openers to the purchase, "YRClothSelectLogic", and to the panel about a costume,
/// "YRClothAttributeLogic".
struct ClothPurchase {
  virtual ~ClothPurchase() = default;
  virtual void SetCurClothInfo(const ClothRow& costume) = 0;
};
