#include "module/activities/ActivityStrip.h"
#include "protocol/requests/Lotteries.h"
#include "util/Screen.h"
#include "util/things/Awards.h"

/// What the sixteen drawers have given: a tab for each kind of record.
class YRSlotHistoryRecordLogic final : public ZAVMultiplexLogicExtend {};
REGISTER_LOGIC(YRSlotHistoryRecordLogic);

class YRSlotHistoryListLogic : public PagedList<YRBridge::Winners_1160::Winner> {
 public:
  explicit YRSlotHistoryListLogic(std::uint8_t kind) : kind(kind) {}

 private:
  const std::uint8_t kind;  // 0 what everybody has won, 1 what the server thinks worth telling
  const int activity = YRUtils::Given(*this, Param::curr_selected_ploy_id);

  void RegisterCallback() override {
    PagesFrom<YRBridge::Winners_1160>(YRBridge::SendWinnersQuery_1160, &YRBridge::Winners_1160::winners);
  }
  std::int16_t GetTag() const override { return kind; }
  void AskPage(int /*the only one*/) override {
    AskTagged(kind, YRBridge::SendWinnersQuery_1160, activity, kind, 0);
  }
  RowKey KeyOf(const YRBridge::Winners_1160::Winner& /*winner*/) const override { return {}; }
  void FillCell(CZAVDataGrid& cell, const YRBridge::Winners_1160::Winner& winner) override {
    SetText(cell, "lbl_record", YRUtils::GetAcquireAwardDesHandler(winner.name, winner.award));
  }
};
REGISTER_LOGIC_AS(YRSlotHistoryListLogic, YRSlotAllHistoryListLogic, 0);
REGISTER_LOGIC_AS(YRSlotHistoryListLogic, YRSlotGreatHistoryListLogic, 1);
