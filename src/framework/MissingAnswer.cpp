/*
 * Lays a paper over a screen, or over one node of it, while an answer that it depends on is
 * missing. SettleAfter and the set-up hook of StandsOn go through Settle, which asks ReplyWait
 * what is missing and lays or removes the cover to match. The public Cover and Uncover count the
 * unmet needs of a node instead. Either way a marker child of the covered view keeps a Covering,
 * under coverTag or needTag, from which the former state is restored; with two tags, both kinds
 * can lie on one view.
 */
#include "framework/MissingAnswer.h"

#include <algorithm>
#include <set>
#include <string>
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
#include "framework/ZAVMultiplexLogicExtend.h"
#include "framework/ZAVUILogicExtend.h"
#include "platform/texts/XMLManager.h"

namespace {

constexpr int coverTag = 7001, needTag = 7002;
// The z order of the paper; the way out goes one higher, to 10001.
constexpr int aboveAll = 10'000;

// Searches depth first and gives the first match. A hidden child is skipped with all that lies
// below it, so a close button in a hidden panel doesn't count.
NodePtr WayOutOf(const CZAVNode& node) {
  for (const NodePtr& child : node.GetChildren()) {
    if (!child->GetIsVisible()) continue;
    if (LeadsOut(child->GetNodeName())) return child;
    if (NodePtr deeper = WayOutOf(*child)) return deeper;
  }
  return nullptr;
}

/// What the cover leaves free, by the names of their classes.
struct FreeParts {
  std::set<std::string> names;
};

std::vector<const CZAVNode*> BarsOf(const ZAVLogicExtend& screen) {
  std::vector<const CZAVNode*> bars;
  for (const auto& logic : screen.GetSubLogics())
    if (const auto* bar = dynamic_cast<const ZAVUILogicExtend*>(logic.get());
        bar && MissingAnswer::IsFree(*bar))
      bars.push_back(bar->GetView());
  return bars;
}

/// A window that closes with its answer alone must not be covered.
bool CanLeave(ZAVUILogicExtend& screen) {
  const auto* const root = dynamic_cast<ZAVUILogicExtend*>(screen.GetRootLogic());
  return root && (WayOutOf(*root->GetView()) || !BarsOf(*root).empty());
}

/// What the cover lies in: the frame of a pop-up, or any other screen as a whole.
CZAVNode& GroundOf(CZAVNode& view) {
  for (const NodePtr& child : view.GetChildren())
    if (dynamic_cast<const CZAVSprite9*>(child.get()) && WayOutOf(*child)) return *child;
  return view;
}

/// Below the title, and between the bars that the page has borrowed.
Rect AreaOf(const ZAVUILogicExtend& screen, const CZAVNode& ground) {
  Rect area = AreaOnStage(ground);
  if (&ground != screen.GetView()) {
    constexpr float border = 8;
    // The border stays visible on all four sides: a frame of 400 by 300 leaves 384 by 284.
    area = {area.x + border, area.y + border, area.width - 2 * border, area.height - 2 * border};
  }
  // Here y grows upwards. The upper edge is kept apart from the area until all limits are known,
  // and the height follows from it at the end.
  float top = area.y + area.height;
  // What a tab needs it says itself, and the others may be read.
  if (const auto* tabs = dynamic_cast<const ZAVMultiplexLogicExtend*>(&screen); tabs && tabs->GetPagesCount())
    top = AreaOnStage(*tabs->GetTabBtnByIndex(0)).y - 4;
  if (const NodePtr title = screen.FindNode("lbl_title")) top = std::min(top, AreaOnStage(*title).y);
  for (const CZAVNode* bar : BarsOf(screen)) {
    const Rect taken = CommonArea(area, AreaOnStage(*bar));
    // A bar whose lower edge is above the middle lowers the top, any other raises the bottom. With
    // an area from 0 to 600, a bar from 520 to 600 gives a top of 520 and one from 0 to 80 a
    // bottom of 80, which leaves a height of 440.
    if (taken.y > area.y + area.height / 2)
      top = std::min(top, taken.y);
    else
      area.y = std::max(area.y, taken.y + taken.height);
  }
  area.height = top - area.y;
  return area;
}

/// Kept by a node of the covered view. The way out lies above the paper for as long.
struct Covering {
  NodePtr paper, wayOut;
  int zOrderBefore = 0;
  // Counted for covers under needTag only; it starts with the need that laid the cover.
  int needs = 1;  // that aren't met
};

void Cover(ZAVUILogicExtend& screen, CZAVNode& view, int tag) {
  // A single node, or a screen without a view name, is covered in its full area, with no regard to
  // frame, title or bars.
  const bool isPart = &view != screen.GetView() || screen.viewName.empty();
  CZAVNode& ground = isPart ? view : GroundOf(view);
  const Rect area = isPart ? AreaOnStage(view) : AreaOf(screen, ground);
  const auto paper = std::make_shared<CZAVSprite9>("theme/panel");
  paper->SetShieldsTouch(true);
  paper->SetContentSize({area.width, area.height});
  // The area is in stage coordinates, but the paper becomes a child of the ground and needs a
  // position in that node's space.
  paper->SetPosition(ground.ConvertToNodeSpace({area.x, area.y}));
  const Point middle{area.width / 2, area.height / 2};
  const auto word = AddLabel(*paper, XMLManager::GetString("answer_missing"), 22, Theme::fadedInk, middle);
  word->SetAlign(TextAlign::Centre);
  word->SetWrapWidth(area.width - 60);
  if (area.height > 200) AddSprite(*paper, "theme/petal", {middle.x, middle.y + 50})->SetScale(2);
  ground.AddChild(paper, aboveAll);

  Covering covering{.paper = paper};
  // The z order ranks children of one parent, so the way out can be lifted over the paper only if
  // it lies directly in the ground.
  if (const NodePtr out = WayOutOf(ground); out && out->GetParent() == &ground) {
    covering.wayOut = out;
    covering.zOrderBefore = out->GetZOrder();
    out->SetZOrder(aboveAll + 1);
  }
  // The mark lies in the view even when the paper lies in a frame inside it, so that Uncover finds
  // it by its tag without searching for the ground again.
  const auto mark = std::make_shared<CZAVNode>();
  mark->SetIsRespondTouch(false);
  mark->SetUserData(covering);
  view.AddChild(mark, 0, tag);
}

// The mark must be there, as its data is read unchecked. The Covering is a copy, so it holds the
// paper and the way out until the end.
void Uncover(CZAVNode& view, int tag) {
  const auto covering = std::any_cast<Covering>(view.GetChildByTag(tag)->GetUserData());
  covering.paper->RemoveFromParent();
  if (covering.wayOut) covering.wayOut->SetZOrder(covering.zOrderBefore);
  view.RemoveChildByTag(tag);
}

// An empty name means the whole view; any other must exist in the screen, since the found node is
// dereferenced.
CZAVNode& PlaceOf(const ZAVUILogicExtend& screen, std::string_view nodeName) {
  return nodeName.empty() ? *screen.GetView() : *screen.FindNode(nodeName);
}

int CountNeeds(CZAVNode& view, int change) {
  CZAVNode& mark = *view.GetChildByTag(needTag);
  // The cast gives a copy, so the changed count has to be written back. Two needs on one node go
  // 1, 2, and the cover lies until both are met: 1, 0.
  auto covering = std::any_cast<Covering>(mark.GetUserData());
  covering.needs += change;
  mark.SetUserData(covering);
  return covering.needs;
}

/// What a screen shows and others ask for.
struct NeedOfOthers {
  // Not owned: the entry is erased when the screen closes, so the pointer must not be used after
  // that.
  ZAVUILogicExtend* screen;
  int messageId;
};
struct Needs {
  std::vector<NeedOfOthers> all;
};

// A request counts if this screen asked for it as needed, or if a StandsOn of the screen names its
// message, whoever asked.
bool IsNeeded(const ZAVUILogicExtend& screen, const AskedRequest& request) {
  if (request.asker.isNeeded && request.asker.screen.lock().get() == &screen) return true;
  return std::ranges::any_of(The<Needs>().all, [&](const NeedOfOthers& need) {
    return need.screen == &screen && need.messageId == request.messageId;
  });
}

void Settle(ZAVUILogicExtend& screen) {
  if (!screen.GetView() || dynamic_cast<ZAVDataListLogicExtend*>(&screen)) return;
  const bool isMissing =
      !screen.IsLeaving() && CanLeave(screen) &&
      The<ReplyWait>().IsMissing([&](const AskedRequest& request) { return IsNeeded(screen, request); });
  // Compares what should be with what is, so repeated calls neither stack covers nor remove one
  // twice.
  if (isMissing == (screen.GetView()->GetChildByTag(coverTag) != nullptr)) return;
  if (isMissing)
    Cover(screen, *screen.GetView(), coverTag);
  else
    Uncover(*screen.GetView(), coverTag);
}

}  // namespace

