#pragma once

#include <string_view>

class CZAVNode;
class ZAVNodeObserverExtend;

/// Tells the game when a node that it waits with, such as a sprite whose picture is still being downloaded,
/// is destroyed.
class CSingleT_CZAVNodeObserver_ {
 public:
  CSingleT_CZAVNodeObserver_();
  void Attach(CZAVNode& node);

  ZAVNodeObserverExtend* observer = nullptr;
};

/// The one who hears it.
class ZAVNodeObserverExtend {
 public:
  ZAVNodeObserverExtend();
  virtual ~ZAVNodeObserverExtend();
  ZAVNodeObserverExtend(const ZAVNodeObserverExtend&) = delete;
  ZAVNodeObserverExtend& operator=(const ZAVNodeObserverExtend&) = delete;

  static CSingleT_CZAVNodeObserver_& Proxy();

  /// With the tip "node_destroy" the node is no more than an address.
  virtual void OnSubjectUpdate(std::string_view tip, CZAVNode* node) = 0;
};
