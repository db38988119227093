/*
 * Shows seven days of sign-in rewards with four to a day, each tied to a VIP level, and claims the
 * open ones with one button. SignedDays reads the server's record from the role cache and turns it
 * into a mark for each reward. The list draws its columns from those marks and the reward table,
 * and scrolls to today when the columns appear or the record changes. The screen logic sends 1236
 * and plays the awards only where this list exists.
 */
#include <algorithm>
#include <array>

#include "data/cache/YRVipCacheModel.h"
#include "data/config/Rewards.h"
#include "protocol/requests/DailyRewards.h"
#include "util/payment/Payment.h"
#include "util/Screen.h"
#include "util/screens/Badges.h"
#include "util/screens/Tooltips.h"
#include "util/things/Awards.h"
#include "util/ui/ListSteps.h"

namespace {

// The index is the reward and the value the VIP level it needs: at level 5 the first three are
// hers, and the fourth stays grey until 7.
constexpr std::array vipLevels{0, 1, 4, 7};  // for each of a day's rewards
constexpr int signInDays = 7;

/// What the server knows of the days: a record for each up to the present one, with a field for each reward
/// that was taken. "-1" stands there while none is.
class SignedDays {
 public:
  int Count() const { return static_cast<int>(days.size()); }
  // At least 1, so that there is a present day even before the first record.
  int Today() const { return std::max(Count(), 1); }
  bool HasBegun() const { return !ext.empty(); }

  enum class Mark : std::uint8_t { None, Open, Taken };
  /// Of a reward that her VIP level opens; days and rewards count from 1.
  Mark MarkOf(int day, int reward) const {
    // Before the first sign-in there is no record to read, so the whole first day is open and
    // nothing else.
    if (!HasBegun()) return day == 1 ? Mark::Open : Mark::None;
    if (day > Count()) return Mark::None;
    const Fields taken{days[static_cast<std::size_t>(day - 1)], "_"};
    const bool isNew = taken[1] == "-1";
    // The first reward of an untouched record is open whichever day it belongs to; the others also
    // need the day to be today.
    if (isNew && reward == 1) return Mark::Open;
    // The first field is not a reward, hence the minus one. A record of three fields covers
    // rewards 1 and 2, so reward 3 is open if the day is today and has no mark if it is past.
    if (isNew || static_cast<int>(taken.size()) - 1 < reward) return day == Today() ? Mark::Open : Mark::None;
    return Mark::Taken;
  }

 private:
  static constexpr int kind = 6;
  // Has to stay declared before days, which is built from it, as members are initialised in that
  // order. The cache is read once, at construction, so a new object is needed to see a change.
  const std::string ext = YRCacheManager::GetRoleInfoModel().GetLimitInfoByType(kind).ext;
  const Fields days{ext, ","};
};

}  // namespace

/// Seven days of rewards: the days stand side by side, and one button takes what is open today.
class YRSignInLogic final : public ZAVUILogicExtend {
  using Self = YRSignInLogic;

  HiddenTaskIcon taskIcon{*this};  // it would lie on the buttons
  BottomBarHere bar{*this};
  Child<CZAVBtn> take{*this, "btn_get"};

  ZAVListLogicExtend* Days() const {
    // Null if there is no such list, as with the layout that shows the month; the reply to 1236
    // relies on that.
    return dynamic_cast<ZAVListLogicExtend*>(FindSubLogicObject("YRNewSignHorListLogic"));
  }

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::UIExcitingActivity); });
    OnClick("btn_get", [this] { Ask(YRBridge::SendSignIn_1236); });
    OnClick("btn_charge", [] { YRUtils::OpenChargeWinHandler(); });
    OnClick("btn_left", [this] { YRUIUtils::MoveHorListToLeft(Days()); });
    OnClick("btn_right", [this] { YRUIUtils::MoveHorListToRight(Days()); });
    OnReply(YRBridge::SendSignIn_1236, [this](const YRBridge::SignIn_1236& taken) {
      if (Days())
        YRUtils::PlayAcquireAwardHandler(this, taken.awards);  // the list of the month does it itself
    });
    Follow(&Self::ShowButton);
  }
  /// The list of the month has its own buttons.
  void ShowButton() {
    if (take) take->Enable(YRUtils::CheckSigninRewardNotReceived());
  }
};
REGISTER_LOGIC(YRSignInLogic);

class YRNewSignHorListLogic final : public RowList<int> {
  using Self = YRNewSignHorListLogic;

  bool hasMoved = false;

