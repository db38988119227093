#pragma once

#include <cstdint>
#include <functional>
#include <optional>

#include "data/config/Princes.h"
#include "engine/base/Game.h"
#include "framework/Need.h"

/// How far a prince has come on the hunt: the reply to message 1667, in wire order.
struct PrinceHuntRecord {
  std::int16_t max_test_num = 0, now_test_num = 0;  // stages ever cleared, and on this hunt
  std::int32_t use_pass_num = 0;                    // hunts used
  std::uint8_t prince_pass_state = 0;               // 1 while it goes on
};

/// What all screens of the hunt show: the newest reply, or nothing when the prince has only just set out.
struct PrinceHuntUnderWay {
  std::optional<PrinceHuntRecord> record;
  std::int64_t told = 0;  // when, in server seconds
};

/// The hunt's entry screen as the result of a sweep calls it, "YRPrinceHuntMain".
struct PrinceHuntEntry {
  virtual ~PrinceHuntEntry() = default;
  /// Shows the newest record.
  virtual void RefreshViewStatusInfo() = 0;
};

namespace PrinceHunt {

inline PrinceHuntRecord GetRecord() { return The<PrinceHuntUnderWay>().record.value_or(PrinceHuntRecord()); }
void SetRecord(const PrinceHuntRecord& hunt);
/// What a screen of the hunt stands on. The record is asked for where it is missing or of another day, and
/// again when the day's counts change: a new day brings a new hunt.
class RecordOfToday {
 public:
  RecordOfToday(ZAVUILogicExtend& screen, std::int64_t prince, std::function<void()> show);

 private:
  Need need;
};

/// What pays for the goods of the hunt's shop.
inline constexpr int honour = 6159;
int GetHonour();

/// He leaves the nursery for the hunt. Nothing happens where the nursery is not open.
void SetOut(std::int64_t prince);

/// The prince, what he has beaten on this hunt and the honour that the player holds: the part "hunt_head".
void FollowHead(ZAVUILogicExtend& screen, std::int64_t prince);

// The stages.
int GetLastStage();
/// The stages that lie on one map with this one, nothing for one that is on no map.
Selection<HuntStageRow> StagesAround(int stage);

}  // namespace PrinceHunt
