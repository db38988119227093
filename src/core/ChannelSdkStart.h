#pragma once

/// Starts the SDK of the store or publisher through which some builds log in and pay. Such a build has a file
/// "core/proxy/<platform id>" with the parameters of its plug-ins, a JSON object of texts. False when there
/// is none and the start-up need not wait; otherwise the update screen hears when the SDK is ready.
bool InitSDKProxy();
