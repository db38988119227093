/*
 * Leads from the pass to a notice on the board: the first window shows the pass and offers to use
 * or buy it, the second asks for a gender and sends the request, and the third confirms. The
 * second serves two requests, told apart by use_by_zhenghunbang, and waits for the reply before it
 * closes. The first stays open beneath it until then.
 */
#include "common/NodeEffects.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "module/marriage/MarriageNotice.h"
#include "module/marriage/Views.h"
#include "protocol/requests/Marriage.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/ui/OneOf.h"
#include "util/ui/Prices.h"
#include "util/ui/Things.h"

namespace {

// Both are sent along with the requests in OnOk of the choice. The pass is also the key into the
// bag, the item table and the mall table, so it needs an entry in both tables.
constexpr int boardPass = 1006, seekingNotice = 1007;

}  // namespace

/// The notice board by the pond: with a pass the player calls suitors to a contest for her hand.
class YRMarriageZhaoqinbangUseLogic final : public ZAVUILogicExtend {
  Child<CZAVBtn> ok{*this, "btn_ok"};

  // Read from the bag at each use and not kept, so a pass bought meanwhile counts at once.
  static int Held() { return YRCacheManager::GetItemBagDataModel().GetItemCount(boardPass); }

  void RegisterCallback() override {
    OnClick("btn_ok", &YRMarriageZhaoqinbangUseLogic::OnOk);
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    Follow(&YRMarriageZhaoqinbangUseLogic::Show);
  }
  void Show() {
    YRUIUtils::ShowThing(
        *GetView(),
        YRUIUtils::ShownItem(ModelManager::GetJsonModel(YRDefine::JSON::item_define)[boardPass], Held()),
        {"spt_head", "spt_border", "lbl_name", "lbl_num"});
    YRUIUtils::ShowPrice(
        *GetView(),
        YRUIUtils::PriceOf(ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define)[boardPass]));
    // The same test as in OnOk, so that the button does what it says. Change both together.
    YRUtils::UpdateButtonText(
        *ok, XMLManager::GetString(Held() > 0 ? "marriage_btnname_use" : "marriage_btnname_buy"));
  }
  // Neither way closes this window, and OnPublished of the choice looks for it later.
  void OnOk() {
    if (Held() > 0)
      YRUtils::OpenOver(*this, UIView::marriage_Zhaoqinbang_select);
    else
      YRUtils::OpenBuyLogic(boardPass, this);
  }
};
REGISTER_LOGIC(YRMarriageZhaoqinbangUseLogic);

/// The gender of those who may answer, for a contest or for a notice that the player seeks a partner.
class YRMarriageZhaoqinbangSelectLogic final : public ZAVUILogicExtend, public GenderChoice {
  // -1 stands for no choice, which OnOk refuses. The other numbers are the positions of the
  // buttons in the list below and are sent as they are, so the order of that list matters.
  int chosen = -1;  // 0 a lady, 1 a lord, 2 either
  OneOf choice{*this, {"btn_female", "btn_male", "btn_all"}, [this](int tapped) { Choose(tapped); }};

  void RegisterCallback() override {
    OnClick("btn_ok", &YRMarriageZhaoqinbangSelectLogic::OnOk);
    OnClick("node_female", [this] { Choose(0); });
    OnClick("node_male", [this] { Choose(1); });
    OnClick("node_all", [this] { Choose(2); });
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnReply(YRBridge::SendZhaoqinPublish_1251, &YRMarriageZhaoqinbangSelectLogic::OnPublished);
    OnReply(YRBridge::SendMarriageSeeking_1261, [this] { ZAVLogicUtil::CloseLogic(this); });
  }
  /// A second tap takes the choice back.
  void Choose(int tapped) {
    // From -1, a tap on 1 gives 1 and another tap on 1 gives -1 again, while a tap on 2 instead
    // gives 2.
    chosen = tapped == chosen ? -1 : tapped;
    choice.Choose(chosen);
  }
  void OnOk() {
    if (chosen < 0) return YRUtils::ShowNotice("marriage_zhaoqin_please_select");
    if (use_by_zhenghunbang)
      Ask(YRBridge::SendMarriageSeeking_1261, chosen, seekingNotice);
    else
      Ask(YRBridge::SendZhaoqinPublish_1251, chosen, boardPass);
  }
  /// The board's window closes, and this one with it.
  void OnPublished() {
    // Opened over the marriage screen and not over this window, which is about to close.
    if (ZAVLogicExtend* const screen = LogicManager::FindLogic("YRMarriageRootLogic"))
      YRUtils::OpenOver(*screen, UIView::marriage_Zhaoqinbang_success);
    ZAVLogicExtend* const board = LogicManager::FindLogic("YRMarriageZhaoqinbangUseLogic");
    // Without a board this window has to close itself, or it would stay after the reply.
    ZAVLogicUtil::CloseLogic(board ? board : this);
  }
};
REGISTER_LOGIC(YRMarriageZhaoqinbangSelectLogic);

/// The notice hangs.
class YRMarriageZhaoqinbangSuccessLogic final : public ZAVUILogicExtend {
  void RegisterCallback() override {
    OnClick("btn_ok", [this] { ZAVLogicUtil::CloseLogic(this); });
  }
};
REGISTER_LOGIC(YRMarriageZhaoqinbangSuccessLogic);
