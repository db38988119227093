#pragma once

class CZAVNode;
struct VipRow;

/// Rows of the shop's VIP page, and the buttons that claim what a recharge brings.
namespace YRUIUtils {

/// What a VIP level asks for and grants, and the pack that it may buy.
void ShowVipLevel(CZAVNode& row, const VipRow& level);
/// The pack of a level and its price, the part "vip_pack" of the layouts.
void ShowVipPack(CZAVNode& row, int vipLevel);
/// The pack can be bought once.
void SetBtnStateInVIPConfigNode(CZAVNode& row, int vipLevel);

/// The reward for the first recharge.
void SetFirstChargeNodeInfo(CZAVNode& row);
void SetFirstChargeBtnStatus(CZAVNode& row);

/// The gift of a VIP level.
void SetVipLevelGiftStatus(CZAVNode& row, int vipLevel);

}  // namespace YRUIUtils
