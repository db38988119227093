/*
 * Shows the card of another player and works out which actions are open. The card arrives as a
 * parameter at opening; when it is asked for again at login, only the friendship is taken from the
 * reply. `GetTie` combines the local dislike flag, the friends cache and the card, and
 * `EnableButtons` turns the result into button states. Requests carry the role name. Some ways to
 * other screens end this one, so whatever they need later is copied first.
 */
#include "common/Fields.h"
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "define/Features.h"
#include "module/chat/ChatScreen.h"
#include "module/flowers/Doors.h"
#include "module/flowers/FlowerGift.h"
#include "module/friends/PlayerCard.h"
#include "module/friends/Whispers.h"
#include "module/mail/Doors.h"
#include "module/mail/MailToRead.h"
#include "module/palace/PromotionHub.h"
#include "module/powers/OfficialPowers.h"
#include "protocol/requests/Friends.h"
#include "protocol/requests/Players.h"
#include "util/Guide.h"
#include "util/people/Costumes.h"
#include "util/people/Ranks.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/SmallCard.h"

namespace {

// The values match `friendType` on the wire, 1 friend and 2 disliked, and are compared with it
// directly. Reordering the names would break that.
enum Tie : std::uint8_t { stranger, friendOfHers, disliked };

}  // namespace

