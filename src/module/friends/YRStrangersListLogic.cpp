#include <optional>

#include "module/friends/StrangersFound.h"
#include "util/Ranks.h"
#include "util/Screen.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/PlayerOf.h"
#include "util/ui/SmallCard.h"

namespace {
/// The last row is nobody: it asks for others.
using PersonOrMore = std::optional<YRBridge::Stranger>;
}  // namespace

class YRStrangersListLogic final : public RowList<PersonOrMore> {
  MarkedRow marked{*this, "btn_rect_bg"};

  void RegisterCallback() override {
    OnRowClick("btn_right", &YRStrangersListLogic::OnAskToAdd);
    OnRowClick("node_card_small", &YRStrangersListLogic::OnCard);
    OnClick("btn_rect_bg_shadow", &YRStrangersListLogic::OnRow);
    OnMessage(1135, &YRStrangersListLogic::OnAsked);
    for (const std::string_view event :
         {YRDefine::Event::strangersRefreshMoreEvent, YRDefine::Event::strangersRefreshSearchEvent})
      OnEvent(event, [this] {
        marked.Forget();
        RefreshWithClearInnerData(0);
      });
  }

  std::vector<PersonOrMore> Rows() override {
    std::vector<PersonOrMore> rows;
    if (const auto* screen = dynamic_cast<StrangersFound*>(GetRootLogic()))
      rows.assign(screen->GetFound().begin(), screen->GetFound().end());
    rows.emplace_back();
    return rows;
  }

  void FillCell(CZAVDataGrid& cell, const PersonOrMore& person) override {
    for (const char* ofAPerson : {"node_card_small", "node_2", "node_3", "node_5"})
      PartOf(cell, ofAPerson)->SetVisible(person.has_value());
    for (const char* ofMore : {"lbl_more", "node_4"}) PartOf(cell, ofMore)->SetVisible(!person);
    if (!person) return;
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), PlayerOf(*person));
    const auto write = [&](CZAVNode& within, const char* label, std::string_view text) {
      SetText(within, label, text);
    };
    write(*PartOf(cell, "datagrid_attack_show"), "lbl_data",
          fmt::format("{}-{}", person->attack_min, person->attack_max));
    write(cell, "lbl_guanpin", YRUtils::GetGuanPinNameByGuanPinLevel(person->offical_rank));
    write(cell, "lbl_guanxian", YRUtils::GetGuanXianByGuanPinLevel(person->offical_rank, person->gender));
    marked.Show(cell, person->name);
  }

  void OnRow(CZAVNode& ground) {
    CZAVDataGrid* const cell = CZAVDataGrid::Around(ground);
    if (!cell) return;
    if (const PersonOrMore& person = RowOf(*cell->GetModel())) return marked.Mark(person->name, *cell);
    PartOf(*cell, "btn_rect_bg")->SetVisible(true);  // until the others are here
    YRBridge::SendRandomAddFriends_1134();
  }

  void OnCard(const PersonOrMore& person) {
    if (person) YRUtils::OpenInteractLogic(person->name, GetRootLogic());
  }

  void OnAskToAdd(const PersonOrMore& person) {
    if (person) YRBridge::SendAskToAddFriendMessage_1135(person->name);
  }
  void OnAsked(const YRBridge::AskToAddFriendMessage_1135& asked) {
    YRUtils::ShowNotice("request_add_friend_success");
    for (int i = 0; i < GetRowsCount(); ++i)
      if (CZAVDataGrid* const cell = GetDataGridByIndex(i))
        if (const PersonOrMore& person = RowOf(*cell->GetModel()); person && person->name == asked.name)
          PartOf<CZAVBtn>(*cell, "btn_right")->Enable(false);
  }
};
REGISTER_LOGIC(YRStrangersListLogic);
