/*
 * Moves the client's copy of the server time on with each scheduled tick and hangs the periodic
 * work on it. Meters follow every tick, badges every fifth, and the server query, the date and the
 * princes every thirtieth. Replies and events only store times here; the ticks compare them with
 * the clock. The clock counts milliseconds, while treasures and births come in seconds, so
 * comparisons have to convert.
 */
#include "session/ServerClock.h"

#include <algorithm>
#include <utility>

#include "common/Notices.h"
#include "common/Period.h"
#include "common/ServerTime.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "define/Events.h"
#include "define/Logics.h"
#include "define/Values.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"
#include "framework/Need.h"
#include "framework/ScheduleManager.h"
#include "framework/StateChanges.h"
#include "module/mainscene/MainScene.h"
#include "module/treasures/TreasureList.h"
#include "platform/texts/XMLManager.h"
#include "protocol/requests/Mall.h"
#include "protocol/requests/Princes.h"
#include "protocol/requests/Session.h"
#include "protocol/requests/Treasures.h"
#include "session/Pushes.h"
#include "util/payment/FreeVisits.h"
#include "util/server/Connections.h"

namespace {

constexpr std::int64_t second = 1000, minute = 60 * second;
constexpr int ticksOfBigCheck = 30, ticksOfBadges = 5;
constexpr std::int64_t coursesStayFresh = 30 * 60 * second;

MainScene* LiveMainScene() { return FindLogic<MainScene>(); }

void OnTreasureTimes(const YRBridge::TreasureTimes& reply) {
  ServerClock::TreasureTimes times;
  for (const auto& [id, readyAt] : reply.treasures) times[id] = readyAt;
  The<ServerClock>().SetTreasureTimes(std::move(times));
}

// Its construction registers the handler. The start-up goes on even when the server refuses the
// query; the times then stay unknown.
const YRServerBridge::Pushes treasureReplies{{1185, OnTreasureTimes, {.startupStep = true}}};

}  // namespace

// The second.

void ServerClock::Tick() { The<ServerClock>().UpdateServerTime(); }

// Schedules before it asks: without a connection the request takes the tick off again, which would
// fail in the other order.
void ServerClock::SyncServerTime() {
  ScheduleManager::Schedule(Tick, 1);
  RequestServerTime();
}

void ServerClock::StopSyncServerTime() { ScheduleManager::UnSchedule(Tick); }

// Back to "unknown" rather than zero, so the next counts are reported whatever they are.
void ServerClock::ResetDataHandler() {
  StopSyncServerTime();
  *this = {};
}

// Without a connection the clock stands still until SyncServerTime is called again. When that
// happens inside a big check, the rest of that tick still runs.
void ServerClock::RequestServerTime() {
  if (YRUtils::CheckMainConnectionValid()) {
    YRBridge::SendServerTimeQuery_1004();
    return;
  }
  WriteLog("==> Stop SyncServerTime !");
  ticks = 0;
  StopSyncServerTime();
}

void ServerClock::UpdateServerTime() {
  const std::int64_t before = YRUtils::GetCurrServerTime();
  const std::int64_t passed = YRUtils::GetExactServerTime() - before;  // hours when the device has slept
  // Whole seconds, and at least one: 2700 ms passed add 2000, 400 ms add 1000. A long sleep is
  // caught up in a single tick.
  const std::int64_t now = before + std::max(second, passed / second * second);
  YRUtils::UpdateCurrServerTime(now);
  if (The<NextChange>().IsDue() || now / minute != before / minute) The<StateChanges>().Tell();
  // Set on the first tick, so that the first big check does not take the change from "" for a new
  // day.
  if (today.empty()) today = YRUtils::GetCurServerDate();

  auto& meters = YRCacheManager::GetStrengthAndEnergyCacheModel();
  meters.UpdateCurStrength();
  meters.UpdateCurEnergy();
  meters.UpdateCurJingLi();

  bool isNewDay = false;
  // The first big check comes with the 31st tick, as the count starts at 0; later ones follow
  // every 30 ticks, since the count leaves this tick as 1.
  if (ticks == ticksOfBigCheck) {
    ticks = 0;
    RequestServerTime();
    // exchange returns a copy of the old date, while the right side is read after the assignment:
    // old against new.
    isNewDay = std::exchange(today, YRUtils::GetCurServerDate()) != today;
    CheckPrinceBearInfoHandler();
    CheckPrinceCourseInfoHandler();
  }
  if (ticks % ticksOfBadges == 0) {
    CheckXuanxiuNumHandler();
    CheckRobTreasureHandler();
  }
  if (isNewDay) BeginDay();
  ++ticks;
}

