/*
 * Fills a quiz answer with its marked-up text and shows at most one of two verdict pictures.
 */
#include "util/ui/QuizOption.h"

#include "common/Markup.h"
#include "engine/nodes/AddNode.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/PartOf.h"

namespace YRUIUtils {

void ShowVerdict(CZAVNode& option, Verdict verdict) {
  // Both are set each time, so `None` hides a verdict shown before.
  PartOf(option, "spt_correct")->SetVisible(verdict == Verdict::Right);
  PartOf(option, "spt_wrong")->SetVisible(verdict == Verdict::Wrong);
}

void ShowOption(CZAVNode& option, std::string_view text, Verdict verdict) {
  constexpr float lineHeight = 28, size = 24;
  constexpr Colour ink{100, 0, 0};
  ShowVerdict(option, verdict);
  const auto content = PartOf(option, "node_content");
  // Takes out the earlier text, which would otherwise stay there together with the new one.
  content->RemoveAllChildren();
  const Size room = content->GetContentSize();
  const auto words =
      YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(text, room.width, lineHeight, size, ink);
  AddCentred(*content, std::make_shared<CZAVFormatLabel>(words), {room.width / 2, room.height / 2})
      ->SetNodeName("fb_content");
}

}  // namespace YRUIUtils
