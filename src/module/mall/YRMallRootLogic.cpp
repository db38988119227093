/*
 * Frames the pages of the shop: it opens at the page that the caller names, keeps both purses up
 * to date and shows the sign of the VIP hall on the VIP's page alone. The lists of goods are
 * logics of their own, while the queries for rebates and limits that they draw on are declared
 * here.
 */
#include "module/mall/BuyNumber.h"
#include "protocol/requests/Mall.h"
#include "util/payment/Payment.h"
#include "util/Screen.h"
#include "util/ui/Meters.h"

/// The shop: boxes, packs and goods, each on a page of its own, and the VIP's page.
class YRMallRootLogic final : public ZAVMultiplexLogicExtend {
  BottomBarHere bar{*this};
  HiddenTaskIcon taskIcon{*this};  // it would lie on the buttons
  Need prices{*this, YRBridge::SendRebateQuery_1165}, limits{*this, YRBridge::SendMallLimitsQuery_1164};
  const int firstPage = YRUtils::Given(*this, Param::mallLogic_openby_pageIndex);
  Child<CZAVNode> yuanbao{*this, "datagrid_yb_own"}, silver{*this, "datagrid_yl_own"};
  Child<CZAVSprite> vipHall{*this, "spt_vip_hall"};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("btn_charge", [] { YRUtils::OpenChargeWinHandler(); });
    Follow(&YRMallRootLogic::ShowPurse);
  }

  void OnEnterCreateNodeByConfig(std::string_view nodeName, NodeAttributes& config) override {
    // The page has to be in the attributes before the view is created from them, which is why it
    // is set in this hook.
    if (nodeName == "MallRootView") config.Set("first-page", std::to_string(firstPage));
  }

  void CustomInitializeAfterDataAndResLoaded() override { ShowHall(); }
  void OnPageChanged(int /*before*/, int /*tab*/) override { ShowHall(); }

  // The current page counts from 0 but `mallPage` from 1, hence the 1 taken off; it runs at the
  // start as well, so the sign is right before any page is turned.
  void ShowHall() { vipHall->SetVisible(GetCurPageIndex() == YRDefine::mallPage::vip - 1); }

  void ShowPurse() {
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    YRUIUtils::UpdateCommonDataGridValue(*yuanbao, role.GetYuanbaoNum());
    YRUIUtils::UpdateCommonDataGridValue(*silver, role.GetYinliangNum());
  }
};
REGISTER_LOGIC(YRMallRootLogic);
