/*
 * Shows the chosen treasure with its fragments around it and leads it through composing. The strip
 * reports a choice to UpdateTreasure, which redraws the treasure and its button. What the button
 * does depends on readyAt, which the server's replies fill: no time means that composing can
 * begin, a future one starts a countdown, a past one lets the treasure be gathered. Replies change
 * readyAt first and then renew the button, and pass the new time to the server clock, from which
 * the strip's badges are drawn. Separately, the screen follows the truce and the player's meters.
 */
#include "module/treasures/RobTreasure.h"

#include <array>
#include <map>

#include "common/Countdown.h"
#include "common/NodeEffects.h"
#include "common/Texts.h"
#include "common/YRMusicManager.h"
#include "data/cache/GuideProgress.h"
#include "define/Sounds.h"
#include "engine/base/Script.h"
#include "engine/nodes/CZAVPngAnimationNode.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/Effects.h"
#include "module/treasures/Fragments.h"
#include "module/treasures/Snatch.h"
#include "module/treasures/TreasureList.h"
#include "module/treasures/Views.h"
#include "protocol/requests/Treasures.h"
#include "session/ServerClock.h"
#include "util/Fight.h"
#include "util/Guide.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/things/Cards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"
#include "util/ui/ListSteps.h"
#include "util/ui/Meters.h"
#include "util/ui/TextLabels.h"
#include "util/ui/Things.h"

namespace {

// Effects described by name, each with its length in seconds and its layers. The length of the
// composing effect is repeated as the delay in ShowGathered, so the two have to change together.
const Effects treasureEffects{
    {"png_star", 2.4, {{.picture = "spark", .size = {8, 34}, .turn = 90, .colour = {255, 214, 120}}}},
    // The fragments fly together, and the treasure shines.
    {"mp4/compose",
     4.5,
     {{.picture = "glow", .time = {0, 0.9F}, .size = {120, 520}, .colour = {150, 96, 40}},
      {.picture = "spark",
       .copies = 24,
       .time = {0, 0.55F},
       .size = {44, 14},
       .way = {330, 10},
       .turn = 200,
       .scatters = true},
      {.picture = "ring", .time = {0.45F, 0.75F}, .size = {40, 620}, .colour = {255, 226, 150}},
      {.picture = "burst", .time = {0.48F, 0.8F}, .size = {80, 420}, .colour = {190, 130, 60}},
      {.picture = "spark",
       .copies = 36,
       .time = {0.5F, 1},
       .size = {40, 8},
       .way = {30, 360},
       .rise = 60,
       .turn = 90,
       .colour = {255, 214, 120},
       .scatters = true}}}};

/// The places around the treasure where its fragments lie, by how many there are.
constexpr std::array<std::string_view, 7> placesOf{"", "1", "12", "246", "1346", "12346", "123456"};
// The highest place and the last index of placesOf. A treasure with more fragments shows its first
// six, though composing still asks for all of them.
constexpr std::size_t mostFragments = 6;

}  // namespace

/// Treasures are composed here from fragments, which takes a while and all of them at its end. Missing
/// fragments can be snatched from other players, and a truce keeps those from snatching.
class YRRobTreasureLogic final : public ZAVUILogicExtend, public RobTreasure {
  BottomBarHere bar{*this};
  TouchLock touch{*this};
  Child<CZAVNode> effect{*this, "node_des_container"}, exp{*this, "datagrid_exp_progress"},
      energy{*this, "datagrid_energy_progress"};
  Child<CZAVBtn> composeButton{*this, "btn_compose"}, truceButton{*this, "btn_no_battle"};
  Child<CZAVNode> composeTip{*this, "node_compose_tip"}, truceTip{*this, "node_nobattle_tip"};
  Child<CZAVLabel> composeTime{*this, "lbl_cd_compose"}, truceTime{*this, "lbl_cd_nobattle"};

  const CardRow* treasure = nullptr;  // the one on show
  std::vector<const ItemRow*> fragments;
  std::array<const ItemRow*, mostFragments + 1> shown{};  // by their places, from 1
  // Empty until the first reply with the times, which is not the same as a map without the card:
  // until then the button neither changes nor acts.
  std::optional<std::map<int, std::int64_t>> readyAt;     // by card id, in server seconds
  Need times{*this, readyAt, YRBridge::QueryRobTreasureHandler};
  Script stars, gathering;

