/*
 * Draws cards, tiles, team slots, meters and badges from the real layouts and tables and takes one
 * picture for each test. Every cell is hung first and then filled by the same functions that the
 * game's screens use. The values are picked to reach the edges of a layout, such as empty cards,
 * very long numbers and locked slots. Where something moves, the game runs for a moment before the
 * picture is taken.
 */
#include "common/CountBadge.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRTaskCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "data/config/TeamPlaces.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "tests/GalleryTest.h"
#include "util/ui/cards/BigCard.h"
#include "util/ui/cards/CardCells.h"
#include "util/ui/cards/CardFace.h"
#include "util/ui/cards/CardFaceParts.h"
#include "util/ui/cards/CardMarks.h"
#include "util/ui/cards/PrinceFigure.h"
#include "util/ui/cards/QualityFrames.h"
#include "util/ui/cards/TeamSlot.h"
#include "util/ui/Meters.h"
#include "util/ui/rows/TaskNode.h"

using ModelManager::GetJsonModel;

namespace {

// The id serves as uuid too. As it is not 0, the card counts as owned and shows the level and
// experience given here, not those of a fresh card. RefreshCardConfig gets no row, so the id has
// to lead to the right one.
CardPtr Own(int id, int type, int level, int exp) {
  auto card = std::make_shared<YRCardItemModel>(CardRecord{.card_uuid = id,
                                                           .card_id = id,
                                                           .card_type = static_cast<std::uint8_t>(type),
                                                           .card_level = static_cast<std::int16_t>(level),
                                                           .card_exp = exp});
  card->RefreshCardConfig();
  return card;
}

}  // namespace

TEST_F(GalleryTest, CardFaces) {
  YRUIUtils::SetInfoInCardInfoNode(Hang("card_info"), Own(3201, 1, 36, 400));
  YRUIUtils::SetInfoInCardInfoNode(Hang("card_info"), Own(34001, 3, 120, 9000));
  // A null card gives the empty face, drawn beside the filled ones for comparison.
  YRUIUtils::SetInfoInCardInfoNode(Hang("card_info"), nullptr);
  YRUIUtils::SetTreasureFragmentInfo(Hang("card_info"), GetJsonModel(YRDefine::JSON::item_define)[6003]);
  Picture("card-faces");
}

TEST_F(GalleryTest, MoreCardFaces) {
  YRUIUtils::SetInfoInCardInfoNode(Hang("card_info"), Own(6201, 1, 1, 0));
  // Six digits at both ends make a long attack text, which shows whether the label still fits.
  const PlayerTeam::RoleCard other{.id = 1001, .level = 120, .attackLow = 123456, .attackHigh = 234567};
  YRUIUtils::SetRoleCardInfoOfOthers(Hang("card_info"), &other);
  CZAVNode& raid = Hang("card_info");
  YRUIUtils::SetInfoInCardInfoNode(raid, Own(3101, 1, 1, 0));
  // Applied after the card has been filled in, as it restyles what is there.
  YRUIUtils::SetStyleInCardInfoNodeInRaid(raid);
  YRUIUtils::SetInfoInCardInfoNode(Hang("card_info"), Own(-1, 1, 1, 0));
  // Gives the moving parts time to start, so that the picture does not catch them in their first
  // frame.
  Run(300ms);
  Picture("more-card-faces");
}

TEST_F(GalleryTest, CardTiles) {
  const auto& cards = GetJsonModel(YRDefine::JSON::card_define);
  for (const int id : {1001, 3201, 6201, -1}) {
    CZAVNode& card = Hang("big_card");
    // The level comes from the id by whole division: 1001 gives 20, 3201 gives 64, 6201 gives 124
    // and -1 gives 0.
    YRUIUtils::SetInfoInBigCardNodeByCardItemModel(card, *Own(id, 1, id / 50, 0));
    YRUIUtils::SetSelectSpriteInBigCardNode(card, id == 3201);
  }
  // One count below and one above five, to have stars and moons side by side.
  for (const int stars : {3, 7}) YRUIUtils::SetStarsNodeInHorStarsNode(Hang("star_row"), stars);
  for (const int id : {3201, 6201}) {
    CZAVNode& cell = Hang("card_cell");
    YRUIUtils::UpdateCardDataGrid_SetRoleSprite(cell, cards[id]);
    YRUIUtils::UpdateCardDataGrid_SetCardStars(cell, cards[id].quality);
    YRUIUtils::UpdateCardDataGrid_SetRebornIcon(cell, cards[id].lvshow);
    YRUIUtils::SetCardSelectedInStarCard(cell, id == 3201);
  }
  YRUIUtils::SetCombSkillRoleCardInfoByRoleCardConfigId(Hang("combo_skill_card"), 6201);

  const PosConfigRow& extra = GetJsonModel(YRDefine::JSON::posconfig)[2];
  // The four states of a slot: taken, open, locked until a level, and locked by a place with
  // conditions of its own. The slots hold pointers into the tables, whose rows must stay where
  // they are while the loop runs.
  const TeamSlot slots[]{
      {.card = &cards[3201]}, {}, {.islock = true, .nextUnlockLvl = 30}, {.islock = true, .model = &extra}};
  for (const TeamSlot& slot : slots) {
    CZAVNode& cell = Hang("team_slot");
    // Only the first slot has a card. The others take the cover of quality 1, since there is no
    // card to ask.
    YRUIUtils::SetSptFrameWithQuality(*PartOf<CZAVSprite>(cell, "spt_cover"),
                                      slot.card ? slot.card->quality : 1, false);
    YRUIUtils::UpdateRoleInfoInTeamDataGrid(cell, slot);
  }
  Picture("card-tiles");
}

TEST_F(GalleryTest, MetersAndBadges) {
  YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  // The fillers want the cell itself, which is the first child of the hung node. The renown grows
  // with the square of the rank: 0, 150 and 54,150.
  for (const int rank : {0, 1, 19})
    YRUIUtils::SetRenown(*Hang("renown").GetChildren().front(), rank, 150 * rank * rank);
  for (const int honour : {0, 123'456'789})
    YRUIUtils::SetHonour(*Hang("honour").GetChildren().front(), honour);
  YRUIUtils::SetEquipCardAttrNodeInfo(Hang("attribute"), 'F', "Highest defence +100.5%");
  for (const char* cook : {"3_120", ""}) {
    // UpdateCookLvInfo gets nothing but a node, so the level must be in the role's cache
    // beforehand. The empty text stands for a role without one.
    role.UpdateCookLv(cook);
    YRUIUtils::UpdateCookLvInfo(Hang("cook_level"));
  }
  for (const int task : {1001, 1030}) {
    const TaskRecord record{.task_id = task, .task_state = static_cast<std::uint8_t>(task == 1001 ? 1 : 2)};
    CZAVNode& button = Hang("task_node");
    YRUIUtils::SetTaskNodeByTaskInfo(button, &record);
    // The shared pointer keeps the badge alive between leaving its first parent and joining the
    // button. It has to leave before it is added, as a node has one parent at a time.
    const NodePtr badge = Hang("count_badge").GetChildren().front();
    badge->RemoveFromParent();
    badge->SetPosition(210, 0);
    button.AddChild(badge);
    YRUIUtils::UpdateMsgNotifyNumHandler(badge.get(), task == 1001 ? 5 : 99);
  }
  YRUIUtils::UpdateCardDataGrid_SetPracticeShow(Hang("prince_figure"), {{101}, {201}, {301}, {401}}, 1);
  Run(300ms);
  Picture("meters-and-badges");
}
