#pragma once

#include <memory>
#include <string_view>

#include "framework/ReplyWait.h"
#include "net/ZAVSocketTCP.h"

/// Holds the connections to the game server and to the chat server: `The<ZAVSockets>()`. Each connect makes a
/// new one in place of the old.
class ZAVSockets {
 public:
  ZAVSockets();

  void ConnectGameServer(std::string_view name, std::string_view host, std::string_view port, bool retry);
  void ConnectChatServer(std::string_view name, std::string_view host, std::string_view port, bool retry);
  void CloseGameServerSocket();
  void CloseChatServerSocket();
  bool CheckIsGameSocketConnected() const;
  bool CheckIsChatSocketConnected() const;

  /// Until the login on a new connection is answered only the login itself goes out. What is asked meanwhile
  /// waits for it, but for payments: the player may have thought better of it.
  void SendToGameServer(ZAVByteArray pack, bool isQuery = false);
  void SendToChatServer(ZAVByteArray pack);
  /// Of the game connection, with the answer to the login; the chat connection never has a key.
  void SetKey(std::string_view key);

  const ZAVSocketTCP* GetGameSocket() const { return gameSocket.get(); }
  const ZAVSocketTCP* GetChatSocket() const { return chatSocket.get(); }

 private:
  std::unique_ptr<ZAVSocketTCP> gameSocket, chatSocket;
  bool hasLogin = false, isLoggedIn = false;

  void Send(AskedRequest request, ZAVByteArray pack);
};
