#pragma once

#include <cstdint>
#include <optional>
#include <string_view>

struct ItemRow;
struct LevelRow;
struct MallRow;

/// What the recovery window can refill: one of the meters, or the truce in which nobody robs the player.
struct RecoveryKind {
  int kind;        // one of `YRDefine::recoveryPropConfig`, and what the items for it do, their `atype`
  int textNumber;  // at the end of the keys of its texts
  std::int64_t (*fullAt)();         // in server seconds, 0 when it is full
  int LevelRow::* secondsPerPoint;  // nothing for the truce, which has no points
  double (*buff)();                 // the share by which points come faster
  std::string_view usedToast;       // "" for none

  /// Milliseconds until the next point, by what is missing to the full meter.
  std::int64_t NextPointIn(std::int64_t fullIn, const LevelRow& level) const;
};

/// The first meter for an unknown kind.
const RecoveryKind& FindRecoveryKind(int kind);

/// The price of an item that refills the meter.
struct RecoveryOffer {
  explicit RecoveryOffer(const ItemRow& item);

  const ItemRow& item;
  const MallRow* good;  // nothing when it is not sold
  int ownNum;
  std::optional<int> left;  // how many her limit leaves; nothing without one

  /// See `YRUtils::Currency`; 0 when it is not sold.
  int PriceType() const;
  bool IsSoldOut() const { return left == 0; }
};
