#include "framework/MissingAnswer.h"

#include <algorithm>
#include <vector>

#include "engine/base/Game.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/AddNode.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVSprite9.h"
#include "framework/Areas.h"
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "framework/ReplyWait.h"
#include "framework/WaysOut.h"
#include "framework/ZAVUILogicExtend.h"
#include "platform/texts/XMLManager.h"

namespace {

constexpr int coverTag = 7001;
constexpr int aboveAll = 10'000;

NodePtr WayOutOf(const CZAVNode& node) {
  for (const NodePtr& child : node.GetChildren()) {
    if (!child->GetIsVisible()) continue;
    if (LeadsOut(child->GetNodeName())) return child;
    if (NodePtr deeper = WayOutOf(*child)) return deeper;
  }
  return nullptr;
}

/// The bars that a page has borrowed, and the screens that it is made of, have been opened by themselves.
std::vector<const CZAVNode*> BarsOf(const ZAVLogicExtend& screen) {
  std::vector<const CZAVNode*> bars;
  for (const auto& logic : screen.GetSubLogics())
    if (const auto* bar = dynamic_cast<const ZAVUILogicExtend*>(logic.get()); bar && !bar->viewName.empty())
      bars.push_back(bar->GetView());
  return bars;
}

/// A window that closes with its answer alone must not be covered.
bool CanLeave(ZAVUILogicExtend& screen) {
  const auto* const root = dynamic_cast<ZAVUILogicExtend*>(screen.GetRootLogic());
  return root && (WayOutOf(*root->GetView()) || !BarsOf(*root).empty());
}

/// The frame of a pop-up, or the whole of any other screen.
Rect PaperOf(const CZAVNode& view) {
  for (const NodePtr& child : view.GetChildren())
    if (dynamic_cast<const CZAVSprite9*>(child.get()) && WayOutOf(*child)) return AreaOnStage(*child);
  return AreaOnStage(view);
}

/// Below the title, and between the bars that the page has borrowed.
Rect AreaOf(const ZAVUILogicExtend& screen) {
  if (screen.viewName.empty()) return AreaOnStage(*screen.GetView());
  Rect area = PaperOf(*screen.GetView());
  float top = area.y + area.height;
  if (const NodePtr title = screen.FindNode("lbl_title")) top = std::min(top, AreaOnStage(*title).y);
  for (const CZAVNode* bar : BarsOf(screen)) {
    const Rect taken = CommonArea(area, AreaOnStage(*bar));
    if (taken.y > area.y + area.height / 2)
      top = std::min(top, taken.y);
    else
      area.y = std::max(area.y, taken.y + taken.height);
  }
  area.height = top - area.y;
  return area;
}

/// The way out lies above the cover for as long.
struct Lifted {
  NodePtr button;
  int zOrder;
};

void Cover(ZAVUILogicExtend& screen) {
  constexpr float margin = 8;
  CZAVNode& view = *screen.GetView();
  const Rect area = AreaOf(screen);
  const Point corner = view.ConvertToNodeSpace({area.x, area.y});
  const auto paper = std::make_shared<CZAVSprite9>("theme/panel");
  paper->SetIsRespondTouch(false);
  paper->SetContentSize({area.width - 2 * margin, area.height - 2 * margin});
  paper->SetPosition(corner.x + margin, corner.y + margin);
  const auto word = AddLabel(*paper, XMLManager::GetString("answer_missing"), 22, Theme::fadedInk,
                             {area.width / 2 - margin, area.height / 2 - margin});
  word->SetAlign(TextAlign::Centre);
  word->SetWrapWidth(area.width - 80);
  view.AddChild(paper, aboveAll, coverTag);
  if (const NodePtr out = WayOutOf(view); out && out->GetParent() == &view) {
    paper->SetUserData(Lifted{out, out->GetZOrder()});
    out->SetZOrder(aboveAll + 1);
  }
}

void Uncover(CZAVNode& view) {
  if (const auto* lifted = std::any_cast<Lifted>(&view.GetChildByTag(coverTag)->GetUserData()))
    lifted->button->SetZOrder(lifted->zOrder);
  view.RemoveChildByTag(coverTag);
}

/// What a screen shows and others ask for.
struct Need {
  ZAVUILogicExtend* screen;
  int messageId;
};
struct Needs {
  std::vector<Need> all;
};

bool IsNeeded(const ZAVUILogicExtend& screen, const AskedRequest& request) {
  if (request.asker.isNeeded && request.asker.screen.lock().get() == &screen) return true;
  return std::ranges::any_of(The<Needs>().all, [&](const Need& need) {
    return need.screen == &screen && need.messageId == request.messageId;
  });
}

void Settle(ZAVUILogicExtend& screen) {
  if (!screen.GetView() || dynamic_cast<ZAVDataListLogicExtend*>(&screen)) return;
  const bool isMissing =
      !screen.IsLeaving() && CanLeave(screen) &&
      The<ReplyWait>().IsMissing([&](const AskedRequest& request) { return IsNeeded(screen, request); });
  if (isMissing == MissingAnswer::Covers(*screen.GetView())) return;
  if (isMissing)
    Cover(screen);
  else
    Uncover(*screen.GetView());
}

}  // namespace

namespace MissingAnswer {

StandsOn::StandsOn(ZAVUILogicExtend& screen, MessageId query) {
  auto& all = The<Needs>().all;
  all.push_back({&screen, query.number});
  screen.AtSetUp([&screen] { Settle(screen); });
  screen.AtClose(
      [&all, &screen] { std::erase_if(all, [&](const Need& need) { return need.screen == &screen; }); });
}

void SettleAfter(const AskedRequest& request) {
  const auto asker = request.asker.screen.lock();
  if (auto* screen = dynamic_cast<ZAVUILogicExtend*>(asker.get())) Settle(*screen);
  for (const Need& need : The<Needs>().all)
    if (need.messageId == request.messageId) Settle(*need.screen);
}

bool Covers(const CZAVNode& view) { return view.GetChildByTag(coverTag) != nullptr; }

bool LeadsOn(const CZAVNode& node) {
  const auto* button = dynamic_cast<const CZAVBtn*>(&node);
  return LeadsOut(node.GetNodeName()) || (button && button->GetLook() == CZAVBtn::Look::Tab);
}

}  // namespace MissingAnswer
