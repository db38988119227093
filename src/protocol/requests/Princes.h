#pragma once

#include <cstdint>
#include <string_view>

#include "net/Request.h"

/// Princes: conceived, born, named, taught and dressed. Their state comes as pushes; the replies say little.
namespace YRBridge {

inline constexpr Request<1650> SendConception_1650;
/// Completes a birth that is due.
inline constexpr Request<1651> SendBirth_1651;
/// Ends the pregnancy. It takes an item, or buys it.
inline constexpr PaidRequest<1652> SendPregnancyEnd_1652;
/// Turns the unborn boy into a girl, or the girl into a boy, at the same price.
inline constexpr PaidRequest<1653> SendUnbornGender_1653;
inline constexpr Request<1655, std::string_view> SendPrinceName_1655;
/// A prince and two numbers; no screen sends it.
inline constexpr Request<1656, std::int64_t, std::int16_t, std::int32_t> SendPrinceUnused_1656;

/// Takes a prince into battle, or out of it again: 1 and 2.
inline constexpr Request<1664, std::int64_t, std::uint8_t> SendBattlePrince_1664;

// His lessons.
/// The courses of that prince, or of all for 0.
inline constexpr QueryRequest<1658, std::int64_t> SendLessonsQuery_1658;
/// How far he has come in each course.
inline constexpr QueryRequest<1665, std::int64_t> SendLessonLevelsQuery_1665;
/// Sends him to a lesson of the course.
inline constexpr Request<1657, std::int64_t, std::uint8_t> SendLesson_1657;
/// Ends the lesson that he is in at once.
inline constexpr PaidRequest<1654, std::int64_t> SendLessonFinish_1654;
// Two more questions of the start, both with 0 for all princes.
inline constexpr QueryRequest<1661, std::int64_t> SendAllAttiresQuery_1661;
inline constexpr QueryRequest<1663, std::int64_t> SendPrincesQuery_1663;

struct PrinceAttireOrder {
  std::int16_t dressId;
  std::int16_t day;  // 0 for what he owns already
};
/// The prince puts these on, which he owns.
inline constexpr Request<1660, std::int64_t, Counted<std::uint8_t, PrinceAttireOrder>> SendAttireWear_1660;
/// The same when some of them have days and are bought before.
inline constexpr PaidRequest<1660, std::int64_t, Counted<std::uint8_t, PrinceAttireOrder>>
    SendAttirePurchase_1660;
/// Renews a prince's attire for that many days.
inline constexpr PaidRequest<1659, std::int64_t, std::int16_t, std::int16_t> SendAttireRenewal_1659;
/// What is in the prince's wardrobe? The kind is always 0.
inline constexpr QueryRequest<1662, std::int64_t, std::uint8_t> SendAttiresQuery_1662;

}  // namespace YRBridge
