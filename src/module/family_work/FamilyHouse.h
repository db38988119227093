#pragma once

#include <string_view>

#include "module/family/FamilyScreen.h"
#include "protocol/requests/FamilyWork.h"
#include "util/Screen.h"

/// A house of the family where members have something to do each day, and where they read what the others
/// have done lately. A tap on the way out leads back to the family.
class FamilyHouse : public ZAVUILogicExtend, public FamilyScreen {
 protected:
  /// The kinds of its news, joined by ",", and the event that there may be more.
  FamilyHouse(std::string_view newsKinds, std::string_view hasNews);

 private:
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> contribution{*this, "lbl_contribute"};

  const std::string_view newsKinds;
  bool areNewsShown = false;
  UntilKnown news{*this, [this] { return areNewsShown; }, [this] { AskForNews(); }};

  void AskForNews() { AskQuietly(YRBridge::SendFamilyNewsQuery_1416, newsKinds); }
  void ShowNews(const YRBridge::FamilyNews_1416& told);
  void ShowContribution();
};
