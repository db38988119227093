/*
 * Lets the player choose one of eight jobs for the servant handed over with the screen. ForEachJob
 * pairs each button with its row of the job table, once to set the clicks and once to write the
 * tiles. A click leads to a question, and its answer sends message 1083 with the job and the
 * servant's name. The servant's state is looked up in the model by name, as it may change
 * meanwhile.
 */
#include <array>

#include "common/ServerTime.h"
#include "data/config/Servants.h"
#include "module/servants/ServantTrade.h"
#include "protocol/requests/Servants.h"
#include "util/Screen.h"
#include "util/screens/Subject.h"

namespace {

/// By the job's number, from 1 on.
constexpr std::array<std::string_view, 8> jobButtons{"btn_boite_work", "btn_bar_sing", "btn_cursed",
                                                     "btn_exhibition", "btn_company",  "btn_washing",
                                                     "btn_cooking",    "btn_market"};

}  // namespace

/// The jobs that a servant can get. The list of servants closes it once one is given.
class YRSlaveInteractLogic final : public ZAVUILogicExtend {
  const SlavePtr servant = YRUtils::Given(*this, YRDefine::Param::UISlaveInteract);

  template <class Do>
  static void ForEachJob(Do action) {
    const auto& jobs = ModelManager::GetJsonModel(YRDefine::JSON::FriendEnslaveInteract);
    int number = 0;
    // The number is raised before it is used, so the first button gets job 1 and the third job 3.
    // The order of jobButtons therefore has to follow the table's numbers.
    for (const std::string_view button : jobButtons) action(button, jobs[++number]);
  }
  // Dividing by a floating-point number keeps parts of an hour: 5400 seconds give 1.5.
  static double HoursOf(const ServantJobRow& job) { return job.ninteractcd / 3600.0; }

  void RegisterCallback() override {
    // Without a servant there is nobody to watch for, and OnJob does nothing either.
    if (servant)
      YRUtils::StayOpenWhile(
          *this, [this] { return FindServant(servant->roleName) != nullptr; }, "servant_gone",
          ToldBy(YRBridge::Push::servants));
    ForEachJob([this](std::string_view button, const ServantJobRow& job) {
      OnClick(button, [this, &job] { OnJob(job); });
    });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    ForEachJob([this](std::string_view button, const ServantJobRow& job) {
      CZAVNode& tile = *FindNode(button);
      SetText(tile, "lbl_job", job.sname);
      SetText(tile, "lbl_hours", TextWith("servants_hours", HoursOf(job)));
    });
  }

  // False also when she is no longer the player's, so the question stands only for a servant who
  // is still there and whose last job has ended.
  static bool IsAtRest(std::string_view name) {
    const SlaveInfo* const now = FindServant(name);
    return now && YRUtils::InMilliseconds(now->slaveInteractCD) <= YRUtils::GetCurrServerTime();
  }
  void OnJob(const ServantJobRow& job) {
    if (!servant) return;
    YRUtils::OpenLargeWormTipsLogic(
        *this, {.text = XMLManager::GetString("str_tips_18"),
                .names = {servant->roleName, job.sname, ShownValue(HoursOf(job)).text},
                .stands = [name = servant->roleName] { return IsAtRest(name); },
                .answer = [this, &job] { Ask(YRBridge::SendServantJob_1083, job.nid, servant->roleName); }});
  }
};
REGISTER_LOGIC(YRSlaveInteractLogic);
