/*
 * Shows the player's own servants in rows that share their records with the friends-and-enemies
 * model. A click opens the job window, has the home ask about a release, or requests what one
 * servant has earned. The messages 1081 and 1083 bring the outcome and change the model. Meanwhile
 * a timer works out the times anew each second from the same records.
 */
#include <algorithm>

#include "common/ServerTime.h"
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "data/config/Servants.h"
#include "module/servants/ServantCard.h"
#include "module/servants/ServantTrade.h"
#include "module/servants/Views.h"
#include "protocol/requests/Servants.h"
#include "util/Screen.h"

/// The player's own servants, with what they do and what they have earned. The rows are the model's own
/// records.
class YRFriendsTradeListLogic final : public RowList<SlavePtr> {
  struct JobGiven {
    std::uint8_t job = 0;
    std::string roleName;
    std::int32_t endTime = 0;
  };

  static YRFriendsAndEnemiesCacheModel& Trade() { return YRCacheManager::GetFriendsAndEnemiesCacheModel(); }

  void RegisterCallback() override {
    OnRowClick("btn_interact", &YRFriendsTradeListLogic::OnWork);
    OnRowClick("btn_release", &YRFriendsTradeListLogic::OnRelease);
    OnRowClick("sprite_receive", &YRFriendsTradeListLogic::OnCollect);
    OnMessage(YRBridge::SendServantRelease_1081, &YRFriendsTradeListLogic::OnReleased);
    OnMessage(YRBridge::SendServantJob_1083, &YRFriendsTradeListLogic::OnJobGiven);
    Every(1s, &YRFriendsTradeListLogic::ShowTimes);
  }

  // Rows.

  std::vector<SlavePtr> Rows() override { return Trade().GetSlaveTab(); }

  void FillCell(CZAVDataGrid& cell, const SlavePtr& servant) override {
    const auto job = PartOf<CZAVLabel>(cell, "label_type");
    const auto& jobs = ModelManager::GetJsonModel(YRDefine::JSON::FriendEnslaveInteract);
    // Job 0 means that she has none, so the table is not searched for it.
    if (servant->slaveInteract == 0)
      job->SetString(XMLManager::GetString("str_tips_25"));
    else if (const ServantJobRow* const row = jobs.Find(servant->slaveInteract))
      job->SetString(row->sname);
    ShowTime(cell, *servant);
    SetText(cell, "label_price", servant->rolePrice);
    SetText(cell, "label_profit", servant->slaveProfit);
    PartOf(cell, "sprite_receive")->SetVisible(servant->slaveProfit > 0);
    YRUIUtils::ShowServant(*PartOf(cell, "datagrid_card_small"), *servant);
  }

  /// How long the job still takes, or how long the servant can still work today.
  static void ShowTime(CZAVDataGrid& cell, const SlaveInfo& servant) {
    // The end of the job is in seconds and the server's clock in milliseconds. An end at 1000 and
    // a clock at 940000 leave 60000, one minute; zero or less means that the job is over. The
    // widening comes before the multiplication, which could overflow 32 bits.
    const std::int64_t jobLeft = std::int64_t{servant.slaveInteractCD} * 1000 - YRUtils::GetCurrServerTime();
    // A negative rest of the day counts as none.
    const std::int64_t dayLeft = std::max(std::int64_t{servant.dayInteractTime} * 1000, std::int64_t{0});
    const bool isAtWork = jobLeft > 0;
    SetText(cell, "lbl_desc", XMLManager::GetString(isAtWork ? "str_tips_24" : "str_tips_23"));
    SetText(cell, "label_cd", YRUtils::GetCDTimeStr(isAtWork ? jobLeft : dayLeft));
    // Work can be given only to a servant who is at rest and has time left today.
    PartOf<CZAVBtn>(cell, "btn_interact")->Enable(!isAtWork && dayLeft > 0);
  }
  void ShowTimes() {
    ForEachCell([](CZAVDataGrid& cell, const SlavePtr& servant) { ShowTime(cell, *servant); });
  }

  // What the player does with one.

  void OnRelease(const SlavePtr& servant) {
    // The home puts the question and sends the request. Under a root that is no ServantTrade the
    // cast gives null, and the click does nothing.
    if (auto* trade = dynamic_cast<ServantTrade*>(GetRootLogic())) trade->AskRelease(servant->roleName);
  }
  void OnReleased(std::string_view roleName) {
    Trade().RemoveSlave(roleName);
    YRUtils::ShowNotice("str_tips_21");
  }

  void OnCollect(const SlavePtr& servant) {
    // The kind of collection: 1 for the one servant named behind it, where the home's own button
    // sends 2 for all.
    constexpr int ofOne = 1;  // the home shows what it was
    Ask(YRBridge::SendServantAward_1086, ofOne, servant->roleName);
  }

  void OnWork(const SlavePtr& servant) {
    // The same limit as for the button in ShowTime, here with a notice that tells the player why.
    if (servant->dayInteractTime <= 0) return YRUtils::ShowNotice("str_tips_29");
    YRUtils::OpenOver(*this, YRDefine::UIView::UISlaveInteract, YRDefine::Param::UISlaveInteract(servant));
  }
  void OnJobGiven(const JobGiven& given) {
    // The record has to change before the rows are drawn, or they would still show the old job and
    // time.
    Trade().UpdateSlaveInteractInfo(given.roleName, given.job, given.endTime);
    DrawRows();
    ZAVLogicUtil::CloseIfOpen("YRSlaveInteractLogic");
    YRUtils::ShowNotice("str_tips_19");
  }
};
REGISTER_LOGIC(YRFriendsTradeListLogic);
