#include "data/config/Guide.h"
#include "module/guide/GuideScreens.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"

/// Somebody of the palace speaks to a new player, in a box over the dimmed screen. The step names who it is,
/// as "portrait&name", and "&high" when what is spoken of lies below.
class YRDialogLogic final : public ZAVUILogicExtend, public GuideDialog {
  Child<CZAVNode> box{*this, "node_dialog"}, speech{*this, "node_speech"}, arrow{*this, "spt_dialog_arrow"};
  Child<CZAVLabel> text{*this, "lbl_dialog"}, name{*this, "lbl_dialog_name"};
  Child<CZAVSprite> portrait{*this, "spt_dialog_portrait"};
  Point placeOfArrow;

  void CustomInitializeAfterDataAndResLoaded() override { placeOfArrow = arrow->GetPosition(); }

  void ShowDialogInfo(const GuideStepRow& step) override {
    const Fields speaker{step.ext, "&"};
    YRUtils::SetRoleCardPic(*portrait, speaker[0], YRDefine::cardPicType::head);
    name->SetString(speaker[1]);
    text->SetString(step.content);
    speech->SetPosition(speaker[2] == "high" ? Point{0, 420} : Point{});
    GetView()->SetVisible(true);
    box->SetVisible(true);
    constexpr Point down{0, -15};
    arrow->StopAllActions();
    arrow->RunAction(RepeatForever(Sequence(Place(placeOfArrow), EaseOut(MoveBy(1.2, down), 2), Delay(0.2))));
  }

  void EndShowDialog() override {
    arrow->StopAllActions();
    GetView()->SetVisible(false);
  }
};
REGISTER_LOGIC(YRDialogLogic);