namespace MissingAnswer {

StandsOn::StandsOn(ZAVUILogicExtend& screen, MessageId query) {
  auto& all = The<Needs>().all;
  all.push_back({&screen, query.number});
  // Settle does nothing before there is a view, so an answer that was refused earlier is taken up
  // at set-up.
  screen.AtSetUp([&screen] { Settle(screen); });
  screen.AtClose([&all, &screen] {
    // Erases all entries of the screen at once; where it has several StandsOn members, the later
    // hooks find nothing left.
    std::erase_if(all, [&](const NeedOfOthers& need) { return need.screen == &screen; });
  });
}

void SettleAfter(const AskedRequest& request) {
  const auto asker = request.asker.screen.lock();
  // The asker may have closed meanwhile; the lock and then the cast give null. A screen reached
  // here and again below is no trouble, as the second call finds nothing to change.
  if (auto* screen = dynamic_cast<ZAVUILogicExtend*>(asker.get())) Settle(*screen);
  for (const NeedOfOthers& need : The<Needs>().all)
    if (need.messageId == request.messageId) Settle(*need.screen);
}

void LeaveFree(const ZAVUILogicExtend& part) { The<FreeParts>().names.insert(part.GetLogicName()); }
bool IsFree(const ZAVUILogicExtend& part) { return The<FreeParts>().names.contains(part.GetLogicName()); }

// Uncover may follow only a call that has returned true, as otherwise there may be no mark to
// count on.
bool Cover(ZAVUILogicExtend& screen, std::string_view nodeName) {
  if (screen.IsLeaving() || !CanLeave(screen)) return false;
  CZAVNode& node = PlaceOf(screen, nodeName);
  if (node.GetChildByTag(needTag))
    CountNeeds(node, 1);
  else
    ::Cover(screen, node, needTag);
  return true;
}

void Uncover(ZAVUILogicExtend& screen, std::string_view nodeName) {
  CZAVNode& node = PlaceOf(screen, nodeName);
  if (CountNeeds(node, -1) == 0) ::Uncover(node, needTag);
}

bool Covers(const CZAVNode& view) { return view.GetChildByTag(coverTag) != nullptr; }

bool LeadsOn(const CZAVNode& node) {
  const auto* button = dynamic_cast<const CZAVBtn*>(&node);
  return LeadsOut(node.GetNodeName()) || (button && button->GetLook() == CZAVBtn::Look::Tab);
}

}  // namespace MissingAnswer
