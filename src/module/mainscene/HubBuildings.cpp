/*
 * Connects each building and its name to the feature behind it, and shows which features the
 * player's level has reached. Taps on the level-bound buildings go through one check before
 * anything opens, while two others open directly. The story has a path of its own, shared by the
 * tap and an event, which returns to the main scene and then opens the furthest chapter, or tells
 * that all are passed.
 */
#include "module/mainscene/HubBuildings.h"

#include "common/Notices.h"
#include "common/ScreenStack.h"
#include "common/Texts.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Story.h"
#include "define/Events.h"
#include "define/Features.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/bag/Doors.h"
#include "module/draws/Doors.h"
#include "module/mainscene/HubScene.h"
#include "module/marriage/Doors.h"
#include "module/raid/Doors.h"
#include "module/story/ChapterToPlay.h"
#include "module/story/Doors.h"
#include "module/treasures/Doors.h"
#include "util/Guide.h"
#include "util/screens/Dialogs.h"
#include "util/screens/Jumps.h"

namespace {

namespace Opened = YRDefine::FunctionsOpenedByLevel;
namespace View = YRDefine::UIView;

// Greying a building doesn't take its tap away, so the level is checked again here. When it is too
// low, no view is opened.
void OpenFromLevel(int level, const YRDefine::View& view) {
  if (YRUtils::CheckFunctionEnabled(level)) YRUtils::OpenFromMainScene(view);
}

}  // namespace

HubBuildings::HubBuildings(HubScene& scene)
    : scene(scene),
      gates{{
          {Opened::YR_Promotion,
           {scene, "node_lock_promotion"},
           {scene, "btn_build_promotion"},
           {scene, "label_tips_1"}},
          {Opened::YR_Scramble,
           {scene, "node_lock_scramble"},
           {scene, "btn_build_scramble"},
           {scene, "label_tips_2"}},
          {Opened::YR_Marriage,
           {scene, "node_lock_marriage"},
           {scene, "btn_build_marriage"},
           {scene, "label_tips_3"}},
          {Opened::YR_Travel,
           {scene, "node_lock_rumor"},
           {scene, "btn_build_rumor"},
           {scene, "label_tips_4"}},
          {Opened::YR_Mansion,
           {scene, "node_lock_mansion"},
           {scene, "btn_build_mansion"},
           {scene, "label_tips_5"}},
      }},
      mansionTitle(scene, "spt_mansion") {
  // Building and title get the same handler, so the two can't come to lead to different places.
  const auto onTap = [&scene](const char* building, const char* title, auto open) {
    scene.OnClick(building, open);
    scene.OnClick(title, open);
  };
  onTap("btn_build_compare", "spt_compare_t", [] { YRUtils::OpenFromMainScene(View::bag_fragment); });
  onTap("btn_build_marriage", "spt_marriage_t", [this] { OnSptMarriageClick(); });
  onTap("btn_build_mansion", "spt_mansion", [this] { OnGoMansionClick(); });
  onTap("btn_build_contest", "spt_contest_t", [this] { OnSptContestClick(); });
  onTap("btn_build_stage", "spt_stage_t", [this] { EnterWatchActingHandler(); });
  onTap("btn_build_scramble", "spt_scramble_t", [this] { OnSptScrambleClick(); });
  onTap("btn_build_promotion", "spt_promotion_t", [this] { OnSptPromotioClick(); });
  onTap("btn_build_rumor", "spt_rumor_t", [this] { OnRaidClick(); });

  scene.Follow([this] { ShowGates(); });
  scene.OnEvent(YRDefine::Event::enterWatchActingEvent, [this] { EnterWatchActingHandler(); });
  scene.OnEvent(YRDefine::Event::passAllChapters, [this] { PassAllChaptersHandler(); });
}

void HubBuildings::ShowGates() {
  const int level = YRCacheManager::GetRoleInfoModel().GetRoleLv();
  for (Gate& gate : gates) {
    // The gate refers to the level's definition instead of copying its number, so each pass
    // compares with the current value. Reaching the level exactly is enough: at 10, a gate of 10
    // is open.
    const bool isOpen = level >= gate.level;
    gate.opensAt->SetString(TextWith("main_label_tips", int{gate.level}));
    gate.building->SetIsGrey(!isOpen);
    // The lock is hidden but not shown again by this code, while the grey is set both ways.
    if (isOpen) gate.lock->SetVisible(false);
  }
  // The mansion's title is greyed along with its building; the other four gates have no such title
  // to care for.
  mansionTitle->SetIsGrey(level < Opened::YR_Mansion);
}

void HubBuildings::OnSptMarriageClick() { OpenFromLevel(Opened::YR_Marriage, View::marriage); }
void HubBuildings::OnGoMansionClick() { OpenFromLevel(Opened::YR_Mansion, View::UIMansion); }
// This one has no gate, so it opens at any level.
void HubBuildings::OnSptContestClick() { YRUtils::OpenFromMainScene(View::xuanxiu); }
void HubBuildings::OnSptScrambleClick() { OpenFromLevel(Opened::YR_Scramble, View::rob_treasure); }
void HubBuildings::OnSptPromotioClick() { OpenFromLevel(Opened::YR_Promotion, View::UIPromotion); }
void HubBuildings::OnRaidClick() { OpenFromLevel(Opened::YR_Travel, View::UITravelSelect); }

// The story.

void HubBuildings::EnterWatchActingHandler() {
  const YRStageTaskCacheModel& story = YRCacheManager::GetStageTaskCacheModel();
  // Comes before the return to the main scene, so with all chapters over just the message appears
  // and the open screens are left alone.
  if (story.GetAllChapterIsOver()) return PassAllChaptersHandler();
  YRUtils::BackToMainLogic();
  // Pending events run before the chapter is looked up, so the pointer below isn't held across
  // their handlers.
  ZAVAppUtil::DispatchEventNow();
  const ChapterProgress* chapter = story.GetMaxChapterInfo();
  // By now the other screens have been left, so the player sees this notice in the main scene.
  if (!chapter) return YRUtils::ShowNotice("stage_chapter_data_empty");

  constexpr int lastLevelOfPrologue = 2;
  // This is a notice and not a stop: a player of level 3 who is still in the prologue gets the
  // message, and the chapter opens all the same. At level 2 there is no message.
  if (chapter->chapterId == ChapterRow::prologue &&
      YRCacheManager::GetRoleInfoModel().GetRoleLv() > lastLevelOfPrologue)
    YRUtils::ShowNotice("stage_chapter_data_exception");
  YRUtils::Open(View::watch_acting, YRDefine::Param::watch_acting_data(*chapter));
}

void HubBuildings::PassAllChaptersHandler() {
  YRUtils::OpenCommonTipsLogic(&scene, &scene, XMLManager::GetString("pass_all_chapters"), "");
}