/// The card of another player: who she is, and all that can be done with her. Every list of players opens it
/// with `YRUtils::OpenInteractLogic`.
class YRInteractLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  PlayerCard player = YRUtils::Given(*this, YRDefine::Param::interact_role_detail);
  // Declared after `player`, from which it takes its first value. From then on replies alone
  // change it.
  bool isDisliked = player.friendType == disliked;

  void RegisterCallback() override {
    OnClick("btn_whisper", &YRInteractLogic::OnWhisper);
    OnClick("btn_lineup", [this] { Ask(YRBridge::SendTeamQuery_1072, player.roleName); });
    OnClick("btn_addfirend", [this] { Ask(YRBridge::SendAskToAddFriendMessage_1135, player.roleName); });
    OnClick("btn_addblacklist", [this] { Ask(YRBridge::SendAddDislikeMessage_1132, player.roleName); });
    OnClick("btn_delfriend", &YRInteractLogic::OnDeleteFriend);
    OnClick("btn_mail", &YRInteractLogic::OnMail);
    OnClick("btn_flower", &YRInteractLogic::OnFlower);
    OnClick("btn_guanquan", &YRInteractLogic::OnOfficialPowers);
    OnClick("node_cloth", &YRInteractLogic::OnCloth);
    OnReply(YRBridge::SendAskToAddFriendMessage_1135,
            [] { YRUtils::ShowNotice("request_add_friend_success"); });
    // The flag alone moves the tie to `disliked`, so the buttons have to be set again here:
    // adding, disliking and deleting all become disabled.
    OnReply(YRBridge::SendAddDislikeMessage_1132, [this] {
      isDisliked = true;
      EnableButtons();
    });
    OnReply(YRBridge::SendDeleteOtherMessage_1133, &YRInteractLogic::OnDeleted);
    // A lambda, because `EnableButtons` is overloaded and this picks the version without
    // arguments.
    Follow([this] { EnableButtons(); });
    AtLogin([this] { Ask(YRBridge::SendQueryPlayerInfoMessage_1071, player.roleName); });
    // Name, level, looks and the online state stay as they were at opening; only the friendship is
    // renewed.
    OnReply(YRBridge::SendQueryPlayerInfoMessage_1071, [this](const PlayerCard& now) {
      player.friendType = now.friendType;
      isDisliked = now.friendType == disliked;
    });
  }

  // What it shows.

  void CustomInitializeAfterDataAndResLoaded() override {
    // An empty name means that there is no card to show, so the view is left as laid out.
    // `EnableButtons` makes the same test.
    if (player.roleName.empty()) return;
    YRUIUtils::ShowPlayer(*PartOf(*GetView(), "datagrid_card_small"), {.headInfo = player.head_info,
                                                                       .gender = player.sex,
                                                                       .roleId = player.role_id,
                                                                       .vipLevel = player.vip_level,
                                                                       .campId = player.camp_id});
    const bool isWoman = player.sex == 0;
    Write("node_name", player.roleName);
    Write("lbl_sex", XMLManager::GetString(isWoman ? "female" : "male"));
    Sprite("spt_male").SetSpriteNameUsingBatch(isWoman ? "icon_female.png" : "icon_male.png");
    Write("lbl_level", std::to_string(player.level));
    Write("lbl_guanpin", YRUtils::GetGuanPinNameByGuanPinLevel(player.rank));
    Write("lbl_atk_ini", fmt::format("{}-{}", player.attackLow, player.attackHigh));
    Write("lbl_signature", player.role_signature.empty() ? XMLManager::GetString("str_tips_5")
                                                         : std::string_view(player.role_signature));
    ShowLooks();
  }

  void Write(const char* label, std::string_view text) { Child<CZAVLabel>(*this, label)->SetString(text); }
  CZAVSprite& Sprite(const char* name) { return *Child<CZAVSprite>(*this, name); }

  void ShowLooks() {
    constexpr int anyone = 0;  // without a dress she stands in the same one as everybody
    // The first part of `role_cloth` is the id of the dress: "305_0_3_7" gives "305".
    Sprite("sp_cloth")
        .SetSpriteFilePathRelative(
            YRUtils::GetRoleClothImageUrlWithID(Fields{player.role_cloth, "_"}[0], anyone));
    Sprite("sp_cloth_board")
        .SetSpriteFilePathRelative(YRUtils::GetRoleClothBoardImageUrlWithGender(player.sex));
    const YRUtils::CharmTag charm = YRUtils::GetMeiliTitleImageUrl(player.meili, player.sex);
    // Without a picture for this charm the title sprite is left alone; with one, `isBelowFirst`
    // decides whether it is grey.
    if (charm.picture.empty()) return;
    Sprite("sp_meili_title").SetSpriteFilePathRelative(charm.picture);
    Sprite("sp_meili_title").SetIsGrey(charm.isBelowFirst);
  }

  bool IsFriend() const { return People().GetFriendsInfoByName(player.roleName) != nullptr; }
  static const YRFriendsAndEnemiesCacheModel& People() {
    return YRCacheManager::GetFriendsAndEnemiesCacheModel();
  }
  // Dislike comes first, whatever the friends list says. After that the cache decides once it has
  // data, and the card only before that. A card with `friendType` 1 whose name is not in a loaded
  // cache therefore gives `stranger`, while with no data yet it gives `friendOfHers`.
  Tie GetTie() const {
    if (isDisliked) return disliked;
    const bool isFriend = People().HasQueryData() ? IsFriend() : player.friendType == friendOfHers;
    return isFriend ? friendOfHers : stranger;
  }
  // Whispering depends only on whether the player is online. Adding and disliking need a stranger,
  // deleting needs a friend, so for someone disliked all three are disabled.
  void EnableButtons() {
    if (player.roleName.empty()) return;
    EnableButtons({"btn_whisper"}, player.isOnline);
    EnableButtons({"btn_addfirend", "btn_addblacklist"}, GetTie() == stranger);
    EnableButtons({"btn_delfriend"}, GetTie() == friendOfHers);
  }
  void EnableButtons(std::initializer_list<const char*> names, bool enable) {
    for (const char* name : names) Child<CZAVBtn>(*this, name)->Enable(enable);
  }

  // Friendship.

  void OnDeleteFriend() {
    // `stands` works out the tie anew, because the friendship can end while the question is open.
    // The answer only sends the request; the cache changes in `OnDeleted`, when the reply comes.
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString("ask_to_del_friend_tip"),
                                       .names = {player.roleName},
                                       .stands = [this] { return GetTie() == friendOfHers; },
                                       .answer =
                                           [this] {
                                             constexpr int fromFriends = 1;
                                             Ask(YRBridge::SendDeleteOtherMessage_1133, fromFriends,
                                                 player.roleName);
                                           }});
  }
  // The name leaves the cache before the broadcast, so that followers find the friend gone.
  // Closing comes last, after everything that belongs to this screen is done.
  void OnDeleted(const YRBridge::DeleteOtherMessage_1133& deleted) {
    YRUtils::ShowNotice("friend_del_success1");
    auto& people = YRCacheManager::GetFriendsAndEnemiesCacheModel();
    people.RemoveFriend(deleted.name);
    people.UpdateDataBroadcast();
    ZAVLogicUtil::CloseLogic(this);
  }

  // Ways to other screens. Most of them end this one at once.

  void OnWhisper() {
    // Copied before the close, since `player` belongs to the screen that is about to end.
    const std::string partner = player.roleName;
    ZAVLogicUtil::CloseLogic(this);
    if (ChatVisit* const chat = OpenWhispers()) chat->WhisperTo(partner);
  }

  void OnMail() {
    // The mail opens over the card, which stays, so nothing needs to be copied first.
    YRUtils::OpenOver(*this, YRDefine::UIView::interact_mail, YRDefine::Param::write_mail(player.roleName));
  }

  void OnFlower() {
    YRUtils::SetNeedEnactiveLogic("YRFlowerLogic");
    YRUtils::OpenFromMainScene(YRDefine::UIView::flower, YRDefine::Param::flower_current_role,
                               player.roleName);
  }

  void OnOfficialPowers() {
    // Checked before anything closes: if the function is not open yet, the player stays on the
    // card.
    if (!YRUtils::CheckFunctionEnabled(YRDefine::FunctionsOpenedByLevel::YR_PalaceFight)) return;
    // Going back to the main scene can end this screen, so from there on only this copy is read.
    // Events still waiting are dispatched before the promotion screen opens.
    const PlayerCard target = player;
    YRUtils::BackToMainLogic();
    ZAVAppUtil::DispatchEventNow();
    YRUtils::SetNeedEnactiveLogic(YRDefine::Logic::YRPromotionMultiplexLogic);
    OpenPromotion(PromotionPage::powers, YRDefine::Param::guanquan_roleinfo(target));
  }

  // Reads the parts of `role_cloth` by position: "305_0_3_7" gives id 305, level 3 and skill 7,
  // and part 1, the time, is not used. An id of 0 becomes the plain dress, so that the tip has
  // something to describe.
  void OnCloth(const Touch& touch) {
    const Fields cloth{player.role_cloth, "_"};
    const auto id = static_cast<int>(cloth.Number(0));
    YRUtils::ShowRoleClothTip({.id = id != 0 ? id : Costume::plainOfWomen,  // in which she stands there
                               .skillID = static_cast<int>(cloth.Number(3)),
                               .level = static_cast<int>(cloth.Number(2)),
                               .cd = true},
                              touch, this);
  }
};
REGISTER_LOGIC(YRInteractLogic);
