#pragma once

#include <string_view>

/// Whether the player has what a trade takes, as an award text: "D_1004_2" are two of item 1004. What she
/// cannot be asked for by its letter counts as there.
bool HasGoodsToTrade(std::string_view good);
