#include "module/team/ValueChanges.h"

#include <fmt/format.h>

#include <array>

#include "engine/actions/Actions.h"
#include "engine/nodes/AddNode.h"
#include "engine/nodes/DigitStrip.h"
#include "util/Cards.h"

namespace {

struct Value {
  std::string_view picture;
  double AtkDfsValue::*before;
  ValueRange (*now)();
  double ValueRange::*end;
};
constexpr std::array values{
    Value{"atk_high", &AtkDfsValue::atk_high, YRUtils::GetAtkRange, &ValueRange::high},
    Value{"atk_low", &AtkDfsValue::atk_low, YRUtils::GetAtkRange, &ValueRange::low},
    Value{"dfs_high", &AtkDfsValue::dfs_high, YRUtils::GetDfsRange, &ValueRange::high},
    Value{"dfs_low", &AtkDfsValue::dfs_low, YRUtils::GetDfsRange, &ValueRange::low},
};

void Rise(CZAVNode& stage, std::string_view picture, std::int64_t difference) {
  constexpr Point start{220, 350};
  const bool isMore = difference > 0;
  auto title = std::make_shared<CZAVSprite>(
      fmt::format("MIRELOT_M_RES/image/misc_new/title/title_{}_{}.png", picture, isMore ? 2 : 1));
  auto number = std::make_shared<DigitStrip>(fmt::format(" {:+}", difference),
                                             "MIRELOT_M_RES/image/misc_new/num/new_number_seq_1.png",
                                             Size{14, 20}, '%');
  const Size size = title->GetContentSize();
  title->SetAnchorPoint({0.5F, 0.5F});
  title->SetPosition(size.width / 2, size.height / 2);
  number->SetAnchorPoint({0, 0.5F});
  number->SetPosition(size.width, size.height / 2);
  number->SetScale(1.1F);
  for (CZAVNode* part : {static_cast<CZAVNode*>(title.get()), static_cast<CZAVNode*>(number.get())})
    part->RunAction(Sequence(Delay(0.4), FadeOut(0.8)));

  auto floater = std::make_shared<CZAVNode>();
  floater->SetNodeName("value_change");
  floater->SetIsRespondTouch(false);
  floater->SetContentSize(size);
  floater->SetAnchorPoint({0, 0.5F});
  floater->SetPosition(start);
  floater->AddChild(title);
  floater->AddChild(number);
  floater->RunAction(Sequence(Delay(0.4), MoveBy(0.6, {0, 150}), Delay(0.2), RemoveSelf()));
  stage.AddChild(floater, 100);
}

/// False when the value is as it was.
bool ShowChange(CZAVNode& stage, const Value& value) {
  const AtkDfsValue* before = YRUtils::GetParam(YRDefine::Param::CurAtkDfsValue);
  const auto difference =
      before ? static_cast<std::int64_t>(value.now().*value.end - before->*value.before) : 0;
  if (difference != 0) Rise(stage, value.picture, difference);
  return difference != 0;
}

}  // namespace

Script ShowValueChanges(CZAVNode& stage) {
  for (std::size_t i = 0; i < values.size(); ++i)
    if (ShowChange(stage, values[i])) co_await Delay(0.6);
}
