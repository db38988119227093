#pragma once

#include <string_view>

#include "data/cache/LeagueRecords.h"
#include "protocol/requests/FamilyLists.h"

class CZAVBtn;
class CZAVFormatLabel;
class CZAVNode;

/// Rows of the family's lists. The screen is named for the head pictures, see `YRUIUtils::ShowPlayer`.
namespace YRUIUtils {

/// A member, with a button to make friends unless it is the player.
void SetLeagueMemberNode(CZAVNode& row, const YRBridge::FamilyMember& member);
/// Without that button.
void SetLeagueNewMemberNode(CZAVNode& row, const YRBridge::FamilyMember& member);

/// The plate of a post, in the sprite of that name.
void ShowFamilyPost(CZAVNode& row, std::string_view sprite, int post);

/// What has happened, with the head of the player whom it concerns.
void SetLeagueEventInfoNode(CZAVNode& row, const YRBridge::FamilyEvent& happened);

/// What a family task asks for and how much of it is there. The requirement is the table's, such as "i_5000";
/// the progress is the server's, or nothing. True when it is met.
bool SetFormatLabelConfigByLeagueTask(CZAVFormatLabel& line, std::string_view requirement,
                                      const LeagueAssignment* progress);

/// 0: the player can apply to the family, 1: can take the application back.
void SetBtnStateByApplayState(CZAVBtn& button, int state);

}  // namespace YRUIUtils
