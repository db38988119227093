#pragma once

#include <string_view>

/// The editor as the signature's window calls it, "YRRoleSignaturePopLogic", right after opening it.
struct SignatureEditor {
  virtual ~SignatureEditor() = default;
  virtual void SetCurrentText(std::string_view signature) = 0;
};
/// The profile as the editor calls it, "YRRoleInfoLogic".
struct ShowsSignature {
  virtual ~ShowsSignature() = default;
  virtual void updateSignature(std::string_view signature) = 0;
};
