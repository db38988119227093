#include "common/NodeEffects.h"
#include "module/powers/OfficialPowers.h"
#include "util/Awards.h"
#include "util/Guide.h"
#include "util/Screen.h"
#include "util/ui/TextLabels.h"

/// Shows what came of an official power.
class YRGuanquanEffectLogic final : public ZAVUILogicExtend, public PowerEffect {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVSprite> title{*this, "sp_title"}, picture{*this, "spt_effect"};
  Child<CZAVNode> effect{*this, "node_effect"}, content{*this, "node_content"};
  const bool isForOnePlayer = YRUtils::GetParam(YRDefine::Param::guanquan_roleinfo) != nullptr;

  void RegisterCallback() override { OnClick("btn_ok", &YRGuanquanEffectLogic::OnOkClicked); }

  void updateUI(int power, const YRBridge::Message_1275& result) override {
    title->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/guanquan/title_{}.png", power));
    picture->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/guanquan/img/img_{}_{}.jpg", power, result.eventId));
    YRUtils::PopIn(*effect, YRUtils::PostNewGuideJustWatchDoneEvent);

    const Fields told{result.strMsg, "#"};
    std::vector<std::string> values(told.begin(), told.end());
    if (!values.empty()) values.back() = YRUtils::ParserAwardString(values.back());
    const Size room = content->GetContentSize();
    YRUIUtils::CreateFormatLabelByWordId(*content, result.id, values, room.width, room.height / 2);
  }

  void OnOkClicked() {
    if (isForOnePlayer) return YRUtils::BackToMainLogic();
    if (auto* powers = FindLogic<PowerList>()) powers->refresh();
    ZAVLogicUtil::CloseLogic(this);
  }
};
REGISTER_LOGIC(YRGuanquanEffectLogic);
