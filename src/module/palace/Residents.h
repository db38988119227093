#pragma once

#include <fmt/format.h>

#include <cstdint>
#include <string>
#include <string_view>

#include "common/ServerTime.h"

/// Whether somebody's time in a palace, in server seconds, began two days ago or earlier. Her tag says so.
inline bool HasSettled(std::int64_t since) {
  constexpr std::int64_t twoDays = 172'800;
  return YRUtils::GetCurrServerTime() / 1000 - since >= twoDays;
}

/// The tags and boards of those who live in a palace.
inline std::string ResidentPicture(std::string_view name) {
  return fmt::format("MIRELOT_M_RES/image/misc_new/spt/spt_promotion_{}.png", name);
}
