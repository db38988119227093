#include "module/binding/BindingWindow.h"

#include "framework/LogicManager.h"

void BindingWindow::OnDestroy() { ZAVAppUtil::DispatchEventNow(); }

void BindingWindow::Open(const YRDefine::View& view) {
  ZAVLogicUtil::OpenLogic(view, YRUtils::GetMainLogic());
}
