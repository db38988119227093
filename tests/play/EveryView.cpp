#include "tests/play/EveryView.h"

#include <algorithm>

#include "engine/nodes/Stage.h"

namespace {

bool IsAbove(const CZAVNode& node) {
  using namespace YRDefine::Logic;  // NOLINT
  for (const CZAVNode* above = &node; above; above = above->GetParent()) {
    for (const std::string_view shared : {main, chat_roll, common_bottom, common_top})
      if (const auto* part = FindLogic<ZAVUILogicExtend>(shared); part && above == part->GetView())
        return false;
    if (above == &The<Stage>().Windows()) return true;
  }
  return false;
}

bool IsTime(std::string_view text) {
  for (std::size_t i = 1; i < text.size(); ++i)
    if ((text[i] == ':' || text[i] == 's' || text[i] == '%') &&
        std::isdigit(static_cast<unsigned char>(text[i - 1])))
      return true;
  return false;
}

void Collect(const CZAVNode& node, Seen::Texts& texts) {
  const std::string& name = node.GetNodeName();
  if (!node.GetIsVisible() || !IsAbove(node) || name == "lbl_lvl" || name.starts_with("lbl_time_")) return;
  const std::string text = node.GetShownText();
  if (!text.empty() && !IsTime(text)) texts.push_back(name + ": " + text);
  for (const NodePtr& child : node.GetChildren()) Collect(*child, texts);
}

Seen::Texts Without(const Seen::Texts& all, const Seen::Texts& others) {
  Seen::Texts rest;
  std::ranges::set_difference(all, others, std::back_inserter(rest));
  return rest;
}

}  // namespace

void ExpectSame(const Seen& before, const Seen& after) {
  EXPECT_THAT(Without(before.texts, after.texts), testing::IsEmpty()) << after.where << " has lost them";
  EXPECT_THAT(Without(after.texts, before.texts), testing::IsEmpty()) << after.where << " shows them instead";
}

void EveryView::Wait(std::chrono::milliseconds time) {
  constexpr auto frame = 100ms;
  for (; time > 0ms; time -= frame) {
    loop.settle();
    loop.Step(frame.count());
  }
}

void EveryView::Show(const NamedView& view) {
  if (!FindLogic<MainScene>(YRDefine::Logic::main)) {
    LogIn();
    Wait(4s);
  }
  YRUtils::BackToMainLogic();
  Wait(100ms);
  Open({view.name, view.layout});
  Wait(500ms);
}

bool EveryView::HasOpenedMore() const {
  return std::ranges::any_of(player.Screens(), [this](const std::string& screen) {
    return std::ranges::count(standing, screen) == 0;
  });
}

void EveryView::CloseWhatHasOpened() {
  if (Stands()) return;
  for (const std::string& screen : player.Screens())
    if (std::ranges::count(standing, screen) == 0) ZAVLogicUtil::CloseIfOpen(screen);
  Wait(100ms);
}

std::vector<std::string> EveryView::Buttons() const {
  std::vector<std::string> names;
  for (const NodePtr& node : player.Tappable())
    if (IsAbove(*node)) names.push_back(node->GetNodeName());
  return names;
}

Seen::Texts EveryView::InView() const {
  Seen::Texts texts = Buttons();
  for (const NodePtr& window : The<Stage>().Windows().GetChildren())
    if (IsAbove(*window)) Collect(*window, texts);
  std::ranges::sort(texts);
  return texts;
}
