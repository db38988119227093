#pragma once

#include <memory>

#include "engine/nodes/CZAVNode.h"

/// What a list says where rows are missing: a turning ring while it waits for them, or a word that there are
/// none. The ring has the tag 1, the word the tag 2. Over a picture the word stands on a plate.
namespace ListTip {

NodePtr Make(std::string_view nodeName, float width, bool onPlate);
void SetText(CZAVNode& tip, std::string_view text);
void ShowWait(CZAVNode* tip);
void ShowNoData(CZAVNode* tip);

}  // namespace ListTip
