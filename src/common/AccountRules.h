#pragma once

#include <string_view>

/// What an account name, a password and an e-mail address may look like. Each rule gives the key of the text
/// that says what is wrong, "" when nothing is. Lengths are counted in bytes.
namespace AccountRules {

std::string_view PassportFault(std::string_view passport);
std::string_view PasswordFault(std::string_view password, std::string_view passport);
/// The password typed again; it is compared only with one that is accepted itself.
std::string_view RepeatFault(std::string_view repeat, std::string_view password, bool passwordAccepted);
std::string_view EmailFault(std::string_view address);

}  // namespace AccountRules
