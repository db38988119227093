#include "common/NodeEffects.h"
#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "module/palace/PromotionHub.h"
#include "util/Badges.h"
#include "util/BuyChecks.h"
#include "util/Screen.h"
#include "util/ui/Meters.h"

/// The promotion hall: the ladder of palaces, the player's rank with its salary, and her official powers.
/// What leads on from here to another whole page waits until the hall has closed.
class YRPromotionMultiplexLogic final : public ZAVMultiplexLogicExtend, public PromotionHub {
  BottomBarHere bar{*this};
  Child<CZAVNode> renown{*this, "datagrid_renown"}, challengeBadge{*this, "spt_promotion_chanllenge"},
      salaryBadge{*this, "spt_promotion_salary"}, powersBadge{*this, "spt_promotion_right"};
  std::vector<std::function<void()>> whenClosed;

  // What its pages call.
  int GetPageIndex() const override { return GetCurPageIndex(); }
  int GetCanChallengeNumHandler() const override { return YRUtils::GetChallengePalaceOwnerNumHandler(); }
  void AddCallbackFn(std::function<void()> action) override { whenClosed.push_back(std::move(action)); }
  void CloseLogicHandler() override { ZAVLogicUtil::CloseLogic(this); }
  void InitView() override {
    const bool* won = YRUtils::GetParam(YRDefine::Param::promotion_result_iden);
    if (!won) return;
    ZAVLogicUtil::OpenLogic(*won ? YRDefine::UIView::UIPromtionSucc : YRDefine::UIView::UIPromtionFail, this);
    YRUtils::RemoveParam(YRDefine::Param::promotion_result_iden);
  }

  void RegisterCallback() override {
    OnClick("btn_close_1", [this] {
      YRMusicManager::PlayMusic(YRDefine::MusicType::main_scene);
      CloseLogicHandler();
    });
    OnEvent(YRDefine::Event::player_single_attr_1_event, &YRPromotionMultiplexLogic::ShowRenown);
  }

  void OnEnterCreateNodeByConfig(std::string_view nodeName, NodeAttributes& config) override {
    if (nodeName == "RootView")
      config.Set("first-page", std::to_string(YRUtils::TakeParam(YRDefine::Param::def_selected_idx)));
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    ShowRenown();
    ShowBadges();
    YRMusicManager::PlayMusic(YRDefine::MusicType::promotion_bgm);
  }

  void OnPageChanged(int /*before*/, int page) override {
    ShowBadges();
    if (page == 0) ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::update_palace_data_event);
  }

  void ShowRenown() { YRUIUtils::SetMyselfRenown(*renown); }
  void ShowBadges() {
    const auto show = [](CZAVNode& badge, bool waits) {
      SetText(badge, "lbl_message_num", "!");
      YRUtils::ShowTipIcon(&badge, waits);
    };
    show(*challengeBadge, YRUtils::CheckAllPromotionChanllengeUsed());
    show(*salaryBadge, YRUtils::CheckPromotionSalaryCanReceive());
    show(*powersBadge, false);
  }

  void OnDestroy() override {
    ZAVAppUtil::DispatchEventNow();
    const auto actions = std::exchange(whenClosed, {});
    if (YRUtils::GetParam(YRDefine::Param::open_ui_info)) {
      const YRDefine::View next = YRUtils::TakeParam(YRDefine::Param::open_ui_info);
      ZAVLogicUtil::OpenLogic(next, YRUtils::GetMainLogic());
      return;
    }
    for (const auto& action : actions)
      if (action) action();
  }
};
REGISTER_LOGIC(YRPromotionMultiplexLogic);
