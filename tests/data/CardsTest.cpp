/*
 * Checks what cards are worth, how the bag sorts and chooses them, and how teams place them. Own
 * hands over a card as the server would send it, together with a row of its configuration. The
 * text in card_pos holds one place per team, separated by commas, with 0 for none, so "0,2,0" is
 * place 2 of the second team. Bag and teams share one object per card, and a card's worth depends
 * on what is worn at its place in the current team, so changes in either must reach the wearer.
 */
#include "data/cache/GuideProgress.h"
#include "define/Values.h"
#include "tests/data/StateTest.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;
using YRCacheManager::GetBagDataModel;
using YRCacheManager::GetTeamCacheModel;
using namespace YRDefine::cardType;  // NOLINT: tests only

using CardsTest = StateTest;

// Keeps the order of the cards, so that the tests can check sorting too.
static std::vector<std::int64_t> Uuids(const std::vector<CardPtr>& cards) {
  std::vector<std::int64_t> uuids;
  for (const CardPtr& card : cards) uuids.push_back(card->GetCardUUID());
  return uuids;
}

// What a card is worth.

TEST_F(CardsTest, BonusesAreSummedBeforeTheyAreRoundedDown) {
  // M50 and N50 add 5 percent to attack and defence, and the dress of level 3 adds 5 + 2 * 1 = 7.
  // The attack is 200 + 10 + 7 = 217 to 300 + 15 + 7 = 322; the defence of 18.9 to 31.5 loses its
  // fractions.
  const CardPtr lady = Own({.card_uuid = 1, .card_type = role, .card_level = 1, .card_pos = "2,0,0"},
                           {.minatk = 200, .maxatk = 300, .mindfs = 18, .maxdfs = 30});
  Own({.card_uuid = 2, .card_type = jew, .card_level = 1, .card_pos = "2,0,0"}, {.base = "M50,N50"});
  Own({.card_uuid = 3, .card_type = dress, .card_level = 3, .card_pos = "2,0,0"},
      {.base = "A5", .grow = "A1"});
  EXPECT_EQ(lady->GetAttackRange(), (ValueRange{217, 322}));
  EXPECT_EQ(lady->GetDefenseRange(), (ValueRange{18, 31}));  // 0.9 and 1.5 more
}

TEST_F(CardsTest, AnAwakenedSkillAddsToBothEnds) {
  const CardPtr lady = Own({.card_uuid = 1, .card_type = role, .card_level = 1, .card_pos = "0,0,0"},
                           {.minatk = 100, .maxatk = 120});
  const auto& skills = ModelManager::GetJsonModel(YRDefine::JSON::card_skill);
  // Takes the first skill in the table whose effect begins with A, so the test does not depend on
  // an id; the table must hold at least one.
  const auto flat =
      std::ranges::find_if(skills, [](const CardSkillRow& skill) { return skill.effect.starts_with('A'); });
  lady->SetCardAwakenSkillId(flat->id);
  const double bonus = YRUtils::GetSkillEffect(flat->effect, 'A');
  EXPECT_EQ(lady->GetAttackRange(), (ValueRange{100 + bonus, 120 + bonus}));
}

TEST_F(CardsTest, ABetterJewelChangesItsWearer) {
  const CardRow plain{.minatk = 100, .maxatk = 100};
  const CardPtr lady = Own({.card_uuid = 1, .card_type = role, .card_level = 1, .card_pos = "1,0,0"}, plain);
  const CardPtr jewel = Own({.card_uuid = 2, .card_type = jew, .card_level = 1, .card_pos = "1,0,0"},
                            {.base = "A10", .grow = "A2"});
  EXPECT_EQ(lady->GetAttackRange().low, 110);
  // Asking before this line matters: the lady's worth has been counted once and must be counted
  // again when her jewel changes. Level 4 gives 10 + 3 * 2 = 16.
  jewel->SetCardLevel(4);
  EXPECT_EQ(lady->GetAttackRange().low, 116);
}

