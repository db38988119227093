#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// Players who have a fragment that ours wants.
namespace YRBridge {

/// By the item's id: some that the server picks, or those of a name.
inline constexpr QueryRequest<1181, std::int16_t> SendFragmentHoldersQuery_1181;
inline constexpr QueryRequest<1181, std::int16_t, std::string_view> SendFragmentHolderSearch_1181;

struct FragmentHolder {
  std::string roleName;
  std::int16_t roleLv;
  std::uint8_t gender;
  std::int32_t vc;  // silver
  std::int32_t minAttack, maxAttack;
  std::string head_info;
  std::uint8_t vip_level;
  std::int32_t role_id;
  std::uint8_t camp_id;
  std::int32_t winNum, failNum;
  std::uint8_t isShowLow;  // 1: there is hardly a chance
};
struct FragmentHolders {
  std::int16_t unused;
  Counted<std::uint8_t, FragmentHolder> holders;
};

}  // namespace YRBridge
