/*
 * Tests the lists of friends and strangers and the card of a player that opens above them. Taps
 * send requests to a practice server whose people can be changed in the test; its replies and
 * pushes then change the cache, the rows and the buttons. Much here depends on timing: an answer
 * may come after its screen has closed, for another person than expected, or not at all.
 */
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "engine/nodes/CZAVBtn.h"
#include "module/friends/Views.h"
#include "practice/friends/People.h"
#include "tests/PalaceTest.h"
#include "util/chat/YRChatWhisperManager.h"
#include "util/screens/Jumps.h"

namespace {

using Practice::Tie;

struct FriendScreensTest : PalaceTest {
  void OpenFriends() { Open(YRDefine::UIView::friends); }
  void OpenStrangers() { Open(YRDefine::UIView::strangers); }
  // Gives a reference into the server's world, so a change shows in what the server tells
  // afterwards and not in what the game already holds.
  Practice::Person& Person(std::string_view name) { return server.world.Get<Practice::People>()[name]; }
};

TEST_F(FriendScreensTest, AFriendIsLikedOnce) {
  OpenFriends();
  // Only the address is compared. The same node after the like means that the rows were not built
  // anew.
  const CZAVNode* const row = &Find("btn_interact");
  TapAndWait("spt_friends_zan");
  EXPECT_EQ(&Find("btn_interact"), row) << "the list stands as it was";
  EXPECT_EQ(Sent(1074), Text("Lady Wen"));
  EXPECT_TRUE(Sees("4")) << "the like is counted";
  TapAndWait("spt_friends_zan");
  EXPECT_TRUE(Sees("You have already shown"));
  EXPECT_EQ(server.Count(1074), 1);
}

TEST_F(FriendScreensTest, OnlyTheEndOfAFriendshipIsAsked) {
  OpenFriends();
  TapAndWait("btn_edit");
  TapAndWait("btn_del");
  TapAndWait("btn_cancel");
  EXPECT_EQ(server.Count(1133), 0);
  TapAndWait("btn_del");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1133), (Bytes{U8(1), Text("Lady Wen")}));
  EXPECT_FALSE(Sees("Lady Wen"));
  EXPECT_TRUE(Sees("Remove")) << "the others can be removed too";

  // On this tab btn_del sends at once, with 0 instead of 1 in front of the name, and no question
  // has to be answered.
  TapAndWait("btn_tab_1");
  TapAndWait("btn_del");
  EXPECT_EQ(Sent(1133), (Bytes{U8(0), Text("Gao the Quiet")}));
  EXPECT_TRUE(Sees("Nobody is cross with you"));
  TapAndWait("btn_tab_0");
  // The words "Remove some" also contain "Remove", so seeing the shorter text alone proves
  // nothing. The check fails only if it is there without the longer one.
  EXPECT_FALSE(Sees("Remove") && !Sees("Remove some")) << "editing ends with the tab";
}

TEST_F(FriendScreensTest, AnEmptyListDoesNotWaitForEver) {
  Enter();
  // Both sides are emptied: the server has nobody to tell of, and the cleared flag makes the
  // screen ask instead of trusting its cache.
  server.world.Get<Practice::People>().all.clear();
  auto& people = YRCacheManager::GetFriendsAndEnemiesCacheModel();
  people.RemoveAll();
  people.SetHasQueryData(false);
  OpenFriends();
  EXPECT_TRUE(Sees("No friends yet"));
  server.TakeOrder("push 3084 8:1 32:1");
  EXPECT_TRUE(Sees("No friends yet"));
}

TEST_F(FriendScreensTest, WhoIsAwayHearsNoWhisper) {
  OpenFriends();
  // The third friend is offline: a chat needs both to be there, while a message can still be left.
  TapAndWait("btn_interact", 3);
  EXPECT_TRUE(Sees("Plum Rain"));
  EXPECT_FALSE(Find<CZAVBtn>("btn_chat").GetIsEnabled());
  EXPECT_TRUE(Find<CZAVBtn>("btn_message").GetIsEnabled());
}

TEST_F(FriendScreensTest, TheCardOffersWhatIsPossible) {
  const struct {
    Tie tie;
    bool isOnline;
    // Names the disabled buttons in the order of the loop below, each followed by a space, since
    // the two texts are compared as a whole.
    const char* off;
  } cases[]{{Tie::None, true, "btn_delfriend "},
            {Tie::Friend, false, "btn_whisper btn_addfirend btn_addblacklist "},
            {Tie::Disliked, true, "btn_addfirend btn_delfriend btn_addblacklist "}};
  Enter();
  for (const auto& one : cases) {
    // The person is changed before the card is asked for, because the card shows what the server
    // answers at that time.
    Person("Mei").tie = one.tie;
    Person("Mei").isOnline = one.isOnline;
    YRUtils::OpenInteractLogic("Mei");
    Run(300ms);
    std::string off;
    for (const char* button : {"btn_whisper", "btn_mail", "btn_flower", "btn_lineup", "btn_addfirend",
                               "btn_delfriend", "btn_addblacklist", "btn_guanquan"})
      if (!Find<CZAVBtn>(button).GetIsEnabled()) off += std::string(button) + " ";
    EXPECT_EQ(off, one.off);
    TapAndWait("btn_quit");
  }
}

