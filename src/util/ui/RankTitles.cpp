/*
 * Builds one node from two title pictures, put side by side and centred on a common height.
 */
#include "util/ui/RankTitles.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "engine/nodes/CZAVSprite.h"

namespace YRUIUtils {

NodePtr CreateGuanpinTitleNode(std::string_view ids) {
  auto title = std::make_shared<CZAVNode>();
  const Fields pictures{ids, "_"};
  // Both ids must be above 0: "3_0" or "1_2_3" gives the empty node.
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
  const float height = std::max(one.height, other.height);
  // The anchors are in the middle, so positions are centres: widths of 60 and 40 put them at 30
  // and 80 in a node 100 wide.
  first->SetPosition(one.width / 2, height / 2);
  second->SetPosition(one.width + other.width / 2, height / 2);
  title->SetContentSize({one.width + other.width, height});
  title->SetAnchorPoint({0.5f, 0.5f});
  return title;
}

}  // namespace YRUIUtils
