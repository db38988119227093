/*
 * Runs the family's inner office: sweeping the yard, a sign for the finished study, and doors to
 * other views. The yard has no state of its own here; GetYard works it out from a rest kept in the
 * role cache, and ShowYard sets every control from that. A sweep starts the rest, a countdown ends
 * it, and then the same button fetches the award. Replies, the countdown's end and changes in the
 * model all lead back to ShowYard.
 */
#include <algorithm>

#include "common/Countdown.h"
#include "common/Fields.h"
#include "common/NodeEffects.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/config/Family.h"
#include "module/family_work/Doors.h"
#include "module/family_work/FamilyHouse.h"
#include "module/family_work/Sweeper.h"
#include "module/family_work/Views.h"
#include "protocol/requests/FamilyWork.h"

namespace {

constexpr int sweepingRest = 40, sweptToday = 57;  // types of the server's rests and counts
// Serves only the counter on the screen: three sweeps show as "3/10".
constexpr int sweepsADay = 10;

}  // namespace

/// The family's inner office: somebody has to sweep, to give, and to know the answers. Its other doors lead
/// to the family's skills and to its shop.
class YRNeiWuFuLogic final : public FamilyHouse {
 public:
  YRNeiWuFuLogic() : FamilyHouse("14,18,21", YRDefine::Event::LeagueNeiWuFuEventChanged) {}

 private:
  // Order in time: leaves, then a running rest, then an award that waits to be fetched.
  enum class Yard : std::uint8_t { FullOfLeaves, BeingSwept, Swept };

  Child<CZAVLabel> missingPower{*this, "lbl_need_power"}, time{*this, "lbl_time"};
  Child<CZAVBtn> sweep{*this, "btn_sweep"};
  Child<CZAVNode> timePlate{*this, "node_time"}, award{*this, "node_award"};
  Child<CZAVSprite> study{*this, "spt_study"}, studyDone{*this, "spt_done"};
  Need answers{*this, YRBridge::SendStudyQuery_1385};
  Sweeper sweeper{*this, "node_sweeping"};
  // While it runs it owns the time label; at its end ShowYard picks the next state.
  Countdown untilSwept{*this, [this](std::int64_t left) { time->SetString(YRUtils::GetCDTimeStr(left)); },
                       [this] { ShowYard(); }};

  void RegisterCallback() override {
    OnClick("btn_sweep", &YRNeiWuFuLogic::OnSweep);
    OnReply(YRBridge::SendYardSweep_1381, &YRNeiWuFuLogic::ShowYard);
    OnReply(YRBridge::SendYardAward_1382, [this](const YRBridge::YardAward_1382&) { ShowYard(); });
    answers.CoverOnly("spt_study");
    const auto opens = [this](std::string_view button, const YRDefine::View& view) {
      // The view is captured by value, because the parameter is a reference and the click comes
      // long after this call.
      OnClick(button, [this, view] { YRUtils::OpenOver(*this, view); });
    };
    opens("btn_donate", UIView::league_donation);
    opens("btn_study", UIView::UICollage);
    opens("btn_league_practice", UIView::league_practice);
    OnClick("btn_league_exchange", [] { YRUtils::OpenFromMainScene(UIView::league_exchange); });

    Follow(&YRNeiWuFuLogic::ShowYard);
    Follow(&YRNeiWuFuLogic::UpdataLeaguePower);
    // The last question's time ends without an event, while she looks at the summary.
    Follow(&YRNeiWuFuLogic::UpdateCollageDoneSatus);
  }

  void UpdataLeaguePower() {
    const YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();
    const LeagueLevelRow* level =
        ModelManager::GetJsonModel(YRDefine::JSON::league_level).GetItemInfoByLevel(family.GetLeagueLevel());
    // A level that needs 5000 with 3200 in hand gives 1800. Without a row for the level it is 0,
    // and a surplus is negative here and shown as 0 below.
    const std::int64_t missing = level ? level->nupgradeinfluence - family.GetLeaguePower() : 0;
    missingPower->SetString(fmt::format("{}{}", XMLManager::GetString("leagueupgrade_need_power"),
                                        std::max<std::int64_t>(missing, 0)));
  }

  void UpdateCollageDoneSatus() {
    const bool isDone = YRCacheManager::GetLeagueCacheModel().CheckCollageDone();
    studyDone->SetVisible(isDone);
    study->SetIsGrey(isDone);
  }

  // The yard.

  static CDInfo GetRest() { return YRCacheManager::GetRoleInfoModel().GetCDInfoByType(sweepingRest); }
  static Yard GetYard() {
    const CDInfo rest = GetRest();
    // A rest whose end is still ahead, or exactly now, means sweeping. Once it is past, ext
    // decides: text in it is an award not yet fetched, and empty means that the yard can be swept.
    if (YRUtils::InMilliseconds(rest.ctime) >= YRUtils::GetExactServerTime()) return Yard::BeingSwept;
    return rest.ext.empty() ? Yard::FullOfLeaves : Yard::Swept;
  }

  void ShowYard() {
    // Read once, so that all the controls agree even if the rest ends while they are being set.
    const Yard yard = GetYard();
    timePlate->SetVisible(yard != Yard::Swept);
    award->SetVisible(yard == Yard::Swept);
    sweep->Enable(yard != Yard::BeingSwept);
    YRUtils::UpdateButtonText(*sweep, XMLManager::GetString(yard == Yard::FullOfLeaves ? "str_clean"
                                                            : yard == Yard::BeingSwept ? "str_cleaning"
                                                                                       : "str_get_award"));
    sweeper.Show(yard == Yard::BeingSwept);

    const CDInfo rest = GetRest();
    if (yard == Yard::BeingSwept) return untilSwept.To(YRUtils::InMilliseconds(rest.ctime));
    // Stopped before the label is written below, since a countdown still running would put its
    // time over the day's count.
    untilSwept.Stop();
    // Only the first and third parts are shown: "30_0_12" puts 12 in lbl_up and 30 in lbl_down.
    // The plate with them is visible only when the yard is swept.
    const Fields gains{rest.ext, "_"};
    SetText(*award, "lbl_up", gains[2]);
    SetText(*award, "lbl_down", gains[0]);
    time->SetString(fmt::format(
        "{}/{}", YRCacheManager::GetRoleInfoModel().GetLimitInfoByType(sweptToday).lnum, sweepsADay));
  }

  void OnSweep() {
    // The state is worked out again at the click. While the yard is being swept the button is
    // disabled, so the other branch is meant for leaves.
    if (GetYard() == Yard::Swept)
      Ask(YRBridge::SendYardAward_1382);
    else
      Ask(YRBridge::SendYardSweep_1381);
  }
};
REGISTER_LOGIC(YRNeiWuFuLogic);
