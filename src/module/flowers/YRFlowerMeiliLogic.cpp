#include "module/flowers/SpecialTitles.h"
#include "util/Screen.h"

/// What the flowers of others have brought the player: her charm with its levels, and the titles that she
/// wears beside her name.
class YRFlowerMeiliLogic final : public ZAVMultiplexLogicExtend {
  static constexpr int specialTitles = 2;
  BottomBarHere bar{*this};
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override {
    OnClick("btn_return", [] { YRUtils::OpenFromMainScene(YRDefine::UIView::roleinfo); });
  }

  void OnPageChanged(int before, int /*after*/) override {
    if (before != specialTitles) return;
    if (auto* titles = FindLogic<SpecialTitles>()) titles->RemoveSchedule();
  }
};
REGISTER_LOGIC(YRFlowerMeiliLogic);
