/*
 * Reads the tips from a JSON file, shuffles them and shows them in turn on the screen's view.
 * StartShowRandomTips has to fill the list before ShowRandomTip picks from it; with an empty list
 * neither the timer nor the first tip starts. The timer calls back into this object, which
 * therefore has to last as long as the screen's timers.
 */
#include "core/StartupTips.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/actions/Actions.h"
#include "engine/base/Dice.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/ZAVUILogicExtend.h"
#include "platform/files/FileUtil.h"

namespace {

constexpr Colour tipColour{150, 230, 255};

std::vector<std::string> ReadTips() {
  std::vector<std::string> tips;
  const std::string file = FileUtil::GetFileData(FileUtil::RelativePathToFullPath("core/updating_tips.json"));
  // A file that cannot be parsed holds no texts, so the list stays empty.
  for (const auto& tip : nlohmann::json::parse(file, nullptr, false))
    if (tip.is_string()) tips.push_back(tip);
  return tips;
}

}  // namespace

void StartupTips::StartShowRandomTips() {
  tips = ReadTips();
  if (tips.empty()) return;
  std::ranges::shuffle(tips, The<Dice>());
  screen.Every(5s, [this] { ShowRandomTip(); });
  ShowRandomTip();
}

void StartupTips::ShowRandomTip() {
  if (tip_node) tip_node->RemoveFromParent();
  const auto backdrop = std::make_shared<CZAVSprite>("core/bg_tips.png");
  const auto text = std::make_shared<CZAVLabel>(tips[next], 24);
  text->SetColor(tipColour);
  // Wraps round at the end: three tips come as 0, 1, 2, 0. The list is never empty here, so the
  // division holds.
  next = (next + 1) % tips.size();

  const Size size = backdrop->GetContentSize();
  text->SetAlign(TextAlign::Centre);
  // The text is centred on the backdrop, so 32 less in width leaves 16 free on either side.
  text->SetContentSize({size.width - 32, size.height});
  tip_node = std::make_shared<CZAVNode>();
  tip_node->SetContentSize(size);
  tip_node->SetAnchorPoint({0.5F, 0.5F});
  tip_node->SetPosition(320, 200);
  for (const NodePtr& part : {NodePtr(backdrop), NodePtr(text)}) {
    part->SetAnchorPoint({0.5F, 0.5F});
    part->SetPosition(size.width / 2, size.height / 2);
    tip_node->AddChild(part);
  }
  screen.GetView()->AddChild(tip_node);
  tip_node->SetOpacity(0);
  // Takes 1 + 2 + 1 = 4 of the five seconds between tips, so each has faded out before the next
  // replaces it.
  tip_node->RunAction(Sequence(FadeTo(1, 255), Delay(2), FadeTo(1, 0)));
}
