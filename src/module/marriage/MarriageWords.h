#pragma once

#include <initializer_list>
#include <string>

#include "common/Markup.h"
#include "data/config/Messages.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "util/chat/SystemMessages.h"

/// A system message in the windows that tell how something of the marriage went.
inline void ShowWords(CZAVFormatLabel& label, int messageId, std::initializer_list<std::string> values) {
  constexpr Colour pale{255, 246, 224};
  const std::string& content =
      ModelManager::GetJsonModel(YRDefine::JSON::system_message).GetContentByID(messageId);
  label.SetText(YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(
      YRUtils::FillSystemMessage(content, std::span(values.begin(), values.size())), 480, 30, 23, pale));
}
