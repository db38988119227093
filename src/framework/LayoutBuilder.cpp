#include "framework/LayoutBuilder.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <functional>

#include "engine/actions/Actions.h"
#include "engine/base/Log.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/CZAVSprite9.h"
#include "engine/nodes/Stage.h"
#include "framework/NodeKinds.h"
#include "framework/WaysOut.h"
#include "platform/layout/Layouts.h"

namespace {

bool HasWayOut(const NodeConfig& config) {
  constexpr std::string_view heardByItsScreen = "btn_close_";
  return IsWayOut(config.name) || config.name == heardByItsScreen ||
         std::ranges::any_of(config.children, HasWayOut);
}

/// A node with a few attributes, for the parts that every layout gets without asking.
Box Plain(const NodePtr& node, std::initializer_list<std::pair<const char*, const char*>> attributes) {
  Box box;
  box.node = node;
  for (const auto& [key, value] : attributes) box.config.Set(key, value);
  return box;
}

/// Parents hold their nodes, so each is added as soon as it is made.
Box& Add(Box& parent, const NodePtr& node, Box box) {
  parent.node.lock()->AddChild(node, static_cast<int>(box.config.Number("z")));
  return parent.children.emplace_back(std::move(box));
}

/// What a style says of a node, with the values of the part where it asks for them.
NodeAttributes Filled(const NodeAttributes& asked, const NodeAttributes* part) {
  if (!part) return asked;
  NodeAttributes filled;
  filled.kind = asked.kind;
  filled.name = asked.name.starts_with('$') ? part->Get(asked.name.substr(1)) : asked.name;
  for (const auto& [key, value] : asked.All()) {
    if (!value.starts_with('$'))
      filled.Set(key, value);
    else if (const std::string wanted = value.substr(1); part->Has(wanted))
      filled.Set(key, part->Get(wanted));
  }
  return filled;
}

class Builder {
 public:
  /// Makes a node with all that lies below it, owned by one screen or by the screens embedded in it. Within a
  /// style, the part that named it has the values.
  static NodePtr Make(const NodeConfig& config, ZAVUILogicExtend& owner, Box& box,
                      const NodeAttributes* part = nullptr) {
    box.config = Filled(config, part);
    if (config.kind != "part") return MakeBelow(config, owner, box, part);
    const NodePtr node = MakePart(owner, box);
    if (node) AddChildren(config, box, owner, part);
    return node;
  }

  /// A style in another layout, see `Layouts`. The attributes of the part come before the style's.
  static NodePtr MakePart(ZAVUILogicExtend& owner, Box& box) {
    const NodeAttributes part = box.config;
    const NodeConfig* style = Library<Layouts>().FindStyle(part.Get("style"));
    if (!style) {
      WriteLog(fmt::format("a layout names the unknown style {}", part.Get("style")));
      return nullptr;
    }
    box.config = Filled(*style, &part);
    if (!part.name.empty()) box.config.name = part.name;
    for (const auto& [key, value] : part.All()) box.config.Set(key, value);
    const NodePtr node = MakeBelow(*style, owner, box, &part);
    if (node) node->SetKeepsNames(!style->Flag("open"));
    return node;
  }

  /// The node that the box describes, with what its configuration lists below it.
  static NodePtr MakeBelow(const NodeConfig& config, ZAVUILogicExtend& owner, Box& box,
                           const NodeAttributes* part) {
    if (const std::string name = box.config.name; !name.empty())
      owner.OnEnterCreateNodeByConfig(name, box.config);
    const NodePtr node = MakeNodeOfKind(box.config);
    box.node = node;
    if (!node) return nullptr;

    // What a list or a paged view does without a class of its own.
    const std::string_view usual = box.config.kind == "list"    ? "ZAVListLogicExtend"
                                   : box.config.kind == "pages" ? "ZAVScrollLogicExtend"
                                                                : "";
    ZAVUILogicExtend* inner = &owner;
    if (const std::string_view logicClass = box.config.Get("logic", usual); !logicClass.empty()) {
      const auto embedded = LogicClasses::Make(logicClass);
      if (!embedded) return node;
      if (box.config.Has("logic-name")) embedded->SetLogicName(box.config.Get("logic-name"));
      inner = embedded.get();
      owner.AddSubLogic(embedded);
      Begin(*embedded, node, box.config);
    }
    if (config.kind == "tabs")
      AddTabs(config, box, *inner, part);
    else
      AddChildren(config, box, *inner, part);
    return node;
  }

  static void AddChildren(const NodeConfig& config, Box& box, ZAVUILogicExtend& owner,
                          const NodeAttributes* part = nullptr) {
    for (const NodeConfig& child : config.children) {
      Box made;
      if (const NodePtr node = Make(child, owner, made, part)) Add(box, node, std::move(made));
    }
  }

  static void Begin(ZAVUILogicExtend& logic, const NodePtr& view, const NodeAttributes& config) {
    logic.SetView(view);
    logic.RegisterCallback();
    logic.OnViewMade(config);
    logic.CustomInitializeBeforeDataAndResLoaded();
  }

