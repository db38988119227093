#pragma once

#include <string>
#include <string_view>

/// The marked-up lines of a swept gate: which one it was, and what it has brought.
std::string ConvertMon2Format(int gateId);
std::string ConvertAwards2Format(std::string_view awards);
