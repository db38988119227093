/*
 * Takes the player's choice of attack and defence and enrols her with it. The base class holds the
 * whole exchange with the server and also works as a window of its own; the derived one adds the
 * dates, wider click areas and the conditions for enrolling. After success the window closes first
 * and then hands the new times to whichever logic implements ExamEnrolment.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "module/examinations/Examination.h"
#include "protocol/requests/Examinations.h"
#include "util/Screen.h"
#include "util/ui/OneOf.h"

/// How a candidate means to fight: one of three ways to attack, and one to defend.
class YRPromotionEnrollConfirmLogic : public ZAVUILogicExtend {
 protected:
  OneOf attack{*this, {"chk_attack_1", "chk_attack_2", "chk_attack_3"}},
      defence{*this, {"chk_defend_1", "chk_defend_2", "chk_defend_3"}};

  void RegisterCallback() override {
    // OneOf counts from 0 and the server from 1: the second attack is sent as 2.
    OnClick("btn_enroll",
            [this] { Ask(YRBridge::SendExamEnrolment_1601, attack.Get() + 1, defence.Get() + 1); });
    OnReply(YRBridge::SendExamEnrolment_1601, &YRPromotionEnrollConfirmLogic::OnEnrolled);
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    attack.Choose(0);
    defence.Choose(0);
  }

 private:
  HiddenTaskIcon taskIcon{*this};

  void OnEnrolled(const YRBridge::ExamEnrolment_1601& reply) {
    WriteLog("enrolled for the examination of " + reply.date);
    YRUtils::ShowNotice("s_tip_9004");
    // The window is left before the page beneath moves on. Without a page to call, the enrolment
    // still stands.
    const YRUtils::Departure left{*this};
    if (auto* enrolment = FindLogic<ExamEnrolment>(); left && enrolment)
      enrolment->EnrollSuccCallback(reply.times);
  }
};
REGISTER_LOGIC(YRPromotionEnrollConfirmLogic);

/// The same with the dates. Only high officials whom a great family sends can enrol here.
class YRPromotionEnrollPopwinLogic final : public YRPromotionEnrollConfirmLogic {
  Child<CZAVLabel> enrolTime{*this, "lbl_enroll_time"}, fightTime{*this, "lbl_wuju_time"};
  const std::string times = YRUtils::Given(*this, YRDefine::Param::nonsuch_promotion_time_info);

  void RegisterCallback() override {
    // Without this call the button would send nothing and the reply would go unheard.
    YRPromotionEnrollConfirmLogic::RegisterCallback();
    OnClick("node_attack_", [this](CZAVNode& node) { attack.Choose(NumberOf(node) - 1); });
    OnClick("node_defend_", [this](CZAVNode& node) { defence.Choose(NumberOf(node) - 1); });
  }
  static int NumberOf(const CZAVNode& node) {
    // "node_attack_2" splits into "node", "attack" and "2", so piece 2 gives 2, and the caller
    // chooses index 1.
    return static_cast<int>(Fields{node.GetNodeName(), "_"}.Number(2));
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    YRPromotionEnrollConfirmLogic::CustomInitializeAfterDataAndResLoaded();
    // Piece 0 is the time to enrol, piece 1 that of the fights.
    const Fields dates{times, "#"};
    enrolTime->SetString(TextWith("s_tip_9003", dates[0]));
    fightTime->SetString(dates[1]);
    FindNode<CZAVBtn>("btn_enroll")->Enable(CanEnrol());
  }
  static bool CanEnrol() {
    // All four conditions must hold: rank 18 in a family of level 4 leaves the button disabled, as
    // does having no family, whose id is 0.
    constexpr int lowestRank = 18, isApprovedDelegate = 2, lowestFamilyLevel = 5;
    const auto& family = YRCacheManager::GetLeagueCacheModel();
    return YRCacheManager::GetRoleInfoModel().GetOfficerRank() >= lowestRank && family.GetLeagueId() != 0 &&
           family.GetDelegateState() == isApprovedDelegate && family.GetLeagueLevel() >= lowestFamilyLevel;
  }
};
REGISTER_LOGIC(YRPromotionEnrollPopwinLogic);
