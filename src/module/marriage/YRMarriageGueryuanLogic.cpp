/*
 * Lists the children who can be adopted, boys and girls in two lists made from one class with a
 * different Kind, under a frame that shows the player's silver and yuanbao. A list asks with its
 * own tag and sex, keeps only the matching children of the reply, and refreshes their remaining
 * time every second. Adopting passes the checks in OnAdopt, then a question, then request 1673;
 * its success loads the list again. Both lists share the node for empty beds in the root's view.
 */
#include "common/Period.h"
#include "common/ServerTime.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "module/marriage/Doors.h"
#include "protocol/requests/Orphans.h"
#include "util/payment/Payment.h"
#include "util/Screen.h"
#include "util/ui/cards/PrinceFigure.h"
#include "util/ui/Meters.h"

/// The orphanage, where the player finds a child to bring up.
class YRMarriageGueryuanRootLogic final : public ZAVMultiplexLogicExtend {
  BottomBarHere bar{*this};
  HiddenTaskIcon taskIcon{*this};  // it would lie on the buttons
  Child<CZAVNode> silver{*this, "datagrid_yl_own"}, yuanbao{*this, "datagrid_yb_own"};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::marriage); });
    Follow(&YRMarriageGueryuanRootLogic::UpdateTopInfo);
  }
  void UpdateTopInfo() {
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    YRUIUtils::UpdateCommonDataGridValue(*silver, role.GetYinliangNum());
    YRUIUtils::UpdateCommonDataGridValue(*yuanbao, role.GetYuanbaoNum());
  }
};
REGISTER_LOGIC(YRMarriageGueryuanRootLogic);

/// The boys or the girls who wait for a home.
class YRGueryuanListLogic : public PagedList<YRBridge::Orphan> {
 public:
  // What sets the two lists apart. The tag marks requests and is compared with the replies, sex is
  // both asked for and filtered by, and text is the key of the word put into messages.
  struct Kind {
    std::int16_t tag;  // of the requests
    int sex;
    std::string_view text;
  };
  explicit YRGueryuanListLogic(Kind kind) : kind(kind) {}

 private:
  const Kind kind;
  // From the last reply, kept so that ShowBeds can restore the shared node when this list is shown
  // again.
  bool isEmpty = false;

  void RegisterCallback() override {
    OnRowClick("btn_lingyang", &YRGueryuanListLogic::OnAdopt);
    // Handled as a raw pack, because the tag has to be read before the content is of interest.
    OnMessage(YRBridge::SendQueryOrphans_1672, &YRGueryuanListLogic::OnOrphans);
    OnReply(YRBridge::SendAdopt_1673, [this] {
      YRUtils::ShowNotice("marriage_gueryuan_lingyang_success");
      Reload();
    });
    Every(1s, &YRGueryuanListLogic::ShowLeftTime);
  }

  void AskPage(int /*all come at once*/) override {
    AskTagged(kind.tag, YRBridge::SendQueryOrphans_1672, kind.sex);
  }
  void OnOrphans(ZAVByteArray& pack) {
    // The other list asks with the same message number, so without this test the girls' reply (tag
    // 2) would empty the list of boys (tag 1).
    if (pack.GetExt() != kind.tag) return;
    const auto* orphans = ReplyOf<YRBridge::Orphans_1672>(pack);
    if (!orphans) return;
    std::vector<YRBridge::Orphan> own;
    std::ranges::copy_if(*orphans, std::back_inserter(own),
                         [this](const YRBridge::Orphan& one) { return one.sex == kind.sex; });
    if (own.empty())
      YRUtils::ShowNotificationNormal(
          TextWith("marriage_gueryuan_no_people", XMLManager::GetString(kind.text)));
    isEmpty = own.empty();
    // The reply holds all the children, so there is just the one page, with index 0.
    SetKnownPages(1);
    ShowPage(0, std::move(own));
    ShowBeds();
  }
  void OnShownAgain() override {
    PagedList::OnShownAgain();
    ShowBeds();
  }
  /// The empty ones, over the list on show.
  void ShowBeds() {
    auto* const home = dynamic_cast<ZAVUILogicExtend*>(GetRootLogic());
    // The node belongs to the root and not to this list. A reply that comes while the other list
    // is on show must not touch it; OnShownAgain catches up later.
    if (home && IsShown()) PartOf(*home->GetView(), "spt_no_child")->SetVisible(isEmpty);
  }

