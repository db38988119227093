/*
 * Fills the figure part of a wardrobe page from one costume and the player's own data: the
 * pictures and the worn mark first, then the labels. It keeps no state, so a page can call it
 * again for another costume.
 */
#include "module/wardrobe/Figure.h"

#include <fmt/format.h>

#include "data/config/Cards.h"
#include "data/config/Characters.h"
#include "engine/graphics/DarkTheme.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"

void ShowFigure(ZAVUILogicExtend& page, const Costume& costume, bool isWorn) {
  CZAVNode& view = *page.GetView();
  const auto write = [&view](const char* label, std::string_view text) { SetText(view, label, text); };
  PartOf<CZAVSprite>(view, "sp_cloth")->SetSpriteFilePathRelative(costume.GetPicture());
  // The board goes by the player's gender and not by the costume.
  PartOf<CZAVSprite>(view, "sp_cloth_board")
      ->SetSpriteFilePathRelative(
          YRUtils::GetRoleClothBoardImageUrlWithGender(YRCacheManager::GetRoleInfoModel().GetRoleGender()));
  PartOf(view, "sp_equip")->SetVisibleAndRespondTouchRecur(isWorn);

  write("lbl_cloth_name", costume.row.b);
  constexpr Colour tooYoung = Theme::brightRed, oldEnough{255, 241, 175};
  write("label_lv", std::to_string(costume.row.h));
  // Reaching the level is enough: for a costume of level 20, a player of 19 sees red and one of 20
  // does not.
  PartOf<CZAVLabel>(view, "label_lv")
      ->SetColor(YRCacheManager::GetRoleInfoModel().GetRoleLv() < costume.row.h ? tooYoung : oldEnough);
  write("label_sex", costume.GetWearers());
  // A costume that she owns without a skill can't be raised any further.
  const bool canGrow = costume.skill || !costume.isOwned;
  // A costume that is not owned shows its record against the highest level even when it has no
  // skill.
  write("label_upgrade",
        canGrow ? fmt::format("{}/{}", costume.record.lv, Costume::highestLevel) : std::string("0/0"));
  write("label_wash", canGrow ? fmt::format("{}/{}", costume.GetSkillLevel(), Costume::highestSkillLevel)
                              : std::string("0/0"));
  const auto [text, colour] = costume.GetTimeLeft();
  write("label_time", text);
  PartOf<CZAVLabel>(view, "label_time")->SetColor(colour);
}
