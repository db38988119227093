#pragma once

class CZAVNode;

/// The calls of other screens to the main scene's menu, found as "YRMainSceneMeneLogic".
struct MainMenu {
  virtual ~MainMenu() = default;
  /// The badge of unread mail, or nothing.
  virtual CZAVNode* GetMailCountNode() = 0;
};
