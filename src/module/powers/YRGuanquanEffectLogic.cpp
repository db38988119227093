/*
 * Fills the result window from the one UsedPower it was opened with. The power picks the title,
 * the power and event together pick the picture, and the message is split into the values for the
 * text. The button then either goes back to the main logic or refreshes the power list and closes
 * the window.
 */
#include "common/NodeEffects.h"
#include "module/powers/OfficialPowers.h"
#include "util/Guide.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/TextLabels.h"

/// Shows what came of an official power.
class YRGuanquanEffectLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVSprite> title{*this, "sp_title"}, picture{*this, "spt_effect"};
  Child<CZAVNode> effect{*this, "node_effect"}, content{*this, "node_content"};
  const UsedPower used = YRUtils::Given(*this, Param::used_power);

  void RegisterCallback() override { OnClick("btn_ok", &YRGuanquanEffectLogic::OnOkClicked); }

  void CustomInitializeAfterDataAndResLoaded() override {
    const auto& [power, result, leadsHome] = used;
    title->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/guanquan/title_{}.png", power));
    const auto variant = [this](int number) {
      return fmt::format("MIRELOT_M_RES/image/guanquan/img/img_{}_{}.jpg", used.power, number);
    };
    // Picture 1 of the power is the second choice, after the event's own: power 3 with event 7
    // names img_3_7.jpg and then img_3_1.jpg.
    picture->SetSpriteFilePathRelative(YRUtils::FirstDrawn(variant(result.eventId), variant(1)));
    YRUtils::PopIn(*effect, YRUtils::PostNewGuideJustWatchDoneEvent);

    const Fields told{result.strMsg, "#"};
    std::vector<std::string> values(told.begin(), told.end());
    // Only the last field is an award string. A message without fields has no last one to parse.
    if (!values.empty()) values.back() = YRUtils::ParserAwardString(values.back());
    const Size room = content->GetContentSize();
    YRUIUtils::CreateFormatLabelByWordId(*content, result.id, values, room.width, room.height / 2);
  }

  void OnOkClicked() {
    if (used.leadsHome) return YRUtils::BackToMainLogic();
    if (auto* powers = FindLogic<PowerList>()) powers->refresh();
    ZAVLogicUtil::CloseLogic(this);
  }
};
REGISTER_LOGIC(YRGuanquanEffectLogic);
