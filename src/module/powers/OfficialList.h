/*
 * Extends a list of opponents by what officials have: title, renown and a range of attack.
 * ShowOpponent is final and fills each cell, while a derived list can change only the chance
 * shown, through ShowHope. The row type must offer the fields read here and suit PlayerOf.
 */
#pragma once

#include <fmt/format.h>

#include <string_view>

#include "util/people/Ranks.h"
#include "util/Screen.h"
#include "util/ui/cards/CardFaceParts.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/Meters.h"
#include "util/ui/OpponentList.h"
#include "util/ui/rows/PlayerOf.h"

/// Officials whom the player can challenge, with their rank and renown.
template <class Official>
class OfficialList : public OpponentList<Official> {
 protected:
  OfficialList() : OpponentList<Official>("datagrid_palace_fight_player") {}

  /// What the player can hope for.
  virtual void ShowHope(CZAVDataGrid& cell, const Official&) const {
    // Hidden unless a list overrides this; an override takes over the node's visibility as well.
    PartOf(cell, "node_chance")->SetVisible(false);
  }

 private:
  void ShowOpponent(CZAVDataGrid& cell, const Official& official) final {
    SetText(cell, "lbl_title", YRUtils::GetRankAndTitle(official.rank, official.gender));
    ShowHope(cell, official);
    YRUIUtils::ShowPlayer(*PartOf(cell, "node_role_info"), PlayerOf(official));
    YRUIUtils::SetDataLabelInAttrNode(
        *PartOf(cell, "datagrid_attack"),
        ValueRange{static_cast<double>(official.minAttack), static_cast<double>(official.maxAttack)});
    YRUIUtils::SetRenown(*PartOf(cell, "datagrid_renown"), official.rank, official.tokenNum);
  }
};
