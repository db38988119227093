/*
 * Passes the destruction of watched nodes on to a single observer, which enters itself when it is
 * constructed and leaves when it is destroyed.
 */
#include "platform/proxy/NodeObserver.h"

#include "engine/base/Game.h"
#include "engine/nodes/CZAVNode.h"
#include "engine/nodes/WatchedNodes.h"

CSingleT_CZAVNodeObserver_::CSingleT_CZAVNodeObserver_() {
  The<WatchedNodes>().onDestroyed = [this](CZAVNode* node) {
    // Nodes may die while nobody listens, so the observer can be null here.
    if (observer) observer->OnSubjectUpdate("node_destroy", node);
  };
}

void CSingleT_CZAVNodeObserver_::Attach(CZAVNode& node) { node.SetWatched(); }

ZAVNodeObserverExtend::ZAVNodeObserverExtend() { Proxy().observer = this; }
ZAVNodeObserverExtend::~ZAVNodeObserverExtend() { Proxy().observer = nullptr; }

CSingleT_CZAVNodeObserver_& ZAVNodeObserverExtend::Proxy() { return The<CSingleT_CZAVNodeObserver_>(); }
