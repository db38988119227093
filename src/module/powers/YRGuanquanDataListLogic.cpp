/*
 * Lists the powers of one group, counts down those that rest and carries out every use. A click
 * stores the power in selected, which the later steps read. The target comes from the preset card
 * or the picker, passes through UseOn and, for a title, another window, and reaches the server by
 * Send. OnUsed then shows the effect or, if the server wants insistence, offers to send the same
 * use again with force. What is left of a power is not stored but worked out by UsesOf from the
 * cached record and the server's time.
 */
#include "common/ServerTime.h"
#include "data/config/Levels.h"
#include "data/config/Powers.h"
#include "engine/graphics/Theme.h"
#include "module/banquet/Doors.h"
#include "module/powers/OfficialPowers.h"
#include "module/powers/Views.h"
#include "platform/files/FileUtil.h"
#include "protocol/YRNetFactory.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"

namespace {

// These two leave the usual path: a conferment needs a title put together before it is sent, and a
// banquet opens a window of its own without picking a target.
constexpr int conferment = 13, banquet = 14;
constexpr std::int64_t day = 86'400;

const YRRoleCacheModel& Player() { return YRCacheManager::GetRoleInfoModel(); }

/// What is left of a power.
struct Uses {
  std::int64_t used = 0, most = 0;
  std::int64_t rest = 0;  // seconds until it can be used again
  bool AreSpent() const { return used == most; }
};
// Compares the player's record with the allowance in salluse. With "B_2_1700000000" against "B_2",
// both uses are gone, and 60 seconds before that moment rest is 60 and the power counts as spent.
// From that moment on rest is 0 and used goes back to 0, so the row reads 0/2.
Uses UsesOf(const PowerRow& power) {
  const std::string spent = Player().GetGuanquanLimitInfo(power.npid).num;  // "B_2_1700000000"
  const Fields record{spent, "_"}, allowed{power.salluse, "_"};
  Uses uses{record.Number(1), allowed.Number(1)};
  // Only an allowance of kind B that is used up has a rest; otherwise the record's third field is
  // ignored.
  const bool rests = allowed[0] == "B" && uses.used >= uses.most;
  if (!rests) return uses;
  // The server's time is in milliseconds and the record in seconds, hence the division. The max
  // keeps a moment already past from giving a negative rest.
  uses.rest = std::max<std::int64_t>(record.Number(2) - YRUtils::GetCurrServerTime() / 1000, 0);
  if (uses.rest == 0) uses.used = 0;  // the server forgets them with the next use
  return uses;
}

std::string IconOf(const PowerRow& power) {
  // The path ends with the dot, so either extension can follow; jpg is preferred and png is taken
  // without a check.
  const std::string icon = fmt::format("MIRELOT_M_RES/image/guanquan/icon/icon_{}.", power.npid);
  return icon + (FileUtil::CheckFileExistWithRelativePath(icon + "jpg") ? "jpg" : "png");
}

YRBridge::PowerTarget TargetOf(const PlayerCard& card) {
  // The braces zero the fields that the card cannot fill. A card without a name gives a target
  // without one, which OnUseClicked takes as nobody preset.
  YRBridge::PowerTarget target{};
  target.name = card.roleName;
  target.gender = card.sex;
  target.guanpin = card.rank;
  return target;
}

/// Tells the player when not.
bool CanGetTitle(const PowerRow& power, const YRBridge::PowerTarget& target) {
  // The field holds the lowest and highest rank, both included: with "3_9", ranks 3 and 9 pass and
  // 10 gets the notice.
  const Fields ranks{power.sspecial, "_"};
  const bool isInReach = target.guanpin >= ranks.Number(0) && target.guanpin <= ranks.Number(1);
  if (!isInReach) return YRUtils::ShowNotice("guanquan_uptolimit"), false;
  // A target of the player's own rank is still allowed; only a higher one is refused.
  if (target.guanpin > Player().GetOfficerRank()) return YRUtils::ShowNotice("guanquan_larger"), false;
  return true;
}

}  // namespace

/// The powers of a group, with what is left of each. All uses go through this list, which shows what they
/// bring and offers to insist where one is refused.
class YRGuanquanDataListLogic final : public RowList<const PowerRow*>, public PowerList {
  HiddenTaskIcon taskIcon{*this};
  const int group = YRUtils::Given(*this, YRDefine::Param::guanquan_type);
  /// The player on whom every power goes, without a name when she is still to be picked.
  const YRBridge::PowerTarget preset = TargetOf(YRUtils::Given(*this, Param::guanquan_roleinfo));

  // Null until the first click on a row; UseOn, Send and OnUsed return early then. It points at a
  // row of the model and is not owned.
  const PowerRow* selected = nullptr;
  std::string lastTarget, lastExtra;  // of the last use, for insisting on it

