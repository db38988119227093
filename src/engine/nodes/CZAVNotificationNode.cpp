/*
 * Shows a short text on a nine-slice plate that takes its size from the text. Both SetNotification
 * forms end in the RichText one, which measures the label, adds the margins and stops a running
 * fade. The fade is a tagged action, so that StopFadeAction can find it and bring the opacity
 * back.
 */
#include "engine/nodes/CZAVNotificationNode.h"

#include "engine/actions/Actions.h"
#include "engine/base/Game.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/Pictures.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/CZAVFormatLabel.h"

namespace {
constexpr int fadeTag = -24;
constexpr float widestLine = 460, letterSize = 26;
constexpr Size plateMargin{32, 18};
}  // namespace

CZAVNotificationNode::CZAVNotificationNode() : label(std::make_shared<CZAVFormatLabel>()) {
  SetAnchorPoint({0.5F, 0.5F});
  label->SetPosition(plateMargin.width, plateMargin.height);
  AddChild(label);
}

void CZAVNotificationNode::SetNotification(std::string_view text) {
  RichText::Run run{.text = std::string(text), .colour = Theme::paleGold, .size = letterSize};
  SetNotification(RichText{.runs = {std::move(run)}, .lineWidth = widestLine, .centred = true});
}

void CZAVNotificationNode::SetNotification(const RichText& text) {
  label->SetText(text);
  const Size size = label->GetContentSize();
  // The margin counts on both sides: a label of 200 by 30 gives a plate of 264 by 66.
  SetContentSize({size.width + 2 * plateMargin.width, size.height + 2 * plateMargin.height});
  // Without this a text set during a fade would go on vanishing.
  StopFadeAction();
}

void CZAVNotificationNode::RunFadeOutAction(Seconds time) { RunAction(FadeOut(time)).WithTag(fadeTag); }

void CZAVNotificationNode::StopFadeAction() {
  StopActionByTag(fadeTag);
  SetOpacity(255);
}

void CZAVNotificationNode::Draw(Canvas& canvas, const Affine& toStage, Colour tint) {
  const Size size = GetContentSize();
  canvas.DrawNineSlice(The<Pictures>().Find("theme/toast"), toStage, {0, 0, size.width, size.height},
                       Theme::margins, tint);
}
