/*
 * Builds the battle's written plates from a background picture with labels or digit strips on it.
 * Each builder begins with AddBackground, which gives the node its size; the places and widths of
 * the texts are fractions of that size, so the background has to come first. The plates add
 * themselves to no stage: callers such as YRFightManager place them, move them and take them away.
 */
#include "module/battle/FightPlates.h"

#include <cmath>

#include "common/NodeEffects.h"
#include "data/config/Cards.h"
#include "engine/actions/Actions.h"
#include "engine/nodes/AddNode.h"

namespace {

// Marks the running count on a ValuePlate, so that the next one can find and stop it.
constexpr int countTag = 1;

/// A node of the size of its background.
std::shared_ptr<CZAVSprite> AddBackground(CZAVNode& node, std::string_view picture) {
  // The size is read before the picture is moved into the node. The order of -1 keeps it beneath
  // whatever the plate adds later.
  auto background = std::make_shared<CZAVSprite>(picture);
  const Size size = background->GetContentSize();
  node.SetContentSize(size);
  return AddCentred(node, std::move(background), {size.width / 2, size.height / 2}, -1);
}

}  // namespace

namespace FightUtils {

NodePtr CreateTextLayer(std::string_view background, std::string_view text, Colour colour, float across) {
  auto layer = std::make_shared<CZAVNode>();
  AddBackground(*layer, background);
  const Size size = layer->GetContentSize();
  const auto label = AddLabel(*layer, text, 24, colour, {size.width * across, size.height / 2});
  label->SetBold(true);
  YRUtils::ShrinkInto(*label, size.width * 0.8F);
  return layer;
}

NodePtr CreateComboSkillNodeBySkillId(int skillId, Seat seat) {
  auto plate = std::make_shared<CZAVNode>();
  AddBackground(*plate, seat.Pick("MIRELOT_M_RES/image/figth_ani/bg_atk_skill.png",
                                  "MIRELOT_M_RES/image/figth_ani/bg_dfs_skill.png"));
  // The width is divided into 27 parts. The attacker's circle stands at part 23 with the name
  // around 13, the defender's at part 4 with the name around 14.
  const auto [width, height] = plate->GetContentSize();
  const auto at = [part = width / 27, middle = height / 2](float parts) {
    return Point{part * parts, middle};
  };
  AddSprite(*plate,
            seat.Pick("MIRELOT_M_RES/image/figth_ani/circle_atk.png",
                      "MIRELOT_M_RES/image/figth_ani/circle_dfs.png"),
            at(seat.Pick(23.F, 4.F)));
  const std::string& name =
      ModelManager::GetJsonModel(YRDefine::JSON::comb_skill).GetCombSkillById(skillId).name;
  const auto label = AddLabel(*plate, name, 27, {}, at(seat.Pick(13.F, 14.F)), 1);
  // A name up to half as wide again as its room is shrunk to one line, a longer one wraps. On a
  // plate 200 wide the room is 116: a name of 150 is shrunk, one of 180 gets two lines.
  const float room = width * 0.58F;
  if (label->GetContentSize().width < room * 1.5F) {
    YRUtils::ShrinkInto(*label, room);
  } else {  // two lines
    label->SetAlign(TextAlign::Centre);
    label->SetContentSize({room, height - 10});
  }
  return plate;
}

// The strip is told to begin at '+', which comes before '-' and the digits in ASCII, because
// ShowPlusOrMinusValue writes signed numbers with it. WinStreak has digits only and begins at '0'.
std::shared_ptr<DigitStrip> CreateAtlasLabel(std::string_view text, Seat seat) {
  return std::make_shared<DigitStrip>(text,
                                      seat.Pick("MIRELOT_M_RES/image/figth_ani/numbers_atk.png",
                                                "MIRELOT_M_RES/image/figth_ani/numbers_dfs.png"),
                                      Size{28, 41}, '+');
}

// Values.

ValuePlate::ValuePlate(std::int64_t value, Seat seat) {
  AddBackground(*this, seat.Pick("MIRELOT_M_RES/image/figth_ani/frame_atk_name.png",
                                 "MIRELOT_M_RES/image/figth_ani/frame_dfs_value.png"));
  SetAnchorPoint({0, 0.5F});
  digits = CreateAtlasLabel(std::to_string(value), seat);
  digits->SetAnchorPoint({0, 0.5F});
  digits->SetPosition(GetContentSize().width * 77 / 256, GetContentSize().height / 2);
  AddChild(digits, 1);
}

void ValuePlate::Update(std::int64_t value) { digits->SetString(std::to_string(value)); }

void ValuePlate::Count(std::int64_t from, std::int64_t to) {
  constexpr int steps = 10;
  constexpr double step = 1. / 60, pause = 20 * step;
  // An earlier count is stopped first, or both would write to the same digits.
  StopActionByTag(countTag);
  Update(from);
  const Action count = Tween(steps * step, [this, from, to](CZAVNode&) {
    return [this, from, to](float part) {
      // Rounds the part down to tenths. From 1000 to 1055, a part of 0.37 gives 0.3 and shows
      // 1016; a part of 1 gives exactly the last value. The 0.001 makes up for float parts that
      // fall just short of a step, such as 0.7 stored as 0.69999999.
      const double done = std::floor(static_cast<double>(part) * steps + 0.001) / steps;
      Update(from + static_cast<std::int64_t>(std::floor(done * static_cast<double>(to - from))));
    };
  });
  RunAction(Sequence(Delay(pause), count)).WithTag(countTag);
}

// Duels won in a row.

WinStreak::WinStreak() {
  AddBackground(*this, "MIRELOT_M_RES/image/figth_ani/bg_streak.png");
  SetAnchorPoint({0, 0.5F});
  number = std::make_shared<DigitStrip>("1", "MIRELOT_M_RES/image/figth_ani/numbers_lianshen.png",
                                        Size{46, 73}, '0');
  words = std::make_shared<CZAVSprite>("MIRELOT_M_RES/image/figth_ani/streak.png");
  AddChild(number);
  AddChild(words);
  SetCount(1);
}

void WinStreak::SetCount(int count) {
  number->SetString(std::to_string(count));
  // The words are placed anew for each count, as they follow the width of the digits: beside a
  // strip of 92 by 73 they stand at 101.2 and 21.9.
  const Size size = number->GetContentSize();
  words->SetPosition(size.width * 1.1F, size.height * 0.3F);
}

}  // namespace FightUtils
