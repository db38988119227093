#pragma once

#include <functional>

#include "data/cache/YRMansionFarmCacheModel.h"
#include "framework/ZAVUILogicExtend.h"

namespace Farm {

/// Visits on friends' farms: the panel in which the player chooses one, whose farm it is, and the way home.
/// The farm changes hands when the server lets her in, so that nobody's plots ever stand under another's
/// name.
class Neighbours {
 public:
  struct Calls {
    std::function<void()> leave;   // before she chooses whom to visit
    std::function<void()> arrive;  // another farm is on show
  };
  Neighbours(ZAVUILogicExtend& farm, Calls calls);

  bool IsVisit() const { return !GetHost().empty(); }
  const std::string& GetHost() const { return shown.friendName; }
  /// The server has let her in somewhere.
  bool HasArrived() const { return hasArrived; }
  /// For her own farm the name is "".
  void GoTo(const FarmFriend& host);
  /// Asks for the plots of where she is or is going. With a new connection the model knows nothing of the
  /// farm any more, not even whose it is. What she sees stays until it is known anew.
  void LookAgain();
  /// The plots of the farm have come.
  void OnPlots();

 private:
  ZAVUILogicExtend& farm;
  const Calls calls;
  YRMansionFarmCacheModel& model = YRCacheManager::GetMansionFarmCacheModel();
  FarmFriend shown, next;  // where she is, and where she is going
  bool hasArrived = false;
  bool isUnderWay = false;             // until she is let in, or is not
  std::vector<FarmPlotPtr> plotsLeft;  // which the model has until it is told of the next ones
  bool isPanelWanted = false;          // until she sends it away; an answer may come after that
  bool isPanelOut = false;

  void AskForPlots();
  void Arrive();
  /// To the others who look at the farm: its message board, the mansion.
  void TellWhose();
  void ShowWhose();
  void ShowHost(const FarmFriend& host);
  void ShowHeader(bool isVisit);
  /// Of whom the player has come to the farm from the mansion.
  FarmFriend HostOfMansion() const;

  void SlideIn();
  void SlideOut();
};

}  // namespace Farm
