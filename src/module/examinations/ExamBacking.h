#pragma once

#include <string>
#include <string_view>

#include "protocol/requests/Examinations.h"
#include "util/Screen.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/rows/PlayerOf.h"
#include "util/ui/rows/PlayerRows.h"

/// Those who don't take part in the great examination can back a candidate: support her, or bet on her. Both
/// windows work alike. `Way` says what differs:
///
///     struct Bets {
///       using Reply = YRBridge::ExamBetState_1614;              // the candidates
///       static constexpr const auto& ask = YRBridge::SendExamBetQuery_1614;
///       static constexpr const auto& back = YRBridge::SendExamBet_1612;
///       static constexpr std::string_view row, button;     // the style of a row, its button
///       static constexpr std::string_view favourite;       // the same cell above the list
///       static constexpr std::string_view question, thanks;
///       static const Candidate& FavouriteOf(candidates);   // who stands above the list
///       static void FillCounts(cell, candidate);
///     };
namespace ExamBacking {

/// What the rows and the cell above them share.
inline void ShowCandidate(CZAVNode& cell, const YRBridge::ExamFavourite& person) {
  YRUIUtils::UpdateDataGrid_HeadDataGrid(cell, PlayerOf(person));
  YRUIUtils::UpdateDataGrid_RenownDataGrid(cell, person.rank_idx, person.renown_num);
  YRUIUtils::UpdateDataGrid_FamilyName(cell, person.family_name);
  YRUIUtils::UpdateDataGrid_SetGender(cell, person.role_gender);
}

/// Another player's card over the window.
inline void LookAt(std::string_view name, ZAVLogicExtend* window) {
  if (name != YRCacheManager::GetRoleInfoModel().GetRoleName()) YRUtils::OpenInteractLogic(name, window);
}

template <class Way>
class List : public PagedList<typename Way::Reply::Candidate> {
  using Candidate = typename Way::Reply::Candidate;

  MarkedRow marked{*this, "spt_bg_selected"};
  std::int32_t chosen = 0;  // the role id of the backed candidate

  void RegisterCallback() override {
    this->template PagesFrom<typename Way::Reply>(
        Way::ask.id, &Way::Reply::candidates,
        [this](const typename Way::Reply& reply) { chosen = reply.chosen; });
    this->OnClick(Way::row, [this](CZAVDataGrid& cell) { marked.Mark(cell); });
    this->OnRowClick("datagrid_card_small", &List::OnHeadClicked);
    this->OnRowClick(Way::button, &List::OnBackClicked);
    this->OnMessage(Way::back.id, &List::OnBacked);
  }
  void AskPage(int /*page*/) override { this->Ask(Way::ask); }

  RowKey KeyOf(const Candidate& candidate) const override { return candidate.person.role_name; }
  void FillCell(CZAVDataGrid& cell, const Candidate& candidate) override {
    SetText(cell, "lbl_place", cell.GetIndex() + 1);
    ShowCandidate(cell, candidate.person);
    Way::FillCounts(cell, candidate);
    PartOf(cell, "spt_flag")->SetVisible(candidate.person.role_id == chosen);
    PartOf<CZAVBtn>(cell, Way::button)->Enable(chosen == 0);
    marked.Show(cell);
  }

  void OnHeadClicked(const Candidate& candidate) { LookAt(candidate.person.role_name, this->GetRootLogic()); }
  void OnBackClicked(const Candidate& candidate) {
    const std::string name = candidate.person.role_name;
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString(Way::question),
                                       .names = {name},
                                       .stands = [this, name] { return chosen == 0 && HasRow(*this, name); },
                                       .answer = [this, name] { this->Ask(Way::back, name); },
                                       .parent = this->GetRootLogic()});
  }
  void OnBacked() {
    YRUtils::ShowNotice(Way::thanks);
    this->Reload();
  }
};

template <class Way>
class Window : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> favourite{*this, Way::favourite};
  std::string favouriteName;

  void RegisterCallback() override {
    OnClick("datagrid_card_small", &Window::LookUserInfoHandler);
    OnMessage(Way::ask.id, [this](const typename Way::Reply& reply) {
      if (!reply.candidates.empty()) UpdateFirstSupportData(Way::FavouriteOf(reply.candidates));
    });
  }
  void CustomInitializeAfterDataAndResLoaded() override { favourite->SetVisible(false); }

  void UpdateFirstSupportData(const typename Way::Reply::Candidate& candidate) {
    favouriteName = candidate.person.role_name;
    favourite->SetVisible(true);
    ShowCandidate(*favourite, candidate.person);
    Way::FillCounts(*favourite, candidate);
  }
  void LookUserInfoHandler() { LookAt(favouriteName, this); }
};

}  // namespace ExamBacking
