/*
 * Shows the player's own family from the cached league data and turns taps into requests, notices
 * or other views. Three functions draw from the cache: Show writes the texts, ShowRest handles the
 * pause between upgrades and ShowElection the vote button. The number of members comes straight
 * from the server's answer, and until it is there the leaders and the count aren't written.
 * Actions reserved for certain posts pass through MayI first. Leaving or dissolving the family
 * leads to league_select.
 */
#include <array>

#include "common/Countdown.h"
#include "common/NodeEffects.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "engine/nodes/CZAVClippingNode.h"
#include "module/family/Crest.h"
#include "module/family/Doors.h"
#include "module/family/FamilyHall.h"
#include "module/family/FamilyScreen.h"
#include "module/family/Views.h"
#include "module/family_people/Doors.h"
#include "module/family_war/Doors.h"
#include "module/family_work/Doors.h"
#include "protocol/requests/Family.h"
#include "protocol/requests/Session.h"
#include "util/Screen.h"

namespace FamilyPower = YRFamilyUitls::FamilyPower;
namespace FamilyPost = YRFamilyUitls::FamilyPost;

namespace {

/// A button and its picture.
struct FamilyBuilding {
  std::string_view button, picture;
  YRDefine::View view;
};
constexpr std::array familyBuildings{
    FamilyBuilding{"btn_01", "spt_01", UIView::UILeagueDelegate},
    FamilyBuilding{"btn_02", "spt_02", UIView::UINeiWuFu},
    FamilyBuilding{"btn_03", "spt_03", UIView::league_member},
    FamilyBuilding{"btn_05", "spt_05", UIView::UIJunjichu},
    FamilyBuilding{"btn_06", "spt_06", UIView::UIJiaoYueFang},
};

}  // namespace

/// The home of the player's family: how it stands, what its heads decide, and the way to all that its members
/// do.
class YRLeagueRootLogic final : public ZAVUILogicExtend, public FamilyHall, public FamilyScreen {
  BottomBarHere bar{*this};
  Child<CZAVNode> upgrade{*this, "btn_upgrade"}, clearRest{*this, "btn_clear_cd"},
      election{*this, "btn_election"}, clip{*this, "node_clip"};
  Child<CZAVLabel> restLeft{*this, "lbl_cd_time"};
  // The label now running through the clip; null until the first announcement is shown.
  std::shared_ptr<CZAVLabel> lblBroadcast;
  // Whether the vote button is pulsing for a confirmation, kept so that a redraw doesn't start the
  // pulse again.
  bool mayConfirm = false;
  std::optional<int> members;  // not known before the server's first answer, nor are the heads
  Need family{*this, members, YRBridge::SendOwnFamilyQuery_1361};
  // ShowRest is also the closing step of the countdown: it compares the times again and swaps the
  // two buttons.
  Countdown rest{*this, [this](std::int64_t left) { restLeft->SetString(YRUtils::GetCDTimeStr(left)); },
                 [this] { ShowRest(); }};

  static YRLeagueCacheModel& Family() { return YRCacheManager::GetLeagueCacheModel(); }

