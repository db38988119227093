/*
 * Takes a number and a recipient, checks both and sends the flowers, for players and for
 * characters alike. The layout decides which of the two it is, by the recipient's field that it
 * has. The recipient is either settled by the opener or comes back from the recipients' window
 * through setGivenName. OnGive then sends flowers that are held, or has the purchase confirmed
 * first; the guide has a request of its own. OnGiven closes this window and the stall when the
 * answer arrives.
 */
#include <algorithm>

#include "data/cache/GuideProgress.h"
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "engine/nodes/CZAVTextField.h"
#include "module/flowers/Doors.h"
#include "module/flowers/FlowerGift.h"
#include "module/flowers/Views.h"
#include "platform/texts/WordFilter.h"
#include "protocol/requests/FlowerFavour.h"
#include "protocol/requests/Flowers.h"
#include "protocol/requests/Friends.h"
#include "util/Guide.h"
#include "util/people/FlowerEffects.h"
#include "util/Screen.h"
#include "util/things/HelpfulCount.h"
#include "util/ui/Prices.h"
#include "util/ui/Things.h"

/// How many of a flower, and to whom? Those that the player has are given at once; of a flower that she has
/// none of, the whole bouquet is bought.
class YRFlowerGivenLogic final : public ZAVUILogicExtend, public FlowerGiving {
  HiddenTaskIcon taskIcon{*this};
  // Must be declared before flower, which is initialised from it. It may be null: then flower is
  // the empty row, so that the display has something to read, and OnGive sends nothing outside the
  // guide.
  const ItemRow* const gift = YRUtils::Given(*this, YRDefine::Param::flower_buy_param);
  const std::string settled = YRUtils::Given(*this, YRDefine::Param::flower_current_role);
  const ItemRow& flower = gift ? *gift : Table<ItemRow>::Empty();

  Child<CZAVTextField> number{*this, "tfd_num"};
  Child<CZAVBtn> friends{*this, "btn_friend"};
  // A layout has those of one kind.
  Child<CZAVTextField> player{*this, "txf_lover"}, words{*this, "txf_whisper"};
  Child<CZAVLabel> character{*this, "lbl_lover"};
  // Only a starting value until the layout is loaded. The recipients' window reads it through
  // IsForPlayers to choose its list.
  bool isForPlayers = true;
  // Both are set by setGivenName and used only for characters, after FindProblem has made sure
  // that one was chosen.
  int characterId = 0, missing = 0;
  // The touch that ends the input may be on the button, and does not mean the number that it then finds.
  bool wasCorrected = false, meansNumber = true;
  bool awaitsFriends = false;  // the server has answered, but their list may still be on its way

  static bool IsInGuide() { return YRNewUserGuideManager::GetIsInUserGuideState(); }
  // Read from the bag at each call, so a change while the window is open counts at once.
  int Held() const { return YRCacheManager::GetItemBagDataModel().GetItemCount(flower.id); }

  void RegisterCallback() override {
    OnClick("btn_buy_plus", [this] { Change(1); });
    OnClick("btn_buy_minus", [this] { Change(-1); });
    // The press comes before the click and notes whether the number was corrected in the last 0.4
    // seconds. OnGive then ignores such a click.
    RegisterMessageFunc("btn_give", MFT_ClickDown, [this] { meansNumber = !wasCorrected; });
    OnClick("btn_give", &YRFlowerGivenLogic::OnGive);
    OnClick("btn_friend", &YRFlowerGivenLogic::OnFriend);
    RegisterMessageFunc("tfd_num", MFT_UnFocus, [this] { CorrectNumber(); });
    OnReply(YRBridge::SendQueryFriendsAndEnemiesMessage_1136, &YRFlowerGivenLogic::OnFriendsKnown);
    // An event without friends is passed over here; the timer in OnFriendsKnown ends that wait.
    OnEvent(YRDefine::Event::update_flower_friendlist_event, [this] {
      if (People().GetFriendsTotalNum() > 0) ShowAwaitedFriends();
    });
    OnReply(YRBridge::SendFlowersPurchase_1247, &YRFlowerGivenLogic::OnGiven);
    OnReply(YRBridge::SendFlowers_1248, &YRFlowerGivenLogic::OnGiven);
    OnReply(YRBridge::SendCharacterFlowers_1509, &YRFlowerGivenLogic::OnGiven);
    OnReply(YRBridge::SendGiftOfGuide_1500, &YRFlowerGivenLogic::OnGivenInGuide);
    Follow(&YRFlowerGivenLogic::ShowFlower);
    After(0.7s, YRUtils::PostNewGuideJustWatchDoneEvent);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    isForPlayers = static_cast<bool>(player);
    number->SetString("1");
    // A settled recipient is used in the players' layout only. Field and button are locked
    // together, so that neither can replace the name.
    if (!isForPlayers || settled.empty()) return;
    player->SetString(settled);
    player->SetIsRespondTouch(false);
    friends->Enable(false);
  }

  void ShowFlower() {
    YRUIUtils::ShowThing(*GetView(), YRUIUtils::ShownItem(flower, Held()),
                         {"sprite_head", "sp_frame", "lbl_flower", "lbl_prop_num"});
  }

  // How many.

  std::int64_t Count() { return YRUtils::ToNumber(number->GetString()); }
  void Change(int step) {
    // Minus at 1 does nothing, since the number must stay above 0. There is no upper limit here;
    // FindProblem checks that.
    if (Count() > 0 && Count() + step > 0) number->SetString(std::to_string(Count() + step));
  }

