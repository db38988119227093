/*
 * Checks the game's tables for complete columns, references that lead to a row and readable texts,
 * and then the look-ups that choose a row by a rule. The fixture catches log lines from the start,
 * because a table reports a missing column only through the log. Most tests read the real files,
 * so their expected numbers change with the data. OwnRewardsTest writes its own rows instead, for
 * a form of list whose order in the file matters to the check.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "common/Fields.h"
#include "data/config/Cards.h"
#include "data/config/Characters.h"
#include "data/config/Exchanges.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "data/config/Messages.h"
#include "data/config/Rewards.h"
#include "data/config/Titles.h"
#include "define/Values.h"
#include "engine/base/Log.h"
#include "platform/tables/TableReader.h"
#include "platform/texts/XMLManager.h"
#include "tests/data/OwnTables.h"

namespace {

using ModelManager::GetJsonModel;
namespace JSON = YRDefine::JSON;

struct TablesTest : testing::Test {
  Game game;
  std::vector<std::string> log;
  TablesTest() {
    // Set in the constructor, so that it is in place before a test body asks for its first table.
    The<Log>().sink = [this](std::string_view line) { log.emplace_back(line); };
  }

  /// Every id in the text has its row; "" and 0 name nothing.
  static void ExpectRows(std::string_view column, const auto& ids, const char* separator, const auto& table) {
    std::string text;
    // Some columns hold one number and others a list as text. Numbers become text here, so both
    // take the same way through split.
    if constexpr (std::is_integral_v<std::remove_cvref_t<decltype(ids)>>)
      text = std::to_string(ids);
    else
      text = ids;
    for (const std::string_view id : YRUtils::split(text, separator))
      EXPECT_TRUE(id == "0" || table.Find(id)) << column << " names " << id << ", which is not there";
  }

  static void ExpectReadable(std::string_view text) {
    EXPECT_NE(text, "");
    EXPECT_EQ(text.find('_'), std::string_view::npos) << text;
    // GetString gives "" for a text that is no key, so any other answer means that a key was left
    // in the place of its text.
    EXPECT_EQ(XMLManager::GetString(text), "") << text << " is a key of the string table";
  }
};

TEST_F(TablesTest, EveryFieldOfARowIsAColumnOfItsFile) {
  // Only the loading matters, as that is what writes to the log; the tables themselves are
  // dropped.
  const auto load = [](const auto&... names) { (GetJsonModel(names), ...); };
  load(JSON::comb_skill, JSON::card_skill, JSON::TuJianCard, JSON::item_define, JSON::mall_item_define,
       JSON::money_item, JSON::exchange, JSON::drop, JSON::reward_template, JSON::level_exp,
       JSON::official_rank, JSON::vip_config, JSON::system_message, JSON::dict_define, JSON::title,
       JSON::ployTitle, JSON::dic_flower, JSON::dic_cloth, JSON::monster, JSON::npc_info);
  EXPECT_THAT(log, testing::Not(testing::Contains(testing::HasSubstr("has no column"))));
  EXPECT_THAT(log, testing::Not(testing::Contains(testing::HasSubstr("fail"))));

  // The two kinds of cards share their rows: each column is in one of the files.
  std::set<std::string_view> missing(fields::names<CardRow>.begin(), fields::names<CardRow>.end());
  for (const char* name : {"card_define", "card_equipment_define"})
    ReadTableFile(FullPathOfTable(name), [&](const TableRecord& record) {
      // Starts from all fields of CardRow and strikes out those that a record has. What is left at
      // the end is in neither file.
      std::erase_if(missing, [&](std::string_view column) { return record.Has(column); });
    });
  EXPECT_THAT(missing, testing::IsEmpty());
}

TEST_F(TablesTest, EveryReferenceLeadsToItsRow) {
  const auto& cards = GetJsonModel(JSON::card_define);
  const auto& equipment = GetJsonModel(JSON::card_equipment_define);
  const auto& items = GetJsonModel(JSON::item_define);
  const auto& combinations = GetJsonModel(JSON::comb_skill);
  const auto& drops = GetJsonModel(JSON::drop);

  for (const CardRow& card : cards) {
    ExpectRows("tid", card.tid, ",", cards);
    ExpectRows("comb", card.comb, ",", combinations);
    ExpectRows("turnid", card.turnid, ",", cards);
    ExpectRows("replacePropList", card.replacePropList, ",", items);
  }
  for (const CardRow& card : equipment) {
    ExpectRows("tid", card.tid, ",", equipment);
    ExpectRows("tdid", card.tdid, ",", equipment);
    // This column separates its ids by "#" and leads from equipment to the ordinary cards, unlike
    // the two above it.
    ExpectRows("b", card.b, "#", cards);
    ExpectRows("material", card.material, ",", items);
  }
  // The type decides which table the ids belong to: 1 means cards, all else equipment.
  for (const CombSkillRow& skill : combinations)
    skill.type == 1 ? ExpectRows("conf", skill.conf, ",", cards)
                    : ExpectRows("conf", skill.conf, ",", equipment);
  for (const AdvanceRow& advance : GetJsonModel(JSON::TuJianCard))
    ExpectRows("ncardid", advance.ncardid, ",", cards);

  for (const MallRow& good : GetJsonModel(JSON::mall_item_define)) ExpectRows("good", good.id, ",", items);
  for (const ExchangeRow* offer : GetJsonModel(JSON::exchange).GetExchangeListByType(4)) {
    // Materials and outputs are written as parts joined by "_", and the second part is the id. For
    // these offers the output is a drop, not an item.
    ExpectRows("material", Fields{offer->material, "_"}[1], ",", items);
    ExpectRows("output", Fields{offer->output, "_"}[1], ",", drops);
  }
  for (const OfficialRankRow& rank : GetJsonModel(JSON::official_rank))
    ExpectRows("smayids", rank.smayids, ",", GetJsonModel(JSON::title));
  // Level 0 and the highest level are both included, so each needs its item.
  for (int vip = 0; vip <= GetJsonModel(JSON::vip_config).GetMaxLevel(); ++vip)
    EXPECT_TRUE(items.Find(YRDefine::tb_vip_prop(vip))) << vip;
  // For this kind of item, base holds ids of skills.
  for (const ItemRow* book : items.GetAllDefinedListBySType(37))
    ExpectRows("base", book->base, ",", GetJsonModel(JSON::card_skill));
}

TEST_F(TablesTest, PlayersReadTextsAndNoKeys) {
  for (const CardRow& card : GetJsonModel(JSON::card_define)) ExpectReadable(card.cname);
  for (const CardRow& card : GetJsonModel(JSON::card_equipment_define)) ExpectReadable(card.cname);
  for (const ItemRow& item : GetJsonModel(JSON::item_define))
    ExpectReadable(item.name), ExpectReadable(item.desc);
  for (const CombSkillRow& skill : GetJsonModel(JSON::comb_skill)) ExpectReadable(skill.name);
  for (const CardSkillRow& skill : GetJsonModel(JSON::card_skill)) ExpectReadable(skill.name);
  for (const DropRow& drop : GetJsonModel(JSON::drop)) ExpectReadable(drop.sname);
  for (const ClothRow& cloth : GetJsonModel(JSON::dic_cloth)) ExpectReadable(cloth.b);
  for (const NpcRow& character : GetJsonModel(JSON::npc_info)) ExpectReadable(character.sname);
  // Only emptiness is tested here: a message may contain an underscore.
  for (const SystemMessageRow& message : GetJsonModel(JSON::system_message)) EXPECT_NE(message.content, "");
}

// The look-ups that do more than find a row.

TEST_F(TablesTest, FindsTheNextLevelOfASkill) {
  const auto& skills = GetJsonModel(JSON::card_skill);
  const CardSkillRow& first =
      *std::find_if(skills.begin(), skills.end(), [](auto& row) { return row.level == 1; });
  // The answer is a pair: whether the skill is at its highest level, and the row of the next level
  // if not.
  const auto [isHighest, next] = skills.CheckIsMaxLV(first.id);
  // Stops the test here, because next is null for a highest level and is read below.
  ASSERT_FALSE(isHighest);
  EXPECT_EQ(next->ext, first.ext);
  EXPECT_EQ(next->level, 2);
  // An unknown id counts as highest, so callers offer no upgrade for it. The cast gives the null
  // pointer the type that the pair needs.
  EXPECT_EQ(skills.CheckIsMaxLV(-1), std::pair(true, static_cast<const CardSkillRow*>(nullptr)));
}

TEST_F(TablesTest, RewardsGoByPlacesAndThresholds) {
  const auto& rewards = GetJsonModel(JSON::reward_template);
  EXPECT_EQ(rewards.GetArenaRewardInfoByRank(3)->stype, "3");
  // Places 4 to 10 share one row, and both ends belong to it: 10 finds the same row further down.
  EXPECT_EQ(rewards.GetArenaRewardInfoByRank(7)->stype, "4_10");
  // The two look-ups differ when nothing fits: this one gives null, the next one an empty row that
  // can be read without a test.
  EXPECT_EQ(rewards.GetArenaRewardInfoByRank(100'000), nullptr);
  EXPECT_EQ(rewards.GetGongdouPaimingRewardInfo(10).stype, "4_10");
  EXPECT_EQ(rewards.GetGongdouPaimingRewardInfo(100'000).reward, "");

  EXPECT_EQ(rewards.GetBossRewardModel(101, 2, 1).stype, "2_2");
  EXPECT_EQ(rewards.GetBossRewardModel(101, 100'000, 1).stype, "");  // not the third place's
  // Place 0 has a row of its own here and does not fall into "1_10".
  EXPECT_EQ(rewards.GetBossRewardModel(103, 0, 4).stype, "0");
  EXPECT_EQ(rewards.GetBossRewardModel(103, 5, 4).stype, "1_10");
  // The last argument can lead to another list: with 2 instead of 4, the same type and place give
  // a row of type 106.
  EXPECT_EQ(rewards.GetBossRewardModel(103, 5, 2).btype, 106);
  EXPECT_TRUE(rewards.GetBossReward(99, 1).empty());

  // Gives the next threshold above the points, 100 for 50, and nothing once the points are beyond
  // the highest.
  EXPECT_EQ(rewards.GetAchievementHighByPoint(50), 100);
  EXPECT_EQ(rewards.GetAchievementHighByPoint(1'000'000), std::nullopt);
  // The index starts at 1; 0 gives an empty row.
  EXPECT_EQ(rewards.GetLevelUpRewardModelByIndex(1).stype, "5");
  EXPECT_EQ(rewards.GetLevelUpRewardModelByIndex(0).stype, "");
}

using OwnRewardsTest = OwnTables;

TEST_F(OwnRewardsTest, ASingleNumberInABossListCountsFromThereOn) {
  Write("reward_template", R"([{"btype": 101, "stype": "50", "b": 2}, {"btype": 101, "stype": "100", "b": 3},
                               {"btype": 101, "stype": "1", "b": 1}])");
  const auto& rewards = GetJsonModel(JSON::reward_template);
  // Both 1 and 50 lie below 60, and the higher one wins although the row for 1 stands last. The
  // row for 100 is not reached yet.
  EXPECT_EQ(rewards.GetBossRewardModel(101, 60, 1).stype, "50");
  // Place 0 lies below the smallest number, so no row fits.
  EXPECT_EQ(rewards.GetBossRewardModel(101, 0, 1).stype, "");
}

TEST_F(TablesTest, FragmentsSayWhatTheyMake) {
  const auto& offers = GetJsonModel(JSON::exchange);
  const CardRow* treasure = GetJsonModel(JSON::card_equipment_define).GetEquipCardsByGroupType(5).front();
  // Goes backwards from a known card: the first material is the fragment, and the look-up has to
  // find the card's kind and quality again from that id alone.
  const FragmentInfo fragment =
      offers.GetFragmentItemInfo(static_cast<int>(Fields{treasure->material, ","}.Number(0)));
  EXPECT_EQ(fragment.card_type, YRDefine::cardType::treasure);
  EXPECT_EQ(fragment.card_camp_type, 31);
  EXPECT_EQ(fragment.card_star_level, treasure->quality);
  EXPECT_GT(fragment.full_point, 0);
  // An item that is no fragment gives the type 0.
  EXPECT_EQ(offers.GetFragmentItemInfo(1004).card_type, 0);
}

TEST_F(TablesTest, LevelsOpenPlacesAndPrivileges) {
  const auto& levels = GetJsonModel(JSON::level_exp);
  const int next = levels.GetNextTeamPosUnlockLevelByCurLevel(1);
  // The level found is exactly the one where a place is added: one level lower, the count is still
  // that of level 1.
  EXPECT_EQ(levels.GetTeamCountByLevel(next), levels.GetTeamCountByLevel(1) + 1);
  EXPECT_EQ(levels.GetTeamCountByLevel(next - 1), levels.GetTeamCountByLevel(1));
  // 0 says that no further place opens, for level 160 as well as for a level far beyond it.
  EXPECT_EQ(levels.GetNextTeamPosUnlockLevelByCurLevel(160), 0);
  EXPECT_EQ(levels.GetNextTeamPosUnlockLevelByCurLevel(9999), 0);

  const VipRow vip = YRVipConfigModel::ParseConfigStr("A_2,G_10,Z_5,a_1,R_x,A_3");
  // A stands twice in the text, with 2 and with 3, and the later value counts.
  EXPECT_EQ(vip.count, 3);
  EXPECT_EQ(vip.pal, 10);
  EXPECT_EQ(vip.w, 0);

  const auto& ranks = GetJsonModel(JSON::official_rank);
  // The second argument picks between the two titles that one rank has.
  EXPECT_EQ(ranks.GetRankNameByRankAndGender(10, 0), "Beauty of the Second Hall");
  EXPECT_EQ(ranks.GetRankNameByRankAndGender(10, 1), "Censor of the Right");
  EXPECT_EQ(ranks.GetRankNameByRankAndGender(99, 1), "");
  EXPECT_EQ(ranks.GetOfficialInfoByRank(10).GetPowerEffect(5), "14%");
}

TEST_F(TablesTest, OnlyAnUnknownMessageIsLogged) {
  const auto& messages = GetJsonModel(JSON::system_message);
  // Comes after the table has been fetched, so that lines from loading it don't count below.
  log.clear();
  // An empty id is an ordinary "no message" and stays silent; an unknown number gives the same
  // empty text but leaves a line.
  EXPECT_EQ(messages.GetContentByID(""), "");
  EXPECT_THAT(log, testing::IsEmpty());
  EXPECT_EQ(messages.GetContentByID(123456), "");
  EXPECT_THAT(log, testing::ElementsAre("wordMsg.json Not Found Message ID : 123456"));
  EXPECT_EQ(GetJsonModel(JSON::dict_define).GetValueByTypeIdAndCode(8, 2), "Palace goods");
  EXPECT_EQ(GetJsonModel(JSON::dict_define).GetValueByTypeIdAndCode(8, 99), "");
}

TEST_F(TablesTest, FavourRisesAtItsThresholds) {
  const auto& levels = GetJsonModel(JSON::dic_flower);
  const auto favour = levels.GetAllItemsByNType(2);
  // A threshold belongs to the level it opens: a is the points needed and d the level, so one
  // point less still gives the row before.
  EXPECT_EQ(levels.GetGoodFeelingLevel(favour[1]->a), favour[1]->d);
  EXPECT_EQ(levels.GetGoodFeelingLevel(favour[1]->a - 1), favour[0]->d);
  EXPECT_EQ(levels.GetGoodFeelingLevel(favour[0]->a - 1), 0);
  const FlowerLevelRow* const highest = levels.GetAllItemsByNType(1).back();
  // Favour and charm share this table and differ by type. Getting the very row of type 1 shows
  // that the rows of type 2 were passed over.
  EXPECT_EQ(levels.GetCharmLevel(highest->a), highest) << "favour has thresholds of its own";
  EXPECT_EQ(levels.GetCharmLevel(0), nullptr);
}

}  // namespace
