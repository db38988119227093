/*
 * Lists the screens that can be opened by name, so that callers pass a checked constant instead of
 * strings. The first string names the view and the second, where there is one, the layout file in
 * which it lies; several views can share one file. Renaming a view or moving it to another file
 * means changing its strings here, while the callers keep the constant.
 */
#pragma once

#include "framework/View.h"

/// The screens as they are opened: a view, and the layout file that holds it.
///
///     YRUtils::Open(UIView::mail_read);
namespace YRDefine::UIView {
inline constexpr View achievement_notification{"achievement_notification"};
inline constexpr View acquire_card{"acquire_card"};
// The layout is shared with `league_infoview`, `league_root` and `UIChangeLeagueName`, so a change
// to that file touches four screens.
inline constexpr View camp_select{"camp_select", "family_hall"};
inline constexpr View charge{"charge"};
inline constexpr View equipmentcard{"equipmentcard"};
inline constexpr View fight{"fight"};
inline constexpr View flower_given{"flower_given", "flower"};
// The constant is named like the layout, not like the view, which is "UIFriends"; `mall` does the
// same.
inline constexpr View friends{"UIFriends", "friends"};
inline constexpr View interact{"interact"};
inline constexpr View league_infoview{"league_infoview", "family_hall"};
inline constexpr View league_root{"league_root", "family_hall"};
inline constexpr View levelup{"levelup"};
inline constexpr View lineup{"lineup"};
inline constexpr View login{"login"};
inline constexpr View login_remote_check{"login_remote_check"};
inline constexpr View look_prop{"look_prop"};
inline constexpr View mainscene{"mainscene"};
inline constexpr View mall{"UIMall", "mall"};
inline constexpr View mall_buynum{"mall_buynum"};
inline constexpr View marriage_tip_divorce{"marriage_tip_divorce", "marriage"};
inline constexpr View marriage_Zhaoqinbang_select{"marriage_Zhaoqinbang_select", "marriage"};
inline constexpr View new_func_opened{"new_func_opened"};
inline constexpr View role_retinue{"role_retinue"};
inline constexpr View rolecard{"rolecard"};
inline constexpr View roleinfo{"roleinfo"};
inline constexpr View session_expired{"session_expired"};
inline constexpr View strength{"strength"};
// The first of eleven views in "UITips", the file for small windows that belong to no single
// feature.
inline constexpr View ui_changenametips{"ui_changenametips", "UITips"};
inline constexpr View ui_confirm_buy{"ui_confirm_buy", "UITips"};
inline constexpr View ui_wormtips{"ui_wormtips", "UITips"};
inline constexpr View UIBossBattleEnd{"UIBossBattleEnd", "UIBoss"};
inline constexpr View UIChangeLeagueName{"UIChangeLeagueName", "family_hall"};
inline constexpr View UICommonAcquireAward{"UICommonAcquireAward", "UITips"};
inline constexpr View UICommonRepairAttribute{"UICommonRepairAttribute", "UITips"};
inline constexpr View UICommonSale{"UICommonSale", "UITips"};
inline constexpr View UICommonSelectCardPopwin{"UICommonSelectCardPopwin", "UITips"};
inline constexpr View UICommonUse{"UICommonUse", "UITips"};
inline constexpr View UIConfirmBuyAndUse{"UIConfirmBuyAndUse", "UITips"};
inline constexpr View UIExcitingActivity{"UIExcitingActivity", "activity_hub"};
// Lies in the layout of the `fight` view, so the two share one file.
inline constexpr View UIFightLoseCharge{"UIFightLoseCharge", "fight"};
inline constexpr View UILoginRewards{"UILoginRewards"};
inline constexpr View UIMansion{"UIMansion", "mansion"};
inline constexpr View UIPopupPicTip{"UIPopupPicTip"};
inline constexpr View UIPrinceSelectPrince{"UIPrinceSelectPrince", "princes"};
inline constexpr View UIPromotion{"UIPromotion"};
// Shares its layout with the `roleinfo` view.
inline constexpr View UIRoleClothTip{"UIRoleClothTip", "roleinfo"};
inline constexpr View UIStopServiceNotice{"UIStopServiceNotice", "UITips"};
inline constexpr View UITravel{"UITravel"};
inline constexpr View UIWarmTips2{"UIWarmTips2", "UITips"};
}  // namespace YRDefine::UIView
