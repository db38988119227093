/*
 * Fills a row with one line of a scene, told or spoken. The style function and the fill function
 * both branch on isTold, so the row has to be built in the style chosen for the same line.
 */
#include "util/ui/rows/StoryRows.h"

#include <string>

#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/PartOf.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/HeadAnimations.h"

namespace YRUIUtils {

std::string_view StyleOfStoryLine(const StoryLine& line) {
  return line.isTold ? "datagrid_bubble_aside" : "datagrid_bubble_normal";
}

void ShowStoryLine(CZAVNode& row, const StoryLine& line) {
  constexpr Colour brown{85, 15, 0};
  const float width = line.isTold ? 500 : 380;
  PartOf<CZAVFormatLabel>(row, "fb_content")
      ->SetText({.runs = {{.text = std::string(line.text), .picture = "", .colour = brown, .size = 24}},
                 .lineWidth = width,
                 .lineHeight = 35});
  // A told line has no speaker, so the bubble and card steps apply to spoken lines alone.
  if (line.isTold) return;

  SetShowSideInNormalChatNode(row, line.side, {.contentLeft = 65, .contentRight = -30, .bubbles = 0});
  SetBubbles(row, {"sprite9_bubble1", "sprite9_bubble3", {35, 0}, {-35, 0}});
  const auto speaker = PartOf(row, GetSmallCardNodeInNormalChatNode(line.side));
  ShowNameNodeInSmallCardNode(*speaker, false);
  // With no icon id the card keeps the picture it has.
  if (!line.speakerIcon.empty()) SetSmallCardNodeIconByIconID(*speaker, line.speakerIcon);
  ActionInSmallCardNode(*speaker, line.face);
}

}  // namespace YRUIUtils
