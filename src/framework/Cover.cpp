/*
 * Lays a panel over a screen or one of its nodes, and takes it off once nobody needs it. Lay first
 * makes sure that the player can still leave, then finds the ground, measures the area and adds
 * the paper as a child of that ground. The paper carries its own record as user data, so there is
 * no other state: TakeAway and Hides find it again by its tag. A ground holds one paper at most,
 * and further calls of Lay only raise its count.
 */
#include "framework/Cover.h"

#include <algorithm>
#include <vector>

#include "engine/graphics/Theme.h"
#include "engine/nodes/AddNode.h"
#include "engine/nodes/CZAVSprite9.h"
#include "framework/Areas.h"
#include "framework/WaysOut.h"
#include "framework/ZAVMultiplexLogicExtend.h"
#include "platform/texts/XMLManager.h"

namespace {

constexpr int coverTag = 7001;
constexpr int aboveAll = 10'000;

// Depth first, and the first match wins. A hidden child is passed over with all that lies in it,
// since nobody could tap a way out there.
NodePtr WayOutOf(const CZAVNode& node) {
  for (const NodePtr& child : node.GetChildren()) {
    if (!child->GetIsVisible()) continue;
    if (LeadsOut(child->GetNodeName())) return child;
    if (NodePtr deeper = WayOutOf(*child)) return deeper;
  }
  return nullptr;
}

std::vector<const CZAVNode*> BarsOf(const ZAVLogicExtend& screen) {
  std::vector<const CZAVNode*> bars;
  for (const auto& logic : screen.GetSubLogics())
    if (const auto* bar = dynamic_cast<const ZAVUILogicExtend*>(logic.get()); bar && bar->isBorrowed)
      bars.push_back(bar->GetView());
  return bars;
}

// Asks the root and not the screen itself, because a page inside another screen may have no way
// out of its own. Borrowed bars count as one too.
bool CanLeave(ZAVUILogicExtend& screen) {
  const auto* const root = dynamic_cast<ZAVUILogicExtend*>(screen.GetRootLogic());
  return root && (WayOutOf(*root->GetView()) || !BarsOf(*root).empty());
}

/// What the paper lies in: the frame of a pop-up, or any other screen as a whole.
CZAVNode& GroundOf(const ZAVUILogicExtend& screen, std::string_view nodeName) {
  if (!nodeName.empty()) return *screen.FindNode(nodeName);
  CZAVNode& view = *screen.GetView();
  // A frame is a direct child that is a CZAVSprite9 and holds a visible way out; without one the
  // whole view is the ground.
  if (!screen.viewName.empty())
    for (const NodePtr& child : view.GetChildren())
      if (dynamic_cast<const CZAVSprite9*>(child.get()) && WayOutOf(*child)) return *child;
  return view;
}

/// Below the title and the tabs, and between the bars.
Rect AreaOf(const ZAVUILogicExtend& screen, const CZAVNode& ground) {
  Rect area = AreaOnStage(ground);
  if (&ground != screen.GetView()) {
    constexpr float border = 8;
    area = {area.x + border, area.y + border, area.width - 2 * border, area.height - 2 * border};
  }
  float top = area.y + area.height;
  if (const NodePtr title = screen.FindNode("lbl_title")) top = std::min(top, AreaOnStage(*title).y);
  if (const auto* tabs = dynamic_cast<const ZAVMultiplexLogicExtend*>(&screen); tabs && tabs->GetPagesCount())
    top = std::min(top, AreaOnStage(*tabs->GetTabBtnByIndex(0)).y - 4);
  // A bar that overlaps in the upper half lowers the top, any other raises the bottom. With an
  // area from 0 to 960, a bar from 900 to 960 gives top 900 and one from 0 to 80 gives y 80, so
  // 820 remain.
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

/// The way out lies above the paper for as long.
struct Covering {
  NodePtr wayOut;
  int zOrderBefore = 0;
  int needs = 1;  // that aren't met
};

NodePtr MakePaper(Size size) {
  const auto paper = std::make_shared<CZAVSprite9>("theme/panel");
  paper->SetShieldsTouch(true);
  paper->SetContentSize(size);
  const Point middle{size.width / 2, size.height / 2};
  const auto word = AddLabel(*paper, XMLManager::GetString("answer_missing"), 22, Theme::fadedInk, middle);
  word->SetAlign(TextAlign::Centre);
  word->SetWrapWidth(size.width - 60);
  const float aboveWord = middle.y + word->GetContentSize().height / 2 + 36;
  if (size.height > 200) AddSprite(*paper, "theme/petal", {middle.x, aboveWord})->SetScale(2);
  return paper;
}

}  // namespace

bool Cover::Lay(ZAVUILogicExtend& screen, std::string_view nodeName) {
  if (screen.IsLeaving() || !CanLeave(screen)) return false;
  CZAVNode& ground = GroundOf(screen, nodeName);
  // The record comes out as a copy, so the raised count has to be stored again.
  if (CZAVNode* const paper = ground.GetChildByTag(coverTag)) {
    auto covering = std::any_cast<Covering>(paper->GetUserData());
    ++covering.needs;
    paper->SetUserData(covering);
    return true;
  }
  const bool isWhole = nodeName.empty() && !screen.viewName.empty();
  const Rect area = isWhole ? AreaOf(screen, ground) : AreaOnStage(ground);
  const NodePtr paper = MakePaper({area.width, area.height});
  paper->SetPosition(ground.ConvertToNodeSpace({area.x, area.y}));
  Covering covering;
  // Z order ranks only siblings, so a way out deeper in the ground can't be lifted over the paper
  // by itself and is left as it is.
  if (const NodePtr out = WayOutOf(ground); out && out->GetParent() == &ground) {
    covering = {.wayOut = out, .zOrderBefore = out->GetZOrder()};
    out->SetZOrder(aboveAll + 1);
  }
  paper->SetUserData(covering);
  ground.AddChild(paper, aboveAll, coverTag);
  return true;
}

// Needs the same name as a Lay that gave true, once for each: the paper must still be there. After
// two calls of Lay the first call here leaves needs at 1, the second removes the paper.
void Cover::TakeAway(ZAVUILogicExtend& screen, std::string_view nodeName) {
  CZAVNode& ground = GroundOf(screen, nodeName);
  CZAVNode* const paper = ground.GetChildByTag(coverTag);
  auto covering = std::any_cast<Covering>(paper->GetUserData());
  if (--covering.needs > 0) return paper->SetUserData(covering);
  paper->RemoveFromParent();
  if (covering.wayOut) covering.wayOut->SetZOrder(covering.zOrderBefore);
}

// The nearest ancestor with a paper decides alone. Only the node's centre counts, so what merely
// sticks out under the edge isn't hidden, nor is the way out that was lifted.
bool Cover::Hides(const CZAVNode& node) {
  for (const CZAVNode* above = node.GetParent(); above; above = above->GetParent())
    if (const CZAVNode* const paper = above->GetChildByTag(coverTag))
      return std::any_cast<Covering>(paper->GetUserData()).wayOut.get() != &node &&
             AreaOnStage(*paper).Contains(CentreOnStage(node));
  return false;
}
