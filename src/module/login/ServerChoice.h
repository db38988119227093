#pragma once

#include <string>

class CZAVNode;
class YRServerListJsonModel;
struct ServerRow;

/// The device no longer remembers the server that she last played on when it is not on offer any more.
void ForgetClosedServer(const YRServerListJsonModel& servers);

/// Whether the login leads to a server already.
bool IsServerSettled();
/// Leads it to the one that she last played on, else to the first on offer.
void ProposeServer(const YRServerListJsonModel& servers);
/// What tells her where it leads.
std::string DescribeServer(bool isHerChoice);

/// Marks a new or a busy server; nothing for no server.
void ShowServerBadge(CZAVNode& around, const ServerRow* server);