  void RegisterCallback() override {
    OnRowTips();
    OnEvent(YRDefine::Event::limitNumChangeEvent, &Self::MoveToToday);
  }
  /// Today's column is in view as soon as there are columns.
  void OnPageSized() override {
    // The exchange returns the old flag and stores the new one, which the second test then reads.
    // So it moves only when columns go from none to some, and once more if they vanish and come
    // back.
    if (!std::exchange(hasMoved, GetRowsCount() > 0) && hasMoved) MoveToToday();
  }
  void MoveToToday() {
    constexpr int furthest = 4;
    // Indices count from 0: on day 3 it moves to index 2, on day 7 to 4 instead of 6, and on day 1
    // it does not move.
    if (const int before = SignedDays().Today() - 1; before > 0)
      MoveToItemAtIndex(std::min(before, furthest), true);
  }

  std::vector<int> Rows() override {
    std::vector<int> days;
    for (int day = 1; day <= signInDays; ++day) days.push_back(day);
    return days;
  }
  static std::string NodeOf(std::size_t reward) {
    return fmt::format("datagrid_card_small00_{}", reward + 1);
  }
  /// Nothing where the table has none.
  static const RewardRow* RewardOf(int day, std::size_t reward) {
    // Day 1 has type 20 in the table and day 7 has type 26; the VIP level picks the row within the
    // type.
    constexpr int beforeFirstDay = 19;
    return ModelManager::GetJsonModel(YRDefine::JSON::reward_template)
        .GetSingleSignRewardByType(beforeFirstDay + day, vipLevels[reward]);
  }

  void FillCell(CZAVDataGrid& cell, const int& day) override {
    PartOf<CZAVSprite>(cell, "sp_head")
        ->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/activity/new_sign_day_{}.png", day));
    SetText(cell, "lbl_day", TextWith("login_day", day));
    ShowDay(cell, day);
  }

  void ShowDay(CZAVDataGrid& cell, int day) const {
    // One snapshot serves all rewards of the column, so they are marked from the same record.
    const SignedDays signedDays;
    const int roleVip = YRCacheManager::GetVipCacheModel().GetVIPLevel();
    for (std::size_t i = 0; i < vipLevels.size(); ++i) {
      const auto node = PartOf(cell, NodeOf(i));
      const RewardRow* const reward = RewardOf(day, i);
      node->SetVisible(reward != nullptr);
      if (!reward) continue;
      const AwardDisplay award = YRUtils::Get_Award_By_Config(reward->reward);
      const bool isForHer = roleVip >= vipLevels[i];
      const auto icon = PartOf<CZAVSprite>(*node, "spt_icon"),
                 border = PartOf<CZAVSprite>(*node, "spt_border");
      icon->SetSpriteFilePathRelative(award.picture);
      border->SetSpriteNameUsingBatch(award.frame);
      icon->SetIsGrey(!isForHer);
      border->SetIsGrey(!isForHer);
      SetText(*node, "lbl_desc", reward->desc);
      // The VIP level is tested here because MarkOf does not know it. The index is raised by one,
      // as MarkOf counts rewards from 1.
      const auto mark = isForHer ? signedDays.MarkOf(day, static_cast<int>(i) + 1) : SignedDays::Mark::None;
      PartOf(*node, "spt_open")->SetVisible(mark == SignedDays::Mark::Open);
      PartOf(*node, "spt_taken")->SetVisible(mark == SignedDays::Mark::Taken);
    }
  }

  void OnRowTips() {
    for (std::size_t i = 0; i < vipLevels.size(); ++i)
      OnClick(NodeOf(i), [i](CZAVNode& node, const Touch& touch) {
        // One handler serves this reward in all columns, so the day is found through the cell
        // around the touched node.
        if (const CZAVDataGrid* const cell = CZAVDataGrid::Around(node))
          if (const RewardRow* const reward = RewardOf(RowOf(*cell->GetModel()), i))
            OnItemClicked(reward->reward, touch);
      });
  }
  static void OnItemClicked(std::string_view award, const Touch& touch) {
    // The first field tells the kind. A, B and E have a tip of their own; for others the second
    // field is the prop id, so "X_12" shows the tip of prop 12.
    const Fields fields{award, "_"};
    if (fields[0] == "A") return YRUtils::ShowAttributeById("yinliang", touch);
    if (fields[0] == "B") return YRUtils::ShowAttributeById("exp", touch);
    if (fields[0] == "E") return YRUtils::ShowAttributeById("yuanbao", touch);
    YRUtils::ShowPopupTipByPropId(static_cast<int>(fields.Number(1)), touch);
  }
};
REGISTER_LOGIC(YRNewSignHorListLogic);
