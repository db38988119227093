#pragma once

#include <string_view>

/// Whether an app version such as "1.2.9" is older than another: part by part as numbers, so 1.10 is newer
/// than 1.9. What is missing or no number counts as 0.
bool IsOlderVersion(std::string_view version, std::string_view other);
