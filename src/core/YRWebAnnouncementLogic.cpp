#include "framework/ZAVUILogicExtend.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/web/CZAVWebView.h"

/// An announcement that is a web page; layouts place it where they want it.
class YRWebAnnouncementLogic final : public ZAVUILogicExtend {
  void CustomInitializeAfterDataAndResLoaded() override {
    const CZAVGameProxy* proxy = GameProxyManager::GetGameProxy();
    if (auto* page = dynamic_cast<CZAVWebView*>(GetView()); page && proxy)
      page->CreateIfNotCreatedAndJumpToUrl(proxy->GetBulletinUrl());
  }
};
REGISTER_LOGIC(YRWebAnnouncementLogic);
