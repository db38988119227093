#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"

/// Members who act for the family.
namespace YRBridge {

inline constexpr Request<1418> SendDelegateApplication_1418;

inline constexpr QueryRequest<1419> SendDelegateApplicantsQuery_1419;
struct DelegateApplicant {
  std::int32_t roleid;
  std::string name;
  std::int16_t lv;
  std::uint8_t sex;
  std::string head;
  std::uint8_t vip;
  std::uint8_t duty;  // post in the family
  std::int32_t maxContribut;
  std::int32_t leftContibute;
  std::int32_t cost;
  std::int32_t time;
  std::uint8_t state;
};
struct DelegateApplicants_1419 {
  std::int16_t pending;
  Counted<std::int32_t, DelegateApplicant> applicants;
};

/// Passes (1) or rejects (2) the applicant with that name.
inline constexpr Request<1420, std::uint8_t, std::string_view> SendDelegateApplicantAnswer_1420;
struct DelegateApplicantAnswer_1420 {
  std::uint8_t verdict;
  std::string name;
  std::int16_t pending;  // applications that are left
};

}  // namespace YRBridge
