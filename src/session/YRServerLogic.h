#pragma once

#include <string_view>

#include "framework/ZAVLogicExtend.h"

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
  void PostMessage_1003();
  /// The game did not answer to that in time. The main scene asks the player to try again, and clears this.
  bool msg_1003_notreceived_intime = false;

 private:
  // Login and reconnect.
  void OnReceiveMessage_1000(ZAVByteArray& pack);
  void OnReceiveMessage_1003(ZAVByteArray& pack);
  void Msg1003NotReceivedInTime();
  void OnSocketConnected(std::string_view connection);
  void OnSocketConnectFail(std::string_view connection);
  void OnSocketClose(std::string_view connection);  // by whichever side
  void OnSocketLost(std::string_view connection);
  void NetConnectionTimeOut();

  // Replies that count wherever the player is.
  void OnReceiveServerMsg_1171(ZAVByteArray& pack);
  void OnReceiveServerMsg_1172(ZAVByteArray& pack);
  void OnReceiveServerMsg_1129(ZAVByteArray& pack);

  // The app store.
  void OnReceiveAppstoreReceipt(const ZAVAppstoreIAPReceiptInfo& receipt);
  void OnReceiveServerMsg_1301(ZAVByteArray& pack);
};
