#include "module/princes/PrinceChooser.h"
#include "util/Screen.h"

/// The princes who may get what is in a box. At most one is ticked.
class YRPrinceSelectTipsVerListLogic final : public RowList<PrinceForItem> {
  const std::vector<PrinceForItem> princes = YRUtils::Given(*this, Param::prince_tab_use_item_box);
  std::int64_t ticked = 0;  // a prince

 public:
  /// Nothing when none is ticked.
  const PrinceForItem* GetTicked() const {
    const auto found = std::ranges::find(princes, ticked, &PrinceForItem::princeID);
    return found == princes.end() ? nullptr : &*found;
  }

 private:
  void RegisterCallback() override { OnRowClick("btn_check", &YRPrinceSelectTipsVerListLogic::OnTick); }
  std::vector<PrinceForItem> Rows() override { return princes; }
  RowKey KeyOf(const PrinceForItem& prince) const override { return prince.princeID; }
  void FillCell(CZAVDataGrid& cell, const PrinceForItem& prince) override {
    SetText(cell, "lbl_name", prince.princeName);
    PartOf<CZAVBtn>(cell, "btn_check")->Select(prince.princeID == ticked);
  }

  /// A second tap takes the tick away.
  void OnTick(const PrinceForItem& prince) {
    ticked = prince.princeID == ticked ? 0 : prince.princeID;
    DrawRows();
  }
};
REGISTER_LOGIC(YRPrinceSelectTipsVerListLogic);

/// The player chooses the prince who gets the thing out of her bag.
class YRPrinceSelectTipsLogic final : public ZAVUILogicExtend, public PrinceChooser {
  HiddenTaskIcon taskIcon{*this};
  std::function<void(std::int64_t, int)> choose;

  void UpdateView(std::function<void(std::int64_t princeId, int itemId)> chosen) override {
    choose = std::move(chosen);
  }

  void RegisterCallback() override { OnClick("btn_ok", &YRPrinceSelectTipsLogic::OnOk); }
  void CustomInitializeAfterDataAndResLoaded() override {
    SetText(
        *GetView(), "fmt_lbl",
        YRCacheManager::GetRoleInfoModel().GetRoleName() + std::string(XMLManager::GetString("prince_tips")));
  }

  void OnOk() {
    const auto* list = FindLogic<YRPrinceSelectTipsVerListLogic>();
    const PrinceForItem* const prince = list ? list->GetTicked() : nullptr;
    if (!prince) return YRUtils::ShowNotice("prince_no_select_prince");
    if (choose) choose(prince->princeID, prince->prop_id);
    ZAVLogicUtil::CloseLogic(this);
  }
};
REGISTER_LOGIC(YRPrinceSelectTipsLogic);
