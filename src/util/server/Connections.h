#pragma once

#include <string_view>

#include "module/login/DisconnectionDialog.h"
#include "platform/bytes/ZAVByteArray.h"

/// The connections to the game server and to the chat server as the game uses them, and the moments when a
/// session breaks: the dialog of a lost connection, the reconnect, the logout and the restart.
namespace YRUtils {

// Connecting, to the addresses that the web login has brought. The events of a connection carry its name.
inline constexpr std::string_view gameConnection = "game_server", chatConnection = "chat_server";
void CreateMainThread();
void CreateChatThread();
bool CheckMainConnectionValid();
bool CheckChatConnectionValid();

// How the player has logged in: with an account, or on trial.
void SetLoginByAcc();
void SetLoginByIden();
bool GetLoginIsAcc();
/// Logs in at the web server as the trial player of this device.
void LogInOnTrial();
/// The login screen starts the channel SDK's login only once.
void SetSdkIsLoginGame(bool started);
bool GetSdkIsLoginGame();
void OnSdkLoginGame();
/// Logs out, so that the player can log in anew.
void ReLoginGame();

// A lost connection.
/// Closes all screens and opens the dialog over the main scene; only shows the new kind when it is open.
void ShowNetWorkDisconnected(Disconnection kind);
void DelayOpenSessionExpiredLogic();
void OpenSessionExpiredLogic();
/// The notice that the account has logged in elsewhere; a timer's callback.
void DelayOpenRomoteLoginLogic();
/// True from the login of a reconnect to its reply.
void SetIsReconnectingServer(bool reconnecting);
bool GetIsReconnectingServer();
bool TryReconnect();
/// The program is back from the background: is the session still there?
void applicationWillEnterForeground();

// A restart: of the whole program from the main scene, else back to the login screen.
void RestartGame();
/// True while the game starts anew: messages that still arrive are ignored.
bool GetIsRestart();
void TriggerRestartGame();
void BackToLoginViewByLogout();

}  // namespace YRUtils
