#include "module/binding/BindingWindow.h"

#include "define/Views.h"
#include "framework/LogicManager.h"

void BindingWindow::OnDestroy() { ZAVAppUtil::DispatchEventNow(); }

void BindingWindow::Open(std::string_view view) {
  ZAVLogicUtil::OpenLogic(view, YRDefine::UIConfig::login, YRUtils::GetMainLogic());
}
