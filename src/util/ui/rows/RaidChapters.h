#pragma once

#include <string_view>

class CZAVNode;

/// A cell of the raid's chapters.
namespace YRUIUtils {

/// One of `YRDefine::raidState`. A chapter that was cleared, or is on, can be played anew for a price.
void SetStateInRaidChapterNode(CZAVNode& cell, int state);
void SetNameInRaidChapterNode(CZAVNode& cell, std::string_view name);

}  // namespace YRUIUtils
