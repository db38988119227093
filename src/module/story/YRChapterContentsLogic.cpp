/*
 * Lists the chapters in order, without the prologue, and opens the story at the one that is
 * tapped. YRChapterListLogic takes its rows from the config table and asks the stage task cache
 * for the player's progress in each. No progress means a locked chapter, both for the look of its
 * cell and for the answer to a tap. YRChapterContentsLogic only adds the bottom bar.
 */
#include "data/config/Story.h"
#include "module/story/ChapterToPlay.h"
#include "module/story/Doors.h"
#include "util/Screen.h"

/// The chapters of the story. The server opens them one after the other.
class YRChapterContentsLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
};
REGISTER_LOGIC(YRChapterContentsLogic);

/// The prologue is not among them: it is played before all others, and once.
class YRChapterListLogic final : public RowList<const ChapterRow*> {
  void RegisterCallback() override {
    OnRowClick("node_container", &YRChapterListLogic::OnChapterClickHandler);
  }

  std::vector<const ChapterRow*> Rows() override {
    auto chapters = ModelManager::GetJsonModel(YRDefine::JSON::task_chapter).InOrder();
    std::erase_if(chapters, [](const ChapterRow* chapter) { return chapter->cid == ChapterRow::prologue; });
    return chapters;
  }

  void FillCell(CZAVDataGrid& cell, const ChapterRow* const& chapter) override {
    const ChapterProgress* place = YRCacheManager::GetStageTaskCacheModel().GetChapterDataById(chapter->cid);
    const std::string picture = "MIRELOT_M_RES/image/chapter/" + chapter->iconId;
    // Visibility is set for both states, so the cell does not depend on what it showed before.
    PartOf(cell, "node_open")->SetVisible(place);
    PartOf(cell, "node_difficulty")->SetVisible(place);
    PartOf(cell, "spt_locked")->SetVisible(!place);
    if (place) {
      PartOf<CZAVSprite>(cell, "spt_open")->SetSpriteFilePathRelative(picture + "_o.png");
      SetText(cell, "lbl_difficulty", place->difficulty);
    } else {
      PartOf<CZAVSprite>(cell, "spt_locked")->SetSpriteFilePathRelative(picture + ".png");
    }
    SetText(cell, "lbl_name", chapter->name);
  }

  void OnChapterClickHandler(const ChapterRow* const& chapter) {
    const YRStageTaskCacheModel& story = YRCacheManager::GetStageTaskCacheModel();
    const ChapterProgress* place = story.GetChapterDataById(chapter->cid);
    if (!place) return YRUtils::ShowNotice("need_pass_prev_chapter");
    // Having progress is not enough: a chapter that is passed in full is not played again.
    if (story.CheckChapterIsAllPass(chapter->cid)) return YRUtils::ShowNotice("pass_one_chapter");
    // The root logic is closed, not just this list. The progress belongs to the cache and not to
    // the window, so it can still be read for the next line.
    ZAVLogicUtil::CloseLogic(GetRootLogic());
    YRUtils::Open(YRDefine::UIView::watch_acting, YRDefine::Param::watch_acting_data(*place));
  }
};
REGISTER_LOGIC(YRChapterListLogic);
