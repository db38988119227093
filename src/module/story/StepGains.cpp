/*
 * Puts the gains of a step in the order in which they are told, and shows the words that rise over
 * a meter. An item begins with a letter for its kind; its fields are parted by "_", with the
 * amount in field 1 and the bonus in field 2. ShowAmount splits these and passes them to Show,
 * which restarts the label from its resting place.
 */
#include "module/story/StepGains.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "engine/actions/Actions.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/PartOf.h"

std::vector<std::string> GetGainsToShow(std::string_view award) {
  const Fields items(award, ",");
  std::vector<std::string> gains(items.begin(), items.end());
  std::ranges::stable_sort(gains, std::greater(), [](const std::string& item) { return item[0]; });
  // A new card or item is shown before all else.
  const bool bringsThing = award.find_first_of("CD") != award.npos;
  // With A_100,B_50,C_7 the sort gives C_7,B_50,A_100, and the two inserts turn that into
  // C_7,M,B_50,N,A_100.
  gains.insert(gains.begin() + (bringsThing ? 1 : 0), "M");
  gains.insert(gains.end() - 1, "N");
  // The last one is only told if it was paid.
  if (gains.back().size() == 1) gains.pop_back();
  return gains;
}

GainLabels::GainLabels(ZAVUILogicExtend& screen)
    : labels{{{{screen, "node_award_1"}, {}},
              {{screen, "node_award_2"}, {}},
              {{screen, "node_award_3"}, {}},
              {{screen, "node_award_4"}, {}}}} {}

void GainLabels::ShowAmount(Meter meter, std::string_view item) {
  const Fields fields(item, "_");
  if (fields.Number(2) == 0) return Show(meter, fmt::format("+{}", fields[1]));
  Show(meter, fmt::format("+{}(", fields[1]), fmt::format("+{})", fields[2]));
}

void GainLabels::Show(Meter meter, std::string_view text, std::string_view bonus) {
  auto& [node, rest] = labels[meter];
  // Read only at the first showing, because a later call may find the label halfway through its
  // rise.
  if (!rest) rest = node->GetPosition();
  SetText(*node, "lbl_gain", text);
  SetText(*node, "lbl_bonus", bonus);
  for (const char* part : {"lbl_bonus", "spt_bonus"}) PartOf(*node, part)->SetVisible(!bonus.empty());
  node->StopAllActions();
  node->SetPosition(*rest);
  node->SetScale(1);
  node->SetOpacity(255);
  node->SetVisible(true);
  node->RunAction(
      Sequence(BackOut(ScaleTo(0.1, 1.5F)), Delay(0.3), MoveBy(0.2, {0, 80}), MoveBy(0.1, {0, 20}), Hide()));
  node->RunAction(Sequence(Delay(0.3), FadeOut(0.5)));
}