  void RegisterCallback() override {
    OnRowClick("btn_do_", &YRGuanquanDataListLogic::OnUseClicked);
    // Both messages reach OnUsed as a raw pack, because it reads the error code itself to tell a
    // refusal that can be forced from the others.
    OnMessage(YRBridge::SendPower_1275, &YRGuanquanDataListLogic::OnUsed);
    OnMessage(YRBridge::SendPowerOfGuide_1278, &YRGuanquanDataListLogic::OnUsed);
    OnReply(YRBridge::SendPowerRestFinish_1279, &YRGuanquanDataListLogic::refresh);
  }

  void refresh() override {
    Reload();
    // Tick stops its own timer once nothing rests, so it has to be started again here: the reload
    // may show a power that has just begun to rest.
    Every(1s, &YRGuanquanDataListLogic::Tick);
  }

  // Rows.

  void CustomInitializeAfterDataAndResLoaded() override { Every(1s, &YRGuanquanDataListLogic::Tick); }
  std::vector<const PowerRow*> Rows() override {
    return Select(ModelManager::GetJsonModel(YRDefine::JSON::dic_guanquan),
                  [this](const PowerRow& power) { return power.nmtype == group; });
  }

  void FillCell(CZAVDataGrid& cell, const PowerRow* const& power) override {
    // The description has three parts split at "#": part 0 goes to lbl_guanxian2, part 1 stands
    // before the effect in the award label, and part 2 is the text.
    const Fields about{power->sdesc, "#"};
    // A player without a rank may look but not use, and reads what the first one brings.
    const auto& ranks = ModelManager::GetJsonModel(YRDefine::JSON::official_rank);
    const OfficialRankRow* const rank = ranks.Find(Player().GetOfficerRank());
    SetText(cell, "lbl_name", power->sname);
    SetText(cell, "lbl_guanxian2", about[0]);
    SetText(cell, "lbl_desc", about[2]);
    SetText(cell, "lbl_award1",
            fmt::format("{}{}", about[1], (rank ? *rank : ranks[1]).GetPowerEffect(power->npid)));
    PartOf<CZAVSprite>(cell, "sp_icon_bg")->SetSpriteFilePathRelative(IconOf(*power));
    ShowUses(cell, UsesOf(*power));

    const auto button = PartOf<CZAVBtn>(cell, "btn_do");
    // The prefix must stay the one that RegisterCallback listens for.
    button->SetNodeName(fmt::format("btn_do_{}", cell.GetIndex() + 1));  // the guide counts them
    const bool isAllowed = rank && rank->c.find(std::to_string(power->npid)) != std::string::npos;
    if (isAllowed) return;
    button->Enable(false);
    for (const std::string_view label : {"lbl_guanxian1", "lbl_guanxian2"})
      PartOf<CZAVLabel>(cell, label)->SetColor(Theme::red);
  }

  static void ShowUses(CZAVNode& cell, const Uses& uses) {
    // A resting power shows its remaining time in place of the count, and sp_day appears from
    // 86,400 seconds on.
    SetText(cell, "lbl_times",
            uses.rest > 0 ? YRUtils::ConvertDate2Str(uses.rest) : fmt::format("{}/{}", uses.used, uses.most));
    PartOf(cell, "sp_day")->SetVisible(uses.rest >= day);
  }
  /// Counts down where a power rests.
  void Tick() {
    bool doesAnyRest = false;
    for (int i = 0; i < GetRowsCount(); ++i) {
      CZAVDataGrid* const cell = GetDataGridByIndex(i);
      // A row without a cell is not looked up but counts as resting, so the timer goes on until
      // every row is in view and none rests. A row whose rest has just ended is still redrawn in
      // that tick and shows its count again.
      const Uses uses = cell ? UsesOf(*RowOf(*cell->GetModel())) : Uses{.rest = 1};  // out of view
      doesAnyRest |= uses.rest > 0;
      if (cell) ShowUses(*cell, uses);
    }
    if (!doesAnyRest) StopTimer(&YRGuanquanDataListLogic::Tick);
  }

  // A use.

