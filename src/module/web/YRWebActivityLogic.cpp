/*
 * Builds the address of one server's activity page and opens it in the layout's own web view once
 * the layout is loaded.
 */
#include <fmt/format.h>

#include "data/cache/YRLoginCacheModel.h"
#include "framework/ZAVUILogicExtend.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/web/CZAVWebView.h"

/// The operator's activity page, a part of layouts.
class YRWebActivityLogic final : public ZAVUILogicExtend {
  void CustomInitializeAfterDataAndResLoaded() override {
    if (auto* page = dynamic_cast<CZAVWebView*>(GetView()))
      page->CreateIfNotCreatedAndJumpToUrl(GetWebPageUrl());
  }

  static std::string GetWebPageUrl() {
    const CZAVGameProxy* proxy = GameProxyManager::GetGameProxy();
    if (!proxy) return "";
    const YRLoginCacheModel& login = YRCacheManager::GetLoginInfoModel();
    // A new page version changes the address, so a copy cached under the old one isn't used.
    return fmt::format("{}/GameConfig/{}/ploy/{}.html?v={}", proxy->GetDynConfDomain(),
                       proxy->GetProductCode(), login.GetServerId(), login.GetPloyPageVersion());
  }
};
REGISTER_LOGIC(YRWebActivityLogic);
