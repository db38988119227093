#pragma once

namespace YRServerBridge {

/// The server names the friends that have farms in pieces, which gather until the farm closes. What the
/// farm's model holds stays until the next piece.
void clearFriendTab();

}  // namespace YRServerBridge
