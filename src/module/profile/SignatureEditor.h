#pragma once

#include <string_view>

/// The editor as the signature's window calls it, "YRRoleSignaturePopLogic", right after opening it.
struct SignatureEditor {
  virtual ~SignatureEditor() = default;
  virtual void SetCurrentText(std::string_view signature) = 0;
};
