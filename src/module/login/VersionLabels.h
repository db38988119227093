#pragma once

#include <fmt/format.h>

#include "core/YRUpdateLogic.h"
#include "engine/nodes/CZAVLabel.h"
#include "framework/ZAVUILogicExtend.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/texts/XMLManager.h"

/// Which pictures, texts and tables the player has, and which are the newest, in the corners of the loading
/// screen and of the login screen.
class VersionLabels {
 public:
  explicit VersionLabels(const ZAVUILogicExtend& screen)
      : current(screen, "lbl_app_res"), latest(screen, "lbl_app_version") {}

  void Show() {
    const CZAVGameProxy* proxy = GameProxyManager::GetGameProxy();
    if (!proxy) return;
    const auto line = [proxy](std::string_view text, int version) {
      return fmt::format("{}{}.{}", XMLManager::GetString(text), proxy->GetAPPVersion(), version);
    };
    current->SetString(line("cur_res_version", The<ResourceVersions>().current));
    latest->SetString(line("max_res_version", The<ResourceVersions>().latest));
  }

 private:
  Child<CZAVLabel> current, latest;
};
