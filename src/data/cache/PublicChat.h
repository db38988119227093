#pragma once

#include <deque>

#include "data/cache/YRChatModel.h"

using ChatList = std::deque<ChatPtr>;

/// The latest lines of the public channels, which `YRChatManager` keeps.
struct PublicChat {
  ChatList all, league, system;
  ChatList gois, bottom;  // what rolls by at the top, and above the bottom bar
  bool showNewLeagueMsgIcon = false;
};
