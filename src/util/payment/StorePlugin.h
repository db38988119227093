#pragma once

/// A partner's store has accounts of its own, and its plug-in reports when the player has logged out there.
/// The scenes from the choice of a role on hear it:
///
///     OnEvent(The<BuildSettings>().storeLogoutEvent, [] { YRUtils::OnStorePluginLogout(); });
namespace YRUtils {

/// Leads the store to its login and restarts the game.
void OnStorePluginLogout();

}  // namespace YRUtils