  void OnUseClicked(const PowerRow* const& power) {
    // Stored before the checks, since OfferMoreUses and UseOn work on the stored power and not on
    // an argument.
    selected = power;
    const Uses uses = UsesOf(*power);
    // This also catches a power that rests after its last use, because UsesOf resets the count
    // only when the rest is over. Such a click offers to buy the rest off.
    if (uses.AreSpent()) return OfferMoreUses();
    if (uses.rest > 1) return YRUtils::ShowNotificationNormal(XMLManager::GetString("guanquan_err_cd"), 1);
    if (power->npid == banquet) return void(YRUtils::OpenOver(*this, UIView::UIGuanquanEx));
    if (!preset.name.empty()) return UseOn(preset, GetRootLogic());

    // The picker is opened before its list is looked up. Setting the id makes the list ask for the
    // players on whom this power can go.
    if (auto* picker = YRUtils::OpenOver<PowerTargetFrame>(*this, UIView::UIGuanquan))
      picker->setFrameTitle(power->npid);
    if (auto* targets = FindLogic<PowerTargetList>()) {
      targets->SetCurrentId(power->npid);
      targets->SetCurrentName(power->sname);
    }
  }
  void OfferMoreUses() {
    // A "0" in the second part means that the uses cannot be bought back, so there is only a
    // notice.
    if (Fields(selected->sresetpower, "_")[1] == "0")
      return YRUtils::ShowNotificationNormal(XMLManager::GetString("guanquan_no_counts"), 1);
    const std::int64_t price = YRUtils::ToNumber(selected->nresetacc);
    // The answers capture the power itself, not selected, so a click on another row while the
    // question is open cannot change what is paid for.
    YRUtils::OpenConfirmBuyLogic(
        *this,
        {.text = TextWith("guanquan_reset_msg", price),
         .stands = [power = selected] { return UsesOf(*power).AreSpent(); },  // until it has rested
         .canPay = [price] { return YRUtils::CheckBuyHandler(price, YRUtils::Currency::yuanbao); },
         .answer = [this, power = selected] { Ask(YRBridge::SendPowerRestFinish_1279, power->npid); }});
  }

  void UseOn(const YRBridge::PowerTarget& target, ZAVLogicExtend* over) override {
    if (!selected) return;
    // Everything but a conferment needs no more than a name, so it goes out at once, without extra
    // and without force.
    if (selected->npid != conferment) return Send(target.name, "", false);
    if (!CanGetTitle(*selected, target)) return;
    YRUtils::OpenOver(*over, UIView::UIGuanquanCefengTitleTips, Param::cefeng_role_info(target));
  }
  void Send(std::string_view target, std::string_view extra, bool force) override {
    if (!selected) return;
    // Kept before asking, because the refusal comes back without them and OfferForce must repeat
    // the same use.
    lastTarget = target;
    lastExtra = extra;
    // A forced use goes out through the request for paid powers, with the same four values.
    if (force)
      Ask(YRBridge::SendPaidPower_1275, lastTarget, selected->npid, force, lastExtra);
    else
      Ask(YRBridge::SendPower_1275, lastTarget, selected->npid, force, lastExtra);
  }

  // What it brings.

  void OnUsed(ZAVByteArray& pack) {
    const YRBridge::PowerOutcome outcome = YRBridge::ReceivePowerEffect_1275(pack);
    if (!selected) return;
    if (outcome.error == YRNetFactory::errorUnlessForced)
      return void(After(0.1s, &YRGuanquanDataListLogic::OfferForce));  // the question before has closed then
    // Any other error ends here: no effect opens, and the windows for picking and for the title
    // stay open.
    if (outcome.error != 0) return;
    // A banquet has no target and so no effect window; the player goes back to the main screen
    // with a notice.
    if (selected->npid == banquet) {
      YRUtils::BackToMainLogic();
      return YRUtils::ShowNotice("guanquan_ex_success_msg");
    }
    // The last value tells the effect window that the way came from a player's card, which is so
    // whenever a target was preset.
    YRUtils::OpenOver(*this, UIView::UIGuanquanEffect,
                      Param::used_power({selected->npid, outcome.reply, !preset.name.empty()}));
    // Closed only after a success, so a refused use leaves the player's choice in place. Either
    // window may be absent, for instance with a preset target.
    for (const std::string_view done : {"YRGuanquanTitleLogic", "YRGuanquanPropLogic"})
      ZAVLogicUtil::CloseIfOpen(done);
  }
  void OfferForce() {
    ZAVLogicExtend* over = GetRootLogic();
    // The last window found wins, so the question lies over the title window if that is open, else
    // over the picker, else over the root.
    for (const std::string_view open : {"YRGuanquanPropLogic", "YRGuanquanTitleLogic"})
      if (ZAVLogicExtend* const window = LogicManager::FindLogic(open)) over = window;
    // The two strings are copied because Send assigns to those same members from the views that it
    // receives.
    YRUtils::OpenConfirmBuyLogic(
        *this, {.text = TextWith("guanquan_force_reset_msg", selected->sname, selected->nforceacc),
                .answer = [this] { Send(std::string(lastTarget), std::string(lastExtra), true); },
                .parent = over});
  }
};
REGISTER_LOGIC(YRGuanquanDataListLogic);
