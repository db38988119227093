/*
 * Shows the player's VIP experience against the next level and, in a second screen, a row for each
 * level with its pack. Both take the levels from the same table. The first only displays; the
 * second checks the player's level before it hands a purchase over to VipPack.
 */
#include <fmt/format.h>

#include <algorithm>

#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/vip/VipPack.h"
#include "protocol/requests/Payment.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/ui/rows/VipRows.h"

namespace {

const YRVipConfigModel& Levels() { return ModelManager::GetJsonModel(YRDefine::JSON::vip_config); }

}  // namespace

/// The shop's page for VIPs: how far the player is, and below it what each level grants.
class YRVipInfoLogic final : public ZAVUILogicExtend {
  Child<CZAVLabel> level{*this, "lbl_vip_level"}, progress{*this, "lbl_vip_progress"},
      needed{*this, "lbl_exp_needed"};
  Child<CZAVProgressBar> bar{*this, "progress_vip"};

  void RegisterCallback() override { Follow(&YRVipInfoLogic::Show); }

  void Show() {
    const YRVipCacheModel& vip = YRCacheManager::GetVipCacheModel();
    const int exp = vip.GetVIPExp(), highest = Levels().GetMaxLevel();
    // At the highest level there is no next one, so the bar keeps measuring against the highest:
    // with a highest of 10, level 3 gives 4 and level 10 gives 10.
    const int next = std::min(vip.GetVIPLevel() + 1, highest);
    const VipRow* const row = Levels().GetVipConfigModelByLevel(next);
    // A level without a row counts as 0, which empties the bar below instead of dividing by zero.
    const std::int64_t full = row ? row->exp : 0;
    level->SetString(fmt::format("VIP{}", vip.GetVIPLevel()));
    progress->SetString(fmt::format("{}/{}", exp, full));
    // In per cent and capped: 150 of 200 gives 75, and 250 of 200 gives 100. The cast to float
    // keeps the division from dropping the fraction.
    bar->MoveTo(full > 0 ? std::min(100.0F, static_cast<float>(exp) * 100 / static_cast<float>(full)) : 0,
                0.1);
    needed->SetVisible(vip.GetVIPLevel() < highest);
    // Never below 0, even when the experience is already past what the level needs.
    needed->SetString(TextWith("vip_next", std::max<std::int64_t>(0, full - exp), next));
  }
};
REGISTER_LOGIC(YRVipInfoLogic);

/// What each VIP level grants, and its pack.
class YRVIPConfigListLogic final : public RowList<const VipRow*> {
  VipPack pack{*this};

  void RegisterCallback() override {
    OnRowClick("btn_rush_to_purchase", &YRVIPConfigListLogic::OnBuy);
    // The click brings only the icon, so its row is found through the grid around it.
    OnClick("spt_icon", [](CZAVNode& icon, const Touch& touch) {
      if (const CZAVDataGrid* cell = CZAVDataGrid::Around(icon))
        YRUtils::ShowPopupTipByPropId(YRDefine::tb_vip_prop(RowOf(*cell->GetModel())->vip), touch);
    });
    OnMessage(YRBridge::SendRecvFirstChargePackage, [](const YRBridge::RecvFirstChargePackage&) {
      YRUtils::ShowNotificationNormal(XMLManager::GetString("vip_get_package"), 1);
    });
  }

  std::vector<const VipRow*> Rows() override {
    std::vector<const VipRow*> rows;
    // Starts at 1, which leaves out level 0. Levels without a row are skipped, so a row's position
    // need not match its level; the handlers therefore read the level from the row.
    for (int level = 1; level <= Levels().GetMaxLevel(); ++level)
      if (const VipRow* const row = Levels().GetVipConfigModelByLevel(level)) rows.push_back(row);
    return rows;
  }
  void FillCell(CZAVDataGrid& cell, const VipRow* const& level) override {
    YRUIUtils::ShowVipLevel(cell, *level);
  }

  void OnBuy(const VipRow* const& level) {
    // Her own level is enough: at level 3 the pack of 3 goes on to the confirmation, that of 4
    // ends in a notice.
    if (YRCacheManager::GetVipCacheModel().GetVIPLevel() < level->vip)
      return YRUtils::ShowNotice("viplevel_too_less");
    pack.Buy(level->vip);
  }
};
REGISTER_LOGIC(YRVIPConfigListLogic);
