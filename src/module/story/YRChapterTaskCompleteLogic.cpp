/*
 * Fills a window with three columns of payments: for the task at hand, for the one after it and
 * for the goal further on. The TaskComplete given by the opener says where the player is and
 * whether she only looks. From it CustomInitializeAfterDataAndResLoaded works out whether the
 * chapter is done, then lets ShowWording choose pictures and texts and ShowColumn fill the
 * columns. Closing the window sends the event that takes the story on, except after a mere look.
 */
#include <array>

#include "data/config/Exchanges.h"
#include "data/config/Story.h"
#include "data/manager/YRTaskStepDataManager.h"
#include "module/story/Events.h"
#include "module/story/StoryWindows.h"
#include "module/story/TaskComplete.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"

namespace {

/// What a task pays for its last step.
const TaskStepRow* LastStepOf(int chapterId, int taskId) {
  return YRTaskStepDataManager::GetTaskStepDataById(
      chapterId, YRTaskStepDataManager::GetLastStepByTaskId(chapterId, taskId));
}

/// What the window says, by whether a whole chapter is done or one of its tasks.
struct Wording {
  std::string_view title, done, last, button;
};
constexpr Wording ofChapter{"MIRELOT_M_RES/image/misc_new/title/title_new_chapter_complete.png",
                            "spt_new_kanxi_5.png", "spt_new_kanxi_1.png", "next_chapter"};
constexpr Wording ofTask{"title_new_round_complete.png", "spt_new_kanxi_4.png", "spt_new_kanxi_2.png",
                         "next_round"};

}  // namespace

/// What the finished task has paid, and what the next ones will. The player can also look at it before.
class YRChapterTaskCompleteLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVSprite> title{*this, "spt_title"}, doneTitle{*this, "spt_title_1"},
      lastTitle{*this, "spt_title_3"};
  Child<CZAVNode> received{*this, "spt_received"};
  Child<CZAVBtn> button{*this, "btn_return"};
  const TaskComplete task = YRUtils::Given(*this, YRDefine::Param::chapter_task_complete_data);

  void CustomInitializeAfterDataAndResLoaded() override {
    const auto& tasks = ModelManager::GetJsonModel(YRDefine::JSON::task_list);
    const auto [chapter, current, step, isLook] = task;
    const int last = tasks.GetChapterLastTaskId(chapter);
    const ChapterRow* next =
        ModelManager::GetJsonModel(YRDefine::JSON::task_chapter).GetNextChapterData(chapter);
    // Without a next chapter, 0 goes into the lookups below; where they find no step, ShowColumn
    // gets a null pointer and shows an empty row.
    const int nextChapter = next ? next->cid : 0;
    const int nextFirst = tasks.GetChapterFirstTaskId(nextChapter);

    // Being in the last task is not enough, the step must be its last one too. A look at the goal
    // from an earlier step therefore keeps the wording for a task.
    const bool isChapter =
        current == last && step == YRTaskStepDataManager::GetLastStepByTaskId(chapter, current);
    ShowWording(isChapter ? ofChapter : ofTask);
    ShowColumn(1, LastStepOf(chapter, current));
    // This goes by the task and not by isChapter: anywhere in the last task, the column already
    // looks ahead to the first task of the next chapter.
    ShowColumn(2, current == last ? LastStepOf(nextChapter, nextFirst)
                                  : LastStepOf(chapter, tasks.GetChapterNextTaskId(chapter, current)));
    // The goal is the end of this chapter, or that of the next one once this is done. In a chapter
    // with tasks 11, 12 and 13, finishing 11 shows 11, 12 and 13; finishing 13 shows 13 and then
    // the first and last task of the next chapter.
    ShowColumn(3, isChapter ? LastStepOf(nextChapter, tasks.GetChapterLastTaskId(nextChapter))
                            : LastStepOf(chapter, last));
  }

  void ShowWording(const Wording& wording) {
    title->SetSpriteNameUsingBatch(wording.title);
    doneTitle->SetSpriteNameUsingBatch(wording.done);
    lastTitle->SetSpriteNameUsingBatch(wording.last);
    button->SetNormalTitle(XMLManager::GetString(task.isLook ? "btn_return" : wording.button));
    received->SetVisible(!task.isLook);
  }

  void ShowColumn(int column, const TaskStepRow* step) {
    const auto part = [&](std::string_view name) { return fmt::format("{}_{}", name, column); };
    // A missing step reads as an empty row, so the labels are written in any case and keep no text
    // from the layout.
    const TaskStepRow& shown = step ? *step : Table<TaskStepRow>::Empty();
    FindNode<CZAVLabel>(part("lbl_yl_num"))->SetString(std::to_string(shown.vc));
    FindNode<CZAVLabel>(part("lbl_exp_num"))->SetString(std::to_string(shown.exp));

    // Only the first level of difficulty brings more.
    const auto* story = FindLogic<StoryLines>();
    // The difficulty is known only to the story's screen. If that is not found, no drop is
    // promised.
    const bool mayDrop = shown.dropId != 0 && story && story->GetCurrDifficulty() == 1;
    FindNode(part("spt_none"))->SetVisible(!mayDrop);
    const DropRow* drop = ModelManager::GetJsonModel(YRDefine::JSON::drop).Find(shown.dropId);
    FindNode(part("node_container"))->SetVisible(mayDrop && drop);
    if (!mayDrop || !drop) return;
    CZAVNode& card = *FindNode(part("datagrid_card"));
    SetText(card, "label_name", drop->sname);
    PartOf<CZAVSprite>(card, "sprite_head")
        ->SetSpriteFilePathRelative(YRUtils::GetIconUrlByConfig(drop->icon));
    YRUIUtils::SetSptFrameWithQuality(*PartOf<CZAVSprite>(card, "spt_frame"), drop->quality, true);
  }

  /// However it was closed, the story goes on.
  void OnDestroy() override {
    if (!task.isLook)
      ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::showChapterRoundCompleteEvent);
  }
};
REGISTER_LOGIC(YRChapterTaskCompleteLogic);
