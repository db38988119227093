#pragma once

#include <cstdint>
#include <string_view>

#include "util/ui/cards/SmallCard.h"

struct WhisperConversation;

/// The parts of a row that shows another player; a style has those that its list needs.
namespace YRUIUtils {

void UpdateDataGrid_HeadDataGrid(CZAVNode& row, const ShownPlayer& player);
/// Against what the next rank asks for.
void UpdateDataGrid_RenownDataGrid(CZAVNode& row, int officialRank, std::int64_t renown);
void UpdateDataGrid_AttackDataGrid(CZAVNode& row, ValueRange attack);
/// With a word for none.
void UpdateDataGrid_FamilyName(CZAVNode& row, std::string_view name);
void UpdateDataGrid_SetGender(CZAVNode& row, int gender);
/// What can be won from that player: more from those far above ours, hardly anything where the server says
/// so.
void UpdateDataGrid_Chance(CZAVNode& row, int level, bool isHopeless);

/// A partner of private conversations with the last line; without one the row says that there is nobody yet.
void SetWhisperDataGridByTable(CZAVNode& row, const WhisperConversation* conversation);

}  // namespace YRUIUtils
