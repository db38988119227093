#pragma once

#include <string>
#include <string_view>

class CZAVGameConfigModel;

/// What kind of build runs, and what its client configuration says. Everything is "" or false before the
/// update screen has made the game proxy.
namespace YRUtils {

// The build.
const std::string& GetPlatformIden();  // a value of YRDefine::PlatformType
const std::string& GetOprId();
const std::string& GetGameCode();
/// The operator's id unless the build was delivered with a channel of its own.
const std::string& GetChannelIden();
bool GetIsAndroid();
/// The device as web requests name it.
std::string GetDeviceModelParamHandler();

// The client configuration.
CZAVGameConfigModel* Get_GameConfigModel();
std::string GetHttpInterfaceDomain();
std::string GetKefuUrl();
bool GetFuncOpen();
/// The running build is the one that the store looks at before it lets it out.
bool CheckIsInReViewStatus();

// What goes through the store's own SDK.
bool IsUseThirdSDKPay();
bool IsUseThirdSDKLogin();
bool IsSupportSDKLogout();

}  // namespace YRUtils
