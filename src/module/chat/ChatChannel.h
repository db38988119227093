#pragma once

#include <string_view>

namespace ChatChannel {

/// Sends a line to where it is heard now: to the partner of the open private conversation, else to the tab's
/// channel. The line comes back from the chat server and is shown then. False, with a notice, when it is too
/// long or that server away; the line may be worth keeping.
bool Say(int tab, std::string_view line);

}  // namespace ChatChannel
