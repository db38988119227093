/*
 * Fills a character's portrait from her configuration row. The opener calls SetNpcData once the
 * window exists; until then the layout stands as it is. Most pictures are found by file names
 * built from the row's values, and ShowLiked turns the list of liked things into a row of icons.
 */
#include "data/config/Characters.h"
#include "data/config/Items.h"
#include "module/flowers/FlowerGift.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/StyledNodes.h"
#include "util/ui/Things.h"

/// The portrait of a character of the story: who that is, and which flowers please.
class YRFlowerNpcDetailLogic final : public ZAVUILogicExtend, public FlowerNpcDetail {
  // The node is used without a test, so the layout must have a sprite of each name asked for.
  CZAVSprite& Sprite(const char* name) { return *Child<CZAVSprite>(*this, name); }

  void SetNpcData(const NpcRow& npc) override {
    constexpr std::string_view pictures = "MIRELOT_M_RES/image/misc_new";
    // Every group except 1 and 2 counts as "mid", so group 3 gives "spt_new_npc_mid.png".
    const std::string_view palace = npc.ngroup == 1 ? "east" : npc.ngroup == 2 ? "west" : "mid";
    Child<CZAVLabel>(*this, "lbl_desc")->SetString(npc.sdesc);
    Sprite("sp_card").SetSpriteFilePathRelative(
        YRUtils::GetCardPicUrlByTypeAndId(npc.sicon, YRDefine::cardPicType::whole));
    Sprite("sp_shengxiao").SetSpriteFilePathRelative(fmt::format("{}/spt/{}.png", pictures, npc.ntwelve));
    Sprite("sp_rank").SetSpriteNameUsingBatch(fmt::format("title_rank_{}.png", npc.nrank));
    Sprite("sp_palace").SetSpriteFilePathRelative(fmt::format("{}/spt/spt_new_npc_{}.png", pictures, palace));
    Sprite("sp_name").SetSpriteFilePathRelative(fmt::format("{}/title/{}.png", pictures, npc.nnid));
    ShowLiked(npc.slike);
  }

  /// "item_?_shown", joined by ",".
  void ShowLiked(std::string_view liked) {
    constexpr int forCharacters = 35;
    constexpr float first = 125, step = 130, height = 110;
    Child<CZAVNode> shelf{*this, "node_like"};
    // Emptied first, so that a second call does not lay new icons over the old.
    shelf->RemoveAllChildren();
    float place = first;
    for (const std::string_view entry : YRUtils::split(liked, ",")) {
      const Fields parts{entry, "_"};
      const ItemRow& item = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[parts[0]];
      // For "1025_3_1" the item is 1025 and the last part, "1", lets it be shown; the middle part
      // is not read. Entries passed over leave no gap, because the place moves on only for an icon
      // that is made.
      if (parts[2] != "1" || item.stype != forCharacters) continue;
      const auto cell = YRUIUtils::CreateNodeByNode("award_icon", *shelf, *this);
      if (!cell) return;
      YRUIUtils::ShowThing(*cell, YRUIUtils::ShownItem(item),
                           {.picture = "sprite_icon", .frame = "sprite_icon_frame", .name = "label_name"});
      cell->SetAnchorPoint({0.5F, 0.5F});
      // The exchange gives the current place and moves on to the next: icons stand at 125, 255,
      // 385.
      cell->SetPosition(std::exchange(place, place + step), height);
    }
  }
};
REGISTER_LOGIC(YRFlowerNpcDetailLogic);
