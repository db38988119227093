/*
 * Ties a screen to its node tree by listening to the view. Node events go to the handler found by
 * message kind and the start of the node's name. Touch switching and shown notices run down
 * through the embedded screens.
 */
#include "framework/ZAVUILogicExtend.h"

#include <fmt/format.h>

#include <array>
#include <utility>

#include "engine/base/Log.h"
#include "framework/NodeMessages.h"

namespace {

constexpr std::array touchKinds{MFT_Click, MFT_ClickDown, MFT_ClickUp, MFT_Move};

}  // namespace

ZAVUILogicExtend::~ZAVUILogicExtend() {
  // The view is shared and may outlive the screen, so it must not keep a pointer to it.
  if (view) view->SetListener(nullptr);
}

// Needs a real node: the pointer is used unchecked.
void ZAVUILogicExtend::SetView(NodePtr newView) {
  view = std::move(newView);
  view->SetListener(this);
  view->SetKeepsNames(true);
}

void ZAVUILogicExtend::LogMissingNode(std::string_view name) const {
  WriteLog(fmt::format("{} has no node {}", GetLogicName(), name));
}

bool ZAVUILogicExtend::OnNodeEvent(NodeEvent event, CZAVNode& node, const Touch& touch) {
  if (GetWaitForDestroy()) return false;
  const auto handler = GetHandlers().FindByStart(NodeMessages::KindOf(event), node.GetNodeName());
  if (!handler) return false;
  Event message = NodeMessages::Make(event, node, touch);
  // The handler may drop the last owner of this screen; this holds it until the call is over.
  const auto keep = weak_from_this().lock();
  (*handler)(message);
  return true;
}

bool ZAVUILogicExtend::HearsTouchOn(const CZAVNode& node) const {
  if (node.GetNodeName().empty()) return false;
  for (const MessageKind kind : touchKinds)
    if (GetHandlers().FindByStart(kind, node.GetNodeName())) return true;
  return false;
}

void ZAVUILogicExtend::SetIsRespondTouchRecur(bool respond) {
  SetIsRespondTouch(respond);
  for (const auto& logic : GetSubLogics())
    if (auto* screen = dynamic_cast<ZAVUILogicExtend*>(logic.get())) screen->SetIsRespondTouchRecur(respond);
}

bool ZAVUILogicExtend::IsShown() const {
  // One hidden ancestor is enough to make the screen count as not shown.
  for (const CZAVNode* node = view.get(); node; node = node->GetParent())
    if (!node->GetIsVisible()) return false;
  return view != nullptr;
}

void ZAVUILogicExtend::TellShown() {
  if (GetWaitForDestroy() || !IsShown()) return;
  std::exchange(firstPageShown, true) ? OnShownAgain() : OnFirstPageShown();
  // A copy, because the hooks called in the loop may add or remove embedded screens.
  const auto embedded = GetSubLogics();
  for (const auto& logic : embedded)
    if (auto* screen = dynamic_cast<ZAVUILogicExtend*>(logic.get())) screen->TellShown();
}

/// A view without behaviour of its own needs no class of its own.
REGISTER_LOGIC(ZAVUILogicExtend);
