#pragma once

#include <cstdint>
#include <string_view>

class CZAVBtn;
class CZAVNode;
struct RewardRow;

/// Awards as cells with a picture, the frame of their quality, and one text for name and count.
namespace YRUIUtils {

/// A cell with "spt_head", "spt_cover" and "lbl_award".
void SetAwardDataGridByAward(CZAVNode& cell, std::string_view award);

/// A list of awards, one for each cell "<start>1", "<start>2" and so on; the cells left over are hidden. It
/// serves the parts "award_icons" and "award_slots": `ShowAwards(row, "datagrid_card_icon_", awards, 5)`.
void ShowAwards(CZAVNode& row, std::string_view start, std::string_view awards, std::size_t cells);

// An award slot of the activities, the style "award_slot".
void Set_ActityGridInfoByAward(CZAVNode& slot, std::string_view award);
/// Something that is no award, such as a price. Without a frame the slot keeps its own.
void Set_ActityGridInfoHandler(CZAVNode& slot, std::string_view picture, std::string_view text,
                               std::string_view frame = "");

/// The signs between the slots of "award_slots": what is given, "=", what one gets for it.
void ShowSigns(CZAVNode& row, int given, int got);

/// A button that receives a reward: not yet, now, or not any more.
enum class Claim : std::uint8_t { Locked, Open, Taken };
void ShowClaim(CZAVBtn& button, Claim state);

// The reward for reaching a level: up to four awards and a button that receives them.
void UpdateLevelUpRewardNode(CZAVNode& row, const RewardRow& reward);
void ResetBtnStatusOfLevelUpRewardNode(CZAVBtn& button, const RewardRow& reward);

}  // namespace YRUIUtils
