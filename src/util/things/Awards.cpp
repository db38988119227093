/*
 * Turns award texts into numbers, names, pictures and sentences, and opens the windows that
 * announce them. A list is split at commas and an award at underscores; the letter in front then
 * decides how the other fields are read. Names and pictures come from one dispatcher, on which the
 * single-award functions and most of the list functions rest. It answers an award it can't resolve
 * with an empty name, which callers have to expect. Plain amounts for a battle and totals over
 * several lists are read straight from the fields instead.
 */
#include "util/things/Awards.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <utility>

#include "common/Fields.h"
#include "common/ScreenStack.h"
#include "common/ServerTime.h"
#include "common/WhileOpen.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Exchanges.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "data/config/Princes.h"
#include "data/config/Rewards.h"
#include "data/config/Titles.h"
#include "define/Views.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"
#include "platform/texts/XMLManager.h"
#include "util/Fight.h"
#include "util/screens/Jumps.h"
#include "util/server/ThisServer.h"
#include "util/things/Cards.h"
#include "util/things/PicturePaths.h"

using ModelManager::GetJsonModel;
using XMLManager::GetString;

namespace {

struct ShownAward {
  std::string picture = {}, name = {};
  // Stays at 5 for kinds whose rows give no quality here, such as amounts, titles and gifts, and
  // for awards that were not found.
  int quality = 5;
};

/// Awards that are only an amount, each with its picture.
struct AmountKind {
  char letter;
  std::string_view icon;
};
// Letters are case-sensitive: 'E' and 'e' are different kinds. A letter with its own case in
// `ShowAnyAward` never gets as far as this table, so a new plain amount needs only an entry here
// and its text "award_" plus the letter.
constexpr std::array amountKinds{
    AmountKind{'A', "n_silver"},  AmountKind{'B', "n_exp"},         AmountKind{'E', "n_yuanbao"},
    AmountKind{'F', ""},          AmountKind{'G', "n_renown"},      AmountKind{'H', "n_honour"},
    AmountKind{'I', "n_love"},    AmountKind{'J', "n_archivement"}, AmountKind{'K', "n_gongxian"},
    AmountKind{'L', "n_vip"},     AmountKind{'M', "n_tianzipai"},   AmountKind{'N', "n_meilizhi"},
    AmountKind{'P', "n_tilizhi"}, AmountKind{'Q', "n_gongdouzhi"},  AmountKind{'R', "n_shengmingzhi"},
    AmountKind{'T', "n_quanshi"}, AmountKind{'e', "n_quanshi"}};

// An empty count field stands for one piece.
std::string_view CountOrOne(std::string_view count) { return count.empty() ? "1" : count; }

std::string InDays(std::string_view count) {
  std::string text = fmt::format("{}{}", count, GetString("day"));
  if (text.ends_with(' ')) text.pop_back();  // which parts the days from the hours elsewhere
  return text;
}

// A card needs both its id (field 1) and its type (field 2). The result is null for an unknown
// one, after a line in the log, so callers must check it.
const CardRow* FindCard(const Fields& award) {
  const CardRow* card = YRUtils::FindCardRow(award.Number(1), award.Number(2));
  if (!card) WriteLog(fmt::format("card not found : {}, type {}", award[1], award[2]));
  return card;
}
const ItemRow* FindItem(std::string_view id) {
  const ItemRow* item = GetJsonModel(YRDefine::JSON::item_define).Find(id);
  if (!item) WriteLog(fmt::format("item not found : {}", id));
  return item;
}

// What the letters mean.

ShownAward ShowAmount(char letter, const Fields& award) {
  const auto* kind = std::ranges::find(amountKinds, letter, &AmountKind::letter);
  // This is also where unknown letters end, as the dispatcher sends here whatever it has no case
  // for.
  if (kind == amountKinds.end()) return {};
  // The size counts the letter too, so more than 2 means that a second number is there. Only
  // silver and experience add it to the first: "B_300_50" shows 350. For other kinds the first
  // field is shown as it was written.
  const bool hasBonus = (letter == 'A' || letter == 'B') && award.size() > 2;
  const std::string amount =
      hasBonus ? std::to_string(award.Number(1) + award.Number(2)) : std::string(award[1]);
  const std::string_view name = GetString(fmt::format("award_{}", letter));
  // The amount follows the name of kind 'L' directly, without the "*" of the others.
  return {YRUtils::GetIconUrlByConfig(kind->icon),
          fmt::format("{}{}{}", name, letter == 'L' ? "" : "*", amount)};
}

// The picture's path is worked out only on demand, since callers that want just the name have no
// use for it.
ShownAward ShowCard(const Fields& award, bool withPicture) {
  const CardRow* card = FindCard(award);
  if (!card) return {};
  return {withPicture ? YRUtils::GetCardPicUrl(*card, YRDefine::cardPicType::head) : "",
          fmt::format("{}*{}", card->cname, CountOrOne(award[3])), card->quality};
}

ShownAward ShowItem(std::string_view id, std::string_view count) {
  const ItemRow* item = FindItem(id);
  if (!item) return {};
  return {YRUtils::GetPropPicUrl(item->icon), fmt::format("{}*{}", item->name, count), item->quality};
}

// The second field is a duration, not a count: "S_7_3" is title 7 for 3 days.
ShownAward ShowTitle(const Fields& award) {
  const PloyTitleRow* title = GetJsonModel(YRDefine::JSON::ployTitle).Find(award.Number(1));
  if (!title) return {};
  return {YRUtils::GetIconUrlByConfig("n_specialtitle"),
          fmt::format("{}*{}", title->sname, InDays(award[2]))};
}

ShownAward ShowDrop(const Fields& award) {
  const DropRow* drop = GetJsonModel(YRDefine::JSON::drop).Find(award[1]);
  if (!drop) return {};
  return {YRUtils::GetIconUrlByConfig(drop->icon), fmt::format("{}*{}", drop->sname, CountOrOne(award[2])),
          drop->quality};
}

/// Things that the operator sends by post.
ShownAward ShowGift(const Fields& award) {
  constexpr int gifts = 61;
  // The gift is looked for only among the rows of this big type, and its id is compared as text
  // with `stype`. An empty list is logged and then ends like an unknown gift, with an empty award.
  const auto& all = GetJsonModel(YRDefine::JSON::reward_template).GetAllItemsByBigType(gifts);
  if (all.empty()) WriteLog("reward_template has no gifts");
  const auto gift =
      std::ranges::find_if(all, [&award](const RewardRow* row) { return row->stype == award[1]; });
  if (gift == all.end()) return {};
  return {YRUtils::GetIconUrlByConfig((*gift)->icon), fmt::format("{}*{}", (*gift)->name, award[2])};
}

ShownAward ShowPrinceFashion(const Fields& award) {
  // The award's text doesn't say who will wear the attire, so `PrinceForAttire` has to be set
  // before this runs. Without a known sex nothing can be shown, because both the row and the
  // picture depend on it.
  const std::int64_t prince = The<PrinceForAttire>().id;
  const auto sex = YRCacheManager::GetPrinceInfoCacheModel().GetPrinceSexById(prince);
  if (!sex) return {};
  const auto* fashion = GetJsonModel(YRDefine::JSON::tzarevichFashion)
                            .GetItemInfoByIDAndSex(static_cast<int>(award.Number(1)), *sex);
  if (!fashion) return {};
  return {YRUtils::GetPrinceClothIconPath(*sex, fashion->sicon),
          fmt::format("{} {}", fashion->sname, InDays(award[2])), fashion->nquality};
}

// The one place where a letter is matched to its way of being shown. A new kind that is more than
// an amount needs a case here, and one in `GetGoodsDesc` if its description comes from a table.
ShownAward ShowAnyAward(std::string_view text, bool withCardPicture) {
  const Fields award{text, "_"};
  // Exactly one character is a valid kind. The check also keeps `award[0][0]` below from reading
  // an empty field.
  if (award[0].size() != 1) return {};
  switch (const char letter = award[0][0]) {
    case 'C':
      return ShowCard(award, withCardPicture);
    case 'D':
      return ShowItem(award[1], CountOrOne(award[2]));
    case 'O':
      // This kind reads the same item table as 'D' but always shows one piece, whatever follows
      // the id.
      return ShowItem(award[1], "1");
    case 'S':
      return ShowTitle(award);
    case 'Y':
      return ShowDrop(award);
    case 'd':
      return ShowGift(award);
    case 'c':
      return ShowPrinceFashion(award);
    default:
      return ShowAmount(letter, award);
  }
}

// Puts the comma only between entries, so the first one gets none in front.
void AddAwardEntry(std::string& line, std::string_view entry) {
  if (!line.empty()) line += ',';
  line += entry;
}

}  // namespace

