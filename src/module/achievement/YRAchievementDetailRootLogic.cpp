/*
 * Shows the achievement lists behind tabs and opens at the page its caller chose. The page is read
 * once, while the screen is built, and handed to the node "AchievementPages" as that is created.
 */
#include "module/achievement/AchievementPage.h"
#include "module/achievement/Doors.h"
#include "module/achievement/Views.h"
#include "util/Screen.h"

/// All achievements, a tab for each category.
class YRAchievementDetailRootLogic final : public ZAVMultiplexLogicExtend {
  BottomBarHere bar{*this};
  const int firstPage = YRUtils::Given(*this, YRDefine::Param::achievement_detail);

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::achievement); });
  }
  void OnEnterCreateNodeByConfig(std::string_view nodeName, NodeAttributes& config) override {
    if (nodeName == "AchievementPages") config.Set("first-page", std::to_string(firstPage));
  }
};
REGISTER_LOGIC(YRAchievementDetailRootLogic);
