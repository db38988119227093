/*
 * Turns marked-up text into format labels below a node. All paths end in AddLabel, which names the
 * label and adds it to the parent; the one-line paths first forbid line breaks. System messages
 * are looked up by id and filled with their values before the markup is read.
 */
#include "util/ui/TextLabels.h"

#include "common/Fields.h"
#include "common/Markup.h"
#include "data/config/Messages.h"
#include "util/chat/SystemMessages.h"

namespace {

constexpr std::string_view labelName = "fb_content";

std::shared_ptr<CZAVFormatLabel> AddLabel(CZAVNode& parent, const RichText& text) {
  auto label = std::make_shared<CZAVFormatLabel>(text);
  label->SetNodeName(labelName);
  parent.AddChild(label);
  return label;
}

}  // namespace

namespace YRUIUtils {

std::shared_ptr<CZAVFormatLabel> AddOneLine(CZAVNode& parent, std::string_view text, float lineWidth,
                                            float lineHeight, float fontSize, Colour colour) {
  RichText line =
      YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(text, lineWidth, lineHeight, fontSize, colour);
  line.neverChangeLine = true;
  return AddLabel(parent, line);
}

std::shared_ptr<CZAVFormatLabel> CreateOneLineFormatLabelInSystemChatNodeConfig(CZAVNode& parent,
                                                                                std::string_view text,
                                                                                Colour colour) {
  return AddOneLine(parent, text, 470, 28, 24, colour);
}

std::shared_ptr<CZAVFormatLabel> CreateFormatLabelByWordId(CZAVNode& parent, int messageId,
                                                           std::span<const std::string> values,
                                                           float lineWidth, float centreY) {
  constexpr Colour white{255, 255, 255};
  const std::string& content =
      ModelManager::GetJsonModel(YRDefine::JSON::system_message).GetContentByID(messageId);
  auto label = AddLabel(parent, YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(
                                    YRUtils::FillSystemMessage(content, values), lineWidth, 30, 28, white));
  // Half the height is taken off so that centreY is the middle: for 100 and a label 40 high, y is
  // 80.
  label->SetPosition(label->GetPositionX(), centreY - label->GetContentSize().height / 2);
  return label;
}

void CreateOneLineSystemMsgInNode(CZAVNode& node, std::string_view message, TextAlign align) {
  constexpr Colour paleGold{255, 230, 162};
  // Comes before the early return, so a message without fields leaves the node empty.
  node.RemoveAllChildren();
  std::vector<std::string_view> fields = YRUtils::split(message, "#");
  if (fields.empty()) return;
  const std::string& content =
      ModelManager::GetJsonModel(YRDefine::JSON::system_message).GetContentByID(fields.front());
  // What stays are the values: "12#Ann#3" asks for message 12 and fills it with "Ann" and "3".
  fields.erase(fields.begin());
  const auto label = CreateOneLineFormatLabelInSystemChatNodeConfig(
      node, YRUtils::FillSystemMessage(content, fields), paleGold);

  const Size room = node.GetContentSize();
  const float width = label->GetContentSize().width;
  // Shrinks but never enlarges: a line of 400 in a room of 300 gets 0.75, one of 200 keeps 1. A
  // node without width also keeps 1, as the quotient would make the line vanish.
  const float scale = room.width > 0 && width > room.width ? room.width / width : 1;
  label->SetScale(scale);
  label->SetAnchorPoint({0.5f, 0.5f});
  // The anchor is the label's middle, so a left-aligned line stands half its drawn width from the
  // edge: 200 wide in a room of 300, x is 100; centred it is 150.
  label->SetPosition(align == TextAlign::Left ? width * scale / 2 : room.width / 2, room.height / 2);
}

}  // namespace YRUIUtils
