/*
 * Checks the two typed texts and either returns the number or shows one notice.
 */
#include "util/ui/PhoneNumber.h"

#include <algorithm>

#include "common/Notices.h"

std::optional<std::string> PhoneNumber::Take() {
  constexpr std::size_t digits = 11;
  const auto refuse = [](std::string_view key) { return YRUtils::ShowNotice(key), std::nullopt; };
  const std::string typed(number->GetString()), again(confirmation->GetString());
  const bool isNumber =
      typed.size() == digits && std::ranges::all_of(typed, [](char one) { return one >= '0' && one <= '9'; });
  // The order decides which notice comes: an empty field is not eleven digits either, so it must
  // be tested before the format.
  if (typed.empty()) return refuse("phone_num_is_empty");
  if (!isNumber) return refuse("phone_num_format_err");
  if (again.empty()) return refuse("phone_num_confirm_is_empty");
  if (typed != again) return refuse("phone_num_match_err");
  return typed;
}
