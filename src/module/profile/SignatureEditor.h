#pragma once

#include <string_view>

/// The calls of the signature's window to the editor, "YRRoleSignaturePopLogic", right after opening it.
struct SignatureEditor {
  virtual ~SignatureEditor() = default;
  virtual void SetCurrentText(std::string_view signature) = 0;
};
/// The calls of the editor to the profile, "YRRoleInfoLogic".
struct ShowsSignature {
  virtual ~ShowsSignature() = default;
  virtual void updateSignature(std::string_view signature) = 0;
};