  // Runs for the treasure on show only. While it runs, the button is off and without a title; at
  // its end the button offers the gathering.
  Countdown untilReady{*this,
                       [this](std::int64_t left) {
                         ShowComposeButton("", false);
                         composeTime->SetString(YRUtils::GetCDTimeStr(left));
                       },
                       [this] { ShowComposeButton("btn_gather_treasure", true); }};
  Countdown untilTruceEnds{*this,
                           [this](std::int64_t left) { truceTime->SetString(YRUtils::GetCDTimeStr(left)); },
                           [this] { ShowTruce(false); }};

  void RegisterCallback() override {
    OnClick("btn_compose", &YRRobTreasureLogic::OnComposeHandler);
    OnClick("btn_no_battle", [this] { YRUtils::OpenTruceItems(this); });
    OnClick("btn_prev", [this] { YRUIUtils::MoveHorListToRight(Strip()); });
    OnClick("btn_next", [this] { YRUIUtils::MoveHorListToLeft(Strip()); });
    OnClick("node_treasure_", &YRRobTreasureLogic::LookTreasureHandler);
    OnReply(YRBridge::QueryRobTreasureHandler, &YRRobTreasureLogic::OnTreasureTimes);
    OnMessage(YRBridge::ComposeTreasure, &YRRobTreasureLogic::OnComposing);
    OnReply(YRBridge::GatherTreasure, &YRRobTreasureLogic::OnGathered);
    Follow(&YRRobTreasureLogic::UpdateNoBattleStatusHandler);
    Follow(&YRRobTreasureLogic::UpdateRoleAttrInfoHandler);
    Follow(&YRRobTreasureLogic::UpdateView);
  }

  void CustomInitializeAfterDataAndResLoaded() override { stars = LightStars(); }

  void OnDestroy() override {
    // If the screen goes while the effect plays, the script never reaches its own ShowTask(true),
    // so the task is brought back here.
    if (gathering.IsRunning()) YRUtils::ShowTask(true);
    gathering.Stop();
  }

  ZAVListLogicExtend* Strip() const {
    return dynamic_cast<ZAVListLogicExtend*>(FindSubLogicObject("YRRobTreasureListLogic"));
  }

  Script LightStars() {
    // The waits are in sixths of a second and count from the star before, not from the start. Star
    // 1 plays at once, star 4 after 1/6 s, star 6 after 2/6 s, star 5 after 3.6/6 = 0.6 s, and
    // star 2, the last, after a full second.
    constexpr std::pair<double, int> starts[]{{0, 1}, {1, 4}, {1, 6}, {1.6, 5}, {1, 3}, {1.4, 2}};
    for (const auto& [sixths, star] : starts) {
      co_await Delay(sixths / 6);
      if (const auto node = FindNode<CZAVPngAnimationNode>(fmt::format("png_star_{}", star))) node->Play();
    }
  }

  void UpdateRoleAttrInfoHandler() {
    if (YRCacheManager::GetRoleInfoModel().GetRoleLv() == 0) return;
    YRUIUtils::SetCurExpProgressWithGrid(*exp);
    const YRUtils::Filling held = YRUtils::GetEnergyRange();
    YRUIUtils::UpdateProgressValue(*energy, held.current, held.full);
  }

  // The treasure on show.

 public:
  void UpdateTreasure(const CardRow& chosen) override {
    treasure = &chosen;
    // Has to come before UpdateView, which lays out the fragments, and OnComposeHandler later
    // counts the same ones.
    fragments = FragmentsOf(chosen);
    UpdateView();
    UpdateComposeBtnHandler();
  }

 private:
  void UpdateView() {
    // Also called when data changes, which can be before the strip has chosen anything.
    if (!treasure) return;
    ShowEffect();
    YRUIUtils::ShowThing(*PartOf(*GetView(), "node_treasure_main"),
                         {.picture = YRUtils::GetCardPicUrl(*treasure, YRDefine::cardPicType::head),
                          .frame = YRUIUtils::FrameOfQuality(treasure->quality, false)});
    // Cleared first, so that places used by the treasure before but not by this one become null
    // and are hidden.
    shown = {};
    // Each digit is the place of the fragment at that position. Four fragments give "1346": they
    // lie at 1, 3, 4 and 6, while 2 and 5 stay hidden. The string is never longer than the list of
    // fragments, so fragments[i] is valid.
    const std::string_view places = placesOf[std::min(fragments.size(), mostFragments)];
    for (std::size_t i = 0; i < places.size(); ++i)
      shown[static_cast<std::size_t>(places[i] - '0')] = fragments[i];
    for (std::size_t place = 1; place < shown.size(); ++place)
      ShowFragment(*PartOf(*GetView(), fmt::format("node_treasure_{}", place)), shown[place]);
  }

