#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <tuple>
#include <type_traits>

#include "engine/nodes/CZAVNode.h"
#include "framework/LogicClasses.h"
#include "framework/ReplyWait.h"
#include "framework/ZAVLogicExtend.h"
#include "platform/layout/Flow.h"

template <class Node>
class Child;

/// A tab of a layout: its button, and the page that it opens.
struct Tab {
  NodePtr button, page;
  bool loaded = false;  // shown at least once
};

/// The base of every screen and of every part of a screen that has a class of its own. Its nodes come from
/// a layout file; it finds them by name, writes into them and hears what is tapped.
class ZAVUILogicExtend : public ZAVLogicExtend, public NodeListener {
 public:
  ~ZAVUILogicExtend() override;

  /// The root node; its content size is the screen's.
  CZAVNode* GetView() const { return view.get(); }
  const NodePtr& GetViewPtr() const { return view; }
  void SetView(NodePtr newView);

  /// The node of that name in this screen's own layout, or nothing. Cells and embedded screens have their
  /// own.
  template <class Node = CZAVNode>
  std::shared_ptr<Node> FindNode(std::string_view name) const {
    return view ? std::dynamic_pointer_cast<Node>(view->FindNode(name)) : nullptr;
  }
  void LogMissingNode(std::string_view name) const;

  /// Sends the request, once, and shows the spinner until its reply. What the screen can't do without is a
  /// `Need`.
  template <class Request, class... Values>
  void Ask(const Request& request, const Values&... values) {
    AskedRequest asked{.asker = Asker(*this, Request::id), .hasSpinner = true};
    if constexpr (Payable<Request>) {
      const std::string good = GoodOf(values...);
      asked.paidGood = good;
      The<ReplyWait>().Pay(*this, Request::id, good,
                           [asked, request, kept = std::tuple<Kept<Values>...>(values...)] {
                             The<ReplyWait>().Send(asked, [&] { std::apply(request, kept); });
                           });
    } else {
      The<ReplyWait>().Send(std::move(asked), [&] { request(values...); });
    }
  }
  /// The same without a spinner, for what the screen can do without for a while.
  template <class Query, class... Values>
  void AskQuietly(const Query& query, const Values&... values) {
    The<ReplyWait>().Send({.asker = Asker(*this, Query::id)}, [&] { query(values...); });
  }
  /// With the spinner, and with a tag that comes back in the reply.
  template <class Request, class... Values>
  void AskTagged(std::int16_t tag, const Request& request, const Values&... values) {
    static_assert(!Payable<Request>, "only Ask knows payments");
    AskedRequest asked{.asker = Asker(*this, Request::id), .hasSpinner = true};
    asked.asker.hearer = 0;
    The<ReplyWait>().Send(std::move(asked), [&] { request.Tagged(tag, values...); });
  }

  // More that the framework calls.
  /// Before a node is made from the layout; what is changed here goes into the node.
  virtual void OnEnterCreateNodeByConfig(std::string_view /*nodeName*/, NodeAttributes& /*config*/) {}
  /// When the screen is shown for the first time: at once, or when its tab is first opened.
  virtual void OnFirstPageShown() {}
  /// When its tab is opened again.
  virtual void OnShownAgain() {}

  // For the bases that bring parts of their own: lists, paged screens, tabs.
  /// When its own node has been made, before the nodes that the layout names below it.
  virtual void OnViewMade(const NodeAttributes& /*config*/) {}
  /// For each group of tabs in its layout.
  virtual void OnTabsMade(std::vector<Tab> /*tabs*/, int /*firstPage*/) {}
  /// When every node of the layout has its size and place.
  virtual void OnViewPlaced() {}
  /// False inside a tab that is not open.
  bool IsShown() const;
  /// Calls `OnFirstPageShown` the first time, `OnShownAgain` later; the same for the embedded screens.
  void TellShown();

  /// As what it was opened; empty for a part.
  std::string viewName, layoutName;
  /// A bar that belongs to all screens, and lies in one at a time.
  bool isBorrowed = false;

  // Touches, as `NodeListener` words them.
  bool OnNodeEvent(NodeEvent event, CZAVNode& node, const Touch& touch) override;
  bool HearsTouchOn(const CZAVNode& node) const override;
  bool PassesTouch() const override { return GetIsRespondTouch() && GetTouchLocks() == 0; }
  void SetIsRespondTouchRecur(bool respond);

 private:
  NodePtr view;
  bool firstPageShown = false;
};

/// A node of the screen's layout, found by its name when first used. A layout without it gives an inert
/// node: writing to it does nothing.
template <class Node>
class Child {
 public:
  Child(const ZAVUILogicExtend& screen, const char* name) : screen(screen), name(name) {}

  Node* operator->() { return &Get(); }
  Node& operator*() { return Get(); }
  /// Whether the layout has it; who asks may do without.
  explicit operator bool() { return Get(true).GetParent() != nullptr; }
  std::shared_ptr<Node> Ptr() { return Get(), node; }

 private:
  const ZAVUILogicExtend& screen;
  const char* name;
  std::shared_ptr<Node> node;

  Node& Get(bool isOptional = false) {
    if (!node) node = screen.FindNode<Node>(name);
    if (!node) {
      if (!isOptional) screen.LogMissingNode(name);
      node = std::make_shared<Node>();
    }
    return *node;
  }
};
