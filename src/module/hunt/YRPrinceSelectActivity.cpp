/*
 * Lets the player send a prince on the hunt once his level is high enough, while the two other
 * activities stay disabled.
 */
#include "define/Features.h"
#include "module/hunt/PrinceHunt.h"
#include "module/princes/PrinceOf.h"
#include "util/Screen.h"

/// Where does the prince want to go? So far there is only the hunt.
class YRPrinceSelectActivity final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const std::int64_t prince = PrinceOf(*this);

  void RegisterCallback() override { OnClick("btn_hunt", &YRPrinceSelectActivity::OnHunt); }
  void CustomInitializeAfterDataAndResLoaded() override {
    for (const std::string_view notYet : {"btn_war", "btn_wait"}) FindNode<CZAVBtn>(notYet)->Enable(false);
  }

  void OnHunt() {
    const int level = YRCacheManager::GetPrinceInfoCacheModel().GetPrinceLvById(prince);
    // The level is read at the click, not when the view opens, and one equal to the limit is
    // enough.
    if (level < YRDefine::FunctionsOpenedByLevel::YR_PrinceHunt)
      return YRUtils::ShowNotice("prince_hunt_no_rank");
    PrinceHunt::SetOut(prince);
  }
};
REGISTER_LOGIC(YRPrinceSelectActivity);
