/*
 * Fills a card from the family that the opener passed in, and sends an application or its
 * withdrawal. The flag hasApplied decides which of the two a tap means. The card is never updated
 * while it is open: each reply closes it, so the flag needn't be switched.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "module/family/Crest.h"
#include "module/family/FamilyHall.h"
#include "protocol/requests/Family.h"
#include "util/Screen.h"
#include "util/ui/rows/FamilyRows.h"

/// The card of any family, on which a player without one applies or takes her application back.
class YRLeagueInfoViewLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVBtn> button{*this, "btn_apply"};
  const FamilyOnCard card = YRUtils::Given(*this, Param::family_on_card);

  void RegisterCallback() override {
    OnClick("btn_apply", &YRLeagueInfoViewLogic::OnApplyClicked);
    // Captured by value below, because this local is gone by the time a reply comes.
    const auto close = [this] { ZAVLogicUtil::CloseLogic(this); };
    OnReply(
        YRBridge::SendFamilyApplication_1352,
        [close] {
          YRUtils::ShowNotice("send_league_join_succeed");
          close();
        },
        close);
    OnReply(YRBridge::SendFamilyApplicationEnd_1353, close, close);
    Follow(&YRLeagueInfoViewLogic::ShowWay);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const LeagueInfo& family = card.family;
    // The number of members that the family's level allows, shown beside the present number.
    const int room = ModelManager::GetJsonModel(YRDefine::JSON::league_level)[family.league_level].member;
    const auto write = [this](const char* label, std::string_view text) { SetText(*GetView(), label, text); };
    write("lbl_league_name", fmt::format("{}(Lv{})", family.league_name, family.league_level));
    write("label_1", TextWith("league_info_1", family.league_leader));
    write("label_2", TextWith("league_info_8", family.league_member_count, room));
    write("label_3", TextWith("league_info_6", family.league_leader_2));
    // A family without a second leader has an empty name here, and the whole line is hidden.
    PartOf(*GetView(), "label_3")->SetVisible(!family.league_leader_2.empty());
    write("label_4", TextWith("league_info_7", family.league_combat));
    write("lbl_league_desc", family.league_announcement);
    ShowCrest(*GetView(), "spt_crest", family.league_id);

    YRUIUtils::SetBtnStateByApplayState(*button, card.hasApplied);
  }
  // Id 0 means that the player has no family. Anyone else can read the card, but the button is
  // disabled for her, even on her own family's card.
  void ShowWay() { button->Enable(YRCacheManager::GetLeagueCacheModel().GetLeagueId() == 0); }

  void OnApplyClicked() {
    if (card.hasApplied)
      Ask(YRBridge::SendFamilyApplicationEnd_1353, card.family.league_id);
    else
      Ask(YRBridge::SendFamilyApplication_1352, card.family.league_id);
  }
};
REGISTER_LOGIC(YRLeagueInfoViewLogic);
