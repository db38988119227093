#pragma once

#include <string_view>

/// What the signature's window calls on the editor, "YRRoleSignaturePopLogic", right after opening it.
struct SignatureEditor {
  virtual ~SignatureEditor() = default;
  virtual void SetCurrentText(std::string_view signature) = 0;
};
/// What the editor calls on the profile, "YRRoleInfoLogic".
struct ShowsSignature {
  virtual ~ShowsSignature() = default;
  virtual void updateSignature(std::string_view signature) = 0;
};
