/*
 * Fills the rows of the friends list and the enemies list and sends what the player asks of a row.
 * Both take their pages from the friends and enemies cache and draw a row through the shared
 * `ShowPerson`, then adapt the parts that differ. A deletion goes out as message 1133 with the
 * person's name. The friends list reads the editing state from its root screen while it fills a
 * cell, so a change of that state shows only once the rows are drawn again.
 */
#include "common/NodeEffects.h"
#include "module/friends/FriendsScreen.h"
#include "module/friends/PeopleList.h"
#include "module/friends/Signature.h"
#include "module/friends/Views.h"
#include "util/Screen.h"
#include "util/ui/cards/CardFaceParts.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/MarkedRow.h"

/// What the lists of friends and enemies share.
template <class Person>
class YRFriendsExtendListLogic : public PeopleList<Person> {
 protected:
  YRFriendsExtendListLogic() {
    this->OnClick("btn_rect_bg_shadow", [this](CZAVNode& ground) {
      if (CZAVDataGrid* const cell = CZAVDataGrid::Around(ground)) marked.Mark(*cell);
    });
  }

  // With `isHere` false the card gets camp 0, level 0 and VIP 0 and turns grey, while "lbl_vip"
  // and the name still show the real values. Friends pass their online state here; enemies pass
  // true.
  void ShowPerson(CZAVDataGrid& cell, const Person& person, bool isHere) {
    const auto card = PartOf(cell, "datagrid_card_small");
    YRUIUtils::ShowPlayer(*card, {.headInfo = person->head_info,
                                  .gender = person->gender,
                                  .roleId = person->role_id,
                                  .campId = isHere ? person->camp_id : 0,
                                  .level = isHere ? person->lv : 0});
    YRUIUtils::SetVipThingFrameInNodeSmallCard(*card, isHere ? person->vip_level : 0);
    YRUIUtils::SetSmallCardNodeIconGrey(*card, !isHere);
    SetText(cell, "lbl_vip", person->vip_level);
    const auto name = PartOf<CZAVLabel>(cell, "label_name");
    name->SetString(person->name);
    // Follows `SetString`, because the fit depends on the text that is already in the label.
    YRUtils::ShrinkInto(*name, 250);
    SetText(cell, "label_praiseNum", person->praiseNum);
    // Done on every fill, so that the mark agrees with whatever row the cell now holds.
    marked.Show(cell);
  }

 private:
  MarkedRow marked{*this, "btn_rect_bg"};
};

class YRFriendsListLogic final : public YRFriendsExtendListLogic<FriendPtr> {
  void RegisterCallback() override {
    OnRowClick("node_card_small", &YRFriendsListLogic::OnCard);
    OnRowClick("spt_friends_zan", &YRFriendsListLogic::OnLike);
    OnRowClick("btn_interact", &YRFriendsListLogic::OnInteract);
    OnRowClick("btn_del", &YRFriendsListLogic::OnDelete);
    // The player hears of a refusal.
    OnMessage(YRBridge::SendFriendLike_1074, [] {});
    OnMessage(YRBridge::SendFriendTurn_1075, [] {});
  }

  std::vector<FriendPtr> PageAt(int page) const override {
    return People().GetFriendsByPageIdx(static_cast<std::size_t>(page), countPerPage);
  }

  void FillCell(CZAVDataGrid& cell, const FriendPtr& person) override {
    ShowPerson(cell, person, person->online == 1);
    SetText(cell, "lbl_signature", person->sign.empty() ? XMLManager::GetString("str_tips_5") : person->sign);
    // The like state is part of the file name: `isPraise` 1 gives "spt_friends_zan_1.png", so a
    // picture must exist for each value the server sends.
    PartOf<CZAVSprite>(cell, "spt_friends_zan")
        ->SetSpriteFilePathRelative(
            fmt::format("MIRELOT_M_RES/image/misc_new/spt/spt_friends_zan_{}.png", person->isPraise));
    // A root that is not a `FriendsScreen` counts as not editing. Delete and interact share this
    // one flag with opposite signs, so exactly one of them is visible.
    const auto* screen = dynamic_cast<FriendsScreen*>(GetRootLogic());
    const bool isEditing = screen && screen->IsEditing();
    PartOf(cell, "btn_del")->SetVisible(isEditing);
    PartOf(cell, "btn_interact")->SetVisible(!isEditing);
  }

  void OnCard(const FriendPtr& person) { YRUtils::OpenInteractLogic(person->name, GetRootLogic()); }

  void OnLike(const FriendPtr& person) {
    // A friend already liked gets a notice and no request goes out.
    if (person->isPraise == 1) return YRUtils::ShowNotice("str_tips_34");
    Ask(YRBridge::SendFriendLike_1074, person->name);
  }

  void OnInteract(const FriendPtr& person) {
    YRUtils::OpenOver(*this, YRDefine::UIView::UIInteract, YRDefine::Param::UIInteract(person));
  }

  // The friend is removed only after the question is answered. `stands` looks the name up in the
  // cache again, because the friend may have gone while the question was open; it holds its own
  // copy of the name for that.
  void OnDelete(const FriendPtr& person) {
    YRUtils::OpenWormTipsLogic(
        *this, {.text = XMLManager::GetString("ask_to_del_friend_tip"),
                .names = {person->name},
                .stands =
                    [name = person->name] {
                      return YRCacheManager::GetFriendsAndEnemiesCacheModel().GetFriendsInfoByName(name) !=
                             nullptr;
                    },
                .answer =
                    [this, person] {
                      // The first argument of 1133 picks the list: 1 for friends, 0 for enemies.
                      // The reply carries the same distinction in `del_type`.
                      constexpr int fromFriends = 1;
                      Ask(YRBridge::SendDeleteOtherMessage_1133, fromFriends, person->name);
                    }});
  }
};
REGISTER_LOGIC(YRFriendsListLogic);

class YREnemyListLogic final : public YRFriendsExtendListLogic<EnemyPtr> {
  void RegisterCallback() override { OnRowClick("btn_del", &YREnemyListLogic::OnDelete); }

  std::vector<EnemyPtr> PageAt(int page) const override {
    return People().GetEnemiesByPageIdx(static_cast<std::size_t>(page), countPerPage);
  }

  // Takes the shared row and hides what only friends have. Delete is visible without an editing
  // mode, and the attack range appears instead, so 120 and 150 read "120-150".
  void FillCell(CZAVDataGrid& cell, const EnemyPtr& person) override {
    ShowPerson(cell, person, true);
    for (const char* ofFriends : {"lbl_signature", "spt_friends_zan", "label_praiseNum", "btn_interact"})
      PartOf(cell, ofFriends)->SetVisible(false);
    PartOf(cell, "btn_del")->SetVisible(true);
    const auto attack = PartOf(cell, "datagrid_attack_show");
    attack->SetVisible(true);
    SetText(*attack, "lbl_data", fmt::format("{}-{}", person->attack_min, person->attack_max));
  }

  // Unlike the deletion of a friend, this sends the request at once, without a question.
  void OnDelete(const EnemyPtr& person) {
    constexpr int fromEnemies = 0;
    Ask(YRBridge::SendDeleteOtherMessage_1133, fromEnemies, person->name);
  }
};
REGISTER_LOGIC(YREnemyListLogic);
