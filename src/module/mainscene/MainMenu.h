#pragma once

class CZAVNode;

/// The main scene's menu as other screens call it, found as "YRMainSceneMeneLogic".
struct MainMenu {
  virtual ~MainMenu() = default;
  /// The badge of unread mail, or nothing.
  virtual CZAVNode* GetMailCountNode() = 0;
};
