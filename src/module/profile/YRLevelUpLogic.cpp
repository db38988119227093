/*
 * Plays the level-up scene and then hands control back to whatever lies below. Initialisation
 * hides the parts, fills in the numbers and starts Play, a coroutine that reveals the parts one
 * after another and waits for CountUp in the middle. The button takes touches only at the end of
 * Play, and closing leads to OnDestroy, where the next waiting level or GoOn takes over.
 */
#include <algorithm>
#include <array>
#include <string>

#include "common/YRMusicManager.h"
#include "data/config/Levels.h"
#include "define/Sounds.h"
#include "engine/base/Script.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/Effects.h"
#include "module/story/WatchActing.h"
#include "module/travel/TravelScene.h"
#include "util/Fight.h"
#include "util/Guide.h"
#include "util/Screen.h"

namespace {

// The key is the last part of the path that LetItSparkle loads.
const Effects levelUpEffects{
    {"LevelUpAni",
     1.2,
     {{.picture = "ring", .time = {0, 0.7F}, .size = {120, 560}, .colour = {255, 214, 120}},
      {.picture = "spark",
       .copies = 16,
       .size = {30, 8},
       .way = {70, 300},
       .turn = 180,
       .colour = {255, 226, 150},
       .scatters = true}}},
};

/// What a level is worth: its row, the labels for the value before and now, and where the table has it.
struct Gain {
  const char *row, *before, *now;
  // A pointer to member, so that one loop can read the same column from the rows of both levels.
  int LevelRow::* value;
  bool fadesWhenSame = true;
};
constexpr std::array gains{
    Gain{"node_atk", "lbl_pre_atk", "lbl_cur_atk", &LevelRow::attack, false},
    Gain{"node_dfs", "lbl_pre_dfs", "lbl_cur_dfs", &LevelRow::defense, false},
    Gain{"node_strength", "lbl_pre_strength", "lbl_cur_strength", &LevelRow::strength},
    Gain{"node_energy", "lbl_pre_energy", "lbl_cur_energy", &LevelRow::energy},
    Gain{"node_team", "lbl_pre_teamcount", "lbl_cur_teamcount", &LevelRow::team},
};

}  // namespace

/// The player has reached a new level: a scene over everything else, which holds the game until she has seen
/// it. Then the screen below goes on, or a guide introduces what the level opens.
class YRLevelUpLogic final : public ZAVUILogicExtend {
  TouchLock touch{*this};
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> root{*this, "node_root"}, title{*this, "spt_title"}, closingWords{*this, "spt_txt"};
  Child<CZAVSprite> portrait{*this, "spt_beauty"};
  Child<CZAVLabel> counter{*this, "lbl_level"};
  Child<CZAVBtn> ok{*this, "btn_close_levelup"};
  const int level = YRUtils::Given(*this, Param::new_level);
  Script playback;

  void RegisterCallback() override {
    touch.Lock();  // before this screen is among the live ones, so that it stays free itself
    OnClick("btn_close_levelup", [this] { ZAVLogicUtil::CloseLogic(this); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // Hides the children before the backdrop is shown again below; the other way round the
    // backdrop would vanish too. The rest wait for their turn in Play.
    for (const NodePtr& node : root->GetChildren()) node->SetVisible(false);
    for (const char* name : {"spt_bg", "spt_title_bg", "spt_levelup_13"})
      if (const auto node = FindNode(name)) node->SetVisible(true);
    portrait->SetSpriteFilePathRelative(YRCacheManager::GetRoleInfoModel().GetRoleClothImageUrl());
    counter->SetString("0");
    ok->EnableTouch(false);
    FillRows();
    // The scene goes on long after this method has returned; the member holds its Script
    // meanwhile.
    playback = Play();
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_021_LevelUp);
  }

  void FillRows() const {
    constexpr Colour sameAsBefore{69, 21, 0};
    const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::level_exp);
    const LevelRow *before = levels.Find(level - 1), *now = levels.Find(level);
    // Both rows are needed for a comparison. If the table lacks either, the labels keep what the
    // layout gave them.
    if (!before || !now) return;
    for (const Gain& gain : gains) {
      const auto label = FindNode<CZAVLabel>(gain.now);
      FindNode<CZAVLabel>(gain.before)->SetString(std::to_string(before->*gain.value));
      label->SetString(std::to_string(now->*gain.value));
      // Attack and defense keep their colour even when the level adds nothing to them.
      if (gain.fadesWhenSame && before->*gain.value == now->*gain.value) label->SetColor(sameAsBefore);
    }
  }

