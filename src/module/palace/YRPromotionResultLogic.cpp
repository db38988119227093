#include "data/config/Levels.h"
#include "util/Screen.h"

/// The player has won the fight for the next rank: it, and the palace into which she moves.
class YRPromtionSuccLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> palace{*this, "lbl_palace"}, rank{*this, "lbl_rank"};

  void CustomInitializeAfterDataAndResLoaded() override {
    const OfficialRankRow& row = ModelManager::GetJsonModel(
        YRDefine::JSON::official_rank)[YRCacheManager::GetRoleInfoModel().GetOfficerRank()];
    palace->SetString(std::string(XMLManager::GetString("promotion_1")) + row.palaceName);
    rank->SetString(std::string(XMLManager::GetString("promotion_2")) + row.name);
  }
};
REGISTER_LOGIC(YRPromtionSuccLogic);

/// She has lost it: two ways to grow stronger.
class YRPromtionFailLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override {
    OnClick("btn_1", [] { YRUtils::OpenFromMainScene(UIView::lineup); });
    OnClick("btn_2", [] {
      YRUtils::BackToMainLogic();
      ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::enterWatchActingEvent);
    });
  }
};
REGISTER_LOGIC(YRPromtionFailLogic);
