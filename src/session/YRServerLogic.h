#pragma once

#include <string_view>

#include "framework/Need.h"
#include "util/payment/OwedPrizes.h"

struct ZAVAppstoreIAPReceiptInfo;

/// The logic without a screen that owns the game session from the loading screen to the end of the run. It
/// logs in and reconnects, hears every push of the server, and answers what no screen may be there for.
class YRServerLogic final : public ZAVLogicExtend {
 public:
  /// The loading screen starts it, once a run.
  static void Start();
  void RegisterCallback() override;
  void OnDestroy() override;

  /// Enters the game after the login.
  void EnterGame();
  /// The game did not answer to that in time. The main scene asks the player to try again, and clears this.
  bool isEntryLate = false;

 private:
  UntilKnown prizes{*this, [] { return !The<OwedPrizes>().AreDue(); },
                    [] { The<OwedPrizes>().ClaimAgain(); }};

  // Login and reconnect.
  void OnLoginAnswered(ZAVByteArray& pack);
  void OnGameEntered(ZAVByteArray& pack);
  void OnEntryLate();
  void OnSocketConnected(std::string_view connection);
  void OnSocketConnectFail(std::string_view connection);
  void OnSocketClose(std::string_view connection);  // by whichever side
  void OnSocketLost(std::string_view connection);
  void NetConnectionTimeOut();

  // Replies that count wherever the player is.
  void OnDuel(ZAVByteArray& pack);
  void OnBattle(ZAVByteArray& pack);
  void OnLevelAwards(ZAVByteArray& pack);

  // The app store.
  void OnReceiveAppstoreReceipt(const ZAVAppstoreIAPReceiptInfo& receipt);
  void OnReceiptChecked(ZAVByteArray& pack);
};
