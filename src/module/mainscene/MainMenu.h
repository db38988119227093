#pragma once

class CZAVNode;

/// What others call on the main scene's menu, found as "YRMainSceneMeneLogic".
struct MainMenu {
  virtual ~MainMenu() = default;
  /// The badge of unread mail, or nothing.
  virtual CZAVNode* GetMailCountNode() = 0;
};
