#include "framework/lists/ListTip.h"

#include "engine/actions/Actions.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"

namespace {

constexpr int ringTag = 1, wordTag = 2;

/// Shows one of the two; a tip that lacks either is left alone.
void Show(CZAVNode* tip, bool waiting) {
  CZAVNode* const ring = tip ? tip->GetChildByTag(ringTag) : nullptr;
  CZAVNode* const word = tip ? tip->GetChildByTag(wordTag) : nullptr;
  if (!ring || !word) return;
  ring->StopAllActions();
  ring->SetVisible(waiting);
  word->SetVisible(!waiting);
  if (waiting) ring->RunAction(RepeatForever(RotateBy(0.8, 360)));
  tip->SetVisible(true);
}

}  // namespace

namespace ListTip {

NodePtr Make(std::string_view nodeName, float width, Colour ofWords) {
  auto tip = std::make_shared<CZAVNode>();
  tip->SetNodeName(nodeName);
  tip->SetContentSize({width, 60});
  tip->SetAnchorPoint({0.5f, 0.5f});
  auto word = std::make_shared<CZAVLabel>("", 20.0f);
  word->SetColor(ofWords);
  word->SetAlign(TextAlign::Centre);
  word->SetWrapWidth(width - 40);
  for (const auto& [node, tag] :
       {std::pair<NodePtr, int>{std::make_shared<CZAVSprite>("theme/spinner"), ringTag},
        std::pair<NodePtr, int>{word, wordTag}}) {
    node->SetAnchorPoint({0.5f, 0.5f});
    node->SetPosition(width / 2, 30);
    tip->AddChild(node, 0, tag);
  }
  tip->SetVisible(false);
  return tip;
}

void SetText(CZAVNode& tip, std::string_view text) {
  if (auto* word = dynamic_cast<CZAVLabel*>(tip.GetChildByTag(wordTag))) word->SetString(text);
}

void ShowWait(CZAVNode* tip) { Show(tip, true); }
void ShowNoData(CZAVNode* tip) { Show(tip, false); }

}  // namespace ListTip
