#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/nodes/CZAVTextField.h"
#include "framework/ZAVUILogicExtend.h"

/// A phone number that the player types twice. It stays a text, since it may begin with a 0, and is never
/// logged.
class PhoneNumber {
 public:
  PhoneNumber(ZAVUILogicExtend& screen, const char* field, const char* again)
      : number(screen, field), confirmation(screen, again) {}

  /// Nothing until both are the same eleven digits; the player is told what is wrong.
  std::optional<std::string> Take();

 private:
  Child<CZAVTextField> number, confirmation;
};