namespace YRUtils {

// Kinds without a branch are skipped and leave their numbers at 0. From "A_1000_200,E_50" come a
// base of 1000, a bonus of 200 and 50 yuanbao; base and bonus stay apart here, while `ShowAmount`
// adds them.
AwardAmounts ParseAwards(std::string_view awards) {
  AwardAmounts amounts;
  for (const std::string_view item : split(awards, ",")) {
    const Fields award{item, "_"};
    const auto number = [&award](std::size_t field) { return static_cast<int>(award.Number(field)); };
    if (award[0] == "A") {
      amounts.money_base = award.Number(1);
      amounts.money_buf = award.Number(2);
      amounts.money_ext = award.Number(3);
    } else if (award[0] == "B") {
      amounts.exp_base = award.Number(1);
      amounts.exp_buf = award.Number(2);
    } else if (award[0] == "C") {
      amounts.card_id = number(1);
      amounts.card_type = number(2);
      amounts.card_count = number(3);
    } else if (award[0] == "D") {
      amounts.prop_id = number(1);
      amounts.prop_count = number(2);
    } else if (award[0] == "E") {
      amounts.yuanbao_count = award.Number(1);
    } else if (award[0] == "G") {
      // Stays without a value when the list has no 'G' award, so that callers can tell this from
      // an amount of 0.
      amounts.prestige_value = award.Number(1);
    }
  }
  return amounts;
}

// One award.

AwardDisplay Get_Award_By_Config(std::string_view award, bool withCardPicture) {
  // An unknown award still gets the frame of the default quality, with an empty name and picture.
  ShownAward shown = ShowAnyAward(award, withCardPicture);
  return {std::move(shown.picture), std::move(shown.name), GetPropBorderSpriteUrl(shown.quality),
          shown.quality};
}

// Passing false saves only the path of a card's picture; the lookups are the same as for the full
// display.
std::string ParserAwardDescByAwardConfig(std::string_view award) { return ShowAnyAward(award, false).name; }

// Cards and items bring their description from their rows, and an unknown one gives "". Silver and
// yuanbao have text keys of their own; any other letter becomes part of the key, so 'G' reads
// "desc_award_G".
std::string GetGoodsDesc(std::string_view text) {
  const Fields award{text, "_"};
  const std::string_view letter = award[0];
  if (letter == "C") {
    const CardRow* card = FindCard(award);
    return card ? card->desc : "";
  }
  if (letter == "D" || letter == "O") {
    const ItemRow* item = FindItem(award[1]);
    return item ? item->desc : "";
  }
  if (letter == "A") return std::string(GetString("tip_des_yinliang"));
  if (letter == "E") return std::string(GetString("tip_des_yuanbao"));
  return std::string(GetString(fmt::format("desc_award_{}", letter)));
}

// Lists of awards.

std::string ParserAwardString(std::string_view awards) {
  std::string line;
  for (const std::string_view award : split(awards, ",")) {
    const std::string name = ParserAwardDescByAwardConfig(award);
    // Unknown awards are left out before the separator is added, so they leave no gap in the line.
    if (name.empty()) continue;
    if (!line.empty()) line += GetString("table_concat_str");
    line += name;
  }
  return line.empty() ? std::string(awards) : line;
}

std::string GetAwardStrByConfig(std::string_view awards) {
  return std::string(GetString("acquire_award_str")) + ParserAwardString(awards);
}

// Unlike `ParserAwardString`, this one keeps the place of an award without a name and doesn't fall
// back to the raw text.
std::string GetAwardStringByAward(std::string_view awards) {
  std::string line;
  // Empty until the first award has been added, so the line doesn't begin with a comma.
  std::string_view separator;
  for (const std::string_view award : split(awards, ",")) {
    line.append(separator).append(ParserAwardDescByAwardConfig(award));
    separator = "，";
  }
  return line;
}

std::string GetAwardStringByAwards(const std::vector<std::string>& lists) {
  std::string line;
  // The sums run over all the lists: "A_1000" in one and "A_500" in another end as a single entry
  // with "+1500".
  std::int64_t silver = 0, experience = 0, yuanbao = 0;
  for (const std::string& list : lists)
    for (const std::string_view item : split(list, ",")) {
      const Fields award{item, "_"};
      // Read for every kind but used only for cards and items; for the others this field is the
      // amount.
      const int id = static_cast<int>(award.Number(1));
      if (award[0] == "A") silver += award.Number(1);
      if (award[0] == "B") experience += award.Number(1);
      if (award[0] == "E") yuanbao += award.Number(1);
      if (award[0] == "C")
        AddAwardEntry(line, fmt::format("{}*{}", GetCardNameByID(id, static_cast<int>(award.Number(2))),
                                        CountOrOne(award[3])));
      if (award[0] == "D")
        AddAwardEntry(line, fmt::format("{}*{}", GetItemNameByID(id), CountOrOne(award[2])));
    }
  const auto addTotal = [&line](std::string_view name, std::int64_t total) {
    // A total of 0 adds no entry, so kinds that didn't occur are not mentioned.
    if (total != 0) AddAwardEntry(line, fmt::format("{}+{}", GetString(name), total));
  };
  addTotal("award_A", silver);
  addTotal("award_B", experience);
  addTotal("award_E", yuanbao);
  return line;
}

// Without a name the sentence speaks to the player, through the text "award_to_you".
std::string GetAcquireAwardDesHandler(std::string_view name, std::string_view awards) {
  return fmt::format("{}{}{}", name.empty() ? GetString("award_to_you") : name, GetString("acquire_str"),
                     ParserAwardString(awards));
}

std::vector<std::string> GetChristmasAwardDesHandle(std::string_view roleName, std::string_view awards,
                                                    std::string_view serverId, std::int64_t seconds,
                                                    int kind) {
  // Only this kind uses the role name and the server id; the name is shortened if the winner plays
  // on another server. The time matters only to kinds 2 and 3, and any other kind gives no lines.
  if (kind == 1) return {GetAcquireAwardDesHandler(HideRoleNameByIndex(roleName, serverId), awards)};
  if (kind == 2 || kind == 3) return {FormatDate(seconds), GetAcquireAwardDesHandler("", awards)};
  return {};
}

// Names.

std::string_view GetCardNameByID(int cardId, int cardType) {
  // Only types 1 to 5 are looked up. The result points into the table's row and holds no copy of
  // the name.
  const bool isCard = CardTypeIsRole(cardType) || CardTypeIsEquip(cardType);
  const CardRow* card = isCard ? FindCardRow(cardId, cardType) : nullptr;
  return card ? std::string_view(card->cname) : "";
}
std::string_view GetItemNameByID(int itemId) {
  return GetJsonModel(YRDefine::JSON::item_define)[itemId].name;
}

std::int64_t GetLeagueAward(std::string_view text, int field) {
  // Field 2 of "30_500" is index 1, so 500. Fields below 1 are refused first, since the cast would
  // turn a negative index into a huge one.
  return field < 1 ? 0 : Fields{text, "_"}.Number(static_cast<std::size_t>(field - 1));
}

std::int64_t GetRobTreasureWinAcquire_YL(std::int64_t silver, int level, int wins, int losses) {
  const LevelRow& row = GetJsonModel(YRDefine::JSON::level_exp)[level];
  // One twentieth more for each win above the losses.
  const std::int64_t most = std::int64_t{row.robVc} * (20 + GetFightDifferenceVal(wins, losses)) / 20;
  // A quarter of the silver, capped, plus a base that is paid in any case. With `robVc` 1000 and a
  // difference of 4 the cap is 1000 * 24 / 20 = 1200: of 4000 silver 1000 are taken, of 8000 only
  // 1200.
  return std::min(silver / 4, most) + row.ratioBaseVc;
}

// Windows.

void PlayAcquireCardHandler(std::string_view award, ZAVLogicExtend* parent) {
  OpenScreen(parent, YRDefine::UIView::acquire_card,
             {YRDefine::Param::acquire_card_info(std::string(award))});
}

void PlayAcquireAwardHandler(ZAVLogicExtend* parent, std::string_view awards, std::function<void()> then) {
  ZAVLogicExtend* const window = OpenScreen(parent, YRDefine::UIView::UICommonAcquireAward,
                                            {YRDefine::Param::acquire_award_info(std::string(awards))});
  // `then` is dropped, not called at once, when the window didn't open or there is no parent to
  // tie it to.
  if (!window || !parent || !then) return;
  // `WhileOpen` ties the callback to the parent. The value of `GetWaysHome` is taken now, at
  // opening, to be compared later.
  window->AtClose([next = WhileOpen(*parent, std::move(then)), waysHome = GetWaysHome()] {
    // Posted instead of called, so that `then` doesn't run in the middle of the window's closing.
    The<EventQueue>().Post([next, waysHome] {
      // A different value means that the way home was taken since the window opened, and `then` no
      // longer fits what is on the screen.
      if (waysHome == GetWaysHome()) next();
    });
  });
}

}  // namespace YRUtils
