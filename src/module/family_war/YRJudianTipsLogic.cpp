#include "module/family/FamilyScreen.h"
#include "util/Screen.h"

/// How the war for the strongholds goes. All its words stand in the layout.
class YRJudianTipsLogic final : public ZAVUILogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};
};
REGISTER_LOGIC(YRJudianTipsLogic);
