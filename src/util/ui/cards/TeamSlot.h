#pragma once

#include <string_view>

class CZAVNode;
struct CardRow;
struct PosConfigRow;

/// A place in the team as the formation's strip shows it.
struct TeamSlot {
  bool islock = false;
  int nextUnlockLvl = 0;                // of a locked one: the role level that opens it
  const PosConfigRow* model = nullptr;  // or, for an extra place, its conditions
  const CardRow* card = nullptr;        // of an open one: the role card that holds it
};

/// The style "team_slot" of the layouts.
namespace YRUIUtils {

/// The card, an invitation to put one there, or what opens the place. Once for each new cell.
void UpdateRoleInfoInTeamDataGrid(CZAVNode& cell, const TeamSlot& slot);

// One element at a time.
/// "" hides the picture.
void SetRoleIconInTeamDataGridByRelativePath(CZAVNode& cell, std::string_view picturePath);
void SetLblContentInTeamDataGrid(CZAVNode& cell, std::string_view text);
void SetLblFontSizeInTeamDataGrid(CZAVNode& cell, float size);
/// The conditions of an extra place.
void SetConditionsInTeamDataGrid(CZAVNode& cell, const PosConfigRow& place);

}  // namespace YRUIUtils
