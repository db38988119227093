/*
 * Shows a change of value as a picture and a signed number that rise from a point, fade and
 * vanish. `Rise` only chooses the picture's file; `RisePicture` builds the nodes and starts their
 * actions, and the node that holds them removes itself.
 */
#include "util/ui/Rise.h"

#include <fmt/format.h>

#include "engine/actions/Actions.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/DigitStrip.h"

void YRUIUtils::Rise(CZAVNode& stage, std::string_view picture, std::int64_t difference, Point start) {
  // A difference of 0 gets the same picture, 1, as a loss.
  RisePicture(
      stage,
      fmt::format("MIRELOT_M_RES/image/misc_new/title/title_{}_{}.png", picture, difference > 0 ? 2 : 1),
      difference, start);
}

void YRUIUtils::RisePicture(CZAVNode& stage, std::string_view picturePath, std::int64_t difference,
                            Point start, const RiseDigits& digits) {
  auto title = std::make_shared<CZAVSprite>(picturePath);
  // The `+` writes a sign for gains too: 5 becomes " +5", -3 becomes " -3".
  auto number = std::make_shared<DigitStrip>(fmt::format(" {:+}", difference), digits.picture, digits.cell,
                                             digits.first);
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
  // 0.4 + 0.6 + 0.2 makes the same 1.2 seconds as the wait and fade of the parts, 0.4 + 0.8, so
  // that the removal does not cut the fade short.
  floater->RunAction(Sequence(Delay(0.4), MoveBy(0.6, {0, 150}), Delay(0.2), RemoveSelf()));
  stage.AddChild(floater, 100);
}
