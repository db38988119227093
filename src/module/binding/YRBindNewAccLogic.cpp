/*
 * Sends the registration on a tap, once the form is ready, and leaves the reply to `BindScreen`.
 * That calls `OnBound` on success, before the window closes and while the form's texts can still
 * be read, so that the account cache holds the new passport and password.
 */
#include "common/Notices.h"
#include "data/cache/YRLoginAccountModel.h"
#include "define/WebRequests.h"
#include "module/binding/BindScreen.h"
#include "protocol/YRHttpBridge.h"

/// Registers an account and binds the trial player's progress to it.
class YRBindNewAccLogic final : public BindScreen {
 public:
  YRBindNewAccLogic()
      : BindScreen(AccountForm::For::NewAccount, YRDefine::ServerCode::registerAndBindNewAccMsg) {}

 private:
  void RegisterCallback() override { OnClick("btn_register", &YRBindNewAccLogic::OnRegister); }

  void OnRegister() {
    if (!account.IsReady()) return;
    YRUtils::ShowLoadingAnimation(TimeOut_Http);
    YRHttpBridge::registerAndBindNewAccountHandler(NewForm("triesRegAndBind"));
  }

  void OnBound() override {
    auto& known = YRCacheManager::GetAccountInfoModel().table;
    known.account = account.passport.Text();
    known.password = account.password.Text();
    known.recordPwdBool = true;
  }
};
REGISTER_LOGIC(YRBindNewAccLogic);