  void CorrectNumber() {
    const std::string& typed = number->GetString();
    // Digits alone are not enough, as "0" shows, nor is a number at the start: "12a" becomes 1,
    // not 12.
    if (Count() > 0 && std::ranges::all_of(typed, [](char c) { return c >= '0' && c <= '9'; })) return;
    number->SetString("1");
    YRUtils::ShowNotice("flower_err_num");
    wasCorrected = true;
    After(0.4s, [this] { wasCorrected = false; });
  }

  // To whom.

  bool IsForPlayers() const override { return isForPlayers; }
  void setGivenName(std::string_view name, int npcId, int missingLiking) override {
    characterId = npcId;
    missing = missingLiking;
    isForPlayers ? player->SetString(name) : character->SetString(name);
  }

  static const YRFriendsAndEnemiesCacheModel& People() {
    return YRCacheManager::GetFriendsAndEnemiesCacheModel();
  }

  // Characters and the guide need no friends' list, so they open the window at once. Otherwise a
  // known but empty list gives a notice, and an unknown one is asked for, to be taken up again by
  // ShowAwaitedFriends.
  void OnFriend() {
    if (awaitsFriends) return;
    if (!isForPlayers || IsInGuide() || People().GetFriendsTotalNum() > 0)
      OpenRecipients();
    else if (People().HasQueryData())
      YRUtils::ShowNotice("flower_nofriends");
    else
      Ask(YRBridge::SendQueryFriendsAndEnemiesMessage_1136);
  }
  void OnFriendsKnown() {
    awaitsFriends = true;
    if (People().GetFriendsTotalNum() > 0) return ShowAwaitedFriends();
    // The friends may arrive after the reply. Whichever comes first, their event or this second,
    // goes on; after it an empty list is taken as final.
    After(1s, [this] { ShowAwaitedFriends(); });
  }
  void ShowAwaitedFriends() {
    // Cleared before OnFriend is called, which returns at once while it is set. It also makes the
    // later of event and timer do nothing.
    if (!std::exchange(awaitsFriends, false)) return;
    const bool isInFront = The<LiveLogics>().Front() == this;
    // By now the player may have opened something else on top, and a window must not appear over
    // that unasked.
    if (isInFront && isForPlayers && friends->GetIsEnabled() && !IsInGuide()) OnFriend();
  }
  void OpenRecipients() {
    auto* const window =
        dynamic_cast<FlowerRecipients*>(YRUtils::OpenOver(*this, YRDefine::UIView::flwoer_friends));
    if (window) window->SetTitle(isForPlayers ? 0 : 1);
  }

  // Giving.

  void OnGive() {
    // Comes before all checks, as the guide's gift depends on neither the number nor the recipient
    // entered.
    if (IsInGuide()) return Ask(YRBridge::SendGiftOfGuide_1500);
    if (!gift || !meansNumber) return;
    if (const std::string_view problem = FindProblem(); !problem.empty()) return YRUtils::ShowNotice(problem);
    // If 7 are enough and 10 were entered, the field is set to 7 and nothing is sent; the player
    // has to press again.
    if (const int most = YRUtils::CountToFill(flower, missing); !isForPlayers && Count() > most) {
      number->SetString(std::to_string(most));
      return YRUtils::ShowNotice("use_enough");
    }
    // FindProblem has already turned away a bouquet larger than what is held, so any held flowers
    // suffice here.
    if (Held() > 0) return GiveHeld();
    // These are functions, so price, stock and recipient are read when they are called, not when
    // the question is opened.
    YRUtils::OpenConfirmBuyLogic(*this, {.text = [this] { return TextWith("flower_none_num", Cost()); },
                                         .stands = [this] { return Held() == 0; },
                                         .answer = [this] { BuyAndGive(); }});
  }
  std::int64_t Cost() {
    return Count() *
           YRUIUtils::PriceOf(ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define)[flower.id])
               .ToPay();
  }

  /// The text that says what is missing; "" when nothing is. Held and bought flowers don't mix in a bouquet.
  std::string_view FindProblem() {
    constexpr int most = 9999;
    if (Count() < 1 || Count() > most) return "flower_err_num";
    if (!isForPlayers && character->GetString().empty()) return "flower_no_npc";
    if (isForPlayers && player->GetString() == YRCacheManager::GetRoleInfoModel().GetRoleName())
      return "flower_err_name";
    if (isForPlayers && player->GetString().empty()) return "flower_role";
    // With 3 held, 5 are refused and 3 are allowed. With none held, 5 pass too, because then all
    // of them are bought.
    return Held() > 0 && Held() < Count() ? "flower_upcount" : "";
  }

  void GiveHeld() {
    // A character is named to the server by id, and her layout has no field for a note.
    if (!isForPlayers) return Ask(YRBridge::SendCharacterFlowers_1509, characterId, flower.id, Count());
    Ask(YRBridge::SendFlowers_1248, player->GetString(), flower.id, Count(),
        ZAVWorldFilter::CheckPartialValid(YRDefine::filterName::filter, words->GetString()));
  }
  void BuyAndGive() {
    if (!isForPlayers) return Ask(YRBridge::SendPaidFlowers_1509, characterId, flower.id, Count());
    Ask(YRBridge::SendFlowersPurchase_1247, player->GetString(), flower.id, Count(), words->GetString());
  }

  void OnGiven() {
    YRUtils::ShowNotice("flower_give_successed");
    ZAVLogicUtil::CloseLogic(this);
    ZAVLogicUtil::CloseIfOpen("YRFlowerLogic");
  }
  void OnGivenInGuide() {
    constexpr int rose = 1025;
    // This closes the window, so what follows uses no member of it.
    OnGiven();
    YRUtils::PlayFlowerEffectWithId(rose);
    YRUtils::ShowFlowerBoardOfGuide();
  }
};
REGISTER_LOGIC(YRFlowerGivenLogic);
