#include "common/Notices.h"
#include "define/WebRequests.h"
#include "module/binding/BindScreen.h"
#include "protocol/YRHttpBridge.h"

/// Binds the trial player's progress to an account that exists already.
class YRBindOldAccLogic final : public BindScreen {
 public:
  YRBindOldAccLogic() : BindScreen(AccountForm::For::KnownAccount) {}

 private:
  void RegisterCallback() override {
    BindScreen::RegisterCallback();
    OnClick("btn_bind", &YRBindOldAccLogic::BindAccountHandler);
    HearReply(YRDefine::ServerCode::bindOldAccMsg);
  }

  void BindAccountHandler() {
    if (!account.IsReady()) return;
    YRUtils::ShowLoadingAnimation(TimeOut_Http);
    YRHttpBridge::bindOldAccountHandler(NewForm("triesBind"));
  }
};
REGISTER_LOGIC(YRBindOldAccLogic);
