#include "module/lotteries/PrizeBoard.h"

#include <algorithm>
#include <cmath>

#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "engine/nodes/Effects.h"
#include "util/things/Awards.h"

namespace {

constexpr int laps = 6;
constexpr Colour gold{255, 206, 96};

const Effects prizeBoardEffects{
    {"lottery_star",
     14.0 / 30,
     {{.picture = "MIRELOT_M_RES/image/activity/slot/shine.png", .size = {90, 180}, .turn = 120},
      {.picture = "spark", .copies = 8, .size = {26, 8}, .way = {20, 90}, .turn = 90, .colour = gold}}},
    {"lottery_fire",
     0.9,
     {{.picture = "MIRELOT_M_RES/image/activity/slot/fire.png", .size = {120, 270}},
      {.picture = "spark",
       .copies = 18,
       .size = {34, 8},
       .way = {40, 170},
       .rise = 30,
       .turn = 120,
       .colour = gold,
       .scatters = true}}},
    {"lottery_border",
     0.9,
     {{.picture = "MIRELOT_M_RES/image/activity/slot/border.png", .size = {190, 148}}}},
};

/// The pause before a light, counted from 1: the first lap gathers speed, the last one is slow.
Seconds PauseBefore(int light) {
  if (light == 1) return Frames(4);
  if (light <= PrizeBoard::cells) return Frames(5 - (light - 1) / 4);
  return Frames(light <= laps * PrizeBoard::cells + 1 ? 1 : 6);
}

double SecondsLit(int light) { return 0.35 - std::min(0.18 * (light / PrizeBoard::cells), 0.25); }

}  // namespace

PrizeBoard::PrizeBoard(ZAVUILogicExtend& page, const LotteryActivity& activity)
    : page(page),
      luckBar(page, "progress_lucky"),
      luckText(page, "lbl_lucky"),
      star(page, "spt_star"),
      shine(page, "swf_star"),
      fire(page, "swf_fire"),
      border(page, "swf_border"),
      flames(page, "node_swf") {
  page.AtSetUp([this, &activity] {
    star->SetIsGrey(true);
    ShowPrizes(activity.contents.ployItemList);
  });
}

CZAVNode& PrizeBoard::Cell(int cell) const { return *page.FindNode(fmt::format("datagrid_slot_{}", cell)); }
CZAVNode& PrizeBoard::Light(int cell) const { return *Cell(cell).FindNode("spt_border"); }

/// Of an item, "b" is its cell, the cost of a draw and the luck that fills the bar; "t" is the prize.
void PrizeBoard::ShowPrizes(const std::vector<XmlObject>& items) {
  for (const XmlObject& item : items) {
    const Fields numbers{item["b"], ","};
    if (cost == 0) cost = numbers.Number(1);
    if (fullLuck == 0) fullLuck = numbers.Number(2);
    const auto cell = static_cast<int>(numbers.Number(0));
    if (!Has(cell)) continue;
    const AwardDisplay prize = YRUtils::Get_Award_By_Config(item["t"]);
    PartOf<CZAVSprite>(Cell(cell), "spt_res")->SetSpriteFilePathRelative(prize.picture);
    SetText(Cell(cell), "lbl_prize", prize.name);
  }
}

void PrizeBoard::ShowLuck(std::int64_t luck) {
  const double part = fullLuck > 0 ? static_cast<double>(luck) / static_cast<double>(fullLuck) : 0;
  luckBar->MoveTo(static_cast<float>(std::ceil(part * 100)), 0.1);
  luckText->SetString(fmt::format("{}/{}", luck, fullLuck));
  star->SetIsGrey(!IsFull(luck));
  if (IsFull(luck)) shine->Play();
}

Script PrizeBoard::RunTo(int cell) {
  shine->End();
  EndFlames();
  for (int i = 1; i <= cells; ++i) {
    Light(i).StopAllActions();
    Light(i).SetVisible(false);
  }
  const int lights = laps * cells + cell;
  for (int light = 1; light <= lights; ++light) {
    co_await Delay(PauseBefore(light));
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_018_Roulette);
    Flash((light - 1) % cells + 1, SecondsLit(light), light == lights);
  }
  constexpr double rest = 0.1, blinking = 0.4;
  co_await Delay(SecondsLit(lights) + rest + blinking);

  const Size size = Light(cell).GetContentSize();
  flames->SetPosition(flames->GetParent()->ConvertToNodeSpace(
      Light(cell).ConvertToWorldSpace({size.width / 2, size.height / 2})));
  flames->SetVisible(true);
  fire->Play();
  border->Play();
  YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_019_Roulette2);
  co_await Delay(Frames(10));
}

void PrizeBoard::Flash(int cell, double seconds, bool isLast) {
  CZAVNode& light = Light(cell);
  light.StopAllActions();
  light.SetVisible(true);
  light.SetOpacity(255);
  if (isLast)
    light.RunAction(Sequence(Delay(seconds + 0.1), Blink(0.4, 2)));
  else
    light.RunAction(Sequence(Delay(seconds), FadeOut(0.2)));
}

void PrizeBoard::EndFlames() {
  fire->End();
  border->End();
  flames->SetVisible(false);
}
