#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "data/cache/RoleRecords.h"
#include "data/config/Costumes.h"
#include "engine/base/Geometry.h"

struct CardSkillRow;
struct ClothRow;

/// A costume of the player as it stands now, hers or not: what the tables say of it and what the server has
/// told. Screens make one when they draw and keep none.
///
///     const Costume worn = Costume::Worn();
///     label->SetString(worn.row.b);
class Costume {
 public:
  static constexpr int plainOfMen = 1400, plainOfWomen = 1401;  // what everybody has
  static constexpr int highestLevel = 50, highestSkillLevel = 5;

  explicit Costume(int id);
  /// With another player's record in place of her own.
  Costume(int id, std::optional<ClothInfo> known);
  /// The plain one once the last has run out.
  static Costume Worn();
  static int GetWornId();
  /// The server has said so, and the push that tells of it may come later.
  static void PutOn(int id);

  const int id;
  const ClothRow& row;  // the empty row of an unknown one
  const bool isOwned;
  const ClothInfo record;           // empty for one that she lacks
  const CardSkillRow* const skill;  // nothing without one

  /// It can be neither upgraded nor washed.
  bool IsPlain() const { return id == plainOfMen || id == plainOfWomen; }
  bool HasEnd() const;
  bool HasExpired() const;
  bool IsForEver() const { return isOwned && !HasEnd(); }
  bool CanBeWorn() const;

  // What it gives.
  CostumeBonus GetBonus() const;
  CostumeBonus GetUpgradeBonus() const;
  int GetSkillLevel() const;

  // In words.
  struct Line {
    std::string text;
    Colour colour;
  };
  /// How long she still has it.
  Line GetTimeLeft() const;
  std::string_view GetWearers() const;
  std::string GetPicture() const;

  /// For how many days it can be had, and what that costs her now. None where it is not sold.
  struct Offer {
    int days;
    std::int64_t price;
  };
  std::vector<Offer> GetOffers() const;
};
