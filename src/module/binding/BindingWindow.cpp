/*
 * Has events dispatched at once when a binding window is destroyed.
 */
#include "module/binding/BindingWindow.h"

#include "framework/LogicManager.h"

void BindingWindow::OnDestroy() { ZAVAppUtil::DispatchEventNow(); }
