/*
 * Shows a win or a loss as a timed scene over the page that opened it. The amount in the parameter
 * decides which set of nodes is used and how the scene goes on. A loss stops at a close button,
 * while a win piles up its yuanbao, slides away and closes the page after about seven seconds.
 * Either way the destroyed page sends an event, which the scratch card page waits for.
 */
#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "engine/base/Script.h"
#include "engine/nodes/CZAVParticleNode.h"
#include "engine/nodes/CZAVPngAnimationNode.h"
#include "engine/nodes/Effects.h"
#include "module/activities/ActivityStrip.h"
#include "module/lotteries/Events.h"
#include "util/Screen.h"

namespace {

const Effects lotteryResultEffects{
    {"lottery_sparks",
     4,
     {{.picture = "spark",
       .copies = 40,
       .size = {34, 8},
       .way = {40, 330},
       .rise = 60,
       .turn = 160,
       .colour = {255, 214, 120},
       .scatters = true}}},
    {"lottery_twinkle",
     0.9,
     {{.picture = "MIRELOT_M_RES/image/activity/lottery/twinkle.png",
       .time = {0, 0.6F},
       .size = {10, 70},
       .turn = 60},
      {.picture = "MIRELOT_M_RES/image/activity/lottery/twinkle.png",
       .time = {0.6F, 1},
       .size = {70, 10},
       .turn = 60}}},
};

}  // namespace

/// What the lucky wheel or a scratch card has brought: yuanbao that pile up, or an empty purse. A win closes
/// by itself.
class YRScratchCardResultLogic final : public ZAVUILogicExtend {
  const std::string award = YRUtils::Given(*this, Param::scratchcard_result_info);
  // The second field holds the amount: "E_50" gives 50.
  const std::int64_t amount = Fields{award, "_"}.Number(1);

  // These initialisers call GetIsWin, so the amount must stay declared above them.
  Child<CZAVNode> stage{*this, "node_container"}, band{*this, "spt_bg"},
      title{*this, GetIsWin() ? "node_win" : "node_lose"}, word{*this, GetIsWin() ? "spt_win" : "spt_lose"},
      content{*this, GetIsWin() ? "node_win_inner" : "node_lose_inner"}, wayOut{*this, "btn_close_2"};
  Child<CZAVLabel> number{*this, "lbl_num"};
  Child<CZAVParticleNode> sparks{*this, "particle_node"};
  Script show, stars;

  bool GetIsWin() const { return amount > 0; }

  void RegisterCallback() override { OnClick("btn_close_2", &YRScratchCardResultLogic::CloseWinHandler); }

  void CustomInitializeAfterDataAndResLoaded() override {
    // The sparks are held back here; Show restarts them for a win only.
    sparks->Stop();
    number->SetString(std::to_string(amount));
    show = Show();
  }
  // Sent from here so that both ways of closing, by the button and by the script, are reported.
  void OnDestroy() override {
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::play_activity_yuanbao_award_complete_event);
  }
  void CloseWinHandler() { ZAVLogicUtil::CloseLogic(this); }

  Script Show() {
    const Size size = GetView()->GetContentSize();
    // Centres the band's height: a page of 640 and a band of 240 give (640 - 240) / 2 = 200.
    const float height = (size.height - band->GetContentSize().height) / 2;
    band->SetPosition(size.width, height);
    band->SetVisible(true);
    // The slide takes as long as the two pauses below together, so the sparks start halfway and
    // the title appears when the band has arrived.
    band->RunAction(Together(SineOut(MoveTo(0.2, {band->GetContentSize().width / 2, height})), FadeIn(0.2)));
    co_await Delay(0.1);
    if (GetIsWin()) sparks->Reset();
    co_await Delay(0.1);

    title->SetVisible(true);
    word->SetVisible(true);
    word->SetScale(3);
    word->RunAction(BounceOut(ScaleTo(0.45, 1)));
    if (GetIsWin()) YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_017_Prize);
    // Matches the 0.45 seconds in which the word shrinks from three times its size.
    co_await Delay(0.45);
    content->SetVisible(true);
    if (!GetIsWin()) {
      // A loss has no timed end, so the player gets the button and the script is over.
      wayOut->SetVisibleAndRespondTouchRecur(true);
      co_return;
    }

    co_await Delay(0.85);
    // Runs beside this script, so the stars don't hold up the piles. The member keeps it after
    // this line.
    stars = Twinkle();
    constexpr int piles = 4;
    for (int i = 1; i <= piles; ++i) {
      const auto pile = FindNode(fmt::format("spt_yb_{}", i));
      pile->SetVisible(true);
      pile->RunFadeInAction(0.3);
      // Longer than the fade of 0.3, so a pile is fully visible before the next one begins.
      co_await Delay(0.8);
    }
    co_await Delay(2);
    // Half of both widths together takes a centred stage just past the left edge: a page of 960
    // and a stage of 600 give 780.
    stage->RunAction(MoveBy(0.3, {-(size.width + stage->GetContentSize().width) / 2, 0}));
    co_await Delay(0.3);
    // Stays last, because the script works on the page that it closes here.
    CloseWinHandler();
  }

  Script Twinkle() {
    const int pauses[]{10, 10, 5, 5};  // frames
    for (int i = 0; i < 4; ++i) {
      // The pauses add up, so the stars start after 10, 20, 25 and 30 frames. A missing star is
      // skipped but its pause still counts.
      co_await Delay(Frames(pauses[i]));
      if (const auto star = FindNode<CZAVPngAnimationNode>(fmt::format("png_star_{}", i + 1))) star->Play();
    }
  }
};
REGISTER_LOGIC(YRScratchCardResultLogic);
