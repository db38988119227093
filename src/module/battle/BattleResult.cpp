/*
 * Stages the end of a fight. All top nodes are hidden and filled, then Enter brings in background,
 * title, content and buttons one after another, with isWon choosing light or rain, the sound and
 * the pauses. Land slides an award row in while its number counts up, and relies on Appear,
 * PlaceOf and Flash for it. Closing announces that the show is finished, and the music of the
 * screen beneath returns when this one is destroyed.
 */
#include "module/battle/BattleResult.h"

#include <fmt/format.h>

#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "engine/nodes/CZAVParticleNode.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/Effects.h"
#include "module/battle/Doors.h"
#include "module/palace/PalaceMap.h"
#include "util/Fight.h"
#include "util/Guide.h"

namespace {

constexpr Colour goldLight{255, 214, 120}, rainLight{196, 214, 240};

// Land passes two of these names, result_award and result_loss, to Flash, so rename them there as
// well.
const Effects resultEffects{
    {"result_triumph",
     1.3,
     {{.picture = "glow", .size = {120, 560}, .colour = {255, 206, 110, 170}},
      {.picture = "ring", .time = {0, 0.7F}, .size = {80, 620}, .colour = goldLight},
      {.picture = "trail",
       .copies = 14,
       .time = {0, 0.6F},
       .size = {60, 120},
       .way = {90, 320},
       .colour = goldLight},
      {.picture = "spark",
       .copies = 26,
       .size = {34, 8},
       .way = {60, 330},
       .rise = -120,
       .turn = 180,
       .colour = goldLight,
       .scatters = true}}},
    {"result_award",
     0.6,
     {{.picture = "ring", .size = {20, 150}, .colour = goldLight},
      {.picture = "spark", .copies = 9, .size = {22, 6}, .way = {16, 92}, .turn = 120, .colour = goldLight}}},
    {"result_loss", 0.6, {{.picture = "ring", .size = {10, 120}, .colour = rainLight}}},
};

// Part is the share counted so far. An amount of 200 with 30 extra and the sign "+" reads
// "+100(+15)" at 0.5. Fractions are cut off, and the full numbers stand at 1.
std::string CountedText(const AwardLine& line, double part) {
  const auto counted = [part](std::int64_t number) {
    return static_cast<std::int64_t>(static_cast<double>(number) * part);
  };
  std::string text = fmt::format("{}{}", line.sign, counted(line.amount));
  // Asks for the whole extra, not the counted share, so the brackets are there from the start and
  // don't pop up midway.
  if (line.extra != 0) text += fmt::format("(+{})", counted(line.extra));
  return text;
}

/// Two sheets of rain, one above the other, fall past for ever.
void LetItRain(CZAVNode& scene) {
  const auto rain = std::make_shared<CZAVNode>();
  constexpr Point sheet{-86, -960};  // the way of a drop, which falls a little to the left
  // The second sheet waits exactly one fall behind the first. At the end of a fall it covers the
  // place where the first began, so the jump back can't be seen.
  for (const Point corner : {Point{}, Point{} - sheet}) {
    const auto drops = std::make_shared<CZAVSprite>("MIRELOT_M_RES/image/fight_result/rain.png");
    drops->SetPosition(corner + Point{sheet.x, 0});  // wide enough for the whole way
    rain->AddChild(drops);
  }
  // Place puts the rain back at the start; without it the second MoveTo would already be at its
  // goal and the rain would stand still.
  rain->RunAction(RepeatForever(Sequence(Place({}), MoveTo(0.8, sheet))));
  scene.AddChild(rain, 1);
}

/// Light turns behind the title, and golden petals fall.
void LetItShine(CZAVNode& scene) {
  const auto rays = AddSprite(scene, "theme/rays", {320, 724});
  rays->SetContentSize({620, 620});
  rays->SetBlend(Blend::Add);
  rays->SetOpacity(110);
  // A full turn ends where it began, so the repeats join without a jerk.
  rays->RunAction(RepeatForever(RotateBy(40, 360)));
  const auto petals = CZAVParticleNode::CreateFromPlistRelativePath("flower");
  petals->SetColour(goldLight);
  petals->SetRepeats(true);
  petals->Play();
  AddCentred(scene, petals, {320, 970});
}

}  // namespace

BattleResult::BattleResult(bool isWon) : isWon(isWon) {
  OnClick("btn_close_fight", &BattleResult::OnCloseBtnClicked);
  OnClick("btn_compare_fight", [this] { YRUtils::OpenOver(*this, YRDefine::UIView::fight_team_compare); });
  OnClick("btn_go_fight", [this] { YRUtils::OpenOver(*this, YRDefine::UIView::fight_upgrade); });
}

