/*
 * Copies the cached friend table into rows, highest friendType first, and uses that same number to
 * decide which of a row's two icons are lit. A click on a row's node hands its friend to the farm
 * screen; without an open farm screen it does nothing.
 */
#include "module/farm/FarmAnimations.h"
#include "module/farm/FarmScreen.h"
#include "util/people/HeadIcons.h"
#include "util/Screen.h"

/// The friends with farms, first those with the most to be had.
class YRMansionFarmFriendListLogic final : public RowList<FarmFriend> {
  void RegisterCallback() override { OnRowClick("node_btn", &YRMansionFarmFriendListLogic::OnVisit); }

  std::vector<FarmFriend> Rows() override {
    std::vector<FarmFriend> friends;
    for (const auto& [name, person] : YRCacheManager::GetMansionFarmCacheModel().GetMansionFarmFriendTable())
      friends.push_back(person);
    // Descending, so 4 comes before 3 and 3 before 2; friends of equal type keep the order of the
    // table.
    std::ranges::stable_sort(friends, std::greater(), &FarmFriend::friendType);
    return friends;
  }

  RowKey KeyOf(const FarmFriend& neighbour) const override { return neighbour.friendName; }
  void FillCell(CZAVDataGrid& cell, const FarmFriend& person) override {
    constexpr int both = 4, toSteal = 3, toPick = 2;
    SetText(cell, "label_name", person.friendName);
    YRUtils::SetHeadIcon(PartOf<CZAVSprite>(cell, "sprite_icon").get(), person.friendInfo, person.friendSex,
                         person.friendId);
    YRMansionFarmAnimation::FriendVipWith(*PartOf<CZAVSprite>(cell, "sprite_head"), person.friendVIPLevel);
    // Lit for 4 and 3, while the pick icon is lit for 4 and 2: type 3 shows steal lit and pick
    // grey.
    PartOf<CZAVSprite>(cell, "sprite_steal")
        ->SetIsGrey(person.friendType != both && person.friendType != toSteal);
    PartOf<CZAVSprite>(cell, "sprite_pick")
        ->SetIsGrey(person.friendType != both && person.friendType != toPick);
  }

  void OnVisit(const FarmFriend& person) {
    if (auto* farm = FindLogic<FarmScreen>()) farm->VisitFriend(person);
  }
};
REGISTER_LOGIC(YRMansionFarmFriendListLogic);