  void ShowEffect() {
    // The line is added anew each time, so the one before has to go, also when the new treasure
    // has no effect to tell.
    effect->RemoveAllChildren();
    if (treasure->base.empty()) return;
    // The first character names the attribute and the rest is its value in tenths of a percent:
    // "A125" gives "dict_2_A" and 12.5. Dividing as a double keeps the fraction.
    const double percent = static_cast<double>(YRUtils::ToNumber(treasure->base.substr(1))) / 10;
    const std::string attribute = "dict_2_" + treasure->base.substr(0, 1);
    const Size room = effect->GetContentSize();
    const auto line = YRUIUtils::AddOneLine(
        *effect, TextWith("treasure_effect", treasure->cname, XMLManager::GetString(attribute), percent),
        room.width, room.height, 24, {74, 36, 20});
    line->SetAnchorPoint({0.5F, 0.5F});
    line->SetPosition({room.width / 2, room.height / 2});
    YRUtils::ShrinkInto(*line, room.width);
  }

  /// One that the player lacks leaves its place empty.
  static void ShowFragment(CZAVNode& place, const ItemRow* fragment) {
    // No fragment for this place hides it and takes it out of touch. One that exists but is not
    // held stays touchable, so that it can be looked up, and loses only its icon and number.
    place.SetVisibleAndRespondTouchRecur(fragment != nullptr);
    if (!fragment) return;
    const int held = HeldOf(*fragment);
    YRUIUtils::ShowThing(place, YRUIUtils::ShownItem(*fragment, held));
    PartOf(place, "spt_icon")->SetVisible(held > 0);
    PartOf(place, "node_num")->SetVisible(held > 0);
  }

  void LookTreasureHandler(const CZAVNode& node) {
    if (!treasure) return;
    // Has to be told apart first, as this name ends in no number.
    if (node.GetNodeName() == "node_treasure_main")
      return YRUtils::ShowCardInfo(
          false,
          std::make_shared<YRCardItemModel>(CardRecord{
              .card_id = treasure->cid, .card_type = YRDefine::cardType::treasure, .card_level = 1}),
          this);
    // "node_treasure_3" gives place 3. A negative number would turn into a huge one in the cast,
    // so the one comparison below rejects it too.
    const auto place = static_cast<std::size_t>(Fields{node.GetNodeName(), "_"}.Number(2));
    if (place < shown.size()) YRUtils::ShowPropInfo(shown[place], this);
  }

  // Composing.

  std::int64_t ReadyAt() const {
    // Needs a treasure on show and the times at hand; the callers check both. The result is in
    // milliseconds, and 0 stands for a treasure that is not being composed, whether it is missing
    // from the map or listed with 0.
    const auto found = readyAt->find(treasure->cid);
    return found == readyAt->end() ? 0 : found->second * 1000;
  }

  void ShowComposeButton(std::string_view title, bool enabled) {
    // An empty title is not looked up but clears the text, which leaves room for the countdown
    // shown in the tip.
    YRUtils::UpdateButtonText(*composeButton, title.empty() ? "" : XMLManager::GetString(title));
    composeButton->Enable(enabled);
    composeTip->SetVisible(!enabled);
  }

  void UpdateComposeBtnHandler() {
    if (!treasure || !readyAt) return;
    // A countdown for the treasure shown before would otherwise go on writing its time and
    // switching this one's button.
    untilReady.Stop();
    if (ReadyAt() == 0)
      ShowComposeButton("btn_compose", true);
    else
      untilReady.To(ReadyAt());
  }

  void OnComposeHandler() {
    if (!treasure) return;
    if (!readyAt) return;
    // One button serves two steps. Not begun, it asks to compose; begun and past its time, it asks
    // to gather; in between a press does nothing.
    const bool isBegun = ReadyAt() != 0;
    if (isBegun && ReadyAt() >= YRUtils::GetExactServerTime()) return;
    // Looked at in both steps, since fragments can be lost while the treasure is being composed.
    // The notice differs by step.
    if (CountHeld(fragments) < static_cast<int>(fragments.size()))
      return YRUtils::ShowNotice(isBegun ? "need_compose_material_2" : "need_compose_material");
    if (isBegun)
      Ask(YRBridge::GatherTreasure, treasure->cid);
    else
      Ask(YRBridge::ComposeTreasure, treasure->cid);
  }

  void OnTreasureTimes(const YRBridge::TreasureTimes& reply) {
    // Starts from an empty map, so treasures that the reply no longer lists count as not begun.
    readyAt.emplace();
    for (const auto& [id, seconds] : reply.treasures) (*readyAt)[id] = seconds;
    UpdateComposeBtnHandler();
  }

