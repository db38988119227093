#pragma once

#include <string_view>

/// The player's role has a new name: tells all who know the old one.
void TakeNewRoleName(std::string_view name);