TEST_F(CardsTest, ExperienceAsMaterial) {
  const CardRow row{.iexp = 10, .gexp = 5, .sexp = 101};
  EXPECT_EQ(Own({.card_uuid = 1, .card_level = 1}, row)->GetSacrificeExpRange(), (ValueRange{60, 70}));
  // A card that has been raised gives one sure amount, 10 + 3 * 5 + 4 = 29, where the fresh one
  // above gives a range.
  EXPECT_EQ(Own({.card_uuid = 2, .card_level = 3, .card_exp = 4}, row)->GetSacrificeExpRange(),
            (ValueRange{29, 29}));
}

TEST_F(CardsTest, AnEffectInWords) {
  const CardPtr jewel =
      Own({.card_uuid = 1, .card_type = jew, .card_level = 3}, {.base = "M50", .grow = "M4"});
  const EquipCardEffect effect = jewel->GetEquipCardEffect();
  EXPECT_EQ(effect.effect_type, 'M');
  // Two levels above the first add 2 * 4 to 50, and 58 thousandths are written as 5.8%.
  EXPECT_EQ(effect.effect_desc, "Attack +5.8%");
}

TEST_F(CardsTest, ACardThatIsNewerThanTheTablesIsKept) {
  Own({.card_uuid = 1, .card_type = role, .card_level = 1}, {.cid = 7, .quality = 1});
  // Goes straight to the bag, past Own, because the point is an id that has no row in the tables.
  // The card must still be listed, and questions that need the row get 0 or false.
  const CardPtr unknown = GetBagDataModel().AddSingleCardData(YRCardItemModel(
      {.card_uuid = 2, .card_id = 999'999, .card_type = role, .card_level = 60, .card_pos = "0,0,0"}));
  EXPECT_THAT(Uuids(GetBagDataModel().GetCardGroupByType(role)), ElementsAre(1, 2));
  EXPECT_EQ(unknown->GetCurExpPercent(), 0);
  EXPECT_FALSE(unknown->CanReborn() || unknown->CanJinjie());
}

TEST_F(CardsTest, AGuidedPlayerHearsOfACombinationSkillOnce) {
  const CombSkillRow& skill =
      *std::ranges::find(ModelManager::GetJsonModel(YRDefine::JSON::comb_skill), 1, &CombSkillRow::type);
  // The skill's conf names the tid of the partner it needs, so the second card is made to fit
  // whatever skill the table offers.
  const CardRow friendRow{.tid = std::stoi(skill.conf)};
  const CardPtr lady = Own({.card_uuid = 1, .card_type = role, .card_level = 1, .card_pos = "1,0,0"},
                           {.comb = std::to_string(skill.id)});
  Own({.card_uuid = 2, .card_type = role, .card_level = 1, .card_pos = "2,0,0"}, friendRow);
  // At step 33 of the guide nothing is announced, though both partners are already in the team.
  The<YRNewUserGuideManager::Progress>() = {true, 33};
  lady->GetAttackRange();
  EXPECT_THAT(Events(), IsEmpty());

  The<YRNewUserGuideManager::Progress>().step = 20;
  lady->GetDefenseRange();
  // Forces a new count after the step has changed; the skill must not be announced a second time.
  lady->SetAtkDfsValueDirty(true);
  lady->GetAttackRange();
  EXPECT_THAT(Events(), ElementsAre("NewCombSkillEnabled"));
  EXPECT_EQ(*YRUtils::GetParam(YRDefine::Param::new_enabled_combskill), skill.id);
}

// The bag.

TEST_F(CardsTest, TheBagIsAlwaysInOrder) {
  const auto add = [this](std::int64_t uuid, int cid, int quality, int level, const char* places) {
    Own({.card_uuid = uuid,
         .card_type = role,
         .card_level = static_cast<std::int16_t>(level),
         .card_pos = places},
        {.cid = cid, .quality = quality});
  };
  add(9, 20, 3, 5, "0,0,0");
  add(1, 20, 5, 5, "0,0,0");
  add(8, 20, 3, 5, "0,0,0");
  add(2, 10, 3, 5, "0,0,0");
  add(3, 30, 3, 9, "0,0,0");
  add(4, 40, 1, 1, "0,0,4");
  const YRBagCacheModel& bag = GetBagDataModel();
  // Cards in any team come first, here 4 in the third team despite its low quality. Then follow
  // higher quality, higher level, lower cid and at last lower uuid, which puts 8 before 9.
  EXPECT_THAT(Uuids(bag.GetCardGroupByType(role)), ElementsAre(4, 1, 3, 2, 8, 9));

  // The same uuid replaces the old entry instead of adding one, and level 6 lifts the card above 2
  // and 8.
  add(9, 20, 3, 6, "0,0,0");  // the server sends it again with a higher level
  EXPECT_THAT(Uuids(bag.GetCardGroupByType(role)), ElementsAre(4, 1, 3, 9, 2, 8));

  // Joining a team must sort the bag again. Of the two cards in teams, 8 leads because of its
  // higher quality.
  GetTeamCacheModel().UpdateByRoleCardInAndOut(8, 0);
  EXPECT_THAT(Uuids(bag.GetCardGroupByType(role)), ElementsAre(8, 4, 1, 3, 9, 2));
}

TEST_F(CardsTest, AHeldCardFollowsWhatIsToldOfItAnew) {
  const CardPtr held = Own({.card_uuid = 1, .card_type = role, .card_level = 3, .card_pos = "1,0,0"}, {});
  Own({.card_uuid = 1, .card_type = role, .card_level = 4, .card_pos = "1,0,0"}, {});
  // Emptying the caches must not cut the held pointer off: when the card is sent again, the same
  // object takes the new level, row and place.
  YRCacheManager::ResetCacheWhenReConnectedServer();
  The<Afterlife>().Free();
  Own({.card_uuid = 1, .card_type = role, .card_level = 9, .card_pos = "0,2,0"}, {.minatk = 70});
  EXPECT_EQ(held->GetCardLevel(), 9);
  EXPECT_EQ(held->GetAttackRange().low, 70);
  EXPECT_EQ(GetBagDataModel().GetCardItemByCardUId(1), held);
  GetTeamCacheModel().SetCurHaremId(2);
  EXPECT_EQ(GetTeamCacheModel().GetCardModelByCardTypeAndPos(role, 2), held);
}

TEST_F(CardsTest, CardsOfATeamAreNeverGivenAway) {
  for (const std::int64_t uuid : {1, 2, 3})
    Own({.card_uuid = uuid, .card_id = 1001, .card_type = role, .card_pos = uuid == 2 ? "0,3,0" : "0,0,0"},
        {});
  YRBagCacheModel& bag = GetBagDataModel();
  EXPECT_THAT(bag.GetCanDropCardBytypeAndId(role, 1001), ElementsAre(1, 3));
  // The card to be reborn, 3, does not count as its own material and 2 is in a team, which leaves
  // card 1.
  EXPECT_EQ(bag.GetCardCountForReborn(role, 1001, 3), 1);
  EXPECT_EQ(bag.GetCardCountNotInUseByTypeAndConfigId(role, 1001), 2);

  bag.RemoveCardByUUIDTable({1, 77, 3});  // 77 is nobody's
  EXPECT_THAT(Uuids(bag.GetCardGroupByType(role)), ElementsAre(2));
}

TEST_F(CardsTest, MaterialOfTheSameKind) {
  for (const int type : {role, jew, dress, pet, treasure})
    for (const bool isWorn : {false, true})
      Own({.card_uuid = type * 10 + isWorn,
           .card_type = static_cast<std::uint8_t>(type),
           .card_pos = isWorn ? "1,0,0" : "0,0,0"},
          {.quality = 6 - type});
  const YRBagCacheModel& bag = GetBagDataModel();
  const auto materialFor = [&](std::int64_t uuid) {
    return Uuids(bag.GetCardDataCanBeUsedForStrengthen(bag.GetCardItemByCardUId(uuid).get()));
  };
  // Types 2, 3 and 4 may feed each other, lowest quality first. Type 1 takes only its own type,
  // and 50 finds nothing, as neither itself nor the worn 51 will do.
  EXPECT_THAT(materialFor(41), ElementsAre(40, 30, 20));  // the least worthy first
  EXPECT_THAT(materialFor(11), ElementsAre(10));
  EXPECT_THAT(materialFor(50), IsEmpty());
}

// The teams.

TEST_F(CardsTest, OneJewelStrengthensOneCard) {
  const CardRow plain{.minatk = 100, .maxatk = 100};
  const CardPtr first = Own({.card_uuid = 1, .card_type = role, .card_level = 1, .card_pos = "1,0,0"}, plain);
  const CardPtr second =
      Own({.card_uuid = 2, .card_type = role, .card_level = 1, .card_pos = "2,0,0"}, plain);
  const CardPtr jewel =
      Own({.card_uuid = 3, .card_type = jew, .card_level = 1, .card_pos = "1,0,0"}, {.base = "A10"});
  // Asks both cards anew each time, so a worth left over from before a move would show.
  const auto attacks = [&] { return std::pair(first->GetAttackRange().low, second->GetAttackRange().low); };
  EXPECT_EQ(attacks(), std::pair(110.0, 100.0));

  // The jewel serves whoever stands at its own place, so moving it must lower the first card and
  // raise the second at once.
  GetTeamCacheModel().UpdateCardModelInTeamPos(2, jewel);
  EXPECT_EQ(attacks(), std::pair(100.0, 110.0));

  // The server sends it again, at another place.
  Own({.card_uuid = 3, .card_type = jew, .card_level = 1, .card_pos = "1,0,0"}, {.base = "A20"});
  EXPECT_EQ(attacks(), std::pair(120.0, 100.0));

  GetTeamCacheModel().SetCurHaremId(2);  // where neither of them fights
  EXPECT_EQ(attacks(), std::pair(100.0, 100.0));
  GetTeamCacheModel().SetCurHaremId(1);
  EXPECT_EQ(attacks(), std::pair(120.0, 100.0));

  GetTeamCacheModel().RemoveCardModel(GetBagDataModel().GetCardItemByCardUId(3));
  EXPECT_EQ(attacks(), std::pair(100.0, 100.0));
}

TEST_F(CardsTest, RoleCardsChangePlaces) {
  for (const std::int64_t uuid : {1, 2, 3, 4})
    Own({.card_uuid = uuid,
         .card_type = role,
         .card_pos = uuid < 3 ? std::to_string(uuid) + ",0,0" : "0,0,1"},
        {});
  YRTeamCacheModel& team = GetTeamCacheModel();
  // The same answers may arrive twice and must change nothing the second time: 3 keeps place 1 and
  // 4 keeps place 3.
  for (const char* answer : {"once", "twice"}) {
    SCOPED_TRACE(answer);
    team.UpdateByRoleCardInAndOut(3, 1);
    team.UpdateByRoleCardInAndOut(4, 0);  // takes the next free place
  }
  EXPECT_THAT(team.GetTeamRoleCardUidList(), ElementsAre(3, 2, 4));
  EXPECT_FALSE(GetBagDataModel().GetCardItemByCardUId(1)->IsUsed());
  EXPECT_EQ(team.GetNextNullPos(), 4);

  team.SetCurHaremId(3);
  EXPECT_THAT(team.GetTeamRoleCardUidList(), UnorderedElementsAre(4));
  // No such team exists; it has to count as empty.
  team.SetCurHaremId(200);  // a byte of the server
  EXPECT_EQ(team.GetTeamCounts(), 0);
}