void BattleResult::CustomInitializeAfterDataAndResLoaded() {
  using namespace YRDefine::MusicEffectType;
  // Must come before Enter, because Appear passes over nodes that are already visible. Only direct
  // children are hidden; deeper nodes keep their own state.
  for (const NodePtr& node : root->GetChildren()) node->SetVisible(false);
  Fill();
  Go(Enter());
  YRMusicManager::PlayEffect(isWon ? Mirelot_SE_010_Win : Mirelot_SE_011_Lose);
}

void BattleResult::OnDestroy() {
  // Looked up at the very end, so it depends on the screens that are open then. An empty name
  // leaves the music alone.
  if (const std::string_view music = MusicAfter(); !music.empty()) YRMusicManager::PlayMusic(music);
}

std::string_view BattleResult::MusicAfter() const {
  using namespace YRDefine;
  // The palace fight is asked for first and wins if a travel screen is open too.
  if (LogicManager::FindLogic(Logic::YRPalaceFightMultiplexLogic)) return MusicType::promotion_bgm;
  return LogicManager::FindLogic("YRTravelDetailLogic") ? MusicType::travel_bgm : MusicType::main_scene;
}

// The scene.

Script BattleResult::Enter() {
  Appear("spt_bg_2", 0.35);
  if (const auto scene = FindNode("spt_bg_2")) isWon ? LetItShine(*scene) : LetItRain(*scene);
  co_await Delay(0.25);
  Appear("spt_title_bg", 0.35);
  // Content starts 0.6 seconds after the background when won and 0.9 when lost.
  co_await Delay(isWon ? 0.35 : 0.65);
  // The buttons wait until the content has been shown to its end.
  co_await ShowContent();
  ShowButtons();
}

// Does nothing for a node that is absent or already visible, so a repeated call doesn't start the
// fade again.
void BattleResult::Appear(std::string_view name, Seconds time) const {
  const auto node = FindNode(name);
  if (!node || node->GetIsVisible()) return;
  node->SetVisible(true);
  node->RunFadeInAction(time);
}

// The row comes from 300 to the right, covers all but 30 of it in nextRow seconds and settles in
// another 0.25, then flashes. Its number runs for 0.8 seconds meanwhile. Landing the same row
// again stops both and starts them over.
void BattleResult::Land(std::string_view rowName, std::string_view labelName, const AwardLine& line) {
  const auto row = FindNode(rowName);
  const auto label = FindNode<CZAVLabel>(labelName);
  if (!row || !label) return;
  // Asks for the remembered place, since a row landed again may still be on its way.
  const Point place = PlaceOf(*row);
  row->StopAllActions();
  label->StopAllActions();
  row->SetPosition(place + Point{300, 0});
  Appear(rowName, 0.2);
  row->RunAction(
      Sequence(MoveTo(nextRow, place + Point{30, 0}), MoveTo(0.25, place),
               [this](CZAVNode& landed) { Flash(landed, isWon ? "result_award" : "result_loss"); }));
  // The line is copied into the tween, which goes on after Land has returned.
  label->RunAction(Tween(0.8, [line](CZAVNode& node) {
    return [line, &shown = static_cast<CZAVLabel&>(node)](float part) {
      shown.SetString(CountedText(line, part));
    };
  }));
}

// The first call stores the position in the node's user data, so it must come before the row is
// ever moved. That slot has to be empty or hold a Point; any other type makes the cast throw.
Point BattleResult::PlaceOf(CZAVNode& node) {
  if (!node.GetUserData().has_value()) node.SetUserData(node.GetPosition());
  return std::any_cast<Point>(node.GetUserData());
}

void BattleResult::Flash(CZAVNode& node, std::string_view animation) {
  const Size size = node.GetContentSize();
  const auto flash = AddCentred(node, std::make_shared<CZAVSWFNode>(), {size.width / 2, size.height / 2}, 1);
  flash->InitWithSWFRelativePath(animation, false);
  // Each flash is a new node on the row, so it has to take itself away once played.
  flash->SetRemovedAtEnd(true);
  flash->Play();
}

// The end.

void BattleResult::ShowButtons() {
  Appear("node_btn", 0.2);
  YRUtils::PostNewGuideFightAniDoneEvent();
  // Read before the fight state is cleared, so that clearing it can't change the answer.
  const bool showsLevelUp = YRUtils::GetNeedShowLevelUpAfterFight();
  YRUtils::SetFightState(false);
  // After a defeat the offer gives way to a level-up that is still to be shown.
  if (!showsLevelUp && !isWon) YRUtils::CheckNeedOpenFightLoseChargeLogic(this);
}

void BattleResult::OnCloseBtnClicked() {
  // A second tap on the button ends here, so the event goes out only once.
  if (std::exchange(isClosed, true)) return;
  ZAVLogicUtil::CloseLogic(this);
  OnLeaving();
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::BattleAniShowFinished);
}

void BattleResult::ReopenPalaceMap() const {
  // Palace 0 stands for no palace, and then no map is opened.
  if (palace.palace != 0) OpenPalaceMap(palace);
}
