#pragma once

#include <span>
#include <string>

/// What the whole server sees when somebody gives flowers or sets off fireworks: effects over the main scene
/// and a board with a message, for about fifteen seconds each.
namespace YRUtils {

void PlayFlowerEffectWithId(int itemId);
void PlayFireworkEffects(int style);

/// A system message with its values.
void ShowFlowerBoardWithInfo(std::span<const std::string> values, int messageId);
/// The thanks for the player's own flowers.
void ShowFlowerBoardOfGuide();

}  // namespace YRUtils
