#include "module/mail/MailList.h"
#include "module/treasures/Snatch.h"
#include "protocol/requests/Family.h"
#include "util/Fight.h"
#include "util/Screen.h"

namespace {
constexpr std::string_view lists[]{YRDefine::Logic::mail_all_list, YRDefine::Logic::mail_battle_list,
                                   YRDefine::Logic::mail_friend_list, YRDefine::Logic::mail_system_list};
}

/// The mailbox. It outlives the mail that is read over it, so it also hears what the mail's buttons led to.
class YRMailMultiplexLogic final : public ZAVMultiplexLogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVBtn> selectAll{*this, "btn_select_all"};

  void RegisterCallback() override {
    OnClick("btn_delete", &YRMailMultiplexLogic::OnDelete);
    RegisterMessageFunc("btn_select_all", MFT_ClickDown, [this] {
      if (MailList* const list = CurrentList()) list->SelectAllMails(selectAll->GetIsSelected());
    });
    OnMessage(1182, &YRMailMultiplexLogic::OnSnatched);
    OnMessage(1380, [] {});  // the player hears of a refusal
  }
  void OnDestroy() override { ZAVAppUtil::DispatchEventNow(); }

  void OnPageChanged(int /*before*/, int /*tab*/) override { selectAll->Select(false); }

  MailList* CurrentList() const {
    return FindLogic<MailList>(lists[static_cast<std::size_t>(GetCurPageIndex())]);
  }

  void OnDelete() {
    MailList* const list = CurrentList();
    if (list && !list->DeleteSelectedMails())
      return YRUtils::OpenCommonTipsLogic(this, nullptr, XMLManager::GetString("no_opened_attach_mail"), "");
    selectAll->Select(false);
  }

  void OnSnatched(const YRBridge::Message_1182& battle) {
    YRUtils::PlayFight(battle.battleId, this, {YRDefine::Param::rob_treasure_result_iden(battle.result)});
  }
};
REGISTER_LOGIC(YRMailMultiplexLogic);