  void OnComposing(ZAVByteArray& reply) {
    // Read before the event is posted, so that whatever the event sets off cannot change the
    // answer used below.
    const bool isGuided = YRNewUserGuideManager::GetIsInUserGuideState();
    YRUtils::PostNewGuideJustWatchDoneEvent();  // of a refusal too, else a new player would wait for ever
    const auto* begun = ReplyOf<YRBridge::TreasureBegun>(reply);
    // A refusal brings no record, and without the times there is no map to write to.
    if (!begun || !readyAt) return;
    (*readyAt)[begun->id] = isGuided ? 1 : begun->readyAt;
    // In the guide the stored time is 1 second, thus 1000 ms, which lies far in the past: the
    // treasure can be gathered without a wait, and neither the offer of a truce nor the clock is
    // needed.
    UpdateComposeBtnHandler();
    if (isGuided) return;
    // Others can snatch the fragments during the wait, so a player without a truce is offered one,
    // with the time at which the treasure is ready.
    if (!YRUtils::CheckIsInNoBattleState()) YRUtils::OpenTruceItems(this, begun->readyAt);
    TellClock(begun->id, begun->readyAt);
  }

  void OnGathered(const YRBridge::TreasureGathered& gathered) {
    // Back to not begun, so the button offers composing again once it is renewed below.
    if (readyAt) (*readyAt)[gathered.id] = 0;
    // Reads the held numbers again, so that fragments used up lose their icons.
    UpdateView();
    UpdateComposeBtnHandler();
    if (!gathering.IsRunning()) gathering = ShowGathered(gathered.id);  // the reply may come twice
    TellClock(gathered.id, 0);  // first, since the strip asks it which ones are ready
    // The strip fills its cells anew, which renews the progress in fragments as well as the
    // badges.
    if (auto* list = dynamic_cast<TreasureList*>(Strip())) list->RefreshDataHandler();
  }

  /// For the badges of the palace and the strip.
  static void TellClock(int id, std::int64_t seconds) {
    The<ServerClock>().UpdateRobTreasureCD(id, seconds);
    The<ServerClock>().CheckRobTreasureHandler();
  }

  Script ShowGathered(int id) {
    constexpr int aboveAll = 999;
    // Touches stay locked and the task hidden for as long as the effect plays; both are undone
    // before the new card is presented.
    touch.Lock();
    YRUtils::ShowTask(false);
    const Size size = GetView()->GetContentSize();
    const auto show =
        AddCentred(*GetView(), std::make_shared<CZAVSWFNode>(), {size.width / 2, size.height / 2}, aboveAll);
    show->InitWithSWFRelativePath("MIRELOT_M_RES/image/mp4/compose.swf", false);
    show->SetSize(size.width, size.height);
    show->Play();
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_016_Compose);
    // As long as the effect itself; a shorter wait would cut it off, as the node is removed right
    // after.
    co_await Delay(4.5);
    show->RemoveFromParent();
    touch.Unlock();
    YRUtils::ShowTask(true);
    // The award is written as text, "C_", the card's id and its type, so id 12 begins with
    // "C_12_".
    YRUtils::PlayAcquireCardHandler(fmt::format("C_{}_{}", id, YRDefine::cardType::treasure), this);
  }

  // The truce.

  static std::int64_t TruceEnd() {
    // In seconds here; the caller turns it into milliseconds.
    return YRCacheManager::GetRoleInfoModel().GetCDInfoByType(YRDefine::CDType::truce).ctime;
  }

  void ShowTruce(bool lasts) {
    // While the truce lasts, the title gives way to the tip with the remaining time.
    YRUtils::UpdateButtonText(*truceButton, lasts ? "" : XMLManager::GetString("no_battle"));
    truceTip->SetVisible(lasts);
  }

  void UpdateNoBattleStatusHandler() {
    const std::int64_t end = TruceEnd() * 1000;
    // Only turns the tip on. Turning it off is left to the end of the countdown, which is set in
    // either case.
    if (end > YRUtils::GetExactServerTime()) ShowTruce(true);
    untilTruceEnds.To(end);  // the player may have broken it
  }

 public:
  void RobTreasureHandler(int fragment) override {
    // The place travels along so that the same treasure can be chosen on the way back; without the
    // strip it is the first.
    const auto* strip = dynamic_cast<TreasureList*>(Strip());
    YRUtils::LeaveFor(*this, UIView::rob_treasure_player_list, Param::fragment_prop_id(fragment),
                      Param::selected_treasure_idx(strip ? strip->SelectedPlace() : 1));
  }
};
REGISTER_LOGIC(YRRobTreasureLogic);
