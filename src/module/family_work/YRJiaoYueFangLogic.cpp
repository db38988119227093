/*
 * Two buttons each open a view over the screen; the wheel is held back until the family reaches
 * level 2.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "module/family_work/Events.h"
#include "module/family_work/FamilyHouse.h"
#include "module/family_work/Views.h"

/// The family's moon pavilion, where the wish tree grows and a wheel turns.
class YRJiaoYueFangLogic final : public FamilyHouse {
 public:
  YRJiaoYueFangLogic() : FamilyHouse("19,20", YRDefine::Event::LeagueJiaoYueFangEventChanged) {}

 private:
  void RegisterCallback() override {
    OnClick("btn_wish", [this] { YRUtils::OpenOver(*this, UIView::UIWishTree); });
    OnClick("btn_wheel", [this] {
      constexpr int opensAt = 2;
      // The level is read at each click, so a family at level 1 gets the notice and one at level 2
      // gets the wheel.
      if (YRCacheManager::GetLeagueCacheModel().GetLeagueLevel() < opensAt)
        return YRUtils::ShowNotice("league_level_low");
      YRUtils::OpenOver(*this, UIView::UIGroupWheel);
    });
  }
};
REGISTER_LOGIC(YRJiaoYueFangLogic);
