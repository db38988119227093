/*
 * Holds the tabs of friends and enemies, the caption and count above them, and the editing state
 * that the friends list reads for its delete buttons. Replies to deletions from both lists arrive
 * here, change the cache and are then broadcast to those who follow it.
 */
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "module/friends/FriendsScreen.h"
#include "module/friends/Views.h"
#include "protocol/requests/Friends.h"
#include "util/Screen.h"

namespace {
constexpr int friendsTab = 0;
}

/// The player's friends and enemies, a tab for each.
class YRFriendsRootLogic final : public ZAVMultiplexLogicExtend, public FriendsScreen {
  HiddenTaskIcon taskIcon{*this};
  BottomBarHere bar{*this};
  Child<CZAVBtn> edit{*this, "btn_edit"};
  Child<CZAVLabel> caption{*this, "lbl_friends_or_enemies"}, count{*this, "lbl_total_friends_or_enemies"};
  bool isEdit = false;

  void RegisterCallback() override {
    OnClick("btn_add_friends", &YRFriendsRootLogic::OnAddFriends);
    OnClick("btn_edit", [this] { SetEditing(!isEdit); });
    Follow(&YRFriendsRootLogic::RefreshNum);
    OnMessage(YRBridge::SendConfirmAddFriendMessage_1131,
              [] { YRCacheManager::GetFriendsAndEnemiesCacheModel().UpdateDataBroadcast(); });
    OnReply(YRBridge::SendDeleteOtherMessage_1133, &YRFriendsRootLogic::OnDeleted);
  }

  void OnPageChanged(int /*before*/, int tab) override {
    // Editing belongs to the friends tab, so leaving that tab ends it.
    if (tab != friendsTab && isEdit) SetEditing(false);
    RefreshNum();
  }

  void RefreshNum() {
    const auto& people = YRCacheManager::GetFriendsAndEnemiesCacheModel();
    const bool isFriends = GetCurPageIndex() == friendsTab;
    caption->SetString(XMLManager::GetString(isFriends ? "s_0003" : "s_0004"));
    const int total = isFriends ? people.GetFriendsTotalNum() : people.GetEnemiesTotalNum();
    // Until the cache has been filled the count stays blank, so that a 0 always means an empty
    // list.
    count->SetString(people.HasQueryData() ? std::to_string(total) : "");
    edit->SetVisible(isFriends);
  }

  // `del_type` 0 removes an enemy, any other value a friend. The broadcast comes after the
  // removal, so that those who follow the cache read the new state.
  void OnDeleted(const YRBridge::DeleteOtherMessage_1133& deleted) {
    auto& people = YRCacheManager::GetFriendsAndEnemiesCacheModel();
    deleted.del_type == 0 ? people.RemoveEnemy(deleted.name) : people.RemoveFriend(deleted.name);
    YRUtils::ShowNotice(deleted.del_type == 0 ? "friend_del_success0" : "friend_del_success1");
    people.UpdateDataBroadcast();
  }

  bool IsEditing() const override { return isEdit; }
  // The flag changes before the rows are drawn, because each cell asks `IsEditing` while it is
  // filled. Without the redraw the visible rows would keep their former buttons.
  void SetEditing(bool on) {
    isEdit = on;
    edit->Select(on);
    if (auto* list = FindLogic<ZAVDataListLogicExtend>("YRFriendsListLogic")) list->DrawRows();
  }

  void OnAddFriends() {
    ZAVLogicUtil::CloseLogic(this);
    YRUtils::Open(YRDefine::UIView::strangers);
  }
};
REGISTER_LOGIC(YRFriendsRootLogic);
