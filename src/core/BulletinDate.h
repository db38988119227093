#pragma once

#include <cstdint>
#include <string>

/// Whether an announcement is due: "2030-01-01 10:00:00_2030-01-08 10:00:00" in the device's own time, both
/// ends included. Without a time a date means noon. A text that is no such window announces nothing.
bool IsAnnouncedNow(const std::string& bulletinDate, std::int64_t nowInSeconds);
