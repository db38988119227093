/*
 * Fills the top bar from the cached role, league and energy models, and turns taps on it into
 * screens or explanations. RegisterCallback hands Show to Follow, and Show reads the caches afresh
 * on each call instead of keeping copies. Beside its node handles the class holds just one flag,
 * which guards the badge's animation.
 */
#include "common/ScreenStack.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "define/Logics.h"
#include "define/Values.h"
#include "define/Views.h"
#include "engine/actions/Actions.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/LogicManager.h"
#include "util/screens/Jumps.h"
#include "util/screens/Tooltips.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/Meters.h"

/// The player at a glance, along the upper edge of the main scene and of the mansion: head, name, ranks,
/// currencies and meters.
class YRCommonTopLogic final : public ZAVUILogicExtend {
  Child<CZAVNode> smallCard{*this, "datagrid_card_small"};
  Child<CZAVLabel> roleName{*this, "lbl_role_name"};
  Child<CZAVSprite> rankBadge{*this, "spt_rank"}, vipBadge{*this, "spt_vip"};
  Child<CZAVNode> silver{*this, "node_yl"}, yuanbao{*this, "node_yb"};
  Child<CZAVNode> expMeter{*this, "progress_exp"}, strengthMeter{*this, "node_strength"},
      energyMeter{*this, "node_fight"};
  // True from a tap on the badge until its animation has ended and the shop was asked for.
  bool bVipBtnClicked = false;

  static YRRoleCacheModel& Role() { return YRCacheManager::GetRoleInfoModel(); }

  void RegisterCallback() override {
    OnClick("node_role_head", &YRCommonTopLogic::OnRoleHeadIconClicked);
    OnClick("spt_vip", &YRCommonTopLogic::OnVipNodeClicked);
    ExplainsOnClick("node_yl", "yinliang");
    ExplainsOnClick("node_yb", "yuanbao");
    ExplainsOnClick("node_strength", "tilizhi");
    ExplainsOnClick("node_fight", "gongdouzhi");
    Follow(&YRCommonTopLogic::Show);
  }
  void ExplainsOnClick(std::string_view node, std::string_view attribute) {
    // The handler keeps a string_view, so the text must outlive it; the literals passed above do.
    OnClick(node, [attribute](const Touch& touch) { YRUtils::ShowAttributeById(attribute, touch); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // Set once, as Show changes neither: the card shows the level but not the name, which has a
    // label of its own in roleName.
    YRUIUtils::ShowLevelInSmallCardNode(*smallCard, true);
    YRUIUtils::ShowNameNodeInSmallCardNode(*smallCard, false);
  }

  // What it shows.

  void Show() {
    // Stands before the check of the level, so the head is set even while the rest of the bar
    // waits for the role.
    YRUIUtils::SetRoleIconInSmallCardNodeByHeadInfoAndSex(*smallCard, Role().GetHeadInfo(),
                                                          Role().GetRoleGender(), Role().GetRoleID());
    const int level = Role().GetRoleLv();
    if (level == 0) return;  // the role is not there yet, and comes after the scene

    YRUIUtils::SetLevelInSmallCardNode(*smallCard, level);
    const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::level_exp);
    // Taken by reference without a check, so the level must have a row in the table; level 0 has
    // already left above.
    const LevelRow& limits = levels.GetExpInfoByLevel(level);
    // The top level is the one with no row after it, so a longer table raises it without a change
    // here.
    const bool isTopLevel = !levels.Find(level + 1);
    // At the top level the meter is full whatever the role holds: with a limit of 500 it gets 500
    // of 500. Below the top, a role with 120 gets 120 of 500.
    YRUIUtils::UpdateProgressValue(*expMeter, isTopLevel ? limits.exp : Role().GetRoleExp(), limits.exp);
    YRUIUtils::ShowRoleCampInSmallCardNode(*smallCard, YRCacheManager::GetLeagueCacheModel().GetCampId());
    ShowRank();
    roleName->SetString(Role().GetRoleName());
    YRUIUtils::UpdateCommonDataGridValue(*silver, Role().GetYinliangNum());
    YRUIUtils::UpdateCommonDataGridValue(*yuanbao, Role().GetYuanbaoNum());
    const int strength = YRCacheManager::GetStrengthAndEnergyCacheModel().GetCurStrength();
    // The upper bound of strength comes from the level's row, that of energy below from the role
    // itself.
    YRUIUtils::UpdateProgressValue(*strengthMeter, strength, limits.strength);
    const int energy = YRCacheManager::GetStrengthAndEnergyCacheModel().GetCurEnergy();
    YRUIUtils::UpdateProgressValue(*energyMeter, energy, Role().GetMaxEnergyValue());
    ShowVipLevel(Role().table.attr.vip_level);
  }

  void ShowRank() {
    // With either value at -1 no picture can be chosen, and the badge keeps the one it has.
    const int rank = Role().GetOfficerRank(), gender = Role().GetRoleGender();
    if (rank != -1 && gender != -1)
      rankBadge->SetSpriteNameUsingBatch(YRUtils::GetRankImgUrlByRankAndGender(rank, gender));
  }
  void ShowVipLevel(int level) {
    vipBadge->SetSpriteFilePathRelative(YRUtils::GetVipBadgeUrl(level));
    YRUIUtils::SetVipFrameInNodeSmallCard(*smallCard, level);
  }

  // Where it leads.

  void OnRoleHeadIconClicked() {
    ZAVLogicExtend* const parent = GetParentLogic();
    // Without a parent there is nothing to open over, and a bar on the mansion is treated alike;
    // any other parent is passed to OpenOver.
    if (!parent || parent->GetLogicName() == "YRMansionLogic") {
      YRUtils::Open(UIView::roleinfo);
    } else {
      YRUtils::OpenOver(*parent, UIView::roleinfo);
    }
  }

  void OnVipNodeClicked() {
    // Sets the flag and reads its old value in one step: the first tap gets false and goes on, a
    // second one during the animation gets true and is dropped.
    if (std::exchange(bVipBtnClicked, true)) return;
    vipBadge->RunAction(Sequence(ScaleTo(0.1, 0.8F), ScaleTo(0.1, 1.2F), ScaleTo(0.1, 1), [this] {
      // The index is one less than the page's number, so a page numbered 3 would be asked for as
      // 2.
      YRUtils::JumpToMallLogicAtPageIndex(YRDefine::mallPage::vip - 1);
      bVipBtnClicked = false;
    }));
  }
};
REGISTER_LOGIC(YRCommonTopLogic);
