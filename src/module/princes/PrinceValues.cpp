/*
 * Draws a prince's four care values as bars and shows growth as rising pictures, one at a time.
 * Show draws the bars but keeps the remembered values of the same prince, so that ShowRises can
 * still find what has grown. ShowRises takes over the new values and queues the growth, and a
 * timer works through the queue.
 */
#include "module/princes/PrinceValues.h"

#include "common/Numbers.h"
#include "data/config/Princes.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/ui/Rise.h"

namespace {

// Member pointers tie a bar to its value and its limit, so one loop can serve all four.
struct CareValue {
  const char* node;
  std::int32_t PrinceInfo::* value;
  int PrinceLevelRow::* most;
  std::string_view tip, picture;
};
// The position here is also the index into shown.
constexpr std::array<CareValue, 4> careValues{{
    {"node_exp", &PrinceInfo::princeExp, &PrinceLevelRow::nexp, "exp", "spt_lv_new"},
    {"node_eat", &PrinceInfo::princeEat, &PrinceLevelRow::nfullmax, "baoshidu", "spt_three_buns"},
    {"node_wash", &PrinceInfo::princeWash, &PrinceLevelRow::nclearmax, "qingjiedu", "spt_wash_brush"},
    {"node_health", &PrinceInfo::princeHealth, &PrinceLevelRow::nhealthmax, "jiankangdu", "spt_three_ball"},
}};

void ShowBar(CZAVNode& cell, int value, int most) {
  constexpr Seconds time = 0.4;
  // Widened first, so that the product cannot overflow: 45 of 60 gives 75. Without a limit the bar
  // goes to 0 and the label shows the bare value.
  const std::int64_t percent = most > 0 ? std::int64_t{value} * 100 / most : 0;
  PartOf<CZAVProgressBar>(cell, "progress")->MoveTo(static_cast<float>(percent), time);
  SetText(cell, "lbl", most > 0 ? fmt::format("{}/{}", value, most) : std::to_string(value));
}

}  // namespace

PrinceValues::PrinceValues(ZAVUILogicExtend& screen) : screen(screen), untilNext(screen) {
  for (const CareValue& one : careValues)
    screen.OnClick(one.node, [&screen, tip = one.tip](const Touch& touch) {
      YRUtils::ShowPrinceAttribute(tip, touch, &screen);
    });
}

void PrinceValues::Show(const PrinceInfo& prince) {
  const PrinceLevelRow& level =
      ModelManager::GetJsonModel(YRDefine::JSON::TzarevichLvExp)[prince.princeLevel];
  const bool isAnother = std::exchange(shownPrince, prince.princeID) != prince.princeID;
  for (std::size_t i = 0; i < careValues.size(); ++i) {
    const int value = prince.*careValues[i].value;
    // For the same prince the old value has to stay, or ShowRises would see no difference.
    if (isAnother) shown[i] = value;
    if (const auto bar = screen.FindNode(careValues[i].node)) ShowBar(*bar, value, level.*careValues[i].most);
  }
}

bool PrinceValues::ShowRises(const PrinceInfo& prince) {
  // The remembered values are another prince's, so no growth can be told from them.
  if (prince.princeID != shownPrince) return true;
  const std::array before = shown;
  // Has to be read before anything is added. A filled queue already has its timer, and starting
  // again would show its first rise twice.
  const bool isWaiting = !rises.empty();
  for (std::size_t i = 0; i < careValues.size(); ++i) {
    const int value = prince.*careValues[i].value;
    // A fall is remembered too and makes the result true, but it gets no picture.
    const int difference = YRUtils::ToInt(std::int64_t{value} - std::exchange(shown[i], value));
    if (difference > 0) rises.push_back({careValues[i].picture, difference});
  }
  if (!isWaiting && !rises.empty()) ShowFirstRise();
  return shown != before;
}

void PrinceValues::ShowFirstRise() {
  constexpr Seconds apart = 0.6;
  YRUIUtils::RisePicture(*screen.GetView(),
                         fmt::format("MIRELOT_M_RES/image/misc_new/spt/{}.png", rises.front().picture),
                         rises.front().difference, {280, 200});
  untilNext.After(apart, [this] {
    // A rise leaves the queue only when its time is up, which is how ShowRises can tell that one
    // is still on its way.
    rises.pop_front();
    if (!rises.empty()) ShowFirstRise();
  });
}
