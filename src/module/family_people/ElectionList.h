#pragma once

#include "common/Countdown.h"
#include "common/Period.h"
#include "util/Screen.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/rows/PlayerOf.h"
#include "util/ui/TimeLeft.h"

/// The candidates for the head of the family, with the time that their election still has. Its window has the
/// part "node_time" for that.
template <class Candidate, class Reply>
class ElectionList : public PagedList<Candidate> {
 public:
  /// "" while none is marked.
  std::string GetMarkedName() const { return marked.GetName(); }
  bool IsOn() const { return hours.IsOn(); }

 protected:
  /// `cellName` is the style of the cells: a tap anywhere marks one.
  explicit ElectionList(std::string_view cellName) {
    this->OnRowClick(cellName, &ElectionList::OnCandidateClicked);
  }

  void TakePages(MessageId message) {
    this->template PagesFrom<Reply>(message, &Reply::candidates, [this](const Reply& reply) {
      TakeRest(reply);
      hours.end = YRUtils::InMilliseconds(reply.end);
      untilEnd.To(hours.end);
    });
  }
  virtual void TakeRest(const Reply&) {}

  RowKey KeyOf(const Candidate& candidate) const override { return candidate.role_name; }
  void FillCell(CZAVDataGrid& cell, const Candidate& candidate) override {
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), PlayerOf(candidate));
    marked.Show(cell);
  }

 private:
  MarkedRow marked{*this, "spt_select"};
  Period hours;
  Countdown untilEnd{*this,
                     [this](std::int64_t left) {
                       CZAVNode* const node = FindTimeNode();
                       if (!node) return;
                       node->SetVisible(true);
                       YRUIUtils::ShowTimeLeft(*node, left);
                     },
                     [this] {
                       if (CZAVNode* node = FindTimeNode()) node->SetVisible(false);
                     }};

  CZAVNode* FindTimeNode() {
    auto* window = dynamic_cast<ZAVUILogicExtend*>(this->GetRootLogic());
    return window ? window->FindNode("node_time").get() : nullptr;
  }
  void OnCandidateClicked(const Candidate& /*candidate*/, CZAVDataGrid& cell) { marked.Mark(cell); }
};