TEST_F(FriendScreensTest, ACardOpensOnlyOverWhoAskedForIt) {
  OpenStrangers();
  // Nobody has asked for this card, so the push must not open one, even with a fitting screen in
  // front.
  server.Push(1071, Text("Mei"));
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRInteractLogic"));
  // The card is asked for on behalf of the list of strangers, which closes before the answer is
  // there. The answer must then open nothing, and the loading animation must end all the same.
  YRUtils::OpenInteractLogic("Mei", FindLogic<ZAVLogicExtend>("YRStrangersRootLogic"));
  ZAVLogicUtil::CloseLogicNow(FindLogic<ZAVLogicExtend>("YRStrangersRootLogic"));
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRInteractLogic"));
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
}

TEST_F(FriendScreensTest, AWhisperFindsItsPartner) {
  OpenStrangers();
  TapAndWait("node_card_small");
  TapAndWait("btn_quit");
  EXPECT_TRUE(Sees("Mei") && Sees("Captain Rong")) << "a look at one keeps the others";
  TapAndWait("node_card_small");
  TapAndWait("btn_whisper");
  EXPECT_TRUE(IsOpen(YRDefine::Logic::chat) && !IsOpen("YRInteractLogic"));
  EXPECT_EQ(YRChatWhisperManager::GetOpenPartner(), "Mei");
  YRUtils::BackToMainLogic();
  OpenFriends();
  TapAndWait("btn_interact");
  // The new name arrives after the row has been tapped. The whisper has to go to the name that
  // holds now, not to the one the row was opened with.
  server.Push(3086, U8(1), I32(Person("Lady Wen").id), Text("Wen the Bold"));
  Run(100ms);
  TapAndWait("btn_chat");
  EXPECT_EQ(YRChatWhisperManager::GetOpenPartner(), "Wen the Bold") << "she has taken another name";
}

TEST_F(FriendScreensTest, TheCardChangesWhatTheListBelowShows) {
  OpenFriends();
  TapAndWait("node_card_small");
  TapAndWait("btn_delfriend");
  TapAndWait("btn_ok");
  // Ending the friendship closes the card and also takes the row out of the list beneath it.
  EXPECT_FALSE(IsOpen("YRInteractLogic"));
  EXPECT_FALSE(Sees("Lady Wen"));

  YRUtils::OpenInteractLogic("Mei");
  Run(300ms);
  TapAndWait("btn_addblacklist");
  // Putting somebody on the blacklist keeps the card open, so its buttons have to change in place.
  EXPECT_FALSE(Find<CZAVBtn>("btn_addfirend").GetIsEnabled());
  EXPECT_FALSE(Find<CZAVBtn>("btn_addblacklist").GetIsEnabled());
  TapAndWait("btn_quit");
  TapAndWait("btn_tab_1");
  EXPECT_TRUE(Sees("Mei"));
}

TEST_F(FriendScreensTest, AStrangerIsFoundByNameAndAskedOnce) {
  OpenStrangers();
  EXPECT_FALSE(Find<CZAVBtn>("btn_search").GetIsEnabled());
  Type("tfd_player_name", "Su Min");
  // The button comes to life under the finger that ends the input.
  CZAVNode& button = Find("btn_search");
  // The touch is made by hand at a point in the world, because the button is still disabled when
  // the finger comes down. The press ends the input, which enables it, and the same touch must
  // already start the search.
  const Point centre = button.ConvertToWorldSpace({20, 20});
  TouchDispatcher touches;
  Run(500ms);
  touches.TouchDown(centre);
  touches.TouchUp(centre);
  Run(300ms);
  EXPECT_EQ(Sent(1071), Text("Su Min"));
  // The search sends the same 1071 as a card does, but its answer belongs in the list and must not
  // open a card.
  EXPECT_FALSE(IsOpen("YRInteractLogic"));
  EXPECT_TRUE(Sees("Su Min") && !Sees("Captain Rong"));

  // Keeps the server silent, so that the test itself decides whose name comes back first.
  server.Ignore(1135);
  TapAndWait("btn_right");
  EXPECT_EQ(Sent(1135), Text("Su Min"));
  // The same number carries both meanings, and only the name tells them apart. Mei was not asked,
  // so this is her own request and btn_right stays enabled; Su Min's name confirms the player's
  // request and disables it.
  server.Push(1135, Text("Mei"));  // who asks for her friendship at the same time
  Run(300ms);
  EXPECT_TRUE(Sees("would like to be your friend") && !Sees("You have asked to be friends"));
  EXPECT_TRUE(Find<CZAVBtn>("btn_right").GetIsEnabled());
  // Lets the notice about Mei go, as the next check demands that it is no longer seen.
  Run(3s);
  server.Push(1135, Text("Su Min"));
  Run(300ms);
  EXPECT_TRUE(Sees("You have asked to be friends") && !Sees("would like to be your friend"));
  EXPECT_FALSE(Find<CZAVBtn>("btn_right").GetIsEnabled());
  // A failed search must also clear the row found before, or Su Min would seem to be the result.
  server.Refuse(1071, 101);
  TapAndWait("btn_search");
  EXPECT_FALSE(Sees("Be friends?")) << "who is not found is not there";
  TapAndWait("btn_rect_bg_shadow");
  EXPECT_TRUE(Sees("Be friends?")) << "the last row brings others";
}

}  // namespace
