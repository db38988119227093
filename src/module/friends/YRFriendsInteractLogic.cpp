/*
 * Offers what can be done with one friend picked from the list: read the signature, visit the
 * house, trade, chat or write a mail. The friend handed over at opening supplies the role id, by
 * which the cache is searched again so that the name used in requests stays current. Signature and
 * visit send a request first and move on when the reply comes; the other buttons open their
 * screens directly.
 */
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "data/cache/YRMansionFarmCacheModel.h"
#include "module/chat/ChatScreen.h"
#include "module/friends/Doors.h"
#include "module/friends/Signature.h"
#include "module/friends/Views.h"
#include "module/friends/Whispers.h"
#include "module/mail/Doors.h"
#include "module/mail/MailToRead.h"
#include "module/servants/Doors.h"
#include "protocol/requests/Friends.h"
#include "util/Screen.h"
#include "util/screens/Subject.h"

/// What to do with a friend, from the row in the list of friends.
class YRFriendsInteractLogic final : public ZAVUILogicExtend {
  const FriendPtr person = YRUtils::Given(*this, YRDefine::Param::UIInteract);
  // Declared after `person`, since members are initialised in that order and this one reads it.
  std::string name = person ? person->name : "";  // she may take another

  void RegisterCallback() override {
    const auto isFriend = [this] { return Friend() != nullptr; };
    // Without a friend `isFriend` would be false from the start, so the watch is set up only when
    // one was given.
    if (person)
      YRUtils::StayOpenWhile(*this, isFriend, "friend_del_success1",
                             ToldBy(YRBridge::SendQueryFriendsAndEnemiesMessage_1136));
    Follow(&YRFriendsInteractLogic::ShowName);
    OnClick("btn_see_signature", [this] { Ask(YRBridge::SendSignatureQuery_1076, name); });
    OnClick("btn_visit_house", [this] { Ask(YRBridge::SendMansionVisit_1077, name); });
    OnClick("btn_friends_buy_sell", &YRFriendsInteractLogic::OnTrade);
    OnClick("btn_chat", &YRFriendsInteractLogic::OnChat);
    OnClick("btn_message", &YRFriendsInteractLogic::OnMail);
    OnReply(YRBridge::SendSignatureQuery_1076, &YRFriendsInteractLogic::OnSignature);
    OnReply(YRBridge::SendMansionVisit_1077, &YRFriendsInteractLogic::OnVisit);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    Child<CZAVBtn>(*this, "btn_chat")->Enable(person && person->online == 1);
  }

  // Searches by role id, which still finds the friend after a change of name.
  FriendPtr Friend() const {
    const auto& people = YRCacheManager::GetFriendsAndEnemiesCacheModel();
    return person ? people.GetFriendsInfoByRoleId(person->role_id) : nullptr;
  }
  // If the friend is no longer in the cache, the last known name stays.
  void ShowName() {
    if (const FriendPtr known = Friend()) name = known->name;
    Child<CZAVLabel>(*this, "lbl_title")->SetString(name);
  }

  static ZAVLogicExtend* FriendsList() { return LogicManager::FindLogic("YRFriendsRootLogic"); }

  // The friends list is found before this screen closes, because the signature opens over it. The
  // open type must be set before that, as the signature screen reads it while it is being built: 1
  // here, where 0 would mean the player's own.
  void OnSignature(const PlayerSignature& signature) {
    constexpr int ofAFriend = 1;
    ZAVLogicExtend* const friends = FriendsList();
    if (!friends) return;
    ZAVLogicUtil::CloseLogic(this);
    YRCacheManager::GetFriendsAndEnemiesCacheModel().SetOpenType(ofAFriend);
    YRUtils::OpenOver(*friends, YRDefine::UIView::UISeeSignature, YRDefine::Param::UISeeSignature(signature));
  }

  // Host and open type go into the mansion cache before the view opens, since nothing is passed
  // along with the view itself.
  void OnVisit(std::string_view host) {
    constexpr int asAGuest = 1;
    auto& mansion = YRCacheManager::GetMansionFarmCacheModel();
    mansion.SetMansionFarmFriendName(host);
    mansion.SetMansionFarmOpenType(asAGuest);
    YRUtils::OpenFromMainScene(YRDefine::UIView::UIMansion);
  }

  void OnTrade() {
    if (FriendsList()) YRUtils::OpenFromMainScene(YRDefine::UIView::UIFriendsTrade1);
  }

  // The copy is needed because opening the chat can close this screen, and `name` with it.
  void OnChat() {
    const std::string partner = name;
    if (ChatVisit* const chat = OpenWhispers()) chat->WhisperTo(partner);
  }

  void OnMail() {
    YRUtils::OpenOver(*this, YRDefine::UIView::interact_mail, YRDefine::Param::write_mail(name));
  }
};
REGISTER_LOGIC(YRFriendsInteractLogic);
