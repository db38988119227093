/*
 * Keeps what the server tells of the families' war and answers by clock and post what the player
 * may do.
 */
#include "data/cache/YRFamilyBattleCacheModel.h"

#include "common/Period.h"
#include "common/ServerTime.h"
#include "data/cache/YRLeagueCacheModel.h"

YRFamilyBattleCacheModel& YRCacheManager::GetFamilyBattleCacheModel() {
  return Model<YRFamilyBattleCacheModel>();
}

void Receive(ZAVByteArray& pack, FamilyWarResults& results) {
  results.judianInfo = pack.Get<decltype(results.judianInfo)>();
  // Without winners the message has no second list, so reading it would take bytes that are not
  // there; battleInfo then stays as it was.
  if (!results.judianInfo.empty()) results.battleInfo = pack.Get<decltype(results.battleInfo)>();
}

void YRFamilyBattleCacheModel::InitData(const FamilyWarState& state) {
  // Replaces the state's fields alone; the line-up and the strongholds stay.
  static_cast<FamilyWarState&>(*this) = state;
}

bool YRFamilyBattleCacheModel::IsWarDay() const {
  return YRUtils::GetCurrentWeek() == std::to_string(battleWeek);
}

bool YRFamilyBattleCacheModel::IsInWindow() const {
  return Period{YRUtils::InMilliseconds(reportStartTime), YRUtils::InMilliseconds(reportEndTime)}.IsOn();
}

bool YRFamilyBattleCacheModel::CommandsWar() {
  return YRFamilyUitls::CheckHasThePower(YRCacheManager::GetLeagueCacheModel().GetLeaguePost(),
                                         YRFamilyUitls::FamilyPower::commandWar);
}

void YRFamilyBattleCacheModel::AddReportList(const std::vector<FamilyFighterRecord>& fighters) {
  ReportList.clear();
  for (const FamilyFighterRecord& fighter : fighters) {
    const int place = static_cast<int>(ReportList.size()) + 1;
    // Both places start out equal, so no move is pending. The fighters are new objects: a row that
    // still holds an old one no longer changes the line-up.
    ReportList.push_back(std::make_shared<FamilyFighter>(FamilyFighter{fighter, place, place}));
  }
}
