#include "module/binding/BindScreen.h"

#include "common/AccountRules.h"
#include "common/Notices.h"
#include "common/Platform.h"
#include "common/YRFileUtils.h"
#include "data/cache/YRLoginAccountModel.h"
#include "data/cache/YRLoginCacheModel.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/texts/XMLManager.h"
#include "protocol/YRHttpBridge.h"
#include "util/Connections.h"

bool BindScreen::CheckedField::Check(std::string_view fault) {
  isGood = fault.empty();
  if (!isGood) YRUtils::ShowNotificationNormal(XMLManager::GetString(fault));
  return isGood;
}

void BindScreen::RegisterCallback() {
  BindingWindow::RegisterCallback();
  RegisterMessageFunc("txfPassport", MFT_UnFocus, [this] { CheckPassport(); });
  RegisterMessageFunc("txfPassword", MFT_UnFocus, [this] { CheckPassword(); });
}

void BindScreen::OnDestroy() {
  // Not while the main scene itself goes.
  if (closeByUser && YRUtils::GetMainLogic() && !YRUtils::GetIsRestart())
    Open(YRDefine::UIView::UIAccBindTip);
  BindingWindow::OnDestroy();
}

void BindScreen::CheckPassport() { txfPassport.Check(AccountRules::PassportFault(txfPassport.Text())); }
void BindScreen::CheckPassword() {
  txfPassword.Check(AccountRules::PasswordFault(txfPassword.Text(), txfPassport.Text()));
}

Form BindScreen::NewForm(std::string_view method) {
  const std::string mac = ZAVPlatformUtil::GetDeviceMac();  // also the trial account's name
  return {{"m", std::string(method)},
          {"pPort", txfPassport.Text()},
          {"pWord", txfPassword.Text()},
          {"pOPR", YRUtils::GetOprId()},
          {"pSID", YRCacheManager::GetAccountInfoModel().GetServerId()},
          {"pPortTry", mac},
          {"pDevice", ZAVPlatformUtil::GetDeviceID()},
          {"pMac", mac}};
}

void BindScreen::HearReply(std::string_view request) {
  RegisterMessageFunc(request, MFT_HttpEventReceived, &BindScreen::OnReply);
}

void BindScreen::OnReply(std::string_view reply) {
  YRUtils::HideLoadingAnimation();
  const auto login = YRHttpBridge::checkMsgCode(reply);
  if (!login) return;
  YRUtils::ShowNotificationNormal(XMLManager::GetString("bind_acc_succ"));
  YRUtils::SetLoginByAcc();
  OnBound();
  YRFileUtils::saveUserPassport(txfPassport.Text());
  YRFileUtils::saveUserPassword(txfPassword.Text());
  YRCacheManager::GetLoginInfoModel().UpdateData(*login);
  closeByUser = false;
  ZAVLogicUtil::CloseLogic(this);
}
