#include "common/AccountForm.h"
#include "common/Notices.h"
#include "common/YRFileUtils.h"
#include "data/cache/YRLoginAccountModel.h"
#include "define/Views.h"
#include "define/WebRequests.h"
#include "framework/LogicManager.h"
#include "protocol/YRHttpBridge.h"

/// Makes a new account. The login screen, from which the player came, then has it filled in.
class YRRegisterLogic final : public ZAVUILogicExtend {
  AccountForm written{*this, AccountForm::For::NewAccount};

  void RegisterCallback() override {
    OnClick("btn_register", &YRRegisterLogic::OnRegister);
    OnClick("btn_return", &YRRegisterLogic::ReturnPrevView);
    RegisterMessageFunc(YRDefine::ServerCode::requestRegisterMsg, MFT_HttpEventReceived,
                        &YRRegisterLogic::OnRegisterCallback);
  }

  void OnRegister() {
    if (!written.IsReady()) return;
    YRUtils::ShowLoadingAnimation(TimeOut_Http);
    YRHttpBridge::registerAccountHandler(written.ToForm());
  }

  void OnRegisterCallback(std::string_view reply) {
    YRUtils::HideLoadingAnimation();
    if (!YRHttpBridge::checkMsgCode(reply)) return;
    YRUtils::ShowNotice("register_succ");
    auto& account = YRCacheManager::GetAccountInfoModel().table;
    account.account = written.passport.Text();
    account.password = written.password.Text();
    account.recordPwdBool = true;
    YRFileUtils::saveUserPassport(account.account);
    YRFileUtils::saveUserPassword(account.password);
    ReturnPrevView();
  }

  void ReturnPrevView() { SceneManager::ReplaceSceneWithNewUI(YRDefine::UIView::login); }
};
REGISTER_LOGIC(YRRegisterLogic);
