/*
 * Writes one player's data into the named parts of a list row. The functions hold no state: they
 * look up their nodes in the given row by name and set them at once, so a list calls those whose
 * nodes its row style contains. The chance line also depends on our own level, read from the role
 * cache at the moment of the call. The whisper row builds on the head function and adds the unread
 * count, the last message and its time.
 */
#include "util/ui/rows/PlayerRows.h"

#include "common/Markup.h"
#include "common/ServerTime.h"
#include "data/cache/YRRoleCacheModel.h"
#include "engine/graphics/DarkTheme.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "platform/texts/XMLManager.h"
#include "util/chat/YRChatWhisperManager.h"
#include "util/ui/cards/CardFaceParts.h"
#include "util/ui/Meters.h"
#include "util/ui/rows/ChatRows.h"

namespace YRUIUtils {

void UpdateDataGrid_HeadDataGrid(CZAVNode& row, const ShownPlayer& player) {
  ShowPlayer(*PartOf(row, "datagrid_card_small"), player);
}

void UpdateDataGrid_RenownDataGrid(CZAVNode& row, int officialRank, std::int64_t renown) {
  SetRenown(*PartOf(row, "datagrid_renown"), officialRank, renown);
}

void UpdateDataGrid_AttackDataGrid(CZAVNode& row, ValueRange attack) {
  SetDataLabelInAttrNode(*PartOf(row, "datagrid_attack"), attack);
}

void UpdateDataGrid_FamilyName(CZAVNode& row, std::string_view name) {
  SetText(row, "lbl_family_name", name.empty() ? XMLManager::GetString("rank_desc_empty") : name);
}

void UpdateDataGrid_SetGender(CZAVNode& row, int gender) {
  // A value other than 0 or 1 leaves both signs as they were.
  if (gender != 0 && gender != 1) return;
  PartOf(row, "spt_male")->SetVisibleRecur(gender == 1);
  PartOf(row, "spt_female")->SetVisibleRecur(gender == 0);
}

void UpdateDataGrid_Chance(CZAVNode& row, int level, bool isHopeless) {
  struct Chance {
    std::string_view text;
    Colour colour;
    std::string_view plate = "theme/toast";
  };
  constexpr int far = 20;
  constexpr std::string_view pale = "theme/tab";  // dark words can be read on it
  constexpr Colour darkRed{145, 0, 0}, green = Theme::brightGreen, yellow = Theme::brightYellow;
  // Positive when our level is the higher one. With our level at 50, a player of level 29 gives 21
  // and the lower chance, level 30 gives exactly 20 and still counts as normal, and level 71 gives
  // -21 and the high chance.
  const int above = YRCacheManager::GetRoleInfoModel().GetRoleLv() - level;
  // The hopeless case is tested first, so it wins over the level gap. The two dark red cases name
  // the pale plate; the other two leave it out and get the default of the struct.
  const Chance chance = isHopeless     ? Chance{"tip_des_low", darkRed, pale}
                        : above > far  ? Chance{"chance_lower_des", darkRed, pale}
                        : above < -far ? Chance{"chance_high_des", green}
                                       : Chance{"chance_normal_des", yellow};
  const auto status = PartOf<CZAVLabel>(row, "lbl_status");
  status->SetString(XMLManager::GetString(chance.text));
  status->SetColor(chance.colour);
  PartOf<CZAVSprite>(row, "spt_chance_bg")->SetSpriteNameUsingBatch(chance.plate);
}

void SetWhisperDataGridByTable(CZAVNode& row, const WhisperConversation* conversation) {
  PartOf(row, "lbl_none")->SetVisibleRecur(!conversation);
  // Without a partner there is nothing to open or delete, so the details are hidden and both
  // buttons disabled, and nothing below may touch the null pointer.
  if (!conversation) {
    PartOf(row, "node_whisper_info")->SetVisibleRecur(false);
    PartOf<CZAVBtn>(row, "btn_delete")->Enable(false);
    PartOf<CZAVBtn>(row, "btn_view")->Enable(false);
    return;
  }
  UpdateDataGrid_HeadDataGrid(row, {.name = conversation->name,
                                    .headInfo = conversation->headinfo,
                                    .gender = conversation->sex,
                                    .roleId = conversation->roleid,
                                    .vipLevel = conversation->vip_level,
                                    .campId = conversation->camp_id});
  PartOf(row, "datagrid_new_chat")->SetVisibleRecur(conversation->count > 0);
  SetText(row, "lbl_message_num", conversation->count);
  // The last line is taken with back(), which must not be called on an empty list.
  if (conversation->chatlist.empty()) return;

  const YRChatModel& last = *conversation->chatlist.back();
  // The words are escaped before they are parsed as HTML; otherwise a "<" typed in a chat would be
  // read as the start of a tag.
  const std::string words = YRHtmlUtils::Escape(GetChatLineInWords(last));
  PartOf<CZAVFormatLabel>(row, "lbl_content")
      ->SetText(YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(words, 330, 28, 20, Theme::ink));
  // A time of 0 or less is no real moment, so a fixed text stands in for it.
  SetText(row, "lbl_time",
          last.time > 0 ? YRUtils::GetChineseTimeStr(last.time)
                        : std::string(XMLManager::GetString("str_tips_40")));
}

}  // namespace YRUIUtils
