#include "framework/LayoutBuilder.h"

#include <algorithm>
#include <array>
#include <functional>

#include "engine/actions/Actions.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/CZAVSprite9.h"
#include "engine/nodes/Stage.h"
#include "framework/NodeKinds.h"

namespace {

constexpr std::array<std::string_view, 4> waysOut{"btn_close", "btn_quit", "btn_return", "btn_close_"};

bool HasWayOut(const NodeConfig& config) {
  return std::find(waysOut.begin(), waysOut.end(), config.name) != waysOut.end() ||
         std::any_of(config.children.begin(), config.children.end(), HasWayOut);
}

template <class Node>
Box PlainBox(std::shared_ptr<Node> node,
             std::initializer_list<std::pair<const char*, const char*>> attributes) {
  Box box;
  box.node = std::move(node);
  for (const auto& [key, value] : attributes) box.config.Set(key, value);
  return box;
}

class Builder {
 public:
  /// A node with all that lies below it, owned by one screen or by the screens embedded in it.
  static Box Make(const NodeConfig& config, ZAVUILogicExtend& owner) {
    Box box;
    static_cast<NodeAttributes&>(box.config) = config;
    if (!config.name.empty()) owner.OnEnterCreateNodeByConfig(config.name, box.config);
    box.node = MakeNodeOfKind(box.config);
    if (!box.node) return box;

    ZAVUILogicExtend* inner = &owner;
    if (const std::string_view logicClass = box.config.Get("logic"); !logicClass.empty()) {
      const auto embedded = LogicClasses::Make(logicClass);
      if (!embedded) return box;
      if (box.config.Has("logic-name")) embedded->SetLogicName(box.config.Get("logic-name"));
      inner = embedded.get();
      owner.AddSubLogic(embedded);
      Begin(*embedded, box);
    }
    if (config.kind == "tabs")
      AddTabs(config, box, *inner);
    else
      for (const NodeConfig& child : config.children) AddTo(box, Make(child, *inner));
    return box;
  }

  static void Begin(ZAVUILogicExtend& logic, const Box& box) {
    logic.SetView(box.node);
    logic.RegisterCallback();
    logic.OnViewMade(box.config);
    logic.CustomInitializeBeforeDataAndResLoaded();
  }

  /// A row of buttons over pages that lie on one another; each `tab` has the text of its button and, below
  /// it, what stands on its page.
  static void AddTabs(const NodeConfig& config, Box& box, ZAVUILogicExtend& owner) {
    box.config.Set("gap", "0");
    Box bar = PlainBox(std::make_shared<CZAVNode>(), {{"flow", "row"}, {"gap", "4"}});
    Box stack = PlainBox(std::make_shared<CZAVNode>(), {{"flow", "none"}, {"grow", "yes"}});
    std::vector<Tab> tabs;
    for (const NodeConfig& tab : config.children) {
      NodeAttributes look = tab;
      look.kind = "button";
      look.Set("look", "tab");
      if (look.name.empty()) look.name = "btn_tab_" + std::to_string(tabs.size());
      owner.OnEnterCreateNodeByConfig(look.name, look);
      const NodePtr button = MakeNodeOfKind(look);
      AddTo(bar, PlainBox(button, {}));

      Box page = PlainBox(std::make_shared<CZAVNode>(), {{"grow", "yes"}, {"pad", "0,10"}});
      for (const NodeConfig& child : tab.children) AddTo(page, Make(child, owner));
      tabs.push_back({button, page.node});
      AddTo(stack, std::move(page));
    }
    AddTo(box, std::move(bar));
    AddTo(box, std::move(stack));
    owner.OnTabsMade(box.node, std::move(tabs), static_cast<int>(box.config.Number("first-page")));
  }

  static void AddTo(Box& parent, Box child) {
    if (!child.node) return;
    parent.node->AddChild(child.node, static_cast<int>(child.config.Number("z")));
    parent.children.push_back(std::move(child));
  }
};

/// What a view wears around its content, and the way out that it got because it had none.
struct Dress {
  NodePtr frame, wayOut;

