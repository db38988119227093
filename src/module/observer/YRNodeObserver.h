#pragma once

#include <functional>

#include "engine/base/Log.h"
#include "platform/proxy/NodeObserver.h"

/// Tells the head icons when a sprite is gone that was to get its picture once that is downloaded:
///
///     The<YRNodeObserver>().forget = [](CZAVNode* sprite) { ... };
///     YRNodeObserver::Proxy().Attach(sprite);
class YRNodeObserver final : public ZAVNodeObserverExtend {
 public:
  /// The node is no more than an address by then.
  std::function<void(CZAVNode*)> forget;

  void OnSubjectUpdate(std::string_view tip, CZAVNode* node) override {
    WriteLog(tip);
    if (tip == "node_destroy" && forget) forget(node);
  }
};
