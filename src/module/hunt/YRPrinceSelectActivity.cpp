#include "data/cache/YRPrinceInfoCacheModel.h"
#include "define/Features.h"
#include "module/hunt/PrinceHunt.h"
#include "util/Screen.h"

/// Where does the prince want to go? So far there is only the hunt.
class YRPrinceSelectActivity final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override { OnClick("btn_hunt", &YRPrinceSelectActivity::OnHunt); }
  void CustomInitializeAfterDataAndResLoaded() override {
    for (const std::string_view notYet : {"btn_war", "btn_wait"}) FindNode<CZAVBtn>(notYet)->Enable(false);
  }

  void OnHunt() {
    const auto& princes = YRCacheManager::GetPrinceInfoCacheModel();
    if (princes.GetPrinceLvById(princes.GetPrinceId()) < YRDefine::FunctionsOpenedByLevel::YR_PrinceHunt)
      return YRUtils::ShowNotice("prince_hunt_no_rank");
    PrinceHunt::SetOut();
  }
};
REGISTER_LOGIC(YRPrinceSelectActivity);
