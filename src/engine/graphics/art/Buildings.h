#pragma once

#include <string>
#include <string_view>

/// A building of the palace, as SVG shapes of 200 x 150 points without a background. A word of its name says
/// which one: the great hall of promotions, the treasure tower, the city gate ...
/// "palace/12" is that of an official rank.
std::string DrawBuilding(std::string_view name);
