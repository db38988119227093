/*
 * Lists the activities in a strip of icons and opens what belongs to the tapped one. The two
 * tables at the top decide where it opens: as a page below the strip, or as a screen over the
 * whole window. For a page, the strip closes the old one, stores the chosen id in the activity
 * model, has the window change its background, and opens the new one. That order matters, because
 * a page reads the stored id while it is being built. A screen over the window gets the id as a
 * parameter instead and leaves the strip's state alone.
 */
#include <array>

#include "common/CountBadge.h"
#include "common/ServerTime.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRActivityCacheModel.h"
#include "define/Activities.h"
#include "engine/graphics/Theme.h"
#include "module/activities/ActivityKinds.h"
#include "module/activities/ActivityStrip.h"
#include "module/activities/Views.h"
#include "module/lotteries/Doors.h"
#include "util/Guide.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/ListSteps.h"
#include "util/ui/MarkedRow.h"

namespace {

/// What opens for an activity of that type.
struct ActivityDoor {
  // Compared with the menuType of a menu entry, not with its ployId.
  int type;
  YRDefine::View view;
};
// A type in neither table can still be marked in the strip, but opens nothing and leaves the
// window without its background. The array size must be raised with each added row, or the list
// does not compile.
constexpr std::array<ActivityDoor, 13> withinTheWindow{{
    {ActivityKind::giftCodes, UIView::UICDKeyExchange},
    {ActivityKind::trades, UIView::UIExchangeActivity},
    {ActivityKind::rests, UIView::UIRegainStrengthActivity},
    {ActivityKind::singleRecharge, UIView::UISingleRechargeActivity},
    {ActivityKind::recharged, UIView::UISingleRechargeActivity},
    {ActivityKind::funds, UIView::UIInvestFundActivity},
    {ActivityKind::discounts, UIView::UIMallDiscountActivity},
    {ActivityKind::spent, UIView::UISingleRechargeActivity},
    {ActivityKind::phoneCredit, UIView::UIReturnPhoneFeeActivity},
    {ActivityKind::giftsByTheHour, UIView::UIWholePointAwardActivity},
    {ActivityKind::sharing, UIView::UISharingActivity},
    {ActivityKind::palaceFight, UIView::UIGongDouActivity},
    {ActivityKind::secondPalaceFight, UIView::UIGongDou2Activity},
}};
/// Whole screens of their own.
constexpr std::array<ActivityDoor, 4> overTheWindow{{
    {ActivityKind::wheel, UIView::UIRotorActivity},
    {ActivityKind::scratchCards, UIView::UIScratchCardActivity},
    {ActivityKind::drawers, UIView::UISlotActivity},
    {ActivityKind::wishingTree, UIView::UIChristmasActivity},
}};

// The result points into one of the constant tables, so it stays valid. It is null for a type
// without a row there.
const ActivityDoor* FindDoor(const auto& places, int type) {
  const auto found = std::ranges::find(places, type, &ActivityDoor::type);
  return found == places.end() ? nullptr : &*found;
}

}  // namespace

/// The window of the operator's activities: a strip with all of them, and below it the page of the chosen
/// one, which is a screen of its own that leaves the strip free.
class YRActivityLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVSprite> background{*this, "spt_bg"};
  Child<CZAVLabel> title{*this, "lbl_window"};

  void RegisterCallback() override {
    OnClick("btn_prev", [] { YRUIUtils::MoveHorListToRight(Strip()); });
    OnClick("btn_next", [] { YRUIUtils::MoveHorListToLeft(Strip()); });
  }
  // Looked up at each tap, so the window holds no pointer to the strip.
  static ZAVListLogicExtend* Strip() {
    return FindLogic<ZAVListLogicExtend>(YRDefine::Logic::YRActivityHorListLogic);
  }

  void OnDestroy() override {
    // The menu outlives the window unless the reload flag is set by the time it closes.
    if (YRDefine::reloadPloyBool()) YRCacheManager::GetActivityModel().ClearMenuData();
  }

 public:
  // Called by the strip for a newly marked activity, before its page opens. For example, the type
  // spent gets bg_activity_12 and funds gets bg_activity_16, while a type without a page hides the
  // picture and turns the title red.
  void UpdateActivityBg(int type) {
    const bool isKnown = FindDoor(withinTheWindow, type) != nullptr;
    background->SetVisible(isKnown);
    title->SetColour(isKnown ? Theme::paleGold : Theme::red);  // on lacquer, or on the bare wall
    if (!isKnown) return;
    const std::string name = type == ActivityKind::spent ? "bg_activity_12" : "bg_activity_16";
    background->SetSpriteFilePathRelative("MIRELOT_M_RES/image/activity/" + name + ".jpg");
  }
};
REGISTER_LOGIC(YRActivityLogic);

/// The strip: an icon for each activity. It opens their pages.
class YRActivityHorListLogic final : public RowList<ActivityMenuEntry> {
  MarkedRow marked{*this, "spt_selected"};
  // Weak, so the strip does not keep a page alive that was closed elsewhere; lock() then gives
  // null and there is nothing left to close.
  std::weak_ptr<ZAVLogicExtend> page;  // the one below

  void RegisterCallback() override {
    OnRowClick("datagrid_activity_item", &YRActivityHorListLogic::OnActivityItemHandler);
  }

