#include "engine/nodes/CZAVTextField.h"
#include "module/family/FamilyScreen.h"
#include "protocol/requests/Family.h"
#include "util/Screen.h"

/// The head of a family gives it a password, or another one, for which the window asks for the old one.
class YRLeaguePasswordLogic final : public ZAVUILogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVTextField> first{*this, "txfPassword_new_01"}, second{*this, "txfPassword_new_02"},
      old{*this, "txfPassword_old"};

  void RegisterCallback() override {
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("btn_ok", &YRLeaguePasswordLogic::OnOkClicked);
    OnReply(YRBridge::SendFamilyPassword_1389, [this] {
      YRUtils::ShowNotice("str_change_password_succ");
      ZAVLogicUtil::CloseLogic(this);
    });
  }

  void OnOkClicked() {
    const bool isChange{old};
    if (first->GetString().empty() || second->GetString().empty() || (isChange && old->GetString().empty()))
      return YRUtils::ShowNotice("password_is_empty");
    if (first->GetString() != second->GetString()) return YRUtils::ShowNotice("confirm_pwd_err");
    Ask(YRBridge::SendFamilyPassword_1389, first->GetString(), isChange ? old->GetString() : "");
  }
};
REGISTER_LOGIC_AS(YRLeaguePasswordLogic, YRLeagueFirstPasswordLogic);
REGISTER_LOGIC_AS(YRLeaguePasswordLogic, YRLeagueChangePasswordLogic);

/// Ends the family for all its members; its password proves the head. The hall hears the answer.
class YRDissolveLeagueLogic final : public ZAVUILogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVTextField> password{*this, "txfPassword"};

  void RegisterCallback() override {
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("btn_ok", [this] {
      Ask(YRBridge::SendFamilyDissolution_1355, password->GetString());
      ZAVLogicUtil::CloseLogic(this);
    });
  }
};
REGISTER_LOGIC(YRDissolveLeagueLogic);
