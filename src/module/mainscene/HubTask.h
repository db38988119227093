#pragma once

#include "framework/ZAVUILogicExtend.h"

/// The first task of the main line: on its button in the scene, and on the icon that lies over all screens.
class HubTask {
 public:
  explicit HubTask(const ZAVUILogicExtend& scene) : button(scene, "datagrid_task") {}
  void RefreshMainTaskStatus();
  CZAVNode* GetTaskBtn() { return &*button; }

 private:
  Child<CZAVNode> button;
};
