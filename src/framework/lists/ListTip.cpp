/*
 * Makes the node that a list shows in place of missing rows, and switches it between a turning
 * ring and a word. The parts are found by their tags, so the functions need no state besides the
 * tip itself. A new tip is hidden until one of the two is shown.
 */
#include "framework/lists/ListTip.h"

#include "engine/actions/Actions.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/AddNode.h"
#include "engine/nodes/CZAVSprite9.h"

namespace {

constexpr int ringTag = 1, wordTag = 2, plateTag = 3;

/// Shows one of the two; a tip that lacks either is left alone.
void Show(CZAVNode* tip, bool waiting) {
  CZAVNode* const ring = tip ? tip->GetChildByTag(ringTag) : nullptr;
  CZAVNode* const word = tip ? tip->GetChildByTag(wordTag) : nullptr;
  if (!ring || !word) return;
  tip->StopAllActions();
  // Otherwise a repeated wait would start a second endless rotation on top of the first.
  ring->StopAllActions();
  ring->SetVisible(waiting);
  word->SetVisible(!waiting);
  if (CZAVNode* plate = tip->GetChildByTag(plateTag)) plate->SetVisible(!waiting);
  if (waiting) ring->RunAction(RepeatForever(RotateBy(0.8, 360)));
  tip->SetVisible(true);
}

}  // namespace

namespace ListTip {

NodePtr Make(std::string_view nodeName, float width, bool onPlate) {
  auto tip = std::make_shared<CZAVNode>();
  tip->SetNodeName(nodeName);
  tip->SetContentSize({width, 60});
  tip->SetAnchorPoint({0.5f, 0.5f});
  if (onPlate) {
    const auto plate = AddCentred(*tip, std::make_shared<CZAVSprite9>("theme/toast"), {width / 2, 30});
    plate->SetTag(plateTag);
  }
  auto word = std::make_shared<CZAVLabel>("", 20.0f);
  word->SetColor(onPlate ? Theme::paleGold : Theme::fadedInk);
  word->SetAlign(TextAlign::Centre);
  // Leaves 20 free on either side: a width of 300 wraps the text at 260.
  word->SetWrapWidth(width - 40);
  for (const auto& [node, tag] :
       {std::pair<NodePtr, int>{std::make_shared<CZAVSprite>("theme/spinner"), ringTag},
        std::pair<NodePtr, int>{word, wordTag}}) {
    node->SetAnchorPoint({0.5f, 0.5f});
    // Both share one spot, as only one is visible at a time.
    node->SetPosition(width / 2, 30);
    tip->AddChild(node, 0, tag);
  }
  tip->SetVisible(false);
  return tip;
}

void SetText(CZAVNode& tip, std::string_view text) {
  auto* const word = dynamic_cast<CZAVLabel*>(tip.GetChildByTag(wordTag));
  if (!word) return;
  word->SetString(text);
  // Measured after the new text is set, so the plate follows it: a text of 100 by 24 gets a plate
  // of 144 by 46.
  const Size size = word->GetContentSize();
  if (CZAVNode* plate = tip.GetChildByTag(plateTag))
    plate->SetContentSize({size.width + 44, size.height + 22});
}

void ShowWait(CZAVNode* tip) { Show(tip, true); }
void ShowNoData(CZAVNode* tip) { Show(tip, false); }

}  // namespace ListTip