 private:
  /// A row of buttons over pages that lie on one another; each `tab` has the text of its button and, below
  /// it, what stands on its page. Buttons are as wide as their texts unless the group has a `tab-size`. With
  /// scrolls="yes" they stand in a list that goes sideways, of the class `strip` where it has one of its own.
  /// A tab's `badge` names the count that stands on its button.
  static void AddTabs(const NodeConfig& config, Box& box, ZAVUILogicExtend& owner,
                      const NodeAttributes* part) {
    box.config.Set("gap", "0");
    const auto bar = std::make_shared<CZAVNode>(), stack = std::make_shared<CZAVNode>();
    const bool scrolls = box.config.Flag("scrolls");
    Add(box, bar, Plain(bar, {{"flow", "row"}, {"gap", "4"}}));
    Add(box, stack, Plain(stack, {{"flow", "none"}, {"grow", "yes"}}));
    if (scrolls) AddStrip(box, bar, owner);
    std::vector<Tab> tabs;
    for (const NodeConfig& tab : config.children) {
      NodeAttributes look = Filled(tab, part);
      look.kind = "button";
      look.Set("look", "tab");
      if (look.name.empty()) look.name = "btn_tab_" + std::to_string(tabs.size());
      owner.OnEnterCreateNodeByConfig(look.name, look);
      const NodePtr button = MakeNodeOfKind(look);
      Box& place = Add(box.children[0], button, Plain(button, {{"flow", "none"}}));
      if (look.Flag("folds")) place.config.Set("folds", "yes");
      if (box.config.Has("tab-size")) place.config.Set("size", box.config.Get("tab-size"));
      if (tab.Has("badge")) AddBadge(place, tab.Get("badge"), owner);

      const auto page = std::make_shared<CZAVNode>();
      AddChildren(tab, Add(box.children[1], page, Plain(page, {{"grow", "yes"}, {"pad", "0,10"}})), owner,
                  part);
      tabs.push_back({button, page});
    }
    owner.OnTabsMade(std::move(tabs), static_cast<int>(box.config.Number("first-page")));
  }

  static void AddStrip(Box& box, const NodePtr& bar, ZAVUILogicExtend& owner) {
    const auto strip = LogicClasses::Make(box.config.Get("strip", "ZAVListLogicExtend"));
    if (!strip) return;
    NodeAttributes sideways;
    sideways.Set("way", "sideways");
    owner.AddSubLogic(strip);
    Begin(*strip, bar, sideways);
    Box& row = box.children[0];
    row.config.Set("flow", "none");
    row.config.Set("size", box.config.Get("strip-size", "600x56"));
  }

