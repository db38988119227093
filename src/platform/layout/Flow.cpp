#include "platform/layout/Flow.h"

#include <algorithm>
#include <optional>
#include <utility>

#include "engine/base/Game.h"
#include "engine/nodes/CZAVLabel.h"

namespace {

/// What a layout says of how a node's children lie.
struct Style {
  enum class Kind { None, Column, Row, Grid } kind;
  float gap, padX, padY;
  float alignX;  // 0 left, 0.5 centre, 1 right
  int columns;

  explicit Style(const NodeAttributes& config) {
    const bool namesItsFlow = config.kind == "row" || config.kind == "grid";
    const std::string_view flow = config.Get("flow", namesItsFlow ? std::string_view(config.kind) : "column");
    kind = flow == "row"    ? Kind::Row
           : flow == "grid" ? Kind::Grid
           : flow == "none" ? Kind::None
                            : Kind::Column;
    gap = config.Number("gap", 12);
    const float pad = config.Number("pad", 0);
    const Point both = config.Pair("pad", {pad, pad});
    padX = both.x;
    padY = both.y;
    const std::string_view align = config.Get("align", "centre");
    alignX = align == "left" ? 0.0f : align == "right" ? 1.0f : 0.5f;
    columns = std::max(1, static_cast<int>(config.Number("columns", 3)));
  }
};

/// A box as the flow keeps it. Its attributes are read once, for the nodes are arranged again and again.
struct Piece {
  std::weak_ptr<CZAVNode> node;
  std::vector<Piece> children;
  std::optional<Style> style;  // where there are any

  Size named;   // "width" and "height"
  Size wanted;  // that the layout names, or that code has given the node since; 0 where it is open
  std::optional<Point> at, corner;
  bool grows, folds, wraps;
  float highest;

  // How the flow left the node. What code has moved or sized since stays as the code wants it.
  Point placed;
  Size sized;
  bool arranged = false, placedOnce = false;

  explicit Piece(const Box& box)
      : node(box.node),
        children(box.children.begin(), box.children.end()),
        named{box.config.Number("width"), box.config.Number("height")},
        at(PairOf(box.config, "at")),
        corner(PairOf(box.config, "corner")),
        grows(box.config.Flag("grow")),
        folds(box.config.Flag("folds")),
        wraps(box.config.Flag("wrap", true)),
        highest(box.config.Number("highest")) {
    const Point size = box.config.Pair("size");
    Want({size.x, size.y});
    if (!children.empty()) style.emplace(box.config);
  }

  CZAVNode* Node() const { return node.lock().get(); }  // held by its parent
  void Want(Size size) {
    wanted = {size.width > 0 ? size.width : named.width, size.height > 0 ? size.height : named.height};
  }
  bool IsPlacedByHand() const { return at || corner; }
  bool IsFolded() const { return folds && !Node()->GetIsVisible(); }

 private:
  static std::optional<Point> PairOf(const NodeAttributes& config, std::string_view key) {
    return config.Has(key) ? std::optional(config.Pair(key)) : std::nullopt;
  }
};

/// One pass over a container and all below it.
class Arrangement {
 public:
  /// Sizes a node for the space that its parent offers, and arranges what it holds.
  static Size Fit(Piece& box, Size offered) {
    CZAVNode* const node = box.Node();
    if (!node) return {};
    // A size that code has set since stays.
    if (const Size size = node->GetContentSize(); box.arranged && size != box.sized && !IsText(*node))
      box.Want(size);
    if (box.children.empty())
      FitLeaf(box, *node, offered);
    else
      FitContainer(box, *node, offered);
    box.sized = node->GetContentSize();
    box.arranged = true;
    return box.sized;
  }

 private:
  static bool IsText(const CZAVNode& node) { return dynamic_cast<const CZAVLabel*>(&node) != nullptr; }

  static void FitLeaf(const Piece& box, CZAVNode& node, Size offered) {
    const Size wanted = box.wanted;
    if (auto* label = dynamic_cast<CZAVLabel*>(&node)) {
      if (wanted.width > 0 || wanted.height > 0)
        label->SetContentSize(wanted);
      else if (offered.width > 0 && label->GetContentSize().width > offered.width && box.wraps)
        label->SetWrapWidth(offered.width);
      return;
    }
    const Size natural = node.GetContentSize();
    node.SetContentSize({wanted.width > 0                  ? wanted.width
                         : natural.width > 0 && !box.grows ? natural.width
                                                           : offered.width,
                         wanted.height > 0 ? wanted.height
                         : box.grows       ? offered.height
                                           : natural.height});
  }