  void RegisterCallback() override {
    // Button and picture open the same view. The reference kept by the handler stays valid because
    // the array is static.
    for (const FamilyBuilding& building : familyBuildings)
      for (const std::string_view node : {building.button, building.picture})
        OnClick(node, [&building] { YRUtils::OpenFromMainScene(building.view); });
    for (const char* node : {"btn_04", "spt_04"})
      OnClick(node, [] { YRUtils::ShowNotice("practice_unopen"); });
    OnClick("btn_treasury", [this] { YRUtils::LeaveFor(*this, UIView::league_capital); });
    OnClick("btn_tasks", [this] { YRUtils::LeaveFor(*this, UIView::league_assiginment); });
    OnClick("btn_exchange", [this] { YRUtils::LeaveFor(*this, UIView::league_exchange); });

    OnClick("btn_change_leaguename", &YRLeagueRootLogic::OnRenameClicked);
    OnClick("btn_upgrade", &YRLeagueRootLogic::OnUpgradeClicked);
    OnClick("btn_clear_cd", [this] {
      if (MayI(FamilyPower::clearCooldown)) YRUtils::OpenOver(*this, UIView::league_clearupgradecd);
    });
    OnClick("spt_broadcast", [this] {
      if (MayI(FamilyPower::editAnnouncement)) YRUtils::OpenOver(*this, UIView::league_editbulletin);
    });
    OnClick("btn_election", &YRLeagueRootLogic::OnElectionClicked);
    OnClick("btn_quit_league", &YRLeagueRootLogic::OnLeaveClicked);

    // A change of membership or post only triggers the query; the new number arrives through the
    // next handler.
    OnMessage(YRBridge::Push::membership, &YRLeagueRootLogic::InitView);
    // Others ask for the family too.
    OnMessage(YRBridge::SendOwnFamilyQuery_1361,
              [this](const YRBridge::OwnFamily_1361& told) { members = told.league_member_count; });
    OnReply(YRBridge::SendFamilyExit_1357, [this] { YRUtils::LeaveFor(*this, UIView::league_select); });
    // The request is sent by another window, which closes right after asking, so the answer is
    // taken here as a message and not as a reply to this screen.
    OnMessage(YRBridge::SendFamilyDissolution_1355, [this](const YRBridge::FamilyDissolution_1355&) {
      YRUtils::LeaveFor(*this, UIView::league_select);
    });

    Follow(&YRLeagueRootLogic::Show);
    Follow(&YRLeagueRootLogic::ShowRest);
    Follow(&YRLeagueRootLogic::ShowElection);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const int camp = Family().GetCampId();
    // For any other camp the picture stays as the view has it.
    if (camp == 1 || camp == 2)
      PartOf<CZAVSprite>(*GetView(), "spt_camp")
          ->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/misc_new/spt/spt_new_npc_{}.png",
                                                  camp == 1 ? "east" : "west"));
    // The crest follows from the id modulo 8, so family 19 gets crest_3.
    ShowCrest(*GetView(), "spt_crest", Family().GetLeagueId());
  }

  void InitView() override { Ask(YRBridge::SendOwnFamilyQuery_1361); }

  // What it shows.

  void Show() {
    const YRLeagueCacheModel& now = Family();
    const int level = now.GetLeagueLevel();
    const int room = ModelManager::GetJsonModel(YRDefine::JSON::league_level)[level].member;
    const auto write = [this](const char* label, const auto& value) { SetText(*GetView(), label, value); };
    WriteName("lbl_league_name", now.GetLeagueName());
    write("lbl_league_lv", level);
    // Before the first answer the cached names of the heads may not be there yet, so these labels
    // are left alone.
    if (members) {
      const std::string_view second = now.GetSecondLeagueLeaderName();
      WriteName("lbl_leader1", now.GetLeagueLeaderName());
      // The second post can be vacant; a set text then stands in place of the name.
      WriteName("lbl_leader2", second.empty() ? XMLManager::GetString("profile_single") : second);
      write("lbl_member_count", fmt::format("{}/{}", *members, room));
    }
    write("lbl_power", now.GetLeaguePower());
    write("lbl_money", now.GetLeagueMoney());
    ShowAnnouncement(now.GetLeagueAnnouncement());
  }

  void WriteName(const char* label, std::string_view name) {
    constexpr float room = 320;
    const auto node = PartOf<CZAVLabel>(*GetView(), label);
    // The scale is set back first, or a short name would keep the shrinking that an earlier long
    // one needed.
    node->SetScale(1);
    node->SetString(name);
    YRUtils::ShrinkInto(*node, room);
  }

  /// It runs through the clip from right to left, for ever.
  void ShowAnnouncement(std::string text) {
    constexpr float fontSize = 24, pointsPerSecond = 70;
    constexpr Colour ink{49, 4, 0};
    // Line breaks become spaces to keep the text on one line. This must come before the comparison
    // below, as the label holds the replaced text and a raw one with breaks would never match it.
    std::ranges::replace(text, '\n', ' ');
    // The same text keeps running; without this each redraw would throw it back to the start.
    if (lblBroadcast && lblBroadcast->GetString() == text) return;
    if (lblBroadcast) lblBroadcast->RemoveFromParent();
    const Size room = clip->GetContentSize();
    lblBroadcast = AddLabel(*clip, text, fontSize, ink, {});
    // Half the label's width is added at both ends so that it starts and ends outside the clip.
    // For a clip of 600 and a label of 400 it runs from 800 to -200.
    const float half = lblBroadcast->GetContentSize().width / 2, height = 0.7F * room.height;
    const Point start{room.width + half, height}, end{-half, height};
    // The time is derived from the distance, so long and short texts move equally fast: 1000
    // points take about 14.3 seconds. Place puts the label back on the right before each new run.
    lblBroadcast->RunAction(
        RepeatForever(Sequence(Place(start), MoveTo((start.x - end.x) / pointsPerSecond, end))));
  }

  /// After an upgrade the builders rest before the next one.
  void ShowRest() {
    const std::int64_t end = YRUtils::InMilliseconds(Family().GetLeagueArriveTime());
    // At the very end of the rest the upgrade is already offered, as the comparison is strict.
    // Exactly one of the two buttons is visible.
    const bool isResting = YRUtils::GetExactServerTime() < end;
    upgrade->SetVisible(!isResting);
    clearRest->SetVisible(isResting);
    if (isResting) return rest.To(end);
    // A countdown may still be running from an earlier end time, and would write into the label
    // again.
    rest.Stop();
    restLeft->SetString("");
  }

  // Compared with the cached vote status; any other value hides the button and makes a tap do
  // nothing.
  enum Vote { Running = 1, Counted = 2, ToBeConfirmed = 3 };

  /// Everybody votes and sees the result; then the members next to the head confirm it.
  void ShowElection() {
    const int status = Family().GetVoteStatus(), post = Family().GetLeaguePost();
    // While the result waits to be confirmed, only these two posts see the button; even the first
    // leader doesn't.
    const bool confirms =
        status == ToBeConfirmed && (post == FamilyPost::leader_2 || post == FamilyPost::lineal);
    election->SetVisible(status == Running || status == Counted || confirms);
    // Stores the new state and compares the old one with it. If nothing changed, the running pulse
    // is left undisturbed.
    if (std::exchange(mayConfirm, confirms) == confirms) return;
    election->StopAllActions();
    // The pulse can be stopped halfway, say at 1.1, so the size is restored before a new one
    // starts or the button stays still.
    election->SetScale(1);
    if (confirms) election->RunAction(RepeatForever(Sequence(ScaleTo(0.2, 1.2F), ScaleTo(0.2, 1))));
  }

  // What its buttons do.

  static bool MayI(int power) {
    // Shows the notice itself when the post lacks the power, so callers simply return on false.
    if (YRFamilyUitls::CheckHasThePower(Family().GetLeaguePost(), power)) return true;
    YRUtils::ShowNotice("str_low_power");
    return false;
  }

  void OnRenameClicked() {
    constexpr int renameItem = 1118;
    if (!MayI(FamilyPower::rename)) return;
    const auto rename = [this] { YRUtils::OpenOver(*this, UIView::UIChangeLeagueName); };
    // With the item in the bag the window opens at once; otherwise the same step is handed to the
    // purchase dialog.
    if (YRCacheManager::GetItemBagDataModel().GetItemCount(renameItem) > 0) return rename();
    YRUtils::OpenConfirmBuyAndUseLogic(*this, renameItem, rename);
  }

  void OnUpgradeClicked() {
    if (!MayI(FamilyPower::upgrade)) return;
    // Comes after the check of the post, so a member without the power hears about that and not
    // about the level.
    if (Family().GetIsMaxLevel()) return YRUtils::ShowNotice("league_is_max_level");
    YRUtils::OpenOver(*this, UIView::league_upgrade);
  }

  void OnElectionClicked() {
    // The status is read at the tap, so the window fits the cached state of that moment.
    switch (Family().GetVoteStatus()) {
      case Running:
        YRUtils::OpenOver(*this, UIView::UILeaderVote);
        break;
      case Counted:
        YRUtils::OpenOver(*this, UIView::UILeaderVoteResult);
        break;
      case ToBeConfirmed:
        YRUtils::OpenOver(*this, UIView::UIConfirmVote);
        break;
      default:
        break;
    }
  }

  /// Its heads can't just leave.
  void OnLeaveClicked() {
    // The two leaders get a menu each, in which they first give up or hand over their post or end
    // the family. Everybody else is asked to confirm, and the exit is sent only as the answer to
    // that question.
    switch (Family().GetLeaguePost()) {
      case FamilyPost::leader_1:
        YRUtils::OpenOver(*this, UIView::league_leaderquit);
        break;
      case FamilyPost::leader_2:
        YRUtils::OpenOver(*this, UIView::league_assistantleader);
        break;
      default:
        YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString("confirm_quit_league"),
                                           .answer = [this] { Ask(YRBridge::SendFamilyExit_1357); }});
    }
  }
};
REGISTER_LOGIC(YRLeagueRootLogic);
