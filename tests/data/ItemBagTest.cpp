/*
 * Checks how stacks in the bag are added, reduced and emptied, how the bag view is ordered and
 * paged, and which skill books a card may learn from. The server's updates name a stack by its
 * index in the bag, while the lookups go by item id, so the calls below mix both numbers. The bag
 * is the shared one of YRCacheManager, and items are handed out as pointers that may outlive their
 * place in it.
 */
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Exchanges.h"
#include "data/config/Items.h"
#include "tests/data/StateTest.h"

using testing::ElementsAre;
using testing::IsEmpty;

class ItemBagTest : public StateTest {
 protected:
  YRItemBagCacheModel& bag = YRCacheManager::GetItemBagDataModel();

  static std::vector<int> Ids(const std::vector<ItemPtr>& items) {
    std::vector<int> ids;
    for (const ItemPtr& item : items) ids.push_back(item->GetItemID());
    return ids;
  }
};

TEST_F(ItemBagTest, StacksGrowAndGo) {
  // The arguments are index, item id and count. The count is the new total, not an increase: 2 and
  // then 5 make 5, not 7.
  bag.UpdatePropItemInfoByAdd(4, 1025, 2);
  bag.UpdatePropItemInfoByAdd(9, 1025, 5);  // it lies elsewhere now
  EXPECT_EQ(bag.GetItemCount(1025), 5);
  EXPECT_EQ(bag.GetItemIndexById(1025), 9);
  bag.AddItem({4, 1025, 6});  // the whole list came again
  EXPECT_THAT(Ids(bag.GetItemsByPageAndPageIdxForBagView(0, 5)), ElementsAre(1025));

  bag.UpdatePropItemInfoBySub(7, 0);  // nothing lies there
  // Here too the number is what remains: 6 becomes 1, not 5. A remainder of 0 removes the stack.
  bag.UpdatePropItemInfoBySub(4, 1);
  EXPECT_EQ(bag.GetItemCount(1025), 1);
  bag.UpdatePropItemInfoBySub(4, 0);
  EXPECT_EQ(bag.GetItem(1025), nullptr);
  EXPECT_THAT(bag.GetItemsByPageAndPageIdxForBagView(0, 5), IsEmpty());
}

TEST_F(ItemBagTest, AHeldItemFollowsWhatIsToldOfItAnew) {
  bag.AddItem({4, 1025, 2});
  const ItemPtr held = bag.GetItem(1025);
  bag.UpdatePropItemInfoBySub(4, 0);
  EXPECT_EQ(held->GetItemCount(), 0);
  // The item must come back as the same object even after a reset, or screens holding the old
  // pointer would show a stale count.
  YRCacheManager::ResetCacheWhenReConnectedServer();
  bag.AddItem({7, 1025, 5});
  EXPECT_EQ(bag.GetItem(1025), held);
  EXPECT_EQ(held->GetItemIndex(), 7);
  EXPECT_EQ(held->GetItemCount(), 5);
}

TEST_F(ItemBagTest, TheBagShowsWhatMattersFirst) {
  const ItemRow a{.id = 1, .quality = 3, .btype = 2, .state = 3};
  const ItemRow b{.id = 2, .quality = 3, .btype = 3, .stype = 10, .state = 1};
  const ItemRow c{.id = 7, .quality = 4, .btype = 1, .state = 3};
  const ItemRow d{.id = 5, .quality = 4, .btype = 1, .state = 3};
  const ItemRow e{.id = 3, .quality = 3, .btype = 6, .state = 1};
  const ItemRow hidden{.id = 4, .btype = 2, .state = 2};
  for (const ItemRow* row : {&a, &b, &c, &d, &e, &hidden}) {
    // The rows are handed in directly, so the view is sorted by these values and not by those of
    // the item table.
    YRItemDefineModel item;
    item.SetItemID(row->id);
    item.PrepareItemConfig(*row);
    bag.AddItem(item);
  }
  // Before the sort the items stand as they were added; the one with state 2 is not shown.
  EXPECT_THAT(Ids(bag.GetItemsByPageAndPageIdxForBagView(0, 9)), ElementsAre(1, 2, 7, 5, 3));
  bag.ReSortDatasForBagView();
  // Item 1 leads in spite of its lower quality. Items 5 and 7 differ only in id, and the lower
  // comes first. Item 3 stands before 2, so type counts before id. Pages count from 0: five items
  // by three make pages of 3, 2 and 0.
  EXPECT_THAT(Ids(bag.GetItemsByPageAndPageIdxForBagView(0, 3)), ElementsAre(1, 5, 7));
  EXPECT_THAT(Ids(bag.GetItemsByPageAndPageIdxForBagView(1, 3)), ElementsAre(3, 2));
  EXPECT_THAT(bag.GetItemsByPageAndPageIdxForBagView(2, 3), IsEmpty());
}

TEST_F(ItemBagTest, ACardLearnsFromBooksUpToItsOwnLevel) {
  const auto& skills = ModelManager::GetJsonModel(YRDefine::JSON::card_skill);
  int index = 0;
  for (const ItemRow* book :
       ModelManager::GetJsonModel(YRDefine::JSON::item_define).GetAllDefinedListBySType(37))
    bag.UpdatePropItemInfoByAdd(++index, book->id, 1);
  ASSERT_GT(index, 1);

  // The card knows a skill of kind 1 at level 2, so it may learn others of that kind up to level
  // 2, but not the same one again.
  const auto known = std::ranges::find_if(
      skills, [](const CardSkillRow& skill) { return skill.btype == 1 && skill.level == 2; });
  const YRCardItemModel card({.card_type = 1, .card_skill_id = static_cast<std::int16_t>(known->id)});
  const auto learnable = bag.GetSkillBooksForCard(0, 1000, card);
  // Without this the loop would pass on an empty list and prove nothing.
  EXPECT_THAT(learnable, testing::Not(IsEmpty()));
  for (const ItemPtr& book : learnable) {
    const CardSkillRow& skill = skills.GetSkillConfigById(book->GetItemConfig().base);
    EXPECT_TRUE(skill.btype == 1 && skill.level <= 2 && skill.id != known->id) << skill.id;
  }
}
