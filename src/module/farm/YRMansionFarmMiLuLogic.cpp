/*
 * Draws the records in three lists that share one class and differ only in the kind of config row
 * they take. Each row is joined by its id with the player's state in the farm cache, which holds
 * what is still left to do rather than what is done. The window around them asks for those states
 * and has no drawing of its own.
 */
#include <fmt/format.h>

#include <algorithm>

#include "data/cache/YRMansionFarmCacheModel.h"
#include "data/config/Farm.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "protocol/requests/Farm.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/things/PicturePaths.h"

/// The garden records of one kind, with how far the player has come.
class FarmRecordList : public RowList<const FarmSecretRow*> {
 public:
  explicit FarmRecordList(int kind) : kind(kind) {}

 private:
  const int kind;

  void RegisterCallback() override {
    OnClick("sprite_tips", [this](CZAVNode& node, const Touch& touch) {
      // The click lands on a picture inside the cell, so the row is found through the cell around
      // it; with no such cell nothing is explained.
      if (const CZAVDataGrid* cell = CZAVDataGrid::Around(node)) Explain(*RowOf(*cell->GetModel()), touch);
    });
  }

  std::vector<const FarmSecretRow*> Rows() override {
    return ModelManager::GetJsonModel(YRDefine::JSON::mansion_secret).GetListByType(kind);
  }

  void FillCell(CZAVDataGrid& cell, const FarmSecretRow* const& record) override {
    SetText(cell, "label_name", record->d);
    SetText(cell, "label_desc", record->i);
    PartOf<CZAVSprite>(cell, "sprite_icon_1")
        ->SetSpriteFilePathRelative(YRUtils::GetIconUrlByConfig(record->g));
    PartOf<CZAVSprite>(cell, "sprite_icon_2")
        ->SetSpriteFilePathRelative(YRUtils::GetIconUrlByConfig(record->h));
    ShowProgress(cell, *record);
  }

  // The last field of both strings counts, the target in the config and the remainder in the
  // state. With c as "3_10" and miluInfo as "3_4", done is 10 - 4 = 6, the label reads 6/10 and
  // the bar goes to 60. A record without a state shows 0/10 and is not reached.
  static void ShowProgress(CZAVNode& cell, const FarmSecretRow& record) {
    const Fields targets{record.c, "_"};
    const std::size_t last = targets.size() - 1;
    const std::int64_t target = targets.Number(last);
    const auto* const state =
        YRCacheManager::GetMansionFarmCacheModel().GetMansionFarmMiluTableByID(record.a);
    std::int64_t done = 0;
    bool isReached = false;
    if (state) {
      const Fields left{state->miluInfo, "_"};
      // A state with too few fields to hold a remainder counts as reached, and done is then the
      // whole target.
      isReached = left.size() <= last;
      // The clamp keeps a remainder above the target from showing as less than nothing.
      done = isReached ? target : std::clamp<std::int64_t>(target - left.Number(last), 0, target);
    }
    SetText(cell, "label_plan", fmt::format("{}/{}", done, target));
    // A target of 0 leaves the bar empty instead of dividing by it.
    PartOf<CZAVProgressBar>(cell, "pro_palan")
        ->ChangeTo(target > 0 ? 100 * static_cast<float>(done) / static_cast<float>(target) : 0);
    PartOf(cell, "sprite_yidachen")->SetVisible(isReached);
  }

  void Explain(const FarmSecretRow& record, const Touch& touch) {
    const std::string reward = fmt::format("{} ({})", XMLManager::GetString("farm_tips19"), record.e);
    YRUtils::ShowUniversalTip({.type_ = std::string(XMLManager::GetString("farm_record")),
                               .icon_ = record.h,
                               .name_ = record.d,
                               .desc_ = reward},
                              touch, GetRootLogic());
  }
};
REGISTER_LOGIC_AS(FarmRecordList, YRMansionFarmMiLuPlantListLogic, 1);
REGISTER_LOGIC_AS(FarmRecordList, YRMansionFarmMiLuMutualListLogic, 2);
REGISTER_LOGIC_AS(FarmRecordList, YRMansionFarmMiLuSpecialListLogic, 3);

/// The garden records: feats in planting, among neighbours, and rare ones.
class YRMansionFarmMiLuLogic final : public ZAVMultiplexLogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Need records{*this, ToldBy(YRBridge::SendFarmSecretsQuery_1390, YRBridge::Push::farmRecords),
               [this] { Ask(YRBridge::SendFarmSecretsQuery_1390); }};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { ZAVLogicUtil::CloseLogic(this); });
  }
};
REGISTER_LOGIC(YRMansionFarmMiLuLogic);