  // The scene.

  Script Play() {
    root->SetScale(0);
    // Runs beside the coroutine and not within it. The marks appear at frame 16, while the title,
    // which starts at frame 13, is still settling.
    root->RunAction(Sequence(ScaleTo(Frames(8), 1), Delay(Frames(8)), [this] {
      for (const char* mark : {"spt_levelup", "spt_levelup_10"}) Appear(FindNode(mark), Frames(4));
    }));
    co_await Delay(Frames(8));
    SlideIn(portrait.Ptr(), 360, Frames(5));
    co_await Delay(Frames(5));
    Appear(title.Ptr(), Frames(5));
    title->SetScale(2.5F);
    // Takes 5 + 2 + 2 = 9 frames, the same as the delay after it, so the sparks start when the
    // title is at rest. A change to one needs a change to the other.
    title->RunAction(Sequence(ScaleTo(Frames(5), 1), ScaleTo(Frames(2), 1.2F), ScaleTo(Frames(2), 1)));
    co_await Delay(Frames(9));
    LetItSparkle();
    co_await CountUp();
    for (const Gain& gain : gains) {
      co_await Delay(Frames(3));
      SlideIn(FindNode(gain.row), 320, Frames(4));
    }
    co_await Delay(Frames(4));
    Appear(closingWords.Ptr(), Frames(4));
    co_await Delay(Frames(12));
    ok->SetVisible(true);
    co_await Delay(Frames(4));
    ok->EnableTouch(true);
    YRUtils::PostNewGuideJustWatchDoneEvent();
  }

  /// Runs up to the new level. Of the first levels each number is seen by itself.
  Script CountUp() {
    const bool isSlow = level < 5;
    const double step = isSlow ? 0.2 : double{Frames(1)};
    // The head start spares the first two levels a 0. Level 1 begins with 0.7 × 2 = 1.4, shown as
    // 1, and level 2 with 2 × 0.8 = 1.6, also 1.
    double elapsed = level == 1 ? 0.5 : level == 2 ? 0.2 : 0;
    counter->SetVisible(true);
    if (isSlow) co_await Delay(step);
    while (true) {
      elapsed += step;
      // Reaches the level after about half a second, whatever its height, and is capped there.
      // Level 3 goes 1.2, 2.4, 3.6 and so shows 1, 2, 3.
      const int shown = std::min(static_cast<int>(level * (elapsed * 2)), level);
      counter->SetString(std::to_string(shown));
      if (shown >= level) co_return;
      co_await Delay(step);
    }
  }

  void LetItSparkle() {
    const auto sparks = AddCentred(*root, std::make_shared<CZAVSWFNode>(), title->GetPosition(), 0);
    sparks->InitWithSWFRelativePath("MIRELOT_M_RES/image/animation/LevelUpAni", true);
  }

  static void Appear(const NodePtr& node, Seconds time) {
    if (!node) return;
    node->SetVisible(true);
    node->RunFadeInAction(time);
  }
  static void SlideIn(const NodePtr& node, float way, Seconds time) {
    if (!node) return;
    // The node's present position is taken as its goal, so a second call during the slide would
    // make it settle in the wrong place.
    const Point place = node->GetPosition();
    node->SetPosition(place + Point{way, 0});
    node->RunAction(MoveTo(time, place));
    Appear(node, time);
  }

  // The end.

  void OnDestroy() override {
    // Comes before the search: if a further level-up screen is found afterwards, going on is left
    // to that one's own end.
    YRUtils::ShowWaitingLevel();
    if (!LogicManager::FindLogic("YRLevelUpLogic")) GoOn();
    ZAVAppUtil::DispatchEventNow();
  }

  /// A guide that begins now leads on by itself; without one the screen below does.
  static void GoOn() {
    const bool guideBegins =
        YRUtils::CheckNewFuncionEnabled(YRCacheManager::GetRoleInfoModel().GetCurLevel());
    auto* story = FindLogic<StoryAfterLevelUp>();
    if (guideBegins) {
      if (story)
        story->ResetLogicStatusHandler();
      else if (auto* travel = FindLogic<TravelScene>())
        travel->ToggleLogicHandler(true);
      return;
    }
    // After a battle the story's callback is not called from here, as the win or lose screen is
    // still open.
    const bool followsBattle =
        LogicManager::FindLogic("YRFightWinLogic") || LogicManager::FindLogic("YRFightLoseLogic");
    if (story && !followsBattle) story->PlayLvUpCompleteCallback();
  }
};
REGISTER_LOGIC(YRLevelUpLogic);
