#include "engine/nodes/CZAVTextField.h"
#include "module/friends/PlayerCard.h"
#include "module/friends/StrangersFound.h"
#include "protocol/requests/Players.h"
#include "util/Screen.h"

/// Where the player finds new friends: among a few whom the server suggests, or by name.
class YRStrangersRootLogic final : public ZAVMultiplexLogicExtend, public StrangersFound {
  BottomBarHere bar{*this};
  Child<CZAVTextField> name{*this, "tfd_player_name"};
  Child<CZAVBtn> search{*this, "btn_search"};
  std::vector<YRBridge::Stranger> found;

  void RegisterCallback() override {
    OnClick("btn_return", &YRStrangersRootLogic::OnReturn);
    OnClick("btn_search", &YRStrangersRootLogic::OnSearch);
    RegisterMessageFunc("tfd_player_name", MFT_UnFocus,
                        [this] { search->Enable(!name->GetString().empty()); });
    OnMessage(1134, &YRStrangersRootLogic::OnSuggested);
    OnReply(YRBridge::SendQueryPlayerInfoMessage_1071, &YRStrangersRootLogic::OnFound,
            [this] { ShowFound({}); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    search->Enable(false);
    YRBridge::SendRandomAddFriends_1134();
  }

  void OnSearch() { Ask(YRBridge::SendQueryPlayerInfoMessage_1071, name->GetString()); }

  // A refusal leaves nobody.

  void OnSuggested(ZAVByteArray& pack) {
    const auto* suggested = ReplyOf<YRBridge::RandomAddFriends_1134>(pack);
    found = suggested ? *suggested : YRBridge::RandomAddFriends_1134();
    if (suggested) Child<CZAVLabel>(*this, "lbl_not_found")->SetVisible(found.empty());
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::strangersRefreshMoreEvent);
  }

  void OnFound(const PlayerCard& one) {
    ShowFound({{.name = one.roleName,
                .gender = one.sex,
                .lv = one.level,
                .offical_rank = one.rank,
                .attack_min = one.attackLow,
                .attack_max = one.attackHigh,
                .head_info = one.head_info,
                .vip_level = one.vip_level,
                .role_id = one.role_id,
                .camp_id = one.camp_id,
                .title_normal = one.title_normal}});
  }
  void ShowFound(std::vector<YRBridge::Stranger> players) {
    found = std::move(players);
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::strangersRefreshSearchEvent);
  }

  const std::vector<YRBridge::Stranger>& GetFound() const override { return found; }

  void OnReturn() { YRUtils::LeaveFor(*this, YRDefine::UIView::friends); }
};
REGISTER_LOGIC(YRStrangersRootLogic);
