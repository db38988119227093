#include "common/AccountRules.h"
#include "common/Notices.h"
#include "data/cache/YRLoginAccountModel.h"
#include "define/WebRequests.h"
#include "module/binding/BindScreen.h"
#include "protocol/YRHttpBridge.h"

/// Registers an account and binds the trial player's progress to it.
class YRBindNewAccLogic final : public BindScreen {
  CheckedField txfConfirmPwd{*this, "txfConfirmPwd"}, txfEmail{*this, "txfEmail"};

  void RegisterCallback() override {
    BindScreen::RegisterCallback();
    RegisterMessageFunc("txfConfirmPwd", MFT_UnFocus, &YRBindNewAccLogic::CheckRepeat);
    RegisterMessageFunc("txfEmail", MFT_UnFocus, &YRBindNewAccLogic::CheckEmail);
    OnClick("btn_register", &YRBindNewAccLogic::OnRegister);
    HearReply(YRDefine::ServerCode::registerAndBindNewAccMsg);
  }

  void CheckPassport() override {
    BindScreen::CheckPassport();
    if (txfPassport.isGood && txfPassport.Text() == txfPassword.Text()) CheckPassword();
  }
  void CheckPassword() override {
    BindScreen::CheckPassword();
    if (txfPassword.isGood && txfConfirmPwd.isGood) CheckRepeat();
  }
  void CheckRepeat() {
    txfConfirmPwd.Check(
        AccountRules::RepeatFault(txfConfirmPwd.Text(), txfPassword.Text(), txfPassword.isGood));
  }
  void CheckEmail() { txfEmail.Check(AccountRules::EmailFault(txfEmail.Text())); }

  void OnRegister() {
    if (!txfPassport.isGood) return CheckPassport();
    if (!txfPassword.isGood) return CheckPassword();
    if (!txfConfirmPwd.isGood) return CheckRepeat();
    if (!txfEmail.isGood) return CheckEmail();
    Form form = NewForm("triesRegAndBind");
    form["pWordRe"] = txfConfirmPwd.Text();
    form["pEmail"] = txfEmail.Text();
    YRUtils::ShowLoadingAnimation(TimeOut_Http);
    YRHttpBridge::registerAndBindNewAccountHandler(std::move(form));
  }

  void OnBound() override {
    auto& account = YRCacheManager::GetAccountInfoModel().table;
    account.account = txfPassport.Text();
    account.password = txfPassword.Text();
    account.recordPwdBool = true;
  }
};
REGISTER_LOGIC(YRBindNewAccLogic);