/// Asks for what the server does not tell by itself.
void ServerClock::BeginDay() {
  // Sent even without a main scene; the server logic listens to it too.
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::newDay);
  auto* const scene = LiveMainScene();
  if (!scene) return;
  scene->SendOnlineAwardQuery_1597();
  Outdate(YRBridge::SendMallLimitsQuery_1164);  // what she has bought today
  YRBridge::SendMallLimitsQuery_1164();
}

// Badges.

void ServerClock::CheckXuanxiuNumHandler() {
  MainScene* scene = LiveMainScene();
  if (!scene) return;  // the cooldowns are told before it is there, and it would never hear of this count
  using namespace YRDefine::xuanxiuType;
  // A negative time rules a tier out. If all three times are 0, they count as not yet told, and
  // the badge changes without a notice.
  int count = 0;
  bool areTimesKnown = false;
  for (const int door : {normal, good, perfect}) {
    areTimesKnown |= YRUtils::GetFreeVisitTime(door) != 0;
    if (YRUtils::GetFreeVisitTime(door) >= 0 && YRUtils::IsVisitFree(door)) ++count;
  }
  const int before = std::exchange(freeSelections, count);
  if (count == before) return;
  // From -1 (never counted) to 0 only the badge is set; from 1 to 2 the player is also told; from
  // 2 to 1 she is not.
  if (count > std::max(before, 0) && areTimesKnown)
    YRUtils::ShowStringTip(XMLManager::GetString("new_chance_to_xuanxiu"));
  scene->SetXuanXiuNum(count);
}

void ServerClock::CheckRobTreasureHandler() {
  if (!treasureTimes) return;
  const int count = static_cast<int>(
      std::count_if(treasureTimes->begin(), treasureTimes->end(),
                    [this](const auto& treasure) { return CheckTreasureCanBeGot(treasure.first); }));
  // An empty readyTreasures equals no number, so even a first count of 0 reaches the screens.
  if (std::exchange(readyTreasures, count) == count) return;
  if (auto* scene = LiveMainScene()) scene->SetDuobaoNum(count);
  if (auto* list = FindLogic<TreasureList>()) list->UpdateGanTanHaoState();
}

// Replaces all times and counts at once, without waiting for the next badge tick.
void ServerClock::SetTreasureTimes(TreasureTimes times) {
  treasureTimes = std::move(times);
  CheckRobTreasureHandler();
}

// Ignored until the full list has come, since one entry alone would pass for all of them. The
// badge follows at the next count.
void ServerClock::UpdateRobTreasureCD(int treasureId, std::int64_t seconds) {
  if (treasureTimes) (*treasureTimes)[treasureId] = seconds;
}

bool ServerClock::CheckTreasureCanBeGot(int treasureId) const {
  if (!treasureTimes) return false;
  const auto found = treasureTimes->find(treasureId);
  // 0 means not being composed, so it must not pass for a time long gone. A treasure with 1700 is
  // ready from 1,700,000 ms on.
  return found != treasureTimes->end() && found->second > 0 &&
         found->second * second <= YRUtils::GetCurrServerTime();
}

// Princes.

void ServerClock::CheckPrinceBearInfoHandler() {
  constexpr int isExpected = 1;
  const auto& birth = YRCacheManager::GetPrinceInfoCacheModel().GetBearInfo();
  const bool isDue =
      birth.bear_status == isExpected && YRUtils::GetCurrServerTime() / second > birth.birth_time;
  // The flag is set only when the birth is due, and then holds back further requests until the
  // birth information changes.
  if (isDue && !std::exchange(isBirthRequested, true)) YRBridge::SendBirth_1651();
}

void ServerClock::OnPrinceCourseInfoChangeHandler() { coursesArrived = YRUtils::GetCurrServerTime(); }

// Asks again once the lessons are more than 30 minutes old. Forgetting the arrival first keeps it
// to one query until new lessons are announced.
void ServerClock::CheckPrinceCourseInfoHandler() {
  if (!coursesArrived || YRUtils::GetCurrServerTime() <= *coursesArrived + coursesStayFresh) return;
  coursesArrived.reset();
  YRBridge::SendLessonsQuery_1658(0);
}
