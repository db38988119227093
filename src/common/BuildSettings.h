#pragma once

#include <string>

/// What each store's or developer's build sets for itself, beside its version and platform in
/// `platform/proxy/Build.h`. Read with `The<BuildSettings>()`; which stores can do what is in
/// `resources/defines.json`.
struct BuildSettings {
  /// Where the maker's pages for players lie.
  std::string downloadServer = "https://example.com";
  /// The store of a phone carrier, by its key in `resources/defines.json`. Its user centre has a name of its
  /// own.
  std::string carrierStore = "silkroad";
  /// By this event the plug-in of a store with accounts of its own says that the player has logged out there.
  std::string storeLogoutEvent = "event_tn_logout";
  /// Where players meet outside the game, by the kind of their device.
  struct {
    std::string onAndroid = "8620 1174", elsewhere = "8620 1175";
  } communityGroup;

  /// The game server that the developer screen connects to, and the session it shows there.
  struct {
    std::string host = "127.0.0.1", port = "9000", session = "developer";
  } development;
};
