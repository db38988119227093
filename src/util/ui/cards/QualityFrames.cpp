/*
 * Turns a quality into the name of a frame sprite, then sets it on a sprite or lays it over a node
 * as a new child.
 */
#include "util/ui/cards/QualityFrames.h"

#include <fmt/format.h>

#include <algorithm>

#include "data/config/Items.h"
#include "engine/nodes/CZAVSprite.h"

namespace YRUIUtils {

// Numbers outside 1 to 7 take the nearest end: 9 for a head gives spt_frame_07.png, 0 for a thing
// gives spt_frame3_01.png.
std::string FrameOfQuality(int quality, bool ofHead) {
  return fmt::format("spt_frame{}_0{}.png", ofHead ? "" : "3", std::clamp(quality, 1, 7));
}

void SetSptFrameWithQuality(CZAVSprite& frame, int quality, bool ofHead) {
  frame.SetSpriteNameUsingBatch(FrameOfQuality(quality, ofHead));
}

// Each call adds another centred frame and removes none, so call it once per node.
void AddFrameOfQuality(CZAVNode& node, int quality, bool ofHead) {
  const auto frame = CZAVSprite::CreateSpriteBySpriteNameUsingBatch(FrameOfQuality(quality, ofHead));
  frame->SetAnchorPoint({0.5f, 0.5f});
  frame->SetPosition(node.GetContentSize().width / 2, node.GetContentSize().height / 2);
  node.AddChild(frame, 2);
}

void AddFrameOfItem(CZAVNode& node, int itemId, bool ofHead) {
  if (const ItemRow* item = ModelManager::GetJsonModel(YRDefine::JSON::item_define).Find(itemId))
    AddFrameOfQuality(node, item->quality, ofHead);
}

}  // namespace YRUIUtils
