/*
 * Drives the screen on which a child is wished for, awaited and named. Show is the centre: the
 * server's replies and the change event lead back to it, and from the cached PrinceBearInfo it
 * works out isBorn, sets the controls, and runs the countdown or leaves it stopped. The click
 * handlers read that same state to choose between a notice, a question and another window.
 * ShowCouple stands apart and draws the two players from the marriage cache.
 */
#include "common/Countdown.h"
#include "common/NodeEffects.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "module/marriage/Doors.h"
#include "module/princes/NurseryDoors.h"
#include "module/princes/PrinceBedroom.h"
#include "module/princes/Views.h"
#include "protocol/requests/Princes.h"
#include "util/Screen.h"
#include "util/ui/rows/PlayerOf.h"

/// A couple's evening: the two wish for a child, wait for it, and give it a name when it is there. Until then
/// they can have a girl in place of a boy, or no child after all.
class YRPrinceWeddingLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> couple{*this, "node_couple"}, birth{*this, "node_birth"}, crane{*this, "spt_crane"};
  Child<CZAVLabel> sex{*this, "lbl_sex"}, time{*this, "lbl_time"}, head{*this, "lbl_head"},
      born{*this, "lbl_born"};
  Child<CZAVBtn> changeSex{*this, "btn_change_sex"}, stopOrName{*this, "btn_stop"};
  // The first callback redraws time and crane while the wait lasts. The second asks the server for
  // the birth when it is over, and the reply to that request comes back to Show.
  Countdown untilBirth{*this, [this](std::int64_t left) { ShowTimeLeft(left); },
                       [this] { Ask(YRBridge::SendBirth_1651); }};
  bool isBorn = false;           // it waits for its name
  bool isToBeAnnounced = false;  // boy or girl?

  static const PrinceBearInfo& Unborn() { return YRCacheManager::GetPrinceInfoCacheModel().GetBearInfo(); }
  static bool IsOnTheWay() { return Unborn().bear_status == 1; }
  static bool IsBoy() { return Unborn().prince_gender == 1; }
  static std::string_view BoyOrGirl() {
    return XMLManager::GetString(IsBoy() ? "wedding_boy1" : "wedding_girl1");
  }

  void RegisterCallback() override {
    OnClick("btn_conceive", &YRPrinceWeddingLogic::OnConceive);
    OnClick("btn_change_sex", &YRPrinceWeddingLogic::OnChangeSex);
    OnClick("btn_stop", &YRPrinceWeddingLogic::OnStopOrName);
    OnClick("btn_magnifier", [this] { YRUtils::OpenOver(*this, UIView::marriage_intimate_introduction); });
    OnEvent(YRDefine::Event::prince_bear_info_change_event, &YRPrinceWeddingLogic::Show);
    Follow(&YRPrinceWeddingLogic::ShowCouple);
    OnReply(YRBridge::SendConception_1650, [this] {
      // Set before Show, which is what reads and clears it.
      isToBeAnnounced = true;
      Show();
    });
    OnReply(YRBridge::SendBirth_1651, &YRPrinceWeddingLogic::Show);
    // The window that offers a missing item asks for these too.
    OnMessage(YRBridge::SendPregnancyEnd_1652, [this] {
      Show();
      YRUtils::ShowNotice("wedding_stop_breed_succ");
    });
    OnMessage(YRBridge::SendUnbornGender_1653, [this] {
      Show();
      YRUtils::ShowNotice("wedding_change_sex_succ");
    });
  }

  void CustomInitializeAfterDataAndResLoaded() override { Show(); }

  void ShowCouple() {
    auto [husband, wife] = YRUIUtils::OwnMarriage();
    const bool isSingle = YRCacheManager::GetMarriageCacheModel().IsSingle();
    couple->SetVisible(!isSingle);
    // Beside the hidden couple the wife's cards are still filled, now with the player herself.
    if (isSingle) wife = YRUIUtils::OwnPlayer();  // the child has outlasted the marriage
    if (const auto card = FindNode("datagrid_card_small_husband")) YRUIUtils::ShowPlayer(*card, husband);
    for (const char* name : {"datagrid_card_small_wife", "datagrid_card_small_wf"})
      if (const auto card = FindNode(name)) YRUIUtils::ShowPlayer(*card, wife);
    SetText(*GetView(), "lbl_intimacy", YRCacheManager::GetMarriageCacheModel().GetMyExtent());
  }

  // The child.

  void Show() {
    // Show can be called again while a countdown runs. Stopping it first means that none is left
    // running for a child that is born or no longer expected.
    untilBirth.Stop();
    birth->SetVisible(IsOnTheWay());
    crane->SetVisible(IsOnTheWay());
    const std::int64_t due = YRUtils::InMilliseconds(Unborn().birth_time);
    // A born child still has bear_status 1: it is the passed due time that tells it from an
    // awaited one. The result holds until the next Show, so it can lag behind the clock.
    isBorn = IsOnTheWay() && due <= YRUtils::GetExactServerTime();
    ShowControls();
    if (!IsOnTheWay()) return;
    // The exchange clears the flag, so later redraws stay silent. With no child on the way the
    // return above leaves it set.
    if (std::exchange(isToBeAnnounced, false)) YRUtils::ShowNotice(IsBoy() ? "wedding_boy" : "wedding_girl");
    // A born child gets the final picture without a countdown, so the birth is not asked for again
    // from here.
    isBorn ? ShowTimeLeft(0) : untilBirth.To(due);
  }

  void ShowControls() {
    for (CZAVNode* part : std::initializer_list<CZAVNode*>{&*sex, &*time, &*changeSex})
      part->SetVisible(!isBorn);
    changeSex->Enable(!isBorn);
    born->SetVisible(isBorn);
    sex->SetString(XMLManager::GetString(IsBoy() ? "wedding_boy_lbl" : "wedding_girl_lbl"));
    born->SetString(TextWith("wedding_title_child_born", BoyOrGirl()));
    head->SetString(XMLManager::GetString(isBorn ? "wedding_mind_child_born" : "wedding_waiting"));
    // OnStopOrName branches on the same isBorn, which keeps the button's title and its action in
    // step.
    YRUtils::UpdateButtonText(*stopOrName, XMLManager::GetString(isBorn ? "wedding_stop_breed_title2"
                                                                        : "wedding_stop_breed_title1"));
  }

  /// The crane that brings it comes nearer, the faster the less time is left.
  void ShowTimeLeft(std::int64_t left) {
    constexpr Point far{480, 600}, here{190, 430};
    constexpr float halfWay = 60'000;
    time->SetString(YRUtils::GetCDTimeStr(left));
    // The share of the way already covered. With 540,000 ms left it is 0.1 and the crane stands at
    // (451, 583); with 60,000 it is 0.5, at (335, 515); with 0 it is 1, exactly at here.
    const float part = halfWay / (halfWay + static_cast<float>(left));
    crane->SetPosition(far.x + (here.x - far.x) * part, far.y + (here.y - far.y) * part);
  }

  // What they decide.

  void OnConceive() {
    if (IsWeddingMissing()) return OfferWedding(*this);
    constexpr std::array questions{"wedding_child_is_zero", "wedding_child_is_one", "wedding_child_is_two"};
    const auto& marriage = YRCacheManager::GetMarriageCacheModel();
    // Someone single has no extent to compare and skips this test.
    if (!marriage.IsSingle() && marriage.GetMyExtent() == XMLManager::GetString("wedding_loving_level_1"))
      return YRUtils::ShowNotice("wedding_not_enough_loving");
    if (isBorn) return OnStopOrName();
    if (IsOnTheWay()) return YRUtils::ShowNotice("wedding_breeding");
    const auto children =
        static_cast<std::size_t>(YRCacheManager::GetPrinceInfoCacheModel().GetOwnPrinceNum());
    // Keeps the index below within the array: one child picks questions[1], three get the notice.
    // A negative count turns into a huge number in the cast and ends here too.
    if (children >= questions.size()) return YRUtils::ShowNotice("wedding_child_is_three");
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString(questions[children]),
                                       .stands = [] { return !IsOnTheWay(); },
                                       .answer = [this] { Ask(YRBridge::SendConception_1650); }});
  }

  void OnChangeSex() {
    if (!IsOnTheWay()) return YRUtils::ShowNotice("wedding_change_sex_child_born", BoyOrGirl());
    YRUtils::OpenOver(*this, UIView::UIPrinceModSex, Param::prince_wedding_child_sex(Unborn().prince_gender));
  }

  void OnStopOrName() {
    constexpr int quietTea = 4112;
    if (!IsOnTheWay()) return;
    if (isBorn)
      return void(YRUtils::OpenOver(*this, UIView::UIPrinceModName,
                                    Param::prince_wedding_child_sex(Unborn().prince_gender)));
    // The wait may have ended since isBorn was last worked out. Then there is nothing left to
    // stop, and the birth is asked for instead.
    if (!IsChildAwaited()) return Ask(YRBridge::SendBirth_1651);
    // Stopping costs this item. Without one the purchase is offered, under the same IsChildAwaited
    // condition as the question below.
    if (YRCacheManager::GetItemBagDataModel().GetItemCount(quietTea) <= 0)
      return YRUtils::OpenConfirmBuyAndUseLogic(*this, quietTea, {}, IsChildAwaited);
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString("wedding_stop_breed"),
                                       .stands = IsChildAwaited,
                                       .answer = [this] { Ask(YRBridge::SendPregnancyEnd_1652); }});
  }
};
REGISTER_LOGIC(YRPrinceWeddingLogic);
