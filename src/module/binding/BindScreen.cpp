/*
 * Builds the request for binding a trial account and deals with its reply. A success is stored
 * first, in the subclass through `OnBound` and then on the device, and only then does the window
 * close.
 */
#include "module/binding/BindScreen.h"

#include "common/Notices.h"
#include "common/YRFileUtils.h"
#include "data/cache/YRLoginAccountModel.h"
#include "data/cache/YRLoginCacheModel.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/binding/Doors.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "protocol/YRHttpBridge.h"
#include "util/server/Connections.h"

BindScreen::BindScreen(AccountForm::For purpose, std::string_view request) : account(*this, purpose) {
  RegisterMessageFunc(request, MFT_HttpEventReceived, &BindScreen::OnReply);
}

void BindScreen::OnDestroy() {
  // Not while the main scene itself goes.
  if (closeByUser && YRUtils::GetMainLogic() && !YRUtils::GetIsRestart())
    YRUtils::Open(YRDefine::UIView::UIAccBindTip);
}

Form BindScreen::NewForm(std::string_view method) {
  Form form = account.ToForm();
  form["m"] = method;
  form["pSID"] = YRCacheManager::GetAccountInfoModel().GetServerId();
  form["pPortTry"] = ZAVPlatformUtil::GetDeviceMac();  // the trial account's name
  return form;
}

void BindScreen::OnReply(std::string_view reply) {
  YRUtils::HideLoadingAnimation();
  const auto login = YRHttpBridge::checkMsgCode(reply);
  // After a refusal the form stays open with what was typed, and nothing is stored.
  if (!login) return;
  YRUtils::ShowNotice("bind_acc_succ");
  YRUtils::SetLoginByAcc();
  OnBound();
  YRFileUtils::saveUserPassport(account.passport.Text());
  YRFileUtils::saveUserPassword(account.password.Text());
  if (login->is_object()) YRCacheManager::GetLoginInfoModel().UpdateData(*login);
  // Has to come before the closing, because `OnDestroy` reads it and would open the reminder again
  // for a player who has just bound the account.
  closeByUser = false;
  ZAVLogicUtil::CloseLogic(this);
}
