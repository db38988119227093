/*
 * Ties a window to the screen that asked through a weak pointer, which does not keep that screen
 * alive and lets `Stands` skip its function once the screen has gone.
 */
#include "module/windows/Reason.h"

#include <utility>

#include "common/Notices.h"
#include "framework/LogicManager.h"

Reason::Reason(ZAVLogicExtend& asker, std::function<bool()> stands, std::string_view overNotice)
    : asker(asker.weak_from_this()),
      stands(std::move(stands)),
      overNotice(overNotice.empty() ? "question_over" : overNotice) {}

bool Reason::IsAskerOpen() const {
  const auto live = asker.lock();
  return live && !live->GetWaitForDestroy();
}

void Reason::End(ZAVLogicExtend& window) const {
  if (IsAskerOpen()) YRUtils::ShowNotice(overNotice);
  ZAVLogicUtil::CloseLogic(&window);
}
