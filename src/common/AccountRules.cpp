/*
 * Tests account texts against fixed rules and returns the key of the first fault met, so the order
 * of the tests decides what the player reads. The keys are literals, so the returned views stay
 * valid after the call. The password and its repeat share the tests for length and characters.
 */
#include "common/AccountRules.h"

#include <algorithm>

namespace {

constexpr std::size_t shortestPassport = 5, shortestPassword = 6, longestField = 15;

// Written out as ranges, so that no locale has a say; the bytes of a UTF-8 letter such as "é" fall
// outside them.
constexpr bool IsAsciiLetter(char c) { return (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z'); }
constexpr bool IsLetterOrDigit(char c) { return IsAsciiLetter(c) || (c >= '0' && c <= '9'); }
constexpr bool IsAddressCharacter(char c) {
  return IsLetterOrDigit(c) || c == '.' || c == '%' || c == '+' || c == '-';
}

std::string_view LengthFault(std::string_view password) {
  if (password.size() < shortestPassword) return "password_len_short";
  return password.size() > longestField ? "password_len_long" : "";
}

std::string_view PasswordFormatFault(std::string_view password) {
  return std::ranges::all_of(password, IsLetterOrDigit) ? "" : "password_format_err";
}

}  // namespace

namespace AccountRules {

std::string_view PassportFault(std::string_view passport) {
  if (passport.empty()) return "passport_is_empty";
  if (passport.size() < shortestPassport) return "passport_len_short";
  if (passport.size() > longestField) return "passport_len_long";
  // At least one letter is needed: "anna1" passes, "12345" does not.
  const bool good =
      std::ranges::all_of(passport, IsLetterOrDigit) && std::ranges::any_of(passport, IsAsciiLetter);
  return good ? "" : "passport_format_err";
}

std::string_view PasswordFault(std::string_view password, std::string_view passport) {
  if (password.empty()) return "password_is_empty";
  if (const std::string_view fault = LengthFault(password); !fault.empty()) return fault;
  return password == passport ? "password_equal_passport" : PasswordFormatFault(password);
}

std::string_view RepeatFault(std::string_view repeat, std::string_view password, bool passwordAccepted) {
  if (repeat.empty()) return "confirm_pwd_is_empty";
  // While the password itself is not accepted, a mismatch is not told, and the repeat is judged
  // only by its own length and characters.
  if (passwordAccepted && repeat != password) return "confirm_pwd_err";
  const std::string_view fault = LengthFault(repeat);
  return fault.empty() ? PasswordFormatFault(repeat) : fault;
}

std::string_view EmailFault(std::string_view address) {
  if (address.empty()) return "email_is_empty";
  const std::size_t at = address.find('@'), dot = address.rfind('.');
  const bool good = at != std::string_view::npos && at > 0 && dot != std::string_view::npos && dot > at + 1 &&
                    std::ranges::all_of(address.substr(0, at), IsAddressCharacter) &&
                    std::ranges::all_of(address.substr(at + 1), IsAddressCharacter) &&
                    address.size() - dot > 2 && std::ranges::all_of(address.substr(dot + 1), IsLetterOrDigit);
  return good ? "" : "email_format_err";
}

}  // namespace AccountRules
