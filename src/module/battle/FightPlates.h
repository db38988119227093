#pragma once

#include <cstdint>
#include <memory>
#include <string_view>

#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/DigitStrip.h"
#include "module/battle/FightStage.h"

/// What a battle writes on its stage: names, values, skills and the count of duels won in a row.
namespace FightUtils {

/// A text on a picture, in its middle unless another part of its width is given.
NodePtr CreateTextLayer(std::string_view background, std::string_view text, Colour colour,
                        float across = 0.5F);
/// The name of a combination skill, "" for one that the tables don't know.
NodePtr CreateComboSkillNodeBySkillId(int skillId, Seat seat);
/// Large digits in the colour of a side.
std::shared_ptr<DigitStrip> CreateAtlasLabel(std::string_view text, Seat seat);

/// The value of the card on the field.
class ValuePlate final : public CZAVNode {
 public:
  ValuePlate(std::int64_t value, Seat seat);
  void Update(std::int64_t value);
  /// After a moment, in ten steps.
  void Count(std::int64_t from, std::int64_t to);

 private:
  std::shared_ptr<DigitStrip> digits;
};

/// How many duels the card on the field has won in a row.
class WinStreak final : public CZAVNode {
 public:
  WinStreak();
  void SetCount(int count);

 private:
  std::shared_ptr<DigitStrip> number;
  std::shared_ptr<CZAVSprite> words;
};

}  // namespace FightUtils
