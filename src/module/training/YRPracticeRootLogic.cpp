#include "module/mainscene/MainScene.h"
#include "protocol/requests/Practice.h"
#include "util/Screen.h"

/// The window of timed practice: time turns into experience while the player does other things. Its list
/// begins, stops and collects; here the answers come in.
class YRPracticeRootLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};

  struct Begun {
    std::uint8_t type;
    std::int32_t time;  // in server seconds, when it brings something for the first time
  };
  struct Collected {
    std::uint8_t type;
    std::int32_t exp;
  };

  void RegisterCallback() override {
    OnMessage(YRBridge::SendPracticeStart_1226, &YRPracticeRootLogic::OnBegun);
    OnMessage(YRBridge::SendPracticeStop_1227, &YRPracticeRootLogic::OnStopped);
    OnMessage(YRBridge::SendPracticeAward_1229, &YRPracticeRootLogic::OnCollected);
  }

  void OnBegun(const Begun& practice) {
    auto& role = YRCacheManager::GetRoleInfoModel().table;
    role.practice_curLearnType = practice.type;
    role.practice_islearning = true;
    AskForState();
    if (auto* scene = FindLogic<MainScene>()) scene->startPractice(practice.type, practice.time);
  }

  void OnStopped() {
    YRCacheManager::GetRoleInfoModel().table.practice_islearning = false;
    AskForState();
  }

  void OnCollected(const Collected& practice) {
    AskForState();
    YRUtils::ShowNotificationNormal(TextWith("acquire_exp_des", practice.exp), 3);
  }

  /// It comes as a push, which redraws the list.
  void AskForState() { Ask(YRBridge::SendPracticeQuery_1225); }
};
REGISTER_LOGIC(YRPracticeRootLogic);
