/*
 * Builds the nodes that show a player's titles. A combined title is parsed from its two ids and
 * laid out from the sizes of the two pictures, while a special title takes both its still picture
 * and its animation from the name in its table row. Callers get new nodes that they must add to a
 * parent themselves.
 */
#include "util/ui/rows/RankTitles.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "data/config/Titles.h"
#include "engine/nodes/AddNode.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/Effects.h"

namespace {

const Effects titleEffects{
    {"meili/tag/",
     2,
     {{.picture = "spark",
       .copies = 10,
       .size = {18, 4},
       .way = {30, 130},
       .colour = {255, 214, 120},
       .scatters = true}}},
};

}  // namespace

namespace YRUIUtils {

NodePtr CreateGuanpinTitleNode(std::string_view ids) {
  auto title = std::make_shared<CZAVNode>();
  const Fields pictures{ids, "_"};
  // Both ids must be positive: "3_12" passes, while "3", "0_12" and "3_12_5" give the empty node.
  if (pictures.size() != 2 || pictures.Number(0) <= 0 || pictures.Number(1) <= 0) return title;
  const auto make = [&](std::size_t index) {
    auto picture = CZAVSprite::CreateSpriteBySpriteNameUsingBatch(
        fmt::format("spt_new_guanquan_name_{}.png", pictures.Number(index)));
    picture->SetAnchorPoint({0.5f, 0.5f});
    title->AddChild(picture);
    return picture;
  };
  const auto first = make(0), second = make(1);
  const Size one = first->GetContentSize(), other = second->GetContentSize();
  // Positions are centres, because the pictures are anchored in their middle. Pictures of 60 x 20
  // and 40 x 30 get a height of 30, centres at x 30 and 80 with y 15, and a title of 100 x 30.
  const float height = std::max(one.height, other.height);
  first->SetPosition(one.width / 2, height / 2);
  second->SetPosition(one.width + other.width / 2, height / 2);
  title->SetContentSize({one.width + other.width, height});
  title->SetAnchorPoint({0.5f, 0.5f});
  return title;
}

std::string GetSpecialTitlePicture(const PloyTitleRow& title) {
  return fmt::format("MIRELOT_M_RES/image/meili/tag/{}.png", title.sextend);
}

std::shared_ptr<CZAVSWFNode> CreateSparklingTitle(const PloyTitleRow& title) {
  // Only ids 3001 to 3003 have an animation, so callers must expect null for the rest.
  if (title.ntid < 3001 || title.ntid > 3003) return nullptr;
  constexpr Size size{275, 86};
  auto animation = std::make_shared<CZAVSWFNode>();
  animation->InitWithSWFRelativePath(fmt::format("MIRELOT_M_RES/image/meili/tag/{}.swf", title.sextend),
                                     false);
  animation->SetSize(size.width, size.height);
  animation->SetAnchorPoint({0.5f, 0.5f});
  AddSprite(*animation, GetSpecialTitlePicture(title), {size.width / 2, size.height / 2})
      ->SetContentSize({230, 50});
  animation->SetRepeats(true);
  animation->Play();
  return animation;
}

}  // namespace YRUIUtils
