/*
 * Runs the search box and the label for an empty result, while the list of strangers sends the
 * requests and shows the rows. The root passes the typed name on and hears the same replies for
 * its label.
 */
#include "engine/nodes/CZAVTextField.h"
#include "module/friends/PlayerCard.h"
#include "protocol/requests/Friends.h"
#include "protocol/requests/Players.h"
#include "util/Screen.h"
#include "util/ui/OpponentList.h"

/// Where the player finds new friends: among a few whom the server suggests, or by name.
class YRStrangersRootLogic final : public ZAVMultiplexLogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVTextField> name{*this, "tfd_player_name"};
  Child<CZAVBtn> search{*this, "btn_search"};
  Child<CZAVLabel> notFound{*this, "lbl_not_found"};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, YRDefine::UIView::friends); });
    OnClick("btn_search", &YRStrangersRootLogic::OnSearch);
    // The button is judged when the box loses focus, not at each letter; an emptied box disables
    // it again.
    RegisterMessageFunc("tfd_player_name", MFT_UnFocus,
                        [this] { search->Enable(!name->GetString().empty()); });
    OnMessage(YRBridge::SendRandomAddFriends_1134,
              [this](const YRBridge::RandomAddFriends_1134& some) { notFound->SetVisible(some.empty()); });
    OnMessage(YRBridge::SendQueryPlayerInfoMessage_1071,
              [this](const PlayerCard& /*found*/) { notFound->SetVisible(false); });
  }
  // The search starts disabled, as no name has been typed yet.
  void CustomInitializeAfterDataAndResLoaded() override { search->Enable(false); }

  void OnSearch() {
    // Does nothing if the list is not there.
    if (auto* list = FindLogic<OpponentSearch>("YRStrangersListLogic"))
      list->QueryPlayerHandler(name->GetString());
  }
};
REGISTER_LOGIC(YRStrangersRootLogic);