  void AddWayOut(const NodeConfig& config, Box& root, const char* name) {
    if (HasWayOut(config) || !config.Flag("closable", true)) return;
    wayOut = std::make_shared<CZAVBtn>("", CZAVBtn::Look::Round);
    wayOut->SetNodeName(name);
    wayOut->SetAnchorPoint({0.5f, 0.5f});
    root.node->AddChild(wayOut, 1);
  }
  /// It sits on the upper right corner of the frame, once the flow has given that its size.
  void PlaceWayOut(Point inset) const {
    if (!wayOut) return;
    const Size size = frame->GetContentSize();
    const Point corner = frame->ToParent().Apply({size.width, size.height});
    wayOut->SetPosition(corner - inset);
  }
};

Box TitleBox(const NodeConfig& config, const char* fontSize) {
  NodeConfig title;
  title.kind = "title";
  title.name = "lbl_title";
  title.Set("text", config.Get("title"));
  title.Set("font", fontSize);
  return PlainBox(MakeNodeOfKind(title), {});
}

/// A pop-up: a shade over the screen below, a frame with its title and content, a way out.
Dress DressPopup(const NodeConfig& config, Box& root) {
  Box content = PlainBox(std::make_shared<CZAVSprite9>("theme/popup"), {{"width", "540"}, {"pad", "30,34"}});
  for (const char* key : {"size", "width", "height", "flow", "gap", "align", "columns", "pad"})
    if (config.Has(key)) content.config.Set(key, config.Get(key));
  content.config.Set("at", "320,480");
  content.node->SetAnchorPoint({0.5f, 0.5f});
  Dress dress{content.node, nullptr};

  if (config.Has("title")) Builder::AddTo(content, TitleBox(config, "30"));
  for (Box& child : root.children) Builder::AddTo(content, std::move(child));
  root.children.clear();
  root.config.Set("flow", "none");
  Builder::AddTo(root,
                 PlainBox(std::make_shared<CZAVSprite>("theme/shade"), {{"at", "0,0"}, {"size", "640x960"}}));
  Builder::AddTo(root, std::move(content));
  dress.AddWayOut(config, root, "btn_close");
  return dress;
}

/// A full screen: the hall behind it, a head with its title, and a way back.
Dress DressScreen(const NodeConfig& config, Box& root) {
  if (!config.Has("pad")) root.config.Set("pad", "20,18");
  if (config.Has("title")) {
    Box title = TitleBox(config, "34");
    root.node->AddChild(title.node);
    root.children.insert(root.children.begin(), std::move(title));
  }
  Box backdrop = PlainBox(std::make_shared<CZAVSprite>(config.Get("picture", "theme/backdrop")),
                          {{"at", "0,0"}, {"size", "640x960"}});
  root.node->AddChild(backdrop.node, -1000);
  root.children.push_back(std::move(backdrop));
  root.node->SetCoversStage(true);
  Dress dress{root.node, nullptr};
  dress.AddWayOut(config, root, "btn_return");
  return dress;
}

void TellPlaced(ZAVUILogicExtend& screen) {
  screen.OnViewPlaced();
  for (const auto& logic : screen.GetSubLogics())
    if (auto* embedded = dynamic_cast<ZAVUILogicExtend*>(logic.get())) TellPlaced(*embedded);
}

void ForEachPart(ZAVUILogicExtend& screen, const std::function<void(ZAVUILogicExtend&)>& visit) {
  visit(screen);
  const auto embedded = screen.GetSubLogics();
  for (const auto& logic : embedded)
    if (auto* part = dynamic_cast<ZAVUILogicExtend*>(logic.get())) ForEachPart(*part, visit);
}

}  // namespace

namespace LayoutBuilder {

std::shared_ptr<ZAVUILogicExtend> BuildLogic(const NodeConfig& view, Size size) {
  const std::shared_ptr<ZAVUILogicExtend> screen = LogicClasses::Make(view.Get("logic"));
  if (!screen) return nullptr;
  Box root;
  static_cast<NodeAttributes&>(root.config) = view;
  root.node = MakeNodeOfKind(view);
  root.config.Set("size", "640x960");
  Builder::Begin(*screen, root);
  for (const NodeConfig& child : view.children) Builder::AddTo(root, Builder::Make(child, *screen));
  Dress dress;
  if (view.Get("as") == "popup") dress = DressPopup(view, root);
  if (view.Get("as") == "screen") dress = DressScreen(view, root);
  Flow::Arrange(root, size);
  dress.PlaceWayOut(dress.frame == root.node ? Point{44, 42} : Point{10, 10});
  TellPlaced(*screen);
  return screen;
}

void Initialize(ZAVUILogicExtend& screen) {
  ForEachPart(screen, [](ZAVUILogicExtend& part) { part.CustomInitializeAfterDataAndResLoaded(); });
  screen.TellShown();
}

NodePtr BuildNode(const NodeConfig& config, ZAVUILogicExtend& owner, Size offered) {
  Box box = Builder::Make(config, owner);
  if (box.node) Flow::Arrange(box, offered);
  return box.node;
}

void GrowIn(ZAVUILogicExtend& screen) {
  CZAVNode& view = *screen.GetView();
  const Size size = view.GetContentSize();
  view.SetAnchorPoint({0.5f, 0.5f});
  view.SetPosition(size.width / 2, size.height / 2);
  view.SetScale(0.8f);
  view.RunAction(BackOut(ScaleTo(0.2, 1)));
}

}  // namespace LayoutBuilder