  static void AddBadge(Box& button, std::string_view name, ZAVUILogicExtend& owner) {
    NodeConfig badge;
    badge.kind = "part";
    badge.name = name;
    badge.Set("style", "count_badge");
    badge.Set("corner", "14,6");
    Box made;
    if (const NodePtr node = Make(badge, owner, made)) Add(button, node, std::move(made));
  }
};

/// A round button on the upper right corner of the box, for a view that has no way out of its own.
void AddWayOut(const NodeConfig& config, Box& box, const char* name, const char* corner) {
  if (HasWayOut(config) || !config.Flag("closable", true)) return;
  const auto button = std::make_shared<CZAVBtn>("", CZAVBtn::Look::Round);
  button->SetNodeName(name);
  button->SetAnchorPoint({0.5f, 0.5f});
  Add(box, button, Plain(button, {{"corner", corner}, {"z", "1"}}));
}

void AddTitle(const NodeConfig& config, Box& box, const char* fontSize) {
  if (!config.Has("title")) return;
  NodeAttributes title;
  title.kind = "title";
  title.name = "lbl_title";
  title.Set("text", config.Get("title"));
  title.Set("font", fontSize);
  const NodePtr label = MakeNodeOfKind(title);
  Add(box, label, Plain(label, {}));
}

void AddBackground(Box& root, std::string_view picture, int zOrder) {
  const auto sprite = std::make_shared<CZAVSprite>(picture);
  Box box = Plain(sprite, {{"at", "0,0"}, {"size", "640x960"}});
  box.config.Set("z", std::to_string(zOrder));
  Add(root, sprite, std::move(box));
}

/// A view without a dress that brings a shade or a ground of its own, as large as the stage.
bool HasGround(const NodeConfig& view) {
  return std::ranges::any_of(view.children, [](const NodeConfig& child) {
    return child.kind == "sprite" && child.Get("size") == "640x960" && !child.Has("hidden");
  });
}

/// A pop-up: a shade over the screen below, a frame with its title and content, a way out.
void DressPopup(const NodeConfig& config, Box& root, ZAVUILogicExtend& screen) {
  root.config.Set("flow", "none");
  root.node.lock()->SetShadesStage(true);
  AddBackground(root, "theme/shade", 0);
  const auto frame = std::make_shared<CZAVSprite9>("theme/popup");
  frame->SetAnchorPoint({0.5f, 0.5f});
  Box& content = Add(root, frame, Plain(frame, {{"width", "540"}, {"pad", "30,34"}}));
  for (const char* key : {"size", "width", "height", "flow", "gap", "align", "columns", "pad"})
    if (config.Has(key)) content.config.Set(key, config.Get(key));
  content.config.Set("at", "320,480");
  content.config.Set("highest", "920");  // however long its text, its buttons stay within reach
  AddTitle(config, content, "30");
  Builder::AddChildren(config, content, screen);
  AddWayOut(config, content, "btn_close", "10,10");
}

/// A tip: a small frame that its screen puts beside the finger, over a ground that hears the next tap.
void DressTip(const NodeConfig& config, Box& root, ZAVUILogicExtend& screen) {
  root.config.Set("flow", "none");
  const auto ground = std::make_shared<CZAVNode>();
  ground->SetNodeName("tip_ground");
  Add(root, ground, Plain(ground, {{"at", "0,0"}, {"size", "640x960"}}));
  const auto frame = std::make_shared<CZAVSprite9>("theme/popup");
  frame->SetNodeName("tip_frame");
  frame->SetAnchorPoint({0.5f, 0.5f});
  Box& content =
      Add(root, frame, Plain(frame, {{"at", "320,480"}, {"width", "360"}, {"pad", "24,24"}, {"gap", "8"}}));
  for (const char* key : {"width", "gap", "align", "pad"})
    if (config.Has(key)) content.config.Set(key, config.Get(key));
  AddTitle(config, content, "24");
  Builder::AddChildren(config, content, screen);
}

/// The room that a shared bar takes, with the chat roll above the lower one.
void LeaveRoom(Box& root, const char* height) {
  const auto room = std::make_shared<CZAVNode>();
  room->SetIsRespondTouch(false);
  Add(root, room, Plain(room, {{"width", "1"}, {"height", height}}));
}

/// A full screen: the hall behind it, a head with its title, and a way back. With bars="bottom" or "both" it
/// leaves the room for the shared bars, which a `BottomBarHere` borrows.
void DressScreen(const NodeConfig& config, Box& root, ZAVUILogicExtend& screen) {
  if (!config.Has("pad")) root.config.Set("pad", "20,18");
  AddBackground(root, config.Get("picture", "theme/backdrop"), -1000);
  const std::string_view bars = config.Get("bars");
  if (bars == "both") LeaveRoom(root, "108");
  AddTitle(config, root, "34");
  Builder::AddChildren(config, root, screen);
  if (!bars.empty()) LeaveRoom(root, "122");
  root.node.lock()->SetCoversStage(true);
  AddWayOut(config, root, "btn_return", "44,42");
}

void TellPlaced(ZAVUILogicExtend& screen) {
  screen.OnViewPlaced();
  for (const auto& logic : screen.GetSubLogics())
    if (auto* embedded = dynamic_cast<ZAVUILogicExtend*>(logic.get())) TellPlaced(*embedded);
}

/// What a visit closes is left out from then on: who is gone borrows no bars and asks for no rows.
void ForEachPart(ZAVUILogicExtend& screen, const std::function<void(ZAVUILogicExtend&)>& visit) {
  if (screen.GetWaitForDestroy()) return;
  visit(screen);
  const auto embedded = screen.GetSubLogics();
  for (const auto& logic : embedded)
    if (auto* part = dynamic_cast<ZAVUILogicExtend*>(logic.get())) ForEachPart(*part, visit);
}

}  // namespace

namespace LayoutBuilder {

std::shared_ptr<ZAVUILogicExtend> BuildLogic(const NodeConfig& view, Size size) {
  if (!view.Has("logic"))
    return WriteLog(fmt::format("no class is named by the view {}", view.name)), nullptr;
  const std::shared_ptr<ZAVUILogicExtend> screen = LogicClasses::Make(view.Get("logic"));
  if (!screen) return nullptr;
  const NodePtr node = MakeNodeOfKind(view);
  Box root;
  root.config = view;
  root.config.Set("size", "640x960");
  root.node = node;
  Builder::Begin(*screen, node, view);

  const std::string_view wears = view.Get("as");
  if (wears == "popup")
    DressPopup(view, root, *screen);
  else if (wears == "screen")
    DressScreen(view, root, *screen);
  else if (wears == "tip")
    DressTip(view, root, *screen);
  else
    Builder::AddChildren(view, root, *screen);
  if (HasGround(view)) node->SetShadesStage(true);
  Flow::Keep(*node, root, size);
  TellPlaced(*screen);
  return screen;
}

void Initialize(ZAVUILogicExtend& screen) {
  ForEachPart(screen, [](ZAVUILogicExtend& part) { part.CustomInitializeAfterDataAndResLoaded(); });
  ForEachPart(screen, [](ZAVUILogicExtend& part) { part.TellSetUp(); });
  Flow::Settle();  // lists measure themselves by what their screen has become
  screen.TellShown();
}

NodePtr BuildNode(const NodeConfig& config, ZAVUILogicExtend& owner, Size offered) {
  Box box;
  NodePtr node = Builder::Make(config, owner, box);
  if (node) Flow::Keep(*node, box, offered);
  return node;
}

}  // namespace LayoutBuilder
