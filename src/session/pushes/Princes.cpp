#include "data/cache/YRPrinceInfoCacheModel.h"
#include "define/Events.h"
#include "session/Pushes.h"

/// The player's princes, and the one who is on the way.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetPrinceInfoCacheModel;
using ZAVAppUtil::CreateAndSendUserDefinedEvent;

void ReceivedSocketMsg_3208(const Counted<std::int32_t, PrinceInfo>& princes) {
  for (const PrinceInfo& prince : princes)
    GetPrinceInfoCacheModel().UpdatePrinceInfo(prince.princeID, prince);
  CreateAndSendUserDefinedEvent(YRDefine::Event::PrinceInfoChanged);
}

struct CoursesOfPrince {
  std::int64_t prince;
  Counted<std::int32_t, PrinceCourse> courses;
};

void ReceivedSocketMsg_3209(const Counted<std::int32_t, CoursesOfPrince>& princes) {
  for (const auto& [prince, courses] : princes)
    GetPrinceInfoCacheModel().UpdatePrinceCourseInfo(prince, courses);
  CreateAndSendUserDefinedEvent(YRDefine::Event::PrinceClassInfoChanged);
}

struct DressesOfPrince {
  std::int64_t prince;
  Counted<std::int32_t, PrinceDress> dresses;
};

void ReceivedSocketMsg_3210(const Counted<std::int32_t, DressesOfPrince>& princes) {
  for (const auto& [prince, dresses] : princes)
    GetPrinceInfoCacheModel().UpdatePrinceClothInfo(prince, dresses);
  CreateAndSendUserDefinedEvent(YRDefine::Event::prince_cloth_change_event);
}

void ReceivedSocketMsg_3211(const Counted<std::int32_t, std::int64_t>& gone) {
  for (const std::int64_t prince : gone) {
    GetPrinceInfoCacheModel().UpdatePrinceInfo(prince, {});
    GetPrinceInfoCacheModel().UpdatePrinceClothInfo(prince, {});
  }
  CreateAndSendUserDefinedEvent(YRDefine::Event::PrinceInfoChanged);
}

void ReceivedSocketMsg_3212(const PrinceBearInfo& birth) {
  GetPrinceInfoCacheModel().UpdateBearInfo(birth);
  CreateAndSendUserDefinedEvent(YRDefine::Event::prince_bear_info_change_event);
}

const Pushes princePushes{
    {3208, ReceivedSocketMsg_3208, {.startupStep = true}},
    {3209, ReceivedSocketMsg_3209, {.startupStep = true}},
    {3210, ReceivedSocketMsg_3210, {.startupStep = true}},
    {3211, ReceivedSocketMsg_3211},
    {3212, ReceivedSocketMsg_3212},
    // The answers to what the princes' state is asked with; the state itself comes as above.
    {1651, {.startupStep = true}},
    {1658, {.startupStep = true}},
    {1661, {.startupStep = true}},
    {1663, {.startupStep = true}},
};

}  // namespace
}  // namespace YRServerBridge
