/*
 * Takes in the server's messages about princes. A handler writes what arrived into the prince
 * cache and then raises an event, so that whoever listens finds the new data when it reads the
 * cache. The handlers keep no state of their own, and the table at the end ties them to their
 * message numbers.
 */
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "define/Events.h"
#include "session/Pushes.h"

/// The player's princes, and the one who is on the way.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetPrinceInfoCacheModel;
using ZAVAppUtil::CreateAndSendUserDefinedEvent;

// The event comes once, after the whole list is stored, and also for an empty list.
void OnPrinces(const Counted<std::int32_t, PrinceInfo>& princes) {
  for (const PrinceInfo& prince : princes)
    GetPrinceInfoCacheModel().UpdatePrinceInfo(prince.princeID, prince);
  CreateAndSendUserDefinedEvent(YRDefine::Event::PrinceInfoChanged);
}

// OnLessons unpacks this by position, so the order of the members matters there.
struct CoursesOfPrince {
  std::int64_t prince;
  Counted<std::int32_t, PrinceCourse> courses;
};

void OnLessons(const Counted<std::int32_t, CoursesOfPrince>& princes) {
  for (const auto& [prince, courses] : princes)
    GetPrinceInfoCacheModel().UpdatePrinceCourseInfo(prince, courses);
  CreateAndSendUserDefinedEvent(YRDefine::Event::PrinceClassInfoChanged);
}

struct DressesOfPrince {
  std::int64_t prince;
  Counted<std::int32_t, PrinceDress> dresses;
};

void OnAttires(const Counted<std::int32_t, DressesOfPrince>& princes) {
  for (const auto& [prince, dresses] : princes)
    GetPrinceInfoCacheModel().UpdatePrinceClothInfo(prince, dresses);
  CreateAndSendUserDefinedEvent(YRDefine::Event::prince_cloth_change_event);
}

// Only ids arrive, so default-constructed values replace what the cache holds for the prince and
// his clothes.
void OnPrincesRemoved(const Counted<std::int32_t, std::int64_t>& gone) {
  for (const std::int64_t prince : gone) {
    GetPrinceInfoCacheModel().UpdatePrinceInfo(prince, {});
    GetPrinceInfoCacheModel().UpdatePrinceClothInfo(prince, {});
  }
  CreateAndSendUserDefinedEvent(YRDefine::Event::PrinceInfoChanged);
}

void OnBirth(const PrinceBearInfo& birth) {
  GetPrinceInfoCacheModel().UpdateBearInfo(birth);
  CreateAndSendUserDefinedEvent(YRDefine::Event::prince_bear_info_change_event);
}

// Entries without a handler change no cache here; they carry only their effects.
const Pushes princePushes{
    {3208, OnPrinces, {.startupStep = true}},
    {3209, OnLessons, {.startupStep = true}},
    {3210, OnAttires, {.startupStep = true}},
    {3211, OnPrincesRemoved},
    {3212, OnBirth},
    // The answers to what the princes' state is asked with; the state itself comes as above.
    {1651, {.startupStep = true}},
    {1658, {.startupStep = true}},
    {1661, {.startupStep = true}},
    {1663, {.startupStep = true}},
};

}  // namespace
}  // namespace YRServerBridge
