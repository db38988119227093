#pragma once

#include <string_view>

#include "common/Period.h"

/// A part of the day, such as "12:00-14:00", on the day that the server's clock shows. Both ends belong to
/// it, the last one for its whole second.
Period HoursToday(std::string_view text);
