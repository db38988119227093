#include "module/family/FamilyScreen.h"
#include "module/family_work/Doors.h"
#include "util/Screen.h"

/// The player has too little contribution for what she wants; the family's tasks bring more.
class YRLeagueExchangeNotSuccLogic final : public ZAVUILogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override {
    OnClick("btn_GoToAssignment", [] { YRUtils::OpenFromMainScene(UIView::league_assiginment); });
  }
};
REGISTER_LOGIC(YRLeagueExchangeNotSuccLogic);