  std::vector<ActivityMenuEntry> Rows() override {
    YRActivityCacheModel& model = YRCacheManager::GetActivityModel();
    // Without menu data the strip is empty rather than failing.
    return model.GetMenuData() ? model.GetListed() : std::vector<ActivityMenuEntry>();
  }

  // The id and not the type, so two activities of one type remain separate rows.
  RowKey KeyOf(const ActivityMenuEntry& entry) const override { return entry.ployId; }
  void FillCell(CZAVDataGrid& cell, const ActivityMenuEntry& entry) override {
    const auto icon = [&entry](std::string_view variant) {
      return fmt::format("MIRELOT_M_RES/image/activity/icon_activity_{}_{}.jpg", entry.menuType, variant);
    };
    // The entry's own variant comes first and variant 1 stands in for it. With menuType 5 and
    // menuIden 2 the candidates are icon_activity_5_2.jpg, then icon_activity_5_1.jpg.
    PartOf<CZAVSprite>(cell, "spt_icon")
        ->SetSpriteFilePathRelative(YRUtils::FirstDrawn(icon(entry.menuIden), icon("1")));
    // A date of 0 means no mark. Otherwise the mark shows from that moment of server time on, and
    // nothing here ends it.
    PartOf(cell, "spt_new")
        ->SetVisible(entry.newIconDate != 0 && entry.newIconDate <= YRUtils::GetCurrServerTime());
    marked.Show(cell);
    ShowBadge(cell, entry);
  }

  /// What waits there today.
  static void ShowBadge(CZAVDataGrid& cell, const ActivityMenuEntry& entry) {
    // The hours are tested first, so an activity that is not running shows 0 even if chances are
    // left. A running wheel with zhuanpan at 3 shows 3, and types without a counter here show 0.
    const auto& chances = YRCacheManager::GetRoleInfoModel().GetActivityPartakeInfo();
    const int count = !entry.hours.IsOn()                            ? 0
                      : entry.menuType == ActivityKind::signIn       ? chances.signIn
                      : entry.menuType == ActivityKind::rests        ? chances.recess
                      : entry.menuType == ActivityKind::wheel        ? chances.zhuanpan
                      : entry.menuType == ActivityKind::scratchCards ? chances.ggk
                                                                     : 0;
    YRUIUtils::UpdateMsgNotifyNumHandler(&*PartOf(cell, "datagrid_notify_num"), count);
  }

  /// The first one is open from the beginning. The guide gets to see the rewards for levels, where they are
  /// listed.
  void OnFirstPageShown() override {
    RowList::OnFirstPageShown();
    int first = 0;
    // If the rewards for levels are not listed, the first entry is taken in the guide too. The
    // event is posted in both cases, so the guide does not wait for them.
    if (YRNewUserGuideManager::GetIsInUserGuideState()) {
      const std::vector<ActivityMenuEntry> entries = Rows();
      const auto levels = std::ranges::find(entries, ActivityKind::levels, &ActivityMenuEntry::menuType);
      if (levels != entries.end()) first = static_cast<int>(levels - entries.begin());
      YRUtils::PostNewGuideJustWatchDoneEvent();
    }
    // An empty strip has no cell to bring into view, and then nothing is opened.
    if (CZAVDataGrid* const cell = BringCellIntoView(first))
      OnActivityItemHandler(RowOf(*cell->GetModel()), *cell);
  }

  /// For what was refused to the page that is open.
  void ShowPageAgain() const {
    // The locked pointer is kept in a variable so that the page cannot go away during the call.
    const auto open = page.lock();
    if (auto* const shown = dynamic_cast<ZAVUILogicExtend*>(open.get())) shown->TellShown();
  }
  void OnActivityItemHandler(const ActivityMenuEntry& entry, CZAVDataGrid& cell) {
    YRActivityCacheModel& model = YRCacheManager::GetActivityModel();
    // A second tap on the marked icon does not build the page anew, so what was typed or loaded
    // there is kept.
    if (marked.IsMarked(cell)) return ShowPageAgain();
    // Without contents there is nothing to show. The tap is dropped before the mark or the open
    // page changes.
    if (!model.GetPlayItemDataById(entry.ployId)) return;
    // These two have no page here; the notice leaves the mark and the open page as they were.
    if (entry.menuType == ActivityKind::signIn || entry.menuType == ActivityKind::levels)
      return YRUtils::ShowNotice("s_0002");
    // The id travels as a parameter because the selected id in the model still belongs to the page
    // below.
    if (const ActivityDoor* over = FindDoor(overTheWindow, entry.menuType))
      return void(YRUtils::OpenOver(*this, over->view, Param::curr_selected_ploy_id(entry.ployId)));

    if (const auto open = page.lock()) ZAVLogicUtil::CloseLogicNow(open.get());
    marked.Mark(cell);
    // Must come before OpenOver: the page takes this id in a field initialiser, and would
    // otherwise show the previous activity.
    model.SetSelectedPloyId(entry.ployId);
    if (auto* window = dynamic_cast<YRActivityLogic*>(GetRootLogic()))
      window->UpdateActivityBg(entry.menuType);
    const ActivityDoor* const within = FindDoor(withinTheWindow, entry.menuType);
    ZAVLogicExtend* const opened = within ? YRUtils::OpenOver(*this, within->view) : nullptr;
    // Emptied when nothing was opened, so that a later tap does not go to the page before.
    page = opened ? opened->weak_from_this() : std::weak_ptr<ZAVLogicExtend>();
  }
};
REGISTER_LOGIC(YRActivityHorListLogic);
