#include "platform/layout/Flow.h"

#include <algorithm>

#include "engine/nodes/CZAVLabel.h"

struct Flow::Style {
  enum class Kind { None, Column, Row, Grid } kind = Kind::Column;
  float gap, padX, padY, width = 0, height = 0;
  float alignX;  // 0 left, 0.5 centre, 1 right
  int columns;

  explicit Style(const NodeAttributes& config) {
    const std::string_view flow = config.Get("flow", "column");
    kind = flow == "row"    ? Kind::Row
           : flow == "grid" ? Kind::Grid
           : flow == "none" ? Kind::None
                            : Kind::Column;
    gap = config.Number("gap", 12);
    const Point pad = config.Pair("pad", {config.Number("pad", 0), config.Number("pad", 0)});
    padX = pad.x;
    padY = pad.y;
    const std::string_view align = config.Get("align", "centre");
    alignX = align == "left" ? 0.0f : align == "right" ? 1.0f : 0.5f;
    columns = std::max(1, static_cast<int>(config.Number("columns", 3)));
  }
  float InnerWidth() const { return std::max(0.0f, width - 2 * padX); }
};

namespace {

bool IsPlacedByHand(const Box& box) { return box.config.Has("at") || !box.node; }
bool Grows(const Box& box) { return box.config.Flag("grow"); }
/// Hidden nodes keep their place unless the layout says that they take none.
bool IsInFlow(const Box& box) { return !IsPlacedByHand(box) && box.config.Get("in") != "nothing"; }

}  // namespace

void Flow::Place(Box& child, Rect area) {
  const Point anchor = child.node->GetAnchorPoint();
  child.node->SetPosition(area.x + anchor.x * area.width, area.y + anchor.y * area.height);
}

void Flow::Arrange(Box& box, Size offered) {
  const NodeAttributes& config = box.config;
  const Point wanted = config.Pair("size");
  float width = wanted.x > 0 ? wanted.x : config.Number("width");
  float height = wanted.y > 0 ? wanted.y : config.Number("height");
  const bool isLeaf = box.children.empty();
  const Size natural = box.node->GetContentSize();

  if (auto* label = dynamic_cast<CZAVLabel*>(box.node.get()); label && isLeaf) {
    const float limit = width > 0 ? width : offered.width;
    if (limit > 0 && (width > 0 || natural.width > limit)) label->SetWrapWidth(limit);
    if (width > 0 || height > 0)
      label->SetContentSize({width > 0 ? width : label->GetContentSize().width,
                             height > 0 ? height : label->GetContentSize().height});
    return;
  }
  if (width <= 0) width = isLeaf && natural.width > 0 ? natural.width : offered.width;
  if (height <= 0) height = Grows(box) ? offered.height : isLeaf ? natural.height : 0;
  const bool heightIsOpen = height <= 0;

  Style style(config);
  style.width = width;
  style.height = height;
  float contentHeight = 0;
  if (!isLeaf) {
    if (style.kind == Style::Kind::Column) ArrangeColumn(box, style, contentHeight, heightIsOpen);
    if (style.kind == Style::Kind::Row || style.kind == Style::Kind::Grid)
      ArrangeRow(box, style, contentHeight);
  }
  if (heightIsOpen) height = contentHeight;
  box.node->SetContentSize({width, height});

  // The flow has placed its children downwards from 0; now that the height is known they go to the top. A
  // row of fixed height keeps its children in the middle.
  const float top = style.kind == Style::Kind::Column || heightIsOpen ? height : (height + contentHeight) / 2;
  for (Box& child : box.children) {
    if (!child.node) continue;
    if (IsPlacedByHand(child)) {
      Arrange(child, {style.InnerWidth(), 0});
      child.node->SetPosition(child.config.Pair("at"));
    } else if (IsInFlow(child) && style.kind != Style::Kind::None) {
      child.node->SetPosition(child.node->GetPosition() + Point{0, top});
    } else {
      Arrange(child, {style.InnerWidth(), height});
    }
  }
}

void Flow::ArrangeColumn(Box& box, const Style& style, float& contentHeight, bool heightIsOpen) {
  float used = 2 * style.padY;
  int count = 0, growing = 0;
  for (Box& child : box.children) {
    if (!IsInFlow(child)) continue;
    ++count;
    if (Grows(child) && !heightIsOpen)
      ++growing;
    else {
      Arrange(child, {style.InnerWidth(), 0});
      used += child.node->GetContentSize().height;
    }
  }
  used += style.gap * static_cast<float>(std::max(0, count - 1));
  const float share = growing ? std::max(0.0f, style.height - used) / static_cast<float>(growing) : 0;

  float y = -style.padY;
  for (Box& child : box.children) {
    if (!IsInFlow(child)) continue;
    if (Grows(child) && !heightIsOpen) Arrange(child, {style.InnerWidth(), share});
    const Size size = child.node->GetContentSize();
    const float x = style.padX + (style.InnerWidth() - size.width) * style.alignX;
    y -= size.height;
    Place(child, {x, y, size.width, size.height});
    y -= style.gap;
  }
  contentHeight = count ? -y - style.gap + style.padY : 2 * style.padY;
}

void Flow::ArrangeRow(Box& box, const Style& style, float& contentHeight) {
  const bool grid = style.kind == Style::Kind::Grid;
  const float columns = static_cast<float>(style.columns);
  const float cell = grid ? (style.InnerWidth() - style.gap * (columns - 1)) / columns : style.InnerWidth();

  std::vector<Box*> line;
  float lineWidth = 0, y = -style.padY;
  const auto endLine = [&] {
    float height = 0;
    for (const Box* child : line) height = std::max(height, child->node->GetContentSize().height);
    float x = style.padX + (grid ? 0 : (style.InnerWidth() - lineWidth) * style.alignX);
    for (Box* child : line) {
      const Size size = child->node->GetContentSize();
      const float slot = grid ? cell : size.width;
      Place(*child, {x + (slot - size.width) / 2, y - (height + size.height) / 2, size.width, size.height});
      x += slot + style.gap;
    }
    if (!line.empty()) y -= height + style.gap;
    line.clear();
    lineWidth = 0;
  };
  for (Box& child : box.children) {
    if (!IsInFlow(child)) continue;
    // Containers of a row share what is left of it; everything else is as wide as it is.
    Arrange(child, {std::max(0.0f, grid ? cell : cell - lineWidth - (line.empty() ? 0 : style.gap)), 0});
    const float width = grid ? cell : child.node->GetContentSize().width;
    const float needed = lineWidth + (line.empty() ? 0 : style.gap) + width;
    const bool full =
        grid ? static_cast<int>(line.size()) == style.columns : needed > style.InnerWidth() + 0.5f;
    if (full && !line.empty()) endLine();
    lineWidth += (line.empty() ? 0 : style.gap) + width;
    line.push_back(&child);
  }
  endLine();
  contentHeight = -y - style.gap + style.padY;
}
