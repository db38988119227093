#pragma once

#include <map>
#include <string>
#include <string_view>

/// The fields of a web request by name.
using Form = std::map<std::string, std::string, std::less<>>;

/// "name=value&name=value", names and values URL-encoded.
std::string EncodeForm(const Form& form);
std::string UrlEncode(std::string_view text);
