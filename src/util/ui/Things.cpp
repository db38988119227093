/*
 * Gathers what to show of a thing in a ShownThing, from an item row or an award text, and
 * ShowThing writes that into the nodes of a cell.
 */
#include "util/ui/Things.h"

#include "data/config/Items.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartIfAny.h"
#include "engine/nodes/PartOf.h"
#include "util/things/Awards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"

namespace YRUIUtils {

ShownThing ShownItem(const ItemRow& item, std::optional<std::int64_t> count) {
  return {YRUtils::GetPropPicUrl(item.icon), FrameOfQuality(item.quality, false), item.name,
          count ? std::to_string(*count) : ""};
}

ShownThing ShownAward(std::string_view award) {
  AwardDisplay shown = YRUtils::Get_Award_By_Config(award);
  ShownThing thing{std::move(shown.picture), std::move(shown.frame), std::move(shown.name), ""};
  // The count may come within the name: "Silver*500" becomes the name "Silver" and the count
  // "*500". The tail is copied before the name is cut.
  if (const auto star = thing.name.find('*'); star != std::string::npos) {
    thing.count = thing.name.substr(star);
    thing.name.resize(star);
  }
  return thing;
}

void ShowThing(CZAVNode& cell, const ShownThing& thing, const ThingNodes& nodes) {
  PartOf<CZAVSprite>(cell, nodes.picture)->SetSpriteFilePathRelative(thing.picture);
  // An empty frame leaves the sprite as it was, while empty texts are passed on.
  if (!thing.frame.empty()) PartOf<CZAVSprite>(cell, nodes.frame)->SetSpriteNameUsingBatch(thing.frame);
  SetTextIfAny(cell, nodes.name, thing.name);
  SetTextIfAny(cell, nodes.count, thing.count);
}

}  // namespace YRUIUtils
