/*
 * Covers two windows about the families that want a stronghold. The first shows the rivals and
 * leads on to the choice of how to fight; the second lists those who have signed up. Both take the
 * stronghold from the judianID parameter and send the same query, each with its own tag to know
 * its answer. The second starts from names already in the war cache.
 */
#include "engine/graphics/Theme.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "module/family/FamilyScreen.h"
#include "module/family_war/FamilyWar.h"
#include "module/family_war/Views.h"
#include "protocol/requests/FamilyWar.h"
#include "util/Screen.h"

/// The family is about to sign up for a stronghold: who else wants it?
class YRFamilyReportLogic final : public ZAVUILogicExtend, public FamilyScreen {
  // The strongholds' page uses 2 and the result list 3 for the same query, so this number must
  // differ from both.
  static constexpr std::int16_t tag = 1;  // of its question
  HiddenTaskIcon taskIcon{*this};
  const int stronghold = YRUtils::Given(*this, Param::judianID);
  // Tells the need below that it is met; it turns true once an answer with names has been read.
  bool areShown = false;
  Need rivals{*this, [this] { return areShown; },
              [this] { AskTagged(tag, YRBridge::SendStrongholdFamiliesQuery_1422, stronghold); }};

  void RegisterCallback() override {
    StayOpenInWarHours(*this);
    OnClick("btn_ok", [this] {
      // Asked at the click, so a player who has lost her command meanwhile gets the notice and the
      // window stays open.
      if (!IsHindered({{!YRFamilyBattleCacheModel::CommandsWar(), "str_low_power"}})) OpenChoice();
    });
    OnMessage(YRBridge::SendStrongholdFamiliesQuery_1422, [this](ZAVByteArray& pack) {
      if (pack.GetExt() != tag) return;
      if (const auto* names = ReplyOf<std::string>(pack)) ShowFamilies(Fields{*names, ","});
    });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    SetText(*GetView(), "judianName",
            YRCacheManager::GetFamilyBattleCacheModel().GetStrongholdName(stronghold));
  }

  void ShowFamilies(const Fields& families) {
    areShown = true;
    SetText(*GetView(), "lbl_rivals",
            XMLManager::GetString(families[0].empty() ? "family_war_no_rivals" : "family_war_rivals"));
    std::size_t place = 0;
    // Names go to the labels in the order of the children. Children of another kind are passed
    // over and use up no name, and labels beyond the last name are hidden.
    for (const NodePtr& child : PartOf(*GetView(), "reportNode")->GetChildren())
      if (auto* const label = dynamic_cast<CZAVLabel*>(child.get())) {
        label->SetVisible(place < families.size());
        label->SetString(families[place++]);
      }
  }

  /// Over the war itself, since this window closes.
  void OpenChoice() {
    // When the war itself is not open, this is null and the window closes without a successor.
    ZAVLogicExtend* const war = LogicManager::FindLogic("YRFamilyRootLogic");
    ZAVLogicUtil::CloseLogic(this);
    if (war) YRUtils::OpenOver(*war, UIView::UIFamilySet, Param::judianID(stronghold));
  }
};
REGISTER_LOGIC(YRFamilyReportLogic);

/// The families that have signed up for a stronghold. The strongholds' page has asked for them first.
class YRFamilyReportResultLogic final : public ZAVUILogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};
};
REGISTER_LOGIC(YRFamilyReportResultLogic);

// One line per family, with the name in bold red followed by the same ending. The rows come from a
// copy of its own, so later changes to the cached list don't reach it.
class YRFamilyReportResultListLogic final : public RowList<std::string> {
  static YRFamilyBattleCacheModel& War() { return YRCacheManager::GetFamilyBattleCacheModel(); }
  static constexpr std::int16_t tag = 3;  // of its question
  const int stronghold = YRUtils::Given(*this, Param::judianID);
  // Chosen once, when the list is created: one wording for a war day, another for the rest.
  const std::string_view ending =
      XMLManager::GetString(War().IsWarDay() ? "family_report_info" : "family_report_info2");
  std::vector<std::string> families = War().currentJudianReportList;

  void RegisterCallback() override {
    // The names at hand may be old after a new login, so they are asked for again.
    AtLogin([this] { AskTagged(tag, YRBridge::SendStrongholdFamiliesQuery_1422, stronghold); });
    OnMessage(YRBridge::SendStrongholdFamiliesQuery_1422, [this](ZAVByteArray& pack) {
      if (pack.GetExt() != tag) return;
      if (const auto* names = ReplyOf<std::string>(pack)) {
        const Fields now{*names, ","};
        // Replaces the whole list, so families that are no longer named drop out.
        families.assign(now.begin(), now.end());
      }
    });
  }

  std::vector<std::string> Rows() override { return families; }
  void FillCell(CZAVDataGrid& cell, const std::string& family) override {
    PartOf<CZAVFormatLabel>(cell, "fb_line")
        ->SetText({{{.text = family, .colour = Theme::red, .bold = true}, {.text = std::string(ending)}}});
  }
};
REGISTER_LOGIC(YRFamilyReportResultListLogic);
