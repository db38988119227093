/*
 * Names of the marriage windows, which the tabs hand to YRUtils::OpenOver. Where a window needs
 * data, the opener adds a Param: marriage_question for a tip that asks before a request goes out,
 * marriage_operate_param for one that shows a deed or how a fight went.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View marriage_divorce_buy{"marriage_divorce_buy", "marriage"};
inline constexpr View marriage_gueryuan{"marriage_gueryuan", "marriage"};
inline constexpr View marriage_lovers_interaction{"marriage_lovers_interaction", "marriage"};
inline constexpr View marriage_proposal{"marriage_proposal", "marriage"};
inline constexpr View marriage_tip_rob{"marriage_tip_rob", "marriage"};
inline constexpr View marriage_tip_rob_result{"marriage_tip_rob_result", "marriage"};
inline constexpr View marriage_tip_undermine{"marriage_tip_undermine", "marriage"};
inline constexpr View marriage_tip_undermine_quit{"marriage_tip_undermine_quit", "marriage"};
inline constexpr View marriage_tip_zhaoqin_quit{"marriage_tip_zhaoqin_quit", "marriage"};
inline constexpr View marriage_Zhaoqinbang_success{"marriage_Zhaoqinbang_success", "marriage"};
inline constexpr View marriage_Zhaoqinbang_use{"marriage_Zhaoqinbang_use", "marriage"};
}  // namespace YRDefine::UIView