  RowKey KeyOf(const YRBridge::Orphan& orphan) const override { return orphan.id; }
  void FillCell(CZAVDataGrid& cell, const YRBridge::Orphan& orphan) override {
    YRUIUtils::ShowPrince(*PartOf(cell, "datagrid_card_small"),
                          {.name = orphan.name, .sex = orphan.sex, .level = orphan.lev});
    SetText(cell, "lbl_force", fmt::format("{}-{}", orphan.forceMin, orphan.forceMax));
    SetText(cell, "lbl_recovery", fmt::format("{}-{}", orphan.recoveryMin, orphan.recoveryMax));
    SetText(cell, "lbl_yuanbao", orphan.yuanbao);
    ShowTimeOf(cell, orphan);
  }
  /// Some wait for ever, others until somebody else takes them home.
  static Period HoursOf(const YRBridge::Orphan& orphan) {
    // An endTime of 0 or less means no end. Otherwise seconds become milliseconds, the unit of
    // GetExactServerTime.
    return {.end = orphan.endTime > 0 ? YRUtils::InMilliseconds(orphan.endTime) : Period::never};
  }
  static void ShowTimeOf(CZAVNode& cell, const YRBridge::Orphan& orphan) {
    const Period waits = HoursOf(orphan);
    // Three cases: with an end still ahead the countdown shows, without an end neither label does,
    // and after the end lbl_gone shows and the button is off. An expired row stays in the list
    // until the next load.
    const bool isCounted = waits.IsOn() && waits.end != Period::never;
    PartOf(cell, "leftTimeNode")->SetVisible(isCounted);
    if (isCounted)
      SetText(cell, "lbl_leftTime", YRUtils::GetCDTimeStr(waits.end - YRUtils::GetExactServerTime()));
    PartOf(cell, "lbl_gone")->SetVisible(waits.IsOver());
    PartOf<CZAVBtn>(cell, "btn_lingyang")->Enable(waits.IsOn());
  }
  void ShowLeftTime() { ForEachCell(ShowTimeOf); }

  static const YRPrinceInfoCacheModel& Children() { return YRCacheManager::GetPrinceInfoCacheModel(); }
  // The checks run from what the player cannot change at once to what money can: level, room,
  // yuanbao. The level counts only for singles, so a single player of level 99 is refused, while
  // one of level 100 or a married one of level 99 goes on.
  void OnAdopt(const YRBridge::Orphan& orphan) {
    constexpr int levelForSingles = 100;
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    if (YRCacheManager::GetMarriageCacheModel().IsSingle() && role.GetRoleLv() < levelForSingles)
      return YRUtils::ShowNotice("marriage_gueryuan_lingyang_lv");
    // A status of 1 picks the message about the unborn child, for whom room is kept.
    if (!Children().HasRoom())
      return YRUtils::ShowNotice(Children().GetBearInfo_status() == 1 ? "adopt_room_for_unborn"
                                                                      : "marriage_gueryuan_lingyang_max");
    // Used now and again as the condition of the question, so that it can lapse once the player
    // has enough. The price is copied because the row may be replaced meanwhile; role belongs to
    // the cache and may be held by reference.
    const auto isPoor = [&role, price = orphan.yuanbao] { return role.GetYuanbaoNum() < price; };
    if (isPoor())
      return YRUtils::OpenConfirmBuyLogic(
          *this, {.text = TextWith("yuanbao_poor_2", orphan.yuanbao), .stands = isPoor, .answer = [this] {
                    YRUtils::OpenChargeWinHandler(GetRootLogic());
                  }});
    // The "%s" is passed as a value to hold the place of the child's name, which goes separately
    // in names. The period and the id are copied, so neither the condition nor the answer depends
    // on the row still being there.
    YRUtils::OpenConfirmBuyLogic(
        *this, {.text = TextWith("marriage_lingyang", orphan.yuanbao, XMLManager::GetString(kind.text), "%s"),
                .names = {orphan.name},
                .note = XMLManager::GetString("marriage_lingyang_zhushi"),
                .stands = [waits = HoursOf(orphan)] { return Children().HasRoom() && waits.IsOn(); },
                .answer = [this, id = orphan.id] { Ask(YRBridge::SendAdopt_1673, id); }});
  }
};
REGISTER_LOGIC_AS(YRGueryuanListLogic, YRGueryuanHuangziListLogic,
                  YRGueryuanListLogic::Kind{1, 1, "marriage_lingyang_huangzi"});
REGISTER_LOGIC_AS(YRGueryuanListLogic, YRGueryuanGongzhuListLogic,
                  YRGueryuanListLogic::Kind{2, 0, "marriage_lingyang_gongzhu"});
