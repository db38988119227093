/*
 * Shows past winners in a window with two lists, one registered for kind 0 and one for kind 1. The
 * window keeps what its opener asked for in `info`. Each list reads that through its root logic,
 * requests the records of its own kind and turns a winner into a line of text. The kind serves
 * both as an argument of the request and as its tag.
 */
#include "common/Params.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/RowList.h"
#include "framework/ZAVMultiplexLogicExtend.h"
#include "module/windows/HistoryRecord.h"
#include "protocol/requests/FamilyWheel.h"
#include "util/things/Awards.h"

/// Who has won what, a tab for each kind of record.
class YRCommonHistoryRecordLogic final : public ZAVMultiplexLogicExtend {
  const HistoryRecordInfo info = YRUtils::Given(*this, YRDefine::Param::common_history_record_pop_info);

 public:
  const HistoryRecordInfo& GetWinInfo() const { return info; }
};
REGISTER_LOGIC(YRCommonHistoryRecordLogic);

/// The records of one kind, a line for each. They all come at once.
class YRCommonHistoryRecordListLogic : public PagedList<YRBridge::WheelWinner> {
 protected:
  explicit YRCommonHistoryRecordListLogic(std::uint8_t kind) : msgType(kind) {}

 private:
  const std::uint8_t msgType;

  void RegisterCallback() override {
    PagesFrom<YRBridge::FamilyWinners_1411>(YRBridge::SendFamilyWinnersQuery_1411,
                                            &YRBridge::FamilyWinners_1411::winners);
  }
  std::int16_t GetTag() const override { return msgType; }

  void AskPage(int page) override {
    // Under another root, or for a request other than the wheel's, the list shows an empty page
    // and sends nothing.
    const auto* window = dynamic_cast<YRCommonHistoryRecordLogic*>(GetRootLogic());
    if (!window || window->GetWinInfo().msgCode != YRBridge::SendFamilyWinnersQuery_1411.id)
      return ShowPage(page, {});
    AskTagged(msgType, YRBridge::SendFamilyWinnersQuery_1411, window->GetWinInfo().leagueId, msgType, 0);
  }

  // Winners are not told apart here: the rows share one empty key.
  RowKey KeyOf(const YRBridge::WheelWinner& /*winner*/) const override { return {}; }
  void FillCell(CZAVDataGrid& cell, const YRBridge::WheelWinner& winner) override {
    SetText(cell, "lbl_record", YRUtils::GetAcquireAwardDesHandler(winner.role_name, winner.award));
  }
};

REGISTER_LOGIC_AS(YRCommonHistoryRecordListLogic, YRCommonAllHistoryListLogic, 0);
REGISTER_LOGIC_AS(YRCommonHistoryRecordListLogic, YRCommonGreatHistoryListLogic, 1);
