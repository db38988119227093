#pragma once

#include <string>

class CZAVNode;
class YRServerListJsonModel;
struct ServerRow;

/// Settles which game server the login leads to: the one that the player has chosen, else the one that she
/// last played on, else the first on offer. Gives the line that tells her.
std::string SettleServer(const YRServerListJsonModel& servers);

/// Marks a new or a busy server; nothing for no server.
void ShowServerBadge(CZAVNode& around, const ServerRow* server);
