/*
 * Asks for things that the server must refuse and checks that nothing was taken for them.
 * Belongings puts yuanbao, silver and all items into one text, so that a single comparison before
 * and after shows any loss, also one in a thing that the deed doesn't name.
 */
#include "data/config/Cards.h"
#include "practice/princes/Children.h"
#include "practice/wardrobe/Costumes.h"
#include "protocol/requests/Cards.h"
#include "protocol/requests/Costumes.h"
#include "protocol/requests/Items.h"
#include "tests/PalaceTest.h"

namespace {

struct RefusedDeedsTest : PalaceTest {
  template <class State>
  State& World() {
    return server.world.Get<State>();
  }
  std::string Belongings() {
    const auto& player = World<Practice::Player>();
    std::string all = fmt::format("{} yuanbao, {} silver", player.yuanbao, player.AllSilver());
    for (const Practice::Item& item : World<Practice::Items>().all)
      all += fmt::format(", {} x {}", item.count, item.id);
    return all;
  }
};

/// Each lacks the last thing that it needs.
TEST_F(RefusedDeedsTest, TakeNothing) {
  constexpr std::int16_t advice = 1004, congee = 4201, costume = 1402;
  constexpr int advancing = 4303;
  Enter();
  // There is plenty of these, so that a refusal comes from what is taken away below: the silver
  // and the children.
  World<Practice::Items>().all = {{1, advice, 500}, {2, congee, 2}, {3, 1812, 50}};
  World<Practice::Children>().all.clear();
  World<Practice::Costumes>().all = {{.id = costume, .skill = 3011}};
  auto& player = World<Practice::Player>();
  player.silver = player.boundSilver = 0;
  Practice::Card& card = World<Practice::Cards>().all.front();
  card.id = advancing;
  // The id must be set first, for the highest level is looked up by it. At that level the card's
  // own level is no reason to refuse the advance.
  card.level = static_cast<std::int16_t>(YRUtils::FindCardRow(card.id, card.type)->maxlevel);

  const std::string before = Belongings();
  const struct {
    const char* name;
    std::function<void()> ask;
  } deeds[]{
      {"an advance without silver", [&] { YRBridge::SendCardAdvance_1179(card.uuid, IdList<','>{}, ""); }},
      {"a refinement without what protects it",
       [] { YRBridge::SendCostumeSkillUpgrade_1505(costume, true, false); }},
      {"a meal for no child", [] { YRBridge::SendPropUse_1031(2, 1, "501"); }},
      {"a meal that is bought for no child", [] { YRBridge::SendUseForYuanbao_1166(congee, 1, "501"); }},
  };
  // All deeds share one world and one `before`: if one of them took something, those after it
  // would fail as well.
  for (const auto& [name, ask] : deeds) {
    ask();
    Run(100ms);
    EXPECT_EQ(Belongings(), before) << name;
  }
}

}  // namespace
