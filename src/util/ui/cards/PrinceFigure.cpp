/*
 * Draws a prince either as a small card or as a dressed figure. The figure is built in layers:
 * each place has its own sprite, place 1 has two, and a dress is put on by giving its sprite a
 * picture.
 */
#include "util/ui/cards/PrinceFigure.h"

#include <fmt/format.h>

#include "data/config/Princes.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/SmallCard.h"

namespace YRUIUtils {

void ShowPrince(CZAVNode& smallCard, const ShownPrince& prince) {
  SetSmallCardNodeIcon(smallCard, fmt::format("MIRELOT_M_RES/image/prince/show/{}.png", prince.sex));
  SetSmallCardNodeName(smallCard, prince.name);
  // Level 0 hides the level, and its label is then left unwritten.
  ShowLevelInSmallCardNode(smallCard, prince.level > 0);
  if (prince.level > 0) SetLevelInSmallCardNode(smallCard, prince.level);
}

void UpdateCardDataGrid_SetPracticeShow(CZAVNode& figure, const std::vector<PrinceDress>& worn, int gender) {
  constexpr int places = 8;
  PartOf<CZAVSprite>(figure, "sprite_show")->SetSpriteFilePathRelative(YRUtils::GetPrinceClothPath(gender));
  // Every place is reset first, or a piece no longer worn would stay on the figure.
  for (int place = 1; place <= places; ++place) SetPracticeShow(figure, gender, place, "");
  const auto& dresses = ModelManager::GetJsonModel(YRDefine::JSON::tzarevichFashion);
  // The dress's row in the table names its place. A dress without a row is skipped, and of two for
  // one place the later in the list wins.
  for (const PrinceDress& dress : worn)
    if (const PrinceFashionRow* row = dresses.GetItemInfoByID(dress.dressId))
      SetPracticeShow(figure, gender, row->ntype, std::to_string(dress.dressId));
}

void SetPracticeShow(CZAVNode& figure, int gender, int place, std::string_view dressId) {
  const std::vector<std::string> pictures = YRUtils::GetPrinceClothShowPath(gender, place, dressId);
  // Place 1 reads two pictures, so the list must hold at least two for it; the other places read
  // the first alone.
  if (place == 1) {
    PartOf<CZAVSprite>(figure, "sprite_place_1_1")->SetSpriteFilePathRelative(pictures[0]);
    PartOf<CZAVSprite>(figure, "sprite_place_1_2")->SetSpriteFilePathRelative(pictures[1]);
    return;
  }
  const auto layer = PartOf<CZAVSprite>(figure, fmt::format("sprite_place_{}", place));
  // Place 2 stays visible even with "", while places 3 to 8 are hidden by it.
  const bool isDressed = place == 2 || !dressId.empty();
  layer->SetVisible(isDressed);
  if (isDressed) layer->SetSpriteFilePathRelative(pictures[0]);
}

}  // namespace YRUIUtils
