/*
 * Lists the chapters of the raid from the config table, each drawn with its state from the raid
 * cache. A tap on a chapter hands its row to the view of its gates and closes the root screen. The
 * reset button goes through Spend, which gets the request along with the price.
 */
#include "data/cache/YRRaidCacheModel.h"
#include "module/raid/RaidGate.h"
#include "module/raid/Views.h"
#include "protocol/requests/Raid.h"
#include "util/payment/Spend.h"
#include "util/Screen.h"
#include "util/ui/rows/RaidChapters.h"

/// The chapters of the raid. One that is on can be entered; each that is open can be reset for a price.
class YRRaidChapterListLogic final : public RowList<const RaidChapterRow*> {
  using ChapterPtr = const RaidChapterRow*;

  void RegisterCallback() override {
    OnRowClick("btn_single_refresh", &YRRaidChapterListLogic::OnResetBtnClick);
    OnRowClick("datagrid_raid_chapter_", &YRRaidChapterListLogic::OnChapterClick);
  }

  std::vector<ChapterPtr> Rows() override {
    std::vector<ChapterPtr> chapters;
    // The rows are pointers into the table, so the loop must take references. Pointers to copies
    // would dangle.
    for (const RaidChapterRow& chapter : ModelManager::GetJsonModel(YRDefine::JSON::copy_define))
      chapters.push_back(&chapter);
    return chapters;
  }

  void FillCell(CZAVDataGrid& cell, const ChapterPtr& chapter) override {
    cell.SetNodeName(fmt::format("datagrid_raid_chapter_{}", cell.GetIndex() + 1));
    YRUIUtils::SetStateInRaidChapterNode(cell, YRCacheManager::GetRaidModel().GetRaidState(chapter->cid));
    YRUIUtils::SetNameInRaidChapterNode(cell, chapter->name);
    PartOf<CZAVSprite>(cell, "sprite_chapter")
        ->SetSpriteFilePathRelative(
            fmt::format("MIRELOT_M_RES/image/raid/raidChapterIcon/{}.png", chapter->icon));
  }

  void OnChapterClick(const ChapterPtr& chapter) {
    // A chapter in any other state ignores the tap without a notice.
    if (YRCacheManager::GetRaidModel().GetRaidState(chapter->cid) != YRDefine::raidState::current) return;
    YRUtils::Open(YRDefine::UIView::raid_enemy, YRDefine::Param::raid_raid(chapter));
    ZAVLogicUtil::CloseLogic(GetRootLogic());
  }

  void OnResetBtnClick(const ChapterPtr& chapter) {
    // A function and not a number, so that Spend can work the price out anew. The reset stands
    // only while it is above 0.
    const auto cost = [chapter] { return YRCacheManager::GetRaidModel().GetResetCost(*chapter); };
    // Here 0 means that there is nothing to reset, not that the reset is free.
    if (cost() == 0) return YRUtils::ShowNotice("no_raid_refresh");
    YRUtils::Spend(
        *this, {.price = cost, .text = "raid_confirm_to_refresh", .stands = [cost] { return cost() > 0; }},
        YRBridge::SendResetRaid_1193, chapter->cid);
  }
};
REGISTER_LOGIC(YRRaidChapterListLogic);
