/*
 * Holds the promotion pages together and gives them what they share: the current page, the
 * challenges left and the outcome of the last fight. The first page and that outcome come as
 * parameters when the hall is opened. Pages reach it through PromotionHub, and it answers a switch
 * to the ladder with an event that lets the ladder load.
 */
#include "common/NodeEffects.h"
#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "module/palace/Events.h"
#include "module/palace/PromotionHub.h"
#include "module/palace/Views.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/screens/Badges.h"
#include "util/ui/Meters.h"

/// The promotion hall: the ladder of palaces, the player's rank with its salary, and her official powers.
class YRPromotionMultiplexLogic final : public ZAVMultiplexLogicExtend, public PromotionHub {
  BottomBarHere bar{*this};
  Child<CZAVNode> renown{*this, "datagrid_renown"}, challengeBadge{*this, "spt_promotion_chanllenge"},
      salaryBadge{*this, "spt_promotion_salary"}, powersBadge{*this, "spt_promotion_right"};
  const int firstPage = YRUtils::Given(*this, Param::def_selected_idx);
  std::optional<bool> isPromoted = YRUtils::Given(*this, Param::promotion_result_iden);

  // What its pages call.
  int GetPageIndex() const override { return GetCurPageIndex(); }
  int GetCanChallengeNumHandler() const override { return YRUtils::GetChallengePalaceOwnerNumHandler(); }
  void InitView() override {
    // Emptied while it is read, so the result shows once. The ladder calls InitView again when it
    // reloads after a change of rank, and then nothing opens.
    if (const auto won = std::exchange(isPromoted, {}))
      YRUtils::OpenOver(*this, *won ? UIView::UIPromtionSucc : UIView::UIPromtionFail);
  }

  void RegisterCallback() override {
    OnClick("btn_close_1", [this] {
      YRMusicManager::PlayMusic(YRDefine::MusicType::main_scene);
      ZAVLogicUtil::CloseLogic(this);
    });
    Follow(&YRPromotionMultiplexLogic::ShowRenown);
    Follow(&YRPromotionMultiplexLogic::ShowBadges);
  }

  void OnEnterCreateNodeByConfig(std::string_view nodeName, NodeAttributes& config) override {
    // The page is passed on as text in the root node's attributes, before that node is created:
    // page 2 becomes "2".
    if (nodeName == "RootView") config.Set("first-page", std::to_string(firstPage));
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    YRMusicManager::PlayMusic(YRDefine::MusicType::promotion_bgm);
  }

  void OnPageChanged(int /*before*/, int page) override {
    // The ladder sends no request while another page is in front, so it has to be told when its
    // turn comes.
    if (page == PromotionPage::ladder)
      ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::update_palace_data_event);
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
};
REGISTER_LOGIC(YRPromotionMultiplexLogic);
