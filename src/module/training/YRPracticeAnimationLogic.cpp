#include "data/config/Levels.h"
#include "module/training/Doors.h"
#include "module/training/PracticeIndicator.h"
#include "protocol/requests/Practice.h"
#include "util/Screen.h"

/// A sign that a practice runs, with three dots that jump in turn. It shows what each stretch of time brings;
/// the main scene asks for it. A tap leads to the window of practices.
class YRPracticeAnimationLogic final : public ZAVUILogicExtend, public PracticeIndicator {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> gain{*this, "lbl_exp"};

 public:
  /// The practice is over.
  void StopExperienceTimer() override { ZAVLogicUtil::CloseLogic(this); }

 private:
  void RegisterCallback() override {
    OnClick("sp_ani", [this] { YRUtils::OpenOver(*this, YRDefine::UIView::practice_root); });
    OnMessage(YRBridge::SendPracticeGain_1228, &YRPracticeAnimationLogic::ShowGain);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    Jump("sp_dot1", 0, 1.1);
    Jump("sp_dot2", 0.6, 0.5);
    Jump("sp_dot3", 1.1, 0);
  }
  void Jump(std::string_view dot, Seconds before, Seconds after) {
    constexpr float height = 15;
    constexpr Seconds half = 0.2;
    PartOf(*GetView(), dot)
        ->RunAction(RepeatForever(Sequence(Delay(before), SineOut(MoveBy(half, {0, height})),
                                           MoveBy(half, {0, -height}), Delay(after))));
  }

  void ShowGain(const YRBridge::PracticeGain_1228& practice) {
    if (practice.nexttime == 0) return StopExperienceTimer();
    const auto gains = ModelManager::GetJsonModel(YRDefine::JSON::level_exp)
                           .getTrainDataWithLevel(YRCacheManager::GetRoleInfoModel().GetCurLevel());
    if (!gains) return;
    gain->SetString(fmt::format("EXP + {}", practice.type == 1   ? gains->t1
                                            : practice.type == 2 ? gains->t2
                                                                 : gains->t3));
    gain->StopAllActions();
    gain->SetOpacity(255);
    gain->SetVisible(true);
    gain->RunAction(FadeOut(2));
  }
};
REGISTER_LOGIC(YRPracticeAnimationLogic);
