#include "data/cache/YRVipCacheModel.h"
#include "module/hunt/PrinceHunt.h"
#include "module/hunt/Views.h"
#include "module/princes/PrinceOf.h"
#include "protocol/requests/Hunt.h"
#include "util/Screen.h"
#include "util/ui/AwardCells.h"

namespace {

/// What a sweep has brought.
struct HuntSweep {
  std::string awards;
  int stages = 0;
};
constexpr ParamKey<HuntSweep> sweptStages{"prince_hunt_sweep"};

}  // namespace

/// The stages below the prince's best one can be cleared at once, for a yuanbao each, or one by one.
class YRPrinceHuntFightAll final : public ZAVUILogicExtend {
  struct HuntSweep_1669 {
    std::int16_t max_test_num = 0, now_test_num = 0;
    std::string award_result;
    std::int32_t use_pass_num = 0;
    std::uint8_t prince_pass_state = 0;
  };

  HiddenTaskIcon taskIcon{*this};
  const std::int64_t prince = PrinceOf(*this);
  int swept = 0;  // stages, with the latest request

  /// Those that are left below his best one. A new day begins with all of them.
  static int Stages() {
    const PrinceHuntRecord hunt = PrinceHunt::GetRecord();
    return hunt.max_test_num - hunt.now_test_num;
  }
  static bool IsFree() {
    constexpr int freeFromVipLevel = 6;
    return YRCacheManager::GetVipCacheModel().GetVIPLevel() >= freeFromVipLevel;
  }

  void RegisterCallback() override {
    OnClick("btn_sweep", &YRPrinceHuntFightAll::OnSweep);
    OnClick("btn_fight", &YRPrinceHuntFightAll::OnFight);
    OnReply(YRBridge::SendHuntSweep_1669, &YRPrinceHuntFightAll::OnSwept);
    Follow(&YRPrinceHuntFightAll::Show);
  }
  void Show() {
    SetText(*GetView(), "lbl_best", PrinceHunt::GetRecord().max_test_num);
    SetText(*GetView(), "lbl_cost", IsFree() ? 0 : Stages());
    FindNode<CZAVBtn>("btn_sweep")->Enable(Stages() > 0);
  }

  void OnSweep() {
    swept = Stages();
    if (IsFree())
      Ask(YRBridge::SendHuntSweep_1669, prince, swept);
    else
      Ask(YRBridge::SendPaidHuntSweep_1669, prince, swept);
  }

  /// The entry screen closes with this window.
  void OnFight() {
    ZAVLogicExtend* const entry = LogicManager::FindLogic("YRPrinceHuntMain");
    YRUtils::LeaveFor(entry ? *entry : *this, UIView::UIPrinceHuntMap, Param::prince(prince));
  }

  void OnSwept(const HuntSweep_1669& reply) {
    PrinceHunt::SetRecord(
        {reply.max_test_num, reply.now_test_num, reply.use_pass_num, reply.prince_pass_state});
    auto* const entry = FindLogic<PrinceHuntEntry>();
    if (!entry) return;
    entry->RefreshViewStatusInfo();
    YRUtils::OpenOver(dynamic_cast<ZAVLogicExtend&>(*entry), UIView::UIPrinceFightAllResult,
                      sweptStages({reply.award_result, swept}));
    ZAVLogicUtil::CloseLogic(this);
  }
};
REGISTER_LOGIC(YRPrinceHuntFightAll);

/// One cell for each award.
class YRPrinceHuntFightAllResultVerList final : public RowList<std::string> {
  const HuntSweep sweep = YRUtils::Given(*this, sweptStages);

  std::vector<std::string> Rows() override {
    const Fields awards{sweep.awards, ","};
    return {awards.begin(), awards.end()};
  }
  void FillCell(CZAVDataGrid& cell, const std::string& award) override {
    YRUIUtils::Set_ActityGridInfoByAward(*PartOf(cell, "node_item"), award);
  }
};
REGISTER_LOGIC(YRPrinceHuntFightAllResultVerList);

/// What the sweep has brought.
class YRPrinceHuntFightAllResult final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const HuntSweep sweep = YRUtils::Given(*this, sweptStages);

  /// The bag may learn of the honour only after the reply.
  void RegisterCallback() override { Follow(&YRPrinceHuntFightAllResult::ShowHonour); }
  void CustomInitializeAfterDataAndResLoaded() override { SetText(*GetView(), "lbl_kills", sweep.stages); }
  void ShowHonour() { SetText(*GetView(), "lbl_honour", PrinceHunt::GetHonour()); }
};
REGISTER_LOGIC(YRPrinceHuntFightAllResult);
