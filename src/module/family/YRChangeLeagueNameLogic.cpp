/*
 * Sends the typed name together with the id of the item used for renaming. The window stays open
 * after the tap and closes when the reply to the request arrives, after a notice of success.
 */
#include "engine/nodes/CZAVTextField.h"
#include "module/family/FamilyScreen.h"
#include "protocol/requests/Family.h"
#include "util/Screen.h"

/// Gives the family another name.
class YRChangeLeagueNameLogic final : public ZAVUILogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVTextField> name{*this, "txf_name"};

  void RegisterCallback() override {
    OnClick("btn_ok", &YRChangeLeagueNameLogic::OnOkClicked);
    OnReply(YRBridge::SendFamilyName_1368, [this] {
      YRUtils::ShowNotice("str_leaguename_change_succ");
      ZAVLogicUtil::CloseLogic(this);
    });
  }

  void OnOkClicked() {
    constexpr int renameItem = 1118;
    // An empty name ends here with a notice, before any request.
    if (name->GetString().empty()) return YRUtils::ShowNotice("str_leaguename_not_input");
    Ask(YRBridge::SendFamilyName_1368, name->GetString(), renameItem);
  }
};
REGISTER_LOGIC(YRChangeLeagueNameLogic);