  static void FitContainer(Piece& box, CZAVNode& node, Size offered) {
    const Style& style = *box.style;
    const Size wanted = box.wanted;
    Size size{wanted.width > 0 ? wanted.width : offered.width, wanted.height > 0 ? wanted.height
                                                               : box.grows       ? offered.height
                                                                                 : 0};
    const bool heightIsOpen = size.height <= 0;
    const float inner = std::max(0.0f, size.width - 2 * style.padX);

    std::vector<Piece*> flowing;
    for (Piece& child : box.children)
      if (child.Node() && child.Node()->GetParent() == &node && !child.IsPlacedByHand() &&
          !child.IsFolded() && style.kind != Style::Kind::None)
        flowing.push_back(&child);
    std::vector<Point> places(flowing.size());  // lower left corners, from the container's upper left one
    float content = 2 * style.padY;
    if (style.kind == Style::Kind::Column) content = Column(style, flowing, places, inner, size.height);
    if (style.kind == Style::Kind::Row || style.kind == Style::Kind::Grid)
      content = Rows(style, flowing, places, inner);
    if (heightIsOpen) size.height = content;
    node.SetContentSize(size);

    // A column begins at the top; a row of fixed height has its children in the middle.
    const bool fromTop = style.kind == Style::Kind::Column || heightIsOpen;
    const float top = fromTop ? size.height : (size.height + content) / 2;
    for (std::size_t i = 0; i < flowing.size(); ++i) Put(*flowing[i], places[i] + Point{0, top});
    for (Piece& child : box.children) {
      CZAVNode* const placed = child.Node();
      if (!placed || (style.kind != Style::Kind::None && !child.IsPlacedByHand())) continue;
      const float height = Fit(child, {inner, size.height}).height;
      if (child.highest > 0) placed->SetScale(height > child.highest ? child.highest / height : 1);
      if (child.corner) placed->SetPosition(Point{size.width, size.height} - *child.corner);
      if (child.at && !std::exchange(child.placedOnce, true)) placed->SetPosition(*child.at);
    }
  }

  /// Sets the lower left corner of a node, whatever its anchor, unless code has moved it since.
  static void Put(Piece& child, Point corner) {
    CZAVNode& node = *child.Node();
    const Point anchor = node.GetAnchorPoint();
    const Point place = corner + Point{anchor.x * child.sized.width, anchor.y * child.sized.height};
    if (child.placedOnce && node.GetPosition() != child.placed) return;
    node.SetPosition(place);
    child.placed = place;
    child.placedOnce = true;
  }

  static float Column(const Style& style, const std::vector<Piece*>& flowing, std::vector<Point>& places,
                      float inner, float height) {
    float used =
        2 * style.padY + style.gap * static_cast<float>(std::max<std::size_t>(flowing.size(), 1) - 1);
    int growing = 0;
    for (Piece* child : flowing) {
      if (height > 0 && child->grows)
        ++growing;
      else
        used += Fit(*child, {inner, 0}).height;
    }
    const float share = growing ? std::max(0.0f, height - used) / static_cast<float>(growing) : 0;
    float y = -style.padY;
    for (std::size_t i = 0; i < flowing.size(); ++i) {
      if (height > 0 && flowing[i]->grows) Fit(*flowing[i], {inner, share});
      const Size size = flowing[i]->sized;
      y -= size.height;
      places[i] = {style.padX + (inner - size.width) * style.alignX, y};
      y -= style.gap;
    }
    return flowing.empty() ? 2 * style.padY : -y - style.gap + style.padY;
  }

  static float Rows(const Style& style, const std::vector<Piece*>& flowing, std::vector<Point>& places,
                    float inner) {
    const bool grid = style.kind == Style::Kind::Grid;
    const float columns = static_cast<float>(style.columns);
    const float cell = grid ? (inner - style.gap * (columns - 1)) / columns : inner;
    float y = -style.padY, lineWidth = 0;
    std::size_t lineStart = 0;
    const auto endLine = [&](std::size_t end) {
      float height = 0;
      for (std::size_t i = lineStart; i < end; ++i) height = std::max(height, flowing[i]->sized.height);
      float x = style.padX + (grid ? 0 : (inner - lineWidth) * style.alignX);
      for (std::size_t i = lineStart; i < end; ++i) {
        const Size size = flowing[i]->sized;
        const float slot = grid ? cell : size.width;
        places[i] = {x + (slot - size.width) / 2, y - (height + size.height) / 2};
        x += slot + style.gap;
      }
      if (end > lineStart) y -= height + style.gap;
      lineStart = end;
      lineWidth = 0;
    };
    for (std::size_t i = 0; i < flowing.size(); ++i) {
      const float gap = i > lineStart ? style.gap : 0;
      // Containers of a row take what is left of it; everything else is as wide as it is.
      const float width = grid ? cell : Fit(*flowing[i], {std::max(0.0f, inner - lineWidth - gap), 0}).width;
      if (grid) Fit(*flowing[i], {cell, 0});
      const bool full = grid ? i - lineStart == static_cast<std::size_t>(style.columns)
                             : lineWidth + gap + width > inner + 0.5f;
      if (full && i > lineStart) endLine(i);
      lineWidth += (i > lineStart ? style.gap : 0) + width;
    }
    endLine(flowing.size());
    return flowing.empty() ? 2 * style.padY : -y - style.gap + style.padY;
  }
};

/// What a root keeps of its layout.
struct KeptLayout {
  Piece box;
  Size offered;
  /// A list that gets more room builds cells, which settle at once. To them the half-arranged layout around
  /// the list would look as if code had sized its nodes.
  bool isBeingArranged = false;

  void Arrange() {
    if (std::exchange(isBeingArranged, true)) return;
    Arrangement::Fit(box, offered);
    isBeingArranged = false;
  }
};

}  // namespace

void Flow::Keep(CZAVNode& root, const Box& box, Size offered) {
  auto kept = std::make_shared<KeptLayout>(KeptLayout{Piece(box), offered});
  kept->Arrange();
  root.SetLayout(std::move(kept));
}

void Flow::Settle() {
  auto& changes = The<SizeChanges>();
  if (changes.layouts.empty()) return;
  for (const std::weak_ptr<CZAVNode>& changed : std::exchange(changes.layouts, {}))
    if (const NodePtr root = changed.lock()) static_cast<KeptLayout*>(root->GetLayout().get())->Arrange();
  changes.layouts.clear();  // what the arranging itself has changed is in order
}
