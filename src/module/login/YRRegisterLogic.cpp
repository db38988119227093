#include "common/AccountRules.h"
#include "common/Platform.h"
#include "common/YRFileUtils.h"
#include "data/cache/YRLoginAccountModel.h"
#include "define/Views.h"
#include "define/WebRequests.h"
#include "engine/nodes/CZAVTextField.h"
#include "framework/LogicManager.h"
#include "module/login/FieldCheck.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "protocol/YRHttpBridge.h"

/// Makes a new account. The login screen, from which the player came, then has it filled in.
class YRRegisterLogic final : public ZAVUILogicExtend {
  Child<CZAVTextField> txfPassport{*this, "txfPassport"}, txfPassword{*this, "txfPassword"},
      txfConfirmPwd{*this, "txfConfirmPwd"}, txfEmail{*this, "txfEmail"};
  bool isPassportGood = false, isPasswordGood = false, isRepeatGood = false, isEmailGood = false;

  void RegisterCallback() override {
    ZAVUILogicExtend::RegisterCallback();
    RegisterMessageFunc("txfPassport", MFT_UnFocus, &YRRegisterLogic::CheckPassport);
    RegisterMessageFunc("txfPassword", MFT_UnFocus, &YRRegisterLogic::CheckPassword);
    RegisterMessageFunc("txfConfirmPwd", MFT_UnFocus, &YRRegisterLogic::CheckRepeatPassword);
    RegisterMessageFunc("txfEmail", MFT_UnFocus, &YRRegisterLogic::CheckEmail);
    OnClick("btn_register", &YRRegisterLogic::OnRegister);
    OnClick("btn_return", &YRRegisterLogic::ReturnPrevView);
    RegisterMessageFunc(YRDefine::ServerCode::requestRegisterMsg, MFT_HttpEventReceived,
                        &YRRegisterLogic::OnRegisterCallback);
  }

  // What is accepted depends on the other fields, so these are looked at again.

  void CheckPassport() {
    isPassportGood = IsAccepted(AccountRules::PassportFault(txfPassport->GetString()));
    if (isPassportGood && txfPassport->GetString() == txfPassword->GetString()) CheckPassword();
  }
  void CheckPassword() {
    isPasswordGood =
        IsAccepted(AccountRules::PasswordFault(txfPassword->GetString(), txfPassport->GetString()));
    if (isPasswordGood && isRepeatGood) CheckRepeatPassword();
  }
  void CheckRepeatPassword() {
    isRepeatGood = IsAccepted(
        AccountRules::RepeatFault(txfConfirmPwd->GetString(), txfPassword->GetString(), isPasswordGood));
  }
  void CheckEmail() { isEmailGood = IsAccepted(AccountRules::EmailFault(txfEmail->GetString())); }

  void OnRegister() {
    if (!isPassportGood) return CheckPassport();
    if (!isPasswordGood) return CheckPassword();
    if (!isRepeatGood) return CheckRepeatPassword();
    if (!isEmailGood) return CheckEmail();
    YRUtils::ShowLoadingAnimation(TimeOut_Http);
    YRHttpBridge::registerAccountHandler({{"pPort", txfPassport->GetString()},
                                          {"pWord", txfPassword->GetString()},
                                          {"pWordRe", txfConfirmPwd->GetString()},
                                          {"pEmail", txfEmail->GetString()},
                                          {"pOPR", YRUtils::GetOprId()},
                                          {"pDevice", ZAVPlatformUtil::GetDeviceID()},
                                          {"pMac", ZAVPlatformUtil::GetDeviceMac()}});
  }

  void OnRegisterCallback(std::string_view reply) {
    YRUtils::HideLoadingAnimation();
    if (!YRHttpBridge::checkMsgCode(reply)) return;
    YRUtils::ShowNotificationNormal(XMLManager::GetString("register_succ"));
    auto& account = YRCacheManager::GetAccountInfoModel().table;
    account.account = txfPassport->GetString();
    account.password = txfPassword->GetString();
    account.recordPwdBool = true;
    YRFileUtils::saveUserPassport(account.account);
    YRFileUtils::saveUserPassword(account.password);
    ReturnPrevView();
  }

  void ReturnPrevView() {
    SceneManager::ReplaceSceneWithNewUI(YRDefine::UIView::login, YRDefine::UIConfig::login);
  }
};
REGISTER_LOGIC(YRRegisterLogic);
