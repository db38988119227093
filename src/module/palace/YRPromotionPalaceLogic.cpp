/*
 * Frames the ladder with arrows, energy, the challenges left and a hint about VIP levels. An arrow
 * scrolls the ladder, which it finds by name, and the ladder reports its new page back through
 * ShowArrows, which sets the arrows.
 */
#include "common/Markup.h"
#include "data/cache/YRVipCacheModel.h"
#include "module/palace/LadderPage.h"
#include "module/palace/PromotionHub.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/screens/Badges.h"
#include "util/things/Cards.h"
#include "util/ui/Meters.h"

/// The page around the ladder of palaces: its arrows, and what the player has left for today's fights.
class YRPromotionPalaceLogic final : public ZAVUILogicExtend, public LadderPage {
  Child<CZAVBtn> left{*this, "btn_left"}, right{*this, "btn_right"};
  Child<CZAVNode> energy{*this, "datagrid_energy_progress"}, vipHint{*this, "spt9_name_bg"};
  Child<CZAVLabel> challenges{*this, "lbl_num"};
  Child<CZAVLabel> vipLevel{*this, "lbl_vip"};
  Child<CZAVFormatLabel> vipText{*this, "fb_vip"};

  void ShowArrows(int page, int pages) override {
    left->Enable(page > 0);
    // With 5 pages the right arrow works on pages 0 to 3 and stops on page 4. On page 0 it works
    // whatever the count.
    right->Enable(page == 0 || page < pages - 1);
  }

  void RegisterCallback() override {
    OnClick("btn_left", [] { Turn(-1); });
    OnClick("btn_right", [] { Turn(1); });
    Follow(&YRPromotionPalaceLogic::ShowEnergy);
    Follow(&YRPromotionPalaceLogic::ShowChallenges);
    Follow(&YRPromotionPalaceLogic::ShowVipHint);
  }
  static void Turn(int pages) {
    // Nothing happens when the ladder is not there.
    if (auto* ladder = FindLogic<ZAVScrollLogicExtend>(YRDefine::Logic::YRPromotionPalaceScrollLogic))
      ladder->ScrollToPage(ladder->GetCurPageIndex() + pages);
  }

  // Holds until the ladder first reports its page.
  void CustomInitializeAfterDataAndResLoaded() override { left->Enable(false); }
  void ShowEnergy() {
    const YRUtils::Filling range = YRUtils::GetEnergyRange();
    YRUIUtils::UpdateProgressValue(*energy, range.current, range.full);
  }
  void ShowChallenges() {
    // A count below 0 is shown as 0.
    challenges->SetString(std::to_string(std::max(YRUtils::GetChallengePalaceOwnerNumHandler(), 0)));
  }

  /// How many challenges the next VIP level with more of them brings.
  void ShowVipHint() {
    struct MoreChallenges {
      int vipLevel, challenges;
    };
    constexpr MoreChallenges steps[]{{3, 10}, {6, 15}};
    const int level = YRCacheManager::GetVipCacheModel().GetVIPLevel();
    // The steps must stay in rising order, since the first one above the level is taken. Levels 0
    // to 2 find 3 with 10 challenges, levels 3 to 5 find 6 with 15, and from 6 on the hint is
    // hidden.
    const auto next = std::ranges::find_if(steps, [=](const auto& step) { return level < step.vipLevel; });
    vipHint->SetVisible(next != std::end(steps));
    if (next == std::end(steps)) return;
    vipLevel->SetString(std::to_string(next->vipLevel));
    vipText->SetText(YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(
        TextWith("promotion_vip_num_tips", next->challenges), 460, 20, 20, {120, 50, 0}));
  }
};
REGISTER_LOGIC(YRPromotionPalaceLogic);
