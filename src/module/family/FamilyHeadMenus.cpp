#include "data/cache/YRLeagueCacheModel.h"
#include "module/family/FamilyMembers.h"
#include "module/family/FamilyScreen.h"
#include "module/family/Views.h"
#include "module/family_people/Doors.h"
#include "protocol/requests/Family.h"
#include "util/Screen.h"

/// The menu that the two heads of a family get in place of leaving it. The first one can only hand the family
/// over or dissolve it; her deputy steps down.
class YRLeagueHeadMenuLogic : public ZAVUILogicExtend, public FamilyScreen {
 public:
  explicit YRLeagueHeadMenuLogic(bool isLeader) : isLeader(isLeader) {}

 private:
  const bool isLeader;
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override {
    OnClick("btn_upgrade_league", [this] {
      if (YRCacheManager::GetLeagueCacheModel().GetIsMaxLevel())
        return YRUtils::ShowNotice("league_level_max");
      YRUtils::OpenOver(*this, UIView::league_upgrade);
    });
    OnClick("btn_down_league",
            [this] { isLeader ? ManagePosts("A") : Ask(YRBridge::SendFamilyPostEnd_1356); });
    OnClick("btn_turnto_league", [] { ManagePosts("B"); });
    OnClick("btn_dissolve_league", [this] {
      constexpr YRDefine::View dissolving{"league_dissolve", "family_hall"};
      YRUtils::OpenOver(*this, dissolving);
    });
    OnReply(YRBridge::SendFamilyPostEnd_1356, [this] {
      YRUtils::ShowNotice("league_xieren_success");
      ZAVLogicUtil::CloseLogic(this);
    });
  }

  /// This menu closes with the hall.
  static void ManagePosts(std::string_view mode) {
    if (ZAVLogicExtend* const hall = LogicManager::FindLogic("YRLeagueRootLogic"))
      YRUtils::LeaveFor(*hall, UIView::league_newmembers, Param::btn_click(mode));
  }
};
REGISTER_LOGIC_AS(YRLeagueHeadMenuLogic, YRLeagueLeaderQuitUILogic, true);
REGISTER_LOGIC_AS(YRLeagueHeadMenuLogic, YRLeagueAssistantLeaderQuitUILogic, false);
