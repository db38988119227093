/*
 * Sends the form for an existing account on a tap, once it is ready. `BindScreen` handles the
 * reply, which also takes away the loading animation started here; `OnBound` isn't overridden, so
 * the account cache isn't touched here.
 */
#include "common/Notices.h"
#include "define/WebRequests.h"
#include "module/binding/BindScreen.h"
#include "protocol/YRHttpBridge.h"

/// Binds the trial player's progress to an account that exists already.
class YRBindOldAccLogic final : public BindScreen {
 public:
  YRBindOldAccLogic() : BindScreen(AccountForm::For::KnownAccount, YRDefine::ServerCode::bindOldAccMsg) {}

 private:
  void RegisterCallback() override { OnClick("btn_bind", &YRBindOldAccLogic::BindAccountHandler); }

  void BindAccountHandler() {
    if (!account.IsReady()) return;
    YRUtils::ShowLoadingAnimation(TimeOut_Http);
    YRHttpBridge::bindOldAccountHandler(NewForm("triesBind"));
  }
};
REGISTER_LOGIC(YRBindOldAccLogic);
