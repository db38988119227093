#pragma once

#include <string_view>

#include "util/ui/SpeechBubbles.h"

/// A line of a scene in the story or before a raid.
struct StoryLine {
  std::string_view text;
  bool isTold = false;  // by nobody, between what is spoken
  SpeakerSide side = SpeakerSide::Left;
  std::string_view speakerIcon{};  // of a role card, "" for none
  std::string_view face{};         // one of `YRDefine::faceType`
};

namespace YRUIUtils {

std::string_view StyleOfStoryLine(const StoryLine& line);
/// Fills a new row.
void ShowStoryLine(CZAVNode& row, const StoryLine& line);

}  // namespace YRUIUtils
