#include <algorithm>

#include "common/Fields.h"
#include "common/NodeEffects.h"
#include "common/ServerTime.h"
#include "common/Texts.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/RowList.h"
#include "framework/LogicManager.h"
#include "module/windows/AwardWindow.h"
#include "util/screens/TaskIcon.h"
#include "util/things/Awards.h"
#include "util/ui/TextLabels.h"
#include "util/ui/Things.h"

/// What the player has got, or may look forward to, one award below the other.
class YRCommonAcquireAwardVerLogic final : public RowList<std::string> {
  const std::string awards = YRUtils::Given(*this, YRDefine::Param::acquire_award_info);

  std::vector<std::string> Rows() override {
    const std::vector<std::string_view> items = YRUtils::split(awards, ",");
    return {items.begin(), items.end()};
  }

  void FillCell(CZAVDataGrid& cell, const std::string& award) override {
    const ShownThing thing = YRUIUtils::ShownAward(award);
    YRUIUtils::ShowThing(cell, thing, {.picture = "spt_award"});
    // An award that is newer than the tables has no name.
    PartOf(cell, "node_surprise")->SetVisible(thing.name.empty());
  }

  void OnDestroy() override { The<PrinceForAttire>().id = 0; }

  /// Most often there is one award or two: the window is no higher than they need.
  void CustomInitializeAfterDataAndResLoaded() override {
    constexpr float rowHeight = 100, gap = 8;
    constexpr float mostInView = 5.6F;  // half a row shows that there are more
    const float rows = std::clamp(static_cast<float>(Rows().size()), 1.0F, mostInView);
    GetView()->SetContentSize({GetView()->GetContentSize().width, rows * (rowHeight + gap) - gap});
  }
};
REGISTER_LOGIC(YRCommonAcquireAwardVerLogic);

/// Tells the player what has just been received. The screen that opened it goes on when it has closed.
class YRCommonAcquireAwardLogic final : public ZAVUILogicExtend, public AwardWindow {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> lblType{*this, "lbl_type"};
  Child<CZAVBtn> btnClose{*this, "btn_close"};
  std::int64_t endsAt = 0;

  void SetCDTimeHandler(std::int64_t endTime) override {
    endsAt = endTime;
    // Most awards are there already, so the layout leaves no room for a countdown.
    if (CZAVNode* line = lblType->GetParent())
      line->SetContentSize({line->GetContentSize().width, lblType->GetContentSize().height});
    YRUtils::UpdateButtonText(*btnClose, XMLManager::GetString("str_tips_2"));
    Every(1s, &YRCommonAcquireAwardLogic::Tick);
    Tick();
  }

  void Tick() {
    const std::int64_t left = endsAt - YRUtils::GetCurrServerTime();
    if (endsAt != 0 && left > 0)
      return CreateFormatLabel(TextWith("str_tips_1", YRUtils::GetCDTimeStr(left)));
    StopTimer(&YRCommonAcquireAwardLogic::Tick);
    ZAVLogicUtil::CloseLogic(this);
  }

  void CreateFormatLabel(std::string_view text) {
    constexpr float rightOfCentre = 18;
    lblType->RemoveAllChildren();
    const auto label = YRUIUtils::AddOneLine(*lblType, text, 500, 20, 20, {0, 0, 0});
    label->SetAnchorPoint({0.5f, 0.5f});
    const Size room = lblType->GetContentSize();
    label->SetPosition(room.width / 2 + rightOfCentre, room.height / 2);
  }
};
REGISTER_LOGIC(YRCommonAcquireAwardLogic);
